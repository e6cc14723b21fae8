#pragma once

#include "package/hero/model/vo/HeroVo.h"

/// A template shown at the top step and level of a star: `make<HeroDemoVo>(tid, 10)`.
class HeroDemoVo : public HeroVo {
public:
    explicit HeroDemoVo(int tid, std::optional<int> star = {}) { initWithTid(tid, star); }

    /// The star is at most the template's highest; without one it is the template's first.
    void initWithTid(int tid, std::optional<int> star = {});
    void initMaxAttr();
    void setTalentList(const std::vector<ServerHeroTalent>& talents) { updateTalents(talents); }
};
