#pragma once

#include <string>

#include "base/Ref.h"
#include "core/ui/Screen.h"

struct VideoVsRecord;

SCREEN(DragonVeinView)
SCREEN(DragonVeinAttrTipsView)
SCREEN(DragonVeinAllAttrTipsView)

/// A picture that explains a feature.
struct ImageTipsArgs {
    std::string title;
    /// Of "png/<picture>.png".
    std::string picture;
};
SCREEN(IamgeTipsView, ImageTipsArgs)

SCREEN(DragonBossListView)
/// Takes the boss.
SCREEN(DragonDestinyTestView, int)
/// Takes the match that was won.
SCREEN(DragonDestinyBattleSuccView, Ref<VideoVsRecord>)
