#pragma once

#include "core/mvc/BaseController.h"
#include "package/rank/model/RankDefine.h"

class RankModel;

/// The entry point of leaderboards. To show one, ask for it with `reqRankInfo`, and with `reqMyRankInfo` for the
/// player's own row; hear `RANK_INFO_UPDATE` and `RANK_MY_INFO_UPDATE`, and read the model. A screen may derive from
/// `RankBoardView`, which does the latter two.
class RankController : public Controller<RankController, RankModel> {
public:
    /// The hall, which leads to the main boards.
    void openRankView(RankScope scope = RankScope::Server);

    // The boards. Each opens at once and then asks for its list.
    void onOpenDramaView(RankScope scope = RankScope::Server);
    void openRankTrialTowerView(RankScope scope = RankScope::Server);
    void openRankGuildView(RankScope scope = RankScope::Server);
    void openRankFightView(RankScope scope = RankScope::Server);
    void openRankArenaView();
    void openRankHightTowerView();
    void onOpenAdventureView();
    /// For the activities that rank one value, and for the one that ranks two.
    void openRankActivityView(RankType type);
    void openRankActivityTwoView(RankType type);
    /// The board of that kind, whichever scope the type itself names. A type without a screen here does nothing.
    void openRankViewByType(RankType type, RankScope scope = RankScope::Server);

    /// The goals set on a board, and the first players who reached one.
    void openAwardView(RankType type);
    void openTopFiveView(int taskId);

    /// The answer fires `RANK_INFO_UPDATE`.
    void reqRankInfo(RankType type, RankSubtype subtype);
    /// The answer fires `RANK_MY_INFO_UPDATE`.
    void reqMyRankInfo(RankType type);
    /// The answer fires `RANK_FIRST_INFO_UPDATE`.
    void reqRankFirstInfo(std::vector<RankType> types);
    /// The answer fires `RANK_TASK_AWARD`.
    void reqRankTaskAward(int taskId);
    void reqRankTaskAwardGet(int taskId);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
};
