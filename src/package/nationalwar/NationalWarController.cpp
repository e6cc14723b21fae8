/*
 * Stands between the server, the model of the war and its screens. Packets either go into the
 * model or are passed on as global events, and the `req` methods only send, so what they bring
 * about arrives later through the handlers registered here. The three ways in from outside pass
 * `isWarOpen` first; the other openers check nothing. What the player has already seen is kept on
 * the device, under keys that carry the player id.
 */
#include "package/nationalwar/NationalWarController.h"

#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/login/LoginEvents.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/NationalWarPassScreens.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"
#include "platform/device/KeyValueStore.h"

namespace {

constexpr TextId kSuspended{600922}, kDialClosed{600814}, kReady{614401}, kWaiting{614407};
constexpr ParamId<RuleSections> kRules{359};

// Read anew at each call, so the keys below follow the player who is logged in, and two players on
// one device keep separate marks.
std::string playerKey() {
    return KingData::get().getPlayerId().value;
}

// Marks already stored are found only by this exact text; with another one, each player would
// count as new again.
std::string firstOpenKey() {
    return playerKey() + "firstOpenNationalWar";
}

std::string guideKey() {
    return "NationalWarGuideFlag" + playerKey();
}

}  // namespace

void NationalWarController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RECONNECTED, &NationalWarController::closeNationalWar);
    addGlobalEventHandler(Event::NatioinalWar_Note, &NationalWarController::onUpdateNote);
    // An info update closes the screens only while the model says that the war is suspended; other
    // updates leave them alone.
    addGlobalEventHandler(Event::NationalWar_UpdateInfo, [this] {
        if (getModel().getIsSuspend()) closeNationalWar();
    });
}

void NationalWarController::registerSocketHandler() {
    handle(&NationalWarController::onSCNationalNote);
    handle<SC_NATIONAL_WAR_STAGE>([this](const auto& packet) { getModel().updateStage(packet); });
    handle<SC_NATIONAL_UPDATE_CITY_LIST>([this](const auto& packet) { getModel().updateCityList(packet.cities); });
    handle<SC_NATIONAL_UPDATE_SERVER_LIST>([this](const auto& packet) { getModel().updateServerList(packet.servers); });
    handle<SC_NATIONAL_WAR_EVENT>([this](const auto& packet) {
        getModel().updateEventInfo({packet.cityId, packet.eventId, packet.endTime});
    });
    handle<SC_NATIONAL_WAR_ST>([this](const auto& packet) { getModel().updateAttackTransCount(packet); });
    handle<SC_NATIONAL_UPDATE_LAST_CITY>([this](const auto& packet) { getModel().updateLastCity(packet.cityId); });
    handle<SC_NATIONAL_REWARD>([this](const auto& packet) { getModel().updateRewardState(packet.state); });
    handle<SC_NATIONAL_FLAG_TASK>([this](const auto& packet) { getModel().updateFlagTask(packet); });
    handle<SC_NATIONAL_DIAL>([this](const auto& packet) { getModel().parseLuckyServerData(packet); });
    handle<SC_NATIONAL_DIAL_DRAW_RECORD>([this](const auto& packet) { getModel().parseLuckyDrawRecordData(packet); });
    // These four answers are not put into the model. A screen that wants one has to be listening
    // when it comes, and has to ask again if it missed it.
    relay(Event::NationalWar_CityInfo);
    relay(Event::NationalWar_Log);
    relay(Event::NationalWar_RankList);
    relay(Event::NationalWar_Lucky_Reward);
}

// The unlock check comes first and ends the method, so a player without the feature never gets the
// tip about the suspension. Callers just return on false, since the player has been told by then.
bool NationalWarController::isWarOpen() const {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_NationalWar, true)) return false;
    if (getModel().getIsSuspend()) TipsController::get().showTips(kSuspended);
    return !getModel().getIsSuspend();
}

// Has to run before the pass or the shop is opened, as the map must lie beneath them.
void NationalWarController::openMapFirst() {
    InFront::get().openOnce(UI::NationalWarView);
}

