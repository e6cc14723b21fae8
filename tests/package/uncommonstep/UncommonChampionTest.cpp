/*
 * Plays the knockout against the test server, first as scenarios that bring the hall to a chosen
 * stage and tab, then as tests of betting, replays, the bracket, flying comments and ranks. The
 * stage moves in three ways: by commands of the game master, by the clock running out, or by
 * messages pushed straight to the client when a test needs exact data. Many checks count the
 * requests sent, because a page that asks twice or for the wrong group can look right on the
 * screen.
 */
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionScreens.h"
#include "package/chat/ChatProtocol.h"
#include "package/friend/FriendProtocol.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopScreens.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace UncommonStepDefine;
using ChampionDefine::RequestType;
using Stage = ChampionDefine::Champion_Battle_Stage;
using testing::ElementsAre;

namespace {

/// The hall of the knockout, after these commands of the game master.
void openKnockout(TestGame& game, KnockoutTab tab = KnockoutTab::MyMatch,
                  const std::vector<std::string>& commands = {}) {
    for (const std::string& command : commands) runCommand(game, "ranked " + command);
    // The commands may bring up an invitation, a result or the top three, and these would lie over
    // the hall. They are closed after the commands have run and before the hall opens.
    for (const UIName popup :
         {UIName(UI::ActivitySignView), UIName(UI::ChampionResultView), UIName(UI::ChampionTop3View)})
        Game().UI.closeUI(popup);
    game.advance(3);
    Game().UI.openUI(UI::UncommonChamptionMatchView, {tab});
    game.settle();
}

}  // namespace

SCENARIO(UncommonChamptionMatchView, .season = Season::Contests) {
    openKnockout(game);
}
SCENARIO(UncommonChampionMyMatchView, .season = Season::Contests) {
    openKnockout(game, KnockoutTab::MyMatch, {"knockout 2"});
}
SCENARIO(UncommonChampionMyMatchView, .variant = "out", .season = Season::Contests) {
    openKnockout(game, KnockoutTab::MyMatch, {"knockout 6"});
}
SCENARIO(UncommonChampionGuessView, .season = Season::Contests) {
    // The number starts that round and "next" moves it one stage on, here to the time of betting.
    openKnockout(game, KnockoutTab::Guess, {"knockout 1", "next"});
}
SCENARIO(UncommonChampionClashView, .season = Season::Contests) {
    openKnockout(game, KnockoutTab::Clash, {"knockout 3"});
}
SCENARIO(UncommonChampionClashView, .variant = "decided", .season = Season::Contests) {
    openKnockout(game, KnockoutTab::Clash, {"knockout 4"});
    tapAndSettle(game, "sc_type1");
}
SCENARIO(UncommonChampionClashView, .variant = "top16", .season = Season::Contests) {
    openKnockout(game, KnockoutTab::Clash, {"knockout 5", "next"});
}
SCENARIO(UncommonChampionClashView, .variant = "champion", .season = Season::Contests) {
    // Seven rounds bring 128 players down to one, so round 7 is the final. Three more stages see
    // it decided.
    openKnockout(game, KnockoutTab::Clash, {"knockout 7", "next", "next", "next"});
}
SCENARIO(UncommonChampionClashView, .variant = "match", .season = Season::Contests) {
    openKnockout(game, KnockoutTab::Clash, {"knockout 3"});
    tapAndSettle(game, "wt_top128.btn_watch2");
}
SCENARIO(UncommonChampionClashView, .variant = "draw", .season = Season::Contests) {
    game.push(SC_ZZ_CHAMPION_STAGE_INFO{Stage::ACTIVITY_MATCH, 0, 0, serverTime() + 86400});
    // The answer repeats the type and group of the request and carries no matches, so the bracket
    // is drawn empty. The handler has to be in place before the hall opens, since the page asks
    // for its group on opening.
    game.server().on<CS_GET_ZZ_TOP_GROUP_INFO>([](auto& session, const CS_GET_ZZ_TOP_GROUP_INFO& request) {
        session.send(SC_GET_ZZ_TOP_GROUP_INFO{request.type, request.group_type, request.group_id});
    });
    openKnockout(game, KnockoutTab::Clash);
}
SCENARIO(UnCommonChampionRankView, .season = Season::Contests) {
    openKnockout(game, KnockoutTab::ChampionRank, {"knockout 5"});
}
SCENARIO(UncommonBarrageView, .season = Season::Contests) {
    openKnockout(game, KnockoutTab::MyMatch, {"knockout 1"});
    game.advance(9);
}

