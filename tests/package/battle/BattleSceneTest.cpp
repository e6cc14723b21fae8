/*
 * Plays hand-written fights on the battle scene and follows figures, hit points, buttons and award
 * requests over time. In the timed tests show() delivers a record and the clock runs until its
 * blows land; in the others showStill() holds the record, so that act() and hitAtOnce() can play
 * single attacks. One rule recurs: a live fight claims its award exactly once, even when skipped
 * or left, while a replay or a lost connection claims none. The final test runs server fights to
 * their result screens and compares the nodes left over.
 */
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleSceneFixture.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "package/video/model/vo/VideoVsRecord.h"
#include "platform/engine/LiveCounts.h"
#include "platform/qx/ProgressBar.h"
#include "standin/features/Battle.h"

namespace {

using enum HURT_TYPE;

class BattleSceneTest : public BattleSceneFixture {
protected:
    /// A blow in each round, which leaves 900, 800 ... hit points.
    static SC_BATTLE rounds(int count, BATTLE_TYPE type = BATTLE_TYPE::PVP) {
        // The foe's hit points thus tell how many rounds have been applied: 700 means three. Ten
        // rounds or more would bring them to zero.
        std::vector<BattleLogEntry> log;
        for (int round = 1; round <= count; ++round) log.push_back(strike(kFullHp - 100 * round, round));
        return fight(log, type);
    }
    // Gives up after 60 s and returns false, so callers must check the result.
    bool playsToItsEnd() {
        return game.advanceUntil([&] { return !scene(); }, 60);
    }
};

TEST_F(BattleSceneTest, FiguresAreBuiltOneByOneRunInAndFight) {
    const auto battle = show(rounds(2));
    EXPECT_NEAR(secondsUntil([] { return isSeen(kHero); }), 4 * 10 / 60.0, 0.05);
    // The foe first appears about 360 to the right of its place and needs a second to run in. Only
    // then does the first strike start, which lands 1.5 s later.
    EXPECT_NEAR(figure(kFoe)->getNodePosition().x - figure(kFoe)->getOriginPosition().x, 360, 10);
    EXPECT_NEAR(secondsUntil([] { return isHome(kHero); }), 1, 0.05);
    EXPECT_NEAR(secondsUntil([] { return hpOf(kFoe) == 900; }), 1 + 1.5, 0.08);
    EXPECT_EQ(game.text("lab_round"), "Round 1/22");
    ASSERT_TRUE(playsToItsEnd());
    // The reference taken at the start keeps the record readable after the scene has closed.
    EXPECT_EQ(foeHp(battle), 800);
    EXPECT_EQ(awardRequests(), 1u);
}

TEST_F(BattleSceneTest, TheSpeedButtonShortensTheAttacksAndEndsItsGuide) {
    show(rounds(4));
    // Waits for one blow and measures the time to the next. The first call ends at 800, where the
    // button is tapped; the second starts at 700, so the interval in which the speed changed is
    // not measured.
    const auto secondsBetweenBlows = [&](Amount first) {
        secondsUntil([&] { return hpOf(kFoe) == first; });
        return secondsUntil([&] { return hpOf(kFoe) < first; });
    };
    EXPECT_NEAR(secondsBetweenBlows(900), 2.1 + 0.3, 0.06);
    EXPECT_TRUE(game.isVisible("speedUpGuide"));
    game.tap("btn_x2");
    EXPECT_FALSE(game.isVisible("speedUpGuide"));
    EXPECT_EQ(game.text("btn_x2"), "Speed ×2");
    // The tolerances keep the two speeds apart: up to 2.34 s here, from 2.34 s on before the tap.
    EXPECT_NEAR(secondsBetweenBlows(700), 2 + 0.3, 0.04);
}

TEST_F(BattleSceneTest, SkippingFinishesTheShownRecordOnce) {
    show(rounds(4));
    game.advance(3);
    game.tap("btn_skip");
    EXPECT_FALSE(scene());
    // Longer than the four rounds would have lasted, so a record that still ran on would show up
    // as a second request.
    game.advance(20);
    EXPECT_EQ(awardRequests(), 1u);
}

TEST_F(BattleSceneTest, AHalfTimeSkipJumpsAndShowsWhatItPassedOver) {
    SC_BATTLE header = rounds(6, BATTLE_TYPE::Chamption);
    // The fallen and the revived are placed in rounds that the skip touches: the second foe falls
    // in round 1 and returns with 300 in round 2, the ally falls in round 3. The skip comes after
    // the first blow and lands in round 4, so the figures must match events that were never
    // played.
    header.logList[0].list.push_back({kFoe2, Normal, 1000, 0});
    header.logList[1].list.push_back({kFoe2, Relive, 300, 300});
    header.logList[2].list.push_back({kAlly, Normal, 1000, 0});
    show(header);
    secondsUntil([] { return hpOf(kFoe) == 900; });
    game.tap("btn_skip");
    EXPECT_FALSE(game.isVisible("btn_skip"));
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("Skipping to half time (rounds: 2)"); }, 0.5));
    EXPECT_LT(secondsUntil([&] { return game.shows("Round 4/"); }), 1);
    game.advance(2);
    EXPECT_TRUE(isSeen(kFoe2));
    EXPECT_FALSE(isSeen(kAlly));
}

