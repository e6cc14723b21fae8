/*
 * Runs a pass with levels, a common and a high award track, and task lists for day, week and
 * month. Deeds move the tasks, claimed tasks and purchases give points or levels through raise,
 * and raise pays the awards of the levels passed. Paying for the high track adds its awards for
 * levels already reached. Awards and progress come as two packets, and the handlers wait until
 * those they need are there.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "package/activity/herorise/ActivityHeroRiseProtocol.h"
#include "package/activity/model/ActivityDefine.h"
#include "package/props/ItemLists.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"
#include "standin/features/Times.h"

namespace standin {
namespace {

constexpr int kPass = ActivityDefine::ACTIVITY_ID_Rise, kHighTrackPayId = 450;
/// As in the sample parameters 254 and 259.
constexpr Amount kPointStep = 100;
constexpr int kLevelsBeyond = 5;

struct PassState {
    std::optional<SC_RISING_AWARD> awards;
    std::optional<SC_RISING_DATA> data;
};

ActivityGoals& listOf(SC_RISING_DATA& data, RiseTasks list) {
    return list == RiseTasks::Day ? data.day_task : list == RiseTasks::Week ? data.week_task : data.month_task;
}

// Rows count from 1 and the list from 0. A row outside the list adds nothing.
void addAwards(ItemCounts& total, const ActivityGoals& track, int row) {
    if (const ActivityProgressVo* level = tryAt(track, row - 1)) addItems(total, contentsOf(level->award_list));
}

/// The last row comes again and again.
void addAwardsOf(ItemCounts& awards, const PassState& pass, int level) {
    if (!pass.awards) return;
    // The last row is kept apart for the levels beyond the others. With 31 rows, levels 1 to 30
    // have their own; level 33 gives nothing, and level 35 is 5 beyond and gives row 31, as does
    // level 40.
    const int rows = static_cast<int>(pass.awards->high_award.size()), beyond = level - (rows - 1);
    if (beyond > 0 && beyond % kLevelsBeyond != 0) return;
    const int row = beyond > 0 ? rows : level;
    addAwards(awards, pass.awards->common_award, row);
    if (pass.data->type == SC_RISING_DATA::kHighTrack) addAwards(awards, pass.awards->high_award, row);
}

// Expects the data to be there, which the callers check. Either argument may be 0: tasks bring
// points only, bought levels bring no points.
void raise(Session& session, int levels, Amount points) {
    PassState& pass = session.state<PassState>();
    SC_RISING_DATA& data = *pass.data;
    const int before = data.level;
    data.exp += points;
    // Whole levels are taken out before the remainder is kept. With 80 points, 250 more and 100
    // per level, 330 points make 3 levels and leave 30.
    data.level += levels + static_cast<int>(data.exp / data.max_exp);
    data.exp %= data.max_exp;
    session.send(data);
    if (data.level == before) return;

    ItemCounts awards;
    // Goes through each level passed, so a jump over several pays them all, in one answer.
    for (int level = before + 1; level <= data.level; ++level) addAwardsOf(awards, pass, level);
    giveItems(session, awards);
    session.send(SC_RISING_UPGRADE_DATA{kPass, data.level, data.type, recordsOf(awards)});
}

void countReds(Session& session, const SC_RISING_DATA& data) {
    setRedCount(session, kPass,
                countClaimable(data.day_task) + countClaimable(data.week_task) + countClaimable(data.month_task));
}

constexpr std::array kTaskLists{&SC_RISING_DATA::day_task, &SC_RISING_DATA::week_task, &SC_RISING_DATA::month_task};

/// The data file has what the veteran has done.
void beginAnew(SC_RISING_DATA& data) {
    data.level = 0;
    data.exp = 0;
    for (const auto list : kTaskLists) renewGoals(data.*list);
}

void countDeeds(Session& session, Deed deed, Amount amount) {
    std::optional<SC_RISING_DATA>& data = session.state<PassState>().data;
    if (!data) return;
    bool hasMoved = false;
    // The compound assignment does not cut short, so a deed counts in all three lists even when
    // the first has already moved.
    for (const auto list : kTaskLists) hasMoved |= countDeed(*data.*list, deed, amount).has_value();
    if (!hasMoved) return;
    session.send(*data);
    countReds(session, *data);
}

/// Each list has its own time.
void renewLists(Session& session) {
    std::optional<SC_RISING_DATA>& data = session.state<PassState>().data;
    if (!data) return;
    // Moves the time on in whole periods until it lies ahead. After three missed days the daily
    // list is renewed once, not three times, and keeps its hour of the day.
    const auto renew = [&session](ActivityGoals& tasks, std::int64_t& next, int days) {
        if (!isOver(session.now(), next)) return false;
        while (next <= session.now()) next += days * kDay;
        renewGoals(tasks);
        return true;
    };
    // The results are stored one by one so that each list gets its turn; joined by a logical or,
    // the first renewal would skip the others.
    const bool hasDay = renew(data->day_task, data->day_task_time, 1);
    const bool hasWeek = renew(data->week_task, data->week_task_time, 7);
    const bool hasMonth = renew(data->month_task, data->month_task_time, 30);
    if (!hasDay && !hasWeek && !hasMonth) return;
    session.send(*data);
    countReds(session, *data);
}

void claimTask(Session& session, const CS_RISING_TASK_AWARD& request) {
    std::optional<SC_RISING_DATA>& data = session.state<PassState>().data;
    if (!data) return;
    ActivityProgressVo* task = findBy(listOf(*data, request.taskTab), &ActivityProgressVo::id, request.taskId);
    if (!takeAward(task)) return;
    // A task's award is paid as points, taken from the number of its first item. The list must not
    // be empty. raise also sends the data, so the claimed state goes out with it.
    raise(session, 0, task->award_list.front().num);
    countReds(session, *data);
}

void buyProgress(Session& session, const CS_RISING_BUY_LEVEL& request) {
    const PassState& pass = session.state<PassState>();
    if (!pass.data || !pass.awards || request.value <= 0) return;
    const bool isLevels = request.type == RisePurchase::Levels;
    const Amount price =
        isLevels ? request.value * pass.awards->buy_level_cost : request.value / kPointStep * pass.awards->buy_exp_cost;
    if (!takeCost(session, {{3, price}})) return;
    raise(session, isLevels ? static_cast<int>(request.value) : 0, isLevels ? 0 : request.value);
}

/// The awards of the levels that the player has reached come with the high track.
bool unlock(Session& session, const Payment& payment) {
    PassState& pass = session.state<PassState>();
    if (payment.payId != kHighTrackPayId || !pass.data || !pass.awards) return false;
    // From now on raise pays both tracks, so only the levels up to the present one are made up for
    // below. The common awards were already paid as those levels were reached.
    pass.data->type = SC_RISING_DATA::kHighTrack;
    session.send(*pass.data);
    ItemCounts reached;
    for (int level = 1; level <= pass.data->level; ++level) addAwards(reached, pass.awards->high_award, level);
    giveItems(session, reached);
    payAward(session, contentsOf(pass.awards->unlock_award));
    return true;
}

}  // namespace

void registerActivityHeroRise(Script& script) {
    keep(script, &PassState::awards);
    // Registered ahead of keep, so that what is kept for a new player already starts from level 0
    // with fresh tasks. The red count is taken last, from the data as it stands after that.
    script.amend<SC_RISING_DATA>([](Session& session, SC_RISING_DATA& data) {
        if (session.account().kind == AccountKind::NewPlayer) beginAnew(data);
    });
    keep(script, &PassState::data);
    script.amend<SC_RISING_DATA>(countReds);
    countFromEntry(script, kPass);
    script.onDeed(countDeeds);
    script.onHeartbeat(renewLists);
    script.on<CS_RISING_TASK_AWARD>(claimTask);
    script.on<CS_RISING_BUY_LEVEL>(buyProgress);
    addPayGoods(script, kHighTrackPayId, 6800);
    script.onPaid(unlock);
}

}  // namespace standin