namespace {

class Knockout : public testing::Test {
protected:
    // A view can be open and yet hidden, so both are checked. A closed view gives a null reference
    // and counts as not flying.
    static bool flies() {
        const Ref<BaseView> barrage = Game().UI.getOpenUI(UIName(UI::UncommonBarrageView));
        return barrage && barrage->getRoot()->isVisible();
    }

    TestGame game{{.season = Season::Contests}};
};

}  // namespace

TEST_F(Knockout, FromTheInvitationToTheReplayOfTheGuessedMatch) {
    // The shop is open beforehand to check that accepting the invitation closes it on the way to
    // the hall.
    ShopController::get().openShopView();
    runCommand(game, "ranked knockout 2");
    runCommand(game, "ranked next");
    ASSERT_TRUE(game.isOpen(UI::ActivitySignView));
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isOpen(UI::DialogTabShopView)) << "it would cover the hall";
    ASSERT_TRUE(game.isOpen(UI::UncommonChampionMyMatchView));

    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "btn_left");
    // The largest bet is chosen and then confirmed, after which the page shows it as 100.
    game.tap("btn_max");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.text("lab_value"), "100");
    EXPECT_TRUE(game.shows("Your Bet"));
    // A bet on the other side is turned down with a message, and the count of requests stays at
    // one, so the refusal comes without asking the server.
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.shows("You have already bet on this match."));
    EXPECT_EQ(game.sent<CS_ZZ_CHAMPION_PLAYER_GUESS>().size(), 1u);
    tapAndSettle(game, "btn_myGuess");
    EXPECT_TRUE(game.isOpen(UI::ChampionGuessLogView));
    EXPECT_EQ(textsOf(game, "lab_match"), std::vector<std::string>{"King's Knockout, round 2"});
    Game().UI.closeUI(UI::ChampionGuessLogView);

    // The stage is announced twice, but the page asks once.
    game.clearSent();
    runCommand(game, "ranked next");
    game.settle();
    EXPECT_EQ(game.sent<CS_GET_MY_ZZ_GUESS_VS_INFO>().size(), 1u);
    // One request for the video goes with the one about the guess. Had the page asked for each
    // announcement, the replay could have been started twice.
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 1u);
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    // Nobody closes the replay: it must end by itself within 200 seconds and give way to the page
    // of guesses. As it is no fight of the player's own, no award is asked for.
    EXPECT_TRUE(game.advanceUntil([this] { return !game.isOpen(UI::BattleScene); }, 200));
    EXPECT_TRUE(game.isOpen(UI::UncommonChampionGuessView));
    EXPECT_TRUE(game.sent<CS_BATTLE_AWARD>().empty());
}

TEST_F(Knockout, ACountdownEndsInTheNextStage) {
    const UncommonStepModel& knockout = UncommonStepController::get().getModel();
    EXPECT_EQ(knockout.getRound(), 0);
    // No command is used here. Each jump goes one second past a countdown, of 600 and then of 300
    // seconds, and the client must reach the next stage from that alone.
    game.jump(601);
    game.settle();
    EXPECT_EQ(knockout.getRound(), 1);
    game.jump(301);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ActivitySignView)) << "the invitation to bet";
}

