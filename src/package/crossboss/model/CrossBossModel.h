#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/crossboss/CrossBossProtocol.h"

/// The state and rules of the cross-server boss, and the red dots of the hub that leads to it.
class CrossBossModel : public BaseModel {
public:
    /// Fires `CROSS_BOSS_INFO_UPDATE`.
    void parseCrossBossInfo(const SC_CROSS_BOSS_INFO& info);
    void parseCrossBossMyMaxHurt(const SC_CROSS_BOSS_MY_MAX_HURT& packet);
    void parseCrossBossState(int flag) { _isFirstLogin = flag == 1; }

    /// Whether the map greets the player with today's boss.
    bool getIsFirstLogin() const { return _isFirstLogin; }
    /// 0 until the server has told.
    int getOpenBossId() const { return _info.openBossId; }
    CrossBossDefine::BossState getBossState() const { return _info.bossState; }
    int getRemainChallengeTimes() const { return _info.remainChallengeTimes; }
    int getRemainBuyTimes() const { return _info.remainBuyTimes; }
    Amount getMyMaxHurt() const { return _info.myMaxHurt; }
    Timestamp getEndTime() const { return _info.endTime; }
    /// 1 for a boss that the player has never fought.
    Amount getMyMaxHurtByBossId(int bossId) const;

    /// Empty for an unknown boss.
    static std::string getBossName(int bossId);
    /// "{boss} opens on {day}": for today's boss the day on which its state ends. Empty for an unknown boss.
    std::string getOpeningText(int bossId) const;

    /// Today's boss can be fought, and a challenge is left.
    bool hasCrossBossRedPt() const;
    /// Whether any mode of the hub needs the player, or that one.
    bool isShowRedPt() const;
    bool isShowRedPt(CrossBossDefine::ViewIndex mode) const;

private:
    SC_CROSS_BOSS_INFO _info;
    std::map<int, Amount> _dicMyMaxHurt;
    bool _isFirstLogin = true;
};
