/*
 * Defines the messages that the arena's client and server exchange. A CS struct is a request and
 * an SC struct is what the server sends; each PACKET line ties a struct to its number and lists
 * its fields. SC_JZ_ARENA_INFO carries the broad state, while the smaller answers change one part
 * of it, such as a claimed box or the end of the pause. Past matches and player cards have
 * requests here, but their answers are packets of other features.
 */
#pragma once

#include "package/jzarena/JZArenaRecords.h"
#include "package/jzarena/model/JZArenaDefine.h"

struct CS_JZ_ARENA_INFO {
    PACKET(CS_JZ_ARENA_INFO, 64001)
};
/// Also comes unasked.
struct SC_JZ_ARENA_INFO {
    Columns<JZArenaOpponent> opponents;
    int dan = 1, rank = 0;
    /// The end of the season; 0 while the arena is closed.
    std::int64_t endTime = 0;
    // Measured against the target of each box: a progress of 5 opens boxes with targets 3 and 5,
    // but not one with 8.
    int boxProgress = 0;
    // Numbers of boxes, counted from 1, not their targets.
    std::vector<int> claimedBoxes;
    /// The end of the pause between challenges; 0 for none.
    std::int64_t cdTime = 0;
    // Compared with the need_integral of the current dan to open the match for the next one.
    int integral = 0;
    // Row keys of the dan award table, not dans.
    std::vector<int> claimedDanAwards;
    /// The dan whose boxes the progress counts for.
    int boxDan = 1;
    PACKET(SC_JZ_ARENA_INFO, 64002, opponents, dan, rank, endTime, boxProgress, claimedBoxes, cdTime, integral,
           claimedDanAwards, boxDan)
};

struct CS_JZ_ARENA_CHALLENGE_PLAYER_INFO {
    JZArenaDefine::ChallengeType type{};
    PlayerId playerId;
    int rank = 0;
    PACKET(CS_JZ_ARENA_CHALLENGE_PLAYER_INFO, 64003, type, playerId, rank)
};
// The three teams are flat, numbered fields here, while JZArenaChallengePlayerInfoVo holds them in
// an array, so each number has to be matched with its slot.
struct SC_JZ_ARENA_CHALLENGE_PLAYER_INFO {
    JZArenaDefine::ChallengeType type{};
    int server_id = 0;
    PlayerId player_id;
    std::string player_name;
    int player_level = 0, player_head = 1, player_head_bg = 1, player_rank = 0;
    Amount team_1_fight = 0;
    bool team_1_hide = false;
    Columns<JZArenaHero> team_1_heroes;
    Amount team_2_fight = 0;
    bool team_2_hide = false;
    Columns<JZArenaHero> team_2_heroes;
    Amount team_3_fight = 0;
    bool team_3_hide = false;
    Columns<JZArenaHero> team_3_heroes;
    PACKET(SC_JZ_ARENA_CHALLENGE_PLAYER_INFO, 64004, type, server_id, player_id, player_name, player_level, player_head,
           player_head_bg, player_rank, team_1_fight, team_1_hide, team_1_heroes, team_2_fight, team_2_hide,
           team_2_heroes, team_3_fight, team_3_hide, team_3_heroes)
};

struct CS_JZ_ARENA_REFERSH_CHALLENGE {
    PACKET(CS_JZ_ARENA_REFERSH_CHALLENGE, 64005)
};
// Brings the opponents alone; dan, rank and points stay as the last SC_JZ_ARENA_INFO set them.
struct SC_JZ_ARENA_REFERSH_CHALLENGE {
    Columns<JZArenaOpponent> opponents;
    PACKET(SC_JZ_ARENA_REFERSH_CHALLENGE, 64006, opponents)
};

/// Boxes count from 1.
struct CS_JZ_ARENA_BOX_GET {
    int index = 0;
    PACKET(CS_JZ_ARENA_BOX_GET, 64007, index)
};
// Only the number of the box comes back, so the progress stays as last reported.
struct SC_JZ_ARENA_BOX_GET {
    int index = 0;
    PACKET(SC_JZ_ARENA_BOX_GET, 64008, index)
};

struct CS_JZ_ARENA_SEASON_HONOUR_INFO {
    PACKET(CS_JZ_ARENA_SEASON_HONOUR_INFO, 64009)
};
struct SC_JZ_ARENA_SEASON_HONOUR_INFO {
    Columns<JZArenaHonour> honours;
    PACKET(SC_JZ_ARENA_SEASON_HONOUR_INFO, 64010, honours)
};
struct CS_JZ_ARENA_GIVE_THUMBS {
    PlayerId playerId;
    PACKET(CS_JZ_ARENA_GIVE_THUMBS, 64011, playerId)
};
// Count and state are the new totals for that player's entry, not differences; a state of 1 means
// that he can be liked.
struct SC_JZ_ARENA_GIVE_THUMBS {
    PlayerId playerId;
    int count = 0, state = 0;
    PACKET(SC_JZ_ARENA_GIVE_THUMBS, 64012, playerId, count, state)
};

