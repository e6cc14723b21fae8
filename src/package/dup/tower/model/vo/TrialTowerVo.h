#pragma once

#include <map>

#include "package/dup/tower/model/vo/TowerVo.h"

struct SC_TOWER_INFO;

/// The player's progress in the trial tower.
class TrialTowerVo : public TowerVo {
public:
    TrialTowerVo();

    void parseServerData(const SC_TOWER_INFO& packet);
    /// Floors that the list leaves out keep their state.
    void updateAwardInfo(const std::vector<TypeValue>& states);

    /// The extra awards that some floors have; only the server makes one claimable.
    CourseTiers getAwardInfo() const;
    ITEM_AWARD_STATE getAwardState(int floor) const;
    bool hasAward() const;

private:
    std::map<int, ITEM_AWARD_STATE> _awardStates;
};
