/*
 * Fills the four pages of the friends screen and sends what the player taps to the controller. A
 * page copies a sorted list from the model, draws it into rows, and waits for events to tell it
 * that something has changed. The copy holds references to the players, so a changed flag needs
 * only a redraw, while a player who joins or leaves the list needs takeList(). On opening, each
 * page also fires Open_Friend_Tab with its list type.
 */
#include "package/friend/view/FriendPages.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/ChatController.h"
#include "package/common/EmptyNotice.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/model/vo/FriendVo.h"
#include "package/friend/view/FriendRow.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoFriends{11067}, kNoGifts{11078}, kNoApplications{11086}, kNoBlacks{11077};
constexpr TextId kGiftLimit{11053}, kGivenToAll{11092}, kNothingToTake{11082}, kFriendsFull{11056};
constexpr ParamId<int> kMostFriends{2}, kMostApplications{3}, kMostBlacks{4};

FriendController& friends() {
    return FriendController::get();
}

// The limit is read from the system parameters at each call: 12 entries with a limit of 50 read
// "12/50".
void showCountOf(const BaseView& page, std::size_t count, ParamId<int> limit) {
    page.find<Label>("lab_count")->setText(fmt::format("{}/{}", count, ConfigManager::getSystemParam(limit)));
}

// Reads the points afresh at each call, so a page that shows them has to call this again on
// UPDATE_KING_FRIEND_POINT.
void showPoints(const BaseView& page) {
    page.find("img_point")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::Friend_Point));
    page.find<Label>("lab_point")->setText(KingData::get().getAttrValue(AttributeDefine::KING_FRIEND_POINT));
}

}  // namespace

// Friends.

void FriendListView::bindAllEvents() {
    onClick("btn_delete", [this] { setDeleteState(true); });
    onClick("btn_cancel", [this] { setDeleteState(false); });
    onClick("btn_add", [] { friends().openAddFriendView(); });
    onClick("btn_giveAll", &FriendListView::giveToAll);
}

void FriendListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_KING_FRIEND_POINT, [this] { showPoints(*this); });
    // Three depths of redraw: a friend added or deleted has the list copied anew, FRIEND_REFRESH
    // sets the held list into the rows again, and changed data of a friend only refreshes the
    // rows.
    addGlobalEventHandler(Event::FRIEND_REFRESH, &FriendListView::refreshAll);
    addGlobalEventHandlers(&FriendListView::takeList, Event::Add_New_Friend, Event::DEL_Friend);
    addGlobalEventHandler(Event::Update_Friend_INFO, &FriendListView::refreshRows);
}

void FriendListView::active() {
    // Unlike the other pages, this one does not copy the model's list on opening. It shows what it
    // holds, which is nobody until the first Add_New_Friend or DEL_Friend.
    refreshAll();
    fireGlobalEvent(Event::Open_Friend_Tab, FriendListType::FRIEND);
}

void FriendListView::takeList() {
    _friendList = friends().getModel().getFriendList();
    refreshAll();
}

void FriendListView::refreshAll() {
    showCount();
    setItemsOrNotice(
        *_list, _friendList, [this](Widget& row, const Ref<FriendVo>& player) { fillRow(row, player); }, kNoFriends);
}

void FriendListView::refreshRows() {
    showCount();
    _list->refreshItems();
}

void FriendListView::showCount() {
    // Counts the list held here and not the model's, so the number agrees with the rows.
    showCountOf(*this, _friendList.size(), kMostFriends);
    showPoints(*this);
}

void FriendListView::fillRow(Widget& row, const Ref<FriendVo>& player) {
    showFriendRow(row, *player);
    row.find<StateContainer>("sc_buttons")->setState(_deleteState);
    // The handlers capture a copy of the id, so they depend neither on the row nor on the list
    // that it came from.
    const PlayerId id = player->getId();
    const auto give = row.find("btn_gift");
    setWidgetEnabled(give, !player->getIsGive());
    onClick(give, [id] { friends().reqSendFriendPoint(id); });
    onClick(row.find("btn_chat"), [id] { ChatController::get().openPrivateView(id); });
    onClick(row.find("btn_remove"), [id] { friends().reqDelFriend(id); });
}

void FriendListView::setDeleteState(bool isOn) {
    // Kept in the view because fillRow() reads it for every row filled from now on; the refresh
    // below brings the rows already shown into line.
    _deleteState = isOn;
    find<StateContainer>("sc_delete")->setState(isOn);
    _list->refreshItems();
}

void FriendListView::giveToAll() {
    TipsController& tips = TipsController::get();
    // The model's own limit is tested first, then whether anybody is left to give to. all_of is
    // true for an empty list, so a player with no friends is told kGivenToAll and nothing is sent.
    if (!friends().getModel().getIsCanGive()) return tips.showTips(kGiftLimit);
    if (std::ranges::all_of(_friendList, [](const auto& player) { return player->getIsGive(); }))
        return tips.showTips(kGivenToAll);
    friends().reqAllPoint();
}

// Gifts.

void FriendGiftView::bindAllEvents() {
    onClick("btn_takeAll", &FriendGiftView::takeAll);
}

void FriendGiftView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&FriendGiftView::takeList, Event::Add_FRIEND_GIFT, Event::Update_FRIEND_GIFT,
                           Event::DEL_FRIEND_GIFT);
    addGlobalEventHandler(Event::UPDATE_KING_FRIEND_POINT, [this] { showPoints(*this); });
    addGlobalEventHandler(Event::FRIEND_REFRESH, &FriendGiftView::refreshAll);
}

