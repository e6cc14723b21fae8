/*
 * Defines the messages for what a hero gets besides equipment, numbered from 12601 to 12635
 * without a gap. Each struct holds plain fields, and its PACKET line ties them to the message's
 * number. Resets and sales come as pairs: a preview message asks what would be returned, its reply
 * brings the awards, and a second message carries out the act. A single sale repeats the item id
 * of its preview, and a bulk sale repeats the qualities.
 */
#pragma once

#include "base/Json.h"
#include "package/hero/HeroSideRecords.h"
#include "package/hero/IdOrZero.h"
#include "package/props/ItemRecords.h"

// Totems, war flags, vice generals and the dragon vein.

struct SC_SEND_TOTEM_INFO {
    // Kept as raw Json and named in the PACKET list, so that the field holds its place before
    // `list`.
    Json unread;
    std::vector<ServerTotem> list;
    PACKET(SC_SEND_TOTEM_INFO, 12601, unread, list)
};

struct SC_ACTIVITY_TOTEM {
    int type = 0;
    PACKET(SC_ACTIVITY_TOTEM, 12602, type)
};

struct CS_TOTEM_UP {
    int type = 0;
    PACKET(CS_TOTEM_UP, 12603, type)
};

struct CS_RESET_TOTEM_PREVIEW {
    int type = 0;
    PACKET(CS_RESET_TOTEM_PREVIEW, 12604, type)
};

// The type comes back with the awards, which lets the receiver match them to the totem it asked
// about.
struct SC_RESET_TOTEM_PREVIEW {
    int type = 0;
    Columns<ItemCount> awards;
    PACKET(SC_RESET_TOTEM_PREVIEW, 12605, type, awards)
};

struct CS_RESET_TOTEM {
    int type = 0;
    PACKET(CS_RESET_TOTEM, 12606, type)
};

struct CS_HERO_SET_TOTEM {
    HeroId heroId;
    /// 0 takes the totem off.
    int type = 0;
    PACKET(CS_HERO_SET_TOTEM, 12607, heroId, type)
};

// A worn flag is named by item 0 and its wearer, one in the bag by its item and hero 0.

struct CS_HERO_SET_FLAG {
    HeroId heroId;
    int pos = 0;
    /// 0 takes the flag off.
    IdOrZero itemId;
    PACKET(CS_HERO_SET_FLAG, 12608, heroId, pos, itemId)
};

struct SC_HERO_SET_FLAG {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_SET_FLAG, 12609, heroId, result)
};

// The same three fields address a flag here, in a recast and in the saving of one, so a change to
// the addressing must reach all three messages.
struct CS_FLAG_UP_LV {
    IdOrZero itemId;
    HeroId heroId;
    int pos = 0;
    PACKET(CS_FLAG_UP_LV, 12610, itemId, heroId, pos)
};

struct SC_FLAG_UP_LV {
    ItemId itemId;
    HeroId heroId;
    Json unread;
    int result = 0;
    PACKET(SC_FLAG_UP_LV, 12611, itemId, heroId, unread, result)
};

struct CS_FLAG_RECAST {
    IdOrZero itemId;
    HeroId heroId;
    int pos = 0;
    std::vector<int> keptAttrs;
    PACKET(CS_FLAG_RECAST, 12612, itemId, heroId, pos, keptAttrs)
};

// Does not say which flag was recast, so whoever needs to know must remember it from the request.
struct SC_FLAG_RECAST {
    int result = 0;
    PACKET(SC_FLAG_RECAST, 12613, result)
};

// A recast and its saving are separate messages, and this one names the flag again, not the rolled
// attributes.
struct CS_SAVE_FLAG_RECAST {
    IdOrZero itemId;
    HeroId heroId;
    int pos = 0;
    PACKET(CS_SAVE_FLAG_RECAST, 12614, itemId, heroId, pos)
};

