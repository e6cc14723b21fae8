/*
 * Drives the course of a draw from request to awards and checks the order of its callbacks. Each
 * callback appends a word to one list: "run" for the animation, "board" for the revealed page,
 * "ask" for a missing answer, and the result's own word for its awards.
 */
#include "core/mvc/ViewKit.h"
#include "package/common/DrawCourse.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/shop/treasure/LuckyTreasureScreens.h"
#include "support/Scenario.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

/// A course on any open screen. It notes what the player gets to see, and what the page is told.
class Draws : public testing::Test {
protected:
    // The view must be open before the course is created, as the course is built on that open
    // screen.
    Draws() {
        LuckyTreasureController::get().openLuckyTreasureView();
        draw = DrawCourse::create(*Game().UI.getOpenUI(UIName(UI::LuckyTreasureView)),
                                  {.onRevealed = note("board"), .onUnanswered = note("ask")});
    }

    Callback<> note(const char* line) {
        return detached([this, line] { seen.emplace_back(line); });
    }
    DrawResult won(const char* line) { return {.show = note(line), .run = note("run")}; }

    TestGame game;
    std::vector<std::string> seen;
    Ref<DrawCourse> draw;
};

}  // namespace

TEST_F(Draws, ARunLeadsFromTheRequestToTheAwards) {
    draw->begin();
    EXPECT_TRUE(draw->isUnderWay());
    draw->reveal(won("first"));
    draw->reveal(won("second"));
    EXPECT_THAT(seen, ElementsAre("run", "second")) << "what comes during a run does not wait";
    // The awards held back by the run follow half a second after it finishes, so the course is
    // still under way here.
    draw->finish(0.5);
    EXPECT_TRUE(draw->isUnderWay());
    game.advance(0.6);
    EXPECT_THAT(seen, ElementsAre("run", "second", "board", "first"));
    EXPECT_FALSE(draw->isUnderWay());

    seen.clear();
    // With true the result is shown without a run, and no finish is needed.
    draw->begin(true);
    draw->reveal(won("again"));
    game.advance(10);
    EXPECT_THAT(seen, ElementsAre("board", "again"));
}

TEST_F(Draws, AwardsShowOnceWhenThePageIsLeft) {
    draw->reveal(won("awards"));
    draw->finish(0.5);
    // Leaving cuts the half second short: the awards still show, but the page is not told "board",
    // and the delay adds no second showing.
    draw->leave();
    game.advance(1);
    EXPECT_THAT(seen, ElementsAre("run", "awards"));

    seen.clear();
    draw->reveal(won("awards"));
    // Dropped awards are gone, so leaving afterwards has nothing to show.
    draw->drop();
    draw->leave();
    EXPECT_THAT(seen, ElementsAre("run"));
    EXPECT_FALSE(draw->isUnderWay());
}

TEST_F(Draws, ADrawWithoutAnAnswerAsksHowThingsStand) {
    draw->begin();
    // A refusal counts as an answer and ends the wait; otherwise "ask" would turn up within these
    // six seconds, as it does below.
    draw->refuse();
    EXPECT_FALSE(draw->isUnderWay());
    game.advance(6);
    EXPECT_THAT(seen, IsEmpty());

    draw->begin();
    game.advance(6);
    EXPECT_THAT(seen, ElementsAre("ask"));
    EXPECT_FALSE(draw->isUnderWay());
}
