#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"

struct FashionViewArgs {
    int hero_tid = 0;
    /// Only shows: nothing can be worn, bought or levelled.
    bool isPreview = false;
};
SCREEN(FashionView, FashionViewArgs)

/// Takes the hero's template.
SCREEN(SkillFashionView, int)

struct FashionTipsArgs {
    /// The skin's item.
    int tid = 0;
    bool isShowBtn = false;
    /// Uses the item.
    Callback<> callBack;
    int lv = 0;
};
SCREEN(FashionTipsView, FashionTipsArgs)

struct FashionAwardArgs {
    int hero_tid = 0;
    int fashion_id = 0;
};
SCREEN(FashionAwardView, FashionAwardArgs)
