/*
 * Defines the messages of the camp trials, with CS structs for what the client sends and SC
 * structs for what it receives. PACKET gives each message its number, from 66001 to 66015 without
 * a gap, and names its fields; FIELDS does the same, without a number, for the rows inside a
 * message. NKTrialsController sends the requests and passes the answers to the model, to the
 * shared trial code or straight to a screen.
 */
#pragma once

#include "package/dup/DupRecords.h"
#include "package/dup/model/DupDefine.h"
#include "package/hero/model/HeroDefine.h"

// The player's whole standing in the present trial, which overwrites the one in NKTrialsVo.
struct SC_JZ_TRIAL_INFO {
    CAMP camp{};
    int maxId = 0, todayPass = 0, currentPass = 0, startId = 0;
    /// The floor whose first-pass award waits; 0 for none.
    int fetchId = 0;
    /// When the next camp follows.
    std::int64_t endTime = 0;
    // A flag sent as a number; parseServerData takes 1 alone as true.
    int isDispatch = 0;
    PACKET(SC_JZ_TRIAL_INFO, 66001, camp, maxId, todayPass, currentPass, startId, fetchId, endTime, isDispatch)
};

struct CS_JZ_TRIAL_FRIEND_SUPPORT_PANEL {
    PACKET(CS_JZ_TRIAL_FRIEND_SUPPORT_PANEL, 66002)
};
struct SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL {
    /// The hero that the player lends; "0" for none.
    HeroId id;
    HeroTid tid;
    int level = 0, star = 0;
    Amount fight = 0;
    Columns<ServerLentHero> supports;
    /// A stronger hero fights with a part of its attributes.
    Amount maxFight = 0;
    PACKET(SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL, 66003, id, tid, level, star, fight, supports, maxFight)
};
struct CS_JZ_TRIAL_CHOOSE_SUPPORT {
    DupDefine::SupportAction action{};
    SupportId id;
    PACKET(CS_JZ_TRIAL_CHOOSE_SUPPORT, 66004, action, id)
};
// Tells just which hero is meant and whether it is chosen. The model adds the other values from
// the entry it already has.
struct JzTrialSupportChoice {
    SupportId id;
    int is_choose = 0;
    FIELDS(id, is_choose)
};
struct SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE {
    Columns<JzTrialSupportChoice> changed;
    PACKET(SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE, 66005, changed)
};
struct CS_JZ_TRIAL_DISPATCH_HERO {
    HeroId heroId;
    PACKET(CS_JZ_TRIAL_DISPATCH_HERO, 66006, heroId)
};
// Has the same five hero fields as the support panel, by the same names, so the model's
// getDispatched template can read either packet.
struct SC_JZ_TRIAL_DISPATCH_HERO {
    HeroId id;
    HeroTid tid;
    int level = 0, star = 0;
    Amount fight = 0;
    PACKET(SC_JZ_TRIAL_DISPATCH_HERO, 66007, id, tid, level, star, fight)
};

// A hero's condition between waves; toOffer passes these values on in another order than they have
// here.
struct JzTrialHeroState {
    HeroTid tid;
    int level = 0, star = 0;
    Amount hp_max = 0, hp = 0;
    FIELDS(tid, level, star, hp_max, hp)
};
struct SC_JZ_TRIAL_CHOOSE_BUFF_PANEL {
    int floor = 0;
    Columns<JzTrialHeroState> heroes;
    std::vector<int> buffIds;
    PACKET(SC_JZ_TRIAL_CHOOSE_BUFF_PANEL, 66008, floor, heroes, buffIds)
};
struct CS_JZ_TRIAL_CHOOSE_AND_CHALLENGE {
    int buffId = 0;
    PACKET(CS_JZ_TRIAL_CHOOSE_AND_CHALLENGE, 66009, buffId)
};
struct SC_JZ_TRIAL_CHOOSE_AND_CHALLENGE {
    int buffId = 0;
    PACKET(SC_JZ_TRIAL_CHOOSE_AND_CHALLENGE, 66010, buffId)
};
// The state of the run, handed to onFightInfo value by value.
struct SC_JZ_TRIAL_FIGHT_INFO {
    int curId = 0, buffId = 0;
    /// The run's totals.
    Columns<ItemCount> awards;
    int maxId = 0;
    PACKET(SC_JZ_TRIAL_FIGHT_INFO, 66011, curId, buffId, awards, maxId)
};

struct CS_JZ_TRIAL_GET_AWARD {
    PACKET(CS_JZ_TRIAL_GET_AWARD, 66012)
};
struct SC_JZ_TRIAL_GET_AWARD {
    int fetchId = 0;
    PACKET(SC_JZ_TRIAL_GET_AWARD, 66013, fetchId)
};
struct CS_JZ_TRIAL_AWARD_DETAIL {
    PACKET(CS_JZ_TRIAL_AWARD_DETAIL, 66014)
};
struct JzTrialProgress {
    CAMP camp{};
    int max_id = 0;
    FIELDS(camp, max_id)
};
struct SC_JZ_TRIAL_AWARD_DETAIL {
    /// In the order of the camps.
    Columns<JzTrialProgress> camps;
    PACKET(SC_JZ_TRIAL_AWARD_DETAIL, 66015, camps)
};
