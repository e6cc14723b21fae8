#pragma once

#include "package/video/model/VideoDefine.h"
#include "package/video/model/vo/VideoEntry.h"
#include "standin/features/Battle.h"

struct VideoVsPlayer;
struct VideoVsRecord;
struct SC_VIDEO_LIST;

namespace standin {

/// Keeps a match of recorded fights, so that the player can look at each of them.
void fileMatch(Session& session, const VideoVsRecord& match);
/// A member of a side, as records of matches show him.
VideoVsPlayer memberOf(const BattlePlayerInfo& player);
/// A fight as a list of records shows it.
VideoEntry videoOf(const SC_BATTLE& battle);

/// Adds the player's fights of that type to the records of a ladder, on which a victory takes the loser's rank.
void addLadderFights(Session& session, BATTLE_TYPE type, SC_VIDEO_LIST& records);

/// Sends the battles of a match that was kept.
void sendMatchBattles(Session& session, TeamVideoFunType kind, const BattleId& number);

}  // namespace standin
