/*
 * Feeds server messages to the season model and checks what it makes of them: the page that
 * matters, the dots, prices, countdowns and the start of a fight. Tests push a message, read the
 * result through the shared model and count the events announced on the way. A listener hears only
 * what comes after its creation, so it is set up after the starting state and before the change it
 * watches.
 */
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleProtocol.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/task/TaskProtocol.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "support/EventLog.h"
#include "support/Steps.h"

using namespace UncommonStepDefine;
using Stage = ChampionDefine::Champion_Battle_Stage;
using testing::ElementsAre;
using testing::HasSubstr;
using TimeUtil::kDay;

namespace {

UncommonStepModel& season() {
    return UncommonStepController::get().getModel();
}

class UncommonStepModelTest : public testing::Test {
protected:
    /// A season on that day, in days since its beginning.
    void pushSeason(double day, SC_GET_CFDWS_REGULAR_SEASON_INFO info = {.dan = 12, .challenge_count = 5}) {
        // Sets the beginning so many days before the present and derives the end from it, whatever
        // times were passed in. Parts of a day work too: 18.01 days is 864 seconds past the
        // eighteenth day.
        info.begin_time = serverTime() - static_cast<Seconds>(day * static_cast<double>(kDay));
        info.end_time = info.begin_time + SEASON_TOTAL_DAY * kDay;
        game.push(info);
    }
    int countFights() const { return static_cast<int>(game.sent<CS_BATTLE>().size()); }

    TestGame game;
};

}  // namespace

TEST_F(UncommonStepModelTest, ThePageThatMattersFollowsTheDays) {
    using enum MATCH_TYPE;
    // Changes the day and the dan together, so each line below tests one edge. The king page opens
    // just after day 18, lasts until day 20 inclusive and needs a high enough dan: 12 will do, 9
    // will not.
    const auto pageAt = [this](double day, int dan) {
        pushSeason(day, {.dan = dan});
        return season().getOpenUncommonState();
    };
    EXPECT_EQ(pageAt(18, 12), CONVENTION) << "the very second is outside";
    EXPECT_EQ(pageAt(18.01, 12), KING);
    EXPECT_EQ(pageAt(18.01, 9), CONVENTION) << "too low a dan";
    EXPECT_EQ(pageAt(20, 12), KING) << "the very second is inside";
    EXPECT_EQ(pageAt(20.01, 12), CONVENTION);
    // The season is still at day 20.01, where the page has just gone back. A knockout that is
    // under way brings the king page up again regardless of the day.
    game.push(SC_ZZ_CHAMPION_STAGE_INFO{Stage::READY, 1, serverTime() + 60, serverTime() + kDay});
    EXPECT_EQ(season().getOpenUncommonState(), KING);

    pushSeason(9);
    EXPECT_THAT(season().getOffTimeStr(), HasSubstr("climb"));
    pushSeason(9.01);
    EXPECT_THAT(season().getOffTimeStr(), HasSubstr("ends"));
}

TEST_F(UncommonStepModelTest, OnlyWhatChangesTheDotIsAnnouncedAsSuch) {
    pushSeason(3, {.dan = 3, .challenge_count = 2});
    Heard dots(Event::UpdateUncommonStepRed);
    Heard infos(Event::UpdateSeasonData);
    // One challenge fewer, but one is left, so the dot stays lit: the data is announced and the
    // dot is not.
    pushSeason(3, {.dan = 3, .challenge_count = 1});
    EXPECT_EQ(infos.count(), 1);
    EXPECT_EQ(dots.count(), 0);
    // No challenges are given, and the 5 in the default of pushSeason does not apply once an info
    // is passed. With the last challenge gone the dot changes, and that is announced.
    pushSeason(3, {.dan = 3});
    EXPECT_EQ(dots.count(), 1);
    pushSeason(3, {.dan = 3, .reward_state = DanRewardState::Claimable});
    EXPECT_EQ(dots.count(), 2);
    game.push(SC_CFDWS_BUY_COUNT{1, 1, 1});
    EXPECT_EQ(dots.count(), 3);
}

