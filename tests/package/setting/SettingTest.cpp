/*
 * Drives the settings, feedback, gift code and game setting screens through their widgets and
 * checks where each change ends up: in the audio switches, the model, the SDK's calls or the
 * requests to the server. Each test boots its own game, and a settings string given at the start
 * selects the platform where the behaviour depends on it. Screens are opened through the
 * controllers or the UI and must settle before their widgets are used.
 */
#include "core/config/Lang.h"
#include "package/activity/invite/ActivityInviteProtocol.h"
#include "package/gamesetting/GameSettingController.h"
#include "package/gamesetting/GameSettingScreens.h"
#include "package/global/GameData.h"
#include "package/login/LoginScreens.h"
#include "package/maincity/MainCityEvents.h"
#include "package/setting/SettingController.h"
#include "package/setting/SettingScreens.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/Checkbox.h"
#include "standin/PhoneSdk.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Steps.h"
#include "support/TestGame.h"

using GameSettingDefine::SET;
using testing::HasSubstr;

namespace {

void openSettings(TestGame& game) {
    SettingController::get().openSettingView();
    game.settle();
}

TEST(Setting, TheSoundSwitchesAreStoredAndReachTheAudioService) {
    TestGame game;
    EXPECT_TRUE(KeyValueStore::get().getBoolForKey("audio_sound_key")) << "the game's start writes the defaults";
    // Listens from here on, so the count at the end covers both visits to the screen: two taps on
    // cb1 give one event.
    const Heard musicChanges(Event::MUSIC_CHANGE);

    openSettings(game);
    // cb2 is left alone, so the effects stay on while music and sound go off. This shows that each
    // box drives its own switch.
    for (const auto box : {"cb1", "cb3", "btn_close"}) game.tap(box);
    const AudioSwitches& switches = AudioSwitches::get();
    EXPECT_FALSE(switches.getGameAudioIsMusic());
    EXPECT_TRUE(switches.getGameAudioIsEffect());
    EXPECT_FALSE(switches.getGameAudioIsSound());

    openSettings(game);
    EXPECT_FALSE(game.find<Checkbox>("cb3")->isChecked());
    game.tap("cb1");
    EXPECT_EQ(musicChanges.count(), 1);
}

TEST(Setting, SwitchingTheAccountGoesThroughTheSdkWhereThereIsOne) {
    {
        // The inner block ends this game before the next one boots with another platform.
        TestGame game;
        openSettings(game);
        EXPECT_EQ(game.text("lab_serverID"), "S1");
        EXPECT_TRUE(game.isVisible("btn_quit"));
        tapAndSettle(game, "btn_switch");
        EXPECT_TRUE(game.isOpen(UI::LoginView));
    }
    TestGame game({.settings = R"({"platform": "ios"})"});
    openSettings(game);
    EXPECT_FALSE(game.isVisible("btn_quit"));
    // Drops the calls made while starting, so that the first entry below belongs to the tap.
    game.sdk().calls.clear();
    game.tap("btn_switch");
    EXPECT_THAT(game.sdk().calls.at(0).method, HasSubstr("switch"));
}

TEST(Setting, TheDesktopSaysThatFeedbackWasNotSent) {
    TestGame game;
    SettingController::get().openBugfeedbackView();
    game.settle();
    game.type("title_input", "Idea");
    game.type("concent_box", "Horses");
    game.tap("btn_ok");
    EXPECT_TRUE(game.shows("could not be sent"));
}

TEST(Setting, FeedbackIsCheckedInOrderAndStaysOpenUntilItIsAccepted) {
    TestGame game({.settings = R"({"platform": "android"})"});
    SettingController::get().openBugfeedbackView();
    game.settle();
    // Requests from the start of the game would spoil the check that refused feedback sends
    // nothing.
    game.server().webRequests.clear();
    const auto send = [&](std::string_view title, std::string_view content) {
        // Four seconds pass before each attempt to keep it apart from the last one. The screen's
        // text is read straight after the tap, while the message is showing.
        game.advance(4);
        game.type("title_input", title);
        game.type("concent_box", content);
        game.tap("btn_ok");
        return game.screenText();
    };
    EXPECT_THAT(send(" \u3000", ""), HasSubstr("enter a title"));
    EXPECT_THAT(send("idiot", ""), HasSubstr(lang(TextId{136})));
    EXPECT_THAT(send("Idea", " "), HasSubstr("describe the matter"));
    EXPECT_THAT(send("Idea", "idiot"), HasSubstr(lang(TextId{136})));
    EXPECT_TRUE(game.server().webRequests.empty());

    // A reply with status 0 counts as a failure, and the view stays open for the next attempt.
    // Assigning an empty function afterwards brings back the server's usual answer.
    game.server().amendWebResponse = [](auto&, auto& response) { response.body = R"({"status": 0})"; };
    EXPECT_THAT(send("Idea", "Horses"), HasSubstr("could not be sent"));
    game.server().amendWebResponse = {};
    game.tap("sc_tab2.btn_up");
    EXPECT_THAT(send("An idea", "More horses"), HasSubstr("Thank you"));
    // The fields travel form-encoded, so a space becomes a plus sign: "An idea" is sent as
    // "An+idea". The type is 2 because the second tab was tapped.
    EXPECT_THAT(game.server().webRequests.back().field("data"),
                testing::AllOf(HasSubstr("=An+idea"), HasSubstr("=More+horses"), HasSubstr("type=2"),
                               testing::Not(HasSubstr("node="))));
    EXPECT_FALSE(game.isOpen(UI::BugfeedbackView));
}

TEST(Setting, AGiftCodeIsSentWithoutItsBlanks) {
    TestGame game;
    game.server().ignore<CS_ACTIVATION_CODE_EXCHANGE>();
    SettingController::get().openGiftexchangeView();
    game.settle();
    // The first code is only blanks and sends nothing. The second loses its inner blank as well as
    // the outer ones, so " PE ACH " leaves as "PEACH" and one request is counted.
    for (const auto code : {"  ", " PE ACH "}) {
        game.type("hedit_input", code);
        game.tap("btn_ok");
    }
    EXPECT_EQ(game.sent<CS_ACTIVATION_CODE_EXCHANGE>().size(), 1u);
    EXPECT_EQ(game.lastSent<CS_ACTIVATION_CODE_EXCHANGE>(), R"({"code":"PEACH"})");
    EXPECT_TRUE(game.isOpen(UI::GiftexchangeView));
}

TEST(GameSetting, ThePagesChangeTheModelAndTheVolume) {
    TestGame game;
    GameSettingController& settings = GameSettingController::get();
    const auto value = [&](SET id) { return settings.getModel().getGameSetting(id); };
    // The effect volume starts at 5, so that a single press on the minus button brings it down to
    // 0, the lowest value.
    settings.reqGameSetting(SET::AUDIO_EFFECT_VOLUME, 5);
    settings.openSetting();
    game.settle();
    EXPECT_EQ(game.text("lab_version"), "Version 12400");

    game.tapText("Sound");
    game.settle();
    game.tap(game.findAll("btn_del").at(1));
    EXPECT_EQ(value(SET::AUDIO_EFFECT_VOLUME), 0);
    game.tap(game.findAll("btn_add").at(0));
    EXPECT_EQ(value(SET::AUDIO_MUSIC_VOLUME), 100);
    // The tap on the slider gives 50 of 100, and the audio service receives it as a fraction, 0.5.
    game.tap(game.findAll("Slider_num").at(0));
    EXPECT_EQ(value(SET::AUDIO_MUSIC_VOLUME), 50);
    EXPECT_DOUBLE_EQ(Game().Audio.getMusicVolume(), 0.5);
    game.tap("fullScreen_btn_close");

    game.tapText("System");
    game.settle();
    for (const int row : {1, 3}) game.tap(game.findAll("btn_switch").at(row));
    EXPECT_EQ(value(SET::FIGHT_REPORT_TIPS2), 0);
    EXPECT_EQ(value(SET::FAST_SPEEDUP), 1);
}

TEST(GameSetting, TheSpeedStaysBetweenOneAndTen) {
    TestGame game;
    Game().UI.openUI(UI::GameSettingTimescaleView);
    game.settle();
    // Each step starts from the speed the previous one left: after btn_max gives 10, btn_add stays
    // at 10 and btn_reduce goes to 9. The order of the pairs therefore matters.
    const std::pair<const char*, int> steps[] = {{"btn_reduce", 1}, {"btn_add", 2},    {"btn_max", 10},
                                                 {"btn_add", 10},   {"btn_reduce", 9}, {"slider_itemNum", 5}};
    for (const auto& [control, speed] : steps) {
        game.tap(control);
        EXPECT_EQ(GameData::get().timeScale, speed) << control;
    }
    game.drag(game.find("slider_itemNum"), game.find("btn_reduce"));
    EXPECT_EQ(game.text("blbl_scaleNum"), "1");
}

}  // namespace
