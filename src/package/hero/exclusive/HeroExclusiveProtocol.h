/*
 * Packets that unlock, grow and recast a hero's treasure, set its gems and sell gems in bulk. The
 * CS_ packets are sent by HeroExclusiveController, and the one SC_ packet answers the sale
 * preview.
 */
#pragma once

#include "package/common/GameTypes.h"
#include "package/common/IdOrZero.h"

// The exclusive treasure, and the sale of its gems.

struct CS_HERO_UNLOCK_EXCLUSIVE {
    HeroId heroId;
    // The heroes chosen for the first unlock slot; those of the second follow in their own list.
    std::vector<HeroId> firstMaterials;
    std::vector<HeroId> secondMaterials;
    PACKET(CS_HERO_UNLOCK_EXCLUSIVE, 75001, heroId, firstMaterials, secondMaterials)
};

struct CS_TREASURE_SET_GEM {
    HeroId heroId;
    int pos = 0;
    /// 0 takes the gem off.
    IdOrZero itemId;
    PACKET(CS_TREASURE_SET_GEM, 75002, heroId, pos, itemId)
};

struct CS_TREASURE_RECAST {
    HeroId heroId;
    // The id of the combination to keep, not its slot; unset when nothing is locked.
    std::optional<int> lockedComb;
    PACKET(CS_TREASURE_RECAST, 75003, heroId, lockedComb)
};

struct CS_TREASURE_SAVE_RECAST {
    HeroId heroId;
    PACKET(CS_TREASURE_SAVE_RECAST, 75004, heroId)
};

struct CS_TREASURE_UP_LV {
    HeroId heroId;
    PACKET(CS_TREASURE_UP_LV, 75005, heroId)
};

struct CS_SELL_ALL_GEM_PREVIEW {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_GEM_PREVIEW, 75006, qualities)
};

struct SC_SELL_ALL_GEM_PREVIEW {
    int num = 0;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_ALL_GEM_PREVIEW, 75007, num, awards)
};

struct CS_SELL_ALL_GEM {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_GEM, 75008, qualities)
};
