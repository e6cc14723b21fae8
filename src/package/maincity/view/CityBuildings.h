#pragma once

#include <span>

#include "core/base/EventBus.h"
#include "platform/qx/Fwd.h"

/// The door to one feature. A grey building still takes taps, and `click` then tells the player why it is closed.
struct CityBuilding {
    /// Of its widget in the layout.
    std::string_view name;
    void (*click)();
    /// Shows, greys or hides it, and sets its red dot.
    void (*refresh)(Widget& building) = nullptr;
    /// Subscribes to the events after which `refresh` may find something else.
    void (*listen)(GlobalEventListener& city, const Callback<>& refresh) = nullptr;
    /// Whether a battle of its feature is running.
    bool (*isBattling)() = nullptr;
    /// Shows, greys or hides a building that keeps its look until the list of unlocked functions changes.
    void (*refreshUnlock)(Widget& building) = nullptr;
};

std::span<const CityBuilding> cityBuildings();
