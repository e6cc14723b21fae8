/*
 * Leads a session's war through its stages, on the heartbeat when the time is up, or by command.
 * goOn picks the next step, enterStage sets the times and tells the client, and in the battle
 * fightOn turns from bets to fight to result until no route has troops of both sides. The client's
 * requests read or change the same War, which warOf returns; Deeds is kept apart from it and
 * outlasts the single war. beginRound and endRound work out who wins and what the bets pay.
 */
#include "standin/features/DorAduze.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/doraduze/DorAduzeTables.h"
#include "package/props/ItemLists.h"
#include "package/task/TaskTables.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Champion.h"
#include "standin/features/Formation.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "standin/features/Times.h"

// The course of the Doraduze war, from stage to stage, and in the battle from count to count. The game master may lead
// on sooner.

namespace standin {
namespace doraduze {
namespace {

using DorAduzeDefine::RED_ID;

constexpr int kEnemyServer = kServerId + 1;

/// How long the stages take, from the sign-up to the end.
constexpr std::array kLengths{20 * kHour, 2 * kHour, 22 * kHour, kHour / 2, 3 * kHour, 20 * kHour};

/// What a troop meets on its march, and how many seconds after it has set out.
struct Find {
    int after = 0, encounter = 0;
    ItemCounts items;
};
// Sorted by time, because claimedFinds is a place in this list: whoever claims 200 seconds after
// the start has had four finds, and his next claim begins with the one at 300.
const std::vector<Find> kFinds{{5, 0, {}},
                               {40, 1, {{1, 30000}}},
                               {100, 0, {}},
                               {160, 2, {{3, 20}, {19, 10}}},
                               {300, 3, {{10403, 1}}},
                               {480, 0, {}},
                               {620, 4, {{1, 50000}, {22, 5000}}}};

// Stages count from 1, the lengths from 0: the battle, stage 5, takes the fifth length, 3 hours.
// at() throws for a number outside 1 to 6.
std::int64_t lengthOf(Stage stage) {
    return kLengths.at(static_cast<int>(stage) - 1);
}

std::vector<Find> findsSoFar(Session& session) {
    const War& war = warOf(session);
    if (war.marchBegin == 0 || !findOwnTroop(session)) return {};
    // During the march the list grows with the clock. From the battle on it stops where the march
    // ended, so a battle begun early cuts off the later finds. Time counts from the start of the
    // march, not from the joining, and thus a latecomer has the earlier finds as well.
    const std::int64_t end = war.stage == Stage::March ? session.now() : war.battleBegin;
    return filtered(kFinds, [&](const Find& find) { return war.marchBegin + find.after <= end; });
}

ItemCounts unclaimedFinds(Session& session) {
    ItemCounts items;
    const std::vector<Find> finds = findsSoFar(session);
    for (std::size_t place = warOf(session).claimedFinds; place < finds.size(); ++place)
        appendAll(items, finds[place].items);
    return items;
}

void sendStage(Session& session) {
    const War& war = warOf(session);
    session.send(SC_PUSH_HZ_STAGE{war.stage, war.stageEnd});
}

/// What the player has yet to do.
void sendReminders(Session& session) {
    const War& war = warOf(session);
    SC_HZ_RED_LIST reds;
    if (war.stage == Stage::Sign && !war.isSigned) reds.ids.push_back(RED_ID::No_Sign);
    // Without an opponent joinRoute refuses every route, so there is nothing to remind him of.
    if (war.stage == Stage::Prepare && war.isSigned && war.enemyServer != 0 && !findOwnTroop(session))
        reds.ids.push_back(RED_ID::No_JoinTeam);
    if (!unclaimedFinds(session).empty()) reds.ids.push_back(RED_ID::Trips_Award);
    session.send(reds);
}

void sendDetails(Session& session) {
    const War& war = warOf(session);
    const Troop* troop = findOwnTroop(session);
    const int isSigned = war.isSigned ? 1 : 0, route = troop ? troop->route : 0;
    switch (war.stage) {
        case Stage::NotOpen: return;
        case Stage::Sign: return session.send(SC_GET_HZ_SIGN_UP_STAGE_INFO{isSigned});
        case Stage::Match: return session.send(SC_GET_HZ_MATCH_STAGE_INFO{isSigned});
        case Stage::Prepare: return session.send(SC_GET_HZ_PREPARE_STAGE_INFO{isSigned, war.enemyServer, route});
        case Stage::March:
            return session.send(SC_GET_HZ_MARCH_STAGE_INFO{isSigned, war.marchBegin, war.enemyServer, route});
        case Stage::Battle:
        case Stage::End: break;
    }
    // Battle and end share this message; after the end its counts are those of the troops left
    // standing.
    SC_GET_HZ_BATTLE_STAGE_INFO info{isSigned, war.battleBegin, war.enemyServer, {}, route};
    for (int team = 1; team <= DorAduzeDefine::kRoutes; ++team)
        info.battle_list.push_back({team, countStanding(war.own, team), countStanding(war.foes, team)});
    session.send(info);
}

void sendGuessStage(Session& session, GuessStage stage) {
    War& war = warOf(session);
    war.guessStage = stage;
    // In the battle keepTime waits for this moment, so a round takes three times five minutes:
    // bets, fight and result.
    war.guessEnd = session.now() + 5 * kMinute;
    // The new fight has nobody to bet on yet.
    sendCoins(session);
    session.send(SC_UPDATE_HZ_GUESS_STAGE{stage, war.round, war.guessEnd});
}

/// For the troops that his own has beaten.
void mailReward(Session& session) {
    static const ItemCounts kForMarching{{33, 50}};
    const Troop* own = findOwnTroop(session);
    if (!own) return;
    // A count beyond the table takes its last row: if that were 5, then 7 kills would be paid like
    // 5. A count that has no row gets the award for marching. The table must have at least one
    // row, as its last key is read.
    const int known = std::min(own->kills, allRows<ConfigManager::getHZKillRewardConfig>().rbegin()->first);
    const HZKillRewardCfg* row = findRow<ConfigManager::getHZKillRewardConfig>(known);
    sendMail(session, "The Warlords' Contest",
             fmt::format("My lord, the contest is over. Troops that yours has beaten: {}.", own->kills),
             row ? row->reward : kForMarching);
}

// The stage and its times are set first, because sendStage and sendReminders read them. A stage
// runs from the moment it is entered, not from when it was due, so an early step or a long absence
// shifts all the later ones.
void enterStage(Session& session, Stage stage) {
    War& war = warOf(session);
    war.stage = stage;
    war.stageBegin = session.now();
    war.stageEnd = session.now() + lengthOf(stage);
    if (stage == Stage::March) war.marchBegin = war.stageBegin;
    if (stage == Stage::Battle) war.battleBegin = war.stageBegin;
    // Counted once a war, on entering the battle and however the troop fares there.
    // countBelongings follows when the number has grown.
    if (stage == Stage::Battle && findOwnTroop(session)) {
        ++session.state<Deeds>().wars;
        countBelongings(session);
    }
    if (stage == Stage::End) mailReward(session);
    sendStage(session);
    sendReminders(session);
}

/// False when he cannot go there now.
bool joinRoute(Session& session, int route) {
    War& war = warOf(session);
    // A latecomer may follow the troops that have set out.
    const bool isLate = war.stage == Stage::March && !findOwnTroop(session);
    // While preparing he may change his route, or leave it with 0. Once his troop has set out he
    // can do neither.
    if ((war.stage != Stage::Prepare && !isLate) || !war.isSigned || war.enemyServer == 0) return false;
    if (route < 0 || route > DorAduzeDefine::kRoutes) return false;
    const Player own(session);
    // His old entry goes first, lest he stand on two routes, and before the search below, since
    // erasing would make its iterator invalid.
    eraseFirstIf(war.own, [&own](const Troop& troop) { return troop.player == own.id(); });
    const Amount power = own.get(AttributeDefine::KING_FIGHT);
    // The first weaker troop marks his place, which keeps the strongest in front: with 900, 700
    // and 500 there, a power of 700 goes in before the 500. If nobody is weaker, he comes last.
    const auto place =
        std::ranges::find_if(war.own, [power](const Troop& troop) { return personOf(troop.player).power < power; });
    if (route != 0) war.own.insert(place, {own.id(), route});
    return true;
}

void begin(Session& session, bool hasOpponent = true) {
    War& war = warOf(session);
    // The new value is built before it replaces the old one, so war.coins is still the former sum.
    // All else starts afresh, troops, bets and claimed finds included.
    war = {.enemyServer = hasOpponent ? kEnemyServer : 0, .coins = war.coins};
    if (hasOpponent) deployTroops(war);
    enterStage(session, Stage::Sign);
}

void beginFights(Session& session) {
    // This settles the winners before the bets open; endRound merely carries the outcome over to
    // the troops. It also raises the round number that the message below sends.
    beginRound(session);
    sendGuessStage(session, GuessStage::GUESS);
}

void fightOn(Session& session) {
    const War& war = warOf(session);
    if (war.guessStage == GuessStage::GUESS) return sendGuessStage(session, GuessStage::BATTLE);
    if (war.guessStage == GuessStage::BATTLE) {
        // Before the result is sent, because sendGuessStage also sends the coins, and these must
        // include the payouts.
        endRound(session);
        return sendGuessStage(session, GuessStage::Battle_Result);
    }
    if (isUndecided(war)) return beginFights(session);
    if (war.enemyServer != 0) sendGuessStage(session, GuessStage::End);
    enterStage(session, Stage::End);
}

/// Nobody bets on fights that are over at once.
void endBattle(Session& session) {
    // Only a round under way is ended here. To end one whose result is out would count its kills
    // and pay its bets a second time.
    if (isFighting(warOf(session))) endRound(session);
    // This comes to an end, since on a contested route at least one troop is beaten in each round.
    while (isUndecided(warOf(session))) {
        beginRound(session);
        endRound(session);
    }
    // With this stage fightOn passes over bets and battle, finds no contested route and closes the
    // war.
    warOf(session).guessStage = GuessStage::End;
    fightOn(session);
}

void goOn(Session& session) {
    switch (warOf(session).stage) {
        case Stage::NotOpen:
        case Stage::End: return begin(session);
        case Stage::Battle: return fightOn(session);
        case Stage::March:
            // Entered before the fights begin, because this sets battleBegin, which becomes a part
            // of their battle ids. Without an opponent the stage just runs out its time.
            enterStage(session, Stage::Battle);
            if (warOf(session).enemyServer != 0) beginFights(session);
            return;
        default: break;
    }
    enterStage(session, static_cast<Stage>(static_cast<int>(warOf(session).stage) + 1));
}

/// A troop that the game master sends needs one, too.
void saveLineUp(Session& session) {
    if (!findLineUp(session, Formation_Type::DorAduze).list.empty()) return;
    ServerFormation lineUp = findLineUp(session, Formation_Type::Main);
    lineUp.type = Formation_Type::DorAduze;
    putLineUp(session, lineUp);
}

/// To the beginning of a stage, if need be of the next war. On the way the player takes part.
void goTo(Session& session, int number) {
    require(number >= static_cast<int>(Stage::Sign) && number <= static_cast<int>(Stage::End),
            "A war has 6 stages, from the sign-up (1) to the end (6).");
    const auto stage = static_cast<Stage>(number);
    // A stage already reached can only come in the next war: from the battle (5), a call for 3
    // begins anew at 1 and goes on through 2 to 3.
    if (warOf(session).stage == Stage::NotOpen || warOf(session).stage >= stage) begin(session);
    while (warOf(session).stage < std::min(stage, Stage::March)) {
        warOf(session).isSigned = true;
        // joinRoute succeeds here on the way out of the preparation, as the earlier stages refuse
        // it. A call for stage 3 stops on arrival, and leaves the choice of a route to the player.
        if (!findOwnTroop(session) && joinRoute(session, 1)) saveLineUp(session);
        goOn(session);
    }
    if (stage == Stage::Battle) goOn(session);
    if (stage != Stage::End) return;
    // Not through goOn, which would open a round for bets; endBattle fights all rounds at once.
    if (warOf(session).stage == Stage::March) enterStage(session, Stage::Battle);
    endBattle(session);
}

void command(Session& session, const CommandWords& words) {
    if (words.text(0) == "next") return goOn(session);
    if (words.text(0) != "alone") return goTo(session, words.number(0));
    // The war now stands at its sign-up, so goTo walks on in it instead of beginning another,
    // which would have an opponent.
    begin(session, false);
    goTo(session, static_cast<int>(Stage::Prepare));
}

void onEntry(Session& session) {
    // Other accounts have no war until the game master begins one.
    const bool hasWar = session.account().kind == AccountKind::Veteran && session.account().season == Season::Contests;
    War& war = warOf(session);
    if (hasWar && war.stage == Stage::NotOpen) return begin(session);
    if (war.stage == Stage::NotOpen) return;
    sendStage(session);
    sendReminders(session);
    if (war.stage != Stage::Battle || war.enemyServer == 0) return;
    sendCoins(session);
    session.send(SC_UPDATE_HZ_GUESS_STAGE{war.guessStage, war.round, war.guessEnd});
}

void onSign(Session& session) {
    War& war = warOf(session);
    // A late sign-up changes nothing, and the answer shows him as not signed.
    if (war.stage == Stage::Sign) war.isSigned = true;
    sendDetails(session);
}

void onJoin(Session& session, const CS_HZ_JOIN_TEAM& request) {
    const bool isDone = joinRoute(session, request.team_id);
    session.send(SC_HZ_JOIN_TEAM{request.team_id, isDone ? kSuccess : 0});
}

void sendSchedule(Session& session) {
    const War& war = warOf(session);
    // The opponent stays hidden, as 0, until the match stage is over.
    SC_GET_HZ_STAGE schedule{.is_sign = war.isSigned ? 1 : 0,
                             .vs_server_id = war.stage > Stage::Match ? war.enemyServer : 0,
                             .team_num = static_cast<int>(war.own.size())};
    // A war that is not open yet counts as one before its sign-up, which is then shown as 72 hours
    // away.
    const int current = std::max(static_cast<int>(war.stage), 1) - 1;
    schedule.stage_times[current] = war.stage == Stage::NotOpen ? session.now() + 72 * kHour : war.stageBegin;
    // Only the current stage has a known beginning; the others are reckoned from the lengths. If
    // the preparation began at T, the match began at T - 2 h and the sign-up at T - 22 h; the
    // march follows at T + 22 h, the battle at T + 22.5 h and the end at T + 25.5 h.
    for (int past = current; past > 0; --past)
        schedule.stage_times[past - 1] = schedule.stage_times[past] - kLengths[past - 1];
    for (int next = current; next + 1 < std::ssize(kLengths); ++next)
        schedule.stage_times[next + 1] = schedule.stage_times[next] + kLengths[next];
    if (war.stage == Stage::End && war.enemyServer != 0) {
        int lead = 0;
        // A route goes to the own side if any of its troops still stands there, otherwise to the
        // enemy. With three routes the lead cannot be 0: two held and one lost make 1, a victory.
        for (int route = 1; route <= DorAduzeDefine::kRoutes; ++route)
            lead += countStanding(war.own, route) > 0 ? 1 : -1;
        schedule.win_server_id = lead > 0 ? kServerId : war.enemyServer;
    }
    session.send(schedule);
}

void sendFinds(Session& session) {
    const War& war = warOf(session);
    // The 1 stands for something left to claim, while the list has all finds so far, the claimed
    // and the empty ones too.
    SC_GET_HZ_HAPPY_ENCOUNTER_LOG log{war.marchBegin, unclaimedFinds(session).empty() ? 0 : 1, {}};
    for (const Find& find : findsSoFar(session))
        log.list.push_back({find.encounter, war.marchBegin + find.after, recordsOf(find.items)});
    session.send(log);
}

void claimFinds(Session& session) {
    const ItemCounts items = unclaimedFinds(session);
    if (!items.empty()) {
        // Raised after the items were collected, since unclaimedFinds starts from this number.
        // Finds without items count as well, or the places would no longer match the list.
        warOf(session).claimedFinds = static_cast<int>(findsSoFar(session).size());
        payAward(session, items);
    }
    session.send(SC_GET_HZ_HAPPY_ENCOUNTER_REWARD{items.empty() ? 0 : 1});
}

void keepTime(Session& session) {
    const War& war = warOf(session);
    // With fights the battle moves by the end of each guess stage, without them by its own end,
    // like the other stages.
    const bool hasFights = war.stage == Stage::Battle && war.enemyServer != 0;
    // Whoever was away meanwhile finds the battle over.
    if (hasFights && isOver(session.now(), war.stageEnd)) return endBattle(session);
    // One step for each heartbeat; the step sets a new end, reckoned from now.
    if (isOver(session.now(), hasFights ? war.guessEnd : war.stageEnd)) goOn(session);
}

/// The troop finds things while the player does something else.
void tellOfFinds(Session& session) {
    War& war = warOf(session);
    const bool hasFind = war.stage == Stage::March && !unclaimedFinds(session).empty();
    // Sent once, when something first lies ready. Further finds stay silent until he has claimed,
    // which clears the flag for the next.
    if (hasFind && !war.hasToldOfFind) sendReminders(session);
    war.hasToldOfFind = hasFind;
}

}  // namespace

War& warOf(Session& session) {
    return session.state<War>();
}

// The pointer leads into war.own, so it must not be kept across joinRoute, which erases and
// inserts there.
Troop* findOwnTroop(Session& session) {
    return findBy(warOf(session).own, &Troop::player, Player(session).id());
}

}  // namespace doraduze

using namespace doraduze;

std::map<int, Amount> doraduzeTaskProgress(Session& session) {
    enum { kKills = 421, kWars, kBets };
    const Deeds& deeds = session.state<Deeds>();
    const std::map<int, Amount> counts{{kKills, deeds.kills}, {kWars, deeds.wars}, {kBets, deeds.bets}};
    std::map<int, Amount> progress;
    // The last digit of a task's id is cut off to find its kind: 4213 gives 421, the kills. An id
    // of this type outside 4210 to 4239 would make at() throw.
    for (const auto& [id, row] : allRows<ConfigManager::getTaskCfg>())
        if (row.type == TaskType::DorAduzeAchievement) progress[id] = counts.at(id / 10);
    return progress;
}

void registerDorAduze(Script& script) {
    script.onEnter(&onEntry);
    script.onHeartbeat(&keepTime);
    script.onHeartbeat(&tellOfFinds);
    script.on<CS_GET_HZ_STAGE_INFO>([](Session& session, const auto&) { sendDetails(session); });
    script.on<CS_GET_HZ_SCHEDULE>([](Session& session, const auto&) { sendSchedule(session); });
    script.on<CS_PLAYER_SIGN>([](Session& session, const auto&) { onSign(session); });
    script.on<CS_HZ_JOIN_TEAM>(&onJoin);
    script.on<CS_GET_HZ_HAPPY_ENCOUNTER_LOG>([](Session& session, const auto&) { sendFinds(session); });
    script.on<CS_GET_HZ_HAPPY_ENCOUNTER_REWARD>([](Session& session, const auto&) { claimFinds(session); });
    // The numbers are those of the stages. The match, 2, has no entry, but goTo takes it too.
    script.onCommand("doraduze", "Contests",
                     {{"Warlords: the next step", "next"},
                      {"Warlords: a new sign-up", "1"},
                      {"Warlords: prepare", "3"},
                      {"Warlords: march", "4"},
                      {"Warlords: battle", "5"},
                      {"Warlords: the end", "6"},
                      {"Warlords: no opponent", "alone"}},
                     &command);
}

}  // namespace standin
