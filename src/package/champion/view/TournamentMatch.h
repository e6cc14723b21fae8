#pragma once

#include "package/champion/model/Tournament.h"
#include "package/common/MatchForm.h"
#include "platform/qx/Fwd.h"

struct ChampionPlayer;
struct ChampionVsInfoVo;
struct ChampionVsPlayerInfoVo;

// How the screens of every tournament show its matches.

/// A match for the form, at this moment of the tournament. The winner of the current round is kept secret until it is
/// over. Unless `followsStage`, the match is past, whatever is fought now.
MatchContent toMatchContent(const ChampionVsInfoVo& match, const Tournament& tournament, bool followsStage);
MatchSide toMatchSide(const ChampionVsPlayerInfoVo& player);

/// Whether the battle of the current match has begun, and is another than the latest that was seen. Only then does its
/// replay begin by itself: after a lost link the match comes again, and the player may have closed the replay.
bool hasNewBattle(const ChampionVsInfoVo& match, const Tournament& tournament, BattleId& latest);

/// A side of the match that is open for bets.
struct BetSide {
    std::string name;
    /// In hundredths.
    int odds = 0;
};
/// Fills "ui/tournamentBets.ui": the odds, what the player holds, and the side on which he has bet.
void showOdds(const Widget& bets, const BetSide& left, const BetSide& right);
void showStakes(const Widget& bets, Amount coins, bool isOnLeft, bool isOnRight);

/// Whether the shop covers the hall. No replay begins then, and no comments fly.
bool isShopOpen();

/// Fills the head of "ui/champion_match_row.ui": both players, and the mark of the winner.
void showOpponents(const Widget& row, const ChampionPlayer& left, const ChampionPlayer& right, const PlayerId& winner);
/// Its two buttons, which only a fought match has.
void showMatchButtons(const Widget& row, const BattleId& battle);

/// Lights a part of the winner's way through a bracket, where the layout has that line.
void lightWay(const Widget& bracket, const std::string& line, std::string_view part, bool isLit);
