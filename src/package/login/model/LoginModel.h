#pragma once

#include "core/mvc/BaseModel.h"
#include "package/login/LoginProtocol.h"
#include "package/login/model/vo/ServerVo.h"

struct ServerZoneOptions {
    /// No zone for the player's own server, or for none.
    bool blankForOwn = false;
    /// "S12" and not "12".
    bool asText = false;
};

/// The chosen server, the account and its sign, the lists of servers, and the account that last entered. It survives
/// going back to login.
class LoginModel : public BaseModel {
public:
    void init() override;

    // The chosen server.
    void setServerVo(const ServerVo& server);
    int getServerId() const { return server_id; }
    std::string getServerZone(int serverId, ServerZoneOptions options = {}) const;
    bool getIsConnected() const { return connected; }
    bool isGrayPackage() const;

    // The servers of the web service.
    void parseServerGroupListData(const Json& groups);
    void parseServerRoleListData(const Json& servers);
    void parseServerDataByGroup(int group, const Json& servers);
    void parseRecommendServerList(const Json& servers);
    void setDefaultServerVo(const Json& record) { _defaultServerVo = ServerVo::fromWeb(record); }
    const std::optional<ServerVo>& getDefaultServerVo() const { return _defaultServerVo; }
    const std::vector<ServerGroupVo>& getServerGroupList() const { return _serverGroupList; }
    const std::vector<ServerVo>& getRecommendServerList() const { return _serverRecommendList; }
    const std::vector<ServerPlayerInfoVo>& getServerRoleList() const { return _serverRoleList; }
    std::vector<ServerVo> getServerListByGroup(int group) const;

    // The servers of the settings, in builds without web services.
    static std::vector<ServerVo> getConfigServerList();
    static std::vector<ServerGroupVo> getConfigGroupList();
    static std::vector<ServerVo> getConfigServerListByGroup(int group);
    static std::optional<ServerVo> getServerInfoById(int serverId);
    static std::string getServerName(int serverId);

    // The sign of the account login. No key is ever held in it, and no log gets it.
    /// Makes one from the account's name, the time and a key.
    void updateSign(std::string_view key);
    /// Takes one that was made elsewhere: the web login's token, or the debug panel's.
    void setGivenSign(std::string givenSign, Timestamp givenTime);
    void dropGivenSign();
    bool hasGivenSign() const { return _hasGivenSign; }

    // The account that last entered.
    const std::string& getLastLoginAccountName() const { return _lastLoginAccount; }
    std::optional<int> getLastLoginSrvId() const { return _lastLoginSrvId; }
    void saveAccountHistory();
    void clearLastLoginInfo();

    int server_id = 0;
    std::string server_name, server_ip;
    int server_port = 0;
    std::string user_name, sign;
    Timestamp time = 0;
    /// False while the sign has to come from a web login.
    bool sign_ok = true;
    bool connected = false;
    LoginUserId userId{"0"};
    PlayerId playerId{"0"};
    std::optional<std::string> session;

private:
    std::map<int, std::vector<ServerVo>> _serverList;
    std::vector<ServerVo> _serverRecommendList;
    std::vector<ServerGroupVo> _serverGroupList;
    std::vector<ServerPlayerInfoVo> _serverRoleList;
    std::optional<ServerVo> _defaultServerVo;
    bool _hasGivenSign = false;
    std::string _lastLoginAccount;
    std::optional<int> _lastLoginSrvId;
};
