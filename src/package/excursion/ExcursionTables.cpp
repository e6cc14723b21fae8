/*
 * Turns config rows into plain lists: a city's box contents as item counts, and a guide as the
 * grid ids that its completion reports.
 */
#include "package/excursion/ExcursionTables.h"

#include "base/Ranges.h"

ItemCounts ExcursionRules::getBoxAwards(const ExcursionCfg& city) {
    std::vector<ExcursionAwardCfg> total;
    for (const ExcursionBoxCfg& box : city.box_list) {
        for (const ExcursionAwardCfg& award : box.award_list) {
            // Boxes with 5 and 3 of one item give a single entry of 8. It keeps the `sort` of the
            // award that came first.
            if (ExcursionAwardCfg* known = findBy(total, &ExcursionAwardCfg::tid, award.tid))
                known->num += award.num;
            else
                total.push_back(award);
        }
    }
    sortBy(total, &ExcursionAwardCfg::sort);
    return mapped(total, [](const ExcursionAwardCfg& award) { return ItemCount{award.tid, award.num}; });
}

std::vector<int> ExcursionRules::getCompletedGridIds(const ExcursionGuideCfg& guide) {
    if (guide.is_special_grid) return mapped(guide.grid_list, &ExcursionGrid::getId);
    return {guide.getGridId()};
}
