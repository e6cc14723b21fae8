/*
 * A tabbed dialog that supplies its tabs, their width, the opening effect and its event handlers,
 * and leaves the rest to its base class.
 */
#pragma once

#include "package/ornament/OrnamentScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"

/// Where the player chooses what others see of him.
class OrnamentView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    std::vector<Tab> getTabList() override;
    void addAllGlobalEventHandler() override;
    double getTabItemWidth() const override { return 118; }
    UIOpenEffect getOpenEffectType() const override { return MIN_TO_MAX; }
};
