#pragma once

#include <string>

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// A stored victory over an enemy that every player meets: the fastest, say.
struct NotableFight {
    BattleId battleId;
    /// What makes it notable; may be empty.
    std::string title;
    std::string name, content;
    int head = 0, headFrame = 0;
    /// The player can share his own.
    bool isOwn = false;
};

/// Fills a row of "ui/notableFight.ui", whose button plays the fight back.
void showNotableFight(Widget& row, const NotableFight& fight);
