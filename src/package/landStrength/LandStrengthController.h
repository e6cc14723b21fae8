#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of land-strength training.
class LandStrengthController : public Controller<LandStrengthController> {
public:
    void openView();
};
