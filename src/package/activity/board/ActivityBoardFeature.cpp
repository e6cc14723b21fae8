/*
 * Registers one controller, ActivityBoardController, for the board module and hangs on it the
 * pages of four activities together with the screens that open over them. The controller is added
 * first, because the handle it returns takes all later registrations. A screen must be registered
 * here as well as declared with SCREEN.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/model/ActivityBoardModel.h"
#include "package/activity/board/view/ActivityArtifactAdventMonopolyView.h"
#include "package/activity/board/view/ActivityLineLineTreasureView.h"
#include "package/activity/board/view/ActivityTreasureHuntView.h"
#include "package/activity/board/view/ActivityWiseCounselView.h"
#include "package/activity/board/view/LineLinePopups.h"
#include "package/activity/board/view/MonopolyPopups.h"
#include "package/activity/board/view/WiseCounselPopups.h"

void registerActivityBoardFeature(ModuleDefine& modules) {
    auto board = modules.addController<ActivityBoardController>(ModuleID::ActivityBoard);
    addActivityPage(board, UI::ActivityWiseCounselView, {9001});
    board.addScreen(UI::ActivityWiseCounselTaskView);
    board.addScreen(UI::ActivityWiseCounselObstacleEnemyView);
    board.addScreen(UI::ActivityWiseCounselBoxPreviewView);
    board.addScreen(UI::ActivityWiseCounselBuyView);

    // The two screens after this page show one task of the square and one box with its line.
    addActivityPage(board, UI::ActivityLineLineTreasureView, {9002});
    board.addScreen(UI::ActivityLineLineDetailView);
    board.addScreen(UI::ActivityLineLineBoxDetailView);

    addActivityPage(board, UI::ActivityArtifactAdventMonopolyView, {9003});
    board.addScreen(UI::ActivityArtifactAdventMonopolySelectView);
    board.addScreen(UI::ActivityArtifactAdventMonopolyDefenseView);

    // The treasure hunt registers its page alone.
    addActivityPage(board, UI::ActivityTreasureHuntView, {9004});
}
