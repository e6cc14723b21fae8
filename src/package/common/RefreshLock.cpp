/*
 * Locks a refresh button for a while and shows the time left as its text. lock() sets the count,
 * tick() lowers it, and show() derives the look of the button from it.
 */
#include "package/common/RefreshLock.h"

#include "core/config/Lang.h"
#include "core/timer/Timer.h"
#include "core/utils/TimeUtil.h"
#include "platform/qx/Button.h"

namespace {
constexpr TextId kRefresh{11069};
}

Ref<RefreshLock> RefreshLock::create(const Ref<Button>& button, RefreshLockOptions options) {
    return make<RefreshLock>(button, options);
}

void RefreshLock::lock() {
    // With showsZero the count is one above the time shown: at 1 the button reads zero and is
    // still locked, at 0 it opens.
    _ticksLeft = kSeconds + (_options.showsZero ? 1 : 0);
    show();
    runClock();
}

void RefreshLock::release() {
    _ticksLeft = 0;
    show();
}

void RefreshLock::tick() {
    if (!isLocked()) return;
    --_ticksLeft;
    show();
}

void RefreshLock::show() const {
    _button->setEnabled(!isLocked());
    _button->setGray(isLocked());
    _button->setText(isLocked() ? TimeUtil::getHMSByTime(_ticksLeft - (_options.showsZero ? 1 : 0)) : lang(kRefresh));
}

void RefreshLock::runClock() {
    // A second lock() stops the pending delay first, or two clocks would lower the same count.
    if (_clock) _button->stopAction(std::exchange(_clock, nullptr));
    if (_options.hasOwnClock || !isLocked()) return;
    _clock = performWithDelay(_button, whileAlive([this] {
                                  tick();
                                  runClock();
                              }),
                              1);
}
