/*
 * Plays a battle record on screen. `active` builds the field, cues and HUD, subscribes to the
 * record and opens the companion overlays; `onUpdate` then builds the figures bit by bit until
 * `startPlayBattle` sets the record going. From there the record drives the scene through its
 * events, and each attack gets a `BattleAttackPlayer`. Attacks may still have hits to show when
 * units vanish or the scene closes, so `applyUnshownHits` has to run before either. `deactive`
 * takes everything down again and settles a record that was left early.
 */
#include "package/battle/view/BattleScene.h"

#include "core/Audio.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/scene/BattleField.h"
#include "package/battle/view/scene/BattleHud.h"
#include "package/battle/view/scene/BattleScreenCues.h"
#include "package/heaven/HeavenController.h"
#include "package/onhook/OnHookController.h"
#include "package/sdk/Sdk.h"

namespace {

// `deactive` unsubscribes from exactly these, so an event added to `listenToRecord` must be added
// here as well.
constexpr const EventName* kRecordEvents[] = {
    &OneBattleDataVo::PlayOneAttack,       &OneBattleDataVo::BattleFinish,        &OneBattleDataVo::HasHeroDestroy,
    &OneBattleDataVo::NewHerosRefresh,     &OneBattleDataVo::PlayAlternate,       &OneBattleDataVo::PlayHeroTalkBubble,
    &OneBattleDataVo::PassHalfRoundChange, &OneBattleDataVo::BeforeHalfRoundJump,
};

constexpr int kFramesPerFigure = 10;
constexpr double kBannerDelay = 0.5, kLatestStart = 4, kSpeedGuideDelay = 4, kTopViewDelay = 0.02;
constexpr double kElementCloseDelay = 1, kCompareResultDelay = 0.5;
/// The main screen's bottom bar, for which the layout leaves room.
constexpr double kDesignBarHeight = 128;

/// The kind of progress bar that a match of several fights shows, if it has one.
std::optional<int> matchProgressKind(const OneBattleDataVo& battle) {
    // The kind is handed to `BattleInfoJzView`, which skips the first extra value for kind 1. That
    // is why the arena needs more than two entries and the other matches only one.
    const std::size_t entries = battle.getExtDataList().size();
    if (battle.is(BATTLE_TYPE::JZ_Arena1) && entries > 2) return 1;
    const bool isMatch =
        battle.getIsBeautyBattle() || battle.is(BATTLE_TYPE::EquityPvp) || battle.is(BATTLE_TYPE::DragonDestinyTest);
    return isMatch && entries > 0 ? std::optional(2) : std::nullopt;
}

}  // namespace

void BattleScene::setUp() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    screen.scaleToWith(*find("wt_ui"));
    screen.scaleToWith(*_container);
    // Moves the bottom panel by the difference between the real bar and the designed one: a bar of
    // 160 moves it by 32.
    _bottomInfo->setPositionY(_bottomInfo->getPositionY() + screen.mainuiBottomHeight - kDesignBarHeight);

    // A tenth to spare, so that no edge shows during a shake.
    const double cover = std::max(screen.heightScale / screen.widthScale, 1.0) + 0.1;
    // A height scale of 1.2 with a width scale of 1 gives 1.3. On a screen that is relatively
    // wider the ratio is below 1, and the result is 1.1.
    for (const char* name : {"img_scenebg", "img_scenebg2", "img_scenefront"}) find(name)->setScale(cover);
    for (const char* name : {"img_screenMaskUp", "img_heroMask"}) find(name)->setScale(cover, cover + 0.1);
}

void BattleScene::active(const BattleViewArgs& args) {
    require(args.battle, "the battle scene needs a record");
    BattleController& controller = BattleController::get();
    _battle = args.battle;
    controller.setShownBattle(_battle);
    _openTime = deviceTime();
    // Stays true until the fight is started, by whichever comes first: the last figure or the
    // `kLatestStart` timer.
    _awaitsFigures = true;
    _isPreview = controller.getModel().getDebugMode();
    _stage = {make<BattleField>(_container, _battle), make<BattleScreenCues>(_container),
              make<BattleHud>(getRoot(), _battle)};

    refreshView();
    _stage.hud->companions().setUp();
    _stage.field->createHeros();
    _stage.field->refreshBuffShow();
    listenToRecord();
    enableUpdate(true);
    // Called twice for a head start; `playAttack` then asks for one more with each attack that has
    // a skill display.
    preloadNextSkillRes();
    preloadNextSkillRes();

    fireGlobalEvent(Event::BATTLE_PLAYER_OPENED);
    controller.closeBattleStartView(_battle->getBattleType());
    // Starts the fight even if some figures are not built by then.
    delayCallback(kLatestStart, &BattleScene::startPlayBattle);
    delayCallback(kSpeedGuideDelay, &BattleScene::checkGuideSpeedUp);
    playMusic();
    checkTowerAwardShow();
    openCompanionViews();
}

