#pragma once

#include "core/mvc/BaseModel.h"
#include "package/hero/HeroRecords.h"

/// The state and rules of the fair-rule contest.
class EquityPVPModel : public BaseModel {
public:
    /// 1 while the contest runs.
    int getState() const;
    bool isShowRedDoc() const;
    std::string getEndTimeStr() const;

    // What the player's dan fixes.
    int getHeroStar() const;
    int getTeamNum() const;
    std::vector<ServerHeroTalent> getSkillByStar(int heroTid, int star) const;
};
