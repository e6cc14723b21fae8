/*
 * Declares the view's opening arguments; by default the ordinary wheel shows.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/shop/treasure/LuckyTreasureProtocol.h"

struct LuckyTreasureArgs {
    LuckyTreasure tabIndex = LuckyTreasure::Ordinary;
};
SCREEN(LuckyTreasureView, LuckyTreasureArgs)
