#pragma once

#include "package/video/VideoScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"

/// The record hall: a tab for each public list of battles. One page serves them all.
class VideoView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;
    void active(const TabArgs<>& args);

private:
    std::vector<Tab> getTabList() override;
    void setPageVisible(int position, bool visible) override;
    void setTitle(std::string_view tabName) override;
    double getHeight() const override { return 830; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
};
