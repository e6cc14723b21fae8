/*
 * Lists the expedition's difficulties and sends the player's choice to the server. Two separate
 * conditions decide each row: the difficulty must be unlocked, and the player's power must be
 * sufficient. Both show as warnings in the row, and the choose button appears only when both are
 * met. A click on the row explains the first condition that fails.
 */
#include "package/dup/expedition/view/HeroExpeditionEnterView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/DupExpeditionTables.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

namespace {

/// For the second difficulty; those of the next ones follow it.
constexpr TextId kFirstLockNotice{21501};
constexpr TextId kPowerNeeded{21503}, kPowerTooLow{21533};
constexpr double kPowerUnit = 10000;

/// Empty for a difficulty that is open.
std::string getLockNotice(int difficulty) {
    const bool isLocked = DupExpeditionController::get().getModel().getExpeditionInfo()->isDifficultyLocked(difficulty);
    // The notices have consecutive ids starting at difficulty 2: 2 gives 21501 and 3 gives 21502.
    // This relies on difficulty 1 not being locked.
    return isLocked ? lang(TextId{kFirstLockNotice.value + difficulty - 2}) : "";
}

bool isStrongEnough(int difficulty) {
    return HeroExpeditionVo::getDifficultyCfg(difficulty)->canChoose(KingData::get().getFight());
}

// The lock is reported before the power, so a difficulty that fails both shows one notice. An open
// one within the player's power shows none.
void explain(int difficulty) {
    if (const std::string lock = getLockNotice(difficulty); !lock.empty()) return TipsController::get().showTips(lock);
    if (!isStrongEnough(difficulty)) TipsController::get().showTips(kPowerTooLow);
}

}  // namespace

void HeroExpeditionEnterView::active() {
    // Row indexes start at 0 but difficulties at 1, hence the added 1.
    find<List>("pgv_difficulties")
        ->setRows(HeroExpeditionVo::getExpeditionDifficulty(),
                  [this](Widget& row, int index) { fillDifficulty(row, index + 1); });
}

void HeroExpeditionEnterView::fillDifficulty(Widget& row, int difficulty) {
    const auto cfg = HeroExpeditionVo::getDifficultyCfg(difficulty);
    row.find("img_difficulty")->setPicture(fmt::format("png/heroexpedit/txt_cn_heroexpedit_{}.png", difficulty));
    // The cast comes before the division to keep the fraction: a need of 125000 is shown as 12.5,
    // not 12.
    row.find<Label>("lab_power")->setText(lang(kPowerNeeded, static_cast<double>(cfg->need_fight) / kPowerUnit));
    showAwards(row.find("wt_awards"), cfg->awards_show);

    const std::string lock = getLockNotice(difficulty);
    row.find<Label>("lab_lock")->setText(lock);
    row.find("lab_lock")->setVisible(!lock.empty());
    row.find("lab_powerWarning")->setVisible(!isStrongEnough(difficulty));
    row.find("btn_choose")->setVisible(lock.empty() && isStrongEnough(difficulty));
    onClick(row, [difficulty] { explain(difficulty); });
    onClick(row.find("btn_choose"), [this, difficulty] { choose(difficulty); });
}

void HeroExpeditionEnterView::choose(int difficulty) {
    // The lock is checked again here, as the button's visibility dates from when the row was
    // filled.
    if (!getLockNotice(difficulty).empty()) return explain(difficulty);
    Game().UI.clearNotesUI();
    DupExpeditionController::get().reqExpditionDifficultyChoose(difficulty);
    close();
}
