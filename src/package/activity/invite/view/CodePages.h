#pragma once

#include "package/activity/invite/ActivityInviteProtocol.h"
#include "package/activity/invite/ActivityInviteScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/TabStrip.h"

/// The player's invite code, what it has brought him, and who has come by it.
class ActivityInviteCodeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_invite_code.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void update(const SC_REFERRAL_CODE_INFO& info);
    /// The chosen tab's list.
    void showList();
    void fillTask(Widget& row, const ActivityProgressVo& task);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    SC_REFERRAL_CODE_INFO _info;
};

/// A box to type a gift code into.
class ActivityKeyView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityKey.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
};
