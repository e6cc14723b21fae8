/*
 * Plays the team arena from its main screen through to battles and awards, tapping controls by
 * name and checking both what the screens show and what the model behind arena() holds. The steps
 * of a test build on each other: the team created early is the one that later fills up and signs
 * up, and the score read before a battle is the yardstick after it. Most taps are followed by a
 * settle, so that an answer has arrived before the next control is looked for.
 */
#include "TeamArenaTestKit.h"
#include "package/battle/BattleScreens.h"
#include "package/shop/ShopScreens.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/video/VideoScreens.h"

namespace {

using namespace teamarenatest;

// An ASSERT ends only this helper, not the test that called it, so after a failure here the caller
// still goes on.
void enterArena(TestGame& game) {
    tapAndSettle(game, "btn_func40");
    ASSERT_TRUE(game.isOpen(UI::TeamArenaView));
}

TEST(TeamArenaJourney, FromAnInvitationToATeamThatHasSignedUp) {
    TestGame game{{.season = Season::Contests}};
    enterArena(game);
    tapAndSettle(game, "btn_team");
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isVisible("btn_leave")) << "the hall turned to the new team";
    tapAndSettle(game, "btn_leave");
    confirm(game);
    EXPECT_FALSE(arena().getHasTeam());

    tapAndSettle(game, "sc_tab1");
    tapAndSettle(game, "btn_create");
    // A refused name leaves the dialog open, which is why the next name can be typed into the same
    // field.
    game.type("hedit_name", "idiot");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("not allowed"));
    game.type("hedit_name", "Peach Oath");
    game.tap("wt2.btn_change");
    game.settle();
    game.tapText("1000K");
    game.settle();
    tapAndSettle(game, "btn_ok");
    // The space is dropped from the typed name.
    EXPECT_EQ(arena().getMyTeamVo().getTeamName(), "PeachOath");
    // Limits count from one: "1000K" is the third choice.
    EXPECT_EQ(arena().getMyTeamVo().getLimitFightIndex(), 3);

    tapAndSettle(game, "wt_add");
    tapAndSettle(game, "btn_agree");
    EXPECT_EQ(arena().getMyTeamVo().player_list.size(), 2u);
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_sign");
    EXPECT_TRUE(game.shows("It takes three players to sign up"));

    tapAndSettle(game, "wt_add");
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "btn_invite");
    // The view closes by itself once the third member has joined, so the test waits for that
    // instead of tapping a close button.
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::TeamArenaInviteView); }))
        << "a full team needs nobody else";
    tapAndSettle(game, "btn_sign");
    EXPECT_TRUE(arena().getIsSign());
    tapAndSettle(game, "btn_cancelSign");
    EXPECT_FALSE(arena().getIsSign());
}

TEST(TeamArenaJourney, AWeakerTeamIsBeatenInBattleAndThenByItsResultAlone) {
    TestGame game{{.season = Season::Contests}};
    beginChallenges(game);
    enterArena(game);
    const Amount score = arena().getMyTeamVo().getScore();
    game.tap("sc_challenge.btn_challenge");
    game.settle();
    tapAndSettle(game, "btn_battle");
    // This is a copy on purpose: a reference would follow the model and compare the new line-up
    // with itself.
    const std::vector<TeamArenaHero> heroes = arena().getMyTeamVo().getLeaderInfo()->hero_list;
    tapAndSettle(game, "btn_form");
    tapAndSettle(game, "btn_onekey");
    tapAndSettle(game, "btn_save");
    game.advance(6);
    EXPECT_NE(arena().getMyTeamVo().getLeaderInfo()->hero_list, heroes) << "the team has the new line-up";
    if (game.isVisible("btn_onekey")) tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn1");
    tapAndSettle(game, "btn_battle");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
    // The skip button may be hidden or out of reach on some rounds, so each round taps it only if
    // it can, then looks for the result.
    EXPECT_TRUE(game.advanceUntil(
        [&] {
            if (game.isVisible("btn_skip") && TestGame::reach(game.find("btn_skip"))) game.tap("btn_skip");
            return game.isOpen(UI::BattleTeamArenaSuccView);
        },
        120));
    tapAndSettle(game, "btn_back_arena");
    EXPECT_GT(arena().getMyTeamVo().getScore(), score);
    EXPECT_TRUE(game.isOpen(UI::TeamArenaView));

    if (!game.isOpen(UI::TeamArenaChallengeView)) game.tap("sc_challenge.btn_challenge");
    game.settle();
    // With the box ticked, the second battle goes from the confirmation straight to its result.
    // The two taps on btn_battle below are the one in the list and the one in the confirmation.
    game.tap("cb1");
    tapAndSettle(game, "btn_battle");
    tapAndSettle(game, "btn_battle");
    EXPECT_TRUE(game.isOpen(UI::BattleTeamArenaSuccView));
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    tapAndSettle(game, "btn_back_arena");

    if (game.isOpen(UI::TeamArenaChallengeView)) tapAndSettle(game, "btn_close");
    // Both battles count, the one that was played and the one that was skipped.
    EXPECT_EQ(game.text("lab_num"), "2/20");
    tapAndSettle(game, "btn_battleAward");
    tapAndSettle(game, "btn_claim");
    EXPECT_FALSE(arena().getHasAward());
}

TEST(TeamArenaJourney, TheLinkToItsShopOpensTheArenaBeneath) {
    TestGame game{{.season = Season::Contests}};
    // Nothing has opened the arena yet, so the event has to bring up both views.
    fireGlobalEvent(Event::GoToTeamArenaShop);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::TeamArenaView));
    EXPECT_TRUE(game.isOpen(UI::TeamArenaShopView));
}

}  // namespace
