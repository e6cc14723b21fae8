#pragma once

#include <cstdint>
#include <map>

#include "package/hero/HeroRecords.h"

// The ranked season of an account, which its files share.
namespace standin {
class Session;

/// When the season that runs ends.
std::int64_t seasonEnd(Session& session);
struct SeasonDeeds {
    int fights = 0, wins = 0, promotions = 0;
};
SeasonDeeds seasonDeeds(Session& session);
/// By the season's tasks.
std::map<int, Amount> seasonTaskProgress(Session& session);
void sendDanCourse(Session& session);
/// With another season: nothing of it is bought or claimed.
void renewDanCourse(Session& session);
/// For the pushes that nobody asks for: where the player stands in the king tier.
void sendKingInfo(Session& session);
/// No challenge is left there.
void tireKing(Session& session);

// The knockout of its best.

/// Tells a player who enters how it stands.
void resumeKnockout(Session& session);
/// Says whether this is news.
bool announceKnockout(Session& session);
void nextKnockoutStage(Session& session);
void enterKnockoutRound(Session& session, int round);
/// The later somebody was beaten, the better.
std::vector<PlayerId> knockoutRanks(Session& session);

}  // namespace standin
