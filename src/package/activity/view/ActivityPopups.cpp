/*
 * Fills popups from the arguments they are opened with: awards by range of ranks, with or without
 * the player's own, the number of times to exchange, and the contents of an award box. Each
 * `active` writes its widgets from those arguments, and just the exchange popup keeps something
 * for later, the callback to which `onOk` hands the chosen count. `lookInto` wraps the opening of
 * the box popup in a callback, so that a caller can hand it on and run it later.
 */
#include "package/activity/view/ActivityPopups.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityScreens.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/RankBoard.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

/// Around the limit.
constexpr TextId kExchangeLimit{25150};
constexpr int kMedals = 3, kHighestRank = 9999;
constexpr double kChoiceDelay = 0.1;

}  // namespace

void ActivityAwardPreviewView::active(const ActivityAwardPreviewArgs& args) {
    find<List>("pgv_rank")->setItems(args.awardList, [](Widget& row, const RankBandAwards& band) {
        // A range that ends above `kHighestRank` has no real end: 101 to 10000 reads "101+", while
        // 101 to 9999 reads "101~9999".
        row.find<Label>("lbl_rank")
            ->setText(band.max > kHighestRank ? fmt::format("{}+", band.min)
                                              : fmt::format("{}~{}", band.min, band.max));
        showAwards(row.find("lv_awardList"), band.awards);
    });
}

void ActivityBatchExchangeView::bindAllEvents() {
    onClick("btn_ok", &ActivityBatchExchangeView::onOk);
    onClick("btn_cancel", &ActivityBatchExchangeView::close);
}

void ActivityBatchExchangeView::active(const ActivityBatchExchangeArgs& args) {
    _onChosen = args.callBack;
    const Ref<ItemVo> item = PropsController::createBaseItemVo(args.item);
    PropItem::createItem(find("wt_item"), item, {.isShowTips = false, .fit = true});
    find<Label>("lab_itemName")->setText(item->getName());
    find<Label>("lab_limit")->setText(lang(kExchangeLimit, args.maxNum));
    // The bound is never below 1, so 0 possible exchanges still give the picker a range.
    _count->reset({.most = std::max(args.canExchangeNum, 1)});
}

void ActivityBatchExchangeView::onOk() {
    const int count = static_cast<int>(_count->getCount());
    close();
    // The closure has its own copies of the callback and the count, because the view is already
    // closed when the delay runs out.
    Game().Timer.delayCallback(kChoiceDelay, detached([onChosen = _onChosen, count] { onChosen(count); }));
}

void ActivityRankAwardView::active(const ActivityRankAwardArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    find<List>("pgv_item")->setItems(args.awardList, [](Widget& row, const ActivityRankAward& band, int index) {
        // The medals go by the row, whatever ranks it covers.
        showRank(row, index + 1);
        // The first three rows keep what `showRank` made of 1 to 3. From the fourth on, the range
        // takes its place, such as "4~10".
        if (index >= kMedals) row.find<Label>("lbl_rank")->setText(fmt::format("{}~{}", band.min_rank, band.max_rank));
        showAwards(row.find("lv_awardList"), band.award_list);
    });

    ItemCounts awards;
    // Both ends of a range belong to it: rank 10 gets the awards of 4~10 but not those of 11~20. A
    // rank outside all ranges leaves the awards empty.
    for (const ActivityRankAward& band : args.awardList)
        if (band.min_rank <= args.selfRank && args.selfRank <= band.max_rank) appendAll(awards, band.award_list);
    const Ref<Widget> own = find("wt_my_rank");
    showRank(*own, args.selfRank);
    showAwards(own->find("lv_awardList"), awards);
}

Callback<> lookInto(WishAwardArgs box) {
    return detached([box = std::move(box)] { Game().UI.openUI(UI::WishAwardView, box); });
}

void WishAwardView::active(const WishAwardArgs& args) {
    find<List>("pgv_item")
        ->setItems(args.awards, [isShowName = args.isShowName](Widget& cell, const Ref<ItemVo>& item) {
            PropItem::createItem(cell.find("wt_prop"), item, {.fit = true});
            cell.find<Label>("lab_name")->setText(isShowName ? item->getName() : "");
        });
    // The button does nothing but close the popup, so for a claimed box it is disabled and merely
    // states that.
    const bool isClaimed = args.state == ITEM_AWARD_STATE::Got;
    find<Button>("btn_sure")->setText(lang(isClaimed ? CommonText::kClaimed : CommonText::kOk));
    setWidgetEnabled(find("btn_sure"), !isClaimed);
}
