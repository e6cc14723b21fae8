#pragma once

#include "core/base/EventDispatcher.h"
#include "core/ui/Screen.h"

struct GameStartInfo {
    bool isRelogin = false;
};

struct UIChange {
    UIName name;
};

/// The player's data has arrived.
EVENT(GAME_START, GameStartInfo)
EVENT(GAME_ENTER_BACK)
EVENT(GAME_ENTER_FOREGROUND)
EVENT(TOUCH_SCREEN)
EVENT(ClickWidget)
EVENT(UI_OPEN, UIChange)
EVENT(UI_CLOSE, UIChange)
/// Another full-screen view is in front now, or none, whatever has led to it.
EVENT(UI_FRONT, UIChange)
