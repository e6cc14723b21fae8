#include "core/mvc/ModuleDefine.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatTables.h"
#include "package/chat/model/ChatModel.h"

void registerChatFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getChatCfg, ConfigManager::getFaceCfg);
    modules.addController<ChatController>(ModuleID::Chat);
}
