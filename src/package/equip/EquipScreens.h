#pragma once

#include "core/ui/Screen.h"
#include "package/equip/EquipArgs.h"

struct SC_GET_GOD_RECAST_INFO;

// Equipment.
SCREEN(EquipTipsView, EquipTipsArgs)

/// The choice for a slot of a hero, from 1.
struct EquipChangeArgs {
    HeroId heroId;
    int type = 0;
    /// The template that the slot holds now; 0 for nothing.
    int changeId = 0;
};
SCREEN(EquipChangeView, EquipChangeArgs)

// Holy equipment.
SCREEN(HolyEquipTipsView, HolyEquipTipsArgs)
SCREEN(HolyEquipLibraryView)
SCREEN(HolyEquipAllAttrTipsView, HeroId)
SCREEN(HolyEquipWashView, SC_GET_GOD_RECAST_INFO)

struct HolyEquipChangeArgs {
    HeroId heroId;
    int type = 0;
    /// What the slot holds now, if anything.
    ItemId changeId;
};
SCREEN(HolyEquipChangeView, HolyEquipChangeArgs)

struct HolyEquipSwitchArgs {
    /// The wearer and the slot; neither for a piece of the bag.
    HeroId heroId;
    int equipPos = 0;
    ItemId itemId;
};
SCREEN(HolyEquipSwitchView, HolyEquipSwitchArgs)
/// Takes the piece to switch.
SCREEN(HolyEquipSwitchChooseView, Ref<ItemVo>)

// Its loadouts. Two screens take a hero, and the one that names a loadout takes its number.
SCREEN(HolyEquipManageView, HeroId)
SCREEN(HolyEquipManageChooseView, HeroId)
SCREEN(HolyEquipPlanChangeNameView, int)

struct HolyEquipManageChangeArgs {
    int manageId = 0;
    int type = 0;
    ItemId changeId;
};
SCREEN(HolyEquipManageChangeView, HolyEquipManageChangeArgs)

struct HolyEquipManageChangeTipsArgs {
    HolyPlanChange change;
    Callback<> callback;
    /// The loadout that loses something.
    int targetManageId = 0;
};
SCREEN(HolyEquipManageChangeTipsView, HolyEquipManageChangeTipsArgs)

/// The sale of holy equipment or of war flags: of one piece, or of `num` at once.
struct HolyEquipSellArgs {
    bool isFlag = false;
    ItemCounts award_list;
    ItemId item_id;
    std::optional<int> num;
    std::vector<int> flagColorList;
    /// What the preview of holy equipment covered.
    std::vector<int> stars, steps;
};
SCREEN(HolyEquipSellView, HolyEquipSellArgs)
/// True for war flags.
SCREEN(HolyEquipSellChooseView, bool)