TEST_F(BattleSceneTest, ClosedAtAnyMomentTheFightGoesOnToExactlyOneAward) {
    for (const bool reEnters : {false, true})
        for (const double moment : {0.1, 1.5, 3.0, 4.5, 7.3}) {
            // The moments fall into different phases: 0.1 before any figure is built, 1.5 during
            // the run-in, and the later ones while a blow is under way. At 3.0 the first strike
            // has begun but not landed, and closing must still apply it.
            SCOPED_TRACE(testing::Message() << moment << (reEnters ? ", re-entered" : ""));
            // The same game serves all ten passes, so requests from the pass before would spoil
            // the count.
            game.clearSent();
            const auto battle = show(rounds(3));
            game.advance(moment);
            fireGlobalEvent(Event::CLOSE_CUR_BATTLE_SCENE);
            ASSERT_FALSE(scene());
            EXPECT_TRUE(moment != 3.0 || foeHp(battle) == 900) << "the blow under way is applied";
            game.advance(0.3);
            if (reEnters) {
                // Asking again must return to the fight that runs unseen, with the same record and
                // without a new CS_BATTLE.
                controller.reqStartBattle(BATTLE_TYPE::PVP);
                EXPECT_EQ(scene()->getBattleVo(), battle);
                EXPECT_TRUE(game.advanceUntil([] { return isSeen(kFoe); }, 1));
            }
            game.advance(15);
            EXPECT_FALSE(scene());
            EXPECT_EQ(foeHp(battle), 700);
            EXPECT_EQ(awardRequests(), 1u);
            EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
        }
}

TEST_F(BattleSceneTest, AShortFightLeftBeforeItsFiguresAreReadyStillClaimsItsAward) {
    SC_BATTLE header = rounds(1);
    // With its start moved two seconds back, the only round is already under way when the scene
    // opens, and the scene is closed before a single frame has passed.
    header.battleStartTime -= 2;
    show(header);
    controller.closeBattleScene();
    game.advance(10);
    EXPECT_EQ(awardRequests(), 1u);
}

TEST_F(BattleSceneTest, ALateHitDoesNotUndoAHalfTimeSkip) {
    constexpr int kChanted = 4;
    addDisplay({.id = 9004,
                .totalTime = 0.4,
                .singAction = "action1",
                .singTime = 1,
                .actions = {{.name = "action1", .hitTimes = {0.2}}}});
    game.setTable("skill_data", R"({"4": {"type": 1, "display_id": 9004}, "3": {"type": 1, "display_id": 9003}})");
    const BattleLogEntry last{kAlly, kThreeSeconds, 4, {{kFoe2, Normal, 1, 999}}};
    show(fight({blow(kChanted, 900), blow(kChanted, 0, 2), last}, BATTLE_TYPE::Chamption));
    secondsUntil([&] { return game.shows("Round 1/"); });
    // The skip passes over round 2, which leaves the foe at 0. The first chant's hit, still due at
    // this point, would set it back to 900 if it were not dropped.
    game.tap("btn_skip");
    game.advance(2);
    EXPECT_EQ(hpOf(kFoe), 0);
}

