#pragma once

#include "package/rank/view/RankBoardView.h"

struct ActivityRankData;

/// The board of a timed activity. It is opened without a type and takes that of each activity board that arrives.
class RankActivityView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/activityRank.ui";
    using RankBoardView::RankBoardView;
    void active() {}

private:
    void addAllGlobalEventHandler() override;
    void onRankInfo(RankType type);
    void refreshBaseInfo();
    void refreshMyRank() override;

    /// Only called once a type is known.
    RankType getRankType() const override { return _rankType.value(); }
    void showValues(const Widget& row, const RankInfoVo& entry) override;

    std::optional<RankType> _rankType;
};

/// The same with a second value.
class RankActivityTwoView : public RankActivityView {
public:
    static constexpr auto UI_FILENAME = "ui/activityRankTwo.ui";
    using RankActivityView::RankActivityView;
};
