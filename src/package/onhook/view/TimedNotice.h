#pragma once

#include "platform/engine/Action.h"
#include "platform/qx/Widget.h"

/// A bubble that shows for a while.
namespace TimedNotice {

inline constexpr double kReminderSeconds = 5;

/// A hide that is already pending is not put off.
inline void show(Widget& notice, double seconds = kReminderSeconds) {
    constexpr int kHideTag = 1;
    notice.setVisible(true);
    if (!notice.getActionByTag(kHideTag)) notice.runAction(act::sequence(act::delay(seconds), act::hide()), kHideTag);
}

inline void end(Widget& notice) {
    notice.stopAllActions();
    notice.setVisible(false);
}

}  // namespace TimedNotice
