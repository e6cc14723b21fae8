/*
 * Keeps the four lists of players that the server sends, and answers questions about them. Packets
 * come in three ways: parseFriendServerData merges quietly, updateData applies additions, changes
 * and removals, and refreshData replaces a whole list by way of updateData. The private steps add,
 * update and remove change the list first and then announce the ids concerned, so listeners find
 * the new state. The events for the red marks follow at the end.
 */
#include "package/friend/model/FriendModel.h"

#include "core/config/ConfigManager.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/model/vo/FriendVo.h"
#include "package/viewmaster/ViewMasterEvents.h"

namespace {

constexpr ParamId<int> kMostGifts{32};

using PlayersEvent = EventKey<std::vector<PlayerId>>;

struct ListEvents {
    const PlayersEvent& added;
    /// The players whom an update brings for the first time, and those whom it changes.
    const PlayersEvent &addedByUpdate, &updated;
    const PlayersEvent& deleted;
};

const ListEvents& eventsOf(FriendListType type) {
    static const ListEvents kEvents[] = {
        {Event::Add_New_Friend, Event::Add_New_Friend, Event::Update_Friend_INFO, Event::DEL_Friend},
        {Event::Add_FRIEND_GIFT, Event::Add_FRIEND_GIFT, Event::Update_FRIEND_GIFT, Event::DEL_FRIEND_GIFT},
        {Event::Add_FRIEND_APPLY, Event::Update_FRIEND_APPLY, Event::Update_FRIEND_APPLY, Event::DEL_FRIEND_APPLY},
        {Event::Add_FRIEND_BLACK, Event::Add_FRIEND_BLACK, Event::Update_FRIEND_BLACK, Event::DEL_FRIEND_BLACK}};
    // Types count from 1 and rows from 0, so GIFT, which is 2, reads row 1. The rows must keep the
    // order of FriendListType, and the type must be valid, as nothing is checked here.
    return kEvents[static_cast<int>(type) - 1];
}

void announce(const PlayersEvent& event, const std::vector<PlayerId>& players) {
    if (!players.empty()) fireGlobalEvent(event, players);
}

/// Ids are numbers, written out.
auto idOrder(const Ref<FriendVo>& player) {
    // Comparing the length first gives numeric order without parsing: "9" comes before "10", which
    // plain text would reverse.
    return std::pair(player->getId().value.size(), player->getId().value);
}

auto friendOrder(const Ref<FriendVo>& player) {
    // Smaller sorts first: false puts those online in front, and the minus signs put the latest
    // departure, the highest level and the greatest fight first. A departure at 500 gives -500 and
    // precedes one at 300. For those online the time counts as 0, so level decides next.
    return std::tuple(!player->getIsOnLine(), player->getIsOnLine() ? 0 : -player->getOfflineTime(), -player->getLv(),
                      -player->getFight(), idOrder(player));
}

}  // namespace

FriendModel::List* FriendModel::findList(FriendListType type) {
    // Type 0 wraps round to the largest size_t and fails the range test like any other unknown
    // type, giving null.
    const auto index = static_cast<std::size_t>(type) - 1;
    return index < _lists.size() ? &_lists[index] : nullptr;
}

const FriendModel::List& FriendModel::list(FriendListType type) const {
    // An unknown type throws here, where findList returns null.
    return _lists.at(static_cast<std::size_t>(type) - 1);
}

FriendModel::Friends FriendModel::getSortedList(FriendListType type) const {
    return sortedBy(list(type).list(), friendOrder);
}

void FriendModel::parseFriendServerData(const SC_FRIEND_LIST& packet) {
    // Players whom the packet leaves out stay in their list, and no list event is fired.
    const auto merge = [this](FriendListType type, const ServerFriends& friends) {
        for (const ServerFriend& data : friends)
            findList(type)->fill(data.id, [&](FriendVo& player) { player.parseServerData(data); });
    };
    merge(FriendListType::FRIEND, packet.friends);
    merge(FriendListType::GIFT, packet.gifts);
    merge(FriendListType::APPLY, packet.applications);
    merge(FriendListType::BLACK, packet.blacks);
    _hasGiveTimes = packet.giveTimes;
    fireGlobalEvent(Event::UPDATE_FRIEND_RED);
}

