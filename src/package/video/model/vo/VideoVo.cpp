/*
 * Turns a server entry into a record that views can query and change. `parseServerData` files the
 * units by id and gathers damage, healing and dragon data in one pass, and the getters answer from
 * these and the kept entry. Likes, plays and collecting change only this local record, so the
 * caller has to send the request itself.
 */
#include "package/video/model/vo/VideoVo.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"

namespace {
constexpr TextId kCrossServer{609077};
}

VideoSides sidesOf(const std::map<int, Ref<HeroBattleVo>>& units, const VideoUnitFilter& filter) {
    VideoSides sides;
    for (const auto& [id, unit] : units) {
        // A unit of none of these kinds passes any filter; by default only beauties drop out.
        const bool isLeftOut = (unit->getIsArtifact() && !filter.artifacts) ||
                               (unit->getIsDragon() && !filter.dragons) || (unit->getIsBeauty() && !filter.beauties);
        if (!isLeftOut) (unit->getIsLeftSide() ? sides.left : sides.right).push_back(unit);
    }
    return sides;
}

void VideoVo::parseServerData(const VideoEntry& entry) {
    _entry = entry;
    // The units live in `_heroVoDic` instead. The loop reads `entry`, so clearing the copy loses
    // nothing.
    _entry.element_list.clear();
    _hasPlayed = false;
    // Without this a second parse would add to the first, and 500 damage would become 1000.
    _left.totalDamage = _right.totalDamage = _maxDamage = _maxCure = 0;
    for (const BattleElement& element : entry.element_list) {
        Ref<HeroBattleVo>& unit = _heroVoDic[element.id];
        if (!unit) unit = make<HeroBattleVo>();
        unit->parseServerData(element);

        Side& side = unit->getIsLeftSide() ? _left : _right;
        side.totalDamage += element.hurt;
        _maxDamage = std::max(_maxDamage, element.hurt);
        _maxCure = std::max(_maxCure, element.cure);
        if (!unit->getIsDragon()) continue;
        side.dragonLevel = element.level;
        side.dragonSkills = element.skills;
    }
    // Sent last, so that listeners find finished totals.
    dispatchEvent(NewHerosRefresh);
}

std::string VideoVo::getStartTimeStr() const {
    return TimeUtil::getTimeStrYMDHM(getStartTime());
}

int VideoVo::getMaxRoundNum() const {
    return BattleController::get().getModel().getMaxRounds(getBattleType());
}

std::string VideoVo::getZone(int serverId) const {
    return LoginController::get().getModel().getServerZone(serverId, {.asText = true});
}

bool VideoVo::getIsInRank(int low, int high) const {
    const auto isWithin = [=](const std::optional<BattlePlayerInfo>& player) {
        // With 1 to 10, rank 10 counts and 11 does not; a side without a player never does.
        return player && player->rank >= low && player->rank <= high;
    };
    return isWithin(getLeftPlayer()) || isWithin(getRightPlayer());
}

Ref<HeroBattleVo> VideoVo::getHeroVo(int id) const {
    return getOr(_heroVoDic, id);
}

Ref<HeroBattleVo> VideoVo::getMvpHero() const {
    auto units = valuesOf(_heroVoDic);
    sortByDescending(units, &HeroBattleVo::getTotalDamage);
    return atOr(units, 0);
}

void VideoVo::setHasLiked() {
    // `exchange` returns the old flag, so the first call adds 1 and later ones add 0: 7 likes
    // become 8 and stay 8.
    _entry.favour_num += !std::exchange(_entry.favour, true);
}

int JZArenaVideoVo::getMaxRoundNum() const {
    // The qualified call reaches the base limit, which applies when the entry brings none.
    return _entry.maxRound.value_or(VideoVo::getMaxRoundNum());
}

std::string JZArenaVideoVo::getZone(int serverId) const {
    return serverId == 0 ? lang(kCrossServer) : VideoVo::getZone(serverId);
}
