/*
 * Opens and closes the profile screens for other features by handing the screen's key, and its
 * argument where it has one, to the UI manager. No state is kept here. The global event
 * OPEN_OTHER_INFO also leads here, and it opens a screen only for the player's own id.
 */
#include "package/kingInfo/KingInfoController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "package/global/KingData.h"
#include "package/kingInfo/KingInfoEvents.h"
#include "package/kingInfo/KingInfoScreens.h"

void KingInfoController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::OPEN_OTHER_INFO, &KingInfoController::onOpenOtherInfo);
}

void KingInfoController::onOpenOtherInfo(const PlayerId& id) {
    // The event carries an id alone, while OtherKingInfoView needs a whole KingProfile. For
    // another player nothing opens and the log gets a warning; a caller that holds the profile
    // uses openKingDetailView.
    if (id == KingData::get().getPlayerId()) return openUI();
    logWarn("the profile of player {} opens only from the player card", id);
}

void KingInfoController::openUI() {
    Game().UI.openUI(UI::KingInfoView);
}

void KingInfoController::closeUI() {
    Game().UI.closeUI(UI::KingInfoView);
}

void KingInfoController::openKingDetailView(const KingProfile& player) {
    Game().UI.openUI(UI::OtherKingInfoView, player);
}

void KingInfoController::openKingChangeDisplayHeroView() {
    Game().UI.openUI(UI::KingChangDisplayHeroView);
}

void KingInfoController::openKingRenameView() {
    Game().UI.openUI(UI::KingRenameView);
}

void KingInfoController::closeKingRenameView() {
    Game().UI.closeUI(UI::KingRenameView);
}

void KingInfoController::openKingSetNameView() {
    Game().UI.openUI(UI::KingSetNameView);
}

void KingInfoController::openKingLevupRewardView(const KingLevelUp& levelUp) {
    Game().UI.openUI(UI::KingLevupRewardView, levelUp);
}

void KingInfoController::openExchangeCoinView() {
    Game().UI.openUI(UI::ExchangeCoinView);
}

void KingInfoController::openBindPhoneView() {
    Game().UI.openUI(UI::BindPhoneView);
}
