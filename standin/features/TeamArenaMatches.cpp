/*
 * Plays the challenges of the player's team and pays awards for their number. fight settles the
 * outcome first, then records single battles that fit it, moves score and rank, and files the
 * match as a video record. It also raises the challenge count, on which claim and sendAwardStates
 * rest. Team and claimed awards live in the League that leagueOf returns, so they last until the
 * season is reset.
 */
#include "base/Ranges.h"
#include "package/battle/BattleProtocol.h"
#include "package/teamarena/TeamArenaTables.h"
#include "package/video/VideoProtocol.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Player.h"
#include "standin/features/TeamArena.h"
#include "standin/features/Video.h"

// The matches of the player's team, and the awards for their number.

namespace standin {
namespace teamarena {
namespace {

using namespace TeamArenaDefine;

// The winner gains 30 and the loser gives up 15. At 1500 against 2000, a win makes it 1530 and
// 1985, a defeat 1485 and 2030.
constexpr Amount kWonScore = 30, kLostScore = 15;

void setOrder(Session& session, const CS_TEAM_ARENA_FORMATION_POS& request) {
    TeamArenaVo& team = leagueOf(session).team;
    const std::array order{request.pos1_player_id, request.pos2_player_id, request.pos3_player_id};
    // The place in the request becomes the position: the third id has index 2 and gets 3. A member
    // who is not named keeps his own, since 1 + (pos - 1) is pos.
    for (TeamArenaPlayerInfoVo& player : team.player_list)
        player.pos = 1 + indexOf(order, player.player_id).value_or(player.pos - 1);
    // An empty id is stored as empty text, which replaces an earlier choice of whom to hide.
    team.updateAttrValue({{Attribute::Hide_PlayerId, request.hide_player_id ? request.hide_player_id.value : ""}});
    sendTeam(session);
}

BattleTeam battleTeamOf(const TeamArenaPlayerInfoVo& player) {
    BattleTeam team{BattlePlayerInfo{.player_name = player.player_name,
                                     .player_id = player.player_id,
                                     .player_head = player.head_id,
                                     .level = player.player_lvl,
                                     .server_id = player.server_id_1,
                                     .power = player.fight}};
    for (const TeamArenaHero& hero : player.hero_list)
        team.units.push_back(fighter(hero.hero_tid, hero.pos, hero.hero_lv, hero.hero_star));
    return team;
}

void fight(Session& session, const CS_TEAM_ARENA_REQ_BATTLE& request) {
    League& league = leagueOf(session);
    const std::optional<TeamArenaVo> opponent = findTeam(request.team_id);
    const int battlesLeft = league.team.getBattleTime();
    // Refused without an answer, and before anything has changed: no battle is spent and no match
    // number used up.
    if (!opponent || !isLeader(session) || league.stage != Stage::Challenge || battlesLeft <= 0) return;

    const bool isWon = leftWins(session);
    const Amount score = league.team.getScore(), rival = opponent->getScore();
    const Amount scoreAfter = score + (isWon ? kWonScore : -kLostScore);
    const int rank = league.team.getRank(), rivalRank = rankOf(session, opponent->team_id);
    // Counting matches up keeps the ids of a season apart: the first is 570010 followed by the
    // player's id, the second 570020. Each single battle adds its position to that.
    const int number = 570'000 + 10 * ++league.matches;
    VideoVsRecord match{.battle_number = BattleId(fmt::format("{}{}", number, Player(session).id())),
                        .type = BattleListType::TeamArena,
                        .win_side = isWon ? BATTLE_LEFT : BATTLE_RIGHT,
                        .timestamp = session.now(),
                        .vs_point = isWon ? "2:1" : "1:2"};
    // Pairs the members by position and skips a pair if either side has nobody there. The winner
    // takes battles 1 and 3 and the loser battle 2, which agrees with the 2:1 or 1:2 above.
    for (int pos = 1; pos <= kTeamSize; ++pos) {
        const TeamArenaPlayerInfoVo *own = league.team.getPlayerAt(pos), *other = opponent->getPlayerAt(pos);
        if (!own || !other) continue;
        const BattleId id(fmt::format("{}{}", match.battle_number, pos));
        const BattleTeam left = battleTeamOf(*own), right = battleTeamOf(*other);
        match.atk_player.push_back(memberOf(*left.player));
        match.def_player.push_back(memberOf(*right.player));
        // The loser takes the second battle.
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::TeamArena, .left = left, .right = right, .leftWins = isWon == (pos != 2)});
        match.video_id_list.push_back(id);
    }

    // The new score has to be in the team before rankOf runs, because the ranking sorts by it. A
    // team at 1500 stands 24th; with 1530 it passes the one at 1520 and is 23rd. Nothing is sent
    // yet; setAttrs does that below.
    league.team.updateAttrValue({{Attribute::Score, std::to_string(scoreAfter)}});
    const int rankAfter = rankOf(session, league.team.team_id);
    // Score and rank, before and after, first for the own team and then for the rival. The rival's
    // new score exists in this record alone, as ranked teams are built anew with their fixed
    // scores.
    match.data_list = {score,     scoreAfter,
                       rank,      rankAfter,
                       rival,     rival - (isWon ? kLostScore : -kWonScore),
                       rivalRank, rankOf(session, opponent->team_id)};
    fileMatch(session, match);
    session.send(SC_GET_PVP_VIDEO{BattleListType::TeamArena, 0, {match}});

    // A defeat costs a battle and counts as a challenge just as a victory does.
    setAttrs(session, {{Attribute::Score, std::to_string(scoreAfter)},
                       {Attribute::Rank, std::to_string(rankAfter)},
                       {Attribute::Battle_Time, std::to_string(battlesLeft - 1)},
                       {Attribute::Challenge_Times, std::to_string(league.team.getChallengeTime() + 1)}});
    sendAwardStates(session);
}

void claim(Session& session, const CS_GET_ZHLS_AWARD& request) {
    League& league = leagueOf(session);
    // Walks the rows from 1 until an id is missing, so the ids must have no gaps. insertUnique
    // stands last in the condition: an award that is not earned yet must not be marked as claimed.
    for (int id = 1; const auto* award = findRow<ConfigManager::getTeamArenaAwardConfig>(id); ++id)
        if (award->challenge_num == request.challenge_num && league.team.getChallengeTime() >= award->challenge_num &&
            insertUnique(league.claimed, award->challenge_num))
            payAward(session, award->awards);
    sendAwardStates(session);
}

}  // namespace

void sendAwardStates(Session& session) {
    const League& league = leagueOf(session);
    SC_GET_ZHLS_AWARD_STATE states;
    for (int id = 1; const auto* award = findRow<ConfigManager::getTeamArenaAwardConfig>(id); ++id) {
        const bool isEarned = league.team.getChallengeTime() >= award->challenge_num;
        // Claimed is tested before earned, because a claimed award still meets its count and would
        // otherwise show as CanGet again. The states follow the order of the rows.
        states.state_list.push_back(contains(league.claimed, award->challenge_num) ? ITEM_AWARD_STATE::Got
                                    : isEarned                                     ? ITEM_AWARD_STATE::CanGet
                                                                                   : ITEM_AWARD_STATE::NotGet);
    }
    session.send(states);
}

}  // namespace teamarena

void registerTeamArenaMatches(Script& script) {
    script.on<CS_TEAM_ARENA_FORMATION_POS>(&teamarena::setOrder);
    script.on<CS_TEAM_ARENA_REQ_BATTLE>(&teamarena::fight);
    script.on<CS_GET_ZHLS_AWARD>(&teamarena::claim);
}

}  // namespace standin
