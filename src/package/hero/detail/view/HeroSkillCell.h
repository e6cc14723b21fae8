#pragma once

#include "package/hero/model/vo/HeroSkillVo.h"
#include "platform/qx/Fwd.h"

/// Fills a copy of "ui/hero_skill_cell.ui" with a skill of the hero: grey until it is unlocked, and marked once a skill
/// skin has awakened it. A tap opens its tip.
void fillHeroSkill(Widget& cell, const Ref<HeroVo>& hero, const Ref<HeroSkillVo>& skill);
