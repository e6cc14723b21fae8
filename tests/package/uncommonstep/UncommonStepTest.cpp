#include "core/utils/TimeUtil.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/chat/ChatProtocol.h"
#include "package/common/CommonTexts.h"
#include "package/formation/FormationScreens.h"
#include "package/link/LinkDefine.h"
#include "package/props/PropsScreens.h"
#include "package/task/TaskProtocol.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/model/UncommonStepParams.h"
#include "package/vip/VIPScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace UncommonStepDefine;
using enum ITEM_AWARD_STATE;
using testing::ElementsAre;

namespace {

UncommonStepController& controller() {
    return UncommonStepController::get();
}

// Reads the model that the controller owns, so a check made through it sees what the pushed
// packets and the taps have changed.
UncommonStepModel& season() {
    return controller().getModel();
}

// Settles before returning, so that callers can look up widgets straight away.
void openSeason(TestGame& game, MATCH_TYPE page = MATCH_TYPE::CONVENTION) {
    controller().openUncommonStepView(page);
    game.settle();
}

// The command has to come before the view is opened: without it the king page shows a tier that is
// not open yet, and its buttons send nothing. The three seconds in between let the new state
// arrive first.
void openKingTier(TestGame& game) {
    runCommand(game, "ranked 19");
    game.advance(3);
    openSeason(game, MATCH_TYPE::KING);
}

// The button tapped here is the one on the season view. The matching view has a button of the same
// name, which starts the search, so a further tap on btn_matching after this helper means
// something else.
void openMatching(TestGame& game) {
    openSeason(game);
    tapAndSettle(game, "btn_matching");
}

// Settles first because the award popup follows the claim's answer. A missing popup is recorded as
// a failure without ending the test, so the caller's later checks still run.
void closeAwards(TestGame& game) {
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

// Builds the result packet that the win and defeat views read. Attributes are keyed from 1 by
// position, because the size is read before the new entry is added, and the series continues the
// same numbering. With eight values and three series matches, the values get keys 1 to 8 and the
// matches 9 to 11. A value left out in the middle would therefore shift all that follow.
BattleResult resultOf(std::vector<Amount> values, const std::vector<SeriesMatch>& series = {}) {
    BattleResult result{.items = {{.tid = 27, .num = 120}, {.tid = 1, .num = 15000}}};
    for (const Amount value : values) result.attrs.push_back({static_cast<int>(result.attrs.size()) + 1, value});
    for (const SeriesMatch match : series)
        result.attrs.push_back({static_cast<int>(result.attrs.size()) + 1, static_cast<Amount>(match)});
    return result;
}

}  // namespace

SCENARIO(UncommonStepView) {
    openSeason(game);
}
SCENARIO(UncommonStepView, .variant = "climbing") {
    game.server().ignore<CS_GET_CFDWS_REGULAR_SEASON_INFO>();
    openSeason(game);
    // Both ends are set relative to the server's time, which puts the view halfway through the
    // season whenever the scenario runs. The reward dan equals the current dan, 9, and is marked
    // claimable.
    game.push(SC_GET_CFDWS_REGULAR_SEASON_INFO{.season = 3,
                                               .area = 2,
                                               .begin_time = serverTime() - 900'000,
                                               .end_time = serverTime() + 900'000,
                                               .dan = 9,
                                               .dan_exp = 120,
                                               .buffer_exp = 32,
                                               .reward_dan = 9,
                                               .reward_state = DanRewardState::Claimable,
                                               .rank = 0});
}
SCENARIO(UncommonStepView, .variant = "king") {
    runCommand(game, "ranked 19");
    openSeason(game, MATCH_TYPE::KING);
    game.advance(3);
}
SCENARIO(UncommonStepView, .variant = "kingSoon") {
    // Without the command that the king variant runs first, the same page shows the tier before it
    // opens.
    openSeason(game, MATCH_TYPE::KING);
}
SCENARIO(UncommonstepMatchingView) {
    openMatching(game);
}
SCENARIO(UncommonstepMatchingView, .variant = "searching") {
    openMatching(game);
    // No time passes after the tap, which keeps the view in its search. The matched variant
    // differs just by the four seconds it waits.
    game.tap("btn_matching");
}
SCENARIO(UncommonstepMatchingView, .variant = "matched") {
    openMatching(game);
    game.tap("btn_matching");
    game.advance(4);
}
SCENARIO(UncommonstepMatchingView, .variant = "skips") {
    // Set on the model before the view is opened, so that the view has it from the start.
    season().setSkilFormatoinState(true);
    openMatching(game);
    game.tap("btn_matching");
    game.advance(3);
}
SCENARIO(UncommonStepSuccView) {
    // Values seven and eight are 12 and 13 here. The exp variant has 12 in both and the down
    // variant of the defeat falls from 12 to 11; those two also pass no series, so their
    // attributes end at key 8.
    controller().openUncommonStepSuccView(
        resultOf({0, 24, 2140, 37, 2165, 35, 12, 13}, {SeriesMatch::Won, SeriesMatch::Lost, SeriesMatch::Won}));
}
SCENARIO(UncommonStepSuccView, .variant = "exp") {
    controller().openUncommonStepSuccView(resultOf({155, 24, 2140, 37, 2165, 35, 12, 12}));
}
SCENARIO(UncommonStepFailView) {
    controller().openUncommonStepFailView(
        resultOf({210, 24, 2140, 37, 2125, 38, 12, 12}, {SeriesMatch::Won, SeriesMatch::Lost, SeriesMatch::Awaited}));
}
SCENARIO(UncommonStepFailView, .variant = "down") {
    controller().openUncommonStepFailView(resultOf({105, 0, 2140, 37, 2125, 38, 12, 11}));
}
SCENARIO(UncommonStepPersonalView) {
    Game().UI.openUI(UI::UncommonStepPersonalView);
}
SCENARIO(UncommonStepPersonalView, .variant = "season") {
    Game().UI.openUI(UI::UncommonStepPersonalView);
    // The tabs have to be there before one can be tapped, hence the settling in between.
    game.settle();
    game.tap("sc_tab2");
}
SCENARIO(UncommonStepSharePersonalView) {
    // The card is filled from the argument and not from the player's own season, so no server
    // answer is needed. Fields left out keep their defaults, as nearly all do for season 3.
    controller().openUncommonStepSharePersonalView(
        {{{.season = 0, .dan = 12, .dan_history = 14, .score = 2140, .score_history = 2310}, {.season = 3}}});
}
SCENARIO(UncommonStepAwardView) {
    Game().UI.openUI(UI::UncommonStepAwardView);
}
SCENARIO(KingUncommonEnemyView) {
    openKingTier(game);
    tapAndSettle(game, "playerNode2");
}
SCENARIO(KingUncommonTopView) {
    openKingTier(game);
    tapAndSettle(game, "btn_seasonLegend");
    game.advance(1);
}
SCENARIO(KingMatchRankAwardView) {
    openKingTier(game);
    game.tap("btn_rankPreview");
}
SCENARIO(HistoryRecordView) {
    controller().openHistoryRecordView();
    game.advance(1);
}
SCENARIO(UncommonStepExperienceView) {
    controller().openUncommonStepExperienceView();
}
SCENARIO(UncommonStepExperienceView, .variant = "bought") {
    controller().openUncommonStepExperienceView();
    game.settle();
    // Copies the course the model already holds and changes two fields, so that the rest of the
    // pushed packet stays consistent. The settling above is needed for this: the course has to
    // have arrived before it is dereferenced.
    SC_GET_DAN_COURSE_INFO course = *season().getCorseInfo();
    course.is_bought = true;
    course.award_list = {{51001, Got}, {51002, Got}, {51003, CanGet}, {51004, CanGet}, {51011, CanGet}};
    game.push(course);
}
SCENARIO(UncommonStepExperienceView, .variant = "tasks") {
    controller().openUncommonStepExperienceView();
    game.settle();
    game.tap("sc_tab2");
}
SCENARIO(UncommonStepFightRecordView) {
    Game().UI.openUI(UI::UncommonStepFightRecordView);
}
SCENARIO(UncommonStepfightVideoView) {
    Game().UI.openUI(UI::UncommonStepFightRecordView);
    game.settle();
    game.tap("btn_data");
}
SCENARIO(UncommonStepZoneListView) {
    Game().UI.openUI(UI::UncommonStepZoneListView);
}

namespace {

// Gives each journey a game of its own, so that commands, ignored requests and the list of sent
// packets do not carry over from one test to the next.
class UncommonStepJourney : public testing::Test {
protected:
    // Waits in game time until the screen is open and returns false if the limit passes first.
    bool opens(UIName screen, double limit = 10) {
        return game.advanceUntil([&] { return game.isOpen(screen); }, limit);
    }
    /// Leaves the fight as soon as its scene lets the player.
    bool watchBattle(UIName result) {
        // The condition does the tapping as well as the checking, since it is evaluated again as
        // the game advances. Visibility is asked first so that find is not used on a missing
        // button, and reach keeps it from tapping one that cannot be touched yet. The limit of 200
        // leaves room for a fight that has to be watched for a while.
        return game.advanceUntil(
            [&] {
                if (game.isVisible("btn_skip") && TestGame::reach(game.find("btn_skip"))) game.tap("btn_skip");
                return game.isOpen(result);
            },
            200);
    }
    // Counts the match requests since the start or since the last clearSent, whichever is later.
    int countMatches() const { return static_cast<int>(game.sent<CS_CFDWS_REGULAR_SEASON_MATCH>().size()); }

