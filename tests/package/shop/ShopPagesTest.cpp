#include "core/config/ConfigManager.h"
#include "package/activity/ActivityEvents.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

SCENARIO(DialogTabShopView) {
    ShopController::get().openShopView();
}
SCENARIO(DialogTabShopView, .variant = "new player", .boot = Boot::NewPlayer) {
    ShopController::get().openShopView();
}
SCENARIO(ShopHeroView) {
    ShopController::get().openShopView(SHOP_TYPE::Hero_Shop);
}
SCENARIO(ShopScoreView) {
    ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Lucky);
}
SCENARIO(ShopHeroStarView) {
    ShopController::get().openShopView(SHOP_TYPE::HeroStar_Shop);
}
SCENARIO(ShopSkinView) {
    ShopController::get().openShopView(SHOP_TYPE::Skin_Shop);
}
SCENARIO(ShopSkillView) {
    ShopController::get().openShopView(SHOP_TYPE::Skill_Shop);
}
SCENARIO(LadderChildShopView) {
    ShopController::get().openShopView();
    game.settle();
    game.tapText("Arena");
}
SCENARIO(DorAduzeChildShopView) {
    ShopController::get().openShopView();
    game.settle();
    game.tapText("Arena");
    game.tapText("Warlords");
}
SCENARIO(HeroStarShopView) {
    ShopController::get().openHeroStarShop();
}
SCENARIO(DorAduzeShopView) {
    Game().UI.openUI(UI::DorAduzeShopView);
}
SCENARIO(TeamArenaShopView) {
    Game().UI.openUI(UI::TeamArenaShopView);
}
SCENARIO(LadderShopView) {
    Game().UI.openUI(UI::LadderShopView);
}
SCENARIO(LunhuiShopView) {
    ShopController::get().openLunhuiShopView();
}
SCENARIO(ProphetShopView) {
    ShopController::get().openProphetShopView();
}
SCENARIO(ShopBlessingAltarView) {
    Game().UI.openUI(UI::ShopBlessingAltarView, {SHOP_TYPE::BlessingAltar});
}
SCENARIO(ShopActivityView) {
    ShopController::get().openShopActivityView({.moneyType = MoneyType::ASSETS_MYSTERY_BADGE, .activityId = 101});
}
SCENARIO(ShopLimitChange) {
    ShopController::get().openShopActivityView({.moneyType = MoneyType::ASSETS_MYSTERY_BADGE, .activityId = 101});
}
SCENARIO(ShopActivityTwoView) {
    ShopController::get().openShopActivityTwoView({.activityId = 536, .shop_id = SHOP_TYPE::BlessingAltar});
}
SCENARIO(ShopYearBeastView) {
    ShopController::get().openShopActivityTwoView({.activityId = 536, .shop_id = SHOP_TYPE::BlessingAltar});
}
