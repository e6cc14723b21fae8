/*
 * Declares a dialog that holds two lists of hero ids, the fallen and the selected ones, next to
 * its list widget; the price has no field and comes from a const method instead.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/dup/expedition/DupExpeditionScreens.h"
#include "platform/qx/List.h"

/// Brings heroes that fell on the expedition back, for diamonds.
class ExpeditionReViveView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/expeditionRevive.ui";
    using BaseView::BaseView;
    void active(const ExpeditionReviveArgs& args);

private:
    void bindAllEvents() override;
    void showTab(int tab);
    void fillHero(Widget& cell, const Ref<HeroVo>& hero);
    void toggle(const HeroId& id);
    Amount getPrice() const;
    void showPrice();
    void revive();

    std::vector<HeroId> _fallen, _selected;
    Ref<List> _heroes = find<List>("pgv_heroes");
};