    TestGame game;
};

}  // namespace

TEST_F(UncommonStepJourney, FromTheTaskGuideToTheNextDan) {
    openFromTaskGuide(game, static_cast<int>(LinkId::UncommandStep));
    ASSERT_TRUE(game.isOpen(UI::UncommonStepView));
    tapAndSettle(game, "btn_matching");
    // A plain tap, since settling could let the search finish before its text is checked. The next
    // tap lands on the same button during the search and must not send a second request.
    game.tap("btn_matching");
    EXPECT_EQ(game.text("btn_matching"), "Searching.");
    game.tap("btn_matching");
    EXPECT_EQ(countMatches(), 1) << "a search is under way";
    ASSERT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_setForm"); }, 5));

    // The formation can be changed while the countdown to the fight runs. Closing it has to lead
    // back to the matching view, where the fight is then started by hand.
    tapAndSettle(game, "btn_setForm");
    ASSERT_TRUE(game.isOpen(UI::FormationView));
    EXPECT_TRUE(game.shows("The fight starts in"));
    tapAndSettle(game, "btn_close");
    ASSERT_TRUE(game.isOpen(UI::UncommonstepMatchingView));

    game.tap("btn_fight");
    ASSERT_TRUE(watchBattle(UI::UncommonStepSuccView));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::UncommonstepMatchingView));
    // Just the sum is fixed: the three matches of the series may be drawn as either widget,
    // depending on how far the series has come.
    EXPECT_EQ(game.findAll("wt_mark1").size() + game.findAll("simg_result").size(), 3u);
    EXPECT_TRUE(game.shows("Diamond IV"));
    // The result view is left by a tap on a bare point of the screen, not on a named button.
    game.tapAt({360, 20});
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::UncommonStepView));
    EXPECT_EQ(season().getDan(), 13);

    ASSERT_TRUE(hasRedDot(game.find("btn_receive")));
    tapAndSettle(game, "btn_receive");
    EXPECT_EQ(game.sent<CS_GET_CFDWS_REWARD>().size(), 1u);
    // The win brought the player to dan 13, and claiming its reward moves the reward dan on to the
    // next one, 14.
    EXPECT_EQ(season().getRewardDan(), 14);
}

