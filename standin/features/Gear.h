#pragma once

#include "package/hero/HeroRecords.h"
#include "package/props/ItemRecords.h"
#include "standin/Session.h"

// What heroes wear beside equipment. The file of each kind keeps it.
namespace standin {

/// These lie in packages of their own; the others are in the main bag.
ServerItems& wornRunes(Session& session);
ServerItems& wornHolyEquip(Session& session);

// Each lays what the hero wears into the bag. The caller tells the client of the hero.
void takeOffRunes(Session& session, ServerHero& hero);
void takeOffHolyEquip(Session& session, ServerHero& hero);
void takeOffStones(Session& session, ServerHero& hero);
void takeOffGems(Session& session, ServerHero& hero);
/// The array of stones has as many holes as the hero's stars allow. What lies in others goes into the bag.
void fitHoles(Session& session, ServerHero& hero);
/// The war flag, the vice general and the totem.
void takeOffCompanions(Session& session, ServerHero& hero);

}  // namespace standin
