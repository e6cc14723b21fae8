/*
 * Holds the table of bag tabs, with the item type, rank, title and opening condition of each, and
 * answers which type a tab shows and which tabs are open now.
 */
#include "package/bag/BagDefine.h"

#include "base/Ranges.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"

namespace {

bool hasReachedDragon() {
    // The unlock level itself is enough: at 30, a player of level 30 sees the tab.
    return KingData::get().getLevel() >= DragonController::get().getModel().getDragonUnlockLv();
}

template <FuncId Feature>
bool isUnlocked() {
    return FuncOpenController::get().isFuncOpen(Feature);
}

// Display follows the third value, not the order here: Flag with 6 comes before DRAGON_BALL with
// 7. A tab without a condition is open from the start.
constexpr BagTab kTabs[] = {
    {BAG_TAB_INDEX::EQUIP, ITEM_TYPE::EQUIP, 1, TextId{42}},
    {BAG_TAB_INDEX::PROP, ITEM_TYPE::PROP, 2, TextId{43}},
    {BAG_TAB_INDEX::CHIP, ITEM_TYPE::CHIP, 3, TextId{44}},
    {BAG_TAB_INDEX::SPECIAL, ITEM_TYPE::SPECIAL, 4, TextId{45}},
    {BAG_TAB_INDEX::EQUIP_UP, ITEM_TYPE::EQUIP_UP, 5, TextId{46}},
    {BAG_TAB_INDEX::DRAGON_BALL, ITEM_TYPE::DRAGON_BALL, 7, TextId{53221}, hasReachedDragon},
    {BAG_TAB_INDEX::VICE_HERO, ITEM_TYPE::VICE_HERO, 9, TextId{53017}, isUnlocked<Fuic_ID_VICE_HEOR>},
    {BAG_TAB_INDEX::ExclusiveEquip, ITEM_TYPE::Exclusive_Equip, 9, TextId{533224}},
    {BAG_TAB_INDEX::FuShi, ITEM_TYPE::FuShi, 8, TextId{540009}, isUnlocked<Func_ID_MagicStone>},
    {BAG_TAB_INDEX::Flag, ITEM_TYPE::Flag, 6, TextId{540218}, isUnlocked<Func_ID_NationalWar>},
};

}  // namespace

std::optional<ITEM_TYPE> BagDefine::BAG_TAB_INDEX_TYPE(BAG_TAB_INDEX tab) {
    const BagTab* found = findBy(kTabs, &BagTab::tabIndex, tab);
    return found ? std::optional(found->itemType) : std::nullopt;
}

std::vector<BagTab> BagDefine::getOpenBagTabs() {
    // The conditions are asked on every call, so a newly unlocked tab appears the next time the
    // list is fetched.
    return sortedBy(filtered(kTabs, [](const BagTab& tab) { return !tab.isOpen || tab.isOpen(); }), &BagTab::sort);
}
