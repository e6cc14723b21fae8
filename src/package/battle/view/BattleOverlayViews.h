#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleScreens.h"

class SpineAnimationRo;

/// The banner with which a battle begins. It closes itself.
class BattleStartTipView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_start_tip.ui";
    using BaseView::BaseView;
    void active(const BattleViewArgs& args);

private:
    void deactive() override;
    void play(std::string_view holder, const std::string& animation, double scale = 1);

    std::vector<Ref<SpineAnimationRo>> _animations;
};

/// How the earlier fights of a match ended, and which one is being fought.
class BattleInfoJzView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_info_jz.ui";
    using BaseView::BaseView;
    void active(const BattleInfoJzArgs& args);
};

/// The life of a journey's boss, with the stars and the buffs that were chosen for the fight.
class BattleInfoJzFightBossView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_info_jz_fight_boss.ui";
    using BaseView::BaseView;
    void active(const BattleInfoJzFightBossArgs& args);

private:
    void showLife(int bossId);
};
