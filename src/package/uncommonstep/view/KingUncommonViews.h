#pragma once

#include "core/mvc/BaseView.h"
#include "package/skyladder/view/SkyladderTop3View.h"
#include "package/teamarena/view/TeamArenaAwardViews.h"
#include "package/uncommonstep/UncommonStepScreens.h"

/// An opponent of the king tier beside the player, before the fight.
class KingUncommonEnemyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/kinguncommonenemy.ui";
    using BaseView::BaseView;
    void active(const SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO& opponent);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showOwnSide() const;
    /// Buys a challenge first, if there is none.
    void challenge();
    void fight() const;

    PlayerId _opponent;
    int _rank = 0;
    bool _isBuying = false;
};

/// The three best of the king tier. Whoever opens it asks for them.
class KingUncommonTopView : public SkyladderTop3View {
public:
    using SkyladderTop3View::SkyladderTop3View;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void refreshView() override;

    void onThumbsUp(const SC_ZZDWS_GIVE_THUMBS& answer);

    /// By rank.
    std::vector<SeasonLegend> _legends;
};

/// What the ranks of the king tier earn.
class KingMatchRankAwardView : public TeamArenaRankAwardView {
public:
    using TeamArenaRankAwardView::TeamArenaRankAwardView;

private:
    void setUp() override;
    void refreshAwardList() override;
    void refreshMyRankInfo() override;
    void onPgvRankItemAdd(Widget& row, const RankAwardCfg& band) override;
};
