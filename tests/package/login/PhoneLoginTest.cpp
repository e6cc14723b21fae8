/*
 * Checks the login by way of a phone's SDK, the server list and notices that come over the web,
 * and the calls that cross to the platform. The settings choose android or ios. The test SDK
 * records the calls made to it and the test server the web requests, and the tests count and read
 * both; failures are made by amending the web responses. Where the SDK's info has to differ, the
 * game is only constructed, the info changed, and start() called afterwards.
 */
#include "core/Config.h"
#include "core/debug/ErrorReport.h"
#include "core/mvc/ModuleID.h"
#include "core/utils/TimeUtil.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/LoginScreens.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/sdk/SdkUtil.h"
#include "package/sdk/SdkXunfei.h"
#include "package/web/WebUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Image.h"
#include "standin/Deployment.h"
#include "standin/PhoneSdk.h"
#include "standin/Server.h"
#include "support/Steps.h"
#include "support/TestGame.h"

using testing::HasSubstr;
using testing::Not;

namespace {

constexpr auto kAndroid = R"({"platform": "android"})";
constexpr auto kIos = R"({"platform": "ios"})";

void launchPastNotices(TestGame& game) {
    game.launch();
    game.tap("btn_close");
}

// Matches any part of the path and counts from the beginning of the game, not from the last
// action.
long countRequests(const TestGame& game, std::string_view path) {
    return std::ranges::count_if(game.server().webRequests,
                                 [&](const auto& request) { return request.path.find(path) != std::string::npos; });
}

TEST(PhoneLogin, GoesFromTheSdkToTheGameAndSignsEachAccountAnew) {
    for (const auto platform : {kAndroid, kIos}) {
        TestGame game({.boot = Boot::Started, .settings = platform});
        for (const std::string account : {"veteran", "newcomer"}) {
            // The first account comes with the launch and the second by a switch within the same
            // game, so a signature left over from the first would show in the second round.
            account == "veteran" ? game.launch() : SdkUser::switchAccount();
            game.advance(3);
            game.tap("btn_close");
            EXPECT_EQ(game.text("lab_zone"), "6 · Wuzhang Plains");
            tapAndSettle(game, "btn_start");
            EXPECT_FALSE(game.isOpen(UI::LoginView));
            // The login is signed with the token that the web service gave for this account, not
            // with the SDK's own. Neither of the two may appear in a log.
            EXPECT_EQ(game.sent<CS_ACCOUNT_LOGIN>().back().sign, standin::webTokenOf(account));
            for (const std::string& secret : {standin::webTokenOf(account), std::string("sdk-token")})
                EXPECT_THAT(game.log() + logDebugMsg(), Not(HasSubstr(secret)));
        }
        EXPECT_EQ(game.sdk().callsOf("notifyEnterGame").size(), 2u);
        // Both accounts enter, but only the newcomer has to create a role.
        EXPECT_EQ(game.sdk().callsOf("notifyCreateRole").size(), 1u);
    }
}

TEST(PhoneLogin, AWebBuildWithoutSdkLoginNeverSendsTheKey) {
    TestGame game({.boot = Boot::Constructed, .settings = kAndroid});
    // Changed between construction and start(), so that it holds before the client begins its
    // work.
    game.sdk().info.set("isSdkLogin", false);
    game.start();
    game.loadFeatures();
    game.enter("veteran");
    EXPECT_NE(game.server().received<CS_ACCOUNT_LOGIN>().at(0).sign, standin::kLoginKey);
}

TEST(PhoneLogin, SomeChannelsRetryTheSdkLoginUntilItAnswers) {
    TestGame game({.boot = Boot::Constructed, .settings = kAndroid});
    game.sdk().info.set("pf_id", 1).set("channel", 8).set("subChannel", "8");
    game.sdk().answersLogin = false;
    game.start();
    Game().initController(ModuleID::Login);
    LoginController::get().reqSDKLogin();
    game.advance(5);
    SdkInfo::get().setAccount({"someone", "token"});
    game.advance(5);
    // The total is taken after both waits. Retries that went on after the account had come would
    // push it above three.
    EXPECT_EQ(game.sdk().callsOf("login").size(), 3u);
}

TEST(PhoneLogin, SaysSoWhenNoServerCanBeFetched) {
    TestGame game({.boot = Boot::Started, .settings = kAndroid});
    // Set before the launch, so the first request already fails. The player learns of it from the
    // progress label.
    game.server().amendWebResponse = [](auto&, auto& response) { response = {"", 503}; };
    game.launch();
    EXPECT_THAT(game.text("lab_progress"), HasSubstr("cannot be reached"));
}

TEST(PhoneLogin, TheServerPanelFetchesEachGroupOnceAndExpandsRoles) {
    TestGame game({.boot = Boot::Started, .settings = kAndroid});
    launchPastNotices(game);
    tapAndSettle(game, "wt_server");
    // Both groups are tapped twice. The count below takes in what was requested since the launch,
    // not just by these taps.
    for (const auto group : {"S1 - S3", "My Lords", "S1 - S3", "My Lords"}) game.tapText(group);
    EXPECT_EQ(countRequests(game, "getSrvInfo"), 4);

    game.tapText("Red Cliffs");
    EXPECT_EQ(textsOf(game, "lab_level"), std::vector<std::string>{"Lv.250"});
    game.tapText("Peach Garden");
    // Both servers have a role of level 250, so the texts alone cannot tell them apart. It is the
    // length of the list that counts: had Red Cliffs stayed open, there would be two entries.
    EXPECT_EQ(textsOf(game, "lab_level"), std::vector<std::string>{"Lv.250"}) << "those of the other have folded";
    game.tapText("Lv.250");
    // Tapping a role also picks the server it lives on.
    EXPECT_EQ(game.text("lab_zone"), "1 · Peach Garden");
}

TEST(PhoneLogin, StartNeedsConsentAnOpenServerAndAnAnswer) {
    TestGame game({.boot = Boot::Constructed, .settings = kAndroid});
    game.sdk().info.set("pf_id", 4);
    game.start();
    launchPastNotices(game);
    // The box is a toggle that starts out ticked: this tap withdraws the consent, and the one
    // after the refusal gives it back so that the cases below get past it.
    game.tap("img_yinsiBg");
    game.tap("btn_start");
    EXPECT_TRUE(game.shows("Please accept"));
    game.tap("img_yinsiBg");

    // Three answers that stop the start: a failed request, a body that is not JSON, and a
    // well-formed answer whose server has status 0. The first two are told to the player in the
    // same words.
    const std::pair<standin::WebResponse, std::string> answers[] = {
        {{"", 503}, "could not be fetched"},
        {{"<html>"}, "could not be fetched"},
        {{R"({"status": 1, "data": [{"status": 0}]})"}, "under maintenance"},
    };
    for (const auto& [answer, message] : answers) {
        // The first two cases expect the same message, so the earlier one needs time to leave the
        // screen or it could pass for the later.
        game.advance(4);
        // The handler keeps a reference into answers and no copy, so it must not be called once
        // the array is gone.
        game.server().amendWebResponse = [&answer = answer](auto&, auto& response) { response = answer; };
        game.tap("btn_start");
        EXPECT_THAT(game.screenText(), HasSubstr(message));
        EXPECT_FALSE(game.isOpen(UI::DisconnectView));
    }
    // The server's state is asked for before connecting, so none of the cases gets as far as a
    // connection.
    EXPECT_TRUE(game.sent<CS_CONNECT>().empty());
}

TEST(LoginNotices, FetchAPictureOnceAndOpenItsLink) {
    TestGame game({.boot = Boot::Started, .settings = kAndroid});
    game.launch();
    // The picture's notice is not on the page shown first, so the Events tab has to be opened to
    // reach it.
    EXPECT_FALSE(game.shows("Anniversary"));
    game.tapText("Events");
    game.tap("lv_content.img_picture");
    EXPECT_EQ(game.sdk().callsOf("openUrl").at(0).dump(), R"(["https://vantrelle.example/events"])");
    EXPECT_EQ(countRequests(game, "banner.svg"), 1);
}

TEST(LoginNotices, GiveUpOnAMissingPictureAndRefuseAClimbingName) {
    TestGame game({.boot = Boot::Loaded});
    Game().UI.openUI(UI::VersionBulletinView,
                     {{{.content = {R"(<img src="http://host/..">)"}, .titleImg = "http://host/none.png"}}});
    game.settle();
    // The total covers both pictures, so one that cannot be had is not asked for without end. The
    // other address ends in "..", which as a file name would point to the parent folder.
    EXPECT_EQ(game.server().webRequests.size(), 4u);
}

TEST(LoginNotices, KeepOnlyAnAnswerThatIsAPicture) {
    TestGame game({.boot = Boot::Loaded});
    const std::string drawing = R"(<svg width="8" height="8"><rect width="8" height="8"/></svg>)";
    // The order matters, because the cases use the same address and therefore the same file: once
    // the whole picture has been kept, the file would exist for any case after it. Before it come
    // plain text, a page that merely contains a drawing, and a PNG cut off after 40 bytes.
    const std::pair<std::string, bool> answers[] = {{"Sign in", false},
                                                    {"<html>Sign in " + drawing + "</html>", false},
                                                    {Image::blank(8, 8).encodePng().substr(0, 40), false},
                                                    {Image::blank(8, 8).encodePng(), true}};
    for (const auto& [body, isKept] : answers) {
        game.server().amendWebResponse = [&body = body](auto&, auto& response) { response = {body}; };
        Game().UI.openUI(UI::VersionBulletinView, {{{.titleImg = "http://host/title.png"}}});
        game.settle();
        EXPECT_EQ(FileUtils::get().isFileExist("versionBulletin/title.png"), isKept) << body;
        // For a rejected answer the loading label stays in the picture's place.
        EXPECT_EQ(game.isVisible("wt_topImg.lab_loading"), !isKept);
    }
}

TEST(LoginNotices, CountCalendarDaysFromTheOpening) {
    const Timestamp opening = TimeUtil::getTimeByDate(2024, 12, 31, 23);
    // The opening is at 23:00, so midnight is 3600 seconds away. A notice for one day after is
    // hidden at 23:59:59 and shows a second later, although just an hour has passed. One for day 0
    // shows from the very second of the opening, but not before.
    const std::tuple<int, Seconds, bool> cases[] = {{1, 3599, false}, {1, 3600, true}, {0, 0, true}, {0, -1, false}};
    for (const auto& [days, since, shows] : cases)
        EXPECT_EQ(LoginNoticeVo{.open_srv_day_after = days}.getIsShow(opening, opening + since), shows) << since;
}

TEST(WebRequests, EncodeTheirDataTwiceAndGoOnlyFromAPhone) {
    TestGame game;
    // A space becomes a plus sign, the separators are escaped, and a line feed goes out as
    // carriage return and line feed.
    EXPECT_EQ(Url::makeData({{"k", "a b&c=d\n"}, {"n", 1.5}}), "k=a+b%26c%3Dd%0D%0A&n=1.5");
    // The encoded data is itself the value of a field named data and is encoded again there, so it
    // takes two rounds of parsing to get the text back.
    EXPECT_EQ(Url::parseURL(Url::parseURL(WebUtil::makeUrlData({{"k", "a b&c=d"}}))["data"])["k"], "a b&c=d");
    // The default game is not a phone, so this request is dropped. The download of a voice does go
    // out and is the single request counted below.
    WebUtil::requestQQ({});
    WebUtil::downloadVoice("7&1700000000.ogg", FileUtils::get().getWritablePath() / "voice.ogg", {});
    game.settle();
    ASSERT_EQ(game.server().webRequests.size(), 1u);
    EXPECT_EQ(game.server().webRequests[0].field("fileName"), "7&1700000000.ogg");
    // The time is cut out of the file name, between the ampersand and the extension. The name's
    // own ampersand must survive the encoding for that.
    EXPECT_EQ(game.server().webRequests[0].field("time"), "1700000000");
}

TEST(WebRequests, CarryPhoneAndCodeButLogNeitherAndUploadOneError) {
    TestGame game({.settings = kAndroid});
    Game().UI.openUI(UI::PhoneCheckView);
    game.type("Editbox_phone", "5550199");
    game.tap("btn_getcode");
    // The wrong code comes first, which also shows that a failed check does not bar the next one.
    for (const auto& [code, message] : {std::pair("135791", "the code is wrong"), {"246810", "verified"}}) {
        game.type("Editbox_code", code);
        game.tap("btn_check");
        EXPECT_THAT(game.text("rlab_errormsg"), HasSubstr(message));
    }
    game.expectError("broke");
    // The same error twice makes one upload, so a fault that repeats in each frame would not flood
    // the service.
    for (int i = 0; i < 2; ++i) guard([] { fail("broke"); });
    game.settle();
    EXPECT_EQ(countRequests(game, "clientBugLogs"), 1);
    // The upload does carry the phone number, whereas the logs checked below must not.
    EXPECT_THAT(game.server().webRequests.back().field("data"), HasSubstr("mobile=5550199"));
    for (const auto secret : {"5550199", "246810", "stand-in-key"})
        EXPECT_THAT(game.log() + logDebugMsg(), Not(HasSubstr(secret)));
}

TEST(SdkBridge, PaysAnOrderOfTheWebService) {
    TestGame game({.settings = kAndroid});
    WebUtil::requestPayGoods({.itemId = "6", .money = 30});
    game.settle();
    // The SDK gets its record as JSON text within the argument list, so the text has to be parsed
    // once more.
    const Json record = Json::parse(game.sdk().callsOf("payGoods").at(0).elements().at(0).asText());
    EXPECT_EQ(record["ext"].asText(), "orderId=order-1#itemId=6#pf_id=2");
    EXPECT_EQ(record["goodsId"].asInteger(), 6);
    EXPECT_EQ(record["price"].asNumber(), 30);
    EXPECT_TRUE(record["power"].isNull());

    LoginController::get().getModel().server_id = 12345678;
    KingData::get().playerCreateTime = 1574895599;
    // Of 12345678 the last five digits remain.
    EXPECT_EQ(SdkUser::getServerId(), 45678);
}

TEST(SdkBridge, ReadsEachPlatformsAnswers) {
    {
        // The inner block ends this game before the one for ios is built.
        TestGame game({.boot = Boot::Started, .settings = kAndroid});
        SdkInfo::get().setDeviceInfo(Json().set("androidId", "9774d56d682e549c"));
        // This androidId is not accepted as an identity, so the device id stays empty.
        EXPECT_EQ(SdkInfo::get().getDeviceInfo().deviceId, "");
        EXPECT_EQ(game.sdk().callsOf("registerCallbacks").at(0).elements().size(), 4u);
    }
    TestGame game({.boot = Boot::Started,
                   .screen = {1125, 2436},
                   .settings = R"({"platform": "ios", "IOSUtilSdkFuncReplace": ["", "", "copy"]})"});
    // The type matters here: the text "1" does not count as true for isSdkLogin, while the number
    // 1 does for isCustomQuit.
    SdkInfo::get().setSdkInfo(Json().set("isSdkLogin", "1").set("isCustomQuit", 1));
    EXPECT_FALSE(SdkInfo::get().getSdkInfo().isSdkLogin);
    EXPECT_TRUE(SdkInfo::get().getSdkInfo().isCustomQuit);
    EXPECT_TRUE(SdkInfo::get().getIsIphoneBorder());
    // The third entry of IOSUtilSdkFuncReplace gives the name under which the clipboard function
    // is called. On ios the arguments travel as an object with names, where android passes a list.
    SdkUtil::setClipboard("code");
    EXPECT_EQ(game.sdk().callsOf("copy").at(0).dump(), R"({"txtStr":"code"})");
}

TEST(SdkBridge, ConvertsARecordingBesideItself) {
    TestGame game({.settings = kIos});
    SdkXunfei::registerCallbacks();
    // The registration hands over a handle for each callback. The test answers through these, as
    // the platform would when a recording ends or fails.
    const Json handles = game.sdk().callsOf("registerXunfeiCallbacks").at(0);
    const auto folder = FileUtils::get().getWritablePath() / "pcm";
    writeFile(folder / "a.pcm", std::string(8000, '\0'));
    // The status is one text divided by ampersands, with the path of the recording at its end. The
    // converted file appears in the same folder with the extension ogg.
    game.sdk().answer(handles["startUploadFileFunc"].asInteger(),
                      Json().set("status", "a&b&" + (folder / "a.pcm").string()));
    game.sdk().answer(handles["errorF"].asInteger(), "20006");
    game.settle();
    EXPECT_TRUE(exists(folder / "a.ogg"));
    EXPECT_TRUE(game.shows("may not use the microphone"));
}

}  // namespace