TEST_F(BattleSceneTest, AFigureStandsOnTheLineOfItsRow) {
    SC_BATTLE header = fight({}, BATTLE_TYPE::CoinDup);
    // The default units make way for one in each of the nine cells on both sides, with ids 1 to 9
    // and 11 to 19.
    header.elementList.clear();
    for (int cell = 1; cell <= 9; ++cell)
        for (const int id : {cell, 10 + cell}) header.elementList.push_back(unit(id));
    for (const Ref<HeroBattleVo>& hero : showStill(header)->getHeroList())
        EXPECT_EQ(hero->getOriginPosition().y, hero->getRowFrontPositionY()) << hero->getId();
}

TEST_F(BattleSceneTest, SkipLeavesTheEditorsPreview) {
    controller.openSkillEditor();
    Game().UI.closeUI(UI::SkillEditorView);
    game.advance(1);
    game.tap("btn_skip");
    EXPECT_FALSE(scene());
    // The editor's preview is no fight of the player's, so skipping it must not ask for an award.
    EXPECT_EQ(awardRequests(), 0u);
}

TEST_F(BattleSceneTest, ABuffWhoseSkinMarkHasNoRowTakesTheNextCastersMark) {
    game.setTable("buff_effect_show", R"({"1": {"action_name": "E1", "show_type": 3}})");
    SC_BATTLE header = fight({}, BATTLE_TYPE::CoinDup);
    // The table has just the row 1, so the mark 77 finds nothing. The first caster's buff
    // therefore adds no mark, but it must not block the one that the ally's buff brings.
    header.elementList.front().skill_fashion_id = 77;
    const auto battle = showStill(header);
    for (const int caster : {kHero, kAlly}) {
        hitAtOnce({{kFoe, AddBuff, 1, kFullHp}}, 1, caster);
        EXPECT_EQ(battle->getSceneShowBuffDic().right.size(), caster == kAlly ? 1u : 0u);
    }
}

TEST_F(BattleSceneTest, AFightThatBeganEarlierOpensWhereItStands) {
    SC_BATTLE header = rounds(6);
    header.logList[0].list.push_back({kFoe2, Normal, 1000, 0});
    // Seven seconds back means that three rounds are over: the foe is at 700 and the second foe
    // has fallen.
    header.battleStartTime -= 7;
    show(header);
    // Six frames are far less than the usual build-up and run-in, so the figures must be placed at
    // once.
    game.frames(6);
    EXPECT_TRUE(isSeen(kFoe) && isHome(kFoe));
    EXPECT_FALSE(isSeen(kFoe2));
    EXPECT_EQ(head(kFoe)->find<ProgressBar>("pb_hpBar")->getValue(), 700);
    game.advance(1);
    EXPECT_FALSE(game.isOpen(UI::BattleStartTipView));
    ASSERT_TRUE(playsToItsEnd());
    EXPECT_EQ(awardRequests(), 1u);
}

TEST_F(BattleSceneTest, AReplayClaimsNothingWhetherWatchedLeftOrSkipped) {
    for (const std::string_view button : {"", "btn_close", "btn_skip"}) {
        const auto battle = show(rounds(3, BATTLE_TYPE::TeamArena), BattleResend::Replay);
        game.advance(3);
        if (!button.empty()) game.tap(button);
        EXPECT_EQ(button.empty(), static_cast<bool>(scene()));
        game.advance(15);
        EXPECT_FALSE(scene());
        // A replay that is left or skipped stops at the 900 of its first blow; a live fight would
        // run on to 700.
        EXPECT_EQ(foeHp(battle), button.empty() ? 700 : 900);
    }
    EXPECT_EQ(awardRequests(), 0u);
}

