/*
 * Holds the client's picture of the dragon, its slots, unlock tasks, known balls and compass, and
 * derives attributes and red dots from it. Each parse method stores what a packet brought and only
 * then fires its event, so listeners already read the new state. The check methods keep nothing:
 * they combine that state with the player's level and coins, the bag and the config tables
 * whenever they are asked. checkIsShowHeroBagRed gathers them into the dot on the hero bag.
 */
#include "package/dragon/model/DragonModel.h"

#include "core/config/ConfigManager.h"
#include "core/utils/ServerClock.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/Holdings.h"
#include "package/common/KnownRows.h"
#include "package/dragon/DragonEvents.h"
#include "package/dragon/model/DragonDefine.h"
#include "package/global/KingData.h"
#include "package/hero/vein/HeroVeinController.h"

namespace {

constexpr ParamId<int> kUnlockLevel{280};
/// From this level on, a ball that could evolve gets a red dot.
constexpr int kEvolutionDotLevel = 88;

// Overwrites the record of each slot listed and leaves the others alone; a caller that needs a
// full replacement clears the records first.
template <class Slot>
void fillSlots(OwnedRecords<int, Slot>& records, const std::vector<Slot>& slots) {
    for (const Slot& slot : slots) records.fill(slot.slot_id, [&slot](Slot& record) { record = slot; });
}

ItemVos getBagBalls() {
    return BagController::get().getModel().getBagItemListByType(ITEM_TYPE::DRAGON_BALL);
}

/// Whether the slotted ball can evolve, now or once that is unlocked.
bool isEvolutionLinked(const DragonSlotInfoVo& slot) {
    // An evolved ball qualifies by its level alone; at level 0 the item's sub type decides.
    if (slot.dragon_ball_tid <= 0) return false;
    if (slot.dragon_ball_evolution_lvl > 0) return true;
    const auto item = ConfigManager::getItemConfig(slot.dragon_ball_tid);
    return item && (item->sub_type == ITEM_SUB_TYPE::Dragon_Envolutioned ||
                    item->sub_type == ITEM_SUB_TYPE::Dragon_UnlockEnvolution);
}

}  // namespace

/// Takes those that the dragon has here.
void DragonModel::fillDragonSlots(std::vector<DragonSlotInfoVo> slots) {
    std::erase_if(slots, [](const auto& slot) { return slot.slot_id < 1 || slot.slot_id > DragonDefine::kSlots; });
    // A ball whose item this client does not know is moved to `_unknownBalls`, and its slot then
    // counts as empty. If slot 2 reports an unknown template 777, the map gets 777 for slot 2 and
    // the record a blank template. A known ball writes 0, which wipes an earlier note. This has to
    // precede fillSlots, which copies the records as they are.
    for (DragonSlotInfoVo& slot : slots)
        _unknownBalls[slot.slot_id] =
            isKnownItem(slot.dragon_ball_tid) ? 0 : std::exchange(slot.dragon_ball_tid, ItemTid()).value;
    fillSlots(_dragonSlots, slots);
}

void DragonModel::parseDragonInfo(int step, int level, const std::vector<DragonSlotInfoVo>& slots) {
    _dragonStep = step;
    _dragonLevel = level;
    // Both go together, since a slot missing from the new list must leave neither a record nor a
    // note of an unknown ball.
    _dragonSlots.clear();
    _unknownBalls.clear();
    fillDragonSlots(slots);
    fireGlobalEvent(Event::DRAGON_INFO);
}

void DragonModel::parseDragonSlotUpdate(const std::vector<DragonSlotInfoVo>& slots) {
    fillDragonSlots(slots);
    fireGlobalEvent(Event::DRAGON_SLOT_UPDATE);
}

void DragonModel::parseDragonUpgrade(int step, int level) {
    _dragonStep = step;
    _dragonLevel = level;
    fireGlobalEvent(Event::DRAGON_UPGRADE);
}

void DragonModel::parseDragonTaskList(const std::vector<DragonTaskVo>& tasks) {
    for (const DragonTaskVo& task : tasks) {
        // Tasks are matched by id: a known one is overwritten in its place, a new one goes to the
        // end, so the list keeps its order across updates.
        DragonTaskVo* const known = findBy(_taskList, &DragonTaskVo::task_id, task.task_id);
        known ? void(*known = task) : _taskList.push_back(task);
    }
    fireGlobalEvent(Event::DRAGON_TASK_LIST);
}

void DragonModel::parseDragonBallActivedList(const std::vector<ItemTid>& tids) {
    _activedBalls.insert(tids.begin(), tids.end());
    fireGlobalEvent(Event::DRAGON_BALL_ACTIVED_LIST);
}

void DragonModel::parseDragonCompassInfo(int level, const std::vector<DragonCompassSlotInfoVo>& slots) {
    _compassLevel = level;
    _compassSlots.clear();
    fillSlots(_compassSlots, slots);
    fireGlobalEvent(Event::DRAGON_COMPASS_INFO);
}

void DragonModel::parseDragonCompassSlotUpdate(const std::vector<DragonCompassSlotInfoVo>& slots) {
    fillSlots(_compassSlots, slots);
    fireGlobalEvent(Event::DRAGON_COMPASS_SLOT_UPDATE);
}

void DragonModel::parseDragonCompassUpgrade(int level) {
    _compassLevel = level;
    fireGlobalEvent(Event::DRAGON_COMPASS_UPGRADE);
}

int DragonModel::getDragonUnlockLv() const {
    return ConfigManager::getSystemParam(kUnlockLevel);
}

