#pragma once

namespace SkyladderDefine {

/// The opponents that the player can choose from.
inline constexpr int CHALLENGE_NUM = 5;

/// Whose ranks the rank list shows.
enum class RankListType { SkyLadderRank = 1, KingUncommonStepRank };

/// The records of fights: the player's own, or those of the best.
enum class ReportList { Own = 1, Top };

enum class LadderAttr { BuyCount = 1, Count, BuyCost };

}  // namespace SkyladderDefine
