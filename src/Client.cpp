/*
 * Builds one run of the game and takes it down again. The constructor registers the services that
 * need only the options, and `start` adds the view, the network, the scene, the widgets and the
 * game object on top of them. Services are found through the context, so the order of the
 * `emplace` calls matters: each step may use what earlier ones registered or wrote into `Config`.
 * The destructor goes the other way, from the user interface down to the services.
 */
#include "Client.h"

#include "base/Clock.h"
#include "base/Log.h"
#include "base/Random.h"
#include "core/Config.h"
#include "core/GameHooks.h"
#include "core/GameMode.h"
#include "core/GameScene.h"
#include "core/config/Lang.h"
#include "core/config/LanguageTables.h"
#include "core/config/Wording.h"
#include "core/config/WordingTable.h"
#include "core/debug/ErrorReport.h"
#include "core/debug/KeybordManager.h"
#include "core/debug/MemoryReadout.h"
#include "core/mvc/ModuleDefine.h"
#include "core/renderobject/EffectTables.h"
#include "core/timer/TimerManager.h"
#include "core/utils/LogUtil.h"
#include "core/utils/ScreenAdapter.h"
#include "package/sdk/Sdk.h"
#include "platform/device/Device.h"
#include "platform/device/FileUtils.h"
#include "platform/device/NativeBridge.h"
#include "platform/net/Poll.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/WordFilterUtil.h"

namespace {

// Any other name, the empty one included, counts as desktop.
TargetPlatform platformNamed(std::string_view name) {
    return name == "android" ? TargetPlatform::Android : name == "ios" ? TargetPlatform::Ios : TargetPlatform::Desktop;
}

/// The core's services, the registry of features and the network layer.
void gameInit(Context& context) {
    logInfo("game init");
    Scheduler::get().scheduleUnscaled(detached(&pollNetwork));
    TimerManager& timers = context.emplace<TimerManager>();
    // The lambda holds `timers` by reference, so it is tied to the manager's life instead of being
    // `detached`.
    Scheduler::get().schedule(timers.whileAlive([&timers](double delta) { timers.tick(delta); }));

    ModuleDefine& modules = ModuleDefine::get();
    modules.addTables(ConfigManager::getSystemParamCfg, ConfigManager::getAudio, ConfigManager::getEffect,
                      ConfigManager::getWordingCfg);
    registerAllFeatures(modules);
    LanguageTables::get();

    context.emplace<Network>().init();
    // An exception here is reported and start-up goes on, whereas one from the network's `init`
    // above ends `start`.
    guard(Sdk::init);
    // Needs the width that `initGLView` has already written into the config.
    if (GameHooks::get().isIphoneBorder()) ScreenAdapter::get().makeRoomForNotch(Config::get().width);
    WordFilterUtil::get().loadKeywordsFromFile("filterWord.txt");
}

void initWidgets(Context& context) {
    WidgetManager& widgets = context.emplace<WidgetManager>();
    widgets.setTextResolver(detached([](int id) { return lang(TextId{id}); }));
    widgets.setLiteralResolver(detached([](const std::string& text) { return reworded(text); }));
    widgets.loadUIResourceConfig("ui/UIResource.config");
}

}  // namespace

Client::Client(ClientOptions options) : _options(std::move(options)) {
    Logger& logger = emplace<Logger>();
    Config& config = emplace<Config>();
    // Bad settings throw here; `~Client` then does not run, but the base destructor still releases
    // the services registered so far.
    config.apply(_options.settings, _options.settingsSource);
    logger.verbose = config.Debug;
    logger.errorHandler = &handleGlobalError;
    LogUtil::init(config.LogKeyword, config.Debug);

    emplace<FileUtils>(_options.contentFolder, _options.writableFolder)
        .addPackagedPath(device::executableFolder() / "packaged");  // the version files that the build writes
    // Found as `Clock`, built as `SystemClock`. The seed drops the fraction: a time of
    // 1750075200.9 seeds with 1750075200.
    emplace<Random>(static_cast<std::uint64_t>(emplace<Clock, SystemClock>().now()));
    emplace<NativeBridge>(platformNamed(config.platform));
}

// When `start` failed before the `GameMode` was registered, `tryGet` gives null and only the
// services are released.
Client::~Client() {
    // Views and nodes are torn down while every service that they may call still exists.
    if (GameMode* game = tryGet<GameMode>()) {
        game->UI.destroyAllUI();
        // Last in the list goes first, each under its own `guard`, so that one failing controller
        // does not keep the rest from being destroyed.
        for (const Ref<BaseController>& controller : game->getControllers() | std::views::reverse)
            guard([&] { controller->destroy(); });
        guard([&] { game->getRunningScene()->destroy(); });
        game->Async.destroy();
        get<TimerManager>().destroy();
        get<Scheduler>().unscheduleAll();
    }
    // The base destructor does this too, but only after `_options` is gone; here the client is
    // still whole. The second call finds nothing left.
    releaseServices();
}

// The view comes first because `gameInit` reads the frame width, and the scene comes before the
// `GameMode` that is built on it.
void Client::start() {
    logInfo("game star");
    initGLView();
    gameInit(*this);

    GameScene& scene = emplace<GameScene>();
    scene.start();
    initWidgets(*this);
    emplace<GameMode>(scene).init();
    KeybordManager::get().openKeyboard();

    logInfo("Engine version : {}", Config::EngineVersion);
    if (Config::get().Debug) showMemoryReadout();
}

void Client::initGLView() {
    Config& config = Config::get();
    const DesktopWindowSize& window = config.getCurGLViewData();
    // From here on the config holds the real frame size, whichever of the two sources it came
    // from.
    const Size frame = _options.frameSize.value_or(window.size);
    config.width = frame.width;
    config.height = frame.height;

    const double zoom = _options.backend == Backend::Window ? window.zoom : 1;
    Director& director = emplace<Director>(DirectorOptions{_options.backend, frame, zoom, "Vantrelle"});
    director.setDisplayStats(config.Debug);
    // Seconds per frame: an `FPS` of 50 gives 0.02. The 1.0 keeps an integer `FPS` from dividing
    // down to 0.
    director.setAnimationInterval(1.0 / config.FPS);

    // `fit` has to run before its result is copied into the config.
    ScreenAdapter::get().fit(frame, Config::designSize);
    config.adjustDesignSize = ScreenAdapter::get().adjustDesignSize;
}
