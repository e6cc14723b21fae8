#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/games/ActivityGamesScreens.h"

/// The end of one catching game: its score and what it earned.
class SmallGameResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/small_game_result.ui";
    using BaseView::BaseView;
    void active(const SC_SMALL_GAME_END_AWARD& result);

private:
    void setUp() override;
};
