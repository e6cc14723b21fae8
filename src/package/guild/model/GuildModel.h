#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

class GuildSkillVo;

/// The state and rules of the guild and its wars.
class GuildModel : public BaseModel {
public:
    int getActiveLvl() const;
    AttrValues getGuildActiveAttrList(int activeLevel) const;
    Ref<GuildSkillVo> getGuildSkillVo(JOB job) const;
    /// The lowest level among the guild skills.
    int getCurGuildSkillMinLv() const;

    bool getIsCanReceiveRedPacket() const;
};
