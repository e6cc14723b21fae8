/*
 * Handles the sacrifice of heroes and fragments, the displacing, resolving and resetting of
 * heroes, and the upgrade of the god hero catalogue. Requests for a preview are answered with
 * awards, which a screen or an event then carries on. Sacrifices of chosen heroes and of fragments
 * pass through sacrifice(), which announces them and may hold the packet back for a while.
 * Catalogue answers are written into the roster's catalogue.
 */
#include "core/timer/TimerManager.h"
#include "package/global/GameData.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroRecycleProtocol.h"

using namespace HeroControllerKit;

namespace {

using TipsType = HeroSacrificeTipsArgs::Type;

// How long sacrifice() holds the packet back when isSacrificeChoosed is not set.
constexpr double kSacrificeAnimation = 3;

// The one-key flag is tested first and wins over the kind: a packet with oneKey 1 and kind Forget
// still shows the AllHeroes tips. Without the flag, a kind other than Sacrifice or Forget opens
// nothing.
void onSCSacrificeHeroShow(const SC_SACRIFICE_HERO_SHOW& packet) {
    if (packet.oneKey == 1)
        notBuiltScreen("herodetail", UI::HeroSacrificeTipsView, {TipsType::AllHeroes, packet.awards});
    else if (packet.kind == SacrificeKind::Sacrifice)
        notBuiltScreen("herodetail", UI::HeroSacrificeTipsView, {TipsType::Heroes, packet.awards});
    else if (packet.kind == SacrificeKind::Forget)
        notBuiltScreen("herodetail", UI::HeroSacrificeTipsForgetView, packet.awards);
}

void onSCSacrificeMaterialShow(const SC_SACRIFICE_MATERIAL_SHOW& packet) {
    notBuiltScreen("herodetail", UI::HeroSacrificeTipsView,
                   {TipsType::Fragments, packet.awards, packet.tid, packet.num});
}

void onSCHeroDisplace(const SC_HERO_DISPLACE& packet) {
    if (packet.result != kSuccess) return;
    notBuiltScreen("herodetail", UI::HeroDisplaceResultView, {packet.id, packet.hero_tid});
    fireGlobalEvent(Event::HERO_DISPLACE_UPDATE);
}

void onSCHeroBackPreview(const SC_HERO_BACK_PREVIEW& packet) {
    // A star-back preview goes to the listeners as an event with the whole packet; other kinds get
    // the reset view.
    if (packet.kind == HeroBackKind::StarBack) return fireGlobalEvent(Event::HERO_BACK_PREVIEW, packet);
    notBuiltScreen("herodetail", UI::HeroResetView, packet);
}

void onSCHeroBack(const SC_HERO_BACK& packet) {
    if (packet.kind == HeroBackKind::StarBack && packet.result == kSuccess) fireGlobalEvent(Event::HERO_BACK_COMPLETE);
}

void onSCGodHeroCatalogueInfo(const SC_GOD_HERO_CATALOGUE_INFO& packet) {
    roster().getCatalogue().parseGodHeroCatalogueInfo(packet.levels);
}

// The level is taken from the answer and only on success, so a refused upgrade leaves the
// catalogue as it was.
void onSCUpgradeGodHeroCatalogue(const SC_UPGRADE_GOD_HERO_CATALOGUE& packet) {
    if (packet.result == kSuccess)
        roster().getCatalogue().parseUpgradeGodHeroCatalogue(packet.catalogueId, packet.level);
}

}  // namespace

void HeroController::registerRecycleHandlers() {
    // A resolved hero fires the same event as a displaced one, so listeners of
    // HERO_DISPLACE_UPDATE must cope with both.
    handleWith(onSCSacrificeHeroShow, onSCSacrificeMaterialShow, onSCHeroDisplace,
               fireOnSuccess<SC_HERO_RESOLVE, Event::HERO_DISPLACE_UPDATE>, onSCHeroBackPreview, onSCHeroBack,
               onSCGodHeroCatalogueInfo, onSCUpgradeGodHeroCatalogue);
    ignore<SC_SACRIFICE_MATERIAL>();
}

// Fires the event first, then sends at once or after the delay. Timers are appended to a list, so
// a second sacrifice does not replace one that is still waiting. The callback is copied into the
// lambda, as the reference would not outlive this call.
void HeroController::sacrifice(const Callback<>& send) {
    fireGlobalEvent(Event::HERO_SACRIFICE_ACTION);
    if (GameData::get().isSacrificeChoosed)
        send();
    else
        _sacrificeTimers.push_back(
            TimerManager::get().delayToTime(whileAlive([send] { send(); }), kSacrificeAnimation));
}

void HeroController::CSSacrificeHeroShow(SacrificeKind kind, bool oneKey, const HeroIds& heroIds) {
    sendMsg(CS_SACRIFICE_HERO_SHOW{kind, oneKey, heroIds});
}

void HeroController::CSSacrificeHero(bool oneKey, const HeroIds& heroIds) {
    // The one-key form sends no hero ids, even if some were passed, and skips both the event and
    // the delay.
    if (oneKey) return sendMsg(CS_SACRIFICE_HERO{.oneKey = 1});
    sacrifice(detached([heroIds] { sendMsg(CS_SACRIFICE_HERO{.heroIds = heroIds}); }));
}

void HeroController::CSSacrificeMaterialShow(int chipTid, Amount num) {
    sendMsg(CS_SACRIFICE_MATERIAL_SHOW{chipTid, num});
}

void HeroController::CSSacrificeMaterial(int chipTid, Amount num) {
    // The values are captured by copy because the packet may be built only when the timer fires.
    sacrifice(detached([chipTid, num] { sendMsg(CS_SACRIFICE_MATERIAL{chipTid, num}); }));
}

void HeroController::CSHeroDisplace(const HeroId& heroId, const HeroIds& materials) {
    sendMsg(CS_HERO_DISPLACE{heroId, materials});
}

void HeroController::CSHeroResolve(const HeroId& heroId) {
    sendMsg(CS_HERO_RESOLVE{heroId});
}

void HeroController::CSHeroBackPreview(HeroBackKind kind, const HeroId& heroId) {
    sendMsg(CS_HERO_BACK_PREVIEW{kind, heroId});
}

void HeroController::CSHeroBack(HeroBackKind kind, const HeroId& heroId) {
    sendMsg(CS_HERO_BACK{kind, heroId});
}

void HeroController::reqUpgradeGodHeroCatalogue(int catalogueId, const HeroIds& heroIds) {
    sendMsg(CS_UPGRADE_GOD_HERO_CATALOGUE{catalogueId, heroIds});
}
