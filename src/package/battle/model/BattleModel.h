#pragma once

#include <set>

#include "core/mvc/BaseModel.h"
#include "package/battle/BattleProtocol.h"

class OneBattleDataVo;

/// The battle records, at most one of each type, with the speed setting and the notices that belong to fights.
class BattleModel : public BaseModel {
public:
    /// Makes the fight's record, or reuses that of the wave before.
    Ref<OneBattleDataVo> parseBattleServerData(SC_BATTLE battle);
    /// Null when there is none. Replays and compare fights are not kept here.
    Ref<OneBattleDataVo> getBattleDataVo(BATTLE_TYPE type) const;
    const Ref<OneBattleDataVo>& getRecentBattleVo() const { return _recentBattleVo; }
    /// Every record reports here, whoever made it, so that clearing reaches it.
    void trackRecord(const Ref<OneBattleDataVo>& battle);
    void clearAllBattleData();

    int getMaxRounds(BATTLE_TYPE type) const;
    int getBalanceStartRound(BATTLE_TYPE type) const;
    std::optional<int> getBattleSceneMusic(BATTLE_TYPE type) const;
    int getBattleSceneBg(BATTLE_TYPE type) const;
    /// The pause after each round, in seconds.
    double getRoundBlankTime() const;

    bool getIsTimeScaleX2() const { return _isTimeScaleX2; }
    /// Also stores the choice for this player.
    void setIsTimeScaleX2(bool on);
    void changeTimeScale() { setIsTimeScaleX2(!_isTimeScaleX2); }
    void refreshScaleX2Data();
    /// The factor of every move's duration.
    double getTimeScaleExtend() const { return _isTimeScaleX2 ? 0.9 : 1; }

    bool getTowerDupIsQuickStart() const { return _towerIsQuickStart; }
    void setTowerDupIsQuickStart(bool quick) { _towerIsQuickStart = quick; }
    /// While the scene opens on the skill editor's preview, whose record it must not start.
    bool getDebugMode() const { return _debugMode; }
    void setDebugMode(bool on) { _debugMode = on; }

    // Whether the player was attacked in a mode and has not looked yet.
    void parseBeChallenge(const std::vector<BattleChallengeNotice>& notices);
    bool getHasBeChallenge(BATTLE_TYPE type) const { return _beChallenged.contains(type); }
    void setBeChallengeChecked(BATTLE_TYPE type);

private:
    std::map<BATTLE_TYPE, Ref<OneBattleDataVo>> _battles;
    Ref<OneBattleDataVo> _recentBattleVo;
    std::vector<WeakRef<OneBattleDataVo>> _allRecords;
    bool _isTimeScaleX2 = false, _towerIsQuickStart = false, _debugMode = false;
    mutable std::optional<double> _roundBlankTime;
    std::set<BATTLE_TYPE> _beChallenged;
};
