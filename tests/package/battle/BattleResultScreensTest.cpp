/*
 * Checks the screens that surround a fight: victory, defeat, statistics, buffs, opening banner and
 * info bars. The helpers at the top build BattleElement rows and let the battle model parse them
 * into a OneBattleDataVo, which is then handed to a screen through openUI. The scenarios each
 * bring one screen into a given state, while the tests drive a TestGame with taps, pushed server
 * messages and advanced time. The last test starts from a fight request and lets the fight itself
 * lead to the result.
 */
#include "base/Ranges.h"
#include "package/bag/BagScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/BattleHarmViews.h"
#include "package/dup/DupController.h"
#include "package/dup/DupScreens.h"
#include "package/global/GameData.h"
#include "package/global/PlayerProtocol.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideProtocol.h"
#include "package/guide/model/GuideModel.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/video/VideoEvents.h"
#include "package/video/VideoProtocol.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// The id alone decides where a unit stands: below 10 it is on the left, otherwise on the right,
// and its last digit is the position. So 11 is the right side's unit at position 1, while an id of
// 10 would give position 0. The info bar test relies on the fixed 500000 hit points.
BattleElement hero(int id, int tid, Amount hurt, Amount cure = 0) {
    return {.id = id,
            .side = id < 10 ? BATTLE_LEFT : BATTLE_RIGHT,
            .position = id % 10,
            .tid = tid,
            .level = 80,
            .star = 5,
            .hp = 500000,
            .hurt = hurt,
            .cure = cure};
}

// Six units on the left against five on the right. Units 3, 5 and 15 also carry healing, so the
// treatment figures are not zero on either side.
std::vector<BattleElement> fullTeams() {
    return {hero(1, 10501, 182400),       hero(2, 20501, 421900), hero(3, 30508, 96300, 210000), hero(4, 10505, 264000),
            hero(5, 30501, 51000, 38000), hero(6, 10502, 12000),  hero(11, 20507, 230500),       hero(12, 40502, 88000),
            hero(13, 50507, 141000),      hero(14, 20510, 30200), hero(15, 10503, 7400, 99000)};
}

/// A record that does not play.
Ref<OneBattleDataVo> makeBattle(BATTLE_TYPE type = BATTLE_TYPE::Story, std::vector<BattleElement> units = fullTeams()) {
    // The model keeps what it parses: the award test drops the returned reference, and the victory
    // still shows that record's numbers. Battle id 7, source 2 and channel 3 come back in the
    // request that the buff test compares word for word, so change them together.
    return BattleController::get().getModel().parseBattleServerData(
        {.battleId = BattleId("7"),
         .battleStartTime = GameData::get().getServerTime(),
         .result = 1,
         .battleType = type,
         .elementList = std::move(units),
         .attack_player_info = BattlePlayerInfo{"AzureDragon"},
         .def_player_info = BattlePlayerInfo{.player_name = "White Tiger", .fomation = 2},
         .source = 2,
         .channel = 3});
}

Ref<OneBattleDataVo> makeBuffedBattle() {
    const auto battle = makeBattle();
    // The upper bound varies the number of buffs: unit 4 gets 1001 to 1005, units 1 and 13 get
    // four, unit 2 gets three, and unit 11, where 11 % 4 is 3, gets only 1001 and 1002.
    for (const int unit : {1, 2, 4, 11, 13})
        for (int buff = 1001; buff <= 1005 - unit % 4; ++buff) battle->getHeroVo(unit)->addBuff(buff);
    return battle;
}

// Tests call this again while the victory is still open, and expect the screen to show the new
// record each time.
void openVictory(const Ref<OneBattleDataVo>& battle) {
    Game().UI.openUI(UI::BattleSuccView,
                     {battle, {{.tid = 1, .num = 52000}, {.tid = 22, .num = 8000}, {.tid = 3, .num = 20}}});
}

// The four seconds give the preview time to get going before an info bar is opened on top of it.
void showScene(TestGame& game) {
    BattleController::get().playPreview(makeBattle(BATTLE_TYPE::PVP));
    game.advance(4);
}

}  // namespace

