#pragma once

#include "core/mvc/BaseView.h"
#include "package/onhook/OnHookScreens.h"

/// Offers a block of idle income at once: free, and then for diamonds.
class OnHookFastFightView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_fast_fight.ui";
    using BaseView::BaseView;

    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void refreshTries();
    void openPrivilegeShop();
    void checkGuide();

    Ref<Widget> _fight = find("btn_fight"), _privilegeLink = find("rlbl_goto");
};
