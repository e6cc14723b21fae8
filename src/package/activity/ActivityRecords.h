#pragma once

#include <map>
#include <span>

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "package/activity/model/ActivityDefine.h"
#include "package/props/ItemRecords.h"

// What the server says of activities, their goals and their awards.

struct ServerActivity {
    int id = 0;
    ActivityType type{};
    TextId name;
    /// In server time.
    std::int64_t start_time = 0, end_time = 0;
    ActivityState state{};
    /// Which page shows it.
    int panel_id = 0;
    /// Its place among the tabs of its hall.
    int order = 0;
    /// How much there is to claim or to see.
    int num = 0;
    TextId desc;
    /// A variant of the page.
    int panel_type = 0;
    /// The corner of the banner that shows the time left, from 1; 0 for none.
    int time_place = 0;
    std::string time_colour;
    /// How long it counts as new.
    int days = 0;
    /// A second help text.
    TextId desc2;
    /// 0 for an activity that has a tab.
    int is_show = 0;
    /// A JSON object of texts; see `isBackActivityId`.
    std::string view_params;
    FIELDS(id, type, name, start_time, end_time, state, panel_id, order, num, desc, panel_type, time_place, time_colour,
           days, desc2, is_show, view_params)
};

/// A number that a page reads from a goal by its type.
struct GoalParam {
    int type = 0;
    double value = 0;
    FIELDS(type, value)
};

/// A goal of an activity, with its award.
template <class Award>
struct GoalRecord {
    int id = 0;
    /// Around the maximum progress.
    TextId name;
    Amount cur_progress = 0, max_progress = 0;
    ITEM_AWARD_STATE state{};
    std::vector<Award> award_list;
    /// Links to where the goal is worked on, with their parameters.
    std::vector<TypeValue> jump;
    /// Further numbers, whose meaning is up to the page.
    std::vector<GoalParam> param_list;
    FIELDS(id, name, cur_progress, max_progress, state, award_list, jump, param_list)

    /// 0 without a link.
    int getLinkID() const { return jump.empty() ? 0 : jump.front().type; }
    Amount getLinkParam() const { return jump.empty() ? 0 : jump.front().value; }
    /// 0 when the goal has none of that type.
    Amount getParamValue(int type) const { return toInt64(getMoney(type)); }
    /// The same for a price in money, which may have a fraction.
    double getMoney(int type) const {
        const GoalParam* param = findBy(param_list, &GoalParam::type, type);
        return param ? param->value : 0;
    }
    /// The first type that is not 1; 0 without one.
    int getParamKey() const {
        for (const GoalParam& param : param_list)
            if (param.type != 1) return param.type;
        return 0;
    }
    Amount getSortId() const { return getParamValue(3); }
    /// What the goal is sold under, where it is a pack for money.
    int getGoodsID() const { return static_cast<int>(getParamValue(10)); }
    Amount getScore() const { return getParamValue(52); }
};
using ActivityProgressVo = GoalRecord<ServerItem>;
using ActivityGoals = std::vector<ActivityProgressVo>;
/// A goal whose award is plain counts.
using ActivityTask = GoalRecord<ItemCount>;
using ActivityTasks = std::vector<ActivityTask>;

/// An award for reaching a number.
struct ActivityTargetAwardInfoVo {
    int index = 0;
    Amount target = 0;
    ServerItems award_list;
    ITEM_AWARD_STATE state{};
    FIELDS(index, target, award_list, state)
};

/// The same with an id, and an award of plain counts.
struct ScoreTarget {
    int id = 0;
    Amount need = 0;
    ITEM_AWARD_STATE state{};
    Columns<ItemCount> awards;
    FIELDS(id, need, state, awards)
};

/// Whether the award of any goal, target or box waits to be claimed.
template <class Record>
bool hasClaimable(const std::vector<Record>& records) {
    return findBy(records, &Record::state, ITEM_AWARD_STATE::CanGet) != nullptr;
}

/// Each changed record takes the place of the known one with its key.
template <class Record, class Key>
void takeChanges(std::vector<Record>& known, const std::vector<Record>& changed, Key Record::*key) {
    for (const Record& change : changed)
        if (Record* record = findBy(known, key, change.*key)) *record = change;
}

/// The awards of a range of ranks.
struct ActivityRankAward {
    int min_rank = 0, max_rank = 0;
    ItemCounts award_list;
    FIELDS(min_rank, max_rank, award_list)
};

/// The awards of a range of ranks or scores.
struct RankBandAwards {
    int min = 0, max = 0;
    ItemCounts awards;
    FIELDS(min, max, awards)
};

/// How often to draw, in requests that do not name the number.
enum class DrawKind { One = 1, Ten };

constexpr int drawsOf(DrawKind kind) {
    return kind == DrawKind::One ? 1 : 10;
}

/// An award of one row of a list.
struct RowAward {
    /// The row's place in the list, from 1.
    int row = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(row, tid, num)
};

inline ItemCounts awardsOfRow(const std::vector<RowAward>& awards, int row) {
    ItemCounts own;
    for (const RowAward& award : awards)
        if (award.row == row) own.push_back({award.tid, award.num});
    return own;
}

/// A range of ranks whose awards come beside it.
struct ActivityRankBand {
    int id = 0, min_rank = 0, max_rank = 0;
    FIELDS(id, min_rank, max_rank)
};

/// In the order of the ids.
inline std::vector<ActivityRankAward> rankAwardsOf(const std::vector<ActivityRankBand>& bands,
                                                   const std::vector<RowAward>& awards) {
    std::map<int, ActivityRankAward> byId;
    int row = 0;
    for (const ActivityRankBand& band : bands)
        byId[band.id] = {band.min_rank, band.max_rank, awardsOfRow(awards, ++row)};
    return mapped(byId, &std::pair<const int, ActivityRankAward>::second);
}

/// Takes the next row's entries from a list that holds those of all rows, one row after the other. The last rows get
/// fewer if the list is too short.
template <class T>
std::vector<T> takeFirst(std::span<const T>& rest, int count) {
    const auto taken = rest.first(std::clamp<std::ptrdiff_t>(count, 0, std::ssize(rest)));
    rest = rest.subspan(taken.size());
    return {taken.begin(), taken.end()};
}
