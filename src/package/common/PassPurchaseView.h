#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/QuantityPicker.h"

/// The base of a dialog that sells progress in a pass for diamonds: levels and, where there is a second choice, points.
/// Its layout includes "ui/passPurchase.ui".
class PassPurchaseView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    struct Choice {
        /// How many steps the player can take at once, and what one of them is worth.
        int most = 1;
        Amount step = 1;
        /// Around the price and the amount.
        TextId ask;
    };

    /// Begins with one step of the first.
    void showChoices(std::vector<Choice> choices);
    int getChoice() const { return _choice; }

    /// Of that many steps of the current choice. Both are asked anew at each change.
    virtual Amount getPrice(Amount steps) const = 0;
    virtual int getLevelAfter(Amount amount) const = 0;
    /// The player has agreed and can pay. The dialog closes by itself.
    virtual void buy(Amount amount) = 0;
    /// He cannot, and goes to top up.
    virtual void leaveToRecharge() {}

private:
    void bindFrameEvents() override;
    void choose(int choice);
    void redraw();
    void ask();
    Amount getSteps() const { return _pickers.at(_choice)->getCount(); }

    std::vector<Ref<Widget>> _areas = findNumbered("wt_choice");
    std::vector<Ref<QuantityPicker>> _pickers;
    std::vector<Choice> _choices;
    int _choice = 0;
};
