/*
 * Keeps the player's roster in step with the server's packets and answers queries on it. Packets
 * pass through knownHeroes, then each remaining entry is parsed under its own guard, so one bad
 * entry does not stop the rest. The list queries share heroesWhere, which builds a new list and
 * leaves the roster untouched. The bag order and the red dot also read the line-up from the
 * formation model.
 */
#include "package/hero/model/HeroModel.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/common/KnownRows.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroBagModel.h"

namespace {

template <class Test>
HeroList heroesWhere(const HeroList& heroes, Test test) {
    return filtered(heroes, [&](const Ref<HeroVo>& hero) { return test(*hero); });
}

/// Heroes lent by other players do not count.
std::vector<HeroId> ownMainLineUp() {
    // Stays empty when there is no main line-up, and sortFuncInHeroBag then orders by the
    // remaining keys alone.
    std::vector<HeroId> ids;
    if (const Ref<FormationVo> lineUp = FormationController::get().getModel().getFormationByType(Formation_Type::Main))
        for (const FormationEntry& entry : lineUp->getList())
            if (entry.player_id == KingData::get().getPlayerId()) ids.push_back(entry.hero_id);
    return ids;
}

}  // namespace

// The order matters: listeners of the event find an empty roster and the default capacity, and the
// new heroes come in only afterwards. A capacity set before this call is lost, so setHeroCap has
// to follow it.
void HeroModel::replaceHeroes(const std::vector<ServerHero>& entries) {
    _heroes.clear();
    _heroCap = kDefaultCap;
    fireGlobalEvent(Event::HERO_ROSTER_RESET);
    addHeroes(entries);
}

HeroModel::HeroIds HeroModel::addHeroes(const std::vector<ServerHero>& entries) {
    HeroIds added;
    // An id is given back only if its entry was parsed without failing, so the result can be
    // shorter than the packet.
    for (const ServerHero& entry : knownHeroes(entries, &ServerHero::hero_tid))
        if (guard([&] { addHero(entry); })) added.push_back(entry.id);
    return added;
}

void HeroModel::addHero(const ServerHero& entry) {
    // Checked before fill, so that no record is created under an empty id.
    require(entry.id, "a hero of template {} has no id", entry.hero_tid);
    _heroes.fill(entry.id, [&](HeroVo& hero) { hero.parseServerData(entry); });
}

void HeroModel::updateHeroes(const std::vector<ServerHero>& entries) {
    // Looks the record up instead of using fill, which would create one for an unknown id. The
    // object stays the same, so whoever holds its Ref sees the new values.
    for (const ServerHero& entry : knownHeroes(entries, &ServerHero::hero_tid))
        if (const Ref<HeroVo> hero = getHeroById(entry.id)) guard([&] { hero->parseServerData(entry); });
}

void HeroModel::removeHeroes(const HeroIds& ids) {
    for (const HeroId& id : ids) _heroes.remove(id);
}

HeroList HeroModel::getHeroList() const {
    return heroesWhere(getAllHeroes(), [](const HeroVo& hero) { return !hero.getIsOnlyDogFood(); });
}

HeroList HeroModel::getHeroListByCamp(CAMP camp) const {
    return heroesWhere(getAllHeroes(), [camp](const HeroVo& hero) { return hero.getCamp() == camp; });
}

HeroList HeroModel::getHeroVoListByTid(int tid) const {
    return heroesWhere(getAllHeroes(), [tid](const HeroVo& hero) { return hero.getTid() == tid; });
}

HeroList HeroModel::getHeroListByBeyondStar(int star) const {
    return heroesWhere(getAllHeroes(), [star](const HeroVo& hero) { return hero.getStar() >= star; });
}

HeroList HeroModel::getHeroListByTidStar(int tid, int star, const HeroIds& excluded) const {
    return heroesWhere(getAllHeroes(), [&](const HeroVo& hero) {
        return hero.getTid() == tid && hero.getStar() == star && !contains(excluded, hero.getId());
    });
}

HeroList HeroModel::getHeroListByStarCamp(int star, CAMP camp, const HeroIds& excluded) const {
    return heroesWhere(getAllHeroes(), [&](const HeroVo& hero) {
        // The star must match exactly, unlike in getHeroListByBeyondStar.
        return hero.getStar() == star && (camp == CAMP::Any || hero.getCamp() == camp) &&
               !contains(excluded, hero.getId());
    });
}

HeroList HeroModel::getHeroListByStarCampNotLock(int star, CAMP camp, const HeroIds& excluded) const {
    // Narrows the result of getHeroListByStarCamp, so its rules for CAMP::Any and the excluded ids
    // hold here too.
    return heroesWhere(getHeroListByStarCamp(star, camp, excluded), std::not_fn(&HeroVo::isSetApart));
}

HeroList HeroModel::getHeroListExclCamp(const std::set<CAMP>& excluded, int lowestStar, int highestStar) const {
    HeroList heroes = heroesWhere(getAllHeroes(), [&](const HeroVo& hero) {
        return !excluded.contains(hero.getCamp()) && hero.getStar() >= lowestStar && hero.getStar() <= highestStar;
    });
    // Star and template are negated to put the highest first, while the camp rank ascends.
    sortBy(heroes, [](const Ref<HeroVo>& hero) {
        return std::tuple(-hero->getStar(), HeroDefine::getCampRank(hero->getCamp()), -hero->getTid());
    });
    // Has to be stable and to come after the sort, to keep the sorted order within both groups.
    // With a locked hero of star 6 and free ones of stars 5 and 4, the sort gives 6, 5, 4 and this
    // step 5, 4, 6.
    std::stable_partition(heroes.begin(), heroes.end(), [](const Ref<HeroVo>& hero) { return !hero->isSetApart(); });
    return heroes;
}

HeroList HeroModel::getHeroListExclTidList(const std::set<int>& excluded) const {
    return heroesWhere(getAllHeroes(), [&](const HeroVo& hero) { return !excluded.contains(hero.getTid()); });
}

bool HeroModel::hasHeroByTid(int tid) const {
    return findBy(getAllHeroes(), &HeroVo::getTid, tid) != nullptr;
}

bool HeroModel::getHeroStarIsAchieve(int tid, int star) const {
    // One hero must meet both conditions: a star 4 hero of this template and a star 6 hero of
    // another do not achieve star 5.
    return std::ranges::any_of(
        getAllHeroes(), [&](const Ref<HeroVo>& hero) { return hero->getTid() == tid && hero->getStar() >= star; });
}

void HeroModel::sortFuncInHeroBag(HeroList& heroes) const {
    // Collected once before the sort, since the key is computed from it for every hero.
    const std::vector<HeroId> lineUp = ownMainLineUp();
    sortBy(heroes, [&](const Ref<HeroVo>& hero) {
        // False sorts before true, hence the negation: a star 4 hero in the line-up precedes a
        // star 9 hero outside it. At equal stars, level 100 gives -100 and so precedes level 80.
        return std::tuple(!contains(lineUp, hero->getId()), -hero->getStar(), -hero->getLevel(),
                          HeroDefine::getCampRank(hero->getCamp()), -hero->getTid());
    });
}

bool HeroModel::checkIsShowMainUIRed() const {
    const HeroList lineUp = FormationController::get().getModel().getHeroVoListByFormationType();
    return std::ranges::any_of(lineUp,
                               [](const Ref<HeroVo>& hero) { return HeroRedDots::checkIsShowHeroBagRed(*hero); }) ||
           HeroBagController::get().getModel().getHolies().checkIsShowHolyRed();
}
