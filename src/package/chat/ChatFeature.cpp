#include "core/mvc/ModuleDefine.h"
#include "package/chat/ChatController.h"
#include "package/chat/model/ChatModel.h"

void registerChatFeature(ModuleDefine& modules) {
    modules.addController<ChatController>(ModuleID::Chat);
}
