/*
 * Fills the record from the info packet and looks up floors in the config table.
 */
#include "package/nktrials/model/vo/NKTrialsVo.h"

#include "base/Ranges.h"
#include "package/nktrials/NKTrialsProtocol.h"
#include "package/nktrials/NKTrialsTables.h"

// Leaves _maxFight alone, since that comes with the support panel.
void NKTrialsVo::parseServerData(const SC_JZ_TRIAL_INFO& info) {
    _camp = info.camp;
    _maxId = info.maxId;
    _todayPass = info.todayPass;
    _curPass = info.currentPass;
    _startId = info.startId;
    _fetchId = info.fetchId;
    _end_time = info.endTime;
    _isDispatch = info.isDispatch == 1;
}

// Ids count from 1 and the list from 0, so floor 1 is read at index 0. A camp without a row gives
// null.
const TrialCfg* NKTrialsVo::findFloor(CAMP camp, int id) {
    const auto trial = ConfigManager::getJZTrialCfg(static_cast<int>(camp));
    return trial ? tryAt(trial->floor_list, id - 1) : nullptr;
}

int NKTrialsVo::getWaveCount() const {
    const auto trial = ConfigManager::getJZTrialCfg(static_cast<int>(_camp));
    return trial ? static_cast<int>(trial->floor_list.size()) : 0;
}
