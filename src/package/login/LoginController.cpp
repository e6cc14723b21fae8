/*
 * Drives the link to the game server from connecting to entering the game, and back to the login
 * screen. Each answer sends the next request: connection, account login, role list, then creating
 * or selecting a role, until the server announces the entry. The model carries server, account,
 * role and session from step to step, and the login status tells a new connection whether to
 * resume that session or log in afresh. A link lost during play starts a retry timer, while a kick
 * stops it and makes the loss that follows expected.
 */
#include "package/login/LoginController.h"

#include "base/Log.h"
#include "base/Random.h"
#include "base/Ranges.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "core/debug/KeybordManager.h"
#include "core/timer/TimerManager.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/activity/invite/model/ActivityInviteModel.h"
#include "package/common/CommonTexts.h"
#include "package/global/GameData.h"
#include "package/global/GlobalController.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/hotupdate/HotUpdateLogic.h"
#include "package/login/LoginEvents.h"
#include "package/login/LoginScreens.h"
#include "package/login/LoginTables.h"
#include "package/login/model/LoginDefine.h"
#include "package/login/model/LoginModel.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkInfo.h"
#include "package/tips/TipsController.h"
#include "package/web/WebUtil.h"
#include "platform/device/KeyValueStore.h"

namespace {

constexpr TextId kNewVersion{27501}, kRestart{58130}, kLater{58152};
constexpr TextId kCreationRefused{58131}, kAccountBanned{58132}, kLoginRefused{58133};
constexpr TextId kCheckingAccount{58134}, kAccountCheckFailed{58135}, kCannotConnect{58136}, kTimedOut{58137};
constexpr TextId kKickOtherDevice{58138}, kKickBanned{58139}, kKickClosed{58140}, kKickMaintenance{58141};
constexpr TextId kKickServerFull{58142}, kKickUpdate{58143};

constexpr int kBannedResult = 13;
constexpr int kKickForUpdate = 10;
constexpr int kReconnectAttempts = 30;
constexpr double kReconnectInterval = 1;

// Several reasons share one text, as 6, 7 and 9 do for maintenance. A reason without a case of its
// own gets the general text for a closed link.
TextId kickMessage(int reason) {
    switch (reason) {
        case 1: return kKickOtherDevice;
        case 2:
        case 5: return kKickBanned;
        case 6:
        case 7:
        case 9: return kKickMaintenance;
        case 8: return kKickServerFull;
        case kKickForUpdate: return kKickUpdate;
        default: return kKickClosed;
    }
}

void stopWaiting() {
    Game().UI.closeUI(UI::DisconnectView);
}

}  // namespace

void LoginController::init() {
    BaseController::init();
    // A shortcut to the login screen that takes the same road as the dialogs, with the full
    // cleanup of doBackLogin.
    KeybordManager::get().bindKey(KeyCode::F6, whileAlive([this] { doBackLogin(); }));
}

void LoginController::registerSocketHandler() {
    handle(&LoginController::onSCConnect, &LoginController::onSCAccountLogin, &LoginController::onSCAccountPlayerList,
           &LoginController::onSCCreatePlayer, &LoginController::onSCEnterGame, &LoginController::onSCDisconnect,
           &LoginController::onSCSysKick, &LoginController::onSCSysError);
    // Both the ping and the date packet set the server clock; only the date also brings the
    // opening time.
    handle<SC_SYS_PING>([](const auto& packet) { GameData::get().setServerTime(packet.serverTime); });
    handle<SC_SYS_DATE>([](const auto& packet) {
        GameData::get().setServerTime(packet.serverTime);
        GameData::get().openTime = packet.openTime;
    });
    handle<SC_UPDATE_SYS_HELP>(
        [](const auto& packet) { MainUIController::get().getModel().onRefreshHelpTip(packet.addId, packet.removeId); });
    handle<SC_DOWNLOAD_GIFT_STATE>(
        [](const auto& packet) { ActivityInviteController::get().getModel().setDownloadGiftState(packet.state); });
    handle<SC_IS_OPEN_BIND_PHONE>([](const auto& packet) { KingData::get().setIsOpenBindPhone(packet.flag == 1); });
    handle<SC_EVERYDAY_RESET_NOTICE>([](const auto&) { fireGlobalEvent(Event::EVERYDAY_RESET_NOTICE); });
    // These three have empty handlers, so their arrival changes nothing.
    handle<SC_LOGIN_LOST>([](const auto&) {});
    handle<SC_CHECK_VERSION>([](const auto&) {});
    handle<SC_DELAY>([](const auto&) {});
}

void LoginController::CSGetDownloadGift() {
    sendMsg(CS_GET_DOWNLOAD_GIFT{});
}

