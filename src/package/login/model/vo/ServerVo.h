#pragma once

#include "base/Json.h"
#include "core/utils/ServerClock.h"

/// One game server.
struct ServerVo {
    static constexpr int kInMaintenance = 0, kOpen = 1;

    /// From a record of the server manager.
    static ServerVo fromWeb(const Json& record);
    /// From an entry of the setting `SvrList`.
    static ServerVo fromConfig(const Json& entry);

    int sid = 0;
    std::string ip;
    int port = 0;
    int state = 0;
    std::string name;
    Timestamp openTime = 0;
    int group = 0;
    bool recommend = false;
    /// The load: 0 smooth, 1 crowded, 2 full, 3 maintenance.
    int styleStatus = 0;
    /// This player may enter during maintenance.
    bool is_white = false;
    /// The base address of this server's resources.
    std::string cdn;
    /// Lists go by it, highest first; it is also the number that players see.
    int sort = 0;
    int isMerge = 1;
    /// The whole record, with the keys that nothing reads yet.
    Json oriData;
};

struct ServerGroupVo {
    int gid = 0;
    std::string name;
};

struct ServerRoleVo {
    std::string playerId, name;
    int level = 0, vipLevel = 0, sex = 0, headId = 0;
    Timestamp lastUpdateTime = 0;
};

/// A server with the account's roles on it.
struct ServerPlayerInfoVo {
    static ServerPlayerInfoVo fromWeb(const Json& record);

    ServerVo serverVo;
    std::vector<ServerRoleVo> roleList;
};
