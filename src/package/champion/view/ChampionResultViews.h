#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/ChampionScreens.h"

// The end of a tournament: what a last bet has brought comes first, then the player's own result, then the first three.

/// The first three of a tournament that has just ended.
class ChampionTop3View : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_top3.ui";
    using BaseView::BaseView;
    void active(const SC_CHAMPION_TOP3_RESULT& result);

private:
    void addAllGlobalEventHandler() override;
};

/// How the player has done in it.
class ChampionResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_result.ui";
    using BaseView::BaseView;
    void active(const SC_MY_CHAMPION_RESULT& result);

private:
    void addAllGlobalEventHandler() override;
};
