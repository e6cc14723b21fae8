/*
 * Links the leaderboard screens, the server and the model. A board's opener shows its screen first
 * and then sends a request, so the screen has to cope with a list that is not there yet. Answers
 * come in through the handlers of `registerSocketHandler`, which hand them to the model for
 * parsing; the first players who reached a goal go out as an event instead. Events from other
 * screens lead to the same openers.
 */
#include "package/rank/RankController.h"

#include "core/GameMode.h"
#include "core/ui/OpeningRequests.h"
#include "package/rank/RankEvents.h"
#include "package/rank/RankScreens.h"
#include "package/rank/model/RankModel.h"

void RankController::addAllGlobalEventHandler() {
    // Wrapped in a lambda because a pointer to the method would lose the default value of its
    // scope.
    addGlobalEventHandler(Event::RANK_OPEN_DRAMA_VIEW, [this] { onOpenDramaView(); });
    addGlobalEventHandler(Event::RANK_OPEN_ADVENTURE_VIEW, &RankController::onOpenAdventureView);
}

void RankController::registerSocketHandler() {
    handle<SC_RANK_INFO>([this](const SC_RANK_INFO& packet) { getModel().parseRankInfo(packet); });
    handle<SC_RANK_INFO_UPDATE>([this](const SC_RANK_INFO_UPDATE& packet) { getModel().parseRankInfoUpdate(packet); });
    handle<SC_RANK_MY_INFO>([this](const SC_RANK_MY_INFO& packet) { getModel().parseRankMyInfo(packet); });
    handle<SC_RANK_FIRST_INFO>([this](const SC_RANK_FIRST_INFO& packet) { getModel().parseRankFirstInfo(packet); });
    handle<SC_RANK_TASK_AWARD_INFO>(
        [this](const SC_RANK_TASK_AWARD_INFO& packet) { getModel().parseRankTaskAwardInfo(packet); });
    // Passed straight on to listeners and not stored, so a screen must be listening before it
    // calls `reqRankTaskAward`.
    relay(Event::RANK_TASK_AWARD);
}

void RankController::disconnect() {
    // Drops the data of the ended connection, so boards must be requested again afterwards.
    getModel().resetData();
}

void RankController::openRankView(RankScope scope) {
    // Sends no request, unlike the openers of single boards below.
    Game().UI.openUI(UI::RankView, {.data = {scope}});
}

void RankController::onOpenDramaView(RankScope scope) {
    Game().UI.openUI(UI::RankDramaView, {scope});
    // `inScope` combines the board's base type with the scope, so one screen serves both the
    // server's own and the cross-server list.
    reqRankInfo(RankDefine::inScope(RankType::Drama, scope), RankSubtype::All);
}

void RankController::openRankTrialTowerView(RankScope scope) {
    Game().UI.openUI(UI::RankTrialTowerView, {scope});
    reqRankInfo(RankDefine::inScope(RankType::TrialTower, scope), RankSubtype::All);
}

void RankController::openRankGuildView(RankScope scope) {
    Game().UI.openUI(UI::RankGuildView, {scope});
    reqRankInfo(RankDefine::inScope(RankType::Guild, scope), RankSubtype::All);
}

void RankController::openRankFightView(RankScope scope) {
    Game().UI.openUI(UI::RankFightView, {scope});
    reqRankInfo(RankDefine::inScope(RankType::Fight, scope), RankSubtype::All);
}

void RankController::openRankArenaView() {
    // This board takes no scope: the screen gets no data and the request names the plain type.
    Game().UI.openUI(UI::RankArenaView);
    reqRankInfo(RankType::Arena, RankSubtype::All);
}

void RankController::openRankHightTowerView() {
    Game().UI.openUI(UI::RankHightTowerView);
    reqRankInfo(RankType::HIGH_TOWER, RankSubtype::All);
}

void RankController::onOpenAdventureView() {
    Game().UI.openUI(UI::RankAdventureView);
    reqRankInfo(RankType::Adventure, RankSubtype::All);
}

void RankController::openRankActivityView(RankType type) {
    Game().UI.openUI(UI::RankActivityView);
    // The type goes into the request only; the screen is opened without it.
    reqRankInfo(type, RankSubtype::All);
}

void RankController::openRankActivityTwoView(RankType type) {
    Game().UI.openUI(UI::RankActivityTwoView);
    reqRankInfo(type, RankSubtype::All);
}

void RankController::openRankViewByType(RankType type, RankScope scope) {
    switch (type) {
        case RankType::Drama:
        // Both types of a pair lead to one opener, and `scope` alone picks the list: `CrossDrama`
        // with the default scope asks for the server's own.
        case RankType::CrossDrama: return onOpenDramaView(scope);
        case RankType::TrialTower:
        case RankType::CrossTrialTower: return openRankTrialTowerView(scope);
        case RankType::Guild:
        case RankType::CrossGuild: return openRankGuildView(scope);
        case RankType::Fight:
        case RankType::CrossFight: return openRankFightView(scope);
        case RankType::Arena: return openRankArenaView();
        case RankType::HIGH_TOWER: return openRankHightTowerView();
        // `Adventure` ends here too; it has its own opener, `onOpenAdventureView`.
        default: return;
    }
}

void RankController::openAwardView(RankType type) {
    // Only the screen is opened here; nothing is requested.
    Game().UI.openUI(UI::RankAwardView, type);
}

void RankController::openTopFiveView(int taskId) {
    Game().UI.openUI(UI::RankTopFiveView, taskId);
}

void RankController::reqRankInfo(RankType type, RankSubtype subtype) {
    sendQuery(CS_RANK_INFO{type, subtype});
}

void RankController::reqMyRankInfo(RankType type) {
    sendQuery(CS_RANK_MY_INFO{type});
}

void RankController::reqRankFirstInfo(std::vector<RankType> types) {
    // The list is taken by value and moved into the packet, which spares a second copy.
    sendMsg(CS_RANK_FIRST_INFO{std::move(types)});
}

void RankController::reqRankTaskAward(int taskId) {
    sendMsg(CS_RANK_TASK_AWARD{taskId});
}

void RankController::reqRankTaskAwardGet(int taskId) {
    sendMsg(CS_RANK_TASK_AWARD_GET{taskId});
}
