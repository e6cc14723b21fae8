/*
 * Decides which shop tabs the player sees, and finds the tab, title and money that belong to a
 * shop. Both tab lists are made anew at each call from rows of a condition and a tab, so they
 * follow the player's levels and opened functions as they are at that moment. A condition removes
 * a whole row, but the index written in each row never shifts, which lets `ShopTypeToTabIndex`
 * answer with fixed numbers.
 */
#include "package/shop/model/ShopTabs.h"

#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"

namespace {

using enum SHOP_TYPE;

constexpr TextId kItems{11202}, kHeroes{11203}, kScores{11204}, kSkills{11205}, kSkins{11206}, kHeroStars{11274};
// A literal and not a text id, like the arena title below, so it goes through `reworded` where the
// other titles use `lang`.
constexpr std::string_view kAwakening = "觉醒";
constexpr TextId kLadder{608011}, kDorAduze{52060}, kNationalWar{600807}, kTeamArena{611}, kWorldBoss{53111};
constexpr TextId kCityShop{600808}, kExchange{25494}, kCavesFirst{614101}, kCavesSecond{614102};
constexpr std::string_view kNineProvinces = "九州擂台商店";

constexpr int kCavesFirstMoney = 38231, kCavesSecondMoney = 64;

bool isOpen(int funcId) {
    return FuncOpenController::get().isFuncOpen(funcId);
}

/// The tabs whose first half is true.
std::vector<ShopTab> shownOf(const std::vector<std::pair<bool, ShopTab>>& rows) {
    // The rows arrive complete, so the titles of hidden tabs have been looked up too. The tabs
    // that stay keep the order of the rows.
    std::vector<ShopTab> tabs;
    for (const auto& [isShown, tab] : rows)
        if (isShown) tabs.push_back(tab);
    return tabs;
}

}  // namespace

bool ShopDefine::isSkinShopOpen() {
    const SkinShopLevels levels = ConfigManager::getSystemParam(kSkinShopLevels);
    // With levels of 60 and 80 asked for, a player at 30 still gets in once the world has reached
    // 80.
    return KingData::get().getLevel() >= levels.player || KingData::get().getWorldLevel() >= levels.world;
}

std::vector<ShopTab> ShopDefine::SHOP_TAB_LIST() {
    // A hidden tab leaves a gap in the indexes: without the skin shop they run 1, 2, 3, 4, 6 if
    // the last tab is closed as well. A tab's position in the result is therefore not its
    // `tabIndex`.
    return shownOf({
        {true, {UI::ShopItemView, 1, lang(kItems), Item_Shop}},
        {true, {UI::ShopHeroView, 2, lang(kHeroes), Hero_Shop}},
        {true, {UI::ShopScoreView, 3, lang(kScores), Score_Shop_one}},
        {true, {UI::ShopHeroStarView, 4, lang(kHeroStars), HeroStar_Shop}},
        {isSkinShopOpen(), {UI::ShopSkinView, 5, lang(kSkins), Skin_Shop}},
        {true, {UI::ShopSkillView, 6, lang(kSkills), Skill_Shop}},
        {isOpen(Func_ID_SkillFashion), {UI::ShopSkillFashionView, 7, reworded(kAwakening), SkillFashion}},
    });
}

std::vector<ShopTab> ShopDefine::SHOP_ARENA_LIST() {
    // The shop behind the national war's tab is not fixed; its model names the one that counts at
    // the time of the call.
    const SHOP_TYPE seasonShop = NationalWarController::get().getModel().getShopId();
    return shownOf({
        {isOpen(FUNC_ID_Tianti), {UI::LadderChildShopView, 1, lang(kLadder), Ladder}},
        {isOpen(Func_ID_DorAduze), {UI::DorAduzeChildShopView, 2, lang(kDorAduze), DorAduze_Shop}},
        {isOpen(Func_ID_NationalWar), {UI::CommonChildShopView, 3, lang(kNationalWar), seasonShop}},
        {isOpen(Fuic_ID_TeamArena), {UI::TeamArenaChildShopView, 4, lang(kTeamArena), TeamArena}},
        {isOpen(Func_ID_WorldBoss), {UI::WorldBassChildShopView, 5, lang(kWorldBoss), WorldBoss}},
    });
}

// The numbers repeat the indexes in `SHOP_TAB_LIST` and have to be changed together with them.
// Whether a tab is shown plays no part: the skin shop gives 5 even while it is closed.
std::optional<int> ShopDefine::ShopTypeToTabIndex(SHOP_TYPE shop) {
    switch (shop) {
        case Item_Shop: return 1;
        case Hero_Shop: return 2;
        case Score_Shop_one:
        case Score_Shop_Champion:
        case Score_Shop_Guild:
        case Score_Shop_Lucky:
        // All five shops paid in points lie on one page, so each gives 3, and the caller needs the
        // shop type as well to pick the inner tab.
        case Score_Shop_Five: return 3;
        case HeroStar_Shop: return 4;
        case Skin_Shop: return 5;
        case Skill_Shop: return 6;
        case SkillFashion: return 7;
        default: return std::nullopt;
    }
}

ShopDefine::ShopCaption ShopDefine::Shop_Data(SHOP_TYPE shop) {
    switch (shop) {
        case JZArena: return {reworded(kNineProvinces), GameDefine::MoneyTypeIcon(MoneyType::Jz_Coin)};
        // Has a case of its own because it is paid in diamonds, unlike the other national war
        // shops below.
        case NationalWar2: return {lang(kCityShop), GameDefine::MoneyTypeIcon(MoneyType::Diamond)};
        case NationalWar:
        case NationalWar_2:
        case NationalWar_3:
        case NationalWar_4:
        case NationalWar_5:
        case NationalWar_6: return {lang(kNationalWar), GameDefine::MoneyTypeIcon(MoneyType::MilitaryExploit)};
        case GodHeroes:
        case CallPower:
        case TroubledHero:
        case BlackDragonChallenge:
        case AgainstHunsNewServe:
        case AgainstHuns:
        case MagicDragonChallenge:
        // Names no money, so `moneyTid` stays 0 and the goods themselves settle it.
        case WolongGod: return {lang(kExchange)};
        case Caves_Shop1_1:
        case Caves_Shop1_2:
        case Caves_Shop1_3:
        case Caves_Shop1_4:
        case Caves_Shop1_5:
        // Already an item id, so it does not pass through `MoneyTypeIcon` as the currencies above
        // do.
        case Caves_Shop1_6: return {lang(kCavesFirst), kCavesFirstMoney};
        case Caves_Shop2_1:
        case Caves_Shop2_2:
        case Caves_Shop2_3: return {lang(kCavesSecond), kCavesSecondMoney};
        default: return {};
    }
}
