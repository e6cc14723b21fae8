#include "core/utils/TimeUtil.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/global/GameData.h"
#include "package/login/LoginProtocol.h"
#include "package/video/VideoController.h"
#include "package/video/VideoEvents.h"
#include "package/video/VideoProtocol.h"
#include "package/video/VideoScreens.h"
#include "package/video/model/VideoModel.h"
#include "platform/qx/StatePicture.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

VideoModel& model() {
    return VideoController::get().getModel();
}

// Reads the first widget of that name, so at least one has to be on the screen. In the tests,
// state 1 marks a battle that the player has liked or collected.
int stateOf(const TestGame& game, std::string_view button) {
    return game.findAll(button).front()->find<StatePicture>("simg_state")->getState();
}

// Value 1 says which list the packet answers and value 3 gives the daily quota of likes, here 5.
// Value 2, the likes already used, is left out.
SC_VIDEO_LIST hallList(VideoIndex list, std::vector<VideoEntry> entries) {
    return {.funType = TeamVideoFunType::VideoHouse,
            .videoList = std::move(entries),
            .values = {{1, static_cast<Amount>(list)}, {3, 5}}};
}

// Id and names are made from the two ranks, so a check can tell the entries apart: ranks 3 and 4
// give the id 3-4 and the players L3 and R4.
VideoEntry entryOf(int rankLeft, int rankRight, int result = 1) {
    return {.battle_id = BattleId(fmt::format("{}-{}", rankLeft, rankRight)),
            .result = result,
            .type = BATTLE_TYPE::PVP,
            .attack_player_info = BattlePlayerInfo{.player_name = fmt::format("L{}", rankLeft), .rank = rankLeft},
            .def_player_info = BattlePlayerInfo{.player_name = fmt::format("R{}", rankRight), .rank = rankRight}};
}

}  // namespace

TEST(VideoRecord, SumsUpItsUnits) {
    TestGame game;
    VideoEntry entry{.type = BATTLE_TYPE{99}, .maxRound = 10};
    entry.element_list = {{.id = 1, .position = 2, .tid = 10501, .hurt = 500, .cure = 300},
                          {.id = 2, .side = BATTLE_RIGHT, .tid = 0, .hurt = 800},
                          {.id = 3,
                           .position = 22,
                           .tid = 99001,
                           .level = 12,
                           .hurt = 40,
                           .type = BattleUnitKind::Dragon,
                           .skills = {7, 0}}};
    const auto record = VideoVo::create(entry);
    EXPECT_EQ(record->getMaxDamage(), 800);
    EXPECT_EQ(record->getMaxCure(), 300);
    // The total covers the left side alone, its dragon included: 500 + 40 = 540. The 800 of the
    // right unit counts for the maximum but not here.
    EXPECT_EQ(record->getTotalDamage(), 540);
    EXPECT_EQ(record->getMvpHero()->getId(), 2);
    // Unit 2 was sent with tid 0, and the record puts another in its place.
    EXPECT_EQ(record->getHeroVo(2)->getTid(), 30508);
    EXPECT_EQ(record->getLeftDragonLevel(), 12);
    EXPECT_THAT(record->getLeftDragonSkillList(), ElementsAre(7, 0));
    EXPECT_EQ(record->getRightDragonLevel(), 0);
    EXPECT_EQ(record->getLeftServerID(), "") << "nobody is named";
    EXPECT_EQ(record->getMaxRoundNum(), 30) << "its type has no row";

    // A player without a name or server is present from here on. The arena's own record type also
    // takes the 10 rounds from the entry, where the plain record above fell back to 30.
    entry.attack_player_info = BattlePlayerInfo{};
    const auto jzRecord = VideoVo::create<JZArenaVideoVo>(entry);
    EXPECT_EQ(jzRecord->getMaxRoundNum(), 10);
    EXPECT_EQ(jzRecord->getLeftServerID(), "Cross-server ");
}

TEST(VideoLists, AnnounceTheirEntriesInTheOrderOfThePacket) {
    TestGame game;
    Heard lists(Event::TEAM_VIDEO_DATALIST);
    game.push(SC_VIDEO_LIST{TeamVideoFunType::Jz, {entryOf(1, 2), entryOf(3, 4)}, {}, {2}});
    EXPECT_EQ(lists.last().videoList[0].battle_id, BattleId("1-2"));
    EXPECT_EQ(lists.last().videoList[1].maxRound, 10);
    game.push(SC_VIDEO_LIST{TeamVideoFunType::Tianti, {entryOf(1, 2), entryOf(3, 4)}, {}, {8}});
    EXPECT_EQ(lists.last().videoList[0].rank_type, 8);
    game.push(SC_VIDEO_LIST{TeamVideoFunType::Lshy, {entryOf(1, 2)}});
    EXPECT_FALSE(game.isOpen(UI::LshyTeamDetailRecordView)) << "nobody waits for it";
}

