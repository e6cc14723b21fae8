#pragma once

namespace standin {

class Session;

/// Another member gives a red packet, for the game master.
void receiveRedPacket(Session& session);

}  // namespace standin
