/*
 * Ties each recruit event to the type its listeners receive. All but the last carry a server
 * packet and are passed on by a relay line in ActivityRecruitController::registerSocketHandler, so
 * a new answer needs an entry in both places. The last carries a number of recruits and starts in
 * the client.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/recruit/ActivityRecruitProtocol.h"

EVENT(EventHeroRecruitingInfo, SC_YUNYING_KING_RECRUIT_INFO)
EVENT(EventHeroRecruitingBack, SC_YUNYING_KING_RECRUIT)

EVENT(EventStarRecruitInfo, SC_YUNYING_STAR_RECRUIT_INFO)
EVENT(EventStarRecruit, SC_YUNYING_STAR_RECRUIT)
EVENT(EventStarRecruitBuyBack, SC_YUNYING_STAR_RECRUIT_BUY_BACK)
EVENT(EventStarRecruitLookBack, SC_YUNYING_STAR_RECRUIT_LOOK_BACK)
EVENT(EventStarRecruitSelectBack, SC_YUNYING_STAR_RECRUIT_SELECT_BACK)

EVENT(EventCfgGodRecruitBack, SC_CFG_GOD_RECRUIT_BACK)
EVENT(EventSendGodRecruitInfo, SC_SEND_GOD_RECRUIT_INFO)
EVENT(EventGodRecruitBack, SC_GOD_RECRUIT_BACK)
EVENT(EventSelectGodHeroBack, SC_SELECT_GOD_HERO_BACK)
EVENT(EventBugRecruitCostTidBack, SC_BUG_RECRUIT_COST_TID_BACK)
EVENT(EventCfgTargetHeroBack, SC_CFG_TARGET_HERO_BACK)
/// The player wants as many recruits again, from the popup that shows what he has won.
EVENT(EventGodsAndDevilsAgain, int)
