#include "Client.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "platform/engine/Sprite.h"

namespace {

constexpr double kLogoSeconds = 1;

void handOverToLogin() {
    notBuilt("login");
}

}  // namespace

void showLogo() {
    Director::get().setClearColor(Color::hex(0xffffff));
    const Size window = Game().getWinSize();
    const auto logo = make<Sprite>("ui/other/logo.png");
    logo->setPosition(window.center());
    logo->setScale(window.height / Config::designSize.height);
    Game().getRunningScene()->addChild(logo);

    Game().Timer.delayCallback(kLogoSeconds, detached([logo] {
                                   Director::get().setClearColor(Color::hex(0x000000, 0));
                                   logo->destroy();
                                   handOverToLogin();
                               }));
}
