/*
 * Draws two festival pages that pair a fixed set of widgets with the activity's goals by index.
 * Both sort their goals by id on each update and keep them, so that a tap on widget number n finds
 * goal number n. A tap claims a goal that can be claimed and otherwise shows a tip for its state.
 * The first page fills boxes with one award each; the second lists all awards of a gift as text
 * and shakes the gifts that are ready.
 */
#include "package/activity/goals/view/FestivalPages.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kHelp{25239}, kDay{38005}, kBoxNotReached{123}, kBoxOpened{21512};
constexpr TextId kPeriod{25021}, kGiftRules{25004}, kGiftNotReached{25026}, kGiftMissed{25027}, kGiftClaimed{25028};
constexpr double kAwardScale = 0.85;

// The swings take 1.25 in all and get smaller towards the end. They finish at angle 0, so the
// picture rests upright for 1 before the next round.
Ref<Action> shaking() {
    using namespace act;
    return repeatForever(sequence(rotateTo(0.2, -10), rotateTo(0.3, 10), rotateTo(0.2, -5), rotateTo(0.2, 5),
                                  rotateTo(0.2, -5), rotateTo(0.15, 0), delay(1)));
}

}  // namespace

HallLook ActivitySeptemberAndAutumnView::getLook() const {
    return {.background = PathUtil::getPngPath("ActivitySeptemberAndAutumnBG"), .hasBanner = false};
}

void ActivitySeptemberAndAutumnView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    // The place is captured by value, because the loop variable changes and is gone by the time of
    // the tap.
    for (int place = 0; place < std::ssize(_boxes); ++place) onClick(_boxes[place], [this, place] { openBox(place); });
}

void ActivitySeptemberAndAutumnView::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList, &ActivitySeptemberAndAutumnView::redraw);
}

void ActivitySeptemberAndAutumnView::setUp() {
    // Until the first goals arrive, a box shows neither a claimed mark nor a number.
    for (const Ref<Widget>& box : _boxes)
        for (const char* part : {"img_claimed", "lab_num"}) box->find(part)->setVisible(false);
}

void ActivitySeptemberAndAutumnView::redraw(const SC_ACTIVITY_YUNYING_PROGRESS_INFO& packet) {
    _goals = packet.list;
    sortBy(_goals, &ActivityProgressVo::id);
    // The smaller count is the limit: surplus goals get no box, and a box without a goal is not
    // touched.
    for (std::size_t place = 0; place < std::min(_boxes.size(), _goals.size()); ++place)
        fillBox(*_boxes[place], _goals[place]);
}

void ActivitySeptemberAndAutumnView::fillBox(Widget& box, const ActivityProgressVo& goal) const {
    UIUtil::setRedDocVisible(refOf(box), goal.state == CanGet);
    // Only the first award is shown. If there is none, the count is hidden and no item is made,
    // but the rest of the box is still filled.
    const Ref<ItemVo> award = atOr(PropsController::createServerItemVos(goal.award_list), 0);
    const Ref<Widget> icon = box.find("wt_icon");
    const auto count = box.find<Label>("lab_num");
    count->setVisible(award && award->getNum() >= 1);
    if (award) {
        // A tap on what can be claimed is for the box.
        PropItem::createItem(icon, award,
                             {.isShowTips = goal.state != CanGet, .isShowNum = false, .scale = kAwardScale})
            .setSwallowTouches(true);
        count->setText(award->getNum());
    }
    icon->setGray(goal.state == Got);
    box.find("img_claimed")->setVisible(goal.state == Got);
    const Ref<ActivityVo> activity = getActivity();
    // Without an activity the day falls back to 1. It is the activity's open day, so all boxes
    // show the same one.
    const int day = activity ? activity->getOpenDay() : 1;
    box.find<Label>("lab_day")->setText(lang(kDay, day, day));
    // The goal's name serves as a text id that takes the target number, and the result is wrapped
    // in the centring text.
    box.find<Label>("rlab_goal")->setText(lang(CommonText::kAlignCenter, lang(goal.name, goal.max_progress)));
}

void ActivitySeptemberAndAutumnView::openBox(int place) const {
    // There is no goal at this place before the first list, or if the list is shorter than the row
    // of boxes. Any state other than CanGet and NotGet counts as opened.
    const ActivityProgressVo* goal = tryAt(_goals, place);
    if (!goal) return;
    if (goal->state == CanGet) return claim(goal->id);
    TipsController::get().showTips(goal->state == NotGet ? kBoxNotReached : kBoxOpened);
}

HallLook ActivityStartworkView::getLook() const {
    return {.background = PathUtil::getPngPath("welfare/welfare_startwork"), .hasBanner = false};
}

void ActivityStartworkView::bindAllEvents() {
    for (int place = 0; place < std::ssize(_gifts); ++place) {
        // Hidden until redraw finds a goal for it.
        _gifts[place]->setVisible(false);
        onClick(_gifts[place], [this, place] { openGift(place); });
    }
}

void ActivityStartworkView::addAllGlobalEventHandler() {
    hearGoals([this](const ActivityGoals& goals) { redraw(goals); });
}

void ActivityStartworkView::active() {
    const Ref<ActivityVo> activity = getActivity();
    if (!activity) return;
    const std::string period = lang(kPeriod, TimeUtil::getRemainTime5(activity->getStartTime()),
                                    TimeUtil::getRemainTime5(activity->getEndTime()));
    // The period and the rules share one label, parted by a line break.
    find<Label>("rlab_period")->setText(lang(CommonText::kAlignLeft, period + "<br/>" + lang(kGiftRules)));
}

void ActivityStartworkView::redraw(const ActivityGoals& goals) {
    _goals = goals;
    sortBy(_goals, &ActivityProgressVo::id);
    for (int place = 0; place < std::ssize(_gifts); ++place) {
        const ActivityProgressVo* goal = tryAt(_goals, place);
        // Unlike the boxes above, a gift without a goal is hidden, also when a later list has
        // become shorter.
        _gifts[place]->setVisible(goal != nullptr);
        if (goal) fillGift(*_gifts[place], *goal);
    }
}

void ActivityStartworkView::fillGift(Widget& gift, const ActivityProgressVo& goal) const {
    std::string awards;
    // Each award adds a line of its name and number, so three awards give three lines.
    for (const Ref<ItemVo>& award : PropsController::createServerItemVos(goal.award_list))
        awards += worded("{}*{}", award->getName(), award->getNum()) + "<br/>";
    gift.find<Label>("rlab_awards")->setText(lang(CommonText::kAlignCenter, awards));

    const Ref<Widget> picture = gift.find("img_gift");
    // An update can come in the middle of a swing. Without the stop a second shaking would run
    // beside the first, and without the reset a claimed gift could stay tilted.
    picture->stopAllActions();
    picture->setRotation(0);
    if (goal.state == CanGet) picture->runAction(shaking());
    gift.find("img_claimed")->setVisible(goal.state == Got);
    gift.find("img_missed")->setVisible(goal.state == AgainGet);
}

void ActivityStartworkView::openGift(int place) const {
    // redraw shows a gift only if it has a goal, which is what makes the place a valid index here.
    const ActivityProgressVo& goal = _goals.at(place);
    switch (goal.state) {
        case CanGet: return claim(goal.id);
        case NotGet: return TipsController::get().showTips(kGiftNotReached);
        case Got: return TipsController::get().showTips(kGiftClaimed);
        // Takes in AgainGet, the state for which fillGift shows the missed mark.
        default: return TipsController::get().showTips(kGiftMissed);
    }
}
