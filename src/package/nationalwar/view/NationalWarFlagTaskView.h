#pragma once

#include "core/mvc/BaseView.h"

/// The tasks for the season's war flag. Each finished group lights a star, and after the last the flag can be claimed.
class NationalWarFlagTaskView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_flagtask.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;

    void showTasks();
    void showStars();
    void showFlag();
};
