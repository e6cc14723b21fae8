#pragma once

#include <vector>

#include "core/base/EventDispatcher.h"

/// Skins arrived or changed.
EVENT(Fashion_Data_Update)
/// Skill skins arrived or changed. Names the hero templates of an update; a full list names none.
EVENT(SkillFashion_Data_Update, std::vector<int>)
/// A hero template wears another skill skin.
EVENT(Hero_Change_SkillFashion, int)
EVENT(Fashion_UpLevel_Red)
EVENT(SkillFashion_UpLevel_Red)
