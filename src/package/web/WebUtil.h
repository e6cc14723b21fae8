#pragma once

#include <filesystem>

#include "base/Callback.h"
#include "package/global/GameDefine.h"
#include "package/web/LooseJson.h"
#include "package/web/Url.h"

struct WebAnswer {
    /// 1 is success. An answer that is not the expected JSON has 0.
    int status = 0;
    std::string errorcode, message;
    Json data;
};

struct WebHandlers {
    Callback<void(const WebAnswer&)> onOk, onFail;
    /// No answer came, or none was asked for: the desktop build sends no signed request.
    Callback<> onNoAnswer;
};

struct WebTextHandlers {
    Callback<void(const std::string&)> onOk, onFail;
};

struct WebUserQuestion {
    int type = 0;
    std::optional<int> node, subNode;
    std::string title, content;
};

struct WebPayOrder {
    /// Of the payment service.
    std::string itemId;
    double money = 0;
    int moneyType = 1;
    std::string extraInfo;
};

/// Every request to the account, server-manager, game-management and voice services.
namespace WebUtil {

enum class ServerInfoKind { AllGroups = 1, RecentLogin, GroupServers, PlayerInfo, Recommended };

struct SignedOptions {
    bool logIt = true;
    bool askQuitOnNetFail = false;
};

// Transport.
/// The body of a signed request: the form text, the time, and the digest of both with the key.
std::string makeUrlData(const Url::Params& params);
void openUrlByPostJson(const std::string& url, const Url::Params& params, WebHandlers handlers = {},
                       SignedOptions options = {});
void showRetry(std::string message, Callback<> onOk);

// Servers and login.
void requestServerInfo(ServerInfoKind kind, std::optional<int> group, WebHandlers handlers);
void requestServerList(int group, WebHandlers handlers);
void requestRecommondServer(WebHandlers handlers);
void requestServerData(int serverId, WebHandlers handlers);
/// Sets the base addresses of the update, and tells whether it could.
void requestUpdate(Callback<void(bool)> done);
/// Trades the SDK's token for the sign of the account login.
void requestLogin(WebHandlers handlers = {});
void requestPhoneIP();
void requestPhoneCode(WebHandlers handlers);
void requestPhoneCodeCheck(WebHandlers handlers);
/// The services do not collect login progress; this is where it would be sent.
inline void uploadLoginStep(LoginStep) {}

// Notices, service and reports.
void requestLoginBulletin(WebHandlers handlers);
void requestUpdateBulletin(WebHandlers handlers);
void requestQQ(WebHandlers handlers);
void requestVIPQQService(WebHandlers handlers);
void requestIsFirstPlayer(Callback<void(const WebAnswer&)> onOk);
/// `reportTypes` names the reasons: "1;3;". `done` hears success and refusal alike.
void requestAccusation(const std::string& targetId, const std::string& reportTypes,
                       Callback<void(const WebAnswer&)> done);
void uploadUserQuestion(const WebUserQuestion& question, WebHandlers handlers);
/// Only the first of a run.
void uploadError(const std::string& content);
/// Asks for an order, and hands it to the SDK's payment. `onEnd` runs once the order is answered or has failed.
void requestPayGoods(const WebPayOrder& order, const Callback<>& onEnd = {});

// Unsigned.
void openPackUrl();
void uploadVoice(const std::filesystem::path& file, std::string_view fileName, WebTextHandlers handlers);
void downloadVoice(std::string_view fileName, const std::filesystem::path& savePath, WebTextHandlers handlers);
/// `onOk` gets the address of the newest package. The waiting screen is closed whatever happens.
void requestNewAppUrlToVOLA(WebTextHandlers handlers);

// What requests are filled with.
std::string getSrvId();
std::string getSrvIP();
std::string getSid();
std::string getAccountId();
std::string getPlayerId();
std::string getPlayerName();
int getPlayerLevel();
int getVIPLevel();
std::string getDevPhoneNumber();
std::string getDevPhoneCode();
int getDevVersionCode();
std::string getDevVersionName();
std::string getDevVersion();
std::string getDevIP();
std::string getPackageVersion();
inline int getAdult() {
    return 2;
}
int getTestMode();
int getPfid();
int getChannel();
int getSubChannel();
/// 1 Android, 2 iOS, 3 anything else.
int getDevOS();
std::string getPfName();

}  // namespace WebUtil
