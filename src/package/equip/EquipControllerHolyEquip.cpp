/*
 * Exchanges the packets of holy equipment and its loadouts with the server. Requests are mostly
 * sent as they come, but those that may disturb another loadout or hero pass through
 * `checkChangeHolyEquipManage` first. Answers update the model, open a screen or fire an event.
 * Two requests leave a trace for their answer: `recastToOpen` in the model tells whether a recast
 * answer may open its screen, and `_preview` keeps the filter of a bulk sale.
 */
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipEvents.h"
#include "package/equip/EquipProtocol.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/HeroEvents.h"
#include "package/props/ItemLists.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kCannotRecast{32547};

// The one failure that is told to the player; other codes neither show a tip nor fire the event.
constexpr int kRecastRefused = 5;

void onSCGodRecast(const SC_GOD_RECAST& packet) {
    if (packet.result == kSuccess) fireGlobalEvent(Event::HERO_HOLYEQUIP_WASH_SUCCESS);
    if (packet.result == kRecastRefused) TipsController::get().showTips(kCannotRecast);
}

void onSCSellGodPreview(const SC_SELL_GOD_PREVIEW& packet) {
    Game().UI.openUI(UI::HolyEquipSellView, {.award_list = countsOf(packet.awards), .item_id = packet.itemId});
}

void onSCSendGodManager(const SC_SEND_GOD_MANAGER& packet) {
    EquipController::get().getModel().parseServerData(packet.plans, EquipModel::PlanList::Full);
}

// The model is updated before the event, so listeners already read the new loadouts. The list here
// holds changed loadouts, unlike the full one above.
void onSCUpdateGodManager(const SC_UPDATE_GOD_MANAGER& packet) {
    EquipController::get().getModel().parseServerData(packet.plans, EquipModel::PlanList::Changed);
    fireGlobalEvent(Event::HERO_HOLYEQUIP_MANAGE_UPDATE);
}

}  // namespace

void EquipController::registerSocketHandler() {
    handle(&EquipController::onSCGetGodRecastInfo);
    handle(&EquipController::onSCSaveGodRecastInfo);
    handle(&EquipController::onSCOneKeySellPreview);
    handleWith(onSCGodRecast, onSCSellGodPreview, onSCSendGodManager, onSCUpdateGodManager);
    // These answers are registered as known but trigger nothing.
    ignore<SC_SET_GOD_EQUIP, SC_UNSET_GOD_EQUIP, SC_UNLOCK_GOD_MANAGER>();
}

void EquipController::onSCGetGodRecastInfo(const SC_GET_GOD_RECAST_INFO& packet) {
    // The first test matters: once `recastToOpen` is cleared, a blank id would equal it and pass
    // for an awaited answer.
    const bool isAsked = packet.id && getModel().recastToOpen == packet.id;
    // Cleared after one use, so a later answer about the same piece cannot open the screen again
    // after the player has closed it.
    if (isAsked) getModel().recastToOpen = {};
    if (isAsked || Game().UI.getIsOpenUI(UI::HolyEquipWashView)) Game().UI.openUI(UI::HolyEquipWashView, packet);
}

void EquipController::onSCSaveGodRecastInfo(const SC_SAVE_GOD_RECAST_INFO& packet) {
    if (packet.result != kSuccess) return;
    // Asks anew without setting `recastToOpen`, so the answer renews an open screen but does not
    // bring back a closed one.
    refreshGodRecastInfo(packet.bagType, packet.itemId, packet.heroId);
    // A piece in the bag has no wearer, and then no hero needs an update.
    if (packet.heroId) fireGlobalEvent(Event::HERO_INFO_UPDATE, {{packet.heroId}});
}

void EquipController::onSCOneKeySellPreview(const SC_ONE_KEY_SELL_PREVIEW& packet) {
    // The answer does not repeat the stars and steps, so they are taken from the remembered
    // request and passed on to the sale screen.
    const auto [stars, steps] = _preview.take();
    Game().UI.openUI(UI::HolyEquipSellView,
                     {.award_list = countsOf(packet.awards), .num = packet.num, .stars = stars, .steps = steps});
}

