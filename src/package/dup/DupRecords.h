#pragma once

#include "package/common/GameTypes.h"
#include "package/dup/model/DupDefine.h"

// The forms in which the server describes the dungeons.

/// One kind of daily dungeon today.
struct ServerDailyDup {
    DailyDupType type{};
    /// The tries used.
    int free_times = 0, buy_times = 0;
    /// The levels ever cleared.
    std::vector<int> pass_list;
    FIELDS(type, free_times, buy_times, pass_list)
};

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

struct EndlessHeroState {
    int tid = 0, star = 0, level = 0;
    Amount hp = 0, hp_max = 0;
    FIELDS(tid, star, level, hp, hp_max)
};

/// The buffs to choose from before a wave, and how the line-up stands.
struct EndlessBuffOffer {
    int waveId = 0;
    std::vector<EndlessHeroState> heroes;
    std::vector<int> buffIds;
};

struct ExpeditionEnemyHero {
    int hero_tid = 0, hero_star = 0, hero_level = 0;
    Amount hero_hp = 0, hero_hp_max = 0;
    FIELDS(hero_tid, hero_star, hero_level, hero_hp, hero_hp_max)
};

struct ServerTempleSeat {
    int boss_id = 0;
    PlayerId player_id;
    /// Empty while the seat is free.
    std::string player_name;
    int image = 0, fashion_id = 0, fashion_lv = 0;
    FIELDS(boss_id, player_id, player_name, image, fashion_id, fashion_lv)
};
