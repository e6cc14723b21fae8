/*
 * Lists the level bosses with their figures and marks, and opens a boss's screen on a tap. Opening
 * the view fills the nodes once; the marks are then redrawn alone whenever the boss id changes.
 * The model's current boss id decides both the marks and which taps are let through.
 */
#include "package/hero/vein/view/DragonBossListView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/global/KingData.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinEvents.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/HeroVeinTexts.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kLevel{37033};
constexpr auto kMarker = "E10025_QM";
constexpr double kFigureScale = 0.9;

int currentBoss() {
    return HeroVeinController::get().getModel().getDragonDestinyBossId();
}

}  // namespace

void DragonBossListView::bindAllEvents() {
    onClick("btn_back", &DragonBossListView::close);
    onClick("btn_power", [] { HeroVeinController::get().openTrialTipsView(); });
    bindHelpButton(find("btn_help"), VeinText::kTrialHelp);
}

void DragonBossListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateDragonBossId, &DragonBossListView::refreshMarks);
}

std::string DragonBossListView::getPanelBg() const {
    return PathUtil::getJpgPath("lv_boss_bg");
}

void DragonBossListView::active() {
    // Node n stands for boss n, counted from 1. Nodes beyond the config rows are hidden and get
    // neither figure nor click handler.
    for (int next = 1; const Ref<Widget>& node : _nodes) {
        const int bossId = next++;
        const auto boss = ConfigManager::getLevelBossCfg(bossId);
        node->setVisible(static_cast<bool>(boss));
        if (!boss) continue;
        node->find<Label>("lab_bossLv")->setText(lang(kLevel, boss->lv));
        const Ref<Widget> stand = node->find("wt_boss");
        _figures.push_back(addHeroModelByModelId(
            *stand, boss->boss_show,
            {.actions = {"show"}, .scale = kFigureScale, .position = {stand->getWidth() / 2, 0}}));
        onClick(node, [bossId] { onBossClick(bossId); });
    }
    refreshMarks();
}

void DragonBossListView::deactive() {
    // Empties the member before destroying, so that no dead figure stays in the list and the next
    // opening starts afresh.
    for (HeroFigure& figure : std::exchange(_figures, {})) figure.destroy();
}

void DragonBossListView::refreshMarks() {
    const int current = currentBoss();
    for (int bossId = 1; const Ref<Widget>& node : _nodes) {
        const auto boss = ConfigManager::getLevelBossCfg(bossId);
        // Stops at the first id without a row, so the boss ids must run from 1 without gaps.
        if (!boss) break;
        // With boss 4 current, bosses 1 to 3 are marked as beaten; with 0, all of them are.
        node->find("img_pass")->setVisible(current == 0 || bossId < current);
        const Ref<Widget> place = node->find("wt_marker");
        // The marker needs both the player's turn and the level. The other branch takes away one
        // left by an earlier refresh, when the boss has moved on.
        if (bossId == current && boss->lv <= KingData::get().getLevel())
            Game().UIEffect.addSpineRo(*place, kMarker, {.loop = true});
        else
            Game().UIEffect.removeSpine(*place, kMarker);
        ++bossId;
    }
}

void DragonBossListView::onBossClick(int bossId) {
    const int current = currentBoss(), level = ConfigManager::getLevelBossCfg(bossId)->lv;
    // The order of fighting is checked before the level. With boss 3 current, a tap on 4 is turned
    // down while 2 still opens, where the trial screen itself refuses the fight.
    if (current != 0 && current < bossId) return TipsController::get().showTips(VeinText::kBossAhead);
    if (KingData::get().getLevel() < level) return TipsController::get().showTips(VeinText::kBossNeedsLevel, level);
    HeroVeinController::get().openDragonDestinyTest(bossId);
}
