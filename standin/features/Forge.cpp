/*
 * Turns several items of the bag into a better one, for equipment, runes, treasures, gems and
 * stones, and breaks gems down again. Forging by item ids starts at `findPieces`, which yields
 * either everything that was named or nothing; a table row then gives the price and the result.
 * The price is taken before the pieces, so a player who can't pay loses none of them. Equipment is
 * merged by template and count instead, and stones also have a bulk run with a preview.
 * `ForgeState` carries the smelt points and the equipment records from one request to the next.
 */
#include "package/equip/HolyEquipTables.h"
#include "package/forge/ForgeProtocol.h"
#include "package/forge/ForgeTables.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"
#include "standin/features/Stones.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

using ForgeDefine::ForgeResult;
using Pieces = std::vector<ServerItem>;

/// Runes of this quality never succeed; all others always do.
constexpr int kUnluckyQuality = 1;
// Multiplied by the quality, not by the number of runes: a forge at quality 3 brings 180.
constexpr Amount kSmeltForRune = 60;
constexpr int kPiecesForStone = 3, kPiecesForTreasure = 3, kPiecesForGem = 4;

struct ForgeState {
    /// The newest first.
    std::vector<ForgeEquipRecord> records;
    Amount smelt = 0;
};

// For ids known to have a row, since the result is dereferenced unchecked.
const ItemCfg& itemOf(int tid) {
    return *findRow<ConfigManager::getItemConfig>(tid);
}

// The change may be negative, as when an award is claimed; the client gets the new total, not the
// difference.
void tellSmelt(Session& session, Amount change = 0) {
    Amount& smelt = session.state<ForgeState>().smelt;
    smelt += change;
    session.send(SC_FORGE_INFO{smelt});
}

void record(Session& session, const ItemCounts& made, Amount cost) {
    std::vector<ForgeEquipRecord>& records = session.state<ForgeState>().records;
    records.insert(records.begin(), {made, session.now(), cost});
}

// Material and coins go into one `takeCost` call, and nothing is given or counted as a deed unless
// it succeeds. The count is tested first, because zero would be an empty merge and a negative one
// would make both prices negative.
bool merge(Session& session, const ForgeEquipCfg& recipe, Amount count) {
    const ItemCount material = recipe.getMaterial();
    const bool isDone =
        count > 0 && takeCost(session, {{material.tid, material.num * count}, {kCoinTid, recipe.getCoins() * count}});
    if (!isDone) return false;
    giveItems(session, {{recipe.target_item, count}});
    noteDeed(session, Deed::Forge, count);
    return true;
}

// The request names the product, so the recipe is looked up by its target and not by its material.
void mergeOne(Session& session, const CS_FORGE_EQUIP& request) {
    const ForgeEquipCfg* recipe = findRowIf<ConfigManager::getForgeEquipCfg>(
        [&](const ForgeEquipCfg& row) { return row.target_item == request.tid; });
    if (recipe && merge(session, *recipe, request.count))
        record(session, {{request.tid, request.count}}, recipe->getCoins() * request.count);
}

/// The rows stand in the order of the grades, so that each merge can use what the last one made.
void mergeAll(Session& session, const CS_FORGE_ALL_EQUIP& request) {
    // Net change per template, so that steps in between cancel out. At three pieces a merge, nine
    // of A become three of B and then one of C: A ends at -9, B at 3 - 3 = 0 and C at 1, and the
    // record shows C alone.
    std::map<int, Amount> made;
    Amount cost = 0;
    for (const auto& [key, recipe] : allRows<ConfigManager::getForgeEquipCfg>()) {
        if (itemOf(recipe.target_item).sub_type != request.subType) continue;
        const ItemCount material = recipe.getMaterial();
        // Bag and coins are read anew for every recipe, because earlier merges have changed both.
        // If the material allows 5 merges and the coins pay for 2, the count is 2. The coin price
        // of a recipe must not be zero, as it divides here.
        const Amount count = std::min(recipe.countMerges(heldCount(session, material.tid)),
                                      heldCount(session, kCoinTid) / recipe.getCoins());
        if (!merge(session, recipe, count)) continue;
        made[material.tid] -= count * material.num;
        made[recipe.target_item] += count;
        cost += count * recipe.getCoins();
    }
    ItemCounts gains;
    for (const auto& [tid, num] : made)
        if (num > 0) gains.push_back({tid, num});
    if (!gains.empty()) record(session, gains, cost);
}

/// The pieces of the bag; none if any is missing or named twice.
Pieces findPieces(Session& session, const std::vector<ItemId>& ids) {
    // The set drops repeated ids, so one comparison of sizes catches repeats and missing pieces
    // alike: a, a, b yields two pieces for three ids, hence none. The pieces come out in the order
    // of their ids, not in that of the request.
    Pieces pieces;
    for (const ItemId& id : std::set(ids.begin(), ids.end()))
        if (const ServerItem* piece = findBy(bagStacks(session), &ServerItem::id, id)) pieces.push_back(*piece);
    return pieces.size() == ids.size() ? pieces : Pieces();
}

