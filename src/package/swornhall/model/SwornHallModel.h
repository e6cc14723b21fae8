#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

class GuildSkillVo;
class HeroRuneVo;
class PeachSwornVo;

/// The state and rules of the sworn hall.
class SwornHallModel : public BaseModel {
public:
    int getSwornHallLv() const;
    /// The hall's level as the player sees it.
    int getDisplayLv() const;
    /// A hall level as the hero level that it allows.
    int getHeroShowLv(int hallLevel) const;
    bool isInSwornList(const HeroId& heroId) const;
    /// Whether the hero sits in the peach garden, bound to a leader.
    bool isPeachSwornHero(const HeroId& heroId) const;
    HeroId getSwornLeadHeroId(const HeroId& heroId) const;
    /// The rune that the hero's seat holds at that position, or null.
    Ref<HeroRuneVo> getRuneInfo(const HeroId& heroId, int position) const;
    /// The same for a leader's seat, whoever sits there.
    Ref<HeroRuneVo> getRuneInfoByLeaderId(const HeroId& leaderId, int seat, int position) const;
    /// The gem that a leader's seat has drawn for a hole of its treasure; 0 for none.
    int getGemResetInfo(const HeroId& leaderId, int seat, int hole) const;

    AttrMap getSwornAttr() const;
    /// For heroes above their normal highest level.
    AttrMap getSwornBreakAttr() const;
    AttrMap getScienceAttr(JOB job) const;
    Ref<GuildSkillVo> getSkillVo(JOB job) const;

    /// The hero's place among the leaders, from 1; 0 for any other hero.
    int getLeaderIndex(const HeroId& heroId) const;
    /// A leader's seats by position.
    std::map<int, Ref<PeachSwornVo>> getPeachInfoByPos(const HeroId& leaderId) const;
    bool isSowrnHallUpgradeCost(int itemTid) const;
};
