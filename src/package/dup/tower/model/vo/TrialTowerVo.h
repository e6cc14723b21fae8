#pragma once

#include "package/dup/tower/model/vo/TowerVo.h"

struct SC_TOWER_INFO;

/// The player's progress in the trial tower.
class TrialTowerVo : public TowerVo {
public:
    TrialTowerVo();

    void parseServerData(const SC_TOWER_INFO& packet);
    /// Floors that the list leaves out keep their state.
    void updateAwardInfo(const std::vector<TypeValue>& states);
};
