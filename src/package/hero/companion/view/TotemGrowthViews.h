#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/hero/companion/HeroCompanionScreens.h"

/// A totem with its attributes and effects, and what its wearer can do with it.
class TotemDetailView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/totem_detail.ui";
    using BaseView::BaseView;
    void active(const TotemDetailArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void takeOff();
    void change();

    Ref<TotemVo> _totem;
    bool _isSwornStage = false;
};

/// Raises a totem by a level or, at the end of its levels, by a step.
class TotemUpView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/totem_levup.ui";
    using BaseView::BaseView;
    void active(const Ref<TotemVo>& totem);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void showLevelPage(const Widget& page) const;
    void showStepPage(const Widget& page) const;

    Ref<TotemVo> _totem;
    Ref<CostSlot> _cost;
};
