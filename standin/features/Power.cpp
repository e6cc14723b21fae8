#include "standin/features/Power.h"

#include <cmath>

#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/equip/EquipTables.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

/// When every line-up is known, and before the end of the player's data.
constexpr int kAfterLineUps = 900;

/// Of the attributes that do not grow with a hero.
constexpr double kInnatePower = 14'700;

struct GrowingAttribute {
    int id;
    double HeroGrowthCfg::*flat;
    std::optional<double> HeroGrowthCfg::*rate;
};
constexpr GrowingAttribute kGrowing[] = {{100, &HeroGrowthCfg::atk, &HeroGrowthCfg::atk_rate},
                                         {101, &HeroGrowthCfg::def, &HeroGrowthCfg::def_rate},
                                         {102, &HeroGrowthCfg::hp, &HeroGrowthCfg::hp_rate},
                                         {103, &HeroGrowthCfg::speed, &HeroGrowthCfg::speed_rate}};

/// What the veteran has developed besides gives each of his heroes about as much, and the first in his roster more. It
/// stays as it is.
constexpr double kVeteransProgress = 33'000;
constexpr int kFirstHero = 101;
constexpr std::array kVeteransBest{217'082, 128'724, 113'561, 66'651, 68'947, 54'874,
                                   48'691,  51'502,  41'172,  38'547, 39'981, 36'106};

double progressOf(const Session& session, const HeroId& hero) {
    if (session.account().kind != AccountKind::Veteran) return 0;
    const auto place = static_cast<std::size_t>(parseInt(hero.value).value_or(0) - kFirstHero);
    return place < kVeteransBest.size() ? kVeteransBest[place] : kVeteransProgress;
}

double weightOf(int attribute) {
    const AttrFightCfg* row = findRow<ConfigManager::getHeroAttrFightConfig>(attribute);
    return row ? row->value : 0;
}

const EquipCfg* equipOf(int itemTid) {
    const ItemCfg* item = findRow<ConfigManager::getItemConfig>(itemTid);
    return item ? findRow<ConfigManager::getEquipConfig>(atOr(item->value, 0)) : nullptr;
}

/// By template, level, step, star and equipment. The rest of what a hero has is left out.
double powerOf(const ServerHero& hero) {
    const HeroCfg* row = findRow<ConfigManager::getHeroConfig>(hero.hero_tid);
    const auto* step = findRowIf<ConfigManager::getHeroStepConfig>(
        [&](const HeroStepCfg& each) { return each.step == hero.hero_step; });
    const auto* star = findRowIf<ConfigManager::getHeroMaxStepConfig>(
        [&](const HeroMaxStepCfg& each) { return each.star == hero.hero_star; });
    const HeroGrowthCfg* own = row ? findValue(row->attribute, hero.hero_tid.value) : nullptr;
    if (!own || !step || !star) return kInnatePower;

    std::map<int, double> attributes;
    const HeroGrowthCfg ofStep = atOr(step->attribute, 0), ofStar = atOr(star->attribute, 0);
    for (const auto& [id, flat, rate] : kGrowing) {
        const double perLevel =
            (own->*rate).value_or(0) * (ofStep.*rate).value_or(0) * (ofStar.*rate).value_or(0) / 1e12;
        attributes[id] = own->*flat + ofStep.*flat + ofStar.*flat + perLevel * hero.hero_level;
    }
    for (const ServerHeroEquip& worn : hero.hero_equip_list)
        if (const EquipCfg* equip = equipOf(worn.item_tid))
            for (const AttrValue& attr : equip->attribute) attributes[attr.type] += static_cast<double>(attr.value);

    double power = kInnatePower;
    for (const auto& [id, value] : attributes) power += weightOf(id) * std::round(value);
    return std::floor(power);
}

Amount powerOfHeroes(Session& session) {
    double power = 0;
    for (const FormationEntry& entry : findLineUp(session, Formation_Type::Main).list)
        if (const auto hero = findHero(session, entry.hero_id)) power += powerOf(*hero) + progressOf(session, hero->id);
    return static_cast<Amount>(power);
}

}  // namespace

void updatePower(Session& session) {
    Player player(session);
    const Amount power = powerOfHeroes(session);
    if (power != player.get(AttributeDefine::KING_FIGHT)) player.set(AttributeDefine::KING_FIGHT, power);
}

void registerPower(Script& script) {
    script.onEnter(&updatePower, kAfterLineUps);
}

}  // namespace standin
