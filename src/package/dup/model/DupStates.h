#pragma once

#include "package/common/FeatureState.h"

/// How the task guide words each dungeon. `isRunning` tells that a battle of it is under way.
namespace DupStates {

struct Tries {
    int free = 0, paid = 0;
};

FeatureState ofDailyDup(Tries used, Tries allowed, bool isRunning);
FeatureState ofEndless(bool isRunning);
FeatureState ofExpedition(int curFloor, bool isRunning);
FeatureState ofTower(Tries left, bool isRunning);

}  // namespace DupStates
