#pragma once

#include "package/hero/model/HeroDefine.h"

namespace standin {

class Session;

/// The player's best wave in the endless trial.
int bestWave(Session& session);
/// The same in a camp's.
int bestWave(Session& session, CAMP camp);

}  // namespace standin
