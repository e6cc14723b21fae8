#pragma once

#include "base/Ids.h"

// Skins of heroes and of their skills, in rows and packets.
using SkinKey = RowKey<"fashion_config">;
using SkillSkinKey = RowKey<"skill_fashion_config">;
