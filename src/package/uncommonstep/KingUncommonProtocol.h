#pragma once

#include "base/Json.h"
#include "package/champion/ChampionRecords.h"
#include "package/champion/model/ChampionDefine.h"
#include "package/uncommonstep/model/UncommonStepDefine.h"

// The king tier: the best fight for a rank in the last days of a season.

/// An opponent whom the player may challenge.
struct KingPlayerVo {
    PlayerId player_id;
    /// The player's image, and the level of its skin.
    int image = 0, fashion_lv = 0;
    int rank = 0, server_id = 0;
    std::string name;
    Amount fight = 0;
    FIELDS(player_id, image, fashion_lv, rank, server_id, name, fight)
};

struct CS_GET_PLAYER_ZZDWS_INFO {
    PACKET(CS_GET_PLAYER_ZZDWS_INFO, 49101)
};
struct SC_GET_PLAYER_ZZDWS_INFO {
    /// 0 for none.
    int rank = 0;
    std::int64_t end_time = 0;
    int challenge_count = 0, buy_count = 0;
    Columns<KingPlayerVo> players;
    PACKET(SC_GET_PLAYER_ZZDWS_INFO, 49102, rank, end_time, challenge_count, buy_count, players)
};

struct CS_GET_ZZDWS_CHALLENGE_PLAYER_INFO {
    PlayerId player_id;
    int rank = 0;
    PACKET(CS_GET_ZZDWS_CHALLENGE_PLAYER_INFO, 49103, player_id, rank)
};
/// An opponent with his team, before the fight.
struct SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO {
    PlayerId player_id;
    int rank = 0;
    std::string name;
    Amount fight = 0;
    int formation = 1;
    Columns<ServerChampionHero> deploy;
    int dragon_level = 0;
    std::vector<DragonSlotInfoVo> dragon_slot_list;
    int server_id = 0;
    /// Empty without a guild.
    std::string guild_name;
    int head_frame = 0, sex = 0, vip_level = 0, level = 0, head = 0;
    PACKET(SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO, 49104, player_id, rank, name, fight, formation, deploy, dragon_level,
           dragon_slot_list, server_id, guild_name, head_frame, sex, vip_level, level, head)
};

/// Answered by a video list.
struct CS_GET_ZZDWS_LOG {
    int list = 0;
    PACKET(CS_GET_ZZDWS_LOG, 49105, list)
};

struct CS_GET_ZZDWS_RANK_INFO {
    UncommonRankType type = UncommonRankType::Uncommon;
    /// Which of the two lists a page of the knockout shows.
    UncommonRankType show_type = UncommonRankType::Uncommon;
    PACKET(CS_GET_ZZDWS_RANK_INFO, 49106, type, show_type)
};
struct KingRankRow {
    PlayerId player_id;
    int head = 1, server_id = 0;
    std::string player_name, guild_name;
    Amount power = 0;
    int head_bg = 1, rank = 0, level = 0;
    FIELDS(player_id, head, server_id, player_name, guild_name, power, head_bg, rank, level)
};
struct SC_GET_ZZDWS_RANK_INFO {
    UncommonRankType type = UncommonRankType::Uncommon;
    Json unread;
    int rank = 0;
    Columns<KingRankRow> rank_list;
    PACKET(SC_GET_ZZDWS_RANK_INFO, 49107, type, unread, rank, rank_list)
};

/// One of the three best of the season.
struct SeasonLegend {
    int rank = 0;
    PlayerId player_id;
    int image = 0, fashion_lv = 0;
    Amount liked = 0;
    std::string player_name;
    int server_id = 0;
    std::string guild_name;
    /// The player's own thumbs-up is among them.
    bool is_like = false;
    FIELDS(rank, player_id, image, fashion_lv, liked, player_name, server_id, guild_name, is_like)
};
struct CS_GET_ZZDWS_SEASON_LEGEND_INFO {
    PACKET(CS_GET_ZZDWS_SEASON_LEGEND_INFO, 49108)
};
struct SC_GET_ZZDWS_SEASON_LEGEND_INFO {
    Columns<SeasonLegend> legends;
    PACKET(SC_GET_ZZDWS_SEASON_LEGEND_INFO, 49109, legends)
};

struct CS_GET_BUY_ZZDWS_COUNT {
    PACKET(CS_GET_BUY_ZZDWS_COUNT, 49110)
};
struct SC_GET_BUY_ZZDWS_COUNT {
    /// 1 when it was bought.
    int result = 0;
    int challenge_count = 0, buy_count = 0;
    PACKET(SC_GET_BUY_ZZDWS_COUNT, 49111, result, challenge_count, buy_count)
};

struct SC_ZZDWS_RED {
    std::vector<KingRedKind> kinds;
    PACKET(SC_ZZDWS_RED, 49112, kinds)
};

struct CS_ZZDWS_GIVE_THUMBS {
    PlayerId player_id;
    PACKET(CS_ZZDWS_GIVE_THUMBS, 49113, player_id)
};
struct SC_ZZDWS_GIVE_THUMBS {
    PlayerId player_id;
    /// 1 when it was given.
    int result = 0;
    /// The thumbs-ups left today.
    int left = 0;
    PACKET(SC_ZZDWS_GIVE_THUMBS, 49114, player_id, result, left)
};

struct CS_ZZDWS_REFRESH_CHALLENGE {
    PACKET(CS_ZZDWS_REFRESH_CHALLENGE, 49115)
};
struct SC_ZZDWS_REFRESH_CHALLENGE {
    Columns<KingPlayerVo> players;
    PACKET(SC_ZZDWS_REFRESH_CHALLENGE, 49116, players)
};

