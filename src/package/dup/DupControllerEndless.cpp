/*
 * Runs the endless trial: it opens the trial's screens, asks for waves and turns the server's
 * packets into model changes and events. A wave that ends asks for the current one again, and its
 * start brings up the battle view, so the run goes on by itself. A pending choice of buffs takes
 * precedence over the entry screen, and its answer asks for the next wave. After a lost run, the
 * way back to the entry screen waits for the award notice. Handlers update the model before they
 * fire events or open screens, which read from it.
 */
#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "core/utils/PathUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/Holdings.h"
#include "package/dup/DupController.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupScreens.h"
#include "package/dup/DupTexts.h"
#include "package/dup/model/DupModel.h"
#include "package/dup/model/vo/EndlessVo.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/model/MainUIDefine.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kLendingPaid{401}, kHeroLent{12075};
}

void DupController::registerEndlessHandlers() {
    handle(&DupController::onSCTrialPanel, &DupController::onSCChooseBuffPanel, &DupController::onSCChooseAndChallenge,
           &DupController::onSCTrialFightInfo, &DupController::onSCTrialGetAward,
           &DupController::onSCFriendSupportPanel, &DupController::onSCFriendSupportUpdate,
           &DupController::onSCDispatchHero);
}

void DupController::openEndlessView(bool showRunningBattle) {
    const Ref<EndlessVo> endless = getModel().getEndlessInfo();
    // A pending choice comes before everything else, even a running battle.
    if (endless->getBuffSelectData()) return openEndlessSelectBuffView();

    BattleController& battles = BattleController::get();
    const Ref<OneBattleDataVo> stored = battles.getModel().getBattleDataVo(BATTLE_TYPE::EndlessDup);
    // Two signs count as a run: a battle of this type in progress, or stored battle data that says
    // the trial is still on. The entry screen needs both to be absent.
    if (!isRunning(BATTLE_TYPE::EndlessDup) && !(stored && stored->getEndlessIsBattling())) {
        Game().UI.openUI(UI::EndlessView);
        RankController::get().reqRankInfo(RankType::EndlessTrial, RankSubtype::TopThree);
    } else if (showRunningBattle) {
        Game().UI.openUI(UI::BattleScene, {stored});
    } else {
        // Starts from getStartId(), unlike reqCurrentWave(), which goes by getCurId().
        battles.reqStartBattle(BATTLE_TYPE::EndlessDup, {.id = endless->getStartId()});
    }
}

void DupController::openEndlessRewardView() {
    Game().UI.openUI(UI::EndlessRewardView);
}

void DupController::openEndlessSupportView() {
    Game().UI.openUI(UI::EndlessSupportView);
}

void DupController::openEndlessSelectBuffView() {
    // Does nothing without buff data, so callers needn't test for it first.
    if (getModel().getEndlessInfo()->getBuffSelectData()) Game().UI.openUI(UI::EndlessSelectBuffView);
}

void DupController::openEndlessBattleView() {
    // Each wave begins a battle of its own, so the view is often open already and must not be
    // opened again.
    if (!Game().UI.getIsOpenUI(UI::EndlessBattleView)) Game().UI.openUI(UI::EndlessBattleView);
}

void DupController::openEndlessRankView() {
    notBuiltOpener("rank");
}

void DupController::setEndlessStart(bool started) {
    getModel().getEndlessInfo()->setEndlessStart(started);
}

bool DupController::isEndlessStart() const {
    return getModel().isStart();
}

void DupController::reqChooseSupport(DupDefine::SupportAction action, const SupportId& id) {
    sendMsg(CS_CHOOSE_SUPPORT{action, id});
}

void DupController::reqCurrentWave() {
    BattleController::get().reqStartBattle(BATTLE_TYPE::EndlessDup, {.id = getModel().getEndlessInfo()->getCurId()});
}

/// Until its award has come, a lost run counts as going on, and entering the trial would ask for another wave.
void DupController::returnToEndless() {
    openDupView();
    const Ref<OneBattleDataVo> stored = BattleController::get().getModel().getBattleDataVo(BATTLE_TYPE::EndlessDup);
    // Set only for a stored run that still counts as going on and wasn't won. Any other case
    // clears the flag and opens the trial at once.
    _awaitsEndlessAward = stored && stored->getEndlessIsBattling() && !stored->getSelfIsWin();
    if (!_awaitsEndlessAward) openEndlessView();
}

void DupController::onBattleAwarded(const BattleTypeNotice& battle) {
    // The type is tested first, so the award of another battle leaves the flag alone. The exchange
    // clears it in the same step, so a second notice for the same run doesn't open the trial
    // again.
    if (battle.battleType == BATTLE_TYPE::EndlessDup && std::exchange(_awaitsEndlessAward, false)) openEndlessView();
}

