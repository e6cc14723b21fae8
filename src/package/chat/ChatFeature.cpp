#include "core/mvc/ModuleDefine.h"
#include "package/chat/ChatController.h"

void registerChatFeature(ModuleDefine& modules) {
    modules.addController<ChatController>(ModuleID::Chat);
}