SCENARIO(BattleSuccView) {
    openVictory(makeBattle());
}
SCENARIO(BattleSuccView, .variant = "temple") {
    // For this type the victory drops its MVP, player and award hint blocks, as a test below
    // checks.
    openVictory(makeBattle(BATTLE_TYPE::Ele));
}
SCENARIO(BattleFailView) {
    Game().UI.openUI(UI::BattleFailView, {{makeBattle()}});
}
SCENARIO(BattleFailView, .variant = "journey") {
    Game().UI.openUI(UI::BattleFailView, {{.battle = makeBattle(BATTLE_TYPE::JZ_FIGHT), .attrs = {{11, 2}, {26, 1}}}});
}
SCENARIO(BattleHarmView) {
    Game().UI.openUI(UI::BattleHarmView, {makeBattle()});
}
SCENARIO(BattleHarmListView) {
    Game().UI.openUI(UI::BattleHarmListView, {TeamVideoFunType::Jz, BattleId("9")});
    game.settle();  // the answer, which knows no such match
    // Filled only after settle(), so that the server's answer is already dealt with and cannot
    // replace these sheets. The three are copies of one sheet.
    Game().UI.getOpenUI(UI::BattleHarmListView)->showBattles(std::vector(3, BattleHarmSheet::of(*makeBattle())));
}
SCENARIO(BattleBuffListView) {
    Game().UI.openUI(UI::BattleBuffListView, {makeBuffedBattle()});
}
SCENARIO(BattleBuffDetailView) {
    // Unit 4 has the longest buff list of the record.
    Game().UI.openUI(UI::BattleBuffDetailView, {makeBuffedBattle()->getHeroVo(4)});
}
SCENARIO(BattleStartTipView) {
    Game().UI.openUI(UI::BattleStartTipView, {makeBattle(BATTLE_TYPE::PVP)});
}
SCENARIO(BattleStartTipView, .variant = "story") {
    Game().UI.openUI(UI::BattleStartTipView, {makeBattle()});
}
SCENARIO(BattleInfoJzView) {
    showScene(game);
    Game().UI.openUI(UI::BattleInfoJzView, {2, {1, 2, 3, 0, 0}});
}
SCENARIO(BattleInfoJzFightBossView) {
    showScene(game);
    // The screen is not given the record, only values: the second, 11, names the unit whose hit
    // points it shows. They are lowered before opening so that the bar is not full.
    makeBattle(BATTLE_TYPE::JZ_FIGHT)->getHeroVo(11)->setHp(320000);
    Game().UI.openUI(UI::BattleInfoJzFightBossView, {{1, 11, 3, 101}});
}

TEST(BattleResults, TheAwardOpensTheVictoryWhichCountsDownUnderTheStatistics) {
    TestGame game;
    // The record must be there before the award arrives, since the award message carries no units.
    // The damage adds up to 900, and 301 of it is 33.4%, which the label rounds up to 34%.
    makeBattle(BATTLE_TYPE::Story, {hero(1, 10501, 301), hero(2, 20501, 300), hero(3, 30508, 299)});
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::Story, {{.tid = 1, .num = 50}}});
    EXPECT_EQ(game.text("lbl_harm_value"), "301 (34%)");
    EXPECT_EQ(game.text("lbl_cd"), "Closes in 4 s");
    game.tap("btn_harm");
    // The label starts at 4 and reads 0 after 4.3 s with the screen still up; 0.8 s later, at 5.1
    // s, the victory is gone. The statistics opened on top must outlive it.
    game.advance(4.3);
    EXPECT_EQ(game.text("lbl_cd"), "Closes in 0 s");
    game.advance(0.8);
    EXPECT_FALSE(game.isOpen(UI::BattleSuccView));
    EXPECT_TRUE(game.isOpen(UI::BattleHarmView));
}

TEST(BattleResults, AVictoryShowsOnlyTheBlocksThatItHas) {
    TestGame game;
    // No damage at all makes the total zero, so the share must come out as 0% instead of a
    // division by zero.
    openVictory(makeBattle(BATTLE_TYPE::Story, {hero(1, 10501, 0)}));
    EXPECT_EQ(game.text("lbl_harm_value"), "0 (0%)");
    const double fullHeight = game.find("img2")->getHeight();

    // Unit 11 stands on the right, so the left team is empty and has no best unit to show, yet the
    // player block stays.
    openVictory(makeBattle(BATTLE_TYPE::Story, {hero(11, 10501, 5)}));
    EXPECT_FALSE(game.isVisible("wt_mvp"));
    EXPECT_TRUE(game.isVisible("wt_kinginfo"));

    // With all three blocks gone the background must shrink as well, by more than 300 against the
    // height measured first.
    openVictory(makeBattle(BATTLE_TYPE::Ele));
    EXPECT_FALSE(game.isVisible("wt_mvp") || game.isVisible("wt_kinginfo") || game.isVisible("rlab_awardPreview"));
    EXPECT_LT(game.find("img2")->getHeight(), fullHeight - 300);
}

