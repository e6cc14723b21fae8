#pragma once

#include "standin/Session.h"

namespace standin {

/// Whether the player is between the first words of the tutorial and the adviser's farewell.
bool isLearning(Session& session);

}  // namespace standin
