#pragma once

#include "core/mvc/BaseController.h"

class HeavenModel;

/// The entry point of the heaven dungeon and its prayer.
class HeavenController : public Controller<HeavenController, HeavenModel> {
public:
    void openPrayView();
    void openShopView();
};
