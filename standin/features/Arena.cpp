/*
 * Runs the score arena for one player against the people of the server, whose scores come from
 * their place in the list and from what the player's own fights have changed. On entry sendAll
 * sets up the season and sends tries, chests and records. A challenge goes through planFight,
 * which takes the try and announces the scores, and then settle, which changes them and files the
 * record. Likes and free tries renew each day, chests each week, and both turns pay by the
 * ranking. The constants for gain and loss serve both planFight and settle, so the announced
 * scores and the stored ones agree.
 */
#include "standin/features/Arena.h"

#include "base/Ranges.h"
#include "package/arena/ArenaProtocol.h"
#include "package/arena/ArenaTables.h"
#include "package/rank/RankProtocol.h"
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

// The score arena: tries, scores, likes, records and chests.

namespace standin {
namespace {

using ArenaDefine::ChallengeResult;

constexpr int kTicketTid = 10103, kTicketPrice = 20;
constexpr int kFreeChallenges = 3, kLikes = 3, kGain = 14, kLoss = 9;
// Scores fall by 30 and likes by 3 with each place among the people, so the place at 10 starts
// with 2100 points and 120 likes.
constexpr int kTopScore = 2400, kScoreStep = 30, kTopLikes = 150;
constexpr std::int64_t kSeason = 7 * kDay;
constexpr int kAfterLineUps = 200;
/// The opponents on offer, by their place among the people: from much stronger to weaker. Those of a new player are
/// among the last.
constexpr std::array kOffered{27, 33, 38, 43}, kOfferedToNewcomers{38, 41, 43, 44};
// The number of different offers before refreshing comes round again. The shift is at most 5, so
// the list of people must reach place 44 + 5 = 49.
constexpr int kOffers = 6;
constexpr Amount kNewcomersScore = 1000;
/// The challenges that open the chests.
constexpr std::array kChests{5, 10, 15, 20, 25, 30};

// Held in the session. The starting values of done and score are for an account that has played
// before; sendAll lowers them for a new player.
struct Arena {
    // Zero until the first entry, which is how sendAll knows that the arena has not been set up.
    std::int64_t seasonEnd = 0;
    int free = kFreeChallenges, done = 6, likes = kLikes;
    Amount score = 1725;
    /// What the player's fights have changed.
    std::map<PlayerId, Amount> changes;
    // Whom the player has liked today, so that nobody is liked twice.
    std::vector<PlayerId> liked;
    // Holds the numbers of challenges that open the chests, such as 5 or 10, not their places in
    // kChests.
    std::vector<int> claimed;
    std::vector<ArenaRecordVo> records;
    int refreshes = 0;
};

// The place at 27 has 2400 - 30 * 27 = 1590 before changes. An unknown id counts as standing right
// behind the last person. The player's own score is in Arena::score and does not come from here.
Amount scoreOf(Session& session, const PlayerId& id) {
    const Person* person = findBy(people(), &Person::id, id);
    const Amount place = person ? person - people().data() : std::ssize(people());
    return kTopScore - kScoreStep * place + getOr(session.state<Arena>().changes, id);
}

std::vector<ArenaPlayerInfoVo> opponentsOf(Session& session) {
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    return mapped(isVeteran ? kOffered : kOfferedToNewcomers, [&session](int place) {
        // All offers move by the same step and so stay different: after 7 refreshes the step is 1,
        // and a veteran sees places 28, 34, 39 and 44.
        const Person& person = people().at(place + session.state<Arena>().refreshes % kOffers);
        return ArenaPlayerInfoVo{person.id,    person.name,  person.head,
                                 person.level, person.power, scoreOf(session, person.id)};
    });
}

// The state is worked out anew each time from done and claimed, so the two cannot drift apart.
// With 6 challenges done, the chest for 5 can be taken and the one for 10 cannot.
ServerAwardState chestOf(const Arena& arena, int place) {
    const int needed = kChests.at(place);
    const ITEM_AWARD_STATE state = contains(arena.claimed, needed) ? ITEM_AWARD_STATE::Got
                                   : arena.done >= needed          ? ITEM_AWARD_STATE::CanGet
                                                                   : ITEM_AWARD_STATE::NotGet;
    // The third chest, for 15 challenges, has size 3 and holds 60 diamonds and 15000 of item 1.
    const Amount size = place + 1;
    return {needed, {{.tid = kDiamondTid, .num = 20 * size}, {.tid = 1, .num = 5000 * size}}, state};
}

void sendChests(Session& session) {
    SC_ARENA_AWARD_STATE packet;
    for (int place = 0; place < std::ssize(kChests); ++place)
        packet.list.push_back(chestOf(session.state<Arena>(), place));
    session.send(packet);
}

// The player is always the first party, even where the opponent attacked; only the result tells
// who did. The score is the size of the change without a sign, so a loss is passed as 9.
ArenaRecordVo recordOf(Session& session, const BattleId& id, const Person& opponent, ChallengeResult result,
                       Amount score) {
    const Player own(session);
    return {.record_id = id,
            .result = result,
            .player_id = own.id(),
            .player_name = own.name(),
            .player_head = static_cast<int>(own.get(AttributeDefine::KING_HEAD)),
            .opponent_player_id = opponent.id,
            .opponent_player_name = opponent.name,
            .opponent_player_head = opponent.head,
            .score = score,
            .record_time = session.now()};
}

/// What happened while the player was away, and before.
void fileOldRecords(Session& session) {
    struct OldFight {
        int opponent;
        ChallengeResult result;
        Amount score;
        int hoursAgo;
    };
    constexpr OldFight kFights[]{{29, ChallengeResult::DefenseFail, 9, 2},
                                 {41, ChallengeResult::DefenseSucc, 0, 7},
                                 {36, ChallengeResult::AttackSucc, 14, 26},
                                 {25, ChallengeResult::AttackFail, 9, 27}};
    const Player own(session);
    const BattleTeam ownTeam = standin::ownTeam(session, Formation_Type::Arena);
    // Each battle gets its own number in front of the player's id, from 730001 on, so the records
    // can be told apart.
    for (int number = 1; const OldFight& fight : kFights) {
        const Person& opponent = people().at(fight.opponent);
        const BattleId id(fmt::format("{}{}", 730'000 + number++, own.id()));
        // Rests on the order of ChallengeResult, in which both attack results come before the
        // defences.
        const bool isAttack = fight.result <= ChallengeResult::AttackFail;
        // The attacker stands on the left, so a failed defence is a victory for the left side,
        // just as a successful attack is.
        recordBattle(
            session, id,
            {.type = BATTLE_TYPE::PVP,
             .left = isAttack ? ownTeam : teamOf(opponent),
             .right = isAttack ? teamOf(opponent) : ownTeam,
             .leftWins = fight.result == ChallengeResult::AttackSucc || fight.result == ChallengeResult::DefenseFail});
        ArenaRecordVo record = recordOf(session, id, opponent, fight.result, fight.score);
        record.record_time -= fight.hoursAgo * kHour;
        // The player has seen the fights he started; the defences stay unread.
        record.is_read = isAttack;
        session.state<Arena>().records.push_back(record);
    }
}

void sendRecords(Session& session) {
    // One that is read marks all that the client has, so those that are not go last.
    for (const bool isRead : {true, false})
        session.send(SC_ARENA_CHALLENGE_RECORD{filtered(
            session.state<Arena>().records, [isRead](const auto& record) { return record.is_read == isRead; })});
}

void sendTries(Session& session) {
    // The start of the season is not stored but reckoned back from its end, so seasonEnd must be
    // set before this is sent.
    const Arena& arena = session.state<Arena>();
    session.send(
        SC_ARENA_INFO{arena.free, arena.done, arena.seasonEnd - kSeason, arena.seasonEnd, opponentsOf(session)});
    sendLikes(session);
}

/// Each day, and once more at the end of the week. Who has never fought is on no ranking.
void payRanks(Session& session, ItemCounts ArenaAwardCfg::*awards, const std::string& title) {
    // The index counts from 0 and the table's bands from 1. A place outside the bands brings no
    // mail.
    const std::optional<int> place = indexOf(mapped(arenaRanking(session), &ArenaPlace::id), Player(session).id());
    const auto* band = place ? bandOf<ConfigManager::getArenaAwardCfg>(*place + 1) : nullptr;
    if (band) mailForPlace(session, title, *place + 1, band->*awards);
}

/// The fights that open the chests count anew.
void endWeek(Session& session) {
    Arena& arena = session.state<Arena>();
    if (!isOver(session.now(), arena.seasonEnd)) return;
    while (arena.seasonEnd <= session.now()) arena.seasonEnd += kSeason;
    // Paid once, however many weeks went by, since the loop above has already moved the end past
    // the present. An end on day 4 seen on day 12 becomes day 18. The score carries over into the
    // new week.
    payRanks(session, &ArenaAwardCfg::weekly_rewards, "The arena's week");
    arena.done = 0;
    arena.claimed.clear();
    sendTries(session);
    sendChests(session);
}

// Challenges done and chests claimed are left alone here, as they belong to the week.
void beginDay(Session& session) {
    payRanks(session, &ArenaAwardCfg::daily_awards, "The arena's day");
    Arena& arena = session.state<Arena>();
    arena.free = kFreeChallenges;
    arena.likes = kLikes;
    // Also takes the player's likes off the ranking again, which counts them from this list.
    arena.liked.clear();
    sendTries(session);
}

void sendAll(Session& session) {
    Arena& arena = session.state<Arena>();
    if (arena.seasonEnd == 0) {
        // The first season is cut short, to one hour less than four days; later ones last a full
        // week.
        arena.seasonEnd = session.now() + 4 * kDay - kHour;
        if (session.account().kind == AccountKind::NewPlayer) arena.done = 0, arena.score = kNewcomersScore;
    }
    // Records are only ever added, so the old ones are filed a single time.
    if (session.account().kind == AccountKind::Veteran && arena.records.empty()) fileOldRecords(session);
    sendTries(session);
    sendChests(session);
    sendRecords(session);
}

void settle(Session& session, const Person& opponent, bool won) {
    Arena& arena = session.state<Arena>();
    arena.score += won ? kGain : -kLoss;
    // The two changes do not cancel out: a victory gives the player 14 and takes 9 from the
    // opponent, a defeat takes 9 and gives 14.
    arena.changes[opponent.id] += won ? -kLoss : kGain;
    // Takes the id of the latest fight, so the battle must have been recorded before the award is
    // handled.
    arena.records.push_back(recordOf(session, foughtBattles(session, BATTLE_TYPE::PVP).back(), opponent,
                                     won ? ChallengeResult::AttackSucc : ChallengeResult::AttackFail,
                                     won ? kGain : kLoss));
    session.send(SC_ARENA_CHALLENGE_RECORD{{arena.records.back()}});
    session.send(SC_ARENA_CHALLENGE_LIST_UPDATE{opponentsOf(session)});
    noteDeed(session, Deed::ArenaFight);
    if (won) noteDeed(session, Deed::ArenaVictory);
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Arena& arena = session.state<Arena>();
    const Person* opponent = findBy(people(), &Person::id, PlayerId(request.target));
    if (!opponent) return;  // a duel with nobody in particular changes nothing
    // The ticket is taken only when no free try is left, because the test stops at the first part
    // otherwise.
    plan.isRefused = arena.free <= 0 && !takeCost(session, {{kTicketTid, 1}});
    if (plan.isRefused) return;
    // Stays at 0 for a fight paid with a ticket.
    arena.free = std::max(arena.free - 1, 0);
    // Counted when the fight is planned, so a defeat brings the chests nearer as well.
    ++arena.done;
    session.send(SC_ARENA_TIMES_UPDATE{arena.free, arena.done});
    sendChests(session);

    plan.right = teamOf(*opponent);
    const bool won = leftWins(session, plan.leftWins);
    const Amount own = won ? kGain : -kLoss, theirs = won ? -kLoss : kGain;
    // The scores shown are those after the fight, worked out before settle has stored them: 1725
    // is announced as 1739 for a victory and 1716 for a defeat.
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::AttackScore), arena.score + own},
                  {static_cast<int>(RESULT_ATTR_KEY::TargetScore), scoreOf(session, opponent->id) + theirs},
                  {static_cast<int>(RESULT_ATTR_KEY::AttackScoreChange), own},
                  {static_cast<int>(RESULT_ATTR_KEY::TargetScoreChange), theirs}};
    plan.award = {{1, 12000}, {8, 30}};
    plan.consolation = {{1, 4000}};
    // Keeps a pointer into people(), which must therefore not be rebuilt while a fight is on.
    plan.onAward = [opponent](Session& at, bool hasWon) { settle(at, *opponent, hasWon); };
}

void sendLineUp(Session& session, const CS_ARENA_PLAYER_HERO_LIST& request) {
    const Person person = personOf(request.playerId);
    // The last hero also goes out as the reinforcement, so the person needs at least one.
    session.send(SC_ARENA_PLAYER_HERO_LIST{.heroes = heroesOf(person), .reinforceList = {person.heroes.back()}});
}

void onLike(Session& session, const CS_ARENA_LIKE& request) {
    if (!takeLike(session, request.playerId)) return;
    session.send(SC_ARENA_LIKE{});
    sendLikes(session);
    // Built after takeLike, so that the number sent already includes the new like.
    const std::vector<ArenaPlace> places = arenaRanking(session);
    if (const ArenaPlace* place = findBy(places, &ArenaPlace::id, request.playerId))
        session.send(SC_RANK_INFO_UPDATE{
            RankType::Arena,
            {{.attr_list = {{RankAttrKey::Like, place->likes}},
              .int64_attr_list = {{RankAttrKey::PlayerId, Id<"rank value">(request.playerId.value)}}}}});
}

void onChest(Session& session, const CS_ARENA_GET_AWARD& request) {
    Arena& arena = session.state<Arena>();
    for (int place = 0; place < std::ssize(kChests); ++place) {
        const ServerAwardState chest = chestOf(arena, place);
        // Chests are named by the challenges they need, and these differ, so at most one is paid.
        if (chest.index != request.index || chest.state != ITEM_AWARD_STATE::CanGet) continue;
        arena.claimed.push_back(request.index);
        payAward(session, contentsOf(chest.award_list));
    }
    // Sent even if nothing was paid, which sets right a client that believed a chest was open.
    sendChests(session);
}

}  // namespace

