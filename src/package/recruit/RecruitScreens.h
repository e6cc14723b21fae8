#pragma once

#include "core/ui/Screen.h"
#include "package/recruit/RecruitProtocol.h"

/// Heroes to show, from a draw or from another feature.
struct RecruitAwardArgs {
    /// The pool that can be drawn from again.
    RecruitDefine::RecruitType type{};
    std::vector<RecruitedHero> heroList;
    // The rest is for `RecruitAwardView2`.
    /// What its closing page lists; with none, the screen closes after the last hero.
    std::vector<RecruitedHero> dataList;
    bool noStartEff = false;
};

SCREEN(RecruitView)
SCREEN(RecruitRuleView)
SCREEN(RecruitScoreView)
/// Takes a hero template.
SCREEN(HeroTipsView, int)
SCREEN(RecruitAwardView, RecruitAwardArgs)
SCREEN(RecruitAwardView2, RecruitAwardArgs)
SCREEN(RecruitHeroSuccView)
