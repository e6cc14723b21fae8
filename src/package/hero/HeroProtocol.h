/*
 * Lists, locks, shares and grades heroes and enlarges the roster through packets 12001 to 12011.
 * One list packet serves for the full roster, for additions and for updates, told apart by its
 * type, while removals have a packet of their own that carries ids alone. Enlarging takes two
 * requests: the first is answered with places and price, the second with the capacity.
 */
#pragma once

#include "package/chat/model/ChatDefine.h"
#include "package/hero/HeroRecords.h"

// The roster. In all hero packets a result of 1 is success.

enum class HeroListType { Full = 0, Added = 1, Updated = 2 };

struct CS_REQUEST_HERO_LIST {
    PACKET(CS_REQUEST_HERO_LIST, 12001)
};

struct SC_REQUEST_HERO_LIST {
    // Starts as `Full`, the enumerator with the value 0.
    HeroListType type{};
    /// Counts only in a full list.
    int capacity = 0;
    std::vector<ServerHero> heroes;
    PACKET(SC_REQUEST_HERO_LIST, 12002, type, capacity, heroes)
};

struct SC_REMOVE_HERO {
    std::vector<HeroId> ids;
    PACKET(SC_REMOVE_HERO, 12003, ids)
};

struct CS_UPDATE_MAX_POS_PREVIEW {
    PACKET(CS_UPDATE_MAX_POS_PREVIEW, 12004)
};

struct SC_UPDATE_MAX_POS_PREVIEW {
    int places = 0;
    /// In diamonds.
    Amount price = 0;
    PACKET(SC_UPDATE_MAX_POS_PREVIEW, 12005, places, price)
};

struct CS_UPDATE_MAX_POS {
    PACKET(CS_UPDATE_MAX_POS, 12006)
};

struct SC_UPDATE_MAX_POS {
    int capacity = 0;
    PACKET(SC_UPDATE_MAX_POS, 12007, capacity)
};

struct CS_HERO_LOCK {
    HeroId heroId;
    int lock = 0;
    PACKET(CS_HERO_LOCK, 12008, heroId, lock)
};

struct CS_SHARE_HERO {
    HeroId heroId;
    ChatDefine::channelID channel{};
    PACKET(CS_SHARE_HERO, 12009, heroId, channel)
};

/// The score of one way of becoming stronger.
struct HeroGrade {
    Amount self_grade = 0;
    Amount max_grade = 0;
    FIELDS(self_grade, max_grade)
};

struct CS_HERO_GRADE {
    HeroId heroId;
    PACKET(CS_HERO_GRADE, 12010, heroId)
};

struct SC_HERO_GRADE {
    HeroId id;
    std::vector<HeroGrade> list;
    PACKET(SC_HERO_GRADE, 12011, id, list)
};
