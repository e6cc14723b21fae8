#pragma once

#include <map>

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/equitypvp/EquityPVPRecords.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/model/HeroDefine.h"

class HeroVo;
struct EquityDanCfg;
struct SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO;
struct SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO;

/// The state and rules of the fair-rule contest, in which all heroes are templates that the player's dan raises.
class EquityPVPModel : public BaseModel {
public:
    /// Forgets what the player had, until the server tells it anew. The season and the opponent stay.
    void reset();
    void updateState(int state, Timestamp endTime);
    // Both tell whether the dan is higher than the server last said, over a lost link too.
    bool updatePanelInfo(const SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO& info);
    bool updateScoreInfo(const SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO& info);
    void updateChallengeTimes(int challengeCount, int buyCount);
    /// That award is claimed now.
    void updateAwardInfo(int dan);
    void updateDanAwardIndex(const std::vector<EquityDanAwardIndex>& indexes);
    void setMyRank(int rank) { _own.rank = rank; }
    void setMatchInfo(EquityMatch match) { _own.match = std::move(match); }
    void setNewRecord(bool isNew);

    /// 1 while the contest runs.
    int getState() const { return _state; }
    Timestamp getEndTime() const { return _endTime; }
    std::string getEndTimeStr() const;

    /// False until the server has told the player's own state.
    bool hasInfo() const { return _own.challengeCount >= 0; }
    int getCurDan() const { return _own.dan; }
    Amount getScore() const { return _own.score; }
    /// Of today; -1 while it is not known.
    int getChallengeCount() const { return _own.challengeCount; }
    int getBuyCount() const { return _own.buyCount; }
    /// What the player's VIP level allows in a day.
    static int getBuyAllowance();
    /// The next VIP level that allows more; none at the top.
    static std::optional<int> findBetterVip();
    Amount getBuyPrice() const;
    bool isShowBuff() const { return _own.hasBuff; }
    /// In percent of all players.
    int getMyRank() const { return _own.rank; }
    const EquityMatch& getMatchInfo() const { return _own.match; }
    bool isNewRecord() const { return _own.hasNewRecord; }
    /// Null for a dan that the server has not told of.
    const EquityDan* getDanInfo(int dan) const;
    bool hasAwardInfo() const { return !_own.awardIndexes.empty(); }
    /// For who first reaches the dan.
    ItemCounts getFirstAwards(int dan) const;

    // What the player's dan fixes.
    ConfigRow<EquityDanCfg> getDanCfg() const;
    int getHeroStar() const;
    int getTeamNum() const;
    /// The highest for a score above all.
    static ConfigRow<EquityDanCfg> getDanByScore(Amount score);

    std::vector<ServerHeroTalent> getSkillByStar(int heroTid, int star) const;
    /// Along the chain of that skill. None when the walk does not come to the level.
    static std::optional<int> getSkillByLv(int skillId, int level);
    /// The templates that may fight, as they do at the player's dan, the strongest first.
    std::vector<Ref<HeroVo>> getHeroPool(HeroDefine::CAMP camp = {}) const;
    Ref<HeroVo> createHero(int tid) const;

    // What a red dot tells.
    bool isShowChallengeRedDoc() const;
    bool isShowAwardRedDoc() const;
    static bool hasTaskCanCommit();
    bool isShowRedDoc() const;

private:
    struct OwnState {
        int dan = 1;
        Amount score = 1000;
        int challengeCount = -1, buyCount = 0;
        bool hasBuff = false;
        std::map<int, EquityDan> dans;
        std::map<int, int> awardIndexes;
        int rank = 1;
        EquityMatch match;
        bool hasNewRecord = false;
    };

    bool reportDan(int dan);

    int _state = 0;
    Timestamp _endTime = 0;
    OwnState _own;
    std::optional<int> _reportedDan;
};
