#pragma once

#include "base/Ids.h"

/// The texts that several features use.
namespace CommonText {

// Markup around one argument.
inline constexpr TextId kAlignLeft{4}, kAlignCenter{5}, kAlignRight{6};

// Buttons and titles.
inline constexpr TextId kOk{2}, kCancel{3}, kNotice{9};
inline constexpr TextId kConfirm{11128}, kCancel2{11232};
inline constexpr TextId kClaim{35}, kClaimed{30057}, kGo{320}, kUse{617}, kSell{624};
inline constexpr TextId kRules{321};
inline constexpr TextId kChannelCross{353}, kChannelWorld{354}, kChannelGuild{355};

// Values.
/// "{0}/{1}".
inline constexpr TextId kFraction{602};
inline constexpr TextId kNone{600802}, kClaimable{12083}, kFree{306};
/// Each around one value.
inline constexpr TextId kTriesLeft{11610}, kTimeTaken{11622}, kServerZone{52085};
/// What a player is called before choosing a name.
inline constexpr TextId kLord{19551};

// Refusals.
inline constexpr TextId kNotEnoughDiamonds{122}, kNotEnoughCoins{229};
/// Asks whether to top up.
inline constexpr TextId kAskToRecharge{11211};
/// Each around a level.
inline constexpr TextId kOpensAtLevel{12077}, kLevelNeeded{13311};
inline constexpr TextId kForbiddenWords{136};
inline constexpr TextId kJoinGuildFirst{11005};
inline constexpr TextId kNotAvailable{12739};
inline constexpr TextId kActivityNotRunning{48031};
inline constexpr TextId kRequestUnderWay{53018};

}  // namespace CommonText
