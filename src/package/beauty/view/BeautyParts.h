#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

class BeautyVo;

/// Fills "ui/beautyCard.ui" with her levels.
void showBeautyCard(Widget& card, const BeautyVo& beauty);
/// Shows the picture of her skill, and has a tap on it open the skill's tip. A level without a skill opens none.
void showBeautySkill(const Ref<Picturebox>& icon, int beautyId, int skillLevel);

/// A list of `ui/attrRow.ui`, and the note that stands in its place while there are none.
void showBeautyAttrs(List& list, const AttrValues& attrs, const Ref<Widget>& emptyNote = {});
