/*
 * Opens and closes the shop screens through the game's UI. The openers of single shops pass on
 * what they get; openShopView is the one that can refuse, with a tip, before anything opens. The
 * reward popup accepts server items or bare counts, and both become item objects before the screen
 * sees them.
 */
#include "core/GameMode.h"
#include "package/common/CommonTexts.h"
#include "package/common/KnownRows.h"
#include "package/global/KingData.h"
#include "package/props/PropsController.h"
#include "package/shop/ShopController.h"
#include "package/shop/model/ShopTabs.h"
#include "package/tips/TipsController.h"

namespace {

/// Around the player's level and the world's, of which either opens the skin shop.
constexpr TextId kSkinShopLocked{606302};

}  // namespace

void ShopController::openShopView(SHOP_TYPE shop) {
    // Both gates return before the dialog is touched, so a refusal leaves whatever is open as it
    // was. The levels in the tip come from the system parameter, not from fixed numbers.
    if (shop == SHOP_TYPE::Skin_Shop && !ShopDefine::isSkinShopOpen()) {
        const auto levels = ConfigManager::getSystemParam(ShopDefine::kSkinShopLevels);
        return TipsController::get().showTips(kSkinShopLocked, levels.player, levels.world);
    }
    if (shop == SHOP_TYPE::Score_Shop_Guild && !KingData::get().getHasGuild())
        return TipsController::get().showTips(CommonText::kJoinGuildFirst);
    // A shop without a tab gives no index, and that becomes an empty TabKey instead of tab 0. The
    // shop itself still travels in the data.
    const std::optional<int> tab = ShopDefine::ShopTypeToTabIndex(shop);
    Game().UI.openUI(UI::DialogTabShopView, {.data = {shop}, .tabIndex = tab ? TabKey(*tab) : TabKey()});
}

void ShopController::closeShopView() {
    Game().UI.closeUI(UI::DialogTabShopView);
}

void ShopController::openCommonShopView(SHOP_TYPE shop) {
    Game().UI.openUI(UI::CommonShopView, {shop});
}

void ShopController::openProphetShopView() {
    Game().UI.openUI(UI::ProphetShopView);
}

void ShopController::openLunhuiShopView() {
    Game().UI.openUI(UI::LunhuiShopView);
}

void ShopController::openHeroStarShop() {
    Game().UI.openUI(UI::HeroStarShopView);
}

void ShopController::openShopActivityView(const ActivityShopArgs& args) {
    Game().UI.openUI(UI::ShopActivityView, {.data = args});
}

void ShopController::openShopActivityTwoView(const ActivityShopArgs& args) {
    Game().UI.openUI(UI::ShopActivityTwoView, {.data = args});
}

void ShopController::openRewardDisplayView(const std::vector<ServerItem>& awardList, int sourceType) {
    // An award with rune_info is built from the whole server item, because tid and num alone would
    // lose the rune.
    const auto toItem = [](const ServerItem& award) {
        return award.rune_info ? PropsController::createServerItemVo(award)
                               : PropsController::createBaseItemVo({award.tid, award.num});
    };
    // The filter by tid runs before the conversion, so toItem sees only the awards that knownItems
    // lets through.
    Game().UI.openUI(UI::RewardDisplayView, {mapped(knownItems(awardList, &ServerItem::tid), toItem), sourceType});
}

void ShopController::openRewardDisplayView(const ItemCounts& awardList, int sourceType) {
    Game().UI.openUI(UI::RewardDisplayView, {PropsController::createBaseItemVos(awardList), sourceType});
}
