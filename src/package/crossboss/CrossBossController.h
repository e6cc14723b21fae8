#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the cross-server boss.
class CrossBossController : public Controller<CrossBossController> {
public:
    void openMainView();
};
