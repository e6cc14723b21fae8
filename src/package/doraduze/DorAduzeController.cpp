/*
 * Takes in the server's packets for the Doraduze war, opens its screens and sums up its stage for
 * the rest of the game. Packets update the model, go out as global events for the screens, or open
 * a screen themselves. A pushed stage is stored first and then followed by reqStateInfo(). When
 * the guessing begins, the player may be invited to it, by way of the map. Whether he is a
 * newcomer is kept on the device, not in the model.
 */
#include "package/doraduze/DorAduzeController.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/timer/TimerManager.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/props/PropsController.h"
#include "package/shop/ShopScreens.h"
#include "package/tips/TipsController.h"
#include "platform/device/KeyValueStore.h"

using namespace DorAduzeDefine;

namespace {

constexpr TextId kSignedUp{52029}, kSignUp{614406}, kMatching{52042}, kPreparing{614404}, kNotOnRoute{52040};
constexpr TextId kMarching{52051}, kBetting{37024}, kOver{56015};
constexpr TextId kServerTooYoung{52118};
constexpr ParamId<int> kFirstDay{292};
constexpr TextId kInvitation{52110}, kGoThere{37010}, kBetPaid{52111};
constexpr ParamId<ItemCounts> kGuessAwards{290};

// The player id keeps apart several players on one device: id 1001 gives
// "1001firstOpenDorAduzeView". A changed key would make everyone a newcomer again.
std::string firstOpenKey() {
    return KingData::get().getPlayerId().value + "firstOpenDorAduzeView";
}

/// The server names the sides in any order.
template <class Situation>
Situation withOwnServerFirst(Situation route) {
    // The route is a copy, so the packet stays as it came. All three pairs must be swapped
    // together: for own server 7, a packet with 3 against 7 and at most 20 against 15 teams
    // becomes 7 against 3 and 15 against 20.
    if (route.server_id_1 == DorAduzeController::get().getModel().getServerId()) return route;
    std::swap(route.server_id_1, route.server_id_2);
    std::swap(route.max_team_1, route.max_team_2);
    std::swap(route.surplus_team_1, route.surplus_team_2);
    return route;
}

}  // namespace

void DorAduzeController::registerSocketHandler() {
    using Self = DorAduzeController;
    registerStageHandlers();
    handle(&Self::onSCPushHzStage, &Self::onSCGetHzStage, &Self::onSCHzJoinTeam, &Self::onSCGetHzBattleInfoByNum,
           &Self::onSCUpdateHzGuessStage, &Self::onSCGetHzCoin, &Self::onSCGetHzHappyEncounterReward);
    handle<SC_GET_HZ_BATTLE_INFO_BY_TROOP>(
        [](const auto& packet) { fireGlobalEvent(Event::Update_Battle_SituationInfo, withOwnServerFirst(packet)); });
    handle<SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP>([](const auto& packet) {
        fireGlobalEvent(Event::Update_Battle_Situation_History, withOwnServerFirst(packet));
    });
    handle<SC_GET_HZ_MY_GUESS_COIN>([this](const auto& packet) {
        // Stored before the event goes out, so that a listener who asks the model finds the new
        // coins.
        getModel().updateGuessPlayer(packet);
        fireGlobalEvent(Event::Update_DorAduze_GuessCoin, packet);
    });
    handle<SC_HZ_PLAYER_GUESS>([this](const auto& packet) {
        // The answer to a bet is used only for its result, so the coins are asked for again; their
        // answer reaches the handler above. A refused bet changes nothing here.
        if (packet.result == kSuccess) reqMyGuessCoin();
    });
    // These have no handler of their own in this class, and nothing here puts them into the model.
    relay(Event::Update_DorAduze_Camp);
    relay(Event::Update_DorAduze_Camp_Page);
    relay(Event::Update_Battle_Situation_Battle_Page);
    relay(Event::Update_Battle_Situation_Surplus_Page);
    relay(Event::Update_Battle_Situation_History_Page);
    relay(Event::Update_DorAduze_KillList);
    relay(Event::Update_DorAduze_KillList_Page);
    relay(Event::Update_DorAduze_GuessInfo);
    relay(Event::Update_DorAduze_GuessLog);
    relay(Event::Update_DorAduze_Trips_Info);
}

