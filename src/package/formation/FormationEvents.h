#pragma once

#include "core/base/EventDispatcher.h"
#include "package/formation/model/FormationDefine.h"

struct FormationChange {
    /// False for the list that comes on entering the game.
    bool isUpdate = false;
    /// The line-ups of the packet, whether they differ or not.
    std::vector<Formation_Type> changeTypeList;
};

EVENT(FORMATION_DATA_UPDATE, FormationChange)
/// The substitute cells or their tasks have changed.
EVENT(UPDATE_ALTERNATE_LIST)
