#pragma once

#include <functional>

#include "base/Context.h"
#include "core/ui/Screen.h"

/// Lets the player see where he is led: full-screen views lie beneath fights, fights beneath dialogs.
class InFront : public LazyService<InFront> {
public:
    /// Runs a step that leads elsewhere. Before it opens a screen, whatever lies in a layer above that closes. Where it
    /// opens none, say since the feature is locked, nothing closes.
    void open(const std::function<void()>& step);
    /// Opens a screen unless it is open: a step that leads there only has to uncover it then.
    void openOnce(UIName screen);
    /// Closes what lies in a layer above that screen, which need not be open yet.
    void uncover(UIName screen);

    /// For the screen manager, ahead of each screen that it opens by itself.
    void onOpening(UIName screen);

private:
    void run(const std::function<void()>& step, bool isLeading);

    /// While such a step runs.
    bool _isLeading = false;
};
