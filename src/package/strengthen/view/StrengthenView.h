#pragma once

#include "package/strengthen/StrengthenScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"

/// Tells the player how to become stronger.
class StrengthenView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    std::vector<Tab> getTabList() override;
    double getHeight() const override { return 880; }
};
