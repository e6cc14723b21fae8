/*
 * Carries the dragon's traffic between the server, the model and the views. Handlers of incoming
 * packets mostly pass the data to DragonModel, show a toast or open a view; the req methods only
 * send, and what comes of it arrives in a later packet. Two exchanges keep state in the controller
 * between request and answer: _unlocking for the evolution that was asked for, and _preview for a
 * sale in bulk.
 */
#include "package/dragon/DragonController.h"

#include "base/Text.h"
#include "core/GameMode.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/KnownRows.h"
#include "package/dragon/DragonEvents.h"
#include "package/dragon/DragonProtocol.h"
#include "package/dragon/model/DragonModel.h"
#include "package/hero/model/HeroDefine.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

using namespace DragonDefine;

namespace {

constexpr TextId kInlaid{51131}, kTakenOut{51132}, kRearranged{51133}, kNothingToSell{613318};

DragonModel& dragon() {
    return DragonController::get().getModel();
}

// One key type serves two kinds of name: a ball in a slot goes by its tid written as text, so 1205
// becomes "1205", and a ball in the bag by its item id.
DragonBallKey keyOf(int tid) {
    return DragonBallKey(toText(tid));
}

DragonBallKey keyOf(const ItemId& id) {
    return DragonBallKey(id.value);
}

// The dragon.

void onSCDragonInfo(const SC_DRAGON_INFO& packet) {
    dragon().parseDragonInfo(packet.step, packet.level, packet.slots);
}

void onSCDragonSlotUpdate(const SC_DRAGON_SLOT_UPDATE& packet) {
    dragon().parseDragonSlotUpdate(packet.slots);
}

void onSCDragonUpgrade(const SC_DRAGON_UPGRADE& packet) {
    // Has to be copied before the parse changes step and level, because the gain is the difference
    // of the two readings. If ATK goes from 500 to 530, the view gets 30; an attribute that stayed
    // the same is set to 0.
    const AttrMap before = dragon().getDragonAttrDic();
    dragon().parseDragonUpgrade(packet.step, packet.level);
    const AttrMap after = dragon().getDragonAttrDic();
    AttrMap gains;
    for (const int attr : {ATTR::ATK, ATTR::DEF, ATTR::HP, ATTR::SPEED}) gains.set(attr, after[attr] - before[attr]);
    DragonController::get().showDragonUpAttrEffectView(
        gains, packet.kind == UpgradeKind::Step ? DragonUpEffect::DragonStepUp : DragonUpEffect::DragonLevelUp);
}

void onSCDragonSlotOperate(const SC_DRAGON_SLOT_OPERATE& packet) {
    // For an inlay, value tells the direction: set for a ball put in, zero for one taken out. Only
    // the toast is given here, as the slots themselves come with SC_DRAGON_SLOT_UPDATE.
    if (packet.operation == OperateType::Inlay) TipsController::get().showTips(packet.value ? kInlaid : kTakenOut);
    if (packet.operation == OperateType::ChangeSkill) TipsController::get().showTips(kRearranged);
}

void onSCDragonTaskList(const SC_DRAGON_TASK_LIST& packet) {
    dragon().parseDragonTaskList(packet.tasks);
}

// Its balls.

void onSCDragonBallActivedList(const SC_DRAGON_BALL_ACTIVED_LIST& packet) {
    dragon().parseDragonBallActivedList(packet.tids);
}

void onSCDragonEvolution(const SC_DRAGON_EVOLUTION& packet) {
    // Any other result passes without an event or a toast.
    if (packet.result == kSuccess) fireGlobalEvent(Event::DRAGON_EVO_SUCC);
}

/// A toast for each attribute in which the new ball beats the old one.
void tellGains(int oldTid, int newTid) {
    const auto before = ConfigManager::getDragonBallConfig(oldTid), after = ConfigManager::getDragonBallConfig(newTid);
    if (!before || !after) return;
    // Attributes are compared by their place in the lists, up to the end of the shorter one. With
    // 3 in the old ball and 4 in the new, the fourth is not looked at and gets no toast.
    for (std::size_t index = 0; index < std::min(before->attr.size(), after->attr.size()); ++index) {
        const AttrValue &old = before->attr[index], &now = after->attr[index];
        // Different types in the same place cannot be subtracted, so the pair is skipped. Of the
        // rest only a rise counts: 120 to 150 gives a toast of 30, while a tie or a fall gives
        // none.
        if (old.type != now.type || now.value <= old.value) continue;
        TipsController::get().showTips(
            fmt::format("<font color='#00ff00'>+{} {}</font>", getAttrName(now.type),
                        setAttrPercentStr(now.type, static_cast<double>(now.value - old.value))));
    }
}

// The compass.

void onSCDragonCompassInfo(const SC_DRAGON_COMPASS_INFO& packet) {
    dragon().parseDragonCompassInfo(packet.level, packet.slots);
}

void onSCDragonCompassSlotUpdate(const SC_DRAGON_COMPASS_SLOT_UPDATE& packet) {
    dragon().parseDragonCompassSlotUpdate(packet.slots);
}

void onSCDragonCompassUpgrade(const SC_DRAGON_COMPASS_UPGRADE& packet) {
    dragon().parseDragonCompassUpgrade(packet.level);
    // The gains are left empty, as no attributes are compared for the compass; the kind alone
    // tells the view what went up.
    DragonController::get().showDragonUpAttrEffectView({}, DragonUpEffect::LevelUp);
}

void onSCDragonExploreSpeed(const SC_DRAGON_EXPLORE_SPEED&) {
    fireGlobalEvent(Event::DRAGON_COMPASS_SPEED);
}

void onSCCompassExploreFinish(const SC_COMPASS_EXPLORE_FINISH& packet) {
    // Tids that fail isKnownItem are left out. If none remains, the view does not open at all.
    const std::vector<ItemTid> balls = filtered(packet.tids, &isKnownItem);
    if (!balls.empty()) Game().UI.openUI(UI::DragonExploreFinishView, balls);
}

void onSCCompassBuy(const SC_COMPASS_BUY& packet) {
    dragon().setStoneHasBuyNum(packet.bought);
}

}  // namespace