TEST_F(UncommonStepJourney, ASearchThatFindsNobodyEndsInIdle) {
    // The command spoils a single search: the second one below finds an opponent without anything
    // being reset. The last check makes sure that the failed search did not lead to a fight.
    runCommand(game, "ranked nobody");
    openMatching(game);
    game.tap("btn_matching");
    game.advance(3);
    EXPECT_TRUE(game.shows("No opponent of your strength"));
    EXPECT_EQ(game.text("btn_matching"), "Find a Match");
    EXPECT_TRUE(game.isVisible("cb_skip"));

    // The next one starts afresh.
    game.tap("btn_matching");
    game.advance(3);
    EXPECT_TRUE(game.isVisible("btn_setForm"));
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
}

TEST_F(UncommonStepJourney, WithoutATryItCostsDiamonds) {
    runCommand(game, "ranked tired");
    openMatching(game);
    // Ten diamonds are too few, so even a confirmed purchase must stop before the match request.
    // With 1000 the same taps go through, and the buy count rises although no separate purchase
    // request is sent.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 10);
    tapAndSettle(game, "btn_matching");
    confirm(game);
    EXPECT_EQ(countMatches(), 0);
    EXPECT_TRUE(game.shows("Not enough diamonds"));

    setPlayer(game, AttributeDefine::KING_DIAMOND, 1000);
    tapAndSettle(game, "btn_matching");
    confirm(game);
    EXPECT_EQ(countMatches(), 1);
    EXPECT_TRUE(game.sent<CS_CFDWS_BUY_COUNT>().empty()) << "the match buys it";
    EXPECT_EQ(season().getBuyCount(), 1);
    game.advance(3);
    EXPECT_TRUE(game.isVisible("btn_setForm"));
}

