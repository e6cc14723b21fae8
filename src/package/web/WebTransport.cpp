/*
 * Sends the client's HTTP requests and routes their answers to the caller's handlers. A signed
 * request goes through openUrlByPostJson, which logs a cleaned address, wraps the parameters with
 * makeUrlData and leaves the response to handleAnswer. Voice transfers share openUrlWithVoice,
 * which hands over the raw body and parses nothing. Answers arrive after the calling function has
 * returned, so the callbacks hold their own copies of handlers, address and options.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "core/utils/LogUtil.h"
#include "core/utils/ServerClock.h"
#include "package/login/LoginScreens.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUtil.h"
#include "package/tips/TipsController.h"
#include "package/web/WebUtil.h"
#include "platform/device/Md5.h"
#include "platform/engine/Director.h"
#include "platform/net/Http.h"

namespace {

/// Tokens, phone numbers and codes travel, but reach no log.
constexpr std::string_view kSecretParams[] = {"sid", "phone", "mobile", "code"};

// Builds a readable address for the log, not one to be sent: values are joined without encoding. A
// secret parameter keeps its name and loses its value, so sid "abc" is logged as "sid=".
std::string addressForLog(const std::string& url, const Url::Params& params) {
    std::vector<std::string> pairs;
    for (const auto& [name, value] : params) {
        // The passed device value is ignored here; the text is built anew from SdkInfo with the
        // phone data left out.
        if (name == "device")
            pairs.push_back("device=" + SdkInfo::get().getDeviceInfo().toJson({.withPhone = false}).dump());
        else
            pairs.push_back(name + '=' + (contains(kSecretParams, name) ? "" : value.text));
    }
    return url + '?' + join(pairs, "&");
}

// A body that does not parse becomes an empty Json, so its status reads as 0 and handleAnswer
// takes it for a refusal, not for a missing answer.
WebAnswer readAnswer(std::string_view body) {
    const Json json = Json::tryParse(body).value_or(Json());
    return {looseInt(json["status"]), looseText(json["errorcode"]), looseText(json["message"]), json["data"]};
}

// Calls exactly one of the three handlers. onNoAnswer means the transport failed; onFail means an
// answer came with a status other than kSuccess.
void handleAnswer(const HttpResponse& response, const std::string& address, const WebHandlers& handlers, bool askQuit) {
    if (!response.ok()) {
        // Runs before the question about quitting, so the caller has handled the failure by the
        // time the dialog opens. Without askQuit the failure ends here and is not logged.
        handlers.onNoAnswer();
        if (!askQuit) return;
        addLogMsg(
            worded("请求后台错误 url:{} status:{}", address, response.status ? toText(response.status) : "unknown"));
        return WebUtil::showRetry(reworded("连接网络失败，是否退出游戏？"), detached([] { Director::get().end(); }));
    }
    const WebAnswer answer = readAnswer(response.body);
    if (answer.status == kSuccess) return handlers.onOk(answer);
    addLogMsg(worded("请求后台错误 url:{} errorCode:{} msg:{}", address, answer.errorcode, answer.message));
    handlers.onFail(answer);
}

// Success is judged by the HTTP result alone, and either handler gets the response body.
void openUrlWithVoice(HttpRequest request, WebTextHandlers handlers) {
    HttpClient::get().send(std::move(request), detached([handlers](const HttpResponse& response) {
                               (response.ok() ? handlers.onOk : handlers.onFail)(response.body);
                           }));
}

/// A recording's name ends in a ten-digit time and an extension.
std::string voiceUrl(std::string_view path, std::string_view fileName) {
    // Cuts the last four characters, then keeps the last ten of what remains: "a_1700000000.amr"
    // gives "a_1700000000" and then "1700000000". Both std::min calls stop the unsigned
    // subtraction from wrapping on short names; "abc" yields an empty time.
    constexpr std::size_t kStamp = 10, kExtension = 4;
    std::string_view stamp = fileName.substr(0, fileName.size() - std::min(fileName.size(), kExtension));
    stamp.remove_prefix(stamp.size() - std::min(stamp.size(), kStamp));
    return Url::makeURL(Config::get().VoiceWebUrl + std::string(path), {{"fileName", fileName}, {"time", stamp}});
}

}  // namespace

namespace WebUtil {

// The encoded parameters become a single field, data, of an outer form, and are therefore encoded
// a second time. The digest covers data, time and key in this order, before the outer encoding.
// The time is read once so that the signed and the sent value agree.
std::string makeUrlData(const Url::Params& params) {
    const std::string data = Url::makeData(params), time = toText(deviceTime());
    return Url::makeData({{"data", data}, {"time", time}, {"sign", md5(data + time + Config::get().WEB_KEY)}});
}

void openUrlByPostJson(const std::string& url, const Url::Params& params, WebHandlers handlers, SignedOptions options) {
    // Leaves before anything is logged or sent; onNoAnswer runs at once, inside this call.
    if (Sdk::isWin32()) return handlers.onNoAnswer();
    const std::string address = addressForLog(url, params);
    // Governs the request's own log lines only; handleAnswer still logs a refused request when
    // this is off.
    if (options.logIt) {
        addLogMsg(worded("请求后台地址 {}", address));
        LogUtil::logError("请求后台地址 " + address);
    }
    HttpClient::get().send({.method = HttpRequest::Method::Post, .url = url, .body = makeUrlData(params)},
                           detached([address, handlers, options](const HttpResponse& response) {
                               handleAnswer(response, address, handlers, options.askQuitOnNetFail);
                           }));
}

// Without a TipsController nothing is shown, and onOk is dropped without being called.
void showRetry(std::string message, Callback<> onOk) {
    if (TipsController::tryGet()) Game().UI.openUI(UI::TipsWebUtilView, {std::move(message), std::move(onOk)});
}

void openPackUrl() {
    SdkUtil::openUrl(Url::makeURL(Config::get().MgrWebUrl + "/ApiServer/newPackageUploadJump/g/7",
                                  {{"pf_id", getPfid()}, {"channel_id", getChannel()}}));
}

void uploadVoice(const std::filesystem::path& file, std::string_view fileName, WebTextHandlers handlers) {
    openUrlWithVoice({.method = HttpRequest::Method::Post,
                      .url = voiceUrl("/Index/upload", fileName),
                      .upload = HttpRequest::Upload{"inputfile", file}},
                     std::move(handlers));
}

void downloadVoice(std::string_view fileName, const std::filesystem::path& savePath, WebTextHandlers handlers) {
    openUrlWithVoice({.url = voiceUrl("/Index/index", fileName), .saveTo = savePath}, std::move(handlers));
}

void requestNewAppUrlToVOLA(WebTextHandlers handlers) {
    // Outside Android, or without an SDK login, no request is made: the waiting screen closes and
    // neither handler runs.
    if (!Sdk::isAndroid() || !SdkInfo::get().getSdkInfo().isSdkLogin) return Game().UI.closeUI(UI::DisconnectView);
    // The digest is taken over this exact text, so the order of the fields and their spelling must
    // match what is sent ahead of Sign.
    const std::string fields =
        fmt::format("RoleId={}&ServerId={}&UserCode={}", getPlayerId(), getSrvId(), getAccountId());
    HttpClient::get().send({.method = HttpRequest::Method::Post,
                            .url = Config::get().PublisherWebUrl + "/Api/Normal/DownloadUrl",
                            .body = fields + "&Sign=" + md5(fields)},
                           detached([handlers](const HttpResponse& response) {
                               Game().UI.closeUI(UI::DisconnectView);
                               // A failed transport only closes the screen; onFail is kept for
                               // answers that arrived and were refused.
                               if (!response.ok()) return;
                               const Json answer = Json::tryParse(response.body).value_or(Json());
                               // Here 0 is success, so the default of -1 makes a missing code, or
                               // a body that is not JSON, count as a failure.
                               if (looseInt(answer["code"], -1) != 0) return handlers.onFail(response.body);
                               handlers.onOk(looseText(answer["url"]));
                           }));
}

}  // namespace WebUtil
