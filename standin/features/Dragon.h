#pragma once

#include "package/dragon/DragonRecords.h"

namespace standin {

class Session;
struct BattleTeam;
struct Person;

/// A dragon as a player's card shows it, and as it comes to his fights.
struct Dragon {
    int level = 0;
    std::vector<DragonSlotInfoVo> slots;
};

Dragon ownDragon(Session& session);
/// Another player's, always the same.
Dragon dragonOf(const Person& person);
/// Without a ball it stays away.
void bringDragon(BattleTeam& team, const Dragon& dragon);

}  // namespace standin
