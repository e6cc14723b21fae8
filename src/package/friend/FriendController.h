#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class FriendModel;

/// The entry point of friends and player cards.
class FriendController : public Controller<FriendController, FriendModel> {
public:
    void openFriendView(int tabIndex = 1);
    /// The answer opens that player's card.
    void reqPlayerInfo(const PlayerId& playerId, int source = 1, int funType = 1);
    /// The answer opens the card of that player's hero.
    void reqGetHeroInfo(const PlayerId& playerId, const HeroId& heroId, int source = 0, int funType = 0);

    void reqAddFriend(const PlayerId& playerId);
};
