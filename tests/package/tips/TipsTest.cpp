/*
 * Drives the tips controller inside a simulated game and checks what a player would see of toasts,
 * question dialogs, the help bubble and the share menu. Dialogs report through callbacks that
 * append a word to one shared list, so a test can compare which buttons answered and in what
 * order. The tests move time on themselves, which lets them look at the screen just before and
 * just after a change.
 */
#include "package/global/PlayerProtocol.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "platform/device/KeyValueStore.h"
#include "platform/engine/Director.h"
#include "platform/qx/RichLabel.h"
#include "support/Steps.h"
#include "support/TestGame.h"

using testing::ElementsAre;

namespace {

class TipsDialogs : public testing::Test {
protected:
    std::vector<std::string> toasts() const { return textsOf(game, "rlab_message"); }
    // The word is copied into the callback, which may run long after this call has returned. The
    // callback also holds the fixture, so it must not run once the test is over.
    Callback<> note(std::string answer) {
        return detached([this, answer] { answers.push_back(answer); });
    }

    // Declared before the controller because members are built in this order: the game is up when
    // the controller is fetched.
    TestGame game;
    TipsController& tips = TipsController::get();
    std::vector<std::string> answers;
};

TEST_F(TipsDialogs, ThreeToastsShowAndTheRestWaitOnce) {
    // Seven calls make five toasts: the empty text is dropped and the repeated "d" counts once.
    // Three show at once, and "d" and "e" wait.
    for (const char* text : {"a", "", "b", "c", "d", "d", "e"}) tips.showTips(text);
    EXPECT_THAT(toasts(), ElementsAre("a", "b", "c"));
    game.advance(1.6);
    EXPECT_THAT(toasts(), ElementsAre("b", "c", "d"));
    game.advance(1.5);
    EXPECT_THAT(toasts(), ElementsAre("c", "d", "e"));
    // This is 6.3 seconds after the start (1.6 + 1.5 + 3.2), when only the last toast is left. At
    // 6.7 seconds it has gone too.
    game.advance(3.2);
    EXPECT_THAT(toasts(), ElementsAre("e"));
    game.advance(0.4);
    EXPECT_THAT(toasts(), ElementsAre());
}

TEST_F(TipsDialogs, OfManyToastsTheNewestHundredWait) {
    // 0, 1 and 2 show at once and the other 497 have to queue. Only the last hundred, 400 to 499,
    // are kept, so 400 follows when 0 makes room.
    for (int number = 0; number < 500; ++number) tips.showTips(std::to_string(number));
    game.advance(1.6);
    EXPECT_THAT(toasts(), ElementsAre("1", "2", "400"));
}

TEST_F(TipsDialogs, AToastRises) {
    tips.showTips("a");
    const double start = game.find("wt_msg1")->getPositionY();
    game.advance(1);
    EXPECT_NEAR(game.find("wt_msg1")->getPositionY(), start + 30, 0.01);
}

TEST_F(TipsDialogs, EachButtonClosesTheDialogAndThenAnswers) {
    for (const char* button : {"btn_ok", "btn_close", "btn_cancel"}) {
        tips.openCustomTipsMessageView("?", note("ok"), {.cancelCallBack = note("cancel"), .isShowClose = true});
        const std::size_t before = answers.size();
        game.tap(button);
        EXPECT_FALSE(game.isOpen(UI::TipsMessageView));
        // The dialog is gone at once, but its callback has not run yet: it comes only after
        // settling. An answer may therefore open the same dialog again.
        EXPECT_EQ(answers.size(), before);
        game.settle();
    }
    // Three buttons give two answers, since btn_close calls neither callback.
    EXPECT_THAT(answers, ElementsAre("ok", "cancel"));
}

TEST_F(TipsDialogs, AForcedDialogStaysUnlessItIsTheLowOne) {
    tips.openCustomTipsMessageView("?", note("ok"), {.forceOpen = true});
    // The first tap is not settled, yet it still counts: both taps answer, and the dialog has to
    // be closed by hand afterwards.
    game.tap("btn_ok");
    tapAndSettle(game, "btn_ok");
    EXPECT_THAT(answers, ElementsAre("ok", "ok"));
    Game().UI.closeUI(UI::TipsMessageView);

    tips.openCustomTipsMessageLowHierarchyView("?", {}, {.forceOpen = true});
    game.tap("btn_ok");
    EXPECT_FALSE(game.isOpen(UI::TipsMessageLowHierarchyView));
}

TEST_F(TipsDialogs, TheQuitQuestionLiesOverOtherQuestionsAndLeavesThemOpen) {
    // Three layers are open after the Back key: the question, the notice over it and the quit
    // question on top. Cancel removes only the quit question, and the next two taps on OK then
    // reach the notice first and the question last.
    tips.openCustomTipsMessageView("Kicked", note("kick"));
    tips.openCustomSytemMessageView("Notice", note("notice"));
    game.press(KeyCode::Back);
    tapAndSettle(game, "btn_cancel");
    tapAndSettle(game, "btn_ok");
    tapAndSettle(game, "btn_ok");
    EXPECT_THAT(answers, ElementsAre("notice", "kick"));
    EXPECT_FALSE(Director::get().isEnded());

    game.press(KeyCode::Back);
    // This time the notice comes after the quit question. The tap on OK must still reach the quit
    // question, which ends the game.
    tips.openCustomSytemMessageView("Notice");
    game.press(KeyCode::Back);
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(Director::get().isEnded());
}

TEST_F(TipsDialogs, ACountdownOfThreeFreesTheButtonAfterTwoSeconds) {
    tips.openCustomTipsMessageView("?", {}, {.disableSecond = 3});
    EXPECT_EQ(game.text("btn_ok"), "OK (3)");
    // The number drops once a second and the button is freed instead of showing 1: "OK (3)", then
    // "OK (2)", then plain "OK" after two seconds.
    game.advance(1.9);
    EXPECT_EQ(game.text("btn_ok"), "OK (2)");
    EXPECT_FALSE(game.find("btn_ok")->isEnabled());
    game.advance(0.2);
    EXPECT_EQ(game.text("btn_ok"), "OK");
    EXPECT_TRUE(game.find("btn_ok")->isEnabled());
}

TEST_F(TipsDialogs, AReplacedDialogLeavesNothingBehind) {
    tips.openCustomTipsMessageView("short");
    const Rect usual = game.find("img_bg")->getScreenRect();
    // This dialog differs from the usual one in height, picture and running countdown, so whatever
    // the next opening fails to reset will show.
    tips.openCustomTipsMessageView(std::string(300, 'w'), note("old"), {.disableSecond = 9, .bgType = 1});
    EXPECT_GT(game.find("img_bg")->getHeight(), usual.height);

    tips.openCustomTipsMessageView("short", note("new"), {.isShowCancel = false});
    // Long enough for a countdown left over from the replaced dialog to write its number on the
    // new button.
    game.advance(2);
    EXPECT_EQ(game.find("img_bg")->getScreenRect(), usual);
    EXPECT_EQ(game.find("img_bg")->getPicture(), "common_1039.png");
    EXPECT_NEAR(game.find("btn_ok")->getScreenRect().center().x, 360, 1);
    tapAndSettle(game, "btn_ok");
    EXPECT_THAT(answers, ElementsAre("new"));
}

TEST_F(TipsDialogs, TheBoxIsStoredHoweverTheDialogEnds) {
    const auto stored = [] { return KeyValueStore::get().getStringForKey("10001jz_fight"); };
    tips.openCheckTipsMessageView("?");
    // Opening it again replaces the first dialog, which already counts as an end: the untouched
    // box is stored as "0".
    tips.openCheckTipsMessageView("again");
    EXPECT_EQ(stored(), "0");
    game.tap("cb1");
    Game().doBackLogin();
    EXPECT_EQ(stored(), "1");
}

TEST_F(TipsDialogs, ALinkClosesTheDialogWithoutAnAnswer) {
    const auto text =
        TipsController::insertLinkData("A", TipsElementClickType::JumpToEleSpecial, "B", {.color = "#139020"});
    // The link goes on a line of its own, and its click type is written as a number, here 3.
    EXPECT_EQ(text, "A<br/><font  touch='true' underline=1 value=3 color=#139020>B</font>");
    tips.openCustomTipsMessageView(text, note("ok"), {.cancelCallBack = note("cancel")});
    game.frames(1);
    const auto message = game.find<RichLabel>("rlab1_message");
    // The link was appended last, so the last element of the label is the one to tap.
    game.tapAt(message->getElementScreenRect(message->getElements().size() - 1).center());
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::TipsMessageView));
    EXPECT_THAT(answers, ElementsAre());
}

