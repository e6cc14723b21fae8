#pragma once

#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"

// A prayer pool as the server describes it. The prayer for gems has the same form.

enum class PrayKind { One = 1, Ten = 2 };

constexpr int countOf(PrayKind kind) {
    return kind == PrayKind::Ten ? 10 : 1;
}

/// What some prayers cost: their items or, without enough of those, diamonds.
struct PrayPrice {
    int costItem = 0;
    int count = 1;
    Amount diamonds = 0;
    /// The coins that the prayers give back.
    Amount coins = 0;
};

/// A box for a number of prayers.
struct PrayTargetCfg {
    int target = 0;
    ItemCounts award_list;
    FIELDS(target, award_list)
};

/// What somebody drew.
struct HeavenPrayRecordVo {
    std::string player_name;
    ItemTid item_tid;
    Amount item_num = 0;
    FIELDS(player_name, item_tid, item_num)
};

struct HeavenPrayTargetAward {
    /// The entry of the pool's `target_award`.
    int index = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(index, state)
};

struct ServerPrayInfo {
    int pray_id = 0;
    int cur_pray_times = 0;
    std::vector<HeavenPrayRecordVo> brief_record_list;
    int cur_progress = 0, max_progress = 0;
    Columns<HeavenPrayTargetAward> target_awards;
    FIELDS(pray_id, cur_pray_times, brief_record_list, cur_progress, max_progress, target_awards)
};
