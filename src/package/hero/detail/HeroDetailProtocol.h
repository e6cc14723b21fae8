/*
 * Defines the messages that the hero screens exchange with the server: CS structs are requests, SC
 * structs are answers. PACKET gives each struct its number, from 71001 to 71033 without repeats,
 * and lists the fields that are carried. HeroDetailController fills the requests and receives the
 * answers, comparing `result` with kSuccess where an answer has one. Structs with FIELDS have no
 * number and travel inside a packet.
 */
#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "package/common/IdOrZero.h"

// The growth of a hero, its equipment slots and the comments on it. No answer changes a hero: the roster update does.

struct CS_HERO_LVL_UPGRADE {
    HeroId heroId;
    int levels = 0;
    PACKET(CS_HERO_LVL_UPGRADE, 71001, heroId, levels)
};

// The controller ignores this answer, whatever its result.
struct SC_HERO_LVL_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_LVL_UPGRADE, 71002, heroId, result)
};

struct CS_HERO_STEP_UPGRADE {
    HeroId heroId;
    PACKET(CS_HERO_STEP_UPGRADE, 71003, heroId)
};

struct SC_HERO_STEP_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_STEP_UPGRADE, 71004, heroId, result)
};

// The two lists keep the materials' roles apart: heroes that the recipe fixes, and those that fill
// its other places.
struct CS_HERO_STAR_UPGRADE {
    HeroId heroId;
    std::vector<HeroId> fixedMaterials;
    std::vector<HeroId> otherMaterials;
    PACKET(CS_HERO_STAR_UPGRADE, 71005, heroId, fixedMaterials, otherMaterials)
};

struct SC_HERO_STAR_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_STAR_UPGRADE, 71006, heroId, result)
};

struct CS_HERO_TALENT_ACTIVE {
    HeroId heroId;
    int pos = 0;
    int talentId = 0;
    PACKET(CS_HERO_TALENT_ACTIVE, 71007, heroId, pos, talentId)
};

// `unread1` and `unread2` stand for values that the client does not use. They stay in the PACKET
// list to keep the places of `talentId` and `result`, and as Json they assume nothing about their
// content.
struct SC_HERO_TALENT_ACTIVE {
    Json unread1;
    Json unread2;
    int talentId = 0;
    int result = 0;
    PACKET(SC_HERO_TALENT_ACTIVE, 71008, unread1, unread2, talentId, result)
};

struct CS_HERO_TALENT_UPGRADE {
    HeroId heroId;
    int pos = 0;
    int talentId = 0;
    PACKET(CS_HERO_TALENT_UPGRADE, 71009, heroId, pos, talentId)
};

// Has the same shape as the activation's answer, which lets the controller's `showTalent` serve
// both.
struct SC_HERO_TALENT_UPGRADE {
    Json unread1;
    Json unread2;
    int talentId = 0;
    int result = 0;
    PACKET(SC_HERO_TALENT_UPGRADE, 71010, unread1, unread2, talentId, result)
};

struct CS_HERO_TALENT_FORGET {
    HeroId heroId;
    int pos = 0;
    int talentId = 0;
    PACKET(CS_HERO_TALENT_FORGET, 71011, heroId, pos, talentId)
};

// Ignored by the controller, like the level-up's answer.
struct SC_HERO_TALENT_FORGET {
    Json unread1;
    Json unread2;
    int talentId = 0;
    int result = 0;
    PACKET(SC_HERO_TALENT_FORGET, 71012, unread1, unread2, talentId, result)
};

// The second field is a gift level, where the talent requests above have a slot.
struct CS_CHANGE_TALENT_SKILL {
    HeroId heroId;
    int giftLevel = 0;
    int skillId = 0;
    PACKET(CS_CHANGE_TALENT_SKILL, 71013, heroId, giftLevel, skillId)
};

struct CS_HERO_DESTINY_UPGRADE {
    HeroId heroId;
    PACKET(CS_HERO_DESTINY_UPGRADE, 71014, heroId)
};

// On success the hero's id is passed on as the whole content of Destiny_Upgrade_Result.
struct SC_HERO_DESTINY_UPGRADE {
    HeroId heroId;
    int result = 0;
    PACKET(SC_HERO_DESTINY_UPGRADE, 71015, heroId, result)
};

// One slot and the item to put in it; a request may carry several, so a full change of equipment
// needs one packet.
struct HeroEquipChoice {
    int pos = 0;
    ItemTid item_tid;
    FIELDS(pos, item_tid)
};

struct CS_SET_HERO_EQUIP {
    HeroId heroId;
    std::vector<HeroEquipChoice> entries;
    PACKET(CS_SET_HERO_EQUIP, 71016, heroId, entries)
};

