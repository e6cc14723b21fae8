/*
 * Defines the messages of the daily dungeons, the endless trial, the hero expedition and the
 * star-river temple. Requests start with CS_ and server messages with SC_, and each struct ties
 * its fields to a message number through PACKET. The numbers run in blocks: 260xx, 261xx, 262xx
 * and 263xx in that order. A field is named both in its declaration and in the PACKET list, so a
 * change has to touch both.
 */
#pragma once

#include "base/Json.h"
#include "package/dup/DupRecords.h"
#include "package/hero/HeroRecords.h"

// Daily dungeons.

struct SC_DAILY_DUP_PANEL {
    std::vector<ServerDailyDup> list;
    PACKET(SC_DAILY_DUP_PANEL, 26001, list)
};
/// Only the kinds that changed.
struct SC_DAILY_DUP_UPDATE {
    std::vector<ServerDailyDup> list;
    PACKET(SC_DAILY_DUP_UPDATE, 26002, list)
};
struct CS_DAILY_DUP_SWEEP_PREVIEW {
    DailyDupType type{};
    PACKET(CS_DAILY_DUP_SWEEP_PREVIEW, 26003, type)
};
// Here 1 is the good answer, unlike the dispatch replies further down, where 0 is. A
// default-constructed reply therefore reads as "cannot pay".
struct SC_DAILY_DUP_SWEEP_PREVIEW {
    /// 1 when the player can pay.
    int result = 0;
    DailyDupType type{};
    int freeTimes = 0, buyTimes = 0;
    Amount cost = 0;
    PACKET(SC_DAILY_DUP_SWEEP_PREVIEW, 26004, result, type, freeTimes, buyTimes, cost)
};
struct CS_DAILY_DUP_SWEEP_ALL {
    DailyDupType type{};
    PACKET(CS_DAILY_DUP_SWEEP_ALL, 26005, type)
};

// Endless trial.

struct SC_TRIAL_PANEL {
    int maxId = 0, todayPass = 0, startId = 0;
    /// The wave whose first-pass award waits; 0 for none.
    int fetchId = 0;
    int isDispatch = 0;
    PACKET(SC_TRIAL_PANEL, 26101, maxId, todayPass, startId, fetchId, isDispatch)
};
// Offers several buff ids, while CS_CHOOSE_AND_CHALLENGE carries back a single one.
struct SC_CHOOSE_BUFF_PANEL {
    int waveId = 0;
    std::vector<EndlessHeroState> heroes;
    std::vector<int> buffIds;
    PACKET(SC_CHOOSE_BUFF_PANEL, 26102, waveId, heroes, buffIds)
};
struct CS_CHOOSE_AND_CHALLENGE {
    int buffId = 0;
    PACKET(CS_CHOOSE_AND_CHALLENGE, 26103, buffId)
};
struct SC_CHOOSE_AND_CHALLENGE {
    int buffId = 0;
    PACKET(SC_CHOOSE_AND_CHALLENGE, 26104, buffId)
};
struct SC_TRIAL_FIGHT_INFO {
    int curId = 0, buffId = 0;
    /// The run's totals.
    ItemCounts awards;
    int maxId = 0;
    PACKET(SC_TRIAL_FIGHT_INFO, 26105, curId, buffId, awards, maxId)
};
// Names no wave. The waiting one is known from fetchId, and the reply brings a new fetchId.
struct CS_TRIAL_GET_AWARD {
    PACKET(CS_TRIAL_GET_AWARD, 26106)
};
struct SC_TRIAL_GET_AWARD {
    int fetchId = 0;
    PACKET(SC_TRIAL_GET_AWARD, 26107, fetchId)
};