bool DragonModel::isUnlockAllTask() const {
    // An empty list counts as not finished, because all_of alone would be true for it.
    return !_taskList.empty() &&
           std::ranges::all_of(_taskList, [](const DragonTaskVo& task) { return task.state == ITEM_AWARD_STATE::Got; });
}

AttrMap DragonModel::getDragonAttrDic() const {
    AttrValues veinBonus;
    for (const auto [type, rate] : HeroVeinController::get().getDragonDestinyToDragonAttr())
        veinBonus.push_back({type, static_cast<Amount>(rate)});
    const auto balls = mapped(getDragonSlotList(), [](const auto& slot) { return slot->dragon_ball_tid.value; });
    const auto rung = getCurDragonCfg();
    // Without a rung, a blank one stands in, so the balls in the slots still count. Templates
    // without a ball row, such as the 0 of an empty slot, add nothing.
    return AttrMap(DragonRules::getAttrs(rung ? *rung : DragonCfg{}, veinBonus, balls));
}

Ref<DragonSlotInfoVo> DragonModel::getDragonSlotInfoVo2(int ballTid) const {
    // 0 marks an empty slot, so without this check the search would return the first empty one.
    if (ballTid == 0) return nullptr;
    const auto slot = std::ranges::find_if(getDragonSlotList(),
                                           [ballTid](const auto& each) { return each->dragon_ball_tid == ballTid; });
    return slot == getDragonSlotList().end() ? nullptr : *slot;
}

DragonRules::Exploration DragonModel::getExploration(const DragonCompassSlotInfoVo& slot) const {
    // Despite its name, `explore_remain_time` is the moment when the search ends. With an end at
    // 1000 and the server at 940, 60 seconds are left; once it is over the difference is negative,
    // which the rules allow for.
    return DragonRules::getExploration(slot.stone_tid, _compassLevel, slot.explore_remain_time - serverTime());
}

bool DragonModel::checkIsShowHeroBagRed() const {
    // The order matters. Below the unlock level nothing shows; a reward to collect shows at once;
    // while tasks are still open, the dragon's own checks are held back. An empty task list does
    // not hold them back.
    if (KingData::get().getLevel() < getDragonUnlockLv()) return false;
    if (findBy(_taskList, &DragonTaskVo::state, ITEM_AWARD_STATE::CanGet)) return true;
    if (!_taskList.empty() && !isUnlockAllTask()) return false;
    return std::ranges::any_of(_compassSlots.list(), [](const auto& slot) { return slot->awaitsStone(); }) ||
           checkUpgradeDragonBall() || checkInlayAllDragonBall() || getDragonBallEvoRed();
}

bool DragonModel::checkUpgradeDragonBall() const {
    const auto next = getDragonCfg();
    // Whatever the money, the player's coins count.
    const auto hasCoins = [](const ItemCount& price) { return price.num <= KingData::get().getCoin(); };
    // There is no next rung at the top, so no dot either. Each price is compared with the coins
    // separately, not as a sum.
    return next && isCostHeld(next->item, Holdings::count) && std::ranges::all_of(next->money, hasCoins);
}

DragonModel::InlayChoice DragonModel::checkInlayDragonBall(int slot) const {
    const ItemVos bagBalls = getBagBalls();
    const Ref<DragonSlotInfoVo> state = getDragonSlotInfoVo(slot);
    if (bagBalls.empty() || !state) return {};
    // Any ball in the bag will do for an empty slot, so none is named in the choice.
    if (state->dragon_ball_tid == 0) return {true};
    const auto slotted = ConfigManager::getDragonBallConfig(state->dragon_ball_tid);
    if (!slotted) return {};
    // 0 means that nothing better was found. Only balls of the slotted one's type with a higher
    // level compete, and the greatest template id among them is taken: with a level 3 ball in the
    // slot and templates 504 and 505 of levels 4 and 5 in the bag, it is 505.
    int best = 0;
    for (const Ref<ItemVo>& item : bagBalls) {
        const auto ball = ConfigManager::getDragonBallConfig(item->getTID());
        if (ball && ball->type == slotted->type && ball->lvl > slotted->lvl) best = std::max(best, item->getTID());
    }
    return {best != 0, best};
}

bool DragonModel::checkInlayAllDragonBall() const {
    return std::ranges::any_of(getDragonSlotList(), [this](const auto& slot) {
        return static_cast<bool>(checkInlayDragonBall(slot->slot_id));
    });
}

bool DragonModel::getDragonBallEvoRed() const {
    // The level gate applies to this dot only; getDragonBallCanEvo does not check it, so a direct
    // call can be true below that level.
    return _dragonLevel >= kEvolutionDotLevel && std::ranges::any_of(getDragonSlotList(), [this](const auto& slot) {
               return getDragonBallCanEvo(slot->slot_id);
           });
}

bool DragonModel::getDragonBallCanEvo(int slot) const {
    const Ref<DragonSlotInfoVo> state = getDragonSlotInfoVo(slot);
    if (!state || !isEvolutionLinked(*state)) return false;
    const auto ball = ConfigManager::getDragonBallConfig(state->dragon_ball_tid);
    if (!ball) return false;
    // Holding the unlock cost is enough, whatever the dragon's level. An empty cost means there is
    // nothing to unlock, and the ball is judged by its evolution row below.
    if (!ball->unlock_cost.empty() && isCostHeld(ball->unlock_cost, Holdings::count)) return true;
    const auto evolution = DragonRules::getEvolution(state->dragon_ball_tid, state->dragon_ball_evolution_lvl);
    // Only Ready counts, so the top level, a dragon that is too low, lacking items or a missing
    // row all give false.
    return evolution && DragonRules::getEvolutionState(*evolution, _dragonLevel, Holdings::count) ==
                            DragonRules::EvolutionState::Ready;
}
