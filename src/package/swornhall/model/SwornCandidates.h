#pragma once

#include "package/hero/model/vo/HeroVo.h"

/// Who can be chosen for a seat, the strongest first. `CAMP::Any` stands for all camps.
namespace SwornCandidates {

/// For the hall: a second copy of a leader or of a seated hero cannot join.
HeroList forHall(CAMP camp);
/// For the peach garden: seated heroes whom no leader has bound.
HeroList forGarden(CAMP camp);

}  // namespace SwornCandidates
