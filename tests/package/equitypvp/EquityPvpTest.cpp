/*
 * Drives the contest's controller, model and screens through a simulated game: server packets are
 * pushed in, widgets are tapped by name, time is advanced by hand, and the checks read what is
 * shown, open or sent. Reports from the server fill the model behind contest(), and the screens
 * follow it, so tests set dan, score or teams by a push before they act. Steps settle before a
 * check, except where a test looks at what happens in between. The formation editor has its own
 * fixture at the end, built on the same game.
 */
#include "EquityPvpTestKit.h"
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/battle/BattleProtocol.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/formation/FormationProtocol.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/video/model/vo/VideoVsRecord.h"
#include "support/EventLog.h"

namespace {

using namespace equitytest;
using testing::ElementsAre;
using testing::IsEmpty;

class EquityPvp : public testing::Test {
protected:
    TestGame game{kSeason};
};

TEST_F(EquityPvp, ADanHasRisenOnlyAboveTheLastReport) {
    const Heard<EquityInfoChange> heard(Event::UpdateEquityPvpInfo);
    // The two packets are different types, hence the generic parameter. The answer comes from the
    // last event heard, so a push that raised no event would repeat the answer before it.
    const auto hasRisen = [&](auto packet) {
        game.push(packet);
        return heard.last().hasRisen;
    };
    using Info = SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO;
    using Update = SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO;
    EXPECT_FALSE(hasRisen(Info{.dan = 4})) << "the first report after a login";
    EXPECT_TRUE(hasRisen(Update{.dan = 5}));
    EXPECT_FALSE(hasRisen(Info{.dan = 5}));
    contest().reset();
    EXPECT_FALSE(hasRisen(Info{.dan = 5})) << "a new connection";
    EXPECT_FALSE(hasRisen(Info{.dan = 3}));
    // The yardstick is the last report and not the highest dan so far: after 5 and then 3, a
    // report of 4 counts as a rise.
    EXPECT_TRUE(hasRisen(Info{.dan = 4}));
}

TEST_F(EquityPvp, AClimbEndsWithTheNextChallengeInItsPlace) {
    openContest(game);
    reach(game, 5, 1605);
    const double place = game.find("btn_challenge")->getScreenRect().y;
    fireGlobalEvent(Event::UpdateEquityResult);
    EXPECT_FALSE(game.isVisible("btn_challenge"));
    ASSERT_TRUE(game.advanceUntil([this] { return game.isVisible("btn_challenge"); }));
    // The button may show while it is still moving, so it gets a little more time before its place
    // is compared.
    game.advance(1);
    EXPECT_NEAR(game.find("btn_challenge")->getScreenRect().y, place, 1);
}

TEST_F(EquityPvp, AnOpenContestOutlivesALostLink) {
    openContest(game);
    EXPECT_FALSE(game.isOpen(UI::MainUIBottomView));
    // Requests from opening the contest are dropped, so the one awaited below comes from the
    // renewed link.
    game.clearSent();
    game.server().cutLinks();
    ASSERT_TRUE(game.advanceUntil([&] { return !game.sent<CS_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO>().empty(); }, 10));
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::EquityPvpView));
    EXPECT_FALSE(game.isOpen(UI::MainUIBottomView));
    EXPECT_EQ(contest().getChallengeCount(), 3);
    tapAndSettle(game, "btn_back");
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView));
}

