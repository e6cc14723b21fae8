/*
 * Sends the requests about holy equipment and handles the answers to them.
 * registerHolyEquipHandlers binds the handlers, which open a screen, fire a global event or pass
 * plans to the EquipModel. The request methods wrap their arguments in one packet each. Setting a
 * plan position, saving a hero's set to a plan and putting a plan on a hero first go through
 * EquipController's check, which receives the sending as a callback.
 */
#include "package/equip/EquipController.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/HeroAddOnScreens.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroHolyProtocol.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kCannotRecast{32547};

// A result code with a tip of its own. Any other failure of a recast passes without a message
// here.
constexpr int kRecastRefused = 5;

// Keeps only the tid and the number of each item: one with tid 7 and num 3 becomes ItemCount{7,
// 3}, the form the sell view takes as its award_list.
ItemCounts countsOf(const ServerItems& items) {
    return mapped(items, [](const ServerItem& item) { return ItemCount{item.tid, item.num}; });
}

// Reached after a direct request and again after each successful save, because
// onSCSaveGodRecastInfo asks for the info anew.
void onSCGetGodRecastInfo(const SC_GET_GOD_RECAST_INFO& packet) {
    notBuiltScreen("heroaddons", UI::HolyEquipWashView, packet);
}

void onSCGodRecast(const SC_GOD_RECAST& packet) {
    if (packet.result == kSuccess) fireGlobalEvent(Event::HERO_HOLYEQUIP_WASH_SUCCESS);
    if (packet.result == kRecastRefused) TipsController::get().showTips(kCannotRecast);
}

void onSCSaveGodRecastInfo(const SC_SAVE_GOD_RECAST_INFO& packet) {
    if (packet.result != kSuccess) return;
    // Asks again with the three values that named the saved item, so that the wash view gets the
    // state after the save.
    HeroController::get().CSGetGodRecastInfo(packet.bagType, packet.itemId, packet.heroId);
    // Without a hero id there is no hero to refresh, so the event is fired only for an item that
    // came with one.
    if (packet.heroId) fireGlobalEvent(Event::HERO_INFO_UPDATE, {{packet.heroId}});
}

// The preview for one item: it sets item_id and leaves num at its default. The bulk preview below
// does the opposite, and both use the same view.
void onSCSellGodPreview(const SC_SELL_GOD_PREVIEW& packet) {
    notBuiltScreen("heroaddons", UI::HolyEquipSellView,
                   {.award_list = countsOf(packet.awards), .item_id = packet.itemId});
}

void onSCOneKeySellPreview(const SC_ONE_KEY_SELL_PREVIEW& packet) {
    notBuiltScreen("heroaddons", UI::HolyEquipSellView, {.award_list = countsOf(packet.awards), .num = packet.num});
}

void onSCSendGodManager(const SC_SEND_GOD_MANAGER& packet) {
    EquipController::get().getModel().parseServerData(packet.plans, EquipModel::PlanList::Full);
}

void onSCUpdateGodManager(const SC_UPDATE_GOD_MANAGER& packet) {
    // The model takes in the changes before the event is fired, so listeners that read it find the
    // new plans.
    EquipController::get().getModel().parseServerData(packet.plans, EquipModel::PlanList::Changed);
    fireGlobalEvent(Event::HERO_HOLYEQUIP_MANAGE_UPDATE);
}

}  // namespace

void HeroController::registerHolyEquipHandlers() {
    handleWith(onSCGetGodRecastInfo, onSCGodRecast, onSCSaveGodRecastInfo, onSCSellGodPreview, onSCOneKeySellPreview,
               onSCSendGodManager, onSCUpdateGodManager);
    // The results of these answers, failures included, have no effect here.
    ignore<SC_SET_GOD_EQUIP, SC_UNSET_GOD_EQUIP, SC_UNLOCK_GOD_MANAGER>();
}

void HeroController::CSSetGodEquip(const HeroId& heroId, int pos, const ItemId& itemId) {
    sendMsg(CS_SET_GOD_EQUIP{heroId, pos, itemId});
}

void HeroController::CSUnsetGodEquip(const HeroId& heroId, int pos) {
    sendMsg(CS_UNSET_GOD_EQUIP{heroId, pos});
}

void HeroController::CSOneKeyUnset(const HeroId& heroId) {
    sendMsg(CS_ONE_KEY_UNSET{heroId});
}

// An unset heroId goes out as zero through orZero, as in the recast and save requests below.
void HeroController::CSGetGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_GET_GOD_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void HeroController::CSGodRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId,
                                 const std::vector<int>& keptAttrs) {
    sendMsg(CS_GOD_RECAST{bagType, itemId, orZero(heroId), keptAttrs});
}

// On success the answer sends CSGetGodRecastInfo by itself, so a caller need not ask for the new
// info.
void HeroController::CSSaveGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_SAVE_GOD_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void HeroController::CSSellGodPreview(const ItemId& itemId) {
    sendMsg(CS_SELL_GOD_PREVIEW{itemId});
}

void HeroController::CSSellGod(const ItemId& itemId) {
    sendMsg(CS_SELL_GOD{itemId});
}

void HeroController::CSOneKeySellPreview(const std::vector<int>& stars, const std::vector<int>& steps) {
    sendMsg(CS_ONE_KEY_SELL_PREVIEW{stars, steps});
}

// Takes the same two filters as CSOneKeySellPreview. Pass the values that were previewed, or the
// sale covers other items than the player saw.
void HeroController::CSOneKeySell(const std::vector<int>& stars, const std::vector<int>& steps) {
    sendMsg(CS_ONE_KEY_SELL{stars, steps});
}

// Sends nothing itself: the packet leaves only when the check runs the callback. The lambda
// captures by value because itemId is a reference that may be gone by then.
void HeroController::CSSetManagerInfo(int planId, int pos, const ItemId& itemId) {
    EquipController::get().checkChangeHolyEquipManage(
        detached([=] {
            sendMsg(CS_SET_MANAGER_INFO{planId, pos, itemId});
        }),
        {.planId = planId, .position = pos, .itemId = itemId, .mode = HolyPlanChange::Mode::SetPosition});
}

void HeroController::CSUnsetManagerInfo(int planId, int pos) {
    sendMsg(CS_UNSET_MANAGER_INFO{planId, pos});
}

void HeroController::CSSetManagerName(int planId, const std::string& name) {
    sendMsg(CS_SET_MANAGER_NAME{planId, name});
}

// Copies in the direction from hero to plan, while CSUseGodManager goes from plan to hero. The two
// packets also list their ids in opposite order, so take care when editing one after the model of
// the other.
void HeroController::CSSaveHeroManager(const HeroId& heroId, int planId) {
    EquipController::get().checkChangeHolyEquipManage(
        detached([=] {
            sendMsg(CS_SAVE_HERO_MANAGER{heroId, planId});
        }),
        {.planId = planId, .heroId = heroId, .mode = HolyPlanChange::Mode::SaveFromHero});
}

void HeroController::CSUseGodManager(int planId, const HeroId& heroId) {
    EquipController::get().checkChangeHolyEquipManage(
        detached([=] {
            sendMsg(CS_USE_GOD_MANAGER{planId, heroId});
        }),
        {.planId = planId, .heroId = heroId, .mode = HolyPlanChange::Mode::PutOnHero});
}

void HeroController::CSUnlockGodManager(int planNumber) {
    sendMsg(CS_UNLOCK_GOD_MANAGER{planNumber});
}
