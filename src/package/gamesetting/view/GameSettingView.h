#pragma once

#include "core/mvc/BaseView.h"

/// The settings menu: account and resource version, the two pages, and the switch of account. Nothing opens it.
class GameSettingView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/setting.ui";
    using BaseView::BaseView;
    void active();
};
