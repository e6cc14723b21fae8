/*
 * Brings each screen of the excursion up in a state worth showing, mostly by one controller call.
 * The scene itself and the screens that answer a request about a cell need a siege first, so they
 * enter the city before anything else.
 */
#include "package/excursion/ExcursionFixture.h"
#include "support/Scenario.h"

using namespace excursion_test;

SCENARIO(ExcursionView) {
    // City 2 has 1 of 4 boxes and is the one under siege; city 1 has none of its 6.
    game.push(SC_EXCURSION_FLOOR_PROGRESS_INFO{{{{1, 0, 6}, {2, 1, 4}}}, 2});
    ExcursionController::get().openView();
}
SCENARIO(ExcursionSceneView) {
    besiege(game);
}
SCENARIO(ExcursionSiegeView) {
    ExcursionController::get().openSiegeView(kCity);
}
SCENARIO(ExcursionAwardView) {
    ExcursionController::get().openAwardView(kCity);
}
SCENARIO(ExcursionTotemView) {
    ExcursionController::get().openTotemView();
}
SCENARIO(ExcursionHeroView) {
    ExcursionController::get().openHeroView();
}
SCENARIO(ExcursionEnemyView) {
    besiege(game);
    ExcursionController::get().reqExcursionGridDetailInfo(ExcursionGrid{3, 5}.getId());
}
SCENARIO(ExcursionTrophyView) {
    ExcursionController::get().openTrophyView({30006, {80001, 80006, 80011, 80012, 80016}});
}
SCENARIO(ExcursionMercenaryView) {
    besiege(game);
    ExcursionController::get().reqExcursionGridDetailInfo(ExcursionGrid{4, 9}.getId());
}
SCENARIO(ExcursionHosptialView) {
    ExcursionController::get().openHosptialView({10010, ExcursionBuilding::Hospital});
}
SCENARIO(ExcursionDialogView) {
    ExcursionController::get().openDialogView(
        ConfigManager::getExcursionCfg(kCity)->guide_list.front().dialog_list.front(), {});
}
