#pragma once

#include "package/champion/ChampionEvents.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/MatchForm.h"
#include "package/viewmaster/BetweenBarsView.h"

class Tournament;

/// The match of the round that is open for bets, and the bets on it.
class ChampionGuessView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_champion_guess.ui";
    using BetweenBarsView::BetweenBarsView;
    void active();

protected:
    // The championship's; another tournament has its own.
    void addAllGlobalEventHandler() override;
    virtual const Tournament& getTournament() const;
    virtual void reqMatch(ChampionDefine::RequestType type);
    virtual void reqBet(int battleNumber, Amount stake, const PlayerId& player);
    virtual void openBets();

    void setUp() override;
    void bindAllEvents() override;
    void deactive() override;

    /// Shows the match of an answer, and its replay when the battle has just begun.
    void onUpdateMyGuess(const ChampionMatchAnswer& answer);
    void onCoinUpdate();
    const std::optional<ChampionVsInfoVo>& getMatch() const { return _match; }

private:
    void showMatch();
    void watch();
    /// Tells the player why he cannot.
    bool isCanBets() const;
    void bet(ChampionVsPlayerInfoVo ChampionVsInfoVo::*side);

    std::optional<ChampionVsInfoVo> _match;
    BattleId _battle;
    Ref<MatchForm> _form;
    bool _awaitsEntrance = true;
};
