/*
 * Turns the goals of an activity into sorted list rows with words, awards and handlers. `show`
 * stores and sorts the records, and `fill` builds a `Goal` for each row, which the callback given
 * to `create` may change before it is drawn. `updateStates` merges new states into the known
 * records and goes through `show` again. `wordGoal` holds the wording peculiar to some activities;
 * the list does not call it, so that callback has to.
 */
#include "package/activity/view/GoalList.h"

#include "base/Text.h"
#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "core/utils/ColorUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/view/ActivityScreen.h"
#include "package/common/CommonTexts.h"
#include "package/props/ItemLists.h"
#include "package/props/PropsController.h"
#include "platform/qx/List.h"

namespace {

/// Around a colour and the two numbers.
constexpr TextId kProgress{25025};
constexpr auto kInk = "#412f20";

constexpr TextId kAwardsLeft{25024}, kEnded{1105001};
/// Activities whose goals differ from those of others.
constexpr int kFewAwards = 1, kOneStep = 7, kNoWay = 504;

}  // namespace

void waitForGoal(int activityId, Goal& goal) {
    if (activityId != kFewAwards && activityId != kNoWay) return;
    goal.waiting = lang(CommonText::kClaim);
    goal.onGo = {};
}

void wordGoal(int activityId, Goal& goal, const ActivityProgressVo& record) {
    if (activityId == kFewAwards) {
        // Adds to the title already there, so a second call would add the numbers twice: "Win" at
        // 3 of 5 becomes "Win(3/5)".
        goal.title = worded("{}({}/{})", goal.title, record.cur_progress, record.max_progress);
        goal.progress = lang(kAwardsLeft, record.getParamValue(1));
        goal.keepsProgress = true;
    }
    if (activityId == kOneStep || activityId == ActivityDefine::ACTIVITY_ID_ACCUMULATIVE_CHARGE)
        goal.progress = lang(kProgress, kInk, record.cur_progress, 1);
    if (activityId == kNoWay)
        goal.title = lang(record.name, ColorUtil::getColorTxt(toText(record.max_progress), ColorUtil::TINT_STR_GREEN));
    waitForGoal(activityId, goal);
    if (isRankedActivity(activityId) && !ActivityController::get().getActivityIsOpen(activityId))
        goal.ended = lang(kEnded);
}

void sortGoals(ActivityGoals& goals) {
    // By state first, then by id, which gives goals of the same state a fixed order.
    std::ranges::sort(goals, {},
                      [](const ActivityProgressVo& goal) { return std::pair(goalSortKey(goal.state), goal.id); });
}

void takeStates(ActivityGoals& goals, const ActivityGoals& news) {
    // Just the state is taken over. Goals without news stay as they are, and news of unknown goals
    // is dropped.
    for (ActivityProgressVo& goal : goals)
        if (const ActivityProgressVo* update = findBy(news, &ActivityProgressVo::id, goal.id))
            goal.state = update->state;
}

Ref<GoalList> GoalList::create(const ActivityScreen& screen, const Ref<List>& list, WordGoal word) {
    const auto goals = make<GoalList>();
    // A plain pointer, so the screen has to outlive the list and the handlers of its rows.
    goals->_screen = &screen;
    goals->_list = list;
    goals->_word = std::move(word);
    return goals;
}

void GoalList::show(ActivityGoals goals) {
    // Compared before the old goals are replaced. A list of the same length keeps its scroll
    // position, any other starts from the top.
    const bool isAsLong = goals.size() == _goals.size();
    _goals = std::move(goals);
    sortGoals(_goals);
    _list->setItems(
        _goals, [this](Widget& row, const ActivityProgressVo& record) { fill(row, record); },
        isAsLong ? ScrollPosition::Keep : ScrollPosition::Reset);
}

void GoalList::show(const ActivityTasks& tasks) {
    // Stays set for later calls too, so that `updateStates` goes on creating the awards in the
    // same way.
    _hasPlainAwards = true;
    show(mapped(tasks, [](const ActivityTask& task) {
        return ActivityProgressVo{task.id,           task.name,      task.cur_progress,
                                  task.max_progress, task.state,     recordsOf(task.award_list),
                                  task.jump,         task.param_list};
    }));
}

void GoalList::updateStates(const ActivityGoals& goals) {
    // Works on a copy, because `show` still needs the old list to compare lengths. They are equal
    // here, so the player's scroll position is kept.
    ActivityGoals known = _goals;
    takeStates(known, goals);
    show(std::move(known));
}

bool GoalList::hasClaimable() const {
    // The `::` reaches the free function, which the member of the same name hides.
    return ::hasClaimable(_goals);
}

void GoalList::fill(Widget& row, const ActivityProgressVo& record) const {
    Goal goal{.title = lang(record.name, record.max_progress),
              .progress = lang(kProgress, kInk, record.cur_progress, record.max_progress),
              .awards = _hasPlainAwards ? PropsController::createBaseItemVos(countsOf(record.award_list))
                                        : PropsController::createServerItemVos(record.award_list),
              .state = record.state};
    const ActivityScreen* screen = _screen;
    // The handlers hold copies of what they need and not a reference to the record, because the
    // next `show` replaces `_goals`.
    goal.onClaim = detached([screen, id = record.id] { screen->claim(id); });
    if (record.getLinkID() != 0) goal.onGo = detached([screen, record] { screen->follow(record); });
    // Comes last before drawing, so it can replace the default words and handlers alike.
    if (_word) _word(goal, record);
    showGoal(row, goal);
}
