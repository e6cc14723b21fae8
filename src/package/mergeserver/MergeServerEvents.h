#pragma once

#include "core/base/EventDispatcher.h"

EVENT(MergeServerStateUpdate)
EVENT(MergeServerRedDoc)
