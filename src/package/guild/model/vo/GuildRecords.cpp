/*
 * Implements the small derived values of the guild's records: guilds, members, log lines, bosses
 * and red packets. The records hold plain server data, and what they lack is looked up at the
 * moment of the call, in the config tables, the player's own data, the server clock or the guild's
 * member list. Nothing is cached, so a result can change between two calls.
 */
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"
#include "package/hero/HeroTables.h"
#include "package/web/LooseJson.h"
#include "platform/qx/RichText.h"

bool GuildVo::getGuildNotLvlLimit() const {
    return lvl_limit == GuildDefine::GUILD_MIN_LVL_LIMIT;
}

bool GuildVo::getGuildIsLvlLimit() const {
    return KingData::get().getLevel() >= lvl_limit;
}

Seconds GuildMemberVo::getPlayerOffLineEndTime() const {
    // An online member counts as 0 seconds away, and so does one without a recorded time;
    // otherwise a time of 0 would give the whole span since the clock's zero.
    return getPlayerIsLine() || offline_time <= 0 ? 0 : serverTime() - offline_time;
}

std::string GuildMemberVo::getGuildMemberLineStr() const {
    constexpr TextId kOnline{168};
    return getPlayerIsLine() ? lang(kOnline) : TimeUtil::getTimeDescToDate2(offline_time);
}

bool GuildMemberVo::getIsSelf() const {
    return player_id == KingData::get().getPlayerId();
}

std::string toLogParam(const Json& param) {
    const std::vector<Json> fields = looseList(param);
    // A record yields its first field, and a plain value has no fields and is used itself. The
    // text is escaped because it goes into rich text, where a player's name could otherwise be
    // read as markup.
    return escapeRichText(looseText(fields.empty() ? param : fields.front()));
}

std::string GuildLogVo::getLogContentStr() const {
    return langTable(tid, mapped(params, &toLogParam));
}

ConfigRow<GuildDupCfg> GuildDupVo::getConfig() const {
    return ConfigManager::getGuildDupCfg(id);
}

std::string GuildDupVo::getBossName() const {
    // The boss has no name of its own: its config row points to a hero, whose name is used.
    return ConfigManager::getHeroConfig(getConfig()->hero)->name;
}

Amount GuildDupVo::getAttckAdd() const {
    // The boost ends by the clock alone, without a message from the server: at the very second of
    // add_left_time it is already 0.
    return add_left_time > serverTime() ? attack_add : 0;
}

std::vector<GuildDupHarm> GuildDupVo::getHarmRankList() const {
    std::vector<GuildDupHarm> list = hurt_rank;
    sortByDescending(list, &GuildDupHarm::hurt);
    return list;
}

ConfigRow<GuildRedPacketCfg> GuildRedPacketVo::getConfig() const {
    return ConfigManager::getGuildRedPacketCfg(type);
}

bool GuildRedPacketVo::getIsSelfSend() const {
    return send_id == KingData::get().getPlayerId();
}

GuildMemberVo GuildRedPacketVo::getSender() const {
    // The sender is looked up among the present members, so the result is a copy of today's
    // record, not of the one when the packet was sent.
    const Ref<GuildMemberVo> sender = GuildController::get().getModel().getGuildMemberVoByID(send_id);
    return sender ? *sender : GuildMemberVo{};
}

int GuildRedPacketRankVo::getPlayerLvl() const {
    const Ref<GuildMemberVo> member = GuildController::get().getModel().getGuildMemberVoByID(player_id);
    return member ? member->level : 0;
}
