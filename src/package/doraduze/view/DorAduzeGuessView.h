#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/doraduze/DorAduzeScreens.h"
#include "package/doraduze/view/DorAduzeKillRanking.h"

/// The featured fight of each round with the bets on it, and the ranking of the war.
class DorAduzeGuessView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_guess.ui";
    using BaseView::BaseView;
    void active(const DorAduzeGuessArgs& args);

private:
    using Tab = DorAduzeDefine::GuessTab;

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void choosePage(Tab tab);
    void onGuessStage();
    void onFight(const SC_GET_HZ_GUESS_INFO& fight);
    void onCoins(const SC_GET_HZ_MY_GUESS_COIN& coins);
    void showFightPage();
    void showStage();
    void showClock();
    void showCoins();
    void showRedDot();
    void watch() const;
    void bet(const DorAduzeBattlePlayerInfoVo SC_GET_HZ_GUESS_INFO::*side);
    bool isChosen(Tab tab) const { return _tabs->getChosen() == static_cast<int>(tab) - 1; }

    std::optional<SC_GET_HZ_GUESS_INFO> _fight;
    /// Nothing yet, on nobody.
    SC_GET_HZ_MY_GUESS_COIN _coins{0, PlayerId("0")};
    /// Pages that have yet to be asked for.
    bool _needsKills = true, _needsFight = true;
    Timer::Handle _clock = 0;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<DorAduzeKillRanking> _ranking = makePart<DorAduzeKillRanking>(find("wt_page1"));
};