void DorAduzeController::registerStageHandlers() {
    handle<SC_GET_HZ_SIGN_UP_STAGE_INFO>([this](const auto& packet) { getModel().updateSignUpStageInfo(packet); });
    handle<SC_GET_HZ_MATCH_STAGE_INFO>([this](const auto& packet) { getModel().updateMatchStageInfo(packet); });
    handle<SC_GET_HZ_PREPARE_STAGE_INFO>([this](const auto& packet) { getModel().updatePrepareStageInfo(packet); });
    handle<SC_GET_HZ_MARCH_STAGE_INFO>([this](const auto& packet) { getModel().updateMarchStageInfo(packet); });
    handle<SC_GET_HZ_BATTLE_STAGE_INFO>([this](const auto& packet) { getModel().updateBattleStageInfo(packet); });
    handle<SC_HZ_RED_LIST>([this](const auto& packet) { getModel().updateRedList(packet.ids); });
}

void DorAduzeController::onSCPushHzStage(const SC_PUSH_HZ_STAGE& packet) {
    // The stage must be in the model before reqStateInfo() runs, or the request would be made with
    // the old one still stored.
    getModel().parseDorAduzeServerData(packet);
    reqStateInfo();
}

void DorAduzeController::onSCGetHzStage(const SC_GET_HZ_STAGE& packet) {
    getModel().parseDorAduzeScheduleData(packet);
    Game().UI.openUI(UI::DorAduzeScheduleView);
}

void DorAduzeController::onSCHzJoinTeam(const SC_HZ_JOIN_TEAM& packet) {
    // The route changes only once the server agrees; a refusal leaves model, screens and dot as
    // they were.
    if (packet.result != kSuccess) return;
    getModel().updateJoinTeamId(packet.team_id);
    fireGlobalEvent(Event::Update_DorAduze_Join_Team, {packet.team_id});
    // Leaving all routes lights the dot and joining one puts it out: an answer with kNoRoute gives
    // true, one with route 2 gives false.
    getModel().updateRed(RED_ID::No_JoinTeam, packet.team_id == DorAduzeDefine::kNoRoute);
}

void DorAduzeController::onSCGetHzBattleInfoByNum(const SC_GET_HZ_BATTLE_INFO_BY_NUM& packet) {
    // The answer names the player from whose side the fight is to be seen, so the request need not
    // be remembered.
    openDorAduzeWarDetailsView(packet.battle_info.seenBy(packet.player_id));
}

void DorAduzeController::onSCUpdateHzGuessStage(const SC_UPDATE_HZ_GUESS_STAGE& packet) {
    getModel().updateGuessStage(packet);
    fireGlobalEvent(Event::Update_DorAduze_GuessStage);
    // The other stages of the guessing only update the model and the screens.
    if (packet.stage == DorAduze_Battle_Stage::GUESS) inviteToGuess();
}

void DorAduzeController::onSCGetHzCoin(const SC_GET_HZ_COIN& packet) {
    // This only shows the payout as an item; the model is not changed here.
    PropsController::get().openGetItemView(0, ItemCounts{{ChampionDefine::Guess_Coin_Icon, packet.num}},
                                           {.titleDes = lang(kBetPaid, packet.round)});
}

void DorAduzeController::onSCGetHzHappyEncounterReward(const SC_GET_HZ_HAPPY_ENCOUNTER_REWARD& packet) {
    // After a refusal the dot stays lit, as the reward is still to be fetched.
    if (packet.result == kSuccess) getModel().updateRed(RED_ID::Trips_Award, false);
}

// Nothing moves until the player accepts: the steps are prepared here and run from the button of
// the dialog.
void DorAduzeController::inviteToGuess() {
    // A running lesson must not be covered by the dialog.
    if (!FuncOpenController::get().isFuncOpen(Func_ID_DorAduze) || GuideController::get().isGuiding()) return;
    // Whoever already has the guess screen open needs no invitation, unless a battle scene is open
    // as well; then he is still asked, and accepting closes the battle.
    if (Game().UI.getIsOpenUI(UI::DorAduzeGuessView) && !Game().UI.getIsOpenUI(UI::BattleScene)) return;
    const auto closeBattle = [] { BattleController::get().closeBattleScene(); };
    const auto openMap = [this] {
        // Dialogs would cover the map.
        Game().UI.closeAllDialogOpenUI();
        // A map that is already open is kept. Otherwise openDorAduzeView() makes its own tests, so
        // on a server that is too young a tip comes instead of the map.
        if (!Game().UI.getIsOpenUI(UI::DorAduzeView)) openDorAduzeView();
    };
    const auto openGuess = [this] {
        // A newcomer is shown the map first.
        if (!getIsFirstOpen()) openDorAduzeGuessView(GuessTab::Guess);
    };
    // The order matters: the battle has to go before the map can be seen, and the guess screen
    // comes last to lie on top. The last two steps use this controller and are therefore wrapped
    // in whileAlive.
    const std::vector<TimerManager::Call> steps{detached(closeBattle), whileAlive(openMap), whileAlive(openGuess)};
    // The button's callback takes its own copy of the steps, since the local list is gone by the
    // time of the tap.
    ChampionController::get().openActivitySignView(
        {.content = lang(kInvitation),
         .rewardList = ConfigManager::getSystemParam(kGuessAwards),
         .okBtnStr = lang(kGoThere),
         .okFunc = detached([steps] { TimerManager::get().splitToFrames(steps, 1); })});
}

