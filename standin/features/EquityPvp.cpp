/*
 * Matches the player against sample opponents and files finished battles for a score that decides
 * the dan. search spends a challenge or a rematch and leaves an opponent in the session's Contest;
 * attack takes that opponent, has fight record the battles, pays, and then moves the score through
 * changeScore. The dan is worked out from the score by danOf whenever it is needed, and sets the
 * number of teams and the stars of the heroes. Whatever depends on the dan of a battle must
 * therefore run before changeScore.
 */
#include "base/Ranges.h"
#include "package/equitypvp/EquityPVPProtocol.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/video/VideoProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Kept.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "standin/features/Video.h"

// The fair-rule contest: opponents of the player's score, battles between template heroes, and the ladder of dans.

namespace standin {
namespace {

using EquityPVPDefine::MatchType;

constexpr int kChallenges = 3, kRematches = 2, kCandidates = 5;
/// The result of an answer that nobody has bought.
constexpr int kCountsOnly = 2;
/// By VIP level, the purchases of a day; and the price of each.
constexpr ParamId<std::vector<TypeValue>> kPurchases{484};
// Indexed by the purchases already made today.
constexpr ParamId<std::vector<Amount>> kPrices{485};
// A score of 1580 becomes 1605 after a victory and 1565 after a defeat.
constexpr Amount kGain = 25, kLoss = 15;
constexpr int kRankInPercent = 12, kFirstRank = 640;
// Indexed by team, so a dan may have at most three teams.
constexpr std::array kAttack{Formation_Type::EquityPvpAtk1, Formation_Type::EquityPvpAtk2,
                             Formation_Type::EquityPvpAtk3};

struct Contest {
    Amount score = 1580;
    int challenges = kChallenges, bought = 0, rematches = 0;
    // Dans 2 and 3 are already claimed, so with a best dan of 4 one award waits.
    std::set<int> claimed{2, 3};
    int bestDan = 4;
    /// The place of the present opponent among `people()`.
    std::optional<std::size_t> opponent;
    // searches shifts the choice of candidates; battles numbers the filed battles and tells
    // prepare that it has run.
    int searches = 0, battles = 0;
    std::vector<EquityBattleRecord> records;
    // A set, so a hero used in several battles of the day counts once.
    std::set<HeroId> fielded;
    SC_GET_ALL_PEOPLE_COMPETITION_STATE season;
};

Contest& contestOf(Session& session) {
    return session.state<Contest>();
}

EquityDanCfg danOf(Amount score) {
    EquityDanCfg found;
    // Takes the last row whose threshold the score has reached, which needs rows in rising order.
    // The first row is taken regardless, so a score below all thresholds still has a dan.
    for (const auto& [id, row] : allRows<ConfigManager::getEquityPvpCfg>())
        if (found.id == 0 || row.dan_exp <= score) {
            found = row;
            found.id = id;
        }
    return found;
}

DanAwardState awardStateOf(const Contest& contest, int dan) {
    if (contest.claimed.contains(dan)) return DanAwardState::Claimed;
    // Uses the best dan, so falling back does not lose an award. Dan 1 reports NotReached, having
    // nothing to claim.
    return dan > 1 && dan <= contest.bestDan ? DanAwardState::Claimable : DanAwardState::NotReached;
}

int purchasesLeft(Session& session) {
    const auto level = static_cast<int>(Player(session).get(AttributeDefine::KING_VIP_LEVEL));
    const std::vector<TypeValue> allowances = paramValue(kPurchases);
    const TypeValue* allowance = findBy(allowances, &TypeValue::type, level);
    // A VIP level without a row allows none. The bound keeps the answer from going negative when
    // more was bought than the level allows.
    return allowance ? std::max(static_cast<int>(allowance->value) - contestOf(session).bought, 0) : 0;
}

void sendCounts(Session& session, int result) {
    session.send(SC_PEOPLE_COMPETITION_BUY_COUNT{contestOf(session).challenges, purchasesLeft(session), result});
}

int playersIn(int dan) {
    // Integer division: dan 1 has 4000 players, dan 2 has 1000, dan 3 has 444. The dan must not be
    // 0.
    return 4000 / (dan * dan);
}

void sendInfo(Session& session) {
    const Contest& contest = contestOf(session);
    SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO info{.dan = danOf(contest.score).id,
                                                   .score = contest.score,
                                                   .challengeCount = contest.challenges,
                                                   .buyCount = purchasesLeft(session),
                                                   .isShowBuff = 1};
    for (const auto& [dan, row] : allRows<ConfigManager::getEquityPvpCfg>())
        info.dans.push_back({dan, playersIn(dan), awardStateOf(contest, dan)});
    session.send(info);
}

void changeScore(Session& session, Amount change) {
    Contest& contest = contestOf(session);
    contest.score += change;
    const int dan = danOf(contest.score).id;
    // The best dan can rise but not fall, so a defeat lowers just the current one.
    contest.bestDan = std::max(contest.bestDan, dan);
    session.send(SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO{dan, contest.score, {{dan, awardStateOf(contest, dan)}}, 1});
}

void sendPlayers(Session& session, const CS_GET_ALL_PEOPLE_COMPETITION_DAN_INFO& request) {
    const Contest& contest = contestOf(session);
    const EquityDanCfg* dan = findRow<ConfigManager::getEquityPvpCfg>(request.dan);
    if (!dan) return;
    SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO answer{request.dan, playersIn(request.dan)};
    const Player own(session);
    if (danOf(contest.score).id == request.dan)
        answer.players.push_back({.pid = own.id(), .name = own.name(), .lv = own.level(), .score = contest.score});
    constexpr int kShown = 10;
    for (int place = 0; place < kShown; ++place) {
        // Starts at person 7 for dan 2 and goes on in steps of five, wrapped to the list. Dans up
        // to 9 keep the sum from going negative before it meets the unsigned size.
        const Person& player = people()[(place * 5 + 9 - request.dan) % people().size()];
        // Sample scores lie 70 down to 7 points above the dan's threshold.
        answer.players.push_back({player.id, player.name, player.frame, player.sex, player.vip, player.level,
                                  player.head, dan->dan_exp + Amount{7} * (kShown - place)});
    }
    sortByDescending(answer.players, &EquityDanPlayer::score);
    session.send(answer);
}

// Matches.

Columns<EquityHero> heroesOf(const Person& player, int team, int star) {
    constexpr std::array kCells{2, 4, 5, 6, 8, 11};
    Columns<EquityHero> heroes;
    // Shifting by the team gives each team another leading hero: team 1 puts the second hero in
    // cell 2. The list wraps, so a person with fewer than six heroes repeats some; at least one
    // hero is needed.
    for (std::size_t place = 0; place < kCells.size(); ++place)
        heroes.push_back(
            {player.heroes.at((place + team) % player.heroes.size()), highestLevel(star), star, 0, kCells[place]});
    return heroes;
}

Amount powerOf(const Contest& contest, int team) {
    // Both sides get this same power. With 10 stars the teams have 520000, 511000 and 502000.
    return danOf(contest.score).hero_star * 52'000 - 9'000 * team;
}

void sendMatch(Session& session) {
    Contest& contest = contestOf(session);
    const EquityDanCfg dan = danOf(contest.score);
    SC_ALL_PEOPLE_COMPETITION_MATCH match{
        .result = kSuccess, .count = contest.rematches, .enemyScore = contest.score - 12};
    for (int i = 0; i < kCandidates; ++i) {
        // Each turn overwrites the opponent, so the last candidate remains. The first search
        // offers persons 0 to 4 and leaves 4, the second 3 to 7 and leaves 7.
        contest.opponent = (contest.searches * 3 + i) % people().size();
        const Person& player = people()[*contest.opponent];
        match.candidates.push_back({player.id, player.name, player.frame, player.level, player.head, 1 + i});
    }
    ++contest.searches;
    const Person& enemy = people()[*contest.opponent];
    match.enemyid = enemy.id;
    const auto teamOfEnemy = [&](int team, Amount& power, int& formation, Columns<EquityHero>& heroes) {
        // Teams the dan does not have keep the packet's defaults.
        if (team >= dan.team_num) return;
        power = powerOf(contest, team);
        formation = 1 + team;
        heroes = heroesOf(enemy, team, dan.hero_star);
    };
    teamOfEnemy(0, match.power1, match.type1, match.heroes1);
    teamOfEnemy(1, match.power2, match.type2, match.heroes2);
    teamOfEnemy(2, match.power3, match.type3, match.heroes3);
    session.send(match);
}

void search(Session& session, const CS_ALL_PEOPLE_COMPETITION_MATCH& request) {
    Contest& contest = contestOf(session);
    int& left = request.matchType == MatchType::New ? contest.challenges : contest.rematches;
    if (left == 0) return session.send(SC_ALL_PEOPLE_COMPETITION_MATCH{});
    --left;
    // A new opponent brings two rematches; a rematch search uses one up.
    if (request.matchType == MatchType::New) contest.rematches = kRematches;
    sendCounts(session, kCountsOnly);
    sendMatch(session);
}

// Battles.

std::vector<BattleElement> fightersOfTeam(Session& session, Formation_Type type, int star) {
    return mapped(findLineUp(session, type).list, [star](const FormationEntry& entry) {
        // The hero ids of these line-ups are read as numbers of template heroes, so the id itself
        // gives the tid; one that is not a number gives 0.
        return fighter(parseInt(entry.hero_id.value).value_or(0), entry.position, highestLevel(star), star);
    });
}

/// Files the battle with a fight for each team; the loser of three takes one.
VideoVsRecord fight(Session& session, const Person& enemy, bool isWon, bool attacks) {
    // isWon is seen from the player, whichever side he is on. The score is read here but not
    // changed; that is left to the caller.
    Contest& contest = contestOf(session);
    const EquityDanCfg dan = danOf(contest.score);
    // Steps of ten leave room for the teams: the first battle is 680010 and its team fights are
    // 680011 to 680013.
    const int number = 680'000 + 10 * ++contest.battles;
    const Player own(session);
    BattlePlayerInfo self = ownPlayer(session);
    BattlePlayerInfo other = battlePlayer(enemy);
    self.power = other.power = powerOf(contest, 0);
    // The attacker stands on the left. A defence that is lost gives false == false, so the left
    // wins.
    const bool leftWins = isWon == attacks;
    const Amount after = contest.score + (isWon ? kGain : -kLoss);
    VideoVsRecord match{.battle_number = BattleId(std::to_string(number)),
                        .type = BattleListType::EquityPvp,
                        .win_side = leftWins ? BATTLE_LEFT : BATTLE_RIGHT,
                        .timestamp = session.now(),
                        .data_list = {contest.score, after, kFirstRank - contest.battles},
                        .atk_player = {memberOf(attacks ? self : other)},
                        .def_player = {memberOf(attacks ? other : self)}};
    for (int team = 0; team < dan.team_num; ++team) {
        const BattleId id(std::to_string(number + 1 + team));
        self.power = other.power = powerOf(contest, team);
        BattleTeam left{self, fightersOfTeam(session, kAttack.at(team), dan.hero_star)};
        BattleTeam right{other, mapped(heroesOf(enemy, team, dan.hero_star), [](const EquityHero& hero) {
                             return fighter(hero.tid, hero.pos, hero.lv, hero.star);
                         })};
        if (!attacks) std::swap(left, right);
        // With three teams the loser wins the second fight, making it two to one; with fewer, the
        // winner takes all.
        const bool takesOne = dan.team_num == 3 && team == 1;
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::EquityPvp,
                      .left = std::move(left),
                      .right = std::move(right),
                      .leftWins = takesOne ? !leftWins : leftWins});
        match.video_id_list.push_back(id);
    }
    fileMatch(session, match);

