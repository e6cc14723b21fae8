/*
 * Keeps the guild's members, applicants and log, and answers what the player may do with them.
 * Whole lists replace the state, later changes are merged into it by player id, and each of these
 * updates then fires events so that screens read the model again. The permission checks rest on
 * the player's own record among the members and refuse everything while it is missing. Skills,
 * contributions and activity share the class, and resetData puts them back together with the rest.
 */
#include "package/guild/model/GuildModel.h"

#include "core/base/EventBus.h"
#include "core/config/ConfigManager.h"
#include "core/utils/TimeUtil.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildTables.h"

namespace {

/// How long a master must have been in the guild to hand it over, and be away to be replaced.
constexpr ParamId<Seconds> kHandOverWait{42}, kMasterAway{74};

const PlayerId& selfId() {
    return KingData::get().getPlayerId();
}

}  // namespace

// Gives every configured job a skill record with 0 steps, so that getGuildSkillVo has something to
// return before the server has sent any.
void GuildModel::init() {
    initSkillData();
}

void GuildModel::resetData() {
    KingData::get().resetGuildData();
    _members.clear();
    _applicants.clear();
    _log.clear();
    _isLogRed = false;
    _contributions = {};
    // Puts the existing skill records back to 0 steps instead of emptying the map.
    initSkillData();
    _active = {};
    _bosses.clear();
    _currentBoss = 0;
    _concentrateTime = 0;
    _redPacketQuotas.clear();
    _redPackets.clear();
    _redPacketRanks.clear();
    // Fired last, so that listeners who read the model find the emptied state.
    fireGlobalEvent(Event::GuildRed);
    fireGlobalEvent(Event::UpdateRedPackageData);
}

void GuildModel::initGuildMemberList(const std::vector<GuildMemberVo>& members) {
    _members.clear();
    // When an id comes twice, the first record stays.
    for (const GuildMemberVo& member : members)
        if (!_members.contains(member.player_id))
            _members.fill(member.player_id, [&](GuildMemberVo& record) { record = member; });
    fireGlobalEvent(Event::GuildMemberInit);
}

void GuildModel::updateGuildMemberList(const SC_UPDATE_MEMBER_LIST& change) {
    // Goes first, because an id that is still held would make the loop below skip the new record.
    for (const PlayerId& id : change.deleteList) _members.remove(id);
    for (const GuildMemberVo& member : change.addList)
        if (!_members.contains(member.player_id))
            _members.fill(member.player_id, [&](GuildMemberVo& record) { record = member; });
    // Writes into the record already held, so those who keep a Ref to it see the new values.
    // Unknown ids are skipped, not added.
    for (const GuildMemberVo& member : change.updateList)
        if (const Ref<GuildMemberVo> record = _members.find(member.player_id)) *record = member;
    fireGlobalEvent(Event::UpdateGuildMember);
}

std::vector<Ref<GuildMemberVo>> GuildModel::getGuildMemberList() const {
    // Pairs compare by status first and by position only within the same status; a master (1) thus
    // comes before an ordinary member (3) when both have the same status.
    return sortedBy(_members.list(),
                    [](const Ref<GuildMemberVo>& member) { return std::pair(member->status, member->position); });
}

Ref<GuildMemberVo> GuildModel::getSelfGuildMemberVo() const {
    return getGuildMemberVoByID(selfId());
}

int GuildModel::getGuildViceMasterNum() const {
    return static_cast<int>(std::ranges::count_if(
        _members.list(), [](const Ref<GuildMemberVo>& member) { return member->getIsGuildViceMaster(); }));
}

std::vector<Ref<GuildMemberVo>> GuildModel::getGuildLogCheckMemberList(GUILD_LOG_TYPE type) const {
    return filtered(_members.list(), [type](const Ref<GuildMemberVo>& member) {
        if (member->getIsSelf()) return false;
        switch (type) {
            // No field is tested for the war, so all the others are listed.
            case GUILD_LOG_TYPE::WAR: return true;
            case GUILD_LOG_TYPE::CONTRIBUTE: return member->contribute_type == 0;
            case GUILD_LOG_TYPE::DUP: return member->dup_time > 0;
            default: return false;
        }
    });
}

