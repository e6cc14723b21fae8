/*
 * Carries the sacrifice, displacement, resolving and return of heroes, and the levels of a
 * catalogue, as packets 12401 to 12418. Sacrifices and returns have a preview request, answered
 * with what the player would get, before the request that acts. Displacement, resolving and the
 * catalogue upgrade have no such preview here.
 */
#pragma once

#include "base/Json.h"
#include "package/hero/HeroRequestKinds.h"
#include "package/hero/HeroSideRecords.h"
#include "package/props/ItemRecords.h"

// Giving heroes back or exchanging them, and the catalogue that consumes them.

struct CS_SACRIFICE_HERO_SHOW {
    SacrificeKind kind{};
    /// 1 for all eligible heroes, in place of a list.
    int oneKey = 0;
    std::vector<HeroId> heroIds;
    PACKET(CS_SACRIFICE_HERO_SHOW, 12401, kind, oneKey, heroIds)
};

struct SC_SACRIFICE_HERO_SHOW {
    SacrificeKind kind{};
    int oneKey = 0;
    ServerItems awards;
    PACKET(SC_SACRIFICE_HERO_SHOW, 12402, kind, oneKey, awards)
};

struct CS_SACRIFICE_MATERIAL_SHOW {
    ItemTid tid;
    Amount num = 0;
    PACKET(CS_SACRIFICE_MATERIAL_SHOW, 12403, tid, num)
};

// Repeats template and amount, so an answer for 5 pieces can be told from one for 6 when the
// player changes the amount quickly.
struct SC_SACRIFICE_MATERIAL_SHOW {
    ItemTid tid;
    Amount num = 0;
    ServerItems awards;
    PACKET(SC_SACRIFICE_MATERIAL_SHOW, 12404, tid, num, awards)
};

// Has no `SacrificeKind`, unlike the preview, so `oneKey` and the list are all that selects the
// heroes.
struct CS_SACRIFICE_HERO {
    int oneKey = 0;
    std::vector<HeroId> heroIds;
    PACKET(CS_SACRIFICE_HERO, 12405, oneKey, heroIds)
};

struct CS_SACRIFICE_MATERIAL {
    ItemTid tid;
    Amount num = 0;
    PACKET(CS_SACRIFICE_MATERIAL, 12406, tid, num)
};

struct SC_SACRIFICE_MATERIAL {
    int result = 0;
    // Stands behind `result` here but ahead of it in `SC_UNLOCK_HOLY`. The order belongs to the
    // packet, so keep it when copying a reply.
    Json unread;
    PACKET(SC_SACRIFICE_MATERIAL, 12407, result, unread)
};

struct CS_HERO_DISPLACE {
    HeroId heroId;
    std::vector<HeroId> materials;
    PACKET(CS_HERO_DISPLACE, 12408, heroId, materials)
};

struct SC_HERO_DISPLACE {
    int result = 0;
    HeroId id;
    HeroTid hero_tid;
    PACKET(SC_HERO_DISPLACE, 12409, result, id, hero_tid)
};

struct CS_HERO_RESOLVE {
    HeroId heroId;
    PACKET(CS_HERO_RESOLVE, 12410, heroId)
};

struct SC_HERO_RESOLVE {
    int result = 0;
    Json unread;
    PACKET(SC_HERO_RESOLVE, 12411, result, unread)
};

// A short form of a hero, without the lists of worn things that `ServerHero` has.
struct ReturnedHero {
    HeroId id;
    HeroTid hero_tid;
    int hero_star = 0;
    int hero_level = 0;
    int fashion_id = 0;
    FIELDS(id, hero_tid, hero_star, hero_level, fashion_id)
};

struct CS_HERO_BACK_PREVIEW {
    HeroBackKind kind{};
    HeroId heroId;
    PACKET(CS_HERO_BACK_PREVIEW, 12412, kind, heroId)
};

struct SC_HERO_BACK_PREVIEW {
    HeroBackKind kind{};
    std::vector<ReturnedHero> heroList;
    ServerItems itemList;
    PACKET(SC_HERO_BACK_PREVIEW, 12413, kind, heroList, itemList)
};

// Takes the same kind and hero as `CS_HERO_BACK_PREVIEW`; both must be unchanged for the return to
// match the preview.
struct CS_HERO_BACK {
    HeroBackKind kind{};
    HeroId heroId;
    PACKET(CS_HERO_BACK, 12414, kind, heroId)
};

struct SC_HERO_BACK {
    HeroBackKind kind{};
    int result = 0;
    Json unread;
    PACKET(SC_HERO_BACK, 12415, kind, result, unread)
};

struct SC_GOD_HERO_CATALOGUE_INFO {
    Columns<ServerCatalogueLevel> levels;
    PACKET(SC_GOD_HERO_CATALOGUE_INFO, 12416, levels)
};

struct CS_UPGRADE_GOD_HERO_CATALOGUE {
    int catalogueId = 0;
    std::vector<HeroId> heroIds;
    PACKET(CS_UPGRADE_GOD_HERO_CATALOGUE, 12417, catalogueId, heroIds)
};

// Names one entry and its level, so that entry can be updated without a new full list.
struct SC_UPGRADE_GOD_HERO_CATALOGUE {
    int result = 0;
    int catalogueId = 0;
    int level = 0;
    PACKET(SC_UPGRADE_GOD_HERO_CATALOGUE, 12418, result, catalogueId, level)
};