TEST_F(EquityPvp, ALostLinkEndsASearchOrAnAttackAndKeepsTheOpponent) {
    // An attack is refused while a team it needs has no hero, so both attack teams get one before
    // the search.
    game.push(SC_FORMATION_UPDATE{
        {teamOf(Formation_Type::EquityPvpAtk1, {30501}), teamOf(Formation_Type::EquityPvpAtk2, {30509})}});
    const auto loseLink = [&] {
        game.server().cutLinks();
        game.advance(2);
    };
    controller().reqEquityCompetitionMatch(MatchType::New);
    game.advance(3);
    const std::string opponent = game.text("wt_enemy.lab_name");
    loseLink();
    EXPECT_EQ(game.text("wt_enemy.lab_name"), opponent);

    game.server().ignore<CS_ALL_PEOPLE_COMPETITION_MATCH>();
    tapAndSettle(game, "btn_match");
    ASSERT_TRUE(game.isOpen(UI::EquityPvpMatchView)) << "a rematch is left";
    loseLink();
    EXPECT_FALSE(game.isOpen(UI::EquityPvpMatchView)) << "nothing else would close it";

    game.server().ignore<CS_BATTLE>();
    Game().UI.openUI(UI::EquityPvpEnemyView);
    game.settle();
    tapAndSettle(game, "btn_fight");
    // The attack must be under way before the link is cut; otherwise the closing below would prove
    // nothing about it.
    ASSERT_EQ(game.sent<CS_BATTLE>().size(), 1u);
    loseLink();
    EXPECT_FALSE(game.isOpen(UI::EquityPvpEnemyView));
}

TEST_F(EquityPvp, ARefusedAttackLeavesTheCountdownAsAWayOut) {
    game.push(SC_FORMATION_UPDATE{
        {teamOf(Formation_Type::EquityPvpAtk1, {30501}), teamOf(Formation_Type::EquityPvpAtk2, {30509})}});
    controller().reqEquityCompetitionMatch(MatchType::New);
    game.advance(3);
    game.server().ignore<CS_BATTLE>();
    tapAndSettle(game, "btn_fight");
    // After 100 the screen is still there and after 200 it is gone, so the countdown ends in
    // between. The unanswered attack neither closes the screen early nor stops the countdown.
    game.advance(100);
    EXPECT_TRUE(game.isOpen(UI::EquityPvpEnemyView));
    game.advance(100);
    EXPECT_FALSE(game.isOpen(UI::EquityPvpEnemyView));
}

