/*
 * Sends the requests about magic stones, opens their screens and turns the server's answers into
 * events or dialogs. Selling takes two steps: a preview request brings an answer that opens a
 * dialog, and a separate request then sells. What the answer handlers need from a request is held
 * in the controller in between. The handlers for the lotteries are registered from here too,
 * through registerPrayerHandlers().
 */
#include "package/hero/stone/HeroStoneController.h"

#include "package/hero/HeroEvents.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoStonesToResolve{540029};

// The event is a template argument, so each instance is a plain function of one packet and can be
// registered without a lambda. The result is passed on unchecked: listeners have to tell success
// from failure themselves.
template <class Answer, const auto& event>
void announceResult(const Answer& packet) {
    fireGlobalEvent(event, packet.result);
}

}  // namespace

void HeroStoneController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_ROSTER_RESET, [this] { getModel().reset(); });
}

void HeroStoneController::registerSocketHandler() {
    handleWith(announceResult<SC_HERO_WEAR_STONE, Event::Stone_Wear_Succ>,
               announceResult<SC_HERO_UNLOAD_STONE, Event::Stone_Unload_Succ>,
               announceResult<SC_HERO_STONE_UP_LV, Event::Stone_UpLv_Succ>);
    handle(&HeroStoneController::onSCMagicStoneSellPreview, &HeroStoneController::onSCMagicStoneSellOnePreview);
    registerPrayerHandlers();
}

void HeroStoneController::backLogin() {
    // Taken before the base class runs, as getModel() may give another model afterwards. The Ref
    // keeps the former one alive until its choices have been carried over.
    const Ref<HeroStoneModel> former = refOf(getModel());
    BaseController::backLogin();
    getModel().keepChoicesOf(*former);
}

void HeroStoneController::onSCMagicStoneSellPreview(const SC_MAGIC_STONE_SELL_PREVIEW& packet) {
    // Moves the kinds from the pending request to those a sale will use. This happens before the
    // check for an empty result, so the request is finished in that case too.
    _previewed = _preview.take();
    if (packet.num <= 0) return TipsController::get().showTips(kNoStonesToResolve);
    Game().UI.openUI(UI::HeroSacrificeTipsView,
                     {.type = HeroSacrificeTipsArgs::Type::Stones, .award_list = packet.awards});
}

void HeroStoneController::onSCMagicStoneSellOnePreview(const SC_MAGIC_STONE_SELL_ONE_PREVIEW& packet) {
    // The exchange hands over the warning noted with the request and sets the field back to its
    // default, so that it does not turn up again in a later dialog.
    Game().UI.openUI(UI::HeroSacrificeTipsView, {.type = HeroSacrificeTipsArgs::Type::OneStone,
                                                 .award_list = packet.awards,
                                                 .itemId = packet.itemId,
                                                 .magicStoneTipsType = std::exchange(_magicStoneTipsType, {})});
}

void HeroStoneController::openZhenFaView(const Ref<HeroVo>& hero, bool isSwornPreview, const HeroId& leaderId) {
    Game().UI.openUI(UI::ZhenFaView, {hero, isSwornPreview, leaderId});
}

void HeroStoneController::openZhenFaInheritView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero) {
    Game().UI.openUI(UI::ZhenFaInheritView, {ZhenFaInheritArgs::Mode::Inherit, stone, hero});
}

// Opens the same screen as openZhenFaInheritView(); only the mode differs.
void HeroStoneController::openZhenFaStoneChangeView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero) {
    Game().UI.openUI(UI::ZhenFaInheritView, {ZhenFaInheritArgs::Mode::Change, stone, hero});
}

void HeroStoneController::openStoneWearView(const StoneWearArgs& args) {
    Game().UI.openUI(UI::StoneWearView, args);
}

void HeroStoneController::openStoneUpLvChooseView(const StoneUpLvChooseArgs& args) {
    Game().UI.openUI(UI::StoneUpLvChooseView, args);
}

void HeroStoneController::reqWearStone(const HeroId& heroId, int hole, const ItemId& itemId) {
    sendMsg(CS_HERO_WEAR_STONE{heroId, hole, itemId});
}

void HeroStoneController::reqUnloadStone(const HeroId& heroId, int hole) {
    sendMsg(CS_HERO_UNLOAD_STONE{heroId, hole});
}

void HeroStoneController::reqStoneUpLv(const HeroId& heroId, int hole, const std::vector<ItemId>& materials) {
    sendMsg(CS_HERO_STONE_UP_LV{heroId, hole, materials});
}

// An empty hero id goes out as a default HeroId{}, and the item id passes through orZero(), so
// both fields are filled whichever way the stone is named.
void HeroStoneController::reqLockStone(const ItemId& itemId, const HeroId& heroId, int hole, bool lock) {
    sendMsg(CS_MAGIC_STONE_LOCK{orZero(itemId), heroId ? heroId : HeroId{}, hole, lock});
}

void HeroStoneController::reqZhenFaInherit(const HeroId& heroId, int hole, int oldAttr, const ItemId& itemId,
                                           int newAttr) {
    sendMsg(CS_MAGIC_STONE_INHERIT{heroId, hole, oldAttr, itemId, newAttr});
}

void HeroStoneController::reqMagicStoneSellPreview(const std::vector<int>& qualities, const std::vector<int>& types) {
    // begin() stores the kinds along with the mark, and the answer's handler takes them back. If
    // it refuses, nothing is sent and the pending kinds stay as they are.
    if (_preview.begin({qualities, types})) sendMsg(CS_MAGIC_STONE_SELL_PREVIEW{qualities, types});
}

void HeroStoneController::reqMagicStoneSell() {
    // Reads _previewed and not the pending request, so a preview still under way does not change
    // what is sold.
    sendMsg(CS_MAGIC_STONE_SELL{_previewed.qualities, _previewed.types});
}

void HeroStoneController::reqMagicStoneSellOnePreview(const ItemId& itemId, StoneTipsWarning warning) {
    // The warning is not part of the message; it waits here for the answer, whose handler passes
    // it to the dialog.
    _magicStoneTipsType = warning;
    sendMsg(CS_MAGIC_STONE_SELL_ONE_PREVIEW{itemId});
}

void HeroStoneController::reqMagicStoneSellOne(const ItemId& itemId) {
    sendMsg(CS_MAGIC_STONE_SELL_ONE{itemId});
}
