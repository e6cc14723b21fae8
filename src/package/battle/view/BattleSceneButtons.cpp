/*
 * Decides which buttons of the battle scene show and what a tap on each does. Visibility and
 * captions come from the record in `_battle`, while double speed is a setting kept in BattleModel,
 * so it is read from there each time. Taps mostly end in calls on the record: finishing it,
 * skipping part of it or stopping it. The hint for the speed button is shown until the player uses
 * that button or the hint times out, and a mark in KeyValueStore then keeps it from coming back.
 */
#include "core/UIEffect.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/arena/ArenaController.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/BattleScene.h"
#include "package/battle/view/scene/BattleHud.h"
#include "package/battle/view/scene/BattleSceneParts.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/dup/tower/model/vo/TrialTowerVo.h"
#include "package/friend/FriendController.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/maincity/MainCityEvents.h"
#include "package/tips/TipsController.h"
#include "platform/device/KeyValueStore.h"

namespace {

constexpr TextId kDoubleSpeed{17641}, kNormalSpeed{17642}, kSpeedLocked{42029}, kSpeedGuide{19704};
constexpr TextId kSkippedRounds{17645}, kPastHalfTime{17646}, kArenaSkipLocked{13020};
constexpr ParamId<int> kArenaSkipVip{368}, kArenaSkipFights{107};

constexpr int kSpeedVip = 1, kSpeedLevel = 20;
constexpr double kSpeedGuideTime = 5;
constexpr auto kGuideBubble = "speedUpGuide", kFinger = "E55000_QM";
constexpr int kDramaSkipRound = 3;

// Either condition is enough: VIP 1 at level 5 passes, as does VIP 0 at level 20, but VIP 0 at
// level 19 does not.
bool mayDoubleSpeed() {
    return KingData::get().getVipLevel() >= kSpeedVip || KingData::get().getLevel() >= kSpeedLevel;
}

// The player id is part of the key, so players who share a device each get the hint once.
std::string speedSeenKey() {
    return fmt::format("{}speedUp", KingData::get().getPlayerId());
}

// One of the three conditions is enough. One challenge is taken off the count, so with a threshold
// of 10 the count has to reach 11.
bool maySkipArena() {
    using ConfigManager::getSystemParam;
    return KingData::get().getVipLevel() >= getSystemParam(kArenaSkipVip) ||
           ArenaController::get().getModel().getChallengeTimes() - 1 >= getSystemParam(kArenaSkipFights) ||
           GameData::get().getOpenDays() >= BattleDefine::ArenaSkipOpenDay;
}

}  // namespace

void BattleScene::bindAllEvents() {
    onClick("btn_close", &BattleScene::onCloseClick);
    onClick("btn_buff", [this] { Game().UI.openUI(UI::BattleBuffListView, {_battle}); });
    onClick(_skip, &BattleScene::onSkipClickHandler);
    onClick(_speed, &BattleScene::onSpeedClickHandler);
    onClick(_towerAward, [] { DupTowerController::get().openTowerAwardView(); });
    // The name label is called `lab_leftName` on both sides; only the parent tells them apart.
    onClick("wt_left.lab_leftName", [this] { onNameClick(BATTLE_LEFT); });
    onClick("wt_right.lab_leftName", [this] { onNameClick(BATTLE_RIGHT); });
}

void BattleScene::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_TOWER_AWARD_INFO, &BattleScene::checkTowerAwardShow);
    addGlobalEventHandler(Event::MUSIC_CHANGE, &BattleScene::playMusic);
}

void BattleScene::refreshButtons() {
    const bool isDrama = _battle->getIsDramaType();
    find("btn_close")->setVisible(_battle->getCanClose());
    find("btn_buff")->setVisible(!isDrama);
    _speed->setVisible(!isDrama);
    const bool isDouble = BattleController::get().getModel().getIsTimeScaleX2();
    _speed->find<Label>("lab_txt")->setText(lang(isDouble ? kDoubleSpeed : kNormalSpeed));

    _skip->find<Label>("lab_txt")->setText(_battle->getSkipTxt());
    _skip->setScale(isDrama ? 1.2 : 1);
    _skip->setPositionY(isDrama ? 400 : _speed->getPositionY());
    refreshSkipButton();
}

