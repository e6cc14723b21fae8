#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/friend/model/FriendDefine.h"

class FriendModel;
struct AccusationArgs;
struct BattleResult;
struct SC_GET_PLAYER_INFO;

/// The entry point of friends, and of all that the player sees of others: their cards, heroes and beauties.
class FriendController : public Controller<FriendController, FriendModel> {
public:
    void openFriendView(FriendListType tab = FriendListType::FRIEND);
    void openAddFriendView();
    /// The card that fits the player's `source`.
    void openSamplePlayerInfoView(const SC_GET_PLAYER_INFO& player);
    void openAccusationView(const AccusationArgs& args);
    /// After a fight against another player's line-up.
    void openCompareResultView(const BattleResult& result);

    /// The answer opens that player's card. `chat` holds for this card alone.
    void reqPlayerInfo(const PlayerId& playerId, Player_Source source = Player_Source::General,
                       CardFunType funType = CardFunType::General, const ChatCardOrigin& chat = {});
    /// The answer opens the card of that player's hero.
    void reqGetHeroInfo(const PlayerId& playerId, const HeroId& heroId, Player_Source source = Player_Source::None,
                        HeroFunType funType = HeroFunType::None);
    void reqGetBeautyInfo(const PlayerId& playerId, int beautyId, Player_Source source, CardFunType funType);

    /// Says why, when it cannot be.
    void reqAddFriend(const PlayerId& playerId);
    void reqAddFriendReply(const PlayerId& playerId, FriendAnswer answer);
    void reqOneKeyAgreeAddFriend();
    void reqOneKeyRefuseAddFriend();
    /// Once the player has confirmed it.
    void reqDelFriend(const PlayerId& playerId);
    void reqAddBlack(const PlayerId& playerId);
    void reqDeleteBlack(const PlayerId& playerId);
    void reqRecommendFriend();
    void reqSearchFriend(const std::string& name);

    void reqSendFriendPoint(const PlayerId& playerId);
    /// Gives to every friend.
    void reqAllPoint();
    void getFriendPoint(const PlayerId& playerId);
    void reqGetAllPoint();
    void reqGetOneList(FriendListType list);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void backLogin() override;

    void onSCGetPlayerInfo(const SC_GET_PLAYER_INFO& packet);

    /// Of the cards that the chat has asked for and that are on their way.
    std::map<PlayerId, ChatCardOrigin> _chatCards;
};
