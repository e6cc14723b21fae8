/*
 * Builds the two lists of choosable heroes from the roster and the hall's present seats. The
 * hall's list is the roster less certain templates, while the garden's list starts from the seated
 * heroes. Both end in ofCamp, which filters by camp and then sorts.
 */
#include "package/swornhall/model/SwornCandidates.h"

#include "base/Ranges.h"
#include "package/formation/model/TeamRules.h"
#include "package/hero/Roster.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

HeroList getSeated() {
    HeroList heroes;
    for (const auto& [number, seat] : hall().getSwornList())
        if (const Ref<HeroVo> hero = findHero(seat.id)) heroes.push_back(hero);
    return heroes;
}

HeroList ofCamp(HeroList heroes, CAMP camp) {
    if (camp != CAMP::Any) std::erase_if(heroes, [camp](const auto& hero) { return hero->getCamp() != camp; });
    TeamRules::sortStrongestFirst(heroes);
    return heroes;
}

}  // namespace

HeroList SwornCandidates::forHall(CAMP camp) {
    // Exclusion goes by template id, so a leader of template 12 bars each other copy of 12 too.
    // The king's template is barred from the start.
    std::set<int> taken{HeroDefine::KING_HERO_TID};
    for (const HeroId& leader : hall().getLeaderList())
        if (const Ref<HeroVo> hero = findHero(leader)) taken.insert(hero->getTid());
    for (const Ref<HeroVo>& hero : getSeated()) taken.insert(hero->getTid());
    return ofCamp(roster().getHeroListExclTidList(taken), camp);
}

HeroList SwornCandidates::forGarden(CAMP camp) {
    return ofCamp(filtered(getSeated(), [](const auto& hero) { return !hero->isPeachSwornHero(); }), camp);
}
