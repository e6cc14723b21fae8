#pragma once

#include "platform/qx/Fwd.h"

/// Fills "ui/triesRow.ui": the tries that are left of today's, and how many more can be bought.
void showTries(Widget& row, int left, int ofDay, int purchasesLeft);
