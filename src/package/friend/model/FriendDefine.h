#pragma once

namespace FriendDefine {

/// The lists that the server keeps, each of which has a tab of the friends screen.
enum class ListType { FRIEND = 1, GIFT, APPLY, BLACK };

/// Where the player asks for another's card or hero. It comes back with the answer, and chooses the card.
enum class Player_Source { None, General, Ladder, DorAduze, NationalWar, Knockout };

/// Whose line-up a card shows.
enum class CardFunType { General = 1, Ladder, DorAduze, KingTier, NationalWar, Province = 7 };

/// Where a hero stands.
enum class HeroFunType { None, DorAduze = 3, Mercenary, Hired, NationalWar };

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

using FriendDefine::CardFunType, FriendDefine::HeroFunType, FriendDefine::Player_Source;
using FriendListType = FriendDefine::ListType;
