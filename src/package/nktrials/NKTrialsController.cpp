#include "package/nktrials/NKTrialsController.h"

#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/crossboss/CrossBossController.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupTexts.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/model/MainUIDefine.h"
#include "package/nktrials/NKTrialsEvents.h"
#include "package/nktrials/NKTrialsProtocol.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "package/nktrials/NKTrialsTables.h"
#include "package/nktrials/model/NKTrialsDefine.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TrialTraits kTraits{.battleType = BATTLE_TYPE::NKTrials,
                              .lineUp = Formation_Type::NKTrials,
                              .buffs = ConfigManager::getJZTrialBuffCfg,
                              .screens = {.entry = UI::NKTrialsView,
                                          .chapterAward = UI::NKTrialsChatpterAward,
                                          .friendList = UI::NKTrialsFriendListView,
                                          .selfList = UI::NKTrialsSelfListView,
                                          .rankList = UI::NKTrialsRankView,
                                          .rankAwards = UI::NKTrialsRankAwardView},
                              .events = {.fightInfo = Event::JzTrialFightInfo,
                                         .firstPassAward = Event::JzTrialGetAward,
                                         .supportPanel = Event::JzTrialFriendSupportPanel,
                                         .supportUpdate = Event::JzTrialFriendSupportUpdate,
                                         .dispatch = Event::JzTrialDispatchHero},
                              .texts = {.wave{613548},
                                        .awardsBeginIn{613549},
                                        .friendsNotice{613532},
                                        .rankTitle{613543},
                                        .wavesPassed{613544},
                                        .ownRank{613515},
                                        .unranked{613522},
                                        .firstPassOf{613516},
                                        .wavesToGo{613540},
                                        .nothingLeft{613524}}};

}  // namespace

void NKTrialsController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::BATTLE_PLAYER_OPENED, &NKTrialsController::onBattleBegin);
    addGlobalEventHandler(Event::JzTrialBattleWaveFinish, &NKTrialsController::onWaveEnd);
    addGlobalEventHandler(Event::BATTLE_END, &NKTrialsController::onBattleAwarded);
    addGlobalEventHandler(Event::JzTrialBattleEndOpenView, &NKTrialsController::onBattleEndOpenView);
    addGlobalEventHandler(Event::GAME_START, [this] {
        if (Game().UI.getIsOpenUI(UI::NKTrialsSupportView)) reqJzTrialFriendSupportPanel();
    });
}

void NKTrialsController::registerSocketHandler() {
    handle(&NKTrialsController::onSCJzTrialInfo, &NKTrialsController::onSCJzTrialFriendSupportPanel,
           &NKTrialsController::onSCJzTrialFriendSupportUpdate, &NKTrialsController::onSCJzTrialDispatchHero,
           &NKTrialsController::onSCJzTrialChooseBuffPanel, &NKTrialsController::onSCJzTrialChooseAndChallenge,
           &NKTrialsController::onSCJzTrialGetAward, &NKTrialsController::onSCJzTrialFightInfo,
           &NKTrialsController::onSCJzTrialAwardDetail);
}

void NKTrialsController::disconnect() {
    _hasChosen = false;
    getModel().resetData();
}

void NKTrialsController::openNKTrialsView() {
    if (getRecord()->getBuffSelectData()) return openNKTrialsSelectBuffView();
    const BattleController& battles = BattleController::get();
    const Ref<OneBattleDataVo> stored = battles.getModel().getBattleDataVo(BATTLE_TYPE::NKTrials);
    if (battles.getIsInBattleTime(BATTLE_TYPE::NKTrials) || (stored && stored->getNKTrialsIsBattling()))
        Game().UI.openUI(UI::BattleScene, {stored});
    else
        Game().UI.openUI(UI::NKTrialsView);
}

void NKTrialsController::openNKTrialsSelectBuffView() {
    if (getRecord()->getBuffSelectData()) Game().UI.openUI(UI::NKTrialsSelectBuffView);
}

void NKTrialsController::openNKTrialsBattleView() {
    if (!Game().UI.getIsOpenUI(UI::NKTrialsBattleView)) Game().UI.openUI(UI::NKTrialsBattleView);
}

void NKTrialsController::openNKTrialsSupportView() {
    Game().UI.openUI(UI::NKTrialsSupportView);
}

void NKTrialsController::openNKTrialsPreviewView() {
    Game().UI.openUI(UI::NKTrialsPreviewView);
}

void NKTrialsController::setNKTrialsStart(bool started) {
    getRecord()->setEndlessStart(started);
}

const TrialTraits& NKTrialsController::getTraits() const {
    return kTraits;
}

Ref<EndlessVo> NKTrialsController::getRecord() const {
    return getModel().getNKTrialVo();
}

RankType NKTrialsController::getRankType() const {
    return NKTrialsDefine::getRankType(getModel().getNKTrialVo()->getCamp());
}

std::vector<TrialRankCfg> NKTrialsController::getRankBands() const {
    const auto trial = ConfigManager::getJZTrialCfg(static_cast<int>(getModel().getNKTrialVo()->getCamp()));
    return trial ? trial->rank_list : std::vector<TrialRankCfg>();
}

void NKTrialsController::reqChooseBuff(int buffId) {
    _hasChosen = true;
    sendMsg(CS_JZ_TRIAL_CHOOSE_AND_CHALLENGE{buffId});
}

void NKTrialsController::reqTrialGetAward() {
    sendMsg(CS_JZ_TRIAL_GET_AWARD{});
}

