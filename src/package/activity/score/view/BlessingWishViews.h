#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/score/BlessingScreens.h"
#include "package/common/QuantityPicker.h"

/// Asks how often to make a wish. The player can make as many as his lights and the limit allow.
class BlessingWishView : public BaseView {
public:
    using BaseView::BaseView;
    void active(const BlessingWishArgs& args);

protected:
    void bindAllEvents() override;
    virtual int getLight() const = 0;
    /// Whether it shows one wish to a player without the lights for it, and leads him to more.
    virtual bool leadsToLights() const = 0;
    /// For each choice.
    virtual void showCosts(Amount count) = 0;

    const BlessingWish& getWish() const { return _args.wish; }
    /// In lights, for one wish.
    Amount getCost() const;
    Amount getLimit() const;
    Amount getHeld() const;

private:
    void showCount(Amount count);
    void use();

    Ref<QuantityPicker> _count = QuantityPicker::create(find("wt_count"));
    BlessingWishArgs _args;
    Amount _most = 0;
};

class WishUseItemView : public BlessingWishView {
public:
    static constexpr auto UI_FILENAME = "ui/wishUseItem.ui";
    using BlessingWishView::BlessingWishView;

private:
    int getLight() const override;
    bool leadsToLights() const override { return false; }
    void showCosts(Amount count) override;
};

class ActivityWishingTreeUseView : public BlessingWishView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWishingTreeUseView.ui";
    using BlessingWishView::BlessingWishView;

private:
    int getLight() const override;
    bool leadsToLights() const override { return true; }
    void showCosts(Amount count) override;
};
