#pragma once

#include <map>

#include "package/battle/BattleProtocol.h"
#include "package/doraduze/DorAduzeProtocol.h"

// The Doraduze war of an account, which its files share: its course, and the fights on its routes.
namespace standin {

class Session;
struct Person;

/// What the player has done in all his wars, by the war's tasks.
std::map<int, Amount> doraduzeTaskProgress(Session& session);

namespace doraduze {

using DorAduzeDefine::Stage;
using GuessStage = DorAduzeDefine::DorAduze_Battle_Stage;

struct Troop {
    PlayerId player;
    int route = 0;
    /// In hundredths of its full health; at 0 it is beaten.
    int health = 100;
    int kills = 0;
};

/// On a route. All fights of a round are fought at once, and each beats one of two troops.
struct Fight {
    int number = 0, route = 0, round = 0;
    PlayerId own, foe, winner;
    int ownHealth = 0, foeHealth = 0, winnerHealth = 0;
};

struct Bet {
    int number = 0;
    PlayerId player;
    Amount stake = 0;
};

/// What the player has done in all his wars.
struct Deeds {
    Amount wars = 0, kills = 0, bets = 0;
};

struct War {
    Stage stage{};
    std::int64_t stageBegin = 0, stageEnd = 0, marchBegin = 0, battleBegin = 0;
    bool isSigned = false;
    /// 0 when no opponent was found.
    int enemyServer = 0;
    /// The strongest first. The player's is among the own ones while he has chosen a route.
    std::vector<Troop> own, foes;
    std::vector<Fight> fights;
    int round = 0;
    GuessStage guessStage{};
    std::int64_t guessEnd = 0;
    std::vector<Bet> bets;
    Amount coins = 320;
    /// The finds of the march that the player has claimed.
    int claimedFinds = 0;
    bool hasToldOfFind = false;
};

War& warOf(Session& session);
/// Null while his troop stands on no route.
Troop* findOwnTroop(Session& session);
std::vector<Troop> standingOn(const std::vector<Troop>& troops, int route);
int countStanding(const std::vector<Troop>& troops, int route);

/// Sends the other players' troops to their routes.
void deployTroops(War& war);
/// Whether troops of both sides still stand on a route.
bool isUndecided(const War& war);
/// Whether the fights of the round are under way.
bool isFighting(const War& war);
/// Pairs off all that stand face to face.
void beginRound(Session& session);
/// Beats the losers, and pays the bets.
void endRound(Session& session);
bool isDecided(const War& war, const Fight& fight);
int healthAfter(const Fight& fight, const PlayerId& player);
/// The fight that is open for bets, or null.
const Fight* findFeatured(Session& session);
void sendCoins(Session& session);

/// With the health of a rested troop.
std::vector<BattleElement> heroesOf(Session& session, const Person& person);
DorAduzePlayerInfoVo infoOf(Session& session, const PlayerId& id, int health);
DorAduzePlayerInfoVo infoOf(Session& session, const Troop& troop);
/// Both troops with their heroes, and the fight's record.
DorAduzeBattleInfoVo detailsOf(Session& session, const Fight& fight);

}  // namespace doraduze
}  // namespace standin
