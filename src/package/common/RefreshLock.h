#pragma once

#include "base/Object.h"
#include "platform/qx/Fwd.h"

struct RefreshLockOptions {
    /// The count shows 0 for another second before the button is free again.
    bool showsZero = false;
    /// The screen has a clock of its own, and calls `tick`.
    bool hasOwnClock = false;
};

/// Keeps a button that asks for new opponents, say, from being pressed again at once. A member of the view:
///
///     Ref<RefreshLock> _refresh = RefreshLock::create(find<Button>("btn_refresh"));
///
///     _refresh->lock();                                  // with the request, or with its answer
///     _refresh->release();                               // on opening
///
/// While it is locked, the button is disabled and its caption counts the seconds.
class RefreshLock : public Object {
public:
    static constexpr int kSeconds = 3;

    static Ref<RefreshLock> create(const Ref<Button>& button, RefreshLockOptions options = {});
    RefreshLock(Ref<Button> button, RefreshLockOptions options) : _button(std::move(button)), _options(options) {}

    /// For three seconds from now on, also when it is locked already.
    void lock();
    void release();
    /// A second has passed.
    void tick();
    bool isLocked() const { return _ticksLeft > 0; }

private:
    void show() const;
    void runClock();

    Ref<Button> _button;
    RefreshLockOptions _options;
    int _ticksLeft = 0;
    Ref<Action> _clock;
};
