#pragma once

#include "package/common/GameTypes.h"

namespace standin {

class Session;

/// The player's damage in all to the year beast, and to the Taotie.
Amount yearBeastDamage(Session& session);
Amount taotieDamage(Session& session);

}  // namespace standin
