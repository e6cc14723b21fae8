#include "Client.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "core/utils/PathUtil.h"
#include "package/login/LoginController.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/TextureStore.h"

namespace {

constexpr double kLogoSeconds = 1;
/// By then the logo is on the screen.
constexpr double kPreparationDelay = 0.05;

/// The logo stands still, so its second can pay for the backgrounds of the screens that follow it.
void prepareBackgrounds() {
    for (const char* name : {"hotupdatebg", "hotupdatebg3"})
        if (const Ref<Texture> picture = TextureStore::get().load(PathUtil::getJpgPath(name)))
            Director::get().prepare(*picture);
}

}  // namespace

void showLogo() {
    Director::get().setClearColor(Color::hex(0xffffff));
    const Size window = Game().getWinSize();
    const auto logo = make<Sprite>("ui/other/logo.png");
    logo->setPosition(window.center());
    logo->setScale(window.height / Config::designSize.height);
    Game().getRunningScene()->addChild(logo);
    for (const ModuleID id : {ModuleID::Login, ModuleID::HotUpdate, ModuleID::Setting, ModuleID::Tips})
        guard([id] { Game().initController(id); });

    Game().Timer.delayCallback(kPreparationDelay, detached(&prepareBackgrounds));
    Game().Timer.delayCallback(kLogoSeconds, detached([logo] {
                                   Director::get().setClearColor(Color::hex(0x000000, 0));
                                   logo->destroy();
                                   LoginController::get().startLogin();
                               }));
}
