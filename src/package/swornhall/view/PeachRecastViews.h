#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/swornhall/SwornHallScreens.h"

/// Recasts a gem of a bound hero. The result waits beside the present gem until it is saved or recast again.
class PeachHeroRefrshEquipView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/sworn_reset_gem.ui";
    using BaseView::BaseView;
    void active(const PeachHeroRefrshEquipArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();

    PeachHeroRefrshEquipArgs _args;
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last});
    RequestMark _recast{*this};
};

/// Recasts a rune of a bound hero: its skills are drawn anew, and its attributes stay.
class SwornRuneResetView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_reset.ui";
    using BaseView::BaseView;
    void active(const SwornRuneResetArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();

    SwornRuneResetArgs _args;
    /// The second entry of the price is paid in coins, whatever its item.
    int _coinTid = 0;
    Ref<CostSlot> _cost;
    RequestMark _recast{*this};
};
