#include "core/mvc/ModuleDefine.h"
#include "package/friend/FriendController.h"
#include "package/friend/model/FriendModel.h"

void registerFriendFeature(ModuleDefine& modules) {
    modules.addController<FriendController>(ModuleID::Friend);
}