// The knockout of its best, which goes as the championship does.

struct SC_ZZ_CHAMPION_STAGE_INFO {
    ChampionDefine::Champion_Battle_Stage stage{};
    int round = 0;
    std::int64_t stage_timestamp = 0;
    /// The midnight that ends the knockout's day.
    std::int64_t timestamp = 0;
    PACKET(SC_ZZ_CHAMPION_STAGE_INFO, 49117, stage, round, stage_timestamp, timestamp)
};

/// The player's own match.
struct CS_GET_MY_ZZ_CHAMPION_INFO {
    ChampionDefine::RequestType type{};
    PACKET(CS_GET_MY_ZZ_CHAMPION_INFO, 49118, type)
};
struct SC_GET_MY_ZZ_CHAMPION_INFO {
    ChampionDefine::RequestType type{};
    std::vector<ChampionVsInfoVo> vs_list;
    PACKET(SC_GET_MY_ZZ_CHAMPION_INFO, 49119, type, vs_list)
};
/// The match that is open for bets.
struct CS_GET_MY_ZZ_GUESS_VS_INFO {
    ChampionDefine::RequestType type{};
    PACKET(CS_GET_MY_ZZ_GUESS_VS_INFO, 49120, type)
};
struct SC_GET_MY_ZZ_GUESS_VS_INFO {
    ChampionDefine::RequestType type{};
    std::vector<ChampionVsInfoVo> vs_list;
    PACKET(SC_GET_MY_ZZ_GUESS_VS_INFO, 49121, type, vs_list)
};

/// A player as the bracket shows him; without a name the place is free.
struct BracketPlayer {
    PlayerId player_id;
    std::string player_name;
    int player_head = 0, player_head_bg = 0, server_id = 0;
    FIELDS(player_id, player_name, player_head, player_head_bg, server_id)
};
struct BracketMatch {
    int battle_number = 0;
    PlayerId win_player_id;
    /// The two players.
    std::vector<BracketPlayer> group_vs_info;
    FIELDS(battle_number, win_player_id, group_vs_info)
};
struct CS_GET_ZZ_TOP_GROUP_INFO {
    ChampionDefine::RequestType type = ChampionDefine::RequestType::Update;
    UncommonChampionGroupType group_type = UncommonChampionGroupType::Top128;
    /// From 1.
    int group_id = 1;
    PACKET(CS_GET_ZZ_TOP_GROUP_INFO, 49122, type, group_type, group_id)
};
struct SC_GET_ZZ_TOP_GROUP_INFO {
    ChampionDefine::RequestType type{};
    UncommonChampionGroupType group_type = UncommonChampionGroupType::Top128;
    int group_id = 1;
    /// The match that is open for bets.
    int guess_battle_num = 0;
    std::vector<BracketMatch> group_info_list;
    PACKET(SC_GET_ZZ_TOP_GROUP_INFO, 49123, type, group_type, group_id, guess_battle_num, group_info_list)
};

struct CS_GET_ZZ_CHAMPION_VS_INFO {
    UncommonChampionGroupType group_type = UncommonChampionGroupType::Top128;
    int battle_number = 0;
    PACKET(CS_GET_ZZ_CHAMPION_VS_INFO, 49124, group_type, battle_number)
};
struct SC_GET_ZZ_CHAMPION_VS_INFO {
    ChampionDefine::RequestType type{};
    std::vector<ChampionVsInfoVo> vs_list;
    PACKET(SC_GET_ZZ_CHAMPION_VS_INFO, 49125, type, vs_list)
};

struct CS_GET_MY_ZZ_CHAMPION_GUESS_LOG {
    PACKET(CS_GET_MY_ZZ_CHAMPION_GUESS_LOG, 49126)
};
struct SC_GET_MY_ZZ_CHAMPION_GUESS_LOG {
    std::vector<ChampionGuessLog> log_list;
    PACKET(SC_GET_MY_ZZ_CHAMPION_GUESS_LOG, 49127, log_list)
};
struct CS_ZZ_CHAMPION_PLAYER_GUESS {
    int battle_number = 0;
    Amount amount = 0;
    PlayerId player_id;
    PACKET(CS_ZZ_CHAMPION_PLAYER_GUESS, 49128, battle_number, amount, player_id)
};
struct SC_ZZ_CHAMPION_PLAYER_GUESS {
    int result = 0;
    PACKET(SC_ZZ_CHAMPION_PLAYER_GUESS, 49129, result)
};
/// Answered with the coins.
struct CS_GET_MY_ZZ_GUESS_RESULT {
    PACKET(CS_GET_MY_ZZ_GUESS_RESULT, 49130)
};
struct SC_GET_MY_ZZ_GUESS_COIN {
    Amount guess_coin = 0;
    /// On whom the player has bet in this round; "0" while he has not.
    PlayerId guess_player_id;
    PACKET(SC_GET_MY_ZZ_GUESS_COIN, 49131, guess_coin, guess_player_id)
};

/// The player's own group of the bracket.
struct CS_GET_PLAYER_ZZ_TOP_GROUP {
    UncommonChampionGroupType group_type = UncommonChampionGroupType::Top128;
    PACKET(CS_GET_PLAYER_ZZ_TOP_GROUP, 49132, group_type)
};
struct SC_GET_PLAYER_ZZ_TOP_GROUP {
    UncommonChampionGroupType group_type = UncommonChampionGroupType::Top128;
    /// 0 for none.
    int group_id = 0;
    PACKET(SC_GET_PLAYER_ZZ_TOP_GROUP, 49133, group_type, group_id)
};
