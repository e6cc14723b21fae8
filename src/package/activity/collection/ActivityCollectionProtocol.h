#pragma once

#include "base/Json.h"
#include "package/activity/ActivityRecords.h"

// The artifact chart: collecting an item activates a magic form, and brings awards on the way.

struct ArtifactChartTarget {
    int id = 0;
    /// The collected count that reaches it.
    Amount value = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(id, value, state)
};
struct SC_YUNYING_ARTIFACT_CHART_INFO {
    int activityId = 0, magicId = 0;
    /// What is collected, and how many activate the magic form.
    ItemTid tid;
    Amount num = 0;
    /// The last is the grand award.
    Columns<ArtifactChartTarget> targetList;
    Amount historyNum = 0;
    bool isActive = false;
    PACKET(SC_YUNYING_ARTIFACT_CHART_INFO, 85001, activityId, magicId, tid, num, targetList, historyNum, isActive)
};
struct CS_YUNYING_ARTIFACT_CHART_ACTIVE {
    int activityId = 0;
    PACKET(CS_YUNYING_ARTIFACT_CHART_ACTIVE, 85002, activityId)
};
struct SC_YUNYING_ARTIFACT_CHART_ACTIVE {
    int activityId = 0;
    bool isActive = false;
    PACKET(SC_YUNYING_ARTIFACT_CHART_ACTIVE, 85003, activityId, isActive)
};
struct SC_YUNYING_ARTIFACT_CHART_GET_AWARD {
    int activityId = 0, targetId = 0;
    ITEM_AWARD_STATE state{};
    PACKET(SC_YUNYING_ARTIFACT_CHART_GET_AWARD, 85004, activityId, targetId, state)
};
struct CS_YUNYING_ARTIFACT_CHART_AWARD_DETAIL {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_ARTIFACT_CHART_AWARD_DETAIL, 85005, activityId, targetId)
};
struct SC_YUNYING_ARTIFACT_CHART_AWARD_DETAIL {
    int activityId = 0, targetId = 0;
    Columns<ItemCount> awards;
    PACKET(SC_YUNYING_ARTIFACT_CHART_AWARD_DETAIL, 85006, activityId, targetId, awards)
};

// The hero skin, won in pieces. The skin is claimed as award 0, a piece by its index.

struct HeroSkinPiece {
    int index = 0, title = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(index, title, state)
};
struct SC_HERO_SKIN_INFO {
    int activityId = 0;
    Amount curProgress = 0, maxProgress = 0;
    /// Of the skin itself.
    ITEM_AWARD_STATE getState{};
    ItemTid skinTid;
    Columns<HeroSkinPiece> pieces;
    PACKET(SC_HERO_SKIN_INFO, 85007, activityId, curProgress, maxProgress, getState, skinTid, pieces)
};
/// Asks what the pieces bring.
struct CS_HERO_SKIN_AWARD {
    int activityId = 0;
    PACKET(CS_HERO_SKIN_AWARD, 85008, activityId)
};
struct HeroSkinPieceAward {
    /// Of the piece.
    int index = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(index, tid, num)
};
struct SC_HERO_SKIN_AWARD {
    Columns<HeroSkinPieceAward> awards;
    PACKET(SC_HERO_SKIN_AWARD, 85009, awards)
};

// The login treasures, of which the player chooses some, once.

struct WenjiLoginAward {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    /// 1 once it has been chosen.
    int state = 0;
    FIELDS(id, tid, num, state)
};
struct SC_WENJI_LOGIN_INFO {
    int activityId = 0;
    /// 1 once the choice is made.
    int flag = 0;
    int selectNum = 0;
    Columns<WenjiLoginAward> awardList;
    PACKET(SC_WENJI_LOGIN_INFO, 85010, activityId, flag, selectNum, awardList)
};
struct CS_WENJI_SELECT_LOGIN_AWARD {
    int activityId = 0;
    std::vector<int> awardIds;
    PACKET(CS_WENJI_SELECT_LOGIN_AWARD, 85011, activityId, awardIds)
};
struct SC_WENJI_SELECT_LOGIN_AWARD {
    int activityId = 0;
    /// 1 for a choice that was accepted.
    int result = 0;
    PACKET(SC_WENJI_SELECT_LOGIN_AWARD, 85012, activityId, result)
};

// The way home, in stages. Each has tasks and a box, and the total of all builds up the targets.

struct WenjiTarget {
    int targetId = 0;
    TextId targetName;
    Amount targetNeed = 0;
    /// 1 once it has been claimed.
    int targetState = 0;
    FIELDS(targetId, targetName, targetNeed, targetState)
};
struct WenjiServerStage {
    /// By which requests name the stage.
    int keyIndex = 0;
    /// 1 once it is open.
    int tabState = 0;
    Json unread;
    FIELDS(keyIndex, tabState, unread)
};
struct WenjiServerBox {
    /// The place of the stage, from 1.
    int stage = 0;
    /// 1 once it has been claimed.
    int state = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(stage, state, tid, num)
};
struct WenjiTask {
    /// Of its stage.
    int keyIndex = 0;
    int taskId = 0;
    /// Around the goal.
    TextId taskName;
    Amount curPro = 0, maxPro = 0;
    ITEM_AWARD_STATE taskState{};
    FIELDS(keyIndex, taskId, taskName, curPro, maxPro, taskState)
};
struct SC_SEND_YUNYING_WEN_JI_BACK {
    int activityId = 0;
    Amount total = 0;
    Columns<WenjiTarget> targets;
    Columns<WenjiServerStage> stages;
    Columns<WenjiServerBox> boxes;
    Columns<WenjiTask> tasks;
    PACKET(SC_SEND_YUNYING_WEN_JI_BACK, 85013, activityId, total, targets, stages, boxes, tasks)
};
struct CS_WEN_JI_TASK_AWARD_INFO {
    int activityId = 0, keyIndex = 0, taskId = 0;
    PACKET(CS_WEN_JI_TASK_AWARD_INFO, 85014, activityId, keyIndex, taskId)
};
struct SC_WEN_JI_TASK_AWARD_INFO {
    int activityId = 0, keyIndex = 0, taskId = 0;
    Columns<ItemCount> itemList;
    /// Where the task is worked on.
    int jumpId = 0;
    Json unread;
    PACKET(SC_WEN_JI_TASK_AWARD_INFO, 85015, activityId, keyIndex, taskId, itemList, jumpId, unread)
};
struct CS_WEN_JI_TARGET_AWARD_INFO {
    int activityId = 0, targetId = 0;
    PACKET(CS_WEN_JI_TARGET_AWARD_INFO, 85016, activityId, targetId)
};
struct SC_WEN_JI_TARGET_AWARD_INFO {
    int activityId = 0, targetId = 0;
    Columns<ItemCount> itemList;
    PACKET(SC_WEN_JI_TARGET_AWARD_INFO, 85017, activityId, targetId, itemList)
};
struct CS_GET_WEN_JI_TASK_AWARD {
    int activityId = 0, keyIndex = 0, taskId = 0;
    PACKET(CS_GET_WEN_JI_TASK_AWARD, 85018, activityId, keyIndex, taskId)
};
struct CS_GET_WEN_JI_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_GET_WEN_JI_TARGET_AWARD, 85019, activityId, targetId)
};
struct CS_GET_WEN_JI_BOX_AWARD {
    int activityId = 0;
    /// The place of the stage, from 1.
    int stage = 0;
    PACKET(CS_GET_WEN_JI_BOX_AWARD, 85020, activityId, stage)
};
