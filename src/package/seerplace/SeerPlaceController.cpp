#include "package/seerplace/SeerPlaceController.h"

#include "core/NotBuilt.h"
#include "package/seerplace/SeerPlaceProtocol.h"

void SeerPlaceController::registerSocketHandler() {
    handle<SC_HERO_CHANGE>([this](const SC_HERO_CHANGE& packet) { updateHeroChangeResult(packet.offeredTid); });
    handle<SC_HERO_CHANGE_HANDLY>([this](const SC_HERO_CHANGE_HANDLY& packet) {
        if (packet.result == 1) clearChangeInfo();
    });
    ignore<SC_SEER_SUMMON>();
}

void SeerPlaceController::openSeerPlaceViewHandler(SeerPlaceTab) {
    notBuiltOpener("seerplace");
}

void SeerPlaceController::reqSeerSummon(int kind) {
    sendMsg(CS_SEER_SUMMON{kind});
}

void SeerPlaceController::reqExchangeHero(const HeroId& heroId) {
    updateChangeHeroSoruceId(heroId);
    sendMsg(CS_HERO_CHANGE{heroId});
}

void SeerPlaceController::reqHeroChangeHandly(HeroExchangeChoice choice, const HeroId& heroId, int offeredTid) {
    sendMsg(CS_HERO_CHANGE_HANDLY{choice, heroId, offeredTid});
}

void SeerPlaceController::updateChangeHeroSoruceId(const HeroId&) {
    notBuilt("seerplace");
}

void SeerPlaceController::updateHeroChangeResult(int) {
    notBuilt("seerplace");
}

void SeerPlaceController::clearChangeInfo() {
    notBuilt("seerplace");
}
