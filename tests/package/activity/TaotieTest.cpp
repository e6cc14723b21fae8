#include "package/activity/ActivityController.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/formation/FormationProtocol.h"
#include "package/formation/FormationScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;

constexpr int kTaotie = 622;

void openMap(TestGame& game) {
    ActivityController::get().openActivityViewById(kTaotie);
    game.settle();
}

void openFirstMine(TestGame& game) {
    openMap(game);
    tapAndSettle(game, "wt_mine1.img_mine");
}

}  // namespace

SCENARIO(ActivityTaotieComeMainView, .season = Season::Games) {
    openMap(game);
}
SCENARIO(ActivityTaotieComeMainView, .variant = "mine", .season = Season::Games) {
    openFirstMine(game);
}
SCENARIO(ActivityTaotieComeMainView, .variant = "raid", .season = Season::Games) {
    openMap(game);
    runCommand(game, "taotie raid 1");
    tapAndSettle(game, "wt_mine1.img_mine");
    game.advance(6);
}
SCENARIO(ActivityTaotieComeMineView, .season = Season::Games) {
    openFirstMine(game);
    game.tap("btn_details");
}
SCENARIO(ActivityTaotieComeSelectHeroView, .season = Season::Games) {
    openMap(game);
    game.tap("wt_mine2.img_mine");
}
SCENARIO(ActivityTaotieComeReportView, .season = Season::Games) {
    openMap(game);
    runCommand(game, "taotie raid 1");
    runCommand(game, "taotie calm");
    ActivityBossController::get().openTaotieReportView(kTaotie, 1);
}
SCENARIO(ActivityTaotieComeDailyRankView, .season = Season::Games) {
    openMap(game);
    game.tap("btn_rank");
}
SCENARIO(ActivityTaotieComeDailyRankView, .variant = "awards", .season = Season::Games) {
    openMap(game);
    tapAndSettle(game, "btn_rank");
    game.tap("sc_tab2");
}
SCENARIO(ActivityTaotieComeHurtAwardView, .season = Season::Games) {
    openMap(game);
    ActivityBossController::get().openTaotieHurtAwardView(kTaotie, 154'300'000);
}
SCENARIO(ActivityTaotiePreviewView, .season = Season::Games) {
    openMap(game);
    game.tap("btn_preview");
}
