/*
 * Sends the player's requests about friends, gifts and other players' cards, and passes the
 * answers on. Packets about the lists go to FriendModel, which stores them and tells the views.
 * Proposals and search results leave as a global event, coins become tips, and cards, heroes and
 * beauties open a screen. A request returns nothing to its caller: its outcome arrives later in a
 * handler set up by registerSocketHandler. Between a card's request and its answer, _chatCards
 * remembers what the chat said about it.
 */
#include "package/friend/FriendController.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/FriendScreens.h"
#include "package/friend/model/FriendModel.h"
#include "package/friend/model/vo/FriendVo.h"
#include "package/global/GameDefine.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNeedsLevel{11052}, kOnBlackList{11062}, kOwnCard{11094}, kAskToDelete{11093}, kCoinsForGift{11057};
constexpr ParamId<int> kAddFriendLevel{35};

void showCoins(Amount coins) {
    TipsController::get().showTips(kCoinsForGift, coins, GameDefine::getMoneyTypeIcon(MoneyType::Coin));
}

// Proposals and search results share one event, so a listener cannot tell them apart. The players
// are new objects outside the model's lists, and an empty result is still announced, with an empty
// list.
void fireFound(const ServerFriends& friends) {
    fireGlobalEvent(Event::Update_Recommend_Friend,
                    mapped(friends, [](const ServerFriend& data) { return make<FriendVo>(data); }));
}

void onSCRecommendFriend(const SC_RECOMMEND_FRIEND& packet) {
    fireFound(packet.friends);
}

void onSCFindFriendByName(const SC_FIND_FRIEND_BY_NAME& packet) {
    fireFound(packet.friends);
}

void onSCFriendPoint(const SC_FRIEND_POINT& packet) {
    if (packet.result == kSuccess) showCoins(packet.coins);
}

void onSCAllFriendPoint(const SC_ALL_FRIEND_POINT& packet) {
    if (packet.result != kSuccess) return;
    // Each gift gets its own tip: three gains show three tips, not one sum.
    for (const FriendPointGain& gain : packet.gains) showCoins(gain.param);
}

void onSCGetHeroInfo(const SC_GET_HERO_INFO& packet) {
    // Without a hero there is nothing to show, and front() on an empty list would be undefined. Of
    // several heroes, the first is taken.
    if (packet.heroes.empty()) return;
    const auto hero = make<HeroOtherVo>();
    hero->parseServerData(packet.heroes.front());
    HeroController::get().showHeroInfo({.heroVo = hero,
                                        .id = packet.playerId,
                                        .guild_skill_lv = packet.guildSkillLv,
                                        .holy_lv = packet.holyLv,
                                        .holy_step = packet.holyStep,
                                        .attr_list = AttrMap(packet.attrs),
                                        .swornSkillLV = packet.swornSkillLv,
                                        .dishaLv = packet.dishaLv,
                                        .source = HeroDefine::Hero_Info_Source_Type{packet.source}});
}

void onSCGetBeautyInfo(const SC_GET_BEAUTY_INFO& packet) {
    // The view object is put together from three parts of the packet: the slim level, its
    // attributes, and the growth levels.
    BeautyController::get().openLookOtherView(make<BeautyVo>(
        ServerBeautySlim{.id = packet.beautyId, .slimLv = packet.slimLv}, packet.slimAttrs,
        ServerBeautyGrowth{.awardLv = packet.awardLv, .skillLv = packet.skillLv, .patronizeLv = packet.patronizeLv}));
}

}  // namespace

void FriendController::addAllGlobalEventHandler() {
    // The event only asks the server for proposals; the screen itself is opened by
    // openAddFriendView.
    addGlobalEventHandler(Event::OPEN_ADD_FRIEND_VIEW, &FriendController::reqRecommendFriend);
    addGlobalEventHandler(Event::Open_Friend_Tab, &FriendController::reqGetOneList);
}

void FriendController::registerSocketHandler() {
    handle<SC_FRIEND_LIST>([this](const SC_FRIEND_LIST& packet) { getModel().parseFriendServerData(packet); });
    handle<SC_FRIEND_UPDATE>([this](const SC_FRIEND_UPDATE& packet) { getModel().updateData(packet); });
    handle<SC_GET_ONE_LIST>(
        [this](const SC_GET_ONE_LIST& packet) { getModel().refreshData(packet.list, packet.friends); });
    handle<SC_GET_FRIEND_POINT>([this](const SC_GET_FRIEND_POINT& packet) {
        // The gift is marked as taken only once the server has confirmed it; on any other result
        // the model stays as it was.
        if (packet.result == kSuccess) getModel().setGetState(packet.playerId);
    });
    handle<SC_GET_ALL_POINT>([this](const SC_GET_ALL_POINT& packet) {
        if (packet.result == kSuccess) getModel().clearGift();
    });
    handle<SC_UPDATE_GIVE_TIMES>(
        [this](const SC_UPDATE_GIVE_TIMES& packet) { getModel().updateGiveTime(packet.giveTimes); });
    // A member, unlike the handlers below, because it needs _chatCards.
    handle(&FriendController::onSCGetPlayerInfo);
    handleWith(onSCRecommendFriend, onSCFindFriendByName, onSCFriendPoint, onSCAllFriendPoint, onSCGetHeroInfo,
               onSCGetBeautyInfo);
}

void FriendController::disconnect() {
    // Requests still open on the old connection are forgotten, so that their origins cannot attach
    // to a card opened later.
    _chatCards.clear();
}

void FriendController::backLogin() {
    Controller::backLogin();
    _chatCards.clear();
}

