/*
 * Shows the awards of a won fight and, for towers, the time taken, a way to the next floor and the
 * last step of a guide. The tower's `active` runs the base one first, which shows the result and
 * starts the countdown, with the length taken from a virtual method. The base also remembers the
 * battle type, by which its `deactive` picks the run whose winnings are cleared. The tower's
 * `deactive` replaces that one without calling it.
 */
#include "package/dup/view/result/EndlessBattleSuccView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/CommonTexts.h"
#include "package/dup/DupTexts.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideScreens.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kCleared{48125}, kFightsUnseen{48140};
/// The next-floor button leads only to floors above the first; above the second it may spare the player the scene.
constexpr int kLastTutorialFloor = 3, kLastFloorAlwaysShown = 31;

// Marks an award when its tid is among the floor's first awards; the amounts are not compared. The
// type is checked because the dup id of another kind of battle could equal a floor's number.
void markFirstPass(std::vector<ResultAward>& awards, const OneBattleDataVo& battle) {
    const auto floor = ConfigManager::getTowerCfg(battle.getDupId());
    if (!battle.is(BATTLE_TYPE::TowerDup) || !floor) return;
    for (ResultAward& award : awards)
        award.isFirstPass = findBy(floor->first_awards, &ItemCount::tid, award.item.tid.value) != nullptr;
}

bool isTrialGuideEnding() {
    return GuideController::get().isGuiding(GuideId::Trial) && GuideController::get().isEnd();
}

}  // namespace

void EndlessBattleSuccView::active(const DupResultArgs& args) {
    const BattleResult& result = args.result;
    showResult(result);
    // Kept for `deactive`, which gets no arguments. Without a battle it stays empty, equals no
    // type, and nothing is cleared.
    _shownType = result.battle ? std::optional(result.battle->getBattleType()) : std::nullopt;

    std::vector<ResultAward> awards = getPlainAwards();
    if (result.battle) markFirstPass(awards, *result.battle);
    showResultAwards(std::move(awards));

    // The text needs an attribute to fill it, so an expedition without one gets the plain
    // countdown.
    if (args.battleType == BATTLE_TYPE::HeroExpedition && !result.attrs.empty())
        closeAfter(getCountdownSeconds(), lang(DupText::kSweptUpTo, result.attrs.front().value));
    else
        closeAfter(getCountdownSeconds());
}

void EndlessBattleSuccView::deactive() {
    if (_shownType == BATTLE_TYPE::EndlessDup) DupEndlessController::get().getModel().getEndlessInfo()->clearAward();
    if (_shownType == BATTLE_TYPE::NKTrials) NKTrialsController::get().getModel().getNKTrialVo()->clearAward();
}

void TowerBattleSuccView::active(const DupResultArgs& args) {
    EndlessBattleSuccView::active(args);
    // Unlike the base class, this screen needs a result that has its battle.
    const OneBattleDataVo& battle = *args.result.battle;
    const bool isDaily = battle.getIsDailyDup();
    find<Label>("lab_passTime")
        ->setText(isDaily ? lang(kCleared, BattleDefine::BATTLE_TYPE_NAME(battle.getBattleType()))
                          : lang(CommonText::kTimeTaken,
                                 TimeUtil::getHMSByTime(static_cast<Seconds>(battle.getBattleTime()))));
    // After floor 2 the next is 3, which is not above 3, so the button stays hidden; after floor 3
    // it shows, provided the table has a floor 4. The dup id of a daily dungeon is not taken for a
    // floor.
    const int nextFloor = battle.getDupId() + 1;
    find("btn_nextLayer")
        ->setVisible(!isDaily && nextFloor > kLastTutorialFloor && ConfigManager::getTowerCfg(nextFloor));
    // Follows the change of visibility, so that the row is laid out for the buttons that are left.
    find("wt_buttons")->restack();
    checkGuide();
}

void TowerBattleSuccView::deactive() {
    RankController::get().reqRankInfo(RankType::TrialTower, RankSubtype::All);
    // If the guide still stands at its end when the popup closes, for example through the
    // countdown, the step is finished here instead of by a tap.
    if (!isTrialGuideEnding()) return;
    GuideController::get().updateStepIndex();
    Game().UI.closeUI(UI::GuideView);
    // While the level-up reward is open, the next guide is not started from here.
    if (!Game().UI.getIsOpenUI(UI::KingLevupRewardView)) GuideController::get().delayToCheckNextGuide();
}

void TowerBattleSuccView::fightNextFloor() {
    // The floor comes from the tower's model and not from the fight on show.
    const int floor = DupTowerController::get().getModel().getTrialTowerCurLv();
    const bool skipsScene = floor > kLastFloorAlwaysShown && !DupTowerController::get().isTrialTowerViewOpen();
    // Set either way, so that a skip chosen earlier does not linger. Floor 31 still plays its
    // scene; floor 32 skips it unless the tower's screen is open.
    KingData::get().setSkipTowerBattleScene(skipsScene);
    if (skipsScene) TipsController::get().showTips(kFightsUnseen);
    BattleController::get().getModel().setTowerDupIsQuickStart(true);
    BattleController::get().reqStartBattle(BATTLE_TYPE::TowerDup, {.id = floor});
    close();
}

// Does nothing unless the trial guide is at its end; then it points the guide at the confirm
// button, and a tap there finishes the step and closes the popup.
void TowerBattleSuccView::checkGuide() {
    if (!isTrialGuideEnding()) return;
    const Ref<Widget> button = find("btn_sure");
    const Callback<> onTap = bind([this] {
        GuideController::get().updateStepIndex();
        GuideController::get().delayToCheckNextGuide();
        close();
    });
    GuideController::get().pointAt(button, onTap, true);
}
