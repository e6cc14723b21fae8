#pragma once

#include "package/champion/ChampionEvents.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/MatchForm.h"
#include "package/common/TabStrip.h"
#include "package/viewmaster/BetweenBarsView.h"
#include "platform/qx/List.h"

/// The knockout of the last 32: four groups, and the four who win them. A decided match opens over the bracket.
class ChampionTop32View : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_champion_top32.ui";
    using BetweenBarsView::BetweenBarsView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void onInfoUpdate();
    void onUpdateTop32(const ChampionTop32Answer& answer);
    void onUpdateTop4(const ChampionTop4Answer& answer);
    void onWatchMatch(const ChampionMatchAnswer& answer);

    /// Draws a bracket whose matches come last one first, with the button that leads to the bets.
    void showPairings(const Widget& page, const ChampionGroup& group, int guessNumber);
    void showChampion(const ChampionGroup& group);
    void showGroupTitle();
    void turnPage(int by);

    void openPairing(int battleNumber);
    void showForm(bool isOpen);
    /// The match on which bets were taken is fought now: asks for it, so that its replay begins.
    void followBattle(ChampionDefine::RequestType type, const std::vector<ChampionGroup>& groups, int guessNumber);
    void watch();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc"));
    Ref<List> _groups = find<List>("pgv1");
    Ref<MatchForm> _form;
    std::optional<ChampionVsInfoVo> _match;
    BattleId _battle;
    bool _isShowForm = false, _awaitsEntrance = true;
};
