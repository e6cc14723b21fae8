/*
 * Links the forge screens with the server: the req methods send packets, and the handlers store
 * what comes back in the model, show a tip or open a screen. Requests return at once, so their
 * outcome reaches the player through the handlers. Other code opens the forge on a given tab
 * through a global event.
 */
#include "package/forge/ForgeController.h"

#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "package/forge/ForgeEvents.h"
#include "package/forge/ForgeProtocol.h"
#include "package/forge/model/ForgeModel.h"
#include "package/forge/view/ForgeView.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kForged{12701}, kFailed{12702}, kNoStonesToForge{540002};

// Any other result passes without a tip.
void showResult(ForgeDefine::ForgeResult result) {
    if (result == ForgeDefine::ForgeResult::Succ) TipsController::get().showTips(kForged);
    if (result == ForgeDefine::ForgeResult::Fail) TipsController::get().showTips(kFailed);
}

// Serves every packet type with a `result` field, so forging different things reports success and
// failure alike.
template <class Packet>
void onResult(const Packet& packet) {
    showResult(packet.result);
}

void onSCForgeAllFushiPreview(const SC_FORGE_ALL_FUSHI_PREVIEW& packet) {
    // A cost of 0 means that there is nothing to forge, so a tip takes the place of the screen,
    // which otherwise receives the whole packet.
    if (packet.cost == 0) return TipsController::get().showTips(kNoStonesToForge);
    Game().UI.openUI(UI::ForgeAllFushiView, packet);
}

}  // namespace

void ForgeController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::FORGE_OPEN_VIEW, [this](ForgeTabIndex tab) { onOpenView(tab); });
}

void ForgeController::registerSocketHandler() {
    handle<SC_FORGE_INFO>([this](const SC_FORGE_INFO& packet) { getModel().setSmelt(packet.smelt); });
    handle<SC_FORGE_EQUIP_RECORD>(
        [this](const SC_FORGE_EQUIP_RECORD& packet) { getModel().setRecordList(packet.records); });
    handleWith(onResult<SC_FORGE_RUNE>, onResult<SC_FORGE_GOD_EQUIP>, onResult<SC_FORGE_GEM>,
               onResult<SC_FORGE_MAGIC_STONE>, onSCForgeAllFushiPreview);
    // The reply to reqGemDecompose() is accepted, but nothing is done with it.
    ignore<SC_GEM_DECOMPOSE>();
}

void ForgeController::onOpenView(ForgeTabIndex tab) {
    const Ref<ForgeView> forge = Game().UI.getOpenUI(UI::ForgeView);
    // A closed forge is opened directly on the tab. An open one is reused: it changes its tab and
    // is then brought to the front.
    if (!forge) return (void)Game().UI.openUI(UI::ForgeView, {tab});
    forge->selectTabIndex(tab);
    // Another screen may lie over it, from which the player has been sent here.
    Game().UI.raise(*forge);
    InFront::get().openOnce(UI::ForgeView);
}

void ForgeController::openRecordView() {
    Game().UI.openUI(UI::ForgeRecordView);
}

void ForgeController::openGemTipsView(const GemTipsArgs& args) {
    Game().UI.openUI(UI::GemTipsView, args);
}

// The answer goes into the model's record list. openRecordView() does not ask for it, so the two
// calls are separate.
void ForgeController::reqForgeRecords() {
    sendMsg(CS_FORGE_EQUIP_RECORD{});
}

void ForgeController::reqForgeEquip(int targetTid, Amount count) {
    sendMsg(CS_FORGE_EQUIP{targetTid, count});
}

void ForgeController::reqForgeAllEquip(int subType) {
    sendMsg(CS_FORGE_ALL_EQUIP{subType});
}

void ForgeController::reqForgeRune(const std::vector<ItemId>& runes) {
    sendMsg(CS_FORGE_RUNE{runes});
}

void ForgeController::reqForgeGetSmeltAward() {
    sendMsg(CS_FORGE_GET_SMELT_AWRD{});
}

void ForgeController::reqForgeGodEquip(const std::vector<ItemId>& treasures, const AttrValues& keptAttrs) {
    sendMsg(CS_FORGE_GOD_EQUIP{treasures, keptAttrs});
}

void ForgeController::reqForgeGem(const std::vector<ItemId>& gems) {
    sendMsg(CS_FORGE_GEM{gems});
}

void ForgeController::reqGemDecompose(const ItemId& gem) {
    sendMsg(CS_GEM_DECOMPOSE{gem});
}

void ForgeController::reqForgeMagicStone(const std::vector<ItemId>& stones) {
    sendMsg(CS_FORGE_MAGIC_STONE{stones});
}

// Asks for the cost alone; the answer opens the screen or shows the tip. The forging itself is
// started by reqForgeAllFuShi().
void ForgeController::reqForgeAllFuShiPreview() {
    sendMsg(CS_FORGE_ALL_FUSHI_PREVIEW{});
}

void ForgeController::reqForgeAllFuShi() {
    sendMsg(CS_FORGE_ALL_FUSHI{});
    // Fired right after sending, without waiting for an answer, so it tells listeners that the
    // request was made, not that it succeeded.
    fireGlobalEvent(Event::FORGE_ALL_FUSHI);
}
