/*
 * Ties each event of the draw boards to the data it carries. Most carry the server's packet
 * itself, and `relay` is given only the event, so the type named here decides which message is
 * passed on. The spring place configuration instead carries a struct that the controller builds.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/pick/ActivityPickProtocol.h"
#include "package/activity/pick/FlipCardProtocol.h"

EVENT(EventWishTreasureInfo, SC_WISH_TREASURE_INFO)
EVENT(EventWishTreasureDraw, SC_WISH_TREASURE_DRAW)

EVENT(EventWishDrawPanel, SC_WISH_DRAW_PANEL)
EVENT(EventWishDrawOneResult, SC_WISH_DRAW_ONE_RESULT)
EVENT(EventWishDrwaResetReturn, SC_WISH_DRWA_RESET_RETURN)

EVENT(EventBdHeroInfo, SC_BD_HERO_INFO)
EVENT(EventBdHeroChoose, SC_BD_HERO_CHOOSE)
EVENT(EventBdHeroDraw, SC_BD_HERO_DRAW)
EVENT(EventBdHeroAwardDetail, SC_BD_HERO_AWARD_DETAIL)
EVENT(EventBdHeroUltimateInfo, SC_BD_HERO_ULTIMATE_INFO)

EVENT(EventTaotieProbeDataInit, SC_TAOTIE_DRAW_PANEL)
EVENT(EventTaotieProbeDrawOneResult, SC_TAOTIE_DRAW_ONE_RESULT)
EVENT(EventTaotieProbeResetResult, SC_TAOTIE_DRAW_RESET_RETURN)

EVENT(EventNewYearsDay, SC_YUNYING_TWICE)
EVENT(EventNewYearsDayTwiceDraw, SC_YUNYING_TWICE_DRAW)
EVENT(EventNewYearsDayRefresh, SC_YUNYING_TWICE_REFRESH)
EVENT(EventNewYearsDayTimesUpdate, SC_YUNYING_TWICE_TIMES_UPDATE)

struct SpringPlaceCombination {
    // Its place in the packet's `comID` also picks its counts of cards and awards.
    int comID = 0;
    /// The types of its cards.
    std::vector<int> cards;
    ItemCounts awards;
};
// Keeps the combinations in the packet's order, and has none if the packet names none.
struct SpringPlaceCombinations {
    int activityId = 0;
    std::vector<SpringPlaceCombination> comList;
};
EVENT(EventActivitySpringPlaceInfo, SC_SEND_SPRING_PLACE_INFO)
EVENT(EventActivitySpringPlaceDraw, SC_SPRING_PLACE_DRAW)
EVENT(EventActivityCfgSpringPlace, SpringPlaceCombinations)

EVENT(EventYunyingYlsj, SC_YUNYING_YLSJ)
