#include "package/dup/tower/model/vo/TrialTowerVo.h"

#include "base/Ranges.h"
#include "package/dup/tower/DupTowerProtocol.h"
#include "package/dup/tower/DupTowerTables.h"

TrialTowerVo::TrialTowerVo() : TowerVo(Course(ConfigManager::getTowerCourseCfg(1)->unlock_award)) {
    for (const auto floor : ConfigManager::getTowerCfg())
        if (!floor->extra_awards.empty()) _awardStates[floor.key()] = ITEM_AWARD_STATE::NotGet;
}

void TrialTowerVo::parseServerData(const SC_TOWER_INFO& packet) {
    _curFloor = packet.curFloor;
    _times = packet.fightTimes;
    _buyTimes = packet.buyTimes;
    _buyPrice = packet.cost;
    _reached = getClearedFloors();
}

void TrialTowerVo::updateAwardInfo(const std::vector<TypeValue>& states) {
    for (const TypeValue& state : states)
        if (ITEM_AWARD_STATE* known = findValue(_awardStates, state.type)) *known = tierStateOf(state.value);
}

CourseTiers TrialTowerVo::getAwardInfo() const {
    CourseTiers tiers;
    for (const auto& [floor, state] : _awardStates)
        tiers.push_back({floor, ConfigManager::getTowerCfg(floor)->extra_awards});
    return claimableFirst(std::move(tiers), [this](int floor) { return getAwardState(floor); });
}

ITEM_AWARD_STATE TrialTowerVo::getAwardState(int floor) const {
    return getOr(_awardStates, floor);
}

bool TrialTowerVo::hasAward() const {
    return std::ranges::any_of(_awardStates,
                               [](const auto& award) { return award.second == ITEM_AWARD_STATE::CanGet; });
}