void DragonController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::DRAGON_OPEN_TASK_VIEW, &DragonController::openDragonSupportTaskView);
}

void DragonController::registerSocketHandler() {
    handleWith(onSCDragonInfo, onSCDragonSlotUpdate, onSCDragonUpgrade, onSCDragonSlotOperate, onSCDragonTaskList);
    handleWith(onSCDragonBallActivedList, onSCDragonEvolution);
    handleWith(onSCDragonCompassInfo, onSCDragonCompassSlotUpdate, onSCDragonCompassUpgrade, onSCDragonExploreSpeed,
               onSCCompassExploreFinish, onSCCompassBuy);
    // These two are members because they use _unlocking and _preview; the handlers above need no
    // state of the controller.
    handle(&DragonController::onSCDragonUnlockEvolution, &DragonController::onSCDragonBallOneKeyDecomposePreview);
    // The bag and the slots change by themselves.
    ignore<SC_DRAGON_BALL_UPGRADE, SC_DRAGON_BALL_DECOMPOSE>();
}

void DragonController::onSCDragonUnlockEvolution(const SC_DRAGON_UNLOCK_EVOLUTION& packet) {
    // Taken out before the result is looked at, so a failed answer clears the request too. The
    // upgrade type and the old tid come from here, as only the result and the new ball are read
    // from the packet.
    const Unlocking asked = std::exchange(_unlocking, {});
    if (packet.result != kSuccess) return;
    DragonBallGrowthArgs ball{.type = asked.type, .isJustUnlocked = true};
    if (asked.type == UpgradeType::Slot) {
        // For a slot the key holds a tid as text, and text that is not a number becomes 0. For the
        // bag it holds an item id, which has to be looked up to learn the tid.
        ball.tid = static_cast<int>(parseInteger(packet.ball.value).value_or(0));
    } else {
        const Ref<ItemVo> item = BagController::get().getModel().getBagItemVoById(ItemId(packet.ball.value));
        // The new ball must already be in the bag's model when this packet is handled. If it is
        // not, no view opens or closes and no gains are told.
        if (!item) return;
        ball.tid = item->getTID();
        ball.itemId = item->getID();
    }
    openDragonBallUpgradeView(ball);
    Game().UI.closeUI(UI::DragonBallUpgradeView);
    tellGains(asked.tid, ball.tid);
}

void DragonController::onSCDragonBallOneKeyDecomposePreview(const SC_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW& packet) {
    // Ends what begin() started in reqSellDragonBallPreview, whichever way the answer turns out.
    _preview.end();
    // Either sign is enough to open the preview: a count above 0 or at least one award. The sell
    // view is closed in both cases, also after the toast.
    if (packet.count > 0 || !packet.awards.empty())
        Game().UI.openUI(UI::DragonBallSellPreview, {packet.awards, packet.count, _preview.take()});
    else
        TipsController::get().showTips(kNothingToSell);
    Game().UI.closeUI(UI::DragonBallSellView);
}

void DragonController::openDragonSupportTaskView() {
    Game().UI.openUI(UI::DragonSupportTaskView);
}

