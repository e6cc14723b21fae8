#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Holdings.h"
#include "package/formation/FormationScreens.h"
#include "package/guide/GuideScreens.h"
#include "package/rank/RankProtocol.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;
using enum ITEM_AWARD_STATE;

constexpr int kYearBeast = 536, kGodHeroes = 557, kBlackDragon = 588, kAgainstHuns = 613, kFireDragon = 645;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.settle();
}

void openMatching(TestGame& game) {
    openPage(game, kBlackDragon);
    tapAndSettle(game, "btn_fight");
}

}  // namespace

SCENARIO(ActivityBlackDragonTrialChallengeView, .season = Season::Games) {
    openPage(game, kBlackDragon);
}
SCENARIO(ActivityBlackDragonTrialChallengeView, .variant = "targets", .season = Season::Games) {
    openPage(game, kBlackDragon);
    game.tap("sc_tab2");
}
SCENARIO(ActivityBlackDragonTrialChallengeView, .variant = "fire", .season = Season::Games) {
    openPage(game, kFireDragon);
    game.advance(1);
    Game().UI.closeUI(UI::GuideTalkView);
}
SCENARIO(ActivityBlackDragonTrialChallengeView, .variant = "wolong", .season = Season::Games) {
    openPage(game, 660);
    game.advance(1);
    Game().UI.closeUI(UI::GuideTalkView);
}
SCENARIO(ActivityBlackDragonTrialMatchingView, .season = Season::Games) {
    openMatching(game);
}
SCENARIO(ActivityBlackDragonTrialMatchingView, .variant = "partner", .season = Season::Games) {
    openMatching(game);
    game.tap("btn_matching");
    game.advance(3);
}
SCENARIO(ActivityGodHeroesView, .season = Season::Summer) {
    openPage(game, kGodHeroes);
}
SCENARIO(ActivityGodHeroesView, .variant = "captive", .season = Season::Summer) {
    openPage(game, 573);
}
SCENARIO(ActivityGodHeroesView, .variant = "conqueror", .season = Season::Autumn) {
    openPage(game, 561);
}
SCENARIO(ActivityGodHeroesView, .variant = "huns", .season = Season::Autumn) {
    openPage(game, kAgainstHuns);
}
SCENARIO(ActivityGodHeroesRankAwardView, .season = Season::Summer) {
    openPage(game, kGodHeroes);
    game.tap("btn_reward");
}
SCENARIO(ActivityYearBeastView, .season = Season::Spring) {
    openPage(game, kYearBeast);
}
SCENARIO(ActivityYearBeastView, .variant = "ranking", .season = Season::Spring) {
    openPage(game, kYearBeast);
    game.tap("sc_tab2");
}
SCENARIO(ActivityYearBeastView, .variant = "awards", .season = Season::Spring) {
    openPage(game, kYearBeast);
    game.tap("sc_tab3");
}
SCENARIO(ActivityYearBeastRewardView, .season = Season::Spring) {
    openPage(game, kYearBeast);
    game.tap("btn_reward");
}
