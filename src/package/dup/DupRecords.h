#pragma once

#include "package/common/GameTypes.h"

// How the server describes the heroes that friends lend each other, for the endless trial and for the expedition.

/// The hero that the player lends to friends.
struct ServerDispatchHero {
    HeroId id;
    int tid = 0, level = 0, star = 0;
    Amount fight = 0;
    FIELDS(id, tid, level, star, fight)
};

using SupportId = Id<"support">;

/// A hero that a friend lends.
struct ServerLentHero {
    SupportId id;
    /// The friend's.
    std::string name;
    int hero_tid = 0, hero_level = 0, hero_star = 0;
    Amount hero_fight = 0;
    int is_choose = 0;
    int fashion_id = 0;
    FIELDS(id, name, hero_tid, hero_level, hero_star, hero_fight, is_choose, fashion_id)
};
