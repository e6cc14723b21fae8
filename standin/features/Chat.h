#pragma once

#include "package/chat/ChatProtocol.h"

namespace standin {

class Session;
struct Person;

/// Puts a message of the player's into a channel; it needs only its type and content. For shares.
void postInChat(Session& session, ChatDefine::channelID channel, ServerChatMessage message);
/// The same for one of another player's.
void postInChat(Session& session, ChatDefine::channelID channel, const Person& sender, ServerChatMessage message);
/// Another player says something.
void sayInChat(Session& session, ChatDefine::channelID channel, const Person& speaker, std::string text);

}  // namespace standin
