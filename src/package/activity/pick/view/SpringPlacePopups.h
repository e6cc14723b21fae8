#pragma once

#include "package/activity/pick/ActivityPickScreens.h"
#include "package/activity/pick/view/FlipCards.h"

/// The cards of a combination, in the pictures "img_head1" and so on of a row.
void showHeads(const Widget& row, const std::vector<int>& kinds);

/// All combinations, from the grand prize down.
class ActivitySpringPlaceFlipCardAwardList : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activitySpringPlaceFlipCardAwardList.ui";
    using BaseView::BaseView;
    void active(const std::vector<SpringPlacePrize>& prizes);
};

/// The combinations that the last cards have made.
class ActivitySpringPlaceFlipCardCongratulationsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activitySpringPlaceFlipCardCongratulations.ui";
    using BaseView::BaseView;
    void active(const std::vector<SpringPlacePrize>& achieved);

private:
    void setUp() override;

    double _height = find("wt_form")->getHeight();
};

class ActivitySpringPlaceFlipCardTask : public FlipCardTaskView {
public:
    static constexpr auto UI_FILENAME = "ui/activitySpringPlaceFlipCardTask.ui";
    using FlipCardTaskView::FlipCardTaskView;

private:
    void requestTasks() override;
    void claimTask(int taskId) const override;
};
