#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/QuantityPicker.h"
#include "package/tips/TipsScreens.h"

/// The tip of a stack of chips. It combines them at once when they make one, and asks how many when they make more.
class FragmentTipsBase : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heroFragment.ui";
    using BaseView::BaseView;

protected:
    struct Recipe {
        TextId description, tooFewChips;
        /// How many the stack makes.
        Amount compoundNum = 0;
        /// How many more the player can hold, if there is a limit.
        std::optional<Amount> room;
        /// The hero that the chips are sure to make.
        std::optional<int> heroTid;
    };

    /// False, with the tip closed, when the stack has left the bag.
    bool showStack(const ItemId& id);
    virtual Recipe getRecipe() const = 0;
    virtual void compound(Amount count) = 0;
    void onCompound();

    Ref<ItemVo> _itemInfo;

private:
    void bindAllEvents() override;
    void showCard();
    void showBatchPanel(bool isBatch);
    void compoundAndClose(Amount count);

    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
};

class TipsFragmentView : public FragmentTipsBase {
public:
    using FragmentTipsBase::FragmentTipsBase;
    void active(const FragmentTipsArgs& args);

private:
    Recipe getRecipe() const override;
    void compound(Amount count) override;
    void checkGuide();
};

class TipsViceFragmentView : public FragmentTipsBase {
public:
    using FragmentTipsBase::FragmentTipsBase;
    void active(const FragmentTipsArgs& args) { showStack(args.id); }

private:
    Recipe getRecipe() const override;
    void compound(Amount count) override;
};
