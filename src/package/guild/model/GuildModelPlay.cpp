/*
 * Holds the parts of GuildModel that keep bosses and red packets as the server reports them. Panel
 * messages replace the stored data, while the change message for red packets is merged into the
 * list by id. Once the data is stored, each update fires a global event, so listeners read the new
 * state. The getters search or sort that state on demand, and the sorted lists are copies that
 * leave the stored order alone.
 */
#include "base/Log.h"
#include "core/base/EventBus.h"
#include "core/config/ConfigManager.h"
#include "package/global/GlobalEvents.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"

// Bosses and red packets.

void GuildModel::updateGuildDupList(const SC_GUILD_DUP_PANEL& panel) {
    // Filled once, with ids from 1 to the size of the config table, so the row ids must run
    // without gaps. The loop below only overwrites entries that exist here; an id outside that
    // range is logged and skipped.
    if (_bosses.empty())
        for (int id = 1; id <= static_cast<int>(ConfigManager::getGuildDupCfg().size()); ++id)
            _bosses.push_back({.id = id});
    for (const GuildDupVo& entry : panel.list) {
        GuildDupVo* boss = findBy(_bosses, &GuildDupVo::id, entry.id);
        if (!boss) {
            logError("the guild has no boss {}", entry.id);
            continue;
        }
        *boss = entry;
        // Should several entries be Current, the last one in the message wins.
        if (entry.state == GuildBossState::Current) _currentBoss = entry.id;
    }
    _concentrateTime = panel.concentrateTime;
    fireGlobalEvent(Event::UpdateGuildDupList);
}

const GuildDupVo* GuildModel::getGuildDupVo(int id) const {
    return findBy(_bosses, &GuildDupVo::id, id);
}

int GuildModel::getCurDupIndex() const {
    // Without a current boss this gives the last one: with 8 bosses and _currentBoss at 0 the
    // result is 8. With an empty list it is 0, which is no boss's id.
    return _currentBoss > 0 ? _currentBoss : static_cast<int>(_bosses.size());
}

void GuildModel::initRedPackageListData(const SC_RED_PACKAGE_PANEL& panel) {
    _redPacketQuotas = panel.sendList;
    _redPackets = panel.packetList;
    _redPacketRanks = panel.rankList;
    fireGlobalEvent(Event::InitRedPackageListData);
}

void GuildModel::updateRedPackageData(const SC_UPDATE_RED_PACKAGE& change) {
    bool isSelf = false;
    const auto find = [this](const RedPacketId& id) { return findBy(_redPackets, &GuildRedPacketVo::id, id); };
    for (const GuildRedPacketVo& packet : change.addList) {
        // Only added packets count here; an update to one of the player's own packets leaves the
        // flag false.
        isSelf = isSelf || packet.getIsSelfSend();
        // A packet that is already known is overwritten in place, so receiving the same addition
        // twice makes no duplicate.
        if (GuildRedPacketVo* known = find(packet.id))
            *known = packet;
        else
            _redPackets.push_back(packet);
    }
    // Updates run after the additions, so they also reach packets added by the same message. An
    // update for an unknown id is dropped.
    for (const GuildRedPacketVo& packet : change.updateList)
        if (GuildRedPacketVo* known = find(packet.id)) *known = packet;
    // Deletion comes last: an id that is both added and deleted in one message ends up removed.
    std::erase_if(_redPackets, [&](const GuildRedPacketVo& packet) { return contains(change.deleteList, packet.id); });
    fireGlobalEvent(Event::UpdateRedPackageData, {isSelf});
    fireGlobalEvent(Event::GuildRed);
}

std::vector<GuildRedPacketVo> GuildModel::getRedPackageList() const {
    // Sorts by the enum's numbers: CanGrab (1) comes first, then Gone, then Grabbed.
    return sortedBy(_redPackets, &GuildRedPacketVo::state);
}

const GuildRedPacketVo* GuildModel::getRedPackage(const RedPacketId& id) const {
    return findBy(_redPackets, &GuildRedPacketVo::id, id);
}

std::vector<GuildRedPacketRankVo> GuildModel::getRedPackageRankList() const {
    std::vector<GuildRedPacketRankVo> list = _redPacketRanks;
    sortByDescending(list, &GuildRedPacketRankVo::cost);
    return list;
}

int GuildModel::getSendPackageCount(int type) const {
    const RedPacketQuota* quota = findBy(_redPacketQuotas, &RedPacketQuota::id, type);
    return quota ? quota->count : 0;
}

bool GuildModel::getIsCanReceiveRedPacket() const {
    return findBy(_redPackets, &GuildRedPacketVo::state, RedPacketState::CanGrab) != nullptr;
}
