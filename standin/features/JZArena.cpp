/*
 * Runs a season of ranked team matches from one Arena record per session. startMatch takes the
 * tickets and the outcome, fight stores the battles and the match record, and settle books points,
 * rank and dan. The rank after a match is worked out once, in fight, and read back from the
 * record's data_list. Opponents rotate as the offers counter grows, and two heartbeat checks end
 * the pause after a defeat and the season itself.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "package/friend/FriendProtocol.h"
#include "package/jzarena/JZArenaProtocol.h"
#include "package/jzarena/JZArenaTables.h"
#include "package/video/VideoProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"
#include "standin/features/Video.h"

// The Nine Provinces arena: opponents, teams, matches with their stored battles, points and chests.

namespace standin {
namespace {

using JZArenaDefine::ChallengeType;
using JZArenaDefine::FormationType;
using JZArenaDefine::RecordList;

constexpr int kTicket = 10103;
constexpr std::size_t kOffered = 3, kPlayersAbove = 9, kHonoured = 5;
constexpr int kPointsWon = 60, kPointsLost = 20;
constexpr int kPauseAfterDefeat = 300;
/// In each dan, of the players whom the own one meets everywhere.
constexpr int kDans = 4;

struct Arena {
    // Empty until the first arena message arrives or infoOf makes a blank one. Code that must tell
    // these cases apart looks at the optional directly.
    std::optional<SC_JZ_ARENA_INFO> info;
    std::map<Formation_Type, bool> hidden;
    std::vector<PlayerId> liked;
    // offers selects which three opponents are shown; matches numbers the stored battles and must
    // not run backwards, or ids would repeat.
    int offers = 0, matches = 0;
    std::map<RecordList, std::vector<VideoVsRecord>> records;
};

// A rank of 0 means that no place is at stake, as in a promotion match.
struct Match {
    Person opponent;
    int rank = 0;
    bool isPromotion = false;
};

// Creates a blank record when none is known, so merely calling this changes the state.
SC_JZ_ARENA_INFO& infoOf(Session& session) {
    std::optional<SC_JZ_ARENA_INFO>& info = session.state<Arena>().info;
    return info ? *info : info.emplace();
}

// The current dan must have a row in the table, since the result is dereferenced unchecked.
const JZArenaCfg& danOf(Session& session) {
    return *findRow<ConfigManager::getJZArenaConfig>(infoOf(session).dan);
}

/// The best of a dan, without the own player.
std::vector<Person> playersOf(int dan) {
    std::vector<Person> players;
    // Takes every fourth person, beginning with the best: dan 4 gets places 0, 4, 8 and so on, dan
    // 1 gets 3, 7, 11. For dans 1 to 4 the lists do not overlap.
    for (std::size_t place = kDans - dan; place < people().size(); place += kDans) players.push_back(people()[place]);
    return players;
}

std::vector<JZArenaOpponent> offer(Session& session) {
    const std::vector<Person> players = playersOf(infoOf(session).dan);
    const int ownRank = infoOf(session).rank;
    std::vector<JZArenaOpponent> offered;
    for (std::size_t i = 0; i < kOffered; ++i) {
        // The window moves by three and wraps at nine: places 0 to 2, then 3 to 5, then 6 to 8,
        // then 0 again. The dan's list must hold at least nine players. The same counter gives the
        // same opponents.
        const std::size_t place = (kOffered * session.state<Arena>().offers + i) % kPlayersAbove;
        const Person& player = players[place];
        // The list lacks the own player, so ranks from his own downwards move by one. With own
        // rank 5, place 3 keeps rank 4 and place 4 becomes 6. Without a rank nothing moves.
        const int rank = static_cast<int>(place) + 1;
        offered.push_back({.server_id = player.server,
                           .player_id = player.id,
                           .player_name = player.name,
                           .rank = ownRank > 0 && rank >= ownRank ? rank + 1 : rank,
                           .image = player.avatar,
                           .fight = player.power});
    }
    return offered;
}

void sendInfo(Session& session) {
    // Rebuilt before sending, because the shown ranks depend on the player's present one.
    infoOf(session).opponents = offer(session);
    session.send(infoOf(session));
}

Columns<JZArenaHero> teamHeroes(const Person& player, int team) {
    const std::vector<ServerOtherHero> own = heroesOf(player);
    Columns<JZArenaHero> heroes;
    for (std::size_t place = 0; place < 5; ++place) {
        // Each team starts one hero further on and wraps around, so a short list repeats heroes,
        // and an empty one is not allowed. The result depends on player and team alone, which
        // makes the opponent's card and the stored battle show the same heroes.
        const ServerOtherHero& hero = own.at((place + team) % own.size());
        heroes.push_back({hero.hero_tid, hero.hero_level, hero.hero_star});
    }
    return heroes;
}

/// The promotion match is against the last of the next dan.
Match findMatch(Session& session, const PlayerId& id, int rank) {
    // An empty id or the text 0 asks for the promotion match. In the highest dan the opponent is
    // the last of that same dan.
    if (!id || id.value == "0") return {playersOf(std::min(infoOf(session).dan + 1, kDans)).back(), 0, true};
    return {personOf(id), rank};
}

void sendOpponent(Session& session, const CS_JZ_ARENA_CHALLENGE_PLAYER_INFO& request) {
    const bool isPromotion = request.type == ChallengeType::Promotion;
    // The id is dropped for a promotion so that findMatch takes its promotion branch, whatever the
    // client has sent.
    const auto [player, rank, _] = findMatch(session, isPromotion ? PlayerId() : request.playerId, request.rank);
    // The three teams are shown at full, nine tenths and eight tenths of the power: 10000, 9000
    // and 8000. The second stays hidden except in a promotion match.
    session.send(SC_JZ_ARENA_CHALLENGE_PLAYER_INFO{.type = request.type,
                                                   .server_id = player.server,
                                                   .player_id = player.id,
                                                   .player_name = player.name,
                                                   .player_level = player.level,
                                                   .player_head = player.head,
                                                   .player_head_bg = player.frame,
                                                   .player_rank = rank,
                                                   .team_1_fight = player.power,
                                                   .team_1_heroes = teamHeroes(player, 0),
                                                   .team_2_fight = player.power * 9 / 10,
                                                   .team_2_hide = !isPromotion,
                                                   .team_2_heroes = teamHeroes(player, 1),
                                                   .team_3_fight = player.power * 8 / 10,
                                                   .team_3_heroes = teamHeroes(player, 2)});
}

// Line-ups.

constexpr std::array kAttack{Formation_Type::JZArena_Atk_1, Formation_Type::JZArena_Atk_2,
                             Formation_Type::JZArena_Atk_3};

void saveTeams(Session& session, const CS_JZ_ARENA_FORMATION& request) {
    // Gathers the numbered fields of the request into an array, so the loop below can pair each
    // team with its formation type.
    const JZArenaTeams teams{{{request.formationId1, request.positions1, request.heroIds1, request.artifactId1,
                               request.beautyId1, request.isHidden1},
                              {request.formationId2, request.positions2, request.heroIds2, request.artifactId2,
                               request.beautyId2, request.isHidden2},
                              {request.formationId3, request.positions3, request.heroIds3, request.artifactId3,
                               request.beautyId3, request.isHidden3}}};
    SC_JZ_ARENA_FORMATION_HIDE_INFO hidden;
    const auto& types = request.kind == FormationType::Attack ? kAttack : JZArenaDefine::Def_Formation_List;
    for (std::size_t i = 0; i < types.size(); ++i) {
        const JZArenaTeam& team = teams.at(i);
        ServerFormation lineUp{.type = types[i],
                               .formation_id = team.formationId,
                               .artifact_id = team.artifactId,
                               .beauty_id = team.beautyId};
        // The shorter of the two lists sets the limit, so a position without a hero is dropped.
        for (std::size_t place = 0; place < std::min(team.positions.size(), team.heroIds.size()); ++place)
            lineUp.list.push_back({team.positions[place], team.heroIds[place], Player(session).id()});
        putLineUp(session, lineUp);
        session.state<Arena>().hidden[types[i]] = team.isHidden;
    }
    // The answer covers all types saved so far, so saving the defence also repeats the flags of
    // the attack.
    for (const auto& [type, isHidden] : session.state<Arena>().hidden) {
        hidden.types.push_back(type);
        hidden.flags.push_back(isHidden);
    }
    session.send(hidden);
}

// Matches.

/// Files the match with a battle for each team.
VideoVsRecord fight(Session& session, const Match& against, bool isWon, bool attacks = true) {
    const SC_JZ_ARENA_INFO& info = infoOf(session);
    // Steps of ten leave room for the battles: the first match is 590010 and its battles are
    // 590011 onwards.
    const int number = 590'000 + 10 * ++session.state<Arena>().matches;
    const BattlePlayerInfo self = ownPlayer(session, info.rank), other = battlePlayer(against.opponent, against.rank);
    // The attacker stands on the left. A defence that the player loses is therefore a victory for
    // the left side.
    const bool leftWins = isWon == attacks;
    VideoVsRecord match{.battle_number = BattleId(std::to_string(number)),
                        .type = BattleListType::JzArena,
                        .win_side = leftWins ? BATTLE_LEFT : BATTLE_RIGHT,
                        .timestamp = session.now(),
                        .atk_player = {memberOf(attacks ? self : other)},
                        .def_player = {memberOf(attacks ? other : self)}};
    std::vector<Json> results{against.isPromotion ? 2 : 1};
    const std::size_t teams = danOf(session).team_num;
    // The first entry tells a promotion (2) from an ordinary match (1); then follows one entry per
    // team, with 0 for not yet fought.
    results.resize(1 + teams, 0);
    for (std::size_t team = 0; team < teams; ++team) {
        const BattleId id(std::to_string(number + 1 + static_cast<int>(team)));
        const Columns<JZArenaHero> heroes = teamHeroes(against.opponent, static_cast<int>(team));
        BattleTeam own{self, fightersOf(session, findLineUp(session, kAttack.at(team)))};
        BattleTeam rival = teamOf(
            other, mapped(heroes, [](const JZArenaHero& hero) { return fighter(hero.tid, 0, hero.lv, hero.star); }));
        // Of three battles the loser takes one.
        const bool leftTakesIt = teams == 3 && team == 1 ? !leftWins : leftWins;
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::JZ_Arena1,
                      .left = attacks ? own : rival,
                      .right = attacks ? rival : own,
                      .leftWins = leftTakesIt,
                      .dataList = results});
        // Written after the battle is stored, so each battle carries the results of those before
        // it. The second of three holds the first winner and zeros for itself and the third.
        results[1 + team] = leftTakesIt ? BATTLE_LEFT : BATTLE_RIGHT;
        match.video_id_list.push_back(id);
    }
    // A victory moves the player up and not down: from 8, beating 5 gives 5, while from 5, beating
    // 8 changes nothing. An unranked player takes the rank of whomever he beats, unless that is 0.
    const bool takesRank = isWon && against.rank > 0 && (info.rank == 0 || against.rank < info.rank);
    const int rankAfter = takesRank ? against.rank : info.rank;
    const std::vector<Amount> own{info.dan, info.rank, rankAfter};
    const std::vector<Amount> rival{info.dan + (against.isPromotion ? 1 : 0), against.rank,
                                    takesRank ? against.rank + 1 : against.rank};
    // The order is fixed: dan, rank before and rank after of the attacker, the same three of the
    // defender, then the promotion mark. startMatch reads index 2, so a change here must be made
    // there too.
    match.data_list = addRange(attacks ? own : rival, attacks ? rival : own);
    match.data_list.push_back(against.isPromotion ? 1 : 0);
    fileMatch(session, match);
    session.state<Arena>().records[against.isPromotion ? RecordList::Second : RecordList::First].push_back(match);
    return match;
}

void settle(Session& session, const Match& against, bool isWon, int rankAfter) {
    SC_JZ_ARENA_INFO& info = infoOf(session);
    // Paid before the dan can change below, so the award is that of the dan in which the match was
    // fought.
    giveItems(session, isWon ? danOf(session).succ_award : danOf(session).fail_award);
    ++info.boxProgress;
    info.rank = rankAfter;
    info.integral += isWon ? kPointsWon : kPointsLost;
    // Zero stands for no pause; startMatch tests for exactly that value.
    info.cdTime = isWon ? 0 : session.now() + kPauseAfterDefeat;
    // A promotion match uses up the points, won or lost, including those just added.
    if (against.isPromotion) info.integral = 0;
    if (against.isPromotion && isWon) {
        // His chests hold what the new dan gives.
        info.boxDan = ++info.dan;
        // Overrides rankAfter: the player enters the new dan without a rank.
        info.rank = 0;
    }
    // Moves on to the next three opponents after each match.
    ++session.state<Arena>().offers;
    sendInfo(session);
}

void startMatch(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    // Stays set even when the match takes place, because it is fought, stored and settled right
    // here and the plan is not filled in.
    plan.isRefused = true;
    const int teams = danOf(session).team_num;
    const Match against = findMatch(session, PlayerId(request.target), request.id);
    const bool mayFight = infoOf(session).cdTime == 0 &&
                          (!against.isPromotion || infoOf(session).integral >= danOf(session).need_integral);
    // One ticket per team, so a dan with three teams costs three. The cost comes last, and a
    // player who may not fight keeps his tickets.
    if (!mayFight || !takeCost(session, {{kTicket, teams}})) return;
    const bool isWon = leftWins(session);
    const VideoVsRecord match = fight(session, against, isWon);
    session.send(SC_GET_PVP_VIDEO{BattleListType::JzArena, 0, {match}});
    // Index 2 is the attacker's rank after the match, and in this call the attacker is the own
    // player. Settling follows the sending because it changes the rank and perhaps the dan.
    settle(session, against, isWon, static_cast<int>(match.data_list.at(2)));
}

void sendMatches(Session& session, const CS_JZ_ARENA_VIDEO& request) {
    // A copy is turned round, so the stored list keeps its order from oldest to newest.
    std::vector<VideoVsRecord> matches = session.state<Arena>().records[request.list];
    session.send(SC_GET_PVP_VIDEO{BattleListType::JzArena, 1, reverseTable(matches)});
}

/// The sample player has two attack teams, and none for the defence.
void putAttackTeams(Session& session) {
    putLineUp(session, kAttack[0], {{2, 105}, {4, 101}, {5, 104}, {6, 102}, {8, 103}});
    putLineUp(session, kAttack[1], {{2, 111}, {4, 109}, {6, 110}, {8, 108}});
}

/// What the player finds on first entering: a defence that has cost him a rank, and a match that has changed none.
void fightEarlier(Session& session) {
    // An endTime of 0 marks a blank record, for which no season has been received. Matches already
    // counted mean that this has run before.
    if (infoOf(session).endTime == 0 || session.state<Arena>().matches > 0) return;
    putAttackTeams(session);
    const int rank = infoOf(session).rank;
    const std::vector<Person> players = playersOf(infoOf(session).dan);
    // The list lacks the own player, so with rank 5 the player of rank 4 sits at index 3 and the
    // one of rank 6 at index 4. The rank must be at least 2. settle is not called, so points and
    // rank stay as they are.
    fight(session, {players.at(rank - 2), rank - 1}, false, false);
    fight(session, {players.at(rank - 1), rank + 1}, true);
    // Dates the matches back by three hours each, counted from the end: of two, the first lies six
    // hours back and the second three.
    for (auto& [list, matches] : session.state<Arena>().records)
        for (std::size_t i = 0; i < matches.size(); ++i)
            matches[i].timestamp -= static_cast<std::int64_t>(matches.size() - i) * 3 * kHour;
}

// Lists and awards.

void sendRanking(Session& session, const CS_JZ_ARENA_RANK_INFO& request) {
    SC_JZ_ARENA_RANK_INFO ranking{request.dan};
    const SC_JZ_ARENA_INFO& info = infoOf(session);
    std::vector<Person> players = playersOf(request.dan);
    // Inserting the own player pushes those behind him down by one, which matches the ranks in
    // offer. A rank beyond the list is left out, since insert needs a valid position.
    if (request.dan == info.dan && info.rank > 0 && info.rank <= std::ssize(players))
        players.insert(players.begin() + info.rank - 1, Player(session).asPerson());
    for (int rank = 1; const Person& player : players)
        ranking.list.push_back({player.id, player.head, player.server, player.name, player.guild, player.power,
                                player.frame, rank++, player.level});
    session.send(ranking);
}

JZArenaHonour honourOf(Session& session, std::size_t place) {
    const Person& player = people().at(place);
    const bool isLiked = contains(session.state<Arena>().liked, player.id);
    // The first three places belong to dan 4, then place 3 to dan 3 and place 4 to dan 2.
    return {.dan = place < 3 ? kDans : kDans + 2 - static_cast<int>(place),
            .player_id = player.id,
            .player_name = player.name,
            .player_image = player.avatar,
            .player_server_id = player.server,
            .player_fight = player.power,
            .count = 412 - 67 * static_cast<int>(place) + (isLiked ? 1 : 0),
            .state = isLiked ? 0 : JZArenaHonour::kLikeable};
}

void sendHonours(Session& session, const CS_JZ_ARENA_SEASON_HONOUR_INFO&) {
    SC_JZ_ARENA_SEASON_HONOUR_INFO answer;
    for (std::size_t place = 0; place < kHonoured; ++place) answer.honours.push_back(honourOf(session, place));
    session.send(answer);
}

void like(Session& session, const CS_JZ_ARENA_GIVE_THUMBS& request) {
    // Liking twice adds nothing, since honourOf derives the count from this list: the first place
    // shows 412, and 413 once liked.
    insertUnique(session.state<Arena>().liked, request.playerId);
    for (std::size_t place = 0; place < kHonoured; ++place)
        if (const JZArenaHonour honour = honourOf(session, place); honour.player_id == request.playerId)
            session.send(SC_JZ_ARENA_GIVE_THUMBS{honour.player_id, honour.count, honour.state});
}

void openBox(Session& session, const CS_JZ_ARENA_BOX_GET& request) {
    SC_JZ_ARENA_INFO& info = infoOf(session);
    // The chests follow boxDan, which settle and endSeason set.
    const auto& boxes = findRow<ConfigManager::getJZArenaConfig>(info.boxDan)->box_list;
    const JZArenaCfg::Box* box = tryAt(boxes, request.index - 1);
    // boxProgress grows by one with each settled match, so the target is a number of matches.
    // Noting the claim comes last, so a chest still closed is not marked as opened.
    if (!box || box->target > info.boxProgress || !insertUnique(info.claimedBoxes, request.index)) return;
    payAward(session, box->award);
    session.send(SC_JZ_ARENA_BOX_GET{request.index});
}

void claimDanAward(Session& session, const CS_JZ_ARENA_GET_DAN_AWARD& request) {
    SC_JZ_ARENA_INFO& info = infoOf(session);
    const auto* award = findRow<ConfigManager::getJZArenaDanAwardConfig>(request.id);
    // Lower dans count as reached too. endSeason carries the claims over, so an award is not paid
    // again in the next season.
    if (!award || award->dan > info.dan || !insertUnique(info.claimedDanAwards, request.id)) return;
    payAward(session, award->awards);
    session.send(SC_JZ_ARENA_GET_DAN_AWARD{request.id});
}

void clearPause(Session& session, const CS_JZ_ARENA_CLEAR_CD&) {
    constexpr int kPrice = 50;
    if (!Player(session).take(MoneyType::Diamond, kPrice)) return;
    infoOf(session).cdTime = 0;
    session.send(SC_JZ_ARENA_CLEAR_CD{});
}

void endPause(Session& session) {
    // Looks at the optional itself, because infoOf would create a blank record on a heartbeat
    // before the data has arrived.
    const std::optional<SC_JZ_ARENA_INFO>& info = session.state<Arena>().info;
    if (!info || info->cdTime == 0 || info->cdTime > session.now()) return;
    // An expired time is not enough: startMatch accepts only 0, so the pause has to be cleared
    // here.
    infoOf(session).cdTime = 0;
    session.send(SC_JZ_ARENA_UPDATE_CD{});
}

/// The rank is paid by mail, and the next season begins in the same dan.
void endSeason(Session& session) {
    std::optional<SC_JZ_ARENA_INFO>& info = session.state<Arena>().info;
    if (!info || !isOver(session.now(), info->endTime)) return;
    // The mail is worked out from the old dan and rank, so it must precede the reset below.
    if (const RankAwardCfg* band = findRankBand(danOf(session).rank_list, info->rank, 0))
        mailForPlace(session, "The season of the Nine Provinces", info->rank, band->rank_awards);
    // What is not named falls back to its default, so rank, points, chest progress and opened
    // chests start anew. The new season lasts four weeks.
    info = SC_JZ_ARENA_INFO{.dan = info->dan,
                            .endTime = session.now() + 4 * kWeek,
                            .claimedDanAwards = info->claimedDanAwards,
                            .boxDan = info->dan};
    sendInfo(session);
}

}  // namespace

void registerJZArena(Script& script) {
    script.amend<SC_JZ_ARENA_INFO>([](Session& session, SC_JZ_ARENA_INFO& info) {
        std::optional<SC_JZ_ARENA_INFO>& known = session.state<Arena>().info;
        // The first message becomes the session's state, and later ones are overwritten from it,
        // so matches played are not undone. This must precede offer, which reads the dan and rank
        // through infoOf.
        if (!known) known = info;
        known->opponents = offer(session);
        info = *known;
    });
    script.onEnter(&fightEarlier);
    script.onHeartbeat(&endPause);
    script.onHeartbeat(&endSeason);
    script.on<CS_JZ_ARENA_INFO>([](Session& session, const CS_JZ_ARENA_INFO&) { sendInfo(session); });
    script.on<CS_JZ_ARENA_REFERSH_CHALLENGE>([](Session& session, const CS_JZ_ARENA_REFERSH_CHALLENGE&) {
        // The counter moves first, so a refresh shows the next three and not the same ones.
        ++session.state<Arena>().offers;
        session.send(SC_JZ_ARENA_REFERSH_CHALLENGE{offer(session)});
    });
    script.on<CS_JZ_ARENA_CHALLENGE_PLAYER_INFO>(&sendOpponent);
    script.on<CS_JZ_ARENA_FORMATION>(&saveTeams);
    onBattle(script, BATTLE_TYPE::JZ_Arena1, &startMatch);
    script.on<CS_JZ_ARENA_VIDEO>(&sendMatches);
    script.on<CS_JZ_ARENA_VIDEO_DETAILS>([](Session& session, const CS_JZ_ARENA_VIDEO_DETAILS& request) {
        sendMatchBattles(session, TeamVideoFunType::Jz, request.battleNumber);
    });
    script.on<CS_JZ_ARENA_RANK_INFO>(&sendRanking);
    script.on<CS_JZ_ARENA_SEASON_HONOUR_INFO>(&sendHonours);
    script.on<CS_JZ_ARENA_GIVE_THUMBS>(&like);
    script.on<CS_JZ_ARENA_BOX_GET>(&openBox);
    script.on<CS_JZ_ARENA_GET_DAN_AWARD>(&claimDanAward);
    script.on<CS_JZ_ARENA_CLEAR_CD>(&clearPause);
    script.on<CS_JZ_ARENA_PLAYER_INFO>([](Session& session, const CS_JZ_ARENA_PLAYER_INFO& request) {
        // Wraps the id in the general player request and lets the script answer it as though the
        // client had sent that. The card is a local, so its pointer holds for this call alone.
        const CS_GET_PLAYER_INFO card{request.playerId};
        session.server().script().answer(session, typeOf<CS_GET_PLAYER_INFO>(), &card);
    });
}

}  // namespace standin
