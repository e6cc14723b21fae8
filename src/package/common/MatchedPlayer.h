#pragma once

#include "package/hero/HeroRecords.h"

/// Another player with his team, as a search for an opponent or a partner brings him.
struct MatchedPlayer {
    std::string player_name;
    int player_server_id = 0;
    int player_sex = 0;
    /// Of the ranked seasons; 0 elsewhere.
    int dan = 0;
    Amount player_fight = 0;
    int formation = 1, player_image = 0;
    std::vector<ServerChampionHero> deploy;
    FIELDS(player_name, player_server_id, player_sex, dan, player_fight, formation, player_image, deploy)
};
