/*
 * Shows players who can be asked to become friends, and the friend count against its limit.
 * Opening and refreshing fire an event and searching sends a request; the list itself arrives
 * later through onListCame(), which replaces the old one. Players already asked are remembered in
 * a local set that is emptied with each new list.
 */
#include "package/friend/view/FriendAddView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/common/EnteredText.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/model/vo/FriendVo.h"
#include "package/friend/view/FriendRow.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"

namespace {

constexpr TextId kNoName{11014}, kAdd{11071}, kAsked{11073}, kNobody{919000};
constexpr ParamId<int> kMostFriends{2};
constexpr Seconds kPause = 2;

/// Whether the pause since the last time is over; it then begins anew.
bool isDue(std::int64_t& last) {
    const std::int64_t now = serverTime();
    // A refused tap leaves the time alone: after a tap at second 100, one at 101 is refused and
    // one at 102 passes.
    if (now - last < kPause) return false;
    last = now;
    return true;
}

}  // namespace

void FriendAddView::bindAllEvents() {
    onClick("btn_refresh", [this] {
        if (isDue(_refreshTime)) fireGlobalEvent(Event::OPEN_ADD_FRIEND_VIEW);
    });
    onClick("btn_search", [this] {
        if (isDue(_searchTime)) search();
    });
}

void FriendAddView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_Recommend_Friend, &FriendAddView::onListCame);
    addGlobalEventHandler(Event::Add_New_Friend, &FriendAddView::onFriendsAdded);
    addGlobalEventHandler(Event::DEL_Friend, &FriendAddView::refreshCount);
}

void FriendAddView::active() {
    refreshCount();
    // Draws the list held so far; the event then asks for a new one. This does not start the pause
    // of the refresh button.
    refreshList();
    fireGlobalEvent(Event::OPEN_ADD_FRIEND_VIEW);
}

void FriendAddView::refreshCount() {
    find<Label>("lab_count")
        ->setText(fmt::format("{}/{}", FriendController::get().getModel().getFriendCount(),
                              ConfigManager::getSystemParam(kMostFriends)));
}

void FriendAddView::refreshList() {
    setItemsOrNotice(
        *_list, _recommendList, [this](Widget& row, const Ref<FriendVo>& player) { fillRow(row, player); }, kNobody);
}

void FriendAddView::fillRow(Widget& row, const Ref<FriendVo>& player) {
    showFriendRow(row, *player);
    const PlayerId id = player->getId();
    const bool wasAsked = _clickDic.contains(id);
    const auto add = row.find<Button>("btn_add");
    add->setText(lang(wasAsked ? kAsked : kAdd));
    setWidgetEnabled(add, !wasAsked);
    onClick(add, [this, id] {
        // Marked before any answer comes, and the redraw turns the button off, so the same player
        // is not asked twice from one list.
        _clickDic.insert(id);
        FriendController::get().reqAddFriend(id);
        _list->refreshItems();
    });
}

void FriendAddView::onListCame(const FriendModel::Friends& players) {
    _recommendList = players;
    // With a new list everybody can be asked again, even a player who was in the old one.
    _clickDic.clear();
    refreshList();
}

void FriendAddView::onFriendsAdded(const std::vector<PlayerId>& players) {
    for (const PlayerId& id : players)
        eraseFirstIf(_recommendList, [&](const Ref<FriendVo>& player) { return player->getId() == id; });
    refreshCount();
    refreshList();
}

void FriendAddView::search() {
    // A name of blanks alone counts as empty. The pause has begun by now, so even an empty name
    // holds up the next search.
    const std::string name = removeWhiteSpace(find<EditBox>("hedit_name")->getText());
    if (name.empty()) return TipsController::get().showTips(kNoName);
    FriendController::get().reqSearchFriend(name);
}
