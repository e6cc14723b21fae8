/*
 * Lets the player choose a piece of holy equipment for one slot, of a hero or of a loadout. Each
 * subclass's `active` stores its arguments and gathers the held piece, the candidates and the
 * wording into a `Slot`, which `showSlot` draws. A tap then calls the virtual `putIn` or `putOff`;
 * these read the stored arguments, send the matching request, and the view closes.
 */
#include "package/equip/view/HolyEquipPickers.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/KnownKeys.h"
#include "package/equip/EquipController.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/HeroCalculate.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kNothingFits{32551}, kRandomAttrs{58015}, kNoRandomAttrs{58016}, kInPlan{58018};
constexpr TextId kHeroBaseAttr{58017}, kPlanBaseAttr{58020}, kPutIntoPlan{58021};

const BagModel& bag() {
    return BagController::get().getModel();
}

std::string inFont(std::string_view color, std::string_view text) {
    return fmt::format("<font color={} font-size=22>{}</font>", color, text);
}

// Puts the attributes that `knownAttrs` lets through on one line after the label; a piece without
// any gets a fixed text instead.
std::string randomAttrText(const ItemVo& piece) {
    if (piece.getItemGod().empty()) return lang(kNoRandomAttrs);
    std::string text = lang(kRandomAttrs);
    for (const AttrValue& attr : knownAttrs(piece.getItemGod()))
        text += fmt::format("{} {}  ", getAttrName(attr.type), attrValueText(attr));
    return text;
}

}  // namespace

void HolyEquipPicker::bindAllEvents() {
    onClick("btn_putoff", [this] {
        putOff();
        close();
    });
}

void HolyEquipPicker::showSlot(Slot slot) {
    // Kept in the member first, because `showPiece` and the row callback read the colour and
    // wording from there, not from the parameter.
    _slot = std::move(slot);
    const Ref<Widget> panel = find("wt_held");
    panel->setVisible(_slot.held != nullptr);
    // Needed after the visibility change, so that the body is laid out with or without the panel.
    find("wt_body")->restack();
    if (_slot.held) {
        showPiece(*panel, *_slot.held);
        PropItem::createItem(panel->find("wt_icon"), _slot.held, {.isShowTips = false, .fit = true});
    }

    // The step decides and the star only breaks ties: step 3 with 1 star comes before step 2 with
    // 5 stars.
    sortByDescending(_slot.candidates,
                     [](const Ref<ItemVo>& piece) { return std::pair(piece->getItemStep(), piece->getItemStar()); });
    const auto fill = [this](Widget& row, const Ref<ItemVo>& piece) {
        showPiece(row, *piece);
        PropItem::createItem(row.find("wt_icon"), piece, {.fit = true});
        const auto* plan = EquipController::get().getModel().getHolyEquipManagerVoByEquipId(piece->getID());
        // Set even when there is no loadout, so that a row used again does not keep the name of an
        // earlier one.
        row.find<Label>("lab_plan")->setText(plan ? lang(kInPlan, plan->getName()) : "");
        const auto button = row.find<Button>("btn_putin");
        if (_slot.putInLabel) button->setText(lang(_slot.putInLabel));
        onClick(button, [this, id = piece->getID()] {
            putIn(id);
            close();
        });
    };
    setItemsOrNotice(*find<List>("pgv_list"), _slot.candidates, fill, kNothingFits, ScrollPosition::Reset);
}

// Serves both the panel of the held piece and the rows of the list, so both layouts need labels
// with these names.
void HolyEquipPicker::showPiece(const Widget& row, const ItemVo& piece) const {
    const AttrValue base = HeroCalculate::getHolyEquipBaseAttr(piece.getTID());
    row.find<Label>("lab_name")->setText(piece.getName());
    row.find<RichLabel>("rlab_base")
        ->setText(inFont(_slot.color, lang(_slot.baseAttr, getAttrName(base.type), base.value)));
    row.find<RichLabel>("rlab_random")->setText(inFont(_slot.color, randomAttrText(piece)));
}

void HolyEquipChangeView::active(const HolyEquipChangeArgs& args) {
    _args = args;
    // The held piece is looked up among the worn ones, whereas the candidates come from the bag
    // alone.
    showSlot({.held = bag().getItemVoById(BAG_TYPE::HOlYEQUIP, args.changeId),
              .candidates = bag().getAllBagItemBySubType(ITEM_TYPE::EQUIP_UP, args.type),
              .baseAttr = kHeroBaseAttr,
              .color = "#754417"});
}

void HolyEquipChangeView::putIn(const ItemId& id) {
    EquipController::get().CSSetGodEquip(_args.heroId, _args.type, id);
}

void HolyEquipChangeView::putOff() {
    EquipController::get().CSUnsetGodEquip(_args.heroId, _args.type);
}

void HolyEquipManageChangeView::active(const HolyEquipManageChangeArgs& args) {
    _args = args;
    ItemVos candidates = bag().getAllBagItemBySubType(ITEM_TYPE::EQUIP_UP, args.type);
    // Adds the worn pieces to those in the bag, since a loadout only refers to pieces and does not
    // take them from a hero.
    appendAll(candidates, bag().getAllItemBySubType(BAG_TYPE::HOlYEQUIP, ITEM_TYPE::EQUIP_UP, args.type));
    showSlot({.held = findHolyEquip(args.changeId),
              .candidates = std::move(candidates),
              .baseAttr = kPlanBaseAttr,
              .color = "#412f20",
              .putInLabel = kPutIntoPlan});
}

void HolyEquipManageChangeView::putIn(const ItemId& id) {
    EquipController::get().CSSetManagerInfo(_args.manageId, _args.type, id);
}

void HolyEquipManageChangeView::putOff() {
    EquipController::get().CSUnsetManagerInfo(_args.manageId, _args.type);
}
