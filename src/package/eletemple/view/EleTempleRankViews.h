/*
 * Declares the temple's rank window and the two pages it shows as tabs. The window only names its
 * pages and sets its look; each page has a layout of its own and fills it in `active`.
 */
#pragma once

#include "package/eletemple/EleTempleScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/TabPageView.h"

/// Who has come furthest in the temples, and what that earns.
class EleTempleRankMastView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    std::vector<Tab> getTabList() override;
    std::string getPanelBg() const override;
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
    double getHeight() const override { return 831; }
};

// Refreshed again at each rank event while it listens, so its refresh methods must bear repeated
// calls.
class EleRankSubView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/ele_rank.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void refreshRankList();
    void refreshMyRank();
};

// Filled in `active` alone, as it listens to no events.
class EleRankAwardView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/ele_rank_award.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void bindAllEvents() override;
};
