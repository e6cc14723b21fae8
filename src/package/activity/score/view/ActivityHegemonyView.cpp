/*
 * Shows a day's score with its tasks and chests on one tab, and the score of the whole event with
 * its targets on the other. setUp writes the fixed texts, and each record then goes through
 * redraw, which hands its parts to the task list, showBoxes and showTarget. The page's own fields
 * keep no copy of the record, so the claim callbacks carry the ids they need and send them to the
 * controller.
 */
#include "package/activity/score/view/ActivityHegemonyView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/common/CommonTexts.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

using enum ITEM_AWARD_STATE;

constexpr TextId kDaily{543073}, kTotal{543074}, kScore{543075}, kDescription{543115}, kNotReached{56014};
/// Whose picture two later runs share.
constexpr int kFirstRun = 556, kLaterRuns[] = {575, 581};
constexpr double kIconScale = 0.3;

/// Runs that call the score something else.
struct HegemonyData {
    int activityId = 0;
    TextId scoreLangId;
};
constexpr HegemonyData Hegemony_Data[] = {{575, TextId{1084003}}};

ActivityScoreController& scores() {
    return ActivityScoreController::get();
}

}  // namespace

HallLook ActivityHegemonyView::getLook() const {
    // Runs 575 and 581 both load activity_556, while a run outside the list, say 600, loads
    // activity_600.
    const int picture = contains(kLaterRuns, getActivityId()) ? kFirstRun : getActivityId();
    return {.background = PathUtil::getJpgPath(fmt::format("activity_{}", picture))};
}

void ActivityHegemonyView::addAllGlobalEventHandler() {
    hear(Event::Update_ActivityDynastyData, &ActivityHegemonyView::redraw);
}

void ActivityHegemonyView::setUp() {
    // A null result is the usual case: 575 takes its own text from the table, and a run that is
    // not listed, such as 581, falls back to kScore.
    const HegemonyData* run = findBy(Hegemony_Data, &HegemonyData::activityId, getActivityId());
    find<Label>("lab_scoreDes")->setText(lang(run ? run->scoreLangId : kScore));
    find<Label>("lab_des")->setText(lang(kDescription, " "));
    _tabs->show({.titles = {lang(kDaily), lang(kTotal)}, .onChosen = whileAlive([this](int index) {
                                                             find("wt1")->setVisible(index == 0);
                                                             find("wt2")->setVisible(index == 1);
                                                         })});
}

void ActivityHegemonyView::redraw(const SC_YUNYING_DYNASTY_INFO& info) {
    find<Label>("lab_myScore")->setText(info.day_integral);
    find<Label>("lab_totleScore")->setText(info.integral);
    // Serves as a small picture of the score item beside the number, so the count of 1 stays
    // hidden and the tips are off.
    PropItem::createItem(find("wtLab"), ItemCount{info.score_item, 1},
                         {.isShowTips = false, .isShowNum = false, .scale = kIconScale})
        .removeItemColorBg();
    _tasks->show(info.list);
    showBoxes(info);

    // The record is const, so the order is made in a new list: first by the sort key of the state,
    // then by id among targets of equal key.
    const auto targets = sortedBy(
        info.targetList, [](const ScoreTarget& target) { return std::pair(goalSortKey(target.state), target.id); });
    find<List>("pgv_target")->setItems(targets, [this](Widget& row, const ScoreTarget& target) {
        showTarget(row, target);
    });
    // The indices follow the titles given in setUp. Tasks and chests of the day light the first
    // tab, targets of the whole event the second.
    _tabs->setRedDot(0, hasClaimable(info.list) || hasClaimable(info.dayTargetList));
    _tabs->setRedDot(1, hasClaimable(info.targetList));
}

void ActivityHegemonyView::showBoxes(const SC_YUNYING_DYNASTY_INFO& info) {
    std::vector<AwardBox> boxes;
    for (const ScoreTarget& target : info.dayTargetList) {
        // Both callbacks hold copies and no pointer to the page or the record. The chest index is
        // the size before this box is added, so the first box gets 0 and the second 1.
        boxes.push_back({.target = target.need,
                         .box = {.state = target.state,
                                 .onClaim = detached([activityId = info.activityId, id = target.id] {
                                     scores().reqDynastyDayTargetAward(activityId, id);
                                 }),
                                 .onLook = lookInto({.awards = PropsController::createBaseItemVos(target.awards),
                                                     .state = target.state})},
                         .chest = getPairedChest(boxes.size())});
    }
    // These targets are measured against the points of the day, not against info.integral.
    _boxes->show(info.day_integral, boxes);
}

// A target has no place to send the player to, so the button of one not yet reached answers with a
// tip. The claim callback uses the page and is therefore tied to its life.
void ActivityHegemonyView::showTarget(Widget& row, const ScoreTarget& target) {
    showGoal(row,
             {.title = toText(target.need),
              .awards = PropsController::createBaseItemVos(target.awards),
              .state = target.state,
              .onClaim = whileAlive([this, id = target.id] { scores().reqDynastyTargetAward(getActivityId(), id); }),
              .onGo = detached([] { TipsController::get().showTips(kNotReached); }),
              .waiting = lang(CommonText::kGo)});
}
