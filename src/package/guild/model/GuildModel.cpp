#include "package/guild/model/GuildModel.h"

#include "core/NotBuilt.h"

bool GuildModel::getGuildWarIconShow() const {
    return notBuilt<bool>("guild");
}

bool GuildModel::isShowGuildWarRed() const {
    return notBuilt<bool>("guild");
}

std::string GuildModel::getGuildWarMainUITimeStr() const {
    return notBuilt<std::string>("guild");
}
