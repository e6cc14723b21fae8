#pragma once

#include "platform/qx/Fwd.h"

enum class ButtonLook { Red, Gold };

/// Changes a button's picture, and its caption's colours with it.
void setButtonLook(Widget& button, ButtonLook look);
/// Only the caption, for a button with pictures of its own.
void colorCaption(Widget& button, ButtonLook look);
