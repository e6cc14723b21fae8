#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/ChampionScreens.h"

// At the end of a tournament both of these come together. The lower one shows once the upper is closed.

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
