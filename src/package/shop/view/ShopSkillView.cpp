/*
 * Sells goods that teach skills, marks the rare and proprietary ones, and handles free and paid
 * refreshes. The page calls markRareSkill for its cells and showRefresh for shop data. refresh()
 * reads the same data from the page, so the button's text and the checks rest on one source.
 */
#include "package/shop/view/ShopSkillView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CostLine.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopController.h"
#include "package/shop/view/ShopTimes.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kFreeRefreshes{11223}, kRefresh{11069}, kRefreshesUsed{11263}, kNoRefreshLeft{11201};

constexpr int kIconSize = 30;

enum class SkillMark { None, Rare, Proprietary };

/// Of the first level that has one.
SkillMark markOf(int skillId) {
    // Follows next_id until no config is found. If level 1 has no mark, level 2 is proprietary and
    // level 3 is rare, the result is Proprietary.
    for (auto skill = ConfigManager::getHeroSkillConfig(skillId); skill;
         skill = ConfigManager::getHeroSkillConfig(skill->next_id)) {
        // On a level with both flags, rare wins.
        if (skill->is_rare == 1) return SkillMark::Rare;
        if (skill->is_proprietary == 1) return SkillMark::Proprietary;
    }
    return SkillMark::None;
}

bool isSoulJade(int tid) {
    const auto item = ConfigManager::getItemConfig(tid);
    return item && item->type == ITEM_TYPE::PROP && item->sub_type == ITEM_SUB_TYPE::SoulJade;
}

/// Of the skill that the jade teaches.
SkillMark markOfJade(int tid) {
    // A jade does not name its skill; the link is the talent whose cost includes the jade's item
    // id.
    const auto talent = ConfigManager::getHeroNatureSkillConfig().findIf(
        [tid](const HeroTalentCfg& talent) { return findBy(talent.cost, &ItemCount::tid, tid) != nullptr; });
    return talent ? markOf(talent->id) : SkillMark::None;
}

}  // namespace

void ShopSkillView::bindAllEvents() {
    onClick("btn_refresh", &ShopSkillView::refresh);
}

void ShopSkillView::active() {
    // Fills the button and labels from what the page holds already, before the shop is opened;
    // showRefresh runs again for data that comes through onShop.
    showRefresh(_goods->getShop());
    _goods->open(SHOP_TYPE::Skill_Shop);
}

void ShopSkillView::markRareSkill(Widget& cell, const ShopItemVo& goods) {
    // Other goods skip the search of the talents. Both images are set either way, so a reused cell
    // does not keep an old mark.
    const SkillMark mark = isSoulJade(goods.tid) ? markOfJade(goods.tid) : SkillMark::None;
    cell.find("img_rare")->setVisible(mark == SkillMark::Rare);
    cell.find("img_talent")->setVisible(mark == SkillMark::Proprietary);
}

void ShopSkillView::showRefresh(const SC_SHOP_INFO& shop) {
    _refreshing.end();
    const std::string price = fmt::format("{}{} {}", itemIconMarkup(ShopDefine::SHOP_SKILL_ITEM_ID, kIconSize),
                                          shop.refresh_price, lang(kRefresh));
    // Free refreshes are shown with their limit as long as one is left; after that the text is
    // icon, price and caption.
    find<RichLabel>("btn_refresh.rlab_txt")
        ->setText(shop.free_count > 0 ? lang(kFreeRefreshes, shop.free_count, shop.free_refresh_limit) : price);
    find<Label>("lab_num")->setText(lang(kRefreshesUsed, shop.refresh_count, shop.refresh_count_limit));
    countToNewGoods(find<Label>("lab_time"), shop.left_time);
}

void ShopSkillView::refresh() {
    const SC_SHOP_INFO& shop = _goods->getShop();
    // A free refresh needs neither the count nor the item. Without one the limit is checked first:
    // at 10 of 10 the player gets a tip, even if he also lacks the item.
    if (shop.free_count <= 0) {
        if (shop.refresh_count >= shop.refresh_count_limit) return TipsController::get().showTips(kNoRefreshLeft);
        if (Holdings::count(ShopDefine::SHOP_SKILL_ITEM_ID) < shop.refresh_price)
            return openSourcesOf({ShopDefine::SHOP_SKILL_ITEM_ID});
    }
    // The wait begins only after the checks, so a refused refresh does not start it.
    if (!_refreshing.begin(find("btn_refresh"))) return;
    ShopController::get().reqRefreshShop(SHOP_TYPE::Skill_Shop);
}
