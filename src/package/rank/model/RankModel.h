#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/rank/RankProtocol.h"

class RankInfoVo;

/// The client's copy of the leaderboards, in the server's order, and the goals set on them.
class RankModel : public BaseModel {
public:
    using RankList = std::vector<Ref<RankInfoVo>>;

    void resetData();
    void parseRankInfo(const SC_RANK_INFO& packet);
    void parseRankInfoUpdate(const SC_RANK_INFO_UPDATE& packet);
    void parseRankMyInfo(const SC_RANK_MY_INFO& packet);
    void parseRankFirstInfo(const SC_RANK_FIRST_INFO& packet);
    void parseRankTaskAwardInfo(const SC_RANK_TASK_AWARD_INFO& packet);

    /// Nothing until the board has arrived; an empty list when nobody is on it.
    std::optional<RankList> getRankList(RankType type, RankSubtype subtype) const;
    /// Null until it has arrived.
    Ref<RankInfoVo> getMyRankInfoVo(RankType type) const;
    /// The first place of a board, as the hall shows it; null until it has arrived.
    Ref<RankInfoVo> getRankFirstInfoVo(RankType type) const;

    /// Of one board, or all of them.
    std::vector<RankTaskAwardVo> getRankTaskAwardList(std::optional<RankType> type = {}) const;
    bool hasTaskAwardRedPt(std::optional<RankType> type = {}) const;

private:
    std::map<RankType, RankList> _rankInfoDic;
    std::map<RankType, Ref<RankInfoVo>> _myRankInfoDic, _rankFirstList;
    std::vector<RankTaskAwardVo> _taskAwardList;
};
