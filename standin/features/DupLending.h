#pragma once

#include "package/dup/DupRecords.h"
#include "standin/features/Battle.h"
#include "standin/features/Heroes.h"
#include "standin/features/Power.h"

namespace standin {

inline ServerLentHero lentHero(const char* id, const char* owner, int tid, int level, int star) {
    return {SupportId(id), owner, tid, level, star, powerOf(tid, level, star)};
}

/// The heroes lent both ways in one dungeon.
struct Lending {
    std::vector<ServerDispatchHero> dispatched;
    std::vector<ServerLentHero> offered{
        lentHero("71", "RedCliff", 10501, 180, 10), lentHero("72", "IronTiger", 20510, 160, 9),
        lentHero("73", "PlumBlossom", 50507, 145, 8), lentHero("74", "NightRider", 50509, 140, 7),
        lentHero("75", "OldFisherman", 40502, 100, 6)};

    /// False when a hero is lent already, or the player has no such hero.
    bool dispatch(Session& session, const HeroId& id) {
        const std::optional<ServerHero> hero = findHero(session, id);
        if (!hero || !dispatched.empty()) return false;
        dispatched = {{id, hero->hero_tid, hero->hero_level, hero->hero_star, powerOf(session, *hero)}};
        return true;
    }
};

/// As a line-up lists it.
inline ServerSupportHero toSupport(const ServerLentHero& hero) {
    return {PlayerId("9" + hero.id.value),
            HeroId("9" + hero.id.value),
            hero.hero_tid,
            hero.hero_level,
            hero.hero_star,
            hero.hero_fight,
            fighter(hero.hero_tid, 0, hero.hero_level, hero.hero_star).hp};
}

}  // namespace standin
