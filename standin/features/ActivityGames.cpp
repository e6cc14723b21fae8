/*
 * Plays the server's part for team treasure draws, for money boxes earned by tasks, and for a
 * catching game with a limited number of runs. The treasure's info is held with the state of the
 * draws, while boxes, their tasks, game panels and running scores sit in one state of the session,
 * keyed by activity. Packets fill that state first, and requests, payments and the change of day
 * then alter it and send the altered packet back. Claim and look requests are shared between
 * activities, so their handlers return false when the activity is not theirs.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/games/ActivityGamesProtocol.h"
#include "package/activity/games/SmallGameTables.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Draws.h"
#include "standin/features/Mail.h"

// The teams' treasures, the box full of money and the games of catching.

namespace standin {
namespace {

using Treasure = SC_YUNYING_TEAM_TREASURE;

// A box and its tasks are separate packets under the same activity id, and either may be absent,
// so code that goes from one to the other has to check. An entry in the scores exists only between
// the start and the end of a run.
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

// The team's treasure.

bool claimTeamTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Treasure* treasure = findDrawInfo<Treasure>(session, request.activityId);
    if (!treasure) return false;
    ActivityTask* task = findBy(treasure->task_list, &ActivityTask::id, request.itemId);
    // The activity is known to be a treasure by now, so the answer is true even if nothing could
    // be claimed. False would offer the request to the money box handler.
    if (!takeAward(task)) return true;
    sendRecord(session, *treasure, treasure->task_list);
    payAward(session, task->award_list);
    return true;
}

void claimBox(Session& session, const CS_YUNYING_TEAM_TREASURE_BOX_AWARD& request) {
    Treasure* treasure = findDrawInfo<Treasure>(session, request.activityId);
    TeamTreasureBox* box = treasure ? findBy(treasure->box_list, &TeamTreasureBox::box_id, request.boxId) : nullptr;
    if (!takeAward(box)) return;
    session.send(*treasure);
    payAward(session, contentsOf(box->award_list));
}

// Fits the count for a draw type to the signature that serveDraws takes. The cost below uses it
// too, so the price and the number of draws cannot drift apart.
int drawsOf(Session&, const Treasure&, const CS_YUNYING_TEAM_TREASURE_TREASURE& request) {
    return drawsOf(request.drawType);
}

void serveTreasure(Script& script) {
    // Gives the draw item only while the session holds no info for this activity, so a later
    // packet for the same treasure does not hand it out again. A tid of 0 means there is no item
    // to give.
    script.amend<Treasure>([](Session& session, const Treasure& treasure) {
        if (treasure.tid != 0 && !findDrawInfo<Treasure>(session, treasure.activityId))
            giveIfNone(session, {treasure.tid, 22});
    });
    // One item of the treasure's tid pays for one draw. The order names the places 0 to 11 once
    // each, and a place is an index into treasure_list. Because that is read with at(), a list too
    // short for a drawn place throws instead of giving a wrong prize.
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

/// Whatever a player does, the whole team gets on.
void tellTeam(Session& session, Treasure& treasure) {
    constexpr Amount kTeamPoints = 100;
    // Runs when a task of the treasure has moved. Progress goes up before the boxes are checked,
    // so a rise from 250 to 350 opens a box whose first parameter is 300 at once. That parameter
    // is the threshold, so a box needs at least one.
    treasure.box_cur_progress += kTeamPoints;
    openReached(
        treasure.box_list, [](const TeamTreasureBox& box) { return box.param.front(); }, treasure.box_cur_progress);
    sendRecord(session, treasure, treasure.task_list);
}

// The box full of money.

/// The awards of the task that only the owner of the diamond box gets, or the others.
ItemCounts awardOf(const SC_FULL_MONEY_TASK& tasks, const ActivityProgressVo& task, bool isLocked) {
    // Comparing the two truths splits an award in two parts without overlap: true picks the items
    // with the diamond tid, false picks all the others. claimMoneyTask pays one part and
    // sellDiamondBox the other, so together they make up the whole award.
    return filtered(contentsOf(task.award_list),
                    [&](const ItemCount& item) { return (item.tid == tasks.diamondTid) == isLocked; });
}

/// Each task earns a box.
bool claimMoneyTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Games& games = gamesOf(session);
    SC_FULL_MONEY_TASK* tasks = findValue(games.boxTasks, request.activityId);
    if (!tasks) return false;
    ActivityProgressVo* task = findBy(tasks->list, &ActivityProgressVo::id, request.itemId);
    if (!takeAward(task)) return true;
    sendRecord(session, *tasks, tasks->list);
    // A missing box only means that there is nothing to count up; the task's own award is still
    // paid below.
    if (SC_FULL_MONEY_INFO* box = findValue(games.boxes, request.activityId)) {
        ++box->boxNum;
        session.send(*box);
    }
    // Without the diamond box the locked part is held back here. It is not noted anywhere:
    // sellDiamondBox works it out again from the tasks whose state is Got.
    payAward(session, tasks->state == MoneyBox::Diamond ? contentsOf(task->award_list) : awardOf(*tasks, *task, false));
    return true;
}

/// What was locked in the tasks claimed so far comes with it.
bool sellDiamondBox(Session& session, const Payment& payment) {
    Games& games = gamesOf(session);
    for (auto& [activityId, box] : games.boxes) {
        // Boxes that are already diamond are passed over, so a repeated payment cannot pay out the
        // locked awards a second time.
        if (box.payId != payment.payId || box.state == MoneyBox::Diamond) continue;
        box.state = MoneyBox::Diamond;
        session.send(box);
        SC_FULL_MONEY_TASK* tasks = findValue(games.boxTasks, activityId);
        if (!tasks) return true;
        // The tasks carry their own copy of the state, and claimMoneyTask reads that one. Without
        // this line later claims would still hold back the locked part.
        tasks->state = box.state;
        session.send(*tasks);
        ItemCounts locked;
        // Only claimed tasks count here. A task that can still be claimed pays its full award
        // later, since the state is diamond by then.
        for (const ActivityProgressVo& task : tasks->list)
            if (task.state == ITEM_AWARD_STATE::Got) addItems(locked, awardOf(*tasks, task, true));
        if (!locked.empty()) payAward(session, locked);
        return true;
    }
    return false;
}

/// The day's boxes come at midnight.
void mailBoxes(Session& session) {
    for (auto& [activityId, box] : gamesOf(session).boxes) {
        // The counter is emptied as it is read, so a box is mailed once. Activities with no boxes
        // get neither a packet nor a mail.
        const int count = std::exchange(box.boxNum, 0);
        if (count == 0) continue;
        session.send(box);
        // The list is chosen by the state at the time of mailing, so a diamond box bought late in
        // the day improves all the boxes earned that day. With a count of 3, the list's amounts
        // are tripled.
        sendMail(session, "Yesterday's boxes",
                 fmt::format("My lord, here is what your boxes held. You had earned {}.", count),
                 timesOf(box.state == MoneyBox::Diamond ? box.diamondList : box.bronzeList, count));
    }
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
    // The pointer turns into the answer: false if the activity is neither a treasure nor a box.
    return box;
}

// The games of catching.

void addScore(Session& session, const CS_SMALL_GAME_GET_ITEM& request) {
    // Each lookup depends on the one before, and a gap anywhere drops the request without an
    // answer. The score is found only during a run, so catches reported before the start or after
    // the end do not count.
    const SC_SMALL_GAME_PANEL* panel = findValue(gamesOf(session).panels, request.activityId);
    int* score = findValue(gamesOf(session).scores, request.activityId);
    const auto* rules = panel ? findRow<ConfigManager::getSmallGameDefine>(panel->game_type) : nullptr;
    // Target types count from 1 and the list from 0, so type 1 reads the first entry.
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
    // Ending all runs at once uses up what is left and values each at this one score: with 3 runs
    // left, none remain and the award is tripled. The score is copied because the iterator is gone
    // after the erase.
    const int score = run->second, runs = request.isAll ? panel->left_challenge_times : 1;
    // Closes the run, so a second end request finds no score and gives nothing.
    games.scores.erase(run);
    panel->left_challenge_times -= runs;
    panel->today_top_score = std::max(panel->today_top_score, score);

    ItemCounts won;
    // Both bounds belong to the band. A score outside all bands leaves the award empty, though the
    // run is still spent and the answer still sent.
    for (const RankBandAwards& tier : findRow<ConfigManager::getSmallGameCfg>(request.activityId)->award_list)
        if (tier.min <= score && score <= tier.max) won = timesOf(tier.awards, runs);
    giveItems(session, won);
    session.send(*panel);
    session.send(SC_SMALL_GAME_END_AWARD{request.activityId, score, panel->today_top_score, won});
}

// Serves both the new day and the command. Scores are left alone, so a run under way can still be
// ended.
void renewRuns(Session& session) {
    for (auto& [id, panel] : gamesOf(session).panels) {
        panel.left_challenge_times = 3;
        panel.today_top_score = 0;
        session.send(panel);
    }
}

void serveSmallGames(Script& script) {
    onNewDay<&renewRuns>(script);
    keepEach(script, &SC_SMALL_GAME_PANEL::activityId, &Games::panels);
    script.on<CS_SMALL_GAME_CHALLENGE>([](Session& session, const CS_SMALL_GAME_CHALLENGE& request) {
        const SC_SMALL_GAME_PANEL* panel = findValue(gamesOf(session).panels, request.activityId);
        const bool isAllowed = panel && panel->left_challenge_times > 0;
        // Starting sets the score to 0 but does not spend a run; endGame does that. Starting again
        // during a run therefore just begins the score anew.
        if (isAllowed) gamesOf(session).scores[request.activityId] = 0;
        session.send(SC_SMALL_GAME_CHALLENGE{request.activityId, isAllowed ? kSuccess : 0});
    });
    script.on<CS_SMALL_GAME_GET_ITEM>(&addScore);
    script.on<CS_SMALL_GAME_CHALLENGE_END>(&endGame);
    script.onCommand("small_game", "Events", {{"The catching games have new runs", ""}},
                     [](Session& session, const CommandWords&) { renewRuns(session); });
}

}  // namespace

void registerActivityGames(Script& script) {
    countGoals(script, &DrawState<Treasure>::infos, &Treasure::task_list, tellTeam);
    serveTreasure(script);
    countGoals(script, &Games::boxTasks, &SC_FULL_MONEY_TASK::list,
               [](Session& session, SC_FULL_MONEY_TASK& tasks) { sendRecord(session, tasks, tasks.list); });
    keepEach(script, &SC_FULL_MONEY_INFO::activityId, &Games::boxes);
    keepEach(script, &SC_FULL_MONEY_TASK::activityId, &Games::boxTasks);
    addPayGoods(script, 10601, 3000);
    script.onPaid(&sellDiamondBox);
    serveSmallGames(script);
    onNewDay<&mailBoxes>(script);
    // Both handlers take the same request and tell by the activity id whether it is theirs, each
    // looking in its own state.
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(&claimTeamTask);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(&claimMoneyTask);
    script.tryOn<CS_ACTIVITY_YUNYING_HIT>(&markSeen);
}

}  // namespace standin
