/*
 * Asks a player to spend 50 diamonds under different options and compares what he reads and what
 * happens once he agrees. Callbacks append words to one shared string, so a case can tell paying,
 * being led elsewhere and leaving for a top-up apart.
 */
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/tips/TipsScreens.h"
#include "support/Steps.h"

namespace {

TEST(DiamondQuestion, GoesOnOnceThePlayerHasAgreedAndCanPay) {
    TestGame game;
    std::string done;
    const auto note = [&done](std::string_view what) { return detached([&done, what] { done += what; }); };
    const std::string_view offer = "Buy a challenge for 50?", topUp = "Top up now?", toast = "Not enough diamonds";

    // With 49 held and a recharge callback, countsFirst decides the order: set, the top-up
    // question comes at once and OK yields "left "; unset, the offer comes first and its OK leads
    // to the top-up question, with nothing done yet.
    const struct {
        Amount held;
        DiamondQuestionOptions options;
        /// What the player reads at first, what has happened after each OK, and what he reads in the end.
        std::string_view question, done, end;
    } cases[] = {
        {50, {.onShort = note("led ")}, offer, "paid ", ""},
        {50, {.question = "Shall we?", .countsFirst = true}, "Shall we?", "paid ", ""},
        {49, {.onShort = note("led ")}, offer, "led ", ""},
        {49, {.countsFirst = true, .onShort = note("led ")}, "", "led ", ""},
        {49, {.onShort = CommonText::kNotEnoughDiamonds}, offer, "", toast},
        {49, {.countsFirst = true, .onRecharge = note("left ")}, topUp, "left ", ""},
        {49, {.onRecharge = note("left ")}, offer, "", topUp},
    };
    for (const auto& [held, options, question, expected, end] : cases) {
        SCOPED_TRACE(fmt::format("{} {} {}", held, question, expected));
        done.clear();
        // The balance has to be set before the question is asked, since countsFirst compares it
        // before any dialog opens.
        setPlayer(game, AttributeDefine::KING_DIAMOND, held);
        askForDiamonds(50, note("paid "), options);
        game.settle();
        EXPECT_EQ(game.isOpen(UI::TipsMessageView), !question.empty());
        if (!question.empty()) {
            EXPECT_TRUE(game.shows(question)) << game.screenText();
            confirm(game);
        }
        EXPECT_EQ(done, expected);
        EXPECT_TRUE(game.shows(end)) << game.screenText();
        // Dialogs and toasts outlive a case, so they are closed or given three seconds to go
        // before the next one reads the screen.
        Game().UI.closeAllDialogOpenUI();
        game.advance(3);
    }
}

}  // namespace
