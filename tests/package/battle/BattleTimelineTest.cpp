/*
 * Plays hand-written battle logs against the test clock and checks when hits land, how a fight
 * ends and how many award requests go out. A log is made with fight and blow, then handed over
 * with receive or build, and secondsUntil measures from the moment it is called, so successive
 * measurements add up along one timeline. The timings rest on a lead-in of two seconds before the
 * first entry. Later tests cover skipping, catching up, replays, endless waves and entries that
 * refer to unknown ids.
 */
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleFixture.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "support/EventLog.h"

namespace {

using BattleTimeline = BattleFixture;
constexpr double kTolerance = 0.04;

// The blows land at 2, 3 and 4.3 seconds: the change from round 1 to round 2 adds 0.3 to the third
// gap. The battle time of 2.3 equals the two gaps after the first blow, 1 + 1.3, without the
// lead-in or the 2 seconds before the fight is over.
TEST_F(BattleTimeline, PlaysEachAttackWhenDueAndClaimsItsAwardOnce) {
    const auto battle = receive(fight({blow(kOneSecond, 900), blow(kOneSecond, 800), blow(kOneSecond, 700, 2)}));
    EXPECT_NEAR(battle->getBattleTime(), 2.3, 1e-9);
    EXPECT_NEAR(secondsUntil([&] { return foeHp(battle) == 900; }), 2, kTolerance);
    EXPECT_NEAR(secondsUntil([&] { return foeHp(battle) == 800; }), 1, kTolerance);
    EXPECT_NEAR(secondsUntil([&] { return foeHp(battle) == 700; }), 1.3, kTolerance);
    EXPECT_EQ(battle->getCurRound(), 2);
    EXPECT_NEAR(secondsUntil([&] { return battle->getIsOver(); }), 2, kTolerance);
    // Leaves time for a second request to show up, which the count would then reveal.
    game.advance(5);
    EXPECT_EQ(awardRequests(), 1);
}

TEST_F(BattleTimeline, ReadsTheSpeedAtEachAttack) {
    const auto battle = receive(fight({blow(kThreeSeconds, 900), {kFoe, kThreeSeconds, 1, {{kFoe, {}, 1, 800}}}}));
    // Changed after the fight was received, yet the gap after the first blow is already shorter:
    // 2.9 * 0.85 = 2.465 seconds instead of 3.
    model.changeTimeScale();
    secondsUntil([&] { return foeHp(battle) == 900; });
    EXPECT_NEAR(secondsUntil([&] { return foeHp(battle) == 800; }), 2.9 * 0.85, kTolerance);
}

TEST_F(BattleTimeline, SkippingAtAnyMomentAsksForOneAward) {
    for (const double moment : {0.0, 2.5, 3.5, 5.0}) {  // lead-in, attack, finish delay, finished
        // Drops the requests of the previous pass, so that the count below belongs to one moment.
        game.clearSent();
        receive(fight({blow(kOneSecond, 900)}));
        game.advance(moment);
        controller.skipBattle(BATTLE_TYPE::Story);
        // The repeated skip must not claim a second award, whichever phase the first one met.
        controller.skipBattle(BATTLE_TYPE::Story);
        game.advance(6);
        EXPECT_EQ(awardRequests(), 1) << moment;
    }
}

TEST_F(BattleTimeline, RestartingInTheFinishDelayAsksForOneAward) {
    const auto battle = receive(fight({blow(kOneSecond, 900)}));
    // The blow lands at 2 seconds and the fight is over at 4, so 3.5 falls in between, with the
    // first finish still pending when the battle restarts.
    game.advance(3.5);
    battle->startPlayBattle();
    game.advance(10);
    EXPECT_EQ(awardRequests(), 1);
}

TEST_F(BattleTimeline, CatchesUpOnlyWithALiveFightOlderThanSixSeconds) {
    // Moves the start back by age seconds and returns the foe's hp straight after building, before
    // any time passes. At full hp nothing has been caught up with.
    const auto hpAfter = [&](int age, BattleResend resend) {
        SC_BATTLE header = fight({blow(kThreeSeconds, 900), blow(kThreeSeconds, 800), blow(kThreeSeconds, 700)});
        header.battleStartTime -= age;
        header.isResend = resend;
        return foeHp(build(header));
    };
    EXPECT_EQ(hpAfter(6, BattleResend::Live), kFullHp);
    EXPECT_EQ(hpAfter(7, BattleResend::Replay), kFullHp);
    // With the lead-in the blows are due at 2, 5 and 8 seconds, so at an age of 7 two have landed
    // and the third has not. This case comes last because the checks below look at the most recent
    // battle.
    EXPECT_EQ(hpAfter(7, BattleResend::Live), 800);
    EXPECT_FALSE(model.getRecentBattleVo()->getIsReadyTime());
    EXPECT_TRUE(controller.getIsInBattleTime(BATTLE_TYPE::Story));
    game.jump(2);
    EXPECT_FALSE(controller.getIsInBattleTime(BATTLE_TYPE::Story));
}

/// At this length recursion overflows the stack, and anything quadratic takes minutes.
TEST_F(BattleTimeline, AVeryLongLogIsCaughtUpWithAndPlayed) {
    constexpr int kLength = 40'000;
    SC_BATTLE header = fight(std::vector(kLength, blow(kOneSecond, 900)));
    header.logList.push_back(blow(kThreeSeconds, 800));
    // Blow number n is due at n + 1 seconds, so the 40,000th has just landed at this age and the
    // closing one, due a second later, has not. The hp is therefore 900 and not 800.
    header.battleStartTime -= kLength + 1;
    EXPECT_EQ(foeHp(build(header)), 900);

    // The second half plays the log instead of catching up: all entries take no time, so they must
    // run off together once the lead-in of 2 seconds has passed.
    header = fight(std::vector(kLength, blow(0, 900)));
    header.logList.push_back(blow(0, 5));
    const auto instant = build(header);
    instant->startPlayBattle();
    game.advance(2.1);
    EXPECT_EQ(foeHp(instant), 5);
}

TEST_F(BattleTimeline, JumpsToHalfTimeBeforeTheNextAttack) {
    std::vector<BattleLogEntry> log;
    for (int round = 1; round <= 15; ++round) log.push_back(blow(kOneSecond, kFullHp - round, round));
    const auto battle = receive(fight(log, BATTLE_TYPE::Chamption));
    secondsUntil([&] { return battle->getCurRound() == 3; });
    EXPECT_TRUE(battle->getCanSkip());
    // The jump does not cut the running attack short. The round stays 3 until the next blow is
    // due, 1.3 seconds later, and then reads 8, the first round past the half of 15, instead of 4.
    EXPECT_EQ(battle->setPassHalfRound(), 4);
    EXPECT_FALSE(battle->getCanSkip());
    EXPECT_NEAR(secondsUntil([&] { return battle->getCurRound() != 3; }), 1.3, kTolerance);
    EXPECT_EQ(battle->getCurRound(), 8);
}

TEST_F(BattleTimeline, ASubstituteJoinsAtItsEntryAndHoldsTheFight) {
    SC_BATTLE header = fight({{kAlly, 0, 1, {{kAlly, HURT_TYPE::Alternate, 0, kFullHp}}}, blow(0, 900)});
    // Marks the ally as a substitute, which keeps it out of the hero list until its Alternate
    // entry is played. That entry then holds back the blow behind it for 2 seconds.
    header.elementList[1].is_help = true;
    const auto battle = receive(header);
    EXPECT_NEAR(secondsUntil([&] { return battle->getHeroList().size() == 4; }), 2, kTolerance);
    EXPECT_NEAR(secondsUntil([&] { return foeHp(battle) == 900; }), 2, kTolerance);
}

TEST_F(BattleTimeline, LeavesTheHitsToWhoeverShowsIt) {
    const auto battle = receive(fight({blow(kOneSecond, 900), blow(kOneSecond, 800)}));
    const auto scene = make<Object>();
    Ref<AttackVo> shown;
    battle->addEventListener(OneBattleDataVo::PlayOneAttack, *scene,
                             [&](const Ref<AttackVo>& attack) { shown = attack; });
    controller.setShownBattle(battle);
    game.advance(2.5);
    // The first blow was due at 2 seconds, but while the battle is shown its hits wait for
    // calculateOneAttack, which the test calls in place of a scene.
    EXPECT_EQ(foeHp(battle), kFullHp);

    controller.setShownBattle(nullptr);
    battle->calculateOneAttack(*shown);
    EXPECT_EQ(foeHp(battle), 900);
    game.advance(1);
    battle->calculateOneAttack(*shown);
    EXPECT_EQ(foeHp(battle), 800);
}

TEST_F(BattleTimeline, BubblesHoldTheFightAndEndWithIt) {
    // The two steps last 1000 + 2000 milliseconds, so together with the lead-in the blow behind
    // them lands about 5 seconds in. The same tid appears on both sides, and side decides which
    // unit speaks: id 1 or id 11.
    game.setTable("drama_talk", R"({"5": {"type": 2, "step": [
        {"content": "Halt!", "heroTid": 30508, "side": 1, "time": 1000},
        {"content": "Never", "heroTid": 30508, "side": 2, "time": 2000}]}})");
    const BattleLogEntry talk{kHero, 0, 1, {{kHero, HURT_TYPE::Talk, 5, 0, HURT_UPDATE_TYPE::No_update}}};
    const auto battle = receive(fight({talk, blow(0, 900), talk}));
    const auto scene = make<Object>();
    std::string heard;
    battle->addEventListener(OneBattleDataVo::PlayHeroTalkBubble, *scene, [&](const BattleTalkBubble& bubble) {
        heard += fmt::format("{} {};", bubble.id, bubble.content);
    });

    EXPECT_NEAR(secondsUntil([&] { return foeHp(battle) == 900; }), 5.02, 0.1);
    game.advance(0.5);
    // Half a second into the second talk its first bubble is up and the next is not due until one
    // second. Finishing here must cancel that one, so "Never" is heard just once.
    battle->doBattleFinish();
    game.advance(6);
    EXPECT_EQ(heard, "1 Halt!;11 Never;1 Halt!;");
    EXPECT_EQ(awardRequests(), 1);
}