TEST_F(Knockout, TheBracketTurnsToTheOwnGroupAndShowsItsMatches) {
    openKnockout(game, KnockoutTab::Clash, {"knockout 3"});
    // Lists the groups asked for since the requests were last cleared, in the order of asking.
    const auto groups = [this] {
        std::vector<int> asked;
        for (const auto& request : game.sent<CS_GET_ZZ_TOP_GROUP_INFO>()) asked.push_back(request.group_id);
        return asked;
    };
    // The page starts with group 1 and, once it learns that the player is in group 5, asks for
    // that one as well.
    EXPECT_THAT(groups(), ElementsAre(1, 5));
    EXPECT_EQ(game.findAll("img_own").size(), 3u) << "in each round so far";
    EXPECT_FALSE(game.isVisible("btn_tip") || game.isVisible("lab_title"));

    // The own way here began with a match, and somebody else's with a bye.
    const Ref<Widget> bracket = game.find("wt_top128");
    int buttons = 0;
    for (const Ref<Widget>& button : bracket->findNumbered("btn_watch")) buttons += button->isVisible();
    EXPECT_EQ(buttons, 5);
    tapAndSettle(game, "btn_watch2");
    EXPECT_TRUE(game.isVisible("wt_match"));
    tapAndSettle(game, "wt_form.btn_watch");
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    // Closing the replay also closes the match it was started from, so the bracket is back without
    // another tap.
    BattleController::get().closeBattleScene();
    game.settle();
    EXPECT_TRUE(game.isVisible("wt_bracket")) << "the match has closed with its replay";

    // Another type begins with its first group, and turns to the own one when it is new.
    game.clearSent();
    tapAndSettle(game, "sc_type2");
    tapAndSettle(game, "sc_type1");
    // Each change of type asks for its first group only. There is no second turn to group 5, so
    // none of the player's own matches is marked as chosen.
    EXPECT_THAT(groups(), ElementsAre(1, 1));
    EXPECT_TRUE(game.findAll("img_chosen").empty());
    tapAndSettle(game, "sc_tab1");
    EXPECT_TRUE(game.isVisible("btn_tip") && game.isVisible("lab_title"));
}

TEST_F(Knockout, AGroupWithoutAllItsMatchesIsDrawnAsFarAsItIsKnown) {
    openKnockout(game, KnockoutTab::Clash);
    // A player with the id "0" stands for an empty place. Set against Ann, it turns her match into
    // a bye.
    const BracketPlayer ann{PlayerId("1"), "Ann", 1, 1, 2}, bob{PlayerId("2"), "Bob", 1, 1, 2}, nobody{PlayerId("0")};
    const auto push = [this](UncommonChampionGroupType type, int group, std::vector<BracketMatch> matches) {
        game.push(SC_GET_ZZ_TOP_GROUP_INFO{RequestType::Update, type, group, 0, std::move(matches)});
    };
    tapAndSettle(game, "sc_type3");
    // An empty list is a valid answer: the places are drawn as undecided and the winner stays
    // open.
    push(UncommonChampionGroupType::Top4, 1, {});
    EXPECT_EQ(game.text("wt_top4.wt_winner"), "Who will it be?");
    EXPECT_EQ(game.text("wt_top4.wt_1_1"), "Undecided");
    EXPECT_FALSE(game.isVisible("pgv_group"));

    // The second match here has an empty place, so wt_1_2 reads "Bye" and btn_watch1 is hidden, as
    // there was no fight to watch. The other two matches have both players and keep their buttons.
    push(UncommonChampionGroupType::Top4, 1,
         {{700001, PlayerId("1"), {ann, bob}},
          {600001, PlayerId("1"), {ann, nobody}},
          {600002, PlayerId("2"), {ann, bob}}});
    EXPECT_EQ(game.text("wt_top4.wt_1_2"), "Bye");
    EXPECT_FALSE(game.isVisible("wt_top4.btn_watch1"));
    EXPECT_TRUE(game.isVisible("wt_top4.btn_watch2"));
    EXPECT_TRUE(game.isVisible("wt_top4.btn_watch3"));
    tapAndSettle(game, "wt_top4.wt_winner.wt_head");
    EXPECT_EQ(game.sent<CS_GET_PLAYER_INFO>().at(0).playerId, PlayerId("1"));
    Game().UI.closeAllDialogOpenUI2();

    // This answer belongs to a type that is no longer on show. It must not be drawn over the
    // current bracket, or a slow server could replace what the player has just chosen.
    push(UncommonChampionGroupType::Top32, 1, {});
    EXPECT_EQ(game.text("wt_top4.wt_1_2"), "Bye") << "a late answer";
}

