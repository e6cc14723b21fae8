#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/OwnedRecords.h"
#include "package/hero/model/vo/HeroVo.h"

/// The player's heroes as the server last reported them. Lists are in the order of arrival unless they say otherwise.
/// The controller announces the changes of the roster.
class HeroModel : public BaseModel {
public:
    using HeroIds = std::vector<HeroId>;
    static constexpr int kDefaultCap = 100;

    // An entry that cannot be read is reported and skipped.
    /// Also resets the capacity. Fires `HERO_ROSTER_RESET` first.
    void replaceHeroes(const std::vector<ServerHero>& entries);
    /// A known id refills its record. Gives the ids that were taken in.
    HeroIds addHeroes(const std::vector<ServerHero>& entries);
    /// Refills records in place; an unknown id is ignored.
    void updateHeroes(const std::vector<ServerHero>& entries);
    void removeHeroes(const HeroIds& ids);

    void setHeroCap(int capacity) { _heroCap = capacity; }
    int getHeroCap() const { return _heroCap; }
    int getHeroCount() const { return static_cast<int>(getAllHeroes().size()); }
    /// Negative when the roster is over its capacity.
    int getUnoccupiedNum() const { return _heroCap - getHeroCount(); }
    /// Whether that many more would not fit.
    bool isHeroFull(int more = 1) const { return more > getUnoccupiedNum(); }

    Ref<HeroVo> getHeroById(const HeroId& id) const { return _heroes.find(id); }
    const HeroList& getAllHeroes() const { return _heroes.list(); }
    /// Without the heroes that only serve as material.
    HeroList getHeroList() const;
    HeroList getHeroListByCamp(CAMP camp) const;
    HeroList getHeroVoListByTid(int tid) const;
    /// Of that star or more.
    HeroList getHeroListByBeyondStar(int star) const;
    HeroList getHeroListByTidStar(int tid, int star, const HeroIds& excluded = {}) const;
    /// `CAMP::Any` matches every camp.
    HeroList getHeroListByStarCamp(int star, CAMP camp, const HeroIds& excluded = {}) const;
    /// Only heroes that are neither locked nor busy.
    HeroList getHeroListByStarCampNotLock(int star, CAMP camp, const HeroIds& excluded = {}) const;
    /// Free heroes before locked and busy ones; then by star, camp and template.
    HeroList getHeroListExclCamp(const std::set<CAMP>& excluded, int lowestStar, int highestStar) const;
    HeroList getHeroListExclTidList(const std::set<int>& excluded) const;
    bool hasHeroByTid(int tid) const;
    bool getHeroStarIsAchieve(int tid, int star) const;
    /// The main line-up first; then by star, level, camp and template.
    void sortFuncInHeroBag(HeroList& heroes) const;

    /// The dot of the main screen's hero button.
    bool checkIsShowMainUIRed() const;

private:
    void addHero(const ServerHero& entry);

    OwnedRecords<HeroId, HeroVo> _heroes;
    int _heroCap = kDefaultCap;
};
