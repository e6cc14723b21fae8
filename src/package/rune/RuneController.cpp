/*
 * Carries rune requests to the server, turns the answers into tips, events or a screen, and opens
 * the rune views. Requests are sent without waiting: the answers arrive in the free functions
 * above the class methods, which registerSocketHandler() ties to their packets. Views don't get
 * results directly but listen for the events fired here. A missing hero or rune id is turned into
 * zero before it is sent.
 */
#include "package/rune/RuneController.h"

#include "core/GameMode.h"
#include "package/hero/HeroEvents.h"
#include "package/rune/RuneEvents.h"
#include "package/rune/RuneProtocol.h"
#include "package/rune/RuneScreens.h"
#include "package/rune/model/RuneModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kRecastDone{12740};
constexpr TextId kRuneRefined{58058};

// The reset view opens only here, with the answer as its argument, so asking for the recast info
// is the way to that screen.
void onSCGetRuneRecastInfo(const SC_GET_RUNE_RECAST_INFO& packet) {
    Game().UI.openUI(UI::RuneResetView, packet);
}

void onSCRuneRecast(const SC_RUNE_RECAST& packet) {
    if (packet.result == kSuccess) TipsController::get().showTips(kRecastDone);
}

void onSCSaveRuneRecastInfo(const SC_SAVE_RUNE_RECAST_INFO& packet) {
    // Only a worn rune changes a hero. For a rune in the bag the hero id is empty, and no event is
    // fired.
    if (packet.result == kSuccess && packet.heroId) fireGlobalEvent(Event::HERO_INFO_UPDATE, {{packet.heroId}});
}

void onSCRunePlus(const SC_RUNE_PLUS& packet) {
    if (packet.result != kSuccess) return;
    TipsController::get().showTips(kRuneRefined);
    // The values fill RuneRefined by position: bag, rune, hero.
    fireGlobalEvent(Event::Rune_Refine_Succ, {packet.bagType, packet.itemId, packet.heroId});
}

void onSCRuneSkillFusion(const SC_RUNE_SKILL_FUSION& packet) {
    // The answer has no result to test, so the event is always fired. Here the hero comes first,
    // as RuneFused declares it, unlike in the event above.
    fireGlobalEvent(Event::Rune_Fuse_Succ, {packet.heroId, packet.itemId});
}

}  // namespace

void RuneController::registerSocketHandler() {
    handleWith(onSCGetRuneRecastInfo, onSCRuneRecast, onSCSaveRuneRecastInfo, onSCRunePlus, onSCRuneSkillFusion);
    // These answers need no action here, not even when they report a failure.
    ignore<SC_SET_HERO_RUNE, SC_UNSET_HERO_RUNE, SC_RUNE_DECOMPOSE>();
}

void RuneController::openRuneTips(const RuneTipsArgs& args) {
    Game().UI.openUI(UI::RuneTipsView, args);
}

void RuneController::openRuneChangeView(const HeroId& heroId, int slot) {
    Game().UI.openUI(UI::RuneChangeView, {heroId, slot});
}

void RuneController::openRuneDiffTipView(const Ref<ItemVo>& rune) {
    Game().UI.openUI(UI::RuneDiffTipsView, rune);
}

void RuneController::openRuneFuseItemTipsView(const Ref<ItemVo>& item, bool showUseButton) {
    Game().UI.openUI(UI::RuneFuseItemTipsView, {item, showUseButton});
}

void RuneController::openRuneFuseView(const Ref<ItemVo>& fusionItem) {
    Game().UI.openUI(UI::RuneFuseView, fusionItem);
}

void RuneController::openRuneFuseSelectView(const RuneSelectArgs& args) {
    Game().UI.openUI(UI::RuneFuseSelectView, args);
}

void RuneController::openRuneRefineView(const Ref<ItemVo>& rune, const Ref<HeroVo>& wearer) {
    Game().UI.openUI(UI::RuneRefineView, {rune, wearer});
}

void RuneController::openRuneRefineSelectView(const RuneSelectArgs& args) {
    Game().UI.openUI(UI::RuneRefineSelectView, args);
}

void RuneController::CSSetHeroRune(const HeroId& heroId, int pos, const ItemId& itemId) {
    sendMsg(CS_SET_HERO_RUNE{heroId, pos, itemId});
}

void RuneController::CSUnsetHeroRune(const HeroId& heroId, int pos) {
    sendMsg(CS_UNSET_HERO_RUNE{heroId, pos});
}

void RuneController::CSGetRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    // A rune in the bag comes with an empty hero id, which the packet must carry as 0; the other
    // requests for runes that may be unworn do the same.
    sendMsg(CS_GET_RUNE_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void RuneController::CSRuneRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_RUNE_RECAST{bagType, itemId, orZero(heroId)});
}

void RuneController::CSSaveRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_SAVE_RUNE_RECAST_INFO{bagType, itemId, orZero(heroId)});
}

void RuneController::CSRuneDecompose(const ItemId& itemId) {
    sendMsg(CS_RUNE_DECOMPOSE{itemId});
}

void RuneController::reqRunePlus(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId) {
    sendMsg(CS_RUNE_PLUS{bagType, itemId, orZero(heroId)});
}

void RuneController::reqRuneFuse(const HeroId& heroId, const ItemId& runeId, const ItemId& fusionItemId) {
    // Here the rune's id may be empty too, since a worn rune can be named by its hero. The scroll
    // must have a real id.
    sendMsg(CS_RUNE_SKILL_FUSION{orZero(heroId), orZero(runeId), fusionItemId});
}
