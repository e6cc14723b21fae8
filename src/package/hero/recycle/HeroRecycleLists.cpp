/*
 * Picks and sorts the heroes of the roster for each way of recycling. The lists are built anew
 * from roster() at each call. Most sort keys begin with isSetApart(), which puts the free heroes
 * first and the others last without removing them, so a caller that must not take those has to
 * filter, as getCheapOnes() does.
 */
#include "package/hero/recycle/HeroRecycleLists.h"

#include "base/Ranges.h"
#include "package/hero/Roster.h"

namespace {

constexpr int kFodderStar = 5, kLeastMaxStarOfFodder = 10;
constexpr int kFirstDearStar = 4, kSpareThreeStars = 10;

// Both ends are included: 7 to 9 gathers stars 7, 8 and 9, in that order.
HeroList ofStars(int lowest, int highest, CAMP camp = CAMP::Any) {
    HeroList heroes;
    for (int star = lowest; star <= highest; ++star) appendAll(heroes, roster().getHeroListByStarCamp(star, camp));
    return heroes;
}

/// `sortBy` that works out each key once: to see whether a hero is busy takes a look at eight line-ups.
template <class Key>
HeroList sortedOnce(const HeroList& heroes, Key keyOf) {
    auto keyed = mapped(heroes, [&](const Ref<HeroVo>& hero) { return std::pair(keyOf(*hero), hero); });
    // Only the key is compared, so the hero references never decide the order.
    sortBy(keyed, [](const auto& entry) -> const auto& { return entry.first; });
    return mapped(keyed, [](const auto& entry) { return entry.second; });
}

HeroList withoutTheLord(HeroList heroes) {
    std::erase_if(heroes, [](const Ref<HeroVo>& hero) { return hero->getTid() == HeroDefine::KING_HERO_TID; });
    return sortedOnce(heroes, [](const HeroVo& hero) { return std::pair(hero.isSetApart(), hero.getTid()); });
}

bool isOfHeaven(CAMP camp) {
    return camp == CAMP::GOD || camp == CAMP::DEVIL;
}

}  // namespace

HeroList HeroRecycleLists::getToResolve() {
    return withoutTheLord(ofStars(7, 9));
}

HeroList HeroRecycleLists::getToStarBack() {
    return withoutTheLord(ofStars(10, 13));
}

HeroList HeroRecycleLists::getToDisplace(CAMP camp) {
    return sortedOnce(ofStars(10, 13, camp), [](const HeroVo& hero) {
        // The negated id puts higher templates first: 300 sorts as -300, ahead of -200.
        return std::tuple(hero.isSetApart(), HeroDefine::getCampRank(hero.getCamp()), -hero.getTid());
    });
}

HeroList HeroRecycleLists::getFodderFor(const HeroVo& mainHero) {
    const bool wantsHeaven = isOfHeaven(mainHero.getCamp());
    HeroList heroes = filtered(ofStars(kFodderStar, kFodderStar), [&](const Ref<HeroVo>& hero) {
        const CAMP camp = hero->getCamp();
        // GOD and DEVIL heroes can serve each other. A main hero of any other camp takes fodder
        // from WU, WEI and SHU alike, not just from its own camp.
        const bool fits = wantsHeaven ? isOfHeaven(camp) : camp == CAMP::WU || camp == CAMP::WEI || camp == CAMP::SHU;
        return fits && hero->getMaxStar() >= kLeastMaxStarOfFodder && hero->getTid() != mainHero.getTid();
    });
    // This order ignores isSetApart(), so heroes set apart stand among the rest.
    sortBy(heroes, &HeroVo::getTid);
    return heroes;
}

HeroList HeroRecycleLists::getToSacrifice(CAMP camp) {
    const HeroList heroes = camp == CAMP::Any ? roster().getHeroList() : roster().getHeroListByCamp(camp);
    return sortedOnce(heroes, [](const HeroVo& hero) {
        // Star outranks level: a free hero of 2 stars at level 50 comes before one of 3 stars at
        // level 1.
        return std::tuple(hero.isSetApart(), hero.getStar(), hero.getLevel(), HeroDefine::getCampRank(hero.getCamp()),
                          hero.getTid());
    });
}

HeroList HeroRecycleLists::getCheapOnes(const HeroList& heroes) {
    // All three conditions must hold, so a hero of 4 stars or more is left out even when it is
    // free.
    return filtered(heroes, [](const Ref<HeroVo>& hero) {
        return hero->getStar() < kFirstDearStar && !hero->isSetApart() && !hero->isInSwornList();
    });
}

bool HeroRecycleLists::hasAnyForOneKey() {
    const auto countFree = [](int star, CAMP camp) {
        return std::ssize(roster().getHeroListByStarCampNotLock(star, camp));
    };
    // A single unlocked hero of 1 or 2 stars is enough. Those of 3 stars count for each camp tab
    // separately and only above the spare number: 11 in one tab suffice, 10 do not.
    return countFree(1, CAMP::Any) + countFree(2, CAMP::Any) > 0 ||
           findIf(HeroDefine::kCampTabs, [&](CAMP camp) { return countFree(3, camp) > kSpareThreeStars; });
}
