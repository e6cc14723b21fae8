#pragma once

#include "package/friend/FriendScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"

/// Friends, their gifts, the applications and the black list.
class FriendView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    void addAllGlobalEventHandler() override;
    std::vector<Tab> getTabList() override;
    /// The same for every tab.
    void setTitle(std::string_view title) override;
    double getHeight() const override { return 820; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
};
