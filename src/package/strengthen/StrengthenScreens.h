/*
 * Declares the guide's screen, which takes tab arguments, and its pages.
 */
#pragma once

#include "package/viewmaster/Tab.h"

SCREEN(StrengthenView, TabArgs<>)
SCREEN(RecommendFormatView)
SCREEN(ToBeStrengthenView)
SCREEN(GetResourceView)
SCREEN(QAView)
