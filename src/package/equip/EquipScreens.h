#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"

struct SC_GET_GOD_RECAST_INFO;

/// The sale of holy equipment or of war flags: of one piece, or of `num` at once.
struct HolyEquipSellArgs {
    bool isFlag = false;
    ItemCounts award_list;
    ItemId item_id;
    std::optional<int> num;
    std::vector<int> flagColorList;
};
SCREEN(HolyEquipSellView, HolyEquipSellArgs)
SCREEN(HolyEquipSellChooseView, bool)
SCREEN(HolyEquipWashView, SC_GET_GOD_RECAST_INFO)