TEST_F(UncommonStepModelTest, EachPurchaseHasItsPriceAndItsVipLevel) {
    game.setTable("system_param", R"({
        "141": {"parameter": [[0, 1], [1, 2], [2, 2], [3, 3], [4, 4]]},
        "142": {"parameter": [10, 20, 30, 40]}
    })");
    std::vector<std::pair<int, std::optional<int>>> offers;
    for (int bought = 0; bought <= 4; ++bought) {
        game.push(SC_CFDWS_BUY_COUNT{0, bought, 1});
        offers.emplace_back(season().getBuyTimeNeedMoney(), season().findBuyingVip());
    }
    // The first table pairs a VIP level with the purchases it allows, and the second lists the
    // prices in order. After two purchases the third costs 30 and needs level 3, because level 2
    // still allows only two. After four there is nothing left to buy, so the price is 0 and no
    // level is found.
    EXPECT_THAT(offers, ElementsAre(std::pair(10, 0), std::pair(20, 1), std::pair(30, 3), std::pair(40, 4),
                                    std::pair(0, std::nullopt)));
}

TEST_F(UncommonStepModelTest, TheCountdownNeedsAnOpponent) {
    season().setSkilFormatoinState(true);
    season().beginSearch();
    // The server has answered, but without an opponent, so the countdown must not end in a fight.
    game.push(SC_CFDWS_REGULAR_SEASON_MATCH{{}, kNobodyFound});
    EXPECT_EQ(season().getWaitTime(), kNobodyFound);
    game.advance(10);
    EXPECT_EQ(countFights(), 0);

    // What that search has left does not shorten the next one, which nobody answers.
    Heard countdown(Event::UpdateFightEndTimer);
    season().beginSearch();
    // The first announcement is already one below the full time. A remainder from the failed
    // search would make it lower still.
    EXPECT_EQ(countdown.last().endTime, MATCHING_FIGHT_END_TIME - 1);
    game.advance(2);
    season().endSearch();
    game.advance(10);
    EXPECT_EQ(countFights(), 0);

    // The late opponent is fought nevertheless.
    Heard late(Event::SeasonOpponentCame);
    game.push(SC_CFDWS_REGULAR_SEASON_MATCH{{{.player_name = "CedarWolf"}}, 2});
    EXPECT_EQ(late.count(), 1);
    // The fight starts between 3.5 and 4.5 seconds after the opponent came, and only once.
    game.advance(3.5);
    EXPECT_EQ(countFights(), 0);
    game.advance(1);
    EXPECT_EQ(countFights(), 1);
}

TEST_F(UncommonStepModelTest, ASecondStartGoesOnWithTheTimeLeft) {
    season().setSkilFormatoinState(false);
    Heard countdown(Event::UpdateFightEndTimer);
    season().beginSearch();
    game.push(SC_CFDWS_REGULAR_SEASON_MATCH{{{.player_name = "CedarWolf"}}, 0});
    game.advance(2.1);
    // The countdown is already running, so this call must not set it back to the full time.
    season().startFightEndTimer();
    EXPECT_EQ(countdown.last().endTime, 89);
}

