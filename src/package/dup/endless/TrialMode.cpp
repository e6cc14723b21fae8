/*
 * Runs the course of a trial for any mode that supplies traits, a record and an enter step. A buff
 * offer is stored and shown, the confirmed choice requests a wave, each finished wave requests the
 * current one, and the end of the run leads back to the hub and into enter. Two flags on the
 * record join events that arrive separately: awaitsWave links a choice to its battle, and
 * awaitsAward holds back enter after a lost run.
 */
#include "package/dup/endless/TrialMode.h"

#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupTexts.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"

void TrialMode::openBuffChoice() const {
    if (getRecord()->getBuffSelectData()) Game().UI.openUI(getTraits().screens.buffChoice);
}

void TrialMode::openBattleView() const {
    const UIName view = getTraits().screens.battle;
    if (!Game().UI.getIsOpenUI(view)) Game().UI.openUI(view);
}

void TrialMode::reqCurrentWave() const {
    BattleController::get().reqStartBattle(getTraits().battleType, {.id = getRecord()->getCurId()});
}

void TrialMode::onBattleBegin() {
    const Ref<OneBattleDataVo> shown = BattleController::get().getIsShowBattleData();
    // Replays and battles of other modes open no trial view.
    if (shown && shown->is(getTraits().battleType) && !shown->getIsReplay()) openBattleView();
}

void TrialMode::onWaveEnd(const BattleTypeNotice& wave) {
    if (wave.battleType == getTraits().battleType) reqCurrentWave();
}

void TrialMode::onSceneClosed(BATTLE_TYPE type) {
    if (type != getTraits().battleType) return;
    Game().UI.openUI(getTraits().screens.hub);
    // Until its award has come, a lost run counts as going on, and the trial would lead back into it.
    const Ref<OneBattleDataVo> stored = BattleController::get().getModel().getBattleDataVo(type);
    // True only for a lost run whose wave still counts as in battle; without a stored record it is
    // false and enter follows at once.
    getRecord()->awaitsAward = stored && stored->getWaveIsBattling() && !stored->getSelfIsWin();
    if (!getRecord()->awaitsAward) enter();
}

void TrialMode::onBattleAwarded(const BattleTypeNotice& battle) {
    // The exchange clears the flag as it reads it, so enter runs once per lost run, and an award
    // that nobody waits for changes nothing.
    if (battle.battleType == getTraits().battleType && std::exchange(getRecord()->awaitsAward, false)) enter();
}

void TrialMode::onBuffOffer(const EndlessBuffOffer& offer) {
    const TrialTraits& traits = getTraits();
    // Stored first, because openBuffChoice opens nothing unless the record holds an offer.
    getRecord()->setBuffData(offer);
    if (Game().UI.getIsOpenUI(traits.screens.battle) || Game().UI.getIsOpenUI(traits.screens.entry))
        openBuffChoice();
    else if (offer.waveId > 0 && !offer.heroes.empty() && !offer.buffIds.empty())
        fireGlobalEvent(Event::MainUI_AddHelpTip, traits.buffHelpTip);
    getRecord()->setEndlessStart(true);
}

void TrialMode::onBuffChosen(int buffId) {
    const TrialTraits& traits = getTraits();
    getRecord()->setBuffId(buffId);
    TipsController::get().showTips(DupText::kChosen);
    // A wave is shown only over the hub, and a link leads to the entry screen without it.
    if (Game().UI.getIsOpenUI(traits.screens.entry) && !Game().UI.getIsOpenUI(traits.screens.hub))
        Game().UI.openUI(traits.screens.hub);
    // Requested before the offer is cleared below; the flag is spent here, so a repeated
    // confirmation can't request the wave twice.
    if (std::exchange(getRecord()->awaitsWave, false)) reqCurrentWave();
    fireGlobalEvent(Event::MainUI_RemoveHelpTip, traits.buffHelpTip);
    getRecord()->setEndlessStart(false);
    getRecord()->clearBuffData();
    Game().UI.closeUI(traits.screens.buffChoice);
}

// Both events fire because the best wave, updated along with the fight, can also matter to the
// award display.
void TrialMode::onFightInfo(int wave, int buffId, const ItemCounts& awards, int bestWave) {
    getRecord()->updateFight(wave, buffId, awards, bestWave);
    getRecord()->setEndlessStart(true);
    fireGlobalEvent(getTraits().events.fightInfo);
    fireGlobalEvent(getTraits().events.firstPassAward);
}

// Stores the wave whose award waits next, then has the award display and the red mark catch up.
void TrialMode::onFirstPassAward(int nextWave) {
    getRecord()->setFetchId(nextWave);
    fireGlobalEvent(getTraits().events.firstPassAward);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}
