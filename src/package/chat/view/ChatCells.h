#pragma once

#include "platform/qx/Widget.h"

class ChatVo;

/// The cells of the chat's message list. Each kind of message has a template in the chat's layout.
namespace ChatCells {

std::string_view getTemplateName(const ChatVo& message);
/// Fills a clone of that template, and makes it as high as its content.
void show(Widget& cell, const Ref<ChatVo>& message);

}  // namespace ChatCells
