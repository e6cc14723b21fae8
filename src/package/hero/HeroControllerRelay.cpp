/*
 * Binds answers that arrive through the hero module but mostly concern other topics, and sends the
 * matching requests. Fashion, land strength and recruit answers go straight to methods of their
 * own controllers. The rest are handled here by updating the roster, showing a tip or calling
 * SeerPlaceController. An exchange of heroes spans two requests, and SeerPlaceController keeps its
 * state in between.
 */
#include "package/fashion/FashionController.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroRelayProtocol.h"
#include "package/hero/HeroTables.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/recruit/RecruitController.h"
#include "package/seerplace/SeerPlaceController.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kSecondImageUnlocked{618006};
constexpr TextId kChanged{352};

void onSCHeroFashionDirect(const SC_HERO_FASHION_DIRECT& packet) {
    roster().getSkinPrices().parseHeroFashionDirect(packet.prices);
}

// Unlocked second images and those in use arrive as two separate lists of hero tids.
void onSCGetActiveTwoImageHero(const SC_GET_ACTIVE_TWO_IMAGE_HERO& packet) {
    roster().getFigures().parseActiveTwoImageHero(packet.unlockedTids, packet.usingTids);
}

// The tip needs the hero's name, so a tid without a config row shows nothing even on success. The
// roster's figures are not touched here; they are filled by onSCGetActiveTwoImageHero.
void onSCActiveTwoImageHero(const SC_ACTIVE_TWO_IMAGE_HERO& packet) {
    const auto hero = ConfigManager::getHeroConfig(packet.hero_tid);
    if (packet.result == kSuccess && hero) TipsController::get().showTips(kSecondImageUnlocked, hero->name);
}

void onSCUseTwoImageHero(const SC_USE_TWO_IMAGE_HERO& packet) {
    if (packet.result == kSuccess) TipsController::get().showTips(kChanged);
}

// There is no result to test: the offered tid is passed on as it came, to be joined with the hero
// id that reqExchangeHero stored.
void onSCHeroChange(const SC_HERO_CHANGE& packet) {
    SeerPlaceController::get().updateHeroChangeResult(packet.offeredTid);
}

// After a failure the stored exchange is kept; only success clears it.
void onSCHeroChangeHandly(const SC_HERO_CHANGE_HANDLY& packet) {
    if (packet.result == kSuccess) SeerPlaceController::get().clearChangeInfo();
}

}  // namespace

// An answer that another controller takes is listed in the passOn call for that controller, one
// handled in this file in handleWith.
void HeroController::registerRelayHandlers() {
    passOn(&FashionController::onSCSendHeroFashion, &FashionController::onSCUpdateHeroFashion,
           &FashionController::onSCGetHeroFashion, &FashionController::onSCChangeHeroFashion,
           &FashionController::onSCSendHeroSkillFashion, &FashionController::onSCUpdateHeroSkillFashion,
           &FashionController::onSCGetHeroSkillFashion, &FashionController::onSCChangeHeroSkillfashion);
    passOn(&LandStrengthController::onSCDishaInfo, &LandStrengthController::onSCDishaUpLvBack,
           &LandStrengthController::onSCResetDishaBackPreview);
    passOn(&RecruitController::onSCRecruitInfo, &RecruitController::onSCRecruitHero);
    handleWith(onSCHeroFashionDirect, onSCGetActiveTwoImageHero, onSCActiveTwoImageHero, onSCUseTwoImageHero,
               onSCHeroChange, onSCHeroChangeHandly);
    ignore<SC_SEER_SUMMON>();
}

void HeroController::reqActiveTwoImageHero(int tid) {
    sendMsg(CS_ACTIVE_TWO_IMAGE_HERO{tid});
}

void HeroController::reqUseTwoImageHero(int tid, HeroFigureChoice image) {
    sendMsg(CS_USE_TWO_IMAGE_HERO{tid, image});
}

void HeroController::reqChangeHeroFashion(int tid, int fashionId) {
    sendMsg(CS_CHANGE_HERO_FASHION{tid, fashionId});
}

void HeroController::reqSkinUpgrade(int tid, int fashionId) {
    sendMsg(CS_UP_HERO_FASHION{tid, fashionId});
}

void HeroController::reqSellHeroFashion(int tid, int fashionId) {
    sendMsg(CS_SELL_HERO_FASHION{tid, fashionId});
}

void HeroController::reqShareFashion(int fashionId, ChatDefine::channelID channel) {
    sendMsg(CS_SHARE_FASHION{fashionId, channel});
}

void HeroController::reqLvlup(CAMP camp) {
    sendMsg(CS_DISHA_UP_LV{camp});
}

// The packet names are easy to mix up: CS_RESET_DISHA_BACK asks for the preview, and
// CS_RESET_DISHA in reqRestart does the reset.
void HeroController::reqRestartPreview(CAMP camp) {
    sendMsg(CS_RESET_DISHA_BACK{camp});
}

void HeroController::reqRestart(CAMP camp) {
    sendMsg(CS_RESET_DISHA{camp});
}

void HeroController::reqRecruit(int pool, int kind) {
    sendMsg(CS_RECRUIT_HERO{pool, kind});
}

// Its answer is registered as ignored, so nothing in this file reacts to the result.
void HeroController::reqSeerSummon(int kind) {
    sendMsg(CS_SEER_SUMMON{kind});
}

void HeroController::reqExchangeHero(const HeroId& heroId) {
    // Must come before the sending: the handler of the answer passes on only the offered tid, so
    // the source hero has to be known already.
    SeerPlaceController::get().updateChangeHeroSoruceId(heroId);
    sendMsg(CS_HERO_CHANGE{heroId});
}

// Second step of the exchange, with the player's choice, the source hero and the offered tid. A
// successful answer clears what the first step stored.
void HeroController::reqHeroChangeHandly(HeroExchangeChoice choice, const HeroId& heroId, int offeredTid) {
    sendMsg(CS_HERO_CHANGE_HANDLY{choice, heroId, offeredTid});
}
