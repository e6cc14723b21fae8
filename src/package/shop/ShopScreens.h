#pragma once

#include "package/shop/model/ShopDefine.h"
#include "package/shop/model/vo/ShopItemVo.h"
#include "package/viewmaster/Tab.h"

struct ShopArgs {
    SHOP_TYPE shopId = SHOP_TYPE::Item_Shop;
};

/// The general shops.
SCREEN(ShopView, TabArgs<ShopArgs>)
SCREEN(CommonShopView, ShopArgs)

// Pages of the tabbed dialogs; ShopTabs.h has their tabs.
SCREEN(ShopItemView)
SCREEN(ShopHeroView)
SCREEN(ShopScoreView, ShopArgs)
SCREEN(ShopHeroStarView)
SCREEN(ShopSkinView)
SCREEN(ShopSkillView)
SCREEN(ShopSkillFashionView)
SCREEN(LadderChildShopView)
SCREEN(DorAduzeChildShopView)
SCREEN(CommonChildShopView, ShopArgs)
SCREEN(TeamArenaChildShopView)
SCREEN(WorldBassChildShopView)

struct ShopBuyTipsArgs {
    ShopItemVo shopItemVo;
    /// Gets the quantity, 0.1 s after the player has agreed.
    Callback<void(Amount)> callBack;
    /// To start with; left out, 1.
    std::optional<Amount> selectNum;
};
SCREEN(ShopBuyTipsView, ShopBuyTipsArgs)

/// What a draw gave.
struct RewardDisplayArgs {
    std::vector<Ref<ItemVo>> awardList;
    /// One of `ITEM_SOURCE_TYPE` or `ITEM_CLIENT_SOURCE_TYPE`.
    int sourceType = 0;
};
SCREEN(RewardDisplayView, RewardDisplayArgs)

SCREEN(ElfShopView)

struct LuckyTreasureArgs {
    LuckyTreasure tabIndex = LuckyTreasure::Ordinary;
};
SCREEN(LuckyTreasureView, LuckyTreasureArgs)

struct ExchangeTipsArgs {
    /// Of the exchange table.
    int id = 0;
};
SCREEN(ExchangeTipsView, ExchangeTipsArgs)

struct AdventureBuyPoisonArgs {
    ShopItemVo shopItemVo;
    /// Gets the quantity, 0.1 s after the player has agreed. It also checks that he can pay.
    Callback<void(Amount)> callBack;
};
SCREEN(AdventureBuyPoisonView, AdventureBuyPoisonArgs)