void NationalWarController::openNationalWarView() {
    if (isWarOpen()) Game().UI.openUI(UI::NationalWarView);
}

void NationalWarController::openNationalWarScoreView() {
    if (!isWarOpen()) return;
    openMapFirst();
    NationalWarPassController::get().openPass();
}

void NationalWarController::openNationalShop() {
    if (!isWarOpen()) return;
    openMapFirst();
    ShopController::get().openCommonShopView(getModel().getShopId());
}

void NationalWarController::openNationalWarCityView(int cityId) {
    Game().UI.openUI(UI::NationalWarCityView, {cityId});
}

// The braces fill `NationalWarShopArgs` by position, so the order here must follow the order of
// its fields.
void NationalWarController::openNationalCityShop(ShopDefine::SHOP_TYPE shop, int cityId) {
    Game().UI.openUI(UI::NationalWarShopView, {shop, cityId});
}

void NationalWarController::openNationalWarStartView() {
    Game().UI.openUI(UI::NationalWarStartView);
}

void NationalWarController::openNationalWarMapView() {
    Game().UI.openUI(UI::NationalWarMapView);
}

void NationalWarController::openNationalWarLogView() {
    Game().UI.openUI(UI::NationalWarLogView);
}

void NationalWarController::openNationalWarFlagTaskView() {
    Game().UI.openUI(UI::NationalWarFlagTaskView);
}

void NationalWarController::openNationalWarRankView() {
    Game().UI.openUI(UI::NationalWarRankView);
}

void NationalWarController::openNationalWarLuckyTreasureView() {
    Game().UI.openUI(UI::NationalWarLuckyTreasureView);
}

void NationalWarController::openNationalWarPlayerInfoView(const SC_GET_PLAYER_INFO& player) {
    Game().UI.openUI(UI::NationalWarPlayerInfoView, player);
}

void NationalWarController::openNationalWarSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::NationalWarSuccView, result);
}

void NationalWarController::openRules() {
    TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules);
}

// Runs after a reconnect and when the war is suspended. A new screen of the war stays up in both
// cases unless it is added to this list.
void NationalWarController::closeNationalWar() {
    for (const UIName screen : std::initializer_list<UIName>{
             UI::NationalWarGuideView, UI::NationalWarCityView, UI::NationalWarMapView, UI::NationalWarStartView,
             UI::NationalWarLogView, UI::NationalWarScoreView, UI::NationalWarScoreBuyView, UI::NationalWarScoreView2,
             UI::NationalWarFlagTaskView})
        Game().UI.closeUI(screen);
}

void NationalWarController::closeGuideView() {
    Game().UI.closeUI(UI::NationalWarGuideView);
}

// Nothing changes locally on sending: the attack count, for one, moves only when the server's
// packet reaches `updateAttackTransCount`.
void NationalWarController::reqNationalBattleCity(int cityId) {
    sendMsg(CS_NATIONAL_BATTLE_CITY{cityId});
}

void NationalWarController::reqNationalMoveCity(int cityId) {
    sendMsg(CS_NATIONAL_MOVE_CITY{cityId});
}

// The answer comes back as `Event::NationalWar_CityInfo`.
void NationalWarController::reqNationalCityInfo(int cityId) {
    sendMsg(CS_NATIONAL_CITY_INFO{cityId});
}

void NationalWarController::reqReward() {
    sendMsg(CS_NATIONAL_REWARD{});
}

void NationalWarController::reqNationalLogs(NationalLogType type) {
    sendMsg(CS_NATIONAL_LOGS{type});
}

void NationalWarController::reqNationalWarRank(int type) {
    sendMsg(CS_NATIONAL_RANK_LIST{type});
}

void NationalWarController::reqNationalFlagTaskAward(int taskId) {
    sendMsg(CS_NATIONAL_FLAG_TASK_AWARD{taskId});
}

