/*
 * Handles the war flag side of the controller: replies, screens and requests. A flag is addressed
 * either by its item or by its wearer, and the two flagOf overloads resolve both forms to a
 * FlagVo, so effects are computed from local flag data and not from the packet. The bulk sale
 * preview keeps its qualities in _flagPreview from reqFlagAllSellPreview until
 * onSCSellAllFlagPreview hands them to the sale screen.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/dragon/DragonController.h"
#include "package/equip/EquipScreens.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/props/model/vo/ItemVo.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kNoFlagsToSell{58059};

/// Unlike the other requests, those about a flag in the bag name no hero with a text.
HeroId wearerOrNone(const HeroId& wearer) {
    return wearer ? wearer : HeroId{"0"};
}

// Gives null when the hero is not found, so callers test the flag before using it.
Ref<FlagVo> flagOf(const HeroId& wearer) {
    const Ref<HeroVo> hero = findHero(wearer);
    return hero ? hero->getFlagVo() : nullptr;
}

Ref<FlagVo> flagOf(const ItemId& itemId) {
    const Ref<ItemVo> item = BagController::get().getModel().getBagItemVoById(itemId);
    return item ? item->getFlagVo() : nullptr;
}

void onSCHeroSetFlag(const SC_HERO_SET_FLAG& packet) {
    // A failed result and a missing flag both become null, so one test covers them. The flag is
    // read from the local hero, which must already hold the new one when this reply arrives for
    // its attributes to show.
    const Ref<FlagVo> flag = packet.result == kSuccess ? flagOf(packet.heroId) : nullptr;
    if (flag) DragonController::get().showDragonUpAttrEffectView(flag->getAttrDic(), DragonUpEffect::None);
}

void onSCFlagUpLv(const SC_FLAG_UP_LV& packet) {
    if (packet.result != kSuccess) return;
    // An itemId in the reply means the flag lies in the bag; without one the wearer names it.
    if (const Ref<FlagVo> flag = packet.itemId ? flagOf(packet.itemId) : flagOf(packet.heroId)) {
        AttrMap gains;
        // Takes value, the gain of the current level alone, and not the running total. If levels 1
        // to 3 give 10, 20 and 30 of an attribute, a flag now at level 3 shows 30, not 60.
        for (const auto& attr : flag->getFixAttrList()) gains.set(attr.type, static_cast<double>(attr.value));
        DragonController::get().showDragonUpAttrEffectView(gains, DragonUpEffect::FlagLevelUp);
    }
    // Stands outside the block above, so listeners learn of the success even when the flag was not
    // found locally.
    fireGlobalEvent(Event::HERO_FLAG_WASH_SUCCESS);
}

void onSCSellFlagPreview(const SC_SELL_FLAG_PREVIEW& packet) {
    Game().UI.openUI(UI::HolyEquipSellView, {.isFlag = true, .award_list = packet.awards, .item_id = packet.itemId});
}

}  // namespace

void HeroCompanionController::registerFlagHandlers() {
    // A recast and its saving need nothing from their replies but the result, so a template
    // replaces handlers of their own.
    handleWith(onSCHeroSetFlag, onSCFlagUpLv, fireOnSuccess<SC_FLAG_RECAST, Event::HERO_FLAG_WASH_SUCCESS>,
               fireOnSuccess<SC_SAVE_FLAG_RECAST, Event::HERO_FLAG_WASH_SUCCESS>, onSCSellFlagPreview);
    handle(&HeroCompanionController::onSCSellAllFlagPreview);
}

void HeroCompanionController::onSCSellAllFlagPreview(const SC_SELL_ALL_FLAG_PREVIEW& packet) {
    // Comes before the empty check so that both outcomes close the request begun in
    // reqFlagAllSellPreview.
    _flagPreview.end();
    if (!sellsAnything(packet)) return TipsController::get().showTips(kNoFlagsToSell);
    // The single sale opens this same screen with item_id; a bulk sale passes num and the
    // remembered qualities instead.
    Game().UI.openUI(
        UI::HolyEquipSellView,
        {.isFlag = true, .award_list = packet.awards, .num = packet.num, .flagColorList = _flagPreview.take()});
}

void HeroCompanionController::openFlagListView(const HeroId& heroId) {
    Game().UI.openUI(UI::FlagListView, heroId);
}

void HeroCompanionController::openFlagAtlasView() {
    Game().UI.openUI(UI::FlagAtlasView);
}

void HeroCompanionController::openFlagWashView(const Ref<ItemVo>& flag) {
    Game().UI.openUI(UI::FlagWashView, flag);
}

void HeroCompanionController::openFlagAttrTipsView(const AttrMap& attrs) {
    // isTotal keeps its default of false, so these do not count as the top-level values.
    Game().UI.openUI(UI::FlagAttrTipsView, {.attr_list = attrs});
}

void HeroCompanionController::openFlagUpView(const Ref<ItemVo>& flag) {
    Game().UI.openUI(UI::FlagUpView, flag);
}

void HeroCompanionController::reqFlagPuton(const HeroId& heroId, int pos, const ItemId& itemId) {
    // heroId goes out unchanged, without wearerOrNone, so the caller must name a hero.
    sendMsg(CS_HERO_SET_FLAG{heroId, pos, orZero(itemId)});
}

void HeroCompanionController::reqFlagUp(const ItemId& itemId, const HeroId& heroId, int pos) {
    // A bag flag with item 501 and no wearer goes out as item 501 and hero "0"; one worn by hero 7
    // and passed without an item goes out as item 0 and hero 7.
    sendMsg(CS_FLAG_UP_LV{orZero(itemId), wearerOrNone(heroId), pos});
}

void HeroCompanionController::reqFlagWash(const ItemId& itemId, const HeroId& heroId, int pos,
                                          const std::vector<int>& keptAttrs) {
    sendMsg(CS_FLAG_RECAST{orZero(itemId), wearerOrNone(heroId), pos, keptAttrs});
}

void HeroCompanionController::reqFlagWashSave(const ItemId& itemId, const HeroId& heroId, int pos) {
    sendMsg(CS_SAVE_FLAG_RECAST{orZero(itemId), wearerOrNone(heroId), pos});
}

void HeroCompanionController::reqFlagSellPreview(const ItemId& itemId) {
    sendMsg(CS_SELL_FLAG_PREVIEW{itemId});
}

void HeroCompanionController::reqFlagSell(const ItemId& itemId) {
    sendMsg(CS_SELL_FLAG{itemId});
}

void HeroCompanionController::reqFlagAllSellPreview(const std::vector<int>& qualities) {
    if (_flagPreview.begin(qualities)) sendMsg(CS_SELL_ALL_FLAG_PREVIEW{qualities});
}

void HeroCompanionController::reqFlagAllSell(const std::vector<int>& qualities) {
    sendMsg(CS_SELL_ALL_FLAG{qualities});
    // The chooser closes as soon as the sale is sent, without waiting for a result.
    Game().UI.closeUI(UI::HolyEquipSellChooseView);
}