TEST(VideoHall, OnlyTheListOnShowIsShown) {
    TestGame game;
    game.server().ignore<CS_VIDEO_LIST>();
    game.tap("btn_func7");
    game.settle();
    game.tapText("Sparring");
    game.tapText("Tourney");
    EXPECT_THAT(mapped(game.sent<CS_VIDEO_LIST>(), &CS_VIDEO_LIST::listNumber),
                ElementsAre(VideoIndex::WeekHot, VideoIndex::Compare, VideoIndex::Champion));
    // The answer for a tab that the player has already left arrives late and must not fill the tab
    // now on show.
    game.push(hallList(VideoIndex::Compare, {entryOf(1, 2)}));
    EXPECT_FALSE(game.isVisible("btn_review"));
    game.push(hallList(VideoIndex::Champion, {entryOf(3, 4)}));
    EXPECT_THAT(game.text("wt_left.lbl_name"), HasSubstr("L3"));
}

TEST(VideoHall, TheArenasListIsFilteredByEitherPlayersRank) {
    TestGame game;
    game.server().ignore<CS_VIDEO_LIST>();
    VideoController::get().openVideoView(VideoIndex::Arena);
    // The three pairs try the filter from both sides. The first matches 1-10 by its 7 and 101+ by
    // its 120, the third matches 51-100 by its 51 alone, and the second shows that rank 0 does not
    // count as within 1-10.
    game.push(hallList(VideoIndex::Arena, {entryOf(120, 7), entryOf(0, 11), entryOf(50, 51)}));
    const auto shownWith = [&game](const char* option) {
        game.tap("btn_down");
        game.settle();
        game.tapText(option);
        game.settle();
        EXPECT_FALSE(game.isVisible("wt_listview"));
        return textsOf(game, "lbl_name");
    };
    EXPECT_THAT(shownWith("Rank 1-10"), ElementsAre(HasSubstr("L120"), HasSubstr("R7")));
    EXPECT_THAT(shownWith("Rank 51-100"), ElementsAre(HasSubstr("L50"), HasSubstr("R51")));
    EXPECT_THAT(shownWith("Rank 101+"), ElementsAre(HasSubstr("L120"), HasSubstr("R7")));
    game.push(hallList(VideoIndex::Arena, {entryOf(0, 11)}));
    EXPECT_EQ(game.text("btn_down"), "All Ranks") << "a new list begins unfiltered";
    EXPECT_FALSE(game.isVisible("img_rank") && game.findAll("img_rank").size() == 2) << "rank 0 has no badge";
}

TEST(VideoHall, ABattleIsLikedUntilTheQuotaAndThenStaysLiked) {
    TestGame game;
    game.server().ignore<CS_VIDEO_LIST>();
    VideoController::get().openVideoView();
    game.settle();
    SC_VIDEO_LIST list = hallList(VideoIndex::WeekHot, {entryOf(1, 2), entryOf(3, 4)});
    // Four of five likes are used, so a single one is left and the next tap uses up the quota.
    list.values = {{1, 2}, {2, 4}, {3, 5}};
    game.push(list);
    EXPECT_TRUE(hasRedDot(game.findAll("btn_like")[0]));
    game.tap("btn_like");
    // The first button belongs to the entry that was pushed last.
    EXPECT_EQ(game.lastSent<CS_VIDEO_ACTION>(), R"({"battleId":"3-4","action":3})");
    EXPECT_TRUE(game.shows("Likes today: 5/5"));
    EXPECT_EQ(stateOf(game, "btn_like"), 1) << "although the cells were filled again";
    EXPECT_EQ(game.text("img_likeNum"), "1");
    for (const auto& button : game.findAll("btn_like")) EXPECT_FALSE(hasRedDot(button));

    // Brings the other battle into view. Its like is refused on the client, so the number of
    // requests stays at 1.
    game.find<List>("pgv_video")->scrollToItem(1);
    game.settle();
    game.tap(game.findAll("btn_like").back());
    EXPECT_TRUE(game.shows("no likes left"));
    EXPECT_EQ(game.sent<CS_VIDEO_ACTION>().size(), 1u);

    game.server().ignore<CS_BATTLE_VIDEO>();
    // Two taps on the same replay count as one play.
    game.tap(game.findAll("btn_review").back());
    game.tap(game.findAll("btn_review").back());
    EXPECT_EQ(textsOf(game, "img_playNum").back(), "1");
}

