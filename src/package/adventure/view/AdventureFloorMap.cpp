/*
 * Builds the cells of a floor by cloning one template cell, draws each from its grid record and
 * answers the taps on it. setUp() has to run first: it fills _cells, which redrawGrid() looks up
 * by grid id, and records the head position that bob() returns to. After that showFloor() redraws
 * the whole floor and showGrid() a single cell, and both end in bob() so that the monster heads
 * move together. A tap goes through onTap(), which picks by the grid's state between a tip, a
 * server request and a screen.
 */
#include "package/adventure/view/AdventureFloorMap.h"

#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureScreens.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/adventure/view/AdventureLook.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kOutOfReach{30058}, kAllFallen{30059}, kAskToGoOn{30060}, kLastFloor{30061};

/// The cells of each row, from the entrance on.
constexpr int kRows[]{1, 2, 3, 2, 3, 2, 3, 2, 3, 2, 1};

// How long the picture of an award stays on a completed cell before it is hidden.
constexpr double kFlashTime = 0.5;
constexpr double kBobHeight = 20, kBobTime = 1;

/// The picture of what waits on a cell; 0 for none.
int getEventPicture(EventType event) {
    switch (event) {
        case EventType::Shop: return 1;
        case EventType::Answer:
        case EventType::Dialog: return 2;
        case EventType::Box: return 3;
        case EventType::Mystery1: return 4;
        case EventType::Mystery2: return 7;
        case EventType::Morra: return 21;
        case EventType::Key: return 23;
        default: return 0;
    }
}

/// The picture of what a cell has given; 0 for none.
int getAwardPicture(EventType event) {
    switch (event) {
        case EventType::Coin: return 10;
        case EventType::Stone: return 6;
        case EventType::Rune: return 8;
        case EventType::Buff: return 11;
        case EventType::Hp: return 18;
        case EventType::Kill: return 19;
        default: return 0;
    }
}

// Reached by a tap on the completed boss cell. On the last floor it ends in a tip; below that, the
// request goes out from the callback of the message box, not from the tap.
void goOn() {
    const AdventureModel& model = AdventureController::get().getModel();
    if (model.getAdventureInfoVo()->floor >= model.getMaxFloor()) return TipsController::get().showTips(kLastFloor);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToGoOn), detached([] { AdventureController::get().reqAdventureEnterNext(); }));
}

void openFight(const Ref<AdventureGridInfoVo>& grid) {
    if (AdventureController::get().getModel().isAllHeroDead()) return TipsController::get().showTips(kAllFallen);
    Game().UI.openUI(UI::AdventureChallengeView, grid);
}

void openEvent(const Ref<AdventureGridInfoVo>& grid) {
    UIManager& ui = Game().UI;
    switch (grid->getEventType()) {
        case EventType::Shop: ui.openUI(UI::AdventureMysteryShopView, {grid}); break;
        case EventType::Answer: ui.openUI(UI::AdventureAnswerStartView, grid); break;
        case EventType::Dialog: ui.openUI(UI::AdventureDialogView, grid); break;
        // A key has no screen of its own, so the tap sends the request at once.
        case EventType::Key: AdventureController::get().reqAdventureGridOperate(grid->getGridId()); break;
        case EventType::Box: ui.openUI(UI::AdventureBoxView, grid); break;
        case EventType::Morra: ui.openUI(UI::AdventureMorraView, grid); break;
        case EventType::Mystery1:
        case EventType::Mystery2: ui.openUI(UI::AdventureMysteryEventView, grid); break;
        default: break;
    }
}

void onTap(const Ref<AdventureGridInfoVo>& grid) {
    const int gridId = grid->getGridId();
    switch (grid->getState()) {
        case GridState::NotExplore: return TipsController::get().showTips(kOutOfReach);
        case GridState::CanExplore: return AdventureController::get().reqAdventureGridOperate(gridId);
        case GridState::Doing: return isFightGrid(gridId) ? openFight(grid) : openEvent(grid);
        case GridState::Completed:
            // Any other completed cell ignores taps.
            if (gridId == kBossGrid) goOn();
    }
}

}  // namespace

