#include "package/hero/detail/view/HeroHolyEquipPage.h"

void HeroHolyEquipPage::redraw() {}
