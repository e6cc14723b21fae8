/*
 * Lets the player pick an equipment slot, then a target piece, and merge either a number of that
 * target or everything for the slot. A chosen slot sets `_subType` and a first `_targetTid`, and
 * the recipe panel, the count and the red dots are drawn from these and the model. Bag updates
 * refresh what depends on the material held. A single merge plays its animation on this page,
 * whereas merging all is handed to a popup that asks first.
 */
#include "package/forge/view/ForgeEquipView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagEvents.h"
#include "package/common/CommonTexts.h"
#include "package/common/Holdings.h"
#include "package/forge/ForgeController.h"
#include "package/forge/model/ForgeModel.h"
#include "package/global/KingData.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kTooLittleMaterial{12716}, kNothingToMerge{12717}, kMergeAllOpens{12718}, kNotANumber{12787};
constexpr ForgeWork kMerging{.effect = "E50119_QM", .seconds = 0.5};

const ForgeModel& model() {
    return ForgeController::get().getModel();
}

bool isMergeAllOpen() {
    const KingData& king = KingData::get();
    return ConfigManager::getSystemParam(kMergeAllLevels).areReached(king.getLevel(), king.getVipLevel());
}

void showItem(const Ref<Widget>& place, int tid) {
    PropItem::createItem(place, ItemCount{tid, 1}, {.isShowNum = false, .fit = true});
}

}  // namespace

void ForgeEquipView::bindAllEvents() {
    onClick("btn_record", [] { ForgeController::get().openRecordView(); });
    onClick("btn_merge", &ForgeEquipView::merge);
    onClick("btn_mergeAll", &ForgeEquipView::mergeAll);
    _input->setEventHandler(WidgetEvent::TextChanged, whileAlive([this] { onTyped(); }));
}

void ForgeEquipView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&ForgeEquipView::refreshMergeAll, Event::UPDATE_LEVEL, Event::UPDATE_VIPLEV);
    addGlobalEventHandler(Event::bagUpdate, &ForgeEquipView::onBagUpdate);
}

void ForgeEquipView::active() {
    _slots->show({.titles = mapped(ForgeDefine::EquipTabList,
                                   [](const ForgeDefine::EquipSlot& slot) { return lang(slot.name); }),
                  .onChosen = whileAlive([this](int slot) { selectTabIndex(slot); })});
    // The dots go by position in `EquipTabList`, the same list the titles come from, so the strip
    // has to be filled before they are set.
    refreshSlotDots();
    refreshMergeAll();
}

/// What only shrinks changes no dot: a merge brings its product too.
void ForgeEquipView::onBagUpdate(const BagChange& change) {
    const auto isEquip = [](const auto& entry) {
        return ConfigManager::getItemConfig(entry.second.tid)->type == ITEM_TYPE::EQUIP;
    };
    if (!std::ranges::any_of(change.newAddItemList, isEquip)) return;
    refreshNeedItemList();
    refreshSlotDots();
    // The list of targets stays the same; only the cells are refreshed, because new pieces can
    // change which targets show a red dot.
    _recipes->refreshItems();
}

// The slot is an index into `EquipTabList` and must lie within it. `_targetTid` is set before the
// list is filled because `fillRecipe()` compares each cell with it to show the selection. A slot
// without targets leaves 0, the value for no target.
void ForgeEquipView::selectTabIndex(int slot) {
    _subType = ForgeDefine::EquipTabList[slot].subType;
    const ItemVos targets = model().getEquipItemList(_subType);
    _targetTid = targets.empty() ? 0 : targets.front()->getTID();
    _recipes->setItems(
        targets, [this](Widget& cell, const Ref<ItemVo>& target) { fillRecipe(cell, target); }, ScrollPosition::Reset);
    refreshNeedItemList();
}

void ForgeEquipView::fillRecipe(Widget& cell, const Ref<ItemVo>& target) {
    const int tid = target->getTID();
    PropItem::createItem(cell.find("wt_icon"), target, {.isShowTips = false, .fit = true});
    cell.find("img_select")->setVisible(tid == _targetTid);
    UIUtil::setRedDocVisible(refOf(cell), model().canCompound(tid));
    onClick(cell, [this, tid] { selectEquip(tid); });
}

