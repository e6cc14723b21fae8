#pragma once

#include "base/Json.h"
#include "package/activity/ActivityRecords.h"

// The wish treasure: the player wishes for some items, and the draws bring points towards a best prize.

struct WishTreasureItem {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    /// Whether it is wished for.
    bool choose = false;
    FIELDS(id, tid, num, choose)
};

struct CS_WISH_TREASURE_CHOOSE {
    int activityId = 0;
    std::vector<int> itemIds;
    PACKET(CS_WISH_TREASURE_CHOOSE, 89001, activityId, itemIds)
};
struct CS_WISH_TREASURE_DRAW {
    int activityId = 0;
    DrawKind drawType{};
    PACKET(CS_WISH_TREASURE_DRAW, 89002, activityId, drawType)
};
struct SC_WISH_TREASURE_INFO {
    int activityId = 0;
    /// Points, and how many the best prize takes.
    Amount accIntegral = 0, totalIntegral = 0;
    ItemTid costTid;
    /// Whether the player has made his wishes, and how many there are to make.
    int isChoose = 0, chooseCount = 0;
    Columns<WishTreasureItem> itemList;
    Columns<ItemCount> bestList;
    /// Of the best prize.
    ITEM_AWARD_STATE state{};
    PACKET(SC_WISH_TREASURE_INFO, 89003, activityId, accIntegral, totalIntegral, costTid, isChoose, chooseCount,
           itemList, bestList, state)
};
struct SC_WISH_TREASURE_DRAW {
    int activityId = 0;
    /// The items won, in the order of the draws.
    std::vector<int> idList;
    PACKET(SC_WISH_TREASURE_DRAW, 89004, activityId, idList)
};

// The soldiers' treasure: a board around a grand prize of the player's choice, which comes after some draws at the
// latest.

struct WishDrawCell {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    /// 1 once it is drawn.
    int state = 0;
    /// Whether it can be chosen as the grand prize, and how often it can still be won.
    bool isSpecial = false;
    int leftTimes = 0;
    FIELDS(id, tid, num, state, isSpecial, leftTimes)
};

struct CS_SELECT_WISH_ID {
    int activityId = 0, cellId = 0;
    PACKET(CS_SELECT_WISH_ID, 89005, activityId, cellId)
};
struct CS_WISH_DRAW_ONE {
    int activityId = 0, times = 1;
    PACKET(CS_WISH_DRAW_ONE, 89006, activityId, times)
};
struct CS_WISH_DRWA_RESET {
    int activityId = 0;
    PACKET(CS_WISH_DRWA_RESET, 89007, activityId)
};
struct SC_WISH_DRAW_PANEL {
    int activityId = 0;
    /// Resets made and allowed, and the diamonds for one.
    int resetTimes = 0, limitResetTimes = 0;
    Amount resetCost = 0;
    /// What a draw costs.
    ItemTid drawCostTid;
    Amount drawCostNum = 0;
    /// The chosen grand prize; 0 for none.
    int selectWish = 0;
    /// Draws made, and after how many the grand prize is certain.
    int hadDrawTimes = 0, maxMustBingo = 0;
    Columns<WishDrawCell> awardList;
    PACKET(SC_WISH_DRAW_PANEL, 89008, activityId, resetTimes, limitResetTimes, resetCost, drawCostTid, drawCostNum,
           selectWish, hadDrawTimes, maxMustBingo, awardList)
};
struct SC_WISH_DRAW_ONE_RESULT {
    int activityId = 0;
    /// The cells hit.
    std::vector<int> bingoId;
    /// The board was reset instead.
    bool isReset = false;
    PACKET(SC_WISH_DRAW_ONE_RESULT, 89009, activityId, bingoId, isReset)
};
struct SC_WISH_DRWA_RESET_RETURN {
    int activityId = 0;
    /// 1 for success.
    int result = 0;
    PACKET(SC_WISH_DRWA_RESET_RETURN, 89010, activityId, result)
};

// The black dragon's lottery: one board of cards after the other, each with a grand prize of the player's choice.

struct BlackDragonCard {
    /// Its place on the board, from 1.
    int pos = 0;
    /// 1 once it is turned.
    int state = 0;
    int id = 0;
    /// None for a card without a prize.
    ItemTid tid;
    Amount num = 0;
    FIELDS(pos, state, id, tid, num)
};
struct BlackDragonPrize {
    ItemTid tid;
    Amount num = 0;
    int left = 0, total = 0;
    FIELDS(tid, num, left, total)
};
struct BlackDragonGrandPrize {
    int ultimate_id = 0;
    ItemTid tid;
    Amount num = 0;
    /// The first board on which it can be chosen.
    int round = 0;
    /// 0 free, 1 chosen, 2 won.
    int state = 0;
    FIELDS(ultimate_id, tid, num, round, state)
};

