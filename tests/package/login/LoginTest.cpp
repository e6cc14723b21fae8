/*
 * Checks the desktop login, the recovery from a lost link, the system packets and the loading
 * queue. The tests type and tap as a player would, then look at the screen, the packets sent and
 * the models. Failures are brought about on the test server by replaced handlers, cut links or
 * refused connections, after which game time is advanced so that the retries can run. Tests that
 * need no login form take a TestGame with the default boot, which is already in the game.
 */
#include "core/Config.h"
#include "core/debug/ErrorReport.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/daily/model/DupDailyModel.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/loading/LoadingController.h"
#include "package/loading/LoadingScreens.h"
#include "package/login/LoginController.h"
#include "package/login/LoginEvents.h"
#include "package/login/LoginScreens.h"
#include "package/login/model/LoginModel.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "platform/engine/Director.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "standin/Session.h"
#include "support/EventLog.h"
#include "support/Steps.h"
#include "support/TestGame.h"

using standin::Session;
using testing::HasSubstr;
using testing::Not;

namespace {

// Expects the account form to be in front, so after an earlier login btn_logout has to be tapped
// first. btn_create takes the typed name, btn_start enters with it, and settling lets the exchange
// with the server finish.
void logInAs(TestGame& game, std::string_view account) {
    game.type("eb_accountname", account);
    game.tap("btn_create");
    tapAndSettle(game, "btn_start");
}

// The constructor's body runs after game has been built, although game is declared below it, so a
// test begins with the login screen launched.
struct DesktopLogin : testing::Test {
    DesktopLogin() { game.launch(); }
    TestGame game{{.boot = Boot::Started}};
};

TEST_F(DesktopLogin, EntersGoesBackAndEntersAsAnotherAccount) {
    game.tap("btn_create");
    EXPECT_TRUE(game.shows("Please enter an account name."));
    logInAs(game, "veteran");
    EXPECT_FALSE(game.isOpen(UI::LoginView) || game.isOpen(UI::DisconnectView));
    // Kept for the comparison below: the lower level of the second account shows that the
    // veteran's data was replaced and did not linger.
    const int veteransLevel = KingData::get().getLevel();
    EXPECT_THAT(game.log() + logDebugMsg(), Not(HasSubstr(game.sent<CS_ACCOUNT_LOGIN>().at(0).sign)));

    LoginController::get().doBackLogin();
    game.settle();
    EXPECT_THAT(game.text("lab_zone"), HasSubstr("Peach Garden"));  // remembered
    game.tap("btn_logout");
    logInAs(game, "someone");
    // One creation over both logins, because the veteran has a role already and only the second
    // account needs one.
    EXPECT_EQ(game.sent<CS_CREATE_PLAYER>().size(), 1u);
    EXPECT_LT(KingData::get().getLevel(), veteransLevel);

    // The veteran's role must not be the one that comes back after a loss.
    game.server().cutLinks();
    game.settle();
    // The role was created in this session, so the client logs the account in afresh instead of
    // asking for a re-entry.
    EXPECT_TRUE(game.sent<CS_ACCOUNT_RELOGIN>().empty());
    EXPECT_EQ(game.sent<CS_ACCOUNT_LOGIN>().back().userName, "someone");
    EXPECT_FALSE(game.isOpen(UI::DisconnectView));
}

TEST_F(DesktopLogin, EachRefusalEndsTheWait) {
    standin::Server& server = game.server();
    // The cases share one game and what they spoil stays spoilt, so their order matters: each
    // stage has to fail no later in the login than the one before. Role creation comes first, then
    // the key, then the answer to the account login, and last the connection itself. Put first,
    // the refused connections would hide the other five. Where "Start" is expected, the check is
    // that the login screen offers its button again.
    const std::pair<std::function<void()>, std::string> cases[] = {
        {[&] { server.on<CS_CREATE_PLAYER>([](Session& s, auto&) { s.send(SC_ENTER_GAME{.result = 5}); }); }, "Start"},
        {[&] { server.on<CS_CREATE_PLAYER>([](Session& s, auto&) { s.close(); }); }, "Start"},
        {[&] { server.on<CS_CREATE_PLAYER>([](Session& s, auto&) { s.send(SC_CREATE_PLAYER{4}); }); }, "(code 4)"},
        {[&] { Config::get().LOGIN_KEY = "another"; }, "The login failed (code 1)"},
        {[&] { server.on<CS_ACCOUNT_LOGIN>([](Session& s, auto&) {
                   s.send(SC_ACCOUNT_LOGIN{{}, 13});
               }); }, "banned"},
        {[&] { server.refusesConnections = true; }, "cannot be reached"},
    };
    for (const auto& [spoil, message] : cases) {
        spoil();
        logInAs(game, "someone");
        EXPECT_THAT(game.screenText(), HasSubstr(message));
        EXPECT_FALSE(game.isOpen(UI::DisconnectView)) << message;
        Game().UI.closeUI(UI::TipsMessageView);
        // Brings back the account form into which the next round types.
        game.tap("btn_logout");
    }
    // The first three cases got as far as asking for a role, and the flag must not outlast their
    // failure.
    EXPECT_FALSE(GameData::get().getIsCreatePlayer());
}

TEST_F(DesktopLogin, TheFifteenthTapShowsTheDebugPanel) {
    // The check comes before the tap, so the panel is found hidden after 0 to 14 taps, and the
    // line below the loop looks after the fifteenth.
    for (int tap = 1; tap <= 15; ++tap) {
        EXPECT_FALSE(game.isVisible("wt_debug"));
        game.tap("wt_showtips");
    }
    EXPECT_TRUE(game.isVisible("wt_debug"));
}

TEST(Reconnection, ALostLinkComesBackAsAReEntry) {
    TestGame game;
    // Has to listen before the link is cut, or the event could be missed.
    const Heard reconnections(Event::RECONNECTED);
    const auto session = LoginController::get().getModel().session;
    game.server().refusesConnections = true;
    game.server().cutLinks();
    game.advance(3.5);
    EXPECT_TRUE(game.isOpen(UI::DisconnectView));
    game.server().refusesConnections = false;
    game.advance(3);
    EXPECT_EQ(reconnections.count(), 1);
    EXPECT_EQ(LoginController::get().getModel().session, session);
    // The tries end once a link stands, so the fifth is the one that got through and the four
    // before it were refused.
    EXPECT_EQ(game.sent<CS_CONNECT>().size(), 5u);
    EXPECT_FALSE(game.isOpen(UI::DisconnectView));
}

// The references taken here play the part of an open screen that holds on to its objects. The data
// that comes with the re-entry must be written into those same objects, so the lookups afterwards
// are compared with the old references.
TEST(Reconnection, WhatAScreenHoldsIsRefilled) {
    TestGame game;
    const HeroModel& roster = HeroController::get().getModel();
    const BagModel& bag = BagController::get().getModel();
    const DupDailyModel& dungeons = DupDailyController::get().getModel();
    const Ref<HeroVo> hero = roster.getAllHeroes().front();
    const Ref<ItemVo> stack = bag.getBagItemListByTab(BAG_TAB_INDEX::All).front();
    const Ref<DailyDupVo> dungeon = dungeons.getDailyInfoByType(DailyDupType::COIN);
    // Spoils two values by hand. When both have changed again, the new data has reached this very
    // object and not a copy beside it.
    hero->formationPos = 9;
    hero->setLevel(0);

    game.server().cutLinks();
    // The level was set to 0 above, so a higher one is the sign that the heroes have arrived.
    // Without it the checks below would prove nothing, hence the assertion.
    ASSERT_TRUE(game.advanceUntil([&] { return hero->getLevel() > 0; }, 5));
    game.advance(1);
    EXPECT_EQ(roster.getHeroById(hero->getId()), hero);
    EXPECT_NE(hero->formationPos, 9);
    EXPECT_EQ(bag.getBagItemVoById(stack->getID()), stack);
    EXPECT_EQ(dungeons.getDailyInfoByType(DailyDupType::COIN), dungeon);
}

TEST(Reconnection, GivesUpAfterThirtyTriesOrARefusal) {
    for (const bool isRefused : {false, true}) {
        TestGame game;
        if (isRefused) game.expectError("refused to let the player in again");
        LoginController::get().getModel().session = "stale";
        // In the first round no connection is accepted, which uses up all thirty tries. In the
        // second the link comes up, but the server rejects the stale session, and that ends the
        // matter after one try.
        game.server().refusesConnections = !isRefused;
        game.server().cutLinks();
        game.advance(35);
        EXPECT_EQ(game.sent<CS_CONNECT>().size(), isRefused ? 1u : 30u);
        EXPECT_TRUE(game.isOpen(UI::LoginView));
        EXPECT_FALSE(game.isOpen(UI::DisconnectView) || game.isOpen(UI::TipsMessageView));
    }
}

TEST(Reconnection, ARefusedAccountLoginIsToldOnceAndLeadsBackToLogin) {
    TestGame game;
    LoginController::get().getModel().playerId = PlayerId("0");  // as after creating the role
    game.server().on<CS_ACCOUNT_LOGIN>([](Session& session, auto&) { session.send(SC_ACCOUNT_LOGIN{{}, 13}); });
    game.server().cutLinks();
    game.advance(35);
    // The 35 seconds are enough for thirty tries, as the test above shows, so a single one means
    // that the refusal stopped them.
    EXPECT_EQ(game.sent<CS_CONNECT>().size(), 1u);
    EXPECT_THAT(game.screenText(), HasSubstr("banned"));
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isOpen(UI::LoginView));
}

