#pragma once

#include <optional>

#include "core/utils/ServerClock.h"
#include "package/common/AwardRow.h"
#include "package/props/PropsDefine.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/Fwd.h"

struct GoalCount {
    Amount done = 0, target = 0;
};

/// Something to reach, and its award.
struct Goal {
    /// Both in rich text. The progress shows until the goal is reached.
    std::string title, progress;
    /// The text in place of the progress says something that also holds later.
    bool keepsProgress = false;
    /// In place of a progress text: a bar that reads "done/target", whatever the state.
    std::optional<GoalCount> count;
    ItemVos awards;
    std::optional<HeroAward> heroAward;
    /// An award that bears a lock.
    ItemTid lockedItem = {};
    /// The awards bear locks, and another stands in place of the button, whatever the state.
    bool isLocked = false;
    ITEM_AWARD_STATE state{};
    /// A countdown to this moment stands beside the title.
    Timestamp endTime = 0;
    Callback<> onClaim;
    /// Without it there is no go button.
    Callback<> onGo;
    /// For a goal that leads nowhere: until it is reached, a grey button says this. It takes taps if there is an
    /// `onGo`.
    std::string waiting;
    /// For a goal that is over: a grey button says this, also in the place of a claim.
    std::string ended;
};

/// Fills a row that has the children of "ui/goalRow.ui".
void showGoal(Widget& row, const Goal& goal);
/// The place of a state in a list of goals: claimable ones first, then open and claimed ones.
int goalSortKey(ITEM_AWARD_STATE state);
