#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"

/// The entry point of the resource update.
class HotUpdateController : public Controller<HotUpdateController> {
public:
    void checkExtUpdate() { notBuilt("hotupdate"); }
    void checkOldPlayerUseNewApp() { notBuilt("hotupdate"); }
    /// The version that the installed package came with; nothing without version information.
    std::optional<int> getOriginVersion() const { return notBuilt<std::optional<int>>("hotupdate"); }
};
