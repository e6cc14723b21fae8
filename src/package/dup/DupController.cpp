#include "package/dup/DupController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/common/CommonTexts.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupScreens.h"
#include "package/dup/model/DupModel.h"
#include "package/dup/model/vo/EndlessVo.h"
#include "package/dup/model/vo/StarRiverTemple.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kAskToSweepAll{614029};
}

void DupController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::BATTLE_PLAYER_OPENED, &DupController::onBattleBegin);
    addGlobalEventHandler(Event::ENDLESS_WAVE_FINISH, &DupController::onEndLessWaveEnd);
    addGlobalEventHandler(Event::BATTLE_END, &DupController::onBattleAwarded);
    addGlobalEventHandler(Event::DUP_BATTLE_END_OPEN_VIEW, &DupController::onBattleEndOpenView);
}

void DupController::registerSocketHandler() {
    handle(&DupController::onSCDailyDupPanel, &DupController::onSCDailyDupUpdate,
           &DupController::onSCDailyDupSweepPreview, &DupController::onSCTemplePanel,
           &DupController::onSCTempleBossData, &DupController::onSCTempleBossRecord);
    registerEndlessHandlers();
    registerExpeditionHandlers();
}

void DupController::disconnect() {
    getModel().resetData();
    _openExped = _awaitsEndlessAward = false;
}

void DupController::backLogin() {
    BaseController::backLogin();
    _openExped = _awaitsEndlessAward = false;
}

bool DupController::isRunning(BATTLE_TYPE type) {
    return static_cast<bool>(BattleController::get().getIsInBattleTime(type));
}

bool DupController::resumeBattle(BATTLE_TYPE type) {
    if (!isRunning(type)) return false;
    BattleController::get().reqStartBattle(type);
    return true;
}

void DupController::openDupView() {
    Game().UI.openUI(UI::DupView);
}

bool DupController::isDupViewOpen() const {
    return Game().UI.getIsOpenUI(UI::DupView);
}

void DupController::onBattleEndOpenView(BATTLE_TYPE type) {
    if (type == BATTLE_TYPE::EndlessDup) return returnToEndless();
    const std::optional<int> index = indexOf(DupDefine::kDailyBattleTypes, type);
    if (!index || type == BATTLE_TYPE::ViceHero) return;
    openDupView();
    openDailyDupView(static_cast<DailyDupType>(*index + 1));
    getModel().getEndlessInfo()->clearAward();
}

void DupController::openDailyDupView(std::optional<DailyDupType> type) {
    bool isResumed = false;
    for (const BATTLE_TYPE battleType : DupDefine::kDailyBattleTypes) isResumed |= resumeBattle(battleType);
    if (!isResumed) Game().UI.openUI(UI::DailyDupView, {type});
}

void DupController::onSCDailyDupPanel(const SC_DAILY_DUP_PANEL& packet) {
    getModel().updateDailyDupInfo(packet.list, true);
    fireGlobalEvent(Event::UPDATE_DAILY_DUP_INFO);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupController::onSCDailyDupUpdate(const SC_DAILY_DUP_UPDATE& packet) {
    getModel().updateDailyDupInfo(packet.list, false);
    fireGlobalEvent(Event::UPDATE_DAILY_DUP_INFO);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupController::onSCDailyDupSweepPreview(const SC_DAILY_DUP_SWEEP_PREVIEW& packet) {
    TipsController& tips = TipsController::get();
    if (packet.result != 1) return tips.showTips(CommonText::kNotEnoughDiamonds);
    tips.openCustomTipsMessageView(lang(kAskToSweepAll, packet.freeTimes, packet.buyTimes, packet.cost),
                                   whileAlive([this, type = packet.type] { reqSweepAll(type); }));
}

void DupController::openStarRiverDupView() {
    if (!resumeBattle(BATTLE_TYPE::StarRiverTemple)) {
        reqTempleBossPanel();
        Game().UI.openUI(UI::StarRiverInfoView);
    }
    getModel().getStarRiverInfo()->setInitState(false);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupController::onSCTemplePanel(const SC_TEMPLE_PANEL& packet) {
    getModel().parseTempleInfo(packet.seats);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupController::onSCTempleBossData(const SC_TEMPLE_BOSS_DATA& packet) {
    Game().UI.openUI(UI::StarRiverChallengeView, packet);
}

void DupController::onSCTempleBossRecord(const SC_TEMPLE_BOSS_RECORD& packet) {
    Game().UI.openUI(UI::StarRiverRecordView,
                     {std::vector<TempleBattleRecordVo>(packet.records.begin(), packet.records.end())});
}

void DupController::openEndlessBattleSuccView(const BattleResult& result, std::optional<BATTLE_TYPE> type) {
    Game().UI.openUI(UI::EndlessBattleSuccView, {result, type});
}

void DupController::openTowerBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::TowerBattleSuccView, {result});
}

void DupController::openDamageBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::DamageBattleSuccView, result);
}

void DupController::openJzFightBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::JzFightBattleSuccView, result);
}

void DupController::openTempleBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::TempleBattleSuccView, result);
}
