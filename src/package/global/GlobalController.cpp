/*
 * Receives the packets about the player as a whole, passes their data to KingData and GameData,
 * and tells the rest of the game through global events. Login data comes in parts: the base data
 * fills KingData, and the end packet then starts the game and restores the speed. The req methods
 * send the matching requests. Level-ups that arrive during a guide are held in the model until
 * openCacheLevelup shows them.
 */
#include "package/global/GlobalController.h"

#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/global/model/GlobalModel.h"
#include "package/guide/GuideController.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/login/LoginScreens.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/sdk/SdkEvents.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/tips/TipsController.h"

namespace {

/// By the result code of a rename.
constexpr std::array kRenameResults{TextId{25515}, TextId{25516}, TextId{25517}, TextId{25518},
                                    TextId{25505}, TextId{25519}, TextId{25520}};
// Used for a result code beyond the table above.
constexpr TextId kRenameFailed{905001};

// Lets code that knows only the ServerClock interface read the time kept in GameData.
class GameDataClock : public ServerClock {
public:
    Timestamp getServerTime() const override { return GameData::get().getServerTime(); }
};

void showLevelUp(const SC_PLAYER_UPGRADE& levelUp) {
    KingInfoController::get().openKingLevupRewardView({levelUp.oldLev, levelUp.newLev, levelUp.awardList});
}

}  // namespace

void GlobalController::init() {
    BaseController::init();
    // Puts the clock into the current context, where it is found by its interface type.
    Context::current().emplace<ServerClock, GameDataClock>();
}

void GlobalController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GAME_START, &GlobalController::onGameStart);
    addGlobalEventHandler(Event::GAME_FCM, &GlobalController::onRealNameChanged);
}

void GlobalController::registerSocketHandler() {
    handle<SC_PLAYER_BASEDATA>([](const auto& packet) {
        KingData::get().parseKingData(packet);
        Game().UI.closeUI(UI::DisconnectView);
    });
    handle<SC_PLAYER_ENDDATA>([this](const auto&) { onSCPlayerEndData(); });

    // One generic lambda serves three packet types, whose attribute lists differ in type but go to
    // KingData in the same way.
    const auto updateAttrs = [](const auto& packet) { KingData::get().updateDataByKey(packet.attrs); };
    handle<SC_PLAYER_UPDATEATTR_INT>(updateAttrs);
    handle<SC_PLAYER_UPDATE_STRING_ATTR>(updateAttrs);
    handle<SC_PLAYER_UPDATE64_ATTR>(updateAttrs);

    handle(&GlobalController::onSCPlayerUpgrade, &GlobalController::onSCChangeName, &GlobalController::onSCChangeCity);
    handle<SC_CHANGE_NAME_PRICE>([](const auto& packet) {
        // Stored before the event fires, so that listeners read the new price.
        KingData::get().renamePrice = packet.price;
        fireGlobalEvent(Event::RENAME_PRICE);
    });
    handle<SC_COIN_EXCHANGE_LIST>([this](const auto& packet) {
        // Ends what reqCoinExchange began, so that the next exchange can be sent.
        _exchange.end();
        KingData::get().parseExchangeData(packet.list, packet.resetTime);
    });
    handle<SC_INIT_NAME>([](const auto& packet) { fireGlobalEvent(Event::INIT_NAME, packet.result); });
    handle<SC_GET_RANDOM_NAME>([](const auto& packet) { fireGlobalEvent(Event::FIRST_CHABGE_NAME, packet.name); });

    handle<SC_GAME_FCM>([this](const auto& packet) { showFcmMessage(packet.message); });
    handle<SC_FCM_AWARD_STATE>([](const auto& packet) {
        KingData::get().setFcmState(packet.state);
        fireGlobalEvent(Event::MainUI_Update_Func);
    });
}

void GlobalController::backLogin() {
    BaseController::backLogin();
    // Clears the player's data, so that the next login does not start with the last player's.
    // GameData is left alone here.
    KingData::get().init();
}

