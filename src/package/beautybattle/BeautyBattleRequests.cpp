/*
 * Turns the player's actions into packets for the server, one method to a request. Three of them
 * also write the choice into the model's record right after sending, so that screens reading the
 * record see it without waiting for an answer. That record is null until the server has told of
 * the contest; the packet goes out even then, and only the local write is skipped.
 */
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/beautybattle/model/BeautyBattleModel.h"

void BeautyBattleController::reqBeautyBattleAreaInfo() {
    sendMsg(CS_BEAUTY_BATTLE_AREA_INFO{});
    // The line-ups that stay out are asked for along with the map, so each refresh of the areas
    // sends two packets.
    reqBeautyBattleFormationInfo();
}

void BeautyBattleController::reqBeautyBattleAreaVote(int areaId) {
    sendMsg(CS_BEAUTY_BATTLE_AREA_VOTE{areaId});
}

void BeautyBattleController::reqBeautyBattleAreaPlayerVote(int areaId) {
    sendMsg(CS_BEAUTY_BATTLE_AREA_PLAYER_VOTE{areaId});
}

void BeautyBattleController::reqBeautyBattleAreaPve(int areaId) {
    sendMsg(CS_BEAUTY_BATTLE_AREA_PVE{areaId});
}

void BeautyBattleController::reqBeautyBattleAreaPvp() {
    sendMsg(CS_BEAUTY_BATTLE_AREA_PVP{});
}

void BeautyBattleController::reqBeautyBattleBuyTimes() {
    sendMsg(CS_BEAUTY_BATTLE_BUY_TIME{});
}

void BeautyBattleController::reqBeautyBattleRankAward() {
    sendMsg(CS_BEAUTY_BATTLE_RANK_AWARD{});
}

void BeautyBattleController::reqBeautyBattleGetAchievementAward(int achievementId) {
    sendMsg(CS_BEAUTY_BATTLE_GET_ACHIEVEMENT_AWARD{achievementId});
}

void BeautyBattleController::reqBeautyBattleFormationInfo() {
    sendMsg(CS_BEAUTY_BATTLE_FORMATION_INFO{});
}

void BeautyBattleController::reqBeautyBattleSetMatch(const std::vector<int>& hideIds) {
    sendMsg(CS_BEAUTY_BATTLE_SET_MATCH{hideIds});
    // The list replaces the old one whole, so callers pass every type that stays out; an empty
    // list keeps none out.
    if (BeautyBattleData* data = getModel().getBeautyBattleData()) data->hideIds = hideIds;
}

void BeautyBattleController::reqBeautyBattleMatchInfo() {
    sendMsg(CS_BEAUTY_BATTLE_PVP_INFO{});
}

void BeautyBattleController::reqBeautyBattleMatch() {
    sendMsg(CS_BEAUTY_BATTLE_MATCH{});
}

void BeautyBattleController::reqBeautyBattleMatchList(const std::vector<ContestTeamId>& teamIds) {
    sendMsg(CS_BEAUTY_BATTLE_MATCH_LIST{teamIds});
}

void BeautyBattleController::reqBeautyBattleIsSkip(bool isSkip) {
    sendMsg(CS_BEAUTY_BATTLE_IS_SKIP{isSkip});
    if (BeautyBattleData* data = getModel().getBeautyBattleData()) data->info.isSkip = isSkip;
}

void BeautyBattleController::reqBeautyBattleBattleStart() {
    sendMsg(CS_BEAUTY_BATTLE_BATTLE_START{});
    // 0 means that no match stands, so the record drops the match as soon as its fight is asked
    // for.
    if (BeautyBattleData* data = getModel().getBeautyBattleData()) data->battleTime = 0;
}