TEST(Reconnection, AKickNamesItsReasonAndDoesNotReconnect) {
    const std::pair<int, std::string> cases[] = {{1, "another device"}, {5, "suspended"}, {4, "has closed"},
                                                 {9, "maintenance"},    {8, "is full"},   {10, "must restart"}};
    for (const auto& [reason, message] : cases) {
        TestGame game;
        game.expectError("ignoring a lost connection");
        // A forced message is already on the screen, and the reason for the kick has to be seen in
        // spite of it.
        TipsController::get().openCustomSytemMessageView("Out of date", {}, {.forceOpen = true});
        game.server().session().send(SC_SYS_KICK{reason});
        // The loss that follows a kick must be ignored, or the client would try to get back in.
        // The error expected above is the log line that says so.
        game.server().cutLinks();
        game.settle();
        EXPECT_THAT(game.screenText(), HasSubstr(message));
        tapAndSettle(game, "btn_ok");
        EXPECT_TRUE(game.sent<CS_CONNECT>().empty());
        // Reason 10 is the exception among the cases: confirming it asks for a restart, where the
        // others lead to the login screen.
        EXPECT_EQ(Director::get().isRestartRequested(), reason == 10);
        EXPECT_EQ(game.isOpen(UI::LoginView), reason != 10);
    }
}