TEST(BattleResults, TheDefeatShowsACountOfZeroAndItsShortcutsCloseEveryDialog) {
    TestGame game;
    Game().UI.openUI(UI::BattleHarmView, {makeBattle()});
    // The value under 11 is the count of challenges. A zero must still be printed and not be taken
    // for a missing value.
    Game().UI.openUI(UI::BattleFailView, {{.battle = makeBattle(), .attrs = {{11, 0}, {26, 1}}}});
    EXPECT_EQ(game.text("lbl_challenge_times"), "Challenges: 0");
    EXPECT_FALSE(game.isVisible("img_fail"));

    Game().UI.openUI(UI::BattleFailView, {{.battle = makeBattle(BATTLE_TYPE::JZ_FIGHT), .attrs = {{26, 1}}}});
    EXPECT_FALSE(game.isVisible("lbl_challenge_times"));
    EXPECT_TRUE(game.isVisible("img_fail"));
    EXPECT_THAT(game.text("rlab1"), HasSubstr("journey is over"));

    // The shortcut has to clear the statistics opened earlier as well as the defeat itself, or
    // they would remain open along with the bag.
    game.tap("btn_change");
    EXPECT_FALSE(game.isOpen(UI::BattleFailView) || game.isOpen(UI::BattleHarmView));
    EXPECT_TRUE(game.isOpen(UI::BagView));
}

TEST(BattleResults, StatisticsSortEachSideAndScaleToTheBestUnitOfAnyKind) {
    TestGame game;
    // The artifact gets no row of its own, but its 1000 is the largest value and so sets the
    // scale: the best hero's 500 fills half a bar.
    BattleElement artifact = hero(9, 1, 1000);
    artifact.type = BattleUnitKind::Artifact;
    const auto battle =
        makeBattle(BATTLE_TYPE::PVP, {hero(1, 10501, 100, 7), hero(2, 20501, 500, 3), hero(11, 777, 250), artifact});
    Game().UI.openUI(UI::BattleHarmView, {battle});
    // The rows alternate between the sides: left 500, right 250, left 100. Each side is sorted by
    // itself and marks its own best unit.
    EXPECT_THAT(textsOf(game, "lbl_harm"), ElementsAre("500", "250", "100"));
    EXPECT_EQ(game.findAll("pb_harm")[0].as<ProgressBar>()->getRatio(), 0.5);
    EXPECT_EQ(game.findAll("img_mvp").size(), 2u);
    game.tap("btn_treat");
    // Switching to healing sorts anew: on the left, unit 1 with 7 now comes before unit 2 with 3.
    // The old order would have given 3, 0, 7.
    EXPECT_THAT(textsOf(game, "lbl_harm"), ElementsAre("7", "0", "3"));
}

TEST(BattleResults, AMatchHasATabForEachBattleOfItsOwnKind) {
    TestGame game;
    // With the request left unanswered, the two events fired below are the only lists that reach
    // the screen. The first is of another kind and must add no tab.
    game.server().ignore<CS_VIDEO_DATA_LIST>();
    Game().UI.openUI(UI::BattleHarmListView, {TeamVideoFunType::Jz, BattleId("9")});
    fireGlobalEvent(Event::TEAM_VIDEO_DATALIST, {TeamVideoFunType::Lshy, {VideoEntry{}}});
    EXPECT_FALSE(game.shows("Fight 1"));
    fireGlobalEvent(Event::TEAM_VIDEO_DATALIST, {TeamVideoFunType::Jz, {VideoEntry{}}});
    EXPECT_TRUE(game.shows("Fight 1"));

    const auto sheet = [](Amount hurt) {
        return BattleHarmSheet::of(*makeBattle(BATTLE_TYPE::PVP, {hero(1, 10501, hurt, 9)}));
    };
    Game().UI.getOpenUI(UI::BattleHarmListView)->showBattles({sheet(10), sheet(20)});
    // The choice between damage and healing belongs to a tab: Fight 1 keeps showing its healing of
    // 9, while Fight 2 still opens on its damage of 20.
    game.tap("btn_treat");
    game.tapText("Fight 1");
    EXPECT_EQ(game.text("lbl_harm"), "9");
    game.tapText("Fight 2");
    EXPECT_EQ(game.text("lbl_harm"), "20");
}