TEST_F(UncommonStepJourney, ALateOpponentShowsAllTheSame) {
    game.server().ignore<CS_CFDWS_REGULAR_SEASON_MATCH>();
    openMatching(game);
    game.tap("btn_matching");
    // Three seconds are enough for an answered search to show its opponent, as other journeys here
    // do, so the missing button proves that the view is still waiting.
    game.advance(3);
    ASSERT_FALSE(game.isVisible("btn_setForm"));
    game.push(SC_CFDWS_REGULAR_SEASON_MATCH{{{.player_name = "CedarWolf", .dan = 12, .player_image = 2}}, 0});
    game.settle();
    EXPECT_TRUE(game.isVisible("btn_setForm"));
    EXPECT_TRUE(game.shows("CedarWolf"));

    // And also after the screen was closed.
    tapAndSettle(game, "btn_close");
    // The view is built anew here, from the season view's button, so the opponent has to come from
    // the model and not from the closed screen.
    tapAndSettle(game, "btn_matching");
    EXPECT_TRUE(game.isVisible("btn_setForm"));
}

TEST_F(UncommonStepJourney, AMatchWhoseScreenWasClosedIsFoughtWithoutAScene) {
    openMatching(game);
    // With the box ticked the match offers no change of formation and shows just the time at which
    // it begins.
    game.tap("cb_skip");
    game.tap("btn_matching");
    game.advance(3);
    EXPECT_FALSE(game.isVisible("btn_setForm"));
    EXPECT_TRUE(game.isVisible("lab_beginTime"));
    tapAndSettle(game, "btn_close");
    // The view is closed by now, so the countdown has to go on without it and send the battle
    // itself. The result then opens although no battle scene was shown.
    ASSERT_TRUE(game.advanceUntil([this] { return !game.sent<CS_BATTLE>().empty(); }, 6));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    EXPECT_TRUE(opens(UI::UncommonStepSuccView, 200));
}

TEST_F(UncommonStepJourney, AReplayLeavesTheMatchedOpponentAlone) {
    openMatching(game);
    game.tap("btn_matching");
    game.advance(4);
    tapAndSettle(game, "btn_close");
    // Leads through the fight records to a replay. The path with a dot picks the button inside
    // that panel. The replay runs through the same battle scene as a real fight, yet the opponent
    // found beforehand must still be in the model.
    tapAndSettle(game, "wt_normalPanel.btn_challenge");
    tapAndSettle(game, "btn_data");
    tapAndSettle(game, "btn_review");
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    game.advance(3);
    EXPECT_TRUE(season().getMatchPlayerVo());
}

TEST_F(UncommonStepJourney, ANewLinkBringsTheTriesBack) {
    openMatching(game);
    game.tap("btn_matching");
    game.server().cutLinks();
    // Waiting for zero first matters. The tries are above zero before the cut, so the second wait
    // alone would pass at once on the old value.
    ASSERT_TRUE(game.advanceUntil([] { return season().getChllangeCount() == 0; }));
    ASSERT_TRUE(game.advanceUntil([] { return season().getChllangeCount() > 0; }));
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::UncommonstepMatchingView));
    EXPECT_EQ(game.text("btn_matching"), "Find a Match");
    // Drops the request of the interrupted search, so that the count of 1 below belongs to the new
    // one.
    game.clearSent();
    game.tap("btn_matching");
    EXPECT_EQ(countMatches(), 1);
}

