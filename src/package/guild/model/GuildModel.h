#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

class GuildSkillVo;

/// The state and rules of the guild and its wars.
class GuildModel : public BaseModel {
public:
    bool getGuildWarIconShow() const;
    bool isShowGuildWarRed() const;
    std::string getGuildWarMainUITimeStr() const;

    int getActiveLvl() const;
    AttrValues getGuildActiveAttrList(int activeLevel) const;
    Ref<GuildSkillVo> getGuildSkillVo(JOB job) const;
    /// The lowest level among the guild skills.
    int getCurGuildSkillMinLv() const;

    /// 0 unknown; 1 and 2 as the server says; then 3, 4 in the last four hours before the war time, and 5 after it.
    int getGuildWarStatus() const;
    bool getIsCanReceiveRedPacket() const;
};