void AdventureFloorMap::setUp() {
    const Ref<Widget> container = find("wt_container"), cell = find("wt_grid");
    // Taken from the template before any head moves, so it is the true resting place for the heads
    // of all copies.
    _headPosition = cell->find("wt_monster_head")->getPosition();
    const Size size = cell->getSize();
    double y = cell->getPositionY();
    for (const int count : kRows) {
        for (int column = 0; column < count; ++column) {
            const Ref<Widget> copy = cell->clone();
            _cells.push_back(copy);
            // The size is read after push_back, so names count from 1 like the grid ids: the first
            // copy is "gridItem1" and stands for grid 1.
            copy->setName(fmt::format("gridItem{}", _cells.size()));
            copy->setVisible(true);
            // Centres the row on the container. A row of three gets offsets of -1, 0 and 1 cell
            // widths, a row of two -0.5 and 0.5, so neighbouring rows interlock.
            copy->setPosition(container->getWidth() / 2 + (column - (count - 1) / 2.0) * size.width, y);
            // The order falls with each cell, so where rows overlap a later cell is drawn behind
            // an earlier one.
            container->addChild(copy, kGridCount - static_cast<int>(_cells.size()));
        }
        y += size.height / 2;
    }
}

void AdventureFloorMap::showFloor() {
    for (const Ref<AdventureGridInfoVo>& grid : AdventureController::get().getModel().getAdventureInfoVo()->gridList)
        redrawGrid(grid);
    bob();
    // Brings the entrance into view, as the rows are laid out upwards from it.
    getRoot().as<ScrollView>()->jumpToBottom();
}

void AdventureFloorMap::showGrid(const Ref<AdventureGridInfoVo>& grid) {
    redrawGrid(grid);
    bob();
}

void AdventureFloorMap::redrawGrid(const Ref<AdventureGridInfoVo>& grid) {
    const AdventureModel& model = AdventureController::get().getModel();
    const int gridId = grid->getGridId();
    // Grid ids start at 1 and the vector at 0. An id without a cell is ignored.
    const Ref<Widget>* const found = tryAt(_cells, gridId - 1);
    if (!found) return;
    const Widget& cell = **found;
    const GridState state = grid->getState();
    const bool isBoss = gridId == kBossGrid, isFight = isFightGrid(gridId);

    cell.find("img_ground")->setPicture(AdventureRules::getGridPicture(model.getAdventureInfoVo()->floor, gridId));
    // The guard of an ordinary fight cell shows only once the fight is open; the boss already
    // shows when his cell can be explored.
    const bool hasHead = isFight && (state == GridState::Doing || (isBoss && state == GridState::CanExplore));
    const Ref<Widget> head = cell.find("wt_monster_head");
    head->setVisible(hasHead);
    cell.find("img_shadow")->setVisible(hasHead);
    if (hasHead) showMonsterHead(*head, *grid);
    cell.find("img_grid_gray")->setVisible(!isFight && state == GridState::NotExplore);

    // At most one of the cases below applies, because they differ in state or in kind of cell. A
    // fight cell other than the boss's keeps 0 and so has no event picture.
    int picture = 0;
    if (isBoss && state == GridState::NotExplore) picture = 22;
    if (isBoss && state == GridState::Completed) picture = 20;
    if (!isFight && state == GridState::Doing) picture = getEventPicture(grid->getEventType());
    const bool hasGiven = !isFight && state == GridState::Completed && model.getIsShowEventAward();
    if (hasGiven) picture = getAwardPicture(grid->getEventType());

    const Ref<Widget> event = cell.find("img_event");
    // A hide() still pending from an earlier award would otherwise remove the picture that is set
    // now.
    event->stopAllActions();
    event->setVisible(picture != 0);
    if (picture != 0) {
        event->setPicture(getEventUrl(picture));
        event->sizeToPicture();
    }
    if (hasGiven) event->runAction(act::sequence(act::delay(kFlashTime), act::hide()));

    // The handlers hold the grid record, and onTap() reads its state when the tap comes, not when
    // the cell was drawn.
    onClick(cell.find("wt_click_area"), [grid] { onTap(grid); });
    onClick(head, [grid] { onTap(grid); });
}

/// All heads keep time.
void AdventureFloorMap::bob() {
    for (const Ref<Widget>& cell : _cells) {
        const Ref<Widget> head = cell->find("wt_monster_head");
        // Every head is stopped and put back before it starts again. Otherwise a second endless
        // action would run beside the first, and a cell redrawn later would bob out of step with
        // the others.
        head->stopAllActions();
        head->setPosition(_headPosition);
        if (head->isVisible())
            head->runAction(act::repeatForever(act::sequence(act::moveTo(kBobTime, _headPosition + Vec2(0, kBobHeight)),
                                                             act::moveTo(kBobTime, _headPosition))));
    }
}
