#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"

/// The state and rules of friends and player cards.
class FriendModel : public BaseModel {
public:
    bool isMyFriend(const PlayerId& playerId) const;
    /// Gifts and requests that wait.
    int getRedNum() const;
};
