#include "core/mvc/ModuleDefine.h"
#include "package/friend/FriendController.h"

void registerFriendFeature(ModuleDefine& modules) {
    modules.addController<FriendController>(ModuleID::Friend);
}
