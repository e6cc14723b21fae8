#pragma once

namespace UncommonStepDefine {

/// The two competitions of a season, and their pages.
enum class MATCH_TYPE { CONVENTION = 1, KING };

/// A season in days: up, down, and those of the king tier.
inline constexpr int SEASON_UP_DAY = 9, SEASON_DOWN_DAY = 9, SEASON_KING_DAY = 3;
inline constexpr int SEASON_TOTAL_DAY = SEASON_UP_DAY + SEASON_DOWN_DAY + SEASON_KING_DAY;

/// The seconds from a match to its fight: without the time to set the line-up, and with it.
inline constexpr int MATCHING_FIGHT_END_TIME = 7, MATCHING_FIGHT_END_LONG_TIME = 92;
/// The server's wait when a search has found nobody.
inline constexpr int kNobodyFound = 9999;

/// Of the reward for first reaching a dan.
enum class DanRewardState { NotReached, Claimable, Claimed = 3 };

/// A match of the series between two dans.
enum class SeriesMatch { Awaited, Won, Lost };

/// The values that come with the result of a season's fight.
enum class DAN_RESULT_KEY {
    Exp = 1,
    BufferExp,
    ScoreBefore,
    RankBefore,
    ScoreAfter,
    RankAfter,
    DanBefore,
    DanAfter,
    /// The series' matches in order, as far as it goes.
    FirstMatch,
    LastMatch = 13,
};

/// What the king tier's red dot stands for.
enum class KingRedKind { Challenge = 1, ThumbsUp };

/// The two rank lists: of the king tier, and of its knockout.
enum class UncommonRankType { Uncommon = 1, Champion };

/// The tabs of the knockout's hall.
enum class KnockoutTab { MyMatch = 1, Guess, Clash, ChampionRank, UncommonRank };

/// How far the knockout's bracket has come: sixteen groups, then four, then the last four players.
enum class UncommonChampionGroupType { Top128 = 1, Top32, Top4 };

}  // namespace UncommonStepDefine

using UncommonStepDefine::DanRewardState;
using UncommonStepDefine::KingRedKind;
using UncommonStepDefine::SeriesMatch;
using UncommonStepDefine::UncommonChampionGroupType;
using UncommonStepDefine::UncommonRankType;
