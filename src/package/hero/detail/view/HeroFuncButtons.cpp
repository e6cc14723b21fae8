/*
 * Draws nothing; the redraw required of a part is empty.
 */
#include "package/hero/detail/view/HeroFuncButtons.h"

void HeroFuncButtons::redraw() {}
