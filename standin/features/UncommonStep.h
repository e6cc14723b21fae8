#pragma once

#include <cstdint>

#include "package/hero/HeroRecords.h"

// The ranked season of an account, which its files share.
namespace standin {
class Session;
struct Person;

/// When the season that runs ends.
std::int64_t seasonEnd(Session& session);
/// A player's team, as he brings it to a match.
std::vector<ServerChampionHero> deployOf(const Person& person);
/// For the pushes that nobody asks for: where the player stands in the king tier.
void sendKingInfo(Session& session);

}  // namespace standin
