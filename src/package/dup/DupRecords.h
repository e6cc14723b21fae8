#pragma once

#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"

// How the server describes the heroes that friends lend each other, for the endless trial and for the expedition.

/// The hero that the player lends to friends.
struct ServerDispatchHero {
    HeroId id;
    HeroTid tid;
    int level = 0, star = 0;
    Amount fight = 0;
    FIELDS(id, tid, level, star, fight)
};

using SupportId = Id<"support">;

/// A hero that a friend lends.
struct ServerLentHero {
    SupportId id;
    /// The friend's.
    std::string name;
    HeroTid hero_tid;
    int hero_level = 0, hero_star = 0;
    Amount hero_fight = 0;
    int is_choose = 0;
    SkinKey fashion_id;
    FIELDS(id, name, hero_tid, hero_level, hero_star, hero_fight, is_choose, fashion_id)
};
