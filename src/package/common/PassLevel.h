#pragma once

#include <string>

#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/Fwd.h"

/// What one side of a pass gives for a level.
struct PassSide {
    ItemVos awards;
    /// Each award bears a lock.
    bool isLocked = false;
    /// Each award glows, for it can be claimed.
    bool isClaimable = false;
    /// They bear the stamp of what the player has.
    bool isClaimed = false;
};

/// A level of a pass, with awards for everybody and further ones for those who have bought the pass.
struct PassLevel {
    std::string caption;
    bool isReached = false;
    PassSide free, paid;
    /// The paid awards wait for nothing but the purchase.
    bool isOffered = false;
    /// For a row that stands for many levels: what it says below its awards, in rich text.
    std::string note;
};

/// Fills a row of "ui/passLevel.ui".
void showPassLevel(const Widget& row, const PassLevel& level);

/// The level, and the points towards the next, in "ui/passHead.ui".
void showPassProgress(const Widget& head, int level, Amount points, Amount needed);

/// What the pass gives at once and its price in money, in a dialog that includes "ui/passUnlock.ui".
void showPassOffer(const Widget& dialog, const ItemVos& awards, double price);