TEST_F(TipsDialogs, TheHelpBubbleFitsItsTextAndStaysOnTheScreen) {
    const auto bubbleAt = [&](Vec2 point) {
        tips.openHelpTipsView("A few words", point);
        return game.find("wt_mesNode")->getScreenRect();
    };
    const Rect free = bubbleAt({600, 900});
    EXPECT_NEAR(free.width, game.find<Label>("rlab_msg")->getTextSize().width + 30, 1);
    EXPECT_LT(free.height, 70);
    // The bubble hangs from the given point by its top right corner. Near the left and bottom
    // edges it is pushed back to the origin, and a point at height 1400 is lowered to the screen's
    // top at 1280.
    EXPECT_EQ(Vec2(free.right(), free.top()), Vec2(600, 900));
    EXPECT_EQ(bubbleAt({20, 10}).origin(), Vec2(0, 0));
    EXPECT_EQ(bubbleAt({700, 1400}).top(), 1280);
    game.tapAt({100, 300});
    EXPECT_FALSE(game.isOpen(UI::TipsHelpView));
}

TEST_F(TipsDialogs, TheShareMenuOffersOnlyChannelsThatThePlayerHas) {
    tips.openShareView(7, {300, 600});
    EXPECT_THAT(textsOf(game, "btn"), ElementsAre("Guild", "World", "Cross-Server"));
    // Level 49 and a guild id of "0" together take away the guild and the cross-server channel,
    // and only the world channel is left.
    game.push(SC_PLAYER_UPDATEATTR_INT{{{AttributeDefine::KING_LEVEL, 49}, {AttributeDefine::KING_GUILD_ID, "0"}}});
    tips.openShareView(7, {300, 600});
    EXPECT_THAT(textsOf(game, "btn"), ElementsAre("World"));
    game.tap("btn");
    EXPECT_FALSE(game.isOpen(UI::ShareBattleView));
}

TEST_F(TipsDialogs, TheBackKeyAsksBeforeLeavingAndDismissesNoOtherDialog) {
    tips.openCustomTipsMessageView("Kicked");
    game.press(KeyCode::Escape);
    EXPECT_TRUE(game.shows("Leave the game?"));
    game.tapText("Cancel");
    EXPECT_TRUE(game.shows("Kicked"));

    tips.openCustomSytemMessageView("Take a rest");
    game.press(KeyCode::Escape);
    EXPECT_TRUE(game.shows("Take a rest"));
}

}  // namespace
