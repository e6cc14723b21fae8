/*
 * Stands between the arena's screens and the server. Requests only send a packet and return; the
 * answers arrive later through the handlers set up in registerSocketHandler, which mostly pass
 * them to the model. The details of an opponent open a screen instead, and video lists go out as a
 * global event. As the requests here leave the model alone, the screens see a change only after
 * the server has answered.
 */
#include "package/jzarena/JZArenaController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzarena/JZArenaProtocol.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/tips/TipsController.h"
#include "package/video/model/vo/VideoVsRecord.h"

namespace {

using namespace JZArenaDefine;

constexpr TextId kOwnCard{11094}, kCanFight{614401};

}  // namespace

void JZArenaController::registerSocketHandler() {
    handle<SC_JZ_ARENA_INFO>([this](const SC_JZ_ARENA_INFO& packet) { getModel().updateInfo(packet); });
    handle<SC_JZ_ARENA_REFERSH_CHALLENGE>(
        [this](const SC_JZ_ARENA_REFERSH_CHALLENGE& packet) { getModel().updateVsList(packet.opponents); });
    handle<SC_JZ_ARENA_BOX_GET>([this](const SC_JZ_ARENA_BOX_GET& packet) { getModel().updateBoxInfo(packet.index); });
    handle<SC_JZ_ARENA_SEASON_HONOUR_INFO>(
        [this](const SC_JZ_ARENA_SEASON_HONOUR_INFO& packet) { getModel().updateHonourInfo(packet.honours); });
    // The count and the state both come from the server, so nothing is added up here.
    handle<SC_JZ_ARENA_GIVE_THUMBS>([this](const SC_JZ_ARENA_GIVE_THUMBS& packet) {
        getModel().updateHonourState(packet.playerId, packet.count, packet.state);
    });
    handle<SC_JZ_ARENA_FORMATION_HIDE_INFO>([this](const SC_JZ_ARENA_FORMATION_HIDE_INFO& packet) {
        getModel().updateFormationHide(packet.types, packet.flags);
    });
    handle<SC_JZ_ARENA_UPDATE_CD>(
        [this](const SC_JZ_ARENA_UPDATE_CD& packet) { getModel().updateCdTime(packet.cdTime); });
    // The answer carries no time that is used; the cooldown goes through the same update as any
    // other, with zero.
    handle<SC_JZ_ARENA_CLEAR_CD>([this](const SC_JZ_ARENA_CLEAR_CD&) { getModel().updateCdTime(0); });
    handle<SC_JZ_ARENA_GET_DAN_AWARD>(
        [this](const SC_JZ_ARENA_GET_DAN_AWARD& packet) { getModel().updateDanAward(packet.id); });
    relay(Event::JZArena_Update_Rank);
    // Handled by a method of its own, because it opens a screen and leaves the model as it is.
    handle(&JZArenaController::onSCJzArenaChallengePlayerInfo);
}

void JZArenaController::openJZArenaView() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_JZArena, true)) Game().UI.openUI(UI::JZArenaView);
}

std::optional<FeatureState> JZArenaController::getJZArenaState() const {
    // The result is set in every case, with the same notice, so callers get no empty state from
    // here.
    return FeatureState{.notice = kCanFight};
}

int JZArenaController::getTeamNum() const {
    const auto dan = getModel().getJZArenaCfg();
    // Without a configuration entry for the current rank, one team is assumed.
    return dan ? dan->team_num : 1;
}

std::vector<Formation_Type> JZArenaController::getFormationList(FormationType kind) const {
    using enum Formation_Tab_Type;
    // Every kind but Defence yields the attack formations. The number of teams follows the rank,
    // so the list can change in length when the rank does.
    return FormationDefine::getTeamList(kind == FormationType::Defence ? JZArena_Def_2 : JZArena_Atk_2, getTeamNum());
}

// Gathers the numbered fields of the packet into one value with an array of three teams. All three
// are filled, whatever getTeamNum says, so a reader must not take the array's length for the
// number of teams in use.
void JZArenaController::onSCJzArenaChallengePlayerInfo(const SC_JZ_ARENA_CHALLENGE_PLAYER_INFO& packet) {
    const JZArenaChallengePlayerInfoVo opponent{
        .serverId = packet.server_id,
        .playerId = packet.player_id,
        .playerName = packet.player_name,
        .level = packet.player_level,
        .head = packet.player_head,
        .headFrame = packet.player_head_bg,
        .rank = packet.player_rank,
        .teams{{{packet.team_1_fight, packet.team_1_hide, packet.team_1_heroes},
                {packet.team_2_fight, packet.team_2_hide, packet.team_2_heroes},
                {packet.team_3_fight, packet.team_3_hide, packet.team_3_heroes}}}};
    // The type in the answer picks the screen, not the one that was asked for; every type other
    // than Player leads to the upgrade match.
    if (packet.type == ChallengeType::Player)
        Game().UI.openUI(UI::JZArenaChallengeView, {opponent});
    else
        Game().UI.openUI(UI::JZArenaUpgradeMatchView, opponent);
}

