/*
 * Lets the player pray for stones or gems, once or several times in a request, for a free turn or
 * a price. Payment is settled first, and a prayer that cannot be paid ends there without a prize.
 * Prizes come in turn from the list in the configuration, not by chance. Gem prayers also add to a
 * progress that opens boxes, which are claimed by a separate request.
 */
#include "package/hero/stone/HeroStoneProtocol.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"
#include "standin/features/Stones.h"

namespace standin {
namespace {

struct PrayerState {
    SC_MAGIC_STONE_PRAY_INFO stones;
    SC_GEMSTONE_PRAY_INFO gems;
    /// Each prayer gives the next of the prizes shown.
    int drawn = 0;
};

// Stones and gems share the counter, so a prayer for one also moves the other along. With eight
// prizes the ninth draw gives the first again. The list must not be empty, as its size is the
// divisor.
int drawFrom(Session& session, const ItemCounts& prizes) {
    return prizes[static_cast<std::size_t>(session.state<PrayerState>().drawn++) % prizes.size()].tid;
}

void prayForStones(Session& session, const CS_MAGIC_STONE_PRAY& request) {
    const MagicStonePrayCfg& cfg = *findRow<ConfigManager::getMagicStonePrayConfig>(1);
    PrayerState& state = session.state<PrayerState>();
    // Only a single prayer can be free; ten at once are paid for even while free turns remain.
    const bool isFree = request.kind == PrayKind::One && state.stones.freeTimes > 0;
    if (isFree) {
        --state.stones.freeTimes;
        session.send(state.stones);
    } else if (!takeCost(session, {{kDiamondTid, request.kind == PrayKind::Ten ? cfg.ten_discount : cfg.cost}})) {
        return;
    }
    SC_MAGIC_STONE_PRAY answer;
    for (int made = 0; made < countOf(request.kind); ++made) {
        ServerItem stone = carveStone(drawFrom(session, cfg.award_show), state.drawn);
        stone.id = putStack(session, stone);
        stone.rune_info.emplace();  // marks a full record
        answer.awards.push_back(stone);
    }
    session.send(answer);
}

void prayForGems(Session& session, const CS_GEMSTONE_PRAY& request) {
    const GemstonePrayCfg& cfg = *findRow<ConfigManager::getGemstonePrayConfig>(1);
    SC_GEMSTONE_PRAY_INFO& info = session.state<PrayerState>().gems;
    const int count = countOf(request.kind);
    const bool isFree = request.kind == PrayKind::One && info.freeTimesUsed == 0;
    // The price is sought in order: the free turn, then one prayer item for each prayer, and
    // diamonds only if those items do not suffice. Coins come on top only when diamonds were paid.
    if (!isFree && !takeCost(session, {{cfg.cost_item, count}})) {
        if (!takeCost(session, {{kDiamondTid, request.kind == PrayKind::Ten ? cfg.ten_discount : cfg.cost}})) return;
        giveItems(session, {{kCoinTid, cfg.coin * count}});
    }
    if (isFree) session.send(SC_GEMSTONE_PRAY_TIMES_UPDATE{++info.freeTimesUsed});
    info.cur_progress += count;
    // Boxes are numbered from 1, the configuration's list from 0.
    const auto target = [&cfg](const HeavenPrayTargetAward& box) { return cfg.target_award.at(box.index - 1).target; };
    // Needs the progress with this request's prayers already added, or a box reached just now
    // would stay shut until the next one.
    openReached(info.targets, target, info.cur_progress);

    SC_GEMSTONE_PRAY answer{.kind = request.kind};
    for (int made = 0; made < count; ++made) answer.awards.push_back({drawFrom(session, cfg.award_show), 1});
    // The list shown in the answer is the very one handed out, so the two cannot differ.
    giveItems(session, answer.awards);
    session.send(info);
    session.send(answer);
}

void claimBox(Session& session, const CS_GEMSTONE_PRAY_TARGET_GET& request) {
    SC_GEMSTONE_PRAY_INFO& info = session.state<PrayerState>().gems;
    HeavenPrayTargetAward* box = findBy(info.targets, &HeavenPrayTargetAward::index, request.index);
    if (!takeAward(box)) return;
    session.send(info);
    // The same step from box number to list position as in prayForGems; both must change together.
    payAward(session, findRow<ConfigManager::getGemstonePrayConfig>(1)->target_award[request.index - 1].award_list);
}

}  // namespace

void registerPrayers(Script& script) {
    keep(script, &PrayerState::stones);
    keep(script, &PrayerState::gems);
    script.on<CS_MAGIC_STONE_PRAY>(prayForStones);
    script.on<CS_GEMSTONE_PRAY>(prayForGems);
    script.on<CS_GEMSTONE_PRAY_TARGET_GET>(claimBox);
}

}  // namespace standin
