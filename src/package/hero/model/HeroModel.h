#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseModel.h"
#include "package/hero/model/vo/HeroVo.h"

class HeroHolyVo;
class TotemVo;

/// The player's heroes.
class HeroModel : public BaseModel {
public:
    bool hasHeroByTid(int /*tid*/) const { return notBuilt<bool>("hero"); }
    Ref<HeroVo> getHeroById(const HeroId&) const { return notBuilt<Ref<HeroVo>>("hero"); }
    HeroList getHeroList() const { return notBuilt<HeroList>("hero"); }
    void sortFuncInHeroBag(HeroList&) const { notBuilt("hero"); }
    HeroList getHeroListByTidStar(int /*tid*/, int /*star*/) const { return notBuilt<HeroList>("hero"); }
    HeroList getHeroListByStarCamp(int /*star*/, CAMP) const { return notBuilt<HeroList>("hero"); }
    bool isHandbookHas(int /*tid*/) const { return notBuilt<bool>("hero"); }
    bool isCollectAwardGeted(int /*tid*/) const { return notBuilt<bool>("hero"); }
    bool getHasShowRedDot(const HeroId&, HeroDefine::RED_DOT_TYPE) const { return notBuilt<bool>("hero"); }
    Ref<HeroHolyVo> getHolyVo(CAMP) const { return notBuilt<Ref<HeroHolyVo>>("hero"); }
    AttrMap getCatalogueAttrList() const { return notBuilt<AttrMap>("hero"); }
    std::vector<int> getUsingHeroTidList() const { return notBuilt<std::vector<int>>("hero"); }
    bool hasFressTimes() const { return notBuilt<bool>("hero"); }
    bool isShowStoneLotteryRedDod() const { return notBuilt<bool>("hero"); }
    bool getStoneIsNotShowRed(const HeroId&, int /*slotId*/) const { return notBuilt<bool>("hero"); }
    bool isHeroCanEquipTotem(const HeroVo&) const { return notBuilt<bool>("hero"); }
    Ref<TotemVo> getHeroTotem(const HeroId&) const { return notBuilt<Ref<TotemVo>>("hero"); }
    AttrMap getDragonDestinyAttr() const { return notBuilt<AttrMap>("hero"); }
};
