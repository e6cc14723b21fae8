/*
 * Lays out a ring of cells from the info record and carries a dice throw from the tap to the
 * prize. throwDice opens the course and sends the request after a short delay; onThrown stops the
 * dice and hands the course the light's run and the prize to show. While that is being revealed,
 * new info is stored but not drawn, so the light is not pulled to its goal early. The ring is
 * drawn again once the course reports the end.
 */
#include "package/activity/board/view/ActivityTreasureHuntView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/ActivityBoardEvents.h"
#include "package/activity/pick/ActivityPickScreens.h"
#include "package/common/DrawCourse.h"
#include "package/common/RunningLight.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoDice{12055};

// Positions count from 1, so the last cell is 24 and the next one after it is 1.
constexpr int kCells = 24, kStart = 1, kMostPips = 6;
/// The first cell of each side, clockwise from the top.
constexpr int kTop = 1, kRight = 8, kBottom = 14, kLeft = 20;
/// Neighbours overlap by the rest.
constexpr double kSpacing = 0.9;
constexpr double kItemScale = 0.75;

constexpr auto kDiceEffect = "E55014_QM";
constexpr double kThrowSeconds = 0.8, kStepSeconds = 0.35, kPauseAtEnd = 0.1;

/// In columns and rows from the top left corner.
Vec2 placeOf(int position) {
    // The ring is the edge of a square of seven by seven: 1 to 7 run along the top, 8 to 13 down
    // the right, 14 to 19 back along the bottom, 20 to 24 up the left. Position 14 gives column 5,
    // row 6, and 24 gives column 0, row 1, just below the start.
    if (position < kRight) return Vec2(position - kTop, 0);
    if (position < kBottom) return Vec2(6, position - 7);
    if (position < kLeft) return Vec2(19 - position, 6);
    return Vec2(0, 25 - position);
}

// The corners are 1, 7, 13 and 19, six cells apart.
bool isCorner(int position) {
    return position % 6 == 1;
}

}  // namespace

HallLook ActivityTreasureHuntView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_treasure_hunt_{}", getActivityId()))};
}

void ActivityTreasureHuntView::setUp() {
    // The callback goes over all the cells, so lighting one also puts out the one before.
    _light = RunningLight::create(getRoot(), kCells, whileAlive([this](int cell) {
                                      for (const auto& [position, widget] : _cells)
                                          widget->find("img_light")->setVisible(position == cell);
                                  }));
    _throw =
        DrawCourse::create(*this, {.onRevealed = whileAlive([this] { showRing(); }), .onUnanswered = whileAlive([this] {
                                                                                         // Without an answer there is no number to show and
                                                                                         // the page cannot tell where it stands, so the dice
                                                                                         // come to rest on six and fresh info is requested.
                                                                                         endRoll(kMostPips);
                                                                                         requestData();
                                                                                     })});
}

void ActivityTreasureHuntView::bindAllEvents() {
    onClick("btn_throw", &ActivityTreasureHuntView::throwDice);
    onClick("btn_add", [this] { Game().UI.openUI(UI::ActivityNewYearsDayFlipCardTask, {getActivityId()}); });
    onClick("btn_record", [this] { ActivityBoardController::get().reqQxxbRecord(getActivityId()); });
}

void ActivityTreasureHuntView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateTreasureHuntInfo, &ActivityTreasureHuntView::onInfo);
    addGlobalEventHandler(Event::TreasureHuntThrowDice, &ActivityTreasureHuntView::onThrown);
}

/// Who leaves during a throw is not shown what it brings.
void ActivityTreasureHuntView::deactive() {
    // Here six is just a face to rest on, not a result.
    endRoll(kMostPips);
    _light->stop();
    _throw->drop();
}

void ActivityTreasureHuntView::onInfo(const SC_YUNYING_QXXB_INFO& info) {
    _info = info;
    UIUtil::setRedDocVisible(find("btn_add"), info.hasRedDot);
    // showRing moves the light to the current cell, which would cut across a run in progress. The
    // stored record is drawn later, by onRevealed.
    if (!_throw->isRevealing()) showRing();
}

