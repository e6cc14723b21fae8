/*
 * Works out what the next hall level would bring, which heroes can break the level limit and what
 * the player's level adds. The forecast measures the real heroes: it raises the hall through
 * withLevel and each leader through fightAtNextLevel, and both put the old values back when their
 * scope ends.
 */
#include "package/swornhall/model/SwornForecast.h"

#include "base/Ranges.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/Roster.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

// The result is computed before `restore` is destroyed, so the fight is read at level + 1, and the
// hero gets his old level back even if getFight throws.
Amount fightAtNextLevel(HeroVo& hero) {
    struct Restore {
        HeroVo& hero;
        int level;
        Restore(const Restore&) = delete;
        Restore& operator=(const Restore&) = delete;
        explicit Restore(HeroVo& raised) : hero(raised), level(raised.getLevel()) { hero.setLevel(level + 1); }
        ~Restore() { hero.setLevel(level); }
    };
    const Restore restore(hero);
    return hero.getFight();
}

}  // namespace

SwornForecast forecastNextLevel() {
    SwornHallModel& hall = SwornHallController::get().getModel();
    HeroList leaders;
    for (const HeroId& id : hall.getLeaderList())
        if (const Ref<HeroVo> hero = findHero(id)) leaders.push_back(hero);

    double bonus = 0;
    if (const auto row = ConfigManager::getGatheringHallUpCfg(hall.getSwornHallLv()))
        for (const auto& [type, value] : row->gathering_hero_att)
            bonus += HeroCalculate::calAttrFight(type, static_cast<double>(value));

    SwornForecast forecast;
    for (const Ref<HeroVo>& leader : leaders) forecast.before += leader->getFight();
    // The bonus counts once for each leader found: 50 with 6 leaders starts the sum at 300.
    forecast.after = static_cast<Amount>(bonus * static_cast<double>(leaders.size()));
    hall.withLevel(hall.getSwornHallLv() + 1, [&] {
        for (const Ref<HeroVo>& leader : leaders) forecast.after += fightAtNextLevel(*leader);
    });
    return forecast;
}

std::vector<BreakHero> getBreakHeroes() {
    const int leastStar = atOr(ConfigManager::getSystemParam(kBreakHeroRules), 0).star;
    std::map<int, BreakHero> best;
    for (const Ref<HeroVo>& hero : roster().getHeroList()) {
        if (!hero->isBreakSwornLv() || hero->getStar() < leastStar) continue;
        BreakHero& entry = best[hero->getTid()];
        // Only a higher star replaces the entry, so of copies with 5, 7 and 7 stars the first 7
        // stays.
        if (hero->getStar() > entry.star) entry = {hero->getStar(), hero->getId(), hero->getTid(), hero->getLevel()};
    }
    std::vector<BreakHero> heroes = valuesOf(best);
    std::ranges::stable_sort(heroes, std::greater(), &BreakHero::star);
    return heroes;
}

int getPlayerLevelBonus() {
    int bonus = 0;
    // The last match replaces the earlier ones, so the table must ascend: with 10 giving 1, 20
    // giving 3 and 30 giving 5, a player at 25 gets 3.
    for (const auto& [playerLevel, levels] : ConfigManager::getSystemParam(kLevelBonuses))
        if (playerLevel <= KingData::get().getLevel()) bonus = levels;
    return bonus;
}