bool takeLike(Session& session, const PlayerId& playerId) {
    Arena& arena = session.state<Arena>();
    // The list is touched only when a like is left; otherwise a refused like would still be
    // remembered.
    if (arena.likes <= 0 || !insertUnique(arena.liked, playerId)) return false;
    --arena.likes;
    return true;
}

void sendLikes(Session& session) {
    session.send(SC_ARENA_LIKE_INFO{session.state<Arena>().likes, session.state<Arena>().liked});
}

Amount arenaScore(Session& session) {
    return session.state<Arena>().score;
}

std::vector<ArenaPlace> arenaRanking(Session& session) {
    const Arena& arena = session.state<Arena>();
    std::vector<ArenaPlace> places;
    // The likes follow the order of the people, not the ranking: the first has 150 and the second
    // 147, or 148 once the player has liked him. Sorting has to wait until all are in, because the
    // size of the list serves as the place.
    for (const Person& person : people())
        places.push_back({person.id, scoreOf(session, person.id),
                          kTopLikes - 3 * std::ssize(places) + contains(arena.liked, person.id)});
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    // A veteran is always ranked, others only after a first fight has left a record.
    if (isVeteran || !arena.records.empty()) places.push_back({Player(session).id(), arena.score, isVeteran ? 36 : 0});
    sortByDescending(places, &ArenaPlace::score);
    return places;
}