// Unknown casters, targets, skills, buffs, talks and templates must not stall the log: the last
// blow still lands and the award is still claimed. The expected errors are registered before the
// battle is received, as reading or playing it may already raise them.
TEST_F(BattleTimeline, PlaysOnPastWhatItDoesNotKnow) {
    game.expectError("has no buff config, buffId:404");
    game.expectError("has no skill display: 9999");
    game.expectError("talkId:404");
    SC_BATTLE header =
        fight({{404, kOneSecond, 1, {{405, {}, 1, 1}, {404, HURT_TYPE::Alternate}}},
               {kHero, 404, 1, {{kFoe, HURT_TYPE::AddBuff, 404, kFullHp}, {kFoe, HURT_TYPE{77}, 1, 950}}},
               {kHero, 0, 1, {{404, HURT_TYPE::Talk, 404}}},
               blow(9, 900)});
    header.elementList[2].tid = 404;
    const auto battle = receive(header);
    EXPECT_LT(secondsUntil([&] { return awardRequests() == 1; }), 8);
    EXPECT_EQ(foeHp(battle), 900);
    EXPECT_TRUE(battle->getHeroVo(kFoe)->getBuffList().empty());
    // The text says that the caster has id 404 and that no hero was found for its name.
    EXPECT_THAT(battle->describeBattleLog(), testing::HasSubstr("施法者id:404,   施法者名：找不到英雄"));
}