/// So many of one template.
Pieces findEqualPieces(Session& session, const std::vector<ItemId>& ids, int count) {
    // An empty result already fails the test of the count, so `front()` is not reached without a
    // first piece.
    const Pieces pieces = findPieces(session, ids);
    const auto isLikeFirst = [&](const ServerItem& piece) { return piece.tid == pieces.front().tid; };
    return std::ssize(pieces) == count && std::ranges::all_of(pieces, isLikeFirst) ? pieces : Pieces();
}

// Takes one from each stack, not the whole stack. The pieces are copies and stay readable while
// the bag changes.
void useUp(Session& session, const Pieces& pieces) {
    for (const ServerItem& piece : pieces) takeFromStack(session, piece.id, 1);
}

// The rule is found by quality and number of runes together. Without a rule or enough coins
// nothing is used up and no answer goes out. A failed forge still costs the runes and the coins,
// but it brings smelt points too.
void forgeRunes(Session& session, const CS_FORGE_RUNE& request) {
    const Pieces runes = findPieces(session, request.itemIds);
    const int quality = runes.empty() ? 0 : itemOf(runes.front().tid).quality;
    const ForgeRuneCfg* rule = findRowIf<ConfigManager::getForgeRuneCfg>(
        [&](const ForgeRuneCfg& row) { return row.quality == quality && row.num == std::ssize(runes); });
    if (!rule || !takeCost(session, {{kCoinTid, rule->cost}})) return;
    useUp(session, runes);
    const bool isLucky = quality != kUnluckyQuality;
    // Scales everything on the new rune: quality 3 makes grade 4, with attribute values 240 and
    // 2800 and a score of 880.
    const Amount grade = quality + 1;
    if (isLucky)
        putStack(session,
                 {.tid = rule->target,
                  .num = 1,
                  .rune_info = RuneInfo{.attrs = {{100, 60 * grade}, {102, 700 * grade}}, .score = 220 * grade}});
    tellSmelt(session, kSmeltForRune * quality);
    session.send(SC_FORGE_RUNE{isLucky ? ForgeResult::Succ : ForgeResult::Fail});
}

// In this parameter `num` is the price in smelt points and `tid` the award, of which one is paid
// per claim. With a price of 100, a total of 250 falls to 150 and the rest stays for later claims.
void claimSmeltAward(Session& session) {
    const ItemCount award = paramValue(kSmeltAward);
    if (session.state<ForgeState>().smelt < award.num) return;
    tellSmelt(session, -award.num);
    payAward(session, {{award.tid, 1}});
}

void forgeTreasure(Session& session, const CS_FORGE_GOD_EQUIP& request) {
    const Pieces pieces = findEqualPieces(session, request.itemIds, kPiecesForTreasure);
    const HolyEquipCfg* row = pieces.empty() ? nullptr : findRow<ConfigManager::getHolyEquipCfg>(pieces.front().tid);
    // `takeCost` stands last in the chain, so a wrong number of attributes or a piece with no next
    // step is refused before anything is paid.
    const bool isDone = row && row->next_id != 0 && std::ssize(request.attrs) == row->num_rand &&
                        takeCost(session, row->compose_expend);
    if (isDone) {
        useUp(session, pieces);
        // The first attribute comes with the second step; there is none to pass on yet.
        if (request.attrs.empty())
            giveItems(session, {{row->next_id, 1}});
        else
            putStack(session, {.tid = row->next_id, .num = 1, .god_attrs = request.attrs});
    }
    session.send(SC_FORGE_GOD_EQUIP{isDone ? ForgeResult::Succ : ForgeResult::Fail});
}

// Same order as for treasures: the checks, the price, the gems, the result. A refusal is answered
// with `Fail`.
void forgeGem(Session& session, const CS_FORGE_GEM& request) {
    const Pieces gems = findEqualPieces(session, request.itemIds, kPiecesForGem);
    const GemCfg* row = gems.empty() ? nullptr : findRow<ConfigManager::getGemEquipCfg>(gems.front().tid);
    const bool isDone = row && row->next_lvl != 0 && takeCost(session, row->synthetic_cost);
    if (isDone) {
        useUp(session, gems);
        giveItems(session, {{row->next_lvl, 1}});
    }
    session.send(SC_FORGE_GEM{isDone ? ForgeResult::Succ : ForgeResult::Fail});
}

// Takes a single gem of the stack. Unlike the forging of gems, an unknown id gets no answer at
// all.
void breakDownGem(Session& session, const CS_GEM_DECOMPOSE& request) {
    const Pieces gem = findPieces(session, {request.itemId});
    const GemCfg* row = gem.empty() ? nullptr : findRow<ConfigManager::getGemEquipCfg>(gem.front().tid);
    if (!row) return;
    useUp(session, gem);
    payAward(session, row->decompose);
    session.send(SC_GEM_DECOMPOSE{});
}

