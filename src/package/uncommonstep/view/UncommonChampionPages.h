/*
 * Declares the pages that the knockout hall borrows from the championship, each as a subclass that
 * redirects requests and reacts to the knockout's own events. The base classes drive the pages and
 * call the private overrides.
 */
#pragma once

#include "package/champion/view/ChampionGuessView.h"
#include "package/champion/view/ChampionMyMatchView.h"
#include "package/champion/view/ChampionRankViews.h"
#include "package/skyladder/SkyladderProtocol.h"
#include "package/uncommonstep/UncommonStepScreens.h"

// The pages that the hall of the knockout has from the championship's.

class UncommonChampionMyMatchView : public ChampionMyMatchView {
public:
    using ChampionMyMatchView::ChampionMyMatchView;

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    const Tournament& getTournament() const override;
    void reqMatch(ChampionDefine::RequestType type) override;
    Formation_Type getLineUpType() const override { return Formation_Type::KingUncommonType; }
    void openLineUp() override;
    bool isLineUpOpen(const ChampionVsInfoVo& match) const override;
    void showInfo() override;

    void onMyMatch(const ChampionMatchAnswer& answer);
    // Fixes the argument of reqMatch, so that refreshSoon can be given a plain member function
    // without parameters.
    void reqUpdate() { reqMatch(ChampionDefine::RequestType::Update); }

    /// The server knows the player, but has no match for him any more.
    bool _isOut = false;
};

// Differs from the championship's page in where matches and bets are sent and in when the empty
// notice shows.
class UncommonChampionGuessView : public ChampionGuessView {
public:
    using ChampionGuessView::ChampionGuessView;

private:
    void addAllGlobalEventHandler() override;
    const Tournament& getTournament() const override;
    void reqMatch(ChampionDefine::RequestType type) override;
    void reqBet(int battleNumber, Amount stake, const PlayerId& player) override;
    void openBets() override;

    void onGuessMatch(const ChampionMatchAnswer& answer);
    void reqUpdate() { reqMatch(ChampionDefine::RequestType::Update); }
};

/// Serves two tabs: the ranks of the knockout, and those of the whole king tier.
class UnCommonChampionRankView : public ChampionRankView {
public:
    using ChampionRankView::ChampionRankView;
    // Takes the kind of ranks for this opening, which must be known before the first request.
    void active(UncommonRankType type);

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void reqRanking() override;
    void fillRow(Widget& row, const ChampionRankEntry& entry, int index) const override;
    void updateMyRankInfo() override;

    void onRanking(const std::vector<LadderRankRow>& players);

    // Set by active and read by reqRanking, so one class can serve both lists.
    UncommonRankType _type{};
    // The rows of the last answer, in the order of the displayed entries. fillRow finds by index
    // here what an entry does not carry, such as the guild.
    std::vector<LadderRankRow> _players;
};
