/*
 * Turns heroes and chips back into items, and swaps a hero's template or gives back its stars or
 * levels. What a request yields is worked out first, from the tables and a copy of the hero; then
 * a cost, where there is one, is taken, and only after that do heroes go and rewards arrive. The
 * previews call the same functions as the deeds they announce, so a change to a formula reaches
 * both. Changed heroes go through growHero, spent ones through consumeHeroes.
 */
#include "base/Error.h"
#include "package/bag/BagProtocol.h"
#include "package/hero/HeroTables.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"
#include "package/hero/recycle/HeroRecycleTables.h"
#include "package/props/ItemLists.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/HeroGrowth.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

constexpr int kSouls = 11, kHeroExp = 22, kAdvanceStones = 10001;
constexpr int kStarAfterReturn = 9, kLevelAfterReturn = 205;
/// Of the heroes that the lost stars become.
constexpr int kReturnedStar = 5;
constexpr int kFreeResetLevel = 100;
constexpr Amount kResetPrice = 50;

/// What a hero's levels and steps have cost, in round figures.
ItemCounts growthOf(const ServerHero& hero) {
    // The first level is free: a hero at level 101 and step 2 counts 100 levels, which makes
    // 40,000 coins, 25,000 of kHeroExp and 120 advance stones.
    const Amount levels = hero.hero_level - 1;
    ItemCounts growth;
    addItems(growth,
             {{kCoinTid, levels * 400}, {kHeroExp, levels * 250}, {kAdvanceStones, hero.hero_step * Amount{60}}});
    return growth;
}

/// The first row for the hero's camp and star, or null.
template <const auto& Getter>
auto termsFor(const ServerHero& hero) {
    // Null for an unknown template; the search below then matches no row instead of reading
    // camp_type.
    const HeroCfg* row = findRow<ConfigManager::getHeroConfig>(hero.hero_tid);
    return findRowIf<Getter>(
        [&](const auto& terms) { return row && terms.camp_type == row->camp_type && terms.star == hero.hero_star; });
}

// Sacrifice.

/// With one key go the lowest heroes, and of those with three stars all but ten in each camp.
std::vector<HeroId> idsToSacrifice(Session& session, bool oneKey, const std::vector<HeroId>& chosen) {
    if (!oneKey) return chosen;
    constexpr int kScarceStar = 3, kKept = 10;
    std::map<CAMP, int> kept;
    // Counts as it goes, so it has to meet each hero once. Locked and lower heroes return before
    // the counter and use up none of the ten. In one camp the tenth hero of three stars brings it
    // to 10 and stays, the eleventh brings it to 11 and goes.
    const auto isSpare = [&](const ServerHero& hero) {
        if (hero.is_lock || hero.hero_star > kScarceStar) return false;
        return hero.hero_star < kScarceStar ||
               ++kept[findRow<ConfigManager::getHeroConfig>(hero.hero_tid)->camp_type] > kKept;
    };
    return mapped(filtered(ownedHeroes(session), isSpare), &ServerHero::id);
}

// Reads the heroes from the roster, so it must run before they are consumed. Souls grow with the
// square of the stars, 90 for three and 250 for five. With no known hero the result stays empty,
// which is where sacrificeHeroes stops.
ItemCounts sacrificeAwards(Session& session, const std::vector<HeroId>& ids) {
    ItemCounts awards;
    for (const HeroId& id : ids) {
        const std::optional<ServerHero> hero = findHero(session, id);
        if (!hero) continue;
        addItems(awards, {{kSouls, Amount{10} * hero->hero_star * hero->hero_star}});
        addItems(awards, growthOf(*hero));
    }
    return awards;
}

// A chip is worth its quality plus one, so 20 chips of quality 3 make 80 souls. Without an item
// row it is worth one.
ItemCounts chipAwards(const CS_SACRIFICE_MATERIAL_SHOW& request) {
    const ItemCfg* chip = findRow<ConfigManager::getItemConfig>(request.tid);
    return {{kSouls, request.num * (chip ? chip->quality + 1 : 1)}};
}

