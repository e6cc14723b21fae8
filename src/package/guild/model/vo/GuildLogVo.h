#pragma once

#include "base/Json.h"
#include "core/utils/ServerClock.h"
#include "package/guild/model/GuildDefine.h"

/// Something that happened in the guild.
struct GuildLogVo {
    PlayerId id;
    GUILD_LOG_TYPE type{};
    Timestamp time = 0;
    TextId tid;
    /// For the placeholders of the text. Each is a text, a number, or a record of one such field.
    std::vector<Json> params;
    FIELDS(id, type, time, tid, params)

    /// Rich text.
    std::string getLogContentStr() const;
};

/// A placeholder's value, as rich text.
std::string toLogParam(const Json& param);
