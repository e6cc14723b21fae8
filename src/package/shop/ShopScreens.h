#pragma once

#include "package/shop/model/ShopDefine.h"
#include "package/shop/model/vo/ShopItemVo.h"
#include "package/viewmaster/Tab.h"

struct ShopArgs {
    SHOP_TYPE shopId = SHOP_TYPE::Item_Shop;
};

/// The main dialog: the general shops and, behind a second group of tabs, those of the arenas.
SCREEN(DialogTabShopView, TabArgs<ShopArgs>)
/// The general shops.
SCREEN(ShopView, TabArgs<ShopArgs>)
SCREEN(CommonShopView, ShopArgs)

// Windows of one shop each.
SCREEN(HeroStarShopView)
SCREEN(DorAduzeShopView)
SCREEN(LadderShopView)
SCREEN(TeamArenaShopView)
SCREEN(LunhuiShopView)
SCREEN(ProphetShopView)
SCREEN(ShopBlessingAltarView, ShopArgs)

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

/// What an activity that sells opens its shop with.
struct ActivityShopArgs {
    /// The currency of the activity.
    MoneyType moneyType{};
    int activityId = 0;
    /// The year beast names its shop; the limited exchange has one of its own.
    SHOP_TYPE shop_id{};
};
SCREEN(ShopActivityView, TabArgs<ActivityShopArgs>)
SCREEN(ShopActivityTwoView, TabArgs<ActivityShopArgs>)
SCREEN(ShopLimitChange, ActivityShopArgs)
SCREEN(ShopYearBeastView, ActivityShopArgs)

struct ShopBuyTipsArgs {
    ShopItemVo shopItemVo;
    /// Gets the quantity, 0.1 s after the player has agreed.
    Callback<void(Amount)> callBack;
    /// To start with.
    Amount selectNum = 1;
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

/// Its callback also checks that the player can pay.
SCREEN(AdventureBuyPoisonView, ShopBuyTipsArgs)
