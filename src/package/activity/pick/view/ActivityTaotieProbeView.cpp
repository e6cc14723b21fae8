/*
 * Plays draws and resets on a board with one cell for each prize. A record goes into _info at
 * once, but reaches the cells through showBoard() when neither a draw nor the rest after it is
 * going on; otherwise _hasNewBoard keeps it for onFree(). A draw passes from draw() to the answer
 * in onDrawn(), the light in runTo(), the marks in onStopped(), and then onRevealed() and
 * onFree(). Cells count from 1, and 0 stands for a prize without a cell.
 */
#include "package/activity/pick/view/ActivityTaotieProbeView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/ActivityPickEvents.h"
#include "package/common/CostLine.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/RunningLight.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kIsReset{613405}, kResetsLeft{613406}, kTooFew{613407}, kTooFewPrizes{613408}, kNoResetLeft{613409},
    kAskToReset{613410};
constexpr int kSpecialCell = 21, kManyDraws = 3;
constexpr double kStep = 0.2, kPauseAtPrize = 0.5;
// Limits on the hops of one run: 6 to 12 steps of 0.2 take 1.2 to 2.4. With fewer than 6 prizes
// left, the run has as many hops as there are prizes.
constexpr int kLeastSteps = 6, kMostSteps = 12;
/// After the awards.
constexpr double kRest = 0.5, kRestBeforeReset = 1.5;
constexpr auto kResetEffect = "E66670_QM";

}  // namespace

HallLook ActivityTaotieProbeView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_taotie_probe_bg")};
}

void ActivityTaotieProbeView::setUp() {
    // The light names cells from 1 while the list counts from 0, hence i + 1. Each call also puts
    // out the other cells.
    _light = RunningLight::create(getRoot(), static_cast<int>(_cells.size()), whileAlive([this](int cell) {
                                      for (int i = 0; i < std::ssize(_cells); ++i)
                                          at(_cells, i)->find("img_light")->setVisible(i + 1 == cell);
                                  }));
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] { onRevealed(); }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* button : {"btn_one", "btn_three", "btn_reset"}) needsData(find(button));
}

void ActivityTaotieProbeView::bindAllEvents() {
    onClick("btn_one", [this] { draw(1); });
    onClick("btn_three", [this] { draw(kManyDraws); });
    onClick("btn_reset", &ActivityTaotieProbeView::reset);
}

void ActivityTaotieProbeView::addAllGlobalEventHandler() {
    hear(Event::EventTaotieProbeDataInit, &ActivityTaotieProbeView::onInfo);
    hear(Event::EventTaotieProbeDrawOneResult, &ActivityTaotieProbeView::onDrawn);
    // The mark ends on a refusal too, or isBusy() would go on blocking draws and resets.
    hear(Event::EventTaotieProbeResetResult, [this](const SC_TAOTIE_DRAW_RESET_RETURN& answer) {
        _reset.end();
        if (answer.result == kSuccess) playReset();
    });
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &ActivityTaotieProbeView::showRedDots);
}

void ActivityTaotieProbeView::deactive() {
    _light->stop();
    _draw->leave();
}

// Both draw() and reset() ask here, so that neither starts while the other waits for its answer or
// a finished draw still rests.
bool ActivityTaotieProbeView::isBusy() const {
    return _draw->isUnderWay() || _isResting || _reset.isUnderWay();
}

void ActivityTaotieProbeView::onInfo(const SC_TAOTIE_DRAW_PANEL& info) {
    _info = info;
    _hasNewBoard = true;
    _held = createHeldItem(find("wt_held"), info.costTid);
    for (const char* icon : {"img_one", "img_three"}) find(icon)->setPicture(itemIconPath(info.costTid));
    // During a draw the cells must keep their prizes, since runTo() and onStopped() look them up
    // in _cellOf, which showBoard() builds anew.
    if (!_draw->isUnderWay() && !_isResting) showBoard();
}

void ActivityTaotieProbeView::showBoard() {
    _hasNewBoard = false;
    find<Label>("lab_resets")->setText(lang(kResetsLeft, _info.limitTimes - _info.times, _info.limitTimes));
    sortBy(_info.showData, &TaotieProbePrize::showId);
    _cellOf.clear();
    int next = 1;
    for (const TaotieProbePrize& prize : _info.showData) {
        // The special prize uses up no number: if it is the fifth of 21 by showId, the sixth goes
        // to cell 5 and the last to cell 20.
        const int cell = prize.isSpecial ? kSpecialCell : next++;
        // Such a prize gets no entry in _cellOf, so that later lookups give 0.
        if (cell > std::ssize(_cells)) continue;
        _cellOf[prize.showId] = cell;
        PropItem::createItem(at(_cells, cell - 1)->find("wt_icon"), ItemCount{prize.tid, prize.num}, {.fit = true});
        at(_cells, cell - 1)->find("img_light")->setVisible(false);
        mark(cell, prize.state == 1);
    }
    showRedDots();
}

