#pragma once

#include "package/activity/score/ActivityScoreProtocol.h"
#include "package/activity/score/BlessingScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "platform/qx/List.h"

/// What the pages share on which lights are spent on wishes.
class BlessingPage : public ActivityPage {
public:
    using ActivityPage::ActivityPage;

protected:
    TimeLeftLine getTimeLeftLine() const override { return {.color = "#67de45"}; }
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    virtual void redraw() = 0;
    /// An update has changed wishes. `place` is that of the last one that the page has, or 0.
    virtual void onWished(int /*place*/) { redraw(); }
    /// Whether the limit lets the player make the wish; he is told if not.
    bool checkLimit(const BlessingWish& wish) const;

    SC_YUNYING_BLESSING_INFO _info;

private:
    void takeWishes(const SC_YUNYING_BLESSING_WISH_UPDATE& update);
};

/// Besides the wishes it has seven boxes, which open in the course of the event.
class ActivityWelkin : public BlessingPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_welkin.ui";
    using BlessingPage::BlessingPage;

private:
    HallLook getLook() const override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void redraw() override;
    void takeTargets(const SC_YUNYING_BLESSING_TARGET_UPDATE& update);
    void showTargets();
    void openTarget(int index) const;

    std::vector<Ref<Widget>> _boxes = findNumbered("wt_box");
    Ref<CostSlot> _lights;
};

/// Five wishes hang on a tree.
class ActivityWishingTreeView : public BlessingPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWishingTreeView.ui";
    using BlessingPage::BlessingPage;
    void active();

private:
    HallLook getLook() const override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void redraw() override;
    void onWished(int place) override;

    std::vector<Ref<Widget>> _boxes = findNumbered("wt_box");
    Ref<CostSlot> _lights;
};
