#pragma once

#include <set>

#include "core/config/ConfigTable.h"
#include "package/hero/model/HeroDefine.h"

struct HeroStarCfg;

/// A fusion recipe: one hero of a template and star, and the materials that take it to the next star.
struct HeroFuseEntry {
    int hero_id = 0, star = 0, next_star = 0;
    CAMP camp_type{};
    /// Has `fixed_hero` and `other_hero`.
    ConfigRow<HeroStarCfg> materials;
};
using HeroFuseEntries = std::vector<HeroFuseEntry>;

/// The fusion recipes, and which of them the roster can complete.
class HeroFusion {
public:
    struct Progress {
        int needed = 0, available = 0;
        bool isComplete() const { return needed <= available; }
        bool operator==(const Progress&) const = default;
    };
    struct Sorted {
        /// Begins with the completable ones.
        HeroFuseEntries all;
        HeroFuseEntries completable;
    };

    void reset() { _heroFuseList.reset(); }

    /// Without heroes that are not yet released.
    HeroFuseEntries getFuseListByCamp(CAMP camp) const;
    std::optional<HeroFuseEntry> getFuseCfgByHeroId(int heroTid, int nextStar) const;
    static ConfigRow<HeroStarCfg> getFuseResInfo(int heroTid, int star);

    /// Locked and busy heroes count; no hero fills two places.
    Progress getHeroFuseNum(const HeroFuseEntry& entry) const;
    Sorted getFuseHeroBySort(HeroFuseEntries entries) const;
    /// The camps of the entries, whose tabs get a dot.
    static std::set<CAMP> updateRedDocState(const HeroFuseEntries& entries);
    bool checkFuseRedDoc() const;

private:
    const HeroFuseEntries& entries() const;

    mutable std::optional<HeroFuseEntries> _heroFuseList;
};
