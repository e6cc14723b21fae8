/*
 * Serves the seer's place, where heroes are summoned for orbs and one hero can be turned into
 * another. A summon is settled at once. A conversion takes its price first and leaves the source
 * hero and the offered tid in SeerState. The player's answer is then held against that pair, so it
 * changes a hero only after a conversion made in the same session state.
 */
#include "package/hero/HeroTables.h"
#include "package/login/LoginProtocol.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsTables.h"
#include "package/seerplace/SeerPlaceProtocol.h"
#include "package/seerplace/SeerPlaceTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/HeroGrowth.h"

namespace standin {
namespace {

constexpr int kSeerOrb = 14001, kConversionItem = 14002, kSeerCrystals = 24;

struct SeerState {
    int summons = 0;
    HeroId source;
    HeroTid offeredTid;
};

/// Goes through all that the card's preview shows.
void summon(Session& session, const CS_SEER_SUMMON& request) {
    const SeerTempleCfg* card = findRow<ConfigManager::getSeerTempleCfg>(request.kind);
    // The card is looked up before the cost is taken, so an unknown kind costs no orb.
    if (!card || !takeCost(session, {{kSeerOrb, 1}})) return;
    ItemCounts heroes;
    for (const SeerTempleGroupCfg& group : card->index) appendAll(heroes, group.show_award);
    // The counter runs on through the joined lists of the card's groups: with three heroes, the
    // summons give places 0, 1, 2 and then 0 again. It is shared by the kinds of card. The joined
    // list must not be empty, as its size is the divisor.
    const ItemCount& hero = heroes[session.state<SeerState>().summons++ % heroes.size()];
    session.send(SC_SEER_SUMMON{});
    payAward(session, {hero, {kSeerCrystals, 10}}, ITEM_SOURCE_TYPE::SOURCE_HERO_SEER_TEMPLE);
}

void convert(Session& session, const CS_HERO_CHANGE& request) {
    const std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (!hero) return;
    const HeroCfg& former = *findRow<ConfigManager::getHeroConfig>(hero->hero_tid);
    const HeroChangeCfg* price = findRowIf<ConfigManager::getHeroChangeCfg>(
        [&](const HeroChangeCfg& row) { return row.id == former.camp_type && row.star == hero->hero_star; });
    if (!price) return;
    SeerState& state = session.state<SeerState>();
    // The search is handed the tid offered last, not the hero's own, so that a repeated conversion
    // moves on to a further candidate.
    const std::optional<int> other =
        nextKey<ConfigManager::getHeroConfig>(state.offeredTid.value, [&](int tid, const HeroCfg& row) {
            return tid != hero->hero_tid && row.camp_type == former.camp_type && row.init_star == hero->hero_star &&
                   row.begin_time.empty();
        });
    if (!other)
        return session.send(SC_SYS_ERROR{.text = "The seer finds no other hero of this camp with as many stars."});
    // Paid only once another hero is found, so a vain request costs nothing.
    if (!takeCost(session, {{kConversionItem, price->expend}})) return;
    state.source = hero->id;
    state.offeredTid = *other;
    session.send(SC_HERO_CHANGE{state.offeredTid});
}

void answerOffer(Session& session, const CS_HERO_CHANGE_HANDLY& request) {
    const SeerState& state = session.state<SeerState>();
    const bool isOffered = request.heroId == state.source && request.offeredTid == state.offeredTid;
    // Only the tid is replaced; the hero is still found under the same id. Another choice leaves
    // him as he was.
    if (isOffered && request.choice == HeroExchangeChoice::Keep)
        growHero(session, request.heroId, {}, [&](ServerHero& hero) { hero.hero_tid = state.offeredTid; });
    session.send(SC_HERO_CHANGE_HANDLY{isOffered});
}

}  // namespace

void registerSeerPlace(Script& script) {
    script.on<CS_SEER_SUMMON>(summon);
    script.on<CS_HERO_CHANGE>(convert);
    script.on<CS_HERO_CHANGE_HANDLY>(answerOffer);
}

}  // namespace standin
