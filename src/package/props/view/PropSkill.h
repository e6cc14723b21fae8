#pragma once

#include "package/props/view/PropCell.h"

struct PropSkillOptions {
    /// Whether it answers taps.
    bool showTips = true;
    bool showLv = false;
    /// Runs on a tap in place of the skill's tip.
    Callback<> onTap;
    CellPlace place;
};

/// A skill's round icon. It fills the width of its placeholder.
class PropSkill : public PropCell {
public:
    static constexpr Size kSize{120, 120};

    /// For a skill without a row the placeholder stays empty.
    static PropSkill createHead(const Ref<Widget>& parent, int skillId, const PropSkillOptions& options = {});

private:
    using PropCell::PropCell;

    void createLv(std::optional<int> level);
};
