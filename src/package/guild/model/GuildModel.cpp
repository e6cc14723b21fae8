#include "package/guild/model/GuildModel.h"

#include "core/NotBuilt.h"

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

bool GuildModel::getIsCanReceiveRedPacket() const {
    return notBuilt<bool>("guild");
}
