/*
 * Serves lists of recorded battles and of team matches. The Hall is state of the server, built at
 * the first need and shared by its sessions, while the Opinions on it belong to one session and
 * are laid over copies of the entries just before they are sent. Battles are recorded first, then
 * turned into entries by videoOf, and later found again by id through findEntry. Matches are filed
 * by number and hold just the ids of their fights, so these must be recorded before a client asks
 * for them.
 */
#include "standin/features/Video.h"

#include <set>

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/video/VideoProtocol.h"
#include "standin/People.h"
#include "standin/Script.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Player.h"

// The record hall: public battles, what the player likes and collects of them, and his own; and the records of matches
// between teams.

namespace standin {
namespace {

constexpr int kLikeLimit = 5, kCollectLimit = 20, kOwnBattlesShown = 20;
constexpr ItemCount kLikeAward{1, 1000};
// Recording a battle takes a winner, so a draw is written into the list entry afterwards, as this
// result.
constexpr int kDraw = 3;

struct HallBattle {
    BATTLE_TYPE type{};
    /// The ranks of both players; 0 is none.
    int leftRank = 0, rightRank = 0;
    // For a draw, leftWins still decides how the fight is recorded; isDraw changes the result in
    // the hall's entry.
    bool leftWins = true, isDraw = false;
    std::vector<VideoIndex> lists;
};

// The place of a row gives the battle its id, age and counts, so a row put in between shifts those
// of the rows after it. New ones belong at the end.
std::vector<HallBattle> hallBattles() {
    using enum VideoIndex;
    using Type = BATTLE_TYPE;
    return {{Type::PVP, 3, 8, true, false, {Arena, WeekHot}},
            {Type::PVP, 120, 7, false, false, {Arena, NewHero}},
            {Type::PVP, 5, 1, true, false, {Arena}},
            {Type::PVP, 18, 20, false, true, {Arena, WeekHot}},
            {Type::PVP, 66, 0, true, false, {Arena}},
            {Type::PVP, 0, 97, false, false, {Arena, NewHero}},
            {Type::PVP, 240, 310, true, false, {Arena}},
            {Type::PVP, 0, 0, true, false, {Arena, NewHero}},
            {Type::Chamption, 1, 2, true, false, {VideoIndex::Champion, WeekHot}},
            {Type::Chamption, 4, 1, false, false, {VideoIndex::Champion}},
            {Type::CompareDup, 0, 0, true, false, {Compare}},
            {Type::CompareDup, 0, 0, false, true, {Compare}},
            {Type::GuildWar, 0, 0, true, false, {VideoIndex::GuildWar, WeekHot}},
            {Type::GuildWar, 0, 0, false, false, {VideoIndex::GuildWar}},
            {Type::Tianti, 5, 9, true, false, {ArenaLadder, WeekHot}},
            {Type::Tianti, 14, 11, false, false, {ArenaLadder}},
            {Type::UncommonStep, 2, 6, true, false, {VideoIndex::UncommonStep, WeekHot}},
            {Type::UncommonStep, 21, 17, false, false, {VideoIndex::UncommonStep}},
            {Type::Story, 0, 0, true, false, {NewHero}},
            {Type::WorldBoss, 0, 0, true, false, {NewHero}}};
}

// Records are filled once by hallOf, each with the lists that show it. Matches come in through
// fileMatch, where one with a known number replaces the older one.
struct Hall {
    std::vector<std::pair<VideoEntry, std::vector<VideoIndex>>> records;
    std::map<BattleId, VideoVsRecord> matches;
};

struct Opinions {
    /// Of today.
    int likes = 0;
    // Outlives the day, unlike the count of likes, so a battle that was liked yesterday can't be
    // liked again today.
    std::set<BattleId> liked;
    // Holds ids instead of entries, so the collection shows the counts and opinions of the moment
    // at which it is sent.
    std::vector<BattleId> collected;
    /// The player's own battles of earlier days.
    std::vector<VideoEntry> past;
};

/// One of the best players.
BattleTeam rivalTeam(std::size_t rival) {
    constexpr std::size_t kRivals = 6;
    // The index wraps around, so 7 gives the same person as 1. There must be at least six people.
    return teamOf(people()[rival % kRivals]);
}

/// Whoever holds that rank on the boards. Below them are strangers, some without a rank.
BattleTeam teamAt(int rank, std::size_t number) {
    constexpr int kFirstStranger = 9000;
    // Ranks count from 1 and the people from 0. Rank 0, or one past the end of the boards, leads
    // to a stranger.
    const bool isOnBoard = rank > 0 && rank <= std::ssize(people());
    // The number keeps two strangers without a rank apart: in the eighth battle both ranks are 0,
    // and the players become 9008 and 9009.
    return teamOf(isOnBoard ? people()[rank - 1] : personOf(PlayerId(toText(kFirstStranger + rank + number))), rank);
}

Hall& hallOf(Session& session) {
    Hall& hall = session.server().state<Hall>();
    // Records that are not empty mark the hall as built. Building it again would add the same
    // battles a second time.
    if (!hall.records.empty()) return hall;
    std::size_t number = 0;
    for (const HallBattle& battle : hallBattles()) {
        ++number;
        // The hall's ids start at 700001. The player's past battles start with 710000 and matches
        // with 720000 or more, so the three kinds don't meet.
        VideoEntry entry = videoOf(recordBattle(session, BattleId(std::to_string(700'000 + number)),
                                                {.type = battle.type,
                                                 .left = teamAt(battle.leftRank, number),
                                                 .right = teamAt(battle.rightRank, number + 1),
                                                 .leftWins = battle.leftWins}));
        if (battle.isDraw) entry.result = kDraw;
        // Later rows are newer: the first battle is 39 hours old and the twentieth 20. From a
        // forty-first row on, times would lie in the future.
        entry.time = session.now() - (40 - static_cast<int>(number)) * kHour;
        // The remainders spread the counts without chance, so they are the same at each start. The
        // fourth battle has 28 % 23 = 5 shares.
        entry.share_num = static_cast<int>(number * 7 % 23);
        entry.favour_num = static_cast<int>(number * 31 % 97);
        entry.play_num = static_cast<int>(number * 113 % 711);
        hall.records.emplace_back(std::move(entry), battle.lists);
    }
    return hall;
}

// Works on a copy, so one player's like doesn't reach the shared entry. Apply it once per copy,
// since each call adds the like again: the first battle's 31 likes become 32, and a second call
// would make them 33.
VideoEntry withOpinion(Session& session, VideoEntry entry) {
    const Opinions& opinions = session.state<Opinions>();
    entry.favour = opinions.liked.contains(entry.battle_id);
    entry.favour_num += entry.favour;
    entry.collect = contains(opinions.collected, entry.battle_id);
    return entry;
}

/// Of the hall, or else a fight of the player's own.
std::optional<VideoEntry> findEntry(Session& session, const BattleId& id) {
    // The hall is searched first because its entries carry draws, ages and counts that videoOf
    // can't get back from the recorded battle.
    for (const auto& [entry, lists] : hallOf(session).records)
        if (entry.battle_id == id) return withOpinion(session, entry);
    const SC_BATTLE* battle = findValue(recordedBattles(session), id);
    return battle ? std::optional(withOpinion(session, videoOf(*battle))) : std::nullopt;
}

TypeValue valueOf(VideoListKey key, Amount value) {
    return {static_cast<int>(key), value};
}

void sendHallList(Session& session, const CS_VIDEO_LIST& request) {
    SC_VIDEO_LIST answer{.funType = TeamVideoFunType::VideoHouse};
    // A battle may be in several lists, so the requested one is looked up in the lists of each
    // record.
    for (const auto& [entry, lists] : hallOf(session).records)
        if (contains(lists, request.listNumber)) answer.videoList.push_back(withOpinion(session, entry));
    answer.values = {valueOf(VideoListKey::ListNumber, static_cast<int>(request.listNumber)),
                     valueOf(VideoListKey::Likes, session.state<Opinions>().likes),
                     valueOf(VideoListKey::LikeLimit, kLikeLimit)};
    session.send(answer);
}

void sendCollection(Session& session, const CS_COLLECT_LIST&) {
    SC_VIDEO_LIST answer{.funType = TeamVideoFunType::Collect};
    // An id that leads to no battle is left out, and the number collected, below, counts the
    // entries that are sent.
    for (const BattleId& id : session.state<Opinions>().collected)
        if (const auto entry = findEntry(session, id)) answer.videoList.push_back(*entry);
    answer.values = {valueOf(VideoListKey::Collected, std::ssize(answer.videoList)),
                     valueOf(VideoListKey::CollectLimit, kCollectLimit)};
    session.send(answer);
}

/// A new player has none.
void recordPastBattles(Session& session) {
    if (session.account().kind == AccountKind::NewPlayer) return;
    constexpr std::array kTypes{BATTLE_TYPE::Story, BATTLE_TYPE::PVP, BATTLE_TYPE::TowerDup};
    std::vector<VideoEntry>& past = session.state<Opinions>().past;
    // The size of the list shows how far this has come, so a later call finds three entries and
    // adds nothing.
    while (past.size() < kTypes.size()) {
        const int number = static_cast<int>(past.size());
        // The player's id is part of the battle's, so that the past battles of two players don't
        // share one. For a player 55 the first is 71000055.
        const BattleId id(fmt::format("{}{}", 710'000 + number, Player(session).id()));
        recordBattle(session, id, {kTypes.at(number)}, {});
        VideoEntry& entry = past.emplace_back(videoOf(recordedBattles(session).at(id)));
        // The three lie three days, two days and one day back. The time is set in the kept entry,
        // not in the recorded battle.
        entry.time = session.now() - 24 * kHour * (3 - number);
        if (number == 1) entry.result = kDraw;
    }
}

void sendOwnBattles(Session& session, const CS_HISTORY_LIST&) {
    recordPastBattles(session);
    const PlayerId own = Player(session).id();
    std::vector<VideoEntry> entries = session.state<Opinions>().past;
    // The past battles are among the recorded ones too. Skipping ids that are already listed keeps
    // their changed times and the draw, and avoids showing them twice. Of the rest, those count in
    // which the player is the attacker.
    for (const auto& [id, battle] : recordedBattles(session))
        if (battle.attack_player_info && battle.attack_player_info->player_id == own &&
            !findBy(entries, &VideoEntry::battle_id, id))
            entries.push_back(videoOf(battle));
    // The entries are copies, so the opinions don't get into the kept past battles, where likes
    // would add up with each request.
    for (VideoEntry& entry : entries) entry = withOpinion(session, entry);
    sortBy(entries, &VideoEntry::time);
    // Sorted by time, the newest stand last, so the front is cut off: of 23 entries the first 3
    // go. With fewer than 20 the signed difference is negative and becomes 0.
    const auto first = std::max<std::ptrdiff_t>(std::ssize(entries) - kOwnBattlesShown, 0);
    session.send(SC_VIDEO_LIST{TeamVideoFunType::SelfList, {entries.begin() + first, entries.end()}});
}

// Tells whether the request changed something, which becomes the result in the answer. A repeated
// like, a full collection or the drop of a battle that wasn't collected gives false.
bool act(Session& session, const CS_VIDEO_ACTION& request) {
    Opinions& opinions = session.state<Opinions>();
    switch (request.action) {
        case VideoAction::Collect:
            // The limit is tested before the insertion, which would otherwise have happened even
            // when the answer is a refusal.
            return std::ssize(opinions.collected) < kCollectLimit && insertUnique(opinions.collected, request.battleId);
        case VideoAction::Drop: return std::erase(opinions.collected, request.battleId) > 0;
        case VideoAction::Like:
            // The order matters here too: at the limit, an id put into the liked ones would block
            // that battle on later days, though it brought neither a like nor an award.
            if (opinions.likes >= kLikeLimit || !opinions.liked.insert(request.battleId).second) return false;
            ++opinions.likes;
            giveItems(session, {kLikeAward});
            return true;
    }
    return false;
}

/// The player's team met others, sometimes as the attacker.
VideoVsRecord makeMatch(Session& session, BattleListType type, int number) {
    const bool isTeamArena = type == BattleListType::TeamArena, attacks = number % 2 == 1;
    // Runs 0, 1, -1 for the numbers 1, 2, 3 and then repeats. It is -1 just where the right side
    // wins, so the left side's figures fall in those matches and the right side's rise.
    const Amount swing = number % 3 - 1;
    // The number follows from type and place alone, so making a match again replaces it instead of
    // adding another. A type has room for numbers up to 99 before it runs into the next.
    VideoVsRecord match{
        .battle_number = BattleId(std::to_string(720'000 + 100 * static_cast<int>(type) + number)),
        .type = type,
        .win_side = number % 3 == 0 ? BATTLE_RIGHT : BATTLE_LEFT,
        .timestamp = session.now() - 5 * kHour * number,
        .data_list = {1500, 1500 + 12 * swing, 12, 12 - 3 * swing, 1480, 1480 - 12 * swing, 15, 15 + 2 * swing}};
    // Outside the team arena the size varies: matches 1, 2 and 3 have two, three and one player on
    // a side.
    const int players = isTeamArena ? 3 : 1 + number % 3;
    // The leaders, who stand first in their teams, fight last.
    for (int place = 0; place < players; ++place) {
        // Steps of two give each fight its own pair. Match 1 takes rivals 1 and 2, 3 and 4, then 5
        // and 6, which wraps to 0, so nobody stands in two places.
        const int rival = number + 2 * place;
        BattleTeam left = rivalTeam(rival), right = rivalTeam(rival + 1);
        // Replaces just the player of the team; whatever else rivalTeam put into it stays.
        if (place == 0) (attacks ? left : right).player = ownPlayer(session);
        // Both members must be read before the teams are moved into the recording below.
        match.atk_player.push_back(memberOf(*left.player));
        match.def_player.push_back(memberOf(*right.player));
        const BattleId id(match.battle_number.value + std::to_string(place + 1));
        // The second fight goes to the side that loses the match, so three fights end two to one.
        recordBattle(session, id,
                     {.type = isTeamArena ? BATTLE_TYPE::TeamArena : BATTLE_TYPE::YunyingBeautyBattle2,
                      .left = std::move(left),
                      .right = std::move(right),
                      .leftWins = (match.win_side == BATTLE_LEFT) == (place != 1)});
        // Each id goes to the front, so those ending in 1, 2 and 3 are listed as 3, 2, 1.
        match.video_id_list.insert(match.video_id_list.begin(), id);
    }
    fileMatch(session, match);
    return match;
}

bool hasFought(const VideoVsRecord& match, const PlayerId& player) {
    return findBy(match.atk_player, &VideoVsPlayer::player_id, player) ||
           findBy(match.def_player, &VideoVsPlayer::player_id, player);
}

void sendMatches(Session& session, const CS_GET_PVP_VIDEO& request) {
    constexpr int kMatches = 6;
    SC_GET_PVP_VIDEO answer{request.listType, 1};
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    // The veteran's matches are made anew at each request. Their numbers stay the same, so they
    // don't pile up, but their times move along with the clock.
    if (isVeteran && (request.listType == BattleListType::TeamArena || request.listType == BattleListType::Lshy))
        for (int number = 1; number <= kMatches; ++number) makeMatch(session, request.listType, number);
    // Those that the player has fought since come first.
    for (const auto& [id, match] : session.server().state<Hall>().matches)
        if (match.type == request.listType && hasFought(match, Player(session).id())) answer.matches.push_back(match);
    // Made matches are at least five hours old, so one fought since then comes before them.
    sortByDescending(answer.matches, &VideoVsRecord::timestamp);
    session.send(answer);
}

}  // namespace

VideoVsPlayer memberOf(const BattlePlayerInfo& player) {
    return {.player_id = player.player_id,
            .player_name = player.player_name,
            .player_head = player.player_head,
            .player_lvl = player.level,
            .player_server_id = player.server_id,
            .player_fight = player.power};
}

void fileMatch(Session& session, const VideoVsRecord& match) {
    session.server().state<Hall>().matches[match.battle_number] = match;
}

void addLadderFights(Session& session, BATTLE_TYPE type, SC_VIDEO_LIST& records) {
    // The two lists belong together by index, so each fight adds one item to both. The extra is 1
    // for result 1 and 0 for anything else, a draw included.
    for (const BattleId& id : foughtBattles(session, type)) {
        records.videoList.push_back(videoOf(recordedBattles(session).at(id)));
        records.extras.push_back(records.videoList.back().result == 1 ? 1 : 0);
    }
}

VideoEntry videoOf(const SC_BATTLE& battle) {
    // A battle without a log counts as one round; otherwise the last log entry tells the number,
    // but never less than 1. Counts and opinions keep their defaults, for the caller to fill in.
    return {.battle_id = battle.battleId,
            .time = battle.battleStartTime,
            .result = battle.result,
            .type = battle.battleType,
            .round = battle.logList.empty() ? 1 : std::max(1, battle.logList.back().round),
            .element_list = battle.elementList,
            .attack_player_info = battle.attack_player_info,
            .def_player_info = battle.def_player_info};
}

// An unknown number still gets an answer, with an empty list.
void sendMatchBattles(Session& session, TeamVideoFunType kind, const BattleId& number) {
    SC_VIDEO_LIST answer{.funType = kind};
    if (const VideoVsRecord* match = findValue(session.server().state<Hall>().matches, number))
        for (const BattleId& id : match->video_id_list)
            if (auto entry = findEntry(session, id)) {
                // Fights follow each other by a minute. The size is read before the entry is
                // added, so the first has the time of the match itself and the third is two
                // minutes later.
                entry->time = match->timestamp + kMinute * std::ssize(answer.videoList);
                answer.videoList.push_back(std::move(*entry));
            }
    session.send(answer);
}

void registerVideo(Script& script) {
    onNewDay<[](Session& session) { session.state<Opinions>().likes = 0; }>(script);
    // A link in the chat may lead to one of them before the player has seen the hall.
    script.tryOn<CS_BATTLE_VIDEO>([](Session& session, const CS_BATTLE_VIDEO&) {
        // Called for its effect of recording the hall's battles. Nothing is sent here, and false
        // says that the request is still open.
        hallOf(session);
        return false;
    });
    script.on<CS_VIDEO_LIST>(&sendHallList);
    script.on<CS_COLLECT_LIST>(&sendCollection);
    script.on<CS_HISTORY_LIST>(&sendOwnBattles);
    script.on<CS_VIDEO_ACTION>([](Session& session, const CS_VIDEO_ACTION& request) {
        session.send(SC_VIDEO_ACTION{.result = act(session, request) ? kSuccess : 0});
    });
    script.on<CS_GET_PVP_VIDEO>(&sendMatches);
    script.on<CS_GET_ZHLS_VIDEO_DETAILS>([](Session& session, const CS_GET_ZHLS_VIDEO_DETAILS& request) {
        sendMatchBattles(session, TeamVideoFunType::TeamArena, request.battleNumber);
    });
    script.on<CS_VIDEO_DATA_LIST>([](Session& session, const CS_VIDEO_DATA_LIST& request) {
        sendMatchBattles(session, request.funType, request.battleNumber);
    });
}

}  // namespace standin