struct SC_SAVE_FLAG_RECAST {
    Json unread1;
    Json unread2;
    Json unread3;
    int result = 0;
    PACKET(SC_SAVE_FLAG_RECAST, 12615, unread1, unread2, unread3, result)
};

struct CS_SELL_FLAG_PREVIEW {
    ItemId itemId;
    PACKET(CS_SELL_FLAG_PREVIEW, 12616, itemId)
};

struct SC_SELL_FLAG_PREVIEW {
    ItemId itemId;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_FLAG_PREVIEW, 12617, itemId, awards)
};

struct CS_SELL_FLAG {
    ItemId itemId;
    PACKET(CS_SELL_FLAG, 12618, itemId)
};

struct CS_SELL_ALL_FLAG_PREVIEW {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_FLAG_PREVIEW, 12619, qualities)
};

// The chosen qualities do not come back, so the caller must keep them for CS_SELL_ALL_FLAG.
struct SC_SELL_ALL_FLAG_PREVIEW {
    int num = 0;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_ALL_FLAG_PREVIEW, 12620, num, awards)
};

struct CS_SELL_ALL_FLAG {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_FLAG, 12621, qualities)
};

struct CS_SET_HERO_VICE {
    HeroId heroId;
    int pos = 0;
    /// 0 takes the vice general off.
    IdOrZero itemId;
    PACKET(CS_SET_HERO_VICE, 12622, heroId, pos, itemId)
};

// Materials are named by item id, one by one, and not by template and count.
struct CS_UP_HERO_VICE {
    HeroId heroId;
    int pos = 0;
    std::vector<ItemId> materials;
    PACKET(CS_UP_HERO_VICE, 12623, heroId, pos, materials)
};

struct CS_SELL_VICE_PREVIEW {
    ItemId itemId;
    PACKET(CS_SELL_VICE_PREVIEW, 12624, itemId)
};

// The awards are ServerItems here but Columns<ItemCount> in the bulk preview, so the two replies
// need different reading.
struct SC_SELL_VICE_PREVIEW {
    ItemId itemId;
    ServerItems awards;
    PACKET(SC_SELL_VICE_PREVIEW, 12625, itemId, awards)
};

struct CS_SELL_HERO_VICE {
    ItemId itemId;
    PACKET(CS_SELL_HERO_VICE, 12626, itemId)
};

/// The vice generals ever obtained.
struct SC_HISTORY_HERO_VICE {
    std::vector<int> tids;
    PACKET(SC_HISTORY_HERO_VICE, 12627, tids)
};

struct CS_SELL_ALL_VICE_PREVIEW {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_VICE_PREVIEW, 12628, qualities)
};

struct SC_SELL_ALL_VICE_PREVIEW {
    int num = 0;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_ALL_VICE_PREVIEW, 12629, num, awards)
};

struct CS_SELL_ALL_VICE {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_VICE, 12630, qualities)
};

struct SC_DRAGON_DESTINY_PANEL {
    /// Each vein with its level.
    Columns<TypeValue> veins;
    PACKET(SC_DRAGON_DESTINY_PANEL, 12631, veins)
};

struct CS_UP_DRAGON_DESTINY {
    int id = 0;
    PACKET(CS_UP_DRAGON_DESTINY, 12632, id)
};

// Carries a single vein, while SC_DRAGON_DESTINY_PANEL carries a list; it updates one entry and
// must not replace the others.
struct SC_UPDATE_DRAGON_DESTINY {
    int id = 0;
    int level = 0;
    PACKET(SC_UPDATE_DRAGON_DESTINY, 12633, id, level)
};

struct SC_LV_BOSS_INFO {
    int guideState = 0;
    /// 0 for none.
    int bossId = 0;
    PACKET(SC_LV_BOSS_INFO, 12634, guideState, bossId)
};

// Has no fields, so it does not name the boss that it is about.
struct CS_LV_BOSS_FINISH {
    PACKET(CS_LV_BOSS_FINISH, 12635)
};
