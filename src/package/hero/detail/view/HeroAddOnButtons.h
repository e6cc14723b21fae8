#pragma once

#include "package/hero/detail/view/HeroButtons.h"

/// The rules of the hero screen's add-on buttons.
namespace HeroAddOnButtons {

enum class Look { Hidden, Grey, Normal };

Look getLook(HeroButtons::AddOn addOn, const ShownHero& shown);
bool hasRedDot(HeroButtons::AddOn addOn, const ShownHero& shown);
void open(HeroButtons::AddOn addOn, const ShownHero& shown);

}  // namespace HeroAddOnButtons
