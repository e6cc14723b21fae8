#pragma once

#include "core/base/EventDispatcher.h"
#include "package/viewmaster/Tab.h"

struct DialogTabRedChange {
    /// Left out, all tabs.
    TabKey tabIndex;
};

struct FullScreenTabRedChange {
    /// The tab's position from 1, not its key. Left out, all tabs.
    std::optional<int> tabIndex;
};

/// Every open frame of that kind asks its tabs' `showRed` again.
EVENT(UpdateDialogTabViewRed, DialogTabRedChange)
EVENT(UpdateFullScreenTabViewRed, FullScreenTabRedChange)