void DupController::onBattleBegin() {
    if (BattleController::get().getCurShowBattleType() == BATTLE_TYPE::EndlessDup) openEndlessBattleView();
}

void DupController::onEndLessWaveEnd(const BattleTypeNotice& wave) {
    // Waves of other battle types pass through here too and must not ask for an endless wave.
    if (wave.battleType == BATTLE_TYPE::EndlessDup) reqCurrentWave();
}

void DupController::onSCTrialPanel(const SC_TRIAL_PANEL& packet) {
    getModel().parseEndlessServerData(packet);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupController::onSCChooseBuffPanel(const SC_CHOOSE_BUFF_PANEL& packet) {
    // Has to come first, since openEndlessSelectBuffView() opens only if the model holds buff
    // data.
    getModel().saveEndlessBuffData({packet.waveId, packet.heroes, packet.buffIds});
    // The choice pops up only over the trial's own screens. Elsewhere the player gets a help tip
    // instead, and only if the packet has a wave, heroes and buffs to choose from.
    if (Game().UI.getIsOpenUI(UI::EndlessBattleView) || Game().UI.getIsOpenUI(UI::EndlessView))
        openEndlessSelectBuffView();
    else if (packet.waveId > 0 && !packet.heroes.empty() && !packet.buffIds.empty())
        fireGlobalEvent(Event::MainUI_AddHelpTip, MainUIDefine::Help_Type::ENDLESS_SELECT_BUFF);
    setEndlessStart(true);
}

void DupController::onSCChooseAndChallenge(const SC_CHOOSE_AND_CHALLENGE& packet) {
    getModel().setEndlessDupBuff(packet.buffId);
    TipsController::get().showTips(DupText::kChosen);
    // A wave is shown only over the hub, and a link leads to the entry screen without it.
    if (Game().UI.getIsOpenUI(UI::EndlessView) && !isDupViewOpen()) openDupView();
    // Sent once the hub is open, for the reason above, and before the choice is cleared away
    // below.
    reqCurrentWave();
    fireGlobalEvent(Event::MainUI_RemoveHelpTip, MainUIDefine::Help_Type::ENDLESS_SELECT_BUFF);
    setEndlessStart(false);
    // As long as this data stays, openEndlessView() leads back to the choice.
    getModel().getEndlessInfo()->clearBuffData();
    Game().UI.closeUI(UI::EndlessSelectBuffView);
}

void DupController::onSCTrialFightInfo(const SC_TRIAL_FIGHT_INFO& packet) {
    getModel().parseEndlessFightInfo(packet);
    // Sets again what the answer to a buff choice has switched off.
    setEndlessStart(true);
    fireGlobalEvent(Event::UPDATE_ENDLESS_BATTLE_INFO);
    fireGlobalEvent(Event::UPDATE_FIRST_PASS_AWARD);
}

void DupController::onSCTrialGetAward(const SC_TRIAL_GET_AWARD& packet) {
    getModel().getEndlessInfo()->setFetchId(packet.fetchId);
    fireGlobalEvent(Event::UPDATE_FIRST_PASS_AWARD);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupController::onSCFriendSupportPanel(const SC_FRIEND_SUPPORT_PANEL& packet) {
    // One packet serves two modes. The expedition's share is repacked and handed to its own
    // handler, and a kind that is neither is ignored.
    if (packet.kind == DupDefine::SupportPanelKind::Endless) {
        getModel().initEndlessSupportInfo(packet.dispatched, packet.supports);
        fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
    } else if (packet.kind == DupDefine::SupportPanelKind::Expedition) {
        onSCExpeditionFriendSupportPanel({packet.dispatched, packet.supports});
    }
}

void DupController::onSCFriendSupportUpdate(const SC_FRIEND_SUPPORT_UPDATE& packet) {
    getModel().updateEndlessSupportInfo(packet.changed, packet.removed);
}

void DupController::onSCDispatchHero(const SC_DISPATCH_HERO& packet) {
    // Zero means success. With any other result the model stays as it was and no message appears
    // here, though the red dot is still updated below.
    if (packet.result == 0) {
        getModel().getEndlessInfo()->updateDispatch(packet.dispatched);
        TipsController::get().showTips(kLendingPaid, PathUtil::getItemIconPath(Holdings::kCoinTid));
        TipsController::get().showTips(kHeroLent);
        fireGlobalEvent(Event::UPDATE_ENDLESS_DISPATCH_HERO);
    }
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}
