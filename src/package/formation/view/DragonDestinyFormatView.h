#pragma once

#include "package/formation/view/MultiFormationView.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/vein/HeroVeinTables.h"

/// The line-ups against a level boss: a team for each of his, all under his conditions. Heroes fight with their base
/// attributes, and nobody goes with them.
class DragonDestinyFormatView : public MultiFormationView {
public:
    using MultiFormationView::MultiFormationView;
    void active(const DragonDestinyFormatArgs& args);

private:
    void refreshBottomBtnState() override;
    void refreshOverViewItem(Widget& row, int team) override;
    void refreshDragonSkill() override;
    void onItemArtifactItemClick(Formation_Type type) override;
    void showHero(const Ref<HeroVo>& hero) override;
    Amount getHeroFight(const HeroVo& hero) override { return HeroCalculate::calBaseFight(hero); }
    void showCondition() override;

    void handleBattleBtnClick() override { onOverViewSave(); }
    /// Saves the teams and starts the fight; the editor stays open.
    void onOverViewSave() override;
    /// Toasts what keeps the teams from the fight.
    bool checkFormatInfo();

    int _bossId = 0;
    ConfigRow<LevelBossCfg> _boss;
};
