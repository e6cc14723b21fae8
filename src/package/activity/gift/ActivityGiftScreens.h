/*
 * Declares six gift pages, all of which open without arguments.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(ActivityDaXiaoQiaoSkinBag)
SCREEN(ActivityExpertSummonHero)
SCREEN(ActivityGiftUndertintView)

SCREEN(ActivityKeepingTheSupremeView)
SCREEN(ActivityCustomizedGiftView)
SCREEN(ActivitySuccubusView)
