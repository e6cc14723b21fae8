#pragma once

#include "package/hero/HeroRecords.h"
#include "standin/Session.h"

// The roster, for every handler that gives, changes or takes a hero. Each call tells the client what it changed.
namespace standin {

struct Person;

const std::vector<ServerHero>& ownedHeroes(Session& session);
/// A copy, to change and hand to `putHero`.
std::optional<ServerHero> findHero(Session& session, const HeroId& id);

/// A new hero at level 1 and, unless `star` says otherwise, at its template's first star. None for an unknown template.
HeroId giveHero(Session& session, int tid, int star = 0);
/// Adds a hero, or replaces the one with its id. A hero without an id gets one.
HeroId putHero(Session& session, ServerHero hero);
void takeHeroes(Session& session, const std::vector<HeroId>& ids);

/// That a hero of so many stars can reach.
int highestLevel(int star);
/// One of the player's own, as others see it.
ServerOtherHero showHero(Session& session, const ServerHero& hero);
/// All six of another player's, the substitute last. Whatever shows them or has them fight takes them from here.
std::vector<ServerOtherHero> heroesOf(const Person& person);
/// Without the substitute.
std::vector<ServerOtherHero> lineUpOf(const Person& person);
/// The formation in which another player's team stands, and the team on its cells.
int formationOf(const Person& person);
std::vector<ServerChampionHero> deployOf(const Person& person);

}  // namespace standin
