#include "standin/features/ActivityGames.h"

#include "package/activity/ActivityProtocol.h"
#include "package/activity/games/ActivityGamesProtocol.h"
#include "package/activity/games/SmallGameTables.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Draws.h"

// The teams' treasures, the box full of money and the games of catching.

namespace standin {
namespace {

using Treasure = SC_YUNYING_TEAM_TREASURE;

struct Games {
    std::map<int, SC_FULL_MONEY_INFO> boxes;
    std::map<int, SC_FULL_MONEY_TASK> boxTasks;
    std::map<int, SC_SMALL_GAME_PANEL> panels;
    /// Of the runs that are under way, by activity.
    std::map<int, int> scores;
};

Games& gamesOf(Session& session) {
    return session.state<Games>();
}

/// Marks the task, sends the record that holds it, and pays.
template <class Record>
void claimTask(Session& session, Record& record, ActivityGoals& tasks, int taskId) {
    ActivityProgressVo* task = findBy(tasks, &ActivityProgressVo::id, taskId);
    if (!takeAward(task)) return;
    session.send(record);
    setRedCount(session, record.activityId, countClaimable(tasks));
    payAward(session, countsOf(task->award_list));
}

bool claimAnyTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    if (Treasure* treasure = findDrawInfo<Treasure>(session, request.activityId)) {
        claimTask(session, *treasure, treasure->task_list, request.itemId);
        return true;
    }
    SC_FULL_MONEY_TASK* tasks = findValue(gamesOf(session).boxTasks, request.activityId);
    if (tasks) claimTask(session, *tasks, tasks->list, request.itemId);
    return tasks;
}

// The team's treasure.

void claimBox(Session& session, const CS_YUNYING_TEAM_TREASURE_BOX_AWARD& request) {
    Treasure* treasure = findDrawInfo<Treasure>(session, request.activityId);
    TeamTreasureBox* box = treasure ? findBy(treasure->box_list, &TeamTreasureBox::box_id, request.boxId) : nullptr;
    if (!takeAward(box)) return;
    session.send(*treasure);
    payAward(session, countsOf(box->award_list));
}

int drawsOf(Session&, const Treasure&, const CS_YUNYING_TEAM_TREASURE_TREASURE& request) {
    return drawsOf(request.drawType);
}

void serveTreasure(Script& script) {
    script.amend<Treasure>([](Session& session, const Treasure& treasure) {
        if (treasure.tid != 0 && !findDrawInfo<Treasure>(session, treasure.activityId))
            giveItems(session, {{treasure.tid, 22}});
    });
    serveDraws<CS_YUNYING_TEAM_TREASURE_TREASURE, Treasure>(
        script, {.cost = [](Session& session, const Treasure& treasure,
                            const CS_YUNYING_TEAM_TREASURE_TREASURE& request) -> ItemCounts {
                     return {{treasure.tid, drawsOf(session, treasure, request)}};
                 },
                 .times = &drawsOf,
                 .order = {3, 7, 1, 10, 5, 2, 8, 0, 6, 4, 9, 11},
                 .answer =
                     [](Session& session, Treasure& treasure, const CS_YUNYING_TEAM_TREASURE_TREASURE&,
                        const std::vector<int>& places) {
                         const ItemCounts won = mapped(places, [&](int place) {
                             return treasure.treasure_list.at(static_cast<std::size_t>(place));
                         });
                         giveItems(session, won);
                         session.send(SC_YUNYING_TEAM_TREASURE_TREASURE{treasure.activityId, won});
                     }});
    script.on<CS_YUNYING_TEAM_TREASURE_BOX_AWARD>(&claimBox);
}

/// The whole team gets on with it.
void countForTeam(Session& session, Treasure& treasure, Deed deed, Amount times) {
    constexpr Amount kTeamPoints = 100;
    if (!countDeed(treasure.task_list, deed, times)) return;
    treasure.box_cur_progress += kTeamPoints * times;
    openReached(
        treasure.box_list, [](const TeamTreasureBox& box) { return box.param.front(); }, treasure.box_cur_progress);
    session.send(treasure);
    setRedCount(session, treasure.activityId, countClaimable(treasure.task_list));
}

// The box full of money.

bool sellDiamondBox(Session& session, const Payment& payment) {
    for (auto& [activityId, box] : gamesOf(session).boxes) {
        if (box.payId != payment.payId || box.state == MoneyBox::Diamond) continue;
        box.state = MoneyBox::Diamond;
        session.send(box);
        if (SC_FULL_MONEY_TASK* tasks = findValue(gamesOf(session).boxTasks, activityId)) {
            tasks->state = box.state;
            session.send(*tasks);
        }
        return true;
    }
    return false;
}

/// Whoever looks at a treasure's ring or at the offer of a box does so once.
bool markSeen(Session& session, const CS_ACTIVITY_YUNYING_HIT& request) {
    if (Treasure* treasure = findDrawInfo<Treasure>(session, request.activityId)) {
        treasure->hit_state = 1;
        session.send(*treasure);
        return true;
    }
    SC_FULL_MONEY_INFO* box = findValue(gamesOf(session).boxes, request.activityId);
    if (box) box->redState = 1, session.send(*box);
    return box;
}

// The games of catching.

void addScore(Session& session, const CS_SMALL_GAME_GET_ITEM& request) {
    const SC_SMALL_GAME_PANEL* panel = findValue(gamesOf(session).panels, request.activityId);
    int* score = findValue(gamesOf(session).scores, request.activityId);
    const auto* rules = panel ? findRow<ConfigManager::getSmallGameDefine>(panel->game_type) : nullptr;
    const SmallGameTarget* kind = rules ? tryAt(rules->targetList, request.targetType - 1) : nullptr;
    if (!score || !kind) return;
    *score += kind->point;
    session.send(SC_SAMLL_GAME_ADD_SCORE{request.activityId, kind->point, *score});
}

void endGame(Session& session, const CS_SMALL_GAME_CHALLENGE_END& request) {
    Games& games = gamesOf(session);
    SC_SMALL_GAME_PANEL* panel = findValue(games.panels, request.activityId);
    const auto run = games.scores.find(request.activityId);
    if (!panel || run == games.scores.end()) return;
    const int score = run->second, runs = request.isAll ? panel->left_challenge_times : 1;
    games.scores.erase(run);
    panel->left_challenge_times -= runs;
    panel->today_top_score = std::max(panel->today_top_score, score);

    ItemCounts won;
    for (const RankBandAwards& tier : findRow<ConfigManager::getSmallGameCfg>(request.activityId)->award_list)
        if (tier.min <= score && score <= tier.max) won = timesOf(tier.awards, runs);
    giveItems(session, won);
    session.send(*panel);
    session.send(SC_SMALL_GAME_END_AWARD{request.activityId, score, panel->today_top_score, won});
}

void serveSmallGames(Script& script) {
    keepEach(script, &SC_SMALL_GAME_PANEL::activityId, &Games::panels);
    script.on<CS_SMALL_GAME_CHALLENGE>([](Session& session, const CS_SMALL_GAME_CHALLENGE& request) {
        const SC_SMALL_GAME_PANEL* panel = findValue(gamesOf(session).panels, request.activityId);
        const bool isAllowed = panel && panel->left_challenge_times > 0;
        if (isAllowed) gamesOf(session).scores[request.activityId] = 0;
        session.send(SC_SMALL_GAME_CHALLENGE{request.activityId, isAllowed ? kSuccess : 0});
    });
    script.on<CS_SMALL_GAME_GET_ITEM>(&addScore);
    script.on<CS_SMALL_GAME_CHALLENGE_END>(&endGame);
    script.onCommand("small_game", "Events", {{"The catching games have new runs", ""}},
                     [](Session& session, const CommandWords&) {
                         for (auto& [id, panel] : gamesOf(session).panels) {
                             panel.left_challenge_times = 3;
                             session.send(panel);
                         }
                     });
}

}  // namespace

void countForGames(Session& session, Deed deed, Amount times) {
    for (auto& [id, treasure] : session.state<DrawState<Treasure>>().infos)
        countForTeam(session, treasure, deed, times);
    for (auto& [id, tasks] : gamesOf(session).boxTasks) {
        if (!countDeed(tasks.list, deed, times)) continue;
        session.send(tasks);
        setRedCount(session, id, countClaimable(tasks.list));
    }
}

void registerActivityGames(Script& script) {
    serveTreasure(script);
    keepEach(script, &SC_FULL_MONEY_INFO::activityId, &Games::boxes);
    keepEach(script, &SC_FULL_MONEY_TASK::activityId, &Games::boxTasks);
    addPayGoods(script, 10601, 3000);
    script.onPaid(&sellDiamondBox);
    serveSmallGames(script);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(&claimAnyTask);
    script.tryOn<CS_ACTIVITY_YUNYING_HIT>(&markSeen);
}

}  // namespace standin
