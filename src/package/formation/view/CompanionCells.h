#pragma once

#include "platform/qx/Fwd.h"

// What goes with a team, in widgets that include "ui/formationCompanion.ui" and "ui/formationDragonSkills.ui".

enum class CompanionLook { Locked, Empty, Filled };
void showCompanionLook(const Widget& holder, CompanionLook look);
/// Tells whether it shows one; the player may not have it any more.
bool showArtifact(const Widget& holder, int artifactId);
/// The same for every team. A slot that the dragon lacks is locked.
void showDragonSkills(const Widget& holder);
