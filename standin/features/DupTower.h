#pragma once

namespace standin {

class Session;

/// How many floors of the trial tower the player has cleared.
int clearedTowerFloors(Session& session);

}  // namespace standin