void BattleScene::playMusic() {
    const auto music = BattleController::get().getModel().getBattleSceneMusic(_battle->getBattleType());
    // Without music of its own, a battle type leaves the current music playing.
    if (music) Game().Audio.play(*music);
}

void BattleScene::deactive() {
    // Nothing was set up, or it has been taken down already.
    if (!_battle) return;
    BattleController::get().setShownBattle(nullptr);
    Game().Audio.stopMusic();
    enableUpdate(false);
    for (const EventName* event : kRecordEvents) _battle->removeEventListener(*event, *this);

    // Must come before the attacks and the stage are destroyed, or the remaining hits would be
    // lost.
    applyUnshownHits();
    for (const Ref<BattleAttackPlayer>& attack : std::exchange(_attacks, {})) attack->destroy();
    // Emptying the member first makes `getSoById` return null during the teardown instead of
    // reaching into a field that is being destroyed.
    const BattleStage stage = std::exchange(_stage, {});
    stage.cues->destroy();
    stage.hud->destroy();
    stage.field->destroy();
    clearSpeedUpGuide();
    // Reads `_battle`, so it has to run before the member is emptied below.
    closeCompanionViews();

    const Ref<OneBattleDataVo> battle = std::exchange(_battle, nullptr);
    battle->clearAllSkillRes();
    if (!battle->getIsFinished()) leaveUnfinished(*battle);
    fireGlobalEvent(Event::BATTLE_PLAYER_ENDED);
}

// Settles a record that the player left before its end. A comparison finishes after half a second.
// A match fight finishes at once, or, when it belongs to a video list, stops and reports the end
// of the whole match. A record already under way matches none of these cases and is left to run
// on.
void BattleScene::leaveUnfinished(OneBattleDataVo& battle) {
    BattleController& controller = BattleController::get();
    if (battle.getIsCompareType()) {
        battle.finishAfter(kCompareResultDelay);
    } else if (battle.getIsBeautyBattle() || battle.is(BATTLE_TYPE::EquityPvp)) {
        if (!battle.getIsInVideoList()) return battle.doBattleFinish();
        battle.stopBattle();
        controller.reqBattleVidelistEnd(battle.getMatch());
    } else if (_awaitsFigures && !battle.getHasShowed() && !_isPreview) {
        // Left before its figures were ready, it must still come to its award, or to the next fight of its list.
        battle.startPlayBattle();
    }
}

void BattleScene::listenToRecord() {
    _battle->addEventListener(OneBattleDataVo::PlayOneAttack, *this, &BattleScene::onPlayOneAttack);
    _battle->addEventListener(OneBattleDataVo::BattleFinish, *this, &BattleScene::onBattleFinish);
    _battle->addEventListener(OneBattleDataVo::HasHeroDestroy, *this, [this] {
        // The hits are applied while the units they belong to still exist; only then does the
        // field clear away the destroyed ones.
        applyUnshownHits();  // now, or they would strike the next wave's units of the same ids
        _stage.field->refresDestroyHeros();
    });
    _battle->addEventListener(OneBattleDataVo::NewHerosRefresh, *this, [this] {
        _stage.field->createHeros();
        refreshView();
    });
    _battle->addEventListener(OneBattleDataVo::PlayAlternate, *this, [this] { _stage.field->createHeros(); });
    _battle->addEventListener(OneBattleDataVo::PlayHeroTalkBubble, *this, [this](const BattleTalkBubble& talk) {
        _stage.field->playOneTalkBubble(talk.id, talk.content);
    });
    _battle->addEventListener(OneBattleDataVo::PassHalfRoundChange, *this, &BattleScene::refreshSkipButton);
    _battle->addEventListener(OneBattleDataVo::BeforeHalfRoundJump, *this, &BattleScene::applyUnshownHits);
}

void BattleScene::refreshView() {
    _stage.field->refreshBattleBg();
    _stage.hud->refreshView();
    refreshButtons();
}

