/*
 * Draws a round way of cells with items, buildings and a walking figure, and plays the effects on
 * it. setUp creates the cells and has to run before showItems or walk, which index them. The
 * figure is created by placeFigure when first needed, and it moves on only while update is called.
 * Positions and buildings count from 1, the lists that hold them from 0, and a position of 0 or
 * less means the start, before the first cell.
 */
#include "package/activity/board/view/MonopolyField.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/activity/board/model/MonopolyWay.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/common/WalkingFigure.h"
#include "package/props/view/PropItem.h"
#include "platform/engine/Action.h"

namespace {

/// Where the figure stands on each cell.
constexpr Vec2 kPlaces[] = {{439, 721}, {490, 679}, {587, 630}, {658, 598}, {597, 560}, {543, 513},
                            {438, 474}, {502, 443}, {563, 389}, {588, 331}, {654, 286}, {578, 254},
                            {508, 205}, {438, 170}, {353, 126}, {279, 167}, {204, 208}, {140, 252},
                            {65, 286},  {135, 327}, {144, 391}, {214, 442}, {280, 473}, {194, 515},
                            {109, 561}, {48, 596},  {113, 631}, {204, 666}, {268, 718}, {358, 685}};
// The table is indexed by position - 1, so it needs one place for every cell of the way.
static_assert(std::size(kPlaces) == MonopolyWay::kCells);

constexpr double kFigureScale = 0.7, kStepSeconds = 0.5;
// In front of all cells: their order is their y negated, which runs from -721 to -126.
constexpr int kFigureOrder = 100;
constexpr double kBump = 10, kBumpSeconds = 0.3;
constexpr double kItemScale = 0.5;
constexpr Amount kShortFrom = 100'000;

constexpr auto kConquest = "E0072_QM", kUnlock = "E55015_QM", kPointer = "E10025_QM";

// Half the height downwards: a building 80 high gives an offset of -40.
Vec2 footOf(const Widget& widget) {
    return {0, -widget.getHeight() / 2};
}

/// Plays the effect once, and then removes it.
void playOnce(const Ref<Widget>& widget, const std::string& effect, const UISpineOptions& options,
              Callback<> onDone = {}) {
    const Ref<SpineWidget> spine = Game().UIEffect.addSpineRo(*widget, effect, options);
    // The handler keeps its own copy of the effect's name, since it runs long after this call. The
    // effect is removed before onDone is told.
    spine->animation->registerOneLoopCompleteHandler(widget->whileAlive([&widget = *widget, effect, onDone] {
        Game().UIEffect.removeSpine(widget, effect);
        onDone();
    }));
}

/// The bare icon, with a small count beneath it.
void showItem(const Ref<Widget>& holder, const ItemCount& item) {
    holder->setVisible(item.tid > 0);
    // Without an item the holder is hidden, and nothing is created in it.
    if (item.tid <= 0) return;
    auto icon = PropItem::createItem(holder, item, {.isShowNum = false, .scale = kItemScale});
    icon.removeItemColorBg();
    // The icon's own number is turned off above, and this label takes its place.
    const auto count = holder->getChild<Label>("lab_itemCount");
    count->setVisible(item.num > 0);
    count->setText(Common::getMoneyUnit(item.num, 1, kShortFrom));
}

}  // namespace

void MonopolyField::setUp() {
    for (int position = 1; position <= MonopolyWay::kCells; ++position) {
        const Ref<Widget> cell = find("wt_cell")->clone();
        cell->setName(fmt::format("wt_cell{}", position));
        // The nearer cells are in front.
        getRoot()->addChild(cell, -static_cast<int>(at(kPlaces, position - 1).y));
        cell->setPosition(at(kPlaces, position - 1));
        cell->find("wt_item")->setVisible(false);
        _cells.push_back(cell);
    }
    for (int building = 1; building <= std::ssize(_buildings); ++building)
        onClick(at(_buildings, building - 1), [this, building] { _onBuilding(building); });
}

void MonopolyField::showItems(const Cells& cells) {
    // Goes over every position and not just the entries given, so that a cell left out of them is
    // updated too.
    for (int position = 1; position <= MonopolyWay::kCells; ++position) {
        const ActivityArtifactAdventMonopolyVo cell = getOr(cells, position);
        showItem(at(_cells, position - 1)->find("wt_item"), {cell.tid, cell.num});
    }
}

void MonopolyField::showBuildings(const Cells& cells) {
    for (const auto& [position, cell] : cells) {
        const bool isLocked = cell.state == MonopolyBuilding::Locked;
        // Ordinary buildings show their lock by turning grey; the last one has pictures of its own
        // for it.
        if (cell.type == MonopolyCell::Building) getBuilding(position)->setGray(isLocked);
        if (cell.type != MonopolyCell::LastBuilding) continue;
        find("img_lock")->setVisible(isLocked);
        find("img_lockBg")->setVisible(isLocked);
    }
}