struct CS_FRIEND_SUPPORT_PANEL {
    PACKET(CS_FRIEND_SUPPORT_PANEL, 26108)
};
// Full lists for the panel, while SC_FRIEND_SUPPORT_UPDATE brings only differences. The
// expedition's counterpart has no kind.
struct SC_FRIEND_SUPPORT_PANEL {
    DupDefine::SupportPanelKind kind{};
    /// At most one.
    std::vector<ServerDispatchHero> dispatched;
    std::vector<ServerLentHero> supports;
    PACKET(SC_FRIEND_SUPPORT_PANEL, 26109, kind, dispatched, supports)
};
// Carries an action besides the id; the expedition's CS_EXPEDITION_CHOOSE_SUPPORT sends the id
// alone.
struct CS_CHOOSE_SUPPORT {
    DupDefine::SupportAction action{};
    SupportId id;
    PACKET(CS_CHOOSE_SUPPORT, 26110, action, id)
};
// New and altered heroes come as whole records, but those that are gone need only their ids.
struct SC_FRIEND_SUPPORT_UPDATE {
    std::vector<ServerLentHero> changed;
    std::vector<SupportId> removed;
    PACKET(SC_FRIEND_SUPPORT_UPDATE, 26111, changed, removed)
};
struct CS_DISPATCH_HERO {
    HeroId heroId;
    PACKET(CS_DISPATCH_HERO, 26112, heroId)
};
struct SC_DISPATCH_HERO {
    /// 0 is success.
    int result = 0;
    std::vector<ServerDispatchHero> dispatched;
    PACKET(SC_DISPATCH_HERO, 26113, result, dispatched)
};

// Hero expedition.

struct SC_EXPEDITION_DIFFICULTY_INFO {
    /// Both 0 for none.
    int chosen = 0, highestCleared = 0;
    PACKET(SC_EXPEDITION_DIFFICULTY_INFO, 26201, chosen, highestCleared)
};
struct CS_EXPEDITION_DIFFICULTY_CHOOSE {
    int difficulty = 0;
    PACKET(CS_EXPEDITION_DIFFICULTY_CHOOSE, 26202, difficulty)
};
// Describes the run as a whole. SC_EXPEDITION_BOX_UPDATE later replaces the need to send it again
// when only boxes change.
struct SC_EXPEDITION_INFO {
    int difficulty = 0, curFloor = 0;
    /// Box ids with their states.
    std::vector<TypeValue> boxes;
    ItemCounts awards;
    PACKET(SC_EXPEDITION_INFO, 26203, difficulty, curFloor, boxes, awards)
};
struct CS_EXPEDITION_FLOOR_INFO {
    int floor = 0;
    PACKET(CS_EXPEDITION_FLOOR_INFO, 26204, floor)
};
// Passed unchanged to the enemy screen as its argument, so altering these fields also affects that
// screen.
struct SC_EXPEDITION_FLOOR_INFO {
    int floor = 0;
    std::string name;
    int level = 0, head = 0, headFrame = 0;
    Amount fight = 0;
    std::vector<ExpeditionEnemyHero> heroes;
    /// Hero templates, as numbers or as texts.
    std::vector<Json> substitutes;
    PACKET(SC_EXPEDITION_FLOOR_INFO, 26205, floor, name, level, head, headFrame, fight, heroes, substitutes)
};
struct CS_EXPEDITION_GET_AWARD {
    int boxId = 0;
    PACKET(CS_EXPEDITION_GET_AWARD, 26206, boxId)
};
struct SC_EXPEDITION_BOX_UPDATE {
    std::vector<TypeValue> boxes;
    PACKET(SC_EXPEDITION_BOX_UPDATE, 26207, boxes)
};

