#pragma once

#include "core/mvc/BaseView.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/view/SkillSkinPreview.h"
#include "package/tips/TipsScreens.h"

/// A skill-skin item: its attributes, the effects of its levels, and a preview of each skill.
class TipsSkillFashionView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skill_fashion_tip.ui";
    using BaseView::BaseView;
    void active(const ItemTipsArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override { _preview->clear(); }
    void showAttrs();
    void showLevelEffects();

    Ref<ItemVo> _itemVo;
    ConfigRow<SkillFashionCfg> _showCfg;
    Ref<SkillSkinPreview> _preview = makePart<SkillSkinPreview>(find("wt_preview"));
};
