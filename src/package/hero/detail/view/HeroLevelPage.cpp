#include "package/hero/detail/view/HeroLevelPage.h"

void HeroLevelPage::redraw() {}
