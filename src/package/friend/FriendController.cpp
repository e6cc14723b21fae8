#include "package/friend/FriendController.h"

#include "core/NotBuilt.h"

void FriendController::openFriendView(int) {
    notBuiltOpener("friend");
}

void FriendController::reqPlayerInfo(const PlayerId&, int, int) {
    notBuiltOpener("friend");
}

void FriendController::reqGetHeroInfo(const PlayerId&, const HeroId&, int, int) {
    notBuiltOpener("friend");
}

void FriendController::reqAddFriend(const PlayerId&) {
    notBuiltOpener("friend");
}
