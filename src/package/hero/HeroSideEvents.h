/*
 * Declares events about collection awards, the catalogue, totems, magic stones and second images;
 * those of totems mostly carry a payload struct, the others are bare signals.
 */
#pragma once

#include "base/Ref.h"
#include "core/base/EventDispatcher.h"

// What the side data of the roster announces.

class TotemVo;

// Carries just the type, where TotemChange hands over the totem itself.
struct TotemActivation {
    int type = 0;
};

struct TotemChange {
    Ref<TotemVo> vo;
};

EVENT(Hero_Collect_Award_Update)
EVENT(HERO_CATALOGUE_INFO)
EVENT(HERO_CATALOGUE_UPGRADE)

EVENT(HERO_TOTEM_ACTIVE, TotemActivation)
EVENT(HERO_TOTEM_LVUP, TotemChange)
EVENT(HERO_TOTEM_STEPUP, TotemChange)
EVENT(HERO_TOTEM_EQUIP, TotemChange)
EVENT(HERO_TOTEM_INFO)

EVENT(Hero_Stone_Red_Update)
EVENT(ACTIVE_HERO_FIGURE_UPDATE)
EVENT(HERO_FIGURE_RED_PT_UPDATE)