struct CS_BD_HERO_CHOOSE {
    int activityId = 0, ultimateId = 0;
    PACKET(CS_BD_HERO_CHOOSE, 89011, activityId, ultimateId)
};
struct CS_BD_HERO_DRAW {
    int activityId = 0, pos = 0;
    PACKET(CS_BD_HERO_DRAW, 89012, activityId, pos)
};
struct CS_BD_HERO_NEXT_ROUND {
    int activityId = 0;
    PACKET(CS_BD_HERO_NEXT_ROUND, 89013, activityId)
};
struct CS_BD_HERO_AWARD_DETAIL {
    int activityId = 0;
    PACKET(CS_BD_HERO_AWARD_DETAIL, 89014, activityId)
};
/// Asks for the grand prizes of all boards.
struct CS_BD_HERO_ULTIMATE_INFO {
    int activityId = 0;
    PACKET(CS_BD_HERO_ULTIMATE_INFO, 89015, activityId)
};
struct SC_BD_HERO_INFO {
    int activityId = 0, round = 0;
    /// What turning a card costs.
    ItemTid costTid;
    Amount costNum = 0;
    /// The chosen grand prize; the id is 0 for none.
    int chooseId = 0;
    ItemTid chooseTid;
    Amount chooseNum = 0;
    Columns<BlackDragonCard> cardList;
    /// Whether the grand prize of this board is won.
    bool isDraw = false;
    /// All that the board holds.
    Columns<ItemCount> itemList;
    PACKET(SC_BD_HERO_INFO, 89016, activityId, round, costTid, costNum, chooseId, chooseTid, chooseNum, cardList,
           isDraw, itemList)
};
struct SC_BD_HERO_CHOOSE {
    int activityId = 0, chooseId = 0;
    ItemTid chooseTid;
    Amount chooseNum = 0;
    PACKET(SC_BD_HERO_CHOOSE, 89017, activityId, chooseId, chooseTid, chooseNum)
};
struct SC_BD_HERO_DRAW {
    int activityId = 0, pos = 0, state = 0, itemId = 0;
    ItemTid itemTid;
    Amount itemNum = 0;
    bool isDraw = false;
    PACKET(SC_BD_HERO_DRAW, 89018, activityId, pos, state, itemId, itemTid, itemNum, isDraw)
};
struct SC_BD_HERO_AWARD_DETAIL {
    int activityId = 0;
    Columns<BlackDragonPrize> awardList;
    PACKET(SC_BD_HERO_AWARD_DETAIL, 89019, activityId, awardList)
};
struct SC_BD_HERO_ULTIMATE_INFO {
    int activityId = 0, cur_round = 0;
    Columns<BlackDragonGrandPrize> awardList;
    PACKET(SC_BD_HERO_ULTIMATE_INFO, 89020, activityId, cur_round, awardList)
};

// The Taotie probe: a board that can be reset.

struct TaotieProbePrize {
    int showId = 0;
    ItemTid tid;
    Amount num = 0;
    /// 1 once it is drawn.
    int state = 0;
    bool isSpecial = false;
    FIELDS(showId, tid, num, state, isSpecial)
};

struct CS_TAOTIE_DRAW_ONE {
    int activityId = 0, times = 1;
    PACKET(CS_TAOTIE_DRAW_ONE, 89021, activityId, times)
};
struct CS_TAOTIE_DRAW_RESET {
    int activityId = 0;
    PACKET(CS_TAOTIE_DRAW_RESET, 89022, activityId)
};
struct SC_TAOTIE_DRAW_PANEL {
    int activityId = 0;
    /// Resets made and allowed.
    int times = 0, limitTimes = 0;
    /// What a draw costs.
    ItemTid costTid;
    Amount costNum = 0;
    Columns<TaotieProbePrize> showData;
    PACKET(SC_TAOTIE_DRAW_PANEL, 89023, activityId, times, limitTimes, costTid, costNum, showData)
};
struct SC_TAOTIE_DRAW_ONE_RESULT {
    /// Need not be that of the activity.
    Json unread;
    /// The prizes hit.
    std::vector<int> ids;
    /// The board was reset instead.
    bool isReset = false;
    PACKET(SC_TAOTIE_DRAW_ONE_RESULT, 89024, unread, ids, isReset)
};
struct SC_TAOTIE_DRAW_RESET_RETURN {
    /// Likewise.
    Json unread;
    /// 1 for success.
    int result = 0;
    PACKET(SC_TAOTIE_DRAW_RESET_RETURN, 89025, unread, result)
};
