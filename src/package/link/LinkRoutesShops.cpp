/*
 * Opens shops, privilege pages and the lucky treasure from link ids. followShopLink handles
 * LuckyTreasure itself, since that view depends on the item in the link, and passes other ids to
 * followRoute with kRoutes. Most rows differ only in the shop type or tab they give to a shared
 * controller call.
 */
#include "package/heaven/HeavenController.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/link/LinkRoutes.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/props/PropsDefine.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/shop/ShopController.h"
#include "package/shop/elf/ElfShopController.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/skyladder/SkyladderController.h"
#include "package/supergift/SuperGiftController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/vip/VIPController.h"
#include "package/vip/model/VIPModel.h"
#include "package/worldboss/WorldBossController.h"

namespace {

// Chooses the treasure page by the ticket the link carries.
void openLuckyTreasure(const Ref<ItemVo>& ticket) {
    // A link without a ticket counts as ordinary, and the null test comes first so that getTID is
    // not called on nothing. A ticket with another TID leads to Advanced.
    const bool isOrdinary = !ticket || ticket->getTID() == ITEM_TID::LuckyTreasure;
    LuckyTreasureController::get().openLuckyTreasureView(isOrdinary ? LuckyTreasure::Ordinary
                                                                    : LuckyTreasure::Advanced);
}

// Picks the tab from the current purchases: DailyGift once checkPrivilegeShopAllBuy returns true,
// Privilege until then. The DayGift and PrivilegeShop links open those same tabs without asking.
void openPrivileges() {
    VIPController& vip = VIPController::get();
    vip.openVIPView(vip.getModel().checkPrivilegeShopAllBuy() ? VIPTab::DailyGift : VIPTab::Privilege);
}

// ShopSkill and SkillShop are two ids for the same shop type, so a change to one probably belongs
// in both.
constexpr LinkRoute kRoutes[] = {
    {LinkId::ItemShop, [] { ShopController::get().openShopView(SHOP_TYPE::Item_Shop); }},
    {LinkId::ShopArena, [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Champion); }},
    {LinkId::ShopGuild, [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Guild); }},
    {LinkId::ShopHero, [] { ShopController::get().openShopView(SHOP_TYPE::Hero_Shop); }},
    {LinkId::ShopYuanzhen, [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_one); }},
    {LinkId::ShopUncommondstep, [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Five); }},
    {LinkId::ShopTanbao, [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Lucky); }},
    {LinkId::ShopSkill, [] { ShopController::get().openShopView(SHOP_TYPE::Skill_Shop); }},
    {LinkId::SkillShop, [] { ShopController::get().openShopView(SHOP_TYPE::Skill_Shop); }},
    {LinkId::HeroStarShop, [] { ShopController::get().openShopView(SHOP_TYPE::HeroStar_Shop); }},
    {LinkId::SkinShop, [] { ShopController::get().openShopView(SHOP_TYPE::Skin_Shop); }},
    {LinkId::SkillFashionShop, [] { ShopController::get().openShopView(SHOP_TYPE::SkillFashion); }},
    {LinkId::ShopSpirit, [] { ElfShopController::get().openElfShopView(); }},

    {LinkId::Privilege, openPrivileges},
    {LinkId::VIPShop, [] { VIPController::get().openVIPView(VIPTab::Vip); }},
    {LinkId::DayGift, [] { VIPController::get().openVIPView(VIPTab::DailyGift); }},
    {LinkId::PrivilegeShop, [] { VIPController::get().openVIPView(VIPTab::Privilege); }},
    {LinkId::SuperGift, [] { SuperGiftController::get().openSuperGift(); }},
    {LinkId::ExchangeCoin, [] { KingInfoController::get().openExchangeCoinView(); }},

    {LinkId::LadderShop, [] { SkyladderController::get().openShopUI(); }},
    {LinkId::NationalShop, [] { NationalWarController::get().openNationalShop(); }},
    {LinkId::MergeServerShop, [] { MergeServerController::get().openMergeShop(); }},
    {LinkId::NanManShop, [] { WorldBossController::get().openShopView(); }},
    {LinkId::HeavenShop, [] { HeavenController::get().openShopView(); }},
    {LinkId::TeamArenaShop, [] { fireGlobalEvent(Event::GoToTeamArenaShop); }},
};

}  // namespace

// LuckyTreasure has no row in kRoutes because its handler needs link.item, which table handlers
// are not given. It returns true for either page; other ids return what followRoute reports.
bool followShopLink(const LinkArgs& link) {
    if (link.linkId != LinkId::LuckyTreasure) return followRoute(kRoutes, link.linkId);
    openLuckyTreasure(link.item);
    return true;
}
