#pragma once

#include <functional>
#include <vector>

#include "base/Context.h"
#include "core/ui/Screen.h"

/// Lets the player see where he is led: full-screen views lie beneath fights, fights beneath dialogs.
class InFront : public LazyService<InFront> {
public:
    /// Runs a step that leads elsewhere. What then hides the screen that it has opened closes. Where it opens none, say
    /// since the feature is locked, nothing closes. The screens named by `spared` stay, though they hide it.
    void open(const std::function<void()>& step, std::vector<UIName> spared = {});
    /// Opens a screen unless it is open. A step that leads there only has to uncover it then.
    void openOnce(UIName screen);

    /// For the screen manager, ahead of each screen that it opens by itself.
    void onOpening(UIName screen) {
        if (_opened) _opened->push_back(screen);
    }
    /// After it has opened the remembered screen again.
    void onReturn(UIName screen) { _returned = screen; }

private:
    /// By the step that runs; null for none.
    std::vector<UIName>* _opened = nullptr;
    UIName _returned;
};