void NKTrialsController::reqJzTrialAwardDetail() {
    sendMsg(CS_JZ_TRIAL_AWARD_DETAIL{});
}

void NKTrialsController::reqJzTrialFriendSupportPanel() {
    sendMsg(CS_JZ_TRIAL_FRIEND_SUPPORT_PANEL{});
}

void NKTrialsController::reqChooseSupport(DupDefine::SupportAction action, const SupportId& id) {
    sendMsg(CS_JZ_TRIAL_CHOOSE_SUPPORT{action, id});
}

void NKTrialsController::reqDispatchHero(const HeroId& heroId) {
    sendMsg(CS_JZ_TRIAL_DISPATCH_HERO{heroId});
}

void NKTrialsController::reqCurrentWave() {
    BattleController::get().reqStartBattle(BATTLE_TYPE::NKTrials, {.id = getRecord()->getCurId()});
}

void NKTrialsController::onBattleBegin() {
    if (BattleController::get().getCurShowBattleType() == BATTLE_TYPE::NKTrials) openNKTrialsBattleView();
}

void NKTrialsController::onWaveEnd(const BattleTypeNotice& wave) {
    if (wave.battleType == BATTLE_TYPE::NKTrials) reqCurrentWave();
}

void NKTrialsController::onBattleEndOpenView(BATTLE_TYPE type) {
    if (type != BATTLE_TYPE::NKTrials) return;
    CrossBossController::get().openEntranceView();
    // Until its award has come, a lost run counts as going on, and the trial would lead back into it.
    const Ref<OneBattleDataVo> stored = BattleController::get().getModel().getBattleDataVo(type);
    getModel().awaitsAward = stored && stored->getNKTrialsIsBattling() && !stored->getSelfIsWin();
    if (!getModel().awaitsAward) openNKTrialsView();
}

void NKTrialsController::onBattleAwarded(const BattleTypeNotice& battle) {
    if (battle.battleType == BATTLE_TYPE::NKTrials && std::exchange(getModel().awaitsAward, false)) openNKTrialsView();
}

void NKTrialsController::onSCJzTrialInfo(const SC_JZ_TRIAL_INFO& packet) {
    getModel().getNKTrialVo()->parseServerData(packet);
    fireGlobalEvent(Event::JzTrialInfo);
    RankController::get().reqRankInfo(getRankType(), RankSubtype::TopThree);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void NKTrialsController::onSCJzTrialFriendSupportPanel(const SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL& packet) {
    getModel().initNKTrialsSupportInfo(packet);
    fireGlobalEvent(Event::JzTrialFriendSupportPanel);
    fireGlobalEvent(Event::JzTrialDispatchHero);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void NKTrialsController::onSCJzTrialFriendSupportUpdate(const SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE& packet) {
    getModel().updateNKTrialsSupportInfo(packet);
    fireGlobalEvent(Event::JzTrialFriendSupportUpdate);
}

void NKTrialsController::onSCJzTrialDispatchHero(const SC_JZ_TRIAL_DISPATCH_HERO& packet) {
    getModel().updateNKTrialsDispatchInfo(packet);
    fireGlobalEvent(Event::JzTrialDispatchHero);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void NKTrialsController::onSCJzTrialChooseBuffPanel(const SC_JZ_TRIAL_CHOOSE_BUFF_PANEL& packet) {
    getModel().saveNKTrialsBuffData(packet);
    if (Game().UI.getIsOpenUI(UI::NKTrialsBattleView) || Game().UI.getIsOpenUI(UI::NKTrialsView))
        openNKTrialsSelectBuffView();
    else if (packet.floor > 0 && !packet.heroes.empty() && !packet.buffIds.empty())
        fireGlobalEvent(Event::MainUI_AddHelpTip, MainUIDefine::Help_Type::NKTRIALS_SELECT_BUFF);
    setNKTrialsStart(true);
}

void NKTrialsController::onSCJzTrialChooseAndChallenge(const SC_JZ_TRIAL_CHOOSE_AND_CHALLENGE& packet) {
    getRecord()->setBuffId(packet.buffId);
    TipsController::get().showTips(DupText::kChosen);
    // A wave is shown only over the hub, and a link leads to the trial without it.
    if (Game().UI.getIsOpenUI(UI::NKTrialsView) && !CrossBossController::get().isEntranceViewOpen())
        CrossBossController::get().openEntranceView();
    if (std::exchange(_hasChosen, false)) reqCurrentWave();
    fireGlobalEvent(Event::MainUI_RemoveHelpTip, MainUIDefine::Help_Type::NKTRIALS_SELECT_BUFF);
    setNKTrialsStart(false);
    getRecord()->clearBuffData();
    Game().UI.closeUI(UI::NKTrialsSelectBuffView);
}

void NKTrialsController::onSCJzTrialGetAward(const SC_JZ_TRIAL_GET_AWARD& packet) {
    getRecord()->setFetchId(packet.fetchId);
    fireGlobalEvent(Event::JzTrialGetAward);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void NKTrialsController::onSCJzTrialFightInfo(const SC_JZ_TRIAL_FIGHT_INFO& packet) {
    getRecord()->updateFight(packet.curId, packet.buffId, packet.awards, packet.maxId);
    setNKTrialsStart(true);
    fireGlobalEvent(Event::JzTrialFightInfo);
    fireGlobalEvent(Event::JzTrialGetAward);
}

void NKTrialsController::onSCJzTrialAwardDetail(const SC_JZ_TRIAL_AWARD_DETAIL& packet) {
    Game().UI.openUI(UI::NKTrialsRewardView, {packet.camps});
}
