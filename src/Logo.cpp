/*
 * Shows the logo on a white background, then starts the login from a delayed callback. The time in
 * between is used to create controllers and to request the textures and views of the next screens.
 * It needs a started client, since it works on the running scene.
 */
#include "Client.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "core/debug/ErrorReport.h"
#include "core/managers/ReadAhead.h"
#include "core/mvc/ModuleID.h"
#include "core/utils/PathUtil.h"
#include "package/loading/LoadingScreens.h"
#include "package/login/LoginController.h"
#include "package/login/LoginScreens.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/TextureStore.h"

namespace {

constexpr double kLogoSeconds = 1;

}  // namespace

void showLogo() {
    Director::get().setClearColor(Color::hex(0xffffff));
    const Size window = Game().getWinSize();
    const auto logo = make<Sprite>("ui/other/logo.png");
    logo->setPosition(window.center());
    // Scales by height alone: a window twice as high as the design doubles the logo.
    logo->setScale(window.height / Config::designSize.height);
    Game().getRunningScene()->addChild(logo);
    // Guarded one by one, so a controller that fails to initialise does not stop the others or the
    // logo.
    for (const ModuleID id : {ModuleID::Login, ModuleID::HotUpdate, ModuleID::Setting, ModuleID::Tips})
        guard([id] { Game().initController(id); });

    // The loader threads make the next screens' backgrounds while the logo stands.
    for (const char* name : {"hotupdatebg", "hotupdatebg3"}) TextureStore::get().load(PathUtil::getJpgPath(name));
    ReadAhead::get().start({UI::LoadingView, UI::LoginView});
    // Captures the logo by value, as `detached` demands, because the callback runs after
    // `showLogo` has returned.
    const auto startLogin = [logo] {
        Director::get().setClearColor(Color::hex(0x000000, 0));
        logo->destroy();
        try {
            LoginController::get().startLogin();
        } catch (const Error& error) {
            // The error is thrown on afterwards, so the caller of the callback still sees it.
            endForDamage(error.what());  // or the window would stay black
            throw;
        }
    };
    performWithDelay(Game().getRunningScene(), detached(startLogin), kLogoSeconds);
}
