/*
 * Drives the widgets of one sheet with mouse, keyboard and input-method events and checks how they
 * respond. The fixture opens the sheet before each test; listen() records a widget's events in
 * `heard`, while type() and pressWithControl() send input straight to the Director. Text reaches
 * whichever box has the focus, so a test taps a box before typing into it.
 */
#include <gmock/gmock.h>

#include "platform/engine/Director.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/List.h"
#include "platform/qx/RadioButton.h"
#include "platform/qx/RichLabel.h"
#include "platform/qx/Slider.h"
#include "support/TestGame.h"
#include "viewmaster/SampleScreens.h"

namespace {

using testing::ElementsAre;

class WidgetSheetTest : public testing::Test {
protected:
    WidgetSheetTest() {
        Game().UI.openUI(UI::WidgetSheet);
        game.settle();
    }

    /// Adds "value:text" to `heard` for each such event.
    void listen(std::string_view name, WidgetEvent event) {
        game.find(name)->subscribeEvent(event, detached([log = &heard](const WidgetEventArgs& args) {
                                            log->push_back(args.value + ":" + args.text);
                                        }));
    }

    static void type(std::string text, bool composing = false) { Director::get().input().text.send({text, composing}); }
    static void pressWithControl(char letter) {
        Director::get().input().keys.send({.key = KeyCode(letter), .control = true});
    }

    // Declared before the game and so destroyed after it: the handlers from listen() keep its
    // address.
    std::vector<std::string> heard;
    TestGame game{{.boot = Boot::Loaded, .registerMore = registerSampleScreens}};
};

TEST_F(WidgetSheetTest, AnswersTheMouse) {
    listen("btn_primary", WidgetEvent::Clicked);
    listen("btn_disabled", WidgetEvent::Clicked);
    game.tap("btn_primary");
    game.tapAt(game.find("btn_disabled")->getScreenRect().center());
    EXPECT_EQ(heard.size(), 1u);

    game.tap("cb_skip");
    game.tap("rb_hard");
    EXPECT_TRUE(game.find<Checkbox>("cb_skip")->isChecked());
    EXPECT_FALSE(game.find<RadioButton>("rb_easy")->isChecked());

    const Vec2 slider = game.find("sl_volume")->getScreenRect().center();
    game.drag(slider, slider + Vec2(300, 0));
    EXPECT_EQ(game.find<Slider>("sl_volume")->getValue(), 100);

    const Vec2 list = game.find("pgv_items")->getScreenRect().center();
    game.drag(list, list - Vec2(280, 0));
    // The list has dropped its first cell, which scrolled out of view.
    EXPECT_FALSE(game.find<List>("pgv_items")->getItem(0));
}

TEST_F(WidgetSheetTest, OnlyATapOnALinkReportsIt) {
    const auto label = game.find<RichLabel>("rlab_sample");
    listen("rlab_sample", WidgetEvent::ElementClicked);
    const Vec2 link = label->getElementScreenRect(0).center();
    // Level with the link but beside it, so this tap must report nothing.
    game.tapAt({label->getScreenRect().center().x, link.y});
    game.tapAt(link);
    EXPECT_THAT(heard, ElementsAre("12:market"));
}

TEST_F(WidgetSheetTest, AnswersTheKeyboardAndTheInputMethod) {
    const auto name = game.find<EditBox>("hedit_name");
    listen("hedit_name", WidgetEvent::TextChanged);
    // No box has the focus yet, so this text goes nowhere.
    type("lost");
    game.tap(name);
    EXPECT_TRUE(Director::get().isTextInputActive());
    type("Yun");
    game.press(KeyCode::Home);
    // Text still being composed raises no event, and the Delete that follows must not remove the Y
    // behind the caret.
    type("zhao", true);
    game.press(KeyCode::Delete);
    type("赵");
    // Two of the four characters fit, as the box is full at six: 赵子龙Yun.
    type("子龙将军");
    game.press(KeyCode::Backspace);
    // Selects the whole text, so the next letter replaces it.
    pressWithControl('a');
    type("A");
    EXPECT_THAT(heard, ElementsAre(":Yun", ":赵Yun", ":赵子龙Yun", ":赵子Yun", ":A"));

    game.tap("hedit_count");
    EXPECT_FALSE(name->isFocused());
    game.press(KeyCode::End);
    // The box holds 10 and drops the minus sign and the x, which leaves 1025.
    type("-2x5");
    game.press(KeyCode::Enter);
    EXPECT_EQ(game.find<EditBox>("hedit_count")->getText(), "1025");
    EXPECT_FALSE(Director::get().isTextInputActive());

    // Closing the sheet while the box has the focus must end text input too.
    game.tap(name);
    Game().UI.closeUI(UI::WidgetSheet);
    game.frames(2);
    EXPECT_FALSE(Director::get().isTextInputActive());
}

TEST_F(WidgetSheetTest, ABoxOfSeveralLinesTakesEnterAndTheArrows) {
    const auto box = game.find<EditBox>("hedit_name");
    box->setMultiline(true);
    // Zero lifts the length limit, which the 15 characters below would exceed.
    box->setMaxLength(0);
    game.tap(box);
    for (const char* line : {"one", "two", "three"}) {
        type(line);
        game.press(KeyCode::Enter);
    }
    // The last Enter left the caret on an empty fourth line, so two steps up reach the start of
    // "two".
    game.press(KeyCode::Up);
    game.press(KeyCode::Up);
    type(">");
    EXPECT_EQ(box->getText(), "one\n>two\nthree\n");
}

}  // namespace
