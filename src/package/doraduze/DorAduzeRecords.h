#pragma once

#include <optional>
#include <utility>

#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"
#include "package/props/ItemRecords.h"

/// A player of either server.
struct DorAduzePlayerInfoVo {
    int server_id_1 = 0;
    PlayerId player_id;
    std::string player_name;
    int player_lvl = 0;
    int head_id = 0;
    /// What is left to the whole troop.
    Amount hp = 0;
    Amount fight = 0;
    FIELDS(server_id_1, player_id, player_name, player_lvl, head_id, hp, fight)
};

/// A hero of a troop on its route.
struct DorAduzeTroopHeroVo {
    /// A cell of the grid, or that of the substitute.
    int pos = 0;
    HeroTid hero_tid;
    int hero_star = 0, hero_lv = 0;
    SkinKey hero_fashion_id;
    FIELDS(pos, hero_tid, hero_star, hero_lv, hero_fashion_id)
};

/// A hero in a fight, with his health before and after it.
struct DorAduzePlayerHeroInfoVo {
    int pos = 0;
    HeroTid hero_tid;
    HeroId hero_id;
    int hero_lv = 0, hero_star = 0;
    Amount hero_old_hp = 0, hero_new_hp = 0, hero_old_max_hp = 0, hero_new_max_hp = 0;
    SkinKey hero_fashion_id;
    FIELDS(pos, hero_tid, hero_id, hero_lv, hero_star, hero_old_hp, hero_new_hp, hero_old_max_hp, hero_new_max_hp,
           hero_fashion_id)
};

/// One side of a fight.
struct DorAduzeBattlePlayerInfoVo {
    DorAduzePlayerInfoVo player_info;
    std::vector<DorAduzePlayerHeroInfoVo> hero_list;
    /// In hundredths: what a bet on this side pays back.
    int odds = 0;
    int form_id = 1;
    FIELDS(player_info, hero_list, odds, form_id)
};

struct DorAduzeBattleInfoVo {
    DorAduzeBattlePlayerInfoVo player1, player2;
    PlayerId win_player{"0"};
    int is_end = 0;
    /// By which its details are asked for.
    int battle_num = 0;
    BattleId battle_id;
    FIELDS(player1, player2, win_player, is_end, battle_num, battle_id)

    bool getIsEnd() const { return is_end == 1; }
    /// The same fight with that player as the first.
    DorAduzeBattleInfoVo seenBy(const PlayerId& player) const;
};

/// A fight in a route's lists.
struct DorAduzeVsInfoVo {
    DorAduzePlayerInfoVo player_info_1, player_info_2;
    PlayerId win_player;
    int battle_num = 0;
    FIELDS(player_info_1, player_info_2, win_player, battle_num)
};

/// Who waits on a route for a fight, on either side.
struct DorAduzeSurplusVo {
    std::vector<DorAduzePlayerInfoVo> player_info1, player_info2;
    FIELDS(player_info1, player_info2)
};

struct DorAduzeKillInfoVo {
    DorAduzePlayerInfoVo player_info;
    int kill_num = 0;
    FIELDS(player_info, kill_num)
};

/// A bet of the player's.
struct DorAduzeGuessLogVo {
    /// "0" while the fight has not been fought.
    BattleId battle_id;
    DorAduzePlayerInfoVo vs_player_1, vs_player_2;
    int round = 0;
    Amount guess_coin = 0;
    PlayerId win_player_id, guess_player_id;
    FIELDS(battle_id, vs_player_1, vs_player_2, round, guess_coin, win_player_id, guess_player_id)
};

/// A troop on a route.
struct DorAduzeTroopInfoVo {
    int team_id = 0;
    DorAduzePlayerInfoVo player_info;
    std::vector<DorAduzeTroopHeroVo> hero_list;
    FIELDS(team_id, player_info, hero_list)
};

/// How many troops of either side still stand on a route. One that nobody has come to is won by nobody.
struct DorAduzeTroopBattleInfoVo {
    int team_id = 0;
    int my_team_num = 0, vs_team_num = 0;
    FIELDS(team_id, my_team_num, vs_team_num)

    bool getIsFinish() const { return my_team_num <= 0 || vs_team_num <= 0; }
    bool getIsWin() const { return my_team_num != 0 && vs_team_num == 0; }
    bool getVsIsWin() const { return my_team_num == 0 && vs_team_num != 0; }
};

/// What a troop met on its march.
struct DorAduzeTripsVo {
    /// A row of the happy encounters; 0 for an uneventful hour.
    int id = 0;
    std::int64_t timestamp = 0;
    std::vector<ServerItem> item_list;
    FIELDS(id, timestamp, item_list)

    /// The time of day in brackets, and what happened, in rich text.
    std::pair<std::string, std::string> getContentStr() const;
};
