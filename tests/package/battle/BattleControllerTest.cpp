/*
 * Drives the battle controller from outside: requests go in through its methods, server messages
 * are pushed by hand, and the results are read from the messages sent, the model and the open
 * screens. The request for a fight gets no answer here, so a fight exists only once a test pushes
 * its header and then its log, or has the model parse it. The number of award requests is the
 * usual sign that a fight was finished, and finished once.
 */
#include "base/Ranges.h"
#include "package/battle/BattleFixture.h"
#include "package/dup/DupScreens.h"
#include "package/global/KingData.h"
#include "package/video/model/vo/VideoVsRecord.h"
#include "standin/Server.h"

namespace {

using Battle = BattleFixture;

// Uses no fixture, because the route follows from the type, the outcome and the presence of items
// alone.
TEST(BattleRouting, EachOutcomeHasItsScreenAndSound) {
    using Type = BATTLE_TYPE;
    using Screen = BattleResultScreen;
    constexpr auto kQuiet = BattleResultSound::None, kCheer = BattleResultSound::Success,
                   kSigh = BattleResultSound::Failure;
    // Types differ in what a loss means: Tianti has a failure screen of its own, while EndlessDup
    // shows success and cheers even when lost. Adventure shows nothing on a win and the common
    // failure screen on a loss. The bare 57 checks a type given by number only.
    const struct {
        Type type;
        bool won, hasItems;
        BattleResultRoute route;
    } cases[] = {
        {Type::Chamption, true, false, {Screen::Succ, kCheer}},
        {Type{57}, false, false, {Screen::Fail, kSigh}},
        {Type::ViceHero, true, true, {Screen::TowerSucc, kCheer}},
        {Type::TowerDup, false, true, {Screen::Fail, kSigh}},
        {Type::Tianti, false, true, {Screen::ArenaFail, kSigh}},
        {Type::EndlessDup, false, true, {Screen::EndlessSucc, kCheer}},
        {Type::NKTrials, true, false, {Screen::None, kQuiet}},
        {Type::Adventure, true, true, {Screen::None, kQuiet}},
        {Type::Adventure, false, true, {Screen::Fail, kSigh}},
        {Type::MergeServer2, false, false, {Screen::Damage, kQuiet}},
        {Type::YUNYING_SERVER_BOSS, false, false, {Screen::EndlessSucc, kQuiet}},
    };
    for (const auto& test : cases)
        EXPECT_EQ(BattleDefine::routeResult(test.type, test.won, test.hasItems), test.route)
            << static_cast<int>(test.type);
}

TEST_F(Battle, AsksForAFightUnlessOneRunsOrTheLevelIsTooLow) {
    controller.reqStartBattle(BATTLE_TYPE::PVP);
    // The whole message is compared, which also pins the defaults sent when no options are given:
    // id 0, target "0" and no skipping.
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":2,"id":0,"target":"0","skipType":0})");
    game.clearSent();

    // Level 1 is too low for CrossCompare, so that request has to end before it reaches the
    // server.
    KingData::get().level = 1;
    controller.reqStartBattle(BATTLE_TYPE::CrossCompare);
    // The only attack takes three seconds and no time passes afterwards, so this fight is still
    // running when the next two requests are made.
    controller.setShownBattle(receive(fight({blow(kThreeSeconds, 1)})));
    controller.reqStartBattle(BATTLE_TYPE::Story);
    controller.reqBattleVideo(BattleId("1"));
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
    EXPECT_TRUE(game.sent<CS_BATTLE_VIDEO>().empty());
}

TEST_F(Battle, AsksForTheSameFightOnceUntilItComes) {
    game.server().isSilent = true;
    // Clears the sent messages first, so the result tells whether this very call sent a request.
    const auto ask = [&](BATTLE_TYPE type, const std::string& target = "0") {
        game.clearSent();
        controller.reqStartBattle(type, {.target = target});
        return !game.sent<CS_BATTLE>().empty();
    };
    EXPECT_TRUE(ask(BATTLE_TYPE::PVP, "7001"));
    // The same type and target are still awaited, so nothing goes out; the next line changes only
    // the target and is a new request.
    EXPECT_FALSE(ask(BATTLE_TYPE::PVP, "7001"));
    EXPECT_TRUE(ask(BATTLE_TYPE::PVP, "7002"));
    // The arriving fight is a Story one, yet it ends the wait for the PVP fight, and target 7002
    // can be asked for again.
    receive(fight({blow(1, 1)}));
    EXPECT_TRUE(ask(BATTLE_TYPE::PVP, "7002"));
    // A wave that had to wait for the player's choice.
    EXPECT_TRUE(ask(BATTLE_TYPE::EndlessDup));
    // EndlessDup is exempt from the check for repeats: the second request goes out while the first
    // has no answer.
    EXPECT_TRUE(ask(BATTLE_TYPE::EndlessDup));
}

