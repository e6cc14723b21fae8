/*
 * Runs draws from a ring of prizes. A tap checks the cost item, stops the walking light, sends the
 * request and begins the draw course; `reveal` then runs the light to the won cell, and the end of
 * that run finishes the course. `_leftAt` links these steps: it holds the cell from which the
 * light walks on, and is emptied when it does. `show` has to come before a draw, since it sets the
 * cost and enables the buttons.
 */
#include "package/activity/view/PrizeRing.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/common/DrawCourse.h"
#include "package/common/Holdings.h"
#include "package/common/RunningLight.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kDraw{25275}, kTooFew{25276};
constexpr double kPrizeScale = 0.7, kPauseAtPrize = 0.5;

}  // namespace

void showRingPrize(const Ref<Widget>& cell, const std::optional<ItemCount>& prize) {
    // Cleared first, so that a cell without a new prize does not keep its last one.
    PropItem::clear(cell);
    cell->find<Label>("lab_count")->setText(prize ? worded("x{}", Common::getMoneyUnit(prize->num, 1, 100'000)) : "");
    if (prize) PropItem::createItem(cell, *prize, {.isShowNum = false, .scale = kPrizeScale}).removeItemColorBg();
}

Ref<PrizeRing> PrizeRing::create(const BaseView& page, PrizeRingOptions options) {
    const auto ring = make<PrizeRing>(page, std::move(options));
    // The callbacks take a plain reference to the ring: it owns the draw course, and an owning
    // reference back would keep both alive.
    ring->_draw = DrawCourse::create(page, {.onRevealed = ring->whileAlive([&ring = *ring] { ring.walkOn(); }),
                                            .onUnanswered = ring->whileAlive([&ring = *ring] {
                                                ring.walkOn();
                                                ring._options.onUnanswered();
                                            })});
    for (const DrawKind kind : {DrawKind::One, DrawKind::Ten}) {
        const auto button = page.find<Button>(kind == DrawKind::One ? "btnOnce" : "btnTenth");
        button->setText(lang(kDraw, drawsOf(kind)));
        button->setClickHandler(ring->whileAlive([&ring = *ring, kind] { ring.draw(kind); }));
    }
    // The page of a tablet is lower than the ring.
    const Ref<Widget> whole = page.find("wt_ring");
    // Only ever shrinks: a parent 600 high around a ring of 800 gives 0.75, and a higher parent
    // leaves it at 1.
    whole->setScale(std::min(1.0, whole->getParentWidget()->getHeight() / whole->getHeight()));
    return ring;
}

PrizeRing::PrizeRing(const BaseView& page, PrizeRingOptions options)
    : _options(std::move(options)),
      _cells(page.getRoot()->findNumbered("wt_awardItem")),
      _once(page.find("btnOnce")),
      _tenth(page.find("btnTenth")),
      _icon(page.find("wtOwnItem")),
      _owned(page.find<Label>("labOwn")),
      _light(RunningLight::create(page.find("img_select"), _cells)) {
    enableButtons(false);
}

void PrizeRing::enableButtons(bool isEnabled) {
    for (const Ref<Widget>& button : {_once, _tenth}) {
        button->setEnabled(isEnabled);
        button->setGray(!isEnabled);
    }
}

void PrizeRing::show(const ItemCounts& prizes, ItemTid cost) {
    _cost = cost;
    // Cells beyond the last prize are emptied, and prizes beyond the last cell are passed over.
    for (std::size_t i = 0; i < _cells.size(); ++i)
        showRingPrize(_cells[i], i < prizes.size() ? std::optional(prizes[i]) : std::nullopt);
    PropItem::createItem(_icon, ItemCount{cost, 1}, {.isShowNum = false, .fit = true}).setBgVisible(false);
    showOwned();
    enableButtons(true);
}

void PrizeRing::showOwned() {
    _owned->setText(Holdings::count(_cost));
}

void PrizeRing::start() {
    // Once the light stands on a cell other than 0 a further call does nothing, so repeated calls
    // do not send it back to cell 1.
    if (_light->getCell() != 0) return;
    _light->moveTo(1);
    _light->walk();
}

bool PrizeRing::isUnderWay() const {
    return _draw->isUnderWay();
}

bool PrizeRing::canDraw(DrawKind kind) const {
    return _cost != 0 && Holdings::count(_cost) >= drawsOf(kind);
}

void PrizeRing::draw(DrawKind kind, bool isAgain) {
    if (!canDraw(kind)) {
        const auto item = ConfigManager::getItemConfig(_cost);
        return TipsController::get().showTips(kTooFew, item ? item->name : "");
    }
    if (isUnderWay()) return;
    // A draw from the popup has no run, so the light is left walking and `_leftAt` stays empty.
    if (!isAgain) {
        _leftAt = _light->getCell();
        _light->stop();
    }
    _lastKind = kind;
    _options.request(kind);
    _draw->begin(isAgain);
}

void PrizeRing::reveal(int cell, Callback<void(int)> showAwards) {
    const int again = _lastKind == DrawKind::One ? _options.sourceOfOne : _options.sourceOfTen;
    // Source 0 offers no other draw. It is taken when the items held now do not pay for the same
    // kind again: 9 left after a draw of ten give 0.
    const int source = canDraw(_lastKind) ? again : 0;
    // Kept for `leave`, which shows the awards itself if the page closes before they have
    // appeared.
    _showAwards = showAwards;
    _draw->reveal({.show = detached([showAwards, source] { showAwards(source); }),
                   .run = whileAlive([this, cell] { runTo(cell); })});
    showOwned();
}

void PrizeRing::runTo(int cell) {
    // A late answer finds it walking again.
    if (!_leftAt) _leftAt = _light->getCell();
    _light->run(ringRun(_light->getCell(), cell), whileAlive([this] { _draw->finish(kPauseAtPrize); }));
}

void PrizeRing::walkOn() {
    // The exchange empties `_leftAt` as it reads it, so a second call, or one after a draw that
    // never stopped the light, does nothing.
    if (_leftAt) _light->walk({.from = std::exchange(_leftAt, std::nullopt)});
}

void PrizeRing::leave() {
    // Has to be read before `drop` ends the course.
    const bool isHeldBack = _draw->isRevealing();
    _draw->drop();
    _light->stop();
    if (isHeldBack) _showAwards(0);
}
