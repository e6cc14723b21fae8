/*
 * Lets the player set up the teams for a boss fight and starts it. active loads the boss's row and
 * opens the base editor, in which artifacts show as locked, the dragon skill is hidden and two
 * buttons are renamed to the challenge. The battle button and the overview's save meet in
 * onOverViewSave, which checks the teams, saves them and sends the request.
 */
#include "package/formation/view/DragonDestinyFormatView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/LevelBossConditions.h"
#include "package/hero/HeroController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChallenge{608825}, kConditions{608843};
constexpr TextId kNoArtifacts{608842}, kTeamIsEmpty{609076};

}  // namespace

void DragonDestinyFormatView::active(const DragonDestinyFormatArgs& args) {
    _bossId = args.bossId;
    // Loaded before the base opens, so that showCondition and checkFormatInfo have the row from
    // the start.
    _boss = ConfigManager::getLevelBossCfg(args.bossId);
    for (const auto button : {"btn_overviewSave", "btn_battle"}) find<Button>(button)->setText(lang(kChallenge));
    find<Button>("btn_showCondition")->setText(lang(kConditions));
    find("btn_showCondition")->setVisible(true);
    MultiFormationView::active(args.teams);
}

void DragonDestinyFormatView::refreshBottomBtnState() {
    MultiFormationView::refreshBottomBtnState();
    _oneKey->setVisible(false);
    _save->setVisible(false);
    // Has to follow the base call, as it reads the state of _next: exactly one of the two buttons
    // is visible.
    _battle->setVisible(!_next->isVisible());
}

void DragonDestinyFormatView::refreshOverViewItem(Widget& row, int team) {
    MultiFormationView::refreshOverViewItem(row, team);
    const Ref<Widget> artifact = row.find("wt_artifact");
    for (const auto part : {"img_nil", "img_icon", "img_magicFlag"}) artifact->find(part)->setVisible(false);
    artifact->find("img_lock")->setVisible(true);
}

void DragonDestinyFormatView::refreshDragonSkill() {
    find("btn_dragon_skill")->setVisible(false);
}

void DragonDestinyFormatView::onItemArtifactItemClick(Formation_Type) {
    TipsController::get().showTips(kNoArtifacts);
}

void DragonDestinyFormatView::showHero(const Ref<HeroVo>& hero) {
    HeroController::get().showMyBaseHeroInfo(hero);
}

void DragonDestinyFormatView::showCondition() {
    const auto textOf = [](const LevelBossCfg::Condition& condition) { return lang(condition.tips); };
    TipsController::get().openHelpTipsView(join(mapped(_boss->condition_list, textOf), "<br/>"),
                                           *find("btn_showCondition"));
}

bool DragonDestinyFormatView::checkFormatInfo() {
    const std::vector<int> teams = getPlayingTeams();
    // Missing teams are reported first; the conditions are not looked at until enough teams have
    // heroes.
    if (getNotEmptyTeamNum() < std::ssize(teams)) {
        TipsController::get().showTips(kTeamIsEmpty, teams.size());
        return false;
    }
    UnmetConditions unmet;
    for (const int team : teams) {
        const UnmetConditions ofTeam = checkCondition(getTeam(team), *_boss);
        // A later team's failure replaces an earlier one's, so at most one text of each kind is
        // left.
        if (ofTeam.star) unmet.star = ofTeam.star;
        if (ofTeam.jobOrCamp) unmet.jobOrCamp = ofTeam.jobOrCamp;
    }
    // Stars outrank job and camp: if one team misses a camp and another a star level, only the
    // star text is shown.
    const std::optional<TextId> reason = unmet.star ? unmet.star : unmet.jobOrCamp;
    if (reason) TipsController::get().showTips(*reason);
    return !reason;
}

void DragonDestinyFormatView::onOverViewSave() {
    if (!checkFormatInfo()) return;
    // The request names just the boss, so the teams are saved before it goes out.
    saveAllTeams();
    BattleController::get().reqStartBattle(BATTLE_TYPE::DragonDestinyTest, {.id = _bossId});
}
