/*
 * Declares the packets for raising, equipping and recasting heroes and their runes. Types with the
 * prefix CS are requests and those with SC are answers. Each struct repeats its fields in PACKET
 * after the packet number, so a new field has to be added in both places. Many answers hold little
 * more than the ids and a result code, which a handler compares with kSuccess.
 */
#pragma once

#include "base/Json.h"
#include "package/bag/BagDefine.h"
#include "package/common/GameTypes.h"
#include "package/hero/IdOrZero.h"

// Levels, stars, talents, equipment and runes. No answer changes a hero: the roster update does.

struct CS_HERO_LVL_UPGRADE {
    HeroId heroId;
    int levels = 0;
    PACKET(CS_HERO_LVL_UPGRADE, 12101, heroId, levels)
};

// Names the hero and the outcome but not the level reached, so a handler cannot show the new level
// from this packet alone.
struct SC_HERO_LVL_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_LVL_UPGRADE, 12102, heroId, result)
};

struct CS_HERO_STEP_UPGRADE {
    HeroId heroId;
    PACKET(CS_HERO_STEP_UPGRADE, 12103, heroId)
};

struct SC_HERO_STEP_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_STEP_UPGRADE, 12104, heroId, result)
};

// The heroes offered as material travel as ids in two separate lists. They must not be merged or
// swapped, as nothing else in the packet tells them apart.
struct CS_HERO_STAR_UPGRADE {
    HeroId heroId;
    std::vector<HeroId> fixedMaterials;
    std::vector<HeroId> otherMaterials;
    PACKET(CS_HERO_STAR_UPGRADE, 12105, heroId, fixedMaterials, otherMaterials)
};

struct SC_HERO_STAR_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_STAR_UPGRADE, 12106, heroId, result)
};

// Activating, upgrading and forgetting a talent send the same three fields. Only the numbers
// 12107, 12109 and 12111 tell the requests apart, so sending the wrong type would still compile.
struct CS_HERO_TALENT_ACTIVE {
    HeroId heroId;
    int pos = 0;
    int talentId = 0;
    PACKET(CS_HERO_TALENT_ACTIVE, 12107, heroId, pos, talentId)
};

struct SC_HERO_TALENT_ACTIVE {
    // The two unread values keep the first two places, so that talentId and result stay third and
    // fourth. Json lets them hold any shape.
    Json unread1;
    Json unread2;
    int talentId = 0;
    int result = 0;
    PACKET(SC_HERO_TALENT_ACTIVE, 12108, unread1, unread2, talentId, result)
};

struct CS_HERO_TALENT_UPGRADE {
    HeroId heroId;
    int pos = 0;
    int talentId = 0;
    PACKET(CS_HERO_TALENT_UPGRADE, 12109, heroId, pos, talentId)
};

struct SC_HERO_TALENT_UPGRADE {
    Json unread1;
    Json unread2;
    int talentId = 0;
    int result = 0;
    PACKET(SC_HERO_TALENT_UPGRADE, 12110, unread1, unread2, talentId, result)
};

struct CS_HERO_TALENT_FORGET {
    HeroId heroId;
    int pos = 0;
    int talentId = 0;
    PACKET(CS_HERO_TALENT_FORGET, 12111, heroId, pos, talentId)
};

struct SC_HERO_TALENT_FORGET {
    Json unread1;
    Json unread2;
    int talentId = 0;
    int result = 0;
    PACKET(SC_HERO_TALENT_FORGET, 12112, unread1, unread2, talentId, result)
};

// Names the talent by giftLevel, where the other talent requests use pos.
struct CS_CHANGE_TALENT_SKILL {
    HeroId heroId;
    int giftLevel = 0;
    int skillId = 0;
    PACKET(CS_CHANGE_TALENT_SKILL, 12113, heroId, giftLevel, skillId)
};

struct CS_HERO_DESTINY_UPGRADE {
    HeroId heroId;
    PACKET(CS_HERO_DESTINY_UPGRADE, 12114, heroId)
};

struct SC_HERO_DESTINY_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_DESTINY_UPGRADE, 12115, heroId, result)
};

// Has FIELDS and no packet number, because it travels only inside CS_SET_HERO_EQUIP. The equipment
// is given by its tid, while a rune is given by an ItemId.
struct HeroEquipChoice {
    int pos = 0;
    ItemTid item_tid;
    FIELDS(pos, item_tid)
};

// One request can fill several positions: two entries with pos 1 and pos 2 set both at once.
struct CS_SET_HERO_EQUIP {
    HeroId heroId;
    std::vector<HeroEquipChoice> entries;
    PACKET(CS_SET_HERO_EQUIP, 12116, heroId, entries)
};

struct SC_SET_HERO_EQUIP {
    HeroId heroId;
    int result = 0;
    PACKET(SC_SET_HERO_EQUIP, 12117, heroId, result)
};

// Positions alone are enough to take equipment off; a list of 1 and 3 clears those two.
struct CS_UNSET_HERO_EQUIP {
    HeroId heroId;
    std::vector<int> positions;
    PACKET(CS_UNSET_HERO_EQUIP, 12118, heroId, positions)
};

