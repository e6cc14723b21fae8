/*
 * Feeds one general page that serves many activities and adapts itself by activity id. Incoming
 * goals go straight to the shared GoalList, which calls back into word for the text of a goal. The
 * tables kTalks and kBoards add a guide talk or a ranking board to particular ids, and an id
 * without a row simply goes without.
 */
#include "package/activity/goals/view/ActivityProgressView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/activity/ActivityController.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/rank/RankController.h"
#include "package/rank/model/RankDefine.h"

namespace {

constexpr TextId kRechargedToday{25422};
/// Money is counted in hundredths.
constexpr double kMoneyUnit = 100;

struct ActivityTalk {
    int activityId = 0, talkId = 0;
};
constexpr ActivityTalk kTalks[] = {
    {ActivityDefine::ACTIVITY_ID_JDBJ, 4}, {579, 5}, {553, 6}, {614, 7}, {639, 8}, {659, 10}, {675, 14}};

struct ActivityBoard {
    int activityId = 0;
    RankType type{};
    bool hasTwoValues = false;
};
constexpr ActivityBoard kBoards[] = {{201, RankType::ActivityDotmore},
                                     {202, RankType::ActivityVoyage},
                                     {203, RankType::ActivityQuickFight},
                                     {204, RankType::ActivityExpedition},
                                     {205, RankType::TIME_LIMIT_TASK, true}};

}  // namespace

void ActivityProgressView::bindAllEvents() {
    onClick("btn_award", [this] { ActivityController::get().reqPreviewAward(getActivityId()); });
    onClick("btn_rank", &ActivityProgressView::openBoard);
}

void ActivityProgressView::addAllGlobalEventHandler() {
    hearGoals([this](const ActivityGoals& goals) { _goals->show(goals); });
    addGlobalEventHandler(Event::UPDATE_KING_PAY_TODAY_TOTAL_MONEY, &ActivityProgressView::showRecharged);
}

// The recharge line and the ranking part are switched first and the content is restacked after
// that. The label is also filled here, so it has a text before the first change of the recharged
// total is announced.
void ActivityProgressView::setUp() {
    find("wt_chargeNum")->setVisible(getActivityId() == ActivityDefine::ACTIVITY_ID_ACCUMULATIVE_CHARGE);
    find("wt_ranking")->setVisible(isRankedActivity(getActivityId()));
    find("wt_content")->restack();
    showRecharged();
}

void ActivityProgressView::active() {
    if (const ActivityTalk* talk = findBy(kTalks, &ActivityTalk::activityId, getActivityId()))
        GuideController::get().openFirstVisitTalk(talk->talkId);
}

// The hero award is set first, because wordGoal receives the goal with it.
void ActivityProgressView::word(Goal& goal, const ActivityProgressVo& record) const {
    goal.heroAward = kHeroOfGoals;
    wordGoal(getActivityId(), goal, record);
}

void ActivityProgressView::showRecharged() {
    // The cast and the double unit keep the fraction: an amount of 1250 is shown as 12.5.
    const Amount money = KingData::get().getAttrValue(AttributeDefine::KING_PAY_TODAY_TOTAL_MONEY);
    find<Label>("lab_charge")->setText(lang(kRechargedToday, toText(static_cast<double>(money) / kMoneyUnit)));
}

void ActivityProgressView::openBoard() const {
    // An activity without a row has no board to open, so the tap ends here. Of the rows, only 205
    // opens the view with two values.
    const ActivityBoard* board = findBy(kBoards, &ActivityBoard::activityId, getActivityId());
    if (!board) return;
    RankController& ranks = RankController::get();
    if (board->hasTwoValues) return ranks.openRankActivityTwoView(board->type);
    ranks.openRankActivityView(board->type);
}
