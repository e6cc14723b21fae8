/*
 * Declares a ranking screen that adds an awards page and tabs to the base board, and overrides the
 * base's hooks for rows and for the player's own line.
 */
#pragma once

#include "package/common/TabStrip.h"
#include "package/rank/view/RankBoardView.h"

/// Whose wishes are liked most, and what each rank earns.
class RankWishHotView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_wish_like.ui";
    using RankBoardView::RankBoardView;
    void active();

private:
    // The values double as tab numbers, 0 and 1, which the strip passes to `updateSelect` as an
    // `int`.
    enum Page { kRanking, kAwards };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onActivityDelete(const std::vector<int>& ids);

    void updateSelect(int page);
    void updateRankAward();
    RankType getRankType() const override { return RankType::WishLike; }
    void refreshRankList() override;
    void showEntry(Widget& row, const RankInfoVo& entry) override;
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void showOwnValues(const Widget& row, const RankInfoVo& entry) override;

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("wt_rankType"));
    // Both lists are looked up while the view is constructed, so their names must exist in the
    // layout.
    Ref<List> _ranks = find<List>("pgv_rank"), _awards = find<List>("pgv_rankAward");
};
