/*
 * Shows one level boss with its teams, conditions and awards, and leads on to the formation
 * screen. The view stores the boss first, and the show methods then read it. One check,
 * getRefusal, decides both how the challenge button looks and whether a tap goes through, so the
 * two follow the same rules.
 */
#include "package/hero/vein/view/DragonDestinyTestView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/common/AwardRow.h"
#include "package/common/HelpButton.h"
#include "package/formation/FormationController.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinTexts.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/onhook/OnHookTables.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kTeam{608833}, kChallenge{608825};

// An id without a config row leaves its holder hidden, so a team with fewer monsters shows fewer
// heads.
void showMonster(const Ref<Widget>& holder, const ConfigRow<PassHeroCfg>& monster) {
    holder->setVisible(static_cast<bool>(monster));
    if (!monster) return;
    PropHero::createHead(holder, monster->tid, {.star = monster->star, .lv = monster->lev});
    holder->setClickHandler(
        detached([monster] { HeroController::get().showMonsterInfo(monster->tid, monster->star, monster->lev); }));
}

}  // namespace

void DragonDestinyTestView::bindAllEvents() {
    bindHelpButton(find("btn_help"), VeinText::kTrialHelp);
    onClick("btn_preview", [] { HeroVeinController::get().openTrialTipsView(); });
    onClick("btn_challenge", [this] {
        // Worked out anew at the tap, since the player's level or the current boss may have
        // changed after the button was drawn.
        const std::string refusal = getRefusal();
        if (!refusal.empty()) return TipsController::get().showTips(refusal);
        FormationController::get().openDragonDestinyFormat(_bossId);
    });
}

void DragonDestinyTestView::active(int bossId) {
    _bossId = bossId;
    _boss = ConfigManager::getLevelBossCfg(bossId);
    // Opening any boss's trial counts as having seen the hint, so the dot goes out whether or not
    // the boss can be fought.
    HeroVeinController::get().setDragonRed(false);
    showTeams();
    showAwards(find("lv_award"), _boss->award);
    showConditions();
    showButton();
}

void DragonDestinyTestView::showTeams() {
    // Each row is one monster group, which is one enemy team. Its heads are matched by position
    // with the group's five monster ids.
    find<List>("pgv_formatList")->setItems(_boss->boss_id, [](Widget& row, int groupId, int index) {
        row.find<Label>("lab_formatName")->setText(lang(kTeam, Common::getChineseNum(index + 1), index + 1));
        const std::array<int, 5> monsters = ConfigManager::getMonsterCfg(groupId)->getMonsters();
        for (std::size_t place = 0; const Ref<Widget>& head : row.findNumbered("wt_heroIcon"))
            showMonster(head, ConfigManager::getPassHeroCfg(at(monsters, place++)));
    });
}

void DragonDestinyTestView::showConditions() {
    for (int number = 1; const Ref<Label>& label : findNumbered<Label>("lab_condition")) {
        // Numbers start at 1 and the list at 0. Labels beyond the last condition are hidden: with
        // two conditions, the third label goes.
        const LevelBossCfg::Condition* condition = tryAt(_boss->condition_list, number - 1);
        label->setVisible(condition != nullptr);
        if (condition) label->setText(worded("{}、{}", number, lang(condition->tips)));
        ++number;
    }
}

std::string DragonDestinyTestView::getRefusal() const {
    const int current = HeroVeinController::get().getModel().getDragonDestinyBossId();
    // The level comes first, so a boss that is both too high and not yet due is refused for its
    // level.
    if (KingData::get().getLevel() < _boss->lv) return lang(VeinText::kBossNeedsLevel, _boss->lv);
    if (current == _bossId) return "";
    // Reached only when this is not the current boss. With boss 3 current, boss 2 is beaten and
    // boss 5 lies ahead; a current id of 0 means that all are beaten.
    return lang(current == 0 || _bossId < current ? VeinText::kBossBeaten : VeinText::kBossAhead);
}

void DragonDestinyTestView::showButton() {
    const std::string refusal = getRefusal();
    const bool isLevelTooLow = KingData::get().getLevel() < _boss->lv;
    // A level too low keeps the usual caption and only grays the button; a beaten or later boss
    // puts its reason on the button instead.
    find<Button>("btn_challenge")->setText(refusal.empty() || isLevelTooLow ? lang(kChallenge) : refusal);
    find("btn_challenge")->setGray(!refusal.empty());
}
