#pragma once

namespace standin {

class Session;

/// Tells the client the player's fight power after a change of the heroes or of the main line-up.
void updatePower(Session& session);

}  // namespace standin
