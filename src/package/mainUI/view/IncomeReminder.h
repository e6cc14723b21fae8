#pragma once

#include "core/timer/Timer.h"
#include "package/onhook/model/OnHookDefine.h"
#include "platform/qx/Fwd.h"

/// Points a young player who sits idle at the challenge button, when idle or voyage income waits; a few times a day.
class IncomeReminder : public Object {
public:
    IncomeReminder(Ref<Widget> button, Ref<Widget> bubble) : _button(std::move(button)), _bubble(std::move(bubble)) {}

    /// Does nothing more outside the levels that it serves.
    void start();
    void stop();
    /// The player is busy.
    void postpone() { _timeCount = 0; }
    void clearOnhookGuide();

private:
    using Kind = OnHookDefine::GUIDE_TYPE;

    void tick();
    void showOnhookGuide();
    Kind chooseKind();
    void remind(Kind kind);

    Ref<Widget> _button, _bubble;
    Timer::Handle _refreshTimer = 0;
    Ref<Action> _pendingClear;
    /// Ticks in a row on which a reminder was due.
    int _timeCount = 0;
    /// Today's reminders, as last read from the store.
    std::int64_t _onhookNoticeTime = 0, _voyageNoticeTime = 0;
};
