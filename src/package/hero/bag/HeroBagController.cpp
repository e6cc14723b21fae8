/*
 * Connects the hero bag's model with the server and the screens. Request methods just send a
 * packet and return; the model changes when an answer reaches one of the handlers above the
 * class's methods, which pass it to the handbook, the catalogue or the figures. The handlers for
 * the holies are bound here too, through registerHolyHandlers. When the roster is reset, the bag's
 * model is reset with it.
 */
#include "package/hero/bag/HeroBagController.h"

#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/view/HeroBagView.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kSecondImageUnlocked{618006};
constexpr TextId kChanged{352};

// The handlers are free functions without a `this`, so they reach the model through the
// controller's singleton.
HeroBagModel& bag() {
    return HeroBagController::get().getModel();
}

void onSCHistoryHero(const SC_HISTORY_HERO& packet) {
    bag().getHandbook().setHeroHandbook(packet.entries);
    // Fired after the handbook is filled, so that listeners read the new entries.
    fireGlobalEvent(Event::HERO_HANDBOOK_UPDATE);
}

// A refusal leaves the handbook as it was, so the award is not marked as claimed.
void onSCGetHeroCollectAward(const SC_GET_HERO_COLLECT_AWARD& packet) {
    if (packet.result == kSuccess) bag().getHandbook().setCollectAwardGeted(packet.tid);
}

void onSCGodHeroCatalogueInfo(const SC_GOD_HERO_CATALOGUE_INFO& packet) {
    bag().getCatalogue().parseGodHeroCatalogueInfo(packet.levels);
}

// The new level is taken from the packet, not counted up here, so the client cannot drift from the
// server.
void onSCUpgradeGodHeroCatalogue(const SC_UPGRADE_GOD_HERO_CATALOGUE& packet) {
    if (packet.result == kSuccess) bag().getCatalogue().parseUpgradeGodHeroCatalogue(packet.catalogueId, packet.level);
}

void onSCGetActiveTwoImageHero(const SC_GET_ACTIVE_TWO_IMAGE_HERO& packet) {
    bag().getFigures().parseActiveTwoImageHero(packet.unlockedTids, packet.usingTids);
}

// Just tells the player; the lists of unlocked and used images are set by
// onSCGetActiveTwoImageHero. The template's row is checked as well, because the toast needs its
// name.
void onSCActiveTwoImageHero(const SC_ACTIVE_TWO_IMAGE_HERO& packet) {
    const auto hero = ConfigManager::getHeroConfig(packet.hero_tid);
    if (packet.result == kSuccess && hero) TipsController::get().showTips(kSecondImageUnlocked, hero->name);
}

void onSCUseTwoImageHero(const SC_USE_TWO_IMAGE_HERO& packet) {
    if (packet.result == kSuccess) TipsController::get().showTips(kChanged);
}

/// A totem is reset from the hero screen, which may have been opened without the bag.
void onResetPreview(const HolyResetPreview& preview) {
    // The preview of a camp's holy is dropped if the bag was closed before the answer came, so
    // that no dialog pops up over an unrelated screen.
    if (preview.isTotem || Game().UI.getIsOpenUI(UI::HeroBagView)) Game().UI.openUI(UI::HeroHolyResetTipsView, preview);
}

}  // namespace

void HeroBagController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_ROSTER_RESET, [this] { getModel().reset(); });
    addGlobalEventHandler(Event::HERO_HOLY_RESET_PREVIEW, onResetPreview);
}

void HeroBagController::registerSocketHandler() {
    handleWith(onSCHistoryHero, onSCGetHeroCollectAward, onSCGodHeroCatalogueInfo, onSCUpgradeGodHeroCatalogue);
    handleWith(onSCGetActiveTwoImageHero, onSCActiveTwoImageHero, onSCUseTwoImageHero);
    registerHolyHandlers();
}

void HeroBagController::openCatalogueUpgradeView(int catalogueId) {
    Game().UI.openUI(UI::HeroCatalogueUpgradeView, catalogueId);
}

void HeroBagController::openFigureChangeView() {
    Game().UI.openUI(UI::HeroFigureChangeView);
}

void HeroBagController::refreshOpenHeroBagView() {
    // With the bag closed there is no view to refresh, and the call does nothing.
    if (const Ref<HeroBagView> bagView = Game().UI.getOpenUI(UI::HeroBagView)) bagView->refreshPanel();
}

void HeroBagController::reqGetHeroCollectAward(int tid) {
    sendMsg(CS_GET_HERO_COLLECT_AWARD{tid});
}

void HeroBagController::reqUpgradeGodHeroCatalogue(int catalogueId, const std::vector<HeroId>& heroIds) {
    sendMsg(CS_UPGRADE_GOD_HERO_CATALOGUE{catalogueId, heroIds});
}

void HeroBagController::reqActiveTwoImageHero(int tid) {
    sendMsg(CS_ACTIVE_TWO_IMAGE_HERO{tid});
}

void HeroBagController::reqUseTwoImageHero(int tid, HeroFigureChoice image) {
    sendMsg(CS_USE_TWO_IMAGE_HERO{tid, image});
}
