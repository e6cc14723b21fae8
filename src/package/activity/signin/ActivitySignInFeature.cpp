/*
 * Registers the sign-in module: its config table, its controller, the login screen and the sign-in
 * page.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/signin/ActivitySignInController.h"
#include "package/activity/signin/SevenLoginTables.h"
#include "package/activity/signin/model/ActivitySignInModel.h"
#include "package/activity/signin/view/ActivitySigninView.h"
#include "package/activity/signin/view/LoginSevenDayView.h"

void registerActivitySignInFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getLoginSevenDayCfg);
    auto signIn = modules.addController<ActivitySignInController>(ModuleID::ActivitySignIn);
    signIn.addScreen(UI::LoginSevenDayView);
    // Added as an activity page instead of a screen of its own, unlike the seven-day login above.
    addActivityPage(signIn, UI::ActivitySigninView, {1});
}
