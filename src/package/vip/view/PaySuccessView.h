#pragma once

#include "core/mvc/BaseView.h"
#include "package/vip/VIPScreens.h"

/// Confirms a payment. What it bought follows in its own time.
class PaySuccessView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/vipPaySuccess.ui";
    using BaseView::BaseView;

private:
    void bindAllEvents() override { onClick("btn_ok", &PaySuccessView::close); }
};
