#pragma once

#include "base/Ids.h"

/// What differs between the activities of the black dragon's lottery.
struct BlackDragonVariant {
    const char *background = nullptr, *cardBack = nullptr;
    /// The item of the skin to be won.
    int skinTid = 0;
    TextId rules;
};

constexpr BlackDragonVariant blackDragonVariant(int activityId) {
    switch (activityId) {
        case 646: return {"txt_cn_MagicDragonLottery", "cardBg_2", 23039, TextId{603314}};
        case 661: return {"txt_cn_WolongLottery", "cardBg_3", 23043, TextId{615813}};
        default: return {"txt_cn_BlackDragonLottery", "cardBg_1", 23031, TextId{603314}};
    }
}
