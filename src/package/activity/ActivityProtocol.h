#pragma once

#include "base/Json.h"
#include "package/activity/ActivityRecords.h"

// Every packet about one activity calls its id `activityId`: by that name a page tells its own answers from others'.

/// All activities that there are.
struct SC_ACTIVITY_YUNYING_LIST {
    std::vector<ServerActivity> list;
    PACKET(SC_ACTIVITY_YUNYING_LIST, 43003, list)
};
/// Those that are new or have changed.
struct SC_ACTIVITY_YUNYING_UPDATE {
    std::vector<ServerActivity> list;
    PACKET(SC_ACTIVITY_YUNYING_UPDATE, 43004, list)
};
struct SC_ACTIVITY_YUNYING_DELETE {
    /// The type of each is the id of an activity.
    std::vector<TypeValue> list;
    PACKET(SC_ACTIVITY_YUNYING_DELETE, 43005, list)
};

/// Asks for what a page shows. The answer is a packet of the activity's family.
struct CS_ACTIVITY_YUNYING_THEME_INFO {
    int activityId = 0;
    PACKET(CS_ACTIVITY_YUNYING_THEME_INFO, 43006, activityId)
};
struct CS_ACTIVITY_YUNYING_AWARD {
    int activityId = 0;
    /// The goal or the target.
    int itemId = 0;
    PACKET(CS_ACTIVITY_YUNYING_AWARD, 43007, activityId, itemId)
};
/// The player has seen the page.
struct CS_ACTIVITY_YUNYING_HIT {
    int activityId = 0;
    PACKET(CS_ACTIVITY_YUNYING_HIT, 43008, activityId)
};
/// Asks for other tasks.
struct CS_ACTIVITY_YUNYING_TASK_REFRESH {
    int activityId = 0;
    PACKET(CS_ACTIVITY_YUNYING_TASK_REFRESH, 43009, activityId)
};

struct SC_ACTIVITY_YUNYING_PROGRESS_INFO {
    int activityId = 0;
    /// Not read.
    Json type;
    ActivityGoals list;
    /// 1 once the player has asked for other tasks.
    int refresh_state = 0;
    PACKET(SC_ACTIVITY_YUNYING_PROGRESS_INFO, 43010, activityId, type, list, refresh_state)
};
struct SC_ACTIVITY_YUNYING_PROGRESS_UPDATE {
    int activityId = 0;
    /// Not read.
    Json type;
    ActivityGoals list;
    PACKET(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE, 43011, activityId, type, list)
};
struct SC_ACTIVITY_YUNYING_TARGET_UPDATE {
    int activityId = 0;
    std::vector<ActivityTargetAwardInfoVo> list;
    PACKET(SC_ACTIVITY_YUNYING_TARGET_UPDATE, 43012, activityId, list)
};

struct CS_PREVIEW_AWARD {
    int activityId = 0;
    PACKET(CS_PREVIEW_AWARD, 43013, activityId)
};
struct SC_PREVIEW_AWARD {
    std::vector<ActivityRankAward> awardList;
    /// 0 for a player without a rank.
    int selfRank = 0;
    PACKET(SC_PREVIEW_AWARD, 43014, awardList, selfRank)
};
