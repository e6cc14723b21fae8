/*
 * Declares the popups of the hero-rise pass. The one for levels and points supplies prices,
 * resulting levels and the request to a shared purchase view, while the other two stand on the
 * plain base view.
 */
#pragma once

#include "package/activity/herorise/ActivityHeroRiseScreens.h"
#include "package/common/PassPurchaseView.h"

class ActivityHeroRiseVo;

/// Sells levels and points.
class ActivityHeroRisePointView : public PassPurchaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityHeroRisePoint.ui";
    using PassPurchaseView::PassPurchaseView;
    void active(int activityId);

private:
    // Index 1 is the second entry that active hands to showChoices.
    bool sellsPoints() const { return getChoice() == 1; }
    Amount getPrice(Amount steps) const override;
    int getLevelAfter(Amount amount) const override;
    void buy(Amount amount) override;
    void leaveToRecharge() override;

    // The model's own record, so prices and levels follow later packets. It is null until active
    // has run.
    Ref<ActivityHeroRiseVo> _pass;
};

/// Sells the high track.
class ActivityHeroRiseUnlockView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityHeroRiseBuy.ui";
    using BaseView::BaseView;
    void active(int activityId);

private:
    void bindAllEvents() override;
    void buy();

    // Can still be null after active, which is why buy checks it.
    Ref<ActivityHeroRiseVo> _pass;
};

/// Celebrates a new level.
class ActivityHeroRiseUpLevelView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityHeroRiseUplevel.ui";
    using BaseView::BaseView;
    void active(const SC_RISING_UPGRADE_DATA& levelUp);

private:
    void bindAllEvents() override;
};
