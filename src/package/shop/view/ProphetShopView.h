/*
 * Declares a shop view whose page takes its filter from the view. The page gets keepChosenCamp as
 * its arrange callback, which reads _camp, so _camp must be set before the page is opened or
 * rearranged.
 */
#pragma once

#include "package/hero/model/HeroDefine.h"
#include "package/shop/view/GoodsPage.h"

/// The shop of the seer temple: shards of heroes, of all camps or of one.
class ProphetShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_prophet_view.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void chooseCamp(CAMP camp);
    void keepChosenCamp(ShopItemVos& goods) const;

    // Any stands for no filter; active() goes back to it at each opening.
    CAMP _camp = CAMP::Any;
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::CAREERS,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .arrange = [this](ShopItemVos& goods) { keepChosenCamp(goods); },
                                                      .showsFromTop = true,
                                                      .followsShop = false});
};
