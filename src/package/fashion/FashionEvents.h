#pragma once

#include "core/base/EventDispatcher.h"

/// Skins arrived or changed.
EVENT(Fashion_Data_Update)
EVENT(Fashion_UpLevel_Red)
EVENT(SkillFashion_UpLevel_Red)
