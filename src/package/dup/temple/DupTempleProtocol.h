/*
 * Defines what the client and server exchange about the temple. Asking for the panel brings the
 * seats, asking for a boss brings its holder and evolution, and asking for records brings past
 * challenges. A challenge names the boss and the multiplier.
 */
#pragma once

#include "package/fashion/FashionKeys.h"
#include "package/hero/HeroRecords.h"

struct ServerTempleSeat {
    int boss_id = 0;
    PlayerId player_id;
    /// Empty while the seat is free.
    std::string player_name;
    int image = 0;
    // 0 when the holder wears no skin; the seat then shows the plain model.
    SkinKey fashion_id;
    int fashion_lv = 0;
    FIELDS(boss_id, player_id, player_name, image, fashion_id, fashion_lv)
};

struct CS_TEMPLE_PANEL {
    PACKET(CS_TEMPLE_PANEL, 81001)
};
struct SC_TEMPLE_PANEL {
    std::vector<ServerTempleSeat> seats;
    PACKET(SC_TEMPLE_PANEL, 81002, seats)
};
struct CS_TEMPLE_BOSS_DATA {
    int bossId = 0;
    PACKET(CS_TEMPLE_BOSS_DATA, 81003, bossId)
};
struct SC_TEMPLE_BOSS_DATA {
    int bossId = 0;
    /// "0" while the seat is free.
    PlayerId holderId;
    std::string holderName;
    int holderLevel = 0, holderHead = 0;
    // Decides which row of skills the boss has, by the span that contains it.
    int evolution = 0;
    /// The player's, in the arena.
    int ownRank = 0;
    PACKET(SC_TEMPLE_BOSS_DATA, 81004, bossId, holderId, holderName, holderLevel, holderHead, evolution, ownRank)
};
struct CS_TEMPLE_CHALLENGE {
    // The upgrade is the value itself, one of 1, 5 or 10, and not the position of the choice.
    int bossId = 0, upgrade = 0;
    PACKET(CS_TEMPLE_CHALLENGE, 81005, bossId, upgrade)
};
struct CS_TEMPLE_BOSS_RECORD {
    int bossId = 0;
    PACKET(CS_TEMPLE_BOSS_RECORD, 81006, bossId)
};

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
    PACKET(SC_TEMPLE_BOSS_RECORD, 81007, records)
};