TEST_F(UncommonStepJourney, TheKingTierOpensRefreshesAndSells) {
    openSeason(game, MATCH_TYPE::KING);
    game.tap("btn_refreshPlayer");
    EXPECT_TRUE(game.sent<CS_ZZDWS_REFRESH_CHALLENGE>().empty()) << "not open yet";

    runCommand(game, "ranked 19");
    game.settle();
    // Kept from before the refresh, to show that the tap brings other opponents. Right afterwards
    // the button is disabled.
    const auto ranks = textsOf(game, "lab_rank");
    tapAndSettle(game, "btn_refreshPlayer");
    EXPECT_NE(textsOf(game, "lab_rank"), ranks);
    EXPECT_FALSE(game.find("btn_refreshPlayer")->isEnabled());
    tapAndSettle(game, "btn_buyBattleTimes");
    confirm(game);
    // A bought try is added on top of the five, so the first number may exceed the second.
    EXPECT_EQ(game.text("lab_battleTime"), "6/5");
    tapAndSettle(game, "playerNode1");
    EXPECT_TRUE(game.isOpen(UI::KingUncommonEnemyView));
    Game().UI.closeUI(UI::KingUncommonEnemyView);
    game.settle();

    // Its opponents are known once it is open.
    const Seconds open = ConfigManager::getSystemParam(SeasonParam::kKingDays) * TimeUtil::kDay;
    // The tier is open for the given number of days before its end. An end at now + 2 + open
    // therefore makes it open at now + 2: the opponents are still hidden at first and shown after
    // advancing by 4.
    game.push(SC_GET_PLAYER_ZZDWS_INFO{24, serverTime() + 2 + open, 5, 0, {}});
    EXPECT_FALSE(game.isVisible("playerNode1.wt_info"));
    game.advance(4);
    EXPECT_TRUE(game.isVisible("playerNode1.wt_info"));

    // A tick that jumps over its end asks what comes next, once.
    game.push(SC_GET_PLAYER_ZZDWS_INFO{24, serverTime() + 5, 5, 0, {}});
    // Ignored after the push, so that no answer can bring a new end and restart the countdown. The
    // end is 5 seconds away and the jump is 10, so the clock never stands exactly on it. The 3
    // seconds that follow would expose a request repeated on later ticks.
    game.server().ignore<CS_GET_PLAYER_ZZDWS_INFO>();
    game.clearSent();
    game.jump(10);
    game.advance(3);
    EXPECT_EQ(game.text("lab_endTime"), "00:00:00");
    EXPECT_EQ(game.sent<CS_GET_PLAYER_ZZDWS_INFO>().size(), 1u);

    // Its info does not cover the other page.
    game.tap("btn_tabItem_1");
    game.push(SC_GET_PLAYER_ZZDWS_INFO{24, serverTime() + 5, 5, 0, {}});
    game.settle();
    EXPECT_TRUE(game.isVisible("btn_matching"));
}

TEST_F(UncommonStepJourney, ABoughtChallengeIsFoughtAtOnce) {
    openKingTier(game);
    runCommand(game, "ranked tired");
    game.settle();
    tapAndSettle(game, "btn_refreshPlayer");
    tapAndSettle(game, "playerNode1");
    ASSERT_TRUE(game.isOpen(UI::KingUncommonEnemyView));
    // Target and rank are copied before the fight, because the fight changes both the list and the
    // rank. A better rank is a lower number, hence the less-than at the end.
    const std::string target = season().getKingUncommonStepVo().getPlayerList().front().player_id.value;
    const int rank = season().getKingUncommonStepVo().getRank();
    game.tap("btn_fight");
    // The tap merely asks whether to buy a try. The battle request goes out once that is
    // confirmed, without a second tap on btn_fight.
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
    confirm(game);
    ASSERT_TRUE(game.advanceUntil([this] { return !game.sent<CS_BATTLE>().empty(); }));
    EXPECT_THAT(game.lastSent<CS_BATTLE>(), testing::HasSubstr(target));
    ASSERT_TRUE(watchBattle(UI::BattleArenaSuccView));
    tapAndSettle(game, "btn_back_arena");
    EXPECT_TRUE(game.isOpen(UI::UncommonStepView));
    EXPECT_FALSE(game.isOpen(UI::KingUncommonEnemyView));
    EXPECT_LT(season().getKingUncommonStepVo().getRank(), rank);
}

