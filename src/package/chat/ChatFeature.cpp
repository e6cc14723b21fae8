/*
 * Registers chat with the module system: its three config tables, its controller, and the three
 * screens that hang on that controller, each with the options that decide its style or its closing
 * by touch.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatTables.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/view/BulletinFeatureView.h"
#include "package/chat/view/ChatView.h"
#include "package/chat/view/FaceImgView.h"

void registerChatFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getChatCfg, ConfigManager::getFaceCfg, ConfigManager::getLoginNoticeConfig);
    auto chat = modules.addController<ChatController>(ModuleID::Chat);
    chat.addScreen(UI::ChatView, {.touchClose = true});
    chat.addScreen(UI::FaceImgView, {.style = UIStyle::PROP});
    chat.addScreen(UI::BulletinFeatureView, {.touchClose = true});
}
