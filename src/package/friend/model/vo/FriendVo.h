/*
 * Wraps one player's record as the server sent it, adding only a status text. The lists hand the
 * object around by Ref, so whoever holds it sees a change at the next redraw.
 */
#pragma once

#include "package/friend/FriendProtocol.h"

/// A player in one of the lists, or one whom the server proposes.
class FriendVo : public Object {
public:
    FriendVo() = default;
    explicit FriendVo(const ServerFriend& data) : _data(data) {}

    // Replaces the give and get flags too, so a value set singly lasts only until the next record.
    void parseServerData(const ServerFriend& data) { _data = data; }
    void setIsGive(bool isGive) { _data.is_give = isGive; }
    void setIsGet(bool isGet) { _data.is_get = isGet; }

    const PlayerId& getId() const { return _data.id; }
    const std::string& getName() const { return _data.name; }
    int getLv() const { return _data.level; }
    Amount getFight() const { return _data.fight; }
    int getHeadId() const { return _data.head_id; }
    int getHeadBg() const { return _data.head_bg; }
    std::int64_t getOfflineTime() const { return _data.offline_time; }
    bool getIsOnLine() const { return _data.is_online; }
    bool getIsGive() const { return _data.is_give; }
    bool getIsGet() const { return _data.is_get; }

    /// Online, or for how long not.
    std::string getOnLineStr() const;

private:
    ServerFriend _data;
};
