#pragma once

#include "core/mvc/BaseController.h"

class LandStrengthModel;

/// The entry point of land-strength training.
class LandStrengthController : public Controller<LandStrengthController, LandStrengthModel> {
public:
    void openView();

    bool checkRedDot() const;
};
