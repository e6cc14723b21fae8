#pragma once

namespace standin {

class Session;

/// How many stages of the story the player has cleared.
int clearedStages(Session& session);

/// The quick fights left today, which a privilege raises.
void sendQuickFights(Session& session);

}  // namespace standin
