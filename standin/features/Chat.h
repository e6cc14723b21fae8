#pragma once

#include "package/chat/ChatProtocol.h"

namespace standin {

class Session;
struct Person;

/// Puts a message of the player's into a channel; it needs only its type and content. For shares.
void postInChat(Session& session, ChatDefine::channelID channel, ServerChatMessage message);
/// The same for one of another player's.
void postInChat(Session& session, ChatDefine::channelID channel, const Person& sender, ServerChatMessage message);
/// A notice of the game's own; it needs only its text and what that names.
void announceInChat(Session& session, ChatDefine::channelID channel, ServerChatMessage message);
/// Another player says something.
void sayInChat(Session& session, ChatDefine::channelID channel, const Person& speaker, std::string text);
/// The player has left his guild, and no longer reads what was said there.
void forgetGuildChat(Session& session);

}  // namespace standin
