#pragma once

#include "package/equitypvp/EquityPVPController.h"
#include "package/formation/view/DanTeamsView.h"

/// The attack or the defence teams of the fair-rule contest. Their heroes are templates, each of which serves once in
/// all teams; and every team has a substitute.
class EquityPvpFormatView : public DanTeamsView {
public:
    using DanTeamsView::DanTeamsView;
    void active(const MultiFormationArgs& args);

private:
    void initTabData() override;
    void refreshOverViewItem(Widget& row, int team) override;
    std::string getInOtherTeamTip(int team) const override;

    HeroList getHeroList() const override;
    HeroList initAllHeroList() const override;
    int getMaxHeroNum() const override { return FormationDefine::kFieldSize + 1; }
    void updateAlternatePos() override;
    Amount getHeroFight(const HeroVo& hero) override;
    void showHero(const Ref<HeroVo>& hero) override;

    void updateArtifactRed() override;
    void updateBeauty() override { find("btn_beauty")->setVisible(false); }
    void refreshDragonSkill() override { find("btn_dragon_skill")->setVisible(false); }

    void onOverViewSave() override;

    EquityArtifactLevels _artifacts;
};
