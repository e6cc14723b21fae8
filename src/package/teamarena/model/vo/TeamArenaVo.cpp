/*
 * Works out what screens show of a team and its members, and whether the player meets its
 * conditions. A team stores its limits as places counted from 1; these become amounts through
 * lists in the system parameters, and the amounts become texts.
 */
#include "package/teamarena/model/vo/TeamArenaVo.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"

using TeamArenaDefine::Attribute;

namespace {

constexpr TextId kAnyone{54013}, kLevel{37033}, kFight{54076};
constexpr ParamId<std::vector<int>> kLevelLimits{307};
constexpr ParamId<std::vector<Amount>> kFightLimits{308};
constexpr double kFightUnit = 10'000;

}  // namespace

std::string TeamArenaPlayerInfoVo::getServerName() const {
    return LoginController::get().getModel().getServerZone(server_id_1, {.asText = true});
}

int TeamArenaVo::getIndex(Attribute key) const {
    // A missing, unreadable or too small value becomes 1, so the callers' index minus 1 is never
    // negative.
    return std::max(parseInt(getAttrByKey(key)).value_or(1), 1);
}

const TeamArenaPlayerInfoVo* TeamArenaVo::getLeaderInfo() const {
    // Null if the leader is not among the members, as in an empty team.
    return findBy(player_list, &TeamArenaPlayerInfoVo::player_id, team_leader_id);
}

std::vector<TeamArenaPlayerInfoVo> TeamArenaVo::getSortPlayerList() const {
    return sortedBy(player_list, [this](const TeamArenaPlayerInfoVo& player) {
        // False sorts first: with the leader at pos 3 and others at 1 and 2, the order is 3, 1, 2.
        return std::pair(player.player_id != team_leader_id, player.pos);
    });
}

Amount TeamArenaVo::getTotleFight() const {
    return sumOf(player_list, &TeamArenaPlayerInfoVo::fight);
}

std::string TeamArenaVo::getServerName() const {
    return player_list.empty() ? "" : player_list.front().getServerName();
}

int TeamArenaVo::getLimitLevel() const {
    // Place 2 reads element 1.
    return atOr(TeamArenaRules::getLevelLimits(), getLimitLevelIndex() - 1);
}

Amount TeamArenaVo::getLimitFight() const {
    return atOr(TeamArenaRules::getFightLimits(), getLimitFightIndex() - 1);
}

std::string TeamArenaVo::getLimitLevelStr() const {
    return TeamArenaRules::wordLevelLimit(getLimitLevel(), kAnyone);
}

std::string TeamArenaVo::getLimitFightStr() const {
    return TeamArenaRules::wordFightLimit(getLimitFight(), kAnyone);
}

bool TeamArenaVo::getIsLvEnought() const {
    // Reaching the limit exactly is enough, and a limit of 0 shuts nobody out.
    return KingData::get().getLevel() >= getLimitLevel();
}

bool TeamArenaVo::getIsFightEnough() const {
    return KingData::get().getFight() >= getLimitFight();
}

std::vector<int> TeamArenaRules::getLevelLimits() {
    return ConfigManager::getSystemParam(kLevelLimits);
}

std::vector<Amount> TeamArenaRules::getFightLimits() {
    return ConfigManager::getSystemParam(kFightLimits);
}

std::string TeamArenaRules::wordLevelLimit(int level, TextId whenNone) {
    // The caller chooses the words for no limit, as they differ by place of use.
    return level == 0 ? lang(whenNone) : lang(kLevel, level);
}

std::string TeamArenaRules::wordFightLimit(Amount fight, TextId whenNone) {
    // Dividing as a double keeps the fraction: 15,000 is shown as 1.5 units.
    return fight == 0 ? lang(whenNone) : lang(kFight, fmt::format("{}", static_cast<double>(fight) / kFightUnit));
}
