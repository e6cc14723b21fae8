#include "package/friend/view/FriendView.h"

#include "core/mvc/ViewKit.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/model/FriendModel.h"

namespace {
constexpr TextId kTitle{22060}, kFriends{11163}, kGifts{11164}, kApplications{11165}, kBlackList{11166};
}

std::vector<FriendView::Tab> FriendView::getTabList() {
    using enum FriendListType;
    const auto hasGift = [] { return FriendController::get().getModel().getGiftRed() > 0; };
    const auto hasApplication = [] { return FriendController::get().getModel().getApplyRed() > 0; };
    return {{UI::FriendListView, FRIEND, lang(kFriends)},
            {UI::FriendGiftView, GIFT, lang(kGifts), detached(hasGift)},
            {UI::FriendApplicationsView, APPLY, lang(kApplications), detached(hasApplication)},
            {UI::FriendBlackView, BLACK, lang(kBlackList)}};
}

void FriendView::addAllGlobalEventHandler() {
    const auto showReds = [this] { showRed(); };
    addGlobalEventHandler(Event::Add_FRIEND_GIFT, showReds);
    addGlobalEventHandler(Event::Update_FRIEND_GIFT, showReds);
    addGlobalEventHandler(Event::DEL_FRIEND_GIFT, showReds);
    addGlobalEventHandler(Event::Add_FRIEND_APPLY, showReds);
    addGlobalEventHandler(Event::Update_FRIEND_APPLY, showReds);
    addGlobalEventHandler(Event::DEL_FRIEND_APPLY, showReds);
}

void FriendView::setTitle(std::string_view /*title*/) {
    DialogTabViewMaster::setTitle(lang(kTitle));
}
