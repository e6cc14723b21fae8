/*
 * Checks the scrolling city: how its layers move, which buildings show or are locked, where a
 * building comes to stand, and what its music does when another screen takes over. The tests
 * scroll or drag the city, push unlock lists or call the controller, and then read positions and
 * visibility from the widgets. Two of them run on a phone and a tablet, since the places depend on
 * the size of the screen.
 */
#include "package/bag/BagController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/mainUI/view/MainUITopRightView.h"
#include "package/maincity/MainCityController.h"
#include "package/maincity/MainCityEvents.h"
#include "package/maincity/MainCityScreens.h"
#include "package/maincity/view/CityBuildings.h"
#include "package/maincity/view/MainCityView.h"
#include "platform/qx/WidgetManager.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

void scrollTo(TestGame& game, double x) {
    // Two frames pass so that the layers have followed before a caller reads their places.
    game.find<ScrollView>("lv_city")->scrollTo({x, 0});
    game.frames(2);
}

SCENARIO(MainCityView) {
    game.advance(4);
}
SCENARIO(MainCityView, .variant = "west") {
    scrollTo(game, 0);
}
SCENARIO(MainCityView, .variant = "east") {
    scrollTo(game, 980);
}

TEST(MainCity, TheLayersMoveAtTheirOwnSpeeds) {
    TestGame game;
    const auto xOf = [&](std::string_view layer) { return game.find(layer)->getPositionX(); };
    scrollTo(game, 0);
    // Over a scroll of 980 this layer moves by 49, from -49 to 0, a twentieth of the distance.
    EXPECT_EQ(xOf("wt_back_hill"), -49);
    EXPECT_EQ(xOf("img_righthouse"), 1522.5);
    scrollTo(game, 980);
    EXPECT_EQ(xOf("wt_back_hill"), 0);
    EXPECT_EQ(xOf("wt_front"), -98);
    EXPECT_EQ(xOf("img_sky"), -931);
}

TEST(MainCity, BuildingsFollowTheirFeatures) {
    TestGame game({.boot = Boot::NewPlayer});
    for (const auto hidden : {"btn_lottery", "btn_swornHall", "btn_crossboss"}) EXPECT_FALSE(game.isVisible(hidden));
    // A locked building is either hidden or stays grey and explains itself when tapped. The push
    // below has to undo both.
    EXPECT_TRUE(game.find("btn_mix")->isGray());
    tapAndSettle(game, "btn_mix");
    EXPECT_TRUE(game.shows("Unlocks at Lv.16"));

    game.push(SC_UPDATE_MODULE_LIST{{{.id = Func_ID_HeroFuse, .state = 1}, {.id = Func_ID_SwronHall, .state = 1}}});
    EXPECT_FALSE(game.find("btn_mix")->isGray());
    EXPECT_TRUE(game.isVisible("btn_swornHall"));
}

TEST(MainCity, TheLotteryHallAppearsWithTheUnlockListAndNotOnALevelUp) {
    TestGame game({.boot = Boot::NewPlayer});
    setPlayer(game, AttributeDefine::KING_LEVEL, 100);
    // Hiding and showing gives the city an occasion to look at its features again, and even then
    // level 100 must not bring the hall.
    MainCityController::get().hideMainCity();
    MainCityController::get().showMainCity();
    EXPECT_FALSE(game.isVisible("btn_lottery"));
    game.push(SC_UPDATE_MODULE_LIST{{{.id = Func_ID_Lottery, .state = 1}}});
    EXPECT_TRUE(game.isVisible("btn_lottery"));
}

TEST(MainCity, ThePointerIsToldWhereABuildingComesToStand) {
    for (const Size screen : {kPhone, kTablet}) {
        TestGame game({.screen = screen});
        // Taken before the drag. The position tells where the building will stand after it, not
        // where it stands now.
        const MainUITarget target = MainCityController::get().getMainCityUI()->getKuafuBtn();
        game.drag({100, 500}, {600, 500});
        game.advance(1);
        EXPECT_NEAR(target.widget->getScreenRect().center().x, target.position.x, 1);
        // The second drag carries the building more than 100 past that point, so it does not
        // simply stop there and the match above is no accident.
        game.drag({100, 500}, {600, 500});
        EXPECT_GT(target.widget->getScreenRect().center().x, target.position.x + 100);
    }
}

TEST(MainCity, NoIconCoversTheNameOfACentredBuilding) {
    for (const Size screen : {kPhone, kTablet}) {
        TestGame game({.screen = screen});
        // Folds the icons of the events, of which there may be any number.
        game.tap(Game().UI.getOpenUI(UI::MainUITopRightView)->getRoot()->find("btn_show"));
        for (const Ref<Widget>& building : game.find("lv_city")->collectTree()) {
            if (building->getType() != "Button" || !building->isVisible()) continue;
            // Each building is centred before the test, because what covers it depends on how far
            // the city is scrolled.
            MainCityController::get().getMainCityUI()->setBtnToCenter(building);
            game.settle();
            const Rect box = building->getScreenRect();
            // Probes a tenth of the height in from the edge: a box at y 500 that is 80 high is
            // tested at 508. The building itself must be the topmost widget there.
            const Ref<Widget> top = WidgetManager::get().hitTest({box.center().x, box.y + box.height / 10});
            EXPECT_EQ(top, building) << (top ? top->getName() : "nothing") << " over " << building->getName()
                                     << " at width " << screen.width;
        }
    }
}

TEST(MainCity, TheMusicGoesOnUnderAScreenWithoutItsOwn) {
    TestGame game;
    const auto plays = [] { return AudioPlayerManager::get().getHistory().size(); };
    const std::size_t before = plays();
    MainCityController::get().hideMainCity();
    MainCityController::get().checkBackgroundMusic();
    EXPECT_EQ(plays(), before);
    MainCityController::get().showMainCity();
    fireGlobalEvent(Event::MUSIC_CHANGE);
    // One new start, that of the city's music. Two would mean that the ambience had been begun
    // again as well.
    EXPECT_EQ(plays(), before + 1) << "the ambience goes on";
}

}  // namespace
