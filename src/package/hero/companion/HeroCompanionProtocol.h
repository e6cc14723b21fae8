/*
 * Declares the packets exchanged about totems, war flags and vice generals, each binding its
 * fields to a message number through PACKET. The controller sends the CS structs and receives the
 * SC ones; a preview request is answered by the SC struct of the same name. Members called unread
 * are ignored by the handlers but keep their place in the PACKET list.
 */
#pragma once

#include "base/Json.h"
#include "package/common/IdOrZero.h"
#include "package/props/ItemRecords.h"

// Totems, war flags and vice generals.

struct ServerTotem {
    // Matched against the configured totem types; an entry of an unknown type is skipped.
    int type = 0;
    int lv = 1, step = 1;
    /// Its wearer, if any.
    HeroId hero_id;
    FIELDS(type, lv, step, hero_id)
};

// May list only some totems: the model updates the types it finds here and leaves the others as
// they are.
struct SC_SEND_TOTEM_INFO {
    Json unread;
    std::vector<ServerTotem> list;
    PACKET(SC_SEND_TOTEM_INFO, 76001, unread, list)
};

// Leads to an event only; the totem's record changes when SC_SEND_TOTEM_INFO lists it.
struct SC_ACTIVITY_TOTEM {
    int type = 0;
    PACKET(SC_ACTIVITY_TOTEM, 76002, type)
};

// Has no reply struct of its own. The model notices the growth when a later SC_SEND_TOTEM_INFO
// carries a higher lv or step.
struct CS_TOTEM_UP {
    int type = 0;
    PACKET(CS_TOTEM_UP, 76003, type)
};

struct CS_RESET_TOTEM_PREVIEW {
    int type = 0;
    PACKET(CS_RESET_TOTEM_PREVIEW, 76004, type)
};

struct SC_RESET_TOTEM_PREVIEW {
    int type = 0;
    Columns<ItemCount> awards;
    PACKET(SC_RESET_TOTEM_PREVIEW, 76005, type, awards)
};

struct CS_RESET_TOTEM {
    int type = 0;
    PACKET(CS_RESET_TOTEM, 76006, type)
};

struct CS_HERO_SET_TOTEM {
    HeroId heroId;
    /// 0 takes the totem off.
    int type = 0;
    PACKET(CS_HERO_SET_TOTEM, 76007, heroId, type)
};

// A worn flag is named by item 0 and its wearer, one in the bag by its item and hero 0.

struct CS_HERO_SET_FLAG {
    HeroId heroId;
    int pos = 0;
    /// 0 takes the flag off.
    IdOrZero itemId;
    PACKET(CS_HERO_SET_FLAG, 76008, heroId, pos, itemId)
};

// Names the wearer but not the flag, so the handler looks the flag up on the hero.
struct SC_HERO_SET_FLAG {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_SET_FLAG, 76009, heroId, result)
};

struct CS_FLAG_UP_LV {
    IdOrZero itemId;
    HeroId heroId;
    int pos = 0;
    PACKET(CS_FLAG_UP_LV, 76010, itemId, heroId, pos)
};

struct SC_FLAG_UP_LV {
    // Left empty for a worn flag, which makes the handler turn to heroId.
    ItemId itemId;
    HeroId heroId;
    Json unread;
    int result = 0;
    PACKET(SC_FLAG_UP_LV, 76011, itemId, heroId, unread, result)
};

struct CS_FLAG_RECAST {
    IdOrZero itemId;
    HeroId heroId;
    int pos = 0;
    // Empty unless the caller of reqFlagWash passes some.
    std::vector<int> keptAttrs;
    PACKET(CS_FLAG_RECAST, 76012, itemId, heroId, pos, keptAttrs)
};

// Carries no attributes: a listener to the success event has to read them from the flag itself.
struct SC_FLAG_RECAST {
    int result = 0;
    PACKET(SC_FLAG_RECAST, 76013, result)
};

struct CS_SAVE_FLAG_RECAST {
    IdOrZero itemId;
    HeroId heroId;
    int pos = 0;
    PACKET(CS_SAVE_FLAG_RECAST, 76014, itemId, heroId, pos)
};

struct SC_SAVE_FLAG_RECAST {
    Json unread1;
    Json unread2;
    Json unread3;
    int result = 0;
    PACKET(SC_SAVE_FLAG_RECAST, 76015, unread1, unread2, unread3, result)
};

struct CS_SELL_FLAG_PREVIEW {
    ItemId itemId;
    PACKET(CS_SELL_FLAG_PREVIEW, 76016, itemId)
};

struct SC_SELL_FLAG_PREVIEW {
    ItemId itemId;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_FLAG_PREVIEW, 76017, itemId, awards)
};

struct CS_SELL_FLAG {
    ItemId itemId;
    PACKET(CS_SELL_FLAG, 76018, itemId)
};

struct CS_SELL_ALL_FLAG_PREVIEW {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_FLAG_PREVIEW, 76019, qualities)
};

// Does not repeat the qualities asked for, which is why the controller remembers them in
// _flagPreview.
struct SC_SELL_ALL_FLAG_PREVIEW {
    int num = 0;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_ALL_FLAG_PREVIEW, 76020, num, awards)
};

struct CS_SELL_ALL_FLAG {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_FLAG, 76021, qualities)
};

struct CS_SET_HERO_VICE {
    HeroId heroId;
    int pos = 0;
    /// 0 takes the vice general off.
    IdOrZero itemId;
    PACKET(CS_SET_HERO_VICE, 76022, heroId, pos, itemId)
};

struct CS_UP_HERO_VICE {
    HeroId heroId;
    int pos = 0;
    std::vector<ItemId> materials;
    PACKET(CS_UP_HERO_VICE, 76023, heroId, pos, materials)
};

struct CS_SELL_VICE_PREVIEW {
    ItemId itemId;
    PACKET(CS_SELL_VICE_PREVIEW, 76024, itemId)
};

struct SC_SELL_VICE_PREVIEW {
    // Comes back with the awards, so the popup knows what to sell and the controller need not
    // remember it, unlike in the bulk preview.
    ItemId itemId;
    ServerItems awards;
    PACKET(SC_SELL_VICE_PREVIEW, 76025, itemId, awards)
};

struct CS_SELL_HERO_VICE {
    ItemId itemId;
    PACKET(CS_SELL_HERO_VICE, 76026, itemId)
};

/// The vice generals ever obtained.
struct SC_HISTORY_HERO_VICE {
    // Item templates, not ids of single items; checkAlreadyGet searches by the same key.
    std::vector<int> tids;
    PACKET(SC_HISTORY_HERO_VICE, 76027, tids)
};

struct CS_SELL_ALL_VICE_PREVIEW {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_VICE_PREVIEW, 76028, qualities)
};

struct SC_SELL_ALL_VICE_PREVIEW {
    int num = 0;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_ALL_VICE_PREVIEW, 76029, num, awards)
};

// Lists the qualities anew and does not refer to an earlier preview.
struct CS_SELL_ALL_VICE {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_VICE, 76030, qualities)
};
