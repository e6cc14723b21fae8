#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/shop/model/ShopDefine.h"

class ShopModel;
struct ServerItem;
enum class MoneyType;

struct SC_ELF_BUY;
struct SC_ELF_REFRESH;
struct SC_ELF_SHOP_PANEL;
struct SC_EXTRACT_TREASURE;
struct SC_GET_LUCK_AWARD;
struct SC_REFRESH_TREASURE;
struct SC_SEND_TREASURE_INFO;
struct SC_SHOP_BUY;
struct SC_SHOP_INFO;
struct SC_UPDATE_ELF_INFO;
struct SC_UPDATE_FREE_TIME;
struct SC_UPDATE_RECORD_INFO;
struct SC_UPDATE_SHOP;

/// The entry point of the shops.
class ShopController : public Controller<ShopController, ShopModel> {
public:
    void openShopView(SHOP_TYPE shop = SHOP_TYPE::Item_Shop);
    void openElfShopView();
    void openProphetShopView();
    void openLunhuiShopView();
    void openLuckyTreasureView(LuckyTreasureTab tab = LuckyTreasureTab::Ordinary);
    /// Draws again on the open lucky wheel.
    void onMoreLuck(int treasureId, int drawKind);

    /// The popup of obtained items, with the "again" button of their source.
    void openRewardDisplayView(const std::vector<ServerItem>& awardList, int sourceType = 0);
    void openRewardDisplayView(const ItemCounts& awardList, int sourceType = 0);

    /// When it is not, the player is shown `tip` or else told which currency is short.
    bool isMoneyEnough(MoneyType type, Amount amount, const std::string& tip = {}) const;

    // Whoever calls these has checked money and limits.
    void reqShopInfo(int shopId);
    void reqRefreshShop(int shopId);
    void reqBuyItem(int shopId, int goodsId, Amount count);
    void reqResetShop(int shopId);
    void reqExchange(int exchangeId, Amount count);
    void reqElfBuy(int goodsId);
    void reqElfRefresh();
    void reqLuckyTreasure(int type, int drawMode);
    void reqRefreshLuckyTreasure(int type);
    void reqGetLuckAward(int type, int luckValue);

private:
    void registerSocketHandler() override;
    void onSCShopInfo(const SC_SHOP_INFO& packet);
    void onSCShopBuy(const SC_SHOP_BUY& packet);
    void onSCUpdateShop(const SC_UPDATE_SHOP& packet);
    void onSCElfShopPanel(const SC_ELF_SHOP_PANEL& packet);
    void onSCElfBuy(const SC_ELF_BUY& packet);
    void onSCElfRefresh(const SC_ELF_REFRESH& packet);
    void onSCUpdateElfInfo(const SC_UPDATE_ELF_INFO& packet);
    void onSCSendTreasureInfo(const SC_SEND_TREASURE_INFO& packet);
    void onSCExtractTreasure(const SC_EXTRACT_TREASURE& packet);
    void onSCRefreshTreasure(const SC_REFRESH_TREASURE& packet);
    void onSCUpdateFreeTime(const SC_UPDATE_FREE_TIME& packet);
    void onSCUpdateRecordInfo(const SC_UPDATE_RECORD_INFO& packet);
    void onSCGetLuckAward(const SC_GET_LUCK_AWARD& packet);
};