// Expects stones that the caller has already matched, and reads the row from the first. An empty
// list gives false, which is also what ends the loop in `forgeAllStones`.
bool forgeStones(Session& session, const Pieces& stones) {
    const MagicStoneCfg* row = stones.empty() ? nullptr : findStoneRow(stones.front().tid, stones.front().fushi_lv);
    if (!row || row->next_tid == 0 || !takeCost(session, {{kCoinTid, row->up_assets}})) return false;
    useUp(session, stones);
    putStack(session, carveStone(row->next_tid, static_cast<int>(session.now() % 10)));
    return true;
}

/// Unlocked stones of one template and no level; the lowest that three can be found of.
Pieces findThreeStones(const ServerItems& stacks) {
    std::map<int, Pieces> byTemplate;
    for (const ServerItem& stack : stacks) {
        const MagicStoneCfg* row = findStoneRow(stack.tid, stack.fushi_lv);
        // Stones whose compound costs nothing are left out of the bulk run, though a single
        // request may still name them.
        if (!row || row->next_tid == 0 || row->up_assets == 0 || stack.is_lock || stack.fushi_lv > 0) continue;
        Pieces& pieces = byTemplate[row->quality * 100'000 + stack.tid];
        pieces.push_back(stack);
        if (std::ssize(pieces) == kPiecesForStone) return pieces;
    }
    return {};
}

/// Plays the compounds through on a copy of the bag.
void previewAllStones(Session& session) {
    // Coins held are not looked at, so the real run can end earlier than the preview shows.
    ServerItems stacks = bagStacks(session);
    SC_FORGE_ALL_FUSHI_PREVIEW preview;
    std::map<int, Amount> made;
    for (Pieces stones = findThreeStones(stacks); !stones.empty(); stones = findThreeStones(stacks)) {
        // Level 0 is enough for the lookup, because `findThreeStones` passes over stones with a
        // level.
        const MagicStoneCfg& row = *findStoneRow(stones.front().tid, 0);
        preview.cost += row.up_assets;
        for (const ServerItem& stone : stones) {
            eraseFirstIf(stacks, [&](const ServerItem& stack) { return stack.id == stone.id; });
            // A stone made earlier in the preview and used up again no longer counts as a gain.
            // The lookup leaves entries of zero behind, which the loop below filters out.
            if (made[stone.tid] > 0) --made[stone.tid];
        }
        ++made[row.next_tid];
        // The made stone joins the copy so that later rounds can use it. Stones are erased by id,
        // so each needs its own: the running cost grows with every round, giving new1000, then
        // new2000 at a price of 1000.
        stacks.push_back({.id = ItemId{fmt::format("new{}", preview.cost)}, .tid = row.next_tid, .num = 1});
    }
    for (const auto& [tid, num] : made)
        if (num > 0) preview.stones.push_back({tid, num});
    session.send(preview);
}

// Each round reads the bag again and stops when no three stones match or the coins run out. The
// client gets one answer for the whole run, and none if nothing was made.
void forgeAllStones(Session& session) {
    int made = 0;
    while (forgeStones(session, findThreeStones(bagStacks(session)))) ++made;
    if (made > 0) session.send(SC_FORGE_MAGIC_STONE{ForgeResult::Succ});
}

}  // namespace

// Smelt points are tied to their packet by `keep`; the records are sent when asked for.
void registerForge(Script& script) {
    keep(script, &SC_FORGE_INFO::smelt, &ForgeState::smelt);
    script.on<CS_FORGE_EQUIP>(mergeOne);
    script.on<CS_FORGE_ALL_EQUIP>(mergeAll);
    script.on<CS_FORGE_EQUIP_RECORD>([](Session& session, const CS_FORGE_EQUIP_RECORD&) {
        session.send(SC_FORGE_EQUIP_RECORD{session.state<ForgeState>().records});
    });
    script.on<CS_FORGE_RUNE>(forgeRunes);
    script.on<CS_FORGE_GET_SMELT_AWRD>(
        [](Session& session, const CS_FORGE_GET_SMELT_AWRD&) { claimSmeltAward(session); });
    script.on<CS_FORGE_GOD_EQUIP>(forgeTreasure);
    script.on<CS_FORGE_GEM>(forgeGem);
    script.on<CS_GEM_DECOMPOSE>(breakDownGem);
    script.on<CS_FORGE_MAGIC_STONE>([](Session& session, const CS_FORGE_MAGIC_STONE& request) {
        const bool isDone = forgeStones(session, findEqualPieces(session, request.itemIds, kPiecesForStone));
        session.send(SC_FORGE_MAGIC_STONE{isDone ? ForgeResult::Succ : ForgeResult::Fail});
    });
    script.on<CS_FORGE_ALL_FUSHI_PREVIEW>(
        [](Session& session, const CS_FORGE_ALL_FUSHI_PREVIEW&) { previewAllStones(session); });
    script.on<CS_FORGE_ALL_FUSHI>([](Session& session, const CS_FORGE_ALL_FUSHI&) { forgeAllStones(session); });
}

}  // namespace standin
