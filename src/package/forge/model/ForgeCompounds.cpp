/*
 * Works out what an item can be compounded into and which items "add all" takes. The lookup
 * chooses a table by the item's type and turns the row into a `ForgeCompound`. The two pick
 * functions walk a list once and compare neighbours, so they depend on its order.
 */
#include "package/forge/model/ForgeCompounds.h"

#include "base/Ranges.h"
#include "package/common/Holdings.h"
#include "package/equip/HolyEquipTables.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"

namespace {

ForgeCompound ofTreasure(const HolyEquipCfg& row) {
    return {.kind = row.type, .targetTid = row.next_id, .cost = row.compose_expend, .attrCount = row.num_rand};
}

ForgeCompound ofStone(const MagicStoneCfg& row) {
    // The row holds a bare amount, so it is paired with the coin template to make a cost list.
    return {.kind = row.type, .targetTid = row.next_tid, .cost = {{Holdings::kCoinTid, row.up_assets}}};
}

ForgeCompound ofGem(const GemCfg& row) {
    return {.kind = row.type, .targetTid = row.next_lvl, .cost = row.synthetic_cost};
}

ForgeCompound findCompound(const ItemVo& item) {
    const int tid = item.getTID();
    if (item.isEquipUpType()) {
        if (const auto row = ConfigManager::getHolyEquipCfg(tid)) return ofTreasure(*row);
    } else if (item.isFuShiType()) {
        // A stone's row depends on its level as well as its template.
        if (const auto row = PropsController::get().getModel().getMagicStoneByLv(tid, item.getFushiLv()))
            return ofStone(*row);
    } else if (item.isGemType()) {
        if (const auto row = ConfigManager::getGemEquipCfg(tid)) return ofGem(*row);
    }
    // Leaves `targetTid` at 0, as a last grade does, so `getCompound` answers none for both.
    return {};
}

}  // namespace

std::optional<ForgeCompound> ForgeRules::getCompound(const ItemVo& item) {
    const ForgeCompound compound = findCompound(item);
    return compound.targetTid != 0 ? std::optional(compound) : std::nullopt;
}

std::vector<ItemId> ForgeRules::pickSet(const ItemVos& items, int size) {
    std::vector<ItemId> picked;
    int tid = 0;
    for (const Ref<ItemVo>& item : items) {
        if (std::ssize(picked) == size) break;
        // With size 3, templates A A B B B C drop both A at the first B and stop at C with three
        // B.
        if (item->getTID() != tid) picked.clear();
        tid = item->getTID();
        picked.push_back(item->getID());
    }
    return picked;
}

std::vector<ItemId> ForgeRules::pickRunes(const ItemVos& runes, int most) {
    constexpr int kEnough = 2;
    std::vector<ItemId> picked;
    int quality = 0;
    for (const Ref<ItemVo>& rune : runes) {
        if (std::ssize(picked) == most) break;
        if (rune->getQuality() != quality) {
            // Qualities 1 2 2 3 give the two runes of quality 2; 1 2 3 gives just the last rune.
            if (std::ssize(picked) >= kEnough) break;
            picked.clear();
            quality = rune->getQuality();
        }
        picked.push_back(rune->getID());
    }
    return picked;
}
