/*
 * Turns the goal records of an activity into the content of three pages. Two of them sort their
 * packs and draw each as an offer row, which carries a pay id and, on the second page, a claim
 * when the pack is free. The third passes the records to a goal list, which calls back into word
 * for the text of each. The sort keys are compared from the left and end in the id, so packs that
 * tie keep a fixed order between refreshes.
 */
#include "package/activity/goals/view/ProgressPages.h"

#include <tuple>

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/view/OfferRow.h"
#include "package/props/PropsController.h"

namespace {

using enum ITEM_AWARD_STATE;

constexpr TextId kLimit{25035}, kProgress{25025}, kLeft{25072}, kWorth{56027}, kPrice{38006};
constexpr auto kInk = "#412f20";
constexpr int kLimitedTimeBuy = 6, kGiftsOfWeek = 12, kGiftsOfMonth = 13;
/// The types of a pack's parameters.
constexpr int kWorthParam = 1, kPriceParam = 2, kOrderParam = 3;
/// How far back a free pack goes once it has been claimed.
constexpr Amount kClaimedFree = 100;

/// Of a page whose packs may be free.
double priceOf(const ActivityProgressVo& pack) {
    return pack.getMoney(1);
}

/// Packs with a place of their own come first.
std::tuple<bool, Amount, int> placeOf(const ActivityProgressVo& pack) {
    // False sorts before true, so a sort id of 0 counts as no place and goes last: sort ids 0, 2,
    // 1 come out as 1, 2, 0.
    return {pack.getSortId() == 0, pack.getSortId(), pack.id};
}

// The leading false is the same for all packs, so here a sort id of 0 goes to the front, unlike in
// placeOf.
std::tuple<bool, Amount, int> placeOfGift(const ActivityProgressVo& pack) {
    // Any state but CanGet moves a free pack back by 100, so one with sort id 3 is placed as 103,
    // behind paid packs with a lower number.
    const bool isClaimed = priceOf(pack) == 0 && pack.state != CanGet;
    return {false, pack.getSortId() + (isClaimed ? kClaimedFree : 0), pack.id};
}

}  // namespace

void ActivityProgressTwoView::addAllGlobalEventHandler() {
    hearGoals(&ActivityProgressTwoView::showPacks);
}

void ActivityProgressTwoView::showPacks(ActivityGoals packs) {
    const int order = getActivityId() == kLimitedTimeBuy ? kOrderParam : 0;
    sortBy(packs, [order](const ActivityProgressVo& pack) {
        // With an order of 0 each key starts with 0, and the id alone decides.
        return std::pair(order != 0 ? pack.getParamValue(order) : 0, pack.id);
    });
    find<List>("pgv1")->setItems(packs, [](Widget& row, const ActivityProgressVo& pack) {
        showOffer(row, {.title = lang(pack.name, pack.max_progress),
                        .contents = PropsController::createServerItemVos(pack.award_list),
                        .price = worded("￥{}", toText(pack.getMoney(kPriceParam))),
                        .limit = lang(kLimit, pack.max_progress) +
                                 lang(kProgress, kInk, pack.cur_progress, pack.max_progress),
                        .isOnSale = pack.state != NotGet,
                        .payId = pack.getGoodsID()});
        row.find<Label>("lab_costPrice")->setText(lang(kWorth, pack.getMoney(kWorthParam)));
    });
}

void ActivityProgressThreeView::addAllGlobalEventHandler() {
    hearGoals(&ActivityProgressThreeView::showPacks);
}

void ActivityProgressThreeView::showPacks(ActivityGoals packs) {
    const bool areGifts = getActivityId() == kGiftsOfWeek || getActivityId() == kGiftsOfMonth;
    sortBy(packs, areGifts ? &placeOfGift : &placeOf);
    find<List>("pgv1")->setItems(packs, [this](Widget& row, const ActivityProgressVo& pack) {
        Offer offer{.contents = PropsController::createServerItemVos(pack.award_list),
                    .price = lang(kPrice, priceOf(pack)),
                    .limit = lang(kLeft, pack.cur_progress),
                    .isOnSale = pack.state != NotGet,
                    .payId = pack.getGoodsID()};
        // The row is clicked long after this call, so the id is copied rather than the record. A
        // paid pack keeps onBuy unset and has its pay id to go by.
        if (priceOf(pack) == 0) offer.onBuy = whileAlive([this, id = pack.id] { claim(id); });
        showOffer(row, offer);
    });
}

void ActivityProgressFourView::addAllGlobalEventHandler() {
    hearGoals([this](const ActivityGoals& goals) { _goals->show(goals); });
}

void ActivityProgressFourView::word(Goal& goal, const ActivityProgressVo& record) const {
    // Parameter 1 is the text id of the wording and parameter 2 the end time. With 3 of 5 done,
    // the progress is that wording followed by (3/5).
    const TextId wording{static_cast<int>(record.getParamValue(1))};
    goal.title = lang(record.name);
    goal.progress = worded("{}({}/{})", lang(wording, record.max_progress), record.cur_progress, record.max_progress);
    if (record.cur_progress == record.max_progress)
        goal.progress = ColorUtil::getColorTxt(goal.progress, ColorUtil::TINT_STR_GREEN);
    goal.keepsProgress = true;
    goal.endTime = record.getParamValue(2);
    waitForGoal(getActivityId(), goal);
}
