#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/fashion/FashionScreens.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/view/SkillSkinPreview.h"
#include "platform/qx/List.h"

class SkillFashionVo;

/// The skill skins of a hero, of which one is shown: what it gives, how the skills look under it, and what can be done
/// with it.
class SkillFashionView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skill_fashion.ui";
    using BaseView::BaseView;
    void active(int heroTid);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override { _preview->clear(); }

    void select(int id);
    void onSkinsChanged();
    void redraw();
    void showAttrs();
    void showEffects();
    void showActions();
    void showTimeLeft();
    void openTopLevelTip();

    void getSkin();
    void levelUp();
    void resolve();

    int getWornId() const;
    /// Null for a skin that the player does not own.
    Ref<SkillFashionVo> getOwned() const;
    ConfigRow<SkillFashionCfg> getShown() const { return ConfigManager::getSkillFashionConfig(_selected); }

    int _heroTid = 0;
    std::vector<int> _skins;
    int _selected = 0;
    Ref<SkillSkinPreview> _preview = makePart<SkillSkinPreview>(find("wt_preview"));
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"));
};
