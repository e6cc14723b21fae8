/*
 * Runs a player's ranked season as a cycle of searching, fighting and settling on one
 * `RankedSeason` in the session state. `search` picks an opponent, and `planFight` spends a
 * challenge on him and settles the result while it plans the battle. With an empty `series` a
 * match moves the experience; a full dan opens a series, whose matches then decide on the
 * promotion. The handlers for rewards, records, notes and honours work from the same state, which
 * `seasonOf` sets up at first use. A heartbeat closes the season when its time is over.
 */
#include "standin/features/UncommonStep.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/KingUncommonProtocol.h"
#include "package/uncommonstep/UncommonStepProtocol.h"
#include "package/uncommonstep/model/UncommonStepParams.h"
#include "package/video/VideoProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "standin/features/Video.h"

// The regular season: the player's dan, his tries, the opponents whom he meets and the fights with them. The game
// master may lead the season to another phase.

namespace standin {
namespace {

using namespace UncommonStepDefine;

constexpr int kFirstSeason = 3, kArea = 5, kChallenges = 5;
constexpr int kGain = 35, kLoss = 20;
constexpr Amount kScoreGain = 25, kScoreLoss = 15;

// `begin` is 0 until `seasonOf` has started the season. An empty `series` means that matches count
// towards experience. `opponent` is set only between a search and the fight it leads to.
struct RankedSeason {
    int number = kFirstSeason;
    std::int64_t begin = 0;
    int dan = 1, exp = 0, buffer = 0, rank = 0;
    Amount score = 1000;
    std::vector<SeriesMatch> series;
    /// The highest dan so far, and the last whose reward was claimed.
    int best = 1, claimed = 1;
    int challenges = kChallenges, bought = 0;
    SeasonDeeds deeds;
    /// By his place among the people.
    std::optional<int> opponent;
    int searches = 0;
    bool findsNobody = false;
    /// The last of whose notes the player has asked for, or 0 for all of them together.
    int askedNotes = 0;
};

// Starts the season at the first call, so the state should be reached through here. `endSeason`
// goes around it because its check must not start one.
RankedSeason& seasonOf(Session& session) {
    RankedSeason& season = session.state<RankedSeason>();
    if (season.begin > 0) return season;
    // Four days and two hours back puts the account on the fifth day of the season.
    season.begin = session.now() - 4 * kDay - 2 * kHour;
    if (session.account().kind == AccountKind::Veteran) {
        season.dan = season.best = season.claimed = 12;
        season.exp = 210;
        season.buffer = 24;
        season.rank = 37;
        season.score = 2140;
        season.series = {SeriesMatch::Won, SeriesMatch::Awaited, SeriesMatch::Awaited};
        season.deeds = {.fights = 48, .wins = 31, .promotions = 1};
    }
    return season;
}

const DanCfg& danRow(int dan) {
    return *findRow<ConfigManager::getArenaEliteCfg>(dan);
}

void sendSeason(Session& session) {
    const RankedSeason& season = seasonOf(session);
    // Rewards go one dan at a time. With 12 claimed and a best of 14, dan 13 shows as claimable;
    // with a best of 12 it is not reached. Once the last dan of the table is claimed, that one
    // stays on show.
    const bool isLast = season.claimed == allRows<ConfigManager::getArenaEliteCfg>().rbegin()->first;
    const int reward = isLast ? season.claimed : season.claimed + 1;
    session.send(SC_GET_CFDWS_REGULAR_SEASON_INFO{.season = season.number,
                                                  .area = kArea,
                                                  .begin_time = season.begin,
                                                  .end_time = seasonEnd(session),
                                                  .dan = season.dan,
                                                  .dan_exp = season.exp,
                                                  .buffer_exp = season.buffer,
                                                  .reward_dan = reward,
                                                  .reward_state = isLast                  ? DanRewardState::Claimed
                                                                  : season.best >= reward ? DanRewardState::Claimable
                                                                                          : DanRewardState::NotReached,
                                                  .challenge_count = season.challenges,
                                                  .buy_count = season.bought,
                                                  .rank = season.rank,
                                                  .promotion_list = season.series});
}

// Tries and opponents.

bool buyChallenge(Session& session) {
    RankedSeason& season = seasonOf(session);
    const std::vector<int> prices = paramValue(SeasonParam::kPrices);
    // The price goes by what was bought before: the third purchase takes `prices[2]`. Without a
    // price nothing is taken, and the answer carries 0.
    const int* price = tryAt(prices, season.bought);
    const bool isBought = price && takeCost(session, {{kDiamondTid, *price}});
    if (isBought) {
        ++season.bought;
        ++season.challenges;
    }
    session.send(SC_CFDWS_BUY_COUNT{season.challenges, season.bought, isBought ? kSuccess : 0});
    return isBought;
}

MatchedPlayer playerOf(const Person& person, int dan) {
    return {.player_name = person.name,
            .player_server_id = person.server,
            .player_sex = person.sex,
            .dan = dan,
            .player_fight = person.power,
            .formation = formationOf(person),
            .player_image = person.avatar,
            .deploy = deployOf(person)};
}

void search(Session& session, const CS_CFDWS_REGULAR_SEASON_MATCH&) {
    RankedSeason& season = seasonOf(session);
    // The former opponent goes first, so a fight after a failed search is refused.
    season.opponent.reset();
    // A forced failure is used up here and tested first, so it buys nothing. Otherwise a player
    // without challenges buys one on the way, and the search fails only if he can't.
    if (std::exchange(season.findsNobody, false) || (season.challenges == 0 && !buyChallenge(session)))
        return session.send(SC_CFDWS_REGULAR_SEASON_MATCH{{}, kNobodyFound});
    // Walks through the people in steps of seven, 9, 16, 23 and so on, wrapping at the end. The
    // dan plays no part in the choice.
    season.opponent = static_cast<int>((9 + 7 * season.searches++) % people().size());
    session.send(SC_CFDWS_REGULAR_SEASON_MATCH{{playerOf(people().at(*season.opponent), season.dan)}, 0});
}

// Fights.

/// Gives the series as it stood after the match, also when that has ended it.
std::vector<SeriesMatch> settleSeries(RankedSeason& season, bool won) {
    const DanCfg& dan = danRow(season.dan);
    const auto next = std::ranges::find(season.series, SeriesMatch::Awaited);
    if (next != season.series.end()) *next = won ? SeriesMatch::Won : SeriesMatch::Lost;
    // Copied before the series may be cleared, since `settle` reports these marks.
    const auto marks = season.series;
    // With three matches and two wins needed, the second win promotes at once. The second loss
    // ends the series, as two wins are then out of reach.
    if (std::ranges::count(marks, SeriesMatch::Won) >= dan.promotion_win_count) {
        season.dan = dan.next_id;
        season.best = std::max(season.best, season.dan);
        season.exp = 0;
        season.series.clear();
    } else if (std::ranges::count(marks, SeriesMatch::Lost) > dan.promotion_count - dan.promotion_win_count) {
        // Two thirds, rounded down: of 100 it leaves 66, and one win at 35 opens a new series.
        season.exp = dan.dan_exp * 2 / 3;
        season.series.clear();
    }
    return marks;
}

void settleExp(RankedSeason& season, bool won) {
    const DanCfg& dan = danRow(season.dan);
    if (won) {
        season.exp += kGain;
        // The new entries are value-initialized, which has to mean `Awaited` for `settleSeries` to
        // find them. A dan without `next_id` opens no series, and its experience goes on growing.
        if (season.exp >= dan.dan_exp && dan.next_id) season.series.resize(dan.promotion_count);
        return;
    }
    // The buffer takes the loss first. From 24 it drops to 4 and the experience is untouched; the
    // next loss takes those 4 and then 16 of the experience.
    const int fromBuffer = std::min(season.buffer, kLoss);
    season.buffer -= fromBuffer;
    season.exp -= kLoss - fromBuffer;
    if (season.exp >= 0) return;
    // Below 0 the player falls one dan and starts with half of what the lower one asks for, or
    // with 0 in dan 1. `best` stays, so rewards he has reached can still be claimed.
    if (season.dan > 1) --season.dan;
    season.exp = season.dan > 1 ? danRow(season.dan).dan_exp / 2 : 0;
}

std::vector<TypeValue> settle(RankedSeason& season, bool won) {
    const RankedSeason before = season;
    std::vector<SeriesMatch> marks;
    // Goes by the series as it stood before. The match that opens one is still an ordinary match
    // and reports no marks.
    if (season.series.empty())
        settleExp(season, won);
    else
        marks = settleSeries(season, won);
    ++season.deeds.fights;
    season.deeds.wins += won;
    season.deeds.promotions += !marks.empty() && season.dan > before.dan;
    // Score and rank move in series matches, too. From rank 37 a win leads to 35 and a loss to 38,
    // and no rank is better than 1.
    season.score += won ? kScoreGain : -kScoreLoss;
    season.rank = std::max(season.rank + (won ? -2 : 1), 1);

    using enum DAN_RESULT_KEY;
    std::vector<TypeValue> values;
    const auto add = [&values](DAN_RESULT_KEY key, Amount value) { values.push_back({static_cast<int>(key), value}); };
    add(Exp, season.exp);
    add(BufferExp, season.buffer);
    add(ScoreBefore, before.score);
    add(ScoreAfter, season.score);
    add(RankBefore, before.rank);
    add(RankAfter, season.rank);
    add(DanBefore, before.dan);
    add(DanAfter, season.dan);
    for (std::size_t match = 0; match < marks.size(); ++match)
        values.push_back({static_cast<int>(FirstMatch) + static_cast<int>(match), static_cast<Amount>(marks[match])});
    return values;
}

/// The player at that place of the others, with the rank that leaves room for the own one.
BattleTeam rivalAt(const RankedSeason& season, int place) {
    // Places count from 0 and ranks from 1. With an own rank of 37, place 35 has rank 36, and
    // place 36 moves on to 38.
    const int rank = place + 1;
    return teamOf(people().at(place), rank < season.rank ? rank : rank + 1);
}

/// The profile names the dan, too.
void showDan(Session& session) {
    Player(session).set(AttributeDefine::KING_DUANWEI, seasonOf(session).dan);
}

void planFight(Session& session, const CS_BATTLE&, BattlePlan& plan) {
    RankedSeason& season = seasonOf(session);
    plan.isRefused = !season.opponent || season.challenges <= 0;
    if (plan.isRefused) return;
    --season.challenges;
    session.send(SC_CFDWS_BUY_COUNT{season.challenges, season.bought, kSuccess});
    // Says whether the match belongs to a series.
    plan.dataList = {Json(!season.series.empty())};
    // The series flag above is read first, since settling may open or clear the series.
    plan.attrs = settle(season, leftWins(session, plan.leftWins));
    // Comes after settling, so that the rival's rank makes room for the new own one. The opponent
    // is taken out, so the next fight needs another search.
    plan.right = rivalAt(season, *std::exchange(season.opponent, std::nullopt));
    showDan(session);
    countBelongings(session);
    sendDanCourse(session);
    plan.award = {{27, 120}, {1, 15000}};
    plan.consolation = {{27, 40}};
}

void claimReward(Session& session, const CS_GET_CFDWS_REWARD&) {
    RankedSeason& season = seasonOf(session);
    // Pays one dan for each request: with 12 claimed and a best of 14, this one pays 13 and the
    // next pays 14.
    const bool isClaimable = season.best > season.claimed;
    if (isClaimable) payAward(session, danRow(++season.claimed).first_reward);
    session.send(SC_GET_CFDWS_REWARD{isClaimable ? kSuccess : 0});
    sendSeason(session);
}

// Records.

constexpr int kOwnList = 1;

/// What was fought before the player first looks. The data say whether a match belongs to a series, and how many hours
/// ago it was.
void recordPast(Session& session) {
    constexpr int kPast = 4;
    const Player own(session);
    for (int number = 0; number < kPast; ++number) {
        // The first two are the player's own battles, the others are between strangers. The left
        // places start at 14 and the right ones at 0, so nobody meets himself. They lie 3, 8, 13
        // and 18 hours back.
        const bool isOwn = number < 2;
        const BattleId id(fmt::format("{}{}", 750'000 + number, own.id()));
        // The id is built the same way at each call, so asking again records nothing twice.
        if (recordedBattles(session).contains(id)) continue;
        BattlePlan plan{.type = BATTLE_TYPE::UncommonStep,
                        .left = rivalAt(seasonOf(session), 14 + 3 * number),
                        .right = rivalAt(seasonOf(session), number),
                        .leftWins = number != 1,
                        .dataList = {Json(number % 2 == 1), Json(5 * number + 3)}};
        if (isOwn) plan.left = ownTeam(session, Formation_Type::Stage, seasonOf(session).rank);
        recordBattle(session, id, std::move(plan));
    }
}

VideoVsRecord matchOf(const SC_BATTLE& battle, int dan) {
    const auto member = [dan](const BattlePlayerInfo& player) {
        VideoVsPlayer result = memberOf(player);
        result.player_dan = dan;
        result.player_rank = player.rank;
        return result;
    };
    const bool isOfSeries = !battle.dataList.empty() && battle.dataList.front() == Json(true);
    // A battle from `planFight` carries the series flag alone and keeps its start time. Those of
    // `recordPast` are moved back by their second value.
    const std::int64_t hoursAgo = battle.dataList.size() > 1 ? fromJson<std::int64_t>(battle.dataList[1]) : 0;
    return {.battle_number = battle.battleId,
            .type = isOfSeries ? BattleListType{} : BattleListType::UncommonStep,
            .video_id_list = {battle.battleId},
            .win_side = battle.result == 1 ? BATTLE_LEFT : BATTLE_RIGHT,
            .timestamp = battle.battleStartTime - hoursAgo * kHour,
            .atk_player = {member(battle.attack_player_info.value_or(BattlePlayerInfo{}))},
            .def_player = {member(battle.def_player_info.value_or(BattlePlayerInfo{}))}};
}

bool sendMatches(Session& session, const CS_GET_PVP_VIDEO& request) {
    // False says that the request was not answered here, as for the other lists.
    if (request.listType != BattleListType::UncommonStep) return false;
    recordPast(session);
    const PlayerId own = Player(session).id();
    SC_GET_PVP_VIDEO answer{request.listType, 1};
    for (const auto& [id, battle] : recordedBattles(session)) {
        // The player's own battles are those in which he attacks. Any `param` but `kOwnList` gives
        // the rest.
        const bool isOwn = battle.attack_player_info && battle.attack_player_info->player_id == own;
        if (battle.battleType == BATTLE_TYPE::UncommonStep && isOwn == (request.param == kOwnList))
            answer.matches.push_back(matchOf(battle, seasonOf(session).dan));
    }
    sortByDescending(answer.matches, &VideoVsRecord::timestamp);
    session.send(answer);
    return true;
}

void sendBattles(Session& session, const CS_GET_CFDWS_VIDEO_DETAILS& request) {
    SC_VIDEO_LIST answer{.funType = TeamVideoFunType::Uncommon};
    if (const SC_BATTLE* battle = findValue(recordedBattles(session), request.battle_number))
        answer.videoList = {videoOf(*battle)};
    session.send(answer);
}

/// The data file knows the past.
void bringUpToDate(Session& session, SC_GET_CFDWS_SEASON_NOTES_INFO& notes) {
    const RankedSeason& season = seasonOf(session);
    // Notes of another season go out as the data have them. For the running one or for 0, the
    // history values can only rise: a best of 12 leaves a recorded 15 as it is.
    if (season.askedNotes != 0 && season.askedNotes != season.number) return;
    notes.dan = season.dan;
    notes.dan_history = std::max(notes.dan_history, season.best);
    notes.score = static_cast<int>(season.score);
    notes.score_history = std::max(notes.score_history, notes.score);
    notes.normal_win_count = std::max(notes.normal_win_count, season.deeds.wins);
}

// The best of the past seasons, zone by zone.

void sendHonours(Session& session, const CS_GET_CFDWS_GROUP_RANK_INFO& request) {
    constexpr int kHonoured = 6;
    SC_GET_CFDWS_GROUP_RANK_INFO answer{.group_id = request.group_id};
    // The running season is left out: in season 3 the list holds 1 and 2.
    for (int season = 1; season < seasonOf(session).number; ++season) {
        ZoneSeason& past = answer.list.emplace_back(ZoneSeason{.season = season});
        for (int place = 0; place < kHonoured; ++place) {
            // Zone and season shift the start: zone 2 in season 1 begins at 10 + 11 = 21 and takes
            // six people in a row, wrapping at the end.
            const Person& person = people().at((5 * request.group_id + 11 * season + place) % people().size());
            past.rank_list.push_back(
                {.player_name = person.name, .player_fight = person.power, .player_head = person.avatar});
        }
        sortByDescending(past.rank_list, &ZoneHonour::player_fight);
    }
    session.send(answer);
}

// The phases, as the game master calls them.

void setDay(Session& session, int day) {
    // The hour puts the clock inside the wanted day: for day 5 the season began 4 days and 1 hour
    // ago. On the last day 23 hours remain, so `endSeason` does not close it at once.
    seasonOf(session).begin = session.now() - (day - 1) * kDay - kHour;
    sendSeason(session);
    sendKingInfo(session);
}

void command(Session& session, const CommandWords& words) {
    const std::string& word = words.text(0);
    RankedSeason& season = seasonOf(session);
    if (word == "nobody") {
        season.findsNobody = true;
    } else if (word == "tired") {
        season.challenges = 0;
        sendSeason(session);
        tireKing(session);
    } else if (word == "next") {
        nextKnockoutStage(session);
    } else if (word == "knockout") {
        setDay(session, SEASON_TOTAL_DAY);
        enterKnockoutRound(session, words.number(1, 1));
    } else {
        // Any other word is read as the number of a day, such as the "12" offered below.
        setDay(session, words.number(0));
    }
}

void enter(Session& session) {
    if (session.account().kind != AccountKind::Veteran) return;
    // The last two tests run in this order so that `announceKnockout` is asked only for a contests
    // account. The day is set before the messages below, which then carry the new dates.
    if (session.account().season == Season::Contests && announceKnockout(session)) setDay(session, SEASON_TOTAL_DAY);
    sendSeason(session);
    showDan(session);
    sendKingInfo(session);
    resumeKnockout(session);
}

void beginDay(Session& session) {
    if (session.account().kind != AccountKind::Veteran) return;
    // Set and not added, so challenges left over do not pile up. With `bought` at 0 the prices
    // start again from the first.
    seasonOf(session).challenges = kChallenges;
    seasonOf(session).bought = 0;
    sendSeason(session);
}

/// The dan is paid by mail, and the next season begins in it.
void endSeason(Session& session) {
    RankedSeason& season = session.state<RankedSeason>();
    // `begin` has to be tested first, because `seasonEnd` goes through `seasonOf` and would start
    // a season.
    if (season.begin == 0 || !isOver(session.now(), seasonEnd(session))) return;
    if (const ItemCounts& award = danRow(season.dan).dan_reward; !award.empty())
        sendMail(session, "The ranked season", "My lord, the season is over. This is for your dan.", award);
    ++season.number;
    // Counts from now and not from the former end, so a long absence closes one season and not
    // several. Dan, experience, score and claimed rewards carry over.
    season.begin = session.now();
    season.deeds = {};
    renewDanCourse(session);
    sendSeason(session);
    sendKingInfo(session);
}

}  // namespace

std::int64_t seasonEnd(Session& session) {
    return seasonOf(session).begin + SEASON_TOTAL_DAY * kDay;
}

SeasonDeeds seasonDeeds(Session& session) {
    return seasonOf(session).deeds;
}

void registerUncommonStep(Script& script) {
    script.onEnter(&enter);
    onNewDay<&beginDay>(script);
    script.onHeartbeat(&endSeason);
    script.on<CS_GET_CFDWS_REGULAR_SEASON_INFO>([](Session& session, const auto&) { sendSeason(session); });
    script.on<CS_CFDWS_BUY_COUNT>([](Session& session, const auto&) { buyChallenge(session); });
    script.on<CS_CFDWS_REGULAR_SEASON_MATCH>(&search);
    onBattle(script, BATTLE_TYPE::UncommonStep, &planFight);
    script.on<CS_GET_CFDWS_REWARD>(&claimReward);
    script.on<CS_GET_CFDWS_SEASON_NOTES_INFO>([](Session& session, const CS_GET_CFDWS_SEASON_NOTES_INFO& request) {
        // Noted before the data answer, since `bringUpToDate` amends that answer and goes by this
        // value.
        seasonOf(session).askedNotes = request.season;
        session.answerFromData(request);
    });
    script.amend<SC_GET_CFDWS_SEASON_NOTES_INFO>(&bringUpToDate);
    script.tryOn<CS_GET_PVP_VIDEO>(&sendMatches);
    script.on<CS_GET_CFDWS_VIDEO_DETAILS>(&sendBattles);
    script.on<CS_GET_CFDWS_GROUP_RANK_INFO>(&sendHonours);
    script.onCommand("ranked", "Ranked",
                     {{"The climb", "5"},
                      {"The second half", "12"},
                      {"The king tier", "19"},
                      {"The knockout", "knockout"},
                      {"The knockout's next stage", "next"},
                      {"No challenges left", "tired"},
                      {"The next search finds nobody", "nobody"}},
                     &command);
}

}  // namespace standin