void ForgeEquipView::selectEquip(int targetTid) {
    // Without this return, a second tap on the same piece would reset the count the player has
    // set.
    if (targetTid == _targetTid) return;
    _targetTid = targetTid;
    _recipes->refreshItems();
    refreshNeedItemList();
}

void ForgeEquipView::refreshNeedItemList() {
    const auto recipe = model().getRecipe(_targetTid);
    find("wt_recipe")->setVisible(static_cast<bool>(recipe));
    if (!recipe) return;
    const ItemCount material = recipe->getMaterial();
    // `most` is how many merges the material held allows. It limits the picker, and at 0 it also
    // disables the input field.
    const Amount held = Holdings::count(material.tid), most = recipe->countMerges(held);
    showItem(find("wt_target"), _targetTid);
    showItem(find("wt_material"), material.tid);
    // The bar is capped at full while the label tells the true number: with 7 held and 3 needed
    // the bar stands at 3 of 3 and the label reads 7/3.
    find<ProgressBar>("pb_material")
        ->setProgress(static_cast<double>(std::min(held, material.num)), static_cast<double>(material.num));
    find<Label>("lab_material")->setText(fmt::format("{}/{}", held, material.num));
    _input->setEnabled(most > 0);
    // Each refresh starts the count at the highest possible one, so a new target or newly added
    // equipment discards the former count. The price is captured by value, as the recipe is a
    // local of this call; at 200 coins a piece, a count of 3 shows the price of 600.
    _count->reset(
        {.most = most, .start = most, .onChange = whileAlive([this, price = recipe->getCoins()](Amount count) {
                                          find<Label>("lab_coins")->setText(Common::getMoneyUnit(price * count));
                                      })});
}

void ForgeEquipView::refreshSlotDots() {
    for (int index = 0; const ForgeDefine::EquipSlot& slot : ForgeDefine::EquipTabList)
        _slots->setRedDot(index++, model().hasCompoundEquip(slot.subType));
}

void ForgeEquipView::refreshMergeAll() {
    find("btn_mergeAll")->setGray(!isMergeAllOpen());
}

void ForgeEquipView::onTyped() {
    const std::string typed = _input->getText();
    // The former number counts until another one is typed, and shows as the placeholder.
    if (typed.empty()) return _input->setPlaceholder(toText(_count->getCount()));
    const std::optional<Amount> count = parseInteger(typed);
    if (!count) TipsController::get().showTips(kNotANumber);
    // Text that is no integer gets the toast, and the count in force is then set again, so a
    // failed entry does not change the number to merge.
    _count->setCount(count.value_or(_count->getCount()));
}

// Checks run from the state of the page to the player's means: no merge in progress and a known
// recipe, then material, then coins for the whole count. At 200 coins a piece and a count of 3,
// holding 599 is refused and 600 is enough.
void ForgeEquipView::merge() {
    const auto recipe = model().getRecipe(_targetTid);
    if (isForging() || !recipe) return;
    const Amount count = _count->getCount();
    if (!model().canCompound(_targetTid)) return TipsController::get().showTips(kTooLittleMaterial);
    if (Holdings::count(Holdings::kCoinTid) < recipe->getCoins() * count)
        return TipsController::get().showTips(CommonText::kNotEnoughCoins);
    // Target and count are captured by value, so choosing another piece during the animation does
    // not alter the request that follows it.
    forge(*find("wt_anvil"), kMerging,
          detached([tid = _targetTid, count] { ForgeController::get().reqForgeEquip(tid, count); }));
}

void ForgeEquipView::mergeAll() {
    // The button is greyed by the same condition, and a press that still arrives here is answered
    // with the levels that are needed.
    if (!isMergeAllOpen()) {
        const auto levels = ConfigManager::getSystemParam(kMergeAllLevels);
        return TipsController::get().showTips(kMergeAllOpens, levels.player, levels.vip);
    }
    // The plan is computed here just to see whether there is anything to merge. The popup gets
    // only the sub-type and computes its own plan when it opens.
    if (model().getAllCompoundList(_subType).items.empty()) return TipsController::get().showTips(kNothingToMerge);
    Game().UI.openUI(UI::ForgeAllEquipView, _subType);
}