void FriendModel::updateData(const SC_FRIEND_UPDATE& change) {
    // A list type unknown to the model is skipped, but the red marks are still refreshed.
    if (findList(change.list)) {
        add(change.list, change.added);
        update(change.list, change.updated);
        // Removal comes last, so a player both added and deleted in one packet ends up gone.
        remove(change.list, change.deleted);
    }
    fireGlobalEvent(Event::UpdateDialogTabViewRed);
    fireGlobalEvent(Event::UPDATE_FRIEND_RED);
}

void FriendModel::refreshData(FriendListType type, const ServerFriends& friends) {
    if (const List* list = findList(type)) {
        // The ids are copied first, because the removal changes the very list they come from.
        const auto former =
            mapped(list->list(), [](const Ref<FriendVo>& player) { return ServerFriend{.id = player->getId()}; });
        updateData({.list = type, .deleted = former});
    }
    // A player in both the old and the new list is announced as deleted and then as added.
    // FRIEND_REFRESH follows when the list is complete.
    updateData({.list = type, .added = friends});
    fireGlobalEvent(Event::FRIEND_REFRESH);
    fireGlobalEvent(Event::UpdateDialogTabViewRed);
    fireGlobalEvent(Event::UPDATE_FRIEND_RED);
}

void FriendModel::add(FriendListType type, const ServerFriends& friends) {
    for (const ServerFriend& data : friends)
        findList(type)->fill(data.id, [&](FriendVo& player) { player.parseServerData(data); });
    announce(eventsOf(type).added, mapped(friends, &ServerFriend::id));
}

void FriendModel::update(FriendListType type, const ServerFriends& friends) {
    std::vector<PlayerId> added, updated;
    for (const ServerFriend& data : friends) {
        (list(type).contains(data.id) ? updated : added).push_back(data.id);
        // Must follow the lookup above: once filled, the id is in the list and would never count
        // as new. An id named twice is thus added, then updated.
        findList(type)->fill(data.id, [&](FriendVo& player) { player.parseServerData(data); });
    }
    announce(eventsOf(type).addedByUpdate, added);
    announce(eventsOf(type).updated, updated);
}

void FriendModel::remove(FriendListType type, const ServerFriends& friends) {
    std::vector<PlayerId> deleted;
    // Only ids that were really in the list are announced.
    for (const ServerFriend& data : friends)
        if (findList(type)->remove(data.id)) deleted.push_back(data.id);
    announce(eventsOf(type).deleted, deleted);
}

void FriendModel::setGiveState(const PlayerId& id) {
    if (const auto gift = list(FriendListType::GIFT).find(id)) gift->setIsGive(true);
    // Sent even if the player has no gift in the list. The red mark is left alone, since
    // getGiftRed looks only at whether gifts were taken.
    fireGlobalEvent(Event::Update_FRIEND_GIFT, {id});
}

void FriendModel::setGetState(const PlayerId& id) {
    if (const auto gift = list(FriendListType::GIFT).find(id)) gift->setIsGet(true);
    fireGlobalEvent(Event::Update_FRIEND_GIFT, {id});
    fireGlobalEvent(Event::UPDATE_FRIEND_RED);
}

void FriendModel::clearGift() {
    // Collected before the list is cleared, as the event has to name them.
    const auto givers = mapped(list(FriendListType::GIFT).list(), &FriendVo::getId);
    findList(FriendListType::GIFT)->clear();
    announce(Event::DEL_FRIEND_GIFT, givers);
    fireGlobalEvent(Event::UPDATE_FRIEND_RED);
}

Ref<FriendVo> FriendModel::getFriendById(const PlayerId& id) const {
    return list(FriendListType::FRIEND).find(id);
}

int FriendModel::getFriendCount() const {
    return static_cast<int>(list(FriendListType::FRIEND).list().size());
}

bool FriendModel::isMyFriend(const PlayerId& playerId) const {
    return list(FriendListType::FRIEND).contains(playerId);
}

bool FriendModel::isMyBlack(const PlayerId& playerId) const {
    return list(FriendListType::BLACK).contains(playerId);
}

bool FriendModel::getIsCanGive() const {
    return _hasGiveTimes <= ConfigManager::getSystemParam(kMostGifts);
}

int FriendModel::getGiftRed() const {
    // Gifts already taken stay in the list but no longer count.
    return static_cast<int>(std::ranges::count_if(list(FriendListType::GIFT).list(),
                                                  [](const Ref<FriendVo>& gift) { return !gift->getIsGet(); }));
}

int FriendModel::getApplyRed() const {
    // Every application counts until it leaves the list.
    return static_cast<int>(list(FriendListType::APPLY).list().size());
}
