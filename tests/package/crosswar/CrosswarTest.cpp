/*
 * Opens the city of wars and checks what its rows do: a tap leads into a war or tells when it
 * unlocks, red dots follow the model, and a guided lesson points at the right row. The scenarios
 * open the view in a given state, while the tests go on to tap and assert. Locks are set by
 * pushing a module list into the game, so they arrive as a server message would.
 */
#include "package/crosswar/CrosswarController.h"
#include "package/crosswar/CrosswarScreens.h"
#include "package/crosswar/model/CrosswarDefine.h"
#include "package/crosswar/model/CrosswarModel.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/guide/GuideController.h"
#include "package/skyladder/SkyladderEvents.h"
#include "package/skyladder/SkyladderScreens.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "platform/qx/List.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kMenu = 17, kSeasons = 29, kDorAduze = 37;
constexpr int kLadderRow = 0, kDorAduzeRow = 2, kTeamRow = 3, kNationalRow = 4;

// Each record carries an id and leaves its other fields at their defaults, which the game takes as
// locked.
void setLocked(TestGame& game, std::vector<int> funcIds) {
    std::vector<ModuleState> records;
    for (const int id : funcIds) records.push_back({.id = id});
    game.push(SC_UPDATE_MODULE_LIST{records});
}

}  // namespace

SCENARIO(CrosswarView) {
    CrosswarController::get().openUI();
}
SCENARIO(CrosswarView, .variant = "locked") {
    setLocked(game, {kSeasons, kDorAduze});
    CrosswarController::get().openUI();
}

namespace {

void tapWar(TestGame& game, int row) {
    // Scrolling comes first so that the row has an item on screen for the tap.
    const auto wars = game.find<List>("pgv_wars");
    wars->scrollToItem(row);
    game.tap(wars->getItem(row));
    game.settle();
}

TEST(Crosswar, TheCityLeadsToEachWarAndALockedOneSaysWhenItOpens) {
    TestGame game;
    setLocked(game, {kDorAduze});
    tapAndSettle(game, "btn_kuafu");
    ASSERT_TRUE(game.isOpen(UI::CrosswarView));
    tapWar(game, kDorAduzeRow);
    EXPECT_TRUE(game.shows("Unlocks at Lv.60"));
    tapWar(game, kTeamRow);
    EXPECT_TRUE(game.isOpen(UI::TeamArenaView));
    tapAndSettle(game, "btn_close");
    tapWar(game, kLadderRow);
    EXPECT_TRUE(game.isOpen(UI::SkyladderView));
}

TEST(Crosswar, DotsFollowTheWarsUnlessTheMenuIsLocked) {
    TestGame game;
    const CrosswarModel& model = CrosswarController::get().getModel();
    CrosswarController::get().openUI();
    game.settle();
    const auto isDotted = [&game](int row) { return hasRedDot(game.find<List>("pgv_wars")->getItem(row)); };
    // Without a dot at the start, its absence after the lock would prove nothing.
    ASSERT_TRUE(model.getWarHasRedPt(CrosswarDefine::WarType::Skyladder));
    EXPECT_TRUE(isDotted(kLadderRow));
    EXPECT_TRUE(model.getHasRedPt());
    setLocked(game, {kMenu});
    // The lock is already in place when the event fires, so whatever the event refreshes has to
    // respect it.
    fireGlobalEvent(Event::LadderInfoChange);
    EXPECT_FALSE(isDotted(kLadderRow));
    EXPECT_FALSE(model.getHasRedPt());
}

TEST(Crosswar, TheLessonOfTheNationalWarPointsAtItsEntry) {
    TestGame game({.settings = R"({"showGuide": true})"});
    const auto follow = [&game] {
        game.settle();
        game.tapAt(game.find("guideBtn")->getScreenRect().center());
        game.settle();
    };
    GuideController::get().doGuide(GuideId::NationalWar);
    follow();
    ASSERT_TRUE(game.isOpen(UI::CrosswarView));
    const Rect entry = game.find<List>("pgv_wars")->getItem(kNationalRow)->getScreenRect();
    // Heights alone are compared, to within 1 unit, so the button may stand anywhere along the
    // row.
    EXPECT_NEAR(game.find("guideBtn")->getScreenRect().center().y, entry.center().y, 1);
    follow();
    EXPECT_FALSE(GuideController::get().isGuiding(GuideId::NationalWar));
}

}  // namespace
