/*
 * Registers the friends controller under its module id, together with the screens and pages that
 * belong to it, so that the controller can open them by their UI keys.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/friend/FriendController.h"
#include "package/friend/model/FriendModel.h"
#include "package/friend/view/AccusationView.h"
#include "package/friend/view/BattleCompareResultView.h"
#include "package/friend/view/FriendAddView.h"
#include "package/friend/view/FriendPages.h"
#include "package/friend/view/FriendView.h"
#include "package/friend/view/PlayerCardView.h"

void registerFriendFeature(ModuleDefine& modules) {
    auto friends = modules.addController<FriendController>(ModuleID::Friend);
    friends.addScreen(UI::FriendView);
    // The pages stand in the order of FriendListType: friends, gifts, applications, blacklist.
    friends.addPages(UI::FriendListView, UI::FriendGiftView, UI::FriendApplicationsView, UI::FriendBlackView);
    friends.addScreen(UI::FriendAddView);

    friends.addScreen(UI::SamplePlayerInfoView, {.touchClose = true});
    friends.addScreen(UI::LadderPlayerInfoView, {.touchClose = true});
    // Takes the default options, unlike the player cards, which set touchClose.
    friends.addScreen(UI::AccusationView);
    friends.addScreen(UI::BattleCompareResultView, {.touchClose = true, .maskColor = {0, 0, 0, 210}});
}
