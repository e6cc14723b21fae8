#pragma once

#include <functional>

#include "package/battle/BattleProtocol.h"

struct ServerHero;

// Fights, for the modes that lead to one. A mode says who stands there and what is won; the log is made up.
//
//     onBattle(script, BATTLE_TYPE::Story, [](Session&, const CS_BATTLE& request, BattlePlan& plan) {
//         plan.right.units = {fighter(20101, 2), fighter(20301, 5)};
//         plan.award = {{1, 5000}};
//         plan.onAward = [](Session& session, bool won) { ... };
//     });

namespace standin {

class Script;
class Session;
struct Person;

/// A hero on a cell of the grid, or on cell 11 as the substitute, with hit points that suit its level and star.
BattleElement fighter(int tid, int position, int level = 60, int star = 5);
BattleElement fighter(const ServerHero& hero, int position);

struct BattleTeam {
    std::optional<BattlePlayerInfo> player;
    /// The script gives them their ids, sides and totals. An artifact or a beauty acts when it has `skills`.
    std::vector<BattleElement> units;
};

/// A fight about to be made. It comes filled with the player's best heroes, a sample enemy and a small award.
struct BattlePlan {
    BATTLE_TYPE type{};
    int dupId = 0;
    BATTLE_SKIP_TYPE skip{};
    BattleTeam left, right;
    bool leftWins = true;
    /// From this round on every blow of the winners fells its target. By the fourth, each kind of hit has come up.
    int decidingRound = 4;
    std::vector<Json> dataList;
    /// What the left side deals in all, where a mode counts it.
    std::optional<Amount> damage;
    /// No fight takes place.
    bool isRefused = false;
    /// Nothing is won, and the client claims nothing.
    bool isForFun = false;

    /// Paid when the client claims it: the first after a victory, the second after a defeat.
    ItemCounts award, consolation, extraAward;
    std::vector<TypeValue> attrs;
    /// Runs at that claim, before its answer goes.
    std::function<void(Session&, bool won)> onAward;
};

using BattlePlanner = std::function<void(Session&, const CS_BATTLE&, BattlePlan&)>;
void onBattle(Script& script, BATTLE_TYPE type, BattlePlanner planner);
/// Runs before the mode's own planner; the place to put in the saved line-up.
void onEveryBattle(Script& script, BattlePlanner planner);

/// As for a `CS_BATTLE`; for the modes whose fights begin with a request of their own.
void startBattle(Session& session, const CS_BATTLE& request);

/// The fight of that type whose award has not been claimed, or null.
const BattlePlan* findUnclaimed(Session& session, BATTLE_TYPE type);
/// As for a `CS_BATTLE_AWARD`; for the modes whose client asks for each further wave and not for the award.
void claimBattle(Session& session, BATTLE_TYPE type);

/// Files a past fight for a list of records: what that request would bring, but with `team` on the left. Without a
/// team it is the player's own.
void recordBattle(Session& session, const BattleId& id, const CS_BATTLE& request, std::optional<BattleTeam> team);
/// The same for a fight of the caller's own making.
const SC_BATTLE& recordBattle(Session& session, const BattleId& id, BattlePlan plan);
/// Those of that type that the player has fought, the latest last.
const std::vector<BattleId>& foughtBattles(Session& session, BATTLE_TYPE type);
/// Every fight that was fought or filed so far.
const std::map<BattleId, SC_BATTLE>& recordedBattles(Session& session);
/// A team of another player's, from the first cell on.
BattleTeam teamOf(BattlePlayerInfo player, std::vector<BattleElement> units);
/// As his card shows it.
BattleTeam teamOf(const Person& person, int rank = 0);
BattlePlayerInfo battlePlayer(const Person& person, int rank = 0);
BattlePlayerInfo ownPlayer(Session& session, int rank = 0);

/// The header with the whole log. One plan and one seed always give the same fight.
SC_BATTLE scriptBattle(const BattlePlan& plan, std::uint64_t seed);
/// The header, the log in chunks, and the empty chunk.
void sendBattle(Session& session, SC_BATTLE battle);

/// For the game master's commands, and for tests: `game.server().state<standin::BattleOverrides>().leftWins = false;`.
struct BattleOverrides {
    std::optional<bool> leftWins;
};
/// Whether the left side wins: as planned, unless they say otherwise.
bool leftWins(Session& session, bool planned = true);

}  // namespace standin
