/*
 * Defines what client and server say to each other about the dragon, its balls and its compass.
 * CS_ packets are requests, SC_ packets are answers or reports, and PACKET ties each to its
 * number; 54001 to 54030 are each used once. Some reports replace the model's state and others
 * only amend it. Several answers do not repeat what was asked, so the asker has to remember it.
 */
#pragma once

#include "package/dragon/DragonRecords.h"
#include "package/dragon/model/DragonDefine.h"

/// By what a packet names a ball: its template or, for an evolved one of the bag, its item id. "0" is none.
using DragonBallKey = Id<"dragon ball">;

// The whole dragon: DragonModel::parseDragonInfo drops its old slots before it takes these, so a
// slot left out has no record afterwards.
struct SC_DRAGON_INFO {
    int step = 0, level = 0;
    std::vector<DragonSlotInfoVo> slots;
    PACKET(SC_DRAGON_INFO, 54001, step, level, slots)
};

// Only the slots that changed; those not listed keep their record in the model.
struct SC_DRAGON_SLOT_UPDATE {
    std::vector<DragonSlotInfoVo> slots;
    PACKET(SC_DRAGON_SLOT_UPDATE, 54002, slots)
};

struct CS_DRAGON_UPGRADE {
    DragonDefine::UpgradeKind kind{};
    PACKET(CS_DRAGON_UPGRADE, 54003, kind)
};
struct SC_DRAGON_UPGRADE {
    DragonDefine::UpgradeKind kind{};
    int step = 0, level = 0;
    PACKET(SC_DRAGON_UPGRADE, 54004, kind, step, level)
};

// Despite its name, `dragon_ball_tid` is a key, so it can hold the item id of an evolved ball as
// well as a template.
struct DragonSlotChange {
    int slot_id = 0;
    DragonBallKey dragon_ball_tid;
    FIELDS(slot_id, dragon_ball_tid)
};
struct CS_DRAGON_SLOT_OPERATE {
    DragonDefine::OperateType operation{};
    std::vector<DragonSlotChange> slots;
    PACKET(CS_DRAGON_SLOT_OPERATE, 54005, operation, slots)
};
struct SC_DRAGON_SLOT_OPERATE {
    DragonDefine::OperateType operation{};
    /// Of an inlay: the ball, or none for one that was taken out.
    DragonBallKey value;
    PACKET(SC_DRAGON_SLOT_OPERATE, 54006, operation, value)
};

// Levels are raised by template alone, without an item id, unlike the evolution below.
struct CS_DRAGON_BALL_UPGRADE {
    DragonDefine::UpgradeType type{};
    ItemTid tid;
    PACKET(CS_DRAGON_BALL_UPGRADE, 54007, type, tid)
};
struct SC_DRAGON_BALL_UPGRADE {
    PACKET(SC_DRAGON_BALL_UPGRADE, 54008)
};

struct CS_DRAGON_BALL_DECOMPOSE {
    DragonBallKey ball;
    Amount count = 0;
    PACKET(CS_DRAGON_BALL_DECOMPOSE, 54009, ball, count)
};
struct SC_DRAGON_BALL_DECOMPOSE {
    PACKET(SC_DRAGON_BALL_DECOMPOSE, 54010)
};

// Takes a key because evolved balls in the bag are not told apart by their template; one in a slot
// is still named by its template.
struct CS_DRAGON_EVOLUTION {
    DragonDefine::UpgradeType type{};
    DragonBallKey ball;
    PACKET(CS_DRAGON_EVOLUTION, 54011, type, ball)
};
struct SC_DRAGON_EVOLUTION {
    /// 1 is success.
    int result = 0;
    PACKET(SC_DRAGON_EVOLUTION, 54012, result)
};

