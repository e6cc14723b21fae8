/*
 * Runs the daily dungeons: it opens their screen, sends sweep requests and takes in the server's
 * reports. Panel and update messages go into the model first, then events refresh the views and
 * the red dots. A sweep takes two steps, a preview from the server and the player's consent,
 * before the real request leaves. After a daily battle the player is led back to the kind just
 * fought.
 */
#include "package/dup/daily/DupDailyController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/battle/BattleEvents.h"
#include "package/common/CommonTexts.h"
#include "package/dup/DupBattles.h"
#include "package/dup/DupController.h"
#include "package/dup/DupEvents.h"
#include "package/dup/daily/DupDailyEvents.h"
#include "package/dup/daily/DupDailyScreens.h"
#include "package/dup/daily/DupDailyTables.h"
#include "package/dup/daily/model/DupDailyModel.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/model/DupStates.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kAskToSweepAll{614029};
}

void DupDailyController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::DUP_BATTLE_END_OPEN_VIEW, &DupDailyController::onBattleEndOpenView);
}

void DupDailyController::registerSocketHandler() {
    handle(&DupDailyController::onSCDailyDupPanel, &DupDailyController::onSCDailyDupUpdate,
           &DupDailyController::onSCDailyDupSweepPreview);
}

void DupDailyController::disconnect() {
    getModel().resetData();
}

// The |= doesn't short-circuit, so resume is called for every daily battle type even after one
// succeeds. The screen opens only if none did.
void DupDailyController::openDailyDupView(std::optional<DailyDupType> type) {
    bool isResumed = false;
    for (const BATTLE_TYPE battleType : DupDefine::kDailyBattleTypes) isResumed |= DupBattles::resume(battleType);
    if (!isResumed) Game().UI.openUI(UI::DailyDupView, {type});
}

void DupDailyController::reqSweepAllPreview(DailyDupType type) {
    sendMsg(CS_DAILY_DUP_SWEEP_PREVIEW{type});
}

void DupDailyController::reqSweepAll(DailyDupType type) {
    sendMsg(CS_DAILY_DUP_SWEEP_ALL{type});
}

// Combines the counts in the model with the allowance for the kind, plus whether that kind's
// battle is running.
std::optional<FeatureState> DupDailyController::getDailyDupState(DailyDupType type) const {
    const Ref<DailyDupVo> kind = getModel().getDailyInfoByType(type);
    if (!kind) return std::nullopt;
    const DailyDupTriesCfg& allowed = getModel().getDailyDupMaxTimes(type);
    return DupStates::ofDailyDup({kind->getFreeTimes(), kind->getBuyTimes()}, {allowed.free_times, allowed.buy_times},
                                 DupBattles::isRunning(DupDefine::DailyDupBattleType(type)));
}

void DupDailyController::onBattleEndOpenView(BATTLE_TYPE type) {
    const std::optional<int> index = indexOf(DupDefine::kDailyBattleTypes, type);
    // Battles of other features raise the same event and are ignored here.
    if (!index) return;
    DupController::get().openDupView();
    // Kinds count from 1 but the index from 0: HeroDup sits at index 2 and gives 3, which is HERO.
    // The hub is opened first, so that it precedes the daily screen.
    openDailyDupView(static_cast<DailyDupType>(*index + 1));
    DupEndlessController::get().getModel().getEndlessInfo()->clearAward();
}

void DupDailyController::onSCDailyDupPanel(const SC_DAILY_DUP_PANEL& packet) {
    // The flag distinguishes the full panel from an update, which lists only the kinds that
    // changed.
    getModel().updateDailyDupInfo(packet.list, true);
    fireGlobalEvent(Event::UPDATE_DAILY_DUP_INFO);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupDailyController::onSCDailyDupUpdate(const SC_DAILY_DUP_UPDATE& packet) {
    getModel().updateDailyDupInfo(packet.list, false);
    fireGlobalEvent(Event::UPDATE_DAILY_DUP_INFO);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupDailyController::onSCDailyDupSweepPreview(const SC_DAILY_DUP_SWEEP_PREVIEW& packet) {
    TipsController& tips = TipsController::get();
    if (packet.result != kSuccess) return tips.showTips(CommonText::kNotEnoughDiamonds);
    // The type is copied into the callback because the packet is only a reference and the player
    // answers later.
    tips.openCustomTipsMessageView(lang(kAskToSweepAll, packet.freeTimes, packet.buyTimes, packet.cost),
                                   whileAlive([this, type = packet.type] { reqSweepAll(type); }));
}
