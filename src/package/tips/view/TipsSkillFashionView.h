#pragma once

#include "core/mvc/BaseView.h"
#include "package/fashion/FashionTables.h"
#include "package/tips/TipsScreens.h"

class SpineAnimationRo;

/// A skill-skin item: its attributes, the effects of its levels, and a preview of each skill.
class TipsSkillFashionView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skill_fashion_tip.ui";
    using BaseView::BaseView;
    void active(const ItemTipsArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override { dropPreview(); }
    void showAttrs();
    void showLevelEffects();
    void renewPreview(int tab);
    void dropPreview();
    void play();
    void showPlayButton(bool visible);

    Ref<ItemVo> _itemVo;
    ConfigRow<SkillFashionCfg> _showCfg;
    Ref<SpineAnimationRo> _effRo;
};
