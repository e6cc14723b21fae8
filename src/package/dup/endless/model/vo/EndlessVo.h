#pragma once

#include "package/dup/endless/DupEndlessProtocol.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "package/dup/model/vo/DupSupport.h"

/// The buffs to choose from before a wave, and how the line-up stands.
struct EndlessBuffOffer {
    int waveId = 0;
    std::vector<EndlessHeroState> heroes;
    std::vector<int> buffIds;
};

/// The player's standing in a trial, and the run under way.
class EndlessVo : public DupSupport {
public:
    virtual ~EndlessVo() = default;

    void parseServerData(const SC_TRIAL_PANEL& panel);
    void updateFight(int curId, int buffId, const ItemCounts& awards, int maxId);
    /// Tells the player of each hero that was taken or given back.
    void changeSupports(const std::vector<ServerLentHero>& changed, const std::vector<SupportId>& removed = {});

    /// Null above the last wave.
    virtual const TrialCfg* findWave(int id) const;
    virtual int getWaveCount() const;

    int getMaxPassId() const { return _maxId; }
    int getTodayPassNum() const { return _todayPass; }
    int getStartId() const { return _startId; }
    int getCurId() const { return _curId; }
    /// Whether the server counts today's lending as done.
    bool isDispatch() const { return _isDispatch; }
    /// Whether today's waves that pay awards have all been passed.
    bool hasAllDailyAwards() const { return _todayPass >= DupDefine::kEndlessPaidWaves; }

    /// The wave whose first-pass award waits; 0 for none.
    int getFetchId() const { return _fetchId; }
    void setFetchId(int waveId) { _fetchId = waveId; }
    /// The first wave above the best that has a first-pass award; 0 for none.
    int getNextAwardDupId() const;
    /// The wave whose award waits, or else the next multiple of five.
    int getFirstPassTarget() const;
    /// The last wave is passed and nothing is left to claim.
    bool isOutOfFirstPassAwards() const;
    /// How many waves of this run must still be passed before its awards begin.
    int getWavesUntilAwards() const { return _startId + _todayPass + 1 - _curId; }
    int getLastPaidWave() const;

    const Friends& getSupportFirendList() const { return _supportInfo; }
    /// The friend's hero that the player has taken.
    std::optional<SupportFriendVo> getSupportInfo() const;

    /// The player has yet to lend a hero.
    bool checkDispatchState() const { return !getDispatchId() && !_isDispatch; }
    /// Despite the name: no wave was passed today.
    bool checkAlreadyFight() const { return _todayPass == 0; }
    bool awaitsFirstRun() const { return checkAlreadyFight() && !_isStart; }
    bool hasRedDot() const { return _fetchId != 0 || checkDispatchState() || awaitsFirstRun(); }

    bool isStart() const { return _isStart; }
    void setEndlessStart(bool started) { _isStart = started; }
    int getBuffId() const { return _selectBuffId; }
    void setBuffId(int buffId) { _selectBuffId = buffId; }
    const std::optional<EndlessBuffOffer>& getBuffSelectData() const { return _buffData; }
    void setBuffData(EndlessBuffOffer offer) { _buffData = std::move(offer); }
    void clearBuffData() { _buffData.reset(); }
    /// What the run has won, by item template.
    const std::map<int, Amount>& getAwardList() const { return _awardList; }
    void clearAward() { _awardList.clear(); }

    /// The scene has closed on a lost wave, whose award has not arrived yet.
    bool awaitsAward = false;
    /// The player has chosen a buff, and the next wave begins with the answer.
    bool awaitsWave = false;

protected:
    int _maxId = 0, _todayPass = 0, _startId = 0, _curId = 0, _fetchId = 0;
    bool _isDispatch = false;

private:
    int _selectBuffId = 0;
    bool _isStart = false;
    std::optional<EndlessBuffOffer> _buffData;
    std::map<int, Amount> _awardList;
};
