#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// An entry of the list of cross-server wars.
struct CrossWarCfg {
    int fun_id = 0;
    TextId name;
    int sort = 0;
    TextId time_des;
    std::vector<ItemTid> award_list;
    FIELDS(fun_id, name, sort, time_des, award_list)
};
TABLE(getCrossWarList, "crosswar_config", CrossWarCfg)

namespace ConfigManager {

/// By function id, not by key; 0 is an ordinary value.
inline ConfigRow<CrossWarCfg> getCrossWarCfg(int funcId) {
    return getCrossWarList().findIf([funcId](const CrossWarCfg& war) { return war.fun_id == funcId; });
}

}  // namespace ConfigManager