// Chunks find their header by battle id, so two logs may arrive interleaved. The entry inside
// header 7 comes first, followed by its chunks in order of arrival, which gives skills 1, 2, 3, 4.
TEST_F(Battle, JoinsEachChunkToItsOwnHeader) {
    SC_BATTLE other = fight({}, BATTLE_TYPE::Ele);
    other.battleId = BattleId("8");
    game.push(fight({blow(1, 1)}));
    game.push(other);
    game.push(SC_BATTLE_LOG{BattleId("7"), {blow(2, 1), blow(3, 1)}});
    game.push(SC_BATTLE_LOG{BattleId("8"), {blow(5, 1)}});
    game.push(SC_BATTLE_LOG{BattleId("7"), {blow(4, 1)}});
    // A log message without entries closes the log, and only then is the fight complete. The
    // second one finds nothing left to close and must not disturb the finished fight.
    game.push(SC_BATTLE_LOG{BattleId("7")});
    game.push(SC_BATTLE_LOG{BattleId("7")});
    EXPECT_THAT(mapped(model.getBattleDataVo(BATTLE_TYPE::Story)->getAttackList(), &AttackVo::getSkillId),
                testing::ElementsAre(1, 2, 3, 4));

    // The other log was cut off, and keeps nobody from fighting again.
    controller.reqStartBattle(BATTLE_TYPE::Ele);
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1);

    // After a hundred others it is forgotten.
    for (int id = 100; id < 200; ++id) {
        other.battleId = BattleId(std::to_string(id));
        game.push(other);
    }
    game.push(SC_BATTLE_LOG{BattleId("8")});
    EXPECT_FALSE(model.getBattleDataVo(BATTLE_TYPE::Ele));
    game.push(SC_BATTLE_LOG{BattleId("199")});
    EXPECT_TRUE(model.getBattleDataVo(BATTLE_TYPE::Ele));
}

TEST_F(Battle, ASweptFightClaimsItsAwardAtOnceAndAReplayNever) {
    SC_BATTLE header = fight({blow(kOneSecond, 1)});
    header.skiptype = BATTLE_SKIP_TYPE::Sweep;
    const auto swept = receive(header);
    EXPECT_EQ(awardRequests(), 1);

    header.skiptype = {};
    header.isResend = BattleResend::Replay;
    // Only parsed, not received, so the model should go on holding the swept fight, as checked
    // below.
    const auto replay = build(header);
    replay->startPlayBattle();
    game.advance(6);
    EXPECT_TRUE(replay->getIsOver());
    EXPECT_EQ(model.getBattleDataVo(BATTLE_TYPE::Story), swept);
    // Still the single request of the sweep: playing the replay to its end adds none.
    EXPECT_EQ(awardRequests(), 1);
}

TEST_F(Battle, ASweptExpeditionDoesNotTakeTheResultOfAnEarlierFight) {
    SC_BATTLE lost = fight({blow(kOneSecond, 1)}, BATTLE_TYPE::HeroExpedition);
    lost.result = 2;
    receive(lost);
    // This award belongs to the lost fight just received and uses up its result. The next has no
    // fight behind it, as after a sweep, and must open the success screen instead of repeating the
    // loss.
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::HeroExpedition});
    EXPECT_FALSE(game.isOpen(UI::EndlessBattleSuccView));
    game.push(SC_BATTLE_AWARD{BATTLE_TYPE::HeroExpedition});
    EXPECT_TRUE(game.isOpen(UI::EndlessBattleSuccView));
}

// The first fight is still under way after one second. Had it gone on beside the second, both
// would have claimed and the count would be 2.
TEST_F(Battle, AResentFightTakesThePlaceOfTheOneStillPlaying) {
    receive(fight({blow(kOneSecond, 1)}));
    game.advance(1);
    receive(fight({blow(kOneSecond, 1)}));
    game.advance(6);
    EXPECT_EQ(awardRequests(), 1);
}

