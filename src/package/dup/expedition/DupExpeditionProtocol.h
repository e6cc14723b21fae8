/*
 * Defines the packets of the hero expedition, with ids from 80001 to 80015. Names with SC come
 * from the server and those with CS go to it. Each PACKET line ties a struct to its id and its
 * fields, so a new member has to be added to that list as well, and both ends must agree on it.
 */
#pragma once

#include "base/Json.h"
#include "package/dup/DupRecords.h"

// A nested record without an id of its own, sent inside the floor info. Current and full health
// travel together, so a wounded enemy can be shown as such.
struct ExpeditionEnemyHero {
    HeroTid hero_tid;
    int hero_star = 0, hero_level = 0;
    Amount hero_hp = 0, hero_hp_max = 0;
    FIELDS(hero_tid, hero_star, hero_level, hero_hp, hero_hp_max)
};

struct SC_EXPEDITION_DIFFICULTY_INFO {
    /// Both 0 for none.
    int chosen = 0, highestCleared = 0;
    PACKET(SC_EXPEDITION_DIFFICULTY_INFO, 80001, chosen, highestCleared)
};
// Answered by the expedition info, which opens the main screen.
struct CS_EXPEDITION_DIFFICULTY_CHOOSE {
    int difficulty = 0;
    PACKET(CS_EXPEDITION_DIFFICULTY_CHOOSE, 80002, difficulty)
};
struct SC_EXPEDITION_INFO {
    int difficulty = 0, curFloor = 0;
    /// Box ids with their states.
    std::vector<TypeValue> boxes;
    // What the expedition has earned so far, stored as the record's award list.
    ItemCounts awards;
    PACKET(SC_EXPEDITION_INFO, 80003, difficulty, curFloor, boxes, awards)
};
struct CS_EXPEDITION_FLOOR_INFO {
    int floor = 0;
    PACKET(CS_EXPEDITION_FLOOR_INFO, 80004, floor)
};
// The enemy line-up of one floor, handed unchanged to the enemy screen.
struct SC_EXPEDITION_FLOOR_INFO {
    int floor = 0;
    std::string name;
    int level = 0, head = 0, headFrame = 0;
    Amount fight = 0;
    std::vector<ExpeditionEnemyHero> heroes;
    /// Hero templates, as numbers or as texts.
    std::vector<Json> substitutes;
    PACKET(SC_EXPEDITION_FLOOR_INFO, 80005, floor, name, level, head, headFrame, fight, heroes, substitutes)
};
struct CS_EXPEDITION_GET_AWARD {
    int boxId = 0;
    PACKET(CS_EXPEDITION_GET_AWARD, 80006, boxId)
};
// Boxes are merged by id, so those not listed keep their state.
struct SC_EXPEDITION_BOX_UPDATE {
    std::vector<TypeValue> boxes;
    PACKET(SC_EXPEDITION_BOX_UPDATE, 80007, boxes)
};

struct CS_EXPEDITION_FRIEND_SUPPORT_PANEL {
    PACKET(CS_EXPEDITION_FRIEND_SUPPORT_PANEL, 80008)
};
// Carries the full lists, while the support update further down carries only changes.
struct SC_EXPEDITION_FRIEND_SUPPORT_PANEL {
    std::vector<ServerDispatchHero> dispatched;
    std::vector<ServerLentHero> supports;
    PACKET(SC_EXPEDITION_FRIEND_SUPPORT_PANEL, 80009, dispatched, supports)
};
struct CS_EXPEDITION_DISPATCH_HERO {
    HeroId heroId;
    PACKET(CS_EXPEDITION_DISPATCH_HERO, 80010, heroId)
};
struct SC_EXPEDITION_DISPATCH_HERO {
    /// 0 is success.
    int result = 0;
    // Read only when the result is success.
    std::vector<ServerDispatchHero> dispatched;
    PACKET(SC_EXPEDITION_DISPATCH_HERO, 80011, result, dispatched)
};
struct CS_EXPEDITION_CHOOSE_SUPPORT {
    SupportId id;
    PACKET(CS_EXPEDITION_CHOOSE_SUPPORT, 80012, id)
};
// Changed entries come whole, but removed ones by id alone.
struct SC_EXPEDITION_FRIEND_SUPPORT_UPDATE {
    std::vector<ServerLentHero> changed;
    std::vector<SupportId> removed;
    PACKET(SC_EXPEDITION_FRIEND_SUPPORT_UPDATE, 80013, changed, removed)
};
struct CS_EXPEDITION_REVIVE {
    std::vector<HeroId> heroIds;
    PACKET(CS_EXPEDITION_REVIVE, 80014, heroIds)
};
// The revives left, their maximum and the price.
struct SC_EXPEDITION_REVIVE_INFO {
    int left = 0, most = 0;
    /// Diamonds for each hero.
    Amount price = 0;
    PACKET(SC_EXPEDITION_REVIVE_INFO, 80015, left, most, price)
};
