/*
 * Builds server and role values from loosely typed JSON, either from the web service's records or
 * from the settings. Both sources end in the same ServerVo, so the views needn't know where a
 * server came from, and the source record stays with it in oriData.
 */
#include "package/login/model/vo/ServerVo.h"

#include "package/web/LooseJson.h"

// The initializers have to follow the order of the fields in the struct. The two flags are true
// only for the number 1.
ServerVo ServerVo::fromWeb(const Json& record) {
    return {.sid = looseInt(record["srv_id"]),
            .ip = looseText(record["domain"]),
            .port = looseInt(record["client_port"]),
            .state = looseInt(record["status"]),
            .name = looseText(record["srv_name"]),
            .openTime = looseNumber(record["open_time"]),
            .group = looseInt(record["srv_type"]),
            .recommend = looseInt(record["is_recommend"]) == 1,
            .styleStatus = looseInt(record["style_status"]),
            .is_white = looseInt(record["is_white"]) == 1,
            .cdn = looseText(record["cdn"]),
            .sort = looseInt(record["sort"]),
            .isMerge = looseInt(record["is_merge"], 1),
            .oriData = record};
}

// An entry without a state counts as open. Fields that the settings don't supply, such as sort,
// cdn and openTime, keep the struct's defaults.
ServerVo ServerVo::fromConfig(const Json& entry) {
    return {.sid = looseInt(entry["sid"]),
            .ip = looseText(entry["ip"]),
            .port = looseInt(entry["port"]),
            .state = looseInt(entry["state"], kOpen),
            .name = looseText(entry["name"]),
            .group = looseInt(entry["group"]),
            .recommend = entry["recommend"] == Json(true),
            .oriData = entry};
}

// Roles keep the order of the record. A server without roles gets an empty list.
ServerPlayerInfoVo ServerPlayerInfoVo::fromWeb(const Json& record) {
    ServerPlayerInfoVo info{ServerVo::fromWeb(record["srv_info"])};
    for (const Json& role : looseList(record["player_info"]))
        info.roleList.push_back({.playerId = looseText(role["player_id"]),
                                 .name = looseText(role["player_name"]),
                                 .level = looseInt(role["level"]),
                                 .vipLevel = looseInt(role["vip_level"]),
                                 .sex = looseInt(role["sex"]),
                                 .headId = looseInt(role["headimg_id"]),
                                 .lastUpdateTime = looseNumber(role["last_update_time"])});
    return info;
}