TEST_F(BattleSceneTest, AReplayOfAWaveShowsWhereverItIsWatched) {
    for (const BATTLE_TYPE type : {BATTLE_TYPE::EndlessDup, BATTLE_TYPE::NKTrials, BATTLE_TYPE::Heaven}) {
        receive(rounds(3, type));  // the player's own run, which goes on unseen
        ASSERT_FALSE(scene());
        // The replay must open a scene although the player's own run of the same type has just
        // opened none.
        show(rounds(1, type), BattleResend::Replay);
        EXPECT_TRUE(scene());
        // Their "Leave" ends the run.
        EXPECT_FALSE(game.isOpen(UI::EndlessBattleView) || game.isOpen(UI::NKTrialsBattleView));
        controller.closeBattleScene();
    }
}

TEST_F(BattleSceneTest, AMatchGoesOnAfterItsOwnFightsAlone) {
    // No answer comes from the server, so the test decides which fight arrives and when, and reads
    // the last request to see what the match wants next.
    game.server().ignore<CS_BATTLE_VIDEO>();
    const auto begin = [&](std::vector<BattleId> fights) {
        const auto match = make<VideoVsRecord>(VideoVsRecord{.video_id_list = std::move(fights)});
        controller.reqBattleVideoList(match, BattleListType::TeamArena);
    };
    const auto answer = [&](const char* id, BATTLE_TYPE type = BATTLE_TYPE::TeamArena) {
        SC_BATTLE battle = rounds(3, type);
        battle.battleId = BattleId(id);
        return show(battle, BattleResend::Replay);
    };
    const auto lastAsked = [&] { return game.sent<CS_BATTLE_VIDEO>().back().battleId; };

    begin({BattleId("a1"), BattleId("a2"), BattleId("a3")});
    const auto first = answer("a1");
    controller.closeBattleScene();  // it goes on unseen
    // A fight outside the match is watched and closed while a1 runs on unseen. It must neither end
    // the match nor move it on; only the end of a1 asks for a2.
    answer("alone", BATTLE_TYPE::YunyingBeautyBattle2);
    controller.closeBattleScene();
    EXPECT_FALSE(game.isOpen(UI::BattleLshySuccView));
    first->doBattleFinish();
    EXPECT_EQ(lastAsked(), BattleId("a2"));

    const auto second = answer("a2");
    controller.closeBattleScene();
    // A new match takes over while a2 still runs. The end of a2 then belongs to a match that is
    // gone and must ask for nothing.
    begin({BattleId("b1"), BattleId("b2")});
    game.clearSent();
    second->doBattleFinish();
    EXPECT_TRUE(game.sent<CS_BATTLE_VIDEO>().empty());

    EXPECT_TRUE(answer("b1")->getIsInVideoList());
    game.advance(3);
    // Unlike closeBattleScene() above, this button leaves the match itself, so b2 arrives as a
    // fight of its own.
    game.tap("btn_close");
    EXPECT_FALSE(answer("b2")->getIsInVideoList()) << "its match was left";
    controller.closeBattleScene();

    begin({BattleId("c1"), BattleId("c2")});
    const auto third = answer("c1");
    // While c1 holds the scene, the new match must wait. When c1 ends, d1 is requested and not c2.
    begin({BattleId("d1")});
    EXPECT_EQ(lastAsked(), BattleId("c1")) << "the scene is taken";
    third->doBattleFinish();
    EXPECT_EQ(lastAsked(), BattleId("d1"));
}