TEST_F(Battle, ALostConnectionStopsEveryRecordWithoutFinishingIt) {
    const auto live = receive(fight({blow(kOneSecond, 1)}));
    // The test holds this record only weakly, so something else has to keep it alive until its foe
    // is read below.
    const WeakRef compare = receive(fight({blow(kOneSecond, 1)}, BATTLE_TYPE::CompareDup));
    bool isDramaDone = false;
    // Made by hand outside the model, to show that the disconnect reaches records which the model
    // was never given.
    const auto drama = make<OneBattleDataVo>();
    drama->parseServerData(fight({blow(kOneSecond, 1)}, BATTLE_TYPE::Drama));
    drama->setCompletaCallback(detached([&] { isDramaDone = true; }));
    drama->startPlayBattle();

    static_cast<BaseController&>(controller).disconnect();
    // Neither starting nor finishing may revive a stopped record, so both are tried.
    live->startPlayBattle();
    live->doBattleFinish();
    game.advance(6);
    // A blow that landed would leave its foe with 1 hp; the sum of 3000 shows that none did in the
    // three fights.
    EXPECT_EQ(foeHp(live) + foeHp(compare.lock()) + foeHp(drama), 3 * kFullHp);
    EXPECT_FALSE(isDramaDone);
    EXPECT_EQ(awardRequests(), 0);
    EXPECT_FALSE(model.getBattleDataVo(BATTLE_TYPE::Story));
}

TEST_F(Battle, GoingBackToLoginForgetsThePlayerButNotTheStoredSpeed) {
    game.push(SC_BE_CHALLENGE{{{BATTLE_TYPE::PVP}}});
    model.changeTimeScale();
    EXPECT_TRUE(model.getHasBeChallenge(BATTLE_TYPE::PVP));

    static_cast<BaseController&>(controller).backLogin();
    // Fetched again, because the fixture's reference was bound before the return to login.
    BattleModel& next = controller.getModel();
    EXPECT_FALSE(next.getHasBeChallenge(BATTLE_TYPE::PVP));
    EXPECT_EQ(next.getTimeScaleExtend(), 1);
    // The speed is back at 1 until this call reads the stored choice, which gives 0.9.
    next.refreshScaleX2Data();
    EXPECT_EQ(next.getTimeScaleExtend(), 0.9);
}

TEST_F(Battle, PlaysAListOfFightsInOrderAndEndsItOnce) {
    game.server().ignore<CS_BATTLE_VIDEO>();
    const auto list = make<VideoVsRecord>(VideoVsRecord{.video_id_list = {BattleId("a"), BattleId("b")}});
    // Answers the latest video request under its own id and ends that replay at once. Ending the
    // first is what makes the controller ask for the second.
    const auto playAskedFight = [&] {
        SC_BATTLE header = fight({blow(kOneSecond, 1)}, BATTLE_TYPE::ActivityBlackDragonTrial);
        header.battleId = game.sent<CS_BATTLE_VIDEO>().back().battleId;
        header.isResend = BattleResend::Replay;
        receive(header)->doBattleFinish();
    };
    controller.reqBattleVideoList(list, BattleListType::ActivityDragon);
    playAskedFight();
    EXPECT_EQ(awardRequests(), 0);
    playAskedFight();
    // The list is already through, so this must add neither a third video request nor a second
    // award request.
    controller.reqBattleVideoListContinue(list);

    EXPECT_EQ(mapped(game.sent<CS_BATTLE_VIDEO>(), &CS_BATTLE_VIDEO::battleId), list->video_id_list);
    EXPECT_EQ(awardRequests(), 1);
    EXPECT_EQ(controller.getCurBattleVideoListData(), list);
}

TEST_F(Battle, SharesAtMostEveryElevenSeconds) {
    // The shares come at 0, 10 and 11 seconds. The one at 10 is refused, and it does not restart
    // the wait, or the one at 11 would be refused too.
    for (const int pause : {0, 10, 1}) {
        game.jump(pause);
        controller.reqBattleShare(ChatDefine::channelID::world, BattleId(std::to_string(pause)));
    }
    EXPECT_THAT(mapped(game.sent<CS_BATTLE_SHARE>(), &CS_BATTLE_SHARE::battleId),
                testing::ElementsAre(BattleId("0"), BattleId("1")));
}

}  // namespace
