/*
 * Keeps an account's adventure and answers the requests about it: a floor of cells, the heroes who
 * fight on it, blessings, shops and awards. The state lives in the session and is filled by
 * adventureOf at the first look, so code that may come first has to ask through that call. A fight
 * runs from planFight, which builds both sides from the stored hp, to finishFight, which writes
 * the losses back and, after a victory, completes the cell, opens its neighbours and counts the
 * kill. A completed boss cell lets enterNext lay another floor for the same heroes, until a
 * heartbeat past resetTime starts a new round.
 */
#include "standin/features/Adventure.h"

#include "package/props/ItemLists.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"
#include "standin/features/Task.h"
#include "standin/features/Times.h"

// The floors of the adventure, and the heroes who carry their wounds over them.

namespace standin {
namespace {

using namespace AdventureDefine;

// The first floor must not be 0, because adventureOf takes floor 0 for an adventure that has not
// begun.
constexpr int kFirstFloor = 10, kFirstKills = 3;
constexpr std::int64_t kRound = 2 * kDay;
constexpr int kKey = 10152, kRune = 10450, kStone = 72001;
constexpr int kDefenceRate = 119;
/// In hundredths, of a hero who has won a fight.
constexpr int kLeftOfWinner = 40;

/// By cell, from the entrance on; each kind comes up.
constexpr EventType kEvents[kGridCount]{
    // Whether a cell is fought over is asked of its id through isFightGrid, not of this table, so
    // moving a Monster entry moves no fight.
    EventType::Coin, EventType::Answer,   EventType::Box,      EventType::Morra, EventType::Monster,
    EventType::Key,  EventType::Shop,     EventType::Dialog,   EventType::Hp,    EventType::Monster,
    EventType::Kill, EventType::Mystery1, EventType::Summon,   EventType::Stone, EventType::Monster,
    EventType::Rune, EventType::Buff,     EventType::Mystery2, EventType::Coin,  EventType::Monster,
    EventType::Box,  EventType::Key,      EventType::None,     EventType::None};

// The floor. Its rows have one cell, then two and three by turns, and one again for the boss.

struct Place {
    // The column counts half cells from the middle line: a row of three has -2, 0 and 2, a row of
    // two has -1 and 1.
    int row = 0, column = 0;
};

// Takes ids from 1 to 24, the sum of the rows; a larger one would run past the end of kRows. Cell
// 5, for example, passes the rows that start at 1 and 2, stops at the one that starts at 4, and
// gets row 2, column 2 * 1 - 2 = 0.
Place placeOf(int gridId) {
    constexpr int kRows[]{1, 2, 3, 2, 3, 2, 3, 2, 3, 2, 1};
    int row = 0, first = 1;
    while (gridId >= first + kRows[row]) first += kRows[row++];
    return {row, 2 * (gridId - first) - (kRows[row] - 1)};
}

// Cells touch only across rows, half a cell to either side. Cell 5 in the middle of its row
// touches 2, 3, 7 and 8, while cell 4 at the edge touches only 2 and 7.
bool areNeighbours(int first, int second) {
    const Place a = placeOf(first), b = placeOf(second);
    return std::abs(a.row - b.row) == 1 && std::abs(a.column - b.column) == 1;
}

// The cell's id also serves as the monster's hero id. The level is the player's at the time the
// floor is laid, so a monster does not grow with the player afterwards.
AdventureHeroInfoVo monsterOf(Session& session, int gridId) {
    constexpr int kBoss = 50401, kGuards[]{50507, 50509, 40510, 40507};
    const bool isBoss = gridId == kBossGrid;
    // The guards stand on every fifth cell: 5 / 5 - 1 gives the first and 20 / 5 - 1 = 3 the last.
    // A fight cell with an id below 5 would index before the array.
    const int tid = isBoss ? kBoss : kGuards[gridId / 5 - 1], level = Player(session).level(), star = isBoss ? 10 : 6;
    const Amount hp = fighter(tid, 0, level, star).hp;
    return {HeroId(std::to_string(gridId)), tid, level, star, powerOf(tid, level, star), hp, hp};
}

// Replaces the cells and nothing else, so enterNext can use it without touching heroes, blessings
// or kills. Pointers and references to old cells are invalid afterwards.
void layFloor(Session& session, Adventure& adventure) {
    adventure.info.grids.clear();
    for (int gridId = 1; gridId <= kGridCount; ++gridId) {
        AdventureGrid& grid = adventure.info.grids.emplace_back(gridId);
        grid.event_type = kEvents[gridId - 1];
        if (!isFightGrid(gridId)) continue;
        grid.monster_info = monsterOf(session, gridId);
        paramOf(grid, EventParamKey::MonsterGroupId) = 46000 + gridId;
    }
    // Only the entrance can be explored at first; openWays unlocks the rest from there.
    adventure.info.grids.front().state = GridState::CanExplore;
}

void begin(Session& session, Adventure& adventure) {
    // Clears what a former round left, including the heroes, the attributes and the count of
    // merchants, so ids of called merchants start from 200 again.
    adventure = {};
    adventure.info = {
        .floor = kFirstFloor,
        .resetTime = session.now() + kRound,
        .killNum = kFirstKills,
        .skipState = SkipState::NotSkip,
        .blessings = {
            {BlessingType::RecoverHp, 2, 3}, {BlessingType::KillGuard, 1, 3}, {BlessingType::SummonMerchant, 2, 3}}};
    for (const auto& [kills, row] : allRows<ConfigManager::getAdventureTargetAwardCfg>())
        adventure.info.targetAwards.push_back({kills, recordsOf(row.awards)});
    adventure.goods = makeGoods(1);
    layFloor(session, adventure);
}

}  // namespace

// The reference points into the cell's list and may dangle once another parameter is added, so use
// it at once and do not keep it over a second call with a new key.
Amount& paramOf(AdventureGrid& grid, EventParamKey key) {
    const int type = static_cast<int>(key);
    TypeValue* param = findBy(grid.event_param_list, &TypeValue::type, type);
    return param ? param->value : grid.event_param_list.emplace_back(type).value;
}

// Id 1 stands for the standing shop and gets the whole sample. Other ids get three goods, chosen
// by the remainder by 4: 200 asks for places 1 to 3, 210 for 3 to 5, 107 for 4 to 6. The remainder
// is at most 3, so the last place asked for is 6, the size of the sample.
std::vector<AdventureGoodsInfoVo> makeGoods(int firstId) {
    const std::vector<AdventureGoodsInfoVo> sample{
        {0, 29905, 5, MoneyType::Coin, 60000},      {0, kStone, 20, MoneyType::Diamond, 80, 8},
        {0, kRune, 10, MoneyType::Diamond, 120, 6}, {0, kKey, 1, MoneyType::Coin, 150000},
        {0, 37001, 1, MoneyType::Diamond, 200, 5},  {0, 10425, 3, MoneyType::GUILD_CONTRIBUTE, 500},
    };
    const int count = firstId == 1 ? 6 : 3, first = firstId % 4;
    std::vector<AdventureGoodsInfoVo> goods = firstId == 1 ? sample : subTable(sample, first + 1, first + count);
    // The ids run on from the first, and buyGoods finds goods by them, so the ranges handed out
    // must not overlap.
    for (AdventureGoodsInfoVo& entry : goods) entry.goods_id = firstId++;
    return goods;
}

Adventure& adventureOf(Session& session) {
    Adventure& adventure = session.state<Adventure>();
    if (adventure.info.floor == 0) begin(session, adventure);
    return adventure;
}

void sendGrid(Session& session, const AdventureGrid& grid) {
    session.send(SC_ADVENTURE_GRID_INFO_UPDATE{{grid}});
}

// Explored cells keep their state, since only those at NotExplore are changed. Neighbours count in
// both directions, so a cell can also open ones nearer the entrance.
void openWays(Session& session, int gridId) {
    SC_ADVENTURE_GRID_INFO_UPDATE opened;
    for (AdventureGrid& grid : adventureOf(session).info.grids) {
        if (grid.state != GridState::NotExplore || !areNeighbours(grid.grid_id, gridId)) continue;
        grid.state = GridState::CanExplore;
        opened.grids.push_back(grid);
    }
    if (!opened.grids.empty()) session.send(opened);
}

// Does not open the ways: after a fight the caller must call openWays itself, while explore has
// already done so for the other cells.
void complete(Session& session, AdventureGrid& grid) {
    grid.state = GridState::Completed;
    sendGrid(session, grid);
}

// Raises only total_num. useBlessing also asks for remain_use_num, so a blessing gained here does
// not lift the limit on uses.
void addBlessing(Session& session, BlessingType type, int count) {
    AdventureBlessingInfoVo& blessing = adventureOf(session).blessing(type);
    blessing.total_num += count;
    session.send(SC_ADVENTURE_BLESSING_INFO_UPDATE{{blessing}});
}

namespace {

void beginAnew(Session& session) {
    // Takes the state directly, as adventureOf would begin a fresh adventure first and the work
    // would be done twice.
    begin(session, session.state<Adventure>());
    session.send(session.state<Adventure>().info);
}

void countKill(Session& session) {
    SC_ADVENTURE_INFO& info = adventureOf(session).info;
    session.send(SC_ADVENTURE_KILL_NUM_UPDATE{++info.killNum});
    // An award opens when the count equals its index exactly. Since kills rise by one at a time,
    // no target above the starting count is passed over.
    ServerAwardState* award = findBy(info.targetAwards, &ServerAwardState::index, info.killNum);
    if (!award) return;
    award->state = ITEM_AWARD_STATE::CanGet;
    session.send(SC_ADVENTURE_TARGET_AWARD_UPDATE{{{award->index, award->state}}});
}

// The heroes and their fights.

void chooseFighter(Session& session, const HeroId& id) {
    SC_ADVENTURE_INFO& info = adventureOf(session).info;
    const auto* hero = findBy(info.heroes, &AdventureHeroInfoVo::id, id);
    // A dead or unknown hero is ignored, and the former choice stands.
    if (!hero || hero->isDead()) return;
    info.chooseHeroId = id;
    session.send(SC_ADVENTURE_CHOOSE_HERO_UPDATE{id});
}

void setOut(Session& session, const CS_ADVENTURE_CHOOSE_HERO_LIST& request) {
    SC_ADVENTURE_INFO& info = adventureOf(session).info;
    // The party is chosen once a round. If none of the requested heroes is found, the list stays
    // empty and the player may try again.
    if (!info.heroes.empty()) return;
    for (const HeroId& id : request.heroIds) {
        const std::optional<ServerHero> hero = findHero(session, id);
        if (!hero) continue;
        const Amount hp = fighter(*hero, 0).hp;
        info.heroes.push_back({id, hero->hero_tid, hero->hero_level, hero->hero_star, powerOf(session, *hero), hp, hp});
    }
    if (info.heroes.empty()) return;
    session.send(SC_ADVENTURE_HERO_INFO_UPDATE{info.heroes});
    chooseFighter(session, info.heroes.front().id);
    session.send(SC_ADVENTURE_CHOOSE_HERO_LIST{});
}

// Relies on planFight having let the fight start only with a cell and a chosen hero, since neither
// pointer is tested here.
void finishFight(Session& session, int gridId, bool won) {
    Adventure& adventure = adventureOf(session);
    AdventureGrid& grid = *adventure.gridAt(gridId);
    AdventureHeroInfoVo& hero = *adventure.fighter();
    // The losses follow a fixed rule and are not read from the battle. A winner with 1000 hp keeps
    // 1000 * 40 / 100 + 1 = 401, and the added 1 keeps even a winner with 1 hp alive.
    hero.hp = won ? hero.hp * kLeftOfWinner / 100 + 1 : 0;
    // A monster that wins with 1000 hp goes on with 501. The cell stays at Doing, so the next hero
    // meets it weakened, but it takes a victory to bring it to 0.
    grid.monster_info.hp = won ? 0 : grid.monster_info.hp / 2 + 1;
    session.send(SC_ADVENTURE_HERO_INFO_UPDATE{{hero}});
    if (!won) {
        sendGrid(session, grid);
        const auto* next = findIf(adventure.info.heroes, [](const auto& other) { return !other.isDead(); });
        if (next) chooseFighter(session, next->id);
        return;
    }
    complete(session, grid);
    openWays(session, gridId);
    countKill(session);
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Adventure& adventure = adventureOf(session);
    const AdventureGrid* grid = adventure.gridAt(request.id);
    const AdventureHeroInfoVo* hero = adventure.fighter();
    // The null tests stand first because the later ones follow the pointers.
    plan.isRefused = !grid || !hero || hero->isDead() || grid->state != GridState::Doing || !isFightGrid(grid->grid_id);
    if (plan.isRefused) return;

    const auto unitOf = [](const AdventureHeroInfoVo& one) {
        BattleElement unit = fighter(one.tid, 5, one.level, one.star);
        unit.max_hp = one.hp_max;
        unit.hp = one.hp;
        return unit;
    };
    // Both sides enter with the hp they have left, not with full hp, which is how wounds pass from
    // one fight to the next.
    plan.left.units = {unitOf(*hero)};
    plan.right = {BattlePlayerInfo{.player_name = "Guard", .level = grid->monster_info.level},
                  {unitOf(grid->monster_info)}};
    plan.award = plan.consolation = {};
    // Only the id is kept for the end of the fight, and finishFight looks up the cell and the hero
    // again.
    plan.onAward = [gridId = request.id](Session& session, bool won) { finishFight(session, gridId, won); };
}

// Blessings, shops and awards.

void useBlessing(Session& session, const CS_ADVENTURE_USE_BLESSING& request) {
    Adventure& adventure = adventureOf(session);
    AdventureBlessingInfoVo* blessing = findBy(adventure.info.blessings, &AdventureBlessingInfoVo::type, request.type);
    if (!blessing || blessing->total_num <= 0 || blessing->remain_use_num <= 0) return;
    // The target is a cell's id or a hero's, depending on the blessing, so it is read both ways.
    // Text that is no number becomes 0, which no cell has.
    AdventureGrid* guard = adventure.gridAt(parseInt(request.target).value_or(0));
    auto* hero = findBy(adventure.info.heroes, &AdventureHeroInfoVo::id, HeroId(request.target));
    if (request.type == BlessingType::RecoverHp && (!hero || hero->isDead())) return;
    if (request.type == BlessingType::KillGuard && (!guard || guard->state != GridState::Doing)) return;
    // Charged only after the target has passed the tests, so a refused request costs nothing.
    --blessing->total_num;
    --blessing->remain_use_num;
    session.send(SC_ADVENTURE_BLESSING_INFO_UPDATE{{*blessing}});

    switch (request.type) {
        case BlessingType::RecoverHp:
            hero->hp = hero->hp_max;
            session.send(SC_ADVENTURE_HERO_INFO_UPDATE{{*hero}});
            break;
        case BlessingType::KillGuard:
            // Has the effects of a won fight but leaves the chosen hero's hp as it is.
            guard->monster_info.hp = 0;
            complete(session, *guard);
            openWays(session, guard->grid_id);
            countKill(session);
            break;
        case BlessingType::SummonMerchant:
            // A new merchant replaces the one before. Each takes the next ten ids, 200, then 210,
            // so a late request for old goods finds nothing.
            std::erase_if(adventure.goods, [](const auto& goods) { return goods.goods_id >= 200; });
            const std::vector<AdventureGoodsInfoVo> goods = makeGoods(200 + 10 * adventure.merchants++);
            appendAll(adventure.goods, goods);
            session.send(SC_ADVENTURE_SUMMON_MERCHANT{goods});
    }
}

void buyPoison(Session& session, const CS_ADVENTURE_BUY_BLESSING& request) {
    const AdventurePrice price = paramValue(AdventureParam::kPoisonPrice);
    // The count is bounded before it is multiplied into the price, so neither a negative nor a
    // huge one reaches take.
    const bool isOffered = request.type == BlessingType::KillGuard && request.count > 0 &&
                           request.count <= paramValue(AdventureParam::kMostPoisons);
    if (isOffered && Player(session).take(price.type, price.amount * request.count))
        addBlessing(session, request.type, static_cast<int>(request.count));
}

bool buy(Session& session, AdventureGoodsInfoVo* goods) {
    // Taking the money must stay the last test, or goods that are missing or already sold would be
    // charged. The price is for the whole lot, not for each piece.
    if (!goods || goods->isBuy() || !Player(session).take(goods->assets_type, goods->assets_num)) return false;
    goods->is_buy = 1;
    payAward(session, {{goods->tid, goods->num}});
    return true;
}

void buyGoods(Session& session, const CS_ADVENTURE_BUY_GOODS& request) {
    Adventure& adventure = adventureOf(session);
    const auto findGoods = [&](auto& list) { return findBy(list, &AdventureGoodsInfoVo::goods_id, request.goodsId); };
    if (buy(session, findGoods(adventure.goods)))
        session.send(SC_ADVENTURE_SHOP_INFO_UPDATE{{*findGoods(adventure.goods)}});
    // The cells' own shops are searched as well. Their ids differ from those in adventure.goods,
    // so one request buys from one list.
    for (AdventureGrid& grid : adventure.info.grids)
        if (buy(session, findGoods(grid.mystery_shop_list))) sendGrid(session, grid);
}

void claimAwards(Session& session) {
    ItemCounts awards;
    SC_ADVENTURE_TARGET_AWARD_UPDATE claimed;
    for (ServerAwardState& award : adventureOf(session).info.targetAwards) {
        if (award.state != ITEM_AWARD_STATE::CanGet) continue;
        // Marked before anything is paid, so a second request finds nothing left to get.
        award.state = ITEM_AWARD_STATE::Got;
        addItems(awards, contentsOf(award.award_list));
        claimed.awards.push_back({award.index, award.state});
    }
    if (awards.empty()) return;
    session.send(claimed);
    payAward(session, awards);
}

void enterNext(Session& session) {
    Adventure& adventure = adventureOf(session);
    // The last floor is the one with no row after it in the table; its boss leads nowhere further.
    const bool isLast = !findRow<ConfigManager::getAdventureFloorCfg>(adventure.info.floor + 1);
    if (isLast || adventure.gridAt(kBossGrid)->state != GridState::Completed) return;
    const ItemCounts awards{{kStone, 10}, {kCoinTid, 50000}, {kRune, 5}};
    giveItems(session, awards);
    ++adventure.info.floor;
    noteDeed(session, Deed::AdventureFloor);
    // Heroes are not healed between floors, and the dead stay dead until the round ends.
    layFloor(session, adventure);
    session.send(SC_ADVENTURE_FLOOR_UPDATE{adventure.info.floor});
    session.send(SC_ADVENTURE_GRID_INFO_UPDATE{adventure.info.grids});
    session.send(SC_ADVENTURE_ENTER_NEXT{recordsOf(awards)});
}

void toggleSkip(Session& session) {
    SkipState& state = adventureOf(session).info.skipState;
    state = state == SkipState::Skip ? SkipState::NotSkip : SkipState::Skip;
    session.send(SC_ADVENTURE_SKIP_BATTLE{state});
}

std::vector<AdventureGoodsInfoVo> shopGoods(Session& session) {
    // Goods of a called merchant share the list but are sent on their own in useBlessing, so they
    // are left out here.
    return filtered(adventureOf(session).goods, [](const auto& goods) { return goods.goods_id < 200; });
}

}  // namespace

void registerAdventure(Script& script) {
    script.onEnter([](Session& session) { session.send(adventureOf(session).info); });
    script.onHeartbeat([](Session& session) {
        // A round that ran out while the player was away ends at the first heartbeat.
        if (session.now() >= adventureOf(session).info.resetTime) beginAnew(session);
    });
    script.on<CS_ADVENTURE_CHOOSE_HERO_LIST>(&setOut);
    script.on<CS_ADVENTURE_CHOOSE_HERO>(
        [](Session& session, const auto& request) { chooseFighter(session, request.heroId); });
    script.on<CS_ADVENTURE_SKIP_BATTLE>([](Session& session, const auto&) { toggleSkip(session); });
    script.on<CS_ADVENTURE_USE_BLESSING>(&useBlessing);
    script.on<CS_ADVENTURE_BUY_BLESSING>(&buyPoison);
    script.on<CS_ADVENTURE_SHOP_INFO>(
        [](Session& session, const auto&) { session.send(SC_ADVENTURE_SHOP_INFO{shopGoods(session)}); });
    script.on<CS_ADVENTURE_BUY_GOODS>(&buyGoods);
    script.on<CS_ADVENTURE_ATTR_BUFF_INFO>([](Session& session, const auto&) {
        session.send(SC_ADVENTURE_ATTR_BUFF_INFO{adventureOf(session).attrs, {{{kDefenceRate, 500}}}});
    });
    script.on<CS_ADVENTURE_GET_TARGET_AWARD>([](Session& session, const auto&) { claimAwards(session); });
    script.on<CS_ADVENTURE_ENTER_NEXT>([](Session& session, const auto&) { enterNext(session); });
    onBattle(script, BATTLE_TYPE::Adventure, &planFight);
    script.onCommand("adventure", "Towers", {{"Adventure: begin anew", "new"}},
                     [](Session& session, const CommandWords&) { beginAnew(session); });
}

}  // namespace standin
