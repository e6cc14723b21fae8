/*
 * Runs four boards where a draw depends on what the player chose or on what is still left.
 * Choosing and resetting change the kept info; the number of draws then comes out as 0 where a
 * choice is missing or, on some boards, where a card is already open or too few prizes remain. The
 * answers spread the given places over the remaining entries and mark those used up. The dragon
 * keeps a second list, of grand prizes, whose round must move along with its board.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/pick/ActivityPickProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Draws.h"

// The boards of prizes, on which the player picks what to draw for.

namespace standin {
namespace {

// Wraps the place into what is left: place 7 with 3 entries left gives 7 % 3 = 1, the second one.
// `rest` must not be empty. The result refers to the board's own entry, so marking it changes the
// board.
template <class T>
T& nextOf(const std::vector<T*>& rest, int place) {
    return *rest.at(static_cast<std::size_t>(place) % rest.size());
}

// The soldiers' treasure. Every fourth draw of a board brings the grand prize, and the first reset is free.

using Soldiers = SC_WISH_DRAW_PANEL;

WishDrawCell* findGrandPrize(Soldiers& info) {
    // An id of 0 means that nothing has been chosen on this board yet.
    return info.selectWish == 0 ? nullptr : findBy(info.awardList, &WishDrawCell::id, info.selectWish);
}

void answerSoldiers(Session& session, Soldiers& info, const CS_WISH_DRAW_ONE&, const std::vector<int>& places) {
    constexpr int kGrandDraw = 4;
    SC_WISH_DRAW_ONE_RESULT result{.activityId = info.activityId};
    ItemCounts won;
    for (const int place : places) {
        // Picked anew for each draw, because the last one used up a cell. Special cells are left
        // out, so they can come up only as the chosen grand prize.
        const auto rest =
            pick(info.awardList, [](const WishDrawCell& cell) { return !cell.isSpecial && cell.state == 0; });
        WishDrawCell* grand = findGrandPrize(info);
        if (!grand && rest.empty()) break;
        ++info.hadDrawTimes;
        // The counter already includes this draw. Two draws starting from a count of 2 see 3, an
        // ordinary cell, and then 4, the grand prize. It also comes early if the ordinary cells
        // run out.
        const bool isGrand = grand && (info.hadDrawTimes == kGrandDraw || rest.empty());
        WishDrawCell& cell = isGrand ? *grand : nextOf(rest, place);
        cell.state = 1;
        // Counts down how often this grand prize can still be chosen. chooseWish reads it, and a
        // reset does not restore it.
        if (isGrand) --cell.leftTimes;
        result.bingoId.push_back(cell.id);
        won.push_back({cell.tid, cell.num});
    }
    session.send(result);
    payAward(session, won);
}

void chooseWish(Session& session, const CS_SELECT_WISH_ID& request) {
    Soldiers* info = findDrawInfo<Soldiers>(session, request.activityId);
    if (!info) return;
    const WishDrawCell* cell = findBy(info->awardList, &WishDrawCell::id, request.cellId);
    const WishDrawCell* last = findGrandPrize(*info);
    // The wish may be changed until the chosen cell has been drawn; after that it stands until the
    // reset. A grand prize with no times left is refused as well.
    if (!cell || cell->leftTimes <= 0 || (last && last->state == 1)) return;
    info->selectWish = request.cellId;
    session.send(*info);
}

void resetSoldiers(Session& session, const CS_WISH_DRWA_RESET& request) {
    Soldiers* info = findDrawInfo<Soldiers>(session, request.activityId);
    // The order matters: takeCost is reached only when the activity exists and a reset is left, so
    // a refusal on those grounds takes no diamonds.
    const bool isAllowed =
        info && info->resetTimes < info->limitResetTimes && takeCost(session, {{kDiamondTid, info->resetCost}});
    session.send(SC_WISH_DRWA_RESET_RETURN{request.activityId, isAllowed ? 1 : 0});
    if (!isAllowed) return;
    ++info->resetTimes;
    // The price the info came with holds for the first reset, and from then on each costs 100.
    info->resetCost = 100;
    info->selectWish = info->hadDrawTimes = 0;
    for (WishDrawCell& cell : info->awardList) cell.state = 0;
    session.send(*info);
}

void serveSoldiers(Script& script) {
    giveAtFirst<Soldiers>(script, 89001, 12);
    // Until a wish is chosen the number of draws is 0, whatever the request asks for.
    serveDraws<CS_WISH_DRAW_ONE, Soldiers>(
        script, {.cost = [](Session&, const Soldiers& info, const CS_WISH_DRAW_ONE& request) -> ItemCounts {
                     return {{info.drawCostTid, info.drawCostNum * request.times}};
                 },
                 .times = [](Session&, const Soldiers& info,
                             const CS_WISH_DRAW_ONE& request) { return info.selectWish == 0 ? 0 : request.times; },
                 .order = {3, 0, 7, 5, 1, 10},
                 .answer = &answerSoldiers});
    script.on<CS_SELECT_WISH_ID>(chooseWish);
    script.on<CS_WISH_DRWA_RESET>(resetSoldiers);
}

// The black dragon. The grand prize lies under the fourth card of each board, whichever that is.

using Dragon = SC_BD_HERO_INFO;

// Grand prizes by activity id, the same id under which the board itself is kept. States are 0 for
// open, 1 for chosen and 2 for drawn.
struct DragonState {
    std::map<int, SC_BD_HERO_ULTIMATE_INFO> grandPrizes;
};

// After board 3 the round jumps to 9999 and stays there. Prizes are open up to the current round,
// so this also opens those meant for any round between.
constexpr int kLastBoard = 9999, kBoardsBeforeLast = 3;

/// All cards of a board show what it holds until the grand prize is chosen. The last one stands for that.
void layBoard(Dragon& info) {
    // Positions count from 1 and serve as ids: 8 goods give cards 1 to 8, and a ninth card has a
    // position but no goods. That makes one card for each good and one for the grand prize.
    info.cardList.clear();
    int pos = 0;
    for (const ItemCount& good : info.itemList) {
        ++pos;
        info.cardList.push_back({.pos = pos, .id = pos, .tid = good.tid, .num = good.num});
    }
    info.cardList.push_back({.pos = pos + 1});
}

/// What still lies face down, without the grand prize.
ItemCounts hiddenGoods(const Dragon& info) {
    // Each open card strikes out one equal entry, not all of them, so repeated goods are counted
    // rightly: A, A, B with one A open leaves A, B.
    ItemCounts hidden = info.itemList;
    for (const BlackDragonCard& card : info.cardList)
        if (card.state == 1)
            eraseFirstIf(hidden, [&](const ItemCount& good) { return good == ItemCount{card.tid, card.num}; });
    return hidden;
}

void chooseGrandPrize(Session& session, const CS_BD_HERO_CHOOSE& request) {
    Dragon* info = findDrawInfo<Dragon>(session, request.activityId);
    auto* list = findValue(session.state<DragonState>().grandPrizes, request.activityId);
    if (!info || !list || info->isDraw) return;
    BlackDragonGrandPrize* prize = findBy(list->awardList, &BlackDragonGrandPrize::ultimate_id, request.ultimateId);
    // Refuses a prize already drawn or one of a later round.
    if (!prize || prize->state == 2 || prize->round > list->cur_round) return;
    // Keeps at most one prize in the chosen state. Drawn ones hold state 2 and are not touched.
    for (BlackDragonGrandPrize& other : list->awardList)
        if (other.state == 1) other.state = 0;
    prize->state = 1;
    // The first choice on a board wipes the goods off the cards and keeps their positions, which
    // turns them face down. A later change of mind must skip this, or cards already opened would
    // close again.
    if (info->chooseId == 0)
        for (BlackDragonCard& card : info->cardList) card = {.pos = card.pos};
    info->chooseId = prize->ultimate_id;
    info->chooseTid = prize->tid;
    info->chooseNum = prize->num;
    session.send(SC_BD_HERO_CHOOSE{request.activityId, prize->ultimate_id, prize->tid, prize->num});
}

void answerDragon(Session& session, Dragon& info, const CS_BD_HERO_DRAW& request, const std::vector<int>& places) {
    constexpr int kCardsBeforeGrand = 3;
    // Counted before this card is turned: with three open, this one is the fourth and brings the
    // grand prize. Cards turned after it go back to the ordinary goods that remain.
    const auto turned = std::ranges::count(info.cardList, 1, &BlackDragonCard::state);
    const ItemCounts hidden = hiddenGoods(info);
    const bool isGrand = turned == kCardsBeforeGrand;
    const ItemCount won = isGrand ? ItemCount{info.chooseTid, info.chooseNum}
                                  : hidden.at(static_cast<std::size_t>(places.front()) % hidden.size());
    if (isGrand) {
        // Closes the choice for this board and lets nextBoard go on. State 2 below keeps the prize
        // from being chosen on later boards.
        info.isDraw = true;
        auto& list = session.state<DragonState>().grandPrizes.at(info.activityId).awardList;
        findBy(list, &BlackDragonGrandPrize::ultimate_id, info.chooseId)->state = 2;
    }
    *findBy(info.cardList, &BlackDragonCard::pos, request.pos) = {request.pos, 1, request.pos, won.tid, won.num};
    giveItems(session, {won});
    session.send(SC_BD_HERO_DRAW{info.activityId, request.pos, 1, request.pos, won.tid, won.num, info.isDraw});
}

void nextBoard(Session& session, const CS_BD_HERO_NEXT_ROUND& request) {
    Dragon* info = findDrawInfo<Dragon>(session, request.activityId);
    if (!info || !info->isDraw || info->round == kLastBoard) return;
    // Round 2 leads to 3, and 3 to 9999. The round in the grand prize list has to follow, because
    // chooseGrandPrize checks against that one.
    info->round = info->round == kBoardsBeforeLast ? kLastBoard : info->round + 1;
    session.state<DragonState>().grandPrizes.at(request.activityId).cur_round = info->round;
    // With no prize chosen, draws come to 0 until the next choice, which then wipes the fresh
    // board.
    info->chooseId = 0;
    info->chooseTid = {};
    info->chooseNum = 0;
    info->isDraw = false;
    layBoard(*info);
    session.send(*info);
}

void tellDragonPrizes(Session& session, const CS_BD_HERO_AWARD_DETAIL& request) {
    const Dragon* info = findDrawInfo<Dragon>(session, request.activityId);
    if (!info) return;
    const ItemCounts hidden = hiddenGoods(*info);
    SC_BD_HERO_AWARD_DETAIL detail{.activityId = request.activityId};
    for (const ItemCount& good : info->itemList) {
        const auto isSame = [&](const BlackDragonPrize& prize) {
            return prize.tid == good.tid && prize.num == good.num;
        };
        // Equal goods share one row: A twice with one of them drawn gives a single row with 1 left
        // of 2.
        if (findIf(detail.awardList, isSame)) continue;
        detail.awardList.push_back({good.tid, good.num, static_cast<int>(std::ranges::count(hidden, good)),
                                    static_cast<int>(std::ranges::count(info->itemList, good))});
    }
    session.send(detail);
}

void serveDragon(Script& script) {
    giveAtFirst<Dragon>(script, 89002, 20);
    script.amend<Dragon>([](Session&, Dragon& info) {
        // An info that already brings cards keeps them.
        if (info.cardList.empty()) layBoard(info);
    });
    keepEach(script, &SC_BD_HERO_ULTIMATE_INFO::activityId, &DragonState::grandPrizes);
    serveDraws<CS_BD_HERO_DRAW, Dragon>(
        script, {.cost = [](Session&, const Dragon& info, const CS_BD_HERO_DRAW&) -> ItemCounts {
                     return {{info.costTid, info.costNum}};
                 },
                 .times =
                     [](Session&, const Dragon& info, const CS_BD_HERO_DRAW& request) {
                         const auto* card = findBy(info.cardList, &BlackDragonCard::pos, request.pos);
                         // One draw for a face-down card once a grand prize is chosen, otherwise
                         // none. answerDragon relies on this, as it writes to the card at that
                         // position without checking that it exists.
                         return info.chooseId != 0 && card && card->state == 0 ? 1 : 0;
                     },
                 .order = {6, 13, 2, 20, 9, 0},
                 .answer = &answerDragon});
    script.on<CS_BD_HERO_CHOOSE>(chooseGrandPrize);
    script.on<CS_BD_HERO_NEXT_ROUND>(nextBoard);
    script.on<CS_BD_HERO_AWARD_DETAIL>(tellDragonPrizes);
}

// The Taotie. Its board is renewed once the special prize is gone.

using Taotie = SC_TAOTIE_DRAW_PANEL;

void renew(Taotie& info) {
    for (TaotieProbePrize& prize : info.showData) prize.state = 0;
}

void answerTaotie(Session& session, Taotie& info, const CS_TAOTIE_DRAW_ONE&, const std::vector<int>& places) {
    SC_TAOTIE_DRAW_ONE_RESULT result;
    for (const int place : places) {
        // The free prizes are picked again on each pass, so that a batch can't draw one twice.
        TaotieProbePrize& prize =
            nextOf(pick(info.showData, [](const TaotieProbePrize& each) { return each.state == 0; }), place);
        prize.state = 1;
        result.ids.push_back(prize.showId);
        result.isReset = result.isReset || prize.isSpecial;
        giveItems(session, {{prize.tid, prize.num}});
    }
    session.send(result);
    // The board is renewed after the whole batch and its reply. Renewing as soon as the special
    // prize fell would let later draws of the batch repeat a prize.
    if (result.isReset) renew(info);
}

void resetTaotie(Session& session, const CS_TAOTIE_DRAW_RESET& request) {
    Taotie* info = findDrawInfo<Taotie>(session, request.activityId);
    // Only resets the player asks for count towards the limit; renewals through the special prize
    // do not.
    const bool isAllowed = info && info->times < info->limitTimes;
    session.send(SC_TAOTIE_DRAW_RESET_RETURN{.result = isAllowed ? 1 : 0});
    if (!isAllowed) return;
    ++info->times;
    renew(*info);
    session.send(*info);
}

void serveTaotie(Script& script) {
    giveAtFirst<Taotie>(script, 89003, 12);
    serveDraws<CS_TAOTIE_DRAW_ONE, Taotie>(
        script, {.cost = [](Session&, const Taotie& info, const CS_TAOTIE_DRAW_ONE& request) -> ItemCounts {
                     return {{info.costTid, info.costNum * request.times}};
                 },
                 .times =
                     [](Session&, const Taotie& info, const CS_TAOTIE_DRAW_ONE& request) {
                         const auto left = std::ranges::count(info.showData, 0, &TaotieProbePrize::state);
                         // Asking for more than is left gives no draws at all, not a smaller
                         // batch: 5 asked with 3 left comes to 0. This also keeps the pick in
                         // answerTaotie from running empty.
                         return request.times <= left ? request.times : 0;
                     },
                 .order = {5, 11, 2, 7, 0, 9},
                 .answer = &answerTaotie});
    script.on<CS_TAOTIE_DRAW_RESET>(resetTaotie);
}

// The wish treasure.

using Wishes = SC_WISH_TREASURE_INFO;

void chooseWishes(Session& session, const CS_WISH_TREASURE_CHOOSE& request) {
    Wishes* info = findDrawInfo<Wishes>(session, request.activityId);
    if (!info) return;
    info->isChoose = 1;
    // The request replaces the whole choice, so an item whose id is not in it loses its mark.
    for (WishTreasureItem& item : info->itemList) item.choose = contains(request.itemIds, item.id);
    session.send(*info);
}

int drawsOf(const CS_WISH_TREASURE_DRAW& request) {
    // Calls the overload for the draw type, not itself. Cost and number of draws both come from
    // here, so they stay equal.
    return drawsOf(request.drawType);
}

void answerWishes(Session& session, Wishes& info, const CS_WISH_TREASURE_DRAW&, const std::vector<int>& places) {
    SC_WISH_TREASURE_DRAW drawn{.activityId = info.activityId};
    // Picked once, since a draw doesn't use up a wish. With two wished items, places 4, 1, 6 give
    // the first, the second and the first again.
    const auto wished = pick(info.itemList, &WishTreasureItem::choose);
    for (const int place : places) {
        const WishTreasureItem& item = nextOf(wished, place);
        drawn.idList.push_back(item.id);
        giveItems(session, {{item.tid, item.num}});
        // Each draw adds a point, even after the goal is met. The state moves only from NotGet to
        // CanGet, so a claimed best prize is not opened a second time.
        if (++info.accIntegral >= info.totalIntegral && info.state == ITEM_AWARD_STATE::NotGet)
            info.state = ITEM_AWARD_STATE::CanGet;
    }
    session.send(drawn);
}

bool claimBest(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Wishes* info = findDrawInfo<Wishes>(session, request.activityId);
    // False leaves the request to the other activities that share it. A claim that is refused
    // still returns true, because the activity is one of these.
    if (!info) return false;
    if (!takeAward(info)) return true;
    session.send(*info);
    payAward(session, info->bestList);
    return true;
}

void serveWishes(Script& script) {
    giveAtFirst<Wishes>(script, 89004, 13);
    serveDraws<CS_WISH_TREASURE_DRAW, Wishes>(
        script, {.cost = [](Session&, const Wishes& info, const CS_WISH_TREASURE_DRAW& request) -> ItemCounts {
                     return {{info.costTid, drawsOf(request)}};
                 },
                 .times = [](Session&, const Wishes& info,
                             const CS_WISH_TREASURE_DRAW& request) { return info.isChoose ? drawsOf(request) : 0; },
                 .order = {4, 1, 6, 3, 0, 7, 2, 5},
                 .answer = &answerWishes});
    script.on<CS_WISH_TREASURE_CHOOSE>(chooseWishes);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimBest);
}

}  // namespace

void registerActivityPick(Script& script) {
    serveSoldiers(script);
    serveDragon(script);
    serveTaotie(script);
    serveWishes(script);
}

}  // namespace standin
