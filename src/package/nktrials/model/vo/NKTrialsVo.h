#pragma once

#include "core/utils/ServerClock.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/hero/model/HeroDefine.h"

struct SC_JZ_TRIAL_INFO;

/// The player's standing in the trial of the present camp, and the run under way.
class NKTrialsVo : public EndlessVo {
public:
    NKTrialsVo() { _startId = _curId = 1; }
    void parseServerData(const SC_JZ_TRIAL_INFO& info);

    /// Null for a floor that the camp does not have.
    static const TrialCfg* findFloor(CAMP camp, int id);
    const TrialCfg* findWave(int id) const override { return findFloor(_camp, id); }
    int getWaveCount() const override;

    CAMP getCamp() const { return _camp; }
    int getCurrentPass() const { return _curPass; }
    /// When the next camp follows.
    Timestamp getEndTime() const { return _end_time; }
    /// Up to this power a friend's hero keeps all its attributes.
    Amount getMaxFight() const { return _maxFight; }
    void setMaxFight(Amount fight) { _maxFight = fight; }

private:
    CAMP _camp = CAMP::WU;
    int _curPass = 1;
    Timestamp _end_time = 0;
    Amount _maxFight = 0;
};
