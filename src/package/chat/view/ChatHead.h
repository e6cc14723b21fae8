#pragma once

#include "platform/qx/Widget.h"

class ChatVo;

/// The way from a message to its sender.
namespace ChatHead {

/// A touch of up to two seconds asks for the player's card, and one of a second or more mentions the player. So one
/// that lies between does both.
void bindTouches(const Ref<Widget>& head, const Ref<ChatVo>& message);
void report(const ChatVo& message);

}  // namespace ChatHead
