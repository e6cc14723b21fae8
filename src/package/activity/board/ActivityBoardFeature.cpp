#include "core/mvc/ModuleDefine.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/model/ActivityBoardModel.h"

void registerActivityBoardFeature(ModuleDefine& modules) {
    modules.addController<ActivityBoardController>(ModuleID::ActivityBoard);
}
