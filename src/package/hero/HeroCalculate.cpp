/*
 * Computes a hero's attribute totals and turns them into fight power. growthOf derives the share
 * of template, step, star and level; totalsOf joins it with the skills and a Sums of further
 * sources, then applies the percentage bonuses. The public totals differ mainly in the potential
 * and the sources they pass to totalsOf. The fight functions pass such a list on to
 * AttributeRules. Nothing is cached here, so each total gathers its sources afresh.
 */
#include "package/hero/HeroCalculate.h"

#include <cmath>

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/common/KnownKeys.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/landStrength/model/LandStrengthModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace HeroCalculate {
namespace {

/// The columns of a growth record that belong to one attribute.
struct GrowthColumns {
    int attr;
    double HeroGrowthCfg::*flat;
    // Without a value here the attribute does not grow with level, whatever the stones add.
    std::optional<double> HeroGrowthCfg::*rate;
};

using Growth = HeroGrowthCfg;
// growthOf walks this table, so an attribute missing from it gets no growth at all, neither flat
// nor by level.
constexpr GrowthColumns ATTR_HERO_CFG[] = {
    {ATTR::ATK, &Growth::atk, &Growth::atk_rate},
    {ATTR::DEF, &Growth::def, &Growth::def_rate},
    {ATTR::HP, &Growth::hp, &Growth::hp_rate},
    {ATTR::SPEED, &Growth::speed, &Growth::speed_rate},
    {ATTR::CRITICAL, &Growth::critical, &Growth::critical_rate},
    {ATTR::CRITICAL_HARM, &Growth::critical_harm, &Growth::critical_harm_rate},
    {ATTR::CONTROL, &Growth::control, &Growth::control_rate},
    {ATTR::CONTROL_DODGE, &Growth::control_dodge, &Growth::control_dodge_rate},
    {ATTR::CRITICAL_DODGE, &Growth::critical_dodge, &Growth::critical_dodge_rate},
    {ATTR::HIT, &Growth::hit, &Growth::hit_rate},
    {ATTR::EVADE, &Growth::evade, &Growth::evade_rate},
    {ATTR::CURE, &Growth::cure, &Growth::cure_rate},
    {ATTR::CURED, &Growth::cured, &Growth::cured_rate},
    {ATTR::HARM_DEEPEN, &Growth::harm_deepen, &Growth::harm_deepen_rate},
    {ATTR::PHYSICS_HARM, &Growth::physics_harm, &Growth::physics_harm_rate},
    {ATTR::MAGIC_HARM, &Growth::magic_harm, &Growth::magic_harm_rate},
    {ATTR::PHYSICS_HARM_DODGE, &Growth::physics_harm_dodge, &Growth::physics_harm_dodge_rate},
    {ATTR::MAGIC_HARM_DODGE, &Growth::magic_harm_dodge, &Growth::magic_harm_dodge_rate},
    {ATTR::HURT_AVOID, &Growth::hurt_avoid, &Growth::hurt_avoid_rate},
};

// Rates are stored in ten-thousandths: 1500 times this unit is 0.15.
constexpr double kRateUnit = 0.0001;
// The stored form of 100%, to which the rates of the other sources are added.
constexpr double kWhole = 10000;

/// Running sums over the range of hero attribute ids; any other id reads as 0 and takes nothing.
class Sums {
public:
    Sums() = default;
    explicit Sums(const AttrMap& first) { add(first); }

    double operator[](int attr) const { return atOr(_values, attr - kFirst); }
    void add(int attr, double value) {
        if (double* sum = tryAt(_values, attr - kFirst)) *sum += value;
    }
    void add(const AttrMap& source) {
        for (const auto [attr, value] : source) add(attr, value);
    }

private:
    // Being long long, it widens the subtraction of an id, so that no int can overflow it. The
    // array size relies on the first and last ids of kAll being its smallest and largest.
    static constexpr long long kFirst = ATTR::kAll.front();
    std::array<double, ATTR::kAll.back() - kFirst + 1> _values{};
};

/// The percentage bonus that goes with a plain attribute.
std::optional<int> rateOf(int attr) {
    switch (attr) {
        case ATTR::ATK: return ATTR::ATK_RATE;
        case ATTR::DEF: return ATTR::DEF_RATE;
        case ATTR::HP: return ATTR::HP_RATE;
        case ATTR::SPEED: return ATTR::SPEED_RATE;
        default: return std::nullopt;
    }
}

// Adds the flat columns of three records, the template's, the step's and the star's, and a part
// that rises with level. A missing growth record is replaced by a default one, so the sum needs no
// null checks.
Sums growthOf(int tid, int star, int step, int level, const AttrMap& potential = {}) {
    static constexpr Growth kNone;
    const auto orNone = [](const Growth* growth) -> const Growth& { return growth ? *growth : kNone; };
    const Growth& own = orNone(findValue(ConfigManager::getHeroConfig(tid)->attribute, tid));
    const Growth& ofStep = orNone(tryAt(getStepCfgByStep(step)->attribute, 0));
    const Growth& ofStar = orNone(tryAt(getStarCfgByStar(star)->attribute, 0));

    Sums base;
    for (const auto& [attr, flat, rate] : ATTR_HERO_CFG) {
        // Potential raises a rate that the template already has; it cannot create one.
        const double ownRate = own.*rate ? *(own.*rate) + potential[attr] : 0;
        // Three rates in ten-thousandths need the unit cubed. Level 100 with an own rate of 20000
        // and step and star rates of 10000 gives 100 * 2 * 1 * 1 = 200. If the step or the star
        // has no rate, the product is 0 and level adds nothing.
        const double byLevel =
            level * std::pow(kRateUnit, 3) * ownRate * (ofStep.*rate).value_or(0) * (ofStar.*rate).value_or(0);
        base.add(attr, own.*flat + ofStep.*flat + ofStar.*flat + byLevel);
    }
    return base;
}

/// The rates of skills multiply only growth and skills; those of the other sources multiply everything.
AttrMap totalsOf(const HeroVo& hero, const AttrMap& potential, const Sums& others) {
    const Sums base = growthOf(hero.getTid(), hero.getStar(), hero.getStep(), hero.getLevel(), potential);
    const Sums skills(calSkillAttr(hero));
    AttrMap totals;
    totals.reserve(ATTR::kAll.size());
    for (const int attr : ATTR::kAll) {
        const double own = base[attr] + skills[attr];
        // With own 1000, a skill rate of 1000, others 500 and another rate of 2000, the total is
        // (1000 * 1.1 + 500) * 1.2 = 1920. In the branch without a rate, the two factors make 1 on
        // paper, but 0.0001 is not exact in binary, so dropping them could change the last digits.
        if (const std::optional<int> rate = rateOf(attr))
            totals.set(attr,
                       (own * (1 + skills[*rate] * kRateUnit) + others[attr]) * (kWhole + others[*rate]) * kRateUnit);
        else
            totals.set(attr, (own + others[attr]) * kWhole * kRateUnit);
    }
    return totals;
}

enum class HolyEquipment { Counted, LeftOut };

/// Every source beside growth and skills, in the order in which the server adds them. War flags are not among them.
Sums otherSources(const HeroVo& hero, HolyEquipment holyEquipment) {
    const SwornHallModel& swornHall = SwornHallController::get().getModel();
    Sums sum;
    // Floating-point addition is not associative, so moving one of these lines can alter the last
    // digits of the sum. Skills are absent because totalsOf adds them itself, under their own
    // rates.
    sum.add(calEquipAttr(hero));
    sum.add(calEquipSuitAttr(hero));
    sum.add(calRuneAttr(hero));
    sum.add(calTalentAndRuneSkillAttr(hero));
    sum.add(calGuildAttr(hero));
    sum.add(calGuildActiveAttr());
    sum.add(calTitleAttr());
    sum.add(calHeadFrameAttr());
    sum.add(calHolyAttr(hero));
    if (holyEquipment == HolyEquipment::Counted) {
        sum.add(calHolyEquipAttr(hero));
        sum.add(calHolyEquipSuitAttr(hero));
    }
    sum.add(calFashionAttr(hero));
    sum.add(calSkillFashionAttr(hero));
    sum.add(calStoneAttr(hero));
    sum.add(calArtifactAttr());
    sum.add(hero.getExclusiveAttrList());
    sum.add(getViceAttrList(hero));
    sum.add(getExclusiveEquipAttrList(hero));
    sum.add(getExclusiveGemAttrList(hero));
    sum.add(getExclusiveGroupAttrList(hero));
    sum.add(calCatalogueAttr());
    sum.add(calBeautyAttr());
    sum.add(calTotemAttr(hero));
    sum.add(swornHall.getSwornAttr());
    // The break bonus goes to a hero whose level has passed its own cap; at the cap it is not yet
    // added.
    if (hero.getLevel() > hero.getMaxLevel()) sum.add(swornHall.getSwornBreakAttr());
    sum.add(swornHall.getScienceAttr(hero.getJob()));
    sum.add(LandStrengthController::get().getModel().getDishaAttr(hero.getCamp()));
    sum.add(HeroVeinController::get().getModel().getDragonDestinyAttr());
    sum.add(getDestinyAttr(hero));
    sum.add(getDestinySkillAttr(hero));
    return sum;
}

}  // namespace

AttrMap calBaseAttrList(std::span<const int> attrs, int tid, int star, int step, int level, const AttrMap& potential) {
    const Sums base = growthOf(tid, star, step, level, potential);
    AttrMap values;
    // An id outside the range of hero attributes is set to 0.
    for (const int attr : attrs) values.set(attr, base[attr]);
    return values;
}

double calBaseAttr(int attr, int tid, int star, int step, int level) {
    return growthOf(tid, star, step, level)[attr];
}

AttrMap calHeroAttrList(const HeroVo& hero) {
    return totalsOf(hero, getStonePotentialArrt(hero), otherSources(hero, HolyEquipment::Counted));
}

double calAttr(const HeroVo& hero, int attr) {
    // Builds the whole list to read one entry, so a caller that wants several attributes does
    // better to call calHeroAttrList once.
    return calHeroAttrList(hero)[attr];
}

double calAttrExclude(const HeroVo& hero, int attr) {
    // Leaving the source out also removes its percentage bonuses, so the gap to calAttr can exceed
    // the flat values of the holy equipment.
    return totalsOf(hero, getStonePotentialArrt(hero), otherSources(hero, HolyEquipment::LeftOut))[attr];
}

AttrMap calHeroBaseAttrList(const HeroVo& hero) {
    // Empty sums make the outer factor 10000 * 0.0001, and the empty potential leaves the stones
    // out of growth too.
    return totalsOf(hero, {}, {});
}

AttrMap getEquityPvpHeroAttrList(const HeroVo& hero, int artifactLv, int refineLv) {
    // Talents and the artifact, at the levels passed in, replace the usual sources. Growth and the
    // hero's skills still come from totalsOf, without the potential of stones.
    Sums others(calEquitySkillAttr(hero));
    others.add(ArtifactController::get().getModel().getAtrifactAttrByLv(artifactLv, refineLv));
    return totalsOf(hero, {}, others);
}

std::string getAttrStr(int attr, double value) {
    if (!isKnownAttr(attr)) return "";
    // Percentages are stored in hundredths of a percent, so 1250 becomes "12.5%".
    if (ConfigManager::getAttributeCfg(attr)->isPercent) return fmt::format("{:.1f}%", value / 100);
    return std::to_string(rounding(value));
}

double calAttrFight(int attr, double value) {
    return AttributeRules::getAttrFight(attr, value);
}

Amount calFighty(const HeroVo& hero) {
    return AttributeRules::getFight(calHeroAttrList(hero));
}

Amount calFighty2(int tid, int star, int step, int level) {
    return AttributeRules::getFight(calBaseAttrList(ATTR::kAll, tid, star, step, level));
}

Amount calFighty3(const HeroVo& hero) {
    return AttributeRules::getFight(calHeroBaseAttrList(hero));
}

Amount calBaseFight(const HeroVo& hero) {
    // The reset changes the hero it is called on, so it goes to a copy and not to the caller's
    // const hero.
    const auto copy = make<HeroVo>(hero);
    copy->resetSkillList2();
    return calFighty3(*copy);
}

Amount calEquityPvpFight(const HeroVo& hero, int artifactLv, int refineLv) {
    return AttributeRules::getFight(getEquityPvpHeroAttrList(hero, artifactLv, refineLv));
}

}  // namespace HeroCalculate
