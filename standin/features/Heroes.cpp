#include "standin/features/Heroes.h"

#include "base/Error.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"
#include "standin/features/Power.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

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
    if (findBy(handbook.entries, &ServerHandbookEntry::tid, tid)) return;
    handbook.entries.push_back({tid});
    session.send(handbook);
}

void claimCollectAward(Session& session, const CS_GET_HERO_COLLECT_AWARD& request) {
    ServerHandbookEntry* entry = findBy(handbookOf(session).entries, &ServerHandbookEntry::tid, request.tid);
    const bool isDue = entry && std::exchange(entry->state, 1) == 0;
    session.send(SC_GET_HERO_COLLECT_AWARD{isDue, request.tid});
    if (isDue) payAward(session, findRow<ConfigManager::getHeroConfig>(request.tid)->collect_award);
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

}  // namespace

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
    if (!hero.id) hero.id = HeroId{std::to_string(session.state<RosterState>().nextId++)};
    if (ServerHero* owned = findBy(rosterOf(session).heroes, &ServerHero::id, hero.id)) {
        *owned = hero;
        session.send(SC_REQUEST_HERO_LIST{.type = HeroListType::Updated, .heroes = {hero}});
    } else {
        rosterOf(session).heroes.push_back(hero);
        session.send(SC_REQUEST_HERO_LIST{.type = HeroListType::Added, .heroes = {hero}});
    }
    noteInHandbook(session, hero.hero_tid);
    updatePower(session);
    countBelongings(session);
    return hero.id;
}

void takeHeroes(Session& session, const std::vector<HeroId>& ids) {
    session.send(SC_REMOVE_HERO{ids});
    std::erase_if(rosterOf(session).heroes, [&](const ServerHero& hero) { return contains(ids, hero.id); });
    updatePower(session);
    countBelongings(session);
}

std::vector<ServerOtherHero> lineUpOf(const Person& person) {
    std::vector<ServerOtherHero> heroes;
    for (std::size_t place = 0; place + 1 < person.heroes.size(); ++place)
        heroes.push_back({.id = HeroId(std::to_string(person.heroes[place])),
                          .hero_tid = {person.heroes[place]},
                          .hero_level = person.level,
                          .hero_star = 5 + person.level / 30,
                          .hero_fight = person.power / 5});
    return heroes;
}

void registerHeroes(Script& script) {
    script.onCommand("add_hero", "Heroes",
                     {{"Taishi Ci of ten stars", "10505 10 140"}, {"Xiahou Dun of eleven stars", "20501 11 230"}},
                     [](Session& session, const CommandWords& words) {
                         std::optional<ServerHero> hero =
                             findHero(session, giveHero(session, words.number(0), words.number(1)));
                         require(hero, "Unknown hero.");
                         hero->hero_level = words.number(2, 1);
                         putHero(session, *hero);
                     });
    script.amend<SC_REQUEST_HERO_LIST>([](Session& session, SC_REQUEST_HERO_LIST& list) {
        if (list.type != HeroListType::Full) return;
        std::optional<SC_REQUEST_HERO_LIST>& roster = session.state<RosterState>().roster;
        if (!roster) roster = list;
        list = *roster;
    });
    keep(script, &RosterState::handbook);
    script.on<CS_REQUEST_HERO_LIST>(
        [](Session& session, const CS_REQUEST_HERO_LIST&) { session.send(rosterOf(session)); });
    script.on<CS_UPDATE_MAX_POS_PREVIEW>(
        [](Session& session, const CS_UPDATE_MAX_POS_PREVIEW&) { session.send(kMorePlaces); });
    script.on<CS_UPDATE_MAX_POS>(buyPlaces);
    script.on<CS_HERO_LOCK>(lockHero);
    script.on<CS_GET_HERO_COLLECT_AWARD>(claimCollectAward);
}

}  // namespace standin
