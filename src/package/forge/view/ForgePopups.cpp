/*
 * Holds the popups of the forge: two confirmations that list what a bulk action involves, the list
 * of past merges and the smelt award. The confirmations keep from `active()` what `onOk()` needs
 * later. The record and award views draw from the model and draw again when its update event
 * arrives, so an answer from the server needs no reopening.
 */
#include "package/forge/view/ForgePopups.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeEvents.h"
#include "package/forge/model/ForgeModel.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopController.h"

namespace {

constexpr TextId kMergeAll{987100}, kAskToMergeAll{12719}, kNoRecords{987101};
constexpr TextId kForgeAllStones{540064}, kAskToForgeStones{540062}, kStonesAreUsedUp{540063};
constexpr TextId kAboutSmelting{12707};

const ForgeModel& model() {
    return ForgeController::get().getModel();
}

bool canClaim() {
    return model().getSmelt() >= ConfigManager::getSystemParam(kSmeltAward).num;
}

}  // namespace

void ForgeAllEquipView::active(int subType) {
    // Kept for `onOk()`, which sends only the sub-type; the plan below serves to show the player
    // the price and the items.
    _subType = subType;
    MergePlan plan = model().getAllCompoundList(subType);
    // The items are moved out of the plan, so nothing may read them from it afterwards; the coins
    // are a separate field and stay valid.
    showReturns({.title = lang(kMergeAll),
                 .message = lang(kAskToMergeAll, Common::getMoneyUnit(plan.coins)),
                 .items = std::move(plan.items)});
}

void ForgeAllEquipView::onOk() {
    ForgeController::get().reqForgeAllEquip(_subType);
    close();
}

void ForgeAllFushiView::active(const SC_FORGE_ALL_FUSHI_PREVIEW& preview) {
    // The price from the preview is kept so that `onOk()` checks the same amount the player was
    // shown.
    _cost = preview.cost;
    showReturns(
        {.title = lang(kForgeAllStones),
         .message = lang(kAskToForgeStones, Common::getMoneyUnit(preview.cost)) + "<br/>" + lang(kStonesAreUsedUp),
         .items = PropsController::createBaseItemVos(preview.stones),
         .keepsOrder = true});
}

void ForgeAllFushiView::onOk() {
    // When the money does not suffice, the popup stays open and nothing is sent.
    if (!ShopController::get().isMoneyEnough(MoneyType::Coin, _cost)) return;
    ForgeController::get().reqForgeAllFuShi();
    close();
}

void ForgeRecordView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::FORGE_RECORD_LIST_UPDATE, &ForgeRecordView::refresh);
}

void ForgeRecordView::active() {
    // The records are requested on every opening. Meanwhile `refresh()` shows those already in the
    // model, and the update event brings the new ones.
    ForgeController::get().reqForgeRecords();
    refresh();
}

void ForgeRecordView::refresh() {
    const auto& records = model().getRecordList();
    if (!records) return;  // the first answer is on its way
    setItemsOrNotice(
        *find<List>("pgv_records"), *records,
        [](Widget& row, const ForgeEquipRecord& record) {
            row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHMS(record.time));
            row.find<Label>("lab_cost")->setText(Common::getMoneyUnit(record.cost));
            showAwards(row.find("pgv_items"), record.equip_list);
        },
        kNoRecords);
}

void ForgeSmeltAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::FORGE_SMELT_UPDATE, &ForgeSmeltAwardView::refresh);
}

void ForgeSmeltAwardView::active() {
    const ItemCount award = ConfigManager::getSystemParam(kSmeltAward);
    // The `num` of this parameter is the smelt value needed, not a number of items, which is why
    // the icon is built with a count of 1.
    PropItem::createItem(find("wt_award"), ItemCount{award.tid, 1}, {.fit = true});
    find<RichLabel>("rlab_about")
        ->setText(lang(kAboutSmelting, award.num, ConfigManager::getItemConfig(award.tid)->name));
    refresh();
}

void ForgeSmeltAwardView::refresh() {
    setWidgetEnabled(find("btn_claim"), canClaim());
}

void ForgeSmeltAwardView::claim() {
    // Checked again at the press, because the state of the button dates from the last refresh.
    // With 1000 needed, 999 is refused and 1000 passes.
    if (!canClaim()) return;
    ForgeController::get().reqForgeGetSmeltAward();
    close();
}
