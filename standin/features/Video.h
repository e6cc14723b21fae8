#pragma once

struct VideoVsRecord;

namespace standin {

class Session;

/// Keeps a match of recorded fights, so that the player can look at each of them.
void fileMatch(Session& session, const VideoVsRecord& match);

}  // namespace standin
