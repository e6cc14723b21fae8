#pragma once

#include "package/common/RequestMark.h"
#include "package/shop/view/GoodsPage.h"
#include "package/viewmaster/TabPageView.h"

/// What teaches skills, paid in an item. New goods come for free a few times, and then for a number of that item.
class ShopSkillView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_skill_view.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void bindAllEvents() override;
    static void markRareSkill(Widget& cell, const ShopItemVo& goods);
    void showRefresh(const SC_SHOP_INFO& shop);
    void refresh();

    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = ShopDefine::SHOP_SKILL_ITEM_ID,
                                                      .onFill = markRareSkill,
                                                      .onShop = [this](const SC_SHOP_INFO& shop) { showRefresh(shop); },
                                                      .buysOneAtATime = true});
    RequestMark _refreshing{*this, kGoodsOnTheirWay};
};