    // The enemy's change mirrors the player's: after a victory at 1580 he falls from 1568 to 1553,
    // after a defeat he rises to 1593.
    const Amount enemyBefore = contest.score - 12, enemyAfter = enemyBefore + (isWon ? -kLoss : kGain);
    const std::string ownName = "[S1]" + own.name(), enemyName = fmt::format("[S{}]{}", enemy.server, enemy.name);
    // Filled as if the player attacked. The score change fields take the score after the battle,
    // not the difference.
    EquityBattleRecord record{.win_side = match.win_side,
                              .battle_id = match.battle_number,
                              .timestamp = match.timestamp,
                              .atkId = own.id(),
                              .atkName = ownName,
                              .atkLv = own.level(),
                              .atkFight = powerOf(contest, 0),
                              .atkScore = contest.score,
                              .atkScoreChange = after,
                              .isShowBuff = 1,
                              .defName = enemyName,
                              .defHeadFrame = enemy.frame,
                              .defLv = enemy.level,
                              .defheadId = enemy.head,
                              .defFight = powerOf(contest, 0),
                              .defScore = enemyBefore,
                              .defScoreChange = enemyAfter};
    // Turns the sides round for a defence. win_side stays, as it was worked out for the real sides
    // already.
    if (!attacks) {
        record.atkId = enemy.id;
        std::swap(record.atkName, record.defName);
        std::swap(record.atkHeadFrame, record.defHeadFrame);
        std::swap(record.atkLv, record.defLv);
        std::swap(record.atkheadId, record.defheadId);
        std::swap(record.atkFight, record.defFight);
        std::swap(record.atkScore, record.defScore);
        std::swap(record.atkScoreChange, record.defScoreChange);
    }
    contest.records.push_back(record);
    return match;
}

