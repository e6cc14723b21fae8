#pragma once

#include <array>

#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"
#include "package/formation/model/FormationDefine.h"

/// A player whom the arena offers to fight. Server 0 is the player's own, here and below.
struct JZArenaOpponent {
    int server_id = 0;
    PlayerId player_id;
    std::string player_name;
    /// Within the dan; 0 for none.
    int rank = 0;
    int image = 0, imageLv = 0;
    SkinKey fashionId;
    Amount fight = 0;
    FIELDS(server_id, player_id, player_name, rank, image, imageLv, fashionId, fight)
};

/// One of the best of the last season.
struct JZArenaHonour {
    static constexpr int kLikeable = 1;

    int dan = 0;
    PlayerId player_id;
    std::string player_name;
    int player_image = 0, player_image_lvl = 0;
    SkinKey player_fashion_id;
    int player_server_id = 0;
    Amount player_fight = 0;
    /// The likes so far.
    int count = 0;
    int state = 0;
    FIELDS(dan, player_id, player_name, player_image, player_image_lvl, player_fashion_id, player_server_id,
           player_fight, count, state)

    bool canBeLiked() const { return state == kLikeable; }
};

struct JZArenaRankRow {
    PlayerId player_id;
    int player_head = 1, player_server_id = 0;
    std::string player_name, player_guild_name;
    Amount player_fight = 0;
    int head_frame = 0, rank = 0, level = 0;
    FIELDS(player_id, player_head, player_server_id, player_name, player_guild_name, player_fight, head_frame, rank,
           level)
};

struct JZArenaHero {
    HeroTid tid;
    int lv = 1, star = 0;
    SkinKey fashion;
    FIELDS(tid, lv, star, fashion)
};

/// A team of an opponent, as he lets it be seen.
struct JZArenaOpponentTeam {
    Amount fight = 0;
    bool isHidden = false;
    std::vector<JZArenaHero> heroes;
};

/// An opponent, as shown before the challenge.
struct JZArenaChallengePlayerInfoVo {
    int serverId = 0;
    PlayerId playerId;
    std::string playerName;
    int level = 0, head = 1, headFrame = 1, rank = 0;
    std::array<JZArenaOpponentTeam, FormationDefine::kMaxTeams> teams;
};

/// A team of the player's own, as it is saved.
struct JZArenaTeam {
    int formationId = FormationDefine::kDefaultFormationId;
    /// Parallel lists.
    std::vector<int> positions;
    std::vector<HeroId> heroIds;
    int artifactId = 0, beautyId = 0;
    bool isHidden = false;
};
using JZArenaTeams = std::array<JZArenaTeam, FormationDefine::kMaxTeams>;
