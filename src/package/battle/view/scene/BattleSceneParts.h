#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "package/battle/model/BattleDefine.h"
#include "platform/qx/Widget.h"

class BattleBuffVo;

// What the pieces of the battle scene have in common.

/// Tables write "0" for no action or effect.
inline bool namesSomething(std::string_view name) {
    return !name.empty() && name != "0";
}

inline std::string subActionOf(const std::string& name) {
    return namesSomething(name) ? name : SpineAnimationRo::ActionName::action;
}

/// A visible copy of a template, under the template's parent.
Ref<Widget> cloneBeside(const Widget& original, std::string name);
/// The animation of a buff, which starts after the buff's delay. One that does not loop removes itself.
Ref<SpineAnimationRo> addBuffMark(Node& layer, const BattleBuffVo& buff, Vec2 position, bool mirrored);
/// Fills a copy of a talk bubble, and fits its background to the text.
void fillTalkBubble(Widget& bubble, std::string_view text, Color color);