void registerArena(Script& script) {
    // The place in the order of entering matters because fileOldRecords needs the player's arena
    // formation.
    script.onEnter(&sendAll, kAfterLineUps);
    onNewDay<&beginDay>(script);
    script.onHeartbeat(&endWeek);
    script.on<CS_ARENA_PLAYER_HERO_LIST>(&sendLineUp);
    script.on<CS_ARENA_LIKE>(&onLike);
    script.on<CS_ARENA_GET_AWARD>(&onChest);
    script.on<CS_ARENA_REFRESH>([](Session& session, const CS_ARENA_REFRESH&) {
        // Only the remainder by kOffers is used, so the count may simply grow.
        ++session.state<Arena>().refreshes;
        session.send(SC_ARENA_REFRESH{});
        session.send(SC_ARENA_CHALLENGE_LIST_UPDATE{opponentsOf(session)});
    });
    script.on<CS_ARENA_READ_CHALLENGE_RECORD>([](Session& session, const CS_ARENA_READ_CHALLENGE_RECORD&) {
        for (ArenaRecordVo& record : session.state<Arena>().records) record.is_read = true;
        sendRecords(session);
    });
    script.on<CS_ARENA_BUY_ITEM>([](Session& session, const CS_ARENA_BUY_ITEM& request) {
        // A count below 1 must be refused before the price is worked out, since a negative one
        // would make the cost negative. Three tickets cost 60 diamonds.
        if (request.tid == kTicketTid && request.count > 0 &&
            takeCost(session, {{kDiamondTid, kTicketPrice * request.count}}))
            payAward(session, {{kTicketTid, request.count}});
    });
    onBattle(script, BATTLE_TYPE::PVP, &planFight);
}

}  // namespace standin
