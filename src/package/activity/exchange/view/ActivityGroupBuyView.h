#pragma once

#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/AwardBoxes.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

/// Gifts whose boxes open as more and more players buy them, and on a second tab what the score of it buys.
class ActivityGroupBuyView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_group_buy.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    enum Tab { kBuy, kExchange };

    HallLook getLook() const override;
    void addAllGlobalEventHandler() override;

    void onGifts(const SC_YUNYING_GROUP_BUY_INFO& gifts);
    void onExchanges(const SC_YUNYING_GROUP_BUY_EXCHANGE_INFO& exchanges);
    void showTab(int tab);
    bool isShown(Tab tab) const { return _tabs->getChosen() == tab; }

    void showGifts();
    void fillGift(Widget& row, const GroupBuyGift& gift, int index);
    void showOfferOf(Widget& row, const GroupBuyGift& gift) const;
    std::vector<AwardBox> getBoxes(int giftId, const std::vector<ActivityTargetAwardInfoVo>& tiers) const;
    void showExchanges();

    bool hasBuyDot() const;
    bool hasExchangeDot() const;
    void showDots();
    /// The dot of a tab goes out once the player has looked at it.
    void noteVisit();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    /// For the boxes of all gifts and of the whole server: one opens at a time.
    Ref<AwardChests> _chests = make<AwardChests>(AwardChests::Lock::AllChests);
    std::optional<SC_YUNYING_GROUP_BUY_INFO> _gifts;
    std::optional<SC_YUNYING_GROUP_BUY_EXCHANGE_INFO> _exchanges;
};
