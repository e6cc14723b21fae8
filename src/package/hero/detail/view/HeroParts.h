#pragma once

#include <functional>

#include "package/hero/model/vo/HeroSkillVo.h"
#include "platform/qx/Fwd.h"

/// Fills the bar "spb_step" of the panel with the steps that the hero has taken, of those he can take.
void showHeroSteps(const Widget& panel, const HeroVo& hero);

/// Fills a copy of "ui/hero_skill_cell.ui" with a skill of the hero: grey until it is unlocked, and marked once a skill
/// skin has awakened it. A tap opens its tip.
void fillHeroSkill(Widget& cell, const Ref<HeroVo>& hero, const Ref<HeroSkillVo>& skill);

// Parts of a hero's card.

/// Fills a copy of "ui/heroInfoHeader.ui".
void showHeroHeader(const Widget& header, const HeroVo& hero, Amount fight,
                    const std::function<std::string(int attr)>& valueText);
/// Fills "wt_skill1" and so on.
void showHeroSkills(const Widget& section, const Ref<HeroVo>& hero);
/// Fills "wt_talent1" and so on, without gaps. "lab_empty_talent" shows when there are none.
void showHeroTalents(const Widget& section, const HeroVo& hero);