void NationalWarController::reqNationalFlagTaskFinalAward() {
    sendMsg(CS_NATIONAL_FLAG_TASK_FINAL_AWARD{});
}

// This answer goes into the model through `parseLuckyServerData`, unlike that of a draw, which is
// relayed to the screen as `Event::NationalWar_Lucky_Reward`.
void NationalWarController::reqNationalDial() {
    sendMsg(CS_NATIONAL_DIAL{});
}

void NationalWarController::reqNationalDialDraw(NationalDraw type) {
    sendMsg(CS_NATIONAL_DIAL_DRAW{type});
}

// Sends no request itself but fires an event for the dial's screen, hence the check that the
// screen is open; otherwise the player gets a tip. The number is cast straight to `NationalDraw`,
// which counts from 1, so 2 becomes `Five`. Callers must pass 1 or 2 only.
void NationalWarController::onMoreLuck(int drawKind) {
    if (!Game().UI.getIsOpenUI(UI::NationalWarLuckyTreasureView)) return TipsController::get().showTips(kDialClosed);
    fireGlobalEvent(Event::NationalWar_Lucky_One_More, static_cast<NationalDraw>(drawKind));
}

// Takes both the flag in the model and at least one of the dial's items in the bag: with the flag
// set and 0 items there is no red mark.
bool NationalWarController::isShowLuckyTreasureRed() const {
    return getModel().getLuckyTreasureRed() &&
           BagController::get().getModel().getBagItemNumByTID(NationalWarDefine::LuckyTreasureItemTid) > 0;
}

void NationalWarController::setHideLuckyTreasureRed() {
    getModel().setLuckyTreasureRed(false);
}

// Goes by the attacks left alone: 1 or more gives `CanAct`, 0 gives `Waiting`. The result is never
// empty.
std::optional<FeatureState> NationalWarController::getNationalState() const {
    if (getModel().getAttackCount() > 0) return FeatureState{FeatureState::Stage::CanAct, "", kReady};
    return FeatureState{FeatureState::Stage::Waiting, "", kWaiting};
}

// The mark is the end of the war, so each war has its introduction.

bool NationalWarController::getIsFirstOpen() const {
    // Compares the stored end time with that of the present war. If a war ending at 1000 was
    // marked, one ending at 2000 counts as new, and so would the same war if its end were moved.
    return getModel().getIsOpening() &&
           KeyValueStore::get().getIntegerForKey(firstOpenKey()) != getModel().getEndTime();
}

// Call it while the model still holds the war that was introduced, because the end time is read at
// this moment.
void NationalWarController::setFirstOpenState() {
    KeyValueStore::get().setIntegerForKey(firstOpenKey(), getModel().getEndTime());
}

// Unlike the introduction, the guide is not tied to a war: once finished, it stays so for this
// player on this device. A key that was never written has to read as false.
bool NationalWarController::getIsNeedGuide() const {
    return !KeyValueStore::get().getBoolForKey(guideKey());
}

void NationalWarController::setGuideFinish() {
    KeyValueStore::get().setBoolForKey(guideKey(), true);
}

/// Nobody wants yesterday's notes: those that come while the map is closed are dropped.
void NationalWarController::onSCNationalNote(const SC_NATIONAL_NOTE& packet) {
    // The model is touched only when both checks pass, so a dropped note leaves nothing behind to
    // be shown later.
    if (FuncOpenController::get().isFuncOpen(Func_ID_NationalWar) && Game().UI.getIsOpenUI(UI::NationalWarView))
        getModel().updateNote(packet.text);
}

/// One at a time: the note that closes asks for the next.
void NationalWarController::onUpdateNote() {
    // Both checks come before `getNote`, so no note is asked for while it could not be shown. When
    // the model has none left, nothing opens and the chain ends.
    if (!Game().UI.getIsOpenUI(UI::NationalWarView) || Game().UI.getIsOpenUI(UI::NationalWarNoteView)) return;
    if (const std::optional<std::string> note = getModel().getNote()) Game().UI.openUI(UI::NationalWarNoteView, *note);
}
