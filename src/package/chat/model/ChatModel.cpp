#include "package/chat/model/ChatModel.h"

#include "core/NotBuilt.h"

int ChatModel::getTotalNum() const {
    return notBuilt<int>("chat");
}

std::vector<Ref<ChatVo>> ChatModel::getChatListByChannelId(ChatDefine::channelID) const {
    return notBuilt<std::vector<Ref<ChatVo>>>("chat");
}
