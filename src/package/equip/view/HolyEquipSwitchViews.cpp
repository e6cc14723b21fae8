/*
 * Exchanges one piece of holy equipment for another by way of two views. The first shows the
 * source, the target and the cost; the second lists possible targets and reports the chosen one
 * through a global event, which leads back to `showTarget`. That method alone sets `_targetTid`,
 * so the cell, the cost and the form's height change together. `switchPiece` sends the request
 * only after the cost slot has accepted payment.
 */
#include "package/equip/view/HolyEquipSwitchViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/Holdings.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipEvents.h"
#include "package/equip/HolyEquipTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChange{11130}, kChooseFirst{608757}, kMaterialShort{12055};
constexpr TextId kBaseAttr{58017}, kNoRandomAttrs{58016};
constexpr std::array kSlotNames{TextId{608749}, TextId{608750}, TextId{608751}, TextId{608752}};

constexpr int kEssence = 128;
// The form is lower before a choice, while the cost and the link for changing the target are
// hidden.
constexpr double kHeight = 600, kHeightBeforeChoice = 450;

struct SwitchPrice {
    int first = 0, second = 0;
    Amount diamonds = 0;
    FIELDS(first, second, diamonds)
};
/// By star, from 1.
constexpr ParamId<std::vector<SwitchPrice>> kSwitchPrices{415};

void openPreview(int tid) {
    EquipController::get().openHolyEquipTips({.tid = tid});
}

std::string inFont(std::string_view text) {
    return fmt::format("<font color=#754417 font-size=22>{}</font>", text);
}

}  // namespace

void HolyEquipSwitchView::bindAllEvents() {
    // Has to exist before `active` runs, which reaches `_cost->show` through `showTarget`.
    _cost = CostSlot::create(find("wt_cost"), growthCostOptions(kMaterialShort));
    onClick("btn_cancel", &HolyEquipSwitchView::close);
    onClick("btn_switch", &HolyEquipSwitchView::switchPiece);
    onClick("wt_target", &HolyEquipSwitchView::chooseTarget);
    onClick("rlab_change", &HolyEquipSwitchView::chooseTarget);
    find<RichLabel>("rlab_change")->setText(fmt::format("<font underline=1>{}</font>", lang(kChange)));
}

void HolyEquipSwitchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_HOLYEQUIP_SWITCH_CHOOSE, [this](int tid) { showTarget(tid); });
}

void HolyEquipSwitchView::active(const HolyEquipSwitchArgs& args) {
    _args = args;
    // With a hero given, the piece is worn and is looked for among the worn ones; otherwise it is
    // in the bag.
    _source =
        BagController::get().getModel().getItemVoById(args.heroId ? BAG_TYPE::HOlYEQUIP : BAG_TYPE::BAG, args.itemId);
    if (!_source) return close();
    PropItem::createItem(find("wt_source"), _source, {.fit = true});
    find<Label>("lab_source")->setText(_source->getName());
    // Starts without a target, which also clears whatever an earlier choice left in the widgets.
    showTarget(0);
}

void HolyEquipSwitchView::chooseTarget() const {
    Game().UI.openUI(UI::HolyEquipSwitchChooseView, _source);
}

void HolyEquipSwitchView::showTarget(int tid) {
    _targetTid = tid;
    const Ref<Widget> cell = find("wt_targetItem");
    if (tid == 0) {
        PropItem::clear(cell);
        find<Label>("lab_target")->setText("");
    } else {
        PropItem::createItem(cell, {tid, 1}, {.isShowTips = false, .fit = true});
        find<Label>("lab_target")->setText(ConfigManager::getItemConfig(tid)->name);
    }
    for (const std::string_view name : {"rlab_change", "wt_besideChange", "wt_cost"}) find(name)->setVisible(tid != 0);
    find("wt_form")->setHeight(tid != 0 ? kHeight : kHeightBeforeChoice);
    // Without a target `getCost` returns an empty list, so no cost of an earlier target remains.
    _cost->show(getCost());
    // Comes last, when visibility, height and cost are settled.
    find("wt_form")->restack();
}

ItemCounts HolyEquipSwitchView::getCost() const {
    // Guards the lookups below, which need the id of a real target.
    if (_targetTid == 0) return {};
    const std::vector<SwitchPrice> prices = ConfigManager::getSystemParam(kSwitchPrices);
    // The difference between the two table prices. From 300 to 500 it adds 200 of `kEssence`; for
    // an equal or cheaper target only the diamonds are due, and nothing is given back.
    const Amount more =
        ConfigManager::getHolyEquipCfg(_targetTid)->price - ConfigManager::getHolyEquipCfg(_source->getTID())->price;
    // The star of the source picks the entry: 3 stars take entry 2.
    ItemCounts cost{{Holdings::kDiamondTid, at(prices, _source->getItemStar() - 1).diamonds}};
    if (more > 0) cost.push_back({kEssence, more});
    return cost;
}

void HolyEquipSwitchView::switchPiece() {
    if (_targetTid == 0) return TipsController::get().showTips(kChooseFirst);
    // If this fails, no request goes out and the view stays open.
    if (!_cost->pay()) return;
    // A worn piece is identified by hero and slot, so its id is sent empty; a piece in the bag is
    // identified by its id.
    EquipController::get().reqSwitchGodEquip(_args.heroId, _args.equipPos, _args.heroId ? ItemId{} : _args.itemId,
                                             _targetTid);
    close();
}

void HolyEquipSwitchChooseView::active(const Ref<ItemVo>& source) {
    _source = source;
    // `_source` must be set before this, as `showSlot` compares against it. Tabs count from 0 and
    // slots from 1: a source of sub-type 3 opens tab 2, which comes back as slot 3.
    _tabs->show({.titles = mapped(kSlotNames, [](TextId name) { return lang(name); }),
                 .start = source->getSubType() - 1,
                 .onChosen = whileAlive([this](int index) { showSlot(index + 1); })});
}

void HolyEquipSwitchChooseView::showSlot(int slot) {
    ItemVos pieces;
    for (const auto row : ConfigManager::getHolyEquipCfg()) {
        // Sorts out other slots and the source's own kind before an item is created for the row.
        if (row->sub_type != slot || row->id == _source->getTID()) continue;
        // The item is built from its id just to read star and quality, both of which must equal
        // the source's.
        const Ref<ItemVo> piece = PropsController::createBaseItemVo({row->id});
        if (piece->getItemStar() == _source->getItemStar() && piece->getQuality() == _source->getQuality())
            pieces.push_back(piece);
    }
    sortByDescending(pieces, &ItemVo::getTID);
    const auto fill = [this](Widget& row, const Ref<ItemVo>& piece) {
        const int tid = piece->getTID();
        const AttrValue base = HeroCalculate::getHolyEquipBaseAttr(tid);
        PropItem::createItem(row.find("wt_icon"), piece, {.onTap = detached([tid] { openPreview(tid); }), .fit = true});
        row.find<Label>("lab_name")->setText(piece->getName());
        row.find<RichLabel>("rlab_base")->setText(inFont(lang(kBaseAttr, getAttrName(base.type), base.value)));
        // The candidates are built from the tables and not owned, so each shows the text for no
        // random attributes.
        row.find<RichLabel>("rlab_random")->setText(inFont(lang(kNoRandomAttrs)));
        onClick(row.find("btn_choose"), [this, tid] {
            fireGlobalEvent(Event::HERO_HOLYEQUIP_SWITCH_CHOOSE, tid);
            close();
        });
    };
    setItemsOrNotice(*find<List>("pgv_list"), std::move(pieces), fill, {}, ScrollPosition::Reset);
}
