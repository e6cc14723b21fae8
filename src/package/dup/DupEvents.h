#pragma once

#include "core/base/EventDispatcher.h"

EVENT(UPDATE_DUP_RED_DOC)
EVENT(UPDATE_TOWER_AWARD_INFO)