struct SC_SET_HERO_EQUIP {
    HeroId heroId;
    int result = 0;
    PACKET(SC_SET_HERO_EQUIP, 71017, heroId, result)
};

// Slots are enough here, since taking off needs no item named. The controller does not send an
// empty list.
struct CS_UNSET_HERO_EQUIP {
    HeroId heroId;
    std::vector<int> positions;
    PACKET(CS_UNSET_HERO_EQUIP, 71018, heroId, positions)
};

struct SC_UNSET_HERO_EQUIP {
    HeroId heroId;
    int result = 0;
    PACKET(SC_UNSET_HERO_EQUIP, 71019, heroId, result)
};

// `materialId` is an IdOrZero because a request may come without a material hero.
struct CS_UPGRADE_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    int pos = 0;
    IdOrZero materialId;
    PACKET(CS_UPGRADE_EXCLUSIVE_EQUIPS, 71020, heroId, pos, materialId)
};

// `unread` keeps its place between the hero and the result. Besides success, the controller tells
// result 5 apart and shows a tip for it.
struct SC_UPGRADE_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    Json unread;
    int result = 0;
    PACKET(SC_UPGRADE_EXCLUSIVE_EQUIPS, 71021, heroId, unread, result)
};

struct CS_RESET_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_RESET_EXCLUSIVE_EQUIPS, 71022, heroId, pos)
};

struct SC_RESET_EXCLUSIVE_EQUIPS {
    HeroId heroId;
    Json unread;
    int result = 0;
    PACKET(SC_RESET_EXCLUSIVE_EQUIPS, 71023, heroId, unread, result)
};

struct CS_GET_HERO_ATTR {
    HeroId heroId;
    PACKET(CS_GET_HERO_ATTR, 71024, heroId)
};

// Has no result field: the totals are the answer, and they go straight to the attribute tip.
struct SC_GET_HERO_ATTR {
    HeroId heroId;
    AttrValues attrs;
    PACKET(SC_GET_HERO_ATTR, 71025, heroId, attrs)
};

// The numbers are fixed because votes travel in packets in both directions.
enum class CommentVote { None = 0, Up = 1, Down = 2 };

struct HeroComment {
    std::int64_t id = 0;
    std::string content;
    std::string name;
    /// The player's own vote.
    CommentVote type{};
    int good_num = 0;
    int bad_num = 0;
    FIELDS(id, content, name, type, good_num, bad_num)
};

struct CS_GET_HERO_COMMENT {
    HeroTid hero_tid;
    int star = 0;
    int level = 0;
    PACKET(CS_GET_HERO_COMMENT, 71026, hero_tid, star, level)
};

// Doubles as the argument of HeroCommentView, so a change of its fields reaches that screen too.
// `star` and `level` repeat those of the request.
struct SC_GET_HERO_COMMENT {
    HeroTid hero_tid;
    int star = 0;
    int level = 0;
    int like_num = 0;
    /// 0 until the player has liked the hero.
    int state = 0;
    std::vector<HeroComment> comment_list;
    PACKET(SC_GET_HERO_COMMENT, 71027, hero_tid, star, level, like_num, state, comment_list)
};

// A like goes to the template, not to one owned hero, so no HeroId is sent.
struct CS_LIKE_HERO {
    HeroTid hero_tid;
    PACKET(CS_LIKE_HERO, 71028, hero_tid)
};

struct SC_LIKE_HERO {
    HeroTid hero_tid;
    int result = 0;
    PACKET(SC_LIKE_HERO, 71029, hero_tid, result)
};

struct CS_SUPPORT_COMMENT {
    HeroTid hero_tid;
    std::int64_t comment_id = 0;
    CommentVote vote{};
    PACKET(CS_SUPPORT_COMMENT, 71030, hero_tid, comment_id, vote)
};

// The vote comes back with the answer, so the handler can announce it without remembering the
// request.
struct SC_SUPPORT_COMMENT {
    HeroTid hero_tid;
    std::int64_t comment_id = 0;
    CommentVote vote{};
    int result = 0;
    PACKET(SC_SUPPORT_COMMENT, 71031, hero_tid, comment_id, vote, result)
};

struct CS_HERO_COMMENT {
    HeroTid hero_tid;
    std::string content;
    PACKET(CS_HERO_COMMENT, 71032, hero_tid, content)
};

// Here `result` comes first, while the other answers that have one put it last; keep this order in
// the PACKET list. `comment_id` is new to the client, as the request had none.
struct SC_HERO_COMMENT {
    int result = 0;
    HeroTid hero_tid;
    std::int64_t comment_id = 0;
    std::string content;
    PACKET(SC_HERO_COMMENT, 71033, result, hero_tid, comment_id, content)
};
