#include "core/NotBuilt.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"

void BattleController::openBattleScene(const Ref<OneBattleDataVo>&) {
    notBuiltOpener("battle");
}

void BattleController::playEditorAttack(const Ref<AttackVo>&) {
    notBuilt("battle");
}

void BattleController::openBattleSuccView(const BattleResult&) {
    notBuiltOpener("battle");
}

void BattleController::openBattleFailView(const BattleResult&, const Ref<VideoVsRecord>&) {
    notBuiltOpener("battle");
}

void BattleController::openSkillEditor() {
    notBuiltOpener("battle");
}