void LoginController::reqGetBindPhoneGift() {
    sendMsg(CS_GET_BIND_PHONE_GIFT{});
}

void LoginController::showErrorUI(const std::string& message) {
    // Both come before the dialog: the waiting screen would otherwise stay up, and the retry timer
    // would go on connecting behind the message.
    stopWaiting();
    clearReconnect();
    // A refusal that meets a reconnection leaves the game without a link: the only way on is the login screen.
    const auto onOk = [this] {
        if (!Game().UI.getIsOpenUI(UI::LoginView)) doBackLogin();
    };
    TipsController::get().openCustomTipsMessageView(message, whileAlive(onOk), {.isShowCancel = false});
}

void LoginController::onSCSysError(const SC_SYS_ERROR& packet) {
    // Counted for getErrorCount before the tip is shown, whichever form the message takes.
    ++_errorCount;
    // With a text id the parameters fill in the table's wording; without one the server's own text
    // is shown as it came.
    TipsController::get().showTips(
        packet.language ? langTable(packet.language, mapped(packet.params, &LoginErrorParam::param)) : packet.text);
}

// The way in.

void LoginController::doConnect() {
    Game().UI.openUI(UI::DisconnectView);
    // Stays false until onSCConnect reports success. tryReconnect reads it on each tick to decide
    // whether to stop.
    getModel().connected = false;
    WebUtil::uploadLoginStep(LOGIN_STEP_CONNECT_START);
    sendMsg(CS_CONNECT{getModel().server_ip, getModel().server_port});
}

void LoginController::doDisconnect() {
    getModel().connected = false;
    Network::get().disconnect();
}

void LoginController::onSCConnect(const SC_CONNECT& packet) {
    if (packet.result != ConnectResult::Connected) {
        // During play a failed attempt is passed over in silence, because the retry timer makes
        // the next one. On the login screen no retry is running, so the player must be told.
        if (Game().UI.getIsOpenUI(UI::LoginView)) showErrorUI(lang(kCannotConnect));
        return;
    }
    checkClickIsNewVersion();
    WebUtil::uploadLoginStep(LOGIN_STEP_CONNECT);
    LoginModel& model = getModel();
    // The retry timer is not removed here. Its next tick finds this flag set and removes it
    // through clearReconnect.
    model.connected = true;
    _connectNum = 0;
    // A new link ends the time in which a loss was expected, so from here onSCDisconnect reacts
    // again.
    _reconecting = _isSysKick = false;

    // onSCDisconnect sets this status only when both a role and a session were held. The relogin
    // then skips the account check and the role list, and the next answer is SC_ENTER_GAME.
    if (GameData::get().loginStatus == LOGIN_STATUS_DISCONNECT && model.playerId)
        sendMsg(CS_ACCOUNT_RELOGIN{model.user_name, model.userId, model.playerId, model.session.value_or("")});
    else
        logAccountIn();
}

void LoginController::checkClickIsNewVersion() {
    if (!Config::get().IsUpdate) return;
    // The login goes on while this check runs. A failed check or a newest version stays silent,
    // and the player may put the restart off.
    HotUpdateLogic::get().checkVersion(detached([](bool worked, bool isNewest) {
        if (!worked || isNewest) return;
        TipsController::get().openCustomTipsMessageView(lang(kNewVersion), detached(&restartGame),
                                                        {.okLabel = lang(kRestart), .cancelLabel = lang(kLater)});
    }));
}

void LoginController::logAccountIn() {
    // An account that is already confirmed goes straight to the game server; otherwise the web
    // check comes first and its success leads to the same call.
    if (getModel().sign_ok) return CSAccountLogin();
    Game().UI.openUI(UI::DisconnectView);
    TipsController::get().showTips(kCheckingAccount);
    // One handler serves both failure slots. It leaves the connection open and only takes the
    // waiting screen away.
    const auto onFailure = detached([] {
        stopWaiting();
        TipsController::get().showTips(kAccountCheckFailed);
    });
    WebUtil::requestLogin({whileAlive([this] { CSAccountLogin(); }), onFailure, onFailure});
}