void JZArenaController::onSCGetVideo(const std::vector<VideoVsRecord>& matches) {
    // Kept nowhere here: a screen that is not listening at this moment has to ask again with
    // reqJZArenaVideo.
    fireGlobalEvent(Event::JZArena_UpdateVideoList, matches);
}

void JZArenaController::reqJZArenaInfo() {
    sendMsg(CS_JZ_ARENA_INFO{});
}

void JZArenaController::reqJZArenaChallengeInfo(ChallengeType type, const PlayerId& playerId, int rank) {
    // The answer comes to onSCJzArenaChallengePlayerInfo, which opens the matching screen.
    sendMsg(CS_JZ_ARENA_CHALLENGE_PLAYER_INFO{type, playerId, rank});
}

void JZArenaController::reqJZArenaRefreshChallenge() {
    sendMsg(CS_JZ_ARENA_REFERSH_CHALLENGE{});
}

void JZArenaController::reqJzArenaBoxGet(int index) {
    // The box is marked in the model only when the answer returns its index.
    sendMsg(CS_JZ_ARENA_BOX_GET{index});
}

void JZArenaController::reqJZArenaHonourInfo() {
    sendMsg(CS_JZ_ARENA_SEASON_HONOUR_INFO{});
}

void JZArenaController::reqJZArenaGiveThumbs(const PlayerId& playerId) {
    sendMsg(CS_JZ_ARENA_GIVE_THUMBS{playerId});
}

void JZArenaController::reqJZArenaRankInfo(int dan) {
    sendMsg(CS_JZ_ARENA_RANK_INFO{dan});
}

// The packet has separate numbered fields for each team, so the three teams are copied over block
// by block. All three are sent, even when the rank uses fewer, so `teams` must hold three entries.
void JZArenaController::reqJZArenaFormation(FormationType kind, const JZArenaTeams& teams, bool fromDefenceEditor) {
    CS_JZ_ARENA_FORMATION packet{kind};
    // Yields references to the six fields of a team, and the values are copied on assignment.
    // Fields pair up by position, not by name, so this order must match that of each tie below:
    // the third, `heroIds`, of teams[1] ends in `heroIds2`. A new field has to be added in all
    // four places.
    const auto block = [](const JZArenaTeam& team) {
        return std::tie(team.formationId, team.positions, team.heroIds, team.artifactId, team.beautyId, team.isHidden);
    };
    std::tie(packet.formationId1, packet.positions1, packet.heroIds1, packet.artifactId1, packet.beautyId1,
             packet.isHidden1) = block(teams[0]);
    std::tie(packet.formationId2, packet.positions2, packet.heroIds2, packet.artifactId2, packet.beautyId2,
             packet.isHidden2) = block(teams[1]);
    std::tie(packet.formationId3, packet.positions3, packet.heroIds3, packet.artifactId3, packet.beautyId3,
             packet.isHidden3) = block(teams[2]);
    packet.fromDefenceEditor = fromDefenceEditor;
    sendMsg(packet);
}

void JZArenaController::reqJZArenaVideo(RecordList list) {
    sendMsg(CS_JZ_ARENA_VIDEO{list});
}

void JZArenaController::reqJZArenaVideoDetails(RecordList list, const BattleId& battleNumber) {
    sendMsg(CS_JZ_ARENA_VIDEO_DETAILS{list, battleNumber});
}

void JZArenaController::reqClearCD() {
    // The cooldown in the model runs on until the answer sets it to zero.
    sendMsg(CS_JZ_ARENA_CLEAR_CD{});
}

void JZArenaController::reqPlayerInfo(const PlayerId& playerId, int dan, CardSource source) {
    // The player's own card is not requested; a tip takes its place, and nothing is sent.
    if (playerId == KingData::get().getPlayerId()) return TipsController::get().showTips(kOwnCard);
    sendMsg(CS_JZ_ARENA_PLAYER_INFO{playerId, dan, source});
}

void JZArenaController::reqJZarenaDanAward(int id) {
    // The award changes in the model only through the answer, which names the id again.
    sendMsg(CS_JZ_ARENA_GET_DAN_AWARD{id});
}
