#pragma once

#include <functional>

#include "standin/features/Heroes.h"

// For every handler that develops a hero.
namespace standin {

/// Takes the cost and changes the hero, which the client hears of before the caller answers, since the screens that
/// celebrate a growth read the new record. False, with nothing taken, for an unknown hero or a cost that is not held.
bool growHero(Session& session, const HeroId& id, const ItemCounts& cost,
              const std::function<void(ServerHero&)>& change);

/// Takes heroes as material. Their owner keeps what they wore.
void consumeHeroes(Session& session, const std::vector<HeroId>& ids);

}  // namespace standin
