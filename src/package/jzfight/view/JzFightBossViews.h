#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/Figures.h"
#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightScreens.h"

/// The boss of a floor, and the buffs that the player takes against him: the more stars they have, the more the victory
/// brings.
class JzFightBossView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_boss_info.ui";
    using BaseView::BaseView;
    void active(const JzFightCityArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override { _figure.destroy(); }

    void showBoss();
    void showFirstAwards(bool isClaimed);
    void showStarAwards();
    void showBuffs();
    void setBuffs(const std::vector<int>& buffIds);
    void selectBuffs();
    void fight();

    JzFightCityArgs _city;
    std::vector<int> _buffIds;
    int _maxStar = 0, _buffLimit = 0;
    HeroFigure _figure;
};

class JzFightBossSkillView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_boss_skill.ui";
    using BaseView::BaseView;
    void active(const JzFightBossSkillArgs& args);
};
