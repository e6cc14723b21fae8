/*
 * Plays the hero pass: tasks raise its level, a purchase unlocks it, and further levels are bought
 * singly or by points. One test runs through the whole course from the city, and the others look
 * at buying by points, at the rows of awards and at the requests sent on opening. To control the
 * rows exactly, showPass pushes the awards and the level itself, which needs the server's own
 * answers to be ignored first. A level-up opens a popup that has to be closed before the pass can
 * be used again.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/herorise/ActivityHeroRiseController.h"
#include "package/activity/herorise/ActivityHeroRiseScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/props/PropsScreens.h"
#include "standin/Server.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;

constexpr auto kAndroid = R"({"platform": "android"})";
constexpr int kPass = ActivityDefine::ACTIVITY_ID_Rise;

ActivityHeroRiseController& rise() {
    return ActivityHeroRiseController::get();
}

void openFromCity(TestGame& game) {
    tapAndSettle(game, fmt::format("btn_func{}", static_cast<int>(Func_ID_Rise)));
    ASSERT_TRUE(game.isOpen(UI::ActivityHeroRiseView));
}

// Waits for the popup, compares the level it announces and closes it.
void closeLevelUp(TestGame& game, std::string_view level) {
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::ActivityHeroRiseUpLevelView));
    EXPECT_EQ(game.text("blab_level"), level);
    tapAndSettle(game, "btn_ok");
}

TEST(HeroRise, APassIsPlayedUnlockedAndBoughtUp) {
    TestGame game({.settings = kAndroid});
    openFromCity(game);
    EXPECT_EQ(game.text("blab_totalLv"), "13");
    EXPECT_TRUE(hasRedDot(game.find("sc2")));
    tapAndSettle(game, "sc2.btn_up");
    game.tap("btn_claim");
    closeLevelUp(game, "14");
    EXPECT_EQ(game.text("lab_barTxt"), "20/100");
    // The claim was the last of the first tab, so its dot goes out while the second tab keeps its
    // own.
    EXPECT_FALSE(hasRedDot(game.find("sc_tab1")));
    EXPECT_TRUE(hasRedDot(game.find("sc_tab2"))) << "the weekly tasks have one left";

    tapAndSettle(game, "btn_unlock");
    tapAndSettle(game, "btn_buy");
    // The unlock view closes as soon as the purchase is made, before the award popup is dealt
    // with.
    EXPECT_FALSE(game.isOpen(UI::ActivityHeroRiseUnlockView));
    game.advance(1);
    Game().UI.closeUI(UI::GetItemView);
    tapAndSettle(game, "btn_ok");

    // Once the pass is unlocked the same button leads to buying levels.
    tapAndSettle(game, "btn_unlock");
    ASSERT_TRUE(game.isOpen(UI::ActivityHeroRisePointView));
    game.tap("wt_choice1.btn_add");
    // The view starts with one level chosen, 15, and a tap on add makes it 16. From level 14 that
    // is the value 2 in the request.
    EXPECT_EQ(game.text("blab_targetLv"), "16");
    tapAndSettle(game, "btn_buy");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_RISING_BUY_LEVEL>(), R"({"activityId":706,"type":1,"value":2})");
    closeLevelUp(game, "16");
    EXPECT_EQ(game.text("blab_totalLv"), "16");

    // 99 diamonds are too few. The first confirmation agrees to the purchase and the second to
    // going to the VIP view instead. The log was cleared, so an empty lastSent proves that no
    // request went out.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 99);
    game.clearSent();
    tapAndSettle(game, "btn_unlock");
    tapAndSettle(game, "btn_buy");
    confirm(game);
    confirm(game);
    EXPECT_TRUE(game.isOpen({"VIPView"}));
    EXPECT_FALSE(game.isOpen(UI::ActivityHeroRiseView));
    EXPECT_EQ(game.lastSent<CS_RISING_BUY_LEVEL>(), "");
}

TEST(HeroRise, PointsCountTowardsTheNextLevel) {
    TestGame game;
    rise().openActivityHeroRiseView();
    game.settle();
    Game().UI.openUI(UI::ActivityHeroRisePointView, kPass);
    game.settle();
    game.tap("wt_choice2.img_radioBg");
    // The pass stands at 13 and one step is chosen at the start, so the two taps reach 15 and 16.
    // The request for this choice carries points, 300, where the other choice carries a number of
    // levels.
    for (const char* level : {"15", "16"}) {
        game.tap("wt_choice2.btn_add");
        EXPECT_EQ(game.text("blab_targetLv"), level);
    }
    EXPECT_EQ(game.text("lab_costNum"), "300");
    tapAndSettle(game, "btn_buy");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_RISING_BUY_LEVEL>(), R"({"activityId":706,"type":2,"value":300})");
}

/// A pass of four rows at that level.
void showPass(TestGame& game, int level, int type = 1) {
    // The rows are sent as 3, 1, 4, 2, so the view has to sort them. Each holds 10 times its id of
    // an item, and just row 1 has a free award too.
    SC_RISING_AWARD awards{.activityId = kPass};
    for (const int id : {3, 1, 4, 2})
        awards.high_award.push_back({.id = id, .award_list = {{.tid = 3, .num = 10 * id}}});
    awards.common_award = {{.id = 1, .award_list = {{.tid = 1, .num = 5}}}};
    game.push(awards);
    game.push(SC_RISING_DATA{.activityId = kPass, .level = level, .max_exp = 100, .type = type});
    game.settle();
}

TEST(HeroRise, TheLastRowStandsForAllLaterLevels) {
    TestGame game({.screen = kTallPhone});
    // Without these two lines the server's answers would mix with the packets that showPass
    // pushes.
    game.server().ignore<CS_RISING_AWARD>();
    game.server().ignore<CS_ACTIVITY_YUNYING_THEME_INFO>();
    rise().openActivityHeroRiseView();
    game.settle();
    EXPECT_TRUE(game.findAll("wt_item").empty()) << "nothing is known of it yet";

    showPass(game, 0);
    // Row 4 is labelled "3+" because it stands for whatever follows level 3.
    EXPECT_THAT(textsOf(game, "lab_lv"), ElementsAre("1", "2", "3", "3+"));
    EXPECT_EQ(game.findAll("img_lvGeted").size(), 0u);
    EXPECT_EQ(game.text("rlab_des"), "Beyond level 3: again every 5 levels");
    // At the last row's level all five are to come, and so they are after each further award.
    for (const auto& [level, left] : {std::pair(3, 5), {4, 4}, {7, 1}, {8, 5}}) {
        // What is left is 5 minus the remainder of (level - 3) / 5: level 7 leaves 5 - 4 = 1, and
        // level 8 starts over with 5.
        showPass(game, level);
        EXPECT_EQ(game.text("rlab_des"), fmt::format("Beyond level 3: again every 5 levels, next in {}", left));
    }
    EXPECT_EQ(game.findAll("img_unlockTip").size(), 4u);
    showPass(game, 2, SC_RISING_DATA::kHighTrack);
    EXPECT_EQ(game.findAll("img_unlockTip").size(), 0u);
    // Level 2 reaches rows 1 and 2. Row 1 gives a free and a high award, row 2 a high one, which
    // makes three.
    EXPECT_EQ(game.findAll("sc_state").size(), 3u) << "one free award, and two of the high track";
}

TEST(HeroRise, ItsAwardsAreAskedForOncePerLoginAndItClosesWithTheLink) {
    TestGame game;
    const auto open = [&game] {
        rise().openActivityHeroRiseView();
        game.settle();
        Game().UI.closeUI(UI::ActivityHeroRiseView);
    };
    open();
    open();
    // The awards are kept after the view closes, while the state of the pass is asked for at each
    // opening.
    EXPECT_EQ(game.sent<CS_RISING_AWARD>().size(), 1u);
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_THEME_INFO>().size(), 2u);

    rise().openActivityHeroRiseView();
    game.settle();
    game.server().cutLinks();
    // The view does not have to close in the same instant, so the test lets time run until it has.
    EXPECT_TRUE(game.advanceUntil([&game] { return !game.isOpen(UI::ActivityHeroRiseView); }));
}

}  // namespace
