/*
 * Declares the gift screen and the purchase tips, opened with a gift.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/supergift/model/vo/SuperGiftVo.h"

SCREEN(SuperGiftView)

struct SuperGiftBuyArgs {
    /* A copy, which later updates of the model do not reach. */
    SuperGiftVo gift;
};
SCREEN(SuperGiftBuyTips, SuperGiftBuyArgs)
