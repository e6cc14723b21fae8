#pragma once

#include "package/champion/ChampionEvents.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/MatchForm.h"
#include "package/formation/model/FormationDefine.h"
#include "package/viewmaster/BetweenBarsView.h"

class Tournament;

/// The player's own match in a tournament, or while he has none, how long it is until the first.
class ChampionMyMatchView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_my_match.ui";
    using BetweenBarsView::BetweenBarsView;
    void active();

protected:
    // The championship's; another tournament has its own.
    void addAllGlobalEventHandler() override;
    virtual const Tournament& getTournament() const;
    virtual void reqMatch(ChampionDefine::RequestType type);
    virtual Formation_Type getLineUpType() const { return Formation_Type::Championships; }
    virtual void openLineUp();
    /// Whether the player can still change the line-up for this match, so that his side shows the saved one.
    virtual bool isLineUpOpen(const ChampionVsInfoVo& match) const;
    /// In place of a match.
    virtual void showInfo();

    void setUp() override;
    void bindAllEvents() override;
    void deactive() override;

    void showMatch(const std::optional<ChampionVsInfoVo>& match);
    void refreshSides();
    void watch();

private:
    void onUpdateMyMatch(const ChampionMatchAnswer& answer);
    void showFinishLine();
    /// Whether the match belongs to the round that runs now. The scored rounds always have one for the player.
    bool isCurrent(const ChampionVsInfoVo& match) const;

    std::optional<ChampionVsInfoVo> _match;
    BattleId _battle;
    Ref<MatchForm> _form;
    bool _awaitsEntrance = true;
};
