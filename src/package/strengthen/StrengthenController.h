#pragma once

#include "core/mvc/BaseController.h"

struct LinkArgs;

/// The entry point of the become-stronger guide.
class StrengthenController : public Controller<StrengthenController> {
public:
    /// At one of `StrengType`; by default, at the first.
    void openStrongthenView(std::optional<int> tabIndex = {});
    /// Follows a link of the guide, which closes first, as it would hide a full screen; unless the link is still
    /// locked.
    void leaveFor(const LinkArgs& link);
};
