#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/view/BattleScene.h"

void BattleController::openBattleScene(const Ref<OneBattleDataVo>& battle) {
    Game().UI.openUI(UI::BattleScene, {battle});
}

void BattleController::playEditorAttack(const Ref<AttackVo>& attack) {
    if (const auto scene = Game().UI.getOpenUI(UI::BattleScene)) scene->playAttack(attack);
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
