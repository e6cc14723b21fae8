#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/boss/ActivityBossProtocol.h"

EVENT(Activity_BossInfo_Init, SC_YUNYING_BOSS)
EVENT(Activity_BossInfo_Update, SC_YUNYING_BOSS_UPDATE)
EVENT(Update_Activity_Dial, SC_YUNYING_DIAL)
EVENT(Update_Activity_Dial_Reward, SC_YUNYING_DIAL_DRAW)
/// The player wants as many draws again, from the popup that shows what he has won. This time the dial does not turn.
EVENT(Solo_Draw_Again, int)

EVENT(Update_YearBeast, SC_YUNYING_SERVER_BOSS)
EVENT(EventBlackDragon, SC_YUNYING_TEAM_BOSS)

struct TaotieHurtAward : TaotieHurtGoal {
    ItemCounts awardList;
};
struct TaotieRankAwards {
    int activityId = 0;
    std::vector<ActivityRankAward> rankData;
};
struct TaotieHurtAwards {
    int activityId = 0;
    std::vector<TaotieHurtAward> hurtAwardData;
};
EVENT(EventTaotieComeDataInit, SC_TAOTIE_COME_INFO)
EVENT(EventTaotieComeMineInfo, SC_TAOTIE_COME_MINE_INFO)
EVENT(EventTaotieComeDailyRankInfo, TaotieRankAwards)
EVENT(EventTaotieComeHurtAwardnfo, TaotieHurtAwards)
EVENT(EventTaotieComeReportInfo, SC_TAOTIE_COME_MINE_ACT_INFO)
