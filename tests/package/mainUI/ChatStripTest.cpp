/*
 * Drives the chat button and the scrolling announcement strip through a running game from the
 * outside: player values and global events go in, and positions, visibility and text are read back
 * from the widgets. The scenarios set up the states of two views, and the tests check where the
 * button may be dragged and when one announcement gives way to the next.
 */
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatScreens.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIScreens.h"
#include "platform/qx/RichLabel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using ChatDefine::ChatParamType;

SCENARIO(MainUIChatView) {}
SCENARIO(MainUIRunningView) {
    fireGlobalEvent(Event::AddRunningMsg, {.content = "The <font color='#cf342b'>star river</font> begins at eight."});
    game.advance(5);
}

TEST(ChatStrip, TheButtonShowsFromLevelTenAndStaysInItsBand) {
    TestGame game;
    setPlayer(game, AttributeDefine::KING_LEVEL, 9);
    EXPECT_FALSE(game.isVisible("btn_chat"));
    setPlayer(game, AttributeDefine::KING_LEVEL, 10);
    const Ref<Widget> button = game.find("btn_chat");

    const Vec2 start = button->getScreenRect().center();
    game.drag(start, {719, 1279}, 0.8);
    const Ref<Widget> band = button->getParentWidget();
    // The drag aims at a corner of the screen, so the button has to stop at the limits of its
    // band. In a band 700 wide, a button 80 wide would end at x 660.
    EXPECT_EQ(button->getPosition(), Vec2(band->getWidth() - button->getWidth() / 2, band->getHeight()));
    EXPECT_FALSE(game.isOpen(UI::ChatView));
    game.longPress(button, 0.5);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ChatView));
}

TEST(ChatStrip, AnnouncementsScrollOneAfterTheOther) {
    TestGame game;
    const auto announce = [](const RunningMessage& message) { fireGlobalEvent(Event::AddRunningMsg, message); };
    announce(
        {.tid = TextId{917102}, .params = {{ChatParamType::txtType, "A<b"}, {ChatParamType::itemType, "11103,2"}}});
    announce({.tid = TextId{917102}, .content = "<font color='#cf342b'>Second</font>"});
    const auto text = game.find<RichLabel>("rlab1");
    EXPECT_EQ(text->getPlainText(), "A<b has opened a chest and found Imperial Casket*2!");
    // A text has to cross the strip and its own width at 80 units a second. A strip of 400 and a
    // text of 240 would take 8 seconds, with the checks at 7.9 and 8.1.
    const double seconds = (game.find("wt_content1")->getWidth() + text->getTextSize().width) / 80;
    game.advance(seconds - 0.1);
    EXPECT_NE(text->getPlainText(), "Second");
    game.advance(0.2);
    EXPECT_EQ(text->getText(), "<text valign=center align = left><font color='#dd3225'>Second</font></text>");
    MainUIController::get().showRunView();
    EXPECT_FALSE(game.isVisible("wt_content1"));
}

}  // namespace
