#pragma once

#include "core/base/EventDispatcher.h"

// Either list, the timed one or the permanent one: it has arrived anew, or it has changed.
EVENT(TimeLimitGiftInfo)
EVENT(TimeLimitGiftUpdate)
