#pragma once

#include "core/ui/Screen.h"
#include "package/chat/ChatRecords.h"

struct ChatViewArgs {
    ChatDefine::channelID channel{};
    /// A private one. Without it, the latest opens.
    ChatRoomId room{kPublicChatRoom};
};
SCREEN(ChatView, ChatViewArgs)

struct FaceImgArgs {
    /// The channel of the message that is being written.
    ChatDefine::channelID channel{};
};
SCREEN(FaceImgView, FaceImgArgs)

struct BulletinFeatureArgs {
    std::vector<int> id_list;
};
SCREEN(BulletinFeatureView, BulletinFeatureArgs)
