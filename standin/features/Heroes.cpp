/*
 * Holds the player's roster and handbook in the session, and makes up the heroes of other players.
 * Adding and replacing run through putHero, which stores the record, tells the client and then
 * renews handbook, power and counts; removal runs through takeHeroes. Other players have no stored
 * heroes here: their team is worked out from the Person by fixed arithmetic at each call, so the
 * same person yields the same team wherever it is asked for.
 */
#include "standin/features/Heroes.h"

#include "base/Error.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/FormationDefine.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Gear.h"
#include "standin/features/Kept.h"
#include "standin/features/Power.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

// Serves both the offer and the purchase, so the price shown is the price taken.
constexpr SC_UPDATE_MAX_POS_PREVIEW kMorePlaces{.places = 5, .price = 50};

/// The data file fills both at the first entry; later ones find them as they were left.
struct RosterState {
    std::optional<SC_REQUEST_HERO_LIST> roster;
    std::optional<SC_HISTORY_HERO> handbook;
    /// Above the ids of the data file.
    int nextId = 1000;
};

template <class T>
T& valueOf(std::optional<T>& kept) {
    // An empty value is replaced by a default one, so callers have something to write to. For the
    // roster this sets an order: once it is filled, even with no heroes, the amendment in
    // registerHeroes no longer adopts the full list that passes through it.
    return kept ? *kept : kept.emplace();
}

SC_REQUEST_HERO_LIST& rosterOf(Session& session) {
    return valueOf(session.state<RosterState>().roster);
}

SC_HISTORY_HERO& handbookOf(Session& session) {
    return valueOf(session.state<RosterState>().handbook);
}

void noteInHandbook(Session& session, HeroTid tid) {
    SC_HISTORY_HERO& handbook = handbookOf(session);
    // A template is noted once, however many heroes of it come.
    if (findBy(handbook.entries, &ServerHandbookEntry::tid, tid)) return;
    handbook.entries.push_back({tid});
    session.send(handbook);
}

void claimCollectAward(Session& session, const CS_GET_HERO_COLLECT_AWARD& request) {
    ServerHandbookEntry* entry = findBy(handbookOf(session).entries, &ServerHandbookEntry::tid, request.tid);
    // The exchange marks the entry as claimed and returns its former state, so the first request
    // finds 0 and pays, while a repeat finds 1 and does not.
    const bool isDue = entry && std::exchange(entry->state, 1) == 0;
    session.send(SC_GET_HERO_COLLECT_AWARD{isDue, request.tid});
    if (isDue) payAward(session, findRow<ConfigManager::getHeroConfig>(request.tid)->collect_award);
}

void sendAttributes(Session& session, const CS_GET_HERO_ATTR& request) {
    if (const std::optional<ServerHero> hero = findHero(session, request.heroId))
        session.send(SC_GET_HERO_ATTR{hero->id, attributesOf(session, *hero)});
}

void lockHero(Session& session, const CS_HERO_LOCK& request) {
    if (std::optional<ServerHero> hero = findHero(session, request.heroId)) {
        hero->is_lock = request.lock;
        putHero(session, *hero);
    }
}

void buyPlaces(Session& session, const CS_UPDATE_MAX_POS&) {
    if (takeCost(session, {{kDiamondTid, kMorePlaces.price}}))
        session.send(SC_UPDATE_MAX_POS{rosterOf(session).capacity += kMorePlaces.places});
}

int highestStep(int star) {
    return findRow<ConfigManager::getHeroMaxStepConfig>(star)->max_step;
}

}  // namespace

// A view of the stored list itself. putHero and takeHeroes can move or remove its elements, so
// code that changes the roster while walking it needs a copy.
const std::vector<ServerHero>& ownedHeroes(Session& session) {
    return rosterOf(session).heroes;
}

std::optional<ServerHero> findHero(Session& session, const HeroId& id) {
    const ServerHero* hero = findBy(ownedHeroes(session), &ServerHero::id, id);
    return hero ? std::optional(*hero) : std::nullopt;
}

HeroId giveHero(Session& session, int tid, int star) {
    const HeroCfg* row = findRow<ConfigManager::getHeroConfig>(tid);
    if (!row) return {};
    return putHero(session, {.hero_tid = tid, .hero_level = 1, .hero_star = star > 0 ? star : row->init_star});
}

