#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/view/ActiveGlow.h"
#include "platform/qx/List.h"

struct PeachSwornChange;

/// Recasts a talent of a hero in the peach garden into another of its level.
class ChangeTalentView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/change_talent.ui";
    using BaseView::BaseView;
    void active(const ChangeTalentArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void select(int talentId);
    void showSelected();
    void confirm();
    void onHeroChanged(const PeachSwornChange& change);

    /// `skillId` is the talent that the hero has.
    ChangeTalentArgs _args;
    int _selected = 0;
    /// Under way.
    RequestAbout<int> _recast;
    Ref<List> _talents = find<List>("pgv_talentList");
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last});
    ActiveGlow _glow{find("img_frame.wt_light"), find("wt_talent.img_icon")};
};
