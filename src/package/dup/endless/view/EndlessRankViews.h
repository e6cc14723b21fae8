/*
 * Declares the ranking dialog and its two tab pages. Each class asks its own virtual getTrial for
 * everything that differs between trials, and gets the endless trial by default. A variant for
 * another trial must therefore override it in all three, or a page would show endless data.
 */
#pragma once

#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/TabPageView.h"

/// Who has passed the most waves, and what that earns.
class EndlessRankMasterView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;
    /// Always on its first tab.
    void active(const TabArgs<>& = {}) { DialogTabViewMaster::active(); }

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }

private:
    std::vector<Tab> getTabList() override;
    void bindAllEvents() override;
    void setTitle(std::string_view tabName) override;
    std::string getPanelBg() const override;
    double getHeight() const override { return 820; }
};

// The players in order, with the player's own row kept apart and refreshed by its own event.
class EndlessRankView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessRank.ui";
    using TabPageView::TabPageView;
    void active();

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }

private:
    void addAllGlobalEventHandler() override;
    void showWaves(const Widget& row, Amount waves) const;
    void refreshRankList();
    void refreshMyRank();
};

// Has no event handlers, as the bands do not change while it is open.
class EndlessRankAwardView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessRankAward.ui";
    using TabPageView::TabPageView;
    void active();

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }
};