struct SC_UNSET_HERO_EQUIP {
    HeroId heroId;
    int result = 0;
    PACKET(SC_UNSET_HERO_EQUIP, 12119, heroId, result)
};

struct CS_UPGRADE_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    int pos = 0;
    // As an IdOrZero it can go out as zero when no material is named.
    IdOrZero materialId;
    PACKET(CS_UPGRADE_EXCLUSIVE_EQUIPS, 12120, heroId, pos, materialId)
};

struct SC_UPGRADE_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    // Holds the second place, between the hero and the result, so removing it would shift the
    // result. The answer to the reset is laid out in the same way.
    Json unread;
    int result = 0;
    PACKET(SC_UPGRADE_EXCLUSIVE_EQUIPS, 12121, heroId, unread, result)
};

struct CS_RESET_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_RESET_EXCLUSIVE_EQUIPS, 12122, heroId, pos)
};

struct SC_RESET_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    Json unread;
    int result = 0;
    PACKET(SC_RESET_EXCLUSIVE_EQUIPS, 12123, heroId, unread, result)
};

// A worn rune is named by `WAREHOUSE` and its wearer, one in the bag by `BAG` and hero 0.

struct CS_SET_HERO_RUNE {
    // Sets one rune at one position, unlike the equipment request with its list.
    HeroId heroId;
    int pos = 0;
    ItemId itemId;
    PACKET(CS_SET_HERO_RUNE, 12124, heroId, pos, itemId)
};

struct SC_SET_HERO_RUNE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_SET_HERO_RUNE, 12125, heroId, result)
};

struct CS_UNSET_HERO_RUNE {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_UNSET_HERO_RUNE, 12126, heroId, pos)
};

struct SC_UNSET_HERO_RUNE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_UNSET_HERO_RUNE, 12127, heroId, result)
};

// The same three fields name the rune in the recast, save and plus requests. A rune with id 34
// worn by hero 12 is sent as WAREHOUSE, 34, 12, and the same rune in the bag as BAG, 34, 0.
struct CS_GET_RUNE_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_GET_RUNE_RECAST_INFO, 12128, bagType, itemId, heroId)
};

// Names the rune with the same three values as the request, but the hero comes last, after the
// counts, attributes and skills.
struct SC_GET_RUNE_RECAST_INFO {
    BAG_TYPE package_type{};
    ItemId id;
    int count = 0;
    int max_count = 0;
    AttrValues attrs;
    std::vector<int> skills;
    HeroId hero_id;
    PACKET(SC_GET_RUNE_RECAST_INFO, 12129, package_type, id, count, max_count, attrs, skills, hero_id)
};

struct CS_RUNE_RECAST {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_RUNE_RECAST, 12130, bagType, itemId, heroId)
};

// Tells only whether the recast worked, not which rune or what it gained. Attributes and skills
// are carried by SC_GET_RUNE_RECAST_INFO.
struct SC_RUNE_RECAST {
    int result = 0;
    PACKET(SC_RUNE_RECAST, 12131, result)
};

struct CS_SAVE_RUNE_RECAST_INFO {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_SAVE_RUNE_RECAST_INFO, 12132, bagType, itemId, heroId)
};

struct SC_SAVE_RUNE_RECAST_INFO {
    Json unread1;
    Json unread2;
    // The one id of this answer that is given a type, so a handler can tell which hero to refresh.
    HeroId heroId;
    int result = 0;
    PACKET(SC_SAVE_RUNE_RECAST_INFO, 12133, unread1, unread2, heroId, result)
};

// The id alone names the rune, with neither bag type nor wearer.
struct CS_RUNE_DECOMPOSE {
    ItemId itemId;
    PACKET(CS_RUNE_DECOMPOSE, 12134, itemId)
};

struct SC_RUNE_DECOMPOSE {
    int result = 0;
    PACKET(SC_RUNE_DECOMPOSE, 12135, result)
};

struct CS_RUNE_PLUS {
    BAG_TYPE bagType{};
    ItemId itemId;
    IdOrZero heroId;
    PACKET(CS_RUNE_PLUS, 12136, bagType, itemId, heroId)
};

// Here the result comes first and the rune's three values follow, the reverse of the usual order
// in these answers.
struct SC_RUNE_PLUS {
    int result = 0;
    BAG_TYPE bagType{};
    ItemId itemId;
    HeroId heroId;
    PACKET(SC_RUNE_PLUS, 12137, result, bagType, itemId, heroId)
};

/// The rune is named by its wearer or, in the bag, by its id.
struct CS_RUNE_SKILL_FUSION {
    // For a rune worn by hero 12 this is 12 and runeId is zero. For rune 34 in the bag, heroId is
    // zero and runeId is 34.
    IdOrZero heroId;
    IdOrZero runeId;
    ItemId fusionItemId;
    PACKET(CS_RUNE_SKILL_FUSION, 12138, heroId, runeId, fusionItemId)
};

// Has no result field, so a handler cannot test for kSuccess as it does with the other rune
// answers.
struct SC_RUNE_SKILL_FUSION {
    HeroId heroId;
    ItemId itemId;
    PACKET(SC_RUNE_SKILL_FUSION, 12139, heroId, itemId)
};
