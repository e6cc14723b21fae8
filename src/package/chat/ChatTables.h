#pragma once

#include "core/config/ConfigTable.h"
#include "package/chat/model/ChatDefine.h"

struct ChatChannelCfg {
    int channel_id = 0;
    std::string name;
    /// Despite its name, 1 is a channel without a tab; see `hasTab`.
    int is_display = 0;
    /// The player levels from which the tab is active, and from which the player may write.
    int chat_open_level = 0, chat_limit_level = 0;
    /// Seconds between two messages.
    int cd = 0;
    /// The messages kept for each room.
    int cache_num = 0;
    FIELDS(channel_id, name, is_display, chat_open_level, chat_limit_level, cd, cache_num)

    bool hasTab() const { return is_display == 0; }
};
TABLE(getChatCfg, "chat_config", ChatChannelCfg)

struct ChatFaceCfg {
    int id = 0;
    /// Its animation.
    std::string name;
    int width = 0, height = 0;
    FIELDS(id, name, width, height)
};
TABLE(getFaceCfg, "face_data", ChatFaceCfg)

/// A picture that greets players.
struct LoginNoticeCfg {
    int resource = 0;
    FIELDS(resource)
};
TABLE(getLoginNoticeConfig, "login_notice_config", LoginNoticeCfg)

namespace ChatRules {

/// False for a channel without a row.
ConfigRow<ChatChannelCfg> getChannel(ChatDefine::channelID channel);
/// The seconds left after the server refused a message as too early; `sentAt` comes with the refusal.
std::int64_t getWaitSeconds(ChatDefine::channelID channel, std::int64_t sentAt, std::int64_t now);
/// Whether the input area shows, in place of the notice that names the level.
bool canWrite(ChatDefine::channelID channel, int playerLevel);
std::vector<ChatDefine::channelID> getTabChannels(bool isNationalWarOpen);

}  // namespace ChatRules
