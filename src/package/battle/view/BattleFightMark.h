#pragma once

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// Shows on a "ui/fightMark.ui" how one fight of a match ended: 0 is won, 1 lost and 2 drawn. Any other value leaves it
/// empty.
void showFightMark(const Widget& mark, Amount outcome);
