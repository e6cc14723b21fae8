#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/excursion/ExcursionEvents.h"
#include "package/excursion/ExcursionFixture.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/onhook/OnHookFixture.h"
#include "platform/qx/List.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "support/EventLog.h"

using namespace ExcursionDefine;
using namespace excursion_test;

namespace {

const ExcursionModel& model() {
    return ExcursionController::get().getModel();
}

/// From the enemy's dialog to the map again.
void fight(TestGame& game, bool choosesHeroes) {
    tapAndSettle(game, "btn_fight");
    // Heroes are picked only for a first fight; a later one goes ahead with the teams as they are.
    for (int hero = 0; choosesHeroes && hero < 5; ++hero) {
        game.tap(game.find<List>("pgv_hero")->getItem(hero)->find("wt_heroInfo"));
        game.settle();
    }
    tapAndSettle(game, "btn_battle");
    BattleController::get().skipBattle(BATTLE_TYPE::Excursion);
    game.settle();
    game.isVisible("btn_sure") ? game.tap("btn_sure") : game.tapAt({360, 1000});
    game.settle();
}

void takeBox(TestGame& game, ExcursionGrid grid) {
    tapObject(game, grid);
    EXPECT_TRUE(game.shows("Tap to continue")) << "what it holds";
    game.tapAt({360, 1200});
    game.settle();
}

}  // namespace

TEST(Excursion, ACityIsBesiegedFromTheCampaignScreen) {
    TestGame game;
    openStageScreen(game);
    EXPECT_TRUE(hasRedDot(game.find("btn_excursion")));
    tapAndSettle(game, "btn_excursion");
    tapAndSettle(game, "wt_city", 0);
    EXPECT_TRUE(game.shows("Clear stage 360"));
    tapAndSettle(game, "wt_city", 1);
    tapAndSettle(game, "btn_start");
    ASSERT_TRUE(game.isOpen(UI::ExcursionSceneView));
    EXPECT_FALSE(game.isOpen(UI::ExcursionView));

    // The guides talk in turn, and are not heard again.
    game.advance(1);
    // Two guides speak four lines between them, and each guide is reported once, not each line,
    // hence the two messages below.
    for (int line = 0; line < 4; ++line) {
        EXPECT_TRUE(game.isOpen(UI::ExcursionDialogView)) << line;
        game.tapAt({360, 300});
        game.settle();
    }
    EXPECT_FALSE(game.isOpen(UI::ExcursionDialogView));
    EXPECT_EQ(game.sent<CS_EXCURSION_GUIDE>().size(), 2u);

    tapObject(game, {3, 7});
    // A cell's id is its column times 10000 plus its row plus 1, so {3, 7} is 30008. The player
    // stops beside the box, at {2, 7} or 20008, while the box's own cell is the one operated. The
    // first 15 characters end with that id, and the rest of the message is not compared.
    EXPECT_EQ(game.lastSent<CS_EXCURSION_SYNC_PLAYER_GRID>().substr(0, 15), R"({"gridId":20008)");
    EXPECT_EQ(game.lastSent<CS_EXCURSION_GRID_OPERATE>(), R"({"gridId":30008,"keys":[],"values":[]})");
    game.tapAt({360, 1200});
    game.settle();
    tapObject(game, {3, 5});
    tapAndSettle(game, "btn_fight");
    game.tap(game.find<List>("pgv_hero")->getItem(0)->find("wt_heroInfo"));
    game.settle();
    tapAndSettle(game, "btn_battle");

    // During the fight the map lies just beneath it.
    const auto orderOf = [](UIName screen) { return Game().UI.getOpenUI(screen)->getOrder(); };
    EXPECT_EQ(orderOf(UI::BattleScene) - orderOf(UI::ExcursionSceneView), 1);
    BattleController::get().closeBattleScene();
    EXPECT_GT(orderOf(UI::ExcursionSceneView), UI_ORDER_DIALOG);
}

