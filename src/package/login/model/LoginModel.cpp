/*
 * Keeps the data that the login screens share: the chosen server, the account with its sign, and
 * the lists of servers. Records from the web service go through the parse methods, which replace a
 * stored list as a whole, and the getters hand the result to the views. The config methods store
 * nothing and build their lists from the settings at each call. The last login is kept both in
 * fields and in the key-value store: init reads it, and the save and clear methods change both
 * together.
 */
#include "package/login/model/LoginModel.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/Config.h"
#include "core/config/Lang.h"
#include "package/login/model/LoginDefine.h"
#include "package/sdk/SdkInfo.h"
#include "package/web/LooseJson.h"
#include "platform/device/KeyValueStore.h"
#include "platform/device/Md5.h"

namespace {

constexpr TextId kZone{52119}, kRecommendedGroup{58126}, kMyRolesGroup{58127};
constexpr int kZonesPerPlatform = 10000;

std::vector<ServerVo> readServers(const Json& records) {
    std::vector<ServerVo> servers = mapped(looseList(records), &ServerVo::fromWeb);
    sortByDescending(servers, &ServerVo::sort);
    return servers;
}

}  // namespace

void LoginModel::init() {
    // Sets sign_ok as well, which has to start false in a web build with an SDK login although the
    // field begins as true.
    dropGivenSign();
    // Stored text that doesn't parse counts as no history and doesn't stop the start.
    const Json history =
        Json::tryParse(KeyValueStore::get().getStringForKey(LoginDefine::DB_KEY_ACCOUNT)).value_or(Json());
    _lastLoginAccount = looseText(history["lastLoginAccount"]);
    _lastLoginSrvId = parseInt(looseText(history["lastLoginSrvId"]));
}

void LoginModel::setServerVo(const ServerVo& server) {
    server_id = server.sid;
    server_ip = server.ip;
    server_port = server.port;
    server_name = server.name;
}

std::string LoginModel::getServerZone(int serverId, ServerZoneOptions options) const {
    if (options.blankForOwn && (serverId == 0 || serverId == server_id)) return {};
    // Keeps the last four digits of the id: 20012 becomes zone 12.
    const auto zone = floorMod(serverId, kZonesPerPlatform);
    return options.asText ? lang(kZone, zone) : toText(zone);
}

bool LoginModel::isGrayPackage() const {
    return SdkInfo::get().getSdkInfo().isChannel(1, 8, 8);
}

void LoginModel::parseServerGroupListData(const Json& groups) {
    _serverGroupList = mapped(looseList(groups), [](const Json& group) {
        return ServerGroupVo{looseInt(group["srv_type"]), looseText(group["type_name"])};
    });
    // The sort has to come before the insert. The two added groups have the ids -1 and -2, so a
    // sort after it would move them from the top to the end.
    sortByDescending(_serverGroupList, &ServerGroupVo::gid);
    _serverGroupList.insert(_serverGroupList.begin(), {{LoginDefine::SERVER_GID_RECOMMOND, lang(kRecommendedGroup)},
                                                       {LoginDefine::SERVER_GID_MYPLAYER, lang(kMyRolesGroup)}});
}

void LoginModel::parseServerRoleListData(const Json& servers) {
    _serverRoleList = mapped(looseList(servers), &ServerPlayerInfoVo::fromWeb);
    sortByDescending(_serverRoleList, [](const ServerPlayerInfoVo& info) { return info.serverVo.sort; });
}

void LoginModel::parseServerDataByGroup(int group, const Json& servers) {
    _serverList[group] = readServers(servers);
}

void LoginModel::parseRecommendServerList(const Json& servers) {
    _serverRecommendList = readServers(servers);
}

std::vector<ServerVo> LoginModel::getServerListByGroup(int group) const {
    return getOr(_serverList, group);
}

std::vector<ServerVo> LoginModel::getConfigServerList() {
    return mapped(Config::get().SvrList, &ServerVo::fromConfig);
}

std::vector<ServerGroupVo> LoginModel::getConfigGroupList() {
    return mapped(Config::get().SvrGroupList, [](const Json& group) {
        return ServerGroupVo{looseInt(group["gid"]), looseText(group["name"])};
    });
}

std::vector<ServerVo> LoginModel::getConfigServerListByGroup(int group) {
    return filtered(getConfigServerList(), [&](const ServerVo& server) { return server.group == group; });
}

// A web build gets nothing here, even for an id that the settings do contain.
std::optional<ServerVo> LoginModel::getServerInfoById(int serverId) {
    const std::vector<ServerVo> servers = getConfigServerList();
    const ServerVo* server = findBy(servers, &ServerVo::sid, serverId);
    return server && !Config::get().IsWebServer ? std::optional(*server) : std::nullopt;
}

// An unknown id gives an empty name, taken from a default ServerVo.
std::string LoginModel::getServerName(int serverId) {
    return getServerInfoById(serverId).value_or(ServerVo()).name;
}

// user_name has to be set before the call. For the name "ann", the time 100 and the key "k", the
// hashed text is "ann100k". The time stays in the model because the sign can only be checked along
// with it.
void LoginModel::updateSign(std::string_view key) {
    time = deviceTime();
    sign = md5(fmt::format("{}{}{}", user_name, time, key));
}

void LoginModel::setGivenSign(std::string givenSign, Timestamp givenTime) {
    sign = std::move(givenSign);
    time = givenTime;
    sign_ok = _hasGivenSign = true;
}

// Clears the mark but leaves the old sign and time in place. sign_ok turns false only if the build
// uses web services and the SDK does the login.
void LoginModel::dropGivenSign() {
    _hasGivenSign = false;
    sign_ok = !(Config::get().IsWebServer && SdkInfo::get().getSdkInfo().isSdkLogin);
}

void LoginModel::saveAccountHistory() {
    if (Config::get().IsWebServer) return;
    _lastLoginAccount = user_name;
    _lastLoginSrvId = server_id;
    const Json history = Json::object({{"lastLoginAccount", user_name}, {"lastLoginSrvId", server_id}});
    KeyValueStore::get().setStringForKey(LoginDefine::DB_KEY_ACCOUNT, history.dump());
}

void LoginModel::clearLastLoginInfo() {
    _lastLoginAccount.clear();
    _lastLoginSrvId.reset();
    // Without this write the next init would bring the cleared account back.
    KeyValueStore::get().setStringForKey(LoginDefine::DB_KEY_ACCOUNT, "[]");
}
