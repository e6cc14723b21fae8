/*
 * Defines the packets that carry the collecting of heroes between client and server, CS_ for
 * requests and SC_ for what comes back. Lists such as the handbook, catalogue levels and holies
 * arrive whole and are kept by the models of the hero bag, while the smaller replies report the
 * result of one request. Requests that spend heroes name them singly by HeroId; those about a kind
 * of hero use its HeroTid.
 */
#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

// What collects heroes: the handbook, the catalogue, the holy of each camp, and second images.

struct ServerHandbookEntry {
    HeroTid tid;
    /// 1 once its collection award is claimed.
    int state = 0;
    FIELDS(tid, state)
};

/// The templates ever owned.
struct SC_HISTORY_HERO {
    Columns<ServerHandbookEntry> entries;
    PACKET(SC_HISTORY_HERO, 72001, entries)
};

struct CS_GET_HERO_COLLECT_AWARD {
    HeroTid tid;
    PACKET(CS_GET_HERO_COLLECT_AWARD, 72002, tid)
};

struct SC_GET_HERO_COLLECT_AWARD {
    int result = 0;
    HeroTid tid;
    PACKET(SC_GET_HERO_COLLECT_AWARD, 72003, result, tid)
};

// A catalogue without an entry counts as level 0 in HeroCatalogue.
struct ServerCatalogueLevel {
    int id = 0;
    int level = 0;
    FIELDS(id, level)
};

struct SC_GOD_HERO_CATALOGUE_INFO {
    Columns<ServerCatalogueLevel> levels;
    PACKET(SC_GOD_HERO_CATALOGUE_INFO, 72004, levels)
};

struct CS_UPGRADE_GOD_HERO_CATALOGUE {
    int catalogueId = 0;
    std::vector<HeroId> heroIds;
    PACKET(CS_UPGRADE_GOD_HERO_CATALOGUE, 72005, catalogueId, heroIds)
};

struct SC_UPGRADE_GOD_HERO_CATALOGUE {
    int result = 0;
    int catalogueId = 0;
    int level = 0;
    PACKET(SC_UPGRADE_GOD_HERO_CATALOGUE, 72006, result, catalogueId, level)
};

// The state of one camp's holy. The id doubles as the key into the holy config, exp counts within
// the present level, and step is the number of steps already taken.
struct ServerHoly {
    CAMP id{};
    /// 1 once it is unlocked.
    int state = 0;
    int lv = 0;
    Amount exp = 0;
    int step = 0;
    FIELDS(id, state, lv, exp, step)
};

struct SC_HOLY_INFO {
    std::vector<ServerHoly> list;
    PACKET(SC_HOLY_INFO, 72007, list)
};

// Entries are full records, not differences: HeroHolies::updateHolyInfo builds a new record from
// each, so a field left at its default overwrites the old value.
struct SC_UPDATE_HOLY {
    std::vector<ServerHoly> list;
    PACKET(SC_UPDATE_HOLY, 72008, list)
};

struct CS_UNLOCK_HOLY {
    CAMP camp{};
    std::vector<HeroId> heroIds;
    PACKET(CS_UNLOCK_HOLY, 72009, camp, heroIds)
};

struct SC_UNLOCK_HOLY {
    // Listed first so that result keeps its place as the second field.
    Json unread;
    int result = 0;
    PACKET(SC_UNLOCK_HOLY, 72010, unread, result)
};

struct CS_HOLY_UP_LV {
    CAMP camp{};
    PACKET(CS_HOLY_UP_LV, 72011, camp)
};

struct CS_HOLY_UP_STEP {
    CAMP camp{};
    PACKET(CS_HOLY_UP_STEP, 72012, camp)
};

struct CS_RESET_HOLY_STEP {
    CAMP camp{};
    PACKET(CS_RESET_HOLY_STEP, 72013, camp)
};

struct CS_RESET_HOLY_STEP_PREVIEW {
    CAMP camp{};
    PACKET(CS_RESET_HOLY_STEP_PREVIEW, 72014, camp)
};

struct SC_RESET_HOLY_STEP_PREVIEW {
    int id = 0;
    Columns<ItemCount> awards;
    PACKET(SC_RESET_HOLY_STEP_PREVIEW, 72015, id, awards)
};

// Both lists are complete, and HeroFigures replaces what it held with them.
struct SC_GET_ACTIVE_TWO_IMAGE_HERO {
    std::vector<int> unlockedTids;
    std::vector<int> usingTids;
    PACKET(SC_GET_ACTIVE_TWO_IMAGE_HERO, 72016, unlockedTids, usingTids)
};

struct CS_ACTIVE_TWO_IMAGE_HERO {
    HeroTid hero_tid;
    PACKET(CS_ACTIVE_TWO_IMAGE_HERO, 72017, hero_tid)
};

struct SC_ACTIVE_TWO_IMAGE_HERO {
    int result = 0;
    HeroTid hero_tid;
    PACKET(SC_ACTIVE_TWO_IMAGE_HERO, 72018, result, hero_tid)
};

// The numbers run against the names: the second image is 1 and the first is 2.
enum class HeroFigureChoice { Second = 1, First = 2 };

struct CS_USE_TWO_IMAGE_HERO {
    HeroTid hero_tid;
    // Starts as 0, which is neither choice, so a sender has to set it.
    HeroFigureChoice image{};
    PACKET(CS_USE_TWO_IMAGE_HERO, 72019, hero_tid, image)
};

struct SC_USE_TWO_IMAGE_HERO {
    int result = 0;
    Json unread1;
    Json unread2;
    PACKET(SC_USE_TWO_IMAGE_HERO, 72020, result, unread1, unread2)
};