void LoginController::CSAccountLogin() {
    LoginModel& model = getModel();
    // Must run before the request, so that a role and session kept from another account or server
    // cannot be used for a later relogin.
    forgetRoleOfAnotherAccount();
    // A sign given by the web server is kept; in the other cases one is made here. This has to
    // precede the packet, which copies the sign from the model.
    if (!Config::get().IsWebServer || !model.hasGivenSign()) model.updateSign(Config::get().LOGIN_KEY);

    const SdkCapabilities& sdk = SdkInfo::get().getSdkInfo();
    const SdkDeviceInfo& device = SdkInfo::get().getDeviceInfo();
    // The values follow the member order of CS_ACCOUNT_LOGIN, which has two places for the device
    // id.
    sendMsg(CS_ACCOUNT_LOGIN{model.time, model.server_id, model.user_name, sdk.pf_id, sdk.channel, sdk.subChannel,
                             WebUtil::getAdult(), device.deviceId, device.deviceId, device.model, WebUtil::getDevOS(),
                             model.sign});
    // Logs the fields of the request except the sign.
    addLogMsg(
        worded("账号登录信息：{}",
               fmt::format(
                   "server_id={} user_name={} pf_id={} channel={} subChannel={} adult={} deviceId={} model={} devos={} "
                   "time={}",
                   model.server_id, model.user_name, sdk.pf_id, sdk.channel, sdk.subChannel, WebUtil::getAdult(),
                   device.deviceId, device.model, WebUtil::getDevOS(), model.time)));
}

void LoginController::forgetRoleOfAnotherAccount() {
    LoginModel& model = getModel();
    const std::pair owner(model.user_name, model.server_id);
    // The exchange stores the new owner and yields the old one in a single step. Going from server
    // 1 to server 2 with the same account gives unequal pairs, so the role and session are
    // dropped; a repeated login to server 2 gives equal pairs and keeps them.
    if (std::exchange(_roleOwner, owner) == owner) return;
    // The id "0" stands for no role, as it does in onSCAccountPlayerList.
    model.playerId = PlayerId("0");
    model.session.reset();
    GameData::get().setIsCreatePlayer(false);
}

void LoginController::onSCAccountLogin(const SC_ACCOUNT_LOGIN& packet) {
    if (packet.result != 0) {
        // The link is closed before the dialog opens, so trying again means a new connection.
        doDisconnect();
        return showErrorUI(lang(packet.result == kBannedResult ? kAccountBanned : kLoginRefused, packet.result));
    }
    // Kept for the relogin packet, which sends it together with the role and session.
    getModel().userId = packet.userId;
    sendMsg(CS_ACCOUNT_PLAYER_LIST{});
}

void LoginController::onSCAccountPlayerList(const SC_ACCOUNT_PLAYER_LIST& packet) {
    // An account without roles gets one at once, under a random male name and without asking the
    // player.
    if (packet.roles.empty()) {
        getModel().playerId = PlayerId("0");
        // enterGame reads this to start the opening drama; a refused creation takes it back.
        GameData::get().setIsCreatePlayer(true);
        WebUtil::uploadLoginStep(LOGIN_STEP_ENTER_CREATE);
        return sendMsg(CS_CREATE_PLAYER{createRoleName(SEX_MAN)});
    }
    // Only the first role is ever selected; further ones in the list are ignored.
    getModel().playerId = packet.roles.front().player_id;
    sendMsg(CS_ACCOUNT_SELECT_PLAYER{getModel().playerId});
}

std::string LoginController::createRoleName(int sex) {
    const auto names = ConfigManager::getRookieNameCfg();
    // Draws a row from 1 to the table's size, so the table needs at least one row and numbering
    // from 1 without gaps.
    const auto row = names[Random::get().between(1, static_cast<int>(names.size()))];
    return row->place_name + row->surname + (sex == SEX_MAN ? row->malename : row->femalename);
}

void LoginController::onSCCreatePlayer(const SC_CREATE_PLAYER& packet) {
    // Nothing is sent after a successful creation: the next step is the server's SC_ENTER_GAME.
    if (packet.result == 0) return WebUtil::uploadLoginStep(LOGIN_STEP_CREATE);
    GameData::get().setIsCreatePlayer(false);
    showErrorUI(lang(kCreationRefused, packet.result));
}

void LoginController::onSCEnterGame(const SC_ENTER_GAME& packet) {
    const bool isReconnect = packet.mode == LoginEntryMode::Again;
    if (packet.result == 0) {
        // Stored before entering, because onSCDisconnect needs a session to choose resuming over a
        // fresh login.
        getModel().session = packet.session;
        return enterGame(isReconnect);
    }
    // A refused first entry only takes the waiting screen away. A refused return has no session
    // left to resume, so it ends at the login screen.
    if (!isReconnect) return stopWaiting();
    logError("the server refused to let the player in again: {}", packet.result);
    doBackLogin();
}

