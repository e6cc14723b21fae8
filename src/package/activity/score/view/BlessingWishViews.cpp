/*
 * Lets the player choose how many times to make a wish and sends the request. active stores the
 * wish, works out in _most how many are possible and resets the counter, whose changes run through
 * showCount to showCosts. Each concrete view names its light and words its costs. use either sends
 * the count or reports too few lights, and closes the view in both cases.
 */
#include "package/activity/score/view/BlessingWishViews.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/BlessingLights.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostSlot.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kTooFewLights{25238}, kOnTheirWay{25240};
constexpr TextId kCost{25230}, kLimit{25244}, kDailyLimit{25359}, kEachCost{25245}, kTreeCost{603081};
constexpr Amount kUsualLimit = 100;
constexpr int kLimitedByDay = 1;

}  // namespace

void BlessingWishView::bindAllEvents() {
    onClick("btn_use", &BlessingWishView::use);
}

Amount BlessingWishView::getCost() const {
    // At least 1, because active divides by it.
    return std::max<Amount>(getWish().each_cost, 1);
}

Amount BlessingWishView::getLimit() const {
    // A limit of zero or less counts as 100.
    return getWish().limit > 0 ? getWish().limit : kUsualLimit;
}

Amount BlessingWishView::getHeld() const {
    return Holdings::count(getLight());
}

void BlessingWishView::active(const BlessingWishArgs& args) {
    _args = args;
    PropItem::createItem(find("wt_icon"), {getWish().tid, getWish().num}, {.isShowNum = false, .fit = true});
    // With 25 lights at a cost of 10, two wishes can be paid; with 4 of 5 made, one is left, so
    // the result is 1. More wishes made than the limit would give a negative number, which becomes
    // 0.
    _most = std::max<Amount>(std::min(getHeld() / getCost(), getLimit() - getWish().times), 0);
    // Set after _most, which showCount reads. A view that leads to the lights offers a count of 1
    // even when none can be paid.
    _count->reset({.most = leadsToLights() ? std::max<Amount>(_most, 1) : _most,
                   .onChange = whileAlive([this](Amount count) { showCount(count); })});
}

void BlessingWishView::showCount(Amount count) {
    setWidgetEnabled(find("btn_max"), count < _most);
    // Includes earlier wishes: 10 apiece with 2 made and 3 chosen shows 50.
    find<Label>("lab_total")->setText(getWish().num * (getWish().times + count));
    showCosts(count);
}

void BlessingWishView::use() {
    // Asks _most and not the counter, which may stand at 1 with nothing to pay.
    if (_most > 0) {
        ActivityScoreController::get().reqYunyingBlessingWish(_args.activityId, getWish().id,
                                                              static_cast<int>(_count->getCount()));
        TipsController::get().showTips(kOnTheirWay);
    } else {
        TipsController::get().showTips(kTooFewLights);
        if (leadsToLights()) openSourcesOf({getLight()});
    }
    close();
}

int WishUseItemView::getLight() const {
    return kBlessingLight;
}

void WishUseItemView::showCosts(Amount count) {
    find<Label>("rlab_cost")->setText(lang(kCost, count * getCost(), getHeld()));
    const bool isDaily = getWish().limit_type == kLimitedByDay;
    // Shown in items rather than wishes: a limit of 100 at 5 apiece reads 500.
    find<Label>("rlab_limit")->setText(lang(isDaily ? kDailyLimit : kLimit, getLimit() * getWish().num));
    find<Label>("rlab_eachCost")->setText(lang(kEachCost, getCost()));
}

int ActivityWishingTreeUseView::getLight() const {
    return kTreeLight;
}

// Shows the price of a single wish, so the chosen count does not matter.
void ActivityWishingTreeUseView::showCosts(Amount /*count*/) {
    find<Label>("rlab_cost")->setText(lang(CommonText::kAlignCenter, lang(kTreeCost, getCost(), getHeld())));
}
