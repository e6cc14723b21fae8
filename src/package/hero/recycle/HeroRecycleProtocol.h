/*
 * Defines the messages exchanged with the server for sacrificing, displacing, resolving and
 * setting back heroes. CS_ packets are requests and SC_ packets are answers, with PACKET giving
 * each its number and its fields. The SHOW and PREVIEW packets ask what would be returned, and
 * separate packets carry the action out.
 */
#pragma once

#include "base/Json.h"
#include "package/fashion/FashionKeys.h"
#include "package/props/ItemRecords.h"

// Giving heroes back or exchanging them.

enum class SacrificeKind { Sacrifice = 1, Forget = 2 };

struct CS_SACRIFICE_HERO_SHOW {
    SacrificeKind kind{};
    /// 1 for all eligible heroes, in place of a list.
    int oneKey = 0;
    // Stays empty when oneKey is 1.
    std::vector<HeroId> heroIds;
    PACKET(CS_SACRIFICE_HERO_SHOW, 73001, kind, oneKey, heroIds)
};

// Repeats the kind and oneKey but not the hero ids, so the sender has to remember which heroes it
// asked about.
struct SC_SACRIFICE_HERO_SHOW {
    SacrificeKind kind{};
    int oneKey = 0;
    ServerItems awards;
    PACKET(SC_SACRIFICE_HERO_SHOW, 73002, kind, oneKey, awards)
};

struct CS_SACRIFICE_MATERIAL_SHOW {
    ItemTid tid;
    Amount num = 0;
    PACKET(CS_SACRIFICE_MATERIAL_SHOW, 73003, tid, num)
};

// Repeats the fragment and its number, so the confirmation can be filled from this packet alone.
struct SC_SACRIFICE_MATERIAL_SHOW {
    ItemTid tid;
    Amount num = 0;
    ServerItems awards;
    PACKET(SC_SACRIFICE_MATERIAL_SHOW, 73004, tid, num, awards)
};

// Carries no kind, unlike its preview. Either oneKey is 1 or heroIds names the heroes.
struct CS_SACRIFICE_HERO {
    int oneKey = 0;
    std::vector<HeroId> heroIds;
    PACKET(CS_SACRIFICE_HERO, 73005, oneKey, heroIds)
};

struct CS_SACRIFICE_MATERIAL {
    ItemTid tid;
    Amount num = 0;
    PACKET(CS_SACRIFICE_MATERIAL, 73006, tid, num)
};

struct SC_SACRIFICE_MATERIAL {
    int result = 0;
    Json unread;
    PACKET(SC_SACRIFICE_MATERIAL, 73007, result, unread)
};

struct CS_HERO_DISPLACE {
    HeroId heroId;
    std::vector<HeroId> materials;
    PACKET(CS_HERO_DISPLACE, 73008, heroId, materials)
};

struct SC_HERO_DISPLACE {
    int result = 0;
    HeroId id;
    // The template that the hero had before the displacement.
    HeroTid hero_tid;
    PACKET(SC_HERO_DISPLACE, 73009, result, id, hero_tid)
};

struct CS_HERO_RESOLVE {
    HeroId heroId;
    PACKET(CS_HERO_RESOLVE, 73010, heroId)
};

struct SC_HERO_RESOLVE {
    int result = 0;
    // Takes the rest of the answer as plain Json, as only the result is used.
    Json unread;
    PACKET(SC_HERO_RESOLVE, 73011, result, unread)
};

// These numbers travel in the packets, so they have to stay as the server knows them.
enum class HeroBackKind { StarBack = 1, Reset = 2 };

struct ReturnedHero {
    HeroId id;
    HeroTid hero_tid;
    int hero_star = 0;
    int hero_level = 0;
    SkinKey fashion_id;
    FIELDS(id, hero_tid, hero_star, hero_level, fashion_id)
};

struct CS_HERO_BACK_PREVIEW {
    HeroBackKind kind{};
    HeroId heroId;
    PACKET(CS_HERO_BACK_PREVIEW, 73012, kind, heroId)
};

// Answers the previews of both kinds, and the kind decides where it is shown.
struct SC_HERO_BACK_PREVIEW {
    HeroBackKind kind{};
    std::vector<ReturnedHero> heroList;
    ServerItems itemList;
    PACKET(SC_HERO_BACK_PREVIEW, 73013, kind, heroList, itemList)
};

struct CS_HERO_BACK {
    HeroBackKind kind{};
    HeroId heroId;
    PACKET(CS_HERO_BACK, 73014, kind, heroId)
};

struct SC_HERO_BACK {
    // Lets the handler tell a finished star back from a reset, since both answers share this
    // packet.
    HeroBackKind kind{};
    int result = 0;
    Json unread;
    PACKET(SC_HERO_BACK, 73015, kind, result, unread)
};
