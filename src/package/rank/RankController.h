#pragma once

#include "core/mvc/BaseController.h"
#include "package/rank/model/RankDefine.h"

class RankModel;

/// The entry point of leaderboards.
class RankController : public Controller<RankController, RankModel> {
public:
    void openRankView(int tabIndex = 1);

    /// The answer fires `RANK_INFO_UPDATE`.
    void reqRankInfo(RankType type, RankSubtype subtype);
    /// The answer fires `RANK_MY_INFO_UPDATE`.
    void reqMyRankInfo(RankType type);
};
