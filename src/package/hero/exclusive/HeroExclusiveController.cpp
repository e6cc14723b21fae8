/*
 * Sends the player's requests about a hero's treasure and its gems, and handles the answer to a
 * sale preview. Most requests go straight out as one packet and change nothing here. Setting a gem
 * is first checked against the gems already in the treasure. A preview is tracked by `_preview`
 * from the request to its answer, so that the result screen gets the qualities that were asked
 * about.
 */
#include "package/hero/exclusive/HeroExclusiveController.h"

#include "core/utils/ColorUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/BagScreens.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/exclusive/HeroExclusiveProtocol.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/props/PropsTables.h"
#include "package/props/model/vo/ItemVo.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kNoGemsToSell{613311};
constexpr TextId kSameGemIsSet{533227};

// The quality is used as an index into the colour table as it stands, so it has to be one that the
// table covers.
std::string inQualityColor(std::string_view text, int quality) {
    return ColorUtil::getColorTxt(text, DARK_ITEM_COLOR_STR_TEXT[quality]);
}

/// True, after telling the player, when another slot of the treasure holds a gem of this one's sub-type.
bool refuseSecondGem(const HeroId& heroId, int pos, const ItemId& itemId) {
    // Without an item there is no gem to compare, so taking a gem off passes. A gem or hero that
    // is not found passes too, and the request still goes out.
    const Ref<ItemVo> gem = itemId ? BagController::get().getModel().getBagItemVoById(itemId) : nullptr;
    const Ref<HeroVo> hero = findHero(heroId);
    if (!gem || !hero || !hero->getExclusiveInfo()) return false;
    const auto clash = hero->getExclusiveInfo()->isSameGem(pos, gem->getTID());
    if (!clash) return false;

    // The tip names the gem that is in the way in its own colour, and the shared sub-type in the
    // colour of the new gem.
    const auto other = ConfigManager::getItemConfig(clash->tid);
    TipsController::get().showTips(kSameGemIsSet, inQualityColor(other->name, other->quality),
                                   inQualityColor(lang(clash->subtypeName), gem->getColor()));
    return true;
}

}  // namespace

void HeroExclusiveController::registerSocketHandler() {
    handle(&HeroExclusiveController::onSCSellAllGemPreview);
}

void HeroExclusiveController::onSCSellAllGemPreview(const SC_SELL_ALL_GEM_PREVIEW& packet) {
    // Ended before the packet is looked at, so the request is closed even when there is nothing to
    // sell.
    _preview.end();
    if (sellsAnything(packet))
        Game().UI.openUI(UI::GemSellPreview, {packet.awards, packet.num, _preview.take()});
    else
        TipsController::get().showTips(kNoGemsToSell);
    // The view where the qualities were chosen closes with either outcome.
    Game().UI.closeUI(UI::GemSellView);
}

void HeroExclusiveController::reqHeroUnlockExclusive(const HeroId& heroId, const std::vector<HeroId>& first,
                                                     const std::vector<HeroId>& second) {
    sendMsg(CS_HERO_UNLOCK_EXCLUSIVE{heroId, first, second});
}

void HeroExclusiveController::reqSetExclusiveGem(const HeroId& heroId, int pos, const ItemId& itemId) {
    if (!refuseSecondGem(heroId, pos, itemId)) sendMsg(CS_TREASURE_SET_GEM{heroId, pos, orZero(itemId)});
}

void HeroExclusiveController::reqResetExclusiveAttr(const HeroId& heroId, std::optional<int> lockedComb) {
    sendMsg(CS_TREASURE_RECAST{heroId, lockedComb});
}

void HeroExclusiveController::reqSaveExclusiveAttr(const HeroId& heroId) {
    sendMsg(CS_TREASURE_SAVE_RECAST{heroId});
}

void HeroExclusiveController::reqExclusiveLvUp(const HeroId& heroId) {
    sendMsg(CS_TREASURE_UP_LV{heroId});
}

void HeroExclusiveController::reqSellGemPreview(const std::vector<int>& qualities) {
    // Nothing is sent unless the mark accepts the request.
    if (_preview.begin(qualities)) sendMsg(CS_SELL_ALL_GEM_PREVIEW{qualities});
}

void HeroExclusiveController::reqSellGem(const std::vector<int>& qualities) {
    sendMsg(CS_SELL_ALL_GEM{qualities});
}
