/*
 * Walks a figure over a bare stage and checks its timing, its facing and its callbacks. The tests
 * step the game's clock by hand, so what has been reported after a given time is exact.
 */
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/excursion/view/ExcursionPlayerSo.h"
#include "package/global/KingData.h"
#include "package/ornament/OrnamentTables.h"
#include "platform/qx/WidgetManager.h"
#include "support/Steps.h"

namespace {

struct WalkingFigureTest : testing::Test {
    Ref<ExcursionPlayerSo> makeFigure(Vec2 at) {
        const auto figure = make<ExcursionPlayerSo>(WalkingFigure::createPlayerUnit(at));
        figure->createRoInUI(stage, 7);
        figure->show();
        return figure;
    }

    TestGame game;
    // Must stay below game, because members are made in this order and the root widget is needed
    // here.
    Ref<Widget> stage = WidgetManager::get().getRootWidget()->createChild("stage");
};

}  // namespace

TEST_F(WalkingFigureTest, WalksEachStepInTheSameTimeAndFacesItsWay) {
    const auto figure = makeFigure({100, 100});
    std::vector<std::string> log;
    // The first point is where the figure stands, so it is passed over and the log begins with
    // point 1. The two steps are about 85 and 340 long, yet each fits into 0.55 s.
    figure->move({{100, 100}, {40, 160}, {40, 500}},
                 {.onStep = detached([&](int point) { log.push_back(fmt::format("point {}", point)); }),
                  .onDone = detached([&] { log.push_back(figure->isMoving() ? "done, moving" : "done"); })});
    EXPECT_LT(figure->getNode()->getScaleX(), 0);
    game.advance(0.55);
    EXPECT_GT(figure->getNode()->getScaleX(), 0);
    EXPECT_EQ(log, std::vector<std::string>{"point 1"});
    game.advance(0.55);
    // onDone runs while the figure still counts as moving; the walk ends just after it.
    EXPECT_EQ(log, (std::vector<std::string>{"point 1", "point 2", "done, moving"}));
    EXPECT_FALSE(figure->isMoving());
    EXPECT_EQ(figure->getNodePosition(), Vec2(40, 500));
    EXPECT_EQ(figure->getNode()->getZOrder(), 7);
    figure->destroyRo();
}

TEST_F(WalkingFigureTest, ANewWalkTakesThePlaceOfTheLast) {
    const auto figure = makeFigure({0, 0});
    int done = 0;
    figure->move({{0, 0}}, {.onDone = detached([&] { ++done; })});
    EXPECT_FALSE(figure->isMoving());
    figure->move({{50, 0}, {100, 0}}, {.onDone = detached([&] { ++done; })});
    game.advance(0.3);
    figure->move({{50, 50}}, {.secondsPerStep = 0.2, .onDone = detached([&] {
                                                         done += 10;
                                                         figure->move({{0, 50}});
                                                     })});
    game.advance(0.3);
    // Exactly 10 shows that neither the walk to the spot where he stood nor the replaced one
    // called its onDone, as each would have added 1.
    EXPECT_EQ(done, 10);
    // The walk begun inside onDone must outlive the end of the one before.
    EXPECT_TRUE(figure->isMoving());
    figure->destroyRo();
    // Time runs on after the figure is destroyed in mid-walk, so a step left behind would show
    // itself here.
    game.advance(1);
}

TEST_F(WalkingFigureTest, ThePlayerLooksLikeHisAvatar) {
    EXPECT_EQ(WalkingFigure::createPlayerUnit()->getTid(),
              ConfigManager::getHeadImageCfg(KingData::get().getAvatar())->hero.value);
    // No head image has this number, so there is no hero to build a unit from.
    setPlayer(game, AttributeDefine::KING_AVATER, 999999);
    EXPECT_FALSE(WalkingFigure::createPlayerUnit());
}