const Ref<Widget>& MonopolyField::getBuilding(int position) const {
    // The position must be one that has a building.
    return at(_buildings, MonopolyWay::buildingAt(position) - 1);
}

void MonopolyField::createFigure() {
    const Ref<HeroBattleVo> unit = WalkingFigure::createPlayerUnit(find("img_start")->getPosition());
    // Without a unit the figure stays null, which the other methods check for before using it.
    if (!unit) return;
    _figure = make<WalkingFigure>(unit);
    _figure->createRoInUI(getRoot(), kFigureScale);
    _figure->getNode()->setZOrder(kFigureOrder);
    _figure->show();
}

void MonopolyField::placeFigure(int position) {
    // The start picture shows only while the figure has not entered the way.
    find("img_start")->setVisible(position <= 0);
    if (!_figure) createFigure();
    const Vec2* place = tryAt(kPlaces, position - 1);
    // A position of 0 has no place in the table, so the figure stands on the start picture
    // instead.
    if (_figure) _figure->setPosition(place ? *place : find("img_start")->getPosition());
}

void MonopolyField::removeFigure() {
    // The member is emptied before the figure is destroyed, and a second call does nothing.
    if (_figure) std::exchange(_figure, nullptr)->destroyRo();
}

void MonopolyField::walk(int from, int steps, Callback<> onDone) {
    find("img_start")->setVisible(false);
    std::vector<int> way;
    std::vector<Vec2> places;
    // The assignment moves on and records in one go, so the starting cell is left out: three steps
    // give the three cells after it.
    for (int position = from; std::ssize(way) < steps;) {
        way.push_back(position = MonopolyWay::after(position));
        places.push_back(at(kPlaces, position - 1));
    }
    // The caller is still told that the walk is over, or whatever waits for it would never go on.
    if (!_figure) return onDone();
    // Both lists have the same order, so the step number finds the cell to bump. The callback
    // copies the way, because the walk outlasts this call.
    _figure->move(places, {.secondsPerStep = kStepSeconds,
                           .onStep = whileAlive([this, way](int step) { bump(at(way, step)); }),
                           .onDone = std::move(onDone)});
}

/// What he steps on gives a little.
void MonopolyField::bump(int position) {
    // Drops the widget at once and lets it rise by the same amount over 0.3 seconds, so it ends
    // where it was.
    const auto move = [](const Ref<Widget>& widget) {
        widget->setPositionY(widget->getPositionY() - kBump);
        widget->runAction(act::moveBy(kBumpSeconds, {0, kBump}));
    };
    move(at(_cells, position - 1));
    // On a building's position, the building moves along with its cell.
    if (contains(MonopolyWay::kBuildings, position)) move(getBuilding(position));
}

void MonopolyField::update(double delta) {
    if (_figure) _figure->update(delta);
}

void MonopolyField::playConquest(int position) {
    // Clears the effect from all buildings first, so that only the newest conquest is seen, even
    // when it is the same building again.
    for (const Ref<Widget>& building : _buildings) Game().UIEffect.removeSpine(*building, kConquest);
    const Ref<Widget>& building = getBuilding(position);
    playOnce(building, kConquest, {.action = "action1", .offset = footOf(*building)});
}

void MonopolyField::playUnlock() {
    // The lock goes at once, while its background stays until the effect has played through.
    find("img_lock")->setVisible(false);
    playOnce(find("wt_lock"), kUnlock, {.action = "action1"},
             whileAlive([this] { find("img_lockBg")->setVisible(false); }));
}

void MonopolyField::pointAt(const std::vector<int>& positions) {
    // Ignores the call while earlier pointers are still playing. Three positions bring the count
    // to 3, each finished effect takes one off, and at 0 pointing is possible again.
    if (_pointers > 0) return;
    for (const int position : positions) {
        const Ref<Widget>& building = getBuilding(position);
        ++_pointers;
        playOnce(building, kPointer, {.offset = footOf(*building)}, whileAlive([this] { --_pointers; }));
    }
}

void MonopolyField::stopEffects() {
    for (const Ref<Widget>& building : _buildings)
        for (const char* effect : {kConquest, kPointer}) Game().UIEffect.removeSpine(*building, effect);
    Game().UIEffect.removeSpine(*find("wt_lock"), kUnlock);
    // Reset here because the count otherwise goes down only when an effect completes its loop;
    // left above 0, it would block pointAt.
    _pointers = 0;
}
