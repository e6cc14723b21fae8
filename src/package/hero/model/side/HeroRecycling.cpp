/*
 * Looks up the terms for giving up a hero by camp and star, and keeps the ticks of the resolve
 * dialogs. The three lookups share rowOf and the three setters share tick, so a change to either
 * helper reaches all of its callers.
 */
#include "package/hero/model/side/HeroRecycling.h"

#include "package/hero/HeroCollectionTables.h"

namespace {

template <class Row>
ConfigRow<Row> rowOf(ConfigTable<Row> table, CAMP camp, int star) {
    // Camp and star must both match exactly; no neighbouring star is tried.
    return table.findIf([&](const Row& row) { return row.camp_type == camp && row.star == star; });
}

// Repeating a call changes nothing: a set holds a key once, and erasing an absent key has no
// effect.
void tick(std::set<int>& selection, int key, bool selected) {
    if (selected)
        selection.insert(key);
    else
        selection.erase(key);
}

}  // namespace

ConfigRow<HeroResolveCfg> HeroRecycling::getResolveCfg(CAMP camp, int star) {
    return rowOf(ConfigManager::getHeroResolveCfg(), camp, star);
}

ConfigRow<HeroDisplaceCfg> HeroRecycling::getDisplaceCfg(CAMP camp, int star) {
    return rowOf(ConfigManager::getHeroDisplaceCfg(), camp, star);
}

ConfigRow<HeroBackCfg> HeroRecycling::getHeroBackCfg(CAMP camp, int star) {
    return rowOf(ConfigManager::getHeroBackConfig(), camp, star);
}

void HeroRecycling::setFuShiResolveSelectQuality(int quality, bool selected) {
    tick(_fushiResolveQuality, quality, selected);
}

void HeroRecycling::setFuShiResolveSelectType(int type, bool selected) {
    tick(_fushiResolveType, type, selected);
}

void HeroRecycling::setViceHeroResolveSelectQuality(int quality, bool selected) {
    tick(_viceHeroResolveQuality, quality, selected);
}
