#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/config/ConfigManager.h"
#include "package/hero/model/HeroDefine.h"
#include "package/shop/ShopScreens.h"

/// A tab of the shop dialogs, with its page and the shop that the page shows.
struct ShopTab {
    TabPageName<ShopArgs> pageName;
    int tabIndex = 0;
    std::string tabName;
    SHOP_TYPE shopId{};
};

namespace ShopDefine {

// Those that the player may see now, in their order.
std::vector<ShopTab> SHOP_TAB_LIST();
/// The shops of the modes in which players fight each other.
std::vector<ShopTab> SHOP_ARENA_LIST();

/// The inner tabs of the page with the shops that are paid in points. The guild's is for members.
struct ScoreTab {
    TextId tabName;
    MoneyType moneyType{};
    SHOP_TYPE shopId{};
};
inline constexpr ScoreTab SHOP_SCORE_LIST[] = {
    {TextId{11207}, MoneyType::EXPEDITION_MEDAL, SHOP_TYPE::Score_Shop_one},
    {TextId{11208}, MoneyType::ARENA_INTEGRAL, SHOP_TYPE::Score_Shop_Champion},
    {TextId{181}, MoneyType::GUILD_CONTRIBUTE, SHOP_TYPE::Score_Shop_Guild},
    {TextId{11209}, MoneyType::TREASURE_INTEGRAL, SHOP_TYPE::Score_Shop_Lucky},
    {TextId{11210}, MoneyType::HONOUR_MEDAL, SHOP_TYPE::Score_Shop_Five},
};

/// Those of the skin shop.
struct SkinTab {
    CAMP camp{};
    TextId tabName;
};
inline constexpr SkinTab SKIN_SCORE_LIST[] = {
    {CAMP::WEI, TextId{11103}}, {CAMP::SHU, TextId{11104}},   {CAMP::WU, TextId{11102}},
    {CAMP::GOD, TextId{11105}}, {CAMP::DEVIL, TextId{11106}},
};

/// The level of the player and that of the world, of which either opens the skin shop.
struct SkinShopLevels {
    int player = 0, world = 0;
    FIELDS(player, world)
};
inline constexpr ParamId<SkinShopLevels> kSkinShopLevels{286};
bool isSkinShopOpen();

/// The general tab that shows the shop, if one does. It may be hidden.
std::optional<int> ShopTypeToTabIndex(SHOP_TYPE shop);

/// The title and the money of a shop that has no screen of its own.
struct ShopCaption {
    std::string title;
    /// An item, or the one that stands for a currency. 0 is whatever the first goods are paid in.
    int moneyTid = 0;
};
/// Empty for a shop that has a screen of its own.
ShopCaption Shop_Data(SHOP_TYPE shop);

}  // namespace ShopDefine
