#pragma once

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// Has a tap on the button show the text in a bubble beside it.
void bindHelpButton(const Ref<Widget>& button, TextId text);
