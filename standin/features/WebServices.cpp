/*
 * Answers the client's web requests, from the login and the server lists to bulletins and phone
 * codes. `registerWebServices` ties each path to a handler. Most paths go through `signedRoute`,
 * which checks the sign over the raw data, decodes the values and runs the handler, whose result
 * `answer` wraps in a common JSON form. `fixedRoute` builds on it for replies that never change.
 * The download link and the banner are plain routes, with neither sign nor common form.
 */
#include "standin/features/WebServices.h"

#include <charconv>

#include "base/Error.h"
#include "base/Text.h"
#include "platform/device/Md5.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

namespace standin {

namespace {

constexpr int kBadSign = 10, kWrongCode = 403;

std::string decode(std::string_view text) {
    std::string decoded;
    for (std::size_t i = 0; i < text.size(); ++i) {
        unsigned char byte = text[i] == '+' ? ' ' : text[i];
        // A `%` counts only with two characters after it, so one nearer the end stays as it is.
        // `from_chars` tells where it stopped: for `%41` at 0 that is index 3, less 1 gives 2, and
        // the loop's `++i` goes on to 3. If no hex digit follows, `i` stays put and `byte` keeps
        // the `%`.
        if (text[i] == '%' && i + 2 < text.size())
            i = std::from_chars(&text[i + 1], &text[i + 1] + 2, byte, 16).ptr - &text[1];
        decoded += static_cast<char>(byte);
    }
    return decoded;
}

void fixedRoute(Script& script, std::string path, std::string_view data) {
    // Parsed once, on registration, so `data` need not outlive this call, and a malformed text
    // shows at the start instead of on a request.
    signedRoute(script, std::move(path), [json = Json::parse(data)](Server&, WebParams&) { return answer(1, json); });
}

std::string cdnOf(const Server& server) {
    return server.webUrl + kUpdatePath;
}

/// Servers 1 to 6, three to a group. Number 2 is in maintenance.
Json serverRecord(const Server& server, int number) {
    // The first server has the id `kServerId` itself. The group comes from a whole division:
    // number 3 gives 5 / 3 = 1, and number 4 gives 6 / 3 = 2.
    return Json::object({{"srv_id", toText(kServerId - 1 + number)},
                         {"srv_name", atOr(kServerNames, number - 1, "Unknown")},
                         {"domain", server.address},
                         {"client_port", server.gamePort},
                         {"status", number == 2 ? 0 : 1},
                         {"style_status", number < 4   ? 2
                                          : number < 6 ? 1
                                                       : 0},
                         {"is_recommend", number > 4 ? 1 : 0},
                         {"srv_type", (number + 2) / 3},
                         {"sort", number},
                         {"open_time", server.now() - 30 * kDay},
                         {"cdn", cdnOf(server)}});
}

Json serverList(const Server& server, int first, int last) {
    Json list = Json::array();
    for (int number = first; number <= last; ++number) list.elements().push_back(serverRecord(server, number));
    return list;
}

// The `type` picks the kind of list. A missing one reads as an empty text and falls through to
// servers 5 and 6, the recommended ones.
WebResponse serverInfo(Server& server, WebParams& params) {
    const std::string& kind = params["type"];
    if (kind == "all_groups")
        return answer(
            1, Json::parse(R"([{"srv_type": 1, "type_name": "S1 - S3"}, {"srv_type": "2", "type_name": "S4 - S6"}])"));
    if (kind == "groups_srv_list")
        return answer(1, params["srv_group"] == "1" ? serverList(server, 1, 3) : serverList(server, 4, 6));
    if (kind != "player_info") return answer(1, serverList(server, 5, 6));

    Json list = Json::array();
    // For other accounts the list is empty, but the status is still that of a success.
    if (params["user_name"] != Account::kVeteran) return answer(1, list);
    // The role is read through a session made just for this answer. It must be logged in before
    // `Player` reads from it.
    Session session(server);
    session.logIn(params["user_name"]);
    const Player player(session);
    const Json role = Json::object({{"player_name", player.name()},
                                    {"level", player.level()},
                                    {"headimg_id", player.get(AttributeDefine::KING_HEAD)}});
    for (const int number : {1, 5})
        list.elements().push_back(
            Json::object({{"srv_info", serverRecord(server, number)}, {"player_info", Json::array({role})}}));
    return answer(1, list);
}

WebResponse bulletins(Server& server, WebParams&) {
    constexpr std::string_view kNotices = R"([
        {"tag": "Welcome", "title": "Welcome to Vantrelle", "titleImg": "WEB/pictures/banner.svg", "content": [
            "The Han is falling, and the land is yours to win. Gather heroes, set your line-up, and let them fight on while you are away.",
            "<font color='#b5302a'>This is a stand-in server.</font> You begin as a veteran, who has everything unlocked. The Account button changes to a new player, and back.",
            "<font color='#2f6fb0' underline='true' touch='true' value='https://vantrelle.example/'>Visit our site</font>"]},
        {"tag": "Events", "title": "This week", "titleImg": "", "open_srv_day_after": 7, "content": [
            "Double idle income all weekend.", "<img src=\"WEB/pictures/banner.svg\" value='https://vantrelle.example/events'>"]},
        {"tag": "Anniversary", "title": "One year", "titleImg": "", "open_srv_day_after": 365, "content": []}])";
    // `WEB` is filled in before the parse and on each request, as the address belongs to the
    // server that answers. It is replaced wherever it stands, so no notice can use these three
    // capitals as text.
    return answer(1, Json::parse(replaceAll(kNotices, "WEB", server.webUrl)));
}

