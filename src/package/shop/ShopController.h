#pragma once

#include "core/mvc/BaseController.h"
#include "package/shop/ShopScreens.h"

class ShopModel;
struct ServerItem;

struct SC_SHOP_BUY;
struct SC_SHOP_INFO;
struct SC_UPDATE_SHOP;

/// The entry point of the shops. A screen that sells is made of a `GoodsPage`, which drives the requests below.
class ShopController : public Controller<ShopController, ShopModel> {
public:
    /// The tabbed dialog with the general shops and those of the arenas.
    void openShopView(SHOP_TYPE shop = SHOP_TYPE::Item_Shop);
    void closeShopView();
    /// A window for a shop without a screen of its own.
    void openCommonShopView(SHOP_TYPE shop);
    void openProphetShopView();
    void openLunhuiShopView();
    void openHeroStarShop();
    /// The shop of the limited exchange, and that of the year beast.
    void openShopActivityView(const ActivityShopArgs& args);
    void openShopActivityTwoView(const ActivityShopArgs& args);

    /// Asks how many to buy, as far as the goods' limits and the player's money allow. It sends nothing: `callBack`
    /// gets the quantity. New goods of any shop close the question.
    void buyItem(const ShopItemVo& goods, Callback<void(Amount)> callBack, Amount selectNum = 1);
    /// The same for an item that something else than a shop sells for diamonds.
    void offerForDiamonds(ItemTid tid, Amount price, int limit, Callback<void(int)> onCount);
    void closeShopBuyTipsView();
    /// When it is not, the player is shown `tip` or else told which currency is short.
    bool isMoneyEnough(MoneyType type, Amount amount, const std::string& tip = {}) const;

    // Whoever calls these has checked money and limits. A refresh and a reset are answered by the new goods.
    void reqShopInfo(SHOP_TYPE shop);
    void reqRefreshShop(SHOP_TYPE shop);
    void reqResetShop(SHOP_TYPE shop);
    void reqBuyItem(SHOP_TYPE shop, int goodsId, Amount count);
    void reqExchange(int exchangeId, Amount count);

    // The elf shop.
    void openElfShopView();
    void reqElfBuy(int goodsId);
    void reqElfRefresh();

    // The lucky wheel.
    void openLuckyTreasureView(LuckyTreasure type = LuckyTreasure::Ordinary);
    /// Draws again on the open wheel.
    void onMoreLuck(LuckyTreasure type, LuckyDraw draw);
    /// False, and the player is led to the sources, when he is short of keys.
    bool reqLuckyTreasure(LuckyTreasure type, LuckyDraw draw);
    void reqRefreshLuckyTreasure(LuckyTreasure type);
    void reqGetLuckAward(LuckyTreasure type, int luckValue);

    /// The popup of obtained items, with the "again" button of their source.
    void openRewardDisplayView(const std::vector<ServerItem>& awardList, int sourceType = 0);
    void openRewardDisplayView(const ItemCounts& awardList, int sourceType = 0);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;

    void onSCShopInfo(const SC_SHOP_INFO& packet);
    void onSCShopBuy(const SC_SHOP_BUY& packet);
    void onSCUpdateShop(const SC_UPDATE_SHOP& packet);

    void registerElfHandlers();
    void registerTreasureHandlers();
};
