#include "support/TestGame.h"

#include <unistd.h>

#include "Client.h"
#include "base/Clock.h"
#include "base/ContentCache.h"
#include "base/Log.h"
#include "base/Random.h"
#include "core/Config.h"
#include "core/CoreEvents.h"
#include "core/mvc/ModuleDefine.h"
#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/loading/LoadingScreens.h"
#include "package/login/LoginController.h"
#include "package/login/LoginScreens.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkInfo.h"
#include "platform/device/KeyValueStore.h"
#include "platform/net/CNetWork.h"
#include "platform/net/Http.h"
#include "standin/Deployment.h"
#include "standin/PhoneSdk.h"
#include "standin/Server.h"
#include "support/SourceRoot.h"

namespace {

constexpr double kFrameTime = 1.0 / 60;

const char* shotsFolder() {
    return std::getenv("VANTRELLE_SHOTS");
}

// The process id keeps test programs that run side by side apart, the counter several games within
// one program. The path is only named here, not created.
std::filesystem::path freshFolder() {
    static int count = 0;
    return std::filesystem::temp_directory_path() / fmt::format("vantrelle-test-{}-{}", getpid(), ++count);
}

// The test's own settings are parsed first, because their platform picks the road, and applied
// last, so that they win: {"IsUpdate": true} turns the update back on after the default has turned
// it off.
Json testSettings(const standin::Server& server, std::string_view own) {
    const Json more = Json::parse(own, "the test's settings");
    const bool isPhone = !more["platform"].isNull() && more["platform"] != Json("desktop");
    Json settings = standin::clientSettings(server, isPhone ? standin::Road::Phone : standin::Road::Desktop);
    settings.set("IsUpdate", false).set("IsExt", false).set("showGuide", false);
    for (const auto& [name, value] : more.members()) settings.set(name, value);
    return settings;
}

// One cache for the whole process, so that later games can reuse what earlier ones put there.
std::shared_ptr<ContentCache> sharedContent() {
    static const auto cache = std::make_shared<ContentCache>();
    return cache;
}

}  // namespace

TestGame::TestGame(TestOptions options) : _options(std::move(options)), _clock(std::make_shared<VirtualClock>()) {
    // A set _ownFolder means that the test named no folder. The shared content, the store kept
    // here and the final deletion all depend on it.
    if (_options.writableFolder.empty()) _options.writableFolder = _ownFolder = freshFolder();
    _server = std::make_shared<standin::Server>(*_clock);
    _server->season = _options.season;
    if (!_ownFolder.empty()) _store = std::make_shared<KeyValueStore>("");
    makeClient();

    // The boot levels are ordered, so these steps add up: Started runs the first, Loaded the first
    // two, and NewPlayer and Veteran all three.
    if (_options.boot >= Boot::Started) start();
    if (_options.boot >= Boot::Loaded) loadFeatures();
    if (_options.boot >= Boot::NewPlayer) enter(_options.boot == Boot::Veteran ? "veteran" : "newcomer");
}

void TestGame::makeClient() {
    // An explicit choice wins; otherwise pictures need the software back end, and without them
    // nothing has to be rendered.
    const Backend backend = _options.backend.value_or(shotsFolder() ? Backend::Software : Backend::Null);
    _client = std::make_unique<Client>(ClientOptions{.contentFolder = sourceRoot() / "content",
                                                     .writableFolder = _options.writableFolder,
                                                     .settings = testSettings(*_server, _options.settings),
                                                     .backend = backend,
                                                     .frameSize = _options.screen});
    // A test with a folder of its own may change the files in it.
    if (!_ownFolder.empty()) _client->provide(sharedContent());
    _client->provide<Clock>(_clock);
    _client->emplace<Random>();
    // The same store goes to each new client, which is how stored values survive a restart.
    if (_store) _client->provide(_store);
    TargetPlatform platform = NativeBridge::get().getTargetPlatform();
    // This must come before the check below, so that a tall phone with desktop settings gets the
    // phone SDK too.
    if (_options.screen == kTallPhone && platform == TargetPlatform::Desktop) platform = TargetPlatform::Ios;
    if (platform != TargetPlatform::Desktop) _client->emplace<NativeBridge, standin::PhoneSdk>(platform);
    CNetWork::get().setTransport(_server->makeTransport());
    HttpClient::get().setBackend(_server->makeHttpBackend());
    Logger::get().verbose = true;
    // The sink holds this object's address, so the object must stay where it is; the deleted copy
    // constructor also rules out moving.
    Logger::get().sink = [this](LogLevel level, std::string_view line) { onLogLine(level >= LL_WARN, line); };
}

void TestGame::endClient() {
    _client.reset();
}

TestGame::~TestGame() {
    // The client goes first, while the members that the log sink uses still exist, and before the
    // expected errors are counted and the folder is removed.
    endClient();
    for (const auto& [text, count] : _expected) EXPECT_GT(count, 0) << "this error never came: " << text;
    std::error_code ignored;
    if (!_ownFolder.empty()) std::filesystem::remove_all(_ownFolder, ignored);
}

