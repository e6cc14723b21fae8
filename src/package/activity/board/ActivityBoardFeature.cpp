#include "core/mvc/ModuleDefine.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/model/ActivityBoardModel.h"
#include "package/activity/board/view/SmallGameResultView.h"

void registerActivityBoardFeature(ModuleDefine& modules) {
    auto board = modules.addController<ActivityBoardController>(ModuleID::ActivityBoard);
    board.addScreen(UI::SmallGameResultView, {.touchClose = true});
}