void GlobalController::onSCPlayerEndData() {
    // Reads and clears the flag in one step, so a new character is reported once and a later login
    // in the same run does not repeat it.
    if (std::exchange(GameData::get().isCreatePlayer, false)) SdkUser::notifyCreateRole();
    SdkUser::notifyEnterGame();
    fireGlobalEvent(Event::GAME_START, {.isRelogin = false});
    HotUpdateController::get().checkOldPlayerUseNewApp();
    checkIsOldApp();
    // The speed is saved under the player's id, so it can only be read once the player's data has
    // come.
    GameData::get().initTimeScale();
}

void GlobalController::onSCPlayerUpgrade(const SC_PLAYER_UPGRADE& packet) {
    const GuideController& guide = GuideController::get();
    // Past the first step of a guide, the reward window would get in its way, so the packet is
    // held. At step 1 or with no guide it is shown at once.
    if (guide.isGuiding() && guide.getCurStep() > 1)
        getModel().cacheLvUpdate(packet);
    else
        showLevelUp(packet);
    // Reported now even when the window is held back.
    SdkUser::notifyLevelChange(packet.newLev);
}

void GlobalController::openCacheLevelup() {
    // The copy must be taken before the cache is cleared, or there would be nothing left to show.
    // Clearing before showing means that a level-up is shown only once.
    const std::optional<SC_PLAYER_UPGRADE> held = getModel().getCache();
    clearLvupCache();
    if (held) showLevelUp(*held);
}

bool GlobalController::hasCache() const {
    return getModel().getCache().has_value();
}

void GlobalController::clearLvupCache() {
    getModel().clearCache();
}

void GlobalController::onSCChangeName(const SC_CHANGE_NAME& packet) {
    if (packet.result == 0) KingInfoController::get().closeKingRenameView();
    // The result code is the index into the table: 0 is success and shows the first text, 6 shows
    // the last, and 7 falls back to kRenameFailed.
    TipsController::get().showTips(atOr(kRenameResults, packet.result, kRenameFailed));
}

void GlobalController::onSCChangeCity(const SC_CHANGE_CITY& packet) {
    GameData& game = GameData::get();
    // Comes first because the check below needs the place found here. Without a match,
    // provinceTrue and cityTrue keep their former values, which start as 1 and 101.
    game.decodeIPAddress(SdkInfo::get().getDeviceInfo().IP_address);
    KingData::get().setCity(packet.province, packet.city);
    // Province 0 means that the server has no place for the player yet, so the detected one is
    // sent. An answer with any other province sends nothing, which ends the exchange.
    if (packet.province == 0 && game.provinceTrue > 0) reqChangeCity(game.provinceTrue, game.cityTrue);
}

void GlobalController::reqRequestKingAttr() {
    sendMsg(CS_REQUEST_PLAYER_ATTR{});
}

void GlobalController::reqChangeName(const std::string& name) {
    sendMsg(CS_CHANGE_NAME{name});
}

void GlobalController::reqChangeNamePrice() {
    sendMsg(CS_CHANGE_NAME_PRICE{});
}

void GlobalController::reqCoinExchange(int offerId) {
    // Sends only if begin agrees; the guard is released when the exchange list arrives.
    if (_exchange.begin()) sendMsg(CS_COIN_EXCHANGE{offerId});
}

void GlobalController::reqSetName(int sex, const std::string& name, const std::string& referralCode) {
    // The packet takes the name before the sex, the reverse of the parameters here.
    sendMsg(CS_INIT_NAME{name, sex, referralCode});
}

void GlobalController::reqFirstChangeName() {
    sendMsg(CS_GET_RANDOM_NAME{});
}

void GlobalController::reqChangeCity(int province, int city) {
    // Shown locally without waiting; the server's answer overwrites it in onSCChangeCity.
    KingData::get().setCity(province, city);
    sendMsg(CS_CHANGE_CITY{province, city});
}

void GlobalController::reqGetFcmAward() {
    sendMsg(CS_GET_FCM_AWARD{});
}

void GlobalController::reqSaveClientVersion(int version) {
    sendMsg(CS_SAVE_CLIENT_VERSION{version});
}