TEST_F(Knockout, CommentsFlyOverTheMatchesOnly) {
    openKnockout(game, KnockoutTab::MyMatch, {"knockout 1"});
    EXPECT_TRUE(flies());
    // Comments belong to the tabs that show single matches. The bracket and both tabs of ranks
    // hide them, and going back to the guesses brings them out again.
    for (const char* tab : {"sc_tab3", "sc_tab4", "sc_tab5"}) {
        tapAndSettle(game, tab);
        EXPECT_FALSE(flies());
    }
    tapAndSettle(game, "sc_tab2");
    EXPECT_TRUE(flies());

    tapAndSettle(game, "btn_send");
    game.type("hedit_text", "Onwards!");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.sent<CS_CHAT_SEND>().at(0).channel, ChatDefine::channelID::Uncommon);
    EXPECT_TRUE(game.advanceUntil([this] { return game.shows("Onwards!"); }));
    // The comments are a view of their own, so the hall has to take them along when it closes.
    Game().UI.closeUI(UI::UncommonChamptionMatchView);
    EXPECT_FALSE(game.isOpen(UI::UncommonBarrageView));
}

TEST_F(Knockout, TwoTabsShareThePageOfRanks) {
    openKnockout(game, KnockoutTab::ChampionRank, {"knockout 5"});
    const Ref<BaseView> page = Game().UI.getOpenUI(UIName(UI::UnCommonChampionRankView));
    EXPECT_FALSE(game.isVisible("lab_title"));
    const auto names = textsOf(game, "lbl_name");
    tapAndSettle(game, "sc_tab5");
    // The view is the same object as before and only its content has changed. Whatever one tab
    // sets on it, such as the title, must therefore be set or hidden again by the other.
    EXPECT_EQ(Game().UI.getOpenUI(UIName(UI::UnCommonChampionRankView)), page);
    EXPECT_NE(textsOf(game, "lbl_name"), names);
    EXPECT_TRUE(game.isVisible("lab_title"));
    ASSERT_EQ(game.sent<CS_GET_ZZDWS_RANK_INFO>().size(), 2u);
    // The two fields differ for this tab: the list asked for is that of Champion, while it is
    // shown as Uncommon. One cannot be derived from the other.
    EXPECT_EQ(game.sent<CS_GET_ZZDWS_RANK_INFO>()[1].type, UncommonRankType::Champion);
    EXPECT_EQ(game.sent<CS_GET_ZZDWS_RANK_INFO>()[1].show_type, UncommonRankType::Uncommon);
}

TEST_F(Knockout, WhoHasNoMatchIsToldWhy) {
    openKnockout(game);
    EXPECT_EQ(game.text("lab_state"), "The best are about to meet");
    EXPECT_TRUE(game.shows("It begins in"));
    runCommand(game, "ranked knockout 5");
    game.settle();
    EXPECT_TRUE(game.isVisible("wt_match"));
    // Three stages on, the match of round 5 has been fought and lost. The battle scene is closed
    // before the hall's text is read.
    for (int stage = 0; stage < 3; ++stage) runCommand(game, "ranked next");
    BattleController::get().closeBattleScene();
    game.settle();
    EXPECT_EQ(game.text("lab_state"), "You have been beaten");
    // An empty answer means that the player has no part in the knockout at all, which is worded
    // differently from a defeat.
    game.push(SC_GET_MY_ZZ_CHAMPION_INFO{RequestType::Update, {}});
    EXPECT_EQ(game.text("lab_state"), "This knockout goes on without you");

    game.push(SC_ZZ_CHAMPION_STAGE_INFO{Stage::Close, 0, 0, serverTime() + 86400});
    EXPECT_FALSE(game.isOpen(UI::UncommonChamptionMatchView)) << "there is nothing more to see";
}
