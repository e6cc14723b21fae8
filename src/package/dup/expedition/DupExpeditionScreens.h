/*
 * Declares the expedition's screens, along with the argument types of the two that need data to
 * open.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/dup/expedition/DupExpeditionProtocol.h"

SCREEN(HeroExpeditionEnterView)
SCREEN(HeroExpeditionInfoView)
SCREEN(HeroExpeditionEnemyView, SC_EXPEDITION_FLOOR_INFO)
SCREEN(ExpeditionSupportView)

struct ExpeditionReviveArgs {
    /* The heroes that the dialog offers for revival. */
    std::vector<HeroId> fallen;
};
SCREEN(ExpeditionReViveView, ExpeditionReviveArgs)
