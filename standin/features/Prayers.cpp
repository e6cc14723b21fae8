#include "package/hero/stone/HeroStoneProtocol.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Stones.h"

namespace standin {
namespace {

constexpr int kDiamonds = 3, kCoins = 1;

struct PrayerState {
    std::optional<SC_MAGIC_STONE_PRAY_INFO> stones;
    std::optional<SC_GEMSTONE_PRAY_INFO> gems;
    /// Each prayer gives the next of the prizes shown.
    int drawn = 0;
};

/// What the data file pushes first is what the handlers go on from.
template <class Info>
void keep(std::optional<Info>& kept, Info& info) {
    if (kept)
        info = *kept;
    else
        kept = info;
}

int drawFrom(Session& session, const ItemCounts& prizes) {
    return prizes[static_cast<std::size_t>(session.state<PrayerState>().drawn++) % prizes.size()].tid;
}

void prayForStones(Session& session, const CS_MAGIC_STONE_PRAY& request) {
    const MagicStonePrayCfg& cfg = *findRow<ConfigManager::getMagicStonePrayConfig>(1);
    PrayerState& state = session.state<PrayerState>();
    const bool isFree = request.kind == PrayKind::One && state.stones && state.stones->freeTimes > 0;
    if (isFree) {
        --state.stones->freeTimes;
        session.send(*state.stones);
    } else if (!takeCost(session, {{kDiamonds, request.kind == PrayKind::Ten ? cfg.ten_discount : cfg.cost}})) {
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

void updateBoxes(SC_GEMSTONE_PRAY_INFO& info) {
    const GemstonePrayCfg& cfg = *findRow<ConfigManager::getGemstonePrayConfig>(1);
    for (HeavenPrayTargetAward& box : info.targets)
        if (box.state == ITEM_AWARD_STATE::NotGet && info.cur_progress >= cfg.target_award[box.index - 1].target)
            box.state = ITEM_AWARD_STATE::CanGet;
}

void prayForGems(Session& session, const CS_GEMSTONE_PRAY& request) {
    const GemstonePrayCfg& cfg = *findRow<ConfigManager::getGemstonePrayConfig>(1);
    std::optional<SC_GEMSTONE_PRAY_INFO>& info = session.state<PrayerState>().gems;
    const int count = countOf(request.kind);
    const bool isFree = request.kind == PrayKind::One && info && info->freeTimesUsed == 0;
    if (!info) return;
    if (!isFree && !takeCost(session, {{cfg.cost_item, count}})) {
        if (!takeCost(session, {{kDiamonds, request.kind == PrayKind::Ten ? cfg.ten_discount : cfg.cost}})) return;
        giveItems(session, {{kCoins, cfg.coin * count}});
    }
    if (isFree) ++info->freeTimesUsed;
    info->cur_progress += count;
    updateBoxes(*info);

    SC_GEMSTONE_PRAY answer{.kind = request.kind};
    for (int made = 0; made < count; ++made) answer.awards.push_back({drawFrom(session, cfg.award_show), 1});
    giveItems(session, answer.awards);
    session.send(*info);
    session.send(answer);
}

void claimBox(Session& session, const CS_GEMSTONE_PRAY_TARGET_GET& request) {
    std::optional<SC_GEMSTONE_PRAY_INFO>& info = session.state<PrayerState>().gems;
    HeavenPrayTargetAward* box = info ? findBy(info->targets, &HeavenPrayTargetAward::index, request.index) : nullptr;
    if (!box || box->state != ITEM_AWARD_STATE::CanGet) return;
    box->state = ITEM_AWARD_STATE::Got;
    session.send(*info);
    payAward(session, findRow<ConfigManager::getGemstonePrayConfig>(1)->target_award[request.index - 1].award_list);
}

}  // namespace

void registerPrayers(Script& script) {
    script.amend<SC_MAGIC_STONE_PRAY_INFO>(
        [](Session& session, SC_MAGIC_STONE_PRAY_INFO& info) { keep(session.state<PrayerState>().stones, info); });
    script.amend<SC_GEMSTONE_PRAY_INFO>(
        [](Session& session, SC_GEMSTONE_PRAY_INFO& info) { keep(session.state<PrayerState>().gems, info); });
    script.on<CS_MAGIC_STONE_PRAY>(prayForStones);
    script.on<CS_GEMSTONE_PRAY>(prayForGems);
    script.on<CS_GEMSTONE_PRAY_TARGET_GET>(claimBox);
}

}  // namespace standin
