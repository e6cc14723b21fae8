/*
 * Turns the player's deeds into progress and pays awards for it: along a pass with a free and a
 * paid track, for tasks, for a flag and for draws at a dial. All of it rests on one WarPass per
 * session. Progress is not stored but worked out from the deed totals; the state keeps which ids
 * were claimed and the totals at the start of the day. Claimed pass tasks raise the score, the
 * score opens levels, and claimed flag tasks open the flag. The claim handlers change the state,
 * send it, and pay last.
 */
#include <set>

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/nationalwar/NationalWarProtocol.h"
#include "package/nationalwar/pass/NationalWarPassProtocol.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/NationalWar.h"
#include "standin/features/Player.h"

// What the national war pays for deeds: its pass, the tasks that bring points for it, the war flag and the lucky dial.

namespace standin {
namespace {

// The price goes to the client as it is and to the pay goods times 100, so 98 is registered as
// 9800.
constexpr int kSeason = 1, kPayId = 59001, kPrice = 98, kVersion = 1, kPointTid = 53;
constexpr ParamId<int> kLevelPrice{363};
/// The group of tasks that begin anew each day.
constexpr int kDaily = 1;
const ItemCounts kAtOnce{{3, 980}, {92003, 1}, {50, 1000}};

// A fresh state starts part of the way, with 730 points and some awards claimed. The ids in the
// sets are 1-based positions in the season's tables, so moving rows there changes what counts as
// claimed.
struct WarPass {
    Amount score = 730;
    bool isPaid = false;
    /// By level.
    std::set<int> claimed{1, 2, 3, 4, 5}, claimedPaid;
    std::set<int> claimedTasks{1}, claimedFlagTasks{1};
    /// The deeds of earlier days, which no longer count for the daily tasks.
    std::map<WarDeed, int> earlier;
    ITEM_AWARD_STATE flag{};
    int draws = 0;
    Columns<NationalDialRecord> records{{"CedarWolf", {3}, 500}, {"LadyPlum", {13003}, 1}, {"IronReed", {1}, 50000}};
};

WarPass& passOf(Session& session) {
    return session.state<WarPass>();
}

const NationalWarCfg& season() {
    return *findRow<ConfigManager::getNationalWarConfig>(kSeason);
}

// The tasks count deeds, by what they say.

const std::map<int, WarDeed> kDeeds{
    {1059020, WarDeed::Attack},   {1059021, WarDeed::Move}, {1059022, WarDeed::LookAround}, {1059023, WarDeed::Reward},
    {1059024, WarDeed::Conquest}, {1059025, WarDeed::Draw}, {1059030, WarDeed::Attack},     {1059031, WarDeed::Move},
    {1059032, WarDeed::Conquest}, {1059033, WarDeed::Draw}};

template <class Task>
Amount progressOf(Session& session, const Task& task, bool isClaimed = false) {
    // A claimed task shows its full target, whatever the deeds.
    if (isClaimed) return task.value;
    // This throws for a title that kDeeds lacks, so a new task in the table needs an entry there.
    const WarDeed deed = kDeeds.at(task.title.value);
    int deeds = warDeeds(session, deed);
    // A task type without a day field skips this and counts all deeds. For daily tasks the total
    // at the start of the day is taken off: 7 before and 9 now make 2.
    if constexpr (requires { task.day; })
        if (task.day == kDaily) deeds -= getOr(passOf(session).earlier, deed);
    return std::min<Amount>(task.value, deeds);
}

template <class Task>
ITEM_AWARD_STATE stateOf(Session& session, const Task& task, int id, const std::set<int>& claimed) {
    if (claimed.contains(id)) return ITEM_AWARD_STATE::Got;
    return progressOf(session, task) >= task.value ? ITEM_AWARD_STATE::CanGet : ITEM_AWARD_STATE::NotGet;
}

void claimTask(Session& session, const CS_NATIONAL_TASK_AWARD& request) {
    WarPass& pass = passOf(session);
    const NationalPassTaskCfg* task = tryAt(season().task, request.taskId - 1);
    if (!task || stateOf(session, *task, request.taskId, pass.claimedTasks) != ITEM_AWARD_STATE::CanGet) return;
    // The id is marked before anything is sent, so that the packets below already show the task as
    // Got and the new score.
    pass.claimedTasks.insert(request.taskId);
    pass.score += task->integral;
    sendWarTasks(session);
    sendWarPass(session);
    payAward(session, {{kPointTid, task->integral}});
}

// Keeps the totals from which progressOf counts the daily tasks, and lets those tasks be claimed
// again. Both belong together: without the new totals, yesterday's deeds would still count for
// today.
void beginDay(Session& session) {
    if (!isNationalWarOpen(session)) return;
    WarPass& pass = passOf(session);
    for (const auto& [title, deed] : kDeeds) pass.earlier[deed] = warDeeds(session, deed);
    for (int id = 1; const NationalPassTaskCfg& task : season().task) {
        if (task.day == kDaily) pass.claimedTasks.erase(id);
        ++id;
    }
    sendWarTasks(session);
}

// The levels. An empty set of awards is nothing to claim.

int stateOf(const NationalPassLevelCfg& level, std::size_t track, bool isReached, bool isClaimed) {
    // The client gets 0 for nothing to claim, 1 for claimable and 2 for claimed. Track 0 is the
    // free one, track 1 the paid one.
    if (!isReached || level.reward.at(track).reward.empty()) return 0;
    return isClaimed ? 2 : 1;
}

void claimLevels(Session& session, const CS_NATIONAL_ACHIEVEMENT_REWARD&) {
    WarPass& pass = passOf(session);
    ItemCounts awards;
    const auto claim = [&](int id, const NationalPassLevelCfg& level, std::size_t track, std::set<int>& claimed) {
        // The score is tested before the insert, which would otherwise mark unreached levels as
        // claimed. The insert fails for a level claimed earlier, so nothing is paid twice.
        if (pass.score < level.achievement || !claimed.insert(id).second) return;
        addItems(awards, level.reward.at(track).reward);
    };
    for (int id = 1; const NationalPassLevelCfg& level : season().achievement) {
        claim(id, level, 0, pass.claimed);
        if (pass.isPaid) claim(id, level, 1, pass.claimedPaid);
        ++id;
    }
    sendWarPass(session);
    if (!awards.empty()) payAward(session, awards);
}

void buyLevels(Session& session, const CS_NATIONAL_ACHIEVEMENT_LV& request) {
    WarPass& pass = passOf(session);
    const auto& levels = season().achievement;
    // The number of reached levels is also the index of the next one, as long as the table is
    // sorted by achievement.
    const auto reached = std::ranges::count_if(
        levels, [&](const NationalPassLevelCfg& level) { return level.achievement <= pass.score; });
    // With 3 levels reached and a count of 2 the index is 3 + 2 - 1 = 4, the fifth level.
    const NationalPassLevelCfg* target = tryAt(levels, reached + request.count - 1);
    const Amount price = paramValue(kLevelPrice);
    // Levels are sold once the war is over, and to holders of the paid track. takeCost stands
    // last, so no diamonds are taken when another condition fails.
    if (!isNationalWarOver(session) || !pass.isPaid || request.count < 1 || !target ||
        !takeCost(session, {{kDiamondTid, price * request.count}}))
        return;
    pass.score = target->achievement;
    sendWarPass(session);
}

// False means that the payment is for something else. Levels reached before the purchase become
// claimable on the paid track too, as claimedPaid is kept apart from claimed.
bool deliver(Session& session, const Payment& payment) {
    if (payment.payId != kPayId) return false;
    passOf(session).isPaid = true;
    sendWarPass(session);
    payAward(session, kAtOnce);
    return true;
}

// The war flag.

void claimFlagTask(Session& session, const CS_NATIONAL_FLAG_TASK_AWARD& request) {
    WarPass& pass = passOf(session);
    const NationalFlagTaskCfg* task = tryAt(season().war_flag_task, request.taskId - 1);
    if (!task || stateOf(session, *task, request.taskId, pass.claimedFlagTasks) != ITEM_AWARD_STATE::CanGet) return;
    pass.claimedFlagTasks.insert(request.taskId);
    // The set holds valid ids without repeats, so equal sizes mean that each flag task is claimed.
    if (pass.claimedFlagTasks.size() == season().war_flag_task.size()) pass.flag = ITEM_AWARD_STATE::CanGet;
    sendFlagTasks(session);
    payAward(session, task->reward);
}

void claimFlag(Session& session, const CS_NATIONAL_FLAG_TASK_FINAL_AWARD&) {
    WarPass& pass = passOf(session);
    if (pass.flag != ITEM_AWARD_STATE::CanGet) return;
    pass.flag = ITEM_AWARD_STATE::Got;
    sendFlagTasks(session);
    payAward(session, {{season().war_flag, 1}});
}

// The dial, whose prizes come in a fixed order.

const Columns<NationalDialPrize> kPrizes{{1, {3}, 500},  {2, {1}, 50000},  {3, {10001}, 20}, {4, {13003}, 1},
                                         {5, {50}, 300}, {6, {10450}, 40}, {7, {11003}, 3},  {8, {72004}, 1}};
constexpr std::array kOrder{3, 6, 2, 8, 5, 1, 7, 2, 4, 5};

void sendDial(Session& session, const CS_NATIONAL_DIAL&) {
    session.send(SC_NATIONAL_DIAL{kPrizes, NationalWarDefine::LuckyTreasureItemTid});
    session.send(SC_NATIONAL_DIAL_DRAW_RECORD{passOf(session).records});
}

void draw(Session& session, const CS_NATIONAL_DIAL_DRAW& request) {
    WarPass& pass = passOf(session);
    const int times = request.type == NationalDraw::One ? 1 : 5;
    if (!takeCost(session, {{NationalWarDefine::LuckyTreasureItemTid, times}})) return;
    SC_NATIONAL_DIAL_DRAW answer{.type = request.type};
    for (int time = 0; time < times; ++time) {
        // The first draw takes kOrder[0] = 3, which is index 2 in kPrizes: 20 of item 10001. The
        // count goes on across requests, and the eleventh draw starts the round again, since 10 %
        // 10 is 0.
        const NationalDialPrize& prize = at(kPrizes, kOrder.at(pass.draws++ % kOrder.size()) - 1);
        answer.ids.push_back(prize.id);
        giveItems(session, {{prize.tid, prize.num}});
        pass.records.insert(pass.records.begin(), {Player(session).name(), prize.tid, prize.num});
        noteWarDeed(session, WarDeed::Draw);
    }
    session.send(answer);
    session.send(SC_NATIONAL_DIAL_DRAW_RECORD{pass.records});
}

}  // namespace

void sendWarPass(Session& session) {
    const WarPass& pass = passOf(session);
    SC_NATIONAL_ACHIEVEMENT_LIST list{.isPaid = pass.isPaid ? 1 : 0,
                                      .directId = kPayId,
                                      .directCost = kPrice,
                                      .score = pass.score,
                                      .directReward = kAtOnce,
                                      .version = kVersion};
    for (int id = 1; const NationalPassLevelCfg& level : season().achievement) {
        const bool isReached = level.achievement <= pass.score;
        list.levels.push_back({id, stateOf(level, 0, isReached, pass.claimed.contains(id)),
                               stateOf(level, 1, isReached && pass.isPaid, pass.claimedPaid.contains(id))});
        ++id;
    }
    session.send(list);
}

void sendWarTasks(Session& session) {
    // The first time is the next full day, by whole-number division: at hour 53 it is 53 / 24 * 24
    // + 24 = 72. The others are 12 hours before the end of the war and the end itself.
    SC_NATIONAL_TASK packet{.endTimes = {session.now() / (24 * kHour) * 24 * kHour + 24 * kHour,
                                         nationalWarEnd(session) - 12 * kHour, nationalWarEnd(session)}};
    for (int id = 1; const NationalPassTaskCfg& task : season().task) {
        // Worked out before the line below, where id++ has already moved id on when the later
        // values are read.
        const auto state = stateOf(session, task, id, passOf(session).claimedTasks);
        packet.tasks.push_back({id++, progressOf(session, task), static_cast<int>(state)});
    }
    session.send(packet);
}

void sendFlagTasks(Session& session) {
    const WarPass& pass = passOf(session);
    SC_NATIONAL_FLAG_TASK packet{.finalState = pass.flag};
    for (int id = 1; const NationalFlagTaskCfg& task : season().war_flag_task) {
        // Passing the claim matters after finishFlagTasks, where tasks are claimed without the
        // deeds: they still show as complete.
        packet.tasks.push_back({id, progressOf(session, task, pass.claimedFlagTasks.contains(id)),
                                stateOf(session, task, id, pass.claimedFlagTasks)});
        ++id;
    }
    session.send(packet);
}

// Marks the tasks without paying their awards. A flag that is already Got stays so and can't be
// claimed a second time.
void finishFlagTasks(Session& session) {
    WarPass& pass = passOf(session);
    for (int id = 1; id <= std::ssize(season().war_flag_task); ++id) pass.claimedFlagTasks.insert(id);
    if (pass.flag == ITEM_AWARD_STATE::NotGet) pass.flag = ITEM_AWARD_STATE::CanGet;
    sendFlagTasks(session);
}

void registerNationalWarPass(Script& script) {
    onNewDay<&beginDay>(script);
    script.on<CS_NATIONAL_ACHIEVEMENT_LIST>([](Session& session, const auto&) { sendWarPass(session); });
    script.on<CS_NATIONAL_ACHIEVEMENT_REWARD>(&claimLevels);
    script.on<CS_NATIONAL_ACHIEVEMENT_LV>(&buyLevels);
    script.on<CS_NATIONAL_TASK_AWARD>(&claimTask);
    script.on<CS_NATIONAL_FLAG_TASK_AWARD>(&claimFlagTask);
    script.on<CS_NATIONAL_FLAG_TASK_FINAL_AWARD>(&claimFlag);
    script.on<CS_NATIONAL_DIAL>(&sendDial);
    script.on<CS_NATIONAL_DIAL_DRAW>(&draw);
    addPayGoods(script, kPayId, Amount{kPrice} * 100);
    script.onPaid(&deliver);
}

}  // namespace standin
