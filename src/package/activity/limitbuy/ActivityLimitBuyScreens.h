/*
 * Declares the UI identifiers that the controller opens its two screens by.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(ActivityLimitPurchaseView)
SCREEN(ActivityNewServerShopView)
