/*
 * Receives the packets of the boss activities and hands them on. Most are relayed unchanged as
 * events; two with awards in a separate table are first joined into rows that a view can show, one
 * opens a popup, and the kick at the year monster goes into the model. The remaining methods open
 * screens with their arguments, or pass the wish for more draws to the solo page.
 */
#include "package/activity/boss/ActivityBossController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "package/activity/boss/ActivityBossEvents.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/activity/boss/model/ActivityBossModel.h"
#include "package/tips/TipsController.h"

namespace {

// Bands and awards arrive as two tables; the event carries them joined, so that listeners needn't
// match them.
void onSCTaotieComeDailyRankInfo(const SC_TAOTIE_COME_DAILY_RANK_INFO& packet) {
    fireGlobalEvent(Event::EventTaotieComeDailyRankInfo,
                    {packet.activityId, rankAwardsOf(packet.bands, packet.awards)});
}

void onSCTaotieComeHurtAwardInfo(const SC_TAOTIE_COME_HURT_AWARD_INFO& packet) {
    TaotieHurtAwards awards{packet.activityId, {}};
    // Award rows are numbered from 1 in the order of the goals. The counter is raised before use,
    // so the first goal takes row 1 and the second row 2; sorting or skipping goals before this
    // loop would give them the wrong awards.
    int row = 0;
    for (const TaotieHurtGoal& goal : packet.goals)
        awards.hurtAwardData.push_back({goal, awardsOfRow(packet.awards, ++row)});
    fireGlobalEvent(Event::EventTaotieComeHurtAwardnfo, awards);
}

// Opens the popup straight from the answer, so the request alone is enough to show it.
void onSCMiKuAwardInfo(const SC_MI_KU_AWARD_INFO& packet) {
    Game().UI.openUI(UI::ActivityTaotiePreviewView, packet);
}

}  // namespace

// A packet that needs no work is relayed under its event. Those that must be reshaped, stored or
// shown at once have a handler instead.
void ActivityBossController::registerSocketHandler() {
    relay(Event::Activity_BossInfo_Init);
    relay(Event::Activity_BossInfo_Update);
    relay(Event::Update_Activity_Dial);
    relay(Event::Update_Activity_Dial_Reward);
    relay(Event::Update_YearBeast);
    relay(Event::EventBlackDragon);
    handle(&ActivityBossController::onSCKickYearMoster);
    relay(Event::EventTaotieComeDataInit);
    relay(Event::EventTaotieComeMineInfo);
    handleWith(onSCTaotieComeDailyRankInfo, onSCTaotieComeHurtAwardInfo, onSCMiKuAwardInfo);
    relay(Event::EventTaotieComeReportInfo);
}

void ActivityBossController::onSCKickYearMoster(const SC_KICK_YEAR_MOSTER& packet) {
    // The count is taken over even from a refusal, which otherwise leaves only a line in the log.
    getModel().clickYearMonsterNum = packet.count;
    if (packet.result == 1) logError("The kick at the year monster was refused");
}

void ActivityBossController::onDialDrawAgain(int times) {
    constexpr TextId kPageClosed{56010};
    // The draw is left to the page, so with the page closed the event would bring no draw; the
    // player gets a tip instead.
    if (!Game().UI.getIsOpenUI(UI::ActivitySoloView)) return TipsController::get().showTips(kPageClosed);
    fireGlobalEvent(Event::Solo_Draw_Again, times);
}

// The callback travels beside the arguments of the screen and is moved, as this method has no
// further use for it.
void ActivityBossController::openTaotieSelectHeroView(int activityId, int mineId, Amount power, Callback<> callBack) {
    Game().UI.openUI(UI::ActivityTaotieComeSelectHeroView, {{activityId, mineId, power}, std::move(callBack)});
}

void ActivityBossController::openTaotieRankView(int activityId) {
    Game().UI.openUI(UI::ActivityTaotieComeDailyRankView, {activityId});
}

void ActivityBossController::openTaotieHurtAwardView(int activityId, Amount hurt) {
    Game().UI.openUI(UI::ActivityTaotieComeHurtAwardView, {activityId, hurt});
}

void ActivityBossController::openTaotieMineView(int activityId, int mineId, Amount power) {
    Game().UI.openUI(UI::ActivityTaotieComeMineView, {activityId, mineId, power});
}

void ActivityBossController::openTaotieReportView(int activityId, int mineId) {
    Game().UI.openUI(UI::ActivityTaotieComeReportView, {activityId, mineId});
}
