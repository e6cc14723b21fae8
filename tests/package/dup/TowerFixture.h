/*
 * Steps shared by the tower tests, from finding a floor to closing its awards. They work on
 * whichever tower is open, since they look up widgets by name.
 */
#pragma once

#include "package/dup/DupFixture.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/props/PropsScreens.h"

namespace dup_test {

inline DupTowerController& towers() {
    return DupTowerController::get();
}

/// One of the shown tower.
inline Ref<Widget> floorOf(TestGame& game, int floor) {
    const auto floors = game.find<List>("pgv_floors");
    // Rows run from the top floor down: of 10 rows, floor 3 has index 6.
    const int index = floors->getItemCount() - 1 - floor;
    // A row out of view may have no widget yet.
    if (!floors->getItem(index)) floors->scrollToItem(index);
    game.frames(1);
    return floors->getItem(index);
}

inline void openFloor(TestGame& game, int floor) {
    game.tap(floorOf(game, floor)->find("btn_floor"));
    game.settle();
}

/// Through the line-up editor to the result.
inline void fightShownFloor(TestGame& game, BATTLE_TYPE type) {
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_battle");
    finishBattle(game, type);
}

inline void closeAwards(TestGame& game) {
    game.settle();
    while (game.isVisible("btn_sure")) tapAndSettle(game, "btn_sure");
    Game().UI.closeUI(UI::GetItemView);
}

}  // namespace dup_test
