/*
 * Fills in what differs between the treasure, stone and gem pages, all built on
 * `ForgeCompoundView`. Each page passes a constant `CompoundKind` with its item type, chooser,
 * texts and reaction to a shortage, then names the events that it follows. `showDetails` draws
 * what the current choice would give, and `makeRequest` packs that choice into a callback that
 * sends it. The treasure page has a further step: the player ticks attributes to keep, and
 * `isReady` holds the forging back until their number is right.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/bag/BagController.h"
#include "package/bag/BagEvents.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrRoll.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/KnownKeys.h"
#include "package/equip/EquipController.h"
#include "package/equip/HolyEquipTexts.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeEvents.h"
#include "package/forge/view/ForgeCompoundView.h"
#include "package/global/GlobalEvents.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

// The three pages on which equal items become a better one.

namespace {

constexpr TextId kTreasureHelp{32569}, kAttrHelp{32570}, kStoneHelp{540010}, kStoneAttrHelp{540011};
constexpr TextId kNoAttrs{987102}, kAttrsShowHere{987103};
constexpr TextId kTooManyAttrs{32559}, kSameAttr{32560}, kChooseAttrs{32563};
constexpr TextId kNewStone{540001};
constexpr TextId kTooLittleMaterial{25187};

std::string inFull(Amount held, Amount needed) {
    return fmt::format("{}/{}", held, needed);
}

// For coins; treasures and gems show their costs in full.
std::string inUnits(Amount held, Amount needed) {
    return fmt::format("{}/{}", Common::getMoneyUnit(held, 1), Common::getMoneyUnit(needed, 1));
}

// The toast names no item, so the parameter is there just to fit `onShort`.
void tellTooLittle(const ItemCount&) {
    TipsController::get().showTips(kTooLittleMaterial);
}

constexpr CompoundKind kTreasures{.items = ITEM_TYPE::EQUIP_UP,
                                  .chooser = UI::ForgeTreasureChooseView,
                                  .work = {.effect = "E24142_QM"},
                                  .materials = {ITEM_TID::Treasure1, ITEM_TID::Treasure2},
                                  .tooFew = TextId{32562},
                                  .nothingToAdd = TextId{32561},
                                  .costText = inFull,
                                  .onShort = tellTooLittle};
// Stones name no materials, because `ForgeRules` gives them a cost in coins alone.
constexpr CompoundKind kStones{.items = ITEM_TYPE::FuShi,
                               .chooser = UI::ForgeStoneChooseView,
                               .work = {.effect = "E24145_QM"},
                               .tooFew = TextId{540003},
                               .nothingToAdd = TextId{540002},
                               .costText = inUnits,
                               .onShort = openSourcesOf};
constexpr CompoundKind kGems{.items = ITEM_TYPE::Exclusive_Equip,
                             .size = 4,
                             .chooser = UI::ForgeGemChooseView,
                             .work = {.effect = "E24144_QM"},
                             .materials = {ITEM_TID::Gem1, ITEM_TID::Gem2},
                             .tooFew = TextId{533202},
                             .nothingToAdd = TextId{533201},
                             .costText = inFull,
                             .onShort = tellTooLittle};

std::string_view getRollColor(int tid, const AttrValue& attr) {
    switch (holyAttrRoll(tid, attr).getGrade()) {
        // Leaves the switch for the blue below, which also serves a grade outside the enum.
        case RollGrade::Low: break;
        case RollGrade::Middle: return ColorUtil::TINT_STR_PURPLE;
        case RollGrade::High: return ColorUtil::TINT_STR_ORANGE;
    }
    return ColorUtil::TINT_STR_BLUE;
}

}  // namespace

ForgeTreasureView::ForgeTreasureView(const ViewInit& init) : ForgeCompoundView(init, kTreasures) {}

void ForgeTreasureView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kTreasureHelp);
    bindHelpButton(find("btn_attrHelp"), kAttrHelp);
    onClick("btn_library", [] { EquipController::get().openHolyEquipLibraryView(); });
}

void ForgeTreasureView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &ForgeTreasureView::onBagUpdate);
}

void ForgeTreasureView::showDetails(const ForgeCompound* compound) {
    _attrs.clear();
    // The kept entries are indices into `_attrs`, which is rebuilt here, so old ones would point
    // at other attributes. Every call therefore drops the player's ticks.
    _kept.clear();
    _mostKept = compound ? compound->attrCount : 0;
    for (const ItemId& id : getChosen())
        if (const Ref<ItemVo> treasure = BagController::get().getModel().getBagItemVoById(id)) {
            // Chosen treasures share a template, so the last one found serves for grading all
            // their attributes.
            _tid = treasure->getTID();
            // Attributes of all chosen treasures are strung together without merging. Three
            // treasures with two each give indices 0 to 5, and the same type can occur more than
            // once.
            appendAll(_attrs, treasure->getItemGod());
        }
    const auto list = find<List>("pgv_attrs");
    // When the new treasure takes over nothing, no rows are shown, even if the old ones have
    // attributes.
    list->setRows(
        _mostKept > 0 ? static_cast<int>(_attrs.size()) : 0, [this](Widget& row, int index) { fillAttr(row, index); },
        ScrollPosition::Reset);
    // An empty list has two meanings: the compound offers nothing to keep, or there is no compound
    // yet.
    showEmptyNotice(*list, list->getItemCount() == 0, compound ? kNoAttrs : kAttrsShowHere);
}

void ForgeTreasureView::fillAttr(Widget& row, int index) {
    const AttrValue& attr = at(_attrs, index);
    row.find("img_icon")->setPicture(getAttrIconPath(attr.type));
    // An attribute type that the client does not know is shown as question marks, without looking
    // up its name or value text.
    row.find<RichLabel>("rlab_attr")
        ->setText(isKnownAttr(attr.type) ? fmt::format("{}:<font color={}> {}</font>", getAttrName(attr.type),
                                                       getRollColor(_tid, attr), attrValueText(attr))
                                         : "???");
    row.find<Checkbox>("cb_keep")->setChecked(contains(_kept, index));
    onClick(row.find("cb_keep"), [this, index] {
        toggleAttr(index);
        // Redraws the rows only. Going through `showDetails` would clear the tick just made.
        find<List>("pgv_attrs")->refreshItems();
    });
}

void ForgeTreasureView::toggleAttr(int index) {
    if (std::erase(_kept, index) > 0) return;
    // Checked before the type, so a full selection gets this toast even for a type already kept.
    // Unticking has returned above and is never refused.
    if (std::ssize(_kept) >= _mostKept) return TipsController::get().showTips(kTooManyAttrs, _mostKept);
    const AttrValues kept = getKeptAttrs();
    // Kept attributes must differ in type. If indices 0 and 3 are both of type 7 and 0 is kept, 3
    // is refused.
    if (findBy(kept, &AttrValue::type, at(_attrs, index).type)) return TipsController::get().showTips(kSameAttr);
    _kept.push_back(index);
}

// Follows the order of ticking, not of the list: indices 4 and 1 give the fifth attribute, then
// the second.
AttrValues ForgeTreasureView::getKeptAttrs() const {
    return mapped(_kept, [this](int index) { return at(_attrs, index); });
}

bool ForgeTreasureView::isReady(const ForgeCompound& compound) const {
    // The number must match exactly. With an `attrCount` of 2, one tick is refused with a toast;
    // with 0, the page is ready without any.
    const bool isSettled = std::ssize(_kept) == compound.attrCount;
    if (!isSettled) TipsController::get().showTips(kChooseAttrs, compound.attrCount);
    return isSettled;
}

Callback<> ForgeTreasureView::makeRequest() const {
    // The treasures and attributes are copied when the callback is made, so it sends that state
    // even if the page has since cleared its choice.
    return detached(
        [treasures = getChosen(), kept = getKeptAttrs()] { ForgeController::get().reqForgeGodEquip(treasures, kept); });
}

ForgeStoneView::ForgeStoneView(const ViewInit& init) : ForgeCompoundView(init, kStones) {}

void ForgeStoneView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kStoneHelp);
    bindHelpButton(find("btn_attrHelp"), kStoneAttrHelp);
    // Asks for the preview alone; the compound itself is a separate request.
    onClick("btn_oneKey", [] { ForgeController::get().reqForgeAllFuShiPreview(); });
}

void ForgeStoneView::addAllGlobalEventHandler() {
    // Coins are the whole cost of a stone, so their change is what calls for a redraw.
    addGlobalEventHandler(Event::UPDATE_COIN, &ForgeStoneView::redraw);
    // A compound of all stones can use up the chosen ones, so the choice is dropped.
    addGlobalEventHandler(Event::FORGE_ALL_FUSHI, &ForgeStoneView::clearChoice);
}

void ForgeStoneView::showDetails(const ForgeCompound* compound) {
    // A sample of the target is created because its level, quality and name are needed, and the
    // compound holds just the template. Without a compound the row stays empty, which blanks the
    // text and empties the list below.
    const Ref<ItemVo> target = compound ? PropsController::createBaseItemVo({compound->targetTid, 1}) : nullptr;
    const auto row = target
                         ? PropsController::get().getModel().getMagicStoneByLv(target->getTID(), target->getFushiLv())
                         : ConfigRow<MagicStoneCfg>();
    find<RichLabel>("rlab_newStone")
        ->setText(
            row ? lang(kNewStone, TINT_ITEM_COLOR_STR_TEXT[target->getQuality()], target->getName(), row->attr_num)
                : "");
    setItemsOrNotice(
        *find<List>("pgv_attrs"), row ? sortedBy(row->rand_attr, &StoneRollCfg::sort) : std::vector<StoneRollCfg>(),
        [](Widget& line, const StoneRollCfg& roll) {
            // Shows the range of a roll, such as 5~9, since the value is not known beforehand. A
            // colour without an entry falls back to green.
            refOf(line).as<RichLabel>()->setText(
                fmt::format("<font color={}>{}: {}~{}</font>",
                            ColorUtil::TINT_STR_COLOR_LIST[roll.color].value_or(ColorUtil::TINT_STR_GREEN),
                            getAttrName(roll.type), roll.min, roll.max));
        },
        kAttrsShowHere, ScrollPosition::Reset);
}

Callback<> ForgeStoneView::makeRequest() const {
    return detached([stones = getChosen()] { ForgeController::get().reqForgeMagicStone(stones); });
}

ForgeGemView::ForgeGemView(const ViewInit& init) : ForgeCompoundView(init, kGems) {}

// Gems follow the bag, as treasures do, and not the coin event.
void ForgeGemView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &ForgeGemView::onBagUpdate);
}

Callback<> ForgeGemView::makeRequest() const {
    // The gems are copied into the callback, which needs nothing from the page when it runs.
    return detached([gems = getChosen()] { ForgeController::get().reqForgeGem(gems); });
}
