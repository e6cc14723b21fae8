#pragma once

#include "package/arena/ArenaScreens.h"
#include "package/common/CostSlot.h"
#include "package/common/PodiumPlace.h"
#include "package/common/TabStrip.h"
#include "package/viewmaster/BetweenBarsView.h"

/// The hall in front of the arenas. Its pages lie beneath its buttons.
class ArenaEnterView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_enter.ui";
    using BetweenBarsView::BetweenBarsView;
    void active(const ArenaEnterArgs& args);

private:
    void openPage(ArenaDefine::EnterTabIndex tab);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    WeakRef<BaseView> _page;
};

/// The three best players of the arena, the player's own standing, and the way in.
class ArenaQualifyingView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_qualifying.ui";
    using BetweenBarsView::BetweenBarsView;
    void active();

protected:
    void bindAllEvents() override;
    /// An animation that stands on all places instead of the players' figures.
    virtual std::string getStatue() const { return ""; }

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void showAll();
    void showPodium();
    void showOwnRank();
    void showRedDot();

    std::vector<Ref<PodiumPlace>> _places;
    Ref<CostSlot> _tickets;
};
