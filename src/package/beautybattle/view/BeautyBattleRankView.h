/*
 * Presents the contest's rankings on a board with three tabs, one for each camp and one for the
 * awards. The LSHY variant swaps only the layout file and the skin that getSkin returns, and
 * inherits the tab state and row drawing unchanged.
 */
#pragma once

#include "package/activity/ActivityRecords.h"
#include "package/beautybattle/view/ContestSkin.h"
#include "package/common/TabStrip.h"
#include "package/rank/view/RankBoardView.h"

/// The best players of each camp, and what the ranks earn.
class ActivityBeautyBattleRankView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleRankView.ui";
    using RankBoardView::RankBoardView;
    void active();

private:
    enum Tab { kFirstCamp, kSecondCamp, kAwards };

    // Virtual so that inherited code gets the variant's skin. While the base is being constructed,
    // this version would still answer.
    virtual const ContestSkin& getSkin() const { return kPlainContestSkin; }
    void addAllGlobalEventHandler() override;
    void setUp() override;
    RankType getRankType() const override;
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void choose(int tab);
    void showBands(const std::vector<ActivityRankAward>& bands);

    int _tab = kFirstCamp;
    // Looks up the tab widgets during construction, so the layout must hold them by then.
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

class ActivityBeautyBattleRankLSHYView : public ActivityBeautyBattleRankView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleRankView_lshy.ui";
    using ActivityBeautyBattleRankView::ActivityBeautyBattleRankView;

private:
    const ContestSkin& getSkin() const override { return kContestSkin; }
};
