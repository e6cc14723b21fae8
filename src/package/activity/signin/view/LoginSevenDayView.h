#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/signin/ActivitySignInScreens.h"

/// A gift for each of the first seven days on which the player logs in.
class LoginSevenDayView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/loginSevenDay.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void onDaysChanged();
    void showDay(int day);
    /// Nothing happens for the chosen day.
    void choose(int day);
    void showButton();
    void claim();
    void checkGuide();

    std::vector<Ref<Widget>> _days = findNumbered("wt_Day");
    int _chosen = 0;
};