TEST_F(BattleTimeline, AWonWaveKeepsItsRecordAndALostOneClaimsTheAward) {
    const Heard wavesWon(Event::ENDLESS_WAVE_FINISH);
    SC_BATTLE wave = fight({blow(kOneSecond, 0)}, BATTLE_TYPE::EndlessDup);
    const auto battle = receive(wave);
    game.advance(5);
    // Playing the won wave a second time must not announce it again, hence the single event below.
    battle->startPlayBattle();
    game.advance(5);
    EXPECT_EQ(wavesWon.count(), 1);
    EXPECT_FALSE(battle->getHeroVo(kFoe));
    EXPECT_EQ(awardRequests(), 0);

    wave.result = 2;
    wave.isResend = BattleResend::Live;
    // Matches the 10 seconds that have passed, so the live wave is new. Left at the old start it
    // would be older than six seconds and be caught up with instead of played.
    wave.battleStartTime += 10;
    EXPECT_EQ(receive(wave), battle);
    game.advance(5);
    EXPECT_EQ(awardRequests(), 1);
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::EndlessDup});
    // Until the award arrives the same battle object is reused for the next wave; after it, a new
    // one is made.
    EXPECT_NE(build(wave), battle);
}

TEST_F(BattleTimeline, AReplayOfAWaveIsOverWithIt) {
    const auto scene = make<Object>();
    for (const BATTLE_TYPE type : {BATTLE_TYPE::EndlessDup, BATTLE_TYPE::NKTrials, BATTLE_TYPE::Heaven}) {
        SC_BATTLE wave = fight({blow(kOneSecond, 0)}, type);
        wave.isResend = BattleResend::Replay;
        const auto replay = build(wave);
        bool isClosed = false;
        replay->addEventListener(OneBattleDataVo::BattleFinish, *scene, [&isClosed] { isClosed = true; });
        replay->startPlayBattle();
        game.advance(6);
        EXPECT_TRUE(isClosed);
    }
    // Checked after the loop, so it covers all three battle types, as does the award count.
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty()) << "no real fight follows";
    EXPECT_EQ(awardRequests(), 0);
}

TEST_F(BattleTimeline, CountsBossDamageUpToTheTotalAndNamesAHeroAsMvp) {
    SC_BATTLE header = fight({blow(kOneSecond, 900), blow(kOneSecond, 800)}, BATTLE_TYPE::ActivityBlackDragonTrial);
    header.dataList = {"5000"};
    header.logList[0].list.push_back({kFoe, HURT_TYPE::Cure, 30, 930});
    // The hurt values cap the running damage: 50 for the ally and 100 for the artifact make 150.
    // The count starts from the 5000 in dataList, reaches 5100 after the first blow and stops at
    // 5150 after the second.
    header.elementList[1].hurt = 50;
    header.elementList[2].hurt = 999;
    header.elementList.push_back({.id = 3, .position = 10, .hurt = 100, .type = BattleUnitKind::Artifact});
    const auto battle = receive(header);
    game.advance(2.5);
    EXPECT_EQ(battle->getLeftTotalDamageRealTime(), 5100);
    game.advance(1);
    EXPECT_EQ(battle->getLeftTotalDamageRealTime(), 5150);
    // The artifact's 100 and the 999 of the third element are both higher than the ally's 50, but
    // neither unit may be named.
    EXPECT_EQ(battle->getMvpHero()->getId(), kAlly);
}

}  // namespace
