/*
 * Turns the server's adventure message into a local copy that can be searched by id or type. The
 * constructor copies the fields, wraps each cell in a shared object and sorts the kill awards; the
 * getters then search those lists. The award order depends on the states, so code that changes a
 * state must sort again.
 */
#include "package/adventure/model/AdventureInfoVo.h"

#include "base/Ranges.h"
#include "package/adventure/AdventureProtocol.h"

using namespace AdventureDefine;

void AdventureGridInfoVo::update(const AdventureGrid& grid) {
    _grid = grid;
    // Cleared first, so that a parameter the new cell lacks reads as absent. If a type comes
    // twice, the later value wins.
    _params.clear();
    for (const TypeValue& param : grid.event_param_list) _params[EventParamKey{param.type}] = param.value;
}

std::optional<Amount> AdventureGridInfoVo::getEventParamValueByKey(EventParamKey key) const {
    const Amount* value = findValue(_params, key);
    return value ? std::optional(*value) : std::nullopt;
}

AdventureInfoVo::AdventureInfoVo(const SC_ADVENTURE_INFO& info)
    : floor(info.floor),
      resetTime(info.resetTime),
      killNum(info.killNum),
      chooseHeroId(info.chooseHeroId),
      skipState(info.skipState),
      gridList(mapped(info.grids, [](const AdventureGrid& grid) { return make<AdventureGridInfoVo>(grid); })),
      blessings(info.blessings),
      heroList(info.heroes),
      targetAwardList(info.targetAwards) {
    sortTargetAwards();
}

Ref<AdventureGridInfoVo> AdventureInfoVo::getGridInfoVo(int gridId) const {
    const auto* grid = findBy(gridList, &AdventureGridInfoVo::getGridId, gridId);
    return grid ? *grid : nullptr;
}

const AdventureHeroInfoVo* AdventureInfoVo::getHeroInfoVo(const HeroId& id) const {
    return findBy(heroList, &AdventureHeroInfoVo::id, id);
}

const AdventureBlessingInfoVo* AdventureInfoVo::getBlessingInfoVo(BlessingType type) const {
    return findBy(blessings, &AdventureBlessingInfoVo::type, type);
}

void AdventureInfoVo::sortTargetAwards() {
    sortBy(targetAwardList, [](const ServerAwardState& award) { return std::pair(award.state, award.index); });
}

// With awards at 10, 20 and 30 and 12 kills this gives 20; with 30 kills no index is greater, so
// it gives 30.
int AdventureInfoVo::getCurMaxKillNum() const {
    const auto* next = findIf(targetAwardList, [this](const auto& award) { return award.index > killNum; });
    return next ? next->index : getMaxKillNum();
}

// The list is ordered by state before index, so its last entry need not be the highest. Without
// awards the result is 0.
int AdventureInfoVo::getMaxKillNum() const {
    int most = 0;
    for (const ServerAwardState& award : targetAwardList) most = std::max(most, award.index);
    return most;
}
