/*
 * Draws the map from a `WiseCounselPath` and moves the hero over it. Grids are cloned from a
 * template at the first `show`, lines when a pair of grids first needs one, and later calls only
 * change their visibility and marks. The hero is independent of that: `bringTo` creates or moves
 * him, `update` drives him, and `removeFigure` lets him go. Grids, lines and hero all take their
 * places from one table.
 */
#include "package/activity/board/view/WiseCounselMap.h"

#include <numbers>

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/common/WalkingFigure.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/engine/Action.h"

namespace {

/// From the first grid to the last.
constexpr Vec2 kPlaces[] = {{650, 333}, {457, 321}, {306, 353}, {190, 396}, {50, 442},  {673, 454}, {556, 410},
                            {546, 510}, {420, 515}, {199, 484}, {88, 523},  {677, 542}, {607, 615}, {494, 606},
                            {314, 576}, {102, 607}, {692, 666}, {539, 703}, {293, 676}, {175, 716}, {42, 712},
                            {670, 771}, {476, 773}, {340, 808}, {42, 835},  {609, 873}, {540, 840}, {439, 874},
                            {212, 793}, {517, 952}, {292, 942}, {171, 876}, {64, 943}};
// Each grid needs its own row, because `placeOf` turns the number of a grid straight into an
// index.
static_assert(std::size(kPlaces) == WiseCounselPath::kLastGrid);

constexpr int kHero = 50510, kHeroStar = 10;
constexpr double kHeroScale = 0.6, kStepSeconds = 0.6, kFadeSeconds = 0.3;
constexpr int kLineOrder = -1, kFigureOrder = 10;
/// Of the tick, from the centre of a grid that shows more than that.
constexpr Vec2 kTickBeside{21, -19};

// Grids count from 1 and rows from 0: grid 2 stands at row 1, {457, 321}. The number must lie
// within 1 to `kLastGrid`.
Vec2 placeOf(int grid) {
    return at(kPlaces, grid - 1);
}

bool isEnd(int grid) {
    return grid == WiseCounselPath::kStart || grid == WiseCounselPath::kLastGrid;
}

}  // namespace

void WiseCounselMap::show(const WiseCounselPath& path) {
    // The widgets are made once and kept, so `show` can be called again after each change of the
    // path.
    if (_grids.empty()) makeGrids();
    for (int grid = 1; grid <= WiseCounselPath::kLastGrid; ++grid) {
        const Widget& point = *at(_grids, grid - 1);
        at(_grids, grid - 1)->setVisible(path.isShown(grid));
        const Vec2 centre = Vec2(point.getWidth(), point.getHeight()) * 0.5;
        const Ref<Widget> tick = point.find("imgPassed");
        tick->setVisible(path.isPassed(grid));
        // The tick sits in the middle of a plain grid but moves aside where the end picture or the
        // fight sign takes that place. On a guarded grid of 80 by 80 it lands at (61, 21) instead
        // of (40, 40).
        tick->setPosition(isEnd(grid) || path.isGuarded(grid) ? centre + kTickBeside : centre);
        point.find("imgFight")->setVisible(path.isGuarded(grid));
        const PocketIdeaGrid* row = path.findGrid(grid);
        if (!row) continue;
        // A way is drawn only if its target has a row of its own and a place in the table;
        // `placeOf` could not serve a number beyond the last grid.
        for (const int next : row->move_grid_id_list)
            if (path.findGrid(next) && next <= WiseCounselPath::kLastGrid) showLine(grid, next, path);
    }
}

void WiseCounselMap::makeGrids() {
    for (int grid = 1; grid <= WiseCounselPath::kLastGrid; ++grid) {
        const Ref<Widget> point = find("wt_grid")->clone();
        point->setName(fmt::format("wtPos{}", grid));
        getRoot()->addChild(point);
        point->setPosition(placeOf(grid));
        point->find("img_base")
            ->setPicture(isEnd(grid) ? "ActivityWiseCounselView_1.png" : "ActivityWiseCounselView_4.png");
        // Reads `_onTap` at the tap and not here, so the callback may be set or replaced after the
        // grids are made.
        onClick(point, [this, grid] { _onTap(grid); });
        // Added in the order of the numbers, which is why `show` finds a grid at its number less
        // one.
        _grids.push_back(point);
    }
}

