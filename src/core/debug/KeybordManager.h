#pragma once

#include <map>

#include "base/Callback.h"
#include "base/Context.h"
#include "platform/engine/Input.h"

/// The shortcuts that the setting `Debug` gives a desktop, which act when a key is released. F4 switches all sound, F9
/// starts the profiler, and F10 stops it and writes "profile.csv" to the writable folder. Features bind their own.
class KeybordManager : public LazyService<KeybordManager> {
public:
    KeybordManager();

    /// Starts listening, once a run; in any other build it does nothing.
    void openKeyboard();
    /// In place of what the key did before. It may be called before or after `openKeyboard`.
    void bindKey(KeyCode key, Callback<> action) { _actions[key] = std::move(action); }

private:
    bool onKey(const KeyEvent& event) const;

    std::map<KeyCode, Callback<>> _actions;
};
