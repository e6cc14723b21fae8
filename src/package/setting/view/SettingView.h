#pragma once

#include "core/mvc/BaseView.h"
#include "platform/qx/Checkbox.h"

/// The sound switches, and the ways to gift codes, feedback, another account and out of the game.
class SettingView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/system_set.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;

    Ref<Checkbox> _music = find<Checkbox>("cb1"), _effects = find<Checkbox>("cb2"), _voices = find<Checkbox>("cb3");
};
