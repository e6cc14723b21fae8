#include "package/arena/model/ArenaModel.h"

#include "core/NotBuilt.h"

int ArenaModel::getChallengeTimes() const {
    return notBuilt<int>("arena");
}

bool ArenaModel::getSkipBattle() const {
    return notBuilt<bool>("arena");
}

bool ArenaModel::hasArenaRedPt() const {
    return notBuilt<bool>("arena");
}

std::optional<Timestamp> ArenaModel::getBeginTime() const {
    return notBuilt<std::optional<Timestamp>>("arena");
}
