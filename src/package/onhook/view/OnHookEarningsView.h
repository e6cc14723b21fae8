#pragma once

#include "core/mvc/BaseView.h"
#include "package/onhook/OnHookScreens.h"

class SpineAnimationRo;

/// Tells a player who has been away for long that idle income waits.
class OnHookEarningsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_earnings.ui";
    using BaseView::BaseView;

    void active();

private:
    void bindAllEvents() override;
    void deactive() override;

    Ref<SpineAnimationRo> _companion;
};
