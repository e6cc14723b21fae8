/*
 * Plays the native side of a phone for the client: it records calls, answers questions about the
 * device from public fields, and reports logins, payments and account switches through callbacks.
 * Android's calls and those of iOS enter by different methods and meet in serve(). The client has
 * to call "registerCallbacks" first, since a callback without a registered handle is dropped.
 */
#include "standin/PhoneSdk.h"

#include "base/Error.h"
#include "platform/net/Http.h"

namespace standin {

PhoneSdk::PhoneSdk(TargetPlatform platform) : NativeBridge(platform) {
    // The base class already knows the platform at this point, so isAndroid() can be asked here.
    info = Json::object({{"isSdkLogin", isAndroid() ? Json(true) : Json(1)}, {"pf_id", 2}, {"channel", 5}});
    device = Json::object({{"androidId", "a1b2c3d4"}, {"model", "Stand-in"}, {"versionCode", 7}});
}

NativeBridge::Result PhoneSdk::callStaticMethod(std::string_view classPath, std::string_view method,
                                                const Json::Array& arguments, std::string_view) {
    // Android passes the handles by position, and this order names them: the third argument
    // becomes "pay". The other platform sends a dictionary that is kept as it is, so its keys must
    // be these same names.
    constexpr std::array kCallbacks{"login", "switch", "pay", "logout", "real"};
    if (method == "registerCallbacks")
        for (std::size_t i = 0; i < arguments.size(); ++i) _handles.set(at(kCallbacks, i), arguments[i]);
    return serve(classPath, method, Json::array(arguments));
}

NativeBridge::Result PhoneSdk::callClassMethod(std::string_view className, std::string_view method,
                                               const Json& arguments) {
    if (method == "registerCallbacks") _handles = arguments;
    return serve(className, method, arguments);
}

NativeBridge::Result PhoneSdk::serve(std::string_view className, std::string_view method, const Json& arguments) {
    // Recorded before anything is answered, so callsOf() also knows the methods that nothing below
    // treats specially; those just succeed.
    calls.push_back({std::string(className), std::string(method), arguments});
    if (method == "getInfo") return {true, encode(info)};
    if (method == "getDeviceInfo") return {true, encode(device)};
    if (method == "isNetworkAvailable") return {true, hasNetwork};
    if (method == "getWifiState") return {true, !hasWifi ? 1 : isAndroid() ? 3 : 2};

    const Json success = Json::object({{"status", 0}, {"msg", "ok"}});
    // With answersLogin off the call still succeeds, but no callback follows, and the client is
    // left waiting.
    if (method == "login" && answersLogin)
        callBack("login", Json(success).set("userId", account).set("token", "sdk-token"));
    if (method == "payGoods") pay(arguments);
    if (method == "switchAccount") {
        // The switch reports a logout only. The new account reaches the client with its next
        // "login".
        account = account == "veteran" ? "newcomer" : "veteran";
        callBack("logout", success);
    }
    return {true};
}

void PhoneSdk::pay(const Json& arguments) {
    // Android hands over the order as JSON text in its first argument, iOS as the dictionary
    // itself.
    const Json order = isAndroid() ? Json::parse(arguments.elements().at(0).asText()) : arguments;
    // The notice to the game's server is sent off before the client hears of its payment. Its
    // response is ignored.
    HttpClient::get().send({.method = HttpRequest::Method::Post,
                            .url = order["notifyUrl"].asText(),
                            .body = formEncode({{"order_id", order["orderId"].asText()}})},
                           {});
    callBack("pay", Json::object({{"status", 0}, {"msg", "ok"}}));
}

void PhoneSdk::callBack(std::string_view name, const Json& payload) {
    if (_handles[name].isInteger()) answer(static_cast<int>(_handles[name].asInteger()), encode(payload));
}

std::vector<Json> PhoneSdk::callsOf(std::string_view method) const {
    std::vector<Json> arguments;
    for (const Call& call : calls)
        if (call.method == method) arguments.push_back(call.arguments);
    return arguments;
}

}  // namespace standin