void attack(Session& session, const CS_BATTLE&, BattlePlan& plan) {
    // Refused from the start, because the battle is settled here and its result goes out as a
    // video message rather than through the plan.
    plan.isRefused = true;
    Contest& contest = contestOf(session);
    if (!contest.opponent) return;
    // Clears the opponent while reading him, so one search allows one attack.
    const Person& enemy = people()[*std::exchange(contest.opponent, std::nullopt)];
    const bool isWon = leftWins(session);
    const VideoVsRecord match = fight(session, enemy, isWon, true);
    const ItemCounts awards = isWon ? ItemCounts{{3, 30}, {1, 40000}} : ItemCounts{{1, 10000}};
    giveItems(session, awards);
    if (isWon) noteDeed(session, Deed::ContestVictory);
    // Runs before changeScore, which may alter the dan and with it the number of teams.
    for (int team = 0; team < danOf(contest.score).team_num; ++team)
        for (const FormationEntry& entry : findLineUp(session, kAttack.at(team)).list)
            contest.fielded.insert(entry.hero_id);
    noteDeed(session, Deed::ContestHeroes, std::ssize(contest.fielded));
    changeScore(session, isWon ? kGain : -kLoss);
    session.send(SC_GET_PVP_VIDEO{BattleListType::EquityPvp, 0, {match}, awards});
}

