#pragma once

#include "standin/People.h"

namespace standin {

class Session;

/// Who fights for a camp, 1 or 2, besides the player.
std::vector<Person> contestCamp(int camp);
/// What the player has won for it.
Amount contestScore(Session& session, int camp);

}  // namespace standin