TEST(VideoHall, AnUntoldQuotaRefusesNoLike) {
    TestGame game;
    // This packet has no values, so no quota is known. A quota missing from the packet must not be
    // taken for one of zero.
    game.push(SC_VIDEO_LIST{TeamVideoFunType::SelfList, {entryOf(1, 2)}});
    game.settle();
    game.tap("btn_like");
    EXPECT_EQ(game.sent<CS_VIDEO_ACTION>().size(), 1u);
    EXPECT_EQ(model().getCurLikeNum(), 1);
}

TEST(VideoHall, ABattleIsCollectedDroppedWatchedAndLookedInto) {
    TestGame game;
    VideoController::get().openVideoView();
    game.settle();
    tapAndSettle(game, "wt_video.btn_collect");
    EXPECT_TRUE(game.shows("Added to your collection"));
    EXPECT_EQ(stateOf(game, "wt_video.btn_collect"), 1);
    tapAndSettle(game, "btn_data");
    EXPECT_TRUE(game.isOpen(UI::BattleHarmView));
    tapAndSettle(game, "btn_sure");

    // Same button name, other panel: in the head it opens the collection, in a video it adds or
    // drops that battle.
    tapAndSettle(game, "wt_head.btn_collect");
    ASSERT_TRUE(game.isOpen(UI::VideoCollectedView));
    EXPECT_TRUE(game.shows("Collected: 1/20"));
    tapAndSettle(game, "wt_video.btn_collect");
    EXPECT_TRUE(game.shows("Collected: 0/20"));
    EXPECT_EQ(game.find<List>("pgv_video")->getItemCount(), 0);
    EXPECT_EQ(game.lastSent<CS_VIDEO_ACTION>(), R"({"battleId":"700017","action":2})");
    tapAndSettle(game, "btn_close");

    game.tap("btn_review");
    EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }, 5));
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().back().source, BattleDefine::kFromVideoHall);
}

TEST(VideoHall, AFullCollectionSaysSo) {
    TestGame game;
    // The pushed answer sets just its result, so the message depends on which action was requested
    // last. Like goes first, so that a message left over from Collect cannot be mistaken for its
    // own.
    for (const VideoAction action : {VideoAction::Like, VideoAction::Collect}) {
        game.server().ignore<CS_VIDEO_ACTION>();
        VideoController::get().reqVideoOpt(BattleId("1"), action);
        game.push(SC_VIDEO_ACTION{.result = 0});
        EXPECT_EQ(game.shows("collection is full"), action == VideoAction::Collect);
    }
}

TEST(VideoHall, ItsEntryHasADotForLikesWhileTheServerIsNew) {
    TestGame game;
    const auto hasDotOnDay = [&game](int day) {
        const Timestamp now = GameData::get().getServerTime();
        // Day 1 means that the server opened now, and day 8 that it opened seven days ago. The dot
        // needs a like on one of the player's battles and lasts through day 7.
        game.push(SC_SYS_DATE{now, now - (day - 1) * TimeUtil::kDay});
        return model().getHasRedPt();
    };
    EXPECT_FALSE(hasDotOnDay(1)) << "nobody has liked a battle of the player's";
    setPlayer(game, AttributeDefine::KING_PLAYER_VIDEO_NUM, 3);
    EXPECT_TRUE(hasDotOnDay(7));
    EXPECT_FALSE(hasDotOnDay(8));
}

TEST(TeamRecords, TellWhatAMatchHasChangedAndLeadToItsBattles) {
    TestGame game;
    VideoController::get().openTeamArenaVideo();
    game.settle();
    EXPECT_THAT(textsOf(game, "lab_result"), ElementsAre("Attack won", "Defence broken", "Attack lost"));
    EXPECT_EQ(subTable(textsOf(game, "lab_change"), 1, 4), (std::vector<std::string>{"3", "2", "12", "12"}));
    EXPECT_EQ(game.find("img_change")->getPicture(), "common_1086.png");
    tapAndSettle(game, "btn_data");
    ASSERT_TRUE(game.isOpen(UI::TeamArenaDetailRecordView));
    EXPECT_EQ(game.text("lab_result"), "2/1");
    EXPECT_EQ(game.text("lab_leftPlayerName"), "[S1]AzureDragon");
    EXPECT_EQ(model().getCurVideoListId(), game.sent<CS_GET_ZHLS_VIDEO_DETAILS>().back().battleNumber);
}

