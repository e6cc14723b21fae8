#pragma once

#include <map>
#include <optional>

#include "base/Ids.h"
#include "core/base/EventBus.h"
#include "core/timer/Timer.h"
#include "package/props/PropsDefine.h"
#include "platform/qx/Fwd.h"

/// The picture under the seven-day login icon that tells of tomorrow's gift. It goes after some seconds in which no
/// other screen was opened, or on a tap.
class SevenLoginNotice : public GlobalEventListener {
public:
    struct Due {
        /// The day that was claimed last.
        int day = 0;
        int seconds = 0;
    };

    /// `gifts` has each day's status; `loginCount` picks the time to show it for.
    static std::optional<Due> findDue(const std::map<int, ITEM_AWARD_STATE>& gifts, Amount loginCount);
    /// Shows nothing when no notice is due.
    static Ref<SevenLoginNotice> create(Widget& group, const Widget& icon);

    void show(Widget& group, const Widget& icon, Due due);
    void end();
    /// The count starts again from 0 when a screen closes.
    void pause();

private:
    void onDestroy() override;
    void resume();

    Ref<Widget> _notice;
    Ref<Action> _expiry;
    int _showTime = 0;
};
