#pragma once

namespace FriendDefine {

/// The lists that the server keeps, each of which has a tab of the friends screen.
enum class ListType { FRIEND = 1, GIFT, APPLY, BLACK };

/// Who asks for a player's card. Every other source gets the general card.
enum class Player_Source { Ladder = 2, DorAduze = 3, NationalWar = 4 };

}  // namespace FriendDefine

/// The answer to an application.
enum class FriendAnswer { Agree = 1, Refuse };

/// What the chat says of a card that it asks for.
struct ChatCardOrigin {
    /// The message was in the province channel, whose players are met by province.
    bool isFromProvince = false;
    /// The channel is one in which the player can be mentioned.
    bool isShowCallBtn = false;
};

using FriendListType = FriendDefine::ListType;
