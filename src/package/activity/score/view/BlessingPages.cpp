/*
 * Runs two pages on which lights are spent on wishes. The base page keeps the record in _info,
 * merges updates of wishes into it and then calls redraw or onWished, which the pages fill in. A
 * tap on a wish goes through checkLimit and opens a separate view with a copy of that wish. One
 * page adds boxes with targets of their own, which it merges separately; the other ties wishes to
 * boxes by their place and surrounds them with animations.
 */
#include "package/activity/score/view/BlessingPages.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/activity/score/BlessingLights.h"
#include "package/common/CommonTexts.h"
#include "package/common/HeldItem.h"
#include "package/common/HelpButton.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kHelp{25239}, kAllWishesMade{25242}, kAllMadeToday{25360};
constexpr TextId kLights{25237}, kBoxTitle{25241}, kDay{38005}, kTimes{25358};
constexpr TextId kTreeLights{603078}, kWishCaption{603082}, kProgress{46072};
// A value of limit_type, compared in checkLimit, and not a number of wishes.
constexpr int kDailyLimit = 1;
constexpr BadgeOptions kBoxDot{.offset = {-5, -5}, .scale = 1.2};
constexpr double kWishIconScale = 0.55;

constexpr auto kWater = "E220033_QM", kStone = "E220034_QM", kBehindWish = "E220035_QM", kBeforeWish = "E220036_QM";
constexpr auto kWishMade = "E220037_QM";

void decorate(Widget& widget, const char* animation) {
    Game().UIEffect.addSpineRo(widget, animation, {.loop = true});
}

}  // namespace

void BlessingPage::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
}

void BlessingPage::addAllGlobalEventHandler() {
    hear(Event::EventBlessingInfo, [this](const SC_YUNYING_BLESSING_INFO& info) {
        // Stored before redraw, which takes no argument and reads _info.
        _info = info;
        redraw();
    });
    hear(Event::EventBlessingWishUpdate, &BlessingPage::takeWishes);
}

// Merges by tid, and skips a wish that the page does not have. The place passed on is that of the
// last match in the order of the update: matches at places 3 and then 1 give 1. With no match it
// stays 0, and onWished is called all the same.
void BlessingPage::takeWishes(const SC_YUNYING_BLESSING_WISH_UPDATE& update) {
    int last = 0;
    for (const BlessingWish& news : update.wish_list) {
        const auto wish = std::ranges::find(_info.wish_list, news.tid, &BlessingWish::tid);
        if (wish == _info.wish_list.end()) continue;
        // These four fields are taken over; the others, such as limit_type, stay as the full
        // record gave them.
        wish->num = news.num;
        wish->times = news.times;
        wish->limit = news.limit;
        wish->each_cost = news.each_cost;
        last = static_cast<int>(wish - _info.wish_list.begin());
    }
    onWished(last);
}

bool BlessingPage::checkLimit(const BlessingWish& wish) const {
    // With a limit of 3, two wishes made let another through, and three bring the tip, whose text
    // depends on whether the limit is daily.
    if (wish.times < wish.limit) return true;
    TipsController::get().showTips(wish.limit_type == kDailyLimit ? kAllMadeToday : kAllWishesMade);
    return false;
}

// The blessing.

HallLook ActivityWelkin::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_limit_change_panel{}", getActivityId()))};
}

void ActivityWelkin::addAllGlobalEventHandler() {
    // Without this call neither the full record nor the updates of wishes would reach the page.
    BlessingPage::addAllGlobalEventHandler();
    hear(Event::EventBlessingTargetUpdate, &ActivityWelkin::takeTargets);
}

void ActivityWelkin::setUp() {
    find<Label>("lab_lights")->setText(lang(kLights));
    _lights = createHeldItem(find("wt_lights"), kBlessingLight, detached(&openTipsOf));
    // Counts from 1 as the index of a target does, so the first box answers to target 1. The done
    // marks are hidden here because the states are not known before the first record.
    for (int index = 1; index <= std::ssize(_boxes); ++index) {
        _boxes[index - 1]->find("img_done")->setVisible(false);
        onClick(_boxes[index - 1], [this, index] { openTarget(index); });
    }
}

void ActivityWelkin::redraw() {
    showTargets();
    find<List>("pgv_wishes")->setItems(_info.wish_list, [this](Widget& row, const BlessingWish& wish) {
        PropItem::createItem(row.find("wt_icon"), {wish.tid, wish.num}, {.isShowTips = false, .fit = true});
        row.find("img_done")->setVisible(wish.times >= wish.limit);
        row.find<Label>("lab_times")->setText(lang(kTimes, wish.times));
        // The row holds a copy of the wish, as old as the last redraw. An update of wishes ends in
        // redraw on this page, which gives the rows new copies.
        onClick(row, [this, wish] {
            if (checkLimit(wish)) Game().UI.openUI(UI::WishUseItemView, {getActivityId(), wish});
        });
    });
}

void ActivityWelkin::takeTargets(const SC_YUNYING_BLESSING_TARGET_UPDATE& update) {
    // Changes are matched by index, and then the boxes alone are drawn again, since the wishes are
    // not affected.
    takeChanges(_info.target_list, update.target_list, &ActivityTargetAwardInfoVo::index);
    showTargets();
}

