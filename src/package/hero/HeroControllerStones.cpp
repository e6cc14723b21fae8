/*
 * Covers the magic stones of heroes and the gems of their treasures: wearing, upgrading, locking,
 * recasting and selling. Two sale previews need a value from the time of the request, so the
 * request method stores it in a member and the handler of the answer takes it out again. Setting a
 * gem is checked against the hero's other slots before anything is sent. Most other methods send a
 * single packet.
 */
#include "core/utils/ColorUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/BagScreens.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroStoneProtocol.h"
#include "package/hero/model/vo/EquipExclusiveVo.h"
#include "package/props/PropsTables.h"
#include "package/props/model/vo/ItemVo.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kNoStonesToResolve{540029};
constexpr TextId kNoGemsToSell{613311};
constexpr TextId kSameGemIsSet{533227};

// Fires the event whatever the result is and passes the code along. Listeners must test it
// themselves, although the event names end in Succ; fireOnSuccess, in contrast, stays silent on
// failure.
template <class Answer, const auto& event>
void announceResult(const Answer& packet) {
    fireGlobalEvent(event, packet.result);
}

void onSCMagicStoneSellPreview(const SC_MAGIC_STONE_SELL_PREVIEW& packet) {
    // Only the number decides here, unlike sellsAnything, which also looks at the awards.
    if (packet.num <= 0) return TipsController::get().showTips(kNoStonesToResolve);
    notBuiltScreen("herodetail", UI::HeroSacrificeTipsView,
                   {.type = HeroSacrificeTipsArgs::Type::Stones, .award_list = packet.awards});
}

// The quality is used as an index into the colour table, so it must lie within that table.
std::string inQualityColor(std::string_view text, int quality) {
    return ColorUtil::getColorTxt(text, DARK_ITEM_COLOR_STR_TEXT[quality]);
}

/// True, after telling the player, when another slot of the treasure holds a gem of this one's sub-type.
bool refuseSecondGem(const HeroId& heroId, int pos, const ItemId& itemId) {
    const Ref<ItemVo> gem = itemId ? BagController::get().getModel().getBagItemVoById(itemId) : nullptr;
    const Ref<HeroVo> hero = roster().getHeroById(heroId);
    // With no item id, an unknown gem, an unknown hero or a hero without exclusive info there is
    // nothing to compare, so the request is not refused.
    if (!gem || !hero || !hero->getExclusiveInfo()) return false;
    const auto clash = hero->getExclusiveInfo()->isSameGem(pos, gem->getTID());
    if (!clash) return false;

    const auto other = ConfigManager::getItemConfig(clash->tid);
    // The first name is that of the gem already set, in its own quality colour. The second is the
    // shared sub-type, in the colour of the gem the player tried to add.
    TipsController::get().showTips(kSameGemIsSet, inQualityColor(other->name, other->quality),
                                   inQualityColor(lang(clash->subtypeName), gem->getColor()));
    return true;
}

}  // namespace

void HeroController::registerStoneHandlers() {
    handleWith(announceResult<SC_HERO_WEAR_STONE, Event::Stone_Wear_Succ>,
               announceResult<SC_HERO_UNLOAD_STONE, Event::Stone_Unload_Succ>,
               announceResult<SC_HERO_STONE_UP_LV, Event::Stone_UpLv_Succ>, onSCMagicStoneSellPreview);
    // These two are member functions because they read and clear the values that their request
    // methods stored in the controller.
    handle(&HeroController::onSCMagicStoneSellOnePreview, &HeroController::onSCSellAllGemPreview);
}

// std::exchange hands the stored warning to the view and resets the member, so a warning serves
// one preview and does not leak into the next.
void HeroController::onSCMagicStoneSellOnePreview(const SC_MAGIC_STONE_SELL_ONE_PREVIEW& packet) {
    notBuiltScreen("herodetail", UI::HeroSacrificeTipsView,
                   {.type = HeroSacrificeTipsArgs::Type::OneStone,
                    .award_list = packet.awards,
                    .itemId = packet.itemId,
                    .magicStoneTipsType = std::exchange(_magicStoneTipsType, {})});
}

