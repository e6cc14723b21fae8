/*
 * Builds the list of recipes from the fusion config on first use and matches it against the
 * roster. The queries by camp and by hero read that shared list. Both the sorting and the dot
 * check rest on getHeroFuseNum, which counts how many places of a recipe owned heroes could fill.
 * Heroes are reserved just for the length of one count, so two recipes may both count the same
 * hero.
 */
#include "package/hero/detail/model/HeroFusion.h"

#include "base/Ranges.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/model/HeroHandbook.h"
#include "package/hero/detail/HeroDetailTables.h"

HeroFuseEntries HeroFusion::getFuseListByCamp(CAMP camp) const {
    return filtered(entries(), [camp](const HeroFuseEntry& entry) {
        return (camp == CAMP::Any || entry.camp_type == camp) &&
               HeroHandbook::isReleased(*ConfigManager::getHeroConfig(entry.hero_id));
    });
}

std::optional<HeroFuseEntry> HeroFusion::getFuseCfgByHeroId(int heroTid, int nextStar) const {
    for (const HeroFuseEntry& entry : entries())
        if (entry.hero_id == heroTid && entry.next_star == nextStar) return entry;
    return std::nullopt;
}

ConfigRow<HeroStarCfg> HeroFusion::getFuseResInfo(int heroTid, int star) {
    return ConfigManager::getHeroStarConfig().findIf(
        [&](const HeroStarCfg& row) { return row.hero_id == heroTid && row.star == star; });
}

HeroFusion::Progress HeroFusion::getHeroFuseNum(const HeroFuseEntry& entry) const {
    Progress progress;
    std::vector<const HeroVo*> reserved;
    // Adds the full count to `needed` before looking, so a shortage stays visible: with 3 asked
    // for and 2 unreserved heroes that fit, needed grows by 3 and available by 2. A hero reserved
    // by an earlier place is passed over without lowering the count.
    const auto take = [&](const HeroList& candidates, int count) {
        progress.needed += count;
        for (auto hero = candidates.begin(); count > 0 && hero != candidates.end(); ++hero)
            if (insertUnique(reserved, hero->get())) --count;
    };

    take(roster().getHeroListByTidStar(entry.hero_id, entry.star), 1);
    for (const FixedHeroNeed& need : entry.materials->fixed_hero)
        take(roster().getHeroListByTidStar(need.tid, need.star), need.count);
    // Places that any camp can fill choose last, so that they take no hero that a stricter place needs.
    const auto takesAnyCamp = [](const OtherHeroNeed& need) { return need.camp == CAMP::Any; };
    for (const OtherHeroNeed& need : sortedBy(entry.materials->other_hero, takesAnyCamp))
        take(roster().getHeroListByStarCamp(need.star, need.camp), need.count);

    progress.available = static_cast<int>(reserved.size());
    return progress;
}

HeroFusion::Sorted HeroFusion::getFuseHeroBySort(HeroFuseEntries entries) const {
    // Higher stars come first, then the camp rank, then the higher chip_id; the minus signs turn
    // the ascending order round.
    sortBy(entries, [](const HeroFuseEntry& entry) {
        return std::tuple(-entry.star, HeroDefine::getCampRank(entry.camp_type),
                          -ConfigManager::getHeroConfig(entry.hero_id)->chip_id);
    });
    // Splitting after the sort keeps that order within both groups.
    HeroFuseEntries completable, others;
    for (const HeroFuseEntry& entry : entries)
        (getHeroFuseNum(entry).isComplete() ? completable : others).push_back(entry);
    return {addRange(completable, others), completable};
}

std::set<CAMP> HeroFusion::updateRedDocState(const HeroFuseEntries& entries) {
    std::set<CAMP> camps;
    for (const HeroFuseEntry& entry : entries) camps.insert(entry.camp_type);
    return camps;
}

bool HeroFusion::checkFuseRedDoc() const {
    return std::ranges::any_of(getFuseListByCamp(CAMP::Any), [this](const HeroFuseEntry& entry) {
        // Most recipes fail on their own hero, which is the cheapest thing to look for.
        return !roster().getHeroListByTidStar(entry.hero_id, entry.star).empty() && getHeroFuseNum(entry).isComplete();
    });
}

const HeroFuseEntries& HeroFusion::entries() const {
    // The list is kept until reset(), which also ends the life of the returned reference. The next
    // call builds it anew.
    if (!_heroFuseList)
        _heroFuseList = mapped(ConfigManager::getHeroFuseConfig().rows(), [](const HeroFuseCfg& row) {
            return HeroFuseEntry{row.hero_id, row.star, row.next_star,
                                 ConfigManager::getHeroConfig(row.hero_id)->camp_type,
                                 getFuseResInfo(row.hero_id, row.star)};
        });
    return *_heroFuseList;
}
