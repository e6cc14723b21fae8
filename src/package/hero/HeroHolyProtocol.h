/*
 * Lays out packets 12301 to 12335, by which the holy of each camp is unlocked, raised and reset,
 * holy equipment is worn, recast and sold, and plans of such equipment are edited and applied. The
 * reset of a step and both ways of selling come in two stages: a preview request is answered with
 * the awards, and a second request with the same arguments carries the action out. Recasting has
 * stages of its own, from the information through the recast to the saving of its outcome.
 */
#pragma once

#include "base/Json.h"
#include "package/bag/BagDefine.h"
#include "package/hero/HeroSideRecords.h"
#include "package/hero/IdOrZero.h"
#include "package/props/ItemRecords.h"

// The holy of each camp, holy equipment and its loadout plans.

struct SC_HOLY_INFO {
    std::vector<ServerHoly> list;
    PACKET(SC_HOLY_INFO, 12301, list)
};

struct SC_UPDATE_HOLY {
    std::vector<ServerHoly> list;
    PACKET(SC_UPDATE_HOLY, 12302, list)
};

struct CS_UNLOCK_HOLY {
    CAMP camp{};
    // Single heroes, not templates: two copies of one template have different ids.
    std::vector<HeroId> heroIds;
    PACKET(CS_UNLOCK_HOLY, 12303, camp, heroIds)
};

struct SC_UNLOCK_HOLY {
    // Kept as raw `Json` and listed ahead of `result`, so the order of the packet's fields stays
    // intact.
    Json unread;
    // Starts at 0, which is not success, since hero packets report success with 1.
    int result = 0;
    PACKET(SC_UNLOCK_HOLY, 12304, unread, result)
};

struct CS_HOLY_UP_LV {
    CAMP camp{};
    PACKET(CS_HOLY_UP_LV, 12305, camp)
};

struct CS_HOLY_UP_STEP {
    CAMP camp{};
    PACKET(CS_HOLY_UP_STEP, 12306, camp)
};

struct CS_RESET_HOLY_STEP {
    CAMP camp{};
    PACKET(CS_RESET_HOLY_STEP, 12307, camp)
};

struct CS_RESET_HOLY_STEP_PREVIEW {
    CAMP camp{};
    PACKET(CS_RESET_HOLY_STEP_PREVIEW, 12308, camp)
};

struct SC_RESET_HOLY_STEP_PREVIEW {
    int id = 0;
    Columns<ItemCount> awards;
    PACKET(SC_RESET_HOLY_STEP_PREVIEW, 12309, id, awards)
};

// A worn piece is named by `HOlYEQUIP` and its wearer, one in the bag by `BAG` and hero 0.

struct CS_SET_GOD_EQUIP {
    HeroId heroId;
    int pos = 0;
    ItemId itemId;
    PACKET(CS_SET_GOD_EQUIP, 12310, heroId, pos, itemId)
};

struct SC_SET_GOD_EQUIP {
    Json unread;
    int result = 0;
    PACKET(SC_SET_GOD_EQUIP, 12311, unread, result)
};

struct CS_UNSET_GOD_EQUIP {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_UNSET_GOD_EQUIP, 12312, heroId, pos)
};

struct SC_UNSET_GOD_EQUIP {
    Json unread;
    int result = 0;
    PACKET(SC_UNSET_GOD_EQUIP, 12313, unread, result)
};

// The three fields are one address and must fit together. A piece worn by hero 7 goes out with
// `HOlYEQUIP` and 7, the same piece in the bag with `BAG` and 0, which is why the hero is an
// `IdOrZero`.
struct CS_GET_GOD_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_GET_GOD_RECAST_INFO, 12314, bagType, itemId, heroId)
};

// Repeats package, item and hero, so that the answer can be matched to the piece that was asked
// about.
struct SC_GET_GOD_RECAST_INFO {
    BAG_TYPE package_type{};
    ItemId id;
    int count = 0;
    AttrValues attrs;
    HeroId hero_id;
    PACKET(SC_GET_GOD_RECAST_INFO, 12315, package_type, id, count, attrs, hero_id)
};

