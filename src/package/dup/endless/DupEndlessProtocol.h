/*
 * Defines the messages of the endless trial, numbered 79001 to 79013. Those beginning with CS_ are
 * sent by the controller's requests, and those beginning with SC_ are received by its handlers.
 * Each structure lists its fields again in its closing macro, so a new field has to be added in
 * both places.
 */
#pragma once

#include "package/dup/DupRecords.h"
#include "package/dup/model/DupDefine.h"

struct EndlessHeroState {
    HeroTid tid;
    int star = 0, level = 0;
    Amount hp = 0, hp_max = 0;
    FIELDS(tid, star, level, hp, hp_max)
};

struct SC_TRIAL_PANEL {
    int maxId = 0, todayPass = 0, startId = 0;
    /// The wave whose first-pass award waits; 0 for none.
    int fetchId = 0;
    int isDispatch = 0;
    PACKET(SC_TRIAL_PANEL, 79001, maxId, todayPass, startId, fetchId, isDispatch)
};
// Offers buffs before a wave. Outside the trial's screens, a help tip announces it only if waveId
// is positive and both lists are filled.
struct SC_CHOOSE_BUFF_PANEL {
    int waveId = 0;
    std::vector<EndlessHeroState> heroes;
    std::vector<int> buffIds;
    PACKET(SC_CHOOSE_BUFF_PANEL, 79002, waveId, heroes, buffIds)
};
struct CS_CHOOSE_AND_CHALLENGE {
    int buffId = 0;
    PACKET(CS_CHOOSE_AND_CHALLENGE, 79003, buffId)
};
// Confirms the choice; on its arrival the wave is requested if this client was waiting for one.
struct SC_CHOOSE_AND_CHALLENGE {
    int buffId = 0;
    PACKET(SC_CHOOSE_AND_CHALLENGE, 79004, buffId)
};
struct SC_TRIAL_FIGHT_INFO {
    int curId = 0, buffId = 0;
    /// The run's totals.
    ItemCounts awards;
    int maxId = 0;
    PACKET(SC_TRIAL_FIGHT_INFO, 79005, curId, buffId, awards, maxId)
};
struct CS_TRIAL_GET_AWARD {
    PACKET(CS_TRIAL_GET_AWARD, 79006)
};
// Brings the next wave whose award waits, not the one just paid.
struct SC_TRIAL_GET_AWARD {
    int fetchId = 0;
    PACKET(SC_TRIAL_GET_AWARD, 79007, fetchId)
};

struct CS_FRIEND_SUPPORT_PANEL {
    PACKET(CS_FRIEND_SUPPORT_PANEL, 79008)
};
// Shared with the expedition; kind tells whose heroes these are.
struct SC_FRIEND_SUPPORT_PANEL {
    DupDefine::SupportPanelKind kind{};
    /// At most one.
    std::vector<ServerDispatchHero> dispatched;
    std::vector<ServerLentHero> supports;
    PACKET(SC_FRIEND_SUPPORT_PANEL, 79009, kind, dispatched, supports)
};
struct CS_CHOOSE_SUPPORT {
    DupDefine::SupportAction action{};
    SupportId id;
    PACKET(CS_CHOOSE_SUPPORT, 79010, action, id)
};
// Carries differences only: entries to add or replace, and ids to drop.
struct SC_FRIEND_SUPPORT_UPDATE {
    std::vector<ServerLentHero> changed;
    std::vector<SupportId> removed;
    PACKET(SC_FRIEND_SUPPORT_UPDATE, 79011, changed, removed)
};
struct CS_DISPATCH_HERO {
    HeroId heroId;
    PACKET(CS_DISPATCH_HERO, 79012, heroId)
};
// The dispatched list is read only on success.
struct SC_DISPATCH_HERO {
    /// 0 is success.
    int result = 0;
    std::vector<ServerDispatchHero> dispatched;
    PACKET(SC_DISPATCH_HERO, 79013, result, dispatched)
};