void ActivityTreasureHuntView::showRing() {
    for (const TreasureHuntCell& cell : _info.cellList) {
        // placeOf knows places for 1 to 24 only.
        if (cell.pos < 1 || cell.pos > kCells) continue;
        Ref<Widget>& widget = _cells[cell.pos];
        // Cells are made the first time they are listed and reused after that; later records only
        // replace the items in them.
        if (!widget) widget = makeCell(cell.pos);
        // Corners carry a picture, set once in makeCell, and no item.
        if (!isCorner(cell.pos))
            PropItem::createItem(widget->find("wt_item"), ItemCount{cell.tid, cell.num}, {.scale = kItemScale});
    }
    // Comes after the loop, so that cells made just now are already in the map.
    _light->moveTo(_info.curPos);
    find<Label>("lab_dice")->setText(_info.diceNum);
}

Ref<Widget> ActivityTreasureHuntView::makeCell(int position) {
    const Ref<Widget> original = find("wt_cell"), cell = original->clone();
    const Vec2 place = placeOf(position);
    cell->setName(fmt::format("wt_cell{}", position));
    find("wt_ring")->addChild(cell);
    // Rows count downwards while y grows upwards, hence the minus. With a template 100 wide,
    // position 2 lies 90 to the right of position 1.
    cell->setPosition(original->getPosition() +
                      Vec2(place.x * original->getWidth(), -place.y * original->getHeight()) * kSpacing);
    if (isCorner(position))
        cell->find("img_corner")->setPicture(position == kStart ? "treasurehunt_7.png" : "treasurehunt_8.png");
    return cell;
}

void ActivityTreasureHuntView::throwDice() {
    if (_info.diceNum <= 0) return TipsController::get().showTips(kNoDice);
    if (_throw->isUnderWay()) return;
    // Marked before the delay, so taps during the 0.8 seconds are ignored as well.
    _throw->begin();
    find("img_dice")->setPicture("");
    Game().UIEffect.addSpineRo(*find("img_dice"), kDiceEffect, {.action = "action1", .loop = true});
    // The request waits so that the dice are seen rolling even if the answer is quick.
    delayCallback(kThrowSeconds, [this] { ActivityBoardController::get().reqQxxbThrowDice(getActivityId()); });
}

// The clamp keeps to the faces of the dice: 0 becomes 1, and anything above 6 becomes 6. Pictures
// 7 and 8 of the same series belong to the corners.
void ActivityTreasureHuntView::endRoll(int pips) {
    Game().UIEffect.removeSpine(*find("img_dice"), kDiceEffect);
    find("img_dice")->setPicture(fmt::format("treasurehunt_{}.png", std::clamp(pips, 1, kMostPips)));
}

void ActivityTreasureHuntView::onThrown(const SC_QXXB_THROW_DICE& thrown) {
    // Counts the steps forward across the end of the ring: from 22 to 3 it is 3 - 22 + 24 = 5.
    // Adding the full ring keeps the remainder from being negative.
    const int steps = (thrown.arrivePos % kCells - thrown.lastPos % kCells + kCells) % kCells;
    endRoll(steps);
    // These two fields are what showRing needs after the run, so it does not have to wait for
    // another record.
    _info.diceNum = thrown.diceNum;
    _info.curPos = thrown.arrivePos;

    // The first step waits as long as those after it.
    std::vector<LightStep> way{{thrown.lastPos, kStepSeconds}};
    // Shifting to a count from 0 and back makes 24 wrap to 1: from 22, step 2 gives 24 and step 3
    // gives 1. The last cell gets the short pause.
    for (int step = 1; step <= steps; ++step)
        way.push_back({(thrown.lastPos + step - 1) % kCells + 1, step < steps ? kStepSeconds : kPauseAtEnd});
    const ItemCounts won{{thrown.itemTid, thrown.itemNum}};
    // The prize callback uses only its own copy of the item, while the run needs the page for its
    // light. The course is finished when the light has arrived.
    _throw->reveal({.show = detached([won] { PropsController::get().openGetItemView(0, won); }),
                    .run = whileAlive([this, way] { _light->run(way, whileAlive([this] { _throw->finish(); })); })});
}
