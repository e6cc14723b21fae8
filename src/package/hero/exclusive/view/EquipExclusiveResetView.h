#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/hero/exclusive/HeroExclusiveScreens.h"

class EquipExclusiveVo;
struct HeroRefill;

/// Draws new combinations for a treasure. What was drawn waits beside the present ones until it is saved or drawn
/// again, and one of the two can be locked, for a higher price.
class EquipExclusiveResetView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/exclusivereset.ui";
    using BaseView::BaseView;
    void active(const Ref<HeroVo>& hero);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void onHeroRefilled(const HeroRefill& refill);
    void redraw();
    void showNewGroups();
    void showPrice();
    void toggleLock(int slot);
    void recast(const qx::WidgetEventArgs& tap);

    const EquipExclusiveVo& treasure() const;

    Ref<HeroVo> _hero;
    /// From 1; 0 for none.
    int _lockedSlot = 0;
    RequestMark _recasting{*this};
    std::vector<Ref<Widget>> _groups = find("wt_curGroup")->findNumbered("wt_attrNode");
    std::vector<Ref<Widget>> _newGroups = find("wt_newGroup")->findNumbered("wt_attrNode");
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last});
};
