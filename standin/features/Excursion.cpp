/*
 * Runs sieges of tile-map cities: the objects of the maps are read once for the whole program, and
 * each session keeps what has become of the cells. A siege request sets the floor, and requests
 * about a cell are then resolved against that floor, where 0 means that no siege is on. A monster
 * is fought through planFight and may then wait for the choice of a trophy; other objects take
 * effect in operate. The health of the player's heroes lives in the excursion line-up and that of
 * the enemies in the session state, so both carry over between fights.
 */
#include "base/Error.h"
#include "package/excursion/ExcursionProtocol.h"
#include "package/excursion/ExcursionTables.h"
#include "package/friend/FriendProtocol.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/tilemap/TileMapData.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"

// The sieges of the excursion: what stands on the cells of each city, and what has become of it.

namespace standin {
namespace {

using namespace ExcursionDefine;

constexpr int kMercenaries = 4, kTrophies = 3;
/// In hundredths, of a hero who has won a fight: one is hit hard.
constexpr int kLeftOfFirst = 30, kLeftOfOthers = 75;
// Ids of the attributes that a Footprint weakens: showId 1 picks the first, any other showId the
// second.
constexpr int kAttackRate = 118, kDefenceRate = 119;
constexpr Amount kWeakening = -1000;

struct Thing {
    ObjectType type{};
    // Its meaning depends on the type: for a monster the key in monster_list, for a Stratagem the
    // portal, for a Footprint the choice of the attribute.
    int showId = 0;
    /// Of a box, its place among the city's.
    int number = 0;
};
using Things = std::map<int, Thing>;

// Takes the first cell, row by row, whose centre lies less than one tip height from the point. A
// point without such a cell ends in fail, so a misplaced object is not put on some other cell.
ExcursionGrid gridAt(const TileMapData& map, Vec2 point) {
    for (int y = 0; y < map.rows; ++y)
        for (int x = 0; x < map.columns; ++x)
            if ((map.getCellBox({x, y}).center() - point).length() < map.getTipHeight()) return {x, y};
    fail("an object stands between two cells");
}

Things readThings(int floor) {
    const std::filesystem::path content = dataFolder() / "../../content";
    const auto read = [&](const std::string& name) { return readFile(content / name).value(); };
    const std::string name = fmt::format("map_{}.tmx", floor);
    const TileMapData map = TileMapData::parse(read(name), name, read);
    Things things;
    int boxes = 0;
    for (const TileMapData::Object& object : map.findObjects("ObjectGroup")->objects) {
        const auto number = [&](const char* property) { return parseInt(object.properties.at(property)).value(); };
        Thing thing{static_cast<ObjectType>(number("ObjectType")), number("ShowId")};
        // Boxes are numbered from 0 in the order of the object group, and takeBox uses the number
        // as an index into box_list. Reordering the objects in the map file therefore changes
        // which award a box gives.
        if (thing.type == ObjectType::Box) thing.number = boxes++;
        things[gridAt(map, object.position).getId()] = thing;
    }
    return things;
}

/// What stands in a city, by grid id.
const Things& thingsOf(int floor) {
    // Filled at the first call with the maps of all configured cities, so a broken map shows at
    // the first use of any city.
    static const std::map<int, Things> cities = [] {
        std::map<int, Things> all;
        for (const int city : keysOf(allRows<ConfigManager::getExcursionCfg>())) all[city] = readThings(city);
        return all;
    }();
    return cities.at(floor);
}

struct City {
    std::map<int, ExcursionGridState> cells;
    int boxes = 0;
    std::vector<int> guides;
};

// Apart from cities, the fields belong to the current siege and are replaced by beginSiege. Ending
// a siege sets floor to 0 and leaves the rest until then.
struct Excursion {
    int floor = 0;
    std::map<int, City> cities;
    SC_EXCURSION_PLAYER_GRID place;
    PortalId portal{};
    AttrValues attrs;
    std::vector<int> trophies;
    /// By the cell where they were last met.
    std::map<int, std::vector<ExcursionHero>> enemies;

