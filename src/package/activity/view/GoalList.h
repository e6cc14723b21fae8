#pragma once

#include <functional>

#include "package/activity/ActivityRecords.h"
#include "package/common/GoalRow.h"

class ActivityScreen;

/// For `Goal::heroAward`, on the pages whose goals win this hero.
inline constexpr HeroAward kHeroOfGoals{.itemTid = 28908, .heroTid = 50509};

/// Changes what a row says or does: `goal` holds what it shows by default.
using WordGoal = std::function<void(Goal& goal, const ActivityProgressVo& record)>;

/// The goals of an activity in a `List` of "ui/goalRow.ui": what can be claimed comes first, what was claimed last. The
/// buttons claim a goal and lead to where it is worked on. A member of the page:
///
///     void addAllGlobalEventHandler() override {
///         hearGoals([this](const ActivityGoals& goals) { _goals->show(goals); });
///     }
///     Ref<GoalList> _goals = GoalList::create(*this, find<List>("pgv_goals"));
class GoalList : public Object {
public:
    static Ref<GoalList> create(const ActivityScreen& screen, const Ref<List>& list, WordGoal word = {});

    /// The list keeps its place while it has as many rows as before.
    void show(ActivityGoals goals);
    void show(const ActivityTasks& tasks);
    /// For an update that only tells the new states of some goals.
    void updateStates(const ActivityGoals& goals);
    bool hasClaimable() const;

private:
    void fill(Widget& row, const ActivityProgressVo& record) const;

    const ActivityScreen* _screen = nullptr;
    Ref<List> _list;
    WordGoal _word;
    ActivityGoals _goals;
    /// The awards are counts, from which a built item takes its usual level.
    bool _hasPlainAwards = false;
};

/// Some activities word their goals unlike others, or lead nowhere, and the goals of a ranking end with it. For the
/// lists that may be about any of these:
///
///     GoalList::create(*this, find<List>("pgv1"), [this](Goal& goal, const ActivityProgressVo& record) {
///         wordGoal(getActivityId(), goal, record);
///     });
void wordGoal(int activityId, Goal& goal, const ActivityProgressVo& record);
/// For an activity whose goals have no way to them: a claim button that waits.
void waitForGoal(int activityId, Goal& goal);
/// Whether the activity ranks its players.
constexpr bool isRankedActivity(int activityId) {
    return activityId >= 201 && activityId <= 205;
}

/// Claimable ones first, claimed ones last, and within a state by id.
void sortGoals(ActivityGoals& goals);
/// Gives each of `goals` the state that `news` has for its id.
void takeStates(ActivityGoals& goals, const ActivityGoals& news);
