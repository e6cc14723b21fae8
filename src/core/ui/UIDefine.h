#pragma once

#include <optional>
#include <vector>

#include "base/Color.h"
#include "base/Context.h"
#include "base/Ref.h"
#include "core/ui/Screen.h"

class BaseView;
struct ViewInit;

/// How a view takes touches, and whether it has a mask.
enum class UIStyle {
    /// Its root takes no touches: head-up displays, pages, toasts.
    NONE,
    FULLSCREEN,
    MODAL,
    /// Masked, and closed by a tap on the background.
    MODAL_2,
    /// Not masked, and closed by a tap on the background.
    PROP,
    GUIDE,
};

/// Base layer orders. Each opening lands one above the last at its base, so they lie far apart.
enum UIOrder : int {
    UI_ORDER_SCENE = 10'000,
    /// Head-up displays that full-screen views cover.
    UI_ORDER_MAIN_UI = 20'000,
    UI_ORDER_FULL_SCREEN_1 = 30'000,
    UI_ORDER_BATTLESCENE_UI = 40'000,
    UI_ORDER_FULL_SCREEN_2 = 50'000,
    /// The money bar and the bottom bar, which stay above full-screen views.
    UI_ORDER_MAIN_BAR = 60'000,
    UI_ORDER_DIALOG = 70'000,
    UI_ORDER_TIP = 80'000,
    UI_ORDER_GUIDE = 90'000,
    UI_ORDER_LOADING = 100'000,
    /// Notices at account level.
    UI_ORDER_SYSTEM = 110'000,
    UI_ORDER_TOAST = 120'000,
};

/// Which way a view moves on a phone with a notch.
enum UIBorderFix { UI_BORDER_FIX_NONE, UI_BORDER_FIX_TOP, UI_BORDER_FIX_BOTTOM };

enum UIOpenEffect { NO_OPEN_EFFECT, LEFT_TO_RIGHT, MIN_TO_MAX };

inline constexpr Color UI_MASK_COLOR{0, 0, 0, 170};
inline constexpr std::size_t CACHE_LIMIT_COUNT = 5;
inline constexpr double UI_BORDER_HEIGHT = -30;
inline constexpr double UI_BORDER_BOTTOM_HEIGHT = 20;

namespace UI_PARAM {
/// A widget that has this parameter clicks silently.
inline constexpr std::string_view AudioDisable = "audio_disable";
}  // namespace UI_PARAM

/// The music of a screen. Among the open screens that have one, the lowest `order` plays.
struct ScreenMusic {
    int order = 0;
    std::vector<int> music;
};

/// What a feature says of a screen when it registers it. The defaults make a modal dialog.
struct ScreenOptions {
    UIStyle style = UIStyle::MODAL;
    int order = UI_ORDER_DIALOG;
    /// A tap on the background closes it.
    bool touchClose = false;
    /// Despite the name: closing keeps the view, hidden, for reuse.
    bool disableCache = false;
    /// Never trimmed from the cache, and spared by `closeAllTopUIOrAllwayAlive`.
    bool allwayAlive = false;
    UIBorderFix ui_border_fix = UI_BORDER_FIX_NONE;
    /// The sound played on opening.
    int audio = 0;
    Color maskColor = UI_MASK_COLOR;
    std::optional<ScreenMusic> music;
    bool hidesMainCity = false;
    /// `closeAllDialogOpenUI2` leaves it open.
    bool survivesBattle = false;
    /// Its opening does not make the remembered screen step aside; true of the toasts.
    bool coversNothing = false;
};

struct ScreenEntry : ScreenOptions {
    UIName name;
    std::string_view layout;
    TypeKey controller = nullptr;
    Ref<BaseView> (*create)(const ViewInit&) = nullptr;
    /// Calls the concrete class's `active`; null stands for default arguments.
    void (*activate)(BaseView&, const void* args) = nullptr;
};
