#pragma once

#include "core/mvc/BaseView.h"
#include "platform/qx/Slider.h"

/// Chooses the speed of the whole game. Every change holds at once.
class GameSettingTimescaleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/setting_timescale.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void setSpeed(int speed);

    Ref<Slider> _slider = find<Slider>("slider_itemNum");
};
