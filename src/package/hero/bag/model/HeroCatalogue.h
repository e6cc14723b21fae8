#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/AttrMap.h"

struct HeroCatalogueCfg;
struct ServerCatalogueLevel;

/// The god-hero catalogue: sets of heroes that are handed in, level by level, for attributes of every hero.
class HeroCatalogue {
public:
    using Row = ConfigRow<HeroCatalogueCfg>;

    void reset();

    /// Fires `HERO_CATALOGUE_INFO`.
    void parseGodHeroCatalogueInfo(const std::vector<ServerCatalogueLevel>& levels);
    /// Fires `HERO_CATALOGUE_UPGRADE`; does nothing before the levels have arrived.
    void parseUpgradeGodHeroCatalogue(int catalogueId, int level);

    int getCatalogueLevel(int catalogueId) const;
    static Row getCatalogueData(int catalogueId, int level);
    /// The first row of each catalogue that has opened, in display order.
    std::vector<Row> getCatalogueList() const;
    /// The nearest neighbour that has opened.
    std::optional<int> hasPreCatalogueId(int catalogueId) const;
    std::optional<int> hasNextCatalogueId(int catalogueId) const;
    /// Whether the heroes and items for the next level are there; false at the top.
    static bool canUpgrade(const HeroCatalogueCfg& row);
    /// Whether a hero may go as material without being asked for by name.
    static bool canBeHandedIn(const Ref<HeroVo>& hero);
    bool isShowCatalogueRed() const;
    const AttrMap& getCatalogueAttrList() const { return _attrs; }

private:
    const std::vector<Row>& firstRows() const;
    std::optional<int> findOpenNeighbour(int catalogueId, int HeroCatalogueCfg::*link) const;
    void sumAttrs();

    std::optional<std::map<int, int>> _catalogueInfoDic;
    AttrMap _attrs;
    mutable std::optional<std::vector<Row>> _catalogueList;
};
