#pragma once

#include <map>
#include <vector>

#include "base/Ref.h"
#include "package/hero/model/HeroDefine.h"

class HeroHolyVo;
struct ServerHoly;

/// The holy of each camp, with its red dots.
class HeroHolies {
public:
    /// Whether the player's level opens them.
    static bool isOpen();

    void initHolyInfo() { _holyList.clear(); }
    /// Each entry replaces its camp's record with a new one.
    void updateHolyInfo(const std::vector<ServerHoly>& entries);
    Ref<HeroHolyVo> getHolyVo(CAMP camp) const;

    bool checkIsCanHolyUnlock(CAMP camp) const;
    bool checkIsCanHolyUpLv(CAMP camp) const;
    bool checkIsCanHolyUpStep(CAMP camp) const;
    bool checkIsShowHolyRedByCamp(CAMP camp) const;
    bool checkIsShowHolyRed() const;

private:
    /// Null too while the player is too low for the page.
    Ref<HeroHolyVo> reachableHoly(CAMP camp) const;

    std::map<CAMP, Ref<HeroHolyVo>> _holyList;
};
