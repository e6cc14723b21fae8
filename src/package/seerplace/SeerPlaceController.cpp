#include "package/seerplace/SeerPlaceController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "package/seerplace/SeerPlaceEvents.h"
#include "package/seerplace/SeerPlaceProtocol.h"
#include "package/seerplace/SeerPlaceScreens.h"
#include "package/seerplace/model/SeerPlaceModel.h"

void SeerPlaceController::registerSocketHandler() {
    handle(&SeerPlaceController::onSCHeroChange);
    handle(&SeerPlaceController::onSCHeroChangeHandly);
    // What was summoned comes as an award.
    ignore<SC_SEER_SUMMON>();
}

void SeerPlaceController::disconnect() {
    getModel().resetData();
    fireGlobalEvent(Event::CLEAR_HERO_CHANGE_INFO);
}

void SeerPlaceController::openSeerPlaceViewHandler(SeerPlaceTab tab) {
    Game().UI.openUI(UI::SeerPlaceView, {tab});
}

void SeerPlaceController::openSeerRewardPreview(int cardType) {
    Game().UI.openUI(UI::SeerRewardPreview, {cardType});
}

void SeerPlaceController::reqSeerSummon(int cardType) {
    sendMsg(CS_SEER_SUMMON{cardType});
}

void SeerPlaceController::reqExchangeHero(const HeroId& heroId) {
    getModel().setChangeHeroSourceId(heroId);
    sendMsg(CS_HERO_CHANGE{heroId});
}

void SeerPlaceController::onSCHeroChange(const SC_HERO_CHANGE& packet) {
    logInfo("onSCHeroChange->{}", packet.offeredTid);
    getModel().setHeroChangeResultTid(packet.offeredTid);
    fireGlobalEvent(Event::SEER_CHANGE_HERO);
}

void SeerPlaceController::reqHeroChangeHandly(HeroExchangeChoice choice, const HeroId& heroId, int offeredTid) {
    sendMsg(CS_HERO_CHANGE_HANDLY{choice, heroId, offeredTid});
}

void SeerPlaceController::onSCHeroChangeHandly(const SC_HERO_CHANGE_HANDLY& packet) {
    if (packet.result != kSuccess) return;
    getModel().resetData();
    fireGlobalEvent(Event::SEER_CHANGE_HERO);
}
