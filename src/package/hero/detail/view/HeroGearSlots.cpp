#include "package/hero/detail/view/HeroGearSlots.h"

void HeroGearSlots::redraw() {}

void HeroGearSlots::showInitEffect() {}
