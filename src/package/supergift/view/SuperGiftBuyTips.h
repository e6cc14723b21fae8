#pragma once

#include "core/mvc/BaseView.h"
#include "package/supergift/SuperGiftScreens.h"

/// Asks before a pack is paid for.
class SuperGiftBuyTips : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/superGiftTips.ui";
    using BaseView::BaseView;
    void active(const SuperGiftBuyArgs& args);
};
