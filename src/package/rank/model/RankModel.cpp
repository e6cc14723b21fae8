/*
 * Merges the server's leaderboard packets into one store per board and fires a global event after
 * each, on which views read the store again. Lists, the player's own rows, first places and goals
 * are held separately, so a packet of one kind leaves the other three as they are. The first three
 * are keyed by board type and the goals by task id. Getters return what has been merged so far and
 * never ask the server.
 */
#include "package/rank/model/RankModel.h"

#include "base/Ranges.h"
#include "package/rank/RankEvents.h"
#include "package/rank/RankTables.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr int kTopThree = 3;

// Creates the entry when its slot is still null, or else updates it in place, so values that the
// new row omits survive from earlier packets.
void merge(Ref<RankInfoVo>& entry, const ServerRankRow& row) {
    if (entry)
        entry->parseServerData(row);
    else
        entry = make<RankInfoVo>(row);
}

}  // namespace

// Fires no event, so a view that is open keeps what it shows until the next packet.
void RankModel::resetData() {
    _rankInfoDic.clear();
    _myRankInfoDic.clear();
    _rankFirstList.clear();
    _taskAwardList.clear();
}

void RankModel::parseRankInfo(const SC_RANK_INFO& packet) {
    // The subscript creates the board's list even when the packet has no rows. That is how
    // `getRankList` tells an empty board from one that has not arrived.
    RankList& list = _rankInfoDic[packet.rankType];
    // The first three alone say nothing of the rows below them.
    const bool isWhole = packet.subtype != RankSubtype::TopThree || packet.list.empty();
    // A whole packet of 20 rows cuts a stored list of 50 to 20, while a top-three packet of 3 rows
    // keeps all 50 and touches the first 3. Slots added here are null, and the loop below fills
    // each of them.
    if (isWhole || list.size() < packet.list.size()) list.resize(packet.list.size());
    for (std::size_t i = 0; i < packet.list.size(); ++i) merge(list[i], packet.list[i]);
    fireGlobalEvent(Event::RANK_INFO_UPDATE, {packet.rankType});
}

void RankModel::parseRankInfoUpdate(const SC_RANK_INFO_UPDATE& packet) {
    const RankAttrKey idKey = packet.rankType == RankType::Guild ? RankAttrKey::GuildID : RankAttrKey::PlayerId;
    if (const RankList* list = findValue(_rankInfoDic, packet.rankType)) {
        for (const ServerRankRow& row : packet.list) {
            const RankLargeNumber* id = findBy(row.int64_attr_list, &RankLargeNumber::type, idKey);
            // Ids are compared as texts, the form in which entries store them. A row without the
            // id among its large numbers matches nothing.
            const Ref<RankInfoVo>* entry =
                id ? findIf(*list,
                            [&](const Ref<RankInfoVo>& each) { return each->getTextByKey(idKey) == id->value.value; })
                   : nullptr;
            // Only rows already on the board are updated. Unknown ones are dropped, and no entry
            // changes its place, even if its rank value does.
            if (entry) (*entry)->parseServerData(row);
        }
    }
    fireGlobalEvent(Event::RANK_INFO_UPDATE, {packet.rankType});
}

void RankModel::parseRankMyInfo(const SC_RANK_MY_INFO& packet) {
    merge(_myRankInfoDic[packet.rankType], packet.info);
    fireGlobalEvent(Event::RANK_MY_INFO_UPDATE);
}

void RankModel::parseRankFirstInfo(const SC_RANK_FIRST_INFO& packet) {
    for (const ServerRankFirst& first : packet.list) merge(_rankFirstList[first.rank_type], first.rank_info);
    fireGlobalEvent(Event::RANK_FIRST_INFO_UPDATE);
}

void RankModel::parseRankTaskAwardInfo(const SC_RANK_TASK_AWARD_INFO& packet) {
    for (const RankTaskAwardVo& task : packet.tasks) {
        // Goals are replaced by id and new ones appended, so a packet with a single goal leaves
        // the others and their order alone.
        if (RankTaskAwardVo* known = findBy(_taskAwardList, &RankTaskAwardVo::taskId, task.taskId))
            *known = task;
        else
            _taskAwardList.push_back(task);
    }
    fireGlobalEvent(Event::RANK_TASK_AWARD_UPDATE);
}

std::optional<RankModel::RankList> RankModel::getRankList(RankType type, RankSubtype subtype) const {
    const RankList* list = findValue(_rankInfoDic, type);
    if (!list) return std::nullopt;
    return subtype == RankSubtype::TopThree ? subTable(*list, 1, kTopThree) : *list;
}

Ref<RankInfoVo> RankModel::getMyRankInfoVo(RankType type) const {
    return getOr(_myRankInfoDic, type);
}

Ref<RankInfoVo> RankModel::getRankFirstInfoVo(RankType type) const {
    return getOr(_rankFirstList, type);
}

std::vector<RankTaskAwardVo> RankModel::getRankTaskAwardList(std::optional<RankType> type) const {
    if (!type) return _taskAwardList;
    return filtered(_taskAwardList, [type](const RankTaskAwardVo& task) {
        const auto row = ConfigManager::getRankTaskAwardCfg(task.taskId);
        // A goal without a configuration row belongs to no board: it is left out here but stays in
        // the unfiltered list.
        return row && row->rank_type == *type;
    });
}

bool RankModel::hasTaskAwardRedPt(std::optional<RankType> type) const {
    const std::vector<RankTaskAwardVo> tasks = getRankTaskAwardList(type);
    return findBy(tasks, &RankTaskAwardVo::state, ITEM_AWARD_STATE::CanGet) != nullptr;
}
