#pragma once

#include "package/props/model/vo/ItemVo.h"

struct HeroRuneInfo;

/// A rune as worn by a hero, outside any package; it has no id and no count.
class HeroRuneVo : public ItemVo {
public:
    /// Throws for a template without a row.
    void parseServerData(const HeroRuneInfo& entry);
};
