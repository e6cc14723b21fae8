/*
 * Defines the messages exchanged with the server about runes. Requests have odd numbers and their
 * answers the even number that follows, as in 28001 and 28002. RuneController fills the requests
 * by position, so the order of the fields matters there as well as in the PACKET lists.
 */
#pragma once

#include "package/bag/BagDefine.h"
#include "package/common/GameTypes.h"
#include "package/common/IdOrZero.h"

// A worn rune is named by `WAREHOUSE` and its wearer, one in the bag by `BAG` and hero 0.

struct CS_SET_HERO_RUNE {
    // A plain id rather than IdOrZero, because a rune is always put on some hero.
    HeroId heroId;
    int pos = 0;
    ItemId itemId;
    PACKET(CS_SET_HERO_RUNE, 28001, heroId, pos, itemId)
};

struct SC_SET_HERO_RUNE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_SET_HERO_RUNE, 28002, heroId, result)
};

struct CS_UNSET_HERO_RUNE {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_UNSET_HERO_RUNE, 28003, heroId, pos)
};

struct SC_UNSET_HERO_RUNE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_UNSET_HERO_RUNE, 28004, heroId, result)
};

struct CS_GET_RUNE_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    // Zero stands for a rune in the bag; RuneController makes it from an empty id.
    IdOrZero heroId;
    PACKET(CS_GET_RUNE_RECAST_INFO, 28005, bagType, itemId, heroId)
};

// Handed on whole as the argument of the reset view.
struct SC_GET_RUNE_RECAST_INFO {
    BAG_TYPE package_type{};
    ItemId id;
    int count = 0;
    int max_count = 0;
    AttrValues attrs;
    std::vector<int> skills;
    HeroId hero_id;
    PACKET(SC_GET_RUNE_RECAST_INFO, 28006, package_type, id, count, max_count, attrs, skills, hero_id)
};

struct CS_RUNE_RECAST {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_RUNE_RECAST, 28007, bagType, itemId, heroId)
};

struct SC_RUNE_RECAST {
    // The answer names neither rune nor hero, so its handler can only report success.
    int result = 0;
    PACKET(SC_RUNE_RECAST, 28008, result)
};

struct CS_SAVE_RUNE_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_SAVE_RUNE_RECAST_INFO, 28009, bagType, itemId, heroId)
};

struct SC_SAVE_RUNE_RECAST_INFO {
    // This and the next field keep the places before heroId in the list; the handler looks at
    // neither.
    Json unread1;
    Json unread2;
    HeroId heroId;
    int result = 0;
    PACKET(SC_SAVE_RUNE_RECAST_INFO, 28010, unread1, unread2, heroId, result)
};

struct CS_RUNE_DECOMPOSE {
    ItemId itemId;
    PACKET(CS_RUNE_DECOMPOSE, 28011, itemId)
};

struct SC_RUNE_DECOMPOSE {
    int result = 0;
    PACKET(SC_RUNE_DECOMPOSE, 28012, result)
};

struct CS_RUNE_PLUS {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_RUNE_PLUS, 28013, bagType, itemId, heroId)
};

struct SC_RUNE_PLUS {
    // The result leads here, while the answers to wearing, taking off and saving have it last.
    int result = 0;
    BAG_TYPE bagType{};
    ItemId itemId;
    HeroId heroId;
    PACKET(SC_RUNE_PLUS, 28014, result, bagType, itemId, heroId)
};

/// The rune is named by its wearer or, in the bag, by its id.
struct CS_RUNE_SKILL_FUSION {
    // Both ids may be zero, each on its own.
    IdOrZero heroId;
    IdOrZero runeId;
    ItemId fusionItemId;
    PACKET(CS_RUNE_SKILL_FUSION, 28015, heroId, runeId, fusionItemId)
};

// Carries no result, so its arrival alone counts as the answer.
struct SC_RUNE_SKILL_FUSION {
    HeroId heroId;
    ItemId itemId;
    PACKET(SC_RUNE_SKILL_FUSION, 28016, heroId, itemId)
};
