#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the become-stronger guide.
class StrengthenController : public Controller<StrengthenController> {
public:
    /// At one of `StrengType`; by default, at the first.
    void openStrongthenView(std::optional<int> tabIndex = {});
};
