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

/// The choice for a slot of a hero, from 1.
struct EquipChangeArgs {
    HeroId heroId;
    int type = 0;
    /// What the slot holds now; 0 for nothing.
    int changeId = 0;
};
SCREEN(EquipChangeView, EquipChangeArgs)
SCREEN(HolyEquipChangeView, EquipChangeArgs)
SCREEN(HolyEquipManageView, HeroId)
SCREEN(HolyEquipAllAttrTipsView, HeroId)
