#pragma once

#include "core/mvc/BaseController.h"
#include "platform/engine/Scheduler.h"

class LoginModel;
struct SC_ACCOUNT_LOGIN;
struct SC_ACCOUNT_PLAYER_LIST;
struct SC_CONNECT;
struct SC_CREATE_PLAYER;
struct SC_DISCONNECT;
struct SC_ENTER_GAME;
struct SC_SYS_ERROR;
struct SC_SYS_KICK;
struct WebAnswer;
struct WebHandlers;

/// Carries the player from the login screen into the game and keeps them there: it chooses the server, connects, logs
/// the account in, reconnects after a loss, obeys kicks and goes back to the login screen.
class LoginController : public Controller<LoginController, LoginModel> {
public:
    void init() override;

    // Before the connection; see LoginControllerServers.cpp.
    /// Opens the login screen and takes the first road that applies: SDK login, default server, update, game start.
    void startLogin();
    void reqSDKLogin();
    /// Goes on to the update, the notices and the game start.
    void reqDefaultServerVo();
    void reqNotice();
    /// Each fills the model, fires its event and then runs `onOk`.
    void requestServerGroupList(Callback<> onOk = {});
    void requestServerRoleList(Callback<> onOk = {});
    void requestServerListByGroup(int group, Callback<> onOk = {});
    void requestRecommendServerList(Callback<> onOk = {});

    /// For the update face of the login screen, when that is open.
    void setProgressBarText(const std::string& text) const;
    void refreshUpdateProgress(int filesDone, int fileCount, std::int64_t bytesDone, std::int64_t byteCount) const;

    /// To the server that the model holds.
    void doConnect();
    void doDisconnect();
    void doBackLogin();
    /// How many errors the server has reported; none of them says which request it refuses.
    int getErrorCount() const { return _errorCount; }
    static std::string createRoleName(int sex);

    void CSGetDownloadGift();
    void reqGetBindPhoneGift();

private:
    void registerSocketHandler() override;
    /// The model stays: the login screen offers the last account, server and role again.
    void backLogin() override {}
    void onSCConnect(const SC_CONNECT& packet);
    void onSCAccountLogin(const SC_ACCOUNT_LOGIN& packet);
    void onSCAccountPlayerList(const SC_ACCOUNT_PLAYER_LIST& packet);
    void onSCCreatePlayer(const SC_CREATE_PLAYER& packet);
    void onSCEnterGame(const SC_ENTER_GAME& packet);
    void onSCDisconnect(const SC_DISCONNECT& packet);
    void onSCSysKick(const SC_SYS_KICK& packet);
    void onSCSysError(const SC_SYS_ERROR& packet);

    void trySDKLogin();
    void takeDefaultServer(const Json& record);
    void updateAndStart();

    void checkClickIsNewVersion();
    void logAccountIn();
    void CSAccountLogin();
    void forgetRoleOfAnotherAccount();
    void enterGame(bool isReconnect);
    void tryReconnect();
    void clearReconnect();
    void showErrorUI(const std::string& message);

    /// From a kick until the next connection, a lost link is expected.
    bool _isSysKick = false;
    bool _reconecting = false;
    int _connectNum = 0, _errorCount = 0;
    int _reloginTimerID = 0;
    Scheduler::Handle _sdkLoginTimerId = 0;
    /// The account and server that the model's role belongs to.
    std::pair<std::string, int> _roleOwner;
};
