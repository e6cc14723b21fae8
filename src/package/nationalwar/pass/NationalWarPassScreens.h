#pragma once

#include "core/ui/Screen.h"

/// The pass of version 0, and that with tasks.
SCREEN(NationalWarScoreView)
SCREEN(NationalWarScoreView2)
/// Sells the pass.
SCREEN(NationalWarScoreBuyView)
/// Sells levels of it.
SCREEN(NationalWarScoreBuyLvView)