struct CS_GOD_RECAST {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    std::vector<int> keptAttrs;
    PACKET(CS_GOD_RECAST, 12316, bagType, itemId, heroId, keptAttrs)
};

// Tells the outcome alone, whereas `SC_SAVE_GOD_RECAST_INFO` also repeats which piece it concerns.
struct SC_GOD_RECAST {
    int result = 0;
    PACKET(SC_GOD_RECAST, 12317, result)
};

struct CS_SAVE_GOD_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_SAVE_GOD_RECAST_INFO, 12318, bagType, itemId, heroId)
};

struct SC_SAVE_GOD_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    HeroId heroId;
    int result = 0;
    PACKET(SC_SAVE_GOD_RECAST_INFO, 12319, bagType, itemId, heroId, result)
};

struct CS_SELL_GOD_PREVIEW {
    ItemId itemId;
    PACKET(CS_SELL_GOD_PREVIEW, 12320, itemId)
};

struct SC_SELL_GOD_PREVIEW {
    ItemId itemId;
    ServerItems awards;
    PACKET(SC_SELL_GOD_PREVIEW, 12321, itemId, awards)
};

struct CS_SELL_GOD {
    ItemId itemId;
    PACKET(CS_SELL_GOD, 12322, itemId)
};

struct CS_ONE_KEY_UNSET {
    HeroId heroId;
    PACKET(CS_ONE_KEY_UNSET, 12323, heroId)
};

// Selects by two lists of values instead of naming pieces. `CS_ONE_KEY_SELL` has to carry the same
// two lists for the sale to match what was previewed.
struct CS_ONE_KEY_SELL_PREVIEW {
    std::vector<int> stars;
    std::vector<int> steps;
    PACKET(CS_ONE_KEY_SELL_PREVIEW, 12324, stars, steps)
};

struct SC_ONE_KEY_SELL_PREVIEW {
    int num = 0;
    ServerItems awards;
    PACKET(SC_ONE_KEY_SELL_PREVIEW, 12325, num, awards)
};

struct CS_ONE_KEY_SELL {
    std::vector<int> stars;
    std::vector<int> steps;
    PACKET(CS_ONE_KEY_SELL, 12326, stars, steps)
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

struct SC_SEND_GOD_MANAGER {
    std::vector<ServerHolyPlan> plans;
    PACKET(SC_SEND_GOD_MANAGER, 12327, plans)
};

struct SC_UPDATE_GOD_MANAGER {
    std::vector<ServerHolyPlan> plans;
    PACKET(SC_UPDATE_GOD_MANAGER, 12328, plans)
};

// Addresses a plan and a position but no hero, so a plan is edited apart from its wearers. A hero
// comes in with `CS_SAVE_HERO_MANAGER` and `CS_USE_GOD_MANAGER`.
struct CS_SET_MANAGER_INFO {
    int planId = 0;
    int pos = 0;
    ItemId itemId;
    PACKET(CS_SET_MANAGER_INFO, 12329, planId, pos, itemId)
};

struct CS_UNSET_MANAGER_INFO {
    int planId = 0;
    int pos = 0;
    PACKET(CS_UNSET_MANAGER_INFO, 12330, planId, pos)
};

struct CS_SET_MANAGER_NAME {
    int planId = 0;
    std::string name;
    PACKET(CS_SET_MANAGER_NAME, 12331, planId, name)
};

// Lists the hero before the plan, while `CS_USE_GOD_MANAGER` lists the plan first.
struct CS_SAVE_HERO_MANAGER {
    HeroId heroId;
    int planId = 0;
    PACKET(CS_SAVE_HERO_MANAGER, 12332, heroId, planId)
};

struct CS_USE_GOD_MANAGER {
    int planId = 0;
    HeroId heroId;
    PACKET(CS_USE_GOD_MANAGER, 12333, planId, heroId)
};

struct CS_UNLOCK_GOD_MANAGER {
    int planNumber = 0;
    PACKET(CS_UNLOCK_GOD_MANAGER, 12334, planNumber)
};

struct SC_UNLOCK_GOD_MANAGER {
    Json unread;
    int result = 0;
    PACKET(SC_UNLOCK_GOD_MANAGER, 12335, unread, result)
};
