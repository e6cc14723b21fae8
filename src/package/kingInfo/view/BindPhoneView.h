#pragma once

#include "core/mvc/BaseView.h"
#include "package/kingInfo/KingInfoScreens.h"

/// Shows and claims the gift for binding a phone number.
class BindPhoneView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/bind_phone.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void claim();
};
