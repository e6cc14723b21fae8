/*
 * A popup that keeps the kind it was opened for and the opener's way to claim, and redraws when
 * that kind changes.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/magicbox/ActivityMagicBoxScreens.h"

/// All awards of one kind.
class ActivityMagicBoxRewardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/magic_box_reward.ui";
    using BaseView::BaseView;
    void active(const MagicBoxRewardArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void showList(ActivityGoals list);

    MagicBoxAwards _type{};
    Callback<void(int)> _claim;
};
