#pragma once

#include "package/activity/boss/ActivityBossScreens.h"
#include "package/activity/boss/view/BossPage.h"

class RankInfoVo;

/// The page of a boss of the whole server: everybody fights him, each with his main line-up.
class ActivityGodHeroesView : public BossPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityGodHeroesView.ui";
    explicit ActivityGodHeroesView(const ViewInit& init);

private:
    void addAllGlobalEventHandler() override;

    bool isBossBeaten() const override { return isBeaten(_boss); }
    void beginFight() override;
    void claimTarget(int targetId) const override;
    std::string getPointsHeader() const override;
    std::string getPointsCaption() const override;
    SHOP_TYPE getShop() const override;

    SC_YUNYING_SERVER_BOSS _boss;
};

/// The same for the year beast, whose page also ranks the players by their damage.
class ActivityYearBeastView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_yearbeast.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void redraw(const SC_YUNYING_SERVER_BOSS& boss);
    void fight();
    void showContent(int tab);
    void askForRanking();
    void showRanking();
    void showOwnRank();
    void showRankAwards();
    void openShop() const;

    /// What counts until the first packet.
    SC_YUNYING_SERVER_BOSS _boss{.limit = 2};
    bool _hasAskedForRanking = false;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// What a fight earns, by its damage.
class ActivityGodHeroesRankAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityGodHeroesRankAwardView.ui";
    using BaseView::BaseView;
    void active(const BossDamageAwardArgs& args);
};

/// What everybody gets for each level of the boss that falls.
class ActivityYearBeastRewardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/yearbeast_reward_display.ui";
    using BaseView::BaseView;
    void active(const BossLevelAwardArgs& args);
};
