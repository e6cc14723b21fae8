#pragma once

#include "package/activity/ActivityRecords.h"

// The cards that the player turns over.

struct PrizeCard {
    /// Names its picture.
    int id = 0;
    /// None while it is face down.
    ItemTid tid;
    Amount num = 0;
    FIELDS(id, tid, num)
};

// The New Year's cards, which are turned with draws that tasks bring.

/// Asks for the tasks, which come as the activity's goals.
struct CS_YUNYING_TWICE_TASK {
    int activityId = 0;
    PACKET(CS_YUNYING_TWICE_TASK, 89026, activityId)
};
struct CS_YUNYING_TWICE_DRAW {
    int activityId = 0;
    /// From 1.
    int pos = 0;
    PACKET(CS_YUNYING_TWICE_DRAW, 89027, activityId, pos)
};
struct CS_YUNYING_TWICE_REFRESH {
    int activityId = 0;
    PACKET(CS_YUNYING_TWICE_REFRESH, 89028, activityId)
};
struct SC_YUNYING_TWICE {
    int activityId = 0;
    /// Draws and renewals that are left, and the diamonds for one of these.
    int times = 0, refreshTimes = 0;
    Amount refreshCost = 0;
    Columns<PrizeCard> cardList, previewList;
    PACKET(SC_YUNYING_TWICE, 89029, activityId, times, refreshTimes, refreshCost, cardList, previewList)
};
struct SC_YUNYING_TWICE_DRAW {
    int activityId = 0, remainTimes = 0;
    /// The turned card.
    int pos = 0, cardID = 0;
    ItemTid cardTid;
    Amount cardNum = 0;
    /// Empty if the card has won nothing.
    Columns<ItemCount> awardList;
    /// Lights up with it when it has won much.
    int lastPos = 0;
    PACKET(SC_YUNYING_TWICE_DRAW, 89030, activityId, remainTimes, pos, cardID, cardTid, cardNum, awardList, lastPos)
};
struct SC_YUNYING_TWICE_REFRESH {
    int activityId = 0, refreshTimes = 0;
    PACKET(SC_YUNYING_TWICE_REFRESH, 89031, activityId, refreshTimes)
};
struct SC_YUNYING_TWICE_TIMES_UPDATE {
    int activityId = 0, remainTimes = 0;
    PACKET(SC_YUNYING_TWICE_TIMES_UPDATE, 89032, activityId, remainTimes)
};

// The spring cards: lines of certain types pay awards of their own.

enum class SpringPlaceDraw { One = 1, All };

struct SpringPlaceCard {
    /// Its place, from 1.
    int index = 0;
    int cardName = 0;
    /// 0 while it is face down.
    int cardFlag = 0;
    FIELDS(index, cardName, cardFlag)
};

struct CS_SPRING_PLACE_DRAW {
    int activityId = 0;
    SpringPlaceDraw mode{};
    /// 0 for all cards.
    int pos = 0;
    PACKET(CS_SPRING_PLACE_DRAW, 89033, activityId, mode, pos)
};
struct CS_RESET_SPRING_PLACE_DRAW {
    int activityId = 0;
    PACKET(CS_RESET_SPRING_PLACE_DRAW, 89034, activityId)
};
/// Asks for the tasks, which come as the activity's goals.
struct CS_SEND_SPRING_PLACE_TASK {
    int activityId = 0;
    PACKET(CS_SEND_SPRING_PLACE_TASK, 89035, activityId)
};
struct CS_GET_SPRING_PLACE_TASK_AWARD {
    int activityId = 0, taskId = 0;
    PACKET(CS_GET_SPRING_PLACE_TASK_AWARD, 89036, activityId, taskId)
};
/// Asks for the combinations.
struct CS_CFG_SPRING_PLACE {
    int activityId = 0;
    PACKET(CS_CFG_SPRING_PLACE, 89037, activityId)
};
struct SC_SEND_SPRING_PLACE_INFO {
    int activityId = 0;
    Columns<SpringPlaceCard> cardList;
    /// Resets that are left.
    int resetTime = 0;
    /// 1 when a task can be claimed.
    int redState = 0;
    /// Turns a card.
    ItemTid costTid;
    ItemTid resetCostTid;
    Amount resetCostNum = 0;
    /// 1 when the board has just been renewed.
    int playFlag = 0;
    PACKET(SC_SEND_SPRING_PLACE_INFO, 89038, activityId, cardList, resetTime, redState, costTid, resetCostTid,
           resetCostNum, playFlag)
};
struct SC_SPRING_PLACE_DRAW {
    int activityId = 0;
    Columns<SpringPlaceCard> cardList;
    PACKET(SC_SPRING_PLACE_DRAW, 89039, activityId, cardList)
};
struct SC_CFG_SPRING_PLACE_BACK {
    int activityId = 0;
    std::vector<int> comID, comNum;
    /// The card types of all combinations, one after the other.
    std::vector<int> cards;
    std::vector<int> awardNum;
    /// Likewise.
    Columns<ItemCount> awards;
    PACKET(SC_CFG_SPRING_PLACE_BACK, 89040, activityId, comID, comNum, cards, awardNum, awards)
};

// The royal dragon's will: cards to collect, with an award for all of them.

struct CS_YUNYING_YLSJ_CARD_AWARD {
    int activityId = 0;
    /// 0 for as many as the player can pay.
    int cardId = 0;
    PACKET(CS_YUNYING_YLSJ_CARD_AWARD, 89041, activityId, cardId)
};
struct CS_YUNYING_YLSJ_LAST_AWARD {
    int activityId = 0;
    PACKET(CS_YUNYING_YLSJ_LAST_AWARD, 89042, activityId)
};
struct CS_YUNYING_YLSJ_BUY {
    int activityId = 0;
    PACKET(CS_YUNYING_YLSJ_BUY, 89043, activityId)
};
struct SC_YUNYING_YLSJ {
    int activityId = 0;
    /// Turns a card.
    ItemTid costTid;
    Columns<PrizeCard> cardList;
    ActivityGoals list;
    /// Purchases that are left, and the diamonds for one.
    int leftBuyTime = 0;
    Amount price = 0;
    /// 1 once the last award is claimed.
    int state = 0;
    PACKET(SC_YUNYING_YLSJ, 89044, activityId, costTid, cardList, list, leftBuyTime, price, state)
};
