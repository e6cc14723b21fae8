#pragma once

#include "core/mvc/BaseView.h"

/// What the screens of the element temple share.
namespace EleTempleParts {

/// Today's tries and the purchases left, in `lab_count` and `lab_buyCount`.
void showTries(const BaseView& screen);

}  // namespace EleTempleParts
