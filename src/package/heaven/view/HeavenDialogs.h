/*
 * Declares the star award dialog, which remembers one chapter between its request and the events
 * that fill it, and the rank dialog, which adapts the shared rank board by naming its rank type
 * and its value column.
 */
#pragma once

#include "package/heaven/HeavenScreens.h"
#include "package/rank/view/RankBoardView.h"

/// The awards for the stars of a chapter.
class HeavenStarawardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_staraward.ui";
    using BaseView::BaseView;
    void active(const HeavenChapterArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void showAwards();
    void goToChapter();

    // Counted from 1; active replaces it.
    int _chapter = 1;
};

class HeavenRankView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_heaven.ui";
    using RankBoardView::RankBoardView;
    void active();

private:
    RankType getRankType() const override { return RankType::Heaven; }
    void showValues(const Widget& row, const RankInfoVo& entry) override;
};
