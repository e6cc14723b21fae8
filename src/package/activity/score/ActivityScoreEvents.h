/*
 * Names the events that carry the score activities' server packets to the views, each with its
 * packet as payload, so a listener's parameter must be of that type.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/score/ActivityScoreProtocol.h"

EVENT(Update_ActivityDynastyData, SC_YUNYING_DYNASTY_INFO)
EVENT(EventWingAssembleData, SC_YUNYING_GATHERING_INFO)
/// The boxes are in the order of their points.
EVENT(EventDragonBlessingInfo, SC_YUNYING_DRAGON_BLESSING_INFO)
EVENT(EventBlessingInfo, SC_YUNYING_BLESSING_INFO)
EVENT(EventBlessingTargetUpdate, SC_YUNYING_BLESSING_TARGET_UPDATE)
EVENT(EventBlessingWishUpdate, SC_YUNYING_BLESSING_WISH_UPDATE)
EVENT(EventRichFlowerInfo, SC_YUNYING_RICH_FLOWER_INFO)