TEST_F(UncommonStepJourney, AThumbsUpCountsUnlessItIsRefused) {
    openKingTier(game);
    tapAndSettle(game, "btn_seasonLegend");
    // Both lambdas look the widget up again on each call, so they read the row as it is after the
    // latest packet.
    const auto likes = [this] { return game.text("wt_item1.lab_likes"); };
    const auto canLike = [this] { return game.find("wt_item1.btn_like")->isEnabledInTree(); };
    EXPECT_EQ(likes(), "117");
    tapAndSettle(game, "wt_item2.btn_like");
    EXPECT_EQ(game.text("wt_item2.lab_likes"), "95");
    EXPECT_TRUE(season().getKingUncommonStepVo().getGiveThumbsRedDoc()) << "two are left";

    game.server().ignore<CS_ZZDWS_GIVE_THUMBS>();
    game.tap("wt_item1.btn_like");
    // The like is counted at once, before the server has answered. The first answer, with 0 in its
    // second field, refuses it, so the count returns to 117 and the button is enabled again. The
    // second answer, with 1, confirms it and 118 stays.
    EXPECT_EQ(likes(), "118");
    EXPECT_FALSE(canLike());
    const PlayerId legend(game.sent<CS_ZZDWS_GIVE_THUMBS>().back().player_id);
    game.push(SC_ZZDWS_GIVE_THUMBS{legend, 0, 3});
    EXPECT_EQ(likes(), "117");
    EXPECT_TRUE(canLike());
    game.tap("wt_item1.btn_like");
    game.push(SC_ZZDWS_GIVE_THUMBS{legend, 1, 2});
    EXPECT_EQ(likes(), "118");
    EXPECT_FALSE(canLike());
}

TEST_F(UncommonStepJourney, TheHallOfHonourTurnsThroughTheSeasonsOfAZone) {
    openSeason(game);
    tapAndSettle(game, "wt_normalPanel.btn_record");
    ASSERT_TRUE(game.isOpen(UI::HistoryRecordView));
    EXPECT_THAT(game.text("lab_zone"), testing::StartsWith("Season 2"));
    const auto best = game.text("wt_place1.lab_name");
    tapAndSettle(game, "btn_right");
    // The season after the one shown first has no winners yet, and as it is the last one there is
    // no further step to the right.
    EXPECT_EQ(game.text("wt_place1.lab_name"), "Nobody yet");
    EXPECT_FALSE(game.isVisible("btn_right"));
    tapAndSettle(game, "btn_zone");
    tapAndSettle(game, "btn_look");
    EXPECT_THAT(game.text("lab_zone"), testing::StartsWith("Season 2"));
    // Choosing another zone starts again at season 2, and a different name in first place shows
    // that the zone has really changed.
    EXPECT_NE(game.text("wt_place1.lab_name"), best);
}

TEST_F(UncommonStepJourney, ASharedCardOpensFromTheChat) {
    openSeason(game);
    tapAndSettle(game, "btn_personal");
    EXPECT_FALSE(game.isVisible("btn_left"));
    tapAndSettle(game, "sc_tab2");
    EXPECT_FALSE(game.isVisible("btn_right")) << "the latest season";
    tapAndSettle(game, "btn_left");
    EXPECT_EQ(game.text("lab_heading"), "Season 2");
    tapAndSettle(game, "btn_share");
    tapAndSettle(game, "btn_world");
    // The value is the number of the season on show, 2, so the shared card is the one the player
    // was looking at.
    EXPECT_EQ(game.lastSent<CS_CHAT_SHARE>(), R"({"type":2,"channel":3,"attrs":[{"type":2,"value":2}]})");

    Game().UI.closeUI(UI::UncommonStepPersonalView);
    // This card holds seasons 0 and 3. One step left of the latest season reaches one that it
    // lacks, and the score falls back to 1000.
    controller().openUncommonStepSharePersonalView({{{.season = 0, .dan = 12}, {.season = 3, .dan = 12}}});
    game.settle();
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "btn_left");
    EXPECT_EQ(game.text("lab_score"), "1000") << "a season without the player";
}

