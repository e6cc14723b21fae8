#pragma once

#include "package/activity/gift/OptionalGiftScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

struct SC_GET_PRIVATE_BUY_GIFT_INFO;

/// A page that sells packs with items of the player's choice.
class OptionalGiftPage : public ActivityPage {
public:
    using ActivityPage::ActivityPage;

protected:
    void requestData() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    virtual void fillGift(Widget& row, const OptionalGift& gift) = 0;
    void redrawRows() { _gifts->refreshItems(); }

private:
    Ref<List> _gifts = find<List>("pgv_gifts");
};

/// The choice leads straight to the purchase. Some packs are free.
class ActivityWishLishView : public OptionalGiftPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWishLishView.ui";
    using OptionalGiftPage::OptionalGiftPage;

private:
    HallLook getLook() const override;
    void fillGift(Widget& row, const OptionalGift& gift) override;
    void openChoice(const OptionalGift& gift);
};

/// The row keeps the choice, and has a button to buy the pack with it.
class OptionalItemView : public OptionalGiftPage {
public:
    static constexpr auto UI_FILENAME = "ui/OptionalItemView.ui";
    using OptionalGiftPage::OptionalGiftPage;

private:
    HallLook getLook() const override;
    void fillGift(Widget& row, const OptionalGift& gift) override;
    void fillSlot(Widget& place, const OptionalGift& gift, const OptionalGiftSlot& slot);
    void openChoice(const OptionalGift& gift);

    /// By pack.
    std::map<int, OptionalGiftChoices> _selectItemID;
};
