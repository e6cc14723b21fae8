#pragma once

#include "package/video/model/vo/VideoEntry.h"
#include "standin/features/Battle.h"

struct VideoVsRecord;

namespace standin {

/// Keeps a match of recorded fights, so that the player can look at each of them.
void fileMatch(Session& session, const VideoVsRecord& match);
/// A fight as a list of records shows it.
VideoEntry videoOf(const SC_BATTLE& battle);

/// The players whom the own one meets everywhere, in arenas, records and rankings. Their ids are 7001 and so on.
inline constexpr int kRivalCount = 6;
BattleTeam teamOfRival(int rival, int rank = 0);
/// -1 for anybody else.
int findRival(const std::string& playerId);

}  // namespace standin
