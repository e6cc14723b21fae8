/*
 * Works out what a hero's equipment and holy equipment give, and whether the bag has something
 * better for a slot. Ordinary pieces are reduced to a list of template ids, which EquipRules turns
 * into attributes and suit bonuses. Holy pieces are counted by suit here: getHolySuitInfo makes
 * the counts, calHolyEquipSuitAttr turns them into attributes, and getHolyEquipSuitInfo reads such
 * counts to name the suits in force.
 */
#include "base/Ranges.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/KnownKeys.h"
#include "package/equip/EquipTables.h"
#include "package/equip/HolyEquipTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "package/props/model/vo/ItemVo.h"

namespace HeroCalculate {
namespace {

std::vector<int> wornTids(const HeroVo& hero) {
    std::vector<int> tids;
    tids.reserve(HeroDefine::kEquipSlots.size());
    // A template id of 0 means an empty slot.
    for (const int slot : HeroDefine::kEquipSlots)
        if (const int tid = hero.getEquipTid(slot)) tids.push_back(tid);
    return tids;
}

/// Whether a suit effect goes into the totals, unlike a skill for one.
bool isHeroAttr(int type) {
    return (type >= ATTR::ATK && type <= ATTR::SPEED_RATE) || type == ATTR::HURT_AVOID ||
           type == ATTR::NATION_VALIANT || type == ATTR::NATION_BRAINS ||
           (type >= ATTR::WARRIOR_HURT_DEF && type <= ATTR::ASSIST_HURT_DEF);
}

}  // namespace

std::optional<AttrValue> getEquipAttr(int itemTid, int index) {
    const auto equip = EquipRules::getEquipOfItem(itemTid);
    // Index 1 reads entry 0. An index outside the list gives no attribute, as does an item that is
    // no equipment.
    const AttrValue* attr = equip ? tryAt(equip->attribute, index - 1LL) : nullptr;
    return attr ? std::optional(*attr) : std::nullopt;
}

int getSuitId(int itemTid) {
    const auto equip = EquipRules::getEquipOfItem(itemTid);
    return equip ? equip->suit : 0;
}

SuitPieces getHeroVoSuitAttr(const HeroVo& hero) {
    return EquipRules::countSuitPieces(wornTids(hero));
}

ConfigRow<EquipSuitCfg> getSuitCfg(int suitId, int pieces) {
    return EquipRules::getSuitBonus(suitId, pieces);
}

AttrMap calEquipAttr(const HeroVo& hero) {
    return AttrMap(EquipRules::getEquipAttrs(wornTids(hero)));
}

AttrMap calEquipSuitAttr(const HeroVo& hero) {
    return AttrMap(EquipRules::getSuitAttrs(wornTids(hero)));
}

bool compareEquip(const ItemVo& a, const ItemVo& b) {
    // Colour decides first and the star breaks a tie. The comparison is strict, so of two equal
    // pieces neither is better.
    return std::pair(a.getColor(), a.getItemStar()) > std::pair(b.getColor(), b.getItemStar());
}

Ref<ItemVo> getBagBestEquipVo(int slot) {
    Ref<ItemVo> best;
    // Among equal pieces the first in the bag stays the best, because a later one must beat it.
    for (const Ref<ItemVo>& piece : BagController::get().getModel().getAllBagItemBySubType(ITEM_TYPE::EQUIP, slot))
        if (!best || compareEquip(*piece, *best)) best = piece;
    return best;
}

BetterEquip hasBetterEquip(const HeroVo& hero, int slot) {
    const Ref<ItemVo> best = getBagBestEquipVo(slot);
    const int worn = hero.getEquipTid(slot);
    // In an empty slot whatever the bag has is better. Otherwise the worn piece is known by its
    // template id alone, so a plain item is built from it for the comparison.
    return {best && (worn == 0 || compareEquip(*best, *PropsController::createBaseItemVo({worn}))), best};
}

AttrValue getHolyEquipBaseAttr(int tid) {
    return at(ConfigManager::getHolyEquipCfg(tid)->base_attr, 0);
}

AttrMap calHolyEquipAttr(const HeroVo& hero) {
    AttrMap attrs;
    for (const int slot : HeroDefine::kHolyEquipSlots) {
        const Ref<ItemVo> piece = hero.getHolyEquipVoByPos(slot);
        if (!piece) continue;
        attrs.add(getHolyEquipBaseAttr(piece->getTID()));
        attrs.add(knownAttrs(piece->getItemGod()));
    }
    return attrs;
}

SuitPieces getHolySuitInfo(std::span<const int> tids) {
    SuitPieces own;
    for (const int tid : tids)
        if (const int suit = ConfigManager::getHolyEquipCfg(tid)->suit) ++own[suit];

    const auto suits = ConfigManager::getHolyEquipSuitCfg();
    // The additions read the untouched counts in `own`; reading `counted` would add some pieces
    // twice. In one family, two pieces of 5 stars, one of 4 and one of 3 become 2, 3 and 4. A
    // lower suit without a piece of its own gets no entry.
    SuitPieces counted = own;
    for (auto& [id, pieces] : counted)
        for (const auto& [otherId, otherPieces] : own)
            if (suits[otherId]->type == suits[id]->type && suits[otherId]->star > suits[id]->star)
                pieces += otherPieces;
    return counted;
}

SuitPieces getHeroVoHolySuitAttr(const HeroVo& hero) {
    std::vector<int> tids;
    for (const int slot : HeroDefine::kHolyEquipSlots)
        if (const Ref<ItemVo> piece = hero.getHolyEquipVoByPos(slot)) tids.push_back(piece->getTID());
    return getHolySuitInfo(tids);
}

AttrMap calHolyEquipSuitAttr(const HeroVo& hero) {
    // At most one full set and two pairs take effect, and the pairs come from different families
    // when they are chosen. The loop runs by ascending suit id.
    ConfigRow<HolySuitCfg> firstPair, secondPair, fullSet;
    for (const auto& [id, pieces] : getHeroVoHolySuitAttr(hero)) {
        const auto suit = ConfigManager::getHolyEquipSuitCfg(id);
        if (pieces < HolySuitCfg::kHalf) continue;
        // The second effect of a complete suit decides its role. If it is a hero attribute, the
        // suit counts as the full set; if not, it takes the place of the first pair and gives its
        // first effect alone.
        if (pieces == HolySuitCfg::kFull) {
            (isHeroAttr(at(suit->effect, 1).type) ? fullSet : firstPair) = suit;
        } else if (firstPair && suit->type != firstPair->type) {
            secondPair = suit;
        } else if (!firstPair || suit->star > firstPair->star) {
            // Within a family the higher star wins: the lower suit's count already includes the
            // higher pieces, so both may reach the half.
            firstPair = suit;
        }
    }

    AttrMap attrs;
    const auto add = [&](const HolySuitCfg::Effect& effect) {
        attrs.add(effect.type, static_cast<double>(effect.value));
    };
    // Effects that are no hero attributes, such as skills, are passed over, since their value is
    // not an amount to sum.
    if (fullSet)
        for (const auto& effect : fullSet->effect)
            if (isHeroAttr(effect.type)) add(effect);
    if (firstPair) add(at(firstPair->effect, 0));
    if (secondPair) add(at(secondPair->effect, 0));
    return attrs;
}

HolySuitState getHolyEquipSuitInfo(int tid, const SuitPieces& pieces) {
    const auto suits = ConfigManager::getHolyEquipSuitCfg();
    const auto own = suits[ConfigManager::getHolyEquipCfg(tid)->suit];
    if (!own) return {};
    // From the highest star down, the first suit to reach a threshold is the best one, and the
    // checks for 0 keep it. With two pieces of 5 stars and two of 4 the counts are 2 and 4: the
    // pair is the 5-star suit, the full set the 4-star one, and mostPieces is 4.
    std::vector<int> family = filtered(keysOf(pieces), [&](int id) { return suits[id]->type == own->type; });
    sortByDescending(family, [&](int id) { return suits[id]->star; });

    HolySuitState state;
    for (const int id : family) {
        const int count = pieces.at(id);
        state.mostPieces = std::max(state.mostPieces, count);
        if (count >= HolySuitCfg::kHalf && state.twoPieceSuit == 0) state.twoPieceSuit = id;
        if (count == HolySuitCfg::kFull && state.fourPieceSuit == 0) state.fourPieceSuit = id;
    }
    return state;
}

AttrRange getHolyEquipMaxRandAttr(int tid, int attr) {
    const auto piece = ConfigManager::getHolyEquipCfg(tid);
    const auto* range = piece ? findBy(piece->rand_attr, &HolyEquipCfg::RandomAttr::type, attr) : nullptr;
    // An unknown piece, or an attribute it cannot roll, gives a range of 0 to 0.
    return range ? AttrRange{range->max_value, range->min_value} : AttrRange{};
}

}  // namespace HeroCalculate
