#include "package/hero/detail/view/HeroStarPage.h"

void HeroStarPage::redraw() {}
