/*
 * Carries totem and vice general traffic between the screens, the server and the model. The open
 * methods hand their arguments to a screen, the req methods send a packet without touching the
 * model, and the onSC handlers turn replies into model updates, global events or popups. The bulk
 * vice sale preview spans two calls that share _vicePreview: reqSellAllVicePreview stores the
 * qualities, and onSCSellAllVicePreview takes them back because the reply does not repeat them.
 */
#include "package/hero/companion/HeroCompanionController.h"

#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/recycle/HeroRecycleScreens.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kNoVicesToResolve{611004};

HeroCompanionModel& companions() {
    return HeroCompanionController::get().getModel();
}

void onSCSendTotemInfo(const SC_SEND_TOTEM_INFO& packet) {
    companions().parseTotemServerData(packet.list);
}

void onSCActivityTotem(const SC_ACTIVITY_TOTEM& packet) {
    // Listeners hear this event from two places: here, and from the model when a totem packet
    // turns an inactive totem active.
    fireGlobalEvent(Event::HERO_TOTEM_ACTIVE, {packet.type});
}

void onSCResetTotemPreview(const SC_RESET_TOTEM_PREVIEW& packet) {
    // isTotem tells listeners that id holds a totem type here.
    fireGlobalEvent(Event::HERO_HOLY_RESET_PREVIEW, {.id = packet.type, .awardList = packet.awards, .isTotem = true});
}

void onSCSellVicePreview(const SC_SELL_VICE_PREVIEW& packet) {
    Game().UI.openUI(
        UI::HeroSacrificeTipsView,
        {.type = HeroSacrificeTipsArgs::Type::ViceGeneral, .award_list = packet.awards, .itemId = packet.itemId});
}

void onSCHistoryHeroVice(const SC_HISTORY_HERO_VICE& packet) {
    // The packet has to list the whole history, since setViceLib replaces the stored set instead
    // of adding to it.
    companions().setViceLib(packet.tids);
}

}  // namespace

void HeroCompanionController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_ROSTER_RESET, [this] { getModel().reset(); });
}

void HeroCompanionController::registerSocketHandler() {
    handleWith(onSCSendTotemInfo, onSCActivityTotem, onSCResetTotemPreview, onSCSellVicePreview, onSCHistoryHeroVice);
    // A member function, unlike the handlers above, because it needs the private _vicePreview.
    handle(&HeroCompanionController::onSCSellAllVicePreview);
    registerFlagHandlers();
}

void HeroCompanionController::onSCSellAllVicePreview(const SC_SELL_ALL_VICE_PREVIEW& packet) {
    // Ended ahead of the early return, so that a reply with nothing to sell also closes the
    // request.
    _vicePreview.end();
    if (!sellsAnything(packet)) return TipsController::get().showTips(kNoVicesToResolve);
    Game().UI.openUI(UI::ViceHeroReslovePreview, {packet.awards, packet.num, _vicePreview.take()});
}

void HeroCompanionController::openTotemListView(const Ref<HeroVo>& hero) {
    Game().UI.openUI(UI::TotemListView, hero);
}

void HeroCompanionController::openTotemDetailView(const Ref<TotemVo>& totem, bool isSwornStage) {
    Game().UI.openUI(UI::TotemDetailView, {totem, isSwornStage});
}

void HeroCompanionController::openTotemUpView(const Ref<TotemVo>& totem) {
    Game().UI.openUI(UI::TotemUpView, totem);
}

void HeroCompanionController::reqTotemPuton(const HeroId& heroId, int type) {
    sendMsg(CS_HERO_SET_TOTEM{heroId, type});
}

void HeroCompanionController::reqTotemLevup(int type) {
    sendMsg(CS_TOTEM_UP{type});
}

void HeroCompanionController::reqTotemResetPreview(int type) {
    sendMsg(CS_RESET_TOTEM_PREVIEW{type});
}

void HeroCompanionController::reqTotemReset(int type) {
    sendMsg(CS_RESET_TOTEM{type});
}

void HeroCompanionController::reqSetHeroVice(const HeroId& heroId, int pos, const ItemId& itemId) {
    // orZero turns a missing itemId into the 0 that empties the slot.
    sendMsg(CS_SET_HERO_VICE{heroId, pos, orZero(itemId)});
}

void HeroCompanionController::reqUpHGradeeroVice(const HeroId& heroId, int pos, const std::vector<ItemId>& materials) {
    sendMsg(CS_UP_HERO_VICE{heroId, pos, materials});
}

void HeroCompanionController::reqSellVicePreview(const ItemId& itemId) {
    sendMsg(CS_SELL_VICE_PREVIEW{itemId});
}

void HeroCompanionController::reqSellHeroVice(const ItemId& itemId) {
    sendMsg(CS_SELL_HERO_VICE{itemId});
}

void HeroCompanionController::reqSellAllVicePreview(const std::vector<int>& qualities) {
    // When begin returns false nothing is sent, and the caller gets no sign of it.
    if (_vicePreview.begin(qualities)) sendMsg(CS_SELL_ALL_VICE_PREVIEW{qualities});
}

void HeroCompanionController::reqResloveViceHero(const std::vector<int>& qualities) {
    // The sale takes its qualities from the caller again and does not consult _vicePreview.
    sendMsg(CS_SELL_ALL_VICE{qualities});
}
