#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/Figures.h"
#include "package/dup/temple/DupTempleProtocol.h"

/// One boss of the temple: its holder, title and skills, and the challenge.
class StarRiverChallengeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/starRiverChallenge.ui";
    using BaseView::BaseView;
    void active(const SC_TEMPLE_BOSS_DATA& boss);

private:
    void bindAllEvents() override;
    void showHolder();
    void showBoss();
    void showSkills();
    void challenge();

    SC_TEMPLE_BOSS_DATA _boss;
    int _upgrade = 0;
    HeroFigure _figure;
};
