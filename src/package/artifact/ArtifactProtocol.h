/*
 * Defines what client and server exchange about artifacts and their magic forms. The Server
 * records come first and are shared: an artifact and a form each carry a list of unlock tasks, and
 * the SC_ packets carry those records either as a whole snapshot or as partial updates. The CS_
 * packets are the player's requests. Each macro handles just the members named in it, so a new
 * member must be added there too.
 */
#pragma once

#include "package/artifact/model/ArtifactDefine.h"

/// One of the tasks that unlock an artifact or a magic form.
struct ServerUnlockTask {
    // Counts from 1, so Claimed is 3 and a value of 0 matches no state.
    enum class State { InProgress = 1, Reached, Claimed };

    int task_id = 0;
    State state = State::InProgress;
    Amount count = 0;
    FIELDS(task_id, state, count)
};

struct ServerArtifact {
    int id = 0;
    ArtifactState state{};
    // An artifact's level starts at 1, while its refine level starts at 0, as their config rows
    // do.
    int lv = 1;
    int lucky = 0, seal_num = 0, skill_lv = 0;
    std::vector<ServerUnlockTask> task_list;
    AttrValues attr_list;
    /// The magic form that it wears; 0 for none.
    int magic_id = 0;
    int refine_lv = 0;
    FIELDS(id, state, lv, lucky, seal_num, skill_lv, task_list, attr_list, magic_id, refine_lv)
};

struct ServerArtifactMagic {
    int id = 0;
    /// Whether it is activated.
    bool state = false;
    std::vector<ServerUnlockTask> task_list;
    /// When an activated form expires; 0 for never.
    std::int64_t time = 0;
    // Starts at 0, unlike an artifact's level, because a form's level rows begin there.
    int lv = 0;
    FIELDS(id, state, task_list, time, lv)
};

// The full snapshot: the model empties both lists before it reads this, so whatever is left out is
// gone afterwards.
struct SC_ARTIFACT_INFO {
    std::vector<ServerArtifact> artifacts;
    std::vector<ServerArtifactMagic> magics;
    bool isShowSmelt = false;
    PACKET(SC_ARTIFACT_INFO, 33001, artifacts, magics, isShowSmelt)
};

struct SC_UPDATE_ARTIFACT {
    std::vector<ServerArtifact> artifacts;
    PACKET(SC_UPDATE_ARTIFACT, 33002, artifacts)
};

struct SC_UPDATE_TASK {
    int artifactId = 0;
    std::vector<ServerUnlockTask> tasks;
    PACKET(SC_UPDATE_TASK, 33003, artifactId, tasks)
};

struct SC_ACTIVE_ARTIFACT {
    int artifactId = 0;
    PACKET(SC_ACTIVE_ARTIFACT, 33004, artifactId)
};

enum class ArtifactGrowth { Level = 1, Skill };

struct SC_UP_LV {
    int artifactId = 0;
    // Until it is read this is 0, which is neither Level nor Skill.
    ArtifactGrowth kind{};
    /// 1 for success.
    int result = 0;
    PACKET(SC_UP_LV, 33005, artifactId, kind, result)
};

struct SC_UPDATE_MAGIC {
    std::vector<ServerArtifactMagic> magics;
    PACKET(SC_UPDATE_MAGIC, 33006, magics)
};

struct SC_UPDATE_MAGIC_TASK {
    int magicId = 0;
    std::vector<ServerUnlockTask> tasks;
    PACKET(SC_UPDATE_MAGIC_TASK, 33007, magicId, tasks)
};

/// What a smelting has brought.
struct SC_ARTIFACT_FUSION {
    Columns<ItemCount> products;
    PACKET(SC_ARTIFACT_FUSION, 33008, products)
};

struct SC_ARTIFACT_MAGIC_ACTIVE {
    int magicId = 0;
    PACKET(SC_ARTIFACT_MAGIC_ACTIVE, 33009, magicId)
};

struct CS_GET_AWARD {
    int artifactId = 0, taskId = 0;
    PACKET(CS_GET_AWARD, 33010, artifactId, taskId)
};

// Names no artifact, and neither do the requests to refine, recast and inlay seals. Raising a
// skill does name one.
struct CS_UP_LV {
    PACKET(CS_UP_LV, 33011)
};

struct CS_UP_SKILL {
    int artifactId = 0;
    PACKET(CS_UP_SKILL, 33012, artifactId)
};

struct CS_RECAST {
    int value = 0;
    PACKET(CS_RECAST, 33013, value)
};

struct CS_INLAY_SEAL {
    Amount count = 0;
    PACKET(CS_INLAY_SEAL, 33014, count)
};

struct CS_GET_MAGIC_AWARD {
    int magicId = 0, taskId = 0;
    PACKET(CS_GET_MAGIC_AWARD, 33015, magicId, taskId)
};

/// Exchanges artifact spirit for a form.
struct CS_ACTIVITY_MAGIC {
    int magicId = 0;
    PACKET(CS_ACTIVITY_MAGIC, 33016, magicId)
};

/// Form 0 takes the worn one off.
struct CS_ARTIFACT_MAGIC {
    int artifactId = 0, magicId = 0;
    PACKET(CS_ARTIFACT_MAGIC, 33017, artifactId, magicId)
};

struct CS_REFINE {
    PACKET(CS_REFINE, 33018)
};

struct CS_ARTIFACT_FUSION {
    ItemTid tid;
    Amount count = 0;
    PACKET(CS_ARTIFACT_FUSION, 33019, tid, count)
};

struct CS_ARTIFACT_MAGIC_UP_LV {
    int magicId = 0;
    PACKET(CS_ARTIFACT_MAGIC_UP_LV, 33020, magicId)
};
