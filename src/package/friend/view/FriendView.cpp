/*
 * Sets up the tabs of the friends screen and keeps their red marks up to date. Gifts and
 * applications each bring a check that asks the model for its count, and the events of those two
 * lists call showRed().
 */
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
    // Captures nothing and goes through the controller at each call, so it always sees the current
    // count.
    const auto hasGift = [] { return FriendController::get().getModel().getGiftRed() > 0; };
    const auto hasApplication = [] { return FriendController::get().getModel().getApplyRed() > 0; };
    return {{UI::FriendListView, FRIEND, lang(kFriends)},
            {UI::FriendGiftView, GIFT, lang(kGifts), detached(hasGift)},
            {UI::FriendApplicationsView, APPLY, lang(kApplications), detached(hasApplication)},
            {UI::FriendBlackView, BLACK, lang(kBlackList)}};
}

void FriendView::addAllGlobalEventHandler() {
    // Friend and black list events are left out, as those tabs bring no check.
    addGlobalEventHandlers([this] { showRed(); }, Event::Add_FRIEND_GIFT, Event::Update_FRIEND_GIFT,
                           Event::DEL_FRIEND_GIFT, Event::Add_FRIEND_APPLY, Event::Update_FRIEND_APPLY,
                           Event::DEL_FRIEND_APPLY);
}

void FriendView::setTitle(std::string_view /*title*/) {
    DialogTabViewMaster::setTitle(lang(kTitle));
}
