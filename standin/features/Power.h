#pragma once

#include "package/hero/HeroRecords.h"

struct ServerFormation;

namespace standin {

class Session;

/// One of the player's heroes: by growth, equipment and whatever else he has.
Amount powerOf(const Session& session, const ServerHero& hero);
AttrValues attributesOf(const Session& session, const ServerHero& hero);
Amount powerOf(Session& session, const ServerFormation& lineUp);
/// Anybody else's, who has only grown.
Amount powerOf(int tid, int level, int star);
/// What makes up the power with which another player's hero is shown.
AttrValues attributesOf(const ServerOtherHero& hero);

/// Tells the client the player's fight power after a change of the heroes or of the main line-up.
void updatePower(Session& session);

}  // namespace standin
