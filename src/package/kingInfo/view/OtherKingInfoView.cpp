/*
 * Shows the profile of one player and gives a single button two uses, chat or friend request. The
 * player's id is stored before anything is drawn, because the friendship test, the button and the
 * event handler go by it. Friendship itself is not stored but asked of the friend model at each
 * use, so the button's look and its action follow the current state.
 */
#include "package/kingInfo/view/OtherKingInfoView.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/ChatController.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/model/FriendModel.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/kingInfo/model/KingDisplayHeroes.h"

namespace {

constexpr TextId kChat{58098}, kAddFriend{58099};
constexpr int kDefaultProvince = 1, kDefaultCity = 101;

}  // namespace

void OtherKingInfoView::bindAllEvents() {
    onClick("btn_chat", [this] {
        if (isFriend()) return ChatController::get().openPrivateView(_playerId);
        FriendController::get().reqAddFriend(_playerId);
    });
}

void OtherKingInfoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Add_New_Friend, [this](const std::vector<PlayerId>& friends) {
        if (contains(friends, _playerId)) refreshChatButton();
    });
}

void OtherKingInfoView::active(const KingProfile& player) {
    _playerId = player.id;
    showPerson(player);
    showStanding(player);
    // A province of 0 brings in the default pair 1 and 101, whatever the city says.
    if (player.province == 0)
        showHome(kDefaultProvince, kDefaultCity);
    else
        showHome(player.province, player.city);
    refreshChatButton();
    showHeroes(player.id, KingDisplayHeroes(makeHeroes(player.hero_list)),
               detached([] { KingInfoController::get().openKingChangeDisplayHeroView(); }));
}

bool OtherKingInfoView::isFriend() const {
    return FriendController::get().getModel().isMyFriend(_playerId);
}

void OtherKingInfoView::refreshChatButton() {
    const auto button = find("btn_chat");
    button->find("img_icon")->setPicture(isFriend() ? "role_personal_space_25.png" : "role_personal_space_24.png");
    button->find<Label>("lab_name")->setText(lang(isFriend() ? kChat : kAddFriend));
}