struct CS_EXPEDITION_FRIEND_SUPPORT_PANEL {
    PACKET(CS_EXPEDITION_FRIEND_SUPPORT_PANEL, 26208)
};
struct SC_EXPEDITION_FRIEND_SUPPORT_PANEL {
    std::vector<ServerDispatchHero> dispatched;
    std::vector<ServerLentHero> supports;
    PACKET(SC_EXPEDITION_FRIEND_SUPPORT_PANEL, 26209, dispatched, supports)
};
struct CS_EXPEDITION_DISPATCH_HERO {
    HeroId heroId;
    PACKET(CS_EXPEDITION_DISPATCH_HERO, 26210, heroId)
};
// The dispatched list is applied only when result is 0, so on a refusal the hero shown before
// stays.
struct SC_EXPEDITION_DISPATCH_HERO {
    /// 0 is success.
    int result = 0;
    std::vector<ServerDispatchHero> dispatched;
    PACKET(SC_EXPEDITION_DISPATCH_HERO, 26211, result, dispatched)
};
struct CS_EXPEDITION_CHOOSE_SUPPORT {
    SupportId id;
    PACKET(CS_EXPEDITION_CHOOSE_SUPPORT, 26212, id)
};
// An entry in changed with is_choose 1 also makes the controller show the hired tip.
struct SC_EXPEDITION_FRIEND_SUPPORT_UPDATE {
    std::vector<ServerLentHero> changed;
    std::vector<SupportId> removed;
    PACKET(SC_EXPEDITION_FRIEND_SUPPORT_UPDATE, 26213, changed, removed)
};
// Takes several heroes in one request. The price in SC_EXPEDITION_REVIVE_INFO is for one hero, so
// at 50 diamonds two heroes come to 100.
struct CS_EXPEDITION_REVIVE {
    std::vector<HeroId> heroIds;
    PACKET(CS_EXPEDITION_REVIVE, 26214, heroIds)
};
struct SC_EXPEDITION_REVIVE_INFO {
    int left = 0, most = 0;
    /// Diamonds for each hero.
    Amount price = 0;
    PACKET(SC_EXPEDITION_REVIVE_INFO, 26215, left, most, price)
};

// Star-river temple.

struct CS_TEMPLE_PANEL {
    PACKET(CS_TEMPLE_PANEL, 26301)
};
struct SC_TEMPLE_PANEL {
    std::vector<ServerTempleSeat> seats;
    PACKET(SC_TEMPLE_PANEL, 26302, seats)
};
struct CS_TEMPLE_BOSS_DATA {
    int bossId = 0;
    PACKET(CS_TEMPLE_BOSS_DATA, 26303, bossId)
};
// The holder fields describe a player only when holderId is not "0"; check it before showing name,
// level or head.
struct SC_TEMPLE_BOSS_DATA {
    int bossId = 0;
    /// "0" while the seat is free.
    PlayerId holderId;
    std::string holderName;
    int holderLevel = 0, holderHead = 0;
    int evolution = 0;
    /// The player's, in the arena.
    int ownRank = 0;
    PACKET(SC_TEMPLE_BOSS_DATA, 26304, bossId, holderId, holderName, holderLevel, holderHead, evolution, ownRank)
};
struct CS_TEMPLE_CHALLENGE {
    int bossId = 0, upgrade = 0;
    PACKET(CS_TEMPLE_CHALLENGE, 26305, bossId, upgrade)
};
struct CS_TEMPLE_BOSS_RECORD {
    int bossId = 0;
    PACKET(CS_TEMPLE_BOSS_RECORD, 26306, bossId)
};

// Uses FIELDS rather than PACKET because it has no message number of its own and travels inside
// SC_TEMPLE_BOSS_RECORD.
struct ServerTempleRecord {
    BattleId battle_id;
    std::string player_name;
    std::int64_t time = 0;
    int formation = 0;
    Amount fight = 0;
    int upgrade = 0;
    std::vector<ServerOtherHero> hero_list;
    FIELDS(battle_id, player_name, time, formation, fight, upgrade, hero_list)
};
struct SC_TEMPLE_BOSS_RECORD {
    std::vector<ServerTempleRecord> records;
    PACKET(SC_TEMPLE_BOSS_RECORD, 26307, records)
};
