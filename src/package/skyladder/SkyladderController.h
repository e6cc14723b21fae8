#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the sky ladder.
class SkyladderController : public Controller<SkyladderController> {
public:
    void openUI();
    void openShopUI();
};