/// Another player attacks the defence teams, and wins.
void beAttacked(Session& session, const CommandWords&) {
    // Copied, as changeScore alters the score before the last message needs it.
    const Amount before = contestOf(session).score;
    fight(session, people()[contestOf(session).battles % people().size()], false, false);
    changeScore(session, -kLoss);
    session.send(SC_PLAYER_PEOPLE_COMPETITION_BATTLE_RED{});
    session.send(SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE{before - kLoss, before});
}

/// The sample player has attack teams, and none for the defence. He was attacked while he was away.
void prepare(Session& session) {
    // The fights below raise battles, so a second entry changes nothing.
    if (contestOf(session).battles > 0) return;
    putLineUp(session, kAttack[0], {{2, 30501}, {4, 30509}, {5, 30508}, {6, 30506}, {8, 40502}, {11, 30510}});
    putLineUp(session, kAttack[1], {{2, 20501}, {4, 50509}, {5, 20507}, {6, 20510}, {8, 10501}});
    fight(session, people()[7], true, true);
    fight(session, people()[12], false, false);
    std::int64_t hoursAgo = 8;
    // The step is taken before use: the first record goes back 5 hours, the second 2.
    for (EquityBattleRecord& record : contestOf(session).records) record.timestamp -= (hoursAgo -= 3) * kHour;
}

// Awards and purchases.

/// Which of a dan's sets of awards the season has, counted from 1. The other dans have the first.
Columns<EquityDanAwardIndex> awardSets() {
    return {{3, 2}, {6, 2}};
}

int setOf(int dan) {
    const auto sets = awardSets();
    const EquityDanAwardIndex* set = findBy(sets, &EquityDanAwardIndex::dan, dan);
    // Dan 3 has set 2, dan 4 falls back to set 1.
    return set ? set->awardIndex : 1;
}

