/*
 * Works out the attributes of a hero from the configuration tables and weighs them into a single
 * fight power. Growth and equipment come first and are the same for everybody; the veteran's
 * bonuses are then added for the player's own heroes. Attributes stay fractional until they are
 * shown or weighed. The power of a line-up is the sum over its heroes, and updatePower stores that
 * of the main one in the player's record.
 */
#include "standin/features/Power.h"

#include <cmath>

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/equip/EquipTables.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/HeroDefine.h"
#include "package/props/PropsTables.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/VeteransBonuses.h"

namespace standin {
namespace {

/// When every line-up is known, and before the end of the player's data.
constexpr int kAfterLineUps = 900;

// Pointers to members let one loop read the same attribute from the rows of the hero, his step and
// his star. Not every row has a rate, and a missing one counts as 0, which means no growth by
// level.
struct Attribute {
    int id;
    double HeroGrowthCfg::*flat;
    std::optional<double> HeroGrowthCfg::*rate;
};
constexpr Attribute kAttributes[] = {
    {ATTR::ATK, &HeroGrowthCfg::atk, &HeroGrowthCfg::atk_rate},
    {ATTR::DEF, &HeroGrowthCfg::def, &HeroGrowthCfg::def_rate},
    {ATTR::HP, &HeroGrowthCfg::hp, &HeroGrowthCfg::hp_rate},
    {ATTR::SPEED, &HeroGrowthCfg::speed, &HeroGrowthCfg::speed_rate},
    {ATTR::CRITICAL, &HeroGrowthCfg::critical, &HeroGrowthCfg::critical_rate},
    {ATTR::CRITICAL_HARM, &HeroGrowthCfg::critical_harm, &HeroGrowthCfg::critical_harm_rate},
    {ATTR::HIT, &HeroGrowthCfg::hit, &HeroGrowthCfg::hit_rate}};
using Attributes = std::map<int, double>;

// The first value of the item's row names the row of the equipment. The result is null if either
// row is missing.
const EquipCfg* equipOf(int itemTid) {
    const ItemCfg* item = findRow<ConfigManager::getItemConfig>(itemTid);
    return item ? findRow<ConfigManager::getEquipConfig>(atOr(item->value, 0)) : nullptr;
}

/// By template, level, step, star and equipment. The rest of what a hero has is left out.
template <class Hero>
Attributes grownAttributes(const Hero& hero) {
    const HeroCfg* row = findRow<ConfigManager::getHeroConfig>(hero.hero_tid);
    const auto* step = findRowIf<ConfigManager::getHeroStepConfig>(
        [&](const HeroStepCfg& each) { return each.step == hero.hero_step; });
    const auto* star = findRowIf<ConfigManager::getHeroMaxStepConfig>(
        [&](const HeroMaxStepCfg& each) { return each.star == hero.hero_star; });
    const HeroGrowthCfg* own = row ? findValue(row->attribute, hero.hero_tid.value) : nullptr;
    // A template, step or star without a row gives an empty map, which weighs nothing.
    // ownAttributes relies on this to recognise such a hero.
    if (!own || !step || !star) return {};

    Attributes attributes;
    const HeroGrowthCfg ofStep = atOr(step->attribute, 0), ofStar = atOr(star->attribute, 0);
    for (const auto& [id, flat, rate] : kAttributes) {
        // Each of the three rates is in ten-thousandths, hence the division by 1e12. Rates of
        // 20,000, 15,000 and 10,000 make 2 * 1.5 * 1 = 3 for each level, so 150 at level 50.
        const double perLevel =
            (own->*rate).value_or(0) * (ofStep.*rate).value_or(0) * (ofStar.*rate).value_or(0) / 1e12;
        attributes[id] = own->*flat + ofStep.*flat + ofStar.*flat + perLevel * hero.hero_level;
    }
    // Equipment may bring attributes that growth does not have; these start from 0.
    for (const ServerHeroEquip& worn : hero.hero_equip_list)
        if (const EquipCfg* equip = equipOf(worn.item_tid))
            for (const AttrValue& attr : equip->attribute) attributes[attr.type] += static_cast<double>(attr.value);
    return attributes;
}

Attributes ownAttributes(const Session& session, const ServerHero& hero) {
    Attributes attributes = grownAttributes(hero);
    // The test for an empty map also protects the next line: attributes exist only if the hero's
    // row was found, so it can be dereferenced there.
    if (session.account().kind != AccountKind::Veteran || attributes.empty()) return attributes;
    const HeroCfg& row = *findRow<ConfigManager::getHeroConfig>(hero.hero_tid);
    // Bonuses and kBonusColumns run side by side, so the column has to advance with every bonus.
    // More bonuses than columns would make at throw.
    for (std::size_t column = 0; const double bonus : veteransBonuses(hero.id, row.type, row.camp_type)) {
        const int id = kBonusColumns.at(column++);
        // A rate is turned into the attribute it raises by its distance from ATK_RATE, which needs
        // both groups of ids in the same order. A bonus of 500 multiplies by 1.05, and only what
        // has been gathered so far, so the order of the columns matters.
        if (id >= ATTR::ATK_RATE && id <= ATTR::SPEED_RATE)
            attributes[id - ATTR::ATK_RATE + ATTR::ATK] *= 1 + bonus / 10'000;
        else
            attributes[id] += bonus;
    }
    return attributes;
}

AttrValues rounded(const Attributes& attributes) {
    return mapped(attributes, [](const auto& attribute) {
        return AttrValue{attribute.first, static_cast<Amount>(std::round(attribute.second))};
    });
}

double powerOf(int attribute, double value) {
    const AttrFightCfg* weight = findRow<ConfigManager::getHeroAttrFightConfig>(attribute);
    // The base that belongs to critical harm anyway gives no power; only what exceeds it counts.
    if (attribute == ATTR::CRITICAL_HARM) value -= AttributeRules::kBaseCriticalHarm;
    // Rounded before weighing, so that the power fits the whole numbers the client is shown. An
    // attribute without a weight adds nothing.
    return weight ? weight->value * std::round(value) : 0;
}

double powerOf(const Attributes& attributes) {
    double power = 0;
    for (const auto& [id, value] : attributes) power += powerOf(id, value);
    // Cut down once for the whole sum, so the fractions of single attributes still add up.
    return std::floor(power);
}

}  // namespace

Amount powerOf(const Session& session, const ServerHero& hero) {
    return static_cast<Amount>(powerOf(ownAttributes(session, hero)));
}

AttrValues attributesOf(const Session& session, const ServerHero& hero) {
    return rounded(ownAttributes(session, hero));
}

Amount powerOf(Session& session, const ServerFormation& lineUp) {
    Amount power = 0;
    // Entries whose hero is not found are skipped and add no power.
    for (const FormationEntry& entry : lineUp.list)
        if (const auto hero = findHero(session, entry.hero_id)) power += powerOf(session, *hero);
    return power;
}

Amount powerOf(int tid, int level, int star) {
    const HeroMaxStepCfg* row = findRow<ConfigManager::getHeroMaxStepConfig>(star);
    // A hero made up for the calculation, without equipment and at the highest step his star
    // allows.
    const ServerHero hero{
        .hero_tid = tid, .hero_level = level, .hero_step = row ? row->max_step : 0, .hero_star = star};
    return static_cast<Amount>(powerOf(grownAttributes(hero)));
}

/// What growth does not explain raises the two that matter most, each by the same part.
AttrValues attributesOf(const ServerOtherHero& hero) {
    constexpr std::array kRaised{ATTR::ATK, ATTR::HP};
    Attributes attributes = grownAttributes(hero);
    const double raised = sumOf(kRaised, [&](int id) { return powerOf(id, attributes[id]); });
    // If a hero is shown with 12,000, growth explains 10,000 and attack and health make up 4,000
    // of that, the gain is 0.5 and both grow by half, which adds the missing 2,000. When growth
    // explains more than is shown, the gain is negative and lowers them.
    const double gain = fractionOf(static_cast<double>(hero.hero_fight) - powerOf(attributes), raised);
    for (const int id : kRaised) attributes[id] *= 1 + gain;
    return rounded(attributes);
}

void updatePower(Session& session) {
    Player player(session);
    const Amount power = powerOf(session, findLineUp(session, Formation_Type::Main));
    // set pushes even an unchanged value, so the comparison saves the client a needless message.
    if (power != player.get(AttributeDefine::KING_FIGHT)) player.set(AttributeDefine::KING_FIGHT, power);
}

void registerPower(Script& script) {
    script.onEnter(&updatePower, kAfterLineUps);
}

}  // namespace standin
