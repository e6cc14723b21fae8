#pragma once

#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"

/// The player's heroes.
inline HeroModel& roster() {
    return HeroController::get().getModel();
}

/// One of them; null for a hero whom the player does not have, or no longer.
inline Ref<HeroVo> findHero(const HeroId& id) {
    return roster().getHeroById(id);
}
