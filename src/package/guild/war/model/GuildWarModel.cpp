/*
 * Keeps the last war that the server told of and answers the screens' questions about it. State
 * packets and battle packets fill `_war`; the getters work out what to show from it and from the
 * server clock. The decided state is split by the time left, so a status can change without a new
 * packet. Battle data has to arrive after the state that begins a war, because preparing wipes it.
 */
#include "package/guild/war/model/GuildWarModel.h"

#include "base/Ranges.h"
#include "core/utils/TimeUtil.h"
#include "package/global/KingData.h"

namespace {

enum State { Prepared = 1, Fighting, Decided };

/// The last part of a decided war, in which only its boxes are left.
constexpr Seconds kClosingTime = 4 * TimeUtil::kHour;
constexpr int kLeastGuildLevel = 3;

}  // namespace

bool GuildWarModel::updateGuildWarStateData(int state, Timestamp time) {
    // Must come first, as it also wipes the time and sets the state back to 0. A repeated Prepared
    // therefore returns true as well, and the pairings count as news again.
    if (state == Prepared) initGuildWarData();
    _war.time = time;
    return std::exchange(_war.state, state) != state;
}

void GuildWarModel::updateGuildWarBattleInfo(const SC_GET_GUILD_BATTLE_INFO& info) {
    _war.info = info;
    sortBy(_war.info.my_battle_list, &GuildWarTower::id);
    sortBy(_war.info.foe_battle_list, &GuildWarTower::id);
    sortBy(_war.info.rank_list, &GuildWarRank::rank);
}

GuildWarStatus GuildWarModel::getGuildWarStatus() const {
    switch (_war.state) {
        case Prepared: return GuildWarStatus::Prepared;
        case Fighting: return GuildWarStatus::Fighting;
        case Decided: break;
        default: return GuildWarStatus::None;
    }
    const Seconds left = _war.time - serverTime();
    // With 14401 seconds left the war is Decided, from 14400 down to 0 it is Closing, and at -1 it
    // is Over.
    if (left > kClosingTime) return GuildWarStatus::Decided;
    return left >= 0 ? GuildWarStatus::Closing : GuildWarStatus::Over;
}

Timestamp GuildWarModel::getMapTime() const {
    // For a decided war this is the moment at which Closing begins, not the end of the boxes.
    return getGuildWarStatus() == GuildWarStatus::Fighting ? _war.time : _war.time - kClosingTime;
}

const GuildWarTower* GuildWarModel::getFoe(const PlayerId& playerId) const {
    return findBy(_war.info.foe_battle_list, &GuildWarTower::player_id, playerId);
}

int GuildWarModel::getGuildWarFoeStar(const PlayerId& playerId) const {
    const GuildWarTower* foe = getFoe(playerId);
    return foe ? foe->star : 0;
}

bool GuildWarModel::isTakingPart() const {
    return findBy(_war.info.my_battle_list, &GuildWarTower::player_id, KingData::get().getPlayerId());
}

bool GuildWarModel::getGuildWarIconShow() const {
    return KingData::get().getHasGuild() && (_war.state == Prepared || _war.state == Fighting);
}

std::string GuildWarModel::getGuildWarMainUITimeStr() const {
    if (_war.state != Prepared && _war.state != Fighting) return "";
    return TimeUtil::getHMSByTime(secondsUntil(_war.time));
}

bool GuildWarModel::isShowGuildWarRed() const {
    if (KingData::get().getGuildLvl() < kLeastGuildLevel) return false;
    switch (getGuildWarStatus()) {
        case GuildWarStatus::Fighting: return getGuildWarChallengeCount() != 0;
        case GuildWarStatus::Decided:
        case GuildWarStatus::Closing: return getGuildWarRed(GuildWarNews::Boxes);
        default: return false;
    }
}

void GuildWarModel::setGuildWarRed(GuildWarNews news, bool isNew) {
    _war.news[static_cast<std::size_t>(news)] = isNew;
}
