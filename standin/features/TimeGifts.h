#pragma once

namespace standin {

class Session;

/// Offers the gift for the last of the new levels that has one.
void offerLevelGift(Session& session, int oldLevel, int newLevel);

}  // namespace standin
