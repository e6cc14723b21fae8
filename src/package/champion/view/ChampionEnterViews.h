#pragma once

#include "package/arena/view/ArenaEnterViews.h"
#include "package/champion/ChampionScreens.h"
#include "package/viewmaster/BetweenBarsView.h"
#include "package/viewmaster/FullScreenViewMaster.h"

/// The championship's page of the hall in front of the arenas: the best of the last one, and how this one stands.
class ChampionEnterView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_enter.ui";
    using BetweenBarsView::BetweenBarsView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void showAll();
    void showOwnLikes();
    void showHall();
    /// Leaves the figures as they stand.
    void showLikes();
    void showState();

    std::vector<Ref<PodiumPlace>> _places;
};

/// The arena's own podium, with the way into the championship.
class ArenaChampionTop3View : public ArenaQualifyingView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_champion_top.ui";
    using ArenaQualifyingView::ArenaQualifyingView;
    void active();

private:
    void bindAllEvents() override;
    std::string getStatue() const override { return "H30053"; }
};

/// The player's head in a frame of its own.
class ChampionView : public FullScreenViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/champion.ui";
    using FullScreenViewMaster::FullScreenViewMaster;
    void active() { showHead(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showHead();
};