void FriendController::openFriendView(FriendListType tab) {
    Game().UI.openUI(UI::FriendView, {.tabIndex = tab});
}

void FriendController::openAddFriendView() {
    Game().UI.openUI(UI::FriendAddView);
}

void FriendController::openAccusationView(const AccusationArgs& args) {
    Game().UI.openUI(UI::AccusationView, args);
}

void FriendController::openCompareResultView(const BattleResult& result) {
    Game().UI.openUI(UI::BattleCompareResultView, result);
}

void FriendController::reqPlayerInfo(const PlayerId& playerId, Player_Source source, CardFunType funType,
                                     const ChatCardOrigin& chat) {
    // The player's own card is refused with a tip, and nothing is sent or remembered.
    if (playerId == KingData::get().getPlayerId()) return TipsController::get().showTips(kOwnCard);
    // Stored under the player's id, which the answer brings back. A second request for the same
    // player before the answer replaces the first origin.
    _chatCards[playerId] = chat;
    sendMsg(CS_GET_PLAYER_INFO{playerId, source, funType});
}

void FriendController::onSCGetPlayerInfo(const SC_GET_PLAYER_INFO& packet) {
    openSamplePlayerInfoView(packet);
}

void FriendController::openSamplePlayerInfoView(const SC_GET_PLAYER_INFO& player) {
    // Taken out before the source is looked at, so the entry goes even when the chosen card has no
    // use for it. If there is none, the node is empty and the general card gets a default origin.
    const auto chat = _chatCards.extract(player.id);
    switch (player.source) {
        case Player_Source::Ladder: Game().UI.openUI(UI::LadderPlayerInfoView, player); return;
        case Player_Source::DorAduze: return DorAduzeController::get().openDorAduzePlayerInfoView(player);
        case Player_Source::NationalWar: return NationalWarController::get().openNationalWarPlayerInfoView(player);
        // General, None and Knockout have no card of their own and end here.
        default: Game().UI.openUI(UI::SamplePlayerInfoView, {player, chat ? chat.mapped() : ChatCardOrigin()});
    }
}

void FriendController::reqGetHeroInfo(const PlayerId& playerId, const HeroId& heroId, Player_Source source,
                                      HeroFunType funType) {
    sendMsg(CS_GET_HERO_INFO{playerId, heroId, source, funType});
}

void FriendController::reqGetBeautyInfo(const PlayerId& playerId, int beautyId, Player_Source source,
                                        CardFunType funType) {
    sendMsg(CS_GET_BEAUTY_INFO{playerId, beautyId, source, funType});
}

void FriendController::reqAddFriend(const PlayerId& playerId) {
    // The level is tested before the blacklist, and the first obstacle is the one shown. With a
    // limit of 20, level 19 gets the tip and level 20 goes on.
    const int level = ConfigManager::getSystemParam(kAddFriendLevel);
    if (KingData::get().getLevel() < level) return TipsController::get().showTips(kNeedsLevel, level);
    if (getModel().isMyBlack(playerId)) return TipsController::get().showTips(kOnBlackList);
    sendMsg(CS_ADD_FRIEND{playerId});
}

void FriendController::reqAddFriendReply(const PlayerId& playerId, FriendAnswer answer) {
    sendMsg(CS_ADD_FRIEND_REPLY{playerId, answer});
}

void FriendController::reqOneKeyAgreeAddFriend() {
    sendMsg(CS_ONE_KEY_AGREE_ADD_FRIEND{});
}

void FriendController::reqOneKeyRefuseAddFriend() {
    sendMsg(CS_ONE_KEY_REFUSE_ADD_FRIEND{});
}

void FriendController::reqDelFriend(const PlayerId& playerId) {
    // The request is sent from the confirmation's callback. The id is captured by value, because
    // the caller's reference may be gone by then.
    TipsController::get().openCustomTipsMessageView(lang(kAskToDelete),
                                                    detached([playerId] { sendMsg(CS_DELETE_FRIEND{playerId}); }));
}

void FriendController::reqAddBlack(const PlayerId& playerId) {
    // Only asks; isMyBlack changes once the server's update has reached the model.
    sendMsg(CS_ADD_BLACK{playerId});
}

void FriendController::reqDeleteBlack(const PlayerId& playerId) {
    sendMsg(CS_DELETE_BLACK{playerId});
}

void FriendController::reqRecommendFriend() {
    sendMsg(CS_RECOMMEND_FRIEND{});
}

void FriendController::reqSearchFriend(const std::string& name) {
    sendMsg(CS_FIND_FRIEND_BY_NAME{name});
}

void FriendController::reqSendFriendPoint(const PlayerId& playerId) {
    // The gift is marked before the request leaves, so the views show it at once. The answer's
    // handler, onSCFriendPoint, only shows the coins.
    getModel().setGiveState(playerId);
    sendMsg(CS_GIVE_FRIEND_POINT{playerId});
}

void FriendController::reqAllPoint() {
    sendMsg(CS_ALL_FRIEND_POINT{});
}

void FriendController::getFriendPoint(const PlayerId& playerId) {
    // Takes the points of one gift, whereas reqSendFriendPoint gives some. The gift stays in the
    // list, marked by setGetState.
    sendMsg(CS_GET_FRIEND_POINT{playerId});
}

void FriendController::reqGetAllPoint() {
    // On success clearGift empties the whole gift list, instead of marking each gift.
    sendMsg(CS_GET_ALL_POINT{});
}

void FriendController::reqGetOneList(FriendListType list) {
    // The answer replaces the list through refreshData, rather than merging into it.
    sendMsg(CS_GET_ONE_LIST{list});
}