HeroId putHero(Session& session, ServerHero hero) {
    // Only a record without an id draws one, 1000 first and then 1001.
    if (!hero.id) hero.id = HeroId{std::to_string(session.state<RosterState>().nextId++)};
    // Comes before storing and sending, so that roster and client get the same record.
    fitHoles(session, hero);
    if (ServerHero* owned = findBy(rosterOf(session).heroes, &ServerHero::id, hero.id)) {
        *owned = hero;
        session.send(SC_REQUEST_HERO_LIST{.type = HeroListType::Updated, .heroes = {hero}});
    } else {
        rosterOf(session).heroes.push_back(hero);
        session.send(SC_REQUEST_HERO_LIST{.type = HeroListType::Added, .heroes = {hero}});
    }
    noteInHandbook(session, hero.hero_tid);
    // These get only the session, so whatever they read of the roster has to be in place by now.
    updatePower(session);
    countBelongings(session);
    return hero.id;
}

void takeHeroes(Session& session, const std::vector<HeroId>& ids) {
    // The client is told of each id asked for, while an id that the roster lacks removes nothing.
    // The handbook keeps its entries, and what the heroes wore is not looked at here.
    session.send(SC_REMOVE_HERO{ids});
    std::erase_if(rosterOf(session).heroes, [&](const ServerHero& hero) { return contains(ids, hero.id); });
    updatePower(session);
    countBelongings(session);
}

ServerOtherHero showHero(Session& session, const ServerHero& hero) {
    ServerOtherHero shown{.id = hero.id,
                          .hero_tid = hero.hero_tid,
                          .hero_level = hero.hero_level,
                          .hero_step = hero.hero_step,
                          .hero_star = hero.hero_star,
                          .hero_fight = powerOf(session, hero),
                          .fashion_id = hero.fashion_id,
                          .open_exclusive = hero.open_exclusive,
                          .skill_fashion_id = hero.skill_fashion_id,
                          .skill_fashion_lv = hero.skill_fashion_lv,
                          .hero_equip_list = hero.hero_equip_list,
                          .hero_talent_list = hero.hero_talent_list,
                          .talent_skill_list = hero.talent_skill_list,
                          .vice_list = hero.vice_list,
                          .hero_stone = hero.hero_stone,
                          .totem_type = hero.totem_type,
                          .totem_lv = hero.totem_lv,
                          .totem_step = hero.totem_step,
                          .destiny = hero.destiny};
    // The hero holds its runes by item id, so each is looked up among the worn ones and shown by
    // template and attributes. A slot whose item is not found is left out, and the same goes for
    // the holy pieces below.
    for (const ServerWornItem& slot : hero.hero_rune_list)
        if (const ServerItem* rune = findBy(wornRunes(session), &ServerItem::id, slot.item_id))
            shown.hero_rune_list.push_back({slot.pos, rune->tid, rune->rune_info.value_or(RuneInfo())});
    for (const ServerWornItem& slot : hero.hero_god_list)
        if (const ServerItem* piece = findBy(wornHolyEquip(session), &ServerItem::id, slot.item_id))
            shown.hero_god_list.push_back({slot.pos, piece->tid, {piece->god_attrs}});
    for (const ServerHeroFlag& flag : hero.hero_flag)
        shown.hero_flag.push_back({flag.tid, flag.lv, flag.attrs, flag.recast_attrs});
    // Level, step and gems are overwritten in each round, so the last treasure sets them, while
    // combinations add up. One is spread over its types: 7 with types 1 and 2 becomes the pairs 7,
    // 1 and 7, 2.
    for (const ServerTreasure& treasure : hero.hero_treasure) {
        shown.treasure_lv = treasure.lv;
        shown.treasure_step = treasure.step;
        shown.treasure_gems = treasure.gem_list;
        for (const ServerGemComb& comb : treasure.comb_list)
            for (const int type : comb.type_list) shown.treasure_combs.push_back({comb.comb_id, type});
    }
    return shown;
}

// The limit stands in the row for the star's highest step. The star must be in both tables, as the
// results are used without a test.
int highestLevel(int star) {
    return findRowIf<ConfigManager::getHeroMaxLevelConfig>(
               [star](const HeroMaxLevelCfg& row) { return row.star == star && row.step == highestStep(star); })
        ->max_level;
}

