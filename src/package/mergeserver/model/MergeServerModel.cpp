/*
 * Stores what the server reports of the battle and answers the screens' questions from it. Lines
 * are kept by owning server and then by partner; a full report creates or refreshes them, and
 * later changes apply only to lines already there. Questions about the player's side start from
 * the controller's server id, so they give null, 0 or false until the matching data has come.
 */
#include "package/mergeserver/model/MergeServerModel.h"

#include <algorithm>

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "core/config/ConfigManager.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/MergeServerTables.h"

namespace {

constexpr int kFirstOtherIndex = 2;
constexpr int kPlacesPerCity = 1000;

int ownServer() {
    return MergeServerController::get().getServerId();
}

}  // namespace

void MergeServerModel::updateMergeState(MergeState state, std::int64_t endTime) {
    _mergeState = state;
    _endTime = endTime;
}

std::string MergeServerModel::getTimeStr() const {
    return TimeUtil::getRemainTime17(secondsUntil(_endTime));
}

void MergeServerModel::updateBaseInfo(int fightCount, Amount score, Amount serverScore) {
    _fightCount = fightCount;
    _score = score;
    _serverScore = serverScore;
}

void MergeServerModel::updateServerList(std::vector<MergeServerRecord> servers) {
    _mergeServer = std::move(servers);
    // getServerIndex counts along this order, so a server's number does not depend on how the list
    // arrived.
    sortBy(_mergeServer, &MergeServerRecord::ser);
}

const MergeServerRecord* MergeServerModel::getMergeInfoById(int serverId) const {
    return findBy(_mergeServer, &MergeServerRecord::ser, serverId);
}

// The player's own server is skipped in the count. With servers 3, 5 and 8 and 5 as the own one, 3
// gives 2, 5 gives 1 and 8 gives 3.
int MergeServerModel::getServerIndex(int serverId) const {
    const int own = ownServer();
    int index = kFirstOtherIndex;
    for (const MergeServerRecord& server : _mergeServer) {
        if (server.ser == serverId) return serverId == own ? 1 : index;
        if (server.ser != own) ++index;
    }
    return kFirstOtherIndex;
}

int MergeServerModel::getPartnerId() const {
    const MergeServerRecord* own = getMergeInfoById(ownServer());
    return own ? own->merser : 0;
}

void MergeServerModel::updateMergeServerInfo(const SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER& info) {
    constexpr std::int64_t kCities = MergeServerLineVo::kCities;
    auto& lines = _lines[info.serverId];
    for (int line = 0; line < std::ssize(info.lineIds); ++line) {
        const auto cities = subTable<MergeCity>(info.cities, kCities * line + 1, kCities * (line + 1));
        const Amount* points = tryAt(info.buffPoints, line);
        // A line not seen before is created here with ten closed cities. Missing points count as
        // 0.
        lines[info.lineIds[line]].parseServerData(points ? *points : 0, cities);
    }
}

void MergeServerModel::updateLineInfo(const std::vector<MergeCityChange>& changes) {
    for (const MergeCityChange& change : changes) {
        auto* lines = findValue(_lines, change.server);
        MergeServerLineVo* line = lines ? findValue(*lines, change.line) : nullptr;
        // The event goes out only once the new state is stored, so a listener that reads the line
        // finds it there.
        if (line && line->updatePosInfo(change.pos, change.state))
            fireGlobalEvent(Event::UpdateOneMergePos, {change.line, change.pos});
    }
}

const MergeServerLineVo* MergeServerModel::getOwnLine(int partnerId) const {
    const auto* lines = findValue(_lines, ownServer());
    return lines ? findValue(*lines, partnerId) : nullptr;
}

bool MergeServerModel::isInterchange(int partnerId) const {
    const MergeServerRecord* own = getMergeInfoById(ownServer());
    const MergeServerLineVo* line = getOwnLine(partnerId);
    // A full line alone is not enough: the partner must also be the one that the own server is
    // paired with.
    return own && own->merser == partnerId && line && line->isComplete();
}

MergeBuffProgress MergeServerModel::getBuffLvByPoint(Amount points) {
    MergeBuffProgress progress;
    Amount completed = 0;
    for (const auto row : ConfigManager::getMergeBattleBuffCfg()) {
        // Each row's buff_exp is a running total, not a step. With totals of 100 and 300, 150
        // points give the second row, minExp 100 and level 1; exactly 100 points already complete
        // level 1.
        progress = {row, completed, row.key() - 1};
        if (points < row->buff_exp) return progress;
        completed = row->buff_exp;
    }
    // All levels are complete. The row and minExp stay those of the last level, and only the level
    // count moves up to it.
    progress.level = progress.row.key();
    progress.isMax = true;
    return progress;
}

ConfigRow<MergeBattleChallengeCfg> MergeServerModel::getAwardInfo(int city, int place) {
    // City 3, place 2 has the key 3002.
    return ConfigManager::getMergeBattleChallengeCfg(city * kPlacesPerCity + place);
}