struct CS_JZ_ARENA_RANK_INFO {
    int dan = 0;
    PACKET(CS_JZ_ARENA_RANK_INFO, 64013, dan)
};
// Handed to listeners whole, since the model keeps no ranking; the dan tells them which one they
// got.
struct SC_JZ_ARENA_RANK_INFO {
    int dan = 0;
    Columns<JZArenaRankRow> list;
    PACKET(SC_JZ_ARENA_RANK_INFO, 64014, dan, list)
};

/// All the teams of one kind. The blocks of teams that the dan lacks stay as they are here.
struct CS_JZ_ARENA_FORMATION {
    JZArenaDefine::FormationType kind{};

    int formationId1 = 1;
    /// Parallel lists.
    std::vector<int> positions1;
    // In the order of the positions: with positions 2 and 5, the second hero stands on cell 5.
    std::vector<HeroId> heroIds1;
    int artifactId1 = 0, beautyId1 = 0;
    bool isHidden1 = false;

    int formationId2 = 1;
    std::vector<int> positions2;
    std::vector<HeroId> heroIds2;
    int artifactId2 = 0, beautyId2 = 0;
    bool isHidden2 = false;

    // At a dan with two teams this block goes out with formation 1 and empty lists.
    int formationId3 = 1;
    std::vector<int> positions3;
    std::vector<HeroId> heroIds3;
    int artifactId3 = 0, beautyId3 = 0;
    bool isHidden3 = false;

    bool fromDefenceEditor = false;

    PACKET(CS_JZ_ARENA_FORMATION, 64015, kind, formationId1, positions1, heroIds1, artifactId1, beautyId1, isHidden1,
           formationId2, positions2, heroIds2, artifactId2, beautyId2, isHidden2, formationId3, positions3, heroIds3,
           artifactId3, beautyId3, isHidden3, fromDefenceEditor)
};
struct SC_JZ_ARENA_FORMATION_HIDE_INFO {
    /// Parallel lists. A line-up that they leave out keeps its flag.
    std::vector<Formation_Type> types;
    // 1 hides the line-up, and every other value shows it.
    std::vector<int> flags;
    PACKET(SC_JZ_ARENA_FORMATION_HIDE_INFO, 64016, types, flags)
};

/// The matches come as a `SC_GET_PVP_VIDEO`, and the battles of one as a `SC_VIDEO_LIST`.
struct CS_JZ_ARENA_VIDEO {
    JZArenaDefine::RecordList list{};
    PACKET(CS_JZ_ARENA_VIDEO, 64017, list)
};
struct CS_JZ_ARENA_VIDEO_DETAILS {
    JZArenaDefine::RecordList list{};
    BattleId battleNumber;
    PACKET(CS_JZ_ARENA_VIDEO_DETAILS, 64018, list, battleNumber)
};

// Gives the moment when the pause ends, not its length, with 0 for no pause.
struct SC_JZ_ARENA_UPDATE_CD {
    std::int64_t cdTime = 0;
    PACKET(SC_JZ_ARENA_UPDATE_CD, 64019, cdTime)
};
struct CS_JZ_ARENA_CLEAR_CD {
    PACKET(CS_JZ_ARENA_CLEAR_CD, 64020)
};
// Has no field for a time; those that carry one are SC_JZ_ARENA_UPDATE_CD and SC_JZ_ARENA_INFO.
struct SC_JZ_ARENA_CLEAR_CD {
    PACKET(SC_JZ_ARENA_CLEAR_CD, 64021)
};

/// The answer is the player's card.
struct CS_JZ_ARENA_PLAYER_INFO {
    PlayerId playerId;
    int dan = 0;
    JZArenaDefine::CardSource source{};
    PACKET(CS_JZ_ARENA_PLAYER_INFO, 64022, playerId, dan, source)
};

struct CS_JZ_ARENA_GET_DAN_AWARD {
    // The row key of the award, which need not equal the dan that earns it.
    int id = 0;
    PACKET(CS_JZ_ARENA_GET_DAN_AWARD, 64023, id)
};
struct SC_JZ_ARENA_GET_DAN_AWARD {
    int id = 0;
    PACKET(SC_JZ_ARENA_GET_DAN_AWARD, 64024, id)
};
