/*
 * Carries requests to the publisher's SDK and its answers back into the client. init first learns
 * what the SDK can do, then registers the callbacks. The public functions build JSON records from
 * the player's data and send them through NativeClass. Answers arrive in the handlers, which check
 * the status, keep the account in SdkInfo and move the login, payment or real-name state on. On
 * the desktop no native call is made, and many requests just leave a log line.
 */
#include "package/sdk/SdkUser.h"

#include "base/Log.h"
#include "base/Text.h"
#include "core/Config.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "core/utils/LogUtil.h"
#include "core/utils/ServerClock.h"
#include "package/global/KingData.h"
#include "package/hotupdate/DownloadExtLogic.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/NativeClass.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkEvents.h"
#include "package/sdk/SdkInfo.h"
#include "package/vip/VIPController.h"
#include "package/web/WebUtil.h"

namespace SdkUser {

namespace {

constexpr TextId kFetchingServers{605503};
constexpr Timestamp kLongServerIdsSince = 1574895600;

/// The positions in `IOSUserSdkFuncReplace`.
enum Position {
    // Counted from 1 in the order of the setting, which makes kClassName 11; a name put in between
    // shifts those after it.
    kInfo = 1,
    kRegister,
    kLogin,
    kLoginRsp,
    kSwitch,
    kPay,
    kCreateRole,
    kEnterGame,
    kLevelChange,
    kQuit,
    kClassName,
};

NativeClass native() {
    return {"com/trnvgame/userSdk/UserSdk", "UserSdk", &Config::get().IOSUserSdkFuncReplace, kClassName};
}

/// The class for a call of which the desktop only leaves a trace.
NativeClass traced(std::string_view method) {
    // The class is returned on the desktop too, where its general call methods do nothing.
    if (Sdk::isWin32()) logInfo("SdkUser {}", method);
    return native();
}

bool succeeded(const Json& payload) {
    // A missing status reads as -1 and so counts as a failure.
    return looseInt(payload["status"], -1) == 0;
}

void takeAccount(const Json& payload) {
    const auto text = [&](std::string_view key) {
        // A missing key gives an absent value, not an empty one. As setAccount replaces all three,
        // nothing of the former account lingers.
        return payload[key].isNull() ? std::nullopt : std::optional(looseText(payload[key]));
    };
    SdkInfo::get().setAccount({text("userId"), text("token"), text("ext")});
}

/// The sign that we hold belongs to the account that has just left.
void changeAccount(const Json& payload) {
    takeAccount(payload);
    LoginController::get().getModel().dropGivenSign();
}

void onLogin(const Json& payload) {
    LoginController& login = LoginController::get();
    if (!succeeded(payload)) {
        addLogMsg(reworded("SDK 登录失败，执行doBackLogin"));
        return login.doBackLogin();
    }
    changeAccount(payload);
    // Without an account id or a sid the login stops here, with no web request and no event.
    if (WebUtil::getAccountId().empty() || WebUtil::getSid().empty()) return;
    WebUtil::uploadLoginStep(LOGIN_STEP_SDK_LOGIN);
    addLogMsg(worded("SDK 登录成功 userId={} msg={}", WebUtil::getAccountId(), looseText(payload["msg"])));
    login.setProgressBarText(lang(kFetchingServers));
    WebUtil::requestLogin();
    login.reqDefaultServerVo();
    fireGlobalEvent(Event::GAME_SDK_LOGIN_OK);
}

void onSwitch(const Json& payload) {
    if (succeeded(payload)) changeAccount(payload);
}

void onPay(const Json& payload) {
    if (!succeeded(payload)) return;
    logInfo("SDK pay {}", looseText(payload["msg"]));
    VIPController::get().paySuccess();
}

void onLogout(const Json& payload) {
    if (!succeeded(payload)) return;
    // The empty payload makes uid, token and ext absent, so awaitsSdkLogin() is true again where
    // the account comes from the SDK.
    changeAccount({});
    addLogMsg(reworded("SDK 账号 注销成功"));
    DownloadExtLogic::get().stopDownload();
    LoginController::get().doBackLogin();
}

void onReal(const Json& payload) {
    SdkInfo& info = SdkInfo::get();
    // Here status carries the verification state, not success, so 0 means not verified. Both
    // values are stored before the event, so that its listeners can read them from SdkInfo.
    info.setIsReal(looseInt(payload["status"]));
    info.setAdult(looseInt(payload["adult"]));
    LogUtil::logError(fmt::format("SDK onReal callback isreal={}|adult={}", info.getIsReal(), info.getAdult()));
    fireGlobalEvent(Event::GAME_FCM);
}

void registerCallbacks() {
    using Handler = std::pair<std::string_view, void (*)(const Json&)>;
    std::vector<Handler> handlers{{"login", onLogin}, {"switch", onSwitch}, {"pay", onPay}, {"logout", onLogout}};
    // Added last, because Android receives the handles by position and the first four must keep
    // theirs.
    if (Sdk::isIos() || SdkInfo::get().getSdkInfo().isRealEnable) handlers.emplace_back("real", onReal);

    Json::Array inOrder;
    Json byName;
    for (const Handler& handler : handlers) {
        // Each handle goes into both forms, as the platforms take different ones. recordOf runs
        // first, so the handler gets an object even where the answer came as text.
        inOrder.push_back(NativeClass::callback(
            detached([function = handler.second](const Json& answer) { function(NativeClass::recordOf(answer)); })));
        byName.set(handler.first, inOrder.back());
    }
    // iOS gets the handles by name. Android takes one int for each, so four handlers give the
    // signature (IIII)V and five give (IIIII)V.
    if (Sdk::isIos())
        native().ios("registerCallbacks", kRegister, byName);
    else
        native().android("registerCallbacks", fmt::format("({})V", std::string(inOrder.size(), 'I')), inOrder);
}

Json describePlayer(int level) {
    const KingData& king = KingData::get();
    // The level comes from the caller, so that notifyLevelChange can report the one it was given.
    // The server id goes as text on iOS and as a number elsewhere.
    return Json::object({{"userId", WebUtil::getAccountId()},
                         {"serverId", Sdk::isIos() ? Json(toText(getServerId())) : Json(getServerId())},
                         {"serverName", LoginController::get().getModel().server_name},
                         {"playerId", king.getPlayerId().value},
                         {"playerName", king.getPlayerName()},
                         {"playerLevel", level}});
}

Json roleReport(std::string_view sceneId, int level) {
    const KingData& king = KingData::get();
    Json report = describePlayer(level);
    report.set("time", serverTime()).set("account", WebUtil::getAccountId());
    report.set("playerVip", king.getVipLevel()).set("gold", king.getMoneyByType(MoneyType::Diamond));
    // From here on, fields with nothing to report still go out, as "0" or empty text; some callers
    // overwrite them.
    report.set("guildName", king.getGuildName()).set("sceneId", sceneId).set("processId", "0").set("balance", "0");
    return report.set("playerCreateTime", "").set("roleTime", "").set("power", "");
}

void sendReport(std::string_view method, Position position, const Json& report) {
    // Without an SDK login no report goes out, on any platform.
    if (!SdkInfo::get().getSdkInfo().isSdkLogin) return;
    if (Sdk::isAndroid()) addLogMsg(worded("SDK打点 {} {}", method, replaceAll(report.dump(), ",\"", ",<br/>\"")));
    traced(method).callWithRecord(method, position, report);
}

}  // namespace

void init() {
    if (Sdk::isWin32()) return;
    // Has to come before registerCallbacks, which reads isRealEnable to decide on the real-name
    // handler.
    SdkInfo::get().setSdkInfo(native().callForRecord("getInfo", kInfo));
    registerCallbacks();
}

void login() {
    traced("login").call("login", kLogin);
}

void loginRsp(const std::string& uid, const std::string& token) {
    // iOS takes these two fields as they are; Android gets them under loginInfo, next to a code of
    // 0.
    const Json account = Json::object({{"uid", uid}, {"token", token}});
    traced("loginRsp")
        .callWithRecord("loginRsp", kLoginRsp,
                        Sdk::isIos() ? account : Json::object({{"code", 0}, {"loginInfo", account}}));
}

void switchAccount() {
    traced("switchAccount").call("switchAccount", kSwitch);
}

void payGoods(const SdkPayment& payment) {
    Json record = describePlayer(KingData::get().getLevel());
    record.set("goodsName", "元宝").set("price", payment.amount);
    // An id that is a number goes as one.
    const std::int64_t number = parseInteger(payment.itemId).value_or(0);
    // The round trip protects the digits: 1005 goes as a number, while 007 would come back as 7
    // and so stays text, as does an id that does not parse.
    record.set("goodsId", toText(number) == payment.itemId ? Json(number) : Json(payment.itemId));
    record.set("orderId", payment.orderId).set("notifyUrl", payment.notifyUrl).set("ext", payment.ext);
    record.set("partyName", payment.partyName).set("vip", payment.vip);
    record.set("balance", payment.balance).set("currency", payment.currency);
    if (payment.power) record.set("power", *payment.power);
    traced("payGoods").callWithRecord("payGoods", kPay, record);
}

void quit() {
    if (SdkInfo::get().getSdkInfo().isCustomQuit) traced("quit").call("quit", kQuit);
}

void showRealNamePage() {
    if (!Sdk::isIos()) traced("showRealNamePage").callWithRecord("showRealNamePage", 0, Json().set("content", ""));
}

void fetchRealNameStatus() {
    if (!Sdk::isIos()) traced("fetchRealNameStatus").call("fetchRealNameStatus");
}

void notifyCreateRole() {
    Json report = roleReport("createRole", KingData::get().getLevel());
    // Overwrites the guild name and the power that roleReport filled in.
    sendReport("notifyCreateRole", kCreateRole,
               report.set("guildName", "").set("lastLevelUpTime", "").set("power", "0"));
}

void notifyEnterGame() {
    Json report = roleReport("enterServer", KingData::get().getLevel());
    sendReport("notifyEnterGame", kEnterGame, report.set("lastLevelUpTime", ""));
}

void notifyLevelChange(int level) {
    sendReport("notifyLevelChange", kLevelChange, roleReport("levelUp", level));
}

// For players created before kLongServerIdsSince the leading digits fall away: 1234567 becomes
// 34567, or 234567 where isGrayPackage() holds. Those created at that moment or later keep the
// full id.
int getServerId() {
    const LoginModel& login = LoginController::get().getModel();
    if (KingData::get().getPlayerCreateTime() >= kLongServerIdsSince) return login.server_id;
    return login.server_id % (login.isGrayPackage() ? 1'000'000 : 100'000);
}

}  // namespace SdkUser
