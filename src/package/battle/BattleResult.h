#pragma once

#include "package/battle/model/BattleDefine.h"
#include "package/common/GameTypes.h"
#include "package/props/ItemRecords.h"

class OneBattleDataVo;

/// What every result screen is opened with.
struct BattleResult {
    /// Null for an expedition fight that was swept.
    Ref<OneBattleDataVo> battle;
    std::vector<ServerItem> items;
    std::vector<TypeValue> attrs;
    /// Only the Nine Provinces fight has any.
    std::vector<ServerItem> extraItems;

    /// 0 when absent.
    Amount getAttrValue(RESULT_ATTR_KEY key) const {
        for (const TypeValue& attr : attrs)
            if (attr.type == static_cast<int>(key)) return attr.value;
        return 0;
    }
};
