#pragma once

#include "core/base/EventDispatcher.h"

EVENT(RECRUIT_DATA_UPDATE)
