#pragma once

#include "core/base/EventDispatcher.h"

EVENT(GuideNextStep)
EVENT(GuideChange)
