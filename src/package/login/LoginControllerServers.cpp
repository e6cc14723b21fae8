/*
 * Leads from the opened login screen to a started game before any connection to a game server, and
 * fetches the server lists that the player chooses from. The configuration decides the road: SDK
 * login, the web's default server, a plain update, or an immediate start. On the web road the
 * default server brings the update address, so it must be taken before the update check, and the
 * game starts after that check. The list requests fill the model first, then fire their event and
 * run the caller's callback, so both find the new data.
 */
#include "base/Ranges.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "core/mvc/ModuleID.h"
#include "package/hotupdate/DownloadExtLogic.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/hotupdate/HotUpdateLogic.h"
#include "package/login/LoginController.h"
#include "package/login/LoginEvents.h"
#include "package/login/LoginScreens.h"
#include "package/login/model/LoginDefine.h"
#include "package/login/model/LoginModel.h"
#include "package/login/view/LoginView.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/web/WebUtil.h"
#include "platform/device/KeyValueStore.h"

namespace {

using WebUtil::ServerInfoKind;

constexpr TextId kSdkLoggingIn{605504}, kCheckingUpdate{605505}, kNoDefaultServer{980000};
constexpr double kSdkRetryInterval = 2;

// The hot update and the extension download must point at the same address, so it is set for both
// here.
void setUpdateAddress(const std::string& address) {
    HotUpdateLogic::get().setUpdateUrl(address);
    DownloadExtLogic::get().setUpdateUrl(address);
}

void startGameWithCity() {
    // The city controller is set up before the start. Only the roads of startLogin without a web
    // server come through here.
    Game().initController(ModuleID::MainCity);
    Game().start();
}

/// Asks for a list of servers behind the waiting screen.
void requestServers(ServerInfoKind kind, std::optional<int> group, Callback<void(const Json&)> take, Callback<> onOk) {
    const Callback<> stopWaiting = detached([] { Game().UI.closeUI(UI::DisconnectView); });
    // Captures by copy, because the answer comes after requestServers has returned. The waiting
    // screen closes before the data is taken and the caller's callback runs last.
    const auto onAnswer = [=](const WebAnswer& answer) {
        stopWaiting();
        take(answer.data);
        onOk();
    };
    Game().UI.openUI(UI::DisconnectView);
    // Both failure slots only close the waiting screen: neither `take` nor `onOk` runs, so the
    // model keeps its old list.
    WebUtil::requestServerInfo(kind, group, {detached(onAnswer), detached(stopWaiting), stopWaiting});
}

}  // namespace

void LoginController::startLogin() {
    Game().UI.openUI(UI::LoginView);
    Game().UI.getOpenUI(UI::LoginView)->showHotUpdate();
    WebUtil::requestPhoneIP();
    // The order of the tests matters: SDK login wins even where a web server is configured, and
    // the plain update is reached only without one.
    const auto chooseWay = [this] {
        const Config& config = Config::get();
        WebUtil::uploadLoginStep(LOGIN_STEP_OPEN);
        if (SdkInfo::get().getSdkInfo().isSdkLogin) return reqSDKLogin();
        if (config.IsWebServer) return reqDefaultServerVo();
        if (!config.IsUpdate) return startGameWithCity();
        // Without a web server no default server brings an address, so the configured one is set
        // before the check.
        setUpdateAddress(config.UpdateUrl);
        HotUpdateController::get().checkHotUpdate(detached(&startGameWithCity));
    };
    performWithDelay(Game().getRunningScene(), whileAlive(chooseWay), 0);
}

void LoginController::reqSDKLogin() {
    const SdkInfo& info = SdkInfo::get();
    const SdkCapabilities& sdk = info.getSdkInfo();
    if (!sdk.isSdkLogin) return;
    trySDKLogin();
    // Repeated attempts are made only for two channel combinations, and not when the version code
    // is "1".
    const bool needsRetries =
        info.getDeviceInfo().versionCode != "1" && (sdk.isChannel(1, 1, 1) || sdk.isChannel(1, 8, 8));
    // A second call while the timer runs must not schedule another, or the handle of the first
    // would be lost and it could not be stopped.
    if (needsRetries && !_sdkLoginTimerId)
        _sdkLoginTimerId = Scheduler::get().schedule(whileAlive([this] { trySDKLogin(); }), kSdkRetryInterval);
}

void LoginController::trySDKLogin() {
    // The timer ends on the first try that finds a token. Zeroing the handle lets a later
    // reqSDKLogin schedule again.
    if (SdkInfo::get().getLoginToken()) return Scheduler::get().unschedule(std::exchange(_sdkLoginTimerId, 0));
    addLogMsg(reworded("SDK 登录 "));
    setProgressBarText(lang(kSdkLoggingIn));
    SdkUser::login();
}

