/*
 * Answers requests for leaderboards and for the goals set on them. A request goes through boardOf,
 * which picks a builder by board type: formulas per place for the plain boards, and values from
 * other features for the arena, the bosses, the contest and the guilds. A Board carries the listed
 * rows and the player's own row, which has rank 0 while he has no place. The goals use the same
 * formulas to tell who has reached them, and their claim states stay in the session.
 */
#include "standin/features/Rank.h"

#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/onhook/OnHookTables.h"
#include "package/rank/RankProtocol.h"
#include "package/rank/RankTables.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/ActivityBosses.h"
#include "standin/features/Adventure.h"
#include "standin/features/Arena.h"
#include "standin/features/Bag.h"
#include "standin/features/BeautyBattle.h"
#include "standin/features/CrossBoss.h"
#include "standin/features/DupEndless.h"
#include "standin/features/DupTower.h"
#include "standin/features/Guild.h"
#include "standin/features/OnHook.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

// Leaderboards of fifty, with the veteran somewhere among the people whom one meets everywhere, and the goals set on
// them. A new player is on no board.

namespace standin {
namespace {

constexpr int kPlaces = 50, kTopThree = 3, kAchievers = 5;

// Leans on the five values following each other in RankType, as does the camp number that
// ownProgress derives.
bool isCampTrial(RankType type) {
    return type >= RankType::NKTrials_1 && type <= RankType::NKTrials_5;
}

/// The stage, floor or wave that has been reached at a place, which counts from 0.
Amount progressAt(RankType type, int place) {
    // Place 0 gives 50 and place 49 gives 1. No formula below may rise with the place, since
    // ownRankOn and countAchievers stop at the first place that fails their test.
    const int distance = kPlaces - place;
    switch (type) {
        case RankType::Drama:
        // Integer division: place 9 gives 100 - 10 = 90, and the last place, 49, gives 100 - 54 =
        // 46.
        case RankType::CrossDrama: return 100 - place * 10 / 9;
        case RankType::TrialTower:
        case RankType::CrossTrialTower: return 110 + distance;
        // Runs from 30 at place 0 down to 1 at place 49, where 29 / 50 is cut to 0.
        case RankType::HIGH_TOWER: return 1 + distance * 29 / kPlaces;
        case RankType::EndlessTrial: return 4 + distance;
        case RankType::Adventure:
        case RankType::TIME_LIMIT_TASK: return 1 + distance / 2;
        default: return distance;
    }
}

constexpr int kFloorEvent = 205;

/// What the event's page has counted, once the player has seen it.
std::optional<Amount> floorsInEvent(Session& session) {
    // Without goals there is no value, and ownRankOn goes on to its fallback, which is 12 for this
    // board. Otherwise the last goal's counter is taken, so the list must not be empty.
    const ActivityGoals* goals = findGoals(session, kFloorEvent);
    return goals ? std::optional(goals->back().cur_progress) : std::nullopt;
}

/// How far the player has come, on the boards that follow him.
std::optional<Amount> ownProgress(Session& session, RankType type) {
    // NKTrials_1 becomes CAMP 1, the next one CAMP 2, and so on.
    if (isCampTrial(type))
        return bestWave(session, CAMP{static_cast<int>(type) - static_cast<int>(RankType::NKTrials_1) + 1});
    switch (type) {
        case RankType::Drama: return clearedStages(session);
        case RankType::TrialTower: return clearedTowerFloors(session);
        case RankType::HIGH_TOWER: return clearedHightFloors(session);
        case RankType::EndlessTrial: return bestWave(session);
        case RankType::Adventure: return adventureOf(session).info.floor;
        case RankType::TIME_LIMIT_TASK: return floorsInEvent(session);
        default: return std::nullopt;
    }
}

/// Those of the board's own.
std::vector<RankNumber> valuesAt(RankType type, int place, Amount progress) {
    using enum RankAttrKey;
    const Amount distance = kPlaces - place;
    switch (type) {
        case RankType::Drama:
        case RankType::CrossDrama: {
            // The row carries the stage's key, not its level, so the level is looked up in the
            // table. A stage with exactly this level must exist, as the result is dereferenced at
            // once. The fifty places ask for levels from 46 to 100, and a player with less than 46
            // gets rank 0 and does not come here.
            const auto* stage = findIf(allRows<ConfigManager::getOnHookLevelCfg>(),
                                       [progress](const auto& row) { return row.second.level == progress; });
            return {{Drama, stage->first}};
        }
        case RankType::TrialTower:
        case RankType::CrossTrialTower:
        case RankType::HIGH_TOWER:
            // Floors fall with the place while the time grows: 38 at place 0, 115 at place 1.
            return {{TowerFloor, progress}, {TrailPassFloor, progress}, {PassTime, 38 + 77 * place}};
        // arenaOf adds the score, the likes and the avatar itself.
        case RankType::Arena: return {};
        case RankType::EndlessTrial: return {{TrailPassFloor, progress}};
        case RankType::Adventure:
        case RankType::TIME_LIMIT_TASK: return {{AdventureFloor, progress}, {AdventureExplore, 140 * distance}};
        case RankType::EleTemple: return {{EletempleLayer, 1 + distance / 4}};
        // Unqualified names are attribute keys here, so this Heaven is the key and the one in the
        // label is the board.
        case RankType::Heaven: return {{Heaven, 21 + 2 * distance}};
        case RankType::WishLike: return {{LikeNum, 7 * distance}};
        default:
            return {{DotmoreTimes, 4 * distance},
                    {TrailPassFloor, progress},
                    {AddUpHurt, 830'000 * distance},
                    {MaxHurt, 210'000 * distance}};
    }
}

/// Where the veteran stands, from 1. 0 is nowhere.
int ownRankOn(Session& session, RankType type) {
    // Where his progress is known, the player takes the first place whose value is not above his,
    // so a tie goes to him. On the Drama board 90 stages pass over places 0 to 8, the last of
    // which has 92, and stop at place 9, which is rank 10.
    if (const std::optional<Amount> progress = ownProgress(session, type)) {
        int place = 0;
        while (place < kPlaces && progressAt(type, place) > *progress) ++place;
        // Whoever is behind even the last place gets 0. Otherwise the place, from 0, becomes a
        // rank, from 1.
        return place < kPlaces ? place + 1 : 0;
    }
    const Amount power = Player(session).get(AttributeDefine::KING_FIGHT);
    switch (type) {
        case RankType::Fight:
        case RankType::CrossFight:
            // One more than the number of stronger people, so equal power leaves him in front, and
            // the order of people() does not matter here.
            return 1 + static_cast<int>(std::ranges::count_if(
                           people(), [power](const Person& person) { return person.power > power; }));
        case RankType::CrossDrama:
        case RankType::CrossTrialTower: return 0;
        // Boards without a measure of his progress put him at a fixed twelfth place.
        default: return 12;
    }
}

bool isGuildBoard(RankType type) {
    return type == RankType::Guild || type == RankType::CrossGuild;
}

/// The cross-server boss whose damage the board ranks, or 0.
int bossOf(RankType type) {
    // The distance from CrossBossScore numbers the boss, so the order of the RankType values
    // matters. isLive and boardOf also use a nonzero result as a yes.
    const bool isBoss = type >= RankType::CrossBossHurt_1 && type <= RankType::CrossBossHurt_7;
    return isBoss ? static_cast<int>(type) - static_cast<int>(RankType::CrossBossScore) : 0;
}

/// Boards that follow what the player does. The bosses and the contest know his value.
bool isLive(RankType type) {
    return bossOf(type) || type == RankType::YearBeast || type == RankType::TaotieCome ||
           type == RankType::BeautyBattle_1 || type == RankType::BeautyBattle_2;
}

/// With the progress that goes with the rank, unless another is given.
ServerRankRow rowOf(RankType type, int rank, const Person& person, std::optional<Amount> progress = {}) {
    using enum RankAttrKey;
    // Every row of every board starts here, and the builders append what their board needs.
    ServerRankRow row{.string_attr_list = {{PlayerName, person.name}},
                      .int64_attr_list = {{PlayerId, Id<"rank value">(person.id.value)}}};
    // Rank must stay the first entry: liveBoard looks at the front to see whether the player has
    // been placed.
    row.attr_list = {{Rank, rank},
                     {PlayerHead, person.head},
                     {PlayerHeadBg, person.frame},
                     {PlayerLevel, person.level},
                     {PlayerFight, person.power},
                     {ServerId, person.server}};
    // Rank 0 has no place to compute values from. Guild and live boards get theirs from their
    // builders. For the rest, a given progress replaces the formula's, so the player shows his own
    // count where another person would show that of the place.
    if (rank > 0 && !isGuildBoard(type) && !isLive(type))
        appendAll(row.attr_list, valuesAt(type, rank - 1, progress.value_or(progressAt(type, rank - 1))));
    return row;
}

// The own row is kept apart, so it can be sent even when the list does not contain it.
struct Board {
    std::vector<ServerRankRow> rows;
    ServerRankRow own;
};

// The player goes in at ownRank and the others keep their order around him: at rank 12 he pushes
// the twelfth person down to 13. An ownRank of 0 matches no row, so the list then holds the people
// alone.
Board playersOf(Session& session, RankType type, int ownRank) {
    const Person own = Player(session).asPerson();
    // His real progress still fits between his neighbours, because ownRankOn found the place with
    // the same formula.
    Board board{.own = rowOf(type, ownRank, own, ownProgress(session, type))};
    // Moves on just when a person is used, so nobody is skipped at the player's rank. Without the
    // player, fifty people are needed.
    auto other = people().begin();
    for (int rank = 1; rank <= kPlaces; ++rank)
        board.rows.push_back(rank == ownRank ? board.own : rowOf(type, rank, *other++));
    return board;
}

/// The arena keeps its order itself.
Board arenaOf(Session& session) {
    using enum RankAttrKey;
    const Person own = Player(session).asPerson();
    // Starts without a rank and is replaced by the listed row if the arena's ranking contains him.
    Board board{.own = rowOf(RankType::Arena, 0, own)};
    board.own.attr_list.push_back({ArenaScore, arenaScore(session)});
    for (const ArenaPlace& place : arenaRanking(session)) {
        const bool isOwn = place.id == own.id;
        const Person person = isOwn ? own : personOf(place.id);
        const int rank = static_cast<int>(std::ssize(board.rows)) + 1;
        // The reference holds until the next emplace_back, long enough to add the attributes and
        // copy the row.
        ServerRankRow& row = board.rows.emplace_back(rowOf(RankType::Arena, rank, person));
        appendAll(row.attr_list, std::vector<RankNumber>{
                                     {ArenaScore, place.score}, {Like, place.likes}, {PlayerAvatar, person.avatar}});
        if (isOwn) board.own = row;
    }
    // Cut after the loop, so that the player is found with his true rank even behind the fiftieth
    // place.
    board.rows.resize(kPlaces);
    return board;
}

/// Each place is a step ahead of the next. The player is on the board once he reaches the last.
Board liveBoard(Session& session, RankType type, const std::vector<Person>& others, RankNumber step, Amount own) {
    const auto entry = [type, key = step.type](int rank, const Person& person, Amount value) {
        ServerRankRow row = rowOf(type, rank, person);
        row.attr_list.push_back({key, value});
        return row;
    };
    Board board{.own = entry(0, Player(session).asPerson(), own)};
    // With ten others and a step of 180, the values run from 1800 down to 180. A player with 400
    // passes over 540 and goes in before 360, at rank 9. The person with 360 follows at rank 10,
    // and the tenth person drops out, as the list keeps the length of others.
    for (int place = 0; board.rows.size() < others.size();) {
        const int rank = static_cast<int>(std::ssize(board.rows)) + 1;
        const Amount value = step.value * (std::ssize(others) - place);
        // The front entry is the rank, which is 0 until the player is placed, so he goes in once.
        // An equal value puts him ahead.
        const bool isOwn = own >= value && board.own.attr_list.front().value == 0;
        if (isOwn) board.own = entry(rank, Player(session).asPerson(), own);
        board.rows.push_back(isOwn ? board.own : entry(rank, others[place], value));
        // A person displaced by the player gets the next row, with the same value.
        if (!isOwn) ++place;
    }
    return board;
}

// The last person has 1,250,000, which the player must reach to be listed.
Board damageOf(Session& session, RankType type, Amount own) {
    return liveBoard(session, type, people(), {RankAttrKey::AddUpHurt, 1'250'000}, own);
}

Board campOf(Session& session, RankType type) {
    const int camp = type == RankType::BeautyBattle_1 ? 1 : 2;
    return liveBoard(session, type, contestCamp(camp), {RankAttrKey::Score, 180}, contestScore(session, camp));
}

Board bossDamageOf(Session& session, RankType type) {
    const auto entry = [type](int rank, const Person& person, const BossDamage& damage) {
        ServerRankRow row = rowOf(type, rank, person);
        appendAll(row.attr_list,
                  std::vector<RankNumber>{{RankAttrKey::AddUpHurt, damage.total}, {RankAttrKey::MaxHurt, damage.best}});
        return row;
    };
    // The rank is taken from the boss feature and not worked out from the damage here, so
    // crossBossRank has to fit the order of crossBossDamageAt.
    const int boss = bossOf(type), ownRank = crossBossRank(session, boss);
    Board board{.own = entry(ownRank, Player(session).asPerson(), crossBossDamage(session, boss))};
    for (int place = 0; std::ssize(board.rows) < kPlaces;) {
        const int rank = static_cast<int>(std::ssize(board.rows)) + 1;
        // The rank counts rows while place counts the other people: with the player at rank 3,
        // rank 4 shows the person at place 2.
        board.rows.push_back(rank == ownRank ? board.own : entry(rank, people()[place], crossBossDamageAt(place)));
        if (rank != ownRank) ++place;
    }
    return board;
}

/// Its leader stands for it.
ServerRankRow guildRow(Session& session, RankType type, int rank, const RealmGuild& entry) {
    using enum RankAttrKey;
    const GuildVo& guild = entry.record;
    // A leader who is not found among the people is taken to be the player, whose data then fill
    // the row.
    const Person* leader = findBy(people(), &Person::name, guild.master_name);
    ServerRankRow row = rowOf(type, rank, leader ? *leader : Player(session).asPerson());
    row.string_attr_list.push_back({GuildName, guild.guild_name});
    row.int64_attr_list.push_back({GuildID, Id<"rank value">(guild.guild_id.value)});
    appendAll(row.attr_list, std::vector<RankNumber>{{GuildLevel, guild.lvl},
                                                     {GuildMemberNum, guild.member},
                                                     {GuildMemberLimit, guild.max_member},
                                                     {GuildFight, entry.power}});
    return row;
}

Board guildsOf(Session& session, RankType type) {
    const Player player(session);
    const GuildId ownId(isInGuild(session) ? player.text(AttributeDefine::KING_GUILD_ID) : "");
    // Stays at rank 0, without guild attributes, unless one of the guilds below is his.
    Board board{.own = rowOf(type, 0, player.asPerson())};
    for (const RealmGuild& guild : guildsOfRealm(session)) {
        // The order of guildsOfRealm is the ranking: nothing is sorted here, and the list is not
        // cut to fifty.
        board.rows.push_back(guildRow(session, type, static_cast<int>(board.rows.size()) + 1, guild));
        if (guild.record.guild_id == ownId) board.own = board.rows.back();
    }
    return board;
}

// The boards with sources of their own come first and do not ask for the kind of account. The rest
// go to playersOf, where an account that is not a veteran's gets rank 0 and so stays off the list.
Board boardOf(Session& session, RankType type) {
    if (type == RankType::Arena) return arenaOf(session);
    if (bossOf(type)) return bossDamageOf(session, type);
    if (type == RankType::YearBeast) return damageOf(session, type, yearBeastDamage(session));
    if (type == RankType::TaotieCome) return damageOf(session, type, taotieDamage(session));
    if (type == RankType::BeautyBattle_1 || type == RankType::BeautyBattle_2) return campOf(session, type);
    if (isGuildBoard(type)) return guildsOf(session, type);
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    return playersOf(session, type, isVeteran ? ownRankOn(session, type) : 0);
}

void sendBoard(Session& session, const CS_RANK_INFO& request) {
    Board board = boardOf(session, request.rankType);
    // Cut after building, so the own row still has its rank from the full board.
    if (request.subtype == RankSubtype::TopThree) board.rows.resize(kTopThree);
    session.send(SC_RANK_MY_INFO{request.rankType, std::move(board.own)});
    session.send(SC_RANK_INFO{request.rankType, request.subtype, std::move(board.rows)});
}

void sendFirstPlaces(Session& session, const CS_RANK_FIRST_INFO& request) {
    session.send(SC_RANK_FIRST_INFO{mapped(request.rankTypes, [&session](RankType type) {
        // Builds the whole board for its first row, so the board must have at least one.
        return ServerRankFirst{type, boardOf(session, type).rows.front()};
    })});
}

// The goals.

struct RankPreview {
    // Written by the preview request and read by the hook that amends the answer, since the hook
    // does not get the request.
    int activityId = 0;
};

// Filled by tasksOf at first use and kept in the session, so that claims are remembered.
struct RankTasks {
    std::vector<RankTaskAwardVo> tasks;
};

/// How many of the people have reached it, by what their boards say.
int countAchievers(const RankTaskCfg& goal) {
    // Counts from the best place downwards and stops at the first that falls short, so people()
    // must stand in falling order of power. A TrialTower goal of 158 is met by 160, 159 and 158,
    // which makes 3. The count ends at 50.
    int count = 0;
    const auto hasReached = [&goal](int place) {
        const bool isPower = goal.rank_type == RankType::Fight;
        return (isPower ? people()[place].power : progressAt(goal.rank_type, place)) >= goal.value;
    };
    while (count < kPlaces && hasReached(count)) ++count;
    return count;
}

/// A goal's first players: the later the goal, the later they came.
RankAchiever achieverOf(Session& session, int taskId, int rank) {
    // There must be at least one achiever, or the remainder below would have 0 as its divisor.
    // Both callers see to that.
    const int achievers = countAchievers(*findRow<ConfigManager::getRankTaskAwardCfg>(taskId));
    // Ranks in a row take neighbouring people, so nobody appears twice while the rank stays within
    // the number of achievers. Task 7 with 3 achievers gives places 2, 0 and 1 for ranks 1 to 3.
    const Person& person = people()[(taskId + rank) % std::min(achievers, 12)];
    // The time hangs on the last digit of the task's id: one that ends in 3 was first reached 100
    // - 27 = 73 days ago, less 7 hours for each rank.
    return {.rank = rank,
            .playerId = person.id,
            .playerName = person.name,
            .playerHead = person.head,
            .playerHeadBg = person.frame,
            .playerLv = person.level,
            .finishTime = session.now() - 24 * kHour * (100 - taskId % 10 * 9) + 7 * kHour * rank};
}

/// The veteran has claimed some of those that are reached.
std::vector<RankTaskAwardVo>& tasksOf(Session& session) {
    std::vector<RankTaskAwardVo>& tasks = session.state<RankTasks>().tasks;
    // An empty list has not been built yet. Later calls return the same list with its claims.
    if (!tasks.empty()) return tasks;
    const int claimed = session.account().kind == AccountKind::Veteran ? 3 : 0;
    std::map<RankType, int> counts;
    for (const auto& [id, goal] : allRows<ConfigManager::getRankTaskAwardCfg>()) {
        // Numbers the goals of each board in table order, so a veteran has claimed up to three on
        // every board and not three in all.
        const int index = counts[goal.rank_type]++;
        RankTaskAwardVo task{.taskId = id};
        // A goal that nobody has reached keeps its id and default values for the rest.
        if (countAchievers(goal) > 0) {
            const RankAchiever first = achieverOf(session, id, 1);
            task = {id,
                    index < claimed ? ITEM_AWARD_STATE::Got : ITEM_AWARD_STATE::CanGet,
                    first.playerId,
                    first.playerName,
                    first.playerHead,
                    first.playerHeadBg,
                    first.playerLv};
        }
        tasks.push_back(task);
    }
    return tasks;
}

void claimTask(Session& session, const CS_RANK_TASK_AWARD_GET& request) {
    // Points into the session's own list, so a change to the task lasts.
    RankTaskAwardVo* task = findBy(tasksOf(session), &RankTaskAwardVo::taskId, request.taskId);
    if (!takeAward(task)) return;
    session.send(SC_RANK_TASK_AWARD_INFO{{*task}});
    payAward(session, findRow<ConfigManager::getRankTaskAwardCfg>(request.taskId)->award);
}

void sendAchievers(Session& session, const CS_RANK_TASK_AWARD& request) {
    SC_RANK_TASK_AWARD answer;
    const RankTaskCfg* goal = findRow<ConfigManager::getRankTaskAwardCfg>(request.taskId);
    // An unknown task ends the loop at once and still gets an answer, with an empty list.
    for (int rank = 1; goal && rank <= std::min(countAchievers(*goal), kAchievers); ++rank)
        answer.rankList.push_back(achieverOf(session, request.taskId, rank));
    session.send(answer);
}

}  // namespace

int rankOn(Session& session, RankType board) {
    // Builds the full board to learn one number. The lookup can be dereferenced because rowOf
    // gives every row a Rank.
    const ServerRankRow own = boardOf(session, board).own;
    return static_cast<int>(findBy(own.attr_list, &RankNumber::type, RankAttrKey::Rank)->value);
}

void registerRank(Script& script) {
    script.onEnter([](Session& session) { session.send(SC_RANK_TASK_AWARD_INFO{tasksOf(session)}); });
    script.on<CS_RANK_INFO>(&sendBoard);
    script.on<CS_RANK_MY_INFO>([](Session& session, const CS_RANK_MY_INFO& request) {
        session.send(SC_RANK_MY_INFO{request.rankType, boardOf(session, request.rankType).own});
    });
    script.on<CS_RANK_FIRST_INFO>(&sendFirstPlaces);
    script.on<CS_PREVIEW_AWARD>([](Session& session, const CS_PREVIEW_AWARD& request) {
        // Stored before the answer goes out, because the hook below reads it.
        session.state<RankPreview>().activityId = request.activityId;
        session.answerFromData(request);
    });
    script.amend<SC_PREVIEW_AWARD>([](Session& session, SC_PREVIEW_AWARD& preview) {
        // For the floor event the rank comes from its board, whatever the account. In other
        // previews a new player gets 0, and any other account keeps the rank from the data.
        if (session.state<RankPreview>().activityId == kFloorEvent)
            preview.selfRank = rankOn(session, RankType::TIME_LIMIT_TASK);
        else if (session.account().kind == AccountKind::NewPlayer)
            preview.selfRank = 0;
    });
    script.on<CS_RANK_TASK_AWARD>(&sendAchievers);
    script.on<CS_RANK_TASK_AWARD_GET>(&claimTask);
}

}  // namespace standin
