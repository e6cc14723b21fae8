/*
 * Declares the temple's screens and pages, with the arguments some take.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/viewmaster/Tab.h"

SCREEN(EleTempleView)

struct EleTempleTypeArgs {
    /* The first element, unless the caller names another. */
    int type = 1;
};
SCREEN(EleTempleTypeView, EleTempleTypeArgs)

SCREEN(EleTempleRankMastView, TabArgs<>)
SCREEN(EleRankSubView)
SCREEN(EleRankAwardView)
