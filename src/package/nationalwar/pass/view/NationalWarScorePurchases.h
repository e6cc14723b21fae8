#pragma once

#include "package/common/PassPurchaseView.h"
#include "package/nationalwar/pass/NationalWarPassScreens.h"

/// Sells the pass for money.
class NationalWarScoreBuyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_buy.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void buy();
};

/// Sells levels for diamonds, once the war is over.
class NationalWarScoreBuyLvView : public PassPurchaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_score_buy_lv.ui";
    using PassPurchaseView::PassPurchaseView;
    void active();

private:
    Amount getPrice(Amount steps) const override;
    int getLevelAfter(Amount amount) const override { return _level + static_cast<int>(amount); }
    void buy(Amount amount) override;
    void leaveToRecharge() override;

    /// When it opened.
    int _level = 0;
};
