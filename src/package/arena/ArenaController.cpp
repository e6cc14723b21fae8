/*
 * Connects the score arena's packets, requests and screens. Incoming packets go to ArenaModel,
 * which stores them and fires the events that views listen to; the refresh answer alone becomes an
 * event right here. The open methods prepare the model or tell the server before they show a
 * screen, and the req methods send a packet, with likes checked against the model first.
 */
#include "package/arena/ArenaController.h"

#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "package/activity/herorise/ActivityHeroRiseScreens.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/ArenaScreens.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleController.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kReady{614401}, kInBattle{614403}, kNoLikesLeft{13018};

}  // namespace

void ArenaController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ARENA_OPEN_VIEW, &ArenaController::openView);
}

void ArenaController::registerSocketHandler() {
    handle<SC_ARENA_INFO>([this](const SC_ARENA_INFO& info) { getModel().parseArenaInfo(info); });
    handle<SC_ARENA_TIMES_UPDATE>(
        [this](const SC_ARENA_TIMES_UPDATE& times) { getModel().parseArenaTimesUpdate(times); });
    handle<SC_ARENA_CHALLENGE_LIST_UPDATE>([this](const SC_ARENA_CHALLENGE_LIST_UPDATE& packet) {
        getModel().parseArenaChallengeListUpdate(packet.challengeList);
    });
    handle<SC_ARENA_PLAYER_HERO_LIST>(
        [this](const SC_ARENA_PLAYER_HERO_LIST& lineUp) { getModel().parseArenaPlayerHeroList(lineUp); });
    handle<SC_ARENA_LIKE_INFO>([this](const SC_ARENA_LIKE_INFO& likes) { getModel().parseArenaLikeInfo(likes); });
    handle<SC_ARENA_CHALLENGE_RECORD>(
        [this](const SC_ARENA_CHALLENGE_RECORD& packet) { getModel().parseArenaChallengeRecord(packet.records); });
    handle<SC_ARENA_AWARD_STATE>(
        [this](const SC_ARENA_AWARD_STATE& packet) { getModel().parseArenaAwardState(packet.list); });
    // The packet is empty and changes no state, so it goes on as a bare event. The new opponents
    // reach the model through SC_ARENA_CHALLENGE_LIST_UPDATE.
    handle<SC_ARENA_REFRESH>([](const SC_ARENA_REFRESH&) { fireGlobalEvent(Event::ARENA_REFRESH); });
    // The answer to a like holds no data; the likes left and the players liked come in
    // SC_ARENA_LIKE_INFO.
    ignore<SC_ARENA_LIKE>();
}

std::optional<FeatureState> ArenaController::getArenaState() const {
    if (!getModel().getArenaInfoVo()) return std::nullopt;
    // A non-null battle of the PVP type means that a fight is still running, which changes the
    // notice but not whether there is a state.
    const bool isFighting = BattleController::get().getIsInBattleTime(BATTLE_TYPE::PVP) != nullptr;
    return FeatureState{.notice = isFighting ? kInBattle : kReady};
}

void ArenaController::openEnterView(ArenaDefine::EnterTabIndex tab) {
    Game().UI.openUI(UI::ArenaEnterView, {tab});
}

void ArenaController::closeEnterView() {
    Game().UI.closeUI(UI::ArenaEnterView);
}

void ArenaController::openView() {
    // An arena that is already open is only handed to InFront: the own rank isn't requested again
    // and the hero rise screen stays as it is.
    if (Game().UI.getIsOpenUI(UI::ArenaView)) return InFront::get().openOnce(UI::ArenaView);
    // When tryReBattle returns true, it has taken the player back to a fight and the arena isn't
    // opened. The two steps below run in either case.
    if (!BattleController::get().tryReBattle(BATTLE_TYPE::PVP)) Game().UI.openUI(UI::ArenaView);
    RankController::get().reqMyRankInfo(RankType::Arena);
    Game().UI.closeUI(UI::ActivityHeroRiseView);
}

void ArenaController::openChallengePlayerView(const ArenaPlayerInfoVo& opponent) {
    // The stored line-up belongs to the opponent viewed before. Clearing it first keeps the new
    // screen from showing those heroes until the answer arrives.
    getModel().forgetPlayerHeroList();
    Game().UI.openUI(UI::ArenaChallengePlayerView, opponent);
}

void ArenaController::openRecordView() {
    // The message is sent only if an unread defence exists. The records here keep their marks
    // until the server reports them as read.
    if (getModel().isShowRecordTip()) sendMsg(CS_ARENA_READ_CHALLENGE_RECORD{});
    Game().UI.openUI(UI::ArenaRecordView);
}

void ArenaController::openBuyItemView() {
    Game().UI.openUI(UI::ArenaBuyItemView);
}

void ArenaController::reqArenaPlayerHeroList(const PlayerId& playerId) {
    sendMsg(CS_ARENA_PLAYER_HERO_LIST{playerId});
}

void ArenaController::reqArenaLike(const PlayerId& playerId) {
    const std::optional<int> likesLeft = getModel().getRemainLikeTimes();
    // Before the server has told the likes, the tap is dropped silently, because it isn't known
    // whether one is left. With 0 left the player gets a notice instead.
    if (!likesLeft) return;
    if (*likesLeft <= 0) return TipsController::get().showTips(kNoLikesLeft);
    sendMsg(CS_ARENA_LIKE{playerId});
}

void ArenaController::reqArenaRefresh() {
    sendMsg(CS_ARENA_REFRESH{});
}

void ArenaController::reqArenaGetAward(int index) {
    sendMsg(CS_ARENA_GET_AWARD{index});
}

void ArenaController::reqArenaBuyItem(int tid, Amount count) {
    sendMsg(CS_ARENA_BUY_ITEM{tid, count});
}
