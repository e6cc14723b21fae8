#include "package/hero/detail/view/HeroView.h"

void HeroView::checkGuide() {}
