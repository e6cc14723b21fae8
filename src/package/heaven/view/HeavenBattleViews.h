#pragma once

#include "package/common/ResultPopup.h"
#include "package/heaven/HeavenScreens.h"

/// The star conditions beside a fight, with those lit that the line-up meets.
class HeavenBattleInfoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_battle_info.ui";
    using BaseView::BaseView;
    void active(const Ref<OneBattleDataVo>& battle);
};

/// A won stage, with the stars that it earned.
class BattleHeavenSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_battle_win_view.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);
};