TEST(BattleResults, BuffScreensFollowThePlayback) {
    TestGame game;
    game.setTable("buff_data", R"({"1": {"name": "Rage", "show": 1, "max_overlying": 3, "round": 2},
        "2": {"name": "Chill", "show": 1, "buff_type": 2}, "3": {"show": 1}, "4": {"show": 1}, "5": {"show": 1},
        "6": {"name": "Hidden"}, "1011": {"name": "Spent", "show": 1}})");
    const auto battle = makeBattle(BATTLE_TYPE::PVP, {hero(1, 10501, 0)});
    const auto unit = battle->getHeroVo(1);
    // Buff 1 is added twice for the ×2 below, within its limit of 3. Buff 6 has no show entry in
    // the table and must stay out of the lists.
    for (const int buff : {1, 1, 2, 3, 4, 5, 6}) unit->addBuff(buff);
    Game().UI.openUI(UI::BattleBuffListView, {battle});
    EXPECT_FALSE(game.isVisible("img_right_flag"));
    // Added and removed again at once, so the buff has a named, visible row in the table but no
    // layer left, and must not be listed.
    unit->addBuff(1011);
    unit->delBuff(1011);
    game.advance(3.1);
    EXPECT_TRUE(game.isVisible("img_right_flag"));

    game.tap("img_bg");
    EXPECT_EQ(game.lastSent<CS_BATTLE_VIDEO_HERO>(), R"({"battleId":"7","source":2,"heroId":"1","channel":3})");
    game.tapAt(game.find("lv_icons")->getScreenRect().center());
    EXPECT_TRUE(game.shows("[Rage] ×2") && game.shows("Rounds: 2") && game.shows("Chill"));
    EXPECT_FALSE(game.shows("Hidden") || game.shows("Spent"));
    // Buff 2 is the only one with buff_type 2, so this tab holds nothing else, and removing it
    // below leaves the tab empty.
    game.tapText("Debuffs");
    EXPECT_THAT(textsOf(game, "lab_name"), testing::Contains("[Chill] ×1"));
    EXPECT_FALSE(game.shows("Rage"));
    unit->delBuff(2);
    game.advance(3);
    EXPECT_TRUE(game.shows("No effects"));
}

TEST(BattleResults, TheBannerOfADuelNamesBothSidesAndStaysLonger) {
    TestGame game;
    for (const auto& [type, seconds] :
         {std::pair{BATTLE_TYPE::CompareDup, 3.2}, {BATTLE_TYPE::Story, 2.2}, {BATTLE_TYPE::Heaven, 2.2}}) {
        Game().UI.openUI(UI::BattleStartTipView, {makeBattle(type)});
        // Looks 0.1 s before and after the expected end: the duel's banner is open at 3.1 s and
        // closed at 3.3 s, the others at 2.1 s and 2.3 s.
        game.advance(seconds - 0.1);
        EXPECT_TRUE(game.isOpen(UI::BattleStartTipView));
        EXPECT_EQ(game.shows("White Tiger"), type == BATTLE_TYPE::CompareDup);
        game.advance(0.2);
        EXPECT_FALSE(game.isOpen(UI::BattleStartTipView));
    }
}

TEST(BattleResults, TheInfoBarsReadTheExtraValues) {
    TestGame game;
    // The extra values may be numbers or strings, and one that is no number, such as "x", must not
    // keep the bar from showing.
    Game().UI.openUI(UI::BattleInfoJzView, {1, {0, "1", "x", 0, 0}});
    EXPECT_EQ(game.findAll("img_cirIn").size(), 4u);
    EXPECT_EQ(game.text("lab_txt"), "Battle 3 in progress");

    const auto boss = makeBattle(BATTLE_TYPE::JZ_FIGHT)->getHeroVo(11);
    // The unit id arrives as a string here. The hit points change after opening, so the bar has to
    // follow the live unit: 125000 of 500000 is 25%.
    Game().UI.openUI(UI::BattleInfoJzFightBossView, {{1, "11", 4}});
    boss->setHp(125000);
    game.advance(0.15);
    EXPECT_EQ(game.text("lab_star"), "×4");
    EXPECT_EQ(game.text("lab_blood"), "125000/500000");
    EXPECT_EQ(game.find<ProgressBar>("pb_blood")->getValue(), 25);
}

