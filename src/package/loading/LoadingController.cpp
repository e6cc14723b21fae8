/*
 * Runs the loading work one step a frame behind a progress view. init installs loadGame as the
 * showLoading hook; loadGame adds the preloads and the caller's collect to the steps, and
 * showLoading wraps them to move the bar.
 */
#include "package/loading/LoadingController.h"

#include "core/GameHooks.h"
#include "core/GameMode.h"
#include "package/loading/LoadingScreens.h"
#include "package/loading/view/LoadingView.h"
#include "package/login/LoginScreens.h"
#include "package/login/view/LoginView.h"
#include "package/maincity/MainCityController.h"
#include "platform/engine/Director.h"
#include "platform/engine/SpriteFrameCache.h"

namespace {

constexpr AudioId kLoginMusic{1001};
constexpr std::string_view kSpriteSheets[] = {"common1", "common2", "common3", "maincityui", "battle"};

void addPerloadFuncsForGameInit(LoadingController::Steps& steps) {
    steps.push_back(detached([] { Game().Audio.preloadEffect(kLoginMusic); }));
    for (const std::string_view sheet : kSpriteSheets)
        steps.push_back(
            detached([sheet] { SpriteFrameCache::get().addSpriteFrames(fmt::format("ui/plist/{}.plist", sheet)); }));
    // Runs at once while the list is built, not as a step, and is skipped if there is no
    // controller.
    if (MainCityController* city = MainCityController::tryGet()) city->preloadMainCity();
}

}  // namespace

void LoadingController::init() {
    BaseController::init();
    GameHooks::get().showLoading =
        whileAlive([this](Steps steps, Callback<> collect) { loadGame(std::move(steps), std::move(collect)); });
}

void LoadingController::loadGame(Steps steps, Callback<> collect) {
    addPerloadFuncsForGameInit(steps);
    // Goes last, after the preloads: two caller steps make nine in all, 2 + 1 + 5 + 1.
    steps.push_back(std::move(collect));
    showLoading(std::move(steps), detached([] {
                    Game().UI.closeUI(UI::LoadingView);
                    if (const Ref<LoginView> login = Game().UI.getOpenUI(UI::LoginView)) login->refreshPanel();
                }));
}

void LoadingController::showLoading(Steps steps, Callback<> onDone) {
    Game().UI.openUI(UI::LoadingView);
    const Ref<LoadingView> view = Game().UI.getOpenUI(UI::LoadingView);
    view->setMaximumValue(static_cast<double>(steps.size()));
    view->setValue(0);
    Director::get().setHurrying(true);  // most steps take a fraction of a frame
    double count = 0;
    // Each wrapper holds a copy of its original step and its own number, so three steps move the
    // bar to 1, 2 and 3.
    for (Callback<>& step : steps)
        step = detached([view, step, done = ++count] {
            guard(step);
            view->setValue(done);
        });
    runOneAFrame(std::move(steps), detached([onDone] {
                     // Cleared before onDone, so hurrying does not outlast the loading.
                     Director::get().setHurrying(false);
                     onDone();
                 }));
}
