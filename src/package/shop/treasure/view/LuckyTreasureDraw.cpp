/*
 * Runs the two slow courses of the wheel, a draw and a refill, and keeps them from crossing. A
 * draw is requested, waits in `_draw` for the reward event, lets the light run to the cell and
 * then shows the new state. A refill is requested under `_refreshing`, and its answer hides the
 * ring behind an effect while `_isFilling` is set. Each start tests these marks and tells the
 * player which one is in the way.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/Countdown.h"
#include "package/props/ItemSources.h"
#include "package/shop/ShopController.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/shop/treasure/model/LuckyTreasureRules.h"
#include "package/shop/treasure/view/LuckyTreasureView.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

// What the wheel does: it turns, and it is filled anew.

namespace {

using namespace ITEM_SOURCE_TYPE;

constexpr TextId kWheelTurns{12215}, kRingIsFilled{17526}, kRefreshUnderWay{53019};
/// Around the time left.
constexpr TextId kNextFree{12210};

constexpr double kShowDelay = 1, kRestDelay = 3, kFillSeconds = 1.3;
constexpr auto kFillEffect = "E66670_QM";
constexpr int kForDiamonds = 0, kForFree = 1;

// Wheel and draw mode together choose the source, which the reward display receives along with the
// items.
int sourceOf(const SC_EXTRACT_TREASURE& won) {
    const bool isOne = won.drawMode == LuckyDraw::One;
    if (won.type == LuckyTreasure::Advanced) return isOne ? SOURCE_HIGH_TREASURE_ONE : SOURCE_HIGH_TREASURE_CONTINUE;
    return isOne ? SOURCE_LUCK_TREASURE_ONE : SOURCE_LUCK_TREASURE_CONTINUE;
}

void tell(TextId text) {
    TipsController::get().showTips(text);
}

}  // namespace

void LuckyTreasureView::draw(LuckyDraw kind, bool isAgain) {
    if (!LuckyTreasureRules::checkVip(kind)) return;
    if (_draw->isUnderWay()) return tell(kWheelTurns);
    if (_isFilling) return tell(kRingIsFilled);
    if (!LuckyTreasureRules::checkLevel(_type)) return;
    // Stays last of the tests, as it sends the request. The course begins only once that is out;
    // otherwise it would wait for an answer that cannot come.
    if (!LuckyTreasureController::get().reqLuckyTreasure(_type, kind)) return;
    _draw->begin(isAgain);
}

void LuckyTreasureView::onReward(const SC_EXTRACT_TREASURE& won) {
    updateLuck();
    const bool isOnRing = won.type == _type && won.index >= 1 && won.index <= std::ssize(_cells);
    // The display may open long after this handler has returned, when the light has arrived, so
    // the items are captured by value and not through `won`.
    DrawResult result{.show = detached([items = won.item_list, source = sourceOf(won)] {
                          ShopController::get().openRewardDisplayView(items, source);
                      })};
    // While the ring is filled anew, there is nothing to run around.
    if (isOnRing && !_isFilling) result.run = whileAlive([this, cell = won.index] { runTo(cell); });
    _draw->reveal(std::move(result));
}

void LuckyTreasureView::runTo(int cell) {
    // The light goes on from the cell where it stands. Only on arrival is the draw finished, and
    // then the light returns to its idle walk after a rest.
    _light->run(dialRun(_light->getCell(), cell), whileAlive([this] {
                    _draw->finish(kShowDelay);
                    _light->walk({.rest = kRestDelay});
                }));
}

// The model holds the new ring and records as soon as the answer comes. They are shown only now,
// so that the ring does not betray the award while the light still runs.
void LuckyTreasureView::onRevealed() {
    updateAward();
    updateRecords();
}

void LuckyTreasureView::refreshForFree() {
    if (_draw->isUnderWay()) return tell(kWheelTurns);
    requestRing();
}

void LuckyTreasureView::refreshForDiamonds() {
    if (_draw->isUnderWay()) return tell(kWheelTurns);
    if (_isFilling) return tell(kRingIsFilled);
    // Tested before the price, although requestRing tests it again, so that a second tap is told
    // about the running refresh and not about diamonds.
    if (_refreshing.isUnderWay()) return tell(kRefreshUnderWay);
    if (ShopController::get().isMoneyEnough(MoneyType::Diamond, LuckyTreasureRules::getRefreshPrice(_type)))
        requestRing();
}

void LuckyTreasureView::requestRing() {
    if (_refreshing.isUnderWay()) return tell(kRefreshUnderWay);
    (void)_refreshing.begin(find("sc_refresh"));
    LuckyTreasureController::get().reqRefreshLuckyTreasure(_type);
}

void LuckyTreasureView::onNewRing(LuckyTreasure type) {
    // The player may have gone over to the other wheel, which waits for nothing. A run ends by showing the new ring.
    if (type != _type || _draw->isRevealing()) return _refreshing.end();
    // From here until showNewRing no draw can start, and a reward that arrives is shown without a
    // run.
    _isFilling = true;
    for (const Ref<Widget>& cell : _cells) cell->setVisible(false);
    _light->stop();
    _lightPicture->setVisible(false);
    find("btn_more")->setVisible(false);
    Game().UIEffect.addSpineRo(*find("wt_ring"), kFillEffect, {.offset = {-5, 55}, .scale = 1.5});
    delayCallback(kFillSeconds, &LuckyTreasureView::showNewRing);
}

// Undoes what onNewRing hid. The cells come back through updateAward, which reads the ring the
// model stored before its event.
void LuckyTreasureView::showNewRing() {
    _isFilling = false;
    _refreshing.end();
    find("btn_more")->setVisible(true);
    updateAward();
    _light->moveTo(1);
    _lightPicture->setVisible(true);
    _light->walk();
}

void LuckyTreasureView::updateFreeTime() {
    const std::int64_t next = getTreasure().free_time;
    // The button follows the stored time alone: 0 means free, anything else costs diamonds. If the
    // next free refresh is at 1000 and the server's clock says 940, the countdown starts at 60.
    find<StateContainer>("sc_refresh")->setState(next == 0 ? kForFree : kForDiamonds);
    find<Label>("lab_refreshPrice")->setText(LuckyTreasureRules::getRefreshPrice(_type));
    find("wt_price")->restack();
    startCountdown(find<Label>("lab_freeTime"), next == 0 ? 0 : next - serverTime(),
                   {.format = detached([](Seconds left) { return lang(kNextFree, TimeUtil::getHMSByTime(left)); })});
}