TEST_F(UncommonStepModelTest, AKnockoutStageSetsStateAndTimes) {
    // The day ends 86400 seconds from now, so it begins at this very moment. The start expected
    // below is 72300 seconds into it, or 20 hours and 5 minutes.
    const Timestamp dayEnd = serverTime() + kDay;
    const auto push = [&](Stage stage, int round, Timestamp end) {
        game.push(SC_ZZ_CHAMPION_STAGE_INFO{stage, round, end, dayEnd});
    };
    push(Stage::ACTIVITY_PREPARE, 0, 0);
    EXPECT_TRUE(season().getIsShow());
    EXPECT_EQ(season().getTimeStamp(), dayEnd - kDay + 72300);
    EXPECT_THAT(season().getMatchTitle(), HasSubstr(TimeUtil::getMDByTime11(dayEnd - kDay)));
    push(Stage::ACTIVITY_MATCH, 0, 0);
    EXPECT_TRUE(season().isMatch128Info());
    EXPECT_FALSE(season().getIsShow());

    game.clearSent();
    push(Stage::READY, 4, dayEnd);
    EXPECT_EQ(game.sent<CS_GET_PLAYER_ZZ_TOP_GROUP>().size(), 2u) << "both groups are still unknown";
    EXPECT_THAT(season().getMatchTitle(), HasSubstr("4"));
    Heard updates(Event::KingUncommon_Champion_Update_Info);
    // Round and end are both zero here. The model takes over the new stage but keeps round 4 and
    // the end time it already had.
    push(Stage::GUESS, 0, 0);
    EXPECT_TRUE(season().getIsBattleState());
    EXPECT_EQ(season().getRound(), 4);
    EXPECT_EQ(season().getStageTimestamp(), dayEnd);
    EXPECT_FALSE(updates.last().isInviteSign);
    push(Stage::Close, 0, 0);
    EXPECT_TRUE(season().isKingUncommonFinalClose());
}

TEST_F(UncommonStepModelTest, TheKingTierCountsItsOwnDots) {
    pushSeason(19);
    const auto push = [this](int challenges) {
        // The players are pushed with rank 9 before rank 4, and the model has to sort them so that
        // the better rank comes first.
        game.push(SC_GET_PLAYER_ZZDWS_INFO{24, serverTime() + kDay, challenges, 0, {{.rank = 9}, {.rank = 4}}});
    };
    push(5);
    EXPECT_TRUE(season().isShowKingUncommonRed());
    EXPECT_EQ(season().getKingUncommonStepVo().getPlayerList().front().rank, 4);
    push(0);
    EXPECT_FALSE(season().isShowKingUncommonRed());
    // With no challenges left, only the thumbs-up lights this dot. Giving one puts it out again.
    game.push(SC_ZZDWS_RED{{KingRedKind::ThumbsUp}});
    EXPECT_TRUE(season().getKingUncommonStepVo().getGiveThumbsRedDoc());
    game.push(SC_ZZDWS_GIVE_THUMBS{PlayerId("7001"), 1, 0});
    EXPECT_FALSE(season().isShowKingUncommonRed());
    EXPECT_TRUE(game.shows("thumbs-up"));
}

TEST_F(UncommonStepModelTest, TheGuideTellsWhatIsLeft) {
    UncommonStepController& controller = UncommonStepController::get();
    const auto stateAt = [&](int challenges, int bought) {
        game.push(SC_CFDWS_BUY_COUNT{challenges, bought, 1});
        const auto state = controller.getUncommonStepState();
        return std::pair(state->state, state->times);
    };
    using enum FeatureState::Stage;
    // Five challenges come free and each purchase adds one. With one bought, 3 of 6 are left. With
    // none left and two bought, the purchases are counted instead, 2 of 18. Once all 18 are bought
    // and used, 23 of 23 are done.
    EXPECT_EQ(stateAt(3, 1), std::pair(CanAct, std::string("(3/6)")));
    EXPECT_EQ(stateAt(0, 2), std::pair(Waiting, std::string("(2/18)")));
    EXPECT_EQ(stateAt(0, 18), std::pair(Done, std::string("(23/23)")));

    game.push(SC_ZZ_CHAMPION_STAGE_INFO{Stage::ACTIVITY_PREPARE, 0, 0, serverTime() + kDay});
    // While the knockout is only being prepared, the guide has no entry for the king tier.
    EXPECT_FALSE(controller.getKingUncommonStepState());
}

TEST_F(UncommonStepModelTest, ALostLinkKeepsTheKnockout) {
    pushSeason(19);
    game.push(SC_ZZ_CHAMPION_STAGE_INFO{Stage::READY, 2, serverTime() + 60, serverTime() + kDay});
    // Clears the season, so the dan falls to 0, but leaves the knockout at round 2. A player who
    // reconnects during a round would otherwise lose its stage.
    season().initeDataWithoutChampion();
    EXPECT_EQ(season().getDan(), 0);
    EXPECT_EQ(season().getRound(), 2);
}
