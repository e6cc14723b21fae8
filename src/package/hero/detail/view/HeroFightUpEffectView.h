#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/GainFlight.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "platform/qx/Label.h"

/// Floats up for two seconds when fight power has risen. It takes no touches.
class HeroFightUpEffectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_fightup_effect.ui";
    using BaseView::BaseView;
    void active(const HeroFightUpArgs& args);

private:
    void deactive() override;
    void count(int step);

    HeroFightUpArgs _args;
    Ref<Widget> _fight = find("wt_fight");
    Ref<GainFlight> _attrs = makePart<GainFlight>(find("wt_attr"));
};
