/*
 * Tests the global data of the player and the game. The tests start a game, push server messages
 * or call a controller, and then read what KingData, GameData and their neighbours have kept.
 * Amounts such as 8650000 coins or 8880 diamonds are what the default test account holds, so these
 * tests depend on its data. Where an event matters, its listener is created before the message is
 * pushed.
 */
#include "base/Clock.h"
#include "core/CoreEvents.h"
#include "core/utils/TimeUtil.h"
#include "package/common/MoneyTexts.h"
#include "package/global/GameData.h"
#include "package/global/GlobalController.h"
#include "package/global/KingData.h"
#include "package/sdk/SdkEvents.h"
#include "package/sdk/SdkInfo.h"
#include "package/tips/TipsScreens.h"
#include "package/waractivity/WarActivityController.h"
#include "package/waractivity/model/WarActivityModel.h"
#include "platform/net/ConnectProtocol.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/EventLog.h"
#include "support/Steps.h"
#include "support/TestGame.h"

using enum AttributeDefine;
using testing::ElementsAre;

namespace {

TEST(Global, EnteringFillsThePlayerBeforeTheGameStarts) {
    TestGame game({.boot = Boot::Loaded});
    EventLog events(Event::UPDATE_MAXEXP, Event::GAME_START);
    events.describe(Event::UPDATE_LEVEL,
                    [](const KingLevelChange& level) { return fmt::format("level from {}", level.preVal); });
    // The text is made when the event fires: reading "Peach Garden" shows that the guild name is
    // stored by then, not just by GAME_START.
    events.describe(Event::UpdateGuildName, [] { return KingData::get().getGuildName(); });
    game.enter("veteran");

    EXPECT_THAT(events.take(), ElementsAre("UPDATE_MAXEXP", "level from 0", "Peach Garden", "GAME_START"));
    const KingData& king = KingData::get();
    EXPECT_EQ(king.getPlayerName(), "AzureDragon");
    EXPECT_EQ(king.getMaxExp(), 385390);
    EXPECT_EQ(king.getGuildNextLvlMaxNum(), 28);
    EXPECT_TRUE(WarActivityController::get().getModel().getActiviyIsOpen(WarActivityDefine::Type::Ladder));

    Game().doBackLogin();
    EXPECT_EQ(king.getLevel(), 0);
    EXPECT_EQ(king.getMoneyByType(MoneyType::GODHOOD), 0);
    EXPECT_FALSE(king.getHasGuild());
}

TEST(Global, AttributesComeInAnyFormAndOddOnesDoNoHarm) {
    TestGame game;
    const Heard coins(Event::UPDATE_COIN);
    const Heard scores(Event::UPDATE_TEAMARENA_SCORE);
    // The coins are 2^53 + 1, which a double would round to 9007199254740992; they come as text
    // and must survive exactly. An unknown id such as 9999 is kept, a number serves as a guild id,
    // a merge flag of 2 does not count as merged, and a history level of 0 gives one star.
    game.push(SC_PLAYER_UPDATE64_ATTR{{{AttributeDefine{9999}, 5},
                                       {KING_LEVEL, 9999},
                                       {KING_COIN, "9007199254740993"},
                                       {KING_GUILD_ID, 77},
                                       {KING_IS_MERGE_SERVER, 2},
                                       {KEY_GOD_EQUIP_HISTORY_LV, 0},
                                       {KING_MERGE_SERVER_POINT, 12}}});

    const KingData& king = KingData::get();
    EXPECT_EQ(king.getAttrValue(AttributeDefine{9999}), 5);
    EXPECT_EQ(coins.last().preVal, 8650000);
    EXPECT_EQ(coins.last().curVal, 9007199254740993);
    EXPECT_EQ(king.getGuildID(), GuildId("77"));
    EXPECT_FALSE(king.getIsMergeServer());
    EXPECT_EQ(king.holyEquipMaxStar, 1);
    EXPECT_EQ(king.getMoneyByType(MoneyType::MergeServerScore), 12);
    EXPECT_EQ(scores.count(), 1);
}

TEST(Global, AnAttributeOfTheWrongTypeIsReportedAndChangesNothing) {
    TestGame game;
    // Errors are announced before the push that causes them. Both bad entries come ahead of the
    // diamonds in the same message, so the 7 shows that a refused entry does not stop the rest.
    game.expectError("player attribute 10 cannot be \"many\"");
    game.expectError("player attribute 1 cannot be []");
    game.push(SC_PLAYER_UPDATEATTR_INT{{{KING_COIN, "many"}, {KING_NAME, Json::array()}, {KING_DIAMOND, 7}}});
    EXPECT_EQ(KingData::get().getCoin(), 8650000);
    EXPECT_EQ(KingData::get().kingName, "AzureDragon");
    EXPECT_EQ(KingData::get().getDiamond(), 7);
}

TEST(Global, LeavingAGuildKeepsTheWaitButNotTheContribution) {
    TestGame game;
    KingData& king = KingData::get();
    game.push(SC_PLAYER_UPDATEATTR_INT{{{KING_NEXT_JOIN_TIME, serverTime() + 60}}});
    // Must leave the 60 seconds of waiting alone. Once the clock has jumped by 60 the remainder is
    // 0, and joining is allowed.
    king.resetGuildData();
    EXPECT_EQ(king.getMoneyByType(MoneyType::GUILD_CONTRIBUTE), 0);
    EXPECT_EQ(king.getGuildMemberMaxNum(), 0);
    EXPECT_EQ(king.getNextJoinTimeOff(), 60);
    game.jump(60);
    EXPECT_TRUE(king.getIsCanJoinGuild());
}

TEST(Global, CurrenciesAreFoundByTypeAndByItem) {
    TestGame game;
    EXPECT_EQ(GameDefine::getMoneyTypeByTid(3), MoneyType::Diamond);
    EXPECT_EQ(GameDefine::getMoneyTypeByTid(2), MoneyType::None);
    EXPECT_EQ(GameDefine::getMoneyTypeByTid(0), MoneyType::None);
    EXPECT_EQ(GameDefine::getMoneyTypeIcon(MoneyType::Diamond), "icons/item/3.png");
    EXPECT_EQ(GameDefine::getMoneyTypeName(MoneyType::Recruit_Integral), "");
    // Needing exactly what the player has counts as enough and stays plain; one more, 8881, adds
    // colour markup.
    EXPECT_EQ(wrapResEnoughStr(MoneyType::Diamond, 8880), "8880/8880");
    EXPECT_THAT(wrapResEnoughStr(MoneyType::Diamond, 8881), testing::HasSubstr("color"));
}

TEST(Global, ServerTimeFollowsTheHeartbeatAndDaysTurnAfterMidnight) {
    TestGame game;
    GameData& data = GameData::get();
    // Opened at 14:00 on the 9th. Midnight itself still belongs to day 1, and a second later day 2
    // begins, though only ten hours have passed.
    data.openTime = TimeUtil::getTimeByDate(2031, 6, 9, 14);
    const Timestamp midnight = TimeUtil::getTimeByDate(2031, 6, 10);
    game.push(SC_SYS_PING{midnight});
    EXPECT_EQ(serverTime(), midnight);
    EXPECT_EQ(data.getOpenDays(), 1);
    game.clock().advance(1);
    EXPECT_EQ(data.getOpenDays(), 2);
}

TEST(Global, TheGameSpeedBelongsToThePlayer) {
    TestGame game;
    GameData::get().setGameTimeScale(10);
    EXPECT_DOUBLE_EQ(Scheduler::get().getTimeScale(), 1.9);
    // The speed 10 was set before either login here. Player 555 has none stored and gets 1; coming
    // back to 10001 brings 10 again, so the setting is kept by player id.
    for (const auto& [player, speed] : {std::pair{"555", 1}, {"10001", 10}}) {
        game.push(SC_PLAYER_BASEDATA{PlayerId(player)});
        game.push(SC_PLAYER_ENDDATA{});
        EXPECT_EQ(GameData::get().timeScale, speed);
    }
}

TEST(Global, APlayerWithoutAHomeGetsTheDevicesOne) {
    TestGame game;
    for (const auto& [location, request] : {std::pair{"", R"({"province":1,"city":101})"},
                                            {"Hubei省Xiangyang市", R"({"province":6,"city":602})"},
                                            {"Anhui省Nowhere市", R"({"province":6,"city":602})"}}) {
        // Has to be set before the push, because the empty SC_CHANGE_CITY makes the game choose a
        // home from this address. Without an address it falls back to province 1 and city 101.
        SdkInfo::get().setDeviceInfo(Json().set("IP_address", location));
        game.push(SC_CHANGE_CITY{});
        EXPECT_EQ(game.lastSent<CS_CHANGE_CITY>(), request);
    }
}

TEST(Global, ThePlayTimeMessageReturnsUntilThePlayerIsVerified) {
    TestGame game;
    SdkInfo& sdk = SdkInfo::get();
    sdk.setSdkInfo(Json().set("isSdkLogin", true).set("isRealShowPageEnable", true));
    sdk.setIsReal(0);
    game.push(SC_GAME_FCM{"Time is up"});
    // In the first pass isReal is still 0 after the confirmation, so the event brings the message
    // back. In the second it becomes 1, and the message stays away.
    for (const int isReal : {0, 1}) {
        EXPECT_TRUE(game.shows("Time is up"));
        tapAndSettle(game, "btn_ok");
        sdk.setIsReal(isReal);
        fireGlobalEvent(Event::GAME_FCM);
    }
    EXPECT_FALSE(game.isOpen(UI::TipsSystemView));
    EXPECT_EQ(KingData::get().getFcmKickOut(), "");
    EXPECT_EQ(game.lastSent<CS_GAME_FCM>(), R"({"isReal":1,"adult":0})");
}

TEST(Global, ARenameIsPaidForOrRefused) {
    TestGame game({.boot = Boot::NewPlayer});
    GlobalController::get().reqChangeName("Crane");
    game.settle();
    EXPECT_TRUE(game.shows("cannot afford"));

    // 150 are added and 50 remain, a price of 100 for a player who began with none.
    standin::Player(game.server().session()).add(MoneyType::Diamond, 150);
    GlobalController::get().reqChangeName("Crane");
    game.settle();
    EXPECT_EQ(KingData::get().kingName, "Crane");
    EXPECT_EQ(KingData::get().getDiamond(), 50);
}

TEST(Global, TheRuntimeLogKeepsItsNewestLines) {
    TestGame game;
    GameData& data = GameData::get();
    data.setServerTime(TimeUtil::getTimeByDate(2031, 6, 9, 9, 5, 3));
    for (int i = 0; i < 105; ++i) data.addRuntimeLog(std::to_string(i));
    EXPECT_EQ(data.runtimeLogs.size(), 101u);
    EXPECT_EQ(data.runtimeLogs.front(), "09:05:03:4");
}

}  // namespace
