#pragma once

#include "package/props/model/vo/ItemVo.h"

/// A rune as worn by a hero, outside any package.
class HeroRuneVo : public ItemVo {};