void WiseCounselMap::showLine(int from, int to, const WiseCounselPath& path) {
    // The key is the pair in ascending order, so the ways 3 to 7 and 7 to 3 share one line, and
    // the later call decides how it looks. A new pair gets an empty entry, which the reference
    // lets the next line fill.
    Ref<Widget>& line = _lines[std::minmax(from, to)];
    if (!line) line = makeLine(from, to);
    line->setVisible(path.isShown(from) && path.isShown(to));
    line->find("img_line1")->setVisible(!path.isLit(from, to));
    line->find("img_line2")->setVisible(path.isLit(from, to));
}

// Stretches a copy of the template over the distance and lays its middle halfway between the
// grids. From grid 1 to 2 the way is (-193, -12): the width is about 193.4, the middle (553.5,
// 327), and the angle of about -176.4 degrees is set with its sign turned.
Ref<Widget> WiseCounselMap::makeLine(int from, int to) {
    const Ref<Widget> line = find("wt_line")->clone();
    line->setName(fmt::format("wtPos_{}To{}", from, to));
    getRoot()->addChild(line, kLineOrder);
    const Vec2 start = placeOf(from), way = placeOf(to) - start;
    line->setWidth(std::hypot(way.x, way.y));
    line->restack();
    line->setPosition(start + way * 0.5);
    line->setRotation(-std::atan2(way.y, way.x) * 180 / std::numbers::pi);
    return line;
}

// Numbers off the map are ignored and leave the hero where he is.
void WiseCounselMap::bringTo(int grid) {
    if (grid < WiseCounselPath::kStart || grid > WiseCounselPath::kLastGrid) return;
    // Stores the new grid and compares it with the old one in one step.
    const bool stays = std::exchange(_position, grid) == grid;
    const Vec2 place = placeOf(grid);
    // Must come before the check of `stays`: `_position` begins at the start, so a first call for
    // that grid would otherwise never create him.
    if (!_figure) return createFigure(place);
    if (stays) return;

    Node& node = *_figure->getNode();
    // Ends a walk or fade still under way, so that two of them don't move the node at once.
    node.stopAllActions();
    if (grid != WiseCounselPath::kStart) {
        // A fade cut short may have left him half transparent.
        node.setAlpha(1);
        return _figure->move({place}, {.secondsPerStep = kStepSeconds});
    }
    _figure->playStand();
    // The jump happens between the fades, while he can't be seen. The return takes 0.6 seconds,
    // 0.3 for each fade.
    node.runAction(act::sequence(act::fadeOut(kFadeSeconds), act::place(place), act::fadeIn(kFadeSeconds)));
}

// Builds the hero as a battle unit, since `WalkingFigure` takes one. The look comes from a
// `HeroVo` filled by the hero's id, not from the player's own heroes.
void WiseCounselMap::createFigure(Vec2 place) {
    const auto hero = make<HeroVo>();
    hero->initDataByTid(kHero);
    const auto unit = HeroBattleVo::createVo({.position = place,
                                              .tid = kHero,
                                              .fashionId = hero->getFashionId(),
                                              .star = kHeroStar,
                                              .fashionLv = hero->getFashionLv()});
    unit->setHp(100);
    _figure = make<WalkingFigure>(unit);
    _figure->createRoInUI(getRoot(), kHeroScale);
    _figure->getNode()->setScaleX(-kHeroScale);  // the way leads to the left
    _figure->getNode()->setZOrder(kFigureOrder);
    _figure->show();
}

void WiseCounselMap::removeFigure() {
    // Empties the member before destroying the figure, so a second call, as from `onDestroy`, does
    // nothing, and the next `bringTo` creates a new one.
    if (_figure) std::exchange(_figure, nullptr)->destroyRo();
}

void WiseCounselMap::update(double delta) {
    if (_figure) _figure->update(delta);
}
