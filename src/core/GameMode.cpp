/*
 * Binds the shared services, creates the feature controllers and passes lifecycle calls on to
 * them. `init` hooks up the frame sweep, the game start event and the app events; `start` creates
 * the Loading controller and hands the other modules to the loading screen as steps. A controller
 * that initialises joins `_controllers`, the list that the login, link and restart calls walk.
 */
#include "core/GameMode.h"

#include "core/CoreEvents.h"
#include "core/GameHooks.h"
#include "core/GameScene.h"
#include "core/managers/ResourceLoader.h"
#include "core/mvc/ModuleDefine.h"
#include "core/pool/NodePoolUtil.h"
#include "core/timer/LoginScope.h"
#include "core/ui/OpeningRequests.h"
#include "core/ui/TouchFeedback.h"
#include "core/utils/LogUtil.h"
#include "platform/device/Device.h"
#include "platform/device/KeyValueStore.h"
#include "platform/engine/Director.h"
#include "platform/engine/TextureStore.h"
#include "platform/engine/animation/SpriteContainer.h"

namespace {

template <class T>
T& addService() {
    return Context::current().ensure<T>();
}

}  // namespace

// The members are references, so each service must exist before the body runs. The `::` is needed
// because the members hide the types of the same name.
GameMode::GameMode(GameScene& scene)
    : Scene(scene),
      UI(addService<UIManager>()),
      UIEffect(addService<::UIEffect>()),
      Audio(addService<::Audio>()),
      Timer(addService<::Timer>()),
      Async(addService<::Async>()),
      UIUtil(addService<::UIUtil>()) {}

void GameMode::init() {
    Scheduler::get().schedule(whileAlive([this](double delta) { Async.sweep(delta); }));
    addGlobalEventHandler(Event::GAME_START, &GameMode::onGameStart);
    installTouchFeedback();
    Director::get().input().app.listen(whileAlive([this](AppEvent event) {
        if (event == AppEvent::EnterBackground) applicationDidEnterBackground();
        if (event == AppEvent::EnterForeground) applicationWillEnterForeground();
        return false;
    }));
}

std::vector<Callback<>> GameMode::getControllerSteps() {
    std::vector<Callback<>> steps;
    // Modules that are already created may be listed too, since `initController` returns early for
    // them.
    for (const auto& entry : ModuleDefine::get().getModules())
        steps.push_back(whileAlive([this, id = entry.first] { initController(id); }));
    return steps;
}

void GameMode::start() {
    // Hooks are filled in a controller's `init`, and an empty `showLoading` would do nothing, so
    // this one comes first.
    initController(ModuleID::Loading);
    std::vector<Callback<>> steps = getControllerSteps();
    // The configs go in front, ahead of the controller steps.
    steps.insert(steps.begin(), detached(&ConfigManager::preloadConfigs));
    ResourceLoader::enableFastMode(true);
    GameHooks::get().showLoading(std::move(steps), detached(&collectGarbage));
}

void GameMode::initController(ModuleID id) {
    ModuleData& module = ModuleDefine::get().getModuleData(id);
    if (module.isInit) return;
    const Ref<BaseController> controller = module.createController();
    controller->_moduleID = id;
    module.controller = controller;
    try {
        controller->init();
    } catch (...) {
        // With the controller destroyed, its entries cleared and `isInit` still false, a later
        // call starts over.
        controller->destroy();
        module.controller = {};
        Context::current().remove(module.controllerType);
        throw;
    }
    // Added only after `init` succeeds, so the lifecycle calls do not reach a half-built
    // controller.
    _controllers.push_back(controller);
    module.isInit = true;
    LogUtil::logInfo("init controller name : " + module.ctrl);
}

void GameMode::initAllController() {
    runOneAFrame(getControllerSteps());
}

void GameMode::forEachController(void (BaseController::*hook)()) {
    // Walks a copy, because a hook may create a controller and grow the list; the newcomer misses
    // this call.
    for (const Ref<BaseController>& controller : std::vector(_controllers)) guard([&] { (*controller.*hook)(); });
}

void GameMode::onGameStart() {
    forEachController(&BaseController::gameStartCallback);
    OpeningRequests::get().askAgain();
}

void GameMode::disconnect() {
    OpeningRequests::get().onLinkLost();
    forEachController(&BaseController::disconnect);
}

void GameMode::reconnect() {
    forEachController(&BaseController::reconnect);
}

void GameMode::doBackLogin() {
    LoginScope::get().renew();  // first, since a call that a hook delays is the next login's
    forEachController(&BaseController::backLogin);
    // The scope has already been renewed, so closing the old login's screens has to be run as the
    // ended one.
    LoginScope::get().runAsEnded(whileAlive([this] { UI.clearAllUI(); }));
    OpeningRequests::get().clear();
    Audio.stopAllEffects();
    Audio.stopMusic();
    device::returnFreedMemory();
}

void GameMode::reStartGame() {
    forEachController(&BaseController::reStartGame);
}

void GameMode::sysytemReset() {
    forEachController(&BaseController::onSysytemReset);
}

void GameMode::applicationDidEnterBackground() {
    Director::get().setDrawingPaused(true);
    Audio.pauseAllEffects();
    Audio.pauseMusic();
    fireGlobalEvent(Event::GAME_ENTER_BACK);
    device::returnFreedMemory();
}

void GameMode::applicationWillEnterForeground() {
    Director::get().setDrawingPaused(false);
    // Pausing was unconditional, but only what the switches allow comes back.
    if (AudioSwitches::get().getGameAudioIsMusic()) Audio.resumeMusic();
    if (AudioSwitches::get().getGameAudioIsEffect()) Audio.resumeAllEffects();
    fireGlobalEvent(Event::GAME_ENTER_FOREGROUND);
}

Ref<Node> GameMode::getRunningScene() const {
    return Scene.getSceneNode();
}

Size GameMode::getFrameSize() const {
    return Director::get().getFrameSize();
}

void restartGame() {
    // Stored before the restart, because what is in memory does not survive it.
    KeyValueStore::get().setBoolForKey("isRestart", true);
    Director::get().restart();
}

void collectGarbage() {
    // Pooled nodes and cached containers may still hold textures, so they go before the texture
    // sweep.
    NodePoolUtil::get().purge();
    SpriteContainerCache::get().removeUnused();
    // Sprite sheets stay: their frames are asked for by name, and nothing would know which sheet to load again.
    TextureStore::get().removeUnused();
}
