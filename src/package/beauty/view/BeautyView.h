#pragma once

#include "package/beauty/BeautyScreens.h"
#include "package/viewmaster/FullScreenTabViewMaster.h"

/// The hall of beauties: the player's own, the book of all, and what they give to the heroes.
class BeautyView : public FullScreenTabViewMaster<> {
public:
    static constexpr auto UI_FILENAME = "ui/beauty.ui";
    using FullScreenTabViewMaster::FullScreenTabViewMaster;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    std::string getTitle() const override;
    int getTabSound() const override { return CommonSound::kClick; }
    std::vector<Tab> getTabList() override;
};
