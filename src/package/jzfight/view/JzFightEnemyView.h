#pragma once

#include "core/mvc/BaseView.h"
#include "package/jzfight/JzFightScreens.h"

/// A city on the way to the boss: who holds it, what it asks of the line-up, and what it brings.
class JzFightEnemyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_enemy_info.ui";
    using BaseView::BaseView;
    void active(const JzFightCityArgs& args);

private:
    void bindAllEvents() override;
    void fight();
    /// The line-up is saved.
    void confirmFight(bool skips);

    JzFightCityArgs _city;
};