void HeroController::onSCSellAllGemPreview(const SC_SELL_ALL_GEM_PREVIEW& packet) {
    // Either sign is enough: num 0 with one award still opens the preview, while num 0 without
    // awards gives the tip.
    if (sellsAnything(packet))
        Game().UI.openUI(UI::GemSellPreview, {packet.awards, packet.num, std::exchange(_sellGemQuality, {})});
    else
        TipsController::get().showTips(kNoGemsToSell);
    // The selection view is closed in both cases, also when there was nothing to sell.
    Game().UI.closeUI(UI::GemSellView);
}

void HeroController::reqWearStone(const HeroId& heroId, int hole, const ItemId& itemId) {
    sendMsg(CS_HERO_WEAR_STONE{heroId, hole, itemId});
}

void HeroController::reqUnloadStone(const HeroId& heroId, int hole) {
    sendMsg(CS_HERO_UNLOAD_STONE{heroId, hole});
}

void HeroController::reqStoneUpLv(const HeroId& heroId, int hole, const std::vector<ItemId>& materials) {
    sendMsg(CS_HERO_STONE_UP_LV{heroId, hole, materials});
}

// An unset itemId goes out as zero and an unset heroId as a default HeroId, so a caller fills in
// only what names the stone.
void HeroController::reqLockStone(const ItemId& itemId, const HeroId& heroId, int hole, bool lock) {
    sendMsg(CS_MAGIC_STONE_LOCK{orZero(itemId), heroId ? heroId : HeroId{}, hole, lock});
}

void HeroController::reqZhenFaInherit(const HeroId& heroId, int hole, int oldAttr, const ItemId& itemId, int newAttr) {
    sendMsg(CS_MAGIC_STONE_INHERIT{heroId, hole, oldAttr, itemId, newAttr});
}

void HeroController::reqMagicStoneSellPreview(const std::vector<int>& qualities, const std::vector<int>& types) {
    sendMsg(CS_MAGIC_STONE_SELL_PREVIEW{qualities, types});
}

// Takes no arguments: the qualities and types come from the selection held in the model at this
// moment, not from the last preview request. Each is copied into a new vector for the packet.
void HeroController::reqMagicStoneSell() {
    const HeroRecycling& selection = getModel().getRecycling();
    sendMsg(CS_MAGIC_STONE_SELL{addRange<int>({}, selection.getFuShiResolveSelectQuality()),
                                addRange<int>({}, selection.getFuShiResolveSelectType())});
}

void HeroController::reqMagicStoneSellOnePreview(const ItemId& itemId, StoneTipsWarning warning) {
    // Stored before sending, because the handler of the answer takes the warning from here. There
    // is one slot, so a later request replaces the value.
    _magicStoneTipsType = warning;
    sendMsg(CS_MAGIC_STONE_SELL_ONE_PREVIEW{itemId});
}

void HeroController::reqMagicStoneSellOne(const ItemId& itemId) {
    sendMsg(CS_MAGIC_STONE_SELL_ONE{itemId});
}

void HeroController::reqHeroUnlockExclusive(const HeroId& heroId, const HeroIds& first, const HeroIds& second) {
    sendMsg(CS_HERO_UNLOCK_EXCLUSIVE{heroId, first, second});
}

// An empty itemId passes the check, since there is no gem to compare, and is sent as zero.
void HeroController::reqSetExclusiveGem(const HeroId& heroId, int pos, const ItemId& itemId) {
    if (!refuseSecondGem(heroId, pos, itemId)) sendMsg(CS_TREASURE_SET_GEM{heroId, pos, orZero(itemId)});
}

void HeroController::reqResetExclusiveAttr(const HeroId& heroId, std::optional<int> lockedComb) {
    sendMsg(CS_TREASURE_RECAST{heroId, lockedComb});
}

void HeroController::reqSaveExclusiveAttr(const HeroId& heroId) {
    sendMsg(CS_TREASURE_SAVE_RECAST{heroId});
}

void HeroController::reqExclusiveLvUp(const HeroId& heroId) {
    sendMsg(CS_TREASURE_UP_LV{heroId});
}

void HeroController::reqSellGemPreview(const std::vector<int>& qualities) {
    // Kept for onSCSellAllGemPreview, which gives the qualities to the preview screen and empties
    // the member.
    _sellGemQuality = qualities;
    sendMsg(CS_SELL_ALL_GEM_PREVIEW{qualities});
}

// Needs the qualities passed in again, as the stored copy is gone once the preview has opened.
void HeroController::reqSellGem(const std::vector<int>& qualities) {
    sendMsg(CS_SELL_ALL_GEM{qualities});
}