constexpr std::string_view kBanner = R"(<svg xmlns="http://www.w3.org/2000/svg" width="600" height="172">
<rect width="600" height="172" fill="#f3c98b"/><circle cx="450" cy="70" r="44" fill="#d2482f"/>
<path d="M0 172V120L90 40l80 70 70-45 110 80 90-40 160 50v17z" fill="#7d8a80"/>
<path d="M0 172v-22l150-40 130 45 170-25 150 30v12z" fill="#3f4f4a"/></svg>)";

}  // namespace

// `errorcode` and `message` are fixed, so a refusal shows in `status` alone.
WebResponse answer(int status, Json data) {
    return {Json::object({{"status", status}, {"errorcode", 0}, {"message", ""}, {"data", std::move(data)}}).dump()};
}

void signedRoute(Script& script, std::string path, std::function<WebResponse(Server&, WebParams&)> serve) {
    script.route(std::move(path), [serve](Server& server, const WebRequest& request) {
        const std::string data = request.field("data");
        // The sign covers the data just as it came, so it is compared before anything is split or
        // decoded.
        if (request.field("sign") != md5(fmt::format("{}{}{}", data, request.field("time"), kWebKey)))
            return answer(kBadSign);
        WebParams params;
        // Splitting comes before decoding, so a `%26` inside a value does not end it. The first
        // `=` divides: `a=b=c` gives `b=c` for `a`. Without one, `npos + 1` is 0 and the whole
        // text is both key and value. A repeated key keeps its last value.
        for (const std::string& pair : split(data, "&"))
            params[pair.substr(0, pair.find('='))] = decode(pair.substr(pair.find('=') + 1));
        return serve(server, params);
    });
}

void registerWebServices(Script& script) {
    signedRoute(script, "/User/Login/", [](Server& server, WebParams& params) {
        return answer(1, Json::object({{"token", webTokenOf(params["account_id"])}, {"time", server.now()}}));
    });
    signedRoute(script, "/ApiServerInfo/getSrvInfo/", &serverInfo);
    signedRoute(script, "/ApiServer/pfRecommendSrvSingle/", [](Server& server, WebParams& params) {
        // Reverses the sum in `serverRecord`. An id that is missing or no number becomes
        // `kServerId + 5`, which gives server 6.
        const int number = parseInt(params["srv_id"]).value_or(kServerId + 5) - kServerId + 1;
        return answer(1, serverList(server, number, number));
    });
    signedRoute(script, "/ApiServer/getHotUpdateInfo/",
                [](Server& server, WebParams&) { return answer(1, Json().set("hot_update_url", cdnOf(server))); });
    signedRoute(script, "/Api/Bulletin/getLoginBulletins/", &bulletins);
    signedRoute(script, "/PhoneCode/checkCode/",
                [](Server&, WebParams& params) { return answer(params["code"] == "246810" ? 1 : kWrongCode); });

    fixedRoute(script, "/IpInfo/getClientIP/", R"({"ip": "127.0.0.1", "address": ""})");
    fixedRoute(script, "/Api/Bulletin/getCustomerServiceQq/", R"({"content": "Write to support@vantrelle.example"})");
    fixedRoute(
        script, "/Api/Bulletin/getVipCustomerService/",
        R"([{"qq_customer": "vip@vantrelle.example", "url": "https://vantrelle.example/service", "money": "500"}])");
    for (const auto path : {"/PhoneCode/sendCode/", "/Api/ClientServer/"}) fixedRoute(script, path, "{}");

    script.route("/Api/Normal/DownloadUrl", [](Server&, const WebRequest&) {
        return WebResponse{R"({"code": 0, "url": "https://vantrelle.example/download"})"};
    });
    script.route("/pictures/banner.svg", [](Server&, const WebRequest&) {
        return WebResponse{std::string(kBanner), 200, "image/svg+xml"};
    });
}

}  // namespace standin
