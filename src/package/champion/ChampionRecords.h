#pragma once

#include "package/common/GameTypes.h"
#include "package/dragon/DragonRecords.h"
#include "package/hero/HeroRecords.h"

/// One side of a match, as it stands there.
struct ChampionVsPlayerInfoVo {
    PlayerId player_id;
    std::string player_name;
    int player_head = 0, player_lvl = 0;
    Amount player_fight = 0;
    int formation = 1;
    std::vector<ServerChampionHero> deploy;
    /// In hundredths: what a bet on this side pays back.
    int odds = 0;
    int dragon_level = 0;
    std::vector<DragonSlotInfoVo> dragon_slot_list;
    FIELDS(player_id, player_name, player_head, player_lvl, player_fight, formation, deploy, odds, dragon_level,
           dragon_slot_list)
};

/// The round to which a match number belongs.
constexpr int getRoundOfMatch(int battleNumber) {
    constexpr int kMatchesPerRound = 100'000;
    return battleNumber / kMatchesPerRound;
}

/// A match of a tournament.
struct ChampionVsInfoVo {
    int battle_number = 0;
    /// None until it has been fought.
    BattleId battle_id;
    ChampionVsPlayerInfoVo vs_player_1, vs_player_2;
    /// None while it is undecided.
    PlayerId win_player_id;
    FIELDS(battle_number, battle_id, vs_player_1, vs_player_2, win_player_id)

    int getRound() const { return getRoundOfMatch(battle_number); }
};

/// A player whom the championship's lists only name.
struct ChampionPlayer {
    PlayerId player_id;
    std::string player_name;
    int player_head = 0;
    FIELDS(player_id, player_name, player_head)
};

/// A match as the bracket shows it.
struct ChampionPairing {
    int battle_number = 0;
    PlayerId win_player_id;
    /// The two players.
    std::vector<ChampionPlayer> group_vs_info;
    FIELDS(battle_number, win_player_id, group_vs_info)
};
/// A group of the bracket; its matches come last one first.
struct ChampionGroup {
    std::vector<ChampionPairing> group_vs_info;
    FIELDS(group_vs_info)
};

/// One of the best of the last championship.
struct ChampionHallEntry {
    PlayerId player_id;
    std::string player_name;
    Amount worship_count = 0;
    int player_image = 0, fashion_id = 0, fashion_lv = 0;
    FIELDS(player_id, player_name, worship_count, player_image, fashion_id, fashion_lv)
};

/// A match of the player's own.
struct ChampionMatchLog {
    enum Result : int { Undecided, Won, Lost };

    int round = 0;
    BattleId battle_id;
    Result result{};
    Amount score = 0;
    ChampionPlayer vs_player;
    FIELDS(round, battle_id, result, score, vs_player)
};

/// A bet of the player's, in whichever tournament.
struct ChampionGuessLog {
    int round = 0;
    BattleId battle_id;
    PlayerId win_player_id, guess_player_id;
    /// The stake.
    Amount champion_coin = 0;
    ChampionPlayer vs_player_1, vs_player_2;
    FIELDS(round, battle_id, win_player_id, guess_player_id, champion_coin, vs_player_1, vs_player_2)
};

struct ChampionRankEntry {
    int rank = 0;
    PlayerId player_id;
    std::string player_name;
    Amount player_fight = 0;
    int player_head = 0, player_lvl = 0;
    Amount score = 0, worship_count = 0;
    FIELDS(rank, player_id, player_name, player_fight, player_head, player_lvl, score, worship_count)
};

struct ChampionTop3Entry {
    int rank = 0;
    std::string player_name;
    int player_head = 0, player_lvl = 0;
    FIELDS(rank, player_name, player_head, player_lvl)
};
