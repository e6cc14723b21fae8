/*
 * Brings the login, loading and notice screens into known states, one scenario per state.
 * Scenarios that boot to Started go through the launch and reach their screen by taps, while the
 * others open it directly through Game().UI and then feed it what it should display. A screen with
 * several scenarios tells them apart by variant.
 */
#include "package/global/GameData.h"
#include "package/loading/LoadingScreens.h"
#include "package/loading/view/LoadingView.h"
#include "package/login/LoginController.h"
#include "package/login/LoginScreens.h"
#include "package/login/view/LoginView.h"
#include "package/web/WebUtil.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr std::string_view kAndroid = R"({"platform": "android"})";

// On a phone platform the launch leaves a notice in front, so it has to be closed before the login
// screen can be tapped.
void reachLoginFace(TestGame& game) {
    game.launch();
    game.tap("btn_close");
}

}  // namespace

SCENARIO(LoginView, .variant = "entry", .boot = Boot::Started) {
    game.launch();
}

SCENARIO(LoginView, .boot = Boot::Started, .settings = kAndroid) {
    reachLoginFace(game);
}

SCENARIO(LoginView, .variant = "servers", .boot = Boot::Started, .settings = kAndroid) {
    reachLoginFace(game);
    tapAndSettle(game, "wt_server");
    game.tapText("My Lords");
    game.tapText("Red Cliffs");
}

SCENARIO(LoginView, .variant = "update", .boot = Boot::Loaded) {
    Game().UI.openUI(UI::LoginView);
    Game().UI.getOpenUI(UI::LoginView)->showHotUpdate();
    // Both pairs are part way, 12 of 40 and 3,500,000 of 9,000,000, so the update is caught in the
    // middle.
    LoginController::get().refreshUpdateProgress(12, 40, 3'500'000, 9'000'000);
}

SCENARIO(LoginView, .variant = "debug", .boot = Boot::Started,
         .settings = R"({"platform": "ios", "WEB_SIGN": "key"})") {
    reachLoginFace(game);
    game.tap("wt_showtips");
}

SCENARIO(LoadingView, .boot = Boot::Loaded) {
    Game().UI.openUI(UI::LoadingView);
    Game().UI.getOpenUI(UI::LoadingView)->setValue(60);
}

SCENARIO(VersionBulletinView, .boot = Boot::Started, .settings = kAndroid) {
    game.launch();
}

SCENARIO(DisconnectView) {
    Game().UI.openUI(UI::DisconnectView);
}

SCENARIO(BulletinView) {
    Game().UI.openUI(UI::BulletinView, {"Maintenance",
                                        "The servers close <font color='#b5302a'>at 4:00</font> for an "
                                        "hour.<br/>Every lord receives 200 diamonds afterwards."});
}

SCENARIO(YinsiView) {
    Game().UI.openUI(UI::YinsiView);
}

SCENARIO(PhoneCheckView, .settings = kAndroid) {
    Game().UI.openUI(UI::PhoneCheckView);
    game.type("Editbox_phone", "5550199");
    game.tap("btn_getcode");
    // Shows the screen some seconds after the request for a code, not at the moment of the tap.
    game.advance(4);
}

SCENARIO(RuntimeLogView) {
    // The lines are logged before the view opens, so they are there when it first fills.
    for (const auto line : {"connected", "entered the game", "the player's data is complete"})
        GameData::get().addRuntimeLog(line);
    Game().UI.openUI(UI::RuntimeLogView);
}

SCENARIO(TipsWebUtilView) {
    WebUtil::showRetry("No connection. Leave the game?", {});
}