void LoginController::enterGame(bool isReconnect) {
    LoginModel& model = getModel();
    model.saveAccountHistory();
    WebUtil::uploadLoginStep(LOGIN_STEP_ENTER_GAME_FIRST);
    WebUtil::uploadLoginStep(LOGIN_STEP_ENTER_GAME);
    // A return to a running game is announced before the screens close; the steps after this block
    // are shared with a first entry.
    if (isReconnect) {
        Game().reconnect();
        guard([] { fireGlobalEvent(Event::RECONNECTED); });
    }
    Game().UI.closeUI(UI::LoginView);
    stopWaiting();
    SdkPush::setAccount(model.user_name);
    SdkPush::setTag(model.playerId.value);
    HotUpdateController::get().checkExtUpdate();
    fireGlobalEvent(Event::EnterGameScene, {isReconnect});
    // True only when this login had to create the role, so returning players skip the drama.
    if (GameData::get().getIsCreatePlayer()) {
        GameData::get().hasDrama = true;
        GuideController::get().startPlayDrama();
    }
    // reqDefaultServerVo reads this key at the next start. It is rewritten only after a successful
    // entry, so a failed login leaves the chosen server in place.
    KeyValueStore::get().setStringForKey(LoginDefine::DB_CHOOSE_SERVER_FORCE, "");
    if (!SdkInfo::get().getRealShowPageEnable()) GlobalController::get().reqGameFcm();
}

// Loss and recovery.

void LoginController::onSCDisconnect(const SC_DISCONNECT& packet) {
    if (_isSysKick || _reconecting) return logError("ignoring a lost connection: kicked, or already reconnecting");
    LoginModel& model = getModel();
    // On the login screen nothing is retried. Only a heartbeat timeout is worth a message; other
    // reasons just end the wait.
    if (Game().UI.getIsOpenUI(UI::LoginView)) {
        model.connected = false;
        return packet.reason == DisconnectReason::HeartbeatTimeout ? showErrorUI(lang(kTimedOut)) : stopWaiting();
    }
    // Has to be set before the first attempt, since onSCConnect chooses between relogin and login
    // by it.
    GameData::get().loginStatus = model.playerId && model.session ? LOGIN_STATUS_DISCONNECT : LOGIN_STATUS_OFFLINE;
    doDisconnect();
    // Starts the count at zero and removes an older timer, so two timers never retry side by side.
    clearReconnect();
    tryReconnect();
    _reloginTimerID = TimerManager::get().addTimer(whileAlive([this] { tryReconnect(); }), kReconnectInterval,
                                                   {.count = kReconnectAttempts});
    // Set after clearReconnect, which would reset it. While it holds, further reports of a lost
    // link are ignored instead of starting the retries anew.
    _reconecting = true;
    Game().disconnect();
}

void LoginController::tryReconnect() {
    if (getModel().connected) return clearReconnect();
    // The immediate call in onSCDisconnect makes the count 1 and connects. The timer's ticks
    // continue from 2, so with a limit of 30 the ticks up to 30 connect again and the one that
    // reaches 31 gives up and goes to the login screen.
    ++_connectNum > kReconnectAttempts ? doBackLogin() : doConnect();
}

void LoginController::clearReconnect() {
    _reconecting = false;
    _connectNum = 0;
    // The id is zeroed as it is handed over, so a second call cannot remove a timer by a stale id.
    TimerManager::get().removeTimer(std::exchange(_reloginTimerID, 0));
}

void LoginController::onSCSysKick(const SC_SYS_KICK& packet) {
    clearReconnect();
    // Makes onSCDisconnect ignore the loss that follows the kick; onSCConnect lifts it.
    _isSysKick = true;
    stopWaiting();  // it would cover the dialog, and nothing more is coming
    // The reason is copied, because the packet may be gone when the button is pressed. Reason 10
    // restarts the game for its update, and the others lead to the login screen.
    const auto onOk = [this, reason = packet.reason] { reason == kKickForUpdate ? restartGame() : doBackLogin(); };
    // On the layer of account notices, or one of those that stays open would cover it.
    TipsController::get().openCustomSytemMessageView(lang(kickMessage(packet.reason)), whileAlive(onOk),
                                                     {.okLabel = lang(CommonText::kConfirm), .isShowCancel = false});
    fireGlobalEvent(Event::SYSTEM_KICK);
}

void LoginController::doBackLogin() {
    Game().UI.clearNotesUI();
    Game().UI.closeAllTopUI();
    // The model keeps its role and session, so it is this status that makes the next connection
    // log in afresh.
    GameData::get().loginStatus = LOGIN_STATUS_OFFLINE;
    doDisconnect();
    // Without a global controller there is no running game to tear down, as when the player never
    // got past the login screen.
    const bool gameHasStarted = GlobalController::tryGet() != nullptr;
    if (gameHasStarted) Game().doBackLogin();
    clearReconnect();
    // Opened a frame later, so the closing of screens and the teardown above are over first.
    TimerManager::get().delayToNextFrame(detached([] { Game().UI.openUI(UI::LoginView); }));
}