void ActivityTaotieProbeView::mark(int cell, bool isDrawn) {
    at(_cells, cell - 1)->find("wt_drawn")->setVisible(isDrawn);
}

void ActivityTaotieProbeView::showRedDots() {
    // Until the first record comes there is no cost item to count.
    if (!_info.costTid) return;
    const Amount held = Holdings::count(_info.costTid);
    UIUtil::setRedDocVisible(find("btn_one"), held >= 1);
    UIUtil::setRedDocVisible(find("btn_three"), held >= kManyDraws && std::ssize(getLeft()) >= kManyDraws);
}

std::vector<int> ActivityTaotieProbeView::getLeft() const {
    std::vector<int> left;
    for (const TaotieProbePrize& prize : _info.showData)
        if (prize.state == 0) left.push_back(getOr(_cellOf, prize.showId));
    return left;
}

void ActivityTaotieProbeView::draw(int times) {
    if (isBusy()) return;
    // Kept before the answer marks the drawn prizes, so that the light can still hop onto the
    // cells it is to find.
    _leftAtTap = getLeft();
    if (times > 1 && std::ssize(_leftAtTap) < times) return TipsController::get().showTips(kTooFewPrizes);
    const ItemCount cost{_info.costTid, _info.costNum * times};
    if (Holdings::count(cost.tid) < cost.num) {
        TipsController::get().showTips(kTooFew);
        return openSourcesOf(cost);
    }
    ActivityPickController::get().reqTaotieProbeDrawOne(getActivityId(), times);
    _draw->begin();
}

void ActivityTaotieProbeView::onDrawn(const SC_TAOTIE_DRAW_ONE_RESULT& drawn) {
    ItemCounts won;
    std::vector<int> cells;
    for (const int id : drawn.ids) {
        TaotieProbePrize* prize = findBy(_info.showData, &TaotieProbePrize::showId, id);
        if (!prize) continue;
        won.push_back({prize->tid, prize->num});
        // After a reset _info may already hold the new board, whose prizes must not be marked by a
        // draw from the old one.
        if (!drawn.isReset) prize->state = 1;
    }
    _drawn = drawn;
    _draw->reveal({.show = detached([won] {
                       if (!won.empty()) PropsController::get().openGetItemView(0, won);
                   }),
                   .run = whileAlive([this] { runTo(getOr(_cellOf, atOr(_drawn.ids, 0))); })});
}

/// The light picks any of the prizes that were left, also the same one again.
void ActivityTaotieProbeView::runTo(int cell) {
    const int most = std::min<int>(kMostSteps, std::ssize(_leftAtTap));
    std::vector<LightStep> steps;
    while (std::ssize(steps) < most) {
        steps.push_back({_leftAtTap[Random::get().between(0, static_cast<int>(_leftAtTap.size()) - 1)], kStep});
        // A hit counts from the sixth step on. With 15 prizes left, a hit at step 3 is passed over
        // and one at step 8 ends the run; without a hit it ends after 12 steps on whatever cell
        // came up, and onStopped() moves the light to the drawn one.
        if (steps.back().cell == cell && std::ssize(steps) >= kLeastSteps) break;
    }
    // Nothing was left at the tap, so there is no run to wait for, but the course must still be
    // finished.
    if (steps.empty()) return onStopped();
    _light->run(std::move(steps), whileAlive([this] { onStopped(); }));
}

void ActivityTaotieProbeView::onStopped() {
    for (const int id : _drawn.ids) {
        const int cell = getOr(_cellOf, id);
        if (cell == 0) continue;
        _light->moveTo(cell);
        mark(cell, true);
    }
    showRedDots();
    _draw->finish(kPauseAtPrize);
}

void ActivityTaotieProbeView::onRevealed() {
    // Keeps isBusy() true beyond the end of the course, so that no tap starts a draw before
    // onFree() has shown a waiting board.
    _isResting = true;
    delayCallback(_drawn.isReset ? kRestBeforeReset : kRest, &ActivityTaotieProbeView::onFree);
}

void ActivityTaotieProbeView::onFree() {
    _isResting = false;
    // Without a new record the cells are up to date, as onStopped() has marked them.
    if (!_hasNewBoard) return;
    showBoard();
    if (_drawn.isReset) playReset();
}

void ActivityTaotieProbeView::reset() {
    if (isBusy()) return;
    if (_info.times >= _info.limitTimes) return TipsController::get().showTips(kNoResetLeft);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToReset), whileAlive([this] {
            // Asked again at the confirmation, because things may have changed while the question
            // was open.
            if (isBusy() || !_reset.begin(find("btn_reset"))) return;
            ActivityPickController::get().reqTaotieProbeDrawRest(getActivityId());
        }));
}

void ActivityTaotieProbeView::playReset() {
    TipsController::get().showTips(kIsReset);
    constexpr double kScale = 1.5;
    constexpr Vec2 kOffset{-5, 55};
    playSpineOnce(*find("wt_board"), kResetEffect, {.scale = kScale, .offset = kOffset, .order = 1});
}
