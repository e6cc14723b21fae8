#pragma once

#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/vip/VIPScreens.h"

/// Where money is spent: diamonds, the VIP levels, the daily deals and the privilege shop.
class VIPView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;
    void active(const TabArgs<>& args);

private:
    std::vector<Tab> getTabList() override;
    void addAllGlobalEventHandler() override;
    double getHeight() const override { return 960; }
};
