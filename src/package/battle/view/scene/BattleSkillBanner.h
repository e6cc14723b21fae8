#pragma once

#include "platform/qx/Widget.h"

class SpineAnimationRo;

/// The ribbon that names a skill as it is cast.
class BattleSkillBanner {
public:
    explicit BattleSkillBanner(Ref<Widget> tip) : _tip(std::move(tip)) {}

    /// An empty icon is none.
    void show(std::string_view skillName, std::string_view icon, bool isLeftSide);
    /// Hides it and lets its textures go.
    void clear();

private:
    Ref<Widget> _tip;
    Ref<SpineAnimationRo> _ribbon;
};