    // Throws while floor is 0, so a caller makes sure of a running siege first, for instance
    // through thingAt, which gives null without one.
    City& city() { return cities.at(floor); }
    const ExcursionCfg& cfg() const { return *findRow<ConfigManager::getExcursionCfg>(floor); }
    const Thing* thingAt(int gridId) const { return floor == 0 ? nullptr : findValue(thingsOf(floor), gridId); }
};

Excursion& excursionOf(Session& session) {
    Excursion& excursion = session.state<Excursion>();
    if (!excursion.cities.empty()) return excursion;
    for (const auto& [floor, cfg] : allRows<ConfigManager::getExcursionCfg>()) {
        City& city = excursion.cities[floor];
        // Player and Effect objects get no cell, as they have no state to follow.
        for (const auto& [gridId, thing] : thingsOf(floor))
            if (thing.type != ObjectType::Player && thing.type != ObjectType::Effect) city.cells[gridId] = {gridId};
        city.guides = mapped(cfg.guide_list, &ExcursionGuideCfg::getGridId);
    }
    return excursion;
}

void sendProgress(Session& session) {
    const Excursion& excursion = excursionOf(session);
    SC_EXCURSION_FLOOR_PROGRESS_INFO progress{.doingFloor = excursion.floor};
    for (const auto& [floor, city] : excursion.cities)
        progress.floors.push_back(
            {floor, city.boxes, static_cast<int>(findRow<ConfigManager::getExcursionCfg>(floor)->box_list.size())});
    session.send(progress);
}

void sendCity(Session& session) {
    Excursion& excursion = excursionOf(session);
    session.send(SC_EXCURSION_GRID_INFO{valuesOf(excursion.city().cells)});
    session.send(SC_EXCURSION_GUIDE_INFO{excursion.city().guides});
    session.send(excursion.place);
    session.send(SC_EXCURSION_PORTAL_INFO{excursion.portal});
    session.send(SC_EXCURSION_MONSTER_EXTRA_ATTR{excursion.attrs});
}

/// What was done once lasts, even when the monster comes back.
void setState(Session& session, int gridId, GridState state) {
    ExcursionGridState& cell = excursionOf(session).city().cells.at(gridId);
    cell.state = state;
    // Keeps the highest state reached, which relies on GridState being ordered by progress. The
    // current state may fall back, as when gatherMonsters sets a beaten monster to Uncomplete.
    cell.oldState = std::max(cell.oldState, state);
    session.send(SC_EXCURSION_GRID_INFO{{{cell}}});
}

void beginSiege(Session& session, int floor) {
    Excursion& excursion = excursionOf(session);
    // The new value is complete before it is assigned, so the cities are moved out and back in,
    // while the place, portal, attributes, trophies and enemies start empty.
    excursion = {.floor = floor, .cities = std::move(excursion.cities)};
    // Boxes keep their state, so an opened one gives nothing in a later siege. The states are
    // written without setState because onSiege sends the whole city right after.
    for (auto& [gridId, cell] : excursion.city().cells)
        if (thingsOf(floor).at(gridId).type != ObjectType::Box) cell.state = GridState::Uncomplete;
    // A line-up with nothing but its key drops the heroes, health records and hired mercenaries of
    // the siege before.
    putLineUp(session, {Formation_Type::Excursion, FormationDefine::kDefaultFormationId});
}

// Asking for the floor already under siege resumes it with nothing lost; another floor, or the
// same one after End, starts afresh. An unknown floor gets no answer.
void onSiege(Session& session, const CS_EXCURSION_SIEGE& request) {
    Excursion& excursion = excursionOf(session);
    if (!excursion.cities.contains(request.floor)) return;
    if (request.mode == ExcursionSiege::End) {
        excursion.floor = 0;
        sendProgress(session);
    } else {
        if (excursion.floor != request.floor) beginSiege(session, request.floor);
        sendProgress(session);
        sendCity(session);
    }
    session.send(SC_EXCURSION_SIEGE{request.floor, request.mode});
}

// Enemies are made at the first look and then kept, so onDetails and planFight deal with the same
// ones, wounds included. Their level is the player's at that moment and stays so until a victory
// or a new siege removes them.
std::vector<ExcursionHero>& enemiesAt(Session& session, int gridId, const Thing& monster) {
    Excursion& excursion = excursionOf(session);
    std::vector<ExcursionHero>& enemies = excursion.enemies[gridId];
    if (!enemies.empty()) return enemies;
    const int leader = excursion.cfg().monster_list.at(monster.showId).show_monster, level = Player(session).level();
    for (const int tid : {leader, 20501, 10502, 50509, 20510}) {
        const Amount hp = fighter(tid, 0, level).hp;
        enemies.push_back({HeroId(std::to_string(enemies.size() + 1)), tid, level, 5, powerOf(tid, level, 5), hp, hp});
    }
    return enemies;
}

// Built anew at each call, with full health. The hero ids must come out the same each time,
// because hire and sendMercenary look for an id that the client got from an earlier answer.
std::vector<ExcursionHero> mercenaries() {
    std::vector<ExcursionHero> heroes;
    for (const Person& person : subTable(people(), 1, kMercenaries)) {
        const ServerOtherHero hero = heroesOf(person).front();
        const Amount hp = fighter(hero.hero_tid, 0, hero.hero_level, hero.hero_star).hp;
        heroes.push_back({hero.id, hero.hero_tid, hero.hero_level, hero.hero_star, hero.hero_fight, hp, hp});
    }
    return heroes;
}

PlayerId ownerOf(const HeroId& mercenary) {
    // The hero's id is the owner's id with one more character, so 10011 belongs to 1001. A longer
    // suffix would lead to a wrong owner.
    return PlayerId(mercenary.value.substr(0, mercenary.value.size() - 1));
}

void onDetails(Session& session, const CS_EXCURSION_GRID_DETAIL_INFO& request) {
    const Thing* thing = excursionOf(session).thingAt(request.gridId);
    if (!thing) return;
    SC_EXCURSION_GRID_DETAIL_INFO details{request.gridId, thing->type};
    if (thing->type == ObjectType::Barracks) details.heroes = mercenaries();
    if (isMonster(thing->type)) {
        details.heroes = enemiesAt(session, request.gridId, *thing);
        const auto& trophies = excursionOf(session).cfg().monster_list.at(thing->showId).buff_list;
        // Both bounds move with the cell, so monsters on different cells can offer different
        // trophies: cell 7 gives 7 % 5 = 2 and the bounds 3 and 5.
        details.buffIds = subTable(keysOf(trophies), 1 + request.gridId % 5, kTrophies + request.gridId % 5);
    }
    session.send(details);
}

// The health that heroes carry from fight to fight.

bool isFallen(const FormationHeroHp& hero) {
    return hero.hero_hp == 0;
}

// Works on the health records, where a hero without one counts as unhurt; removing a record
// therefore heals in full.
void heal(Session& session, const std::function<void(std::vector<FormationHeroHp>&)>& change) {
    ServerFormation lineUp = findLineUp(session, Formation_Type::Excursion);
    change(lineUp.hero_hp_list);
    putLineUp(session, lineUp);
}

void hurtHeroes(Session& session, bool won) {
    ServerFormation lineUp = findLineUp(session, Formation_Type::Excursion);
    const std::vector<BattleElement> fighters = fightersOf(session, lineUp);
    for (int index = 0; index < std::ssize(fighters); ++index) {
        // Fighters are matched to the line-up by position, so both must keep the same order.
        const FormationEntry& entry = lineUp.list.at(index);
        FormationHeroHp* known = findBy(lineUp.hero_hp_list, &FormationHeroHp::hero_id, entry.hero_id);
        // A hero without a record starts from full health. The record is looked up again in each
        // round because emplace_back may move the earlier ones.
        if (!known) known = &lineUp.hero_hp_list.emplace_back(entry.player_id, entry.hero_id, fighters[index].hp);
        // Rounded down: 1000 becomes 300 for the first hero and 750 for another, and 750 becomes
        // 562 after a second victory. A health of 1 falls to 0 even then, and a defeat fells the
        // whole line-up.
        known->hero_hp = won ? known->hero_hp * (index == 0 ? kLeftOfFirst : kLeftOfOthers) / 100 : 0;
    }
    // The fallen leave the line-up, but their records stay, so they remain fallen until an Altar
    // removes the records.
    std::erase_if(lineUp.list, [&](const FormationEntry& entry) {
        const auto* hero = findBy(lineUp.hero_hp_list, &FormationHeroHp::hero_id, entry.hero_id);
        return hero && isFallen(*hero);
    });
    putLineUp(session, lineUp);
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const Thing* monster = excursionOf(session).thingAt(request.id);
    // The order of the tests matters: a null thing also covers the lack of a siege, and cells.at
    // is reached for monsters alone, which do have a cell. A beaten monster is refused until it is
    // Uncomplete again.
    plan.isRefused = !monster || !isMonster(monster->type) ||
                     excursionOf(session).city().cells.at(request.id).state != GridState::Uncomplete;
    if (plan.isRefused) return;

    plan.right = {BattlePlayerInfo{.player_name = "City Guard", .level = Player(session).level()}, {}};
    for (const ExcursionHero& hero : enemiesAt(session, request.id, *monster)) {
        BattleElement unit = fighter(hero.tid, 0, hero.level, hero.star);
        // The full health moves to max_hp and the remaining health takes its place, so an enemy
        // worn down before may enter with 501 of 1000.
        unit.max_hp = std::exchange(unit.hp, hero.hp);
        plan.right.units.push_back(unit);
    }
    plan.right = teamOf(*plan.right.player, plan.right.units);
    const ServerFormation lineUp = findLineUp(session, Formation_Type::Excursion);
    // The same swap for the player's heroes, matched by position. A unit past the end of the list
    // or without a record keeps the health it came with.
    for (int index = 0; BattleElement & unit : plan.left.units) {
        const FormationEntry* entry = tryAt(lineUp.list, index++);
        const auto* hero = entry ? findBy(lineUp.hero_hp_list, &FormationHeroHp::hero_id, entry->hero_id) : nullptr;
        if (hero) unit.max_hp = std::exchange(unit.hp, hero->hero_hp);
    }
    plan.award = {};
    plan.onAward = [gridId = request.id, type = monster->type](Session& session, bool won) {
        hurtHeroes(session, won);
        if (!won) {
            // A defeat still wears the enemies down: 1000 goes to 501, then to 251. The added 1
            // keeps them from reaching 0.
            for (ExcursionHero& hero : excursionOf(session).enemies[gridId]) hero.hp = hero.hp / 2 + 1;
            return;
        }
        excursionOf(session).enemies.erase(gridId);
        // A RefreshMonster is done at once; another monster stays Doing until operate receives the
        // choice of a trophy.
        setState(session, gridId, type == ObjectType::RefreshMonster ? GridState::Completed : GridState::Doing);
    };
}

void takeBox(Session& session, const Thing& box) {
    ItemCounts awards;
    for (const ExcursionAwardCfg& award : excursionOf(session).cfg().box_list.at(box.number).award_list)
        awards.push_back({award.tid, award.num});
    ++excursionOf(session).city().boxes;
    sendProgress(session);
    payAward(session, awards);
}

bool hire(Session& session, const Json& id) {
    const std::vector<ExcursionHero> offered = mercenaries();
    const ExcursionHero* hero = findBy(offered, &ExcursionHero::id, fromJson<HeroId>(id));
    // The id comes from the client and must be among those offered. False leaves the barracks open
    // for another try.
    if (!hero) return false;
    ServerFormation lineUp = findLineUp(session, Formation_Type::Excursion);
    lineUp.support_list.push_back(
        {ownerOf(hero->id), hero->id, hero->tid, hero->level, hero->star, hero->fight, hero->hp_max});
    putLineUp(session, lineUp);
    return true;
}

/// False when there is nothing to be done.
bool operate(Session& session, const CS_EXCURSION_GRID_OPERATE& request, const Thing& thing) {
    Excursion& excursion = excursionOf(session);
    const GridState state = excursion.city().cells.at(request.gridId).state;
    if (isMonster(thing.type)) {
        // Monsters are handled in Doing, that is after a victory, and other objects below in
        // Uncomplete. Since onOperate then completes the cell, a victory yields one trophy.
        if (state != GridState::Doing || request.values.empty()) return false;
        return excursion.trophies.push_back(fromJson<int>(request.values.front())), true;
    }
    if (state != GridState::Uncomplete) return false;
    switch (thing.type) {
        case ObjectType::Box: takeBox(session, thing); break;
        case ObjectType::Barracks: return !request.values.empty() && hire(session, request.values.front());
        case ObjectType::Hospital:
            // Dropping the records of the living restores them and leaves the fallen as they are;
            // the Altar below does the reverse.
            heal(session, [](auto& heroes) { std::erase_if(heroes, std::not_fn(&isFallen)); });
            break;
        case ObjectType::Forage:
            heal(session, [](auto& heroes) {
                // Adds half of the present health, so 300 becomes 450 while a fallen hero stays at
                // 0.
                for (auto& hero : heroes) hero.hero_hp += hero.hero_hp / 2;
            });
            break;
        case ObjectType::Altar: heal(session, [](auto& heroes) { std::erase_if(heroes, &isFallen); }); break;
        case ObjectType::Stratagem:
            excursion.portal = static_cast<PortalId>(thing.showId);
            session.send(SC_EXCURSION_PORTAL_INFO{excursion.portal});
            break;
        case ObjectType::Footprint:
            // Entries pile up over a siege: two prints with showId 1 leave attribute 118 in the
            // list twice, at -1000 each.
            excursion.attrs.push_back({thing.showId == 1 ? kAttackRate : kDefenceRate, kWeakening});
            session.send(SC_EXCURSION_MONSTER_EXTRA_ATTR{excursion.attrs});
            break;
        case ObjectType::Hallway: break;
        default: return false;
    }
    return true;
}

void onOperate(Session& session, const CS_EXCURSION_GRID_OPERATE& request) {
    const Thing* thing = excursionOf(session).thingAt(request.gridId);
    if (!thing || !operate(session, request, *thing)) return;
    // Comes after operate, which still needs the old state for its checks. A refused request
    // changes no state and gets no answer.
    setState(session, request.gridId, GridState::Completed);
    session.send(SC_EXCURSION_GRID_OPERATE{request.gridId, thing->type});
}

void onGuide(Session& session, const CS_EXCURSION_GUIDE& request) {
    if (excursionOf(session).floor == 0) return;
    std::vector<int>& guides = excursionOf(session).city().guides;
    // Lasts into later sieges of the city, as beginSiege does not refill the list.
    std::erase_if(guides, [&](int gridId) { return contains(request.gridIds, gridId); });
    session.send(SC_EXCURSION_GUIDE_INFO{guides});
}

/// The card of a mercenary, whom no player is asked for.
bool sendMercenary(Session& session, const CS_GET_HERO_INFO& request) {
    const std::vector<ExcursionHero> offered = mercenaries();
    // The playerId of such a request is read as a grid id, which must hold an object of the
    // current city; the owner is derived from the hero id instead.
    if (!findBy(offered, &ExcursionHero::id, request.heroId) ||
        !excursionOf(session).thingAt(parseInt(request.playerId.value).value_or(0)))
        return false;
    const ServerOtherHero hero = heroesOf(personOf(ownerOf(request.heroId))).front();
    session.send(SC_GET_HERO_INFO{.heroes = {hero},
                                  .playerId = request.playerId,
                                  .attrs = attributesOf(hero),
                                  .source = static_cast<int>(request.source)});
    return true;
}

std::string gatherMonsters(Session& session, const CommandWords&) {
    if (excursionOf(session).floor == 0) return "No city is under siege.";
    // Beaten monsters get fresh enemies at the next meeting, while one not beaten yet keeps its
    // wounds.
    for (const auto& [gridId, thing] : thingsOf(excursionOf(session).floor))
        if (thing.type == ObjectType::RefreshMonster) setState(session, gridId, GridState::Uncomplete);
    return "They are back.";
}

}  // namespace

void registerExcursion(Script& script) {
    script.onEnter([](Session& session) {
        sendProgress(session);
        if (excursionOf(session).floor != 0) sendCity(session);
    });
    script.on<CS_EXCURSION_SIEGE>(&onSiege);
    script.on<CS_EXCURSION_GRID_DETAIL_INFO>(&onDetails);
    script.on<CS_EXCURSION_GRID_OPERATE>(&onOperate);
    script.on<CS_EXCURSION_BUFF_DATA>(
        [](Session& session, const auto&) { session.send(SC_EXCURSION_BUFF_DATA{excursionOf(session).trophies}); });
    script.on<CS_EXCURSION_SYNC_PLAYER_GRID>([](Session& session, const CS_EXCURSION_SYNC_PLAYER_GRID& request) {
        excursionOf(session).place = {request.gridId, request.mapX, request.mapY};
    });
    script.on<CS_EXCURSION_GUIDE>(&onGuide);
    script.tryOn<CS_GET_HERO_INFO>(&sendMercenary);
    onBattle(script, BATTLE_TYPE::Excursion, &planFight);
    script.onCommand("excursion", "Towers", {{"Excursion: the returning enemies come back", "return"}},
                     &gatherMonsters);
}

}  // namespace standin
