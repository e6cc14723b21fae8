#pragma once

#include "package/hero/HeroRecords.h"
#include "standin/Session.h"

namespace standin {

/// Lays what the hero wears of holy equipment into the bag. The caller tells the client of the hero.
void takeOffHolyEquip(Session& session, ServerHero& hero);

}  // namespace standin
