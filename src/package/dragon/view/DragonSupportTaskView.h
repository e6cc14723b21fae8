#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/GainFlight.h"
#include "package/dragon/DragonScreens.h"
#include "platform/qx/List.h"

/// The tasks that unlock the dragon. Once the last award is taken, it leads to the dragon's page.
class DragonSupportTaskView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragonSupportTask.ui";
    using BaseView::BaseView;
    void active() { refresh(); }

private:
    void addAllGlobalEventHandler() override;
    void refresh();

    Ref<List> _tasks = find<List>("pgv_task");
};

/// A banner over the attributes that something has gained, for less than two seconds. It takes no touches.
class DragonUpAttrEffectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_fightup_effect.ui";
    using BaseView::BaseView;
    void active(const DragonUpAttrArgs& args);

private:
    void setUp() override;
    void deactive() override;

    Ref<Widget> _banner = find("wt_fight");
    Ref<GainFlight> _attrs = makePart<GainFlight>(find("wt_attr"));
};
