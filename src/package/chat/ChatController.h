#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of chat.
class ChatController : public Controller<ChatController> {};
