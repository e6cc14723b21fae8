#pragma once

#include "core/mvc/BaseView.h"
#include "package/guide/GuideScreens.h"

/// A chapter's title card, whose layers drift in; the tutorial goes on when it has faded.
class TaskToggleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/taskToggleView.ui";
    using BaseView::BaseView;
    void active(const TaskToggleArgs& args);

private:
    void setUp() override;
};
