/*
 * Passes the small games' packets on as events and sends some of their requests. It keeps no state
 * of its own, so the pages have to listen for what they show.
 */
#include "package/activity/games/ActivityGamesController.h"

#include "core/GameMode.h"
#include "core/ui/OpeningRequests.h"
#include "package/activity/games/ActivityGamesEvents.h"
#include "package/activity/games/ActivityGamesScreens.h"
#include "package/tips/TipsController.h"

void ActivityGamesController::registerSocketHandler() {
    relay(Event::SMALL_GAME_INIT_DATA);
    // This answer needs no reaction, so it is accepted and dropped.
    ignore<SC_SMALL_GAME_CHALLENGE>();
    relay(Event::SMALL_GAME_POINT_CHANGE);
    // The result opens its own view with the packet, so no page has to be listening.
    handle<SC_SMALL_GAME_END_AWARD>([](const auto& packet) { Game().UI.openUI(UI::SmallGameResultView, packet); });
    relay(Event::EventTeamTreasure);
    relay(Event::EventTeamTreasureTreasure);
    relay(Event::EventFullMoneyInfo);
    relay(Event::EventFullMoneyTaskInfo);
}

void ActivityGamesController::reqSmallGameEnd(int activityId, bool isAll) {
    sendReport(CS_SMALL_GAME_CHALLENGE_END{activityId, isAll});
}

void ActivityGamesController::onYunyingTeamTreasureTake(DrawKind kind) {
    constexpr TextId kPageClosed{12217};
    // The draw itself is left to the page, so with the page closed the event would achieve nothing
    // and the player gets a tip.
    if (!Game().UI.getIsOpenUI(UI::ActivityRaiders)) return TipsController::get().showTips(kPageClosed);
    fireGlobalEvent(kind == DrawKind::One ? Event::EventTeamTreasureTreasureOnce
                                          : Event::EventTeamTreasureTreasureTenth);
}