void BattleScene::openCompanionViews() {
    // The banner belongs to the time before the fight, so a record that is already running opens
    // without it.
    if (_battle->getHasStartTipEffect() && _battle->getIsReadyTime() && !_battle->getIsDramaType())
        delayCallback(kBannerDelay, [this] { Game().UI.openUI(UI::BattleStartTipView, {_battle}); });
    if (_battle->is(BATTLE_TYPE::Heaven)) HeavenController::get().openHeavenBattleInfoView(_battle);
    if (_battle->is(BATTLE_TYPE::Story))
        delayCallback(kTopViewDelay, [] { OnHookController::get().openOnHookTopView(); });

    const std::vector<Json>& extras = _battle->getExtDataList();
    if (const auto kind = matchProgressKind(*_battle)) Game().UI.openUI(UI::BattleInfoJzView, {*kind, extras});
    // For this type the first extra value must be 1 for the boss overlay to open; the overlay
    // itself reads from the second on.
    if (_battle->is(BATTLE_TYPE::JZ_FIGHT) && OneBattleDataVo::getExtNumber(extras, 0) == 1)
        Game().UI.openUI(UI::BattleInfoJzFightBossView, {extras});
}

void BattleScene::closeCompanionViews() {
    // These three are closed without checking which was opened, while the two below depend on the
    // battle type just as their opening did.
    Game().UI.closeUI(UI::BattleStartTipView);
    Game().UI.closeUI(UI::BattleInfoJzView);
    Game().UI.closeUI(UI::BattleInfoJzFightBossView);
    if (_battle->is(BATTLE_TYPE::Heaven)) HeavenController::get().closeHeavenBattleInfoView();
    if (_battle->is(BATTLE_TYPE::Story)) OnHookController::get().closeOnHookTopView();
}

void BattleScene::preloadNextSkillRes() {
    if (!Sdk::isIos()) _battle->preloadNextSkillRes();
}

void BattleScene::onUpdate(double delta) {
    _stage.field->update(delta);
    // Building a figure is costly, so they come slowly unless the fight is already on.
    const bool isDue = _frame++ % kFramesPerFigure == 0 || !_battle->getIsReadyTime() || _battle->getIsDramaType();
    // While the fight has yet to begin, a figure is built on frames 0, 10, 20 and so on, and
    // otherwise on every frame. Once none is left this calls `startPlayBattle` repeatedly, which
    // takes effect only the first time.
    if (isDue && !_stage.field->buildNextFigure()) startPlayBattle();
}

void BattleScene::startPlayBattle() {
    // Clears the flag as it tests it, so the later of the two callers does nothing.
    if (!std::exchange(_awaitsFigures, false)) return;
    _stage.field->enterFigures();
    // A preview brings its figures in but does not start the record.
    if (!_isPreview) _battle->startPlayBattle();
}

Ref<HeroBattleSo> BattleScene::getSoById(int unitId, bool aliveOnly) const {
    // Null when the scene has no stage, before opening and after closing, as well as when the
    // field finds no such unit.
    return _stage.field ? _stage.field->getSoById(unitId, aliveOnly) : nullptr;
}

void BattleScene::onPlayOneAttack(const Ref<AttackVo>& attack) {
    // An attack that arrives at the very time of opening is only calculated, not animated. The
    // buffs are refreshed in both cases.
    if (deviceTime() == _openTime)
        _battle->calculateOneAttack(*attack);
    else
        playAttack(attack);
    _stage.field->refreshBuffShow();
}

void BattleScene::playAttack(const Ref<AttackVo>& attack) {
    if (!_battle) return;
    // Finished players are dropped here, at the next attack, and not at the moment they end.
    std::erase_if(_attacks, std::mem_fn(&BattleAttackPlayer::isFinished));
    if (attack->getHasSkillDisplay()) {
        // Runs before the new attack is added, so that it does not yield to itself.
        for (const Ref<BattleAttackPlayer>& earlier : _attacks) earlier->yieldTo(*attack);
        preloadNextSkillRes();
    }
    _attacks.emplace_back(make<BattleAttackPlayer>(_stage, attack))->play();
    if (_battle->getIsDramaType()) refreshSkipButton();
}

void BattleScene::applyUnshownHits() {
    for (const Ref<BattleAttackPlayer>& attack : _attacks) attack->applyUnshownHits();
}

void BattleScene::onBattleFinish() {
    // This type leaves its scene open for one more second; the others return at once.
    if (_battle->is(BATTLE_TYPE::Ele))
        delayCallback(kElementCloseDelay, &BattleScene::returnToFeature);
    else
        returnToFeature();
}

void BattleScene::returnToFeature() {
    // Kept in a local, because closing empties `_battle` and the next call still needs the record.
    const Ref<OneBattleDataVo> battle = _battle;
    close();
    BattleController::get().openBattleStartView(battle);
}
