/*
 * Decides the war's fights by fixed arithmetic rather than by playing them out. deployTroops fills
 * the routes, beginRound pairs the standing troops and settles each winner and the health he
 * keeps, and endRound writes this into the troops and pays the bets. In between, bets are taken on
 * the one fight that findFeatured picks. All of it lives in the session's War; for the client, a
 * troop's health in hundredths is turned into the health of its single heroes.
 */
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "standin/features/Champion.h"
#include "standin/features/DorAduze.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

// The fights of the Doraduze war: who stands on which route, who beats whom, and the bets on that.

namespace standin {
namespace doraduze {
namespace {

using namespace DorAduzeDefine;
using championship::oddsOf;

// Troops on routes 1, 2 and 3: 98 own ones and 92 foes in all, before the player joins.
constexpr std::array kOwnTroops{70, 24, 4}, kFoeTroops{58, 31, 3};
constexpr int kFirstOwn = 8601, kFirstFoe = 9601;
/// Of ten fights on a route, so many are won by the own server.
constexpr std::array kOwnVictories{6, 3, 10};
/// The player's troop is beaten in the next one.
constexpr int kOwnKills = 2;
// Keeps fight numbers unique within a war: round 1 counts from 1001, round 2 from 2001. A round
// has at most 86 fights with these troops, far from the next thousand.
constexpr int kFightsPerRound = 1000;
constexpr Amount kMostStaked = 200;

/// Players of that zone, and strangers to make up the number.
std::vector<Troop> makeTroops(const std::array<int, kRoutes>& counts, int zone, int firstStranger) {
    std::vector<int> routes;
    for (int route = 1; route <= kRoutes; ++route) routes.insert(routes.end(), counts[route - 1], route);
    std::vector<Person> players = filtered(people(), [zone](const Person& person) { return person.server == zone; });
    // Strangers have consecutive ids from the given one. If the zone has more players than the
    // routes need, all of them still march, and the routes repeat.
    for (int id = firstStranger; players.size() < routes.size(); ++id)
        players.push_back(personOf(PlayerId(std::to_string(id))));
    // War promises the strongest first, and both joinRoute and the pairing in beginRound rely on
    // it.
    sortByDescending(players, &Person::power);
    // Spreads strong and weak over the routes. Of 98 own troops the first four take entries 0, 37,
    // 74 and 13, that is routes 1, 1, 2 and 1. The stride must share no divisor with the number of
    // entries, here 98 or 92; otherwise some entries would be used twice and others not at all,
    // and the counts per route would be wrong.
    constexpr std::size_t kStride = 37;
    std::vector<Troop> troops;
    for (std::size_t place = 0; place < players.size(); ++place)
        troops.push_back({players[place].id, routes[place * kStride % routes.size()]});
    return troops;
}

bool isFoe(Session& session, const PlayerId& player) {
    return findBy(warOf(session).foes, &Troop::player, player) != nullptr;
}

bool ownWins(Session& session, const Fight& fight) {
    // His troop wins its fights in rounds 1 and 2 and loses in any later one, whatever the route.
    if (fight.own == Player(session).id()) return fight.round <= kOwnKills;
    // Ten fights in a row give each remainder once, hence exactly the set share of victories. On
    // route 1, fight 1001 of round 1 gives 7008, so 8, and is lost; fight 1002 gives 7015, so 5,
    // which is below 6, and is won.
    return (fight.number * 7 + fight.round) % 10 < kOwnVictories.at(fight.route - 1);
}

/// The first heroes fall first.
Amount healthOf(const std::vector<BattleElement>& heroes, std::size_t place, int troopHealth) {
    // The troop's health as a number of whole heroes, which the last places use up first. Five
    // heroes at 50 have 2.5 left: the last two are unhurt, the middle one has half, and the first
    // two have fallen.
    const double left = static_cast<double>(heroes.size()) * troopHealth / 100;
    const double share = std::clamp(left - static_cast<double>(heroes.size() - 1 - place), 0.0, 1.0);
    return static_cast<Amount>(static_cast<double>(heroes[place].hp) * share);
}

DorAduzeBattlePlayerInfoVo sideOf(Session& session, const PlayerId& id, const PlayerId& opponent, int before,
                                  int after) {
    const Person person = personOf(session, id);
    const std::vector<BattleElement> heroes = heroesOf(session, person);
    // The health before the fight goes into the player's info; each hero below has his health
    // before and after it.
    DorAduzeBattlePlayerInfoVo side{.player_info = infoOf(session, id, before),
                                    .odds = oddsOf(person, personOf(session, opponent))};
    for (std::size_t place = 0; place < heroes.size(); ++place) {
        const BattleElement& hero = heroes[place];
        side.hero_list.push_back({.pos = hero.position,
                                  .hero_tid = hero.tid,
                                  .hero_id = HeroId(fmt::format("{}{}", id, place + 1)),
                                  .hero_lv = hero.level,
                                  .hero_star = hero.star,
                                  .hero_old_hp = healthOf(heroes, place, before),
                                  .hero_new_hp = healthOf(heroes, place, after),
                                  .hero_old_max_hp = hero.hp,
                                  .hero_new_max_hp = hero.hp,
                                  .hero_fashion_id = hero.fashion_id});
    }
    return side;
}

BattleTeam teamOf(Session& session, const PlayerId& id, int health) {
    const Person person = personOf(session, id);
    const std::vector<BattleElement> heroes = heroesOf(session, person);
    BattleTeam team{battlePlayer(person), {}};
    if (!person.heroes.empty()) team.player->fomation = formationOf(person);
    for (std::size_t place = 0; place < heroes.size(); ++place) {
        BattleElement hero = heroes[place];
        // The full health is noted before the next line lowers it.
        hero.max_hp = hero.hp;
        hero.hp = healthOf(heroes, place, health);
        // Fallen heroes do not enter the battle at all.
        if (hero.hp > 0) team.units.push_back(hero);
    }
    return team;
}

/// None while the players still bet on it.
BattleId battleOf(Session& session, const Fight& fight) {
    const Fight* featured = findFeatured(session);
    // The record names the winner, who is settled before the bets open. So the fight open for bets
    // has no battle until that stage is over; the other fights of the round have theirs at once.
    const bool isSecret =
        warOf(session).guessStage == GuessStage::GUESS && featured && featured->number == fight.number;
    if (isSecret) return BattleId("0");
    // Fight numbers begin again in each war, so the battle's beginning has to tell the wars apart.
    BattleId id(fmt::format("hz{}-{}-{}", warOf(session).battleBegin, fight.number, Player(session).id()));
    // Recorded when first asked for, with the line-ups of that moment and the health before the
    // fight; later requests find the same record.
    if (!findValue(recordedBattles(session), id))
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::DorAduze,
                      .left = teamOf(session, fight.own, fight.ownHealth),
                      .right = teamOf(session, fight.foe, fight.foeHealth),
                      .leftWins = fight.winner == fight.own});
    return id;
}

void payBets(Session& session) {
    War& war = warOf(session);
    for (const Bet& bet : war.bets) {
        // The fight is there, because fights and bets are both kept until the next war clears them
        // together.
        const Fight& fight = *findBy(war.fights, &Fight::number, bet.number);
        // Bets of earlier rounds are still in the list and must not be paid again.
        if (fight.round != war.round || fight.winner != bet.player) continue;
        const PlayerId& other = fight.own == bet.player ? fight.foe : fight.own;
        const int odds = oddsOf(personOf(session, bet.player), personOf(session, other));
        // Odds are in hundredths: a stake of 200 at 150 brings 300. The stake was taken when he
        // bet, so the payout includes it.
        const Amount payout = rounding(static_cast<double>(bet.stake * odds) / 100);
        war.coins += payout;
        // Counts the bets won, not those placed.
        ++session.state<Deeds>().bets;
        session.send(SC_GET_HZ_COIN{fight.round, payout});
    }
}

void onBet(Session& session, const CS_HZ_PLAYER_GUESS& request) {
    War& war = warOf(session);
    const Fight* fight = findFeatured(session);
    // One bet for each fight, on either of its two troops, and only while bets are open. The
    // number must match, so that a late request cannot land on the next round's fight. The stake
    // is at least 1 and at most 200 or what he owns: of the first 320 coins he may stake 200, and
    // then 120.
    const bool isTaken = war.guessStage == GuessStage::GUESS && fight && fight->number == request.battle_num &&
                         (fight->own == request.player_id || fight->foe == request.player_id) && request.num > 0 &&
                         request.num <= std::min(war.coins, kMostStaked) &&
                         !findBy(war.bets, &Bet::number, fight->number);
    if (isTaken) {
        war.coins -= request.num;
        war.bets.push_back({fight->number, request.player_id, request.num});
    }
    session.send(SC_HZ_PLAYER_GUESS{isTaken ? kSuccess : 0});
}

void sendGuessFight(Session& session) {
    const War& war = warOf(session);
    const Fight* fight = findFeatured(session);
    if (!fight) return;
    const DorAduzeBattleInfoVo details = detailsOf(session, *fight);
    session.send(SC_GET_HZ_GUESS_INFO{war.round, war.guessStage, war.guessEnd, details.player1, details.player2,
                                      details.win_player, details.battle_num, details.battle_id});
}

void sendBets(Session& session) {
    const War& war = warOf(session);
    SC_GET_MY_HZ_GUESS_LOG answer;
    for (const Bet& bet : war.bets) {
        const Fight& fight = *findBy(war.fights, &Fight::number, bet.number);
        // Until the result is out, winner and battle are both given as 0.
        const bool isOver = isDecided(war, fight);
        answer.log_list.push_back({isOver ? battleOf(session, fight) : BattleId("0"),
                                   infoOf(session, fight.own, fight.ownHealth),
                                   infoOf(session, fight.foe, fight.foeHealth), fight.round, bet.stake,
                                   isOver ? fight.winner : PlayerId("0"), bet.player});
    }
    // The latest bet comes first.
    std::ranges::reverse(answer.log_list);
    session.send(answer);
}

void answerBets(Script& script) {
    script.on<CS_GET_HZ_GUESS_INFO>([](Session& session, const auto&) { sendGuessFight(session); });
    script.on<CS_GET_HZ_MY_GUESS_COIN>([](Session& session, const auto&) { sendCoins(session); });
    script.on<CS_GET_MY_HZ_GUESS_LOG>([](Session& session, const auto&) { sendBets(session); });
    script.on<CS_HZ_PLAYER_GUESS>(&onBet);
}

}  // namespace

