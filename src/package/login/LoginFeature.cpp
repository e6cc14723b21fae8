/*
 * Sets up the login module: its name table, its controller and the screens that belong to it. The
 * options place the screens in layers, with the login screen in a fullscreen layer and the waiting
 * screen among the loading ones.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/login/LoginController.h"
#include "package/login/LoginScreens.h"
#include "package/login/LoginTables.h"
#include "package/login/model/LoginModel.h"
#include "package/login/view/DisconnectView.h"
#include "package/login/view/LoginReadingViews.h"
#include "package/login/view/LoginView.h"
#include "package/login/view/PhoneCheckView.h"
#include "package/login/view/VersionBulletinView.h"

namespace {
constexpr AudioId kLoginMusic{1001};
}

void registerLoginFeature(ModuleDefine& modules) {
    // createRoleName draws from this table when an account has no role.
    modules.addTables(ConfigManager::getRookieNameCfg);
    auto login = modules.addController<LoginController>(ModuleID::Login);
    login.addScreen(UI::LoginView,
                    {.style = UIStyle::FULLSCREEN, .order = UI_ORDER_FULL_SCREEN_2, .audio = kLoginMusic});
    // The mask darkens what lies behind the wait, and the loading order puts it above the login
    // screen's layer.
    login.addScreen(UI::DisconnectView,
                    {.order = UI_ORDER_LOADING, .maskColor = Color::hex(0x000000, 90), .coversNothing = true});
    login.addScreen(UI::VersionBulletinView);
    login.addScreen(UI::BulletinView);
    login.addScreen(UI::YinsiView);
    login.addScreen(UI::PhoneCheckView);
    login.addScreen(UI::RuntimeLogView);
    // Takes the system order, while the screens registered just before it keep the defaults.
    login.addScreen(UI::TipsWebUtilView, {.order = UI_ORDER_SYSTEM});
}
