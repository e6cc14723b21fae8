/*
 * Takes the battle's packets from the server, and opens and closes its screens. Some packets are
 * written into the battle data, followed by an event or a refresh of the red dot; others go on as
 * events and are not kept here. The battle data may be null, so the handlers that write to it
 * directly check first. Two times in the device's store, kept per player, decide when the daily
 * prompt and the strategy come up.
 */
#include "package/beautybattle/BeautyBattleController.h"

#include "core/GameMode.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"
#include "platform/device/KeyValueStore.h"

namespace {

/// All but the strategy.
constexpr UIName kClosedWithTheFeature[] = {UI::ActivityBeautyBattleFormationView,  UI::ActivityBeautyBattleMatchView,
                                            UI::ActivityBeautyBattleAwardView,      UI::ActivityBeautyBattleShopView,
                                            UI::ActivityBeautyBattleLSHYView,       UI::ActivityBeautyBattleView,
                                            UI::ActivityBeautyBattleRankLSHYView,   UI::ActivityBeautyBattleRankView,
                                            UI::ActivityBeautyBattleVoteLSHYView,   UI::ActivityBeautyBattleVoteView,
                                            UI::ActivityBeautyBattlePveLSHYView,    UI::ActivityBeautyBattlePveView,
                                            UI::ActivityBeautyBattlePvpLSHYView,    UI::ActivityBeautyBattlePvpView,
                                            UI::ActivityBeautyBattleGreetLSHYView,  UI::ActivityBeautyBattleGreetView,
                                            UI::ActivityBeautyBattlePromptLSHYView, UI::ActivityBeautyBattlePromptView};

/// When the player last saw the daily prompt, and the strategy; 0 for never.
std::string promptKey() {
    return fmt::format("ACTIVITY_LSHY{}", KingData::get().getPlayerId());
}
std::string strategyKey() {
    return fmt::format("ACTIVITY_STRATEGY_LSHY{}", KingData::get().getPlayerId());
}

bool isFunOpen() {
    return FuncOpenController::get().isFuncOpen(Func_ID_BeautyBattle);
}

void refreshRedDot() {
    // The event names just the feature, not whether its dot should show.
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_BeautyBattle});
}

void onSCBeautyBattleRankAward(const SC_BEAUTY_BATTLE_RANK_AWARD& packet) {
    fireGlobalEvent(Event::EventBeautyBattleRankAward, rankAwardsOf(packet.bands, packet.awards));
}

std::map<int, ContestTeam> teamsByPlace(const std::vector<ContestServerTeam>& teams,
                                        const std::vector<ContestServerHero>& heroes, const std::vector<int>& places) {
    std::map<int, ContestTeam> placed;
    // A team's place stands at the same index in `places`, and its heroes are found by the team's
    // id. With places {2, 1} the first team goes to 2 and the second to 1, so a walk through the
    // map meets the second one first.
    for (int i = 0; i < std::ssize(teams); ++i) {
        const ContestServerTeam& from = teams[i];
        // The assignment replaces what stood at that place, so of two teams with an equal place
        // the later one stays. The hero list starts empty and is filled below.
        ContestTeam& team = placed[atOr(places, i)] = {from.id, from.name, from.fight, from.lv, {}};
        for (const ContestServerHero& hero : heroes)
            if (hero.team == from.id) team.heroData.push_back({hero.tid, hero.star, hero.lv});
    }
    return placed;
}

}  // namespace

void BeautyBattleController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_Func_Info, &BeautyBattleController::onCloseBeautyBattleHandler);
}

void BeautyBattleController::onCloseBeautyBattleHandler(const FuncInfoUpdate& update) {
    // The update covers many features. It matters here if the battle is among them and is now
    // closed; when it opens, there is nothing to close.
    if (!contains(update.updateList, int{Func_ID_BeautyBattle}) || isFunOpen()) return;
    for (const UIName screen : kClosedWithTheFeature)
        if (Game().UI.getIsOpenUI(screen)) Game().UI.closeUI(screen);
}

void BeautyBattleController::registerSocketHandler() {
    handle(&BeautyBattleController::onSCBeautyBattleInfo, &BeautyBattleController::onSCBeautyBattleUpdateTimes,
           &BeautyBattleController::onSCBeautyBattleAchievement, &BeautyBattleController::onSCBeautyBattleAreaInfo,
           &BeautyBattleController::onSCBeautyBattlePvpInfo);
    // Replaces the hidden ids and fires no event, so an open screen does not hear of the change
    // from here.
    handle<SC_BEAUTY_BATTLE_FORMATION_INFO>([this](const SC_BEAUTY_BATTLE_FORMATION_INFO& packet) {
        if (BeautyBattleData* data = getModel().getBeautyBattleData()) data->hideIds = packet.hideIds;
    });
    handleWith(onSCBeautyBattleRankAward);
    relay(Event::EventBeautyBattleAreaVote);
    relay(Event::EventBeautyBattleAreaPve);
    relay(Event::EventBeautyBattleAreaPvp);
}

void BeautyBattleController::onSCBeautyBattleInfo(const SC_BEAUTY_BATTLE_INFO& packet) {
    // The model comes first, so that whoever answers the red dot's event reads the new state.
    getModel().parseBeautyBattleInfoMsg(packet);
    refreshRedDot();
}

