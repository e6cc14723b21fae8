#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"

enum class BeautySlimKind { Energy = 1, Props };

// What the packets say of beauties, each list with an entry for each beauty.

struct ServerBeautySlim {
    int id = 0;
    int slimLv = 0, slimExp = 0;
    FIELDS(id, slimLv, slimExp)
};

/// One of the attributes that slimming has given a beauty.
struct ServerBeautyAttr {
    int id = 0;
    AttrId type;
    Amount value = 0;
    FIELDS(id, type, value)
};

struct ServerBeautyGrowth {
    int awardLv = 0, skillLv = 0, patronizeLv = 0;
    FIELDS(awardLv, skillLv, patronizeLv)
};

struct SC_BEAUTY_INFO {
    /// The listed beauties have just been won.
    static constexpr int kWon = 1;

    int kind = 0;
    Columns<ServerBeautySlim> beauties;
    Columns<ServerBeautyAttr> attrs;
    /// In the order of `beauties`.
    Columns<ServerBeautyGrowth> growth;
    PACKET(SC_BEAUTY_INFO, 65001, kind, beauties, attrs, growth)
};

struct SC_BEAUTY_ENERGY_INFO {
    int energy = 0, maxEnergy = 0;
    /// When the countdown ends.
    std::int64_t time = 0;
    PACKET(SC_BEAUTY_ENERGY_INFO, 65002, energy, maxEnergy, time)
};

struct CS_BEAUTY_BUY {
    int beautyId = 0;
    PACKET(CS_BEAUTY_BUY, 65003, beautyId)
};

struct CS_BEAUTY_SLIM {
    BeautySlimKind kind{};
    bool isOneKey = false;
    /// 0 with energy: the answer says whom it reached.
    int beautyId = 0;
    PACKET(CS_BEAUTY_SLIM, 65004, kind, isOneKey, beautyId)
};

struct SC_BEAUTY_SLIM {
    BeautySlimKind kind{};
    bool isOneKey = false;
    Columns<ServerBeautySlim> beauties;
    Columns<ServerBeautyAttr> attrs;
    PACKET(SC_BEAUTY_SLIM, 65005, kind, isOneKey, beauties, attrs)
};

struct ServerBeautySlimResult {
    int id = 0;
    int oldLv = 0, oldExp = 0, newLv = 0, newExp = 0;
    FIELDS(id, oldLv, oldExp, newLv, newExp)
};

/// What slimming with all the energy came to.
struct SC_BEAUTY_SLIM_ENERGY {
    Json unread;
    Columns<ServerBeautySlimResult> results;
    PACKET(SC_BEAUTY_SLIM_ENERGY, 65006, unread, results)
};

struct CS_BEAUTY_AWARD {
    int beautyId = 0;
    /// The items to spend.
    Amount count = 0;
    PACKET(CS_BEAUTY_AWARD, 65007, beautyId, count)
};

// The levels below are the new ones.

struct SC_BEAUTY_AWARD {
    int beautyId = 0, level = 0;
    PACKET(SC_BEAUTY_AWARD, 65008, beautyId, level)
};

struct CS_BEAUTY_SKILL_UPGRADE {
    int beautyId = 0;
    PACKET(CS_BEAUTY_SKILL_UPGRADE, 65009, beautyId)
};

struct SC_BEAUTY_SKILL_UPGRADE {
    int beautyId = 0, level = 0;
    PACKET(SC_BEAUTY_SKILL_UPGRADE, 65010, beautyId, level)
};

struct CS_BEAUTY_PATRONIZE {
    int beautyId = 0;
    PACKET(CS_BEAUTY_PATRONIZE, 65011, beautyId)
};

struct SC_BEAUTY_PATRONIZE {
    int beautyId = 0, level = 0;
    PACKET(SC_BEAUTY_PATRONIZE, 65012, beautyId, level)
};

struct SC_BEAUTY_ADD_ENERGY {
    PACKET(SC_BEAUTY_ADD_ENERGY, 65013)
};

struct ServerBeautyStory {
    int id = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(id, state)
};

struct SC_BEAUTY_STORY_INFO {
    Columns<ServerBeautyStory> stories;
    int intimacy = 0, maxIntimacy = 0;
    PACKET(SC_BEAUTY_STORY_INFO, 65014, stories, intimacy, maxIntimacy)
};

/// The player has answered in a chapter.
struct CS_SET_BEAUTY_STORY_INTIMACY {
    int storyId = 0, intimacy = 0;
    PACKET(CS_SET_BEAUTY_STORY_INTIMACY, 65015, storyId, intimacy)
};

/// A chapter has been played.
struct CS_SET_BEAUTY_STORY_STATE {
    int storyId = 0;
    PACKET(CS_SET_BEAUTY_STORY_STATE, 65016, storyId)
};

struct CS_GET_BEAUTY_STORY_AWARD {
    int storyId = 0;
    PACKET(CS_GET_BEAUTY_STORY_AWARD, 65017, storyId)
};

struct CS_GET_BEAUTY_DAILY_VISIT_AWARD {
    PACKET(CS_GET_BEAUTY_DAILY_VISIT_AWARD, 65018)
};

struct SC_BEAUTY_DAILY_VISIT_STATE {
    bool isVisited = false;
    PACKET(SC_BEAUTY_DAILY_VISIT_STATE, 65019, isVisited)
};