// Here the template is enough, since the ball has not evolved yet.
struct CS_DRAGON_UNLOCK_EVOLUTION {
    DragonDefine::UpgradeType type{};
    ItemTid tid;
    PACKET(CS_DRAGON_UNLOCK_EVOLUTION, 54013, type, tid)
};
// Tells neither the type nor the old template, which is why DragonController keeps both in
// `_unlocking` from the request on.
struct SC_DRAGON_UNLOCK_EVOLUTION {
    /// 1 is success.
    int result = 0;
    /// The ball that has taken the old one's place.
    DragonBallKey ball;
    PACKET(SC_DRAGON_UNLOCK_EVOLUTION, 54014, result, ball)
};

// May be partial: the model merges the tasks by `task_id` and keeps those not listed.
struct SC_DRAGON_TASK_LIST {
    std::vector<DragonTaskVo> tasks;
    PACKET(SC_DRAGON_TASK_LIST, 54015, tasks)
};
struct CS_DRAGON_GET_TASK_AWARD {
    int taskId = 0;
    PACKET(CS_DRAGON_GET_TASK_AWARD, 54016, taskId)
};

// The model adds these to the ones it knows and removes none.
struct SC_DRAGON_BALL_ACTIVED_LIST {
    std::vector<ItemTid> tids;
    PACKET(SC_DRAGON_BALL_ACTIVED_LIST, 54017, tids)
};

struct SC_DRAGON_COMPASS_INFO {
    int level = 0;
    std::vector<DragonCompassSlotInfoVo> slots;
    PACKET(SC_DRAGON_COMPASS_INFO, 54018, level, slots)
};
// Amends the places listed, while SC_DRAGON_COMPASS_INFO replaces them all.
struct SC_DRAGON_COMPASS_SLOT_UPDATE {
    std::vector<DragonCompassSlotInfoVo> slots;
    PACKET(SC_DRAGON_COMPASS_SLOT_UPDATE, 54019, slots)
};

struct CS_DRAGON_COMPASS_UPGRADE {
    std::vector<HeroId> heroIds;
    PACKET(CS_DRAGON_COMPASS_UPGRADE, 54020, heroIds)
};
struct SC_DRAGON_COMPASS_UPGRADE {
    int level = 0;
    PACKET(SC_DRAGON_COMPASS_UPGRADE, 54021, level)
};

struct CS_COMPASS_EXPLORE {
    int slotId = 0;
    ItemTid stoneTid;
    PACKET(CS_COMPASS_EXPLORE, 54022, slotId, stoneTid)
};
struct SC_COMPASS_EXPLORE_FINISH {
    /// The balls found, one or two.
    std::vector<ItemTid> tids;
    PACKET(SC_COMPASS_EXPLORE_FINISH, 54023, tids)
};

struct CS_DRAGON_EXPLORE_SPEED {
    int slotId = 0;
    ItemTid itemTid;
    /// 1 when the box beside the button is ticked.
    int flag = 0;
    PACKET(CS_DRAGON_EXPLORE_SPEED, 54024, slotId, itemTid, flag)
};
struct SC_DRAGON_EXPLORE_SPEED {
    PACKET(SC_DRAGON_EXPLORE_SPEED, 54025)
};

struct CS_COMPASS_BUY {
    Amount count = 0;
    ItemTid stoneTid;
    PACKET(CS_COMPASS_BUY, 54026, count, stoneTid)
};
struct SC_COMPASS_BUY {
    /// How many the player has bought in all.
    Amount bought = 0;
    PACKET(SC_COMPASS_BUY, 54027, bought)
};

struct CS_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW {
    std::vector<int> qualities;
    PACKET(CS_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW, 54028, qualities)
};
// Does not say which qualities it is for; DragonController holds them in `_preview` beside the
// request.
struct SC_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW {
    int count = 0;
    Columns<ItemCount> awards;
    PACKET(SC_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW, 54029, count, awards)
};
struct CS_DRAGON_BALL_ONE_KEY_DECOMPOSE {
    std::vector<int> qualities;
    PACKET(CS_DRAGON_BALL_ONE_KEY_DECOMPOSE, 54030, qualities)
};