void DragonController::openDragonBallTipsView(const DragonBallTipsArgs& args) {
    Game().UI.openUI(UI::DragonStoneTipsView, args);
}

void DragonController::showDragonUpAttrEffectView(const AttrMap& gains, DragonUpEffect kind) {
    Game().UI.openUI(UI::DragonUpAttrEffectView, {kind, gains});
}

void DragonController::openDragonBallChooseView(const Ref<DragonSlotInfoVo>& slot) {
    Game().UI.openUI(UI::DragonBallChooseView, slot);
}

void DragonController::openDragonBallUpgradeView(const DragonBallGrowthArgs& ball) {
    // The question is put to an item made on the spot from the tid, with a count of 1. So it works
    // the same for a ball in a slot as for one in the bag.
    if (PropsController::createBaseItemVo({ball.tid, 1})->getDragonBallCanEvo())
        Game().UI.openUI(UI::DragonBallEvolutionView, ball);
    else
        Game().UI.openUI(UI::DragonBallUpgradeView, ball);
}

void DragonController::openDragonBallChangeView() {
    Game().UI.openUI(UI::DragonBallChangeView);
}

void DragonController::openDragonBallCollectView() {
    Game().UI.openUI(UI::DragonBallCollectView);
}

void DragonController::openDragonBallDecomposeView(int tid, const ItemId& itemId) {
    Game().UI.openUI(UI::DragonBallDecomposeView, {tid, itemId});
}

void DragonController::openDragonStoneChooseView(int compassSlot) {
    Game().UI.openUI(UI::DragonStoneChooseView, compassSlot);
}

void DragonController::openDragonCompassUpgradeView() {
    Game().UI.openUI(UI::DragonCompassUpgradeView);
}

void DragonController::reqDragonUpgrade(UpgradeKind kind) {
    sendMsg(CS_DRAGON_UPGRADE{kind});
}

void DragonController::reqDragonSlotOperate(OperateType operation, const std::vector<DragonSlotChange>& slots) {
    sendMsg(CS_DRAGON_SLOT_OPERATE{operation, slots});
}

void DragonController::reqDragonGetTaskAward(int taskId) {
    sendMsg(CS_DRAGON_GET_TASK_AWARD{taskId});
}

void DragonController::reqDragonBallUpgrade(UpgradeType type, int tid) {
    sendMsg(CS_DRAGON_BALL_UPGRADE{type, tid});
}

void DragonController::reqDragonUnlockEvolution(UpgradeType type, int tid) {
    // Kept for onSCDragonUnlockEvolution, which needs the type to read the key in the answer and
    // the old tid to work out the gains.
    _unlocking = {type, tid};
    sendMsg(CS_DRAGON_UNLOCK_EVOLUTION{type, tid});
}

void DragonController::reqDragonEvolution(const DragonBallGrowthArgs& ball) {
    // The type decides which field of ball is used: itemId for Bag, tid for the others. The caller
    // must have filled in the one that fits.
    sendMsg(CS_DRAGON_EVOLUTION{ball.type, ball.type == UpgradeType::Bag ? keyOf(ball.itemId) : keyOf(ball.tid)});
}

void DragonController::reqDragonBallDecompose(int tid, const ItemId& itemId, Amount count) {
    // An itemId that is set takes precedence; the tid serves only when there is none.
    sendMsg(CS_DRAGON_BALL_DECOMPOSE{itemId ? keyOf(itemId) : keyOf(tid), count});
}

void DragonController::reqSellDragonBallPreview(const std::vector<int>& qualities) {
    // Nothing is sent when begin() refuses. reqSellDragonBall below has no such condition and
    // sends each time it is called.
    if (_preview.begin(qualities)) sendMsg(CS_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW{qualities});
}

void DragonController::reqSellDragonBall(const std::vector<int>& qualities) {
    sendMsg(CS_DRAGON_BALL_ONE_KEY_DECOMPOSE{qualities});
}

void DragonController::reqCompassExplore(int compassSlot, int stoneTid) {
    sendMsg(CS_COMPASS_EXPLORE{compassSlot, stoneTid});
}

void DragonController::reqDragonExploreSpeed(int compassSlot, int itemTid, bool flag) {
    // The message carries a number where the caller gives a bool: true goes out as 1, false as 0.
    sendMsg(CS_DRAGON_EXPLORE_SPEED{compassSlot, itemTid, flag ? 1 : 0});
}

void DragonController::reqDragonCompassUpgrade(const std::vector<HeroId>& heroIds) {
    sendMsg(CS_DRAGON_COMPASS_UPGRADE{heroIds});
}

void DragonController::reqCompassBuy(Amount count, int stoneTid) {
    sendMsg(CS_COMPASS_BUY{count, stoneTid});
}
