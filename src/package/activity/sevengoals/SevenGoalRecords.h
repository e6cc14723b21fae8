#pragma once

#include <algorithm>

#include "package/activity/ActivityRecords.h"

// The seven-day goals: days, their tabs, and what is on a tab.

/// A pack that is sold for diamonds.
struct GoalWelfareVo {
    int id = 0;
    /// `CanGet` while it can be bought.
    ITEM_AWARD_STATE state{};
    TextId name;
    /// The full price, and the one to pay; 0 for a free pack.
    Amount price = 0, discount = 0;
    /// How often it is sold to each player.
    int num = 0;
    /// The VIP level that it takes.
    int vip = 0;
    ServerItems item_list;
    FIELDS(id, state, name, price, discount, num, vip, item_list)

    bool isArealyGet() const { return state == ITEM_AWARD_STATE::Got; }
};

/// A tab of a day. It has tasks, or else packs.
struct GoalVo {
    int id = 0;
    TextId name;
    ActivityGoals task_list;
    std::vector<GoalWelfareVo> buy_list;
    FIELDS(id, name, task_list, buy_list)

    bool isMission() const { return !task_list.empty(); }
    /// A task that is done, or a free pack.
    bool hasAward() const {
        constexpr auto kCanGet = ITEM_AWARD_STATE::CanGet;
        return std::ranges::any_of(task_list, [](const auto& task) { return task.state == kCanGet; }) ||
               std::ranges::any_of(buy_list,
                                   [](const auto& pack) { return pack.state == kCanGet && pack.discount == 0; });
    }
};

struct GoalMissionTypeVo {
    /// The day's number, from 1.
    int id = 0;
    TextId name;
    int icon = 0;
    std::vector<GoalVo> day_list;
    FIELDS(id, name, icon, day_list)

    bool checkRedDoc() const { return std::ranges::any_of(day_list, &GoalVo::hasAward); }
};

/// A box that opens at a score.
struct SevenGoalBox {
    Amount num = 0;
    ServerItems item_list;
    FIELDS(num, item_list)
};
