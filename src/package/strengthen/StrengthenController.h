#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the become-stronger guide.
class StrengthenController : public Controller<StrengthenController> {
public:
    void openStrongthenView(std::optional<int> tabIndex = {});
};
