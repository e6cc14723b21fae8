#include "package/hero/detail/view/HeroGiftPage.h"

void HeroGiftPage::redraw() {}
