/*
 * Holds one server chat record for the views. parseServerData must run before the getters: it
 * copies the record and works out once the items, the hero and whether the player is mentioned.
 * The advert mark starts cleared and is set from outside afterwards.
 */
#include "package/chat/model/vo/ChatVo.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/global/KingData.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/PropsController.h"

using ChatDefine::ChatParamType;

namespace {

// A mention holds a name and a player id, split at the first "#", as in "Ann#42". It counts when
// the id is the player's and the typed text contains the name.
bool mentionsPlayer(const ServerChatMessage& record) {
    if (record.type != ChatDefine::ChatMsgType::playerChat) return false;
    return std::ranges::any_of(record.params, [&](const ChatParam& param) {
        const std::size_t end = param.param.find('#');
        return param.type == ChatParamType::callSomeone && end != std::string::npos &&
               param.param.substr(end + 1) == KingData::get().getPlayerId().value &&
               containsText(record.content, param.param.substr(0, end));
    });
}

}  // namespace

void ChatVo::parseServerData(const ServerChatMessage& record, ChatDefine::channelID channel, const ChatRoomId& room) {
    _record = record;
    _channelId = channel;
    _roomId = room;
    _items = PropsController::createServerItemVos(record.item_list);
    // Just the first hero is kept; without one it is null.
    _hero = atOr(makeHeroes(record.hero_mapping_list), 0);
    _isCallSelf = mentionsPlayer(record);
    _isAd = false;
}

std::string ChatVo::getParam(ChatParamType type) const {
    std::string value;
    for (const ChatParam& param : _record.params)
        if (param.type == type) value = param.param;
    return value;
}

int ChatVo::getParamNumber(ChatParamType type) const {
    return parseInt(getParam(type)).value_or(0);
}

std::string ChatVo::getServerName() const {
    return LoginController::get().getModel().getServerZone(_record.server_id, {.asText = true});
}

bool ChatVo::isSelf() const {
    return getSendPlayerId() == KingData::get().getPlayerId();
}