// A drama's skip button appears from shown round 3 on, even if the record does not allow skipping.
// The HUD is read only in that case, so it must exist by then. The round moves on during play, so
// one call at the start is not enough.
void BattleScene::refreshSkipButton() {
    _skip->setVisible(_battle->getCanSkip() ||
                      (_battle->getIsDramaType() && _stage.hud->getShownRound() >= kDramaSkipRound));
}

// Runs on an event too, so it tests `_battle`: without a record the button is hidden, though its
// red dot is still set.
void BattleScene::checkTowerAwardShow() {
    _towerAward->setVisible(_battle && _battle->is(BATTLE_TYPE::TowerDup));
    UIUtil::setRedDocVisible(_towerAward, DupTowerController::get().getModel().getTrialTower().hasAward());
}

// Outside a replay the record finishes itself. A replay is stopped instead, so onBattleFinish is
// called from here.
void BattleScene::onCloseClick() {
    if (!_battle->getIsReplay()) return _battle->doBattleFinish();
    _battle->stopBattle();
    BattleController::get().leaveVideoList(_battle->getMatch());
    _awaitsFigures = false;
    onBattleFinish();
}

void BattleScene::onSkipClickHandler() {
    if (_isPreview) return close();  // its record never finishes
    TipsController& tips = TipsController::get();
    if (_battle->is(BATTLE_TYPE::PVP) && !maySkipArena())
        return tips.showTips(kArenaSkipLocked, ConfigManager::getSystemParam(kArenaSkipFights));
    // Some records skip only to half time and play on from there; the others finish at once.
    if (!_battle->getSkipsToHalfTime()) return _battle->doBattleFinish();

    const int rounds = _battle->setPassHalfRound();
    _skip->setVisible(false);
    // A negative count means that there was nothing left to skip before half time, which gets its
    // own text.
    tips.showTips(rounds >= 0 ? lang(kSkippedRounds, rounds) : lang(kPastHalfTime));
}

void BattleScene::onSpeedClickHandler() {
    if (!mayDoubleSpeed()) return TipsController::get().showTips(kSpeedLocked);
    BattleModel& model = BattleController::get().getModel();
    model.changeTimeScale();
    _speed->find<Label>("lab_txt")->setText(lang(model.getIsTimeScaleX2() ? kDoubleSpeed : kNormalSpeed));
    // Using the button counts as having seen the hint, so checkGuideSpeedUp will not show it
    // again.
    KeyValueStore::get().setIntegerForKey(speedSeenKey(), 1);
    clearSpeedUpGuide();
}

void BattleScene::onNameClick(BattleSide side) {
    const bool isLeft = side == BATTLE_LEFT;
    // Outside the PVP kinds a name does nothing, except the right one in a guild war.
    if (_battle->getIsPartsOfPVP() || (!isLeft && _battle->is(BATTLE_TYPE::GuildWar)))
        FriendController::get().reqPlayerInfo(isLeft ? _battle->getLeftPlayerId() : _battle->getRightPlayerId());
}

void BattleScene::checkGuideSpeedUp() {
    if (!_speed->isVisible() || !mayDoubleSpeed() || BattleController::get().getModel().getIsTimeScaleX2() ||
        KeyValueStore::get().getIntegerForKey(speedSeenKey()) != 0)
        return;

    const Ref<Widget> bubble = cloneBeside(*find("wt_talkbubble2"), kGuideBubble);
    _bottomInfo->addChild(bubble);
    fillTalkBubble(*bubble, lang(kSpeedGuide), Color::hex(0x412f1f));
    // Puts the bubble at the middle of the button: a button at (100, 40) that is 80 wide and 60
    // high gives (140, 70).
    bubble->setPosition(_speed->getPosition() + Vec2{_speed->getWidth() / 2, _speed->getHeight() / 2});
    Game().UIEffect.addSpineRo(*_speed, kFinger, {.offset = {20, -5}, .loop = true, .scale = 0.8});
    // The mark is written when the time is up, not when the bubble appears.
    delayCallback(kSpeedGuideTime, [this] {
        clearSpeedUpGuide();
        KeyValueStore::get().setIntegerForKey(speedSeenKey(), 1);
    });
}

// Can run twice for one hint, as a tap on the speed button does not cancel the delayed call. The
// bubble may therefore be gone already.
void BattleScene::clearSpeedUpGuide() {
    if (const Ref<Widget> bubble = _bottomInfo->getChild(kGuideBubble)) bubble->removeSelf();
    Game().UIEffect.removeSpine(*_speed, kFinger);
}
