/*
 * Holds one buff of each type within the limit: choosing a second of a type drops the first and
 * appends the new one, so a swap works even when full.
 */
#include "package/jzfight/model/JzFightBuffChoice.h"

#include "core/config/ConfigManager.h"
#include "package/jzfight/JzFightTables.h"

bool JzFightBuffChoice::choose(int buffId) {
    const int replaced = findOfType(ConfigManager::getJZFightBuffCfg(buffId)->type);
    if (replaced == 0 && countLeft() <= 0) return false;
    unchoose(replaced);
    _buffIds.push_back(buffId);
    return true;
}

int JzFightBuffChoice::findOfType(int type) const {
    for (const int id : _buffIds)
        if (const auto buff = ConfigManager::getJZFightBuffCfg(id); buff && buff->type == type) return id;
    return 0;
}
