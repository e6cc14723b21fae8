/*
 * Builds the trial tower's award table once from the floor configuration, then lets server packets
 * overwrite the progress fields and the states of awards already in that table.
 */
#include "package/dup/tower/model/vo/TrialTowerVo.h"

#include "base/Ranges.h"
#include "package/dup/tower/DupTowerProtocol.h"
#include "package/dup/tower/DupTowerTables.h"

TrialTowerVo::TrialTowerVo() : TowerVo(Course(ConfigManager::getTowerCourseCfg(1)->unlock_award)) {
    for (const auto floor : ConfigManager::getTowerCfg())
        if (!floor->extra_awards.empty()) _awards[floor.key()] = {floor->extra_awards};
}

void TrialTowerVo::parseServerData(const SC_TOWER_INFO& packet) {
    _curFloor = packet.curFloor;
    _times = packet.fightTimes;
    _buyTimes = packet.buyTimes;
    _buyPrice = packet.cost;
    _reached = getClearedFloors();
}

// A type without an entry, such as a floor with no extra awards, is skipped rather than added.
void TrialTowerVo::updateAwardInfo(const std::vector<TypeValue>& states) {
    for (const TypeValue& state : states)
        if (Award* award = findValue(_awards, state.type)) award->state = tierStateOf(state.value);
}
