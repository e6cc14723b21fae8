/*
 * Defines the packets of holy equipment: `CS_` structs are sent and `SC_` structs are received.
 * `PACKET` ties each struct to its number and lists its fields, so a new field must be added in
 * both places. The controller fills the requests by position, which makes the order of the members
 * part of the contract: swapping two integers such as `planId` and `pos` would still compile and
 * send them exchanged.
 */
#pragma once

#include "base/Json.h"
#include "package/bag/BagDefine.h"
#include "package/common/IdOrZero.h"
#include "package/props/ItemRecords.h"

// Holy equipment and its loadout plans.

// A worn piece is named by `HOlYEQUIP` and its wearer, one in the bag by `BAG` and hero 0.

struct CS_SET_GOD_EQUIP {
    HeroId heroId;
    int pos = 0;
    ItemId itemId;
    PACKET(CS_SET_GOD_EQUIP, 23001, heroId, pos, itemId)
};

// The controller ignores this answer, so neither field is used. `unread` keeps the place of the
// value before `result`.
struct SC_SET_GOD_EQUIP {
    Json unread;
    int result = 0;
    PACKET(SC_SET_GOD_EQUIP, 23002, unread, result)
};

struct CS_UNSET_GOD_EQUIP {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_UNSET_GOD_EQUIP, 23003, heroId, pos)
};

struct SC_UNSET_GOD_EQUIP {
    Json unread;
    int result = 0;
    PACKET(SC_UNSET_GOD_EQUIP, 23004, unread, result)
};

struct CS_ONE_KEY_UNSET {
    HeroId heroId;
    PACKET(CS_ONE_KEY_UNSET, 23005, heroId)
};

struct CS_GET_GOD_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    // `IdOrZero` rather than `HeroId`, because a piece in the bag is sent with hero 0.
    IdOrZero heroId;
    PACKET(CS_GET_GOD_RECAST_INFO, 23006, bagType, itemId, heroId)
};

// Also the argument of the recast screen, which gets the packet unchanged, so a change to these
// fields reaches that screen too.
struct SC_GET_GOD_RECAST_INFO {
    BAG_TYPE package_type{};
    ItemId id;
    int count = 0;
    AttrValues attrs;
    HeroId hero_id;
    PACKET(SC_GET_GOD_RECAST_INFO, 23007, package_type, id, count, attrs, hero_id)
};

struct CS_GOD_RECAST {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    std::vector<int> keptAttrs;
    PACKET(CS_GOD_RECAST, 23008, bagType, itemId, heroId, keptAttrs)
};

// Carries no piece: success is announced by an event, and the recast attributes have to come from
// another packet.
struct SC_GOD_RECAST {
    int result = 0;
    PACKET(SC_GOD_RECAST, 23009, result)
};

struct CS_SAVE_GOD_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_SAVE_GOD_RECAST_INFO, 23010, bagType, itemId, heroId)
};

// Repeats the bag, piece and hero, so the controller can ask for fresh recast data without
// remembering the request.
struct SC_SAVE_GOD_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    HeroId heroId;
    int result = 0;
    PACKET(SC_SAVE_GOD_RECAST_INFO, 23011, bagType, itemId, heroId, result)
};

struct CS_SELL_GOD_PREVIEW {
    ItemId itemId;
    PACKET(CS_SELL_GOD_PREVIEW, 23012, itemId)
};

// Names its piece, so the sale screen can be opened from this packet alone.
struct SC_SELL_GOD_PREVIEW {
    ItemId itemId;
    ServerItems awards;
    PACKET(SC_SELL_GOD_PREVIEW, 23013, itemId, awards)
};

struct CS_SELL_GOD {
    ItemId itemId;
    PACKET(CS_SELL_GOD, 23014, itemId)
};

struct CS_ONE_KEY_SELL_PREVIEW {
    std::vector<int> stars;
    std::vector<int> steps;
    PACKET(CS_ONE_KEY_SELL_PREVIEW, 23015, stars, steps)
};

// Does not say which stars and steps it answers; the controller has to keep them from the request.
struct SC_ONE_KEY_SELL_PREVIEW {
    int num = 0;
    ServerItems awards;
    PACKET(SC_ONE_KEY_SELL_PREVIEW, 23016, num, awards)
};

// Sends the stars and steps again, not a list of pieces.
struct CS_ONE_KEY_SELL {
    std::vector<int> stars;
    std::vector<int> steps;
    PACKET(CS_ONE_KEY_SELL, 23017, stars, steps)
};

/// Turns a piece into another template. A worn one is named by hero and slot, one in the bag by its id.
struct CS_CHANGE_GOD_EQUIP {
    IdOrZero heroId;
    int pos = 0;
    IdOrZero itemId;
    ItemTid targetTid;
    PACKET(CS_CHANGE_GOD_EQUIP, 23027, heroId, pos, itemId, targetTid)
};

struct ServerHolyPlanSlot {
    int pos = 0;
    /// 0 for an empty position.
    ItemId god_id;
    FIELDS(pos, god_id)
};

struct ServerHolyPlan {
    int id = 0;
    std::string name;
    std::vector<ServerHolyPlanSlot> god_list;
    FIELDS(id, name, god_list)
};

// Every loadout at once. The layout equals that of `SC_UPDATE_GOD_MANAGER`; only the handler tells
// the model whether the list is full or partial.
struct SC_SEND_GOD_MANAGER {
    std::vector<ServerHolyPlan> plans;
    PACKET(SC_SEND_GOD_MANAGER, 23018, plans)
};

struct SC_UPDATE_GOD_MANAGER {
    std::vector<ServerHolyPlan> plans;
    PACKET(SC_UPDATE_GOD_MANAGER, 23019, plans)
};

struct CS_SET_MANAGER_INFO {
    int planId = 0;
    int pos = 0;
    ItemId itemId;
    PACKET(CS_SET_MANAGER_INFO, 23020, planId, pos, itemId)
};

// The position is enough here, so no piece is named.
struct CS_UNSET_MANAGER_INFO {
    int planId = 0;
    int pos = 0;
    PACKET(CS_UNSET_MANAGER_INFO, 23021, planId, pos)
};

struct CS_SET_MANAGER_NAME {
    int planId = 0;
    std::string name;
    PACKET(CS_SET_MANAGER_NAME, 23022, planId, name)
};

struct CS_SAVE_HERO_MANAGER {
    HeroId heroId;
    int planId = 0;
    PACKET(CS_SAVE_HERO_MANAGER, 23023, heroId, planId)
};

// The loadout comes first here but second in `CS_SAVE_HERO_MANAGER`, which runs the other way,
// from hero to loadout.
struct CS_USE_GOD_MANAGER {
    int planId = 0;
    HeroId heroId;
    PACKET(CS_USE_GOD_MANAGER, 23024, planId, heroId)
};

struct CS_UNLOCK_GOD_MANAGER {
    int planNumber = 0;
    PACKET(CS_UNLOCK_GOD_MANAGER, 23025, planNumber)
};

struct SC_UNLOCK_GOD_MANAGER {
    Json unread;
    int result = 0;
    PACKET(SC_UNLOCK_GOD_MANAGER, 23026, unread, result)
};
