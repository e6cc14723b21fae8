#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/OwnedRecords.h"
#include "package/friend/FriendProtocol.h"

class FriendVo;

/// The player's friends, their gifts, the applications and the black list, as the server last reported them.
class FriendModel : public BaseModel {
public:
    using Friends = std::vector<Ref<FriendVo>>;

    /// Adds to the lists, and takes nobody off them.
    void parseFriendServerData(const SC_FRIEND_LIST& packet);
    void updateData(const SC_FRIEND_UPDATE& change);
    /// Replaces the list.
    void refreshData(FriendListType type, const ServerFriends& friends);
    void updateGiveTime(int times) { _hasGiveTimes = times; }

    /// The player has given to this one, taken one gift, or taken them all.
    void setGiveState(const PlayerId& id);
    void setGetState(const PlayerId& id);
    void clearGift();

    // Those online come first, the strongest leading; then the others, the last to leave leading.
    Friends getFriendList() const { return getSortedList(FriendListType::FRIEND); }
    Friends getGiftList() const { return getSortedList(FriendListType::GIFT); }
    Friends getApplyList() const { return getSortedList(FriendListType::APPLY); }
    Friends getBlackList() const { return getSortedList(FriendListType::BLACK); }

    /// Null for anybody but a friend.
    Ref<FriendVo> getFriendById(const PlayerId& id) const;
    int getFriendCount() const;
    bool isMyFriend(const PlayerId& playerId) const;
    bool isMyBlack(const PlayerId& playerId) const;

    /// Whether the player may give to all once more.
    bool getIsCanGive() const;

    /// The gifts that wait to be taken.
    int getGiftRed() const;
    int getApplyRed() const;
    int getRedNum() const { return getGiftRed() + getApplyRed(); }

private:
    using List = OwnedRecords<PlayerId, FriendVo>;

    /// Null for a type that the client does not know.
    List* findList(FriendListType type);
    const List& list(FriendListType type) const;
    Friends getSortedList(FriendListType type) const;

    void add(FriendListType type, const ServerFriends& friends);
    void update(FriendListType type, const ServerFriends& friends);
    void remove(FriendListType type, const ServerFriends& friends);

    std::array<List, 4> _lists;
    int _hasGiveTimes = 0;
};
