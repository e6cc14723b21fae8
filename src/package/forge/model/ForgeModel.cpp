/*
 * Answers what the forge can make, from the tables and from what the player holds, and stores the
 * smelt value and the records. Lists are computed anew at each call, so they follow the bag
 * without any cache to refresh. Equipment goes by recipes of a slot, while runes and compoundable
 * items are filtered out of the bag and sorted into the order that `ForgeRules` needs for its
 * picks. Both setters announce the change by a global event.
 */
#include "package/forge/model/ForgeModel.h"

#include "base/Ranges.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/Holdings.h"
#include "package/forge/ForgeEvents.h"
#include "package/forge/model/ForgeCompounds.h"
#include "package/props/PropsController.h"

namespace {

const BagModel& bag() {
    return BagController::get().getModel();
}

// Quality decides and the star breaks ties. The template must have a row in the item table.
auto byQualityAndStar(int tid) {
    const auto item = ConfigManager::getItemConfig(tid);
    return std::pair(item->quality, item->star);
}

std::vector<ConfigRow<ForgeEquipCfg>> getRecipes(int subType) {
    return filtered(ConfigManager::getForgeEquipCfg(), [subType](const ConfigRow<ForgeEquipCfg>& recipe) {
        return ConfigManager::getItemConfig(recipe->target_item)->sub_type == subType;
    });
}

}  // namespace

ItemVos ForgeModel::getEquipItemList(int subType) const {
    std::vector<int> targets =
        mapped(getRecipes(subType), [](const auto& recipe) { return recipe->target_item.value; });
    sortBy(targets, byQualityAndStar);
    return mapped(targets, [](int tid) { return PropsController::createBaseItemVo({tid, 1}); });
}

ConfigRow<ForgeEquipCfg> ForgeModel::getRecipe(int targetTid) const {
    return ConfigManager::getForgeEquipCfg().findIf(
        [targetTid](const ForgeEquipCfg& recipe) { return recipe.target_item == targetTid; });
}

bool ForgeModel::canCompound(int targetTid) const {
    const auto recipe = getRecipe(targetTid);
    // No recipe counts as no merge. With 7 held and 3 needed, `countMerges` gives 2.
    return recipe && recipe->countMerges(Holdings::count(recipe->getMaterial().tid)) > 0;
}

bool ForgeModel::hasCompoundEquip(int subType) const {
    return std::ranges::any_of(getRecipes(subType),
                               [this](const auto& recipe) { return canCompound(recipe->target_item); });
}

MergePlan ForgeModel::getAllCompoundList(int subType) const {
    std::map<int, ConfigRow<ForgeEquipCfg>> recipes;
    // Keyed by material; if two recipes share one, `emplace` keeps the first.
    for (const auto& recipe : getRecipes(subType)) recipes.emplace(recipe->getMaterial().tid, recipe);
    std::vector<int> materials = keysOf(recipes);
    sortBy(materials, byQualityAndStar);

    MergePlan plan;
    std::map<int, Amount> made;
    Amount coins = Holdings::count(Holdings::kCoinTid);
    for (const int tid : materials) {
        const ForgeEquipCfg& recipe = *recipes[tid];
        // Pieces made earlier in the loop count as material. If three A make a B and three B make
        // a C, then 7 A and 1 B give 2 B, and 1 + 2 B give 1 C. Given enough coins, the plan lists
        // just the C.
        Amount merges = recipe.countMerges(Holdings::count(tid) + made[tid]);
        // A recipe without coins skips this limit, which would divide by zero.
        if (recipe.getCoins() > 0) merges = std::min(merges, coins / recipe.getCoins());
        // Newly made pieces are used up first. What a merge takes beyond them comes from the bag,
        // hence the floor of 0.
        made[tid] = std::max<Amount>(made[tid] - merges * recipe.getMaterial().num, 0);
        made[recipe.target_item] += merges;
        coins -= merges * recipe.getCoins();
        plan.coins += merges * recipe.getCoins();
    }
    for (const auto& [tid, num] : made)
        if (num > 0) plan.items.push_back(PropsController::createBaseItemVo({tid, num}));
    return plan;
}

ConfigRow<ForgeRuneCfg> ForgeModel::getForgeRuneCfg(int quality, int count) const {
    // The number must match exactly; a count without a row of its own gives an empty row.
    return ConfigManager::getForgeRuneCfg().findIf(
        [&](const ForgeRuneCfg& rule) { return rule.quality == quality && rule.num == count; });
}

ItemVos ForgeModel::getRuneItemList() const {
    ItemVos runes = filtered(bag().getBagItemListByType(ITEM_TYPE::SPECIAL),
                             [](const Ref<ItemVo>& rune) { return rune->getQuality() < ITEM_COLOR_TYPE::RED; });
    sortBy(runes, &ItemVo::getQuality);
    return runes;
}

ItemVos ForgeModel::getCompoundItemList(ITEM_TYPE type, std::optional<int> kind) const {
    ItemVos items = filtered(bag().getBagItemListByType(type), [kind](const Ref<ItemVo>& item) {
        const auto compound = ForgeRules::getCompound(*item);
        return compound && (!kind || compound->kind == *kind);
    });
    sortBy(items, [type](const Ref<ItemVo>& item) {
        // The template as last key keeps equal items adjacent, as `pickSet` needs. Treasures get a
        // constant first key, so they are ordered by template alone.
        return std::pair(type == ITEM_TYPE::EQUIP_UP ? 0 : item->getQuality(), item->getTID());
    });
    return items;
}

void ForgeModel::setSmelt(Amount smelt) {
    // Stored before the event, so that handlers read the new value.
    _smelt = smelt;
    fireGlobalEvent(Event::FORGE_SMELT_UPDATE);
}

void ForgeModel::setRecordList(std::vector<ForgeEquipRecord> records) {
    _recordList = std::move(records);
    fireGlobalEvent(Event::FORGE_RECORD_LIST_UPDATE);
}
