#pragma once

#include "core/ui/Screen.h"
#include "package/seerplace/SeerPlaceController.h"

struct SeerPlaceArgs {
    SeerPlaceTab tab = SeerPlaceTab::Summon;
};
SCREEN(SeerPlaceView, SeerPlaceArgs)

struct SeerRewardPreviewArgs {
    /// Counted from 1.
    int cardType = 1;
};
SCREEN(SeerRewardPreview, SeerRewardPreviewArgs)
