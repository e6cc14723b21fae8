/*
 * Connects the funds' packets, requests and screens. The monthly fund goes through the model,
 * while the growth fund's packet is relayed as an event without being stored here.
 */
#include "package/activity/fund/ActivityFundController.h"

#include "core/GameMode.h"
#include "package/activity/fund/ActivityFundEvents.h"
#include "package/activity/fund/ActivityFundScreens.h"
#include "package/activity/fund/model/ActivityFundModel.h"

void ActivityFundController::registerSocketHandler() {
    handle<SC_MONTH_FUND>([this](const SC_MONTH_FUND& packet) {
        // The model comes first, because the event carries no data and its listeners read the
        // model at once.
        getModel().updateFundInfo(packet);
        fireGlobalEvent(Event::UpdateFundInfo);
    });
    relay(Event::UpdateGrowthFundInfo);
}

void ActivityFundController::openFundView() {
    Game().UI.openUI(UI::ActivityFundView);
}

void ActivityFundController::openFundAwardPreview(const std::vector<MonthFundDay>& days) {
    Game().UI.openUI(UI::ActivityFundAwardPreview, days);
}

void ActivityFundController::reqGetFundAwrad(int fundId, int day) {
    sendMsg(CS_MONTH_FUND_AWARD{fundId, day});
}
