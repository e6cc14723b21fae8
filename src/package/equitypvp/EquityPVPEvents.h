#pragma once

#include "core/base/EventDispatcher.h"

struct EquityInfoChange {
    /// The player has reached a higher dan.
    bool hasRisen = false;
};

EVENT(UpdateEquityPvpInfo, EquityInfoChange)
EVENT(UpdateEquityChallengeInfo)
EVENT(UpdateEquityAwardInfo)
/// A battle was recorded, or the player has looked at the records.
EVENT(UpdateEquityPvpRecord)
EVENT(UpdateEquityRankInfo)
/// The player has seen the result of a battle that he won.
EVENT(UpdateEquityResult)
EVENT(EquityPvpMatchBegin)
/// Every second, with those since the opponent was found.
EVENT(EquityPvpBattleBeginCount, int)
