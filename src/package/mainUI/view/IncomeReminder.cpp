/*
 * Reminds the player with a bubble and an animated pointer that idle income or a voyage is
 * waiting. A one-second timer drives tick, which updates the notice time in the stage model; when
 * a notice is due, showOnhookGuide lets chooseKind pick a kind and remind show and count it. A
 * delayed call clears it after five seconds. The counts are kept in the key-value store, under a
 * key that holds player, kind and date.
 */
#include "package/mainUI/view/IncomeReminder.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/mainUI/MainUIController.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/voyage/VoyageController.h"
#include "package/voyage/model/VoyageModel.h"
#include "platform/device/KeyValueStore.h"

using OnHookDefine::OnHookNoticeTime;
using OnHookDefine::VoyageNoticeTime;

namespace {

constexpr TextId kIdleIncomeWaits{19702}, kVoyageWaits{19700};
// The timer starts at levels 5 to 35, but idle income needs level 6 and a voyage 13. At level 5 it
// therefore runs without choosing a reminder, ready for the next level.
constexpr int kFirstLevel = 5, kLastLevel = 35, kFirstIdleLevel = 6, kFirstVoyageLevel = 13;
constexpr int kWorthwhileMinutes = 30, kWorthwhileVoyagePoints = 2000;
constexpr double kShowTime = 5;
constexpr auto kPointer = "E55000_QM";
constexpr int kPointerOrder = 1000;

OnHookModel& stages() {
    return OnHookController::get().getModel();
}

void restartCounters() {
    stages().resetNoticOnhookTime();
    stages().resetNoticeOvyageTime();
}

// Player 12 on 3 May gets 12onHookGuide53 for idle income. Reading and writing both build the key
// here, so they cannot drift apart.
std::string countKey(OnHookDefine::GUIDE_TYPE kind) {
    const TimeUtil::DateTime today = TimeUtil::getTimeYMDHM(deviceTime());
    return fmt::format("{}{}{}{}", KingData::get().getPlayerId(),
                       kind == OnHookDefine::GUIDE_TYPE::Onhook ? "onHookGuide" : "voyageGuide", today.month,
                       today.day);
}

}  // namespace

void IncomeReminder::start() {
    _bubble->setVisible(false);
    const int level = KingData::get().getLevel();
    // A timer id of 0 means that none is set; the check keeps a second start from adding another
    // timer.
    if (level >= kFirstLevel && level <= kLastLevel && !_refreshTimer)
        _refreshTimer = Game().Timer.setTimer(1, whileAlive([this] { tick(); }));
}

void IncomeReminder::stop() {
    Game().Timer.killTimer(std::exchange(_refreshTimer, 0));
    Game().Timer.stopDelayCallback(_pendingClear);
    clearOnhookGuide();
}

void IncomeReminder::tick() {
    stages().updateOnhookNoticeTime();
    const bool isDue = stages().isNeedOnhookNotice() || stages().isNeedOvaygeNotice();
    // The increment stands last, so it counts only ticks on which a notice is due and no battle
    // data is showing. The first such tick gives 1 and does nothing; the second gives 2, resets
    // the count and may remind.
    if (isDue && !BattleController::get().getIsShowBattleData() && ++_timeCount > 1) {
        _timeCount = 0;
        if (!GuideController::get().isGuiding()) showOnhookGuide();
    }
    // These are the counts chooseKind last read, not the ones remind has stored since, so a limit
    // that was just reached is noticed only after another reading.
    const bool isDoneForToday = _onhookNoticeTime >= OnHookNoticeTime && _voyageNoticeTime >= VoyageNoticeTime;
    if (KingData::get().getLevel() <= kLastLevel && !isDoneForToday) return;
    Game().Timer.killTimer(std::exchange(_refreshTimer, 0));
    restartCounters();
}

void IncomeReminder::showOnhookGuide() {
    // A pointer still on the button means that a reminder is showing, so no second one is chosen
    // or counted.
    if (!Game().UIEffect.findSpine(*_button, kPointer))
        if (const Kind kind = chooseKind(); kind != Kind::None) remind(kind);
    if (_pendingClear && _pendingClear->isRunning()) return;
    _pendingClear = Game().Timer.delayCallback(kShowTime, whileAlive([this] {
                                                   clearOnhookGuide();
                                                   stages().setNoticeType(Kind::None);
                                               }));
}

// Idle income goes first; if its daily limit, waiting time or level rules it out, the voyage is
// tried. remind builds on the count read here, so it must come after this call.
IncomeReminder::Kind IncomeReminder::chooseKind() {
    const KingData& king = KingData::get();
    if (stages().isNeedOnhookNotice()) {
        _onhookNoticeTime = KeyValueStore::get().getIntegerForKey(countKey(Kind::Onhook));
        if (_onhookNoticeTime < OnHookNoticeTime && stages().getOnHookTime() >= kWorthwhileMinutes &&
            king.getLevel() >= kFirstIdleLevel)
            return Kind::Onhook;
    }
    if (!stages().isNeedOvaygeNotice() || !VoyageController::get().getModel().isOpen()) return Kind::None;
    _voyageNoticeTime = KeyValueStore::get().getIntegerForKey(countKey(Kind::Ovyage));
    const bool qualifies = king.getLevel() >= kFirstVoyageLevel && _voyageNoticeTime < VoyageNoticeTime &&
                           king.getAttrValue(AttributeDefine::KING_VOYAGE) >= kWorthwhileVoyagePoints;
    return qualifies ? Kind::Ovyage : Kind::None;
}

void IncomeReminder::remind(Kind kind) {
    stages().setNoticeType(kind);
    if (MainUIController::get().isInCity()) {
        _bubble->setVisible(true);
        _bubble->find<Label>("rlab_awardInfo")->setText(lang(kind == Kind::Onhook ? kIdleIncomeWaits : kVoyageWaits));
        Game().UIEffect.addSpineRo(*_button, kPointer, {.action = "action1", .loop = true})->setZOrder(kPointerOrder);
    } else {
        fireGlobalEvent(Event::SHOW_NOTICE_GUIDE);
    }
    // The member keeps the value that was read: after reading 2, the store holds 3 while the
    // member stays at 2 until the next chooseKind.
    KeyValueStore::get().setIntegerForKey(countKey(kind),
                                          (kind == Kind::Onhook ? _onhookNoticeTime : _voyageNoticeTime) + 1);
    restartCounters();
}

void IncomeReminder::clearOnhookGuide() {
    Game().UIEffect.removeSpine(*_button, kPointer);
    // Must be tested before the bubble is hidden: the counters restart only if it was visible, so
    // clearing with no bubble shown leaves them running.
    if (_bubble->isVisible()) restartCounters();
    _bubble->setVisible(false);
}
