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

int GuildModel::getActiveLvl() const {
    return notBuilt<int>("guild");
}

AttrValues GuildModel::getGuildActiveAttrList(int) const {
    return notBuilt<AttrValues>("guild");
}

Ref<GuildSkillVo> GuildModel::getGuildSkillVo(JOB) const {
    return notBuilt<Ref<GuildSkillVo>>("guild");
}

int GuildModel::getCurGuildSkillMinLv() const {
    return notBuilt<int>("guild");
}

int GuildModel::getGuildWarStatus() const {
    return notBuilt<int>("guild");
}

bool GuildModel::getIsCanReceiveRedPacket() const {
    return notBuilt<bool>("guild");
}
