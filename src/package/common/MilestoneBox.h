#pragma once

#include "base/Callback.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"
#include "platform/qx/Fwd.h"

struct MilestoneBoxLook {
    std::string closed = "ui/common/box_closed.png", open = "ui/common/box_open.png";
    double glowScale = 1;
};

/// A box that is won on the way to something.
struct Milestone {
    ITEM_AWARD_STATE state{};
    ItemCounts awards;
    Callback<> onClaim;
    /// The toast for a tap on the claimed box; without one, that tap shows the awards too.
    TextId claimedNotice;
    MilestoneBoxLook look;
};

/// Draws the box into an empty holder: it breathes and glows while a tap claims it, and stands open afterwards. Before
/// that a tap shows what it holds.
void showMilestoneBox(const Ref<Widget>& holder, const Milestone& milestone);