void TestGame::start() {
    _client->start();
    // Has to precede loadFeatures, which creates a controller for each module registered by then.
    if (_options.registerMore) _options.registerMore(ModuleDefine::get());
    if (!Config::get().showGuide) setTable("drama_confg", "{}");
    // Keeps name and JSON of each outgoing packet; sent() picks by name and parses them back.
    Network::get().onSend = [this](const TypeInfo& type, const void* packet) {
        _sent.emplace_back(type.packetName, writeJson(type, packet));
    };
}

void TestGame::loadFeatures() {
    for (const auto& entry : ModuleDefine::get().getModules()) Game().initController(entry.first);
}

void TestGame::enter(std::string_view account) {
    LoginModel& login = LoginController::get().getModel();
    login.setServerVo({.sid = standin::kServerId, .ip = _server->address, .port = _server->gamePort});
    login.user_name = account;
    if (!login.sign_ok) SdkInfo::get().setAccount({std::string(account), "sdk-token"});

    const auto arrival = make<Object>();
    // The listener's owner doubles as the flag: the event destroys it, and the wait below looks
    // for that.
    EventBus::get().addEventListener(Event::GAME_START, *arrival, [&] { arrival->destroy(); });
    LoginController::get().doConnect();
    // The limit is one second of virtual time, about 60 frames.
    require(advanceUntil([&] { return arrival->isDestroyed(); }, 1), "{} did not get into the game", account);
    frames(3);
    // What reminds the player once a day is behind him.
    if (isOpen(UI::ActivityBeautyBattlePromptLSHYView)) Game().UI.closeUI(UI::ActivityBeautyBattlePromptLSHYView);
    // Drops the requests of the login, so that a test sees those made after it.
    clearSent();
}

void TestGame::launch() {
    showLogo();
    // Waits for the loading screen to open before waiting for it to close; the second wait alone
    // would be over at once.
    advanceUntil([&] { return isOpen(UI::LoadingView); });
    advanceUntil([&] { return !isOpen(UI::LoadingView); });
    settle();
}

standin::PhoneSdk& TestGame::sdk() const {
    // Casts a reference, so on a desktop client, which has no phone SDK, this throws
    // std::bad_cast.
    return dynamic_cast<standin::PhoneSdk&>(NativeBridge::get());
}

standin::Server& TestGame::server() const {
    return *_server;
}

void TestGame::frame(double delta) {
    // The clock moves first, so that code run by the update already reads the new time.
    _clock->advance(delta);
    Director::get().update(delta);
}

void TestGame::frames(int count) {
    for (int i = 0; i < count; ++i) frame(kFrameTime);
    // Draws once after the last frame, not after each, which keeps long waits cheap.
    Director::get().draw();
}

void TestGame::advance(double seconds) {
    // Rounds, because the quotient may fall just short of a whole number: 0.5 seconds must give 30
    // frames, not 29.
    frames(static_cast<int>(std::lround(seconds / kFrameTime)));
}

void TestGame::jump(double seconds) {
    // The limit grows by the length of the jump, so a jump of 3600 seconds is not taken for
    // silence. The three ordinary frames let traffic resume before the normal limit returns.
    CNetWork::get().setHeartTimeout(Network::HEART_TIMEOUT + seconds);
    frame(seconds);
    frames(3);
    CNetWork::get().setHeartTimeout(Network::HEART_TIMEOUT);
}

bool TestGame::advanceUntil(const std::function<bool()>& condition, double limit) {
    // The condition is tested before each frame, so one that already holds costs no time.
    for (double time = 0; time < limit && !condition(); time += kFrameTime) frame(kFrameTime);
    return condition();
}

void TestGame::shot(std::string_view name) {
    if (!shotsFolder()) return;
    EXPECT_TRUE(Director::get().saveScreenshot(std::filesystem::path(shotsFolder()) / fmt::format("{}.png", name)));
}

void TestGame::setTable(std::string_view name, std::string_view rows) {
    ConfigTables::get().replace(name, Json::parse(rows, name));
}

void TestGame::ignoreErrors() {
    _ignoresErrors = true;
    Logger::get().errorHandler = [](std::string_view, const StackTrace&) {};  // spares the costly trace
}

void TestGame::onLogLine(bool isFault, std::string_view line) {
    // Returns before anything is stored or counted, so from here on log() stops growing and an
    // expectError still waiting for its line will fail the test.
    if (_ignoresErrors) return;
    (_log += line) += '\n';
    // Every signed request is logged at the level of an error.
    bool isExpected = !isFault || line.starts_with("请求后台地址");
    // Does not stop at the first match: a line that contains two expected texts counts for both.
    // Lines below a warning count for none.
    for (auto& [text, count] : _expected) {
        if (!isFault || line.find(text) == line.npos) continue;
        isExpected = true;
        ++count;
    }
    if (!isExpected) ADD_FAILURE() << "unexpected in the log: " << line;
}
