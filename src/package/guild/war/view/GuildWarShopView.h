#pragma once

#include "package/shop/view/GoodsPage.h"

/// The war's shop, whose goods unlock with a level of its own.
class GuildWarShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guild_war_shop.ui";
    using BaseView::BaseView;
    void active();

private:
    enum class Tab { Weekly, Once };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    /// As the shop's model holds them.
    void showGoods();
    void showLevel();
    void arrange(ShopItemVos& goods) const;
    void buy(const ShopItemVo& goods);
    /// To the diamonds or the sources of another currency.
    void onShort(const ShopItemVo& goods);

    Tab _tab{};
    Ref<GoodsPage> _goods =
        GoodsPage::create(*this, {.money = MoneyType::Diamond,
                                  .onMoneyTap = detached(&openTipsOf),
                                  .look = {.longNameSize = 18},
                                  .onFill = [](Widget& cell, const ShopItemVo& goods) { markLocked(cell, goods); },
                                  .arrange = [this](ShopItemVos& goods) { arrange(goods); },
                                  .followsShop = false,
                                  .onTap = [this](const ShopItemVo& goods) { buy(goods); },
                                  .buysOneAtATime = true,
                                  .onShort = [this](const ShopItemVo& goods) { onShort(goods); }});

    static void markLocked(Widget& cell, const ShopItemVo& goods);
};
