#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/shop/model/ShopDefine.h"

class ShopModel;
struct ServerItem;
enum class MoneyType;

/// The entry point of the shops.
class ShopController : public Controller<ShopController, ShopModel> {
public:
    void openShopView(SHOP_TYPE shop = SHOP_TYPE::Item_Shop);
    void openElfShopView();
    void openLuckyTreasureView(LuckyTreasureTab tab = LuckyTreasureTab::Ordinary);
    /// Draws again on the open lucky wheel.
    void onMoreLuck(int treasureId, int drawKind);

    /// The popup of obtained items, with the "again" button of their source.
    void openRewardDisplayView(const std::vector<ServerItem>& awardList, int sourceType = 0);

    /// When it is not, the player is told which currency is short.
    bool isMoneyEnough(MoneyType type, Amount amount) const;
};
