/*
 * Adapts the arena editor to heroes that come from the contest's pool instead of the roster. The
 * artifact levels are read once on opening, and getHeroFight works with them from then on. Saving
 * goes ahead only if checkTeams agrees, then stores the teams and closes the screen.
 */
#include "package/formation/view/EquityPvpFormatView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/Roster.h"

namespace {

constexpr TextId kUnlocksAt{58149}, kThirdTeamStep{614947}, kDan{614911}, kInOtherTeam{614926};

}  // namespace

void EquityPvpFormatView::active(const MultiFormationArgs& args) {
    _artifacts = EquityPVPController::get().getCupEquityArtifactInfo();
    DanTeamsView::active(args);
}

void EquityPvpFormatView::initTabData() {
    DanTeamsView::initTabData();
    // Follows the base call, which sets _overView. With an empty first team the default index
    // becomes 1.
    if (_overView && getTeam(0).size() == 0) _defaultIndex = 1;
}

void EquityPvpFormatView::refreshOverViewItem(Widget& row, int team) {
    DanTeamsView::refreshOverViewItem(row, team);
    // Set on each row, though the base shows the label only where the team does not take part.
    row.find<Label>("lab_notOpen")->setText(lang(kUnlocksAt, lang(kThirdTeamStep) + " " + lang(kDan)));
}

std::string EquityPvpFormatView::getInOtherTeamTip(int team) const {
    // Teams count from 0 here and from 1 in the text.
    return lang(kInOtherTeam, team + 1);
}

HeroList EquityPvpFormatView::getHeroList() const {
    HeroList heroes = EquityPVPController::get().getModel().getHeroPool(_chooseCamp);
    roster().sortFuncInHeroBag(heroes);
    return heroes;
}

HeroList EquityPvpFormatView::initAllHeroList() const {
    // The whole pool, whatever camp is chosen.
    return EquityPVPController::get().getModel().getHeroPool();
}

void EquityPvpFormatView::updateAlternatePos() {
    DanTeamsView::updateAlternatePos();
    // Comes after the base call, so the substitute's place shows whatever that decided.
    find("wt_alternate")->setVisible(true);
}

Amount EquityPvpFormatView::getHeroFight(const HeroVo& hero) {
    return HeroCalculate::calEquityPvpFight(hero, _artifacts.level, _artifacts.refineLevel);
}

void EquityPvpFormatView::showHero(const Ref<HeroVo>& hero) {
    Game().UI.openUI(UI::EquityHeroInfo, {hero});
}

void EquityPvpFormatView::updateArtifactRed() {
    UIUtil::setRedDocVisible(find("btn_artifact"), getDraft().artifactId == 0);
}

void EquityPvpFormatView::onOverViewSave() {
    if (!checkTeams()) return;
    saveAllTeams();
    close();
}
