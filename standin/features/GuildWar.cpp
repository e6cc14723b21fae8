/*
 * Plays out a war between the player's guild and an invented guild of another server, kept in one
 * War per session. The game master's command, the veteran's entry and the heartbeat in goOn all
 * move it through setPhase, which seeds the war if needed, sets the end of the phase and tells the
 * client. A challenge stores its target and level and starts a battle, planFight shapes that
 * battle, and a win comes back through onVictory, which updates tower, ranks and logs. Seeding
 * must come first, since logs, ranks, boxes and attackers are all drawn from the towers.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/guild/war/GuildWarProtocol.h"
#include "package/guild/war/GuildWarTables.h"
#include "package/shop/ShopProtocol.h"
#include "standin/People.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Formation.h"
#include "standin/features/Guild.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "standin/features/Times.h"

// A war between the veteran's guild and one of another server, in the middle of its fight.

namespace standin {
namespace {

// setPhase uses these numbers less one as an index, so they must stay consecutive from 1. An
// unseeded War has phase 0, below them all.
enum Phase { Prepared = 1, Fighting, Decided, Closing };
// FoeIsOut covers three cases in onChallenge: an unknown tower, a war outside its fight, and a
// level above the stars left.
enum Refusal { NoChallengeLeft = 2, FoeIsFighting, FoeIsOut };
enum BoxRefusal { BoxIsOpen = 2, HasOpened };
enum News { NewInGuildLog = 1, NewInOwnLog, HasBoxes, HasNoBoxes };

// Only for the ranks that seedTowers makes up; a victory takes its score from the table through
// scoreFor.
constexpr Amount kStarScore = 120;
// The places 1 to 16 are added to kFirstFoe, so the foes have the ids 8102 to 8117.
constexpr int kChallenges = 2, kTowers = 16, kFirstFoe = 8101, kFoeServer = 14, kOwnServer = 1, kBoxes = 16;
constexpr int kRewardRow = 3;
constexpr std::int64_t kAttackEvery = 15 * kMinute;
constexpr Amount kShopExp = 250, kShopExpSoFar = 1800;
/// All of them are strangers, whom `personOf` puts into that guild.
constexpr const char* kFoeGuild = "Iron Lotus";
constexpr TextId kWon{17001}, kBeatenBack{17002}, kFoeWon{17003}, kRuinAttacked{17004}, kRuined{17005};

// The defaults are the state before seeding. beginWar returns to them, so a new field with a
// default is reset with the rest.
struct War {
    bool isSeeded = false;
    int phase = 0;
    std::int64_t time = 0;
    // Rises by one with each victory of level 0, up to 15.
    int buff = 4;
    int challenges = kChallenges;
    /// The attacks on the player that he has beaten back, and when the next comes.
    int defences = 1;
    std::int64_t nextAttack = 0;
    // A tower's star counts what still stands, and onVictory lowers it.
    std::vector<GuildWarTower> own, foe;
    std::vector<GuildWarRank> ranks;
    std::map<GuildWarLogType, std::vector<GuildWarLog>> logs;
    std::vector<GuildWarBox> boxes;
    /// What is being fought for.
    PlayerId target;
    // Stored with the target by onChallenge, because the result reaches onVictory only after the
    // request is done. Level 0 is an attack that takes no stars.
    int level = 0;
};

War& warOf(Session& session) {
    return session.state<War>();
}

GuildWarTower towerOf(const Person& person, int place, int star) {
    return {place, person.id, person.name, person.server, person.power, star, 0};
}

// A tower and level without a row in the table score 0.
Amount scoreFor(const GuildWarTower& tower, int level) {
    const auto* row = findRowIf<ConfigManager::getGuildBattleScoreCfg>(
        [&](const GuildBattleScoreCfg& each) { return each.id == tower.id && each.star == level; });
    return row ? row->win_score : 0;
}

// Takes the losing side: the foe's towers give the stars of the player's guild, and the other way
// round.
int starsWon(const std::vector<GuildWarTower>& towers) {
    return sumOf(towers, &GuildWarTower::getLostStars);
}

// The player takes place 1, so war.own is never empty. seedLogs and seedBoxes rely on this when
// they take a place modulo its size.
void seedTowers(Session& session, War& war) {
    const PlayerId own = Player(session).id();
    constexpr std::array kOwnStars{3, 1, 3, 0, 2, 3, 3};
    war.own = {towerOf(personOf(session, own), 1, 2)};
    for (const GuildMemberVo& member : guildMembers(session)) {
        if (member.player_id == own) continue;
        const int place = static_cast<int>(war.own.size()) + 1;
        // Place 2 reads index 2, which is 3 stars, and place 7 wraps round to index 0.
        war.own.push_back(towerOf(personOf(member.player_id), place, kOwnStars.at(place % kOwnStars.size())));
    }
    constexpr std::array kFoeStars{3, 2, 0, 3, 3, 1, 3, 3};
    for (int place = 1; place <= kTowers; ++place) {
        Person person = personOf(PlayerId(std::to_string(kFirstFoe + place)));
        // Replaces the server that personOf gives; planFight has to do the same when it builds the
        // foe again.
        person.server = kFoeServer;
        war.foe.push_back(towerOf(person, place, kFoeStars.at((place - 1) % kFoeStars.size())));
    }
    // The fifth foe is already being fought, so a challenge to him gets FoeIsFighting.
    war.foe[4].is_battle = 1;

    war.ranks.clear();
    // All that the foe has lost.
    constexpr std::array kStarsWon{4, 3, 2, 2, 1};
    // The shares 4, 3, 2, 2 and 1 make 12, which is what sixteen towers of three stars lack when
    // kFoeStars leaves them 36 of 48. Change the two arrays together. Members after the fifth are
    // listed with no stars.
    for (const GuildWarTower& tower : subTable(war.own, 2, std::ssize(war.own))) {
        const Person person = personOf(tower.player_id);
        const int place = static_cast<int>(war.ranks.size());
        const int stars = place < std::ssize(kStarsWon) ? kStarsWon.at(place) : 0;
        war.ranks.push_back({place + 1, person.id, person.name, person.head, person.level, stars, kStarScore * stars});
    }
}

void seedLogs(Session& session, War& war) {
    const std::string self = Player(session).name();
    // The parameters are the attacker, the defender, the stars taken, two blanks and the attacking
    // side's total; an attack that took nothing needs just the two names here.
    const auto at = [&](int minutes, TextId text, std::vector<Json> params) {
        return GuildWarLog{session.now() - kHour / 60 * minutes, text, std::move(params)};
    };
    // Counts from 0, so foe(9) is the tower at place 10. The lookup for the own guild also wraps
    // round, as it may have fewer members than the entries ask for.
    const auto foe = [&](int place) { return war.foe.at(place).player_name; };
    const auto own = [&](std::size_t place) { return war.own.at(place % war.own.size()).player_name; };
    const int ownStars = starsWon(war.foe), foeStars = starsWon(war.own);
    // Stands in both logs and accounts for the star missing from the player's tower. The attack
    // beaten back in his own log matches the initial count of defences.
    const GuildWarLog defeat = at(48, kFoeWon, {foe(9), self, "1", "", "", toText(foeStars - 3)});
    war.logs[GuildWarLogType::Guild] = {at(4, kWon, {own(1), foe(1), "1", "", "", toText(ownStars)}),
                                        at(11, kFoeWon, {foe(6), own(2), "3", "", "", toText(foeStars)}),
                                        at(19, kBeatenBack, {foe(2), own(5)}),
                                        at(26, kRuinAttacked, {own(2), foe(2)}),
                                        at(33, kRuined, {own(4), foe(2), "2", "", "", toText(ownStars - 1)}),
                                        defeat};
    war.logs[GuildWarLogType::Own] = {defeat, at(52, kBeatenBack, {foe(3), self})};
}

void seedBoxes(War& war) {
    war.boxes.clear();
    constexpr std::array kContents{ItemCount{{3}, 50}, ItemCount{{1}, 50000}, ItemCount{{10401}, 1}};
    for (int id = 1; id <= kBoxes; ++id) {
        GuildWarBox box{.box_id = id, .state = GuildWarBox::Closed};
        // Boxes 5, 10 and 15 start open. For box 5 the quotient is 1, which picks the second
        // content, 50000 of item 1, and the second tower's player if there is one.
        if (id % 5 == 0) {
            const GuildWarTower& opener = war.own.at(id / 5 % war.own.size());
            const ItemCount& content = kContents.at(id / 5 % kContents.size());
            box = {id, GuildWarBox::Opened, opener.player_id, opener.player_name, content.tid, content.num};
        }
        war.boxes.push_back(box);
    }
}

// The fresh War comes first, as it also drops phase, challenges and target. The towers must
// precede the logs and boxes, which read them.
void beginWar(Session& session, War& war) {
    war = {.isSeeded = true};
    seedTowers(session, war);
    seedLogs(session, war);
    seedBoxes(war);
}

// After forgetGuildWar this sends phase 0 and time 0.
void sendState(Session& session) {
    const War& war = warOf(session);
    // The last two phases are one for the client, which tells them apart by the clock.
    session.send(SC_CROSS_GUILD_BATTLE_STATE{std::min<int>(war.phase, Decided), war.time});
    session.send(SC_RED_LIST{{war.phase >= Decided ? HasBoxes : HasNoBoxes}});
}

void sendInfo(Session& session) {
    const War& war = warOf(session);
    // Shows no challenges during the preparation, though they are kept and appear once the fight
    // begins.
    session.send(SC_GET_GUILD_BATTLE_INFO{war.phase == Prepared ? 0 : war.challenges, war.buff, kFoeGuild,
                                          Player(session).text(AttributeDefine::KING_GUILD_NAME), war.own, war.foe,
                                          war.ranks});
}

/// The best of the realm against those of the other server.
void onMatches(Session& session) {
    struct Far {
        const char* name;
        int rank, result;
    };
    constexpr Far kOthers[]{{"Salt Wind", 2, 0},
                            {"Marsh Herons", 4, GuildWarMatch::Drawn},
                            {"Stone Drums", 8, GuildWarMatch::Won},
                            {"Long Bridge", 11, 0}};
    // Phase 0 is shown as 1, and the closing as decided.
    const int state = std::clamp(warOf(session).phase, 1, 3);
    // Both outcome fields stay 0 until the decision. Then the first carries the listed result, and
    // the second is Won where that result is 0: Salt Wind gives 0 and Won, Marsh Herons gives
    // Drawn and 0.
    const auto match = [state](const GuildVo& guild, int rank, const Far& foe) {
        const bool isDecided = state == GuildWarMatch::Decided;
        return GuildWarMatch{state,
                             isDecided ? foe.result : 0,
                             isDecided && foe.result == 0 ? GuildWarMatch::Won : 0,
                             guild.guild_name,
                             kOwnServer,
                             rank,
                             foe.name,
                             kFoeServer,
                             foe.rank};
    };
    const std::string own = Player(session).text(AttributeDefine::KING_GUILD_NAME);
    SC_GET_GUILD_BATTLE_MATCH_LIST answer;
    // The player's guild takes up a rank but no entry of kOthers. Once the four entries are used,
    // further guilds are left out.
    for (int rank = 1; const GuildVo& guild : mapped(guildsOfRealm(session), &RealmGuild::record)) {
        if (guild.guild_name == own)
            answer.myList = {match(guild, rank, {kFoeGuild, 7, GuildWarMatch::Won})};
        else if (answer.otherList.size() < std::size(kOthers))
            answer.otherList.push_back(match(guild, rank, kOthers[answer.otherList.size()]));
        ++rank;
    }
    session.send(answer);
}

void onFoeInfo(Session& session, const CS_GET_FOE_GUILD_BATTLE_INFO& request) {
    const GuildWarTower* tower = findBy(warOf(session).foe, &GuildWarTower::player_id, request.playerId);
    if (!tower) return;
    // The made-up values depend on the tower's id alone, so they stay the same from one request to
    // the next: tower 6 gives 2 and 5.
    session.send(SC_GET_FOE_GUILD_BATTLE_INFO{tower->player_id, tower->id % 4, tower->star, 5 - tower->id % 3, 1,
                                              lineUpOf(personOf(tower->player_id))});
}

/// A member's heroes; the player's own as he has lined them up.
std::vector<ServerOtherHero> heroesOfMember(Session& session, const PlayerId& id) {
    if (id != Player(session).id()) return lineUpOf(personOf(id));
    std::vector<ServerOtherHero> heroes;
    // Entries whose hero is not found are skipped, so the result may be shorter than the line-up.
    for (const FormationEntry& entry : findLineUp(session, Formation_Type::Main).list)
        if (const auto hero = findHero(session, entry.hero_id)) heroes.push_back(showHero(session, *hero));
    return heroes;
}

/// The attacks that cost the member his stars, and before them those that he has beaten back.
void onMemberInfo(Session& session, const CS_GET_MY_GUILD_BATTLE_INFO& request) {
    const War& war = warOf(session);
    // The id may belong to either side; the attackers then come from the other one. A tower found
    // also means a seeded war, so there are attackers to pick from.
    const GuildWarTower* own = findBy(war.own, &GuildWarTower::player_id, request.playerId);
    const GuildWarTower* tower = own ? own : findBy(war.foe, &GuildWarTower::player_id, request.playerId);
    if (!tower) return;
    SC_GET_MY_GUILD_BATTLE_INFO answer{tower->player_id, 1, heroesOfMember(session, tower->player_id), {}};
    const std::vector<GuildWarTower>& attackers = own ? war.foe : war.own;
    const bool isPlayer = tower->player_id == Player(session).id();
    const int defences = isPlayer ? war.defences : 1;
    const BattleTeam defender = isPlayer ? ownTeam(session, Formation_Type::Main) : teamOf(personOf(tower->player_id));
    // With one defence and two stars lost there are three records, dated 20, 40 and 60 minutes
    // back. Index 0 is beaten back, 1 and 2 are won by the attacker, and std::max gives them 1, 1
    // and 2.
    for (int index = 0; index < defences + tower->getLostStars(); ++index) {
        const Person attacker = personOf(attackers.at((tower->id + index) % attackers.size()).player_id);
        const bool hasWon = index >= defences;
        // Built from the tower's player and the index, so a repeated request names the same
        // battles. The list and recordBattle must use the same id.
        const BattleId id(fmt::format("war{}-{}", tower->player_id.value, index));
        answer.record_list.push_back({id, session.now() - kHour * (index + 1) / 3, attacker.name, 1, lineUpOf(attacker),
                                      std::max(index - defences + 1, 1), hasWon ? 1 : 0});
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::GuildWar,
                      .dupId = 1,
                      .left = teamOf(attacker),
                      .right = defender,
                      .leftWins = hasWon});
    }
    session.send(answer);
}

void onChallenge(Session& session, const CS_CHALLENGE_FOE_GUILD& request) {
    War& war = warOf(session);
    const GuildWarTower* tower = findBy(war.foe, &GuildWarTower::player_id, request.playerId);
    const auto refuse = [&](int reason) { session.send(SC_CHALLENGE_FOE_GUILD{reason}); };
    // The order of the checks decides which reason is given: a player without challenges learns
    // that first, whatever the tower's state.
    if (war.challenges <= 0) return refuse(NoChallengeLeft);
    if (tower && tower->is_battle == 1) return refuse(FoeIsFighting);
    if (!tower || war.phase != Fighting || request.level > tower->star) return refuse(FoeIsOut);
    // Spent before the battle starts, so a defeat costs a challenge as well.
    --war.challenges;
    war.target = request.playerId;
    war.level = request.level;
    session.send(SC_CHALLENGE_FOE_GUILD{kSuccess});
    // planFight builds the foe from the player id passed here as the target.
    startBattle(session, {BATTLE_TYPE::GuildWar, request.level, request.playerId.value});
}

// Adds the player at his first victory, with the rank left for onVictory to number. The reference
// points into the vector and holds only until that is sorted or grows.
GuildWarRank& ownRank(Session& session) {
    std::vector<GuildWarRank>& ranks = warOf(session).ranks;
    const Player player(session);
    if (GuildWarRank* own = findBy(ranks, &GuildWarRank::player_id, player.id())) return *own;
    return ranks.emplace_back(GuildWarRank{.player_id = player.id(),
                                           .player_name = player.name(),
                                           .head = static_cast<int>(player.get(AttributeDefine::KING_HEAD)),
                                           .player_lvl = player.level()});
}

void onVictory(Session& session) {
    War& war = warOf(session);
    GuildWarTower* tower = findBy(war.foe, &GuildWarTower::player_id, war.target);
    if (!tower) return;
    // The minimum keeps the stars from falling below zero if the tower has fewer left than the
    // level by now.
    tower->star -= std::min(war.level, tower->star);
    if (war.level == 0) war.buff = std::min(war.buff + 1, 15);

    GuildWarRank& own = ownRank(session);
    own.star += war.level;
    own.score += scoreFor(*tower, war.level);
    // Sorting moves the entries, so stars and score must be written through own before this. Ranks
    // are then numbered anew, and equal scores still get different ranks.
    sortByDescending(war.ranks, &GuildWarRank::score);
    for (int rank = 1; GuildWarRank & entry : war.ranks) entry.rank = rank++;

    // Read after the tower has lost its stars, so the total includes this victory.
    const std::string name = Player(session).name(), total = toText(starsWon(war.foe));
    // Level 0 is tested before isRuin, so an attack for no stars on a ruin is not logged as its
    // fall.
    const TextId text = war.level == 0 ? kRuinAttacked : tower->isRuin() ? kRuined : kWon;
    const GuildWarLog entry{session.now(), text, {name, tower->player_name, toText(war.level), "", "", total}};
    for (auto& [type, log] : war.logs) log.push_back(entry);

    Player player(session);
    // From the veteran's initial 1800, the first victory leads to 2050.
    player.set(AttributeDefine::KING_GUILD_BATTLE_SHOP_EXP,
               player.get(AttributeDefine::KING_GUILD_BATTLE_SHOP_EXP) + kShopExp);
    session.send(SC_RED_LIST{{NewInGuildLog, NewInOwnLog}});
    session.send(SC_UPDATE_GUILD_BATTLE_INFO{});
    noteDeed(session, Deed::GuildWarVictory);
    if (war.level == 0) noteDeed(session, Deed::GuildWarRuin);
    // Counts stars, not victories: a win of level 2 adds two.
    if (war.level > 0) noteDeed(session, Deed::GuildWarStar, war.level);
    if (war.level > 0 && tower->isRuin()) noteDeed(session, Deed::GuildWarTower);
}

// Puts the foe's own line-up in place of the planned units, with positions counted from 1.
void planFight(Session&, const CS_BATTLE& request, BattlePlan& plan) {
    const Person foe = personOf(PlayerId(request.target));
    plan.right.player = battlePlayer(foe);
    plan.right.player->server_id = kFoeServer;
    plan.right.units.clear();
    for (int place = 1; const ServerOtherHero& hero : lineUpOf(foe))
        plan.right.units.push_back(fighter(hero.hero_tid, place++, hero.hero_level, hero.hero_star));
    // The row must exist, as the result is used directly.
    plan.award = findRow<ConfigManager::getGuildBattleVsCfg>(kRewardRow)->win_reward;
    // Nothing is undone on a defeat; the challenge was spent in onChallenge.
    plan.onAward = [](Session& session, bool won) {
        if (won) onVictory(session);
    };
}

void sendBoxes(Session& session) {
    const War& war = warOf(session);
    session.send(SC_GET_GUILD_BATTLE_BOX{war.time, GuildWarBoxType::Winner, war.boxes});
}

void openBox(Session& session, const CS_OPEN_GUILD_BATTLE_BOX& request) {
    const Player player(session);
    std::vector<GuildWarBox>& boxes = warOf(session).boxes;
    GuildWarBox* box = findBy(boxes, &GuildWarBox::box_id, request.boxId);
    if (!box || box->state != GuildWarBox::Closed) return session.send(SC_OPEN_GUILD_BATTLE_BOX{BoxIsOpen});
    // The player's id in a box is the only record that he has opened one, and it limits him to one
    // box a war.
    if (findBy(boxes, &GuildWarBox::player_id, player.id())) return session.send(SC_OPEN_GUILD_BATTLE_BOX{HasOpened});
    *box = {box->box_id, GuildWarBox::Opened, player.id(), player.name(), {3}, 100};
    // Pays what was just written into the box, so the list and the payment agree.
    payAward(session, {{box->item_tid, box->item_num}});
    session.send(SC_RED_LIST{{HasNoBoxes}});
    session.send(SC_OPEN_GUILD_BATTLE_BOX{kSuccess});
}

/// For the game master, too: 1 prepares a new war, 2 begins the fight, 3 decides it, and 4 leaves only its boxes.
void setPhase(Session& session, int phase) {
    require(phase >= Prepared && phase <= Closing, "A war has no phase {}.", phase);
    War& war = warOf(session);
    // Any phase can be commanded without a war at hand. Seeding sets the phase to 0, so a war
    // decided at once still counts as won below.
    if (phase == Prepared || !war.isSeeded) beginWar(session, war);
    // The veteran's guild wins its wars.
    if (phase == Decided && war.phase < Decided) noteDeed(session, Deed::GuildWarWon);
    war.phase = phase;
    // A decided war goes on for a day, whose last four hours are its closing.
    constexpr std::array kLasting{2 * kHour, 2 * kHour, 20 * kHour, 3 * kHour};
    // Preparation, fight and decided war last 2, 2 and 20 hours, and goOn then starts over, so a
    // round takes a day. It never enters Closing itself, whose 3 hours lie within the four that
    // the client takes for the closing.
    war.time = session.now() + kLasting.at(phase - 1);
    war.nextAttack = phase == Fighting ? session.now() + kAttackEvery : 0;
    sendState(session);
}

/// The veteran's tower stands firm.
void beAttacked(Session& session) {
    War& war = warOf(session);
    const GuildWarLog entry{
        session.now(), kBeatenBack, {war.foe.at(war.defences % kTowers).player_name, Player(session).name()}};
    for (auto& [type, log] : war.logs) log.push_back(entry);
    // The count also picks the attacker above, so each attack comes from the next foe, wrapping
    // round after sixteen. onMemberInfo then lists one more attack beaten back.
    ++war.defences;
    war.nextAttack = session.now() + kAttackEvery;
    session.send(SC_RED_LIST{{NewInGuildLog, NewInOwnLog}});
    noteDeed(session, Deed::GuildWarDefence);
}

/// Small guilds fight none.
bool fightsWars(Session& session) {
    // The number is the row of the parameter, not the level.
    constexpr ParamId<int> kNeededLevel{189};
    return isInGuild(session) && Player(session).get(AttributeDefine::KING_GUILD_LVL) >= paramValue(kNeededLevel);
}

// Takes at most one step a heartbeat. The change of phase goes before the attack, so a fight of
// 120 minutes sees no more than seven attacks: the eighth cannot fall before the end.
void goOn(Session& session) {
    if (!fightsWars(session)) return;
    const War& war = warOf(session);
    if (!war.isSeeded) return setPhase(session, Prepared);
    // The client tells the closing from the decided war by itself.
    if (isOver(session.now(), war.time)) return setPhase(session, war.phase < Decided ? war.phase + 1 : Prepared);
    if (isOver(session.now(), war.nextAttack)) beAttacked(session);
}

}  // namespace

// The war is left unseeded, so the next heartbeat prepares a new one if the player's guild still
// qualifies.
void forgetGuildWar(Session& session) {
    warOf(session) = {};
    sendState(session);
}

void registerGuildWar(Script& script) {
    script.onCommand(
        "guild_war", "Guild",
        {{"Prepare a new war", "1"}, {"Begin the fight", "2"}, {"Decide the war", "3"}, {"Close the war", "4"}},
        [](Session& session, const CommandWords& words) { setPhase(session, words.number(0)); });
    script.onEnter([](Session& session) {
        if (!fightsWars(session)) return;
        Player player(session);
        const bool isVeteran = session.account().kind == AccountKind::Veteran;
        // The initial experience keeps a veteran from being set up twice. He starts in the middle
        // of a fight, while others wait for the heartbeat, which starts with the preparation.
        // setPhase sends the state itself.
        if (warOf(session).isSeeded) {
            sendState(session);
        } else if (isVeteran && player.get(AttributeDefine::KING_GUILD_BATTLE_SHOP_EXP) == 0) {
            player.set(AttributeDefine::KING_GUILD_BATTLE_SHOP_EXP, kShopExpSoFar);
            setPhase(session, Fighting);
        }
        session.answerFromData(CS_SHOP_INFO{SHOP_TYPE::GuildWarShop});
    });
    script.onHeartbeat(&goOn);
    script.on<CS_GET_GUILD_BATTLE_INFO>([](Session& session, const auto&) { sendInfo(session); });
    script.on<CS_GET_GUILD_BATTLE_MATCH_LIST>([](Session& session, const auto&) { onMatches(session); });
    script.on<CS_GET_FOE_GUILD_BATTLE_INFO>(&onFoeInfo);
    script.on<CS_GET_MY_GUILD_BATTLE_INFO>(&onMemberInfo);
    script.on<CS_CHALLENGE_FOE_GUILD>(&onChallenge);
    script.on<CS_GET_GUILD_BATTLE_RANK>(
        [](Session& session, const auto&) { session.send(SC_GET_GUILD_BATTLE_RANK{warOf(session).ranks}); });
    script.on<CS_GET_GUILD_BATTLE_LOG>([](Session& session, const CS_GET_GUILD_BATTLE_LOG& request) {
        // Indexing adds an empty log for a type not there yet, so a request before seeding gets an
        // empty list.
        session.send(SC_GET_GUILD_BATTLE_LOG{request.type, warOf(session).logs[request.type]});
    });
    script.on<CS_GET_GUILD_BATTLE_BOX>([](Session& session, const auto&) { sendBoxes(session); });
    script.on<CS_OPEN_GUILD_BATTLE_BOX>(&openBox);
    onBattle(script, BATTLE_TYPE::GuildWar, &planFight);
}

}  // namespace standin
