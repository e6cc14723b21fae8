#pragma once

#include "package/excursion/ExcursionController.h"
#include "package/excursion/ExcursionTables.h"
#include "package/excursion/view/ExcursionMapView.h"
#include "package/excursion/view/ExcursionPlayerSo.h"
#include "package/excursion/view/ExcursionSceneView.h"
#include "support/Steps.h"

namespace excursion_test {

/// The sample city that is open to the veteran.
inline constexpr int kCity = 2;

inline Ref<ExcursionMapView> map() {
    return Game().UI.getOpenUI(UI::ExcursionSceneView)->getMap();
}

/// Enters the city, with nobody who talks.
inline void besiege(TestGame& game) {
    ExcursionController::get().reqExcursionSiege(kCity, ExcursionSiege::Enter);
    game.frames(5);
    game.push(SC_EXCURSION_GUIDE_INFO{});
    game.settle();
}

/// Where a cell of the map is on the screen, once a finger has dragged it near the middle.
inline Vec2 bringIntoView(TestGame& game, ExcursionGrid grid) {
    const Vec2 middle{360, 640};
    const auto place = [&] {
        return game.find("wt_map")->convertToWorldSpace(map()->getTerrain().convertTileToPixel(grid));
    };
    const auto isNear = [&] { return std::abs(place().x - 360) < 260 && std::abs(place().y - 640) < 380; };
    for (int tries = 0; tries < 8 && !isNear(); ++tries) {
        const Vec2 way = middle - place();
        const Vec2 step{std::clamp(way.x, -300.0, 300.0), std::clamp(way.y, -400.0, 400.0)};
        game.drag(middle, middle + step);
        game.settle();
    }
    return place();
}

/// Taps the ground, and waits for the walk.
inline void tapCell(TestGame& game, ExcursionGrid grid) {
    game.tapAt(bringIntoView(game, grid) - Vec2(0, 30));
    game.advanceUntil([] { return !map()->getPlayer()->isMoving(); });
    game.settle();
}

/// The same for what stands on a cell.
inline void tapObject(TestGame& game, ExcursionGrid grid) {
    bringIntoView(game, grid);
    game.tap(fmt::format("imgObject{}", grid.getId()));
    game.advanceUntil([] { return !map()->getPlayer()->isMoving(); });
    game.settle();
}

}  // namespace excursion_test