TEST_F(UncommonStepJourney, RecordsAndAwards) {
    openSeason(game);
    tapAndSettle(game, "wt_normalPanel.btn_challenge");
    EXPECT_EQ(game.findAll("btn_data").size(), 2u);
    tapAndSettle(game, "btn_data");
    EXPECT_TRUE(game.isOpen(UI::UncommonStepfightVideoView));
    // Closes the records and the video view together, which uncovers the season view whose award
    // button is tapped next.
    Game().UI.closeAllDialogOpenUI2();
    game.settle();

    tapAndSettle(game, "btn_award");
    EXPECT_EQ(textsOf(game, "lab_dan").front(), "King V");
}

TEST(DanCourse, IsBoughtAndAllItsAwardsClaimed) {
    // Built by hand instead of through the fixture, because the platform setting has to be given
    // when the game is created.
    TestGame game({.settings = R"({"platform": "android"})"});
    openSeason(game);
    tapAndSettle(game, "wt_normalPanel.btn_experience");
    ASSERT_TRUE(game.isOpen(UI::UncommonStepExperienceView)) << game.screenText();
    EXPECT_EQ(game.text("lab_winCount"), "Matches won: 31");
    EXPECT_TRUE(game.isVisible("img_titleLock"));

    tapAndSettle(game, "btn_unlock");
    tapAndSettle(game, "btn_buy");
    // The purchase opens a success view as well as the award popup, and both have to go before the
    // course can be used again.
    Game().UI.closeUI(UI::PaySuccessView);
    closeAwards(game);
    EXPECT_FALSE(game.isVisible("btn_unlock"));
    EXPECT_FALSE(game.isVisible("img_titleLock"));
    tapAndSettle(game, "btn_claim");
    closeAwards(game);
    EXPECT_FALSE(game.find("btn_claim")->isEnabledInTree());
    EXPECT_FALSE(season().hasCourseAward());

    tapAndSettle(game, "sc_tab2");
    // The list is searched again on each round, since a claim changes it. The loop ends because a
    // claimed task no longer has the button; a claim without effect would keep it running.
    while (!game.findAll("btn_claim").empty()) {
        game.tap(game.findAll("btn_claim").front());
        closeAwards(game);
    }
    EXPECT_FALSE(season().isShowUncommonExperienceRed());
    tapAndSettle(game, "btn_fight");
    EXPECT_FALSE(game.isOpen(UI::UncommonStepExperienceView));
    EXPECT_TRUE(game.isOpen(UI::UncommonStepView));
}

TEST(DanCourse, APaidAwardNeedsThePurchaseAndItsGoal) {
    TestGame game;
    controller().openUncommonStepExperienceView();
    EXPECT_TRUE(game.findAll("img_lvGeted").empty()) << "until the server has answered";
    game.settle();
    // Pushes the tasks and then the course, and returns whether the level's awards can be claimed.
    // Award 51002 stays claimable in all four calls, so the result depends on the purchase and the
    // task's state alone.
    const auto offers = [&](bool isBought, TaskState state) {
        game.push(SC_TASK_INFO{0, {{.task_id = 51002, .state = state}, {.task_id = 51001}}});
        game.push(SC_GET_DAN_COURSE_INFO{.is_bought = isBought, .buy_group = 1, .award_list = {{51002, CanGet}}});
        return game.find("btn_claim")->isEnabledInTree();
    };
    EXPECT_FALSE(offers(true, TaskState::Incomplete));
    // A committed task has already given its free award, so without the purchase nothing is left.
    // A completed one still has the free award to give, and with the purchase a committed one
    // still has the paid award.
    EXPECT_FALSE(offers(false, TaskState::Committed));
    EXPECT_TRUE(offers(false, TaskState::Completed)) << "the free one";
    EXPECT_TRUE(offers(true, TaskState::Committed));
    EXPECT_THAT(textsOf(game, "lab_lv"), ElementsAre("1", "3"));

    // Completed tasks come first, unfinished ones next by rising id, and committed ones last. So
    // 53001 leads, 52002 and 53002 follow although they were pushed the other way round, and 52001
    // ends the list.
    game.push(SC_TASK_INFO{0, {{52001, TaskState::Committed}, {53002}, {52002}, {53001, TaskState::Completed}}});
    EXPECT_THAT(mapped(season().getSeasonTasks(), &TaskVo::task_id), ElementsAre(53001, 52002, 53002, 52001));
}