TEST(LoginSystemPackets, SetTheClockAndShowErrors) {
    TestGame game;
    game.push(SC_SYS_PING{deviceTime() + 500});
    EXPECT_EQ(serverTime(), deviceTime() + 500);
    // With a text id, the text of that id is filled with the parameters and the plain text is
    // ignored. The next packet has no id, so its plain text is shown as it is.
    game.push(SC_SYS_ERROR{.language = TextId{58133}, .params = {{"77"}}, .text = "unused"});
    game.push(SC_SYS_ERROR{.text = "In plain words"});
    EXPECT_TRUE(game.shows("(code 77)") && game.shows("In plain words"));
}

TEST(LoginZones, AreTheLastFourDigits) {
    TestGame game;
    const LoginModel& model = LoginController::get().getModel();
    // 30012 leaves 0012, shown as 12 without its zeros. Blanking does not apply, since this is not
    // the player's own server; the last check below shows it for the own one.
    EXPECT_EQ(model.getServerZone(30012, {.blankForOwn = true, .asText = true}), "[S12]");
    EXPECT_EQ(model.getServerZone(standin::kServerId), "1");
    EXPECT_EQ(model.getServerZone(standin::kServerId, {.blankForOwn = true}), "");
}

TEST(Loading, RunsAStepAFrameAndGoesOnAfterAFailure) {
    TestGame game({.boot = Boot::Loaded});
    game.expectError("step broke");
    std::string done;
    // The failing step adds nothing to done. After one frame it reads "b" and after two "b!", so
    // the failure has neither stopped the queue nor held back the closing step.
    LoadingController::get().showLoading({detached([] { fail("step broke"); }), detached([&] { done += 'b'; })},
                                         detached([&] { done += '!'; }));
    for (const auto expected : {"b", "b!"}) {
        game.frames(1);
        EXPECT_EQ(done, expected);
    }
}

}  // namespace
