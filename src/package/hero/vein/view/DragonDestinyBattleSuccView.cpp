/*
 * Shows the win over a level boss in stages: the caps and awards at once, the wings after a short
 * delay, and the level-up node when the wings have played one loop. Closing leads to deactive,
 * which reports the end of the trial to the server and may start the guide to the next boss.
 */
#include "package/hero/vein/view/DragonDestinyBattleSuccView.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/video/VideoController.h"
#include "package/video/model/vo/VideoVsRecord.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kLevelCap{608308}, kLevel{606117};

constexpr auto kTitleEffect = "E10010_QM", kWings = "E55042_QM", kLight = "E55043_QM";
constexpr Vec2 kTitlePlace{150, 30};
constexpr double kWingsDelay = 0.5, kSlideSeconds = 0.2;

constexpr int kFirstBoss = 1, kFirstCap = 200;

/// The first cap has just opened, and the player may be shown where the next boss waits.
void checkDragonGuide(int beatenBoss) {
    const KingData& king = KingData::get();
    HeroVeinModel& vein = HeroVeinController::get().getModel();
    // All must hold: the player stands at level 200, the boss just beaten is boss 1, and the guide
    // has not run yet.
    if (king.getLevel() != kFirstCap || beatenBoss != kFirstBoss || vein.isAlreadyGuideLvOpen()) return;
    // Returns without marking the guide as done, so full experience does not use it up.
    if (king.getExp() >= king.getMaxExp()) return;
    GuideController::get().startGuideById(GuideId::DragonDestinyFly);
    // Set here at once rather than on the server's next report, so that the guide does not start
    // twice.
    vein.setLvUpBossGuideEnd();
}

}  // namespace

void DragonDestinyBattleSuccView::active(const Ref<VideoVsRecord>& record) {
    _record = record;
    // The first entry of the record's data is the boss id. If it has no config row, the view
    // closes before it shows anything.
    _bossId = static_cast<int>(atOr(record->data_list, 0));
    const auto boss = ConfigManager::getLevelBossCfg(_bossId);
    if (!boss) return close();
    showResult({}, kTitleEffect, kTitlePlace);
    find("btn_harm")->setVisible(true);
    find<Label>("lab_oldLv")->setText(lang(kLevelCap) + lang(kLevel, boss->lv));
    find<Label>("lab_newLv")->setText(lang(kLevel, boss->lv_up));
    showResultAwards(
        mapped(boss->award,
               [](const ItemCount& award) { return ResultAward{ServerItem{.tid = award.tid, .num = award.num}}; }),
        {.showsTips = true});
    // Stays hidden until showLevelUp, so that it does not stand there before its effect.
    _levelUp->setVisible(false);
    delayCallback(kWingsDelay, &DragonDestinyBattleSuccView::showWings);
}

void DragonDestinyBattleSuccView::showWings() {
    Game().UIEffect.addSpineRo(*find("wt_wings"), kWings)->animation->registerOneLoopCompleteHandler(whileAlive([this] {
        showLevelUp();
    }));
}

void DragonDestinyBattleSuccView::showLevelUp() {
    _levelUp->setVisible(true);
    Game().UIEffect.addSpineRo(*_levelUp, kLight);
    // Starts half its own width short of its place: a node 300 wide that belongs at x 400 slides
    // from 250. The place was read at construction, so moving the node does not alter it.
    _levelUp->setPosition(_levelUpPlace - Vec2{_levelUp->getWidth() / 2, 0});
    _levelUp->runAction(act::moveTo(kSlideSeconds, _levelUpPlace));
}

void DragonDestinyBattleSuccView::onHarmClickHandler() {
    VideoController::get().openTeamHarmListView(TeamVideoFunType::DragonDestiny, _record->battle_number);
    close();
}

void DragonDestinyBattleSuccView::deactive() {
    // Runs a frame after the view has shut, so the boss id is copied into the callback instead of
    // being read from the view.
    TimerManager::get().delayToNextFrame(detached([beatenBoss = _bossId] {
        HeroVeinController::get().reqSendDragonDestinyTestEnd();
        checkDragonGuide(beatenBoss);
    }));
}
