/*
 * Declares a skin shop in which the tabs set _camp and the page filters by it. showCamp() stores
 * the camp and has the page rearrange its goods, which calls keepOwnCamp() through the arrange
 * callback.
 */
#pragma once

#include "package/common/TabStrip.h"
#include "package/hero/model/HeroDefine.h"
#include "package/shop/view/GoodsPage.h"
#include "package/viewmaster/TabPageView.h"

/// Skins of heroes, one camp at a time.
class ShopSkinView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_skin_view.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void showCamp(CAMP camp);
    // Shrinks the list it is given, so it needs the shop's full list each time, not one already
    // filtered for another camp.
    void keepOwnCamp(ShopItemVos& goods) const;

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    CAMP _camp{};
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::SKIN_DEBRIS,
                                                      .moneyUnitsFrom = 0,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 22},
                                                      .arrange = [this](ShopItemVos& goods) { keepOwnCamp(goods); },
                                                      .showsFromTop = true,
                                                      .buysOneAtATime = true});
};
