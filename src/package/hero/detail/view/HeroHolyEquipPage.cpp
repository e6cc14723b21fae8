/*
 * Shows the holy equipment of one hero, one cell per slot, and turns taps into screens or tips.
 * setUp wires the taps, and redraw repaints the links and then each cell. The handlers read hero()
 * and shown() at the moment of the tap instead of capturing a hero, so they follow whatever hero
 * the page shows by then. The sworn stage changes both sides: most links disappear, and an empty
 * slot explains itself rather than offering a change.
 */
#include "package/hero/detail/view/HeroHolyEquipPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/HelpButton.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/HolyEquipTables.h"
#include "package/heaven/HeavenController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHelp{32513}, kNothingWorn{32542};
constexpr TextId kLeaderHasNone{602277}, kLentByLeader{602278};
constexpr double kItemScale = 0.9;

/// A link of the page, underlined.
struct Link {
    std::string_view name;
    TextId text;
};
constexpr Link kLinks[]{{"rlab_get", TextId{32519}},
                        {"rlab_library", TextId{32520}},
                        {"rlab_shop", TextId{32521}},
                        {"rlab_showattr", TextId{32522}}};

}  // namespace

void HeroHolyEquipPage::setUp() {
    for (const auto& [name, text] : kLinks)
        find<RichLabel>(name)->setText(fmt::format("<font align=center underline=1>{}</font>", lang(text)));
    bindHelpButton(find("btn_tips"), kHelp);
    onClick(find("btn_manage"), [this] { Game().UI.openUI(UI::HolyEquipManageView, hero()->getId()); });
    onClick(find("rlab_get"), [] { HeavenController::get().openPrayView(); });
    onClick(find("rlab_library"), [] { EquipController::get().openHolyEquipLibraryView(); });
    onClick(find("rlab_shop"), [] { HeavenController::get().openShopView(); });
    onClick(find("rlab_showattr"), [this] {
        if (!hero()->hasHolyEquip()) return TipsController::get().showTips(kNothingWorn);
        Game().UI.openUI(UI::HolyEquipAllAttrTipsView, hero()->getId());
    });
    // Slots count from 1 and _slots from 0, so slot 1 is _slots[0]. The lambda copies the number,
    // because the loop variable is gone by the time of a tap.
    for (const int slot : HeroDefine::kHolyEquipSlots)
        onClick(_slots[static_cast<std::size_t>(slot - 1)], [this, slot] { onSlotTap(slot); });
}

void HeroHolyEquipPage::redraw() {
    const bool isSworn = shown().isSwornStage();
    find("lab_sworn")->setVisible(isSworn);
    // The link rlab_showattr is not in this list, so it stays usable in the sworn stage.
    for (const std::string_view name : {"btn_manage", "rlab_get", "rlab_library", "rlab_shop"})
        find(name)->setVisible(!isSworn);
    for (const int slot : HeroDefine::kHolyEquipSlots) refreshSlot(slot);
}

// False without a leader, so callers need not check for one first.
bool HeroHolyEquipPage::isLent(int slot) const {
    return shown().leader && shown().leader->getHolyEquipId(slot);
}

void HeroHolyEquipPage::refreshSlot(int slot) {
    Widget& cell = *_slots[static_cast<std::size_t>(slot - 1)];
    const Ref<ItemVo> piece = hero()->getHolyEquipVoByPos(slot);
    const bool isSworn = shown().isSwornStage();
    // The dot marks an empty slot that the bag could fill. The bag is searched last, so a filled
    // slot or the sworn stage costs no search.
    const bool hasDot = !piece && !isSworn &&
                        !BagController::get().getModel().getAllBagItemBySubType(ITEM_TYPE::EQUIP_UP, slot).empty();
    // A piece of the hero's own wins over a lent one: the mark needs an empty slot.
    cell.find("img_sworn")->setVisible(!piece && isSworn && isLent(slot));
    cell.find("img_border")->setVisible(piece != nullptr);
    UIUtil::setRedDocVisible(cell.find("wt_item"), hasDot);
    if (piece)
        showPiece(slot, piece);
    else
        PropItem::clear(cell.find("wt_item"));
}

void HeroHolyEquipPage::showPiece(int slot, const Ref<ItemVo>& piece) {
    Widget& cell = *_slots[static_cast<std::size_t>(slot - 1)];
    PropItem::createItem(cell.find("wt_item"), piece, {.isShowTips = false, .scale = kItemScale});
    const auto row = ConfigManager::getHolyEquipCfg(piece->getTID());
    if (!row) return;
    const auto suit = ConfigManager::getHolyEquipSuitCfg(row->suit);
    cell.find("img_chip")->setPicture(PathUtil::getHolyEquipIcon(fmt::format("{}_{}", suit->icon, slot)));
    // Both pictures are chosen by slot as well: five stars in slot 3 give "border_5_3".
    cell.find("img_border")
        ->setPicture(PathUtil::getHolyEquipIcon(fmt::format("border_{}_{}", piece->getItemStar(), slot)));
}

void HeroHolyEquipPage::onSlotTap(int slot) {
    EquipController& equip = EquipController::get();
    // A worn piece opens its tip in the sworn stage too; only an empty slot is treated differently
    // there.
    if (const Ref<ItemVo> piece = hero()->getHolyEquipVoByPos(slot))
        return equip.openHolyEquipTips({.id = piece->getID(),
                                        .tid = piece->getTID(),
                                        .source = HolyEquipSource::Worn,
                                        .heroVo = hero(),
                                        .isSwornPreview = shown().isSwornPreview});
    if (!shown().isSwornStage()) return equip.openHolyEquipChangeView(hero()->getId(), slot);
    TipsController::get().showTips(isLent(slot) ? kLentByLeader : kLeaderHasNone);
}
