/*
 * Runs activity pages on which the player pays a price and gets prizes from a pool. Each page
 * gives serveDraws a cost, a list of places and an answer, and some add a number of draws. The
 * answer gets places as indexes into the prize list, hands out what lies there, moves scores or
 * floors and may send a reply. Side requests such as refreshes find the same info through
 * findDrawInfo, so their changes show in later draws. The payment and new-day handlers walk the
 * kept infos directly.
 */
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Draws.h"
#include "standin/features/Player.h"

// The pages that draw from a pool of prizes.

namespace standin {
namespace {

using Fish = SC_YUNYING_DIVINE_INFO;
using WeekFish = SC_YUNYING_WEEK_DIVINE_INFO;

template <class Info>
ItemCounts costOfFish(Session&, const Info& info, const CS_YUNYING_DIVINE&) {
    // The price is one ticket, the same item that giveTickets hands to owners of the weekly pack.
    return {{info.divineTid, 1}};
}

template <class Info>
ItemCount drawFish(Session& session, Info& info, const std::vector<int>& places) {
    // One prize per call, taken from the first place, so `places` must not be empty. `at` throws
    // for a place beyond the pool, so the orders in serveFish need at least six prizes in one pool
    // and five in the other.
    const auto& prize = info.divineList.at(static_cast<std::size_t>(places.front()));
    const ItemCount item{prize.tid, prize.num};
    info.recordList.push_back(recordOfDraw(session, item));
    return item;
}

// Walks the kept infos for an unsold pack with this pay id and returns false if there is none. A
// pack already bought is skipped, so the same payment can't pay out its gifts twice.
template <class Info>
bool sellFish(Session& session, const Payment& payment) {
    for (auto& [activityId, info] : session.state<DrawState<Info>>().infos) {
        if (info.directID != payment.payId || info.isBuy) continue;
        // Set before the info is sent, so that the player's page shows the pack as bought.
        info.isBuy = true;
        payAward(session, info.giftList);
        session.send(info);
        return true;
    }
    return false;
}

/// Whoever has the pack has tickets too.
template <class Info>
void giveTickets(Script& script) {
    script.amend<Info>([](Session& session, const Info& info) {
        // Tickets go out while the info is not yet kept, which limits them to the first look. If
        // the info were kept before this ran, the condition would fail and the owner would get
        // none.
        if (info.isBuy && !findDrawInfo<Info>(session, info.activityId)) giveIfNone(session, {info.divineTid, 3});
    });
}

void serveFish(Script& script) {
    giveTickets<WeekFish>(script);
    serveDraws<CS_YUNYING_DIVINE, Fish>(
        script, {.cost = &costOfFish<Fish>,
                 .order = {1, 3, 0, 2, 5, 4},
                 .answer = [](Session& session, Fish& info, const CS_YUNYING_DIVINE&, const std::vector<int>& places) {
                     // This page leaves the showing of the prize to payAward, while the weekly one
                     // below uses giveItems and sends a message of its own.
                     payAward(session, {drawFish(session, info, places)});
                 }});
    serveDraws<CS_YUNYING_DIVINE, WeekFish>(
        script,
        {.cost = &costOfFish<WeekFish>,
         .order = {2, 0, 4, 1, 3},
         .answer = [](Session& session, WeekFish& info, const CS_YUNYING_DIVINE&, const std::vector<int>& places) {
             const ItemCounts won{drawFish(session, info, places)};
             giveItems(session, won);
             session.send(SC_YUNYING_WEEK_DIVINE_ITEM{won});
         }});
    for (const int payId : {8701, 8702}) addPayGoods(script, payId, 3000);
    script.onPaid(&sellFish<Fish>);
    script.onPaid(&sellFish<WeekFish>);
}

// The blessing altar.

using Altar = SC_YUNYING_BLESSING_ALTAR_PLUS_INFO;

// Draws made in this session, oldest first. They are kept apart from the altar's info because the
// records travel in a separate message, into which serveAltar merges them.
struct AltarRecords {
    std::vector<DrawRecord> own;
};

/// As often as the player can pay.
int timesAtAltar(Session& session, const Altar& info, const CS_YUNYING_BLESSING_ALTAR_PLUS_BUY_ALL&) {
    // The first cost entry alone decides the number, and the division drops the rest: 17 held at a
    // price of 5 make 3 draws, and 4 held make none. The list must not be empty and the price must
    // not be zero.
    const ItemCount& cost = info.blessingItemList.front();
    return static_cast<int>(heldCount(session, cost.tid) / cost.num);
}

template <class Request>
void answerAltar(Session& session, Altar& info, const Request&, const std::vector<int>& places) {
    ItemCounts won;
    for (const int place : places) {
        const AltarGoods& goods = info.itemList.at(static_cast<std::size_t>(place));
        won.push_back({goods.tid, goods.num});
        // Recorded before the bonus below is added, so the records show the drawn goods but not
        // the target prize.
        session.state<AltarRecords>().own.push_back(recordOfDraw(session, won.back()));
        // Each draw adds a point, and a full score brings the target prize and starts again at 0.
        // With a total of 10 and a score of 8, three draws go to 9, to 10 with the bonus and back
        // to 0, then to 1.
        if (++info.score < info.totalScore) continue;
        info.score = 0;
        won.push_back({info.targetTid, info.targetNum});
    }
    giveItems(session, won);
    // The list holds the whole batch, bonuses included, while the id names just the goods of the
    // first place.
    session.send(SC_YUNYING_BLESSING_ALTAR_PLUS_BUY{info.activityId, won,
                                                    info.itemList.at(static_cast<std::size_t>(places.front())).id});
}

/// Moves each prize on by a place.
void refreshAltar(Session& session, const CS_YUNYING_BLESSING_ALTAR_PLUS_REFRESH& request) {
    Altar* info = findDrawInfo<Altar>(session, request.activityId);
    if (!info || info->refreshTimes >= info->refreshTimeLimit) return;
    // Paying comes after the other checks, so a refresh refused for its limit costs nothing.
    if (!takeCost(session, {{kDiamondTid, info->refreshCost}})) return;
    ++info->refreshTimes;
    std::ranges::rotate(info->itemList, info->itemList.begin() + 1);
    // The ids belong to the places and not to the prizes. Goods A, B, C with ids 1, 2, 3 become B,
    // C, A, again with ids 1, 2, 3, so the same place now yields the next prize.
    for (int id = 1; AltarGoods & goods : info->itemList) goods.id = id++;
    session.send(*info);
}

void serveAltar(Script& script) {
    // Both requests share this order. It reaches place 7, so the altar needs at least eight goods.
    const std::vector<int> order{2, 5, 0, 7, 3, 1, 6, 4};
    serveDraws<CS_YUNYING_BLESSING_ALTAR_PLUS_BUY, Altar>(
        script, {.cost = [](Session&, const Altar& info, const CS_YUNYING_BLESSING_ALTAR_PLUS_BUY&) -> ItemCounts {
                     return info.blessingItemList;
                 },
                 .order = order,
                 .answer = &answerAltar<CS_YUNYING_BLESSING_ALTAR_PLUS_BUY>});
    // The cost and the number of draws both come from timesAtAltar, so the price fits the prizes
    // handed out.
    serveDraws<CS_YUNYING_BLESSING_ALTAR_PLUS_BUY_ALL, Altar>(
        script, {.cost = [](Session& session, const Altar& info, const CS_YUNYING_BLESSING_ALTAR_PLUS_BUY_ALL& request)
                     -> ItemCounts { return timesOf(info.blessingItemList, timesAtAltar(session, info, request)); },
                 .times = &timesAtAltar,
                 .order = order,
                 .answer = &answerAltar<CS_YUNYING_BLESSING_ALTAR_PLUS_BUY_ALL>});
    script.on<CS_YUNYING_BLESSING_ALTAR_PLUS_REFRESH>(refreshAltar);
    script.amend<SC_YUNYING_BLESSING_ALTAR_PLUS_RECORD>(
        [](Session& session, SC_YUNYING_BLESSING_ALTAR_PLUS_RECORD& records) {
            // Each record goes to the front, which turns the order round: own draws a, then b, end
            // up as b, a, followed by the records already in the message.
            for (const DrawRecord& own : session.state<AltarRecords>().own)
                records.recordList.insert(records.recordList.begin(), own);
        });
}

// The dry dragon.

using DryDragon = SC_YUNYING_SUCK_BLESSING_INFO;

void serveDryDragon(Script& script) {
    serveDraws<CS_SUCK_BLESSING, DryDragon>(
        script,
        {.cost = [](Session&, const DryDragon& info, const CS_SUCK_BLESSING& request) -> ItemCounts {
             // The price grows with the number of draws: 5 draws at 10 each cost 50. Only the
             // first entry of the cost list is charged.
             return {{info.costList.front().tid, info.costList.front().num * request.times}};
         },
         .times = [](Session&, const DryDragon&, const CS_SUCK_BLESSING& request) { return request.times; },
         .order = {3, 7, 1, 10, 5, 2, 8, 0, 6, 4, 9},
         .answer =
             [](Session& session, DryDragon& info, const CS_SUCK_BLESSING& request, const std::vector<int>& places) {
                 ItemCounts won;
                 for (const int place : places) {
                     won.push_back(info.itemsList.at(static_cast<std::size_t>(place)));
                     info.recordList.insert(info.recordList.begin(), recordOfDraw(session, won.back()));
                 }
                 // The whole batch is added at once and brings at most one bonus, with the
                 // remainder carried over. A score of 8 plus 5 draws makes 13; with a threshold of
                 // 10 that gives one bonus item and leaves 3. The altar, by contrast, checks after
                 // each draw.
                 info.score += request.times;
                 if (info.score >= info.awardScore) {
                     info.score -= info.awardScore;
                     won.push_back({info.awardScoreTid, 1});
                 }
                 giveItems(session, won);
                 session.send(SC_SUCK_BLESSING{info.activityId, request.times, won});
             }});
    script.on<CS_SUCK_BLESSING_HIT>([](Session& session, const CS_SUCK_BLESSING_HIT& request) {
        if (DryDragon* info = findDrawInfo<DryDragon>(session, request.activityId)) info->hitState = 1;
    });
}

// The magic treasure.

using MagicHero = SC_MJZB_INFO;

void serveMagicHero(Script& script) {
    serveDraws<CS_MJZB_DRAW, MagicHero>(
        script,
        {.cost = [](Session&, const MagicHero& info, const CS_MJZB_DRAW& request) -> ItemCounts {
             // The row holds the price of the whole batch, so it is not multiplied by the number
             // of draws. The requested type must have a row in the list, as the result is
             // dereferenced.
             return {{info.costTid, findBy(info.costList, &MagicHeroCost::type, request.drawType)->num}};
         },
         .times = [](Session&, const MagicHero&, const CS_MJZB_DRAW& request) { return drawsOf(request.drawType); },
         .order = {4, 0, 11, 6, 2, 9, 1, 3, 10, 5, 8, 7},
         .answer =
             [](Session& session, MagicHero& info, const CS_MJZB_DRAW&, const std::vector<int>& places) {
                 SC_MJZB_DRAW won{.activityId = info.activityId};
                 for (const int place : places) {
                     const MagicHeroPrize& prize = info.itemList.at(static_cast<std::size_t>(place));
                     // The reply carries prize ids rather than items, and goes out once after the
                     // whole batch has been given.
                     won.idList.push_back(prize.id);
                     giveItems(session, {{prize.tid, prize.num}});
                 }
                 session.send(won);
             }});
}

// The divine draw.

using Divine = SC_TAI_BAI_DRAW_INFO;

void refreshCards(Session& session, const CS_TAI_BAI_DRAW_REFRESH& request) {
    Divine* info = findDrawInfo<Divine>(session, request.activityId);
    const bool isAllowed = info && info->remaindTimes > 0;
    // The answer goes out in either case, also for an unknown activity, so the page learns of a
    // refusal. The new info follows only when the refresh went through.
    session.send(SC_TAI_BAI_DRAW_REFRESH_BACK{request.activityId, isAllowed ? kSuccess : 0});
    if (!isAllowed) return;
    --info->remaindTimes;
    // Doubles what the cards hold at that moment, so refreshes build on each other: a prize of 5
    // becomes 10, then 20.
    for (TaibaiPrize& prize : info->showList) prize.num *= 2;
    session.send(*info);
}

void buyMirrors(Session& session, const CS_TAI_BAI_DRAW_BUY& request) {
    Divine* info = findDrawInfo<Divine>(session, request.activityId);
    // The count is checked before it is multiplied into a price, since zero or a negative number
    // would make a purchase without a real cost. With 5 left to buy, a request for 3 passes and
    // leaves 2, and another for 3 is dropped without a reply.
    if (!info || request.count <= 0 || request.count > info->remaindBuy) return;
    if (!takeCost(session, {{kDiamondTid, info->buyCost * request.count}})) return;
    info->remaindBuy -= request.count;
    giveItems(session, {{info->costTid, request.count}});
    session.send(SC_TAI_BAI_DRAW_BUY_BACK{request.activityId, kSuccess});
    session.send(*info);
}

void serveDivine(Script& script) {
    // Places 4, 6 and 7 stand twice in the order. The highest is 7, so showList needs at least
    // eight cards.
    serveDraws<CS_TAI_BAI_DRAW, Divine>(
        script, {.cost = [](Session&, const Divine& info, const CS_TAI_BAI_DRAW& request) -> ItemCounts {
                     return {{info.costTid, request.times}};
                 },
                 .times = [](Session&, const Divine&, const CS_TAI_BAI_DRAW& request) { return request.times; },
                 .order = {0, 4, 1, 6, 4, 2, 7, 5, 3, 6, 7},
                 .answer =
                     [](Session& session, Divine& info, const CS_TAI_BAI_DRAW&, const std::vector<int>& places) {
                         SC_TAI_BAI_DRAW_BACK drawn{.activityId = info.activityId};
                         for (const int place : places) {
                             const TaibaiPrize& prize = info.showList.at(static_cast<std::size_t>(place));
                             // The reply names a card by its position counted from 1, so place 4
                             // is sent as 5. Reordering showList would therefore change what the
                             // page turns over.
                             drawn.ids.push_back(place + 1);
                             drawn.awardList.push_back({prize.tid, prize.num});
                         }
                         giveItems(session, drawn.awardList);
                         session.send(drawn);
                     }});
    script.on<CS_TAI_BAI_DRAW_REFRESH>(refreshCards);
    script.on<CS_TAI_BAI_DRAW_BUY>(buyMirrors);
}

// The beauty's tower.

using Tower = SC_BEAUTY_DRAW_PANEL;

// A diamond draw has a flat price in diamonds. The others pay in the tower's own item, five draws
// costing five times as much: 2 each makes 10. The 5 here must match the one in serveTower's
// number of draws.
ItemCounts costOfTower(Session&, const Tower& info, const CS_BEAUTY_DRAW_ONE& request) {
    if (request.drawType == BeautyDraw::Diamonds) return {{kDiamondTid, info.costDiamond}};
    return {{info.drawCostTid, info.drawCostNum * (request.drawType == BeautyDraw::Five ? 5 : 1)}};
}

/// The special prize of a floor leads up, and coins lead down.
void answerTower(Session& session, Tower& info, const CS_BEAUTY_DRAW_ONE& request, const std::vector<int>& places) {
    constexpr int kFloors = 4;
    // Prizes up to the current floor can be drawn. Taking them as the first `reached` entries
    // needs itemList sorted by floor. The number is fixed for the batch, so climbing on the way
    // widens the pool from the next request on.
    const auto reached = std::ranges::count_if(
        info.itemList, [&](const BeautyDrawPrize& prize) { return prize.floor <= info.curTowerFloor; });
    // Without a reachable prize the remainder below would divide by zero.
    if (reached == 0) return;
    SC_BEAUTY_DRAW_ONE won{.activityId = info.activityId, .type = request.drawType};
    for (const int place : places) {
        // Wraps the place into the reachable part: with 7 prizes reached, place 11 becomes 4.
        const BeautyDrawPrize& prize = info.itemList.at(static_cast<std::size_t>(place % reached));
        won.bingoIdList.push_back(prize.id);
        giveItems(session, {{prize.tid, prize.num}});
        // The floor is compared as it stands after the earlier draws of the batch, so a special
        // prize of a floor already left doesn't lift again. The result stays between 1 and 4: a
        // special prize on floor 4 keeps it at 4, coins on floor 1 at 1.
        if (prize.isSpecial && prize.floor == info.curTowerFloor)
            info.curTowerFloor = std::min(info.curTowerFloor + 1, kFloors);
        else if (prize.tid == kCoinTid)
            info.curTowerFloor = std::max(info.curTowerFloor - 1, 1);
    }
    if (request.drawType == BeautyDraw::Diamonds) ++info.diamondUsedTimes;
    won.newTowerFloor = info.curTowerFloor;
    session.send(won);
}

// Clears the count of diamond draws in each kept tower and sends it, so an open page shows the new
// day's count. The floor stays as it was.
void renewDiamondDraws(Session& session) {
    for (auto& [activityId, info] : session.state<DrawState<Tower>>().infos) {
        info.diamondUsedTimes = 0;
        session.send(info);
    }
}

void serveTower(Script& script) {
    onNewDay<&renewDiamondDraws>(script);
    serveDraws<CS_BEAUTY_DRAW_ONE, Tower>(script, {.cost = &costOfTower,
                                                   .times =
                                                       [](Session&, const Tower&, const CS_BEAUTY_DRAW_ONE& request) {
                                                           return request.drawType == BeautyDraw::Five ? 5 : 1;
                                                       },
                                                   .order = {3, 2, 7, 5, 11, 9, 4, 15, 1, 6},
                                                   .answer = &answerTower});
}

}  // namespace

DrawRecord recordOfDraw(Session& session, const ItemCount& prize) {
    // An item without a config row gets a record with an empty name instead of stopping the draw.
    const ItemCfg* item = findRow<ConfigManager::getItemConfig>(prize.tid);
    return {.player_name = Player(session).name(),
            .tid = prize.tid,
            .item_name = item ? item->name : "",
            .time = session.now(),
            .num = prize.num};
}

void registerActivityLottery(Script& script) {
    serveFish(script);
    giveAtFirst<Altar>(script, 87003, 6);
    serveAltar(script);
    giveAtFirst<DryDragon>(script, 87004, 12);
    serveDryDragon(script);
    giveAtFirst<MagicHero>(script, 87005, 12);
    serveMagicHero(script);
    giveAtFirst<Divine>(script, 87006, 11);
    serveDivine(script);
    // Two activities use the tower, so it is given twice but served once: the handlers tell them
    // apart by activity id.
    giveAtFirst<Tower>(script, 87007, 7);
    giveAtFirst<Tower>(script, 87008, 6);
    serveTower(script);
}

}  // namespace standin
