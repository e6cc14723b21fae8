#pragma once

#include <optional>

#include "base/Callback.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"
#include "platform/qx/Fwd.h"

struct GoalCount {
    Amount done = 0, target = 0;
};

/// Something to reach, and its award.
struct Goal {
    /// Both in rich text. The progress shows until the goal is reached.
    std::string title, progress;
    /// In place of a progress text: a bar that reads "done/target", whatever the state.
    std::optional<GoalCount> count;
    ItemCounts awards;
    ITEM_AWARD_STATE state{};
    Callback<> onClaim;
    /// Without it there is no go button.
    Callback<> onGo;
    /// For goals that lead nowhere, all of a list: until it is reached, the claim button is grey and says this. It
    /// takes taps if there is an `onGo`.
    std::string waiting;
};

/// Fills a row that has the children of "ui/goalRow.ui".
void showGoal(Widget& row, const Goal& goal);
/// The place of a state in a list of goals: claimable ones first, claimed ones last.
int goalSortKey(ITEM_AWARD_STATE state);