void EquipController::CSSetGodEquip(const HeroId& heroId, int pos, const ItemId& itemId) {
    sendMsg(CS_SET_GOD_EQUIP{heroId, pos, itemId});
}

void EquipController::CSUnsetGodEquip(const HeroId& heroId, int pos) {
    sendMsg(CS_UNSET_GOD_EQUIP{heroId, pos});
}

void EquipController::CSOneKeyUnset(const HeroId& heroId) {
    sendMsg(CS_ONE_KEY_UNSET{heroId});
}

void EquipController::CSGetGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    // Set before sending, as it is what lets the answer open the screen.
    getModel().recastToOpen = itemId;
    refreshGodRecastInfo(bagType, itemId, heroId);
}

void EquipController::refreshGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    // `orZero` fits the field to a piece in the bag, which is named with hero 0.
    sendMsg(CS_GET_GOD_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void EquipController::CSGodRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId,
                                  const std::vector<int>& keptAttrs) {
    sendMsg(CS_GOD_RECAST{bagType, itemId, orZero(heroId), keptAttrs});
}

void EquipController::CSSaveGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_SAVE_GOD_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void EquipController::CSSellGodPreview(const ItemId& itemId) {
    sendMsg(CS_SELL_GOD_PREVIEW{itemId});
}

void EquipController::CSSellGod(const ItemId& itemId) {
    sendMsg(CS_SELL_GOD{itemId});
}

void EquipController::CSOneKeySellPreview(const std::vector<int>& stars, const std::vector<int>& steps) {
    // Nothing is sent unless `begin` accepts the request, which keeps the remembered filter in
    // step with the answer to come.
    if (_preview.begin({stars, steps})) sendMsg(CS_ONE_KEY_SELL_PREVIEW{stars, steps});
}

void EquipController::CSOneKeySell(const std::vector<int>& stars, const std::vector<int>& steps) {
    sendMsg(CS_ONE_KEY_SELL{stars, steps});
}

void EquipController::reqSwitchGodEquip(const HeroId& heroId, int slot, const ItemId& itemId, int targetTid) {
    // Either id may be absent: a worn piece is named by hero and slot, one in the bag by `itemId`.
    sendMsg(CS_CHANGE_GOD_EQUIP{orZero(heroId), slot, orZero(itemId), targetTid});
}

void EquipController::CSSetManagerInfo(int planId, int pos, const ItemId& itemId) {
    checkChangeHolyEquipManage(
        detached([=] {
            sendMsg(CS_SET_MANAGER_INFO{planId, pos, itemId});
        }),
        {.planId = planId, .position = pos, .itemId = itemId, .mode = HolyPlanChange::Mode::SetPosition});
}

// Needs no consent, because it only empties a position of the named loadout.
void EquipController::CSUnsetManagerInfo(int planId, int pos) {
    sendMsg(CS_UNSET_MANAGER_INFO{planId, pos});
}

void EquipController::CSSetManagerName(int planId, const std::string& name) {
    sendMsg(CS_SET_MANAGER_NAME{planId, name});
}

void EquipController::CSSaveHeroManager(const HeroId& heroId, int planId) {
    checkChangeHolyEquipManage(detached([=] {
                                   sendMsg(CS_SAVE_HERO_MANAGER{heroId, planId});
                               }),
                               {.planId = planId, .heroId = heroId, .mode = HolyPlanChange::Mode::SaveFromHero});
}

// `heroId` is the hero to be dressed, so pieces that this hero already wears raise no warning; one
// worn by somebody else does.
void EquipController::CSUseGodManager(int planId, const HeroId& heroId) {
    checkChangeHolyEquipManage(detached([=] {
                                   sendMsg(CS_USE_GOD_MANAGER{planId, heroId});
                               }),
                               {.planId = planId, .heroId = heroId, .mode = HolyPlanChange::Mode::PutOnHero});
}

void EquipController::CSUnlockGodManager(int planNumber) {
    sendMsg(CS_UNLOCK_GOD_MANAGER{planNumber});
}
