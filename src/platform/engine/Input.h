#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "base/Callback.h"
#include "base/Error.h"
#include "base/Geometry.h"

/// A finger, or the left mouse button. Positions are world points.
struct TouchEvent {
    enum class Phase { Began, Moved, Ended, Cancelled };
    Phase phase = Phase::Began;
    Vec2 position;
    int id = 0;
};

struct WheelEvent {
    Vec2 position;
    /// In notches; y is positive when the wheel is rolled away from the user.
    Vec2 delta;
};

/// A key that types a character has that character's code, letters in lower case: `KeyCode{'a'}`.
enum class KeyCode : int {
    Unknown = 0,
    Backspace = 8,
    Tab = 9,
    Enter = 13,
    Escape = 27,
    Space = 32,
    Delete = 127,
    // clang-format off
    Left = 256, Right, Up, Down, Home, End, PageUp, PageDown, Insert,
    /// A phone's own buttons.
    Back, Menu,
    Shift, Control, Alt,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    // clang-format on
};

struct KeyEvent {
    KeyCode key = KeyCode::Unknown;
    bool pressed = true;
    /// The key is being held down.
    bool repeat = false;
    bool control = false, shift = false, alt = false;
};

struct TextEvent {
    std::string text;
    /// The input method is still composing: the text replaces the last such text and is not yet typed.
    bool composing = false;
};

enum class AppEvent { EnterBackground, EnterForeground, CloseRequested };

/// Hands one kind of event to its listeners, highest priority first and of equals the newest, until one answers true.
/// Each runs under `guard`. A listener goes when its owner does.
template <class Event>
class InputChannel {
public:
    using Listener = Callback<bool(const Event&)>;

    /// Returns the handle for `remove`, never 0.
    int listen(Listener listener, int priority = 0) {
        std::erase_if(_entries, [](const Entry& entry) { return !entry.listener.isAlive(); });
        const auto place = std::ranges::find_if(_entries, [&](const Entry& old) { return old.priority <= priority; });
        _entries.insert(place, {++_lastHandle, priority, std::move(listener)});
        return _lastHandle;
    }

    void remove(int handle) {
        std::erase_if(_entries, [&](const Entry& entry) { return entry.handle == handle; });
    }

    /// Whether a listener took the event.
    bool send(const Event& event) {
        bool taken = false;
        for (const Entry& entry : std::vector(_entries)) {
            if (std::ranges::find(_entries, entry.handle, &Entry::handle) == _entries.end()) continue;
            guard([&] { taken = entry.listener(event); });
            if (taken) break;
        }
        return taken;
    }

private:
    struct Entry {
        int handle, priority;
        Listener listener;
    };

    std::vector<Entry> _entries;
    int _lastHandle = 0;
};

/// All that the player and the system tell the game. The window sends through it, and tests do just the same.
struct Input {
    InputChannel<TouchEvent> touches;
    InputChannel<WheelEvent> wheel;
    InputChannel<KeyEvent> keys;
    InputChannel<TextEvent> text;
    /// A `CloseRequested` that nobody takes ends the director.
    InputChannel<AppEvent> app;
};
