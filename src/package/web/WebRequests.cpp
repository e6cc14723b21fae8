/*
 * Builds and posts the client's requests to its web services. One group of helpers forms the
 * address for each service, another adds the fields that several requests share, and the public
 * functions add their own fields and post the result. Many hand the caller's handlers straight on;
 * the update, login, phone address and payment requests wrap them, because their answers must
 * first be stored or passed to the SDK. Handlers run after the function has returned, so they hold
 * copies of what they need.
 */
#include "core/Config.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "core/timer/LoginScope.h"
#include "core/utils/ServerClock.h"
#include "package/hotupdate/DownloadExtLogic.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/hotupdate/HotUpdateLogic.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/web/WebUtil.h"

namespace WebUtil {

namespace {

using Url::Params;

// The flag is set by the first report that uploadError() lets through, and nothing here sets it
// back.
struct ErrorReportState : LazyService<ErrorReportState> {
    bool wasSent = false;
};

// The path brings its own leading slash, as nothing is put between it and the base address.
std::string managerUrl(std::string_view path) {
    return fmt::format("{}{}/g/7", Config::get().MgrWebUrl, path);
}

std::string managementUrl(std::string_view path) {
    return fmt::format("{}{}/g/7", Config::get().GmsWebUrl, path);
}

// The account service also gets getPfid() and getPfName() within the path, beside the parameters.
std::string accountUrl(std::string_view path) {
    return fmt::format("{}{}/g/7/pf/{}/p/{}", Config::get().SDKWebUrl, path, getPfid(), getPfName());
}

Params withChannel(Params params = {}) {
    params.insert(params.begin(), {{"pf_id", getPfid()}, {"channel_id", getChannel()}});
    return params;
}

// The added field goes last and withChannel() then puts its own in front, so a request with
// is_merge sends pf_id, channel_id, is_merge, sub_channel_id.
Params withSubChannel(Params params = {}) {
    params.emplace_back("sub_channel_id", getSubChannel());
    return withChannel(std::move(params));
}

/// Who asks for servers.
Params withClient(Params params = {}) {
    params.insert(params.end(),
                  {{"user_name", getAccountId()}, {"dev_os", getDevOS()}, {"game_version", getDevVersionCode()}});
    return withChannel(std::move(params));
}

// These requests carry pf_id without channel_id, which is why they do not go through
// withChannel().
Params withPhone(Params params = {}) {
    params.insert(params.end(),
                  {{"pf_id", getPfid()}, {"version", getDevVersionCode()}, {"phone", getDevPhoneNumber()}});
    return params;
}

// The version code comes first: a code of 120 and an OS value of 2 give "120.2".
std::string versionWithOS() {
    return fmt::format("{}.{}", getDevVersionCode(), getDevOS());
}

void takeUpdateAddress(const WebAnswer& answer) {
    HotUpdateController& updates = HotUpdateController::get();
    // An address that is already saved wins, and the one in the answer is read only while there is
    // none.
    if (updates.getServerCdn().empty()) updates.saveServerCdn(looseText(answer.data["hot_update_url"]));
    const std::string address = updates.getServerCdn();
    // With no address from either source, both updaters keep the one they had. Otherwise both get
    // the same one.
    if (address.empty()) return;
    HotUpdateLogic::get().setUpdateUrl(address);
    DownloadExtLogic::get().setUpdateUrl(address);
}

void takeLoginToken(const Json& data) {
    const std::string token = looseText(data["token"]);
    // The log gets a copy from which the token has been removed, while the data itself stays whole
    // for the steps below.
    Json loggable = data;
    std::erase_if(loggable.members(), [](const auto& member) { return member.first == "token"; });
    addLogMsg(worded("后台登录成功{}", loggable.dump()));
    uploadLoginStep(LOGIN_STEP_WEB_LOGIN);
    // The SDK and the login model must both get the token before requestLogin() calls the caller's
    // onOk, which may rely on either.
    SdkUser::loginRsp(getAccountId(), token);
    LoginController::get().getModel().setGivenSign(token, looseNumber(data["time"]));
}

}  // namespace

void requestServerInfo(ServerInfoKind kind, std::optional<int> group, WebHandlers handlers) {
    constexpr std::array kKindNames{"all_groups", "recent_login_srv", "groups_srv_list", "player_info",
                                    "recommend_srv_list"};
    // Kinds count from 1 and the names from 0, so kind 1 sends "all_groups" and kind 5
    // "recommend_srv_list". The names must stay in the order of the enum.
    Params params = withClient({{"type", at(kKindNames, static_cast<int>(kind) - 1)}, {"version", versionWithOS()}});
    // Without a group the field is left out altogether, not sent as 0.
    if (group) params.emplace_back("srv_group", *group);
    openUrlByPostJson(managerUrl("/ApiServerInfo/getSrvInfo"), params, std::move(handlers));
}

void requestServerList(int group, WebHandlers handlers) {
    const Params params = withClient(
        {{"player_info", 1}, {"recent_login_srv", 1}, {"sub_channel_id", getSubChannel()}, {"srv_group", group}});
    openUrlByPostJson(managerUrl("/ApiServer/getPfSrvList"), params, std::move(handlers));
}

void requestRecommondServer(WebHandlers handlers) {
    openUrlByPostJson(managerUrl("/ApiServer/pfRecommendSrvSingle"), withClient(), std::move(handlers));
}

// The address is the same as in requestRecommondServer(), and only srv_id narrows the request to
// one server.
void requestServerData(int serverId, WebHandlers handlers) {
    openUrlByPostJson(managerUrl("/ApiServer/pfRecommendSrvSingle"), withClient({{"srv_id", serverId}}),
                      std::move(handlers));
}

void requestUpdate(Callback<void(bool)> done) {
    const auto onOk = [done](const WebAnswer& answer) {
        // The address is stored before the caller hears true, so he can start an update at once.
        // An answer that brings no address still counts as true.
        takeUpdateAddress(answer);
        done(true);
    };
    // No handler is given for a missing answer, and askQuitOnNetFail is set instead.
    openUrlByPostJson(managerUrl("/ApiServer/getHotUpdateInfo"),
                      withChannel({{"version", versionWithOS()}, {"devOS", getDevOS()}}),
                      {detached(onOk), detached([done] { done(false); })}, {.askQuitOnNetFail = true});
}

void requestLogin(WebHandlers handlers) {
    // Two paths lead here: a refusal by the service, and an answer without a token.
    const auto onFail = [handlers](const WebAnswer& answer) {
        addLogMsg(reworded("后台登录失败"));
        handlers.onFail(answer);
    };
    const auto onOk = [handlers, onFail](const WebAnswer& answer) {
        // A login without a token is no use to the later steps, so it is reported as a failure and
        // the caller's onOk runs only once a token is stored.
        if (looseText(answer.data["token"]).empty()) return onFail(answer);
        takeLoginToken(answer.data);
        handlers.onOk(answer);
    };
    const Params params = withSubChannel(
        {{"pgid", 0}, {"account_id", getAccountId()}, {"sid", getSid()}, {"devOS", getDevOS()}, {"adult", getAdult()}});
    openUrlByPostJson(accountUrl("/User/Login"), params, {detached(onOk), detached(onFail), handlers.onNoAnswer});
}

void requestPhoneIP() {
    if (!Config::get().IsWebServer) return;
    // The answer goes into SdkInfo's device info, from which uploadError() takes its device field.
    openUrlByPostJson(managementUrl("/IpInfo/getClientIP"), {}, {detached([](const WebAnswer& answer) {
                          SdkInfo::get().setDeviceInfo(
                              Json::object({{"IP", answer.data["ip"]}, {"IP_address", answer.data["address"]}}));
                      })});
}

void requestPhoneCode(WebHandlers handlers) {
    openUrlByPostJson(managerUrl("/PhoneCode/sendCode"), withPhone(), std::move(handlers));
}

void requestPhoneCodeCheck(WebHandlers handlers) {
    openUrlByPostJson(managerUrl("/PhoneCode/checkCode"), withPhone({{"code", getDevPhoneCode()}}),
                      std::move(handlers));
}

void requestLoginBulletin(WebHandlers handlers) {
    // There may be no default server yet, and is_merge is then sent as 0.
    const std::optional<ServerVo>& server = LoginController::get().getModel().getDefaultServerVo();
    openUrlByPostJson(managementUrl("/Api/Bulletin/getLoginBulletins"),
                      withSubChannel({{"is_merge", server ? server->isMerge : 0}}), std::move(handlers));
}

void requestUpdateBulletin(WebHandlers handlers) {
    openUrlByPostJson(managementUrl("/Api/Bulletin/getUpdateBulletin"), withSubChannel(), std::move(handlers));
}

void requestQQ(WebHandlers handlers) {
    openUrlByPostJson(managementUrl("/Api/Bulletin/getCustomerServiceQq"), withChannel(), std::move(handlers));
}

void requestVIPQQService(WebHandlers handlers) {
    openUrlByPostJson(managementUrl("/Api/Bulletin/getVipCustomerService"), withChannel(), std::move(handlers));
}

// The caller hears only of success, since no handler is passed on for a failure or a missing
// answer.
void requestIsFirstPlayer(Callback<void(const WebAnswer&)> onOk) {
    openUrlByPostJson(managementUrl("/Api/ClientServer/isFirstPlayer"),
                      withChannel({{"account_id", Config::get().FirstPlayerAccount}, {"player_id", getPlayerId()}}),
                      {std::move(onOk)});
}

void requestAccusation(const std::string& targetId, const std::string& reportTypes,
                       Callback<void(const WebAnswer&)> done) {
    const Params params = withSubChannel({{"srv_id", getSrvId()},
                                          {"player_id", getPlayerId()},
                                          {"target_player_id", targetId},
                                          {"report_type", reportTypes},
                                          {"deviceTime", deviceTime()}});
    // The same callback serves success and failure, so the caller has to tell them apart by the
    // answer.
    openUrlByPostJson(managementUrl("/Api/ClientServer/playerReportLog"), params, {done, done});
}

void uploadUserQuestion(const WebUserQuestion& question, WebHandlers handlers) {
    Params params = withSubChannel({{"srv_id", getSrvId()},
                                    {"user_name", getPlayerId()},
                                    {"player_id", getPlayerId()},
                                    {"player_name", getPlayerName()},
                                    {"ip", getSrvIP()},
                                    {"type", question.type},
                                    {"title", question.title},
                                    {"content", question.content},
                                    {"level", getPlayerLevel()},
                                    {"vip_level", getVIPLevel()}});
    // The two nodes are optional and are sent only if the question has them.
    if (question.node) params.emplace_back("node", *question.node);
    if (question.subNode) params.emplace_back("sub_node", *question.subNode);
    openUrlByPostJson(managementUrl("/Api/ClientServer/userQuestion"), params, std::move(handlers));
}

void uploadError(const std::string& content) {
    // The exchange reads and sets the flag in one step, so an error that repeats sends one report
    // and the later ones are dropped, even if the first upload fails. On Windows the function
    // returns before it touches the flag.
    if (Sdk::isWin32() || std::exchange(ErrorReportState::get().wasSent, true)) return;
    const Params params = withSubChannel({{"version", getPackageVersion()},
                                          {"devOS", getDevOS()},
                                          {"mobile", getDevPhoneNumber()},
                                          {"srv_id", getSrvId()},
                                          {"accountId", getAccountId()},
                                          {"accountName", getAccountId()},
                                          {"device", SdkInfo::get().getDeviceInfo().toJson({}).dump()},
                                          {"content", content},
                                          {"playerId", getPlayerId()},
                                          {"playerName", getPlayerName()},
                                          {"level", getPlayerLevel()},
                                          {"deviceTime", deviceTime()}});
    openUrlByPostJson(managementUrl("/Api/ClientServer/clientBugLogs"), params);
}

// Orders first and pays second: the web service creates the order, and only its answer starts the
// SDK's payment. A caller can rely on onEnd for a refused order, a failure and a missing answer,
// and for success as long as the same login lasts.
void requestPayGoods(const WebPayOrder& order, const Callback<>& onEnd) {
    // An order without an item or with an amount of 0 or less is not sent, but onEnd still runs,
    // so that a caller who waits for it is released.
    if (order.itemId.empty() || order.money <= 0) return onEnd();
    const auto onOk = [order, onEnd](const WebAnswer& answer) {
        // This comes before the SDK takes over, so onEnd means that the order request is over, not
        // that anything was paid.
        onEnd();
        const std::string orderId = looseText(answer.data["order_id"]);
        // The order ID goes to the SDK twice, alone and inside ext. For order A1, item 7 and a
        // pf_id of 3, ext reads "orderId=A1#itemId=7#pf_id=3".
        SdkUser::payGoods({.orderId = orderId,
                           .itemId = order.itemId,
                           .amount = order.money,
                           .notifyUrl = looseText(answer.data["url"]),
                           .ext = fmt::format("orderId={}#itemId={}#pf_id={}", orderId, order.itemId, getPfid())});
    };
    // Unlike onOk, this handler is detached, so it still runs after a return to login; it starts
    // no payment.
    const auto onFail = [onEnd](const WebAnswer& answer) {
        onEnd();
        addLogMsg(worded("支付失败 errorcode={} msg={}", answer.errorcode, answer.message));
    };
    const Params params = withSubChannel({{"devOS", getDevOS()},
                                          {"srv_id", getSrvId()},
                                          {"account_id", getAccountId()},
                                          {"player_id", getPlayerId()},
                                          {"player_name", getPlayerName()},
                                          {"level", getPlayerLevel()},
                                          {"itemId", order.itemId},
                                          {"money", order.money},
                                          {"moneyType", order.moneyType},
                                          {"extra_info", order.extraInfo}});
    // An order that is answered after a return to login was another account's.
    openUrlByPostJson(accountUrl("/Pay/order"), params, {thisLogin().whileAlive(onOk), detached(onFail), onEnd});
}

}  // namespace WebUtil
