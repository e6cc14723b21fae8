#pragma once

namespace ChampionDefine {

enum class Champion_State {
    Not = 1,
    /// The main screen shows the entry already.
    Prepare,
    Doing,
    Close,
    /// The opponents are drawn; only the ranked seasons have this.
    Match,
};

/// A round is made ready, then bets are open, then its matches are fought. The last three are of a whole event, and
/// only the ranked seasons have them.
enum class Champion_Battle_Stage { Close, READY, GUESS, BATTLE, ACTIVITY_PREPARE, ACTIVITY_END, ACTIVITY_MATCH };

/// The tournament that a shared screen serves.
enum class InfoType { UncommonStep = 1, Champion };

/// Why a page asks; the answer says it again. One to an update may start the replay of the running match.
enum class RequestType { Load, Update };

/// The item that bets are made with.
inline constexpr int Guess_Coin_Icon = 19;

/// Rounds below are scored and share a name; from here on the last 32 play a knockout.
inline constexpr int kFirstKnockoutRound = 7, kLastRound = 11;

/// The tabs of the hall.
enum class HallTab { MyMatch = 1, Guess, Top32, Rank };

}  // namespace ChampionDefine