void DorAduzeController::openDorAduzeView() {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_DorAduze, true)) return;
    // With the parameter at 8, day 7 gets the tip and day 8 the map. The cross-server menu locks
    // its row by the same parameter.
    if (GameData::get().getOpenDays() < ConfigManager::getSystemParam(kFirstDay))
        return TipsController::get().showTips(kServerTooYoung);
    Game().UI.openUI(UI::DorAduzeView);
}

// From here down to openDorAduzeAchievementView(), the screens open at once, with no test of the
// lock or of the server's age; only openDorAduzeView() makes those.
void DorAduzeController::openDorAduzeShopView() {
    Game().UI.openUI(UI::DorAduzeShopView);
}

void DorAduzeController::openDorAduzeSituation(int route, SituationTab tab) {
    Game().UI.openUI(UI::DorAduzeSituationView, {route, tab});
}

void DorAduzeController::openDorAduzeCampView(int route) {
    Game().UI.openUI(UI::DorAduzeCampView, {route});
}

void DorAduzeController::openDorAduzeWarDetailsView(const DorAduzeBattleInfoVo& fight) {
    Game().UI.openUI(UI::DorAduzeWarDetailsView, fight);
}

// Called without a tab it opens on the kills; the invitation asks for the guesses.
void DorAduzeController::openDorAduzeGuessView(GuessTab tab) {
    Game().UI.openUI(UI::DorAduzeGuessView, {tab});
}

void DorAduzeController::openDorAduzeGuessLogView() {
    Game().UI.openUI(UI::DorAduzeGuessLogView);
}

void DorAduzeController::openDorAduzeReportView(const ChampionReport& report) {
    Game().UI.openUI(UI::DorAduzeReportView, report);
}

void DorAduzeController::openDorAduzeTripsView() {
    Game().UI.openUI(UI::DorAduzeTripsView);
}

void DorAduzeController::openDorAduzeGuessBetView(const DorAduzeGuessBetArgs& args) {
    Game().UI.openUI(UI::DorAduzeGuessBetView, args);
}

void DorAduzeController::openDorAduzePlayerInfoView(const SC_GET_PLAYER_INFO& player) {
    Game().UI.openUI(UI::DorAduzePlayerInfoView, player);
}

void DorAduzeController::openDorAduzeStrategyView() {
    Game().UI.openUI(UI::DorAduzeStrategyView);
}

void DorAduzeController::openDorAduzeAchievementView() {
    Game().UI.openUI(UI::DorAduzeAchievementView);
}

// Turns the stage into a mark, a count and a text. No value at all means that there is nothing to
// show, which is so before the war opens.
std::optional<FeatureState> DorAduzeController::getDorAduzeState() const {
    using enum FeatureState::Stage;
    const DorAduzeVo& war = getModel().getDorAduzeVo();
    switch (war.stage) {
        case Stage::NotOpen: return {};
        case Stage::Sign:
            return war.isSign ? FeatureState{Waiting, "(1/1)", kSignedUp} : FeatureState{CanAct, "(0/1)", kSignUp};
        case Stage::Match: return FeatureState{Waiting, "", kMatching};
        case Stage::Prepare:
            // The player can act in both cases; only the count and the text tell whether he has
            // taken a route.
            return war.getIsJoinTeam() ? FeatureState{CanAct, "(1/1)", kPreparing}
                                       : FeatureState{CanAct, "(0/1)", kNotOnRoute};
        case Stage::March: return FeatureState{Waiting, "", kMarching};
        case Stage::Battle: return FeatureState{CanAct, "", kBetting};
        case Stage::End: return FeatureState{Done, "(1/1)", kOver};
    }
    // A stage from the server that fits no case shows nothing, as if the war were not open.
    return {};
}

bool DorAduzeController::getIsFirstOpen() const {
    // Relies on a key that was never written reading as 0; setFirstOpenState() writes 1.
    return KeyValueStore::get().getIntegerForKey(firstOpenKey()) == 0;
}

void DorAduzeController::setFirstOpenState() {
    // From now on accepting an invitation leads past the map to the guess screen.
    KeyValueStore::get().setIntegerForKey(firstOpenKey(), 1);
}
