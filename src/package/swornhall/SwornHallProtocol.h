#pragma once

#include "core/utils/ServerClock.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/model/HeroDefine.h"
#include "package/swornhall/model/SwornHallDefine.h"

struct ServerSwornSeat {
    int seat = 0;
    HeroId heroId;
    /// The hero's own level, which he has again when he leaves.
    int lv = 0;
    /// When the seat can be taken again.
    Timestamp cdTime = 0;
    FIELDS(seat, heroId, lv, cdTime)
};

struct SC_SWORN_INFO {
    int stage = 0;
    std::vector<HeroId> leaders;
    int lv = 0, maxLv = 0;
    Amount exp = 0;
    Columns<ServerSwornSeat> seats;
    PACKET(SC_SWORN_INFO, 62001, stage, leaders, lv, maxLv, exp, seats)
};

struct SC_UPDATE_SWORN_INFO {
    int seat = 0;
    HeroId heroId;
    Timestamp cdTime = 0;
    int lv = 0;
    PACKET(SC_UPDATE_SWORN_INFO, 62002, seat, heroId, cdTime, lv)
};

struct SC_UPDATE_SWORN_LV {
    int stage = 0;
    int lv = 0, maxLv = 0;
    Amount exp = 0;
    PACKET(SC_UPDATE_SWORN_LV, 62003, stage, lv, maxLv, exp)
};

/// How often a rune was recast, and how often at most until a rare skill is sure.
struct PeachRecastCount {
    int pos = 0, reset_num = 0, max_num = 0;
    FIELDS(pos, reset_num, max_num)
};
struct PeachTalent {
    int pos = 0;
    RowKey<"skill_data"> skill;
    FIELDS(pos, skill)
};

/// A seat of the peach garden, with what was recast for its hero, and what waits to be saved.
struct ServerPeachSworn {
    /// None when the seat has become free.
    HeroId id;
    HeroId leader_id;
    int pos = 0;
    Columns<HeroRuneInfo> runes, recast_runes;
    Columns<PeachRecastCount> recast_counts;
    Columns<PeachTalent> talents;
    Columns<ServerGem> gems, recast_gems;
    FIELDS(id, leader_id, pos, runes, recast_runes, recast_counts, talents, gems, recast_gems)
};

struct SC_PEACH_SWORN_INFO {
    std::vector<ServerPeachSworn> list;
    PACKET(SC_PEACH_SWORN_INFO, 62004, list)
};

struct SC_UPDATE_PEACH_SWRON_INFO {
    /// None for a hero who has just been bound.
    HeroId leaderId;
    ServerPeachSworn seat;
    // The hero's strength before the change.
    Amount fight = 0;
    Columns<AttrValue> attrs;
    PACKET(SC_UPDATE_PEACH_SWRON_INFO, 62005, leaderId, seat, fight, attrs)
};

enum class SwornSeatAction { Place = 1, Remove };

struct CS_SET_SWORN_HERO {
    SwornSeatAction action{};
    int seat = 0;
    HeroId heroId;
    PACKET(CS_SET_SWORN_HERO, 62006, action, seat, heroId)
};

/// Ends a seat's wait for diamonds.
struct CS_CLEAN_SWORN_CD {
    int seat = 0;
    PACKET(CS_CLEAN_SWORN_CD, 62007, seat)
};

struct CS_UNLOCK_SEAT {
    int seat = 0;
    PACKET(CS_UNLOCK_SEAT, 62008, seat)
};

/// One step of experience.
struct CS_UPGRADE_SWORN_LV {
    PACKET(CS_UPGRADE_SWORN_LV, 62009)
};

/// The level itself.
struct CS_BREAK_SWORN_LV {
    PACKET(CS_BREAK_SWORN_LV, 62010)
};

struct CS_GET_BREAK_MAX_LV {
    PACKET(CS_GET_BREAK_MAX_LV, 62011)
};

struct CS_PEACH_SWORN {
    PeachSwornType type{};
    HeroId leaderId;
    int pos = 0;
    HeroId heroId;
    PACKET(CS_PEACH_SWORN, 62012, type, leaderId, pos, heroId)
};

struct CS_GET_SWORN_HERO_FIGHT {
    HeroId leaderId;
    int pos = 0;
    HeroId heroId;
    PACKET(CS_GET_SWORN_HERO_FIGHT, 62013, leaderId, pos, heroId)
};

struct SC_GET_SWORN_HERO_FIGHT {
    HeroId leaderId;
    int pos = 0;
    HeroId heroId;
    Amount fight = 0;
    PACKET(SC_GET_SWORN_HERO_FIGHT, 62014, leaderId, pos, heroId, fight)
};

struct CS_REFRESH_GEM {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_REFRESH_GEM, 62015, heroId, pos)
};

struct CS_REFRESH_GEM_SAVE {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_REFRESH_GEM_SAVE, 62016, heroId, pos)
};

struct CS_REFRESH_TALENT {
    HeroId heroId;
    int pos = 0, talentId = 0;
    PACKET(CS_REFRESH_TALENT, 62017, heroId, pos, talentId)
};

struct CS_REFRESH_RUNE {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_REFRESH_RUNE, 62018, heroId, pos)
};

struct CS_REFRESH_RUNE_SAVE {
    HeroId heroId;
    int pos = 0;
    PACKET(CS_REFRESH_RUNE_SAVE, 62019, heroId, pos)
};

struct ServerScienceSkill {
    JOB type{};
    /// The count of its steps.
    int lv = 0;
    FIELDS(type, lv)
};

struct SC_SCIENCE_SKILL_PANEL {
    Columns<ServerScienceSkill> skills;
    PACKET(SC_SCIENCE_SKILL_PANEL, 62020, skills)
};

struct SC_UPDATE_SCIENCE_SKILL {
    JOB type{};
    int lv = 0;
    PACKET(SC_UPDATE_SCIENCE_SKILL, 62021, type, lv)
};

struct CS_UPGRADE_GATHERING_SCIENCE {
    JOB type{};
    PACKET(CS_UPGRADE_GATHERING_SCIENCE, 62022, type)
};

/// Asks what a reset would cost and give back.
struct CS_RESET_GATHERING_SCIENCE_PANEL {
    JOB type{};
    PACKET(CS_RESET_GATHERING_SCIENCE_PANEL, 62023, type)
};

struct SC_RESET_GATHERING_SCIENCE_PANEL {
    JOB type{};
    /// In diamonds.
    Amount price = 0;
    Columns<ItemCount> items;
    PACKET(SC_RESET_GATHERING_SCIENCE_PANEL, 62024, type, price, items)
};

struct CS_RESET_GATHERING_SCIENCE {
    JOB type{};
    PACKET(CS_RESET_GATHERING_SCIENCE, 62025, type)
};
