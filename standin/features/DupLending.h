#pragma once

#include "package/dup/DupRecords.h"
#include "standin/features/Heroes.h"

namespace standin {

/// The heroes lent both ways in one dungeon.
struct Lending {
    std::vector<ServerDispatchHero> dispatched;
    std::vector<ServerLentHero> offered{{SupportId("71"), "RedCliff", 10501, 180, 10, 312400},
                                        {SupportId("72"), "IronTiger", 20510, 160, 9, 268900},
                                        {SupportId("73"), "PlumBlossom", 50507, 145, 8, 221500},
                                        {SupportId("74"), "NightRider", 50509, 140, 7, 187300},
                                        {SupportId("75"), "OldFisherman", 40502, 100, 6, 96800}};

    /// False when a hero is lent already, or the player has no such hero.
    bool dispatch(Session& session, const HeroId& id) {
        const std::optional<ServerHero> hero = findHero(session, id);
        if (!hero || !dispatched.empty()) return false;
        dispatched = {
            {id, hero->hero_tid, hero->hero_level, hero->hero_star, Amount{90} * hero->hero_level * hero->hero_star}};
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
            hero.hero_fight / 4};
}

}  // namespace standin
