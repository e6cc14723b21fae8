#pragma once

#include "package/video/model/VideoDefine.h"
#include "package/video/model/vo/VideoEntry.h"
#include "standin/features/Battle.h"

struct VideoVsPlayer;
struct VideoVsRecord;

namespace standin {

/// Keeps a match of recorded fights, so that the player can look at each of them.
void fileMatch(Session& session, const VideoVsRecord& match);
/// A member of a side, as records of matches show him.
VideoVsPlayer memberOf(const BattlePlayerInfo& player);
/// A fight as a list of records shows it.
VideoEntry videoOf(const SC_BATTLE& battle);

/// Sends the battles of a match that was kept.
void sendMatchBattles(Session& session, TeamVideoFunType kind, const BattleId& number);

}  // namespace standin