TEST_F(EquityPvp, AScoreBelongsToOneDan) {
    const auto danOf = [](Amount score) { return EquityPVPModel::getDanByScore(score).key(); };
    EXPECT_EQ(danOf(999), 1);
    // A dan begins at its lower bound: 999 still belongs to dan 1, and 1000 opens dan 2.
    EXPECT_EQ(danOf(1000), 2);
    EXPECT_EQ(danOf(99'999), 9);
    EXPECT_EQ(danOf(-5), 1);
}

TEST_F(EquityPvp, ATalentIsWalkedUpToItsLevel) {
    // Three talents form a chain, 1 to 2 to 3, asking for levels 2, 3 and 4. The walk ends at the
    // last one whose level is not above the one given: level 3 passes 1 and ends at 2, and level 9
    // runs to the end of the chain. If even the first asks for more, as with level 1 here, there
    // is no result.
    game.setTable("skill_data",
                  R"({"1": {"level": 2, "next_id": 2}, "2": {"level": 3, "next_id": 3}, "3": {"level": 4}})");
    EXPECT_EQ(EquityPVPModel::getSkillByLv(1, 3), 2);
    EXPECT_EQ(EquityPVPModel::getSkillByLv(1, 9), 3);
    EXPECT_EQ(EquityPVPModel::getSkillByLv(1, 1), std::nullopt);
    EXPECT_EQ(EquityPVPModel::getSkillByLv(3, 0), std::nullopt);
}

TEST_F(EquityPvp, ThePoolHoldsReleasedHeroesAtTheStarOfTheDan) {
    reach(game, 9, 2700);
    const HeroList pool = contest().getHeroPool();
    // An empty pool would pass this check as well; the search for 30501 below rules that out.
    EXPECT_TRUE(std::ranges::all_of(pool, [](const Ref<HeroVo>& hero) { return hero->getStar() == 13; }));
    const auto holds = [&](int tid) { return contains(mapped(pool, &HeroVo::getTid), tid); };
    EXPECT_TRUE(holds(30501));
    EXPECT_FALSE(holds(30502)) << "released in 2099";
    EXPECT_FALSE(holds(60501)) << "only serves as material";
    EXPECT_EQ(pool.front()->getCamp(), CAMP::GOD);
    EXPECT_EQ(contest().getSkillByStar(30501, 13).size(), 5u);
}

TEST_F(EquityPvp, ASearchWithoutAResultEndsWithAToast) {
    // The packet names a candidate although its result is 0, so the result has to decide and not
    // the list.
    const SC_ALL_PEOPLE_COMPETITION_MATCH nobody{.result = 0, .candidates = {{PlayerId("7001"), "Somebody"}}};
    game.push(nobody);
    EXPECT_FALSE(game.isOpen(UI::EquityPvpMatchView)) << "nobody has searched";
    game.server().ignore<CS_ALL_PEOPLE_COMPETITION_MATCH>();
    controller().reqEquityCompetitionMatch(MatchType::New);
    game.push(nobody);
    EXPECT_TRUE(game.isOpen(UI::EquityPvpMatchView));
    game.advance(2);
    EXPECT_TRUE(game.shows("No opponent was found."));
    EXPECT_FALSE(game.isOpen(UI::EquityPvpMatchView) || game.isOpen(UI::EquityPvpEnemyView));
    EXPECT_EQ(controller().getMatchTime(), 0);
}

TEST_F(EquityPvp, ASwapMovesHeroesAndLeavesArtifacts) {
    using enum Formation_Type;
    reach(game, 9, 2700);
    ServerFormation first = teamOf(EquityPvpAtk1, {30501}), second = teamOf(EquityPvpAtk2, {30509});
    first.artifact_id = 1;
    second.artifact_id = 2;
    game.push(SC_FORMATION_UPDATE{{first, second}});
    controller().reqEquityCompetitionMatch(MatchType::New);
    game.advance(3);
    game.clearSent();
    tapAndSettle(game, "btn_fight");
    EXPECT_TRUE(game.shows("Every team needs a hero. Teams: 3"));
    EXPECT_THAT(game.sent<CS_FORMATION>(), IsEmpty());

    game.push(SC_FORMATION_UPDATE{{teamOf(EquityPvpAtk3, {10501})}});
    tapAndSettle(game, "wt_change1");
    // The refused attack saved nothing, so the first formation sent is the swap's. Both teams
    // travel in one message: 30509 is now in team 1, which keeps artifact 1, and 30501 is in team
    // 2, which keeps artifact 2.
    const CS_FORMATION saved = game.sent<CS_FORMATION>().at(0);
    EXPECT_EQ(std::tuple(saved.type, saved.list.at(0).hero_id.value, saved.artifactId),
              std::tuple(EquityPvpAtk1, "30509", 1));
    EXPECT_EQ(std::tuple(saved.type2, saved.list2.at(0).hero_id.value, saved.artifactId2),
              std::tuple(EquityPvpAtk2, "30501", 2));
    game.server().ignore<CS_BATTLE>();
    // Nothing settles between the taps and the battle stays unanswered, so the second tap meets a
    // pending attack and gets the toast instead of a second request.
    game.tap("btn_fight");
    game.tap("btn_fight");
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u);
    EXPECT_EQ(game.sent<CS_FORMATION>().size(), 3u) << "each tap saves the teams";
    EXPECT_TRUE(game.shows("The battle is being prepared"));
}

TEST_F(EquityPvp, NobodyIsRemindedOfChallengesBeforeSix) {
    const auto isRedAt = [&](int hour) {
        const Timestamp now = serverTime();
        // Jumps to the given hour of the next day. From 10:00 to hour 5 that is 29 * 3600 - 36000
        // = 68400, or 19 hours. The added day keeps the jump above zero when the hour has already
        // passed today.
        game.jump(static_cast<double>((24 + hour) * 3600 - now % 86400));
        return contest().isShowChallengeRedDoc();
    };
    reach(game, 4, 1580);
    EXPECT_FALSE(isRedAt(5));
    EXPECT_TRUE(isRedAt(6));
    reach(game, 4, 1580, 0);
    EXPECT_FALSE(contest().isShowChallengeRedDoc());
}

TEST_F(EquityPvp, TheResultLeadsOnOrBackToTheLadder) {
    const auto show = [&](int winSide, Amount before, Amount after) {
        const auto record = make<VideoVsRecord>();
        record->win_side = winSide;
        record->data_list = {before, after, 0};
        controller().openEquityPvpBattleResult(record);
        game.settle();
    };
    show(1, 1400, 1425);
    EXPECT_FALSE(game.isVisible("wt_dan2") || game.isVisible("rlab_rank"));
    EXPECT_EQ(game.text("wt_gain.lab_change"), "25");
    tapAndSettle(game, "btn_back");
    EXPECT_TRUE(game.isOpen(UI::EquityPvpView));

    setDefence(game, 2);
    // Going from 1590 to 1615 passes into a new dan, so a second dan is shown and the button
    // returns without a search.
    show(1, 1590, 1615);
    EXPECT_TRUE(game.isVisible("wt_dan2"));
    EXPECT_EQ(game.text("btn_back"), "OK");
    tapAndSettle(game, "btn_back");
    EXPECT_THAT(game.sent<CS_ALL_PEOPLE_COMPETITION_MATCH>(), IsEmpty()) << "a new dan is looked at first";
    show(2, 1400, 1400);
    EXPECT_EQ(game.text("wt_loss.lab_change"), "0");
    tapAndSettle(game, "btn_back");
    EXPECT_EQ(game.sent<CS_ALL_PEOPLE_COMPETITION_MATCH>().size(), 1u);
}

TEST_F(EquityPvp, ARecordShowsThePlayerOnTheLeft) {
    runCommand(game, "contest_attack");
    game.settle();
    EXPECT_EQ(game.text("lab_scoreChange"), "-15");
    EXPECT_TRUE(game.isVisible("img_minus"));
    Game().UI.closeAllDialogOpenUI2();
    controller().reqEquityCompetitionLog();
    game.settle();
    EXPECT_EQ(textsOf(game, "lab_result").front(), "You defended and lost");
    EXPECT_EQ(game.text("wt_left.lab_name"), "AzureDragon");
    EXPECT_EQ(game.text("wt_left.lab_server"), "[S1]");
}

class EquityPvpEditor : public EquityPvp {
protected:
    // The dan is set first because it decides how many teams the editor offers. Earlier messages
    // are dropped, so the first formation a test finds was saved in the editor.
    void open(int dan, FormatType kind) {
        reach(game, dan, 1580);
        game.clearSent();
        FormationController::get().openEquityPVPFormation(kind);
        game.settle();
    }
};

TEST_F(EquityPvpEditor, TwoTeamsAreSavedWithAnEmptyThird) {
    open(4, FormatType::Atk);
    EXPECT_TRUE(game.shows("Unlock: Gold Tier"));
    tapAndSettle(game, "btn_overviewSave");
    const CS_FORMATION saved = game.sent<CS_FORMATION>().at(0);
    // At dan 4 the third team is still locked. It is sent nevertheless, as an empty list with its
    // own type and formation 1.
    EXPECT_EQ(std::tuple(saved.list.size(), saved.list2.size(), saved.list3.size()), std::tuple(6u, 5u, 0u));
    EXPECT_EQ(std::tuple(saved.type3, saved.formationId3), std::tuple(Formation_Type::EquityPvpAtk3, 1));
    EXPECT_FALSE(game.isOpen(UI::EquityPvpFormatView));
}

TEST_F(EquityPvpEditor, ATemplateServesInOneTeam) {
    open(4, FormatType::Def);
    EXPECT_TRUE(game.isVisible("wt_team")) << "the first team is empty, so it comes before the overview";
    EXPECT_TRUE(game.isVisible("wt_alternate"));
    EXPECT_FALSE(game.isVisible("wt_companions.btn_beauty") || game.isVisible("wt_companions.btn_dragon_skill"));
    game.tap("wt_heroInfo");
    game.advance(1);
    tapAndSettle(game, "btn_next");
    ASSERT_TRUE(game.isVisible("wt_heroItem.wt_lock") || game.findAll("wt_lock").size() > 0);
    // The second team is still empty, so the save is refused as a whole and the first team is not
    // sent either.
    tapAndSettle(game, "btn_save");
    EXPECT_TRUE(game.shows("Every team needs a hero. Teams: 2"));
    EXPECT_THAT(game.sent<CS_FORMATION>(), IsEmpty());
}

}  // namespace
