/*
 * Meets the redraw hook of its base with an empty body.
 */
#include "package/hero/detail/view/HeroBaseButtons.h"

void HeroBaseButtons::redraw() {}
