#pragma once

#include "base/Callback.h"
#include "package/common/GameTypes.h"

// What others tell the equipment feature.

struct EquipTipsArgs {
    int tid = 0;
    /// The wearer.
    Ref<HeroVo> vo;
    std::string btnLabel1;
    Callback<> btnCallback1;
    std::string btnLabel2;
    Callback<> btnCallback2;
    bool isPeachSwornHero = false;
};

/// Where a piece of holy equipment is looked at, which decides the buttons of its tips.
enum class HolyEquipSource { Preview, Worn, Bag, Plan, Information };

struct HolyEquipTipsArgs {
    ItemId id;
    int tid = 0;
    HolyEquipSource source = HolyEquipSource::Preview;
    Ref<HeroVo> heroVo;
    /// Of a piece in a loadout.
    Callback<> changeCB, putOffCB;
    Ref<ItemVo> itemVo;
    bool isSwornPreview = false;
};

/// A request that may take a piece from another loadout or another hero.
struct HolyPlanChange {
    enum class Mode { SetPosition = 1, SaveFromHero, PutOnHero };

    int planId = 0;
    int position = 0;
    ItemId itemId;
    HeroId heroId;
    Mode mode = Mode::SetPosition;
};