TEST_F(BattleSceneTest, ALogOfUnknownUnitsSkillsAndBuffsStillEnds) {
    // The log below is wrong on purpose, so the errors it causes must not fail the test.
    game.ignoreErrors();
    SC_BATTLE header = fight({{77, kLateHit, 1, {{kFoe, Normal, 1, 900}}},
                              {kHero, kLateHit, 1, {{88, Normal, 1, 0}, {kFoe, Guard, 1, 850, {}, {99}}}},
                              {kHero, 4242, -5, {{kFoe, AddBuff, 4242}, {kFoe, ShowSkillName, 4242, 800}}},
                              {kHero, 9, 2'000'000'000, {{kFoe2, HURT_TYPE(55), -7, 600}}},
                              {kFoe, kLateHit, 2, {}}},
                             BATTLE_TYPE::PVP);
    // A position outside the field and a maximum of zero hit points, for which a plain ratio would
    // divide by zero.
    header.elementList.push_back({.id = 5, .position = 4242, .tid = 4242, .hp = 0, .max_hp = 0});
    const auto battle = show(header);
    secondsUntil([] { return hpOf(kFoe) == 900; });
    ASSERT_TRUE(playsToItsEnd());
    // Even a hit of an unknown type leaves its target with the hit points the log gives.
    EXPECT_EQ(battle->getHeroVo(kFoe2)->getHp(), 600);
    EXPECT_EQ(awardRequests(), 1u);
}

TEST_F(BattleSceneTest, ALostConnectionClosesTheSceneWithoutAnAward) {
    show(rounds(3));
    game.advance(3);
    // The bag comes anew, with runes whose skills these tests have no rows for.
    game.expectError("skill_data has no config");
    game.server().cutLinks();
    EXPECT_TRUE(game.advanceUntil([] { return !scene(); }, 1));
    // Enough for all three rounds to finish, so an award claimed by a fight still running unseen
    // would be noticed.
    game.advance(15);
    EXPECT_EQ(awardRequests(), 0u);
}

TEST_F(BattleSceneTest, ASubstituteRunsInToTheCellOfTheFallen) {
    constexpr int kSubstitute = 21;
    // The foe falls first, then the substitute's own entry brings it in with full hit points. The
    // long blow after it keeps the fight going while it runs.
    SC_BATTLE header =
        fight({strike(0), {kSubstitute, 0, 1, {{kSubstitute, Alternate, 0, kFullHp}}}, blow(kThreeSeconds, 0)},
              BATTLE_TYPE::PVP);
    header.elementList.push_back(unit(kSubstitute));
    // Marked as help, the unit belongs to the record from the start but gets no figure until its
    // entry is played.
    header.elementList.back().is_help = true;
    show(header);
    secondsUntil([] { return hpOf(kFoe) == 0; });
    EXPECT_FALSE(figure(kSubstitute));
    secondsUntil([] { return isSeen(kSubstitute); });
    EXPECT_NEAR(secondsUntil([] { return isHome(kSubstitute); }), 1, 0.05);
    EXPECT_EQ(figure(kSubstitute)->getNodePosition(), figure(kFoe)->getOriginPosition());
}

TEST_F(BattleSceneTest, ANewWaveIsNotStruckByTheLastOnesBlows) {
    const auto battle = show(rounds(2, BATTLE_TYPE::Heaven));
    // At 3 s the first wave's strike has started and not yet landed. Finishing the record clears
    // the figures while that hit is still due.
    game.advance(3);
    battle->doBattleFinish();
    EXPECT_FALSE(figure(kFoe));
    show(fight({blow(kThreeSeconds, kFullHp)}, BATTLE_TYPE::Heaven));
    // Longer than an old 1.5 s blow could still need, but too short for the new wave's own, so any
    // loss of hit points would come from the last wave.
    game.advance(1.9);
    EXPECT_TRUE(isSeen(kFoe) && isHome(kFoe));
    EXPECT_EQ(hpOf(kFoe), kFullHp);
}

TEST_F(BattleSceneTest, DragonRingAndBeautyBarFollowTheRounds) {
    constexpr int kDragon = 7, kBeauty = 8;
    SC_BATTLE header = fight({}, BATTLE_TYPE::CoinDup);
    header.elementList.push_back({.id = kDragon,
                                  .position = BattleDefine::Dragon_Pos,
                                  .hp = 1,
                                  .type = BattleUnitKind::Dragon,
                                  .skills = {1, 2, 3, 4}});
    header.elementList.push_back(
        {.id = kBeauty, .position = BattleDefine::Beauty_Pos, .tid = 1, .hp = 1, .type = BattleUnitKind::Beauty});
    showStill(header);
    // Joins the four slots into one string, with a dash for a slot whose count is hidden.
    const auto waits = [&] {
        std::string counts;
        for (const char* slot : {"wt_skill1", "wt_skill2", "wt_skill3", "wt_skill4"}) {
            const Ref<Widget> count = scene()->find("wt_leftDragon")->find(slot)->find("lab_txt");
            counts += count->isVisible() ? game.text(count) : "-";
        }
        return counts;
    };
    const auto beauty = [] { return scene()->find<ProgressBar>("pt_leftBeautyProgress")->getValue(); };
    EXPECT_EQ(waits(), "----");
    EXPECT_FALSE(game.isVisible("wt_rightDragon") || game.isVisible("pt_rightBeautyProgress"));
    // A skill has its turn in every fourth round: slot 1 in rounds 1, 5 and 9, slot 2 in 2 and 6.
    // At round 6 the slots thus wait 3, none, 1 and 2 rounds. At round 2 the last two show no
    // count, as their first turn is still to come. The beauty's charge reaches 4 at round 9 and
    // falls to 0 when she acts.
    for (const auto& [round, counts, charge] : {std::tuple{2, "3---", 1}, {6, "3-12", 1}, {9, "-123", 4}}) {
        hitAtOnce({}, round);
        EXPECT_EQ(waits(), counts);
        EXPECT_EQ(beauty(), charge);
    }
    hitAtOnce({}, 9, kBeauty);
    EXPECT_EQ(beauty(), 0);

    // The dragon's figure takes the place of its ring for the one second of the action. Afterwards
    // the counts have moved on by a round, from -123 to 3-12.
    act({.actions = {{.name = "action1", .time = 1}}}, {kDragon, kOneSecond, 9});
    game.advance(0.5);
    EXPECT_TRUE(isSeen(kDragon) && !game.isVisible("wt_leftDragon"));
    game.advance(0.7);
    EXPECT_TRUE(!isSeen(kDragon) && game.isVisible("wt_leftDragon"));
    EXPECT_EQ(waits(), "3-12");
}

TEST_F(BattleSceneTest, TheBalanceTipGrowsFromItsRoundOn) {
    showStill(rounds(1));
    // An attack without hits serves only to move the scene to a given round.
    hitAtOnce({}, 14);
    EXPECT_FALSE(game.isVisible("img_otherTip"));
    hitAtOnce({}, 17);
    EXPECT_THAT(game.text("img_otherTip"), testing::HasSubstr("20%"));
}

TEST_F(BattleSceneTest, ADramaTalksInBubblesAndOffersOnlyALateSkip) {
    game.setTable("drama_talk",
                  R"({"1": {"type": 2, "step": [{"content": "Yield!", "heroTid": 20501, "side": 2, "time": 1000}]}})");
    SC_BATTLE header =
        fight({{kHero, 0, 1, {{kHero, Talk, 1}}}, strike(900, 2), strike(800, 3), strike(700, 4)}, BATTLE_TYPE::Drama);
    // The talk row looks for its speaker by tid and side, so the last unit gets the tid that the
    // row names.
    header.elementList.back().tid = 20501;
    show(header);
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("Yield!"); }, 3));
    EXPECT_FALSE(game.isVisible("btn_x2") || game.isVisible("btn_buff") || game.isVisible("btn_skip"));
    secondsUntil([&] { return game.isVisible("btn_skip"); });
    EXPECT_TRUE(game.shows("Round 3/"));
}

TEST(BattleSceneJourney, FightsEndInTheirResultScreenAndLeaveNoNodesBehind) {
    TestGame game;
    std::vector<int> nodes;
    for (const bool wins : {true, false, true}) {
        game.server().state<standin::BattleOverrides>().leftWins = wins;
        // The lost fight in the middle runs at double speed, the won ones at normal speed.
        BattleController::get().getModel().setIsTimeScaleX2(!wins);
        BattleController::get().reqStartBattle(BATTLE_TYPE::DorAduze);
        EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleStartTipView); }, 1));
        const UIName result = wins ? UIName(UI::BattleSuccView) : UIName(UI::BattleFailView);
        ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(result); }, 180));
        EXPECT_FALSE(game.isOpen(UI::BattleScene));
        // The result must be closed and given time to go, or its own nodes would be counted.
        Game().UI.closeUI(result);
        game.advance(5);
        nodes.push_back(LiveCounts::get().nodes());
    }
    EXPECT_EQ(game.sent<CS_BATTLE_AWARD>().size(), 3u);
    // Compares the second pass with the third, so what the first fight loads for good does not
    // count as left behind.
    EXPECT_EQ(nodes.back(), nodes[1]);
}

}  // namespace
