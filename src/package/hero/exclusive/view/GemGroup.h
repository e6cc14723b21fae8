#pragma once

#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "platform/qx/Fwd.h"

// A combination of gems on the treasure's screens, "ui/gemGroup.ui": what it gives, and the kinds of gems of each type
// that it needs.

/// It is grey until the gems that are set now are enough for it. A group without a combination hides.
void showGemGroup(Widget& group, const EquipExclusiveVo& treasure, const EquipExclusiveVo::Combination* combination);
/// One that is still to be drawn: an attribute or, of the second group, a skill.
void showUnknownGemGroup(Widget& group, bool isSkill);
