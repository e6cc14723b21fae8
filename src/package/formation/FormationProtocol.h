#pragma once

#include "package/common/GameTypes.h"
#include "package/formation/model/FormationDefine.h"
#include "package/hero/HeroRecords.h"

struct FormationEntry {
    /// A cell of the grid, 1 to 9, or that of the substitute.
    int position = 0;
    /// In a fair-rule line-up, the hero's template.
    HeroId hero_id;
    /// The owner: another player for a support hero.
    PlayerId player_id;
    FIELDS(position, hero_id, player_id)
    bool operator==(const FormationEntry&) const = default;
};

/// What a hero has left, in the modes that carry hit points from fight to fight.
struct FormationHeroHp {
    PlayerId player_id;
    HeroId hero_id;
    Amount hero_hp = 0;
    FIELDS(player_id, hero_id, hero_hp)
};

struct ServerFormation {
    Formation_Type type{};
    int formation_id = 0;
    std::vector<FormationEntry> list;
    int artifact_id = 0;
    std::vector<ServerSupportHero> support_list;
    std::vector<FormationHeroHp> hero_hp_list;
    int beauty_id = 0;
    FIELDS(type, formation_id, list, artifact_id, support_list, hero_hp_list, beauty_id)
};

struct SC_FORMATION_LIST {
    std::vector<ServerFormation> list;
    PACKET(SC_FORMATION_LIST, 22001, list)
};
struct SC_FORMATION_UPDATE {
    std::vector<ServerFormation> list;
    PACKET(SC_FORMATION_UPDATE, 22002, list)
};

enum class FormationSaveFlag {
    /// On the way into a fight, as a copy of the main line-up, or with other teams.
    Implicit = 0,
    SaveButton = 1,
};

/// Saves up to three teams; an unused block has type 0.
struct CS_FORMATION {
    Formation_Type type{};
    int formationId = 0;
    std::vector<FormationEntry> list;
    int artifactId = 0;
    FormationSaveFlag saveFlag{};
    int beautyId = 0;

    Formation_Type type2{};
    int formationId2 = 0;
    std::vector<FormationEntry> list2;
    int artifactId2 = 0, beautyId2 = 0;

    Formation_Type type3{};
    int formationId3 = 0;
    std::vector<FormationEntry> list3;
    int artifactId3 = 0, beautyId3 = 0;

    PACKET(CS_FORMATION, 22003, type, formationId, list, artifactId, saveFlag, beautyId, type2, formationId2, list2,
           artifactId2, beautyId2, type3, formationId3, list3, artifactId3, beautyId3)
};

/// One block of a save.
struct FormationTeam {
    Formation_Type type{};
    int formationId = 0;
    std::vector<FormationEntry> list;
    int artifactId = 0, beautyId = 0;
};

struct AlternateTask {
    enum class State { InProgress = 0, Claimable, Claimed };
    int task_id = 0;
    Amount count = 0;
    State state{};
    FIELDS(task_id, count, state)
};
/// A substitute cell, with the tasks that unlock it.
struct AlternateInfo {
    enum class State { Locked = 0, Open };
    int id = 0;
    State state{};
    std::vector<AlternateTask> task_list;
    FIELDS(id, state, task_list)
};
struct SC_ALTERNATE_LIST {
    std::vector<AlternateInfo> list;
    PACKET(SC_ALTERNATE_LIST, 22004, list)
};
struct SC_UPDATE_ALTERNATE_LIST {
    std::vector<AlternateInfo> list;
    PACKET(SC_UPDATE_ALTERNATE_LIST, 22005, list)
};
struct CS_GET_ALTERNATE_AWARD {
    int cellId = 0, taskId = 0;
    PACKET(CS_GET_ALTERNATE_AWARD, 22006, cellId, taskId)
};

struct CS_OUT_FORMATION {
    HeroId heroId;
    PACKET(CS_OUT_FORMATION, 22007, heroId)
};
struct SC_OUT_FORMATION {
    /// 1 done, 0 not done.
    int result = 0;
    PACKET(SC_OUT_FORMATION, 22008, result)
};
