/*
 * Presses one button for different lengths of time and distances and gathers what the handlers
 * report into one string, heard. Each case may also bind the button anew or cancel the press while
 * the finger is still down.
 */
#include "core/GameMode.h"
#include "package/common/LongPress.h"
#include "package/tips/TipsController.h"
#include "support/TestGame.h"

TEST(LongPress, ATouchIsATapALongPressOrADragAndNeverTwoOfThem) {
    TestGame game;
    TipsController::get().openCustomTipsMessageView("?");
    const Ref<Widget> button = game.find("btn_ok");
    std::string heard;
    const auto note = [&](const char* what) { return detached([&heard, what] { heard += what; }); };
    const auto bind = [&] {
        // The space in " drop" keeps the order of lift and drop readable in one string.
        bindPress(button, {.onTap = note("tap"),
                           .onLongPress = note("long"),
                           .onDragBegan = detached([&] { heard += "lift"; }),
                           .onDragEnded = detached([&] { heard += " drop"; })});
    };
    bind();

    const Callback<> redraw = detached(bind), cancel = detached(cancelPress);
    const struct {
        double distance, seconds;
        Callback<> halfway;
        std::string expected;
    } cases[] = {
        {5, 0.3, {}, "tap"},     {5, 1, {}, "long"},     {50, 1.5, {}, "lift drop"},
        {5, 0.3, redraw, "tap"}, {5, 1, redraw, "long"}, {50, 0.4, redraw, "lift drop"},
        {5, 0.3, cancel, ""},    {5, 1, cancel, ""},     {50, 0.4, cancel, "lift"},
    };
    const Vec2 start = button->getScreenRect().center();
    for (const auto& [distance, seconds, halfway, expected] : cases) {
        // The extra act falls at 60% of the press, so 0.18 s into one of 0.3 s.
        if (halfway) Game().Timer.delayCallback(seconds * 0.6, halfway);
        game.drag(start, start + Vec2{distance, 0}, seconds);
        // A report that comes late, after the release, still lands in this case.
        game.advance(1);
        EXPECT_EQ(std::exchange(heard, ""), expected) << distance << " units in " << seconds << " s";
    }
}
