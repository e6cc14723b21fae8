/*
 * Keeps both sides of hero lending in step with the server: the one hero that the player lends,
 * and a map by id of those that friends lend. A full report empties the map and then takes the
 * same path as a partial change. The getters build new lists from the map, so a caller may reorder
 * them freely.
 */
#include "package/dup/model/vo/DupSupport.h"

#include "base/Ranges.h"
#include "package/common/KnownRows.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"

void DispatchHeroVo::parseServerData(const std::vector<ServerDispatchHero>& list) {
    *this = {};
    // The reset has already run, so an empty list leaves the id "0".
    if (list.empty()) return;
    // One without a row is lent all the same, but not shown.
    const std::vector<ServerDispatchHero> known = knownHeroes(list, &ServerDispatchHero::tid);
    const ServerDispatchHero& hero = known.empty() ? list.front() : known.front();
    // The skin comes from the player's own roster, and is 0 when the hero is not found there.
    const Ref<HeroVo> own = findHero(hero.id);
    *this = {hero.id, hero.tid, hero.level, hero.star, hero.fight, own ? own->getFashionId() : 0};
}

void DupSupport::parseSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                  const std::vector<ServerLentHero>& supports) {
    updateDispatch(dispatched);
    _supportInfo.clear();
    updateSupportInfo(supports, {});
}

void DupSupport::updateSupportInfo(const std::vector<ServerLentHero>& changed, const std::vector<SupportId>& removed) {
    // Additions go first, so an id in both lists ends up removed.
    for (const ServerLentHero& entry : changed) _supportInfo.insert_or_assign(entry.id, SupportFriendVo(entry));
    for (const SupportId& id : removed) _supportInfo.erase(id);
}

std::vector<SupportFriendVo> DupSupport::getSortedSupports() const {
    std::vector<SupportFriendVo> supports = filtered(valuesOf(_supportInfo), &SupportFriendVo::isKnown);
    sortByDescending(supports, [](const SupportFriendVo& support) {
        // True ranks above false, which puts the taken ones first; the template only settles equal
        // fight power.
        return std::tuple(support.isChoose(), support.getFight(), support.getTid());
    });
    return supports;
}

std::vector<SupportFriendVo> DupSupport::getChosenSupports() const {
    return filtered(valuesOf(_supportInfo), &SupportFriendVo::isChoose);
}
