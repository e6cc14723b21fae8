#pragma once

#include "core/Audio.h"
#include "core/UIEffect.h"
#include "core/base/EventBus.h"
#include "core/timer/Async.h"
#include "core/timer/Timer.h"
#include "core/ui/UIManager.h"
#include "core/utils/UIUtil.h"

class BaseController;
class GameScene;
enum class ModuleID;

/// The game object, reached as `Game()`. It owns the services that every feature uses, creates the controllers and
/// passes the client's lifecycle on to them, in the order of their creation.
class GameMode : public GlobalEventListener, public Service<GameMode> {
public:
    explicit GameMode(GameScene& scene);
    void init();
    /// Creates every controller behind the loading screen.
    void start();

    /// Creates the feature's controller, once. After a failure nothing of it is left, so it can be tried again.
    void initController(ModuleID id);
    /// One a frame.
    void initAllController();
    const std::vector<Ref<BaseController>>& getControllers() const { return _controllers; }

    void disconnect();
    void reconnect();
    /// Ends all that this login began. See `LoginScope` and `BaseController::backLogin`.
    void doBackLogin();
    void reStartGame();
    void sysytemReset();
    void applicationDidEnterBackground();
    void applicationWillEnterForeground();

    Ref<Node> getRunningScene() const;
    /// In pixels.
    Size getFrameSize() const;
    Size getWinSize() const { return getFrameSize(); }

    GameScene& Scene;
    UIManager& UI;
    ::UIEffect& UIEffect;
    ::Audio& Audio;
    ::Timer& Timer;
    ::Async& Async;
    ::UIUtil& UIUtil;

private:
    std::vector<Callback<>> getControllerSteps();
    void onGameStart();
    /// One controller's failure does not keep the call from the others.
    void forEachController(void (BaseController::*hook)());

    std::vector<Ref<BaseController>> _controllers;
};

inline GameMode& Game() {
    return GameMode::get();
}

/// Ends this run and starts the client afresh; only what is on disk remains.
void restartGame();
/// Frees the textures and animation data that nothing uses.
void collectGarbage();
