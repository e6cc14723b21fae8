/*
 * Lists the bag's equipment for one slot of a hero, with the worn piece above it. active() keeps
 * the arguments and builds the worn record first, because both the upper panel and the red dots of
 * the rows depend on it. The buttons send a request through HeroDetailController and close the
 * view; nothing is changed locally.
 */
#include "package/equip/view/EquipChangeView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/EmptyNotice.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipTables.h"
#include "package/equip/view/EquipTexts.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kLevel{12773}, kScore{12774};

void showPiece(const Widget& row, const ItemVo& piece) {
    row.find<Label>("lab_name")->setText(piece.getName());
    row.find<Label>("lab_level")->setText(lang(kLevel, piece.getItemLevel()));
    row.find<Label>("lab_score")->setText(lang(kScore, EquipRules::getEquipOfItem(piece.getTID())->score));
}

}  // namespace

void EquipChangeView::bindAllEvents() {
    onClick("btn_takeoff", [this] {
        HeroDetailController::get().CSUnsetHeroEquip(_args.heroId, {_args.type});
        close();
    });
}

void EquipChangeView::active(const EquipChangeArgs& args) {
    _args = args;
    // A changeId of 0 means an empty slot, and _worn stays null then.
    _worn = args.changeId != 0 ? PropsController::createBaseItemVo({args.changeId}) : nullptr;
    showWorn();
    ItemVos pieces = BagController::get().getModel().getAllBagItemBySubType(ITEM_TYPE::EQUIP, args.type);
    // Pairs compare by colour first and by star second, so a piece of higher colour with 1 star
    // precedes one of lower colour with 5.
    sortByDescending(pieces,
                     [](const Ref<ItemVo>& piece) { return std::pair(piece->getColor(), piece->getItemStar()); });
    setItemsOrNotice(
        *find<List>("pgv_list"), std::move(pieces),
        [this](Widget& row, const Ref<ItemVo>& piece) { fillRow(row, *piece); }, {}, ScrollPosition::Reset);
}

void EquipChangeView::showWorn() {
    const Ref<Widget> panel = find("wt_worn");
    panel->setVisible(_worn != nullptr);
    // The restack comes before the early return, since hiding the panel changes the layout too.
    find("wt_body")->restack();
    if (!_worn) return;
    showPiece(*panel, *_worn);
    // The callback reads _worn and _args when tapped, so it is tied to the life of the view.
    const Callback<> openTips = whileAlive(
        [this] { EquipController::get().openEquipTips({.tid = _worn->getTID(), .vo = findHero(_args.heroId)}); });
    PropItem::createItem(panel->find("wt_icon"), _worn, {.onTap = openTips, .fit = true});
}

void EquipChangeView::fillRow(Widget& row, const ItemVo& piece) {
    const int tid = piece.getTID();
    showPiece(row, piece);
    showEquipAttrs(row, tid);
    PropItem::createItem(row.find("wt_icon"), ItemCount{tid, piece.getNum()}, {.fit = true});
    const auto wear = row.find<Button>("btn_wear");
    // With an empty slot each piece gets the dot; otherwise compareEquip decides against the worn
    // one.
    UIUtil::setRedDocVisible(wear, !_worn || HeroCalculate::compareEquip(piece, *_worn), {.offset = {10, 10}});
    // The template id is copied, as the row's piece is just a reference during the fill.
    onClick(wear, [this, tid] {
        HeroDetailController::get().CSSetHeroEquip(_args.heroId, {{_args.type, tid}});
        close();
    });
}
