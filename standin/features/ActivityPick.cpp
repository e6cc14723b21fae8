#include "package/activity/ActivityProtocol.h"
#include "package/activity/pick/ActivityPickProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Draws.h"

// The boards of prizes and of cards, on which the player picks what to draw for.

namespace standin {
namespace {

template <class T>
T& nextOf(const std::vector<T*>& rest, int place) {
    return *rest.at(static_cast<std::size_t>(place) % rest.size());
}

/// Pointers to those that pass.
template <class T, class Test>
std::vector<T*> pick(std::vector<T>& list, Test test) {
    std::vector<T*> picked;
    for (T& entry : list)
        if (std::invoke(test, entry)) picked.push_back(&entry);
    return picked;
}

// The soldiers' treasure. Every fourth draw of a board brings the grand prize, and the first reset is free.

using Soldiers = SC_WISH_DRAW_PANEL;

WishDrawCell* findGrandPrize(Soldiers& info) {
    return info.selectWish == 0 ? nullptr : findBy(info.awardList, &WishDrawCell::id, info.selectWish);
}

void answerSoldiers(Session& session, Soldiers& info, const CS_WISH_DRAW_ONE&, const std::vector<int>& places) {
    constexpr int kGrandDraw = 4;
    SC_WISH_DRAW_ONE_RESULT result{.activityId = info.activityId};
    ItemCounts won;
    for (const int place : places) {
        const auto rest =
            pick(info.awardList, [](const WishDrawCell& cell) { return !cell.isSpecial && cell.state == 0; });
        const bool isGrand = ++info.hadDrawTimes == kGrandDraw || rest.empty();
        WishDrawCell& cell = isGrand ? *findGrandPrize(info) : nextOf(rest, place);
        cell.state = 1;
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
    if (!cell || cell->leftTimes <= 0 || (last && last->state == 1)) return;
    info->selectWish = request.cellId;
    session.send(*info);
}

void resetSoldiers(Session& session, const CS_WISH_DRWA_RESET& request) {
    Soldiers* info = findDrawInfo<Soldiers>(session, request.activityId);
    const bool isAllowed =
        info && info->resetTimes < info->limitResetTimes && takeCost(session, {{kDiamondTid, info->resetCost}});
    session.send(SC_WISH_DRWA_RESET_RETURN{request.activityId, isAllowed ? 1 : 0});
    if (!isAllowed) return;
    ++info->resetTimes;
    info->resetCost = 100;
    info->selectWish = info->hadDrawTimes = 0;
    for (WishDrawCell& cell : info->awardList) cell.state = 0;
    session.send(*info);
}

void serveSoldiers(Script& script) {
    giveAtFirst<Soldiers>(script, 89001, 12);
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

struct DragonState {
    std::map<int, SC_BD_HERO_ULTIMATE_INFO> grandPrizes;
};

constexpr int kLastBoard = 9999, kBoardsBeforeLast = 3;

/// All cards of a board show what it holds until the grand prize is chosen. The last one stands for that.
void layBoard(Dragon& info) {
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
    if (!prize || prize->state == 2 || prize->round > list->cur_round) return;
    for (BlackDragonGrandPrize& other : list->awardList)
        if (other.state == 1) other.state = 0;
    prize->state = 1;
    if (info->chooseId == 0)
        for (BlackDragonCard& card : info->cardList) card = {.pos = card.pos};
    info->chooseId = prize->ultimate_id;
    info->chooseTid = prize->tid;
    info->chooseNum = prize->num;
    session.send(SC_BD_HERO_CHOOSE{request.activityId, prize->ultimate_id, prize->tid, prize->num});
}

void answerDragon(Session& session, Dragon& info, const CS_BD_HERO_DRAW& request, const std::vector<int>& places) {
    constexpr int kCardsBeforeGrand = 3;
    const auto turned = std::ranges::count(info.cardList, 1, &BlackDragonCard::state);
    const ItemCounts hidden = hiddenGoods(info);
    const bool isGrand = turned == kCardsBeforeGrand;
    const ItemCount won = isGrand ? ItemCount{info.chooseTid, info.chooseNum}
                                  : hidden.at(static_cast<std::size_t>(places.front()) % hidden.size());
    if (isGrand) {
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
    info->round = info->round == kBoardsBeforeLast ? kLastBoard : info->round + 1;
    session.state<DragonState>().grandPrizes.at(request.activityId).cur_round = info->round;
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
        if (findIf(detail.awardList, isSame)) continue;
        detail.awardList.push_back({good.tid, good.num, static_cast<int>(std::ranges::count(hidden, good)),
                                    static_cast<int>(std::ranges::count(info->itemList, good))});
    }
    session.send(detail);
}

void serveDragon(Script& script) {
    giveAtFirst<Dragon>(script, 89002, 20);
    script.amend<Dragon>([](Session&, Dragon& info) {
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
    SC_TAOTIE_DRAW_ONE_RESULT result{.activityId = info.activityId};
    for (const int place : places) {
        TaotieProbePrize& prize =
            nextOf(pick(info.showData, [](const TaotieProbePrize& each) { return each.state == 0; }), place);
        prize.state = 1;
        result.ids.push_back(prize.showId);
        result.isReset = result.isReset || prize.isSpecial;
        giveItems(session, {{prize.tid, prize.num}});
    }
    session.send(result);
    if (result.isReset) renew(info);
}

void resetTaotie(Session& session, const CS_TAOTIE_DRAW_RESET& request) {
    Taotie* info = findDrawInfo<Taotie>(session, request.activityId);
    const bool isAllowed = info && info->times < info->limitTimes;
    session.send(SC_TAOTIE_DRAW_RESET_RETURN{request.activityId, isAllowed ? 1 : 0});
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
    for (WishTreasureItem& item : info->itemList) item.choose = contains(request.itemIds, item.id);
    session.send(*info);
}

int timesOf(const CS_WISH_TREASURE_DRAW& request) {
    return request.drawType == DrawKind::One ? 1 : 10;
}

void answerWishes(Session& session, Wishes& info, const CS_WISH_TREASURE_DRAW&, const std::vector<int>& places) {
    SC_WISH_TREASURE_DRAW drawn{.activityId = info.activityId};
    const auto wished = pick(info.itemList, &WishTreasureItem::choose);
    for (const int place : places) {
        const WishTreasureItem& item = nextOf(wished, place);
        drawn.idList.push_back(item.id);
        giveItems(session, {{item.tid, item.num}});
        if (++info.accIntegral >= info.totalIntegral && info.state == ITEM_AWARD_STATE::NotGet)
            info.state = ITEM_AWARD_STATE::CanGet;
    }
    session.send(drawn);
}

bool claimBest(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Wishes* info = findDrawInfo<Wishes>(session, request.activityId);
    if (!info) return false;
    if (info->state != ITEM_AWARD_STATE::CanGet) return true;
    info->state = ITEM_AWARD_STATE::Got;
    session.send(*info);
    payAward(session, info->bestList);
    return true;
}

void serveWishes(Script& script) {
    giveAtFirst<Wishes>(script, 89004, 13);
    serveDraws<CS_WISH_TREASURE_DRAW, Wishes>(
        script, {.cost = [](Session&, const Wishes& info, const CS_WISH_TREASURE_DRAW& request) -> ItemCounts {
                     return {{info.costTid, timesOf(request)}};
                 },
                 .times = [](Session&, const Wishes& info,
                             const CS_WISH_TREASURE_DRAW& request) { return info.isChoose ? timesOf(request) : 0; },
                 .order = {4, 1, 6, 3, 0, 7, 2, 5},
                 .answer = &answerWishes});
    script.on<CS_WISH_TREASURE_CHOOSE>(chooseWishes);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimBest);
}

// The New Year's cards: a pair pays its prize, and three of a kind pay more.

using Chess = SC_YUNYING_TWICE;

void cover(Chess& info) {
    for (PrizeCard& card : info.cardList) card = {};
}

void answerChess(Session& session, Chess& info, const CS_YUNYING_TWICE_DRAW& request, const std::vector<int>& places) {
    const PrizeCard prize = info.previewList.at(static_cast<std::size_t>(places.front()));
    const auto alike = pick(info.cardList, [&](const PrizeCard& card) { return card.tid && card.id == prize.id; });
    SC_YUNYING_TWICE_DRAW drawn{.activityId = info.activityId,
                                .remainTimes = --info.times,
                                .pos = request.pos,
                                .cardID = prize.id,
                                .cardTid = prize.tid,
                                .cardNum = prize.num};
    if (!alike.empty()) {
        drawn.awardList.push_back({prize.tid, prize.num});
        drawn.lastPos = static_cast<int>(alike.back() - info.cardList.data()) + 1;
    }
    if (alike.size() == 2) appendAll(drawn.awardList, ItemCounts{{kDiamondTid, 50}, {kCoinTid, 20000}});
    info.cardList.at(static_cast<std::size_t>(request.pos) - 1) = prize;
    giveItems(session, drawn.awardList);
    session.send(drawn);
    if (!findBy(info.cardList, &PrizeCard::tid, 0)) cover(info);
}

void refreshChess(Session& session, const CS_YUNYING_TWICE_REFRESH& request) {
    Chess* info = findDrawInfo<Chess>(session, request.activityId);
    if (!info || info->refreshTimes <= 0 || !takeCost(session, {{kDiamondTid, info->refreshCost}})) return;
    --info->refreshTimes;
    cover(*info);
    session.send(SC_YUNYING_TWICE_REFRESH{request.activityId, info->refreshTimes});
}

/// Each task also brings two draws.
bool addDraws(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Chess* info = findDrawInfo<Chess>(session, request.activityId);
    const ActivityProgressVo* task = info ? findGoal(session, request.activityId, request.itemId) : nullptr;
    if (!task || task->state != ITEM_AWARD_STATE::CanGet) return false;
    info->times += 2;
    session.send(SC_YUNYING_TWICE_TIMES_UPDATE{request.activityId, info->times});
    return false;
}

/// Those in progress become easier, once.
bool exchangeTasks(Session& session, const CS_ACTIVITY_YUNYING_TASK_REFRESH& request) {
    ActivityGoals* tasks = findGoals(session, request.activityId);
    if (!tasks) return false;
    for (ActivityProgressVo& task : *tasks)
        if (task.state == ITEM_AWARD_STATE::NotGet) task.max_progress = task.cur_progress + 1;
    session.send(SC_ACTIVITY_YUNYING_PROGRESS_INFO{request.activityId, 0, *tasks, 1});
    return true;
}

void serveChess(Script& script) {
    serveDraws<CS_YUNYING_TWICE_DRAW, Chess>(
        script, {.cost = [](Session&, const Chess&, const CS_YUNYING_TWICE_DRAW&) { return ItemCounts(); },
                 .times =
                     [](Session&, const Chess& info, const CS_YUNYING_TWICE_DRAW& request) {
                         const PrizeCard* card = tryAt(info.cardList, request.pos - 1);
                         return info.times > 0 && card && !card->tid ? 1 : 0;
                     },
                 .order = {0, 1, 0, 2, 1, 0, 3, 2, 3, 4, 5, 4},
                 .answer = &answerChess});
    script.on<CS_YUNYING_TWICE_REFRESH>(refreshChess);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(addDraws);
    script.tryOn<CS_ACTIVITY_YUNYING_TASK_REFRESH>(exchangeTasks);
}

// The spring cards. Every board hides the same ones.

using Spring = SC_SEND_SPRING_PLACE_INFO;

struct SpringState {
    std::map<int, SC_CFG_SPRING_PLACE_BACK> combinations;
    /// On the present board, by their places from 0.
    std::set<int> achieved;
};

constexpr int kHidden[] = {1, 1, 1, 2, 3, 2, 3, 1, 2};

void renew(Session& session, Spring& info) {
    for (SpringPlaceCard& card : info.cardList) card = {.index = card.index};
    info.playFlag = 1;
    session.state<SpringState>().achieved.clear();
}

/// Pays each combination that a line has made for the first time.
void payLines(Session& session, const Spring& info) {
    constexpr std::size_t kLineCards = 3, kAwards = 2;
    constexpr int kLines[][kLineCards] = {{0, 1, 2}, {3, 4, 5}, {6, 7, 8}, {0, 3, 6},
                                          {1, 4, 7}, {2, 5, 8}, {0, 4, 8}, {2, 4, 6}};
    SpringState& state = session.state<SpringState>();
    const SC_CFG_SPRING_PLACE_BACK& table = state.combinations.at(info.activityId);
    for (const auto& line : kLines) {
        std::vector<int> cards;
        for (const int place : line) cards.push_back(info.cardList.at(static_cast<std::size_t>(place)).cardName);
        std::ranges::sort(cards);
        for (std::size_t i = 0; i < table.comID.size(); ++i) {
            if (!std::equal(cards.begin(), cards.end(), &table.cards.at(i * kLineCards))) continue;
            if (!state.achieved.insert(static_cast<int>(i)).second) continue;
            giveItems(session, {table.awards.at(i * kAwards), table.awards.at(i * kAwards + 1)});
        }
    }
}

int timesInSpring(Session&, const Spring& info, const CS_SPRING_PLACE_DRAW& request) {
    if (request.mode == SpringPlaceDraw::All)
        return static_cast<int>(std::ranges::count(info.cardList, 0, &SpringPlaceCard::cardFlag));
    const SpringPlaceCard* card = findBy(info.cardList, &SpringPlaceCard::index, request.pos);
    return card && card->cardFlag == 0 ? 1 : 0;
}

void answerSpring(Session& session, Spring& info, const CS_SPRING_PLACE_DRAW& request, const std::vector<int>&) {
    SC_SPRING_PLACE_DRAW drawn{.activityId = info.activityId};
    for (SpringPlaceCard& card : info.cardList) {
        if (card.cardFlag != 0 || (request.mode == SpringPlaceDraw::One && card.index != request.pos)) continue;
        card.cardFlag = 1;
        card.cardName = kHidden[card.index - 1];
        drawn.cardList.push_back(card);
    }
    info.playFlag = 0;
    payLines(session, info);
    session.send(drawn);
    if (!findBy(info.cardList, &SpringPlaceCard::cardFlag, 0)) renew(session, info);
}

void resetSpring(Session& session, const CS_RESET_SPRING_PLACE_DRAW& request) {
    Spring* info = findDrawInfo<Spring>(session, request.activityId);
    if (!info || info->resetTime <= 0 || !takeCost(session, {{info->resetCostTid, info->resetCostNum}})) return;
    --info->resetTime;
    renew(session, *info);
    session.send(*info);
}

void claimSpringTask(Session& session, const CS_GET_SPRING_PLACE_TASK_AWARD& request) {
    ActivityProgressVo* task = findGoal(session, request.activityId, request.taskId);
    if (!task || task->state != ITEM_AWARD_STATE::CanGet) return;
    task->state = ITEM_AWARD_STATE::Got;
    if (Spring* info = findDrawInfo<Spring>(session, request.activityId)) info->redState = 0;
    sendGoals(session, request.activityId);
    payAward(session, countsOf(task->award_list));
}

void serveSpring(Script& script) {
    giveAtFirst<Spring>(script, 89005, 11);
    keepEach(script, &SC_CFG_SPRING_PLACE_BACK::activityId, &SpringState::combinations);
    serveDraws<CS_SPRING_PLACE_DRAW, Spring>(
        script, {.cost = [](Session& session, const Spring& info, const CS_SPRING_PLACE_DRAW& request) -> ItemCounts {
                     return {{info.costTid, timesInSpring(session, info, request)}};
                 },
                 .times = &timesInSpring,
                 .order = {0},
                 .answer = &answerSpring});
    script.on<CS_RESET_SPRING_PLACE_DRAW>(resetSpring);
    script.on<CS_GET_SPRING_PLACE_TASK_AWARD>(claimSpringTask);
}

// The royal dragon's will.

using Will = SC_YUNYING_YLSJ;

int timesOfWill(Session& session, const Will& info, const CS_YUNYING_YLSJ_CARD_AWARD& request) {
    if (request.cardId != 0) {
        const PrizeCard* piece = findBy(info.cardList, &PrizeCard::id, request.cardId);
        return piece && !piece->tid ? 1 : 0;
    }
    const auto covered = static_cast<Amount>(std::ranges::count(info.cardList, ItemTid(), &PrizeCard::tid));
    return static_cast<int>(std::min(heldCount(session, info.costTid), covered));
}

void answerWill(Session& session, Will& info, const CS_YUNYING_YLSJ_CARD_AWARD& request,
                const std::vector<int>& places) {
    const ItemCounts prizes{{kDiamondTid, 50}, {10001, 30}, {11003, 5}, {kCoinTid, 50000}, {10403, 1}};
    ItemCounts won;
    for (const int place : places) {
        PrizeCard* piece = request.cardId == 0 ? findBy(info.cardList, &PrizeCard::tid, 0)
                                               : findBy(info.cardList, &PrizeCard::id, request.cardId);
        won.push_back(prizes.at(static_cast<std::size_t>(place)));
        piece->tid = won.back().tid;
        piece->num = won.back().num;
    }
    payAward(session, won);
}

void claimGrandAward(Session& session, const CS_YUNYING_YLSJ_LAST_AWARD& request) {
    Will* info = findDrawInfo<Will>(session, request.activityId);
    if (!info || info->state != 0 || findBy(info->cardList, &PrizeCard::tid, 0)) return;
    info->state = 1;
    session.send(*info);
    payAward(session, {{140510, 1}});
}

void buyScales(Session& session, const CS_YUNYING_YLSJ_BUY& request) {
    Will* info = findDrawInfo<Will>(session, request.activityId);
    if (!info || info->leftBuyTime <= 0 || !takeCost(session, {{kDiamondTid, info->price}})) return;
    --info->leftBuyTime;
    payAward(session, {{info->costTid, 3}});
    session.send(*info);
}

bool claimWillTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Will* info = findDrawInfo<Will>(session, request.activityId);
    if (!info) return false;
    ActivityProgressVo* task = findBy(info->list, &ActivityProgressVo::id, request.itemId);
    if (!task || task->state != ITEM_AWARD_STATE::CanGet) return true;
    task->state = ITEM_AWARD_STATE::Got;
    payAward(session, countsOf(task->award_list));
    session.send(*info);
    return true;
}

void serveWill(Script& script) {
    giveAtFirst<Will>(script, 89006, 5);
    serveDraws<CS_YUNYING_YLSJ_CARD_AWARD, Will>(
        script,
        {.cost = [](Session& session, const Will& info, const CS_YUNYING_YLSJ_CARD_AWARD& request) -> ItemCounts {
             return {{info.costTid, timesOfWill(session, info, request)}};
         },
         .times = &timesOfWill,
         .order = {0, 1, 2, 3, 4},
         .answer = &answerWill});
    script.on<CS_YUNYING_YLSJ_LAST_AWARD>(claimGrandAward);
    script.on<CS_YUNYING_YLSJ_BUY>(buyScales);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimWillTask);
}

}  // namespace

void registerActivityPick(Script& script) {
    serveSoldiers(script);
    serveDragon(script);
    serveTaotie(script);
    serveWishes(script);
    serveChess(script);
    serveSpring(script);
    serveWill(script);
}

}  // namespace standin