void FriendGiftView::active() {
    // The gifts that the model holds now are drawn at once. Changes that follow the event below
    // come back through the gift events.
    takeList();
    fireGlobalEvent(Event::Open_Friend_Tab, FriendListType::GIFT);
}

void FriendGiftView::takeList() {
    _giftList = friends().getModel().getGiftList();
    refreshAll();
}

void FriendGiftView::refreshAll() {
    // Gifts already taken stay in the list, so its size would be too high: with five givers and
    // two gifts taken, this shows 3.
    find<Label>("lab_count")->setText(countWaiting());
    showPoints(*this);
    setItemsOrNotice(
        *find<List>("pgv1"), _giftList, [this](Widget& row, const Ref<FriendVo>& giver) { fillRow(row, giver); },
        kNoGifts);
}

void FriendGiftView::fillRow(Widget& row, const Ref<FriendVo>& giver) {
    showFriendRow(row, *giver);
    const PlayerId id = giver->getId();
    const auto take = row.find("btn_get"), give = row.find("btn_give");
    take->find("img_point")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::Friend_Point));
    // Taking and giving back hang on separate flags, so one button can be off while the other
    // still works.
    setWidgetEnabled(take, !giver->getIsGet());
    onClick(take, [id] { friends().getFriendPoint(id); });
    setWidgetEnabled(give, !giver->getIsGive());
    onClick(give, [id] { friends().reqSendFriendPoint(id); });
}

int FriendGiftView::countWaiting() const {
    return static_cast<int>(std::ranges::count_if(_giftList, [](const auto& giver) { return !giver->getIsGet(); }));
}

void FriendGiftView::takeAll() {
    // Judged by the list held here, so no request goes out when every gift in it has been taken.
    if (countWaiting() > 0)
        friends().reqGetAllPoint();
    else
        TipsController::get().showTips(kNothingToTake);
    // Copies whatever the model holds at this moment, in both cases. What the server changes later
    // arrives through the gift events.
    takeList();
}

// Applications.

void FriendApplicationsView::bindAllEvents() {
    onClick("btn_oneKeyAgree", [this] { answerAll(&FriendController::reqOneKeyAgreeAddFriend); });
    onClick("btn_oneKeyRefuse", [this] { answerAll(&FriendController::reqOneKeyRefuseAddFriend); });
}

void FriendApplicationsView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&FriendApplicationsView::takeList, Event::Add_FRIEND_APPLY, Event::Update_FRIEND_APPLY,
                           Event::DEL_FRIEND_APPLY);
    // FRIEND_REFRESH only draws the held list again, which also brings the online texts up to
    // date; the apply events copy the list anew.
    addGlobalEventHandler(Event::FRIEND_REFRESH, &FriendApplicationsView::refreshAll);
}

void FriendApplicationsView::active() {
    takeList();
    fireGlobalEvent(Event::Open_Friend_Tab, FriendListType::APPLY);
}

void FriendApplicationsView::takeList() {
    _applyList = friends().getModel().getApplyList();
    refreshAll();
}

void FriendApplicationsView::refreshAll() {
    showCountOf(*this, _applyList.size(), kMostApplications);
    setItemsOrNotice(
        *find<List>("pgv1"), _applyList, [this](Widget& row, const Ref<FriendVo>& player) { fillRow(row, player); },
        kNoApplications);
}

void FriendApplicationsView::fillRow(Widget& row, const Ref<FriendVo>& player) {
    showFriendRow(row, *player);
    const PlayerId id = player->getId();
    onClick(row.find("btn_agree"), [id] {
        // Tested at the tap and against the model, since friends may have been added after the row
        // was filled. With a limit of 50, an applicant can be accepted at 49 friends; at 50 the
        // notice comes instead.
        if (friends().getModel().getFriendCount() >= ConfigManager::getSystemParam(kMostFriends))
            return TipsController::get().showTips(kFriendsFull);
        friends().reqAddFriendReply(id, FriendAnswer::Agree);
    });
    // Refusing takes up no place among the friends, so no limit is tested.
    onClick(row.find("btn_refuse"), [id] { friends().reqAddFriendReply(id, FriendAnswer::Refuse); });
}

// The pointer to a member lets both buttons share the test for an empty list, in which case the
// notice appears and neither request is sent.
void FriendApplicationsView::answerAll(void (FriendController::*request)()) {
    if (_applyList.empty()) return TipsController::get().showTips(kNoApplications);
    (friends().*request)();
}

// The black list.

void FriendBlackView::addAllGlobalEventHandler() {
    // Only changes to the black list redraw this page; it does not listen for FRIEND_REFRESH as
    // the other three do.
    addGlobalEventHandlers(&FriendBlackView::takeList, Event::Add_FRIEND_BLACK, Event::Update_FRIEND_BLACK,
                           Event::DEL_FRIEND_BLACK);
}

void FriendBlackView::active() {
    takeList();
    fireGlobalEvent(Event::Open_Friend_Tab, FriendListType::BLACK);
}

void FriendBlackView::takeList() {
    _blackList = friends().getModel().getBlackList();
    refreshAll();
}

void FriendBlackView::refreshAll() {
    showCountOf(*this, _blackList.size(), kMostBlacks);
    setItemsOrNotice(
        *find<List>("pgv1"), _blackList, [this](Widget& row, const Ref<FriendVo>& player) { fillRow(row, player); },
        kNoBlacks);
}

void FriendBlackView::fillRow(Widget& row, const Ref<FriendVo>& player) {
    showFriendRow(row, *player);
    // getId() returns a reference into the player's record; the capture makes a copy of it that
    // the handler can keep.
    onClick(row.find("btn_remove"), [id = player->getId()] { friends().reqDeleteBlack(id); });
}
