/*
 * Sends the requests for giving up or exchanging heroes and turns the server's answers into
 * screens and global events. Sacrifices and hero backs have a preview request, whose answer is
 * shown to the player, and a separate request that carries them out. The ids of a hero sacrifice
 * are held in _preview between the preview request and its answer, because the answer does not
 * repeat them. Sacrifices of listed heroes and of fragments wait for the animation in sacrifice(),
 * while the other requests leave at once.
 */
#include "package/hero/recycle/HeroRecycleController.h"

#include "core/GameMode.h"
#include "core/timer/TimerManager.h"
#include "package/global/GameData.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/recycle/HeroRecycleEvents.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"
#include "package/hero/recycle/HeroRecycleScreens.h"

using namespace HeroControllerKit;

namespace {

using TipsType = HeroSacrificeTipsArgs::Type;

constexpr double kSacrificeAnimation = 3;

void onSCSacrificeMaterialShow(const SC_SACRIFICE_MATERIAL_SHOW& packet) {
    Game().UI.openUI(UI::HeroSacrificeTipsView,
                     {.type = TipsType::Fragments, .award_list = packet.awards, .tid = packet.tid, .num = packet.num});
}

void onSCHeroDisplace(const SC_HERO_DISPLACE& packet) {
    if (packet.result != kSuccess) return;
    Game().UI.openUI(UI::HeroDisplaceResultView, {packet.id, packet.hero_tid});
    fireGlobalEvent(Event::HERO_DISPLACE_UPDATE);
}

void onSCHeroBackPreview(const SC_HERO_BACK_PREVIEW& packet) {
    // A star back preview goes out as an event, while any other kind opens the reset screen
    // directly.
    if (packet.kind == HeroBackKind::StarBack) return fireGlobalEvent(Event::HERO_BACK_PREVIEW, packet);
    Game().UI.openUI(UI::HeroResetView, packet);
}

void onSCHeroBack(const SC_HERO_BACK& packet) {
    if (packet.kind == HeroBackKind::StarBack && packet.result == kSuccess) fireGlobalEvent(Event::HERO_BACK_COMPLETE);
}

}  // namespace

void HeroRecycleController::registerSocketHandler() {
    handle(&HeroRecycleController::onSCSacrificeHeroShow);
    // A resolve that succeeds fires the same event as a displacement, so listeners to
    // HERO_DISPLACE_UPDATE cannot tell the two apart.
    handleWith(onSCSacrificeMaterialShow, onSCHeroDisplace, fireOnSuccess<SC_HERO_RESOLVE, Event::HERO_DISPLACE_UPDATE>,
               onSCHeroBackPreview, onSCHeroBack);
    ignore<SC_SACRIFICE_MATERIAL>();
}

void HeroRecycleController::onSCSacrificeHeroShow(const SC_SACRIFICE_HERO_SHOW& packet) {
    // Tested before the kind, since a one-key answer has its own dialog whatever the kind is.
    if (packet.oneKey == 1) {
        Game().UI.openUI(UI::HeroSacrificeTipsView, {.type = TipsType::AllHeroes, .award_list = packet.awards});
    } else if (packet.kind == SacrificeKind::Forget) {
        Game().UI.openUI(UI::HeroSacrificeTipsForgetView, packet.awards);
    } else if (packet.kind == SacrificeKind::Sacrifice) {
        // Only this branch takes from _preview, matching the one case in which
        // CSSacrificeHeroShow() begins it. A change to either condition needs the same change in
        // the other.
        Game().UI.openUI(UI::HeroSacrificeTipsView,
                         {.type = TipsType::Heroes, .award_list = packet.awards, .heroIds = _preview.take()});
    }
}

// The event goes out first in both branches, so listeners hear of the sacrifice before its request
// is sent.
void HeroRecycleController::sacrifice(const Callback<>& send) {
    fireGlobalEvent(Event::HERO_SACRIFICE_ACTION);
    if (GameData::get().isSacrificeChoosed)
        send();
    else
        TimerManager::get().delayToTime(whileAlive([send] { send(); }), kSacrificeAnimation);
}

void HeroRecycleController::CSSacrificeHeroShow(SacrificeKind kind, bool oneKey, const std::vector<HeroId>& heroIds) {
    // Nothing is sent when _preview refuses to begin. One-key and Forget previews pass it by, as
    // their answers need no hero ids.
    if (kind == SacrificeKind::Sacrifice && !oneKey && !_preview.begin(heroIds)) return;
    sendMsg(CS_SACRIFICE_HERO_SHOW{kind, oneKey, heroIds});
}

void HeroRecycleController::CSSacrificeHero(bool oneKey, const std::vector<HeroId>& heroIds) {
    // One-key sends neither the action event nor the list, and does not wait: any heroIds passed
    // along are ignored.
    if (oneKey) return sendMsg(CS_SACRIFICE_HERO{.oneKey = 1});
    sacrifice(detached([heroIds] { sendMsg(CS_SACRIFICE_HERO{.heroIds = heroIds}); }));
}

void HeroRecycleController::CSSacrificeMaterialShow(int chipTid, Amount num) {
    sendMsg(CS_SACRIFICE_MATERIAL_SHOW{chipTid, num});
}

void HeroRecycleController::CSSacrificeMaterial(int chipTid, Amount num) {
    sacrifice(detached([chipTid, num] { sendMsg(CS_SACRIFICE_MATERIAL{chipTid, num}); }));
}

void HeroRecycleController::CSHeroDisplace(const HeroId& heroId, const std::vector<HeroId>& materials) {
    sendMsg(CS_HERO_DISPLACE{heroId, materials});
}

void HeroRecycleController::CSHeroResolve(const HeroId& heroId) {
    sendMsg(CS_HERO_RESOLVE{heroId});
}

void HeroRecycleController::CSHeroBackPreview(HeroBackKind kind, const HeroId& heroId) {
    sendMsg(CS_HERO_BACK_PREVIEW{kind, heroId});
}

void HeroRecycleController::CSHeroBack(HeroBackKind kind, const HeroId& heroId) {
    sendMsg(CS_HERO_BACK{kind, heroId});
}
