#pragma once

namespace standin {

class Session;

/// How many floors of the trial tower the player has cleared.
int clearedTowerFloors(Session& session);
bool isHightTowerOpen(Session& session);
/// And how many of the high tower.
int clearedHightFloors(Session& session);
/// The high tower's first tries come with it.
void openHightTower(Session& session);

}  // namespace standin
