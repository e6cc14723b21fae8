#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/vein/HeroVeinTables.h"

/// One level boss: its teams, the conditions on the player's, and the awards.
class DragonDestinyTestView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragonDestinyEnemy.ui";
    using BaseView::BaseView;
    void active(int bossId);

private:
    void bindAllEvents() override;

    void showTeams();
    void showConditions();
    /// Why the boss cannot be fought; empty when it can.
    std::string getRefusal() const;
    void showButton();

    int _bossId = 0;
    ConfigRow<LevelBossCfg> _boss;
};
