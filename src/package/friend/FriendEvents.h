#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"
#include "package/friend/model/FriendDefine.h"

class FriendVo;

/// The number on the friends' entrance may have changed.
EVENT(UPDATE_FRIEND_RED)
/// A list has come in full.
EVENT(FRIEND_REFRESH)

// Changes of the lists, with the players concerned.
EVENT(Add_New_Friend, std::vector<PlayerId>)
EVENT(Update_Friend_INFO, std::vector<PlayerId>)
EVENT(DEL_Friend, std::vector<PlayerId>)
EVENT(Add_FRIEND_GIFT, std::vector<PlayerId>)
EVENT(Update_FRIEND_GIFT, std::vector<PlayerId>)
EVENT(DEL_FRIEND_GIFT, std::vector<PlayerId>)
EVENT(Add_FRIEND_APPLY, std::vector<PlayerId>)
EVENT(Update_FRIEND_APPLY, std::vector<PlayerId>)
EVENT(DEL_FRIEND_APPLY, std::vector<PlayerId>)
EVENT(Add_FRIEND_BLACK, std::vector<PlayerId>)
EVENT(Update_FRIEND_BLACK, std::vector<PlayerId>)
EVENT(DEL_FRIEND_BLACK, std::vector<PlayerId>)

/// The players whom the server proposes, or who answer to a name.
EVENT(Update_Recommend_Friend, std::vector<Ref<FriendVo>>)

/// Asks for proposals.
EVENT(OPEN_ADD_FRIEND_VIEW)
/// Asks for that list.
EVENT(Open_Friend_Tab, FriendListType)
