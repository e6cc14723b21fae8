/*
 * Feeds TowerView with the trial tower: floors and first awards from the config tables, tries from
 * the model, requests through the controller. Besides that it keeps the button to the high tower,
 * whose lock, red dot and fight effect each have their own method, run on opening and again on the
 * matching events. After a return to the current floor it may also point the tutorial at floor 1.
 */
#include "package/dup/tower/view/TrialTowerView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/dup/DupBattles.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/guide/GuideController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TowerLook kLook{.board = RankType::TrialTower, .freeTries = {170}, .help = TextId{18023}, .returnDelay = 0.1};

/// Around the tries, or around the price of one.
constexpr TextId kSweepsLeft{18019}, kSweepFor{18020};
/// Around the floor.
constexpr TextId kOpensAt{18028};

constexpr auto kFighting = "E10025_QM";
constexpr double kFightingScale = 0.8, kFadeInDelay = 0.8, kFadeInSeconds = 1;
/// Of the tutorial.
constexpr int kFloorStep = 2;

DupTowerController& towers() {
    return DupTowerController::get();
}

TrialTowerVo& trialTower() {
    return towers().getModel().getTrialTower();
}

}  // namespace

TrialTowerView::TrialTowerView(const ViewInit& init) : TowerView(init, kLook) {}

void TrialTowerView::bindAllEvents() {
    onClick("btn_award", [] { towers().openTowerAwardView(); });
    onClick(_hightTower, &TrialTowerView::enterHightTower);
}

void TrialTowerView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TRIAL_TOWER_INFO, [this] {
        refresh();
        showHightTower();
    });
    addGlobalEventHandler(Event::UPDATE_TOWER_AWARD_INFO, &TrialTowerView::showAwardDot);
    addGlobalEventHandlers(&TrialTowerView::showHightTowerDot, Event::HIGHT_TOWER_INFO,
                           Event::Update_Hight_Tower_StarAward);
    for (const auto* event : {&Event::BATTLE_START, &Event::BATTLE_SERVER_DATA, &Event::BATTLE_END})
        addGlobalEventHandler(*event, &TrialTowerView::onBattle);
}

// Hides TowerView::active() and does not override it, so it has to call it itself to get the
// floors and the tries drawn.
void TrialTowerView::active() {
    TowerView::active();
    showAwardDot();
    showHightTower();
    showHightTowerDot();
    showHightTowerFight();
    // A fade left from an earlier opening would run against the new one. The button is fully
    // visible 1.8 seconds after opening.
    _hightTower->stopAllActions();
    _hightTower->setAlpha(0);
    _hightTower->runAction(act::sequence(act::delay(kFadeInDelay), act::fadeIn(kFadeInSeconds)));
}

void TrialTowerView::deactive() {
    // The effect loops and so does not end by itself; active() puts it back if a fight is still
    // running.
    Game().UIEffect.removeSpine(*_hightTower, kFighting);
}

const TowerVo& TrialTowerView::getTower() const {
    return trialTower();
}

int TrialTowerView::getFloorCount() const {
    // The size serves as the highest floor number, so the table must number its floors from 1
    // without gaps.
    return static_cast<int>(ConfigManager::getTowerCfg().size());
}

const ItemCounts& TrialTowerView::getFirstAwards(int floor) const {
    return ConfigManager::getTowerCfg(floor)->first_awards;
}

std::optional<std::string> TrialTowerView::getSweepText(int) const {
    // The floor can be ignored, as TowerView asks only about the one below the current. With 2
    // tries left the text tells that number; with none left but hasTries() still true it tells the
    // price of one.
    const TrialTowerVo& tower = trialTower();
    if (!tower.hasTries()) return std::nullopt;
    return tower.getTimes() > 0 ? lang(kSweepsLeft, tower.getTimes()) : lang(kSweepFor, tower.getBuyPrice());
}

void TrialTowerView::openFloor(int floor) {
    towers().openTowerFloorView(floor);
}

void TrialTowerView::reqBuyTry() {
    towers().reqTowerBuyTimes(TowerPurchase::Try);
}

void TrialTowerView::onReturned() {
    if (!GuideController::get().isAtStep(GuideId::TrialTowerGuide, kFloorStep)) return;
    // Floor 1 may lie far below the current one, so it is brought into view first. The tutorial
    // step moves on before the floor opens.
    GuideController::get().pointAt(showFloorAtOnce(1)->find("btn_floor"), whileAlive([this] {
                                       GuideController::get().updateStepIndex();
                                       openFloor(1);
                                   }));
}

void TrialTowerView::showAwardDot() {
    UIUtil::setRedDocVisible(find("btn_award"), trialTower().hasAward() || trialTower().checkCourseRedDoc());
}

// The way to the high tower.

void TrialTowerView::showHightTower() {
    // The button can be visible and still locked; while it is locked, its label names the floor
    // that opens the high tower.
    const bool isOpen = towers().isHightTowerOpen();
    _hightTower->setVisible(towers().isShowHightTower());
    _hightTower->find("img_lock")->setVisible(!isOpen);
    _hightTower->find<Label>("lab_lock")
        ->setText(isOpen ? "" : lang(kOpensAt, ConfigManager::getSystemParam(TowerText::kFloorsForHightTower)));
}

void TrialTowerView::showHightTowerDot() {
    UIUtil::setRedDocVisible(_hightTower, towers().getModel().getHightTowerEnterBtnRed());
}

void TrialTowerView::showHightTowerFight() {
    // Asks what is running now and takes nothing from the event, so opening the screen and all
    // three battle events can share this.
    if (DupBattles::isRunning(BATTLE_TYPE::HightTower) || DupBattles::isRunning(BATTLE_TYPE::HightTowerChallenge))
        Game().UIEffect.addSpineRo(
            *_hightTower, kFighting,
            {.offset = {0, _hightTower->getHeight() / 2}, .loop = true, .scale = kFightingScale});
    else
        Game().UIEffect.removeSpine(*_hightTower, kFighting);
}

void TrialTowerView::onBattle(const BattleTypeNotice& notice) {
    if (notice.battleType == BATTLE_TYPE::HightTower || notice.battleType == BATTLE_TYPE::HightTowerChallenge)
        showHightTowerFight();
}

void TrialTowerView::enterHightTower() {
    if (!towers().isHightTowerOpen())
        return TipsController::get().showTips(kOpensAt, ConfigManager::getSystemParam(TowerText::kFloorsForHightTower));
    towers().openHightTowerView();
    close();
}
