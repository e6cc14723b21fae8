/*
 * Keeps the level of each god-hero catalogue and derives from it the attribute total, the list to
 * show and the red dot. Levels come from the server, first as a full list and then one upgrade at
 * a time; each change sums the attributes again before the event goes out, so listeners read the
 * new total. Until the full list arrives the levels are unset, which differs from an empty list:
 * upgrades are ignored and lookups give 0. The sorted first rows are cached, but whether a
 * catalogue has opened is asked anew each time, since it depends on the server clock.
 */
#include "package/hero/bag/model/HeroCatalogue.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/utils/TimeUtil.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagTables.h"

namespace {

// The date needs all three numbers, while missing parts of the time count as 0: a second entry of
// [10, 30] opens at 10:30:00, and no second entry at midnight. The opening second itself counts as
// open.
bool hasOpened(HeroCatalogue::Row row) {
    if (row->open_time.empty()) return true;
    const std::vector<int>& date = row->open_time.front();
    const std::vector<int> time = atOr(row->open_time, 1);
    return TimeUtil::getTimeByDate(at(date, 0), at(date, 1), at(date, 2), atOr(time, 0), atOr(time, 1),
                                   atOr(time, 2)) <= serverTime();
}

}  // namespace

void HeroCatalogue::reset() {
    _catalogueInfoDic.reset();
    _attrs = {};
    _catalogueList.reset();
}

void HeroCatalogue::parseGodHeroCatalogueInfo(const std::vector<ServerCatalogueLevel>& levels) {
    // Starts from an empty map, so a catalogue absent from the new list falls back to level 0.
    _catalogueInfoDic.emplace();
    for (const auto [id, level] : levels) (*_catalogueInfoDic)[id] = level;
    sumAttrs();
    fireGlobalEvent(Event::HERO_CATALOGUE_INFO);
}

void HeroCatalogue::parseUpgradeGodHeroCatalogue(int catalogueId, int level) {
    if (!_catalogueInfoDic) return;
    (*_catalogueInfoDic)[catalogueId] = level;
    sumAttrs();
    fireGlobalEvent(Event::HERO_CATALOGUE_UPGRADE);
}

int HeroCatalogue::getCatalogueLevel(int catalogueId) const {
    return _catalogueInfoDic ? getOr(*_catalogueInfoDic, catalogueId) : 0;
}

HeroCatalogue::Row HeroCatalogue::getCatalogueData(int catalogueId, int level) {
    return ConfigManager::getHeroCatalogueConfig().findIf(
        [&](const HeroCatalogueCfg& row) { return row.catalogue_id == catalogueId && row.level == level; });
}

std::vector<HeroCatalogue::Row> HeroCatalogue::getCatalogueList() const {
    return filtered(firstRows(), hasOpened);
}

std::optional<int> HeroCatalogue::hasPreCatalogueId(int catalogueId) const {
    return findOpenNeighbour(catalogueId, &HeroCatalogueCfg::pre_catalogue_id);
}

std::optional<int> HeroCatalogue::hasNextCatalogueId(int catalogueId) const {
    return findOpenNeighbour(catalogueId, &HeroCatalogueCfg::next_catalogue_id);
}

// A hero that has been levelled, or is set apart, does not count as material.
bool HeroCatalogue::canBeHandedIn(const Ref<HeroVo>& hero) {
    return hero->getLevel() == 1 && !hero->isSetApart();
}

// Takes the row of the present level, since that row holds the cost of the next. With a need of 3
// and three matching heroes, one of them at level 20, only two count and the answer is false.
bool HeroCatalogue::canUpgrade(const HeroCatalogueCfg& row) {
    const auto isMet = [](const HeroCatalogueCfg::HeroNeed& need) {
        const HeroList heroes = roster().getHeroListByTidStar(need.hero_tid, need.hero_star);
        return std::ranges::count_if(heroes, canBeHandedIn) >= need.num;
    };
    return row.next_level != 0 && isCostHeld(row.cost_item, Holdings::count) &&
           std::ranges::all_of(row.fixed_hero, isMet);
}

bool HeroCatalogue::isShowCatalogueRed() const {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_Catalogue)) return false;
    return std::ranges::any_of(getCatalogueList(), [this](Row first) {
        const int level = getCatalogueLevel(first->catalogue_id);
        // Level 0 uses the first row directly, which relies on the table listing each catalogue's
        // level 0 row before its others.
        const Row row = level == 0 ? first : getCatalogueData(first->catalogue_id, level);
        return row && canUpgrade(*row);
    });
}

const std::vector<HeroCatalogue::Row>& HeroCatalogue::firstRows() const {
    if (!_catalogueList) {
        std::vector<Row> rows;
        std::set<int> ids;
        // The insert succeeds only for an id not met before, so one row for each catalogue is
        // kept, in table order, before sorting.
        for (const Row row : ConfigManager::getHeroCatalogueConfig())
            if (ids.insert(row->catalogue_id).second) rows.push_back(row);
        _catalogueList = sortedBy(rows, [](Row row) { return std::tuple(row->sort, row->sort1, row->level); });
    }
    return *_catalogueList;
}

std::optional<int> HeroCatalogue::findOpenNeighbour(int catalogueId, int HeroCatalogueCfg::*link) const {
    // Bounded, in case the links run in a circle of closed catalogues.
    for (std::size_t hops = 0; hops < firstRows().size(); ++hops) {
        // Searches closed catalogues too, so that the walk can pass through them. With links 1 to
        // 2 to 3 and 2 closed, the first hop moves to 2, the second reads its link and returns 3.
        // A link of 0 ends the walk once no catalogue has that id.
        const Row* row = findIf(firstRows(), [&](Row first) { return first->catalogue_id == catalogueId; });
        if (!row) break;
        catalogueId = (**row).*link;
        if (const Row neighbour = getCatalogueData(catalogueId, 0); neighbour && hasOpened(neighbour))
            return catalogueId;
    }
    return std::nullopt;
}

// Needs the levels to be set; both callers see to that. A level's row stands for the whole
// catalogue, so lower levels are not added.
void HeroCatalogue::sumAttrs() {
    _attrs = {};
    for (const auto& [id, level] : *_catalogueInfoDic)
        if (const Row row = getCatalogueData(id, level)) _attrs.add(row->attribute_list);
}
