/*
 * Opens the battle scene, the general victory and defeat screens and the skill editor, and passes
 * editor attacks to a scene that is already open.
 */
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/view/BattleScene.h"

void BattleController::openBattleScene(const Ref<OneBattleDataVo>& battle) {
    Game().UI.openUI(UI::BattleScene, {battle});
}

void BattleController::playEditorAttack(const Ref<AttackVo>& attack) {
    // With the scene closed the attack is dropped; it is not kept for the next opening.
    if (const auto scene = Game().UI.getOpenUI(UI::BattleScene)) scene->playAttack(attack);
}

void BattleController::openBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::BattleSuccView, result);
}

void BattleController::openBattleFailView(const BattleResult& result, const Ref<VideoVsRecord>& videoList) {
    Game().UI.openUI(UI::BattleFailView, {result, videoList});
}

void BattleController::openSkillEditor() {
    Game().UI.closeAllDialogOpenUI2();
    Game().UI.openUI(UI::SkillEditorView);
}

// Debug mode spans just the opening call. Afterwards it is set to false, whatever it was before,
// so battles opened later do not inherit it.
void BattleController::playPreview(const Ref<OneBattleDataVo>& battle) {
    getModel().setDebugMode(true);
    guard([&] { openBattleScene(battle); });
    getModel().setDebugMode(false);
}
