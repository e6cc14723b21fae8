#pragma once

#include <map>

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseModel.h"
#include "package/mergeserver/model/MergeServerLineVo.h"

struct MergeBattleBuffCfg;
struct MergeBattleChallengeCfg;
struct SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER;

/// What a line's buff points have come to.
struct MergeBuffProgress {
    /// The level that they work towards; at the top, the last.
    ConfigRow<MergeBattleBuffCfg> row;
    /// The points with which that level begins.
    Amount minExp = 0;
    /// The levels that are complete.
    int level = 0;
    bool isMax = false;
};

/// The state and rules of the merge-server battle: the servers of the group in pairs, and the lines between them.
class MergeServerModel : public BaseModel {
public:
    bool isOpen() const { return _mergeState != MergeState::Closed; }
    bool isBattlint() const { return _mergeState == MergeState::Battling; }
    void updateMergeState(MergeState state, std::int64_t endTime);
    void setMergeState(MergeState state) { _mergeState = state; }
    std::int64_t getEndTimer() const { return _endTime; }
    /// What is left of the battle.
    std::string getTimeStr() const;

    void updateBaseInfo(int fightCount, Amount score, Amount serverScore);
    int getFightTime() const { return _fightCount; }
    Amount getScore() const { return _score; }
    Amount getServerScore() const { return _serverScore; }
    void updateRedList(const std::vector<int>& ids) { _hasNews = !ids.empty(); }
    bool isShowRedDot() const { return _hasNews; }

    /// Ordered by id.
    void updateServerList(std::vector<MergeServerRecord> servers);
    const std::vector<MergeServerRecord>& getServerList() const { return _mergeServer; }
    const MergeServerRecord* getMergeInfoById(int serverId) const;
    /// 1 for the player's own server, and 2, 3 and so on for the others. An unknown one counts as the first of those.
    int getServerIndex(int serverId) const;
    /// The partner of the player's own server; 0 for none.
    int getPartnerId() const;

    void updateMergeServerInfo(const SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER& info);
    /// Announces each change to a line that is known.
    void updateLineInfo(const std::vector<MergeCityChange>& changes);
    /// That of the player's own server to this one, or null.
    const MergeServerLineVo* getOwnLine(int partnerId) const;
    /// Whether the player's server has linked with that partner.
    bool isInterchange(int partnerId) const;

    static MergeBuffProgress getBuffLvByPoint(Amount points);
    /// Of the defender at that place of a city.
    static ConfigRow<MergeBattleChallengeCfg> getAwardInfo(int city, int place);

private:
    MergeState _mergeState{};
    std::int64_t _endTime = 0;
    int _fightCount = 0;
    Amount _score = 0, _serverScore = 0;
    bool _hasNews = false;
    std::vector<MergeServerRecord> _mergeServer;
    /// By the server whose lines they are, and the one at the other end.
    std::map<int, std::map<int, MergeServerLineVo>> _lines;
};
