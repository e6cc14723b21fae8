#pragma once

#include "core/base/EventDispatcher.h"

/// Skins arrived or changed.
EVENT(Fashion_Data_Update)
/// A head frame changed.
EVENT(UpateHeadFrame)
EVENT(Fashion_UpLevel_Red)
EVENT(SkillFashion_UpLevel_Red)
