#include "package/friend/model/FriendModel.h"

#include "core/NotBuilt.h"

bool FriendModel::isMyFriend(const PlayerId&) const {
    return notBuilt<bool>("friend");
}

int FriendModel::getRedNum() const {
    return notBuilt<int>("friend");
}
