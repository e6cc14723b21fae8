#include "package/battle/BattleController.h"

#include "core/NotBuilt.h"

void BattleController::reqStartBattle(BATTLE_TYPE, const BattleRequest&) {
    notBuiltOpener("battle");
}

void BattleController::reqBattleShare(ChatDefine::channelID, const BattleId&) {
    notBuilt("battle");
}

void BattleController::reqBattleVideoHeroInfo(const BattleId&, int, const HeroId&, int) {
    notBuiltOpener("battle");
}

void BattleController::openSkillEditor() {
    notBuiltOpener("battle");
}