void sacrificeHeroes(Session& session, const CS_SACRIFICE_HERO& request) {
    const std::vector<HeroId> ids = idsToSacrifice(session, request.oneKey == 1, request.heroIds);
    const ItemCounts awards = sacrificeAwards(session, ids);
    if (awards.empty()) return;
    consumeHeroes(session, ids);
    payAward(session, awards);
}

void sacrificeChips(Session& session, const CS_SACRIFICE_MATERIAL& request) {
    const bool isPaid = takeCost(session, {{request.tid, request.num}});
    session.send(SC_SACRIFICE_MATERIAL{isPaid});
    if (isPaid) payAward(session, chipAwards({request.tid, request.num}));
}

// Resolve and displacement.

void resolve(Session& session, const CS_HERO_RESOLVE& request) {
    const std::optional<ServerHero> hero = findHero(session, request.heroId);
    const HeroResolveCfg* terms = hero ? termsFor<ConfigManager::getHeroResolveCfg>(*hero) : nullptr;
    const bool isPaid = terms && takeCost(session, terms->expend);
    if (isPaid) {
        // A copy, since the hero's own chips are put in front and the table row must stay as it
        // is.
        ItemCounts awards = terms->awards;
        awards.insert(awards.begin(),
                      {findRow<ConfigManager::getHeroConfig>(hero->hero_tid)->chip_id, Amount{terms->revert}});
        consumeHeroes(session, {hero->id});
        payAward(session, awards);
    }
    session.send(SC_HERO_RESOLVE{isPaid});
}

/// The next template of the camp that can become as great.
HeroTid successorOf(HeroTid tid) {
    // The first candidate with a higher id wins, else the first of all. In a camp of 101, 103 and
    // 107 with equal max_star, 103 becomes 107 and 107 becomes 101. A template without candidates
    // stays itself. The tid must have a row.
    const auto& rows = allRows<ConfigManager::getHeroConfig>();
    const HeroCfg& former = rows.at(tid);
    std::vector<int> successors;
    for (const auto& [id, row] : rows)
        if (id != tid && row.camp_type == former.camp_type && row.max_star >= former.max_star) successors.push_back(id);
    const int* next = findIf(successors, [&](int id) { return id > tid; });
    return next ? *next : atOr(successors, 0, int{tid});
}

void displace(Session& session, const CS_HERO_DISPLACE& request) {
    const std::optional<ServerHero> former = findHero(session, request.heroId);
    const HeroDisplaceCfg* terms = former ? termsFor<ConfigManager::getHeroDisplaceCfg>(*former) : nullptr;
    const bool isDone = terms && growHero(session, request.heroId, terms->expend, [](ServerHero& hero) {
                            hero.hero_tid = successorOf(hero.hero_tid);
                            hero.fashion_id = 0;
                        });
    // The materials go only once the cost is paid and the hero changed, so a refused swap leaves
    // them alone.
    if (isDone) consumeHeroes(session, request.materials);
    session.send(SC_HERO_DISPLACE{isDone, request.heroId, isDone ? former->hero_tid : HeroTid{}});
}

// Star back and reset.

struct Return {
    ServerHero hero;
    int heroes = 0;
    ItemCounts items, cost;
};