void LoginController::reqDefaultServerVo() {
    if (!Config::get().IsWebServer) return;
    // A stored choice of server replaces the web request altogether; text that does not parse
    // falls through to the request.
    if (const auto forced = Json::tryParse(KeyValueStore::get().getStringForKey(LoginDefine::DB_CHOOSE_SERVER_FORCE))) {
        Game().UI.closeUI(UI::DisconnectView);
        takeDefaultServer(*forced);
        return updateAndStart();
    }
    const auto onOk = [this](const WebAnswer& answer) {
        Game().UI.closeUI(UI::DisconnectView);
        addLogMsg(worded("请求默认服务器成功，设置热更新地址{}", answer.data.dump()));
        // Each record is taken in turn, so among several addresses the last that is not empty
        // remains set.
        for (const Json& record : looseList(answer.data)) takeDefaultServer(record);
        if (Config::get().IsUpdate) setProgressBarText(lang(kCheckingUpdate));
        updateAndStart();
    };
    // The way in stops here with a message: neither the update check nor the game start follows a
    // failure.
    const auto onFailure = whileAlive([this] {
        Game().UI.closeUI(UI::DisconnectView);
        addLogMsg(reworded("请求默认服务器失败"));
        setProgressBarText(lang(kNoDefaultServer));
    });
    WebUtil::requestRecommondServer({whileAlive(onOk), onFailure, onFailure});
}

void LoginController::takeDefaultServer(const Json& record) {
    getModel().setDefaultServerVo(record);
    const std::string& cdn = getModel().getDefaultServerVo()->cdn;
    // A server without an address of its own leaves the update address as it was.
    if (cdn.empty()) return;
    setUpdateAddress(cdn);
    HotUpdateController::get().saveServerCdn(cdn);
}

void LoginController::updateAndStart() {
    const Callback<> start = whileAlive([this] {
        // The notices do not hold up the start: they open their screen whenever the answer
        // arrives.
        reqNotice();
        Game().start();
    });
    Config::get().IsUpdate ? HotUpdateController::get().checkHotUpdate(start) : start();
}

void LoginController::reqNotice() {
    // Only the success handler is given, so a failed request simply shows no notices.
    WebUtil::requestLoginBulletin({detached([](const WebAnswer& answer) {
        Game().UI.openUI(UI::VersionBulletinView, {mapped(looseList(answer.data), &LoginNoticeVo::fromWeb)});
    })});
}

void LoginController::requestServerGroupList(Callback<> onOk) {
    // Unlike the other lists, this one is fetched without the waiting screen.
    WebUtil::requestServerInfo(ServerInfoKind::AllGroups, {}, {whileAlive([this, onOk](const WebAnswer& answer) {
                                   getModel().parseServerGroupListData(answer.data);
                                   fireGlobalEvent(Event::LoginUpdateGroupSrvList);
                                   onOk();
                               })});
}

void LoginController::requestServerRoleList(Callback<> onOk) {
    const auto take = [this](const Json& servers) {
        getModel().parseServerRoleListData(servers);
        fireGlobalEvent(Event::LoginUpdateRoleSrvList);
    };
    requestServers(ServerInfoKind::PlayerInfo, {}, whileAlive(take), std::move(onOk));
}

void LoginController::requestServerListByGroup(int group, Callback<> onOk) {
    const auto take = [this, group](const Json& servers) {
        getModel().parseServerDataByGroup(group, servers);
        // The group goes with the event, so a listener can tell which group's servers have
        // changed.
        fireGlobalEvent(Event::LoginUpdateSrvList, {group});
    };
    requestServers(ServerInfoKind::GroupServers, group, whileAlive(take), std::move(onOk));
}

void LoginController::requestRecommendServerList(Callback<> onOk) {
    const auto take = [this](const Json& servers) {
        getModel().parseRecommendServerList(servers);
        fireGlobalEvent(Event::LoginUpdateRecommendSrvList);
    };
    requestServers(ServerInfoKind::Recommended, {}, whileAlive(take), std::move(onOk));
}

void LoginController::setProgressBarText(const std::string& text) const {
    // Does nothing when the login screen is closed, so callers need not check first.
    if (const Ref<LoginView> view = getView(UI::LoginView)) view->setProgressBarText(text);
}

void LoginController::refreshUpdateProgress(int filesDone, int fileCount, std::int64_t bytesDone,
                                            std::int64_t byteCount) const {
    if (const Ref<LoginView> view = getView(UI::LoginView))
        view->refreshUpdateProgress(filesDone, fileCount, bytesDone, byteCount);
}
