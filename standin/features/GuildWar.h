#pragma once

namespace standin {

class Session;

/// Moves the guild war on, for the game master: 1 prepares a new one, 2 begins the fight, 3 decides it, and 4 leaves
/// only its boxes.
void setGuildWarPhase(Session& session, int phase);

}  // namespace standin