TEST(TeamRecords, AFirstRankIsARiseWithoutANumberAndALostRankNoChange) {
    TestGame game;
    VideoController::get().openTeamArenaVideo();
    game.settle();
    // Four numbers for each side: score before and after, then rank before and after. The left
    // side goes from no rank to 12, a rise that has no difference to show. The right side goes
    // from 40 to no rank, which is shown as no change.
    game.push(SC_GET_PVP_VIDEO{
        BattleListType::TeamArena, 1, {VideoVsRecord{.data_list = {1500, 1512, 0, 12, 1500, 1488, 40, 0}}}});
    const Ref<Widget> won = game.find("img_left.img_rank"), lost = game.find("img_right.img_rank");
    EXPECT_TRUE(won->find("wt_change")->isVisible());
    EXPECT_EQ(won->find("img_change")->getPicture(), "common_1086.png");
    EXPECT_FALSE(won->find("lab_change")->isVisible());
    EXPECT_FALSE(lost->find("wt_change")->isVisible());
    EXPECT_TRUE(lost->find("lab_noChange")->isVisible());
}

TEST(TeamRecords, ComeBackWhenAReplayOfTheirBattleEnds) {
    TestGame game;
    VideoController::get().openTeamArenaVideo();
    game.settle();
    tapAndSettle(game, "btn_data");
    game.tap("btn_review");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }, 5));
    ASSERT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::BattleScene); }, 120));
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::TeamArenaDetailRecordView));
}

TEST(TeamRecords, OfTheBeautyBattleAreThereAgainAfterAReplay) {
    TestGame game;
    VideoController::get().openTeamArenaVideo();
    game.settle();
    // Leaves a match of the other mode opened last, so that the end of the replay below could
    // bring back the wrong screen.
    tapAndSettle(game, "btn_data");
    for (const UIName screen : {UIName(UI::TeamArenaDetailRecordView), UIName(UI::TeamArenaRecordView)})
        Game().UI.closeUI(screen);
    VideoController::get().openLshyTeamVideo();
    game.settle();
    tapAndSettle(game, "btn_data");
    game.tap("btn_review");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }, 5));
    ASSERT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::BattleScene); }, 120));
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::LshyTeamDetailRecordView));
    EXPECT_FALSE(game.isOpen(UI::TeamArenaDetailRecordView)) << "another mode's match";
}

TEST(TeamRecords, ShowTheTenNewestBattlesOfWhichADrawCountsAsLost) {
    TestGame game;
    SC_VIDEO_LIST battles{.funType = TeamVideoFunType::TeamArena};
    for (int hour = 1; hour <= 13; ++hour) {
        // The newest of the 13 battles is the draw, and they are pushed oldest first. The ten
        // newest are those of hours 4 to 13: nine wins and the draw, which makes 9/1 with L13 on
        // top.
        battles.videoList.push_back(entryOf(hour, hour, hour == 13 ? 3 : 1));
        battles.videoList.back().time = hour * 3600;
    }
    game.push(battles);
    game.settle();
    EXPECT_EQ(game.text("lab_result"), "9/1");
    EXPECT_EQ(game.find<List>("pgv_video")->getItemCount(), 10);
    EXPECT_EQ(textsOf(game, "lbl_name").front(), "L13");
    // The draw gives the right side no win either.
    EXPECT_EQ(game.find<StatePicture>("wt_right.simg_winFlag")->getState(), 0);
}

TEST(TeamRecords, OfTheBeautyBattleShowNoRanks) {
    TestGame game;
    VideoController::get().openLshyTeamVideo();
    // Checked before settling, as the request goes out when the view is opened.
    EXPECT_EQ(game.lastSent<CS_GET_PVP_VIDEO>(), R"({"listType":5,"param":10})");
    game.settle();
    EXPECT_FALSE(game.isVisible("img_rank"));
    tapAndSettle(game, "btn_data");
    EXPECT_TRUE(game.isOpen(UI::LshyTeamDetailRecordView));
    // An empty list has to replace the matches already shown with the message.
    game.push(SC_GET_PVP_VIDEO{BattleListType::Lshy, 1});
    EXPECT_TRUE(game.shows("No matches have been recorded"));
}
