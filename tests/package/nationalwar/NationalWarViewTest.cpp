#include "core/utils/ServerClock.h"
#include "package/crosswar/CrosswarScreens.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "package/nationalwar/NationalWarSteps.h"
#include "standin/Deployment.h"

using namespace NationalWarSteps;
using testing::HasSubstr;

SCENARIO(NationalWarView, .season = Season::Contests) {
    NationalWarController::get().setGuideFinish();
    NationalWarController::get().setFirstOpenState();
    NationalWarController::get().openNationalWarView();
}

namespace {

// The main view keeps its cities under wt_city, named by id, apart from the points of the map
// window under wt_points. The id must belong to the season on show.
Ref<Widget> cityOn(const TestGame& game, int cityId) {
    return game.find("wt_city")->getChild(std::to_string(cityId));
}

std::string flagOf(const TestGame& game, int cityId) {
    return cityOn(game, cityId)->find("img_flag")->getPicture();
}

}  // namespace

TEST(NationalWarView, TakesTheMenusPlaceAndGivesItBack) {
    TestGame game(kContests);
    Game().UI.openUI(UI::CrosswarView);
    game.settle();
    openMap(game);
    EXPECT_FALSE(game.isOpen(UI::CrosswarView));
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(game.isOpen(UI::NationalWarView));
    EXPECT_TRUE(game.isOpen(UI::CrosswarView));
}

TEST(NationalWarView, MarksOwnersBattlesAndEvents) {
    TestGame game(kContests);
    openMap(game);
    // Finds the mark anew at each call, so it can be used both before and after a push.
    const auto shows = [&](int cityId, std::string_view mark) { return cityOn(game, cityId)->find(mark)->isVisible(); };
    EXPECT_EQ(flagOf(game, Zitong), "national_flag1.png");
    EXPECT_EQ(flagOf(game, Luoyang), "national_flag0.png");
    EXPECT_EQ(game.text(cityOn(game, Tianshui)->find("lab_name")), "S2");
    EXPECT_TRUE(shows(Wancheng, "img_attack"));
    EXPECT_FALSE(shows(Xuchang, "img_attack"));
    EXPECT_TRUE(shows(Jinyang, "img_besieg"));
    EXPECT_TRUE(shows(YongAn, "img_full"));
    EXPECT_TRUE(shows(Xiangyang, "img_me"));
    EXPECT_TRUE(shows(Wancheng, "img_firetime"));

    // A conquered city has its new flag at once, and its battle is over.
    game.push(SC_NATIONAL_UPDATE_CITY_LIST{{{.id = Wancheng, .server_id = standin::kServerId}}});
    EXPECT_EQ(flagOf(game, Wancheng), "national_flag1.png");
    EXPECT_FALSE(shows(Wancheng, "img_firetime"));
    EXPECT_FALSE(shows(Wancheng, "img_attack"));

    // The market in Puyang closes first; the button then leads to the other, and goes with it.
    EXPECT_TRUE(game.isVisible("btn_randomShop"));
    // Both ends are set 3 seconds ahead, and the 6 seconds that follow outlast the two of them.
    // The button goes when neither market is left.
    game.push(SC_NATIONAL_WAR_EVENT{Puyang, 3, serverTime() + 3});
    game.push(SC_NATIONAL_WAR_EVENT{Zitong, 3, serverTime() + 3});
    game.advance(6);
    EXPECT_FALSE(game.isVisible("btn_randomShop"));
}

TEST(NationalWarView, WithAllAttacksLeftNoneIsAwaited) {
    TestGame game(kContests);
    openMap(game);
    // The attacks come first, 10 left with 0 as the next time, which hides their countdown. The
    // transfers have 3 left and the next in 60 seconds, and 1.1 seconds later the text must have
    // ticked down to 59.
    game.push(SC_NATIONAL_WAR_ST{10, 0, 3, serverTime() + 60});
    game.advance(1.1);
    EXPECT_FALSE(game.isVisible("wt_attack.rlab_time"));
    EXPECT_EQ(game.text("wt_transfer.rlab_time"), "Next in 00:00:59");
}

TEST(NationalWarView, ANewSeasonHasAMapOfItsOwn) {
    TestGame game(kContests);
    // The table has to be replaced before the view opens. Season 1 is empty here and season 2 has
    // two cities, so the number of city pictures tells which season was drawn.
    game.setTable("national_war_config", R"({"1": {}, "2": {"city_list": [{"name": "Wu"}, {"name": "Yue"}]}})");
    openMap(game);
    EXPECT_TRUE(game.findAll("img_city").empty());
    SC_NATIONAL_WAR_STAGE stage{.cities = {{.id = 1}, {.id = 2}}, .season = 2};
    game.push(stage);
    game.settle();
    EXPECT_EQ(game.findAll("img_city").size(), 2U);
    // Season 0 has no entry in the table. The stage still names two cities, yet the view must come
    // out empty and not fail.
    stage.season = 0;
    game.push(stage);
    game.settle();
    EXPECT_TRUE(game.findAll("img_city").empty());
}

TEST(NationalWarView, EveryCityCanBeReached) {
    for (const Size screen : {kPhone, kTallPhone, kTablet}) {
        // A fresh game for each screen size, as the size is fixed when the game starts. Going to a
        // city scrolls the map, and places near the edge are where a small or tall screen could
        // fall short.
        TestGame game({.screen = screen, .season = Season::Contests});
        openMap(game);
        for (const auto& [cityId, city] : war().getCities()) {
            fireGlobalEvent(Event::NationalWar_GoToCity, cityId);
            game.frames(2);
            EXPECT_TRUE(TestGame::reach(cityOn(game, cityId)->find("img_city"))) << war().getCityCfg(cityId).name;
        }
    }
}

TEST(NationalWarView, RefusesWhatTheStageDoesNotAllow) {
    TestGame game(kContests);
    openMap(game);
    run(game, Prepare);
    for (const auto* button : {"btn_map", "btn_rank", "btn_flagTask", "wt_topRight.btn_chat"}) {
        tapAndSettle(game, button);
        EXPECT_TRUE(game.shows("The war has not begun yet")) << button;
        // The 3 seconds part one button's notice from the next, since the expected text is the
        // same for the four of them.
        game.advance(3);
    }
    // Before the war begins the player stands in no city, so the mark at Xiangyang that other
    // tests rely on is missing.
    EXPECT_FALSE(cityOn(game, Xiangyang)->find("img_me")->isVisible());
    run(game, End);
    tapAndSettle(game, "btn_flagTask");
    EXPECT_TRUE(game.shows("The war has ended"));

    // A new war has its introduction.
    run(game, Open);
    // The close tap is meant for the introduction. With that gone, btn_reward on the view can be
    // tapped, and one request uses up the day's right to it.
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(game.isOpen(UI::NationalWarStartView));
    tapAndSettle(game, "btn_reward");
    EXPECT_EQ(game.sent<CS_NATIONAL_REWARD>().size(), 1U);
    EXPECT_FALSE(war().getCanReward());
}

TEST(NationalWarView, ASuspendedWarOpensNothing) {
    TestGame game(kContests);
    // Suspended before anything is opened, so both ways in, the war itself and its shop, meet the
    // refusal at the controller.
    run(game, Suspend);
    NationalWarController::get().openNationalWarView();
    NationalWarController::get().openNationalShop();
    game.settle();
    EXPECT_TRUE(game.shows("The war is suspended"));
    EXPECT_FALSE(game.isOpen(UI::NationalWarView));
}