// The result holds copies in the order of the war: a change to them does not reach the war's
// troops, and the strongest is still in front.
std::vector<Troop> standingOn(const std::vector<Troop>& troops, int route) {
    return filtered(troops, [route](const Troop& troop) { return troop.route == route && troop.health > 0; });
}

bool isDecided(const War& war, const Fight& fight) {
    // While bets are open and while the fight runs, the current round is undecided; with the
    // result stage it counts as decided, though the round number is still the same.
    return fight.round < war.round || !isFighting(war);
}

int healthAfter(const Fight& fight, const PlayerId& player) {
    return fight.winner == player ? fight.winnerHealth : 0;
}

std::vector<BattleElement> heroesOf(Session& session, const Person& person) {
    // No heroes of his own in the Person means the player himself: his heroes come from the
    // line-up saved for this war, or from the main one if that is empty.
    if (person.heroes.empty()) {
        const ServerFormation saved = findLineUp(session, Formation_Type::DorAduze);
        return fightersOf(session, saved.list.empty() ? findLineUp(session, Formation_Type::Main) : saved);
    }
    return mapped(deployOf(person), [](const ServerChampionHero& hero) {
        return fighter(hero.hero_tid, hero.position, hero.hero_level, hero.hero_star);
    });
}

DorAduzePlayerInfoVo infoOf(Session& session, const PlayerId& id, int health) {
    const Person person = personOf(session, id);
    const std::vector<BattleElement> heroes = heroesOf(session, person);
    Amount hp = 0;
    // The sum of what the heroes have left, so it matches the health that sideOf shows for each of
    // them.
    for (std::size_t place = 0; place < heroes.size(); ++place) hp += healthOf(heroes, place, health);
    return {.server_id_1 = isFoe(session, id) ? warOf(session).enemyServer : kServerId,
            .player_id = id,
            .player_name = person.name,
            .player_lvl = person.level,
            .head_id = person.head,
            .hp = hp,
            .fight = person.power};
}