TEST(Excursion, ASiegeGoesFromFightToFight) {
    TestGame game;
    besiege(game);
    tapObject(game, {3, 5});
    fight(game, true);
    // The same cell is tapped twice: first it holds the enemy, and after the victory the trophy,
    // which goes once it has been chosen.
    tapObject(game, {3, 5});
    EXPECT_EQ(game.text("lab_title"), "Choose a Trophy");
    tapAndSettle(game, "btn_choose");
    EXPECT_FALSE(game.isVisible("imgObject30006"));

    tapObject(game, {4, 9});
    tapAndSettle(game, "btn_choose");
    tapAndSettle(game, "btn_hero");
    EXPECT_EQ(game.findAll("lab_hired").size(), 1u);
    tapAndSettle(game, "btn_close");

    tapObject(game, {6, 7});
    fight(game, false);
    takeBox(game, {9, 9});
    EXPECT_EQ(game.sent<CS_EXCURSION_GRID_OPERATE>().size(), 3u);

    // No way leads to the island but that of the portal.
    game.clearSent();
    // The two refusals differ: this cell merely cannot be reached, while the next one cannot be
    // entered at all. Neither tap may report a move to the server.
    tapCell(game, {9, 1});
    EXPECT_TRUE(game.shows("No way leads there"));
    tapCell(game, {7, 2});
    EXPECT_TRUE(game.shows("There is no passing here"));
    EXPECT_TRUE(game.sent<CS_EXCURSION_SYNC_PLAYER_GRID>().empty());
    tapObject(game, {1, 12});
    game.advance(1);
    EXPECT_EQ(model().getPlayerGridId(), (ExcursionGrid{9, 3}).getId());
    takeBox(game, {9, 2});

    // Leaving and continuing must bring back the same section of the map, with the figure on the
    // cell the model knows.
    const Vec2 place = game.find("wt_map")->getPosition();
    tapAndSettle(game, "btn_back");
    tapAndSettle(game, "wt_city", 1);
    tapAndSettle(game, "btn_continue");
    EXPECT_EQ(game.find("wt_map")->getPosition(), place);
    EXPECT_EQ(map()->getTerrain().convertPixelToTile(map()->getPlayer()->getNodePosition()).getId(),
              model().getPlayerGridId());
}

TEST(Excursion, BuildingsHealAndOpenWays) {
    TestGame game;
    besiege(game);
    // Beside the figure there is nothing to walk, and so nothing to report.
    tapCell(game, {1, 8});
    game.clearSent();
    tapObject(game, {1, 9});
    EXPECT_TRUE(game.sent<CS_EXCURSION_SYNC_PLAYER_GRID>().empty());
    EXPECT_EQ(game.text("lab_name"), "Field Hospital");
    tapAndSettle(game, "btn_use");
    EXPECT_FALSE(game.isVisible(fmt::format("imgObject{}", ExcursionGrid{1, 9}.getId())));

    // A footprint is stepped on, and tells of the enemies once it has flown to their mark.
    tapObject(game, {2, 5});
    EXPECT_EQ(model().getPlayerGridId(), (ExcursionGrid{2, 5}).getId());
    EXPECT_FALSE(game.isVisible("lab_attr1"));
    game.advance(1.5);
    EXPECT_EQ(game.text("lab_attr1"), "Attack -10%");
    EXPECT_FALSE(game.isVisible("lab_attr2"));

    // A stratagem opens a portal where the player began.
    tapObject(game, {1, 4});
    tapAndSettle(game, "btn_use");
    tapObject(game, {1, 4});
    EXPECT_EQ(game.text("btn_use"), "Used");
    EXPECT_FALSE(game.find("btn_use")->isEnabled());
    tapAndSettle(game, "btn_close");
    // A tap on the ground beneath the portal is refused; only a tap on the portal itself leads
    // through.
    tapCell(game, {1, 7});
    EXPECT_TRUE(game.shows("There is no passing here"));
    tapObject(game, {1, 7});
    game.advance(1);
    EXPECT_EQ(model().getPlayerGridId(), (ExcursionGrid{8, 2}).getId());
}

TEST(Excursion, TheFallenReturnAtAnAltar) {
    TestGame game;
    // Makes the player's side lose, so the five heroes chosen below fall.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    besiege(game);
    tapObject(game, {3, 5});
    fight(game, true);
    ASSERT_TRUE(game.isOpen(UI::ExcursionSceneView));
    const auto countFallen = [&] {
        tapAndSettle(game, "btn_hero");
        const auto fallen = game.findAll("lab_dead").size();
        tapAndSettle(game, "btn_close");
        return fallen;
    };
    EXPECT_EQ(countFallen(), 5u);

    // The enemy has suffered, too, and the next fight may be skipped only once one was won.
    tapObject(game, {3, 5});
    // The damage done in the lost fight is kept, so the enemy's bar is no longer full.
    EXPECT_LT(game.find<ProgressBar>("pb_hp")->getValue(), game.find<ProgressBar>("pb_hp")->getMaxValue());
    EXPECT_FALSE(game.isVisible("cb_skip"));
    tapAndSettle(game, "btn_close");
    tapObject(game, {3, 10});
    tapAndSettle(game, "btn_use");
    EXPECT_EQ(countFallen(), 0u);
}

