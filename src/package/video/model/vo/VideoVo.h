#pragma once

#include <map>

#include "core/base/EventDispatcher.h"
#include "package/video/model/vo/VideoEntry.h"

class HeroBattleVo;

struct VideoSides {
    std::vector<Ref<HeroBattleVo>> left, right;
};

/// Which units are listed besides the heroes.
struct VideoUnitFilter {
    bool artifacts = true, dragons = true, beauties = false;
};

/// The units of a battle by side, each side in the order of their ids.
VideoSides sidesOf(const std::map<int, Ref<HeroBattleVo>>& units, const VideoUnitFilter& filter);

/// A stored battle: who fought, how it ended, and what the players think of it. The left side is the attacker.
class VideoVo : public EventDispatcher {
public:
    /// Fired on the record itself.
    static constexpr EventKey<> NewHerosRefresh{"NewHerosRefresh"};

    template <class Record = VideoVo>
    static Ref<Record> create(const VideoEntry& entry) {
        const auto record = make<Record>();
        record->parseServerData(entry);
        return record;
    }
    /// Also for a later state of the same battle, whose units stay the same objects.
    void parseServerData(const VideoEntry& entry);

    const BattleId& getId() const { return _entry.battle_id; }
    BATTLE_TYPE getBattleType() const { return _entry.type; }
    std::int64_t getStartTime() const { return _entry.time; }
    std::string getStartTimeStr() const;
    int getRound() const { return _entry.round; }
    virtual int getMaxRoundNum() const;
    bool getSelfIsWin() const { return _entry.result == 1; }
    bool getIsDraw() const { return _entry.result == 3; }

    /// None when the record does not say who led that side.
    const std::optional<BattlePlayerInfo>& getLeftPlayer() const { return _entry.attack_player_info; }
    const std::optional<BattlePlayerInfo>& getRightPlayer() const { return _entry.def_player_info; }
    std::string getLeftName() const { return getLeftPlayer() ? getLeftPlayer()->player_name : ""; }
    std::string getRightName() const { return getRightPlayer() ? getRightPlayer()->player_name : ""; }
    /// The labels of their server zones.
    std::string getLeftServerID() const { return getLeftPlayer() ? getZone(getLeftPlayer()->server_id) : ""; }
    std::string getRightServerID() const { return getRightPlayer() ? getZone(getRightPlayer()->server_id) : ""; }
    /// Whether either player had a rank within these, both included.
    bool getIsInRank(int low, int high) const;

    Ref<HeroBattleVo> getHeroVo(int id) const;
    VideoSides getSidesHeros(const VideoUnitFilter& filter = {}) const { return sidesOf(_heroVoDic, filter); }
    /// 0 for a side without a dragon.
    int getLeftDragonLevel() const { return _left.dragonLevel; }
    int getRightDragonLevel() const { return _right.dragonLevel; }
    /// By slot; 0 is a locked one.
    const std::vector<int>& getLeftDragonSkillList() const { return _left.dragonSkills; }
    const std::vector<int>& getRightDragonSkillList() const { return _right.dragonSkills; }
    /// The unit of either side, hero or not, that did the most damage.
    Ref<HeroBattleVo> getMvpHero() const;
    Amount getTotalDamage(bool isLeft = true) const { return (isLeft ? _left : _right).totalDamage; }
    /// Of any one unit.
    Amount getMaxDamage() const { return _maxDamage; }
    Amount getMaxCure() const { return _maxCure; }

    bool getHasCollected() const { return _entry.collect; }
    void setHasCollected(bool collected) { _entry.collect = collected; }
    bool getHasLiked() const { return _entry.favour; }
    /// The player's own like counts from now on.
    void setHasLiked();
    int getLikeNum() const { return _entry.favour_num; }
    /// Likewise; however often he watches it, it counts once.
    void setHasPlayed() { _hasPlayed = true; }
    int getPlayedNum() const { return _entry.play_num + _hasPlayed; }
    int getShareNum() const { return _entry.share_num; }

protected:
    virtual std::string getZone(int serverId) const;
    /// Without its units.
    VideoEntry _entry;

private:
    struct Side {
        Amount totalDamage = 0;
        int dragonLevel = 0;
        std::vector<int> dragonSkills;
    };

    std::map<int, Ref<HeroBattleVo>> _heroVoDic;
    Side _left, _right;
    Amount _maxDamage = 0, _maxCure = 0;
    bool _hasPlayed = false;
};

/// The same from the Nine Provinces arena, where a match may have a round limit of its own and server 0 a name.
class JZArenaVideoVo : public VideoVo {
public:
    int getMaxRoundNum() const override;

protected:
    std::string getZone(int serverId) const override;
};
