#pragma once

#include "package/equip/EquipController.h"

/// The tip of the piece in a hero's slot, with buttons that take it off and change it.
void openWornEquipTips(const Ref<HeroVo>& hero, int slot, bool isSwornPreview);
