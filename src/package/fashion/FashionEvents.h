#pragma once

#include "core/base/EventDispatcher.h"

EVENT(Fashion_UpLevel_Red)
EVENT(SkillFashion_UpLevel_Red)
