/*
 * Finds the resolve, displace and star-back terms of a hero by camp and star, with one search
 * shared by three list tables.
 */
#include "package/hero/recycle/HeroRecycleTables.h"

namespace HeroRecycleRules {

namespace {

template <class Row>
ConfigRow<Row> rowOf(ConfigTable<Row> table, CAMP camp, int star) {
    // Both must match exactly: a star without a row of its own yields none, not a neighbour's.
    return table.findIf([&](const Row& row) { return row.camp_type == camp && row.star == star; });
}

}  // namespace

ConfigRow<HeroResolveCfg> getResolveCfg(CAMP camp, int star) {
    return rowOf(ConfigManager::getHeroResolveCfg(), camp, star);
}

ConfigRow<HeroDisplaceCfg> getDisplaceCfg(CAMP camp, int star) {
    return rowOf(ConfigManager::getHeroDisplaceCfg(), camp, star);
}

ConfigRow<HeroBackCfg> getHeroBackCfg(CAMP camp, int star) {
    return rowOf(ConfigManager::getHeroBackConfig(), camp, star);
}

}  // namespace HeroRecycleRules
