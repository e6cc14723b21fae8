/*
 * Builds the settings that lead a client to this server, and the token for its web login. `server`
 * must already have its web address and game port, as they are copied into the result.
 */
#include "standin/Deployment.h"

#include "platform/device/Md5.h"
#include "standin/Server.h"

namespace standin {

Json clientSettings(const Server& server, Road road) {
    const bool isPhone = road == Road::Phone;
    Json settings = Json::object({{"IsWebServer", isPhone}, {"IsUpdate", isPhone}, {"IsExt", isPhone}});
    settings.set("platform", isPhone ? "android" : "desktop").set("WEB_KEY", kWebKey).set("LOGIN_KEY", kLoginKey);
    for (const auto service : {"SDKWebUrl", "MgrWebUrl", "GmsWebUrl", "VoiceWebUrl", "PublisherWebUrl"})
        settings.set(service, server.webUrl);
    settings.set("UpdateUrl", server.webUrl + kUpdatePath);
    // A phone's settings end here, without a list of servers.
    if (isPhone) return settings;

    Json::Array servers;
    for (const auto name : {kServerNames[0], kServerNames[1]})
        servers.push_back(Json::object({{"sid", kServerId + static_cast<int>(servers.size())},
                                        {"name", name},
                                        {"state", 1},
                                        {"recommend", servers.empty()},
                                        {"group", 1},
                                        {"ip", server.address},
                                        {"port", server.gamePort}}));
    settings.set("SvrList", Json::array(std::move(servers)));
    return settings.set("SvrGroupList", Json::array({Json::object({{"gid", 1}, {"name", "Local"}})}));
}

// Worked out from the name alone, so an account gets the same token each time and none need be
// stored.
std::string webTokenOf(std::string_view account) {
    return md5(fmt::format("token of {}", account));
}

}  // namespace standin
