#pragma once

namespace standin {

class Session;

/// How many stages of the story the player has cleared.
int clearedStages(Session& session);

}  // namespace standin