void GuildModel::initGuildApplyList(const std::vector<GuildMemberVo>& applicants) {
    _applicants.clear();
    // Goes through the Add path, which merges repeated ids and fires the events.
    updateGuildApplyList(GuildApplyChange::Add, applicants);
}

void GuildModel::updateGuildApplyList(GuildApplyChange change, const std::vector<GuildMemberVo>& applicants) {
    // Maps a player id to his index in _applicants. Remove uses just the keys, so its 0 has no
    // meaning.
    std::unordered_map<PlayerId, std::size_t> places;
    if (change == GuildApplyChange::Remove) {
        for (const GuildMemberVo& applicant : applicants) places.emplace(applicant.player_id, 0);
        std::erase_if(_applicants, [&](const GuildMemberVo& each) { return places.contains(each.player_id); });
    } else if (change == GuildApplyChange::Add) {
        // Depends on the ids in _applicants being unique, which the Add branch maintains: a repeat
        // would not grow the map, and later indexes would be off.
        for (const GuildMemberVo& known : _applicants) places.emplace(known.player_id, places.size());
        for (const GuildMemberVo& applicant : applicants) {
            // The current size is the index that push_back will fill. With A and B known at 0 and
            // 1, a new C gets 2 and is appended, while B finds its 1 and is replaced there.
            const auto [place, isNew] = places.emplace(applicant.player_id, _applicants.size());
            if (isNew)
                _applicants.push_back(applicant);
            else
                _applicants[place->second] = applicant;
        }
    }
    fireGlobalEvent(Event::UpdateGuildApply);
    fireGlobalEvent(Event::GuildRed);
}

bool GuildModel::isSelfOneOf(std::initializer_list<GUILD_POSITION> positions) const {
    const Ref<GuildMemberVo> self = getSelfGuildMemberVo();
    return self && contains(positions, self->position);
}

bool GuildModel::getIsManagerAccess(const PlayerId& id) const {
    const Ref<GuildMemberVo> self = getSelfGuildMemberVo(), member = getGuildMemberVoByID(id);
    if (!self || !member || member->getIsSelf()) return false;
    // A master outranks everybody, so rank is not compared here; what counts is whether he has
    // been away long enough to be replaced.
    if (member->getIsGuildMaster())
        return member->getPlayerOffLineEndTime() >= ConfigManager::getSystemParam(kMasterAway);
    // Strictly lower rank only: a vice master (2) may manage an ordinary member (3), but not
    // another vice master.
    return self->position < member->position;
}

Seconds GuildModel::getMakeVoerMasterEndTime() const {
    // The wait less the time since joining. With a wait of 100 seconds, a member of 40 seconds has
    // 60 left; one of 150 gets -50, and getIsMakeVoerMaster accepts anything up to 0.
    return ConfigManager::getSystemParam(kHandOverWait) - (serverTime() - KingData::get().getGuildEnterTime());
}

void GuildModel::updateGuildLogList(const GuildLogVo& entry) {
    _log.push_back(entry);
    setGuildLogRed(true);
    fireGlobalEvent(Event::GuildLogList);
}

std::vector<GuildModel::LogDay> GuildModel::getGuildLogListByType(GUILD_LOG_TYPE type) const {
    std::vector<GuildLogVo> entries = filtered(
        _log, [type](const GuildLogVo& entry) { return type == GUILD_LOG_TYPE::COMMON || entry.type == type; });
    // Brings the entries of one day next to each other. The loop below compares just with the last
    // day, so unsorted entries could open the same day twice.
    sortByDescending(entries, &GuildLogVo::time);
    std::vector<LogDay> days;
    for (const GuildLogVo& entry : entries) {
        const Timestamp day = TimeUtil::getZeroTime(entry.time);
        if (days.empty() || days.back().day != day) days.push_back({day});
        days.back().entries.push_back(entry);
    }
    return days;
}

void GuildModel::setGuildLogRed(bool isRed) {
    _isLogRed = isRed;
    fireGlobalEvent(Event::GuildRed);
}
