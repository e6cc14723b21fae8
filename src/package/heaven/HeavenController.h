#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the heaven dungeon and its prayer.
class HeavenController : public Controller<HeavenController> {
public:
    void openPrayView();
    void openShopView();
};
