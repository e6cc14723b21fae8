/*
 * Combines stateless lookups in the config tables, which are static and need no instance, with
 * three independent sets of ticks that last until reset.
 */
#pragma once

#include <set>

#include "core/config/ConfigTable.h"
#include "package/hero/model/HeroDefine.h"

struct HeroBackCfg;
struct HeroDisplaceCfg;
struct HeroResolveCfg;

/// The terms of giving heroes up, and the boxes ticked in the one-key resolve dialogs.
class HeroRecycling {
public:
    // Assigning a fresh object brings back the initial ticks below instead of leaving the sets
    // empty.
    void reset() { *this = {}; }

    static ConfigRow<HeroResolveCfg> getResolveCfg(CAMP camp, int star);
    static ConfigRow<HeroDisplaceCfg> getDisplaceCfg(CAMP camp, int star);
    static ConfigRow<HeroBackCfg> getHeroBackCfg(CAMP camp, int star);

    // The getters give references to the live sets, so copy a set before unticking its entries in
    // a loop over it.
    const std::set<int>& getFuShiResolveSelectQuality() const { return _fushiResolveQuality; }
    const std::set<int>& getFuShiResolveSelectType() const { return _fushiResolveType; }
    const std::set<int>& getViceHeroResolveSelectQuality() const { return _viceHeroResolveQuality; }
    void setFuShiResolveSelectQuality(int quality, bool selected);
    void setFuShiResolveSelectType(int type, bool selected);
    void setViceHeroResolveSelectQuality(int quality, bool selected);

private:
    std::set<int> _fushiResolveQuality{1}, _fushiResolveType, _viceHeroResolveQuality{2};
};