void claimDanAward(Session& session, const CS_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD& request) {
    Contest& contest = contestOf(session);
    const bool isClaimable = awardStateOf(contest, request.dan) == DanAwardState::Claimable;
    if (isClaimable) {
        // Marked before paying, so a repeated request is no longer claimable. Sets count from 1
        // and the table from 0, hence the minus one.
        contest.claimed.insert(request.dan);
        payAward(session,
                 findRow<ConfigManager::getEquityPvpCfg>(request.dan)->first_reward.at(setOf(request.dan) - 1).awards);
    }
    session.send(SC_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD{isClaimable ? kSuccess : 0, request.dan});
}

void buyChallenge(Session& session, const CS_PEOPLE_COMPETITION_BUY_COUNT&) {
    Contest& contest = contestOf(session);
    const std::vector<Amount> prices = paramValue(kPrices);
    // Prices are read with the count before this purchase, so the first uses index 0. takeCost
    // runs only while purchases are left.
    const bool isBought = purchasesLeft(session) > 0 && takeCost(session, {{kDiamondTid, at(prices, contest.bought)}});
    if (isBought) {
        ++contest.bought;
        ++contest.challenges;
    }
    sendCounts(session, isBought ? kSuccess : 0);
}

/// The season pays by mail, and the next begins.
void endSeason(Session& session) {
    SC_GET_ALL_PEOPLE_COMPETITION_STATE& season = contestOf(session).season;
    // Checked on the heartbeat; moving endTime four weeks past now is what stops the mail from
    // being sent again.
    if (!isOver(session.now(), season.endTime)) return;
    sendMail(session, "The season of the contest",
             fmt::format("My lord, you were among the best {} percent.", kRankInPercent),
             bandOf<ConfigManager::getEquityPvpAwardCfg>(kRankInPercent)->award);
    season.endTime = session.now() + 4 * kWeek;
    session.send(season);
}

void beginDay(Session& session) {
    Contest& contest = contestOf(session);
    contest.challenges = kChallenges;
    contest.bought = 0;
    // Rematches, score and opponent carry over to the new day.
    contest.fielded.clear();
    if (session.account().season == Season::Contests) sendCounts(session, kCountsOnly);
}

}  // namespace

void registerEquityPvp(Script& script) {
    script.onEnter(Season::Contests, &prepare);
    keep(script, &Contest::season);
    onNewDay<&beginDay>(script);
    script.onHeartbeat(&endSeason);
    script.on<CS_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO>(
        [](Session& session, const CS_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO&) { sendInfo(session); });
    script.on<CS_GET_ALL_PEOPLE_COMPETITION_DAN_INFO>(&sendPlayers);
    script.on<CS_ALL_PEOPLE_COMPETITION_MATCH>(&search);
    onBattle(script, BATTLE_TYPE::EquityPvp, &attack);
    script.on<CS_PLAYER_ALL_PEOPLE_COMPETITION_LOG>([](Session& session, const CS_PLAYER_ALL_PEOPLE_COMPETITION_LOG&) {
        session.send(SC_PLAYER_ALL_PEOPLE_COMPETITION_LOG{contestOf(session).records});
    });
    script.on<CS_GET_PEOPLE_COMPETITION_VIDEO_DETAILS>(
        [](Session& session, const CS_GET_PEOPLE_COMPETITION_VIDEO_DETAILS& request) {
            sendMatchBattles(session, TeamVideoFunType::EquityPvp, request.battleNum);
        });
    script.on<CS_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD>(&claimDanAward);
    script.on<CS_PEOPLE_COMPETITION_BUY_COUNT>(&buyChallenge);
    script.on<CS_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO>(
        [](Session& session, const CS_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO& request) {
            session.send(SC_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO{request.awardInfoKind, awardSets()});
        });
    script.on<CS_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE>(
        [](Session& session, const CS_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE&) {
            // The same percentage the season's mail names and pays by.
            session.send(SC_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE{kRankInPercent});
        });
    script.onCommand("contest_attack", "Contests", {{"Be attacked by another player"}}, &beAttacked);
}

}  // namespace standin
