#pragma once

#include "package/common/GameTypes.h"

// Records that the tables of several features share.

/// One of the tasks that unlock something: the substitute slot, an artifact, a magic form, the dragon.
struct UnlockTaskCfg {
    TextId desc;
    /// What the server counts.
    int event = 0;
    /// The link of the go button.
    LinkKey jump;
    /// The count that completes the task.
    Amount value = 0;
    ItemCounts task_award;
    FIELDS(desc, event, jump, value, task_award)
};

/// A mode on a hub screen.
struct HubEntryCfg {
    std::string title, desc;
    /// Shown in place of the awards while the mode is locked.
    std::string open_condition;
    int func_open_id = 0;
    ItemCounts awards;
    FIELDS(title, desc, open_condition, func_open_id, awards)
};

/// What one step of a ladder adds to the attribute that is the row's key.
struct AttrStepCfg {
    Amount add = 0;
    FIELDS(add)
};
