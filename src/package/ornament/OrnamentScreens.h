#pragma once

#include "package/viewmaster/Tab.h"

/// Its tabs are those of `OrnamentTab`.
SCREEN(OrnamentView, TabArgs<>)
SCREEN(PlayerChangeHeadView)
SCREEN(PlayerChangeNewHeadView)
SCREEN(PlayerHeadFrameView)
SCREEN(PlayerChangeChancesView)
SCREEN(PlayerTitleView)

/// Takes the id of a head frame.
SCREEN(PlayerHeadFrameTipsView, int)