void ActivityWelkin::showTargets() {
    for (const ActivityTargetAwardInfoVo& target : _info.target_list) {
        // Target 3 belongs to the box at place 2. A target without a box yields null and is passed
        // over.
        const Ref<Widget>* box = tryAt(_boxes, target.index - 1);
        if (!box) continue;
        UIUtil::setRedDocVisible(*box, target.state == CanGet, kBoxDot);
        (*box)->find("img_done")->setVisible(target.state == Got);
        (*box)->find("img_gold")->setVisible(target.state != Got);
        (*box)->find<Label>("lab_title")->setText(lang(kBoxTitle));
        (*box)->find<Label>("lab_target")->setText(lang(kDay, target.target, target.target));
    }
}

// Does nothing if the record has no such target. One that can be claimed is requested by its
// index; in any other state the tap shows the awards.
void ActivityWelkin::openTarget(int index) const {
    const auto* target = findBy(_info.target_list, &ActivityTargetAwardInfoVo::index, index);
    if (!target) return;
    if (target->state == CanGet) return ActivityScoreController::get().reqYunyingBlessingGet(getActivityId(), index);
    Game().UI.openUI(UI::WishAwardView, {PropsController::createServerItemVos(target->award_list)});
}

// The tree.

HallLook ActivityWishingTreeView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_WishingTree1"), .hasBanner = false};
}

void ActivityWishingTreeView::addAllGlobalEventHandler() {
    BlessingPage::addAllGlobalEventHandler();
    // Comes on top of the base page's handler for the same event. It reports a visit when the
    // activity still counts something for its red dot, and the activity may be null.
    hear(Event::EventBlessingInfo, [this] {
        if (const Ref<ActivityVo> activity = getActivity(); activity && activity->getRedNum() > 0) reportVisit();
    });
}

void ActivityWishingTreeView::setUp() {
    find<Label>("lab_lights")->setText(lang(kTreeLights));
    _lights = createHeldItem(find("wt_lights"), kTreeLight);
    for (int place = 0; place < std::ssize(_boxes); ++place) {
        const Ref<Widget>& box = _boxes[place];
        box->find<Label>("lab_caption")->setText(lang(kWishCaption));
        onClick(box, [this, place] {
            // Looked up at the moment of the tap, so the view opens with the current numbers, and
            // a tap before the first record finds null and does nothing.
            const BlessingWish* wish = tryAt(_info.wish_list, place);
            if (wish && checkLimit(*wish)) Game().UI.openUI(UI::ActivityWishingTreeUseView, {getActivityId(), *wish});
        });
    }
}

// Whatever is added here has to be removed in deactive under the same node and name, or it would
// remain after the page is left.
void ActivityWishingTreeView::active() {
    decorate(*find("wt_water"), kWater);
    decorate(*find("wt_stone"), kStone);
    for (const Ref<Widget>& box : _boxes) {
        decorate(*box->find("wt_behind"), kBehindWish);
        decorate(*box->find("wt_before"), kBeforeWish);
    }
}

void ActivityWishingTreeView::deactive() {
    // The wish view was opened from this page, so it goes with it.
    Game().UI.closeUI(UI::ActivityWishingTreeUseView);
    Game().UIEffect.removeSpine(*find("wt_water"), kWater);
    Game().UIEffect.removeSpine(*find("wt_stone"), kStone);
    for (const Ref<Widget>& box : _boxes) {
        Game().UIEffect.removeSpine(*box->find("wt_behind"), kBehindWish);
        Game().UIEffect.removeSpine(*box->find("wt_before"), kBeforeWish);
        // Added by onWished to the same node as the front animation, and may be there when the
        // page is left.
        Game().UIEffect.removeSpine(*box->find("wt_before"), kWishMade);
    }
}

void ActivityWishingTreeView::redraw() {
    // Stops at the shorter of the two lists, so neither a spare box nor a spare wish is read out
    // of range.
    for (std::size_t place = 0; place < std::min(_boxes.size(), _info.wish_list.size()); ++place) {
        const BlessingWish& wish = _info.wish_list[place];
        const Ref<Widget>& box = _boxes[place];
        // Three wishes of 10 each give 30. The sum has its own label, hidden at zero, so the icon
        // shows no number.
        const Amount gained = wish.num * wish.times;
        PropItem::createItem(box->find("wt_icon"), {wish.tid, gained}, {.isShowNum = false, .scale = kWishIconScale})
            .setSwallowTouches(true);
        const auto count = box->find<Label>("lab_num");
        count->setVisible(gained >= 1);
        count->setText(gained);
        box->find<Label>("lab_progress")
            ->setText(lang(CommonText::kAlignCenter, lang(kProgress, wish.times, wish.limit)));
    }
}

// Plays the animation on the box and then draws the new counts, which the override has to do
// itself because it replaces the base version. A place without a box skips the animation only.
void ActivityWishingTreeView::onWished(int place) {
    if (const Ref<Widget>* box = tryAt(_boxes, place))
        Game().UIEffect.addSpineRo(*(*box)->find("wt_before"), kWishMade);
    redraw();
}
