#pragma once

#include "package/common/GetBackView.h"
#include "package/landStrength/LandStrengthScreens.h"
#include "platform/qx/Button.h"

/// Asks whether to reset a camp. The player has to think it over first.
class RestartTipsView : public GetBackView {
public:
    using GetBackView::GetBackView;
    void active(const RestartTipsArgs& args);

private:
    void onOk() override;
    void wait(int secondsLeft);

    CAMP _camp{};
    Ref<Button> _ok = find<Button>("btn_ok");
};
