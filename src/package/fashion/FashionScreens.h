#pragma once

#include "core/ui/Screen.h"

struct FashionViewArgs {
    int hero_tid = 0;
    bool isPreview = false;
};
SCREEN(FashionView, FashionViewArgs)
/// Takes the hero's template.
SCREEN(SkillFashionView, int)
