#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/TabStrip.h"
#include "package/common/ViewPart.h"

class SpineAnimationRo;
struct SkillFashionCfg;

/// How the skills look under a skill skin: a tab for each, whose animation plays once and then waits for a press. It
/// lives on "ui/skillSkinPreview.ui".
class SkillSkinPreview : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// Begins with the first tab.
    void show(ConfigRow<SkillFashionCfg> skin);
    /// Goes back to the first tab, which starts again only if another was chosen.
    void chooseFirst() { _tabs->choose(0); }
    void clear();

private:
    void renew();
    void play();
    void showPlayButton(bool visible);

    ConfigRow<SkillFashionCfg> _skin;
    Ref<TabStrip> _tabs;
    Ref<SpineAnimationRo> _animation;
};