TEST(BattleResults, AStoryVictoryNamesTheNextExtraAward) {
    TestGame game;
    using enum OnHookDefine::AwardState;
    OnHookModel& stages = OnHookController::get().getModel();
    const int next = stages.getNextAwardState().value().index;
    // Puts the award at the same stage into the given state, reopens the victory and returns its
    // hint, or "hidden" when the block is not shown.
    const auto hintFor = [&](OnHookDefine::AwardState state) {
        stages.updateStoryExtraAward({{next, state, 30508}});
        openVictory(makeBattle());
        return game.isVisible("rlab_awardPreview") ? game.text("rlab_awardPreview") : "hidden";
    };
    EXPECT_EQ(hintFor(NotGet), fmt::format("Clear {} more to win Zhao Yun", next - stages.getClearedCount()));
    EXPECT_EQ(hintFor(CanGet), "Zhao Yun is ready to be claimed!");
    while (const auto other = stages.getNextAwardState()) stages.updateStoryExtraAward({{other->index, Got, 10501}});
    // The loop above has marked award after award as Got until no next one was left, so there is
    // nothing to announce.
    EXPECT_EQ(hintFor(Got), "hidden");

    // Opens the award again and leaves the victory up, so that the message for the next stage has
    // to change the hint on the open screen.
    hintFor(NotGet);
    game.push(SC_ON_HOOK_INFO{stages.getCurLevelCfgVo()->getNextLevelId()});
    EXPECT_EQ(game.text("rlab_awardPreview"), "Clear 2 more to win Zhao Yun") << "the stage came after the award";

    Game().UI.closeUI(UI::BattleSuccView);
    game.push(SC_ON_HOOK_INFO{stages.getCurLevelCfgVo()->getNextLevelId()});  // in the same frame; it must log nothing
}

TEST(BattleResults, AClosedVictoryEndsItsLessonFromEitherOfTheLastSteps) {
    for (const int step : {4, 5}) {
        // A fresh game for each step keeps the count of sent messages at one. Six seconds outlast
        // the victory's countdown, so it closes untouched.
        TestGame game;
        GuideController::get().getModel().updateData(GuideId::FirstFight, step);
        openVictory(makeBattle());
        game.advance(6);
        EXPECT_EQ(game.sent<CS_FINISH_GUIDE_ID>().size(), 1u) << step;
    }
}

TEST(BattleResults, ALessonWaitsForTheResultBelowALevelUp) {
    using Open = void (*)();
    for (const auto& [screen, open] :
         {std::pair<UIName, Open>{UI::BattleSuccView, [] { openVictory(makeBattle()); }},
          {UI::BattleArenaSuccView, [] { Game().UI.openUI(UI::BattleArenaSuccView, {makeBattle(BATTLE_TYPE::PVP)}); }},
          {UI::BattleArenaFailView, [] { Game().UI.openUI(UI::BattleArenaFailView, {makeBattle(BATTLE_TYPE::PVP)}); }},
          {UI::TowerBattleSuccView,
           [] { DupController::get().openTowerBattleSuccView({makeBattle(BATTLE_TYPE::TowerDup)}); }}}) {
        SCOPED_TRACE(screen.name);
        TestGame game({.settings = R"({"showGuide": true})"});
        const GuideController& guide = GuideController::get();
        open();
        // The level-up arrives while the result is open, and the lesson is set only afterwards, so
        // it has two screens to wait for.
        game.push(SC_PLAYER_UPGRADE{.oldLev = 9, .newLev = 10});
        guide.getModel().updateData(GuideId::ElfShop);
        game.settle();
        // This tap must close the level-up screen alone; the result stays until its own button is
        // tapped, and only then may the lesson start.
        game.tapAt({360, 200});
        game.settle();
        EXPECT_FALSE(game.isOpen({"KingLevupRewardView"}));
        EXPECT_TRUE(game.isOpen(screen));
        game.tap("btn_sure");
        game.advance(1);
        EXPECT_FALSE(game.isOpen(screen));
        EXPECT_EQ(guide.getCurStep(), 2) << "the lesson begins once, at its way through the city";
    }
}

TEST(BattleResults, AFightLeadsFromItsBannerToItsResultAndStatistics) {
    for (const bool wins : {true, false}) {
        TestGame game;
        game.server().state<standin::BattleOverrides>().leftWins = wins;
        OnHookController::get().getModel().setIsShowOnHookTip(false);
        BattleController::get().reqStartBattle(BATTLE_TYPE::Story);
        EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleStartTipView); }, 2));
        // The casts give both branches one type, so a single variable can hold either result
        // screen.
        const UIName result = wins ? UIName(UI::BattleSuccView) : UIName(UI::BattleFailView);
        ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(result); }, 180));
        game.settle();
        game.tap("btn_harm");
        // One mark for each side, whichever side won.
        EXPECT_EQ(game.findAll("img_mvp").size(), 2u);
    }
}
