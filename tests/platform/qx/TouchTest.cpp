/*
 * Sends touches to small screens and checks which handlers hear them and in what order. Each test
 * opens a layout, hangs notes on its widgets and compares the whole list of what was heard, so a
 * call too many fails just as a missing one does.
 */
#include "platform/qx/QxFixture.h"
#include "platform/qx/RadioButton.h"
#include "platform/qx/Slider.h"

using testing::AllOf, testing::Contains, testing::ElementsAre, testing::IsEmpty, testing::Not;
using enum WidgetEvent;

namespace {

class TouchTest : public QxFixture {};

TEST_F(TouchTest, ATouchStaysWithItsWidgetAndClicksOnlyOnIt) {
    const auto button = open(R"(<UI><Button name="a" size="100 100"/></UI>)")->find("a");
    button->subscribeEvent(TouchEnded, note("ended"));
    button->subscribeEvent(TouchLeaved, note("leaved"));
    button->subscribeEvent(DisabledClicked, note("disabled"));
    button->setClickHandler(note("replaced"));
    // A widget has one click handler: the second call takes the place of the first, so "replaced"
    // is never heard.
    button->setClickHandler(note("clicked"));
    Connection global = WidgetManager::get().subscribeEvent(Clicked, note("global"));

    tap(button);
    EXPECT_THAT(takeHeard(), ElementsAre("ended", "global", "clicked"));
    // The finger ends 200 away from a button 100 wide, so the button hears that it left and gets
    // no click.
    drag({360, 640}, {200, 0});
    EXPECT_THAT(takeHeard(), ElementsAre("leaved"));
    // Disabling the screen is enough to disable the button inside it.
    screen->setEnabled(false);
    tap(button);
    EXPECT_THAT(takeHeard(), ElementsAre("global", "disabled"));

    screen->setEnabled(true);
    global.disconnect();
    // The button hides itself under the finger. The touch is still its own, with ten moves and an
    // end, but gives no click.
    button->subscribeEvent(TouchBegan, detached([&] { button->setVisible(false); }));
    button->subscribeEvent(TouchMoved, note("moved"));
    drag({360, 640}, {10, 0});
    EXPECT_THAT(takeHeard(), AllOf(Contains("moved").Times(10), Contains("ended"), Not(Contains("clicked"))));
}

TEST_F(TouchTest, PanelsMasksAndClipsStopTouches) {
    open(
        R"(<UI><Widget name="panel" size="400 400" touch="true" clip="true"><Button name="clipped" x="500" size="80 80"/>
        <Widget name="under" size="100 100"/><Widget name="over" size="100 100" swallow="false"/></Widget></UI>)");
    screen->setClickHandler(note("background"));
    for (const char* name : {"clipped", "under", "over"}) screen->find(name)->setClickHandler(note(name));

    tap({360, 640});
    tap({200, 500});
    tap(screen->find("clipped"));
    // The first tap reaches "over", which lets it through to "under". The second stops at the bare
    // panel. The third hits the button where the panel clips it away, so the background gets it.
    EXPECT_THAT(takeHeard(), ElementsAre("over", "under", "background"));
    screen->createChild<UIRoot>("modal")->setMaskEnabled(true);
    tap({360, 640});
    EXPECT_THAT(takeHeard(), IsEmpty());
}

TEST_F(TouchTest, AHandlerMayThrowOrCloseTheScreen) {
    const auto button = open(R"(<UI><Button name="a" size="100 100"/></UI>)")->find("a");
    button->subscribeEvent(Clicked, detached([] { fail("oops"); }));
    button->subscribeEvent(Clicked, detached([this] { screen->removeSelf(); }));
    button->subscribeEvent(Clicked, note("too late"));
    button->subscribeEvent(Destroy, note("destroyed"));
    tap(button);
    // The handler that throws is reported and does not keep the next one from running. That one
    // removes the screen, after which the button hears Destroy but no more of the click.
    expectComplaint("oops");
    EXPECT_THAT(heard, ElementsAre("destroyed"));
}

TEST_F(TouchTest, ADoubleTapDoesNotReachTheScreenThatItOpens) {
    const auto layout = R"(<UI><Button name="buy" size="100 100"/></UI>)";
    const auto buy = open(layout)->find("buy");
    const auto question = WidgetManager::get().getRootWidget()->createChild<UIRoot>("question");
    // The same layout puts the second "buy" exactly over the first, so tapping at the place of buy
    // meets whichever screen is on top.
    question->load("ui/test.ui");
    question->setVisible(false);
    buy->setClickHandler(detached([&] { question->setVisible(true); }));
    question->find("buy")->setClickHandler(note("bought"));

    tap(buy);
    run(0.1);
    tap(buy);
    EXPECT_THAT(takeHeard(), IsEmpty());
    // By now 0.3 seconds have passed since the screen opened, and two taps in a row both count.
    run(0.2);
    for (int taps = 0; taps < 2; ++taps) tap(buy);
    EXPECT_THAT(takeHeard(), ElementsAre("bought", "bought"));
}

TEST_F(TouchTest, BoxesAndSlidersReportWhatThePlayerChanges) {
    open(
        R"(<UI><Column gap="20"><Checkbox name="box" text="Box"/><RadioButton name="a" checked="true"/><RadioButton name="b"/>
        <Slider name="slider" size="200 20" min="10" max="20"/></Column></UI>)");
    for (const char* name : {"box", "a", "b", "slider"}) screen->find(name)->subscribeEvent(ValueChanged, note(name));
    for (const char* name : {"box", "b", "b", "slider"}) tap(screen->find(name));
    // The second tap on "b" changes nothing and is silent, and "a" does not report that it lost
    // its check.
    EXPECT_THAT(takeHeard(), ElementsAre("box", "b", "slider"));
    EXPECT_TRUE(screen->find<Checkbox>("box")->isChecked());
    EXPECT_FALSE(screen->find<Checkbox>("a")->isChecked());
    // A tap in the middle of 10 to 20 gives 15. The drag then ends far outside the slider, which
    // still follows and stops at its maximum.
    EXPECT_EQ(screen->find<Slider>("slider")->getValue(), 15);
    drag(rectOf("slider").center(), {300, 200});
    EXPECT_EQ(screen->find<Slider>("slider")->getValue(), 20);
}

}  // namespace