TEST(Excursion, OneSiegeIsLeftForAnother) {
    TestGame game;
    besiege(game);
    tapAndSettle(game, "btn_menu");
    tapAndSettle(game, "btn_continue");
    EXPECT_TRUE(game.isOpen(UI::ExcursionSceneView));

    game.clearSent();
    ExcursionController::get().openSiegeView(1);
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_continue"));
    // City 2 is still under siege, so the tap only asks first. The empty text shows that nothing
    // was sent, and the request goes out with the confirmation.
    game.tap("btn_start");
    EXPECT_EQ(game.lastSent<CS_EXCURSION_SIEGE>(), "");
    EXPECT_TRUE(game.shows("march on Luoyang?"));
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_EXCURSION_SIEGE>(), R"({"floor":1,"mode":1})");
    EXPECT_EQ(map()->getFloor(), 1);

    tapAndSettle(game, "btn_menu");
    // Here the same button name ends the siege instead of starting one. Floor 0 afterwards means
    // that no city is under siege.
    tapAndSettle(game, "btn_start");
    EXPECT_FALSE(game.isOpen(UI::ExcursionSceneView));
    EXPECT_TRUE(game.shows("The siege has ended"));
    EXPECT_EQ(model().getDoingFloor(), 0);
}

TEST(Excursion, GoesOnAfterALostLink) {
    TestGame game;
    ExcursionController::get().openView();
    game.settle();
    tapAndSettle(game, "wt_city", 1);
    game.server().cutLinks();
    // This tap falls into the lost link. The city is therefore chosen and started a second time
    // once the link is back.
    game.tap("btn_start");
    game.advance(10);
    tapAndSettle(game, "wt_city", 1);
    tapAndSettle(game, "btn_start");
    ASSERT_TRUE(game.isOpen(UI::ExcursionSceneView));
    game.push(SC_EXCURSION_GUIDE_INFO{});

    game.server().cutLinks();
    game.advance(10);
    // The guides may speak again after the link returns, so their lines are tapped away as long as
    // a dialog is open. The limit of 9 keeps a dialog that never closes from hanging the test.
    for (int line = 0; game.isOpen(UI::ExcursionDialogView) && line < 9; ++line) {
        game.tapAt({360, 300});
        game.settle();
    }
    takeBox(game, {3, 7});
    tapAndSettle(game, "btn_back");
    tapAndSettle(game, "wt_city", 1);
    tapAndSettle(game, "btn_continue");
    EXPECT_FALSE(game.isVisible(fmt::format("imgObject{}", ExcursionGrid{3, 7}.getId())));
}

TEST(Excursion, TheRedDotGoesWithTheFirstLook) {
    TestGame game;
    EXPECT_TRUE(model().hasExcursionRedPt());
    EventLog events(Event::EXCURSION_RED_PT_UPDATE);
    ExcursionController::get().openView();
    // The dot goes with the opening itself, before anything settles, and is announced by exactly
    // one event.
    EXPECT_FALSE(model().hasExcursionRedPt());
    EXPECT_EQ(events.take().size(), 1u);
    game.settle();

    // A city that is not listed keeps what it has; a full one is taken.
    game.push(SC_EXCURSION_FLOOR_PROGRESS_INFO{{{{2, 4, 4}}}, 0});
    EXPECT_EQ(textsOf(game, "lab_boxes"), (std::vector<std::string>{"100%"}));
    EXPECT_EQ(textsOf(game, "img_occupied"), (std::vector<std::string>{"Taken"}));
    game.push(SC_EXCURSION_FLOOR_PROGRESS_INFO{{{{2, 2, 3}}}, 2});
    // Two of three boxes are 66.7 percent, and the label cuts this down to 66. The trailing 2 of
    // the packet names the city under siege.
    EXPECT_EQ(textsOf(game, "lab_boxes"), (std::vector<std::string>{"66%"}));
    EXPECT_EQ(textsOf(game, "img_fighting"), (std::vector<std::string>{"Besieging"}));
    game.clearSent();
    tapAndSettle(game, "wt_city", 2);
    EXPECT_TRUE(game.shows("More will come"));
}
