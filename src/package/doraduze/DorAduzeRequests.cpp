/*
 * Turns each wish of the war's screens into one packet and sends it, keeping nothing of what was
 * asked. Answers arrive later as packets of their own. Routes and pages go out as given, so the
 * caller keeps them in range, counting from 1.
 */
#include "package/battle/BattleController.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeProtocol.h"

// What the screens of the war ask of the server.

void DorAduzeController::reqSchedule() {
    sendMsg(CS_GET_HZ_SCHEDULE{});
}

// The answer is one of five packets, depending on the stage that runs.
void DorAduzeController::reqStateInfo() {
    sendMsg(CS_GET_HZ_STAGE_INFO{});
}

void DorAduzeController::reqSign() {
    sendMsg(CS_PLAYER_SIGN{});
}

void DorAduzeController::reqTeamInfo(int route) {
    sendMsg(CS_GET_HZ_TEAM_INFO{route});
}

// The first page comes with `reqTeamInfo`, so this serves the pages from 2 on.
void DorAduzeController::reqTeamPageInfo(int route, int page) {
    sendMsg(CS_GET_HZ_TEAM_PAGE_INFO{route, page});
}

// `kNoRoute` (0) takes the troop off its route. The model's route is not touched here.
void DorAduzeController::reqJoinTeam(int route) {
    sendMsg(CS_HZ_JOIN_TEAM{route});
}

void DorAduzeController::reqBattleInfoByTroop(int route) {
    sendMsg(CS_GET_HZ_BATTLE_INFO_BY_TROOP{route});
}

void DorAduzeController::reqVsListByPage(int route, int page) {
    sendMsg(CS_GER_HZ_VS_LIST_BY_PAGE{route, page});
}

void DorAduzeController::reqSurplusPlayerListByPage(int route, int page) {
    sendMsg(CS_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE{route, page});
}

void DorAduzeController::reqBattleInfoByNum(int battleNumber, const PlayerId& player) {
    sendMsg(CS_GET_HZ_BATTLE_INFO_BY_NUM{battleNumber, player});
}

void DorAduzeController::reqHistoryHzBattleInfoByTroop(int route) {
    sendMsg(CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP{route});
}

void DorAduzeController::reqHistoryByPage(int route, int page) {
    sendMsg(CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE{route, page});
}

void DorAduzeController::reqPlayerKillList() {
    sendMsg(CS_GET_HZ_PLAYER_KILL_LIST{});
}

void DorAduzeController::reqKillListByPage(int page) {
    sendMsg(CS_GET_HZ_PLAYER_KILL_LIST_BY_PAGE{page});
}

void DorAduzeController::reqGuessInfo() {
    sendMsg(CS_GET_HZ_GUESS_INFO{});
}

void DorAduzeController::reqMyGuessCoin() {
    sendMsg(CS_GET_HZ_MY_GUESS_COIN{});
}

// The fight is named by its number and the side by the player's id.
void DorAduzeController::reqPlayerGuess(int battleNumber, Amount coins, const PlayerId& player) {
    sendMsg(CS_HZ_PLAYER_GUESS{battleNumber, coins, player});
}

void DorAduzeController::reqGuessLog() {
    sendMsg(CS_GET_MY_HZ_GUESS_LOG{});
}

void DorAduzeController::reqHappyEncounterLog() {
    sendMsg(CS_GET_HZ_HAPPY_ENCOUNTER_LOG{});
}

// The answer carries only a result, not the items.
void DorAduzeController::reqHzHappyEncounterReward() {
    sendMsg(CS_GET_HZ_HAPPY_ENCOUNTER_REWARD{});
}

// Alone here in going through the battle controller, and it takes the battle's id, not its number.
void DorAduzeController::reqReport(const BattleId& battle) {
    BattleController::get().reqBattleElement(BattleDefine::Battle_Report_Type2, battle);
}
