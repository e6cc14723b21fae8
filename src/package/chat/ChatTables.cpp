#include "package/chat/ChatTables.h"

namespace {

constexpr int kWorldChannel = 3, kNationalWarChannel = 9;
constexpr int kDefaultCooldown = 10;

}  // namespace

std::int64_t ChatRules::getWaitSeconds(int channel, std::int64_t sentAt, std::int64_t now) {
    const auto row = ConfigManager::getChatCfg(channel);
    return sentAt + (row ? row->cd : kDefaultCooldown) - now;
}

bool ChatRules::canWrite(int channel, int playerLevel) {
    return channel == kWorldChannel || playerLevel >= ConfigManager::getChatCfg(channel)->chat_limit_level;
}

std::vector<int> ChatRules::getTabChannels(bool isNationalWarOpen) {
    std::vector<int> channels;
    for (const auto row : ConfigManager::getChatCfg())
        if (row->hasTab() && (row.key() != kNationalWarChannel || isNationalWarOpen)) channels.push_back(row.key());
    return channels;
}
