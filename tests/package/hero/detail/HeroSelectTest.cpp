/*
 * These scenarios and tests drive the two hero pickers through the shared game fixture. A test
 * sets up the roster or a table row, opens a picker with arguments, taps cells and the choose
 * button, and checks what comes back. HeroSelectView answers with a SELECT_STUFF_HERO event, which
 * the fixture records, while HeroUpStarChooseResView answers through the callback it was opened
 * with. Hero ids and cell positions rest on the fixture's roster, so a change there shifts the
 * expected results.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

/// The veteran has none of five stars.
constexpr int kLuXun = 10511;
// In the picker's list argument, slot 3 files its heroes under a star (5 or 6), and slot 2 files
// them under a template id such as 20501.
constexpr int kExclusiveSlot = 1, kFixedSlot = 2, kOtherSlot = 3;

std::vector<HeroId> ids(std::initializer_list<const char*> texts) {
    return {texts.begin(), texts.end()};
}

class HeroSelect : public HeroFixture {
protected:
    /// Any six-star hero: one is free, and two stand in the arena's line-up.
    void openSixStars(HeroSelectViewArgs args = {}) {
        args.selectStar = 6;
        // Raises a missing or zero limit to one, while a larger one such as 2 is kept.
        args.maxSelectNum = std::max(args.maxSelectNum, 1);
        HeroDetailController::get().openSelectHeroView(args);
    }
    std::vector<HeroId> choose() {
        // The tap has to fire the event before the last one is read, so this suits a picker that
        // can confirm its choice.
        tapAndSettle(game, "btn_choose");
        return choices.last().list;
    }
    int count(std::string_view mark) const { return static_cast<int>(game.findAll(mark).size()); }

    // GoogleTest builds a new fixture object for each test, so counts start afresh in every test.
    Heard<StuffHeroChoice> choices{Event::SELECT_STUFF_HERO};
};

}  // namespace

SCENARIO(HeroSelectView) {
    HeroDetailController::get().openSelectHeroView(
        {.selectStar = 5, .maxSelectNum = 3, .list = {{kOtherSlot, {{5, {HeroId{"114"}}}}}}, .index = kOtherSlot});
}

SCENARIO(HeroUpStarChooseResView) {
    Game().UI.openUI(UI::HeroUpStarChooseResView, {.id = HeroId{"109"}, .index = 2});
}

TEST_F(HeroSelect, ABusyHeroIsTakenOutOfHisLineUpAndThenChosen) {
    openSixStars();
    EXPECT_EQ(count("img_lock"), 2);
    tapAndSettle(game, "sc_item", 1);
    EXPECT_TRUE(game.shows("Arena"));
    confirm(game);
    EXPECT_EQ(count("img_lock"), 1);
    // Confirming frees the hero but does not choose him, hence the second tap on the same cell.
    EXPECT_EQ(count("img_select"), 0);
    tapAndSettle(game, "sc_item", 1);
    EXPECT_TRUE(game.shows("Chosen: 1/1"));
    tapAndSettle(game, "sc_item", 0);
    EXPECT_TRUE(toasts("cannot choose more"));
    EXPECT_THAT(choose(), ElementsAre(HeroId{"113"}));
    EXPECT_FALSE(game.isOpen(UI::HeroSelectView));
    // This equals the star that openSixStars sets.
    EXPECT_EQ(choices.last().pos, 6);
}

TEST_F(HeroSelect, AMainHeroMayBeBusyOrLocked) {
    heroes.CSHeroLock(HeroId{"112"}, true);
    game.settle();
    openSixStars();
    // Cell 2 is the hero locked above; the same cell can be tapped without a toast once
    // mainHeroState is set.
    tapAndSettle(game, "sc_item", 2);
    EXPECT_TRUE(toasts("is locked"));
    Game().UI.closeUI(UI::HeroSelectView);

    openSixStars({.maxSelectNum = 2, .mainHeroState = true});
    EXPECT_EQ(count("img_lock"), 0);
    for (const int cell : {2, 0}) tapAndSettle(game, "sc_item", cell);
    EXPECT_THAT(choose(), ElementsAre(HeroId{"113"}, HeroId{"112"}));
}

TEST_F(HeroSelect, HeroesOfOtherSlotsAreLeftOutAndThisSlotsAreChosen) {
    openSixStars({.maxSelectNum = 2,
                  .heroId = HeroId{"111"},
                  .list = {{kFixedSlot, {{20501, ids({"113"})}}}, {kOtherSlot, {{6, ids({"112"})}}}},
                  .index = kOtherSlot});
    // Of the three six-star heroes, 111 is the hero being served and 113 is held by the fixed
    // slot, which leaves 112.
    EXPECT_EQ(count("wt_has"), 1);
    EXPECT_THAT(choose(), ElementsAre(HeroId{"112"}));
    EXPECT_EQ(choices.last().index, kOtherSlot);

    HeroDetailController::get().openSelectHeroView({.selectHeroId = kLuXun, .selectStar = 5, .index = kExclusiveSlot});
    EXPECT_EQ(count("wt_has"), 0);
    tapAndSettle(game, "sc_item");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);
    Game().UI.closeUI(UI::HeroSelectView);
    // Closing the picker without choosing fires no event, so the count stays at the one from the
    // first half.
    EXPECT_EQ(choices.count(), 1);
}

TEST_F(HeroSelect, AStarUpSlotOffersMaterialHeroesFirst) {
    game.setTable("hero_star_config", R"({"1": {"hero_id": 10502, "star": 7, "fixed_hero": [[10501, 5, 1]],
        "other_hero": [[5, 0, 2]]}})");
    heroes.CSHeroLock(HeroId{"109"}, true);  // its record reads the row again
    game.settle();
    std::vector<HeroId> given;
    Game().UI.openUI(UI::HeroUpStarChooseResView, {.id = HeroId{"109"},
                                                   .list = {{1, ids({"118"})}, {2, ids({"117"})}},
                                                   .index = 2,
                                                   .callback = detached([&given](const auto& list) { given = list; })});
    // 117 is already chosen for slot 2, so one tap completes the pair.
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "btn_choose");
    EXPECT_THAT(given, ElementsAre(HeroId{"127"}, HeroId{"117"}));
}
