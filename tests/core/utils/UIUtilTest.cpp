/*
 * Drives UIUtil on a 200 by 100 widget in the running scene and reads back what it did to the
 * widget or its children. The badges are found again by the names that UIUtil gives them, and time
 * passes just when a test calls Director's update, so a tween can be stopped at an exact fraction.
 */
#include "core/utils/ScreenAdapter.h"
#include "core/utils/UIUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/qx/Label.h"
#include "platform/qx/StarBar.h"
#include "support/SourceRoot.h"

namespace {

struct UIUtilTest : testing::Test {
    UIUtilTest() {
        context.emplace<FileUtils>(sourceRoot() / "content", testing::TempDir());
        context.emplace<Director>();
        widget = make<Widget>();
        widget->setSize(200, 100);
        Director::get().getRunningScene()->addChild(widget);
    }

    Context context;
    Ref<Widget> widget;
};

}  // namespace

TEST_F(UIUtilTest, ARedDotIsPlacedOnceInScreenUnits) {
    ScreenAdapter::get().setUIScale(2);
    UIUtil::setRedDocVisible(widget, false);
    EXPECT_TRUE(widget->getChildren().empty());
    // The offset is divided by the UI scale of 2, so the dot's right edge is at 200 + 10 / 2 and
    // its top at 100 + 20 / 2.
    UIUtil::setRedDocVisible(widget, true, {.offset = {10, 20}});
    UIUtil::setRedDocVisible(widget, false);
    // A dot that exists is shown again where it was: atLeft and the missing offset change nothing.
    UIUtil::setRedDocVisible(widget, true, {.atLeft = true});
    const auto dot = widget->find("setRedDocVisible");
    EXPECT_TRUE(dot->isVisible());
    EXPECT_EQ(Vec2(dot->getBoundingBox().right(), dot->getBoundingBox().top()), Vec2(205, 110));
}

TEST_F(UIUtilTest, ACountBadgeStopsAt99) {
    for (const auto& [count, text] : {std::pair{99, "99"}, {100, "99+"}}) {
        UIUtil::setNumRedDocVisible(widget, count);
        EXPECT_EQ(widget->find<Label>("lab_badgeCount")->getText(), text);
    }
    // Zero hides the badge but leaves it in the tree, so it can still be found.
    UIUtil::setNumRedDocVisible(widget, 0);
    EXPECT_FALSE(widget->find("setNumRedDocVisible")->isVisible());
}

TEST_F(UIUtilTest, StarsChangePictureAtSixAndTen) {
    const auto bar = make<StarBar>();
    // From ten stars on, one picture stands for ten and the label has the rest, as in 13 = 10 + 3.
    // Eight shows 8 - 5 = 3. Each star after the first moves the bar 14.5 to the left, so three
    // start at 60 - 29 = 31.
    const std::tuple<int, std::string, int, double, std::string, double> cases[] = {
        {13, "common_90073.png", 1, 1.1, "3", 60},
        {10, "common_90073.png", 1, 1.1, "", 60},
        {8, "common_90075.png", 3, 1, "", 31},
        {5, "common_90074.png", 5, 1, "", 2}};
    // One bar serves each case in turn, so 10 must clear the "3" left by 13, and 8 must undo the
    // scale of 1.1.
    for (const auto& expected : cases) {
        const int stars = std::get<0>(expected);
        UIUtil::setHeroSpdStar(bar, stars, 60);
        EXPECT_EQ(std::tuple(stars, bar->getActivePicture(), bar->getValue(), bar->getScale(),
                             bar->find<Label>("lab_count")->getText(), bar->getPositionX()),
                  expected);
    }
}

TEST_F(UIUtilTest, MovesScalesAndFadesTogether) {
    UIUtil::playNodePSOAction(widget, 1,
                              {.toPosition = Vec2{40, 0},
                               .toAlpha = 1,
                               .fromScale = 3,
                               .fromAlpha = 0,
                               .onComplete = detached([widget = widget] { widget->setName("done"); })});
    // A quarter of the second gives a quarter of the way. A fromScale without a toScale has no
    // effect: going from 3 to 1 would read 2.5 here.
    Director::get().update(0.25);
    EXPECT_EQ(std::tuple(widget->getPositionX(), widget->getAlpha(), widget->getScale()), std::tuple(10, 0.25, 1));
    Director::get().update(1);
    EXPECT_EQ(widget->getName(), "done");
}

TEST_F(UIUtilTest, TheHeightTweenCompletesOnceAndEndsWithItsWidget) {
    // The counter is shared with the callback, so it lives as long as any copy of that callback.
    const auto completions = std::make_shared<int>(0);
    const Callback<> count = detached([completions] { ++*completions; });
    UIUtil::tweenSpriteHeight(widget, 90, 1, count);
    // Heights are rounded up: 100 - 3.75 = 96.25 becomes 97, and 92.5 becomes 93. The fourth
    // update comes after the end and must not complete again.
    for (const double height : {97, 93, 90, 90}) {
        Director::get().update(0.375);
        EXPECT_EQ(widget->getHeight(), height);
    }
    // With no duration the height is set and the callback runs within the call, without an update.
    UIUtil::tweenSpriteHeight(widget, 10, 0, count);
    EXPECT_EQ(widget->getHeight(), 10);
    UIUtil::tweenSpriteHeight(widget, 50, 1, count);
    // The third tween dies with its widget, so the count stays at two.
    widget->destroy();
    Director::get().update(2);
    EXPECT_EQ(*completions, 2);
}
