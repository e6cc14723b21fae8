/*
 * Shows queued texts in a fixed set of rows. `showNext` moves a text into an idle row, and
 * `release` returns the row once its time is over and asks for the next text.
 */
#include "package/tips/view/TipsOneMessageView.h"

#include "core/mvc/ViewKit.h"
#include "platform/engine/Action.h"

namespace {
constexpr double kRiseSeconds = 0.5, kRiseHeight = 30, kHoldSeconds = 3;
constexpr int kMostWaiting = 100;
}  // namespace

void TipsOneMessageView::active(const TipsToastArgs& args) {
    // Only a waiting text blocks its duplicate; one that is already on show can queue again.
    if (!contains(_waitingTexts, args.msg)) _waitingTexts.push_back(args.msg);
    if (std::ssize(_waitingTexts) > kMostWaiting) _waitingTexts.pop_front();
    showNext();
}

void TipsOneMessageView::showNext() {
    if (_waitingTexts.empty() || _idleRows.empty()) return;
    const Ref<Widget> row = _idleRows.front();
    _idleRows.pop_front();
    row->find<RichLabel>("rlab_message")->setText(_waitingTexts.front());
    _waitingTexts.pop_front();
    row->setVisible(true);
    row->restack(Fit::Self);
    rise(row, _startY, kHoldSeconds);

    // The older rows make room. The oldest stays for one more second and the next for two, so they end in order.
    double y = _startY + row->getHeight();
    // Goes from the newest to the oldest. With a start of 100 and rows 40 high, the newer starts
    // at 140 and the older at 180.
    for (auto age = std::ssize(_shownRows); age > 0; --age) {
        const Ref<Widget>& older = _shownRows[age - 1];
        rise(older, y, age);
        y += older->getHeight();
    }
    _shownRows.push_back(row);
}

void TipsOneMessageView::rise(const Ref<Widget>& row, double fromY, double holdSeconds) {
    // This also drops the pending release, so a row is released once.
    row->stopAllActions();
    row->setPositionY(fromY);
    row->runAction(act::sequence(act::moveBy(kRiseSeconds, {0, kRiseHeight}), act::delay(holdSeconds),
                                 act::call(whileAlive([this, row] { release(row); }))));
}

void TipsOneMessageView::release(const Ref<Widget>& row) {
    row->setVisible(false);
    std::erase(_shownRows, row);
    _idleRows.push_back(row);
    showNext();
}
