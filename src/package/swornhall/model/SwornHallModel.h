#pragma once

#include <unordered_map>
#include <unordered_set>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/common/AttrMap.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"
#include "package/swornhall/model/vo/PeachSwornVo.h"

class HeroRuneVo;
class SwornSkillVo;
struct SC_SWORN_INFO;
struct SC_UPDATE_SWORN_INFO;
struct SC_UPDATE_SWORN_LV;
struct ServerScienceSkill;

/// A seat of the hall that the player has.
struct SwornSeat {
    /// None while it is empty.
    HeroId id;
    /// The hero's own level, which he has again when he leaves.
    int lv = 0;
    /// When the seat can be taken again after a removal.
    Timestamp time = 0;
};

/// The state and rules of the sworn hall: its leaders, its seats, its level, the peach garden and the science skills.
/// Seats, positions and slots count from 1.
class SwornHallModel : public BaseModel {
public:
    using PeachSeats = std::map<int, Ref<PeachSwornVo>>;

    void init() override;

    // Filling.
    void parseSwornInfo(const SC_SWORN_INFO& info);
    void updateSwornHallLv(const SC_UPDATE_SWORN_LV& level);
    void updateSwornList(const SC_UPDATE_SWORN_INFO& seat);
    void parsePeachSwornInfo(const std::vector<ServerPeachSworn>& seats);
    /// `leaderId` counts for a seat that has become free. Gives the hero who was bound or released; none when nobody
    /// was there.
    HeroId udpatePeachInfo(const HeroId& leaderId, const ServerPeachSworn& seat);
    void updateSkillData(const std::vector<ServerScienceSkill>& skills);
    void setSkillLoginCheck(JOB type);

    // The hall.
    /// It has a level of its own, and no longer follows its leaders.
    bool hasBrokenThrough() const { return _stage == 2; }
    int getSwornHallLv() const { return _lv; }
    /// The highest level that can be reached now.
    int getMaxLv() const { return _maxLv; }
    Amount getUpgradeExp() const { return _exp; }
    /// The hall's level as the player sees it.
    int getDisplayLv() const;
    /// A hall level as the hero level that it allows.
    int getHeroShowLv(int hallLevel) const;
    bool isSowrnHallUpgradeCost(int itemTid) const;

    // Leaders and seats.
    const std::vector<HeroId>& getLeaderList() const { return _leaderList; }
    bool isComplete() const;
    /// The hero's place among the leaders, from 1; 0 for any other hero.
    int getLeaderIndex(const HeroId& heroId) const;
    const std::map<int, SwornSeat>& getSwornList() const { return _swornList; }
    /// Null for a locked seat.
    const SwornSeat* getSwornInfoBySeat(int seat) const;
    int getSwornNum() const { return static_cast<int>(_swornHeroIds.size()); }
    bool isInSwornList(const HeroId& heroId) const { return _swornHeroIds.contains(heroId); }

    // The peach garden.
    /// A leader's seats by position, with those that have become free again.
    const PeachSeats& getPeachInfoByPos(const HeroId& leaderId) const;
    /// The seat of a hero who is bound to a leader, or null.
    Ref<PeachSwornVo> getPeachInfoByHero(const HeroId& heroId) const;
    bool isPeachSwornHero(const HeroId& heroId) const { return _peachHeroes.contains(heroId); }
    HeroId getSwornLeadHeroId(const HeroId& heroId) const;
    /// The rune that the hero's seat holds in that slot, or null.
    Ref<HeroRuneVo> getRuneInfo(const HeroId& heroId, int slot) const;
    /// The same for a leader's seat, whoever sits there.
    Ref<HeroRuneVo> getRuneInfoByLeaderId(const HeroId& leaderId, int position, int slot) const;
    /// The recast rune that waits to be saved, or null.
    Ref<HeroRuneVo> getRuneCache(const HeroId& heroId, int slot) const;
    struct RuneRecasts {
        int done = 0, most = 0;
    };
    RuneRecasts getRuneResetNum(const HeroId& heroId, int slot) const;
    // 0 for none.
    int getTanlentResetInfo(const HeroId& leaderId, int position, int slot) const;
    int getGemResetInfo(const HeroId& leaderId, int position, int slot) const;
    /// The recast gem that waits to be saved.
    int getGemResetCacheInfo(const HeroId& heroId, int slot) const;

    // What the hall gives to heroes; summed when its state changes.
    const AttrMap& getSwornAttr() const { return _swornExpAttr; }
    /// For heroes above their normal highest level.
    const AttrMap& getSwornBreakAttr() const { return _swornBreakAttr; }
    const AttrMap& getScienceAttr(JOB job) const;
    /// Runs the function as if the hall were at that level, with no experience. No event is fired.
    void withLevel(int level, const std::function<void()>& function);

    // Science skills.
    /// Null for a job without one.
    Ref<SwornSkillVo> getSkillVo(JOB job) const;
    bool isShowSkillRedByType(JOB job) const;
    bool isShowSkillRed() const;

private:
    void setLevel(int stage, int level, int maxLevel, Amount exp);
    void calcuAttrInfo();
    void setPeachSeat(const ServerPeachSworn& entry);
    Ref<PeachSwornVo> findPeachSeat(const HeroId& leaderId, int position) const;

    std::vector<HeroId> _leaderList;
    int _stage = 0, _lv = 0, _maxLv = 0, _disPlayLv = 0;
    Amount _exp = 0;
    std::map<int, SwornSeat> _swornList;
    std::unordered_set<HeroId> _swornHeroIds;
    std::unordered_map<HeroId, PeachSeats> _peachGardenList;
    std::unordered_map<HeroId, Ref<PeachSwornVo>> _peachHeroes;
    AttrMap _swornExpAttr, _swornBreakAttr;
    std::map<JOB, Ref<SwornSkillVo>> _skillList;
};