DorAduzePlayerInfoVo infoOf(Session& session, const Troop& troop) {
    return infoOf(session, troop.player, troop.health);
}

DorAduzeBattleInfoVo detailsOf(Session& session, const Fight& fight) {
    const bool isOver = isDecided(warOf(session), fight);
    return {sideOf(session, fight.own, fight.foe, fight.ownHealth, healthAfter(fight, fight.own)),
            sideOf(session, fight.foe, fight.own, fight.foeHealth, healthAfter(fight, fight.foe)),
            isOver ? fight.winner : PlayerId("0"),
            isOver ? 1 : 0,
            fight.number,
            battleOf(session, fight)};
}

int countStanding(const std::vector<Troop>& troops, int route) {
    return static_cast<int>(standingOn(troops, route).size());
}

// Replaces both lists, so it has to run before the player joins; later it would take his troop
// away.
void deployTroops(War& war) {
    war.own = makeTroops(kOwnTroops, 1, kFirstOwn);
    war.foes = makeTroops(kFoeTroops, 2, kFirstFoe);
}

// A route where one side has nobody left is settled, as its troops do not move to another. Without
// any troops the answer is false, and a war without an opponent has no rounds.
bool isUndecided(const War& war) {
    for (int route = 1; route <= kRoutes; ++route)
        if (countStanding(war.own, route) > 0 && countStanding(war.foes, route) > 0) return true;
    return false;
}