std::optional<Return> planReturn(Session& session, HeroBackKind kind, const HeroId& id) {
    std::optional<ServerHero> hero = findHero(session, id);
    if (!hero) return std::nullopt;
    // Has to be reckoned before a reset puts level and step back.
    Return plan{.items = growthOf(*hero)};
    if (kind == HeroBackKind::Reset) {
        // Level 100 is still free; from 101 on a reset costs 50 diamonds.
        if (hero->hero_level > kFreeResetLevel) plan.cost = {{kDiamondTid, kResetPrice}};
        hero->hero_level = 1;
        hero->hero_step = 0;
    } else {
        const HeroBackCfg* terms = termsFor<ConfigManager::getHeroBackConfig>(*hero);
        if (!terms) return std::nullopt;
        plan.cost = terms->expend;
        // Each star above nine becomes a hero: one of twelve stars drops to nine and brings three
        // heroes and 1,500 souls. As levels up to 205 are kept, the souls replace the growth items
        // and are not added to them.
        plan.heroes = hero->hero_star - kStarAfterReturn;
        hero->hero_star = kStarAfterReturn;
        hero->hero_level = std::min(hero->hero_level, kLevelAfterReturn);
        // The levels stay, but for the highest.
        plan.items = {{kSouls, Amount{500} * plan.heroes}};
    }
    plan.hero = *hero;
    return plan;
}

void previewReturn(Session& session, const CS_HERO_BACK_PREVIEW& request) {
    const std::optional<Return> plan = planReturn(session, request.kind, request.heroId);
    if (!plan) return;
    const ServerHero& hero = plan->hero;
    SC_HERO_BACK_PREVIEW preview{request.kind,
                                 {{hero.id, hero.hero_tid, hero.hero_star, hero.hero_level, hero.fashion_id}},
                                 recordsOf(plan->items)};
    for (int made = 0; made < plan->heroes; ++made)
        preview.heroList.push_back({.hero_tid = hero.hero_tid, .hero_star = kReturnedStar, .hero_level = 1});
    session.send(preview);
}

void giveBack(Session& session, const CS_HERO_BACK& request) {
    const std::optional<Return> plan = planReturn(session, request.kind, request.heroId);
    // Reads the plan only when growHero runs it, which the test below allows just for a plan that
    // exists. The whole record is overwritten, so planReturn decides each field.
    const auto change = [&](ServerHero& hero) { hero = plan->hero; };
    const bool isDone = plan && growHero(session, request.heroId, plan->cost, change);
    if (isDone) {
        SC_AWARD_ITEM_LIST returned{.items = recordsOf(plan->items)};
        for (int made = 0; made < plan->heroes; ++made) {
            giveHero(session, plan->hero.hero_tid, kReturnedStar);
            returned.heroes.push_back({.hero_tid = plan->hero.hero_tid, .hero_star = kReturnedStar, .hero_level = 1});
        }
        giveItems(session, plan->items);
        session.send(returned);
        // A star back leaves this count alone, and so does a reset that was refused.
        if (request.kind == HeroBackKind::Reset) {
            Player player(session);
            player.set(AttributeDefine::KING_HERO_RESET_TIMES, player.get(AttributeDefine::KING_HERO_RESET_TIMES) - 1);
        }
    }
    session.send(SC_HERO_BACK{request.kind, isDone});
}

}  // namespace

void registerHeroRecycle(Script& script) {
    script.on<CS_SACRIFICE_HERO_SHOW>([](Session& session, const CS_SACRIFICE_HERO_SHOW& request) {
        const std::vector<HeroId> ids = idsToSacrifice(session, request.oneKey == 1, request.heroIds);
        session.send(SC_SACRIFICE_HERO_SHOW{request.kind, request.oneKey, recordsOf(sacrificeAwards(session, ids))});
    });
    script.on<CS_SACRIFICE_MATERIAL_SHOW>([](Session& session, const CS_SACRIFICE_MATERIAL_SHOW& request) {
        session.send(SC_SACRIFICE_MATERIAL_SHOW{request.tid, request.num, recordsOf(chipAwards(request))});
    });
    script.on<CS_SACRIFICE_HERO>(sacrificeHeroes);
    script.on<CS_SACRIFICE_MATERIAL>(sacrificeChips);
    script.on<CS_HERO_RESOLVE>(resolve);
    script.on<CS_HERO_DISPLACE>(displace);
    script.on<CS_HERO_BACK_PREVIEW>(previewReturn);
    script.on<CS_HERO_BACK>(giveBack);
}

}  // namespace standin
