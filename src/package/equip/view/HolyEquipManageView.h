/*
 * Declares a screen that is opened with a hero's id alone; `redraw` derives the hero and the
 * loadouts from it, at first and after each update event.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/HeldItem.h"
#include "package/common/Holdings.h"
#include "package/equip/EquipScreens.h"

class HolyEquipManagerVo;

/// A hero's holy equipment beside the player's loadouts: each can be filled, renamed and put on the hero.
class HolyEquipManageView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_manage.ui";
    using BaseView::BaseView;
    void active(const HeroId& heroId);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();

    void showHero();
    void saveWorn() const;
    void takeOffAll() const;

    void showPlans();
    void fillPlan(Widget& row, const HolyEquipManagerVo& plan);
    void showWearer(const Widget& row, const HolyEquipManagerVo& plan);
    void usePlan(int planId) const;
    void fillLocked(Widget& row, int number);

    HeroId _heroId;
    // Set by `redraw`, and not null while the view stays open.
    Ref<HeroVo> _hero;
    // Initialized during construction, so the layout's widgets must be there once the base
    // constructor is done.
    Ref<CostSlot> _diamonds = createHeldItem(find("wt_diamonds"), Holdings::kDiamondTid);
};
