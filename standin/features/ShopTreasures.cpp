/*
 * Serves three kinds of trade: an elf shop whose goods sell once until refreshed, two sorts of
 * treasure wheel paid with keys, and exchanges by recipe. The shop and the wheels live in
 * TreasureState, which handlers change before they answer with its new contents; exchanges keep
 * nothing. The heartbeat announces free refreshes that have come back, and a new day clears the
 * count of paid elf refreshes.
 */
#include "base/Error.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/global/Currencies.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/elf/ElfShopProtocol.h"
#include "package/shop/treasure/LuckyTreasureProtocol.h"
#include "package/vip/VIPTables.h"
#include "package/vip/model/VIPDefine.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"

// The elf shop, the wheels of the lucky treasure, and exchanges by recipe.

namespace standin {
namespace {

constexpr int kRefused = 2;

// What the client's system parameters say.
constexpr Amount kElfRefreshPrice = 20;
constexpr std::int64_t kFreeElfRefresh = 7200, kFreeRing = 21600;

// A single draw costs one key. Many draws are bought together for keysForMany, and ringPrice is
// what a refill costs in diamonds.
struct Wheel {
    int key = 0;
    Amount keysForMany = 0;
    int manyDraws = 0;
    Amount ringPrice = 0;
};

constexpr Wheel wheelOf(LuckyTreasure type) {
    // An advanced wheel takes 10 keys of item 37002 for 10 draws, the other 12 of item 37001 for
    // 15. A refill costs 100 or 50 diamonds.
    return type == LuckyTreasure::Advanced ? Wheel{37002, 10, 10, 100} : Wheel{37001, 12, 15, 50};
}

// The draw counter is shared by the wheels, so turning one also moves the place at which the other
// goes on.
struct TreasureState {
    SC_ELF_SHOP_PANEL elf;
    SC_SEND_TREASURE_INFO wheels;
    int draws = 0;
};

void buyFromElf(Session& session, const CS_ELF_BUY& request) {
    ElfVo* item = findBy(session.state<TreasureState>().elf.list, &ElfVo::id, request.goodsId);
    // The cost is tried last, so nothing is taken for goods that are unknown or cannot be bought.
    if (!item || !item->getCanBuy() || !takeCost(session, {{currencyOf(item->pay_type).tid, item->price}}))
        return session.send(SC_ELF_BUY{request.goodsId, kRefused});
    item->state = ElfVo::kBought;
    session.send(SC_ELF_BUY{request.goodsId, kSuccess});
    payAward(session, {{item->item_tid, item->num}});
}

// The number of paid refreshes allowed in a day, by VIP level. The parameter is divided by 10000,
// so 50000 allows five; a level without the privilege allows none. The row is used without a test,
// so the table needs one for each level that a player can have.
int paidElfRefreshes(Session& session) {
    const auto level = static_cast<int>(Player(session).get(AttributeDefine::KING_VIP_LEVEL));
    const VIPCfg* row = findRow<ConfigManager::getVIPCfg>(level);
    const auto* privilege = findBy(row->auth_list, &VIPPrivilegeCfg::auth_type, VIPDefine::VIP_PRIVILEGE_4);
    return privilege ? static_cast<int>(privilege->param / 10000) : 0;
}

// The result tells the heartbeat whether the client needs new counts.
bool recoverElf(Session& session) {
    SC_ELF_SHOP_PANEL& elf = session.state<TreasureState>().elf;
    return recover(session.now(), elf.freeCount, elf.leftTime, kFreeElfRefresh, elf.freeMax);
}

void sendElfRefreshes(Session& session) {
    const SC_ELF_SHOP_PANEL& elf = session.state<TreasureState>().elf;
    session.send(SC_UPDATE_ELF_INFO{elf.freeCount, elf.leftTime, elf.refreshCount, elf.freeMax});
}

/// There are no others to bring in, so the same goods change places.
void refreshElf(Session& session) {
    SC_ELF_SHOP_PANEL& elf = session.state<TreasureState>().elf;
    // A free refresh is used before a paid one, and only a paid one raises refreshCount.
    if (elf.freeCount > 0) {
        --elf.freeCount;
        recoverElf(session);
    } else {
        const bool isAllowed = elf.refreshCount < paidElfRefreshes(session);
        if (!isAllowed || !takeCost(session, {{kDiamondTid, kElfRefreshPrice}})) return;
        ++elf.refreshCount;
    }
    for (ElfVo& item : elf.list) {
        // Ids double as places from 1 up to the number of goods: of six, 1 becomes 2 and 6 becomes
        // 1. Since buyFromElf searches by id, a purchase after this means the goods in their new
        // places, so the list is sent at once.
        item.id = item.id % static_cast<int>(elf.list.size()) + 1;
        item.state = ElfVo::kOnSale;
    }
    sendElfRefreshes(session);
    session.send(SC_ELF_REFRESH{elf.list});
}

/// Those that are paid for.
void renewElfRefreshes(Session& session) {
    // Free refreshes are not touched here, as they come back with time through recoverElf.
    session.state<TreasureState>().elf.refreshCount = 0;
    sendElfRefreshes(session);
}

LuckyTreasureVo* findWheel(Session& session, LuckyTreasure type) {
    return findBy(session.state<TreasureState>().wheels.list, &LuckyTreasureVo::type, type);
}

// The awards move on by one place, the last to the first, and can be marked as drawn anew. The ids
// must run from 1 to the size of the list, because nextAward looks them up by place.
void renewRing(LuckyTreasureVo& wheel) {
    for (ServerRingAward& award : wheel.treasure_list) {
        award.id = award.id % static_cast<int>(wheel.treasure_list.size()) + 1;
        award.state = 0;
    }
}

/// Where chance would decide, every third award comes in turn.
ServerRingAward& nextAward(Session& session, LuckyTreasureVo& wheel) {
    constexpr int kStride = 3;
    const auto count = static_cast<int>(wheel.treasure_list.size());
    // With eight awards the places are 4, 7, 2, 5, 8, 3, 6, 1, so all come up once before the
    // first returns. That holds only while the number of awards is not divisible by three. The
    // counter is raised first, so a fresh state starts at place 4.
    const int place = (++session.state<TreasureState>().draws * kStride) % count + 1;
    return *findBy(wheel.treasure_list, &ServerRingAward::id, place);
}

void turnWheel(Session& session, const CS_EXTRACT_TREASURE& request) {
    const Wheel rules = wheelOf(request.type);
    const bool isMany = request.drawMode == LuckyDraw::Many;
    LuckyTreasureVo* wheel = findWheel(session, request.type);
    if (!wheel || !takeCost(session, {{rules.key, isMany ? rules.keysForMany : 1}}))
        return session.send(SC_EXTRACT_TREASURE{.result = kRefused, .type = request.type});

    SC_EXTRACT_TREASURE answer{.result = kSuccess, .type = request.type, .drawMode = request.drawMode};
    const int draws = isMany ? rules.manyDraws : 1;
    for (int draw = 0; draw < draws; ++draw) {
        ServerRingAward& award = nextAward(session, *wheel);
        // The answer names just one place on the ring, that of the first draw; the other awards
        // appear only in the item list.
        if (draw == 0) answer.index = award.id;
        award.state = 1;
        answer.item_list.push_back({award.tid, award.num});
    }
    // Looked at after all the draws, so that the ids do not shift between them. It also precedes
    // the copy into the answer, which thus shows the renewed ring when the last award has been
    // drawn.
    if (std::ranges::all_of(wheel->treasure_list, &ServerRingAward::state)) renewRing(*wheel);
    // Ten luck for a draw: the 15 draws of the ordinary wheel bring 150 at once.
    wheel->luck += 10 * draws;
    const ItemCfg* first = findRow<ConfigManager::getItemConfig>(answer.item_list.front().tid);
    // At least one draw is made, so there is a first item. It alone goes into the record, ahead of
    // older entries, even when many were drawn.
    wheel->record_list.insert(wheel->record_list.begin(), {Player(session).name(), first->name});

    giveItems(session, answer.item_list);
    answer.luck = wheel->luck;
    answer.treasure_list = wheel->treasure_list;
    session.send(answer);
    session.send(SC_UPDATE_RECORD_INFO{wheel->type, wheel->record_list});
}

void refillWheel(Session& session, const CS_REFRESH_TREASURE& request) {
    LuckyTreasureVo* wheel = findWheel(session, request.type);
    if (!wheel) return;
    // Zero means that a free refill is ready, and using it starts the next wait. During the wait a
    // refill costs diamonds and leaves the waiting time as it is.
    if (wheel->free_time == 0)
        wheel->free_time = session.now() + kFreeRing;
    else if (!takeCost(session, {{kDiamondTid, wheelOf(request.type).ringPrice}}))
        return;
    renewRing(*wheel);
    session.send(SC_REFRESH_TREASURE{wheel->type, wheel->free_time, wheel->treasure_list});
}

void renewFreeOnes(Session& session) {
    if (recoverElf(session)) sendElfRefreshes(session);
    for (LuckyTreasureVo& wheel : session.state<TreasureState>().wheels.list)
        if (isDue(session.now(), wheel.free_time)) session.send(SC_UPDATE_FREE_TIME{wheel.type, wheel.free_time});
}

void claimLuck(Session& session, const CS_GET_LUCK_AWARD& request) {
    LuckyTreasureVo* wheel = findWheel(session, request.type);
    auto* award = wheel ? findBy(wheel->luck_list, &ServerLuckAward::luck_value, request.luckValue) : nullptr;
    // The exchange stands last, so an award is marked as claimed only when the luck suffices. It
    // yields the old state, which makes a second claim fail. Luck is a threshold and is not spent.
    if (!award || award->luck_value > wheel->luck || std::exchange(award->state, 1) != 0) return;
    session.send(SC_GET_LUCK_AWARD{wheel->type, wheel->luck, wheel->luck_list});
    payAward(session, {{award->tid, award->num}});
}

void exchange(Session& session, const CS_EXCHANGE& request) {
    const ExchangeCfg* recipe = findRow<ConfigManager::getExchangeConfig>(request.exchangeId);
    // Need and target are multiplied by the same count, so a count below one is turned away before
    // it reaches either.
    if (!recipe || request.count <= 0) return;
    if (takeCost(session, timesOf(recipe->need_item, request.count)))
        payAward(session, timesOf(recipe->target_item, request.count));
}

}  // namespace

void registerShopTreasures(Script& script) {
    keep(script, &TreasureState::elf);
    // Other players start without luck and with their luck awards unclaimed, while the rings stay
    // as the data has them.
    script.amend<SC_SEND_TREASURE_INFO>([](Session& session, SC_SEND_TREASURE_INFO& wheels) {
        if (session.account().kind == AccountKind::Veteran) return;
        for (LuckyTreasureVo& wheel : wheels.list) {
            wheel.luck = 0;
            for (ServerLuckAward& award : wheel.luck_list) award.state = 0;
        }
    });
    keep(script, &TreasureState::wheels);
    script.onHeartbeat(renewFreeOnes);
    onNewDay<&renewElfRefreshes>(script);
    script.on<CS_ELF_BUY>(buyFromElf);
    script.on<CS_ELF_REFRESH>([](Session& session, const auto&) { refreshElf(session); });
    script.on<CS_EXTRACT_TREASURE>(turnWheel);
    script.on<CS_REFRESH_TREASURE>(refillWheel);
    script.on<CS_GET_LUCK_AWARD>(claimLuck);
    script.on<CS_EXCHANGE>(exchange);
}

}  // namespace standin
