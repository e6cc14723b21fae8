#include "package/hero/detail/view/HeroTalentPage.h"

void HeroTalentPage::redraw() {}
