#pragma once

#include "package/champion/ChampionEvents.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/TabStrip.h"
#include "package/viewmaster/BetweenBarsView.h"

class Tournament;

/// The hall of a tournament: its pages lie beneath the buttons, and the players' comments fly over them.
class ChampionMatchView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_champion_match.ui";
    using BetweenBarsView::BetweenBarsView;
    void active(const ChampionMatchArgs& args);

protected:
    // The championship's; another tournament has its own. Tabs count from 0.
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    virtual const Tournament& getTournament() const;
    virtual Ref<BaseView> openPage(int tab);
    /// Whether the comments fly over that page.
    virtual bool hasBarrage(int tab) const;
    virtual UIName getBarrage() const { return UI::BarrageView; }
    /// Whether the stage and its clock stand above that page.
    virtual bool hasTitle(int tab) const;

    void deactive() override;

    void chooseTab(int tab) { _tabs->choose(tab); }
    void showTabs(int start);
    void updateView() const;
    void updateRed() const;
    /// Shows the comments again that a shop has held back.
    void onUIClose();

private:
    void choosePage(int tab);
    void showBarrage(bool isShown) const;
    bool isChosen(ChampionDefine::HallTab tab) const;

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    WeakRef<BaseView> _page;
};
