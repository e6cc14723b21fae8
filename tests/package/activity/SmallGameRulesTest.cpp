/*
 * Checks the rules of the small falling-things game directly on its model, without a page. Each
 * test adjusts one common set of rules, begins a game and advances it frame by frame, then reads
 * the figure, items, scenery and decorations. Elapsed time includes a countdown of three seconds,
 * so play time is always three less than the times given to playTo.
 */
#include "package/activity/games/model/SmallGame.h"
#include "support/TestGame.h"

namespace {

using testing::IsEmpty;
using testing::SizeIs;

// Steps of one frame keep movement and collisions as fine as in play. playTo allows half a frame
// of tolerance, so rounding in the summed time does not add a step.
constexpr double kFrame = 1.0 / 60;

/// Three things a second, which fall on the figure's lane.
SmallGameDefine fallingRules() {
    // Both ends of the drop range are 360, so everything falls on the lane where the figure
    // starts, and catching does not depend on chance.
    return {.mapScrollDir = SmallGameDir::Vertical,
            .mapScrollSpeed = 100,
            .optType = OPT_TYPE::DROP_COLLISION,
            .playerYOffset = 300,
            .playerMoveDis = 90,
            .playerLeftMinDis = 60,
            .collisionDis = 80,
            .targetDropFactor = 3,
            .targetDropCellTime = 1,
            .targetDropSpeed = 300,
            .targetDropRange1 = 360,
            .targetDropRange2 = 360,
            .gameMaxTime = 30,
            .targetList = {{.maxNum = 100}}};
}

/// Runs until that moment, countdown included.
void playTo(SmallGame& game, double time) {
    while (game.getElapsed() + kFrame / 2 < time) game.advance(kFrame);
}

TEST(SmallGameRules, ThePlayTimeFollowsACountdown) {
    TestGame services({.boot = Boot::Constructed});
    SmallGame game(1280);
    game.begin(fallingRules());
    // Halfway through the countdown the figure has risen half of its 300 units, while the clock
    // and the scenery stand still.
    playTo(game, 1.5);
    EXPECT_NEAR(game.getFigure().y, 150, 3) << "it comes in from below";
    EXPECT_EQ(game.getTimeLeft(), 30);
    EXPECT_EQ(game.getMap(), Vec2());
    playTo(game, 3.1);
    // Only 0.1 seconds have been played, yet the display is at 29, because a started second no
    // longer counts as left.
    EXPECT_EQ(game.getTimeLeft(), 29);
    // The end comes at 3 + 30 = 33 seconds, and these two checks enclose it.
    playTo(game, 32.9);
    EXPECT_FALSE(game.isOver());
    playTo(game, 33.1);
    EXPECT_TRUE(game.isOver());
}

TEST(SmallGameRules, EachSecondBringsItsShareUntilAKindIsUsedUp) {
    TestGame services({.boot = Boot::Constructed});
    SmallGame game(1280);
    SmallGameDefine rules = fallingRules();
    rules.optType = OPT_TYPE::DROP_CLICK;
    // Things this slow stay on screen for the whole test, and with clicking as the control none
    // are caught, so the number of items equals the number dropped.
    rules.targetDropSpeed = 1;
    rules.targetList = {{.maxNum = 5}, {.maxNum = 2, .percent = 100}};
    game.begin(rules);
    // After 1.1 seconds of play one share of three has fallen. The second kind, at 100 percent,
    // supplies its two, and the first kind fills the third place.
    playTo(game, 4.1);
    EXPECT_THAT(game.getItems(), SizeIs(3));
    EXPECT_EQ(game.getItems()[0].kind, 2);
    EXPECT_EQ(game.getItems()[2].kind, 1) << "there were only two of the other";
    playTo(game, 20);
    // All are used up by now: 5 + 2 = 7, and no more follow.
    EXPECT_THAT(game.getItems(), SizeIs(7));

    EXPECT_TRUE(game.take(4));
    EXPECT_FALSE(game.take(4)) << "only once";
    EXPECT_THAT(game.getItems(), SizeIs(6));
}

TEST(SmallGameRules, TheFigureCatchesWhatFallsOnItsLane) {
    TestGame services({.boot = Boot::Constructed});
    SmallGame game(1280);
    game.begin(fallingRules());
    int caught = 0;
    while (game.getElapsed() < 12) {
        game.advance(kFrame);
        // The caught list covers only the latest frame, so it has to be added up after each one.
        caught += static_cast<int>(game.getCaught().size());
    }
    EXPECT_GT(caught, 10);
    // Each step moves 90 units: 360, 450, 540, 630. The fourth would reach 720, past the margin,
    // and is ignored.
    game.step(1);
    game.step(1);
    EXPECT_EQ(game.getFigure().x, 540);
    game.step(1);
    game.step(1);
    EXPECT_EQ(game.getFigure().x, 630) << "not beyond its margin";
    // At 630 the figure is 270 away from the lane, far outside the collision distance of 80.
    playTo(game, 15);
    EXPECT_THAT(game.getCaught(), IsEmpty());

    const double map = game.getMap().y;
    // A new game resets neither the scenery nor the figure's place, so a restart shows no jump.
    game.begin(fallingRules());
    EXPECT_EQ(game.getMap().y, map) << "the scenery goes on from there, and so does the figure";
    EXPECT_EQ(game.getFigure().x, 630);
}

TEST(SmallGameRules, TheThirdKindSlowsEverythingDownForAWhile) {
    TestGame services({.boot = Boot::Constructed});
    SmallGame game(1280);
    SmallGameDefine rules = fallingRules();
    rules.speedStep = {{0, 30, 2}};
    // With none of the first two kinds, the single thing that falls is of the third.
    rules.targetList = {{.maxNum = 0}, {.maxNum = 0}, {.maxNum = 1}};
    game.begin(rules);
    while (game.getCaught().empty() && !game.isOver()) game.advance(kFrame);
    ASSERT_THAT(game.getCaught(), SizeIs(1));
    // Measures how far the scenery moves, and plays the game on while doing so, so the order of
    // the calls below matters. The map's y falls as it scrolls, hence start minus end.
    const auto wayOf = [&](double seconds) {
        const double from = game.getMap().y;
        playTo(game, game.getElapsed() + seconds);
        return from - game.getMap().y;
    };
    // While slowed, the scenery runs at half its base speed, 4 × 100 × 0.5 = 200, and the doubling
    // from speedStep does not apply.
    EXPECT_NEAR(wayOf(4), 4 * 100 * 0.5, 5);
    // These two seconds let the slowing run out; afterwards the doubled speed is back, 200 units
    // in one second.
    wayOf(2);
    EXPECT_NEAR(wayOf(1), 100 * 2, 5);
}

TEST(SmallGameRules, DecorationsComeBackWhereTheSceneryDoes) {
    TestGame services({.boot = Boot::Constructed});
    for (const SmallGameDir direction : {SmallGameDir::Vertical, SmallGameDir::Horizontal}) {
        SmallGame game(1280);
        SmallGameDefine rules = fallingRules();
        rules.mapScrollDir = direction;
        rules.mapScrollSpeed = 200;
        rules.effectList = {{.num = 2, .x = 100, .y = 100, .disStep = 100}};
        game.begin(rules);
        ASSERT_THAT(game.getDecorations(), SizeIs(2));
        // Of the 29 seconds 26 are play, which at 200 a second moves the scenery about 5200 units,
        // several times the height of 1280, so decorations have to come round repeatedly.
        for (int frame = 0; frame < 29 * 60; ++frame) {
            game.advance(kFrame);
            for (const Vec2& decoration : game.getDecorations()) {
                // A decoration's position is relative to the scenery, so the map's offset is added
                // to get its place on screen. It may leave the edge by a little over 100 units
                // before it must return.
                const Vec2 place = decoration + game.getMap();
                ASSERT_GT(direction == SmallGameDir::Vertical ? place.y : place.x, -110);
            }
        }
    }
}

}  // namespace