bool isFighting(const War& war) {
    return war.guessStage == GuessStage::GUESS || war.guessStage == GuessStage::BATTLE;
}

void beginRound(Session& session) {
    War& war = warOf(session);
    // Raised first, because the round of the new fights, findFeatured and isDecided all go by it.
    ++war.round;
    int number = war.round * kFightsPerRound;
    for (int route = 1; route <= kRoutes; ++route) {
        const std::vector<Troop> own = standingOn(war.own, route), foes = standingOn(war.foes, route);
        // The strongest meets the strongest. What one side has too many waits unhurt: of 10
        // against 7, the last 3 do not fight.
        for (std::size_t place = 0; place < std::min(own.size(), foes.size()); ++place) {
            Fight fight{.number = ++number,
                        .route = route,
                        .round = war.round,
                        .own = own[place].player,
                        .foe = foes[place].player,
                        .ownHealth = own[place].health,
                        .foeHealth = foes[place].health};
            // ownWins needs the number, route, round and own player, which are all set by now.
            const bool isWon = ownWins(session, fight);
            fight.winner = isWon ? fight.own : fight.foe;
            const int before = isWon ? fight.ownHealth : fight.foeHealth;
            // The winner keeps 60 to 94 hundredths of his health, rounded down. In fight 1001 the
            // remainder is 21, so 100 becomes 81; if fight 2001 is his next, its remainder 6 makes
            // that 53. The least is 8, since a winner who came down to 0 would count as beaten.
            fight.winnerHealth = std::max(before * (60 + number % 35) / 100, 8);
            // This may move the whole list, so a pointer from findFeatured does not outlast a new
            // round.
            war.fights.push_back(fight);
        }
    }
}

void endRound(Session& session) {
    War& war = warOf(session);
    const auto settle = [](std::vector<Troop>& troops, const Fight& fight, const PlayerId& player) {
        // Found in any case, because no troop can join or leave once the battle has begun.
        Troop& troop = *findBy(troops, &Troop::player, player);
        troop.health = healthAfter(fight, player);
        // Only the winner has health left, so this counts one kill for each fight.
        if (troop.health > 0) ++troop.kills;
    };
    for (const Fight& fight : war.fights) {
        if (fight.round != war.round) continue;
        settle(war.own, fight, fight.own);
        settle(war.foes, fight, fight.foe);
        if (fight.winner == Player(session).id()) ++session.state<Deeds>().kills;
    }
    // Bets are counted here and kills above, and only then does countBelongings run.
    payBets(session);
    countBelongings(session);
}

// The first fight of the round in which the player has no troop, or his own if there is no other.
// Null before the first round and in a round without fights.
const Fight* findFeatured(Session& session) {
    const War& war = warOf(session);
    const PlayerId own = Player(session).id();
    const auto isOthers = [&](const Fight& fight) { return fight.round == war.round && fight.own != own; };
    const Fight* fight = findIf(war.fights, isOthers);
    return fight ? fight : findBy(war.fights, &Fight::round, war.round);
}

void sendCoins(Session& session) {
    const War& war = warOf(session);
    const Fight* fight = findFeatured(session);
    const Bet* bet = fight ? findBy(war.bets, &Bet::number, fight->number) : nullptr;
    // A 0 for the player means that he has not bet on this fight yet.
    session.send(SC_GET_HZ_MY_GUESS_COIN{war.coins, bet ? bet->player : PlayerId("0")});
}

}  // namespace doraduze

void registerDorAduzeFights(Script& script) {
    doraduze::answerBets(script);
}

}  // namespace standin