std::vector<ServerOtherHero> heroesOf(const Person& person) {
    // Of the player's power, which the first five make up.
    constexpr std::array<Amount, 6> kPercents{23, 21, 20, 19, 17, 15};
    // Level 8 gives 1, level 45 gives 5, and from 144 on it stays 16.
    const int grade = std::clamp(person.level / 9, 1, 16);
    std::vector<ServerOtherHero> heroes;
    for (int place = 0; place < std::ssize(person.heroes); ++place) {
        const int tid = person.heroes[place];
        // One star more for each 16 levels and one less for each two places: at level 80 the first
        // hero has nine and the sixth seven, if the template allows. Its max_star must be at least
        // 4, as clamp needs its bounds in order.
        const int star =
            std::clamp(4 + person.level / 16 - place / 2, 4, findRow<ConfigManager::getHeroConfig>(tid)->max_star);
        // The id joins person and place, so the third hero of 77 is 773. Of a power of 1,000,000
        // the first hero has 230,000. The first five shares add up to 100, and the substitute's 15
        // comes on top. A seventh hero would have no share, and at would throw.
        ServerOtherHero& hero =
            heroes.emplace_back(ServerOtherHero{.id = HeroId(fmt::format("{}{}", person.id, place + 1)),
                                                .hero_tid = tid,
                                                .hero_level = std::min(2 * person.level, highestLevel(star)),
                                                .hero_step = highestStep(star),
                                                .hero_star = star,
                                                .hero_fight = person.power * kPercents.at(place) / 100});
        // Slot 3 at grade 5 wears item 40305.
        for (int slot = 1; slot <= 4; ++slot)
            hero.hero_equip_list.push_back({.pos = slot, .item_tid = 40000 + slot * 100 + grade});
    }
    return heroes;
}

std::vector<ServerOtherHero> lineUpOf(const Person& person) {
    return subTable(heroesOf(person), 1, 5);
}

int formationOf(const Person& person) {
    // With six formations, level 45 leaves 3 and gives formation 4. This counts on ids that run
    // from 1 without gaps.
    return 1 + person.level % static_cast<int>(allRows<ConfigManager::getFormationCfg>().size());
}

std::vector<ServerChampionHero> deployOf(const Person& person) {
    std::vector<int> cells = findRow<ConfigManager::getFormationCfg>(formationOf(person))->pos;
    cells.push_back(FormationDefine::AlternatePos::Pos1);
    std::vector<ServerChampionHero> heroes;
    // The number of heroes placed so far picks the next cell, so the order of heroesOf decides who
    // stands where.
    for (const ServerOtherHero& hero : heroesOf(person))
        heroes.push_back({cells.at(heroes.size()), hero.hero_tid, hero.hero_level, hero.hero_star});
    return heroes;
}

void registerHeroes(Script& script) {
    script.onCommand("add_hero", "Heroes",
                     {{"Taishi Ci of ten stars", "10505 10 140"}, {"Xiahou Dun of eleven stars", "20501 11 230"}},
                     [](Session& session, const CommandWords& words) {
                         // The hero is given first and put again with its level, so the client
                         // hears of it twice. An unknown template yields no hero and ends at
                         // require.
                         std::optional<ServerHero> hero =
                             findHero(session, giveHero(session, words.number(0), words.number(1)));
                         require(hero, "Unknown hero.");
                         hero->hero_level = words.number(2, 1);
                         putHero(session, *hero);
                     });
    script.amend<SC_REQUEST_HERO_LIST>([](Session& session, SC_REQUEST_HERO_LIST& list) {
        // Lists of another type, such as those putHero builds, name single heroes and must not be
        // swapped for the whole roster.
        if (list.type != HeroListType::Full) return;
        std::optional<SC_REQUEST_HERO_LIST>& roster = session.state<RosterState>().roster;
        // The first full list becomes the roster, which then replaces each later one. Its heroes
        // did not come through putHero, so their holes are fitted here.
        if (!roster) {
            roster = list;
            for (ServerHero& hero : roster->heroes) fitHoles(session, hero);
        }
        list = *roster;
    });
    keep(script, &RosterState::handbook);
    script.on<CS_REQUEST_HERO_LIST>(
        [](Session& session, const CS_REQUEST_HERO_LIST&) { session.send(rosterOf(session)); });
    script.on<CS_UPDATE_MAX_POS_PREVIEW>(
        [](Session& session, const CS_UPDATE_MAX_POS_PREVIEW&) { session.send(kMorePlaces); });
    script.on<CS_UPDATE_MAX_POS>(buyPlaces);
    script.on<CS_HERO_LOCK>(lockHero);
    script.on<CS_GET_HERO_ATTR>(sendAttributes);
    script.on<CS_GET_HERO_COLLECT_AWARD>(claimCollectAward);
}

}  // namespace standin