void BeautyBattleController::onSCBeautyBattleUpdateTimes(const SC_BEAUTY_BATTLE_UPDATE_TIMES& packet) {
    BeautyBattleData* data = getModel().getBeautyBattleData();
    if (!data) return;
    // These four are copied one by one, which leaves the rest of `info` as it was, `first` among
    // it. The events follow once they are in place.
    data->info.remaindTimes = packet.remaindTimes;
    data->info.remaindBuy = packet.remaindBuy;
    data->info.voteIds = packet.voteIds;
    data->info.voteTimes = packet.voteTimes;
    fireGlobalEvent(Event::EventBeautyBattleDataUpdate);
    refreshRedDot();
}

void BeautyBattleController::onSCBeautyBattleAchievement(const SC_BEAUTY_BATTLE_ACHIEVEMENT& packet) {
    getModel().parseBeautyBattleAchievement(packet);
    refreshRedDot();
}

void BeautyBattleController::onSCBeautyBattleAreaInfo(const SC_BEAUTY_BATTLE_AREA_INFO& packet) {
    // Goes out before the check, so the screens get the area even without battle data. At this
    // point `playerTeam` in the data is still the old one, and a listener has to take it from the
    // packet.
    fireGlobalEvent(Event::EventBeautyBattleViewInfo, packet);
    BeautyBattleData* data = getModel().getBeautyBattleData();
    if (!data) return;
    // Reads the old value and sets 1 in one step. A value other than 1 brings the greeting; the
    // next area packet finds 1 and skips it.
    if (std::exchange(data->info.first, 1) != 1) {
        // Back to 0, which stands for never seen, so that showStrategyWhenDue() shows the strategy
        // again.
        KeyValueStore::get().setIntegerForKey(strategyKey(), 0);
        openBeautyBattleGreetView(packet.playerTeam);
    }
    data->playerTeam = packet.playerTeam;
}

void BeautyBattleController::onSCBeautyBattlePvpInfo(const SC_BEAUTY_BATTLE_PVP_INFO& packet) {
    // Own and opposing teams are placed in the same way, each with its own heroes and order. The
    // battle time is stored after the event, so listeners should use the one they are given.
    fireGlobalEvent(Event::EventBeautyBattleMatchInfo,
                    {packet.battleTime, teamsByPlace(packet.myTeams, packet.myHeroes, packet.myOrders),
                     teamsByPlace(packet.targetTeams, packet.targetHeroes, packet.targetOrders)});
    if (BeautyBattleData* data = getModel().getBeautyBattleData()) data->battleTime = packet.battleTime;
}

// More than a question: while the battle is running, the first call of a day also opens the
// prompt. The result does not depend on that, and is true for an open feature with battle data
// even when no battle runs.
bool BeautyBattleController::getBeautyBattleIsShow() {
    if (!isFunOpen() || !getModel().getBeautyBattleData()) return false;
    KeyValueStore& store = KeyValueStore::get();
    const Timestamp shown = store.getIntegerForKey(promptKey());
    // The calendar date counts, not the hours between: a prompt shown at 23:50 comes again at
    // 00:10.
    if (getModel().isRunning() && (shown == 0 || !TimeUtil::isSameDate(shown, serverTime()))) {
        openBeautyBattlePromptView();
        // Without this note the prompt would open again at the next call.
        store.setIntegerForKey(promptKey(), serverTime());
    }
    return true;
}

void BeautyBattleController::openBeautyBattleView() {
    // The check for a closed feature stands at this entrance; the openers below do not repeat it.
    if (!isFunOpen()) return TipsController::get().showTips(CommonText::kActivityNotRunning);
    Game().UI.openUI(UI::ActivityBeautyBattleLSHYView);
}

void BeautyBattleController::openBeautyBattleGreetView(int playerTeam) {
    Game().UI.openUI(UI::ActivityBeautyBattleGreetLSHYView, playerTeam);
}

void BeautyBattleController::openBeautyBattlePromptView() {
    Game().UI.openUI(UI::ActivityBeautyBattlePromptLSHYView);
}

void BeautyBattleController::openBeautyBattleStrategyView() {
    Game().UI.openUI(UI::ActivityBeautyBattleStrategyLSHYView);
}

void BeautyBattleController::showStrategyWhenDue() {
    KeyValueStore& store = KeyValueStore::get();
    // Another time than 0 means that this player has seen the strategy. It then stays away until
    // the first area packet sets the time back.
    if (store.getIntegerForKey(strategyKey()) != 0) return;
    openBeautyBattleStrategyView();
    store.setIntegerForKey(strategyKey(), serverTime());
}

void BeautyBattleController::openBeautyBattleRankView() {
    Game().UI.openUI(UI::ActivityBeautyBattleRankLSHYView);
}

void BeautyBattleController::openBeautyBattleAwardView() {
    Game().UI.openUI(UI::ActivityBeautyBattleAwardView);
}

void BeautyBattleController::openBeautyBattleShopView() {
    Game().UI.openUI(UI::ActivityBeautyBattleShopView);
}

void BeautyBattleController::openBeautyBattleMatchView() {
    Game().UI.openUI(UI::ActivityBeautyBattleMatchView);
}

void BeautyBattleController::openBeautyBattleVoteView(int areaId) {
    // The area's id goes to the screen as its argument, as it does for the two kinds of fight
    // below.
    Game().UI.openUI(UI::ActivityBeautyBattleVoteLSHYView, areaId);
}

void BeautyBattleController::openBeautyBattlePveView(int areaId) {
    Game().UI.openUI(UI::ActivityBeautyBattlePveLSHYView, areaId);
}

void BeautyBattleController::openBeautyBattlePvpView(int areaId) {
    Game().UI.openUI(UI::ActivityBeautyBattlePvpLSHYView, areaId);
}
