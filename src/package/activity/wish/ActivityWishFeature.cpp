/*
 * Registers the feature's table, controller and screens with the modules. Popups are added as
 * plain screens, while the pages that belong to an activity are added together with its id.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/RedBagTables.h"
#include "package/activity/wish/model/ActivityWishModel.h"
#include "package/activity/wish/view/CarnivalRedPacketRecordView.h"
#include "package/activity/wish/view/CarnivalRedPacketView.h"
#include "package/activity/wish/view/RedBagViews.h"
#include "package/activity/wish/view/SpringFestivalVovView.h"
#include "package/activity/wish/view/WishPopups.h"

void registerActivityWishFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getActivityRedBagCfg);
    auto wishes = modules.addController<ActivityWishController>(ModuleID::ActivityWish);
    // `ActivityWishController` opens this screen and the four after it by their `UI` ids, so each
    // id used there needs its entry here.
    wishes.addScreen(UI::ActivityRedBagListView);
    wishes.addScreen(UI::ActivityRedBagView);
    wishes.addScreen(UI::CarnivalRedPacketRecordView);
    wishes.addScreen(UI::WishCommitView);
    // It shows nothing until the wish comes, and a player need not wait for that.
    wishes.addScreen(UI::WishLikeView, {.touchClose = true});
    addActivityPage(wishes, UI::ActivityRedBagNoticeView, {8601});
    addActivityPage(wishes, UI::CarnivalRedPacketView, {8602});
    addActivityPage(wishes, UI::SpringFestivalVovView, {8603});
}
