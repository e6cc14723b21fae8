#pragma once

#include <string>
#include <vector>

#include "base/Callback.h"
#include "base/Context.h"

/// What the frame needs from features, which it cannot include. A feature fills its hook in its controller's `init`;
/// an empty hook does nothing.
struct GameHooks : LazyService<GameHooks> {
    /// Runs the steps of the game's start behind the loading screen. `collect` is the step that must come last.
    Callback<void(std::vector<Callback<>> steps, Callback<> collect)> showLoading;
    Callback<void(const std::string& report)> uploadError;
    /// The Back key: offers to leave the game.
    Callback<> askToQuit;
    Callback<bool()> isIphoneBorder;
};
