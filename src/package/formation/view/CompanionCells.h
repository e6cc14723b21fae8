#pragma once

#include "package/common/TeamCompanions.h"

// The player's own companions, as his line-ups show them.

/// Tells whether it shows one; the player may not have it any more.
bool showOwnArtifact(const Widget& slot, int artifactId);
/// The same for every team. Until the dragon is his, its slots are locked.
void showOwnDragon(const Widget& dragon);
