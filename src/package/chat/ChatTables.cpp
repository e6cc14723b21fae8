/*
 * Answers questions about channels from their config rows: how long to wait, who may write, and
 * which tabs to show.
 */
#include "package/chat/ChatTables.h"

using ChatDefine::channelID;

namespace {

constexpr int kDefaultCooldown = 10;

}  // namespace

ConfigRow<ChatChannelCfg> ChatRules::getChannel(channelID channel) {
    return ConfigManager::getChatCfg(static_cast<int>(channel));
}

// Sent at 100 with a cooldown of 10, a message asked about at 104 has 6 seconds left. From 110 on
// the result is 0 or less.
std::int64_t ChatRules::getWaitSeconds(channelID channel, std::int64_t sentAt, std::int64_t now) {
    const auto row = getChannel(channel);
    return sentAt + (row ? row->cd : kDefaultCooldown) - now;
}

bool ChatRules::canWrite(channelID channel, int playerLevel) {
    // The world channel is open at every level, without a look at its row.
    return channel == channelID::world || playerLevel >= getChannel(channel)->chat_limit_level;
}

std::vector<channelID> ChatRules::getTabChannels(bool isNationalWarOpen) {
    std::vector<channelID> channels;
    for (const auto row : ConfigManager::getChatCfg()) {
        const auto channel = static_cast<channelID>(row.key());
        if (row->hasTab() && (channel != channelID::NationWar || isNationalWarOpen)) channels.push_back(channel);
    }
    return channels;
}
