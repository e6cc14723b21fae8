/*
 * Links the journey's server messages with its screens. Packets with lasting state are written to
 * the model and then announced by an event without data, while the answers about floors, bosses,
 * buffs, reports and stars are passed on as events that carry them. The open methods hand their
 * arguments to a screen. The req methods send a packet and return at once, so a caller gets its
 * result through an event.
 */
#include "package/jzfight/JzFightController.h"

#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/jzfight/JzFightEvents.h"
#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightScreens.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/login/LoginEvents.h"
#include "package/tips/TipsController.h"
#include "platform/device/KeyValueStore.h"

void JzFightController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EVERYDAY_RESET_NOTICE, &JzFightController::onEverydayResetNotice);
}

void JzFightController::registerSocketHandler() {
    handle<SC_JOURNEY_INFO>([this](const auto& packet) {
        // The model is updated before the event is fired, so that listeners who read it find the
        // new values. The handlers below keep the same order.
        getModel().parseJzFightInfo(packet);
        fireGlobalEvent(Event::JZFight_UpdateRed);
    });
    handle<SC_JOURNEY_COURSE>([this](const auto& packet) {
        getModel().parseJzFightCourseData(packet);
        fireGlobalEvent(Event::JZFightJourneyCourse);
    });
    handle<SC_JOURNEY_GET_COURSE_AWARD>([this](const auto& packet) {
        // This answer names a single tab and tier, not the full lists of SC_JOURNEY_COURSE, so the
        // model is amended rather than parsed anew.
        getModel().updateCourseInfo(packet.type, packet.star);
        fireGlobalEvent(Event::JZFightJourneyCourse);
    });
    handle<SC_JOURNEY_UPDATE_BUY_STATE>([this](const auto& packet) {
        // The packet carries a number; only 1 counts as bought.
        getModel().updateBuyState(packet.isBuy == 1);
        fireGlobalEvent(Event::JZFightJourneyCourse);
    });
    // The packet has no fields, so there is nothing to store and the event alone reports the new
    // cycle.
    handle<SC_JOURNEY_CROSS_MONTH>([](const auto&) { fireGlobalEvent(Event::JZFight_Cross_Month); });
    // Nothing is stored for these five, so a screen has to be listening when the answer arrives,
    // or else ask again.
    relay(Event::UpdateFloorInfo);
    relay(Event::UpdateBossFloorInfo);
    relay(Event::UpdateSelectBuffInfo);
    relay(Event::UpdateVideoInfo);
    relay(Event::UpdatePassStarInfo);
}

void JzFightController::disconnect() {
    Game().UI.closeUI(UI::JzFightView);
}

/// The question before a fight without tries is asked anew each day.
void JzFightController::onEverydayResetNotice() {
    KeyValueStore::get().setStringForKey(TipsController::getCheckBoxKey(), "");
}

void JzFightController::openView() {
    // Two checks come before the map. A function that is not open ends the call, and so does a
    // true from tryReBattle, which means that the fight takes the map's place. The red dot event
    // is fired only if both are passed.
    if (!FuncOpenController::get().isFuncOpen(Func_ID_CrossBoss, true)) return;
    if (BattleController::get().tryReBattle(BATTLE_TYPE::JZ_FIGHT)) return;
    Game().UI.openUI(UI::JzFightView);
    fireGlobalEvent(Event::JZFight_UpdateRed);
}

void JzFightController::openShopView() {
    Game().UI.openUI(UI::JzFightShopView);
}

void JzFightController::openFistrPassAwardView() {
    Game().UI.openUI(UI::JzFightFistPassAwardView);
}

void JzFightController::openPassStarView() {
    Game().UI.openUI(UI::JzFightPassStarView);
}

void JzFightController::openJzFightAwardView(CourseTab tab) {
    // Checks the function itself instead of relying on openView, so it can be called without the
    // map. If the function is not open, no screen appears.
    if (FuncOpenController::get().isFuncOpen(Func_ID_JZFight, true)) Game().UI.openUI(UI::JzFightTargetView, {tab});
}

void JzFightController::openEnemyView(int floor, int cityId) {
    // The values fill JzFightCityArgs by position. Both are int, so swapping them would still
    // compile.
    Game().UI.openUI(UI::JzFightEnemyView, {floor, cityId});
}

void JzFightController::openBossView(int floor, int cityId) {
    Game().UI.openUI(UI::JzFightBossView, {floor, cityId});
}

void JzFightController::openFightVideoView(int floor, int cityId) {
    Game().UI.openUI(UI::JzFightVideoView, {floor, cityId});
}

void JzFightController::openBuffSelectView(int floor, int maxBuffNum) {
    Game().UI.openUI(UI::JzFightBuffSelectView, {floor, maxBuffNum});
}

void JzFightController::openBuffTipsView(const std::vector<int>& buffIds) {
    Game().UI.openUI(UI::JzFightSelectBuffTipsView, {buffIds});
}

void JzFightController::openBossSkillTipsView(const std::vector<int>& skillIds) {
    Game().UI.openUI(UI::JzFightBossSkillView, {skillIds});
}

void JzFightController::jumpToViewByFloor(int floor) {
    // Opens nothing itself; without a listener the call has no effect.
    fireGlobalEvent(Event::UpdateJumpToFloor, floor);
}

void JzFightController::reqJourneyFloorInfo(int floor) {
    // The answer, SC_JOURNEY_FLOOR_INFO, reaches the screens as UpdateFloorInfo.
    sendMsg(CS_JOURNEY_FLOOR_INFO{floor});
}

void JzFightController::reqJourneyBossCityInfo(int floor) {
    sendMsg(CS_JOURNEY_BOSS_CITY_INFO{floor});
}

void JzFightController::reqJourneyChooseBuff(int floor, const std::vector<int>& buffIds) {
    // Sends all the chosen ids in one packet, and the answer brings a list back through
    // UpdateSelectBuffInfo.
    sendMsg(CS_JOURNEY_CHOOSE_BUFF{floor, buffIds});
}

void JzFightController::reqJourneyViewReport(int floor, int cityId) {
    sendMsg(CS_JOURNEY_VIEW_REPORT{floor, cityId});
}

void JzFightController::reqJourneyPassStarPreview() {
    sendMsg(CS_JOURNEY_PASS_STAR_PREVIEW{});
}

void JzFightController::reqJourneyGetCourseAward(CourseTab tab, int star) {
    // The tier is identified by its stars, not by its place in the list. The model stays as it is
    // until SC_JOURNEY_GET_COURSE_AWARD arrives, so a claim that gets no answer leaves it
    // unchanged.
    sendMsg(CS_JOURNEY_GET_COURSE_AWARD{tab, star});
}
